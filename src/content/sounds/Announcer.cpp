/*
 * Registers what is heard from the people on a range. Four tables pair resource paths with what to
 * make: sentences for two speakers, countdowns with different last words, and cries without words.
 * Register walks through them and leaves a loader for each path, which asks Speech for the sound
 * when it runs.
 */
#include "content/sounds/Announcer.h"

#include "content/sounds/Speech.h"
#include "content/sounds/Throat.h"
#include "engine/resources/Resources.h"

namespace {

// Both views point at literals, which live as long as the program, so loaders may keep copies of
// them.
struct Line {
  std::string_view path, words;
};

// The path is only the key by which a sound is asked for, and only the words are spoken. The two
// needn't agree, so correct the speech in the words and leave the path as its users know it.
constexpr Line OfInstructor[] = {
    {"Audio/Brom_Annihilated", "Annihilated!"},
    {"Audio/Brom_ChallengeAccepted", "Challenge accepted."},
    {"Audio/Brom_ChallengeFailed", "Challenge failed."},
    {"Audio/Brom_ChallengeWon", "Challenge won."},
    {"Audio/Brom_CongratulationsSoldier", "Congratulations, soldier."},
    {"Audio/Brom_Devestating", "Devastating!"},
    {"Audio/Brom_Dominating", "Dominating!"},
    {"Audio/Brom_ExcellentWork", "Excellent work."},
    {"Audio/Brom_Flawless", "Flawless victory."},
    {"Audio/Brom_Promoted", "You have been promoted."},
    {"Audio/Brom_WeaponUnlocked", "Weapon unlocked."},
    {"Audio/Brom_WellDoneDefeated", "Well done. Defeated."},
    {"Audio/Brom_WellDoneSoldier", "Well done, soldier."},
};

// Numbered paths are sounds of their own; nothing here chooses between them.
constexpr Line OfWatch[] = {
    {"Audio/Radio_Careful", "Careful!"},
    {"Audio/Radio_DontShootHostages1", "Don't shoot the hostages!"},
    {"Audio/Radio_DontShootHostages2", "Don't hit the hostages."},
    {"Audio/Radio_Focus", "Focus!"},
    {"Audio/Radio_GreatShot", "Great shot."},
    {"Audio/Radio_GreatShotKid", "Great shot, kid!"},
    {"Audio/Radio_Headshot", "Head shot."},
    {"Audio/Radio_Hostage", "Watch the hostages."},
    {"Audio/Radio_HostageDown", "Hostage down!"},
    {"Audio/Radio_LookOut", "Look out!"},
    {"Audio/Radio_MissedIt", "Missed it."},
    {"Audio/Radio_MissedIt2", "You missed it."},
    {"Audio/Radio_Nice", "Nice."},
    {"Audio/Radio_Nice2", "Nice one."},
    {"Audio/Radio_NiceWork", "Nice work."},
    {"Audio/Radio_Perfect", "Perfect."},
    {"Audio/Radio_Perfect2", "That was perfect."},
    {"Audio/Radio_PerfectReload1", "Perfect reload."},
    {"Audio/Radio_Reload", "Reload!"},
    {"Audio/Radio_Reload2", "Time to reload."},
    {"Audio/Radio_TargetDown", "Target down."},
    {"Audio/Radio_WatchIt", "Watch it!"},
    {"Audio/Radio_Waypoint1", "Move to the next position."},
    {"Audio/Radio_Waypoint2", "Next position."},
    {"Audio/Radio_Waypoint3", "Move up."},
    {"Audio/Radio_Waypoint4", "Keep moving."},
    {"Audio/Radio_Waypoint5", "On to the next one."},
    {"Audio/Radio_Waypoint6", "Go, go, go!"},
    {"Audio/Radio_Yeah", "Yeah!"},
};

// With the signs before a run.
constexpr struct {
  // Follows "Three.", "Two." and "One.", which all countdowns share.
  std::string_view path, last;
} Countdowns[] = {
    {"Audio/Radio_CountDown1", "Go!"},
    {"Audio/Radio_CountDown2", "Fire!"},
    {"Audio/Radio_CountDown3", "Begin!"},
};

constexpr struct {
  std::string_view path;  // with '*' for any text
  // Writes the cry onto the tape it is given; Speech::Utter receives it together with the path.
  void (*cry)(Tape& sound);
} WithoutWords[] = {
    {"Audio/Radio_Laugh*", Throat::Laugh},
    {"Audio/Radio_Grunt1", Throat::Hum},
    {"Audio/Radio_Grunt2", Throat::Grunt},
};

void RegisterLines(std::span<const Line> lines, Speech::Speaker speaker) {
  for (const Line& line : lines) {
    // The capture copies the line and the speaker, so the loader outlives this loop.
    Resources::Register<Sound>(
        line.path, [=](const std::string&) { return Speech::Say(std::string(line.words), speaker); });
  }
}

}  // namespace

void Announcer::Register() {
  RegisterLines(OfInstructor, Speech::Speaker::Instructor);
  RegisterLines(OfWatch, Speech::Speaker::Watch);
  for (const auto& [path, last] : Countdowns) {
    // Keeps only a view of the last word and makes the string when the countdown is loaded.
    Resources::Register<Sound>(path, [=](const std::string&) {
      return Speech::Count({"Three.", "Two.", "One.", std::string(last)});
    });
  }
  for (const auto& [path, cry] : WithoutWords) {
    // The inner path hides the table's. Under "Audio/Radio_Laugh*" the table has only the pattern,
    // while the loader passes on the path it is called with.
    Resources::Register<Sound>(path, [cry](const std::string& path) { return Speech::Utter(cry, path); });
  }
}
