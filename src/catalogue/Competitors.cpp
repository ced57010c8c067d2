/*
 * Holds the cast and the spoken lines of the tournaments, with lookups for them. Two kinds of
 * index are in use: the pack of a ladder selects among the ByPack tables, and a character's
 * position in the list of competitors selects the name and biography. Rosters store keys, which
 * GetCharacterIndex turns into positions and GetCharacterObject into template paths. The roster in
 * force depends on GameFlow::CURRENTACTIVELADDER, which must be set before it is asked for.
 */
#include "catalogue/Competitors.h"

#include <algorithm>

#include "catalogue/Ladders.h"
#include "engine/resources/Resources.h"
#include "state/GameFlow.h"

namespace {

using Texts = Competitors::Texts;

// The position in this list is the character index. Target must stay first, because
// GetCharacterIndex answers 0 for a key it doesn't know. A key is also part of a template's name,
// so changing one means changing the rosters and the template too.
const struct {
  std::string key, name, biography;
} competitors[] = {
    {"Target", "Qualifier",
     "A challenging qualifier to take out those unworthy of facing the stronger tournament opponents."},
    {"Blonde", "Brisa Kellavan",
     "A sharpshooter beyond compare, she is beautiful and deadly, like an oleander flower, or a shark, "
     "assuming you're into sharks. Either way, she's out of your league in more ways than one."},
    {"ExMarine", "Darrow Mensik",
     "Four tours, eleven medals and one bar tab that no quartermaster dares to open. He shoots straightest "
     "before noon."},
    {"Gunslinger", "Rusk Tellamy",
     "They call him the fastest hand in the West. Unfortunately that's because of his abysmal poker skills. "
     "But what he lacks at the table he makes up for on the draw."},
    {"Pimp", "Marlo Quist",
     "The streets taught him to shoot, and he never mentions the framed diploma that taught him the rest. "
     "Class is in session, and you're in the front row."},
    {"Redneck", "Garrow Ferrick",
     "He may smell like a hog in heat, but don't let that fool you. This good ol' boy knows his way around a "
     "shooting range."},
    {"Marksman", "Dacey Vantor",
     "Master of the range, with an attitude to match. Be careful and keep your wits about you when facing "
     "this tough talker."},
    {"AlliedGuy", "Cpt.Ansel Tarnby",
     "A WWII veteran with more decorations than a Christmas tree. He likes baseball, scotch, and a good old "
     "tussle, but not necessarily in that order."},
};

// One roster per competition and one key per event. Each starts with the qualifier and ends with
// the pack's boss, whose key also stands in bossType.
const std::vector<Texts> defaultRosters = {
    {"Target", "Gunslinger", "Pimp", "Redneck", "ExMarine", "Marksman"},
    {"Target", "Blonde", "Gunslinger", "ExMarine", "Redneck", "Marksman"},
    {"Target", "ExMarine", "Blonde", "Pimp", "Gunslinger", "Marksman"},
    {"Target", "Pimp", "Redneck", "ExMarine", "Blonde", "Marksman"},
    {"Target", "Redneck", "ExMarine", "Blonde", "Pimp", "Marksman"},
};
// The same scheme with AlliedGuy in the last place, which leaves Marksman free to appear as an
// ordinary rival in some of them.
const std::vector<Texts> alliedRosters = {
    {"Target", "Gunslinger", "Pimp", "Marksman", "ExMarine", "AlliedGuy"},
    {"Target", "Blonde", "Gunslinger", "ExMarine", "Redneck", "AlliedGuy"},
    {"Target", "ExMarine", "Marksman", "Pimp", "Gunslinger", "AlliedGuy"},
    {"Target", "Pimp", "Redneck", "ExMarine", "Marksman", "AlliedGuy"},
    {"Target", "Redneck", "ExMarine", "Blonde", "Pimp", "AlliedGuy"},
};

const std::string defaultTaunt =
    "Hey Buttercup, when they're through holding your hand you should come back and join us in the "
    "competition. There are some real pros here who could do with a laugh.\n\nI'd offer to teach you a few "
    "things myself, but let's face it, the odds of you ever getting good enough to compete with me are "
    "smaller than a two-shot derringer.";
const std::string alliedTaunt =
    "You think you've got what it takes to fight for the Allies? Enter the competition and show me what "
    "you're made of.";

// The sets differ in length, nine lines here and three for AlliedGuy, so whoever picks a line must
// go by the size of the set.
const Texts rivalReplies_Pass = {
    "Please, my grandma could pass that range.",
    "Huh, I didn't realize it was possible to bribe a target into taking a dive.",
    "I admit, I didn't like you at first, but now you're growing on me. Like a fungus.",
    "Congratulations, yet another participation ribbon for your trophy shelf.",
    "Hrmph. Whatever. We'll see how you go next time.",
    "Just curious, how much did you have to practice for that victory?",
    "Nice shooting. I'd go to war with you, provided you were standing in front of me the whole time.",
    "I suppose even a rookie like you had to get lucky eventually.",
    "Well, well. If it isn't Captain Horseshoe, hero of the lucky ricochet.",
};
const Texts rivalReplies_Fail = {
    "I've seen weathervanes with better aim, and they only ever point at the sky.",
    "A monk with a vow of peace would have left more holes in those targets.",
    "I don't know quite how to tell you this, but you suck. Oh hey look, turns out I did know how to tell "
    "you.",
    "Don't feel too bad, you were only outwitted by slow moving cardboard cut-outs.",
    "There's no shame in giving up, bro. Except, y'know, for all the shame.",
    "Here's a tip: try pointing the noisy end of the gun at the targets next time.",
    "Have you considered darts? They let you stand a lot closer.",
    "Did that thing come with a cork on a string, or did you lose it already?",
    "Don't quit your day job. Or do, and find a simpler one. Like a dishwasher for a hotdog vendor.",
};
const Texts alliedGuyReplies_Pass = {
    "Smoother than a barbershop quartet. I'm impressed.",
    "You can fight for Uncle Sam any time!",
    "Excellent shooting!",
};
const Texts alliedGuyReplies_Fail = {
    "If the general had seen that, he'd have you peeling potatoes until the armistice.",
    "Maybe you can get a job in the mess tent.",
    "With shooting like that we'd better start practicing our German.",
};

}  // namespace

// The three entries of this and the following tables go by the number of the ladder's pack. The
// first pack has no boss name and no taunt, yet it shares the rosters and replies of the second.
const RangePacks::ByPack<std::string> Competitors::bossNames = {"", "Dacey Vantor", "Cpt. Ansel Tarnby"};
const RangePacks::ByPack<std::string> Competitors::bossType = {"Alley", "Marksman", "AlliedGuy"};
// Copies the texts defined above. Globals of one source file are initialised from top to bottom,
// so the texts, rosters and replies must stay above the tables that copy them.
const RangePacks::ByPack<std::string> Competitors::competitionTaunts = {"", defaultTaunt, alliedTaunt};
const RangePacks::ByPack<std::vector<Texts>> Competitors::competition_Characters = {
    defaultRosters, defaultRosters, alliedRosters};
// Runs parallel to a roster of six events. Event 0 has 0, events 1 and 2 have 1, and events 3 to 5
// have 2, so the medal needed rises in the course of a competition. A longer roster would need
// more entries here.
const RangePacks::ByPack<std::vector<int>> Competitors::competitionResults = {
    {{0, 1, 1, 2, 2, 2}, {0, 1, 1, 2, 2, 2}, {0, 1, 1, 2, 2, 2}}};
const RangePacks::ByPack<Texts> Competitors::replies_Pass = {rivalReplies_Pass, rivalReplies_Pass,
                                                             alliedGuyReplies_Pass};
const RangePacks::ByPack<Texts> Competitors::replies_Fail = {rivalReplies_Fail, rivalReplies_Fail,
                                                             alliedGuyReplies_Fail};

int Competitors::GetCharacterIndex(const std::string& competitor) {
  for (int i = 0; i < std::ssize(competitors); ++i) {
    if (competitors[i].key == competitor) return i;
  }
  // The qualifier also stands in for a misspelt key, so such a mistake shows as the wrong
  // character and not as an error.
  return 0;
}

// The index isn't checked here or in GetCharacterDesc. It must be from 0 to 7, as
// GetCharacterIndex gives it.
std::string Competitors::GetCharacterName(int characterIndex) { return competitors[characterIndex].name; }
std::string Competitors::GetCharacterDesc(int characterIndex) {
  return competitors[characterIndex].biography;
}

Ref<SceneObject> Competitors::GetCharacterObject(const std::string& competitor) {
  // "Blonde" leads to "UI-Prefabs/Tournament/CCharacter_Blonde".
  return Resources::LoadTemplate("UI-Prefabs/Tournament/CCharacter_" + competitor);
}

// The reference points into a constant table, so it stays valid when the active ladder changes,
// but then it still shows the former ladder's roster.
const Texts& Competitors::GetAllCompetitionCharacters() {
  const Row<Ladder> ladder = GameFlow::CURRENTACTIVELADDER;
  const auto& competitions = competition_Characters.at(static_cast<size_t>(ladder->ladderPack));
  // Competitions count from Ladders::FirstCompetition: a ladder numbered two above it takes roster
  // 2, which starts with Target and ExMarine. Lower numbers are raised to roster 0, while a number
  // past the last roster makes at() throw.
  return competitions.at(static_cast<size_t>(std::max(ladder->ladderNumber - Ladders::FirstCompetition, 0)));
}

const std::string& Competitors::GetCompetitionCharacter(int eventIndex) {
  // An index outside the roster throws. That includes a negative one, which becomes a huge number
  // in the cast.
  return GetAllCompetitionCharacters().at(static_cast<size_t>(eventIndex));
}
