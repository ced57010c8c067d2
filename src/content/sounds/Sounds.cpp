#include "content/sounds/Sounds.h"

#include "catalogue/Ammunition.h"
#include "catalogue/Weapon.h"
#include "catalogue/WeaponCharacteristics.h"
#include "catalogue/WeaponTables.h"
#include "content/armoury/Mechanics.h"
#include "content/sounds/Announcer.h"
#include "content/sounds/Bodies.h"
#include "content/sounds/Interface.h"
#include "content/sounds/Shots.h"
#include "content/sounds/Things.h"
#include "engine/Text.h"
#include "engine/math/Numbers.h"
#include "engine/resources/Resources.h"

using namespace Bodies;

namespace {

// Loudness is that of the loudest 50 ms, in decibels below full scale. What belongs together is about as
// loud: shots -14 to -6, suppressed ones -24 to -18, hits -27 to -22, moving parts -26 to -21, small ones -31
// to -27, cases and steps -32 to -30, the interface -28 to -21, the announcer -19, music -29, surroundings
// -40.

const struct Event {
  std::string_view path;  // with '*' for any text
  void (*make)(Recording&);
  float seconds;  // at most
  float decibels;
} Events[] = {
    {"Audio/UI/Back_Cancel", Interface::Back, 0.15f, -28},
    {"Audio/UI/RegularNavigation_click", Interface::Tap, 0.15f, -27},
    {"Audio/UI/EnterStoreCashRegister01", Interface::Money, 0.9f, -26},
    {"Audio/UI/0021_props_plastic_case_open_slide_large_01", Interface::CaseOpens, 0.6f, -25},
    {"Audio/UI/0021_props_plastic_case_latch_open_double_fast_02", Interface::Latches, 0.3f, -25},
    {"Audio/UI/ChangeWeapon", Interface::Fitted, 0.3f, -25},
    {"Audio/UI/Case_Open", Interface::CaseOpens, 0.8f, -25},
    {"Audio/UI/camera-shutter-click-03", Interface::Shutter, 0.2f, -25},
    {"Audio/UI/Upgrade_point_02", Interface::Better, 1, -24},
    {"Audio/UI/Sim_attach", Interface::Fitted, 0.25f, -25},
    {"Audio/UI/Sim_remove", Interface::Removed, 0.25f, -25},
    {"Audio/UI/Start_Range", Interface::Knock, 0.4f, -23},
    {"Audio/UI/CamouflaguePaintJob", Interface::Spray, 0.9f, -27},
    {"Audio/UI/impactwood02_ui", Interface::Knock, 0.3f, -23},
    {"Audio/UI/0022achieveplopper", Interface::Tap, 0.2f, -26},
    {"Audio/UI/sliderb", Interface::Swish, 0.6f, -28},
    {"Audio/UI/polop", Interface::Stamp, 0.25f, -24},
    {"Audio/UI/bingbing", Interface::Coin, 0.4f, -27},
    {"Audio/UI/sheeen", Interface::Reward, 1.5f, -24},
    {"Audio/UI/WinSound_LQ", Interface::Won, 2.5f, -21},
    {"Audio/UI/Explosion", Things::Explosion, 1.5f, -21},

    {"RangeAudio/ShortBeep", Interface::Beep, 0.2f, -26},
    {"RangeAudio/Go_*", Interface::Gong, 1.4f, -22},
    {"RangeAudio/MoneyUp", Interface::Coin, 0.2f, -28},
    {"RangeAudio/Achievement", Interface::Reward, 1.5f, -24},
    {"RangeAudio/Whoosh", Interface::Swish, 0.4f, -28},

    {"Audio/ReloadSound", Interface::Round, 0.3f, -27},
    {"Audio/BulletPopout", Interface::Round, 0.3f, -28},
    {"Audio/Buzzer", Interface::Buzzer, 0.6f, -25},
    {"Audio/FailSound_2", Interface::Lost, 1.5f, -24},
    {"Audio/GrenadeExplode", Things::Explosion, 2, -10},
    {"Audio/Hurt2", Things::Flesh, 0.4f, -22},
    {"Audio/PokieNoise", Interface::Coin, 0.2f, -28},
    {"Audio/CoinExplosion", Interface::Money, 1.2f, -24},
    {"Audio/FireWorkPop1", Things::Explosion, 0.7f, -23},
    {"Audio/FireWorkPop2", Things::Explosion, 0.9f, -22},
    {"Audio/Equip", Interface::Fitted, 0.3f, -25},
    {"Audio/BuyGunChime", Interface::Reward, 1.5f, -24},
    {"Audio/TrainingSound", Interface::Better, 1, -24},
    {"Audio/UpgradePlopper", Interface::Stamp, 0.25f, -25},
    {"Audio/UpgradePlopper2", Interface::Stamp, 0.25f, -25},
    {"Audio/Music_RangeComplete", Interface::Won, 2.5f, -21},
    {"Audio/Music_FullyUpgraded", Interface::Won, 2.5f, -21},
    {"Audio/Music_Defeated", Interface::Won, 2.5f, -21},

    {"Audio/Character_Sniper", Interface::Marksman, 0.8f, -24},
    {"Audio/Character_Mechanic", Interface::Mechanic, 0.8f, -25},
    {"Audio/Character_Instructor", Interface::Instructor, 0.5f, -25},
    {"Audio/Character_Helicopter", Things::Rotor, 1.5f, -25},

    {"Audio/Shell_Bounce_01", Things::PistolCase, 1.1f, -31},
    {"Audio/Cases/Pistol", Things::PistolCase, 1.1f, -31},
    {"Audio/Cases/Rifle", Things::RifleCase, 1.1f, -30},
    {"Audio/Cases/Shotgun", Things::ShotgunHull, 0.8f, -32},
    {"Audio/Hits/Wood", Things::Wood, 0.5f, -23},
    {"Audio/Hits/Steel", Things::Steel, 1.1f, -22},
    {"Audio/Hits/Concrete", Things::Concrete, 0.6f, -23},
    {"Audio/Hits/Dirt", Things::Dirt, 0.6f, -25},
    {"Audio/Hits/Paper", Things::Paper, 0.2f, -27},
    {"Audio/Hits/Glass", Things::Glass, 1.2f, -22},
    {"Audio/Hits/Fruit", Things::Fruit, 0.6f, -22},
    {"Audio/Lightsout", Things::Glass, 1.2f, -22},
    {"Audio/Vaulting", Things::Vault, 0.9f, -30},
    {"Audio/Sliding", Things::SlideOnGravel, 1, -30},
    {"Audio/RangeTarget_Burst", Things::Burst, 0.6f, -12},
    {"Audio/Zombie_Noise*", Things::Moan, 1.8f, -23},
    {"Audio/Zombie_Runner*", Things::Scream, 1.2f, -21},
    {"Audio/Steps/Concrete", Things::StepOnConcrete, 0.3f, -32},
    {"Audio/Steps/Gravel", Things::StepOnGravel, 0.4f, -31},
};

// clang-format off
const Event Loops[] = {
    {"Audio/DefaultBGM", Interface::Music, 10, -29},
    {"Audio/DefaultRRM", Interface::Music, 11, -29},
    {"Audio/AlliedBGM", Interface::Music, 12, -29},
    {"Audio/AlliedRRM", Interface::Music, 11, -29},
    {"Audio/AlliedIRM", Interface::Music, 8, -29},
    {"Audio/Ambience/Field", Things::Wind, 12, -40},
    {"Audio/Ambience/Alley", Things::Fans, 8, -40},
    {"Audio/Fuse", Things::Fuse, 2, -28},
    {"Audio/WalkingLoop", Things::Walk, 1.1f, -31},
    {"Audio/RunningLoop", Things::Walk, 0.7f, -30},
    {"RangeAudio/Conveyor_Loop", Things::Conveyor, 1, -31},
};
// clang-format on

const struct MovingPart {
  std::string_view path;
  Motion motion;
  float decibels;
} MovingParts[] = {
    {"Audio/Parts/SlideBack", {SlideSteel, 0.5f, 0.1f, 0.085f, 0.9f}, -25},
    {"Audio/Parts/SlideHome", {SlideSteel, 0.25f, 0.12f, 0.035f, 1}, -21},
    {"Audio/Parts/BoltBack", {BoltSteel, 0.6f, 0.12f, 0.16f, 0.9f}, -24},
    {"Audio/Parts/BoltHome", {BoltSteel, 0.2f, 0.12f, 0.12f, 1}, -22},
    {"Audio/Parts/Pump", {BoltSteel, 0.9f, 0.2f, 0.13f, 1.15f}, -21},
    {"Audio/Parts/MagazineOut", {SheetSteel, 0.8f, 0.15f, 0.11f, 0.8f}, -26},
    {"Audio/Parts/MagazineIn", {SheetSteel, 0.15f, 0.15f, 0.12f, 1.2f}, -23},
    {"Audio/Parts/PolymerMagazineIn", {Polymer, 0.2f, 0.12f, 0.1f, 1.3f}, -23},
    {"Audio/Parts/ShellInTube", {Polymer, 0.3f, 0.15f, 0.09f, 1.8f}, -27},
    {"Audio/Parts/ClipFlies", {RifleBrass, 0.6f, 0, 0.05f, 1.5f}, -23},
    {"Audio/Parts/HammerCocked", {SmallSteel, 0.45f, 0.04f, 0.045f, 0.85f}, -29},
    {"Audio/Parts/EmptyClick", {SmallSteel, 0, 0, 0, 1}, -27},
    {"Audio/Parts/Safety", {SmallSteel, 0.3f, 0, 0.018f, 1.3f}, -31},
    {"Audio/Parts/Selector", {SmallSteel, 0.4f, 0, 0.024f, 1.15f}, -31},
    {"Audio/Parts/CylinderTurns", {SmallSteel, 0.5f, 0.1f, 0.07f, 0.9f}, -29},
    {"RangeAudio/Conveyor_Start", {SheetSteel, 0.5f, 0.06f, 0.1f, 1.2f}, -26},
    {"RangeAudio/Conveyor_Stop", {SheetSteel, 0.1f, 0.06f, 0.05f, 0.8f}, -25},
    {"Audio/Parts/TargetUp", {BoltSteel, 0.5f, 0.06f, 0.22f, 0.8f}, -25},
    {"Audio/Parts/TargetDown", {SheetSteel, 0.3f, 0.06f, 0.3f, 0.7f}, -24},
};

const struct Line {
  std::string_view path, words;
} Lines[] = {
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
    {"Audio/Radio_Careful", "Careful!"},
    {"Audio/Radio_CountDown1", "Three, two, one, go!"},
    {"Audio/Radio_CountDown2", "Ready? Three, two, one, fire!"},
    {"Audio/Radio_CountDown3", "Stand by. Three, two, one!"},
    {"Audio/Radio_DontShootHostages1", "Don't shoot the hostages!"},
    {"Audio/Radio_DontShootHostages2", "Don't hit the hostages."},
    {"Audio/Radio_Focus", "Focus!"},
    {"Audio/Radio_GreatShot", "Great shot."},
    {"Audio/Radio_GreatShotKid", "Great shot, kid!"},
    {"Audio/Radio_Grunt1", "Hmm."},
    {"Audio/Radio_Grunt2", "Ugh."},
    {"Audio/Radio_Headshot", "Head shot."},
    {"Audio/Radio_Hostage", "Watch the hostages."},
    {"Audio/Radio_HostageDown", "Hostage down!"},
    {"Audio/Radio_Laugh1", "Ha ha!"},
    {"Audio/Radio_Laugh2", "Ha ha ha!"},
    {"Audio/Radio_Laugh3", "Heh heh."},
    {"Audio/Radio_Laugh4", "Ho ho ho!"},
    {"Audio/Radio_Laugh5", "Heh heh heh."},
    {"Audio/Radio_Laugh6", "Ha!"},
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

using Recorder = std::function<std::vector<std::int16_t>(int take)>;

Shared<Sound> Recorded(const Recorder& record, int take = 0) {
  return Shared<Sound>::Make([=] { return record(take); }, 1, Recording::SamplesPerSecond);
}

Shared<Sound> Repeated(const Recorder& record) {
  constexpr int FurtherTakes = 3;
  const Shared<Sound> sound = Recorded(record);
  sound->AddTakes(FurtherTakes, [=](int take) { return Recorded(record, take); });
  return sound;
}

Shared<Sound> BuildEvent(const Event& event, const std::string& path) {
  return Repeated([&event, path](int take) {
    Recording sound(event.seconds, path, take);
    event.make(sound);
    return sound.Finish(event.decibels);
  });
}

// A place doesn't answer what goes on all the time.
Shared<Sound> BuildLoop(const Event& loop, const std::string& path) {
  const Shared<Sound> sound = Recorded([&loop, path](int take) {
    Recording recording(loop.seconds, path, take);
    recording.loops = true;
    loop.make(recording);
    return recording.Finish(loop.decibels);
  });
  sound->answered = 0;
  return sound;
}

Shared<Sound> BuildMovingPart(const MovingPart& part, const std::string& path) {
  return Repeated([&part, path](int take) {
    constexpr float Rattling = 0.4f;  // seconds
    Recording sound(part.motion.seconds + Rattling, path, take);
    Things::Move(sound, part.motion);
    return sound.Finish(part.decibels);
  });
}

Shared<Sound> BuildShotOf(const Weapon& weapon) {
  const Row<WeaponCharacteristics> data = weapon.characteristics;
  if (Mechanics::Of(weapon.shortNameOfItem).isSuppressed) {
    const int strength = RoundHalfEven(data->ammunition->chargeMass * 2);
    return Repeated([=](int take) { return Shots::Suppressed(strength, Shots::WorksItself(*data), take); });
  }
  return Repeated([=, name = weapon.shortNameOfItem](int take) { return Shots::Fired(name, *data, take); });
}

// "Audio/Shots/" and the short name of a weapon or an alternate finish.
Shared<Sound> BuildShot(const std::string& path) {
  const std::string name = ToLower(path.substr(path.rfind('/') + 1));
  for (const Row<Weapon>& weapon : WeaponTables::WEAPONS) {
    if (ToLower(weapon->shortNameOfItem) == name) return BuildShotOf(*weapon);
  }
  return nullptr;
}

Shared<Sound> BuildSuppressedShot(const std::string& path) {
  constexpr int Strongest = 10, StrongestAutomatic = 6;  // so much powder burns in bolt actions only
  for (int strength = 0; strength <= Strongest; ++strength) {
    if (!path.ends_with(fmt::format("_{}", strength))) continue;
    return Repeated(
        [=](int take) { return Shots::Suppressed(strength, strength <= StrongestAutomatic, take); });
  }
  return nullptr;
}

template <typename Entry>
void RegisterAll(std::span<const Entry> rows, Shared<Sound> (*build)(const Entry&, const std::string& path)) {
  for (const Entry& row : rows)
    Resources::Register<Sound>(row.path, [&row, build](const std::string& path) { return build(row, path); });
}

}  // namespace

void Sounds::Register() {
  RegisterAll<Event>(Events, BuildEvent);
  RegisterAll<Event>(Loops, BuildLoop);
  RegisterAll<MovingPart>(MovingParts, BuildMovingPart);
  RegisterAll<Line>(
      Lines, [](const Line& line, const std::string&) { return Announcer::Say(std::string(line.words)); });
  Resources::Register<Sound>("Audio/Shots/*", BuildShot);
  Resources::Register<Sound>("Audio/Supressor_*", BuildSuppressedShot);
}

Shared<Sound> Sounds::OfPart(std::string_view name) {
  return Resources::Load<Sound>("Audio/Parts/" + std::string(name));
}
