#include "catalogue/RangePacks.h"

#include "catalogue/Ladder.h"
#include "catalogue/LadderEvent.h"
#include "catalogue/WeaponTables.h"
#include "engine/math/Random.h"
#include "engine/render/Texture.h"
#include "engine/resources/Resources.h"
#include "state/DebugMode.h"
#include "state/GameFlow.h"

namespace {

using Texts = RangePacks::Texts;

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

const std::vector<Texts> defaultRosters = {
    {"Target", "Gunslinger", "Pimp", "Redneck", "ExMarine", "Marksman"},
    {"Target", "Blonde", "Gunslinger", "ExMarine", "Redneck", "Marksman"},
    {"Target", "ExMarine", "Blonde", "Pimp", "Gunslinger", "Marksman"},
    {"Target", "Pimp", "Redneck", "ExMarine", "Blonde", "Marksman"},
    {"Target", "Redneck", "ExMarine", "Blonde", "Pimp", "Marksman"},
};
const std::vector<Texts> alliedRosters = {
    {"Target", "Gunslinger", "Pimp", "Marksman", "ExMarine", "AlliedGuy"},
    {"Target", "Blonde", "Gunslinger", "ExMarine", "Redneck", "AlliedGuy"},
    {"Target", "ExMarine", "Marksman", "Pimp", "Gunslinger", "AlliedGuy"},
    {"Target", "Pimp", "Redneck", "ExMarine", "Marksman", "AlliedGuy"},
    {"Target", "Redneck", "ExMarine", "Blonde", "Pimp", "AlliedGuy"},
};

const std::string defaultTaunt =
    "Hey Buttercup, when they're through holding your hand you should come back and join us in the "
    "competition. There are some real pros here who could do with a laugh."
    "\n\n"
    "I'd offer to teach you a few things myself, but lets face it, the odds of you ever getting good enough "
    "to compete with me are smaller than a two-shot derringer.";
const std::string alliedTaunt =
    "You think you've got what it takes to fight for the Allies? Enter the competition and show me what "
    "you're made of.";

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

// The first row that has the key; the last one stands for everybody else.
const struct Speaker {
  std::string_view key, texture, sound;
} speakers[] = {
    {"Marksman", "Characters/Character_Marksman", "Audio/Character_Sniper"},
    {"marksman", "Characters/Character_Marksman", "Audio/Character_Sniper"},
    {"shopgirl", "Characters/Character_Shopgirl", "RangeAudio/Whoosh"},
    {"shopgirlallied", "Characters/Character_ShopgirlAllied", "RangeAudio/Whoosh"},
    {"mechanic", "Characters/Character_Mechanic", "Audio/Character_Mechanic"},
    {"training", "Characters/Character_Trainingmaster", "Audio/Character_Instructor"},
    {"pilot", "Characters/Character_Pilot", "Audio/Character_Helicopter"},
    {"AlliedGuy", "Characters/Character_AlliedGuy", "Audio/Character_Sniper"},
    {"", "Characters/Character_Trainingmaster", "RangeAudio/Whoosh"},
};

const Speaker& FindSpeaker(const std::string& key) {
  const Speaker* found = speakers;
  while (!found->key.empty() && found->key != key) ++found;
  return *found;
}

int ActivePack() { return GameFlow::CURRENTACTIVELADDER->ladderPack; }

// Both packs before the allied one have the default music.
Shared<Sound> Music(const std::string& ending) {
  const auto pack = static_cast<size_t>(ActivePack());
  return Resources::Load<Sound>("Audio/" + (pack > 1 ? RangePacks::rangePrefix.at(pack) : "Default") +
                                ending);
}

}  // namespace

const RangePacks::ByPack<int> RangePacks::nightModeType = {0, 1, 1};
const RangePacks::ByPack<std::string> RangePacks::rangeLevels = {"00_ShootingAlley", "01_Default",
                                                                 "02_Allied"};
const RangePacks::ByPack<WeaponPack> RangePacks::weaponPacks = {WeaponPack::Standard, WeaponPack::Standard,
                                                                WeaponPack::Allied};
const RangePacks::ByPack<std::string> RangePacks::rangePrefix = {"ShootingAlley", "Default", "Allied"};
const RangePacks::ByPack<std::string> RangePacks::rangeNames = {"Shooting Alley", "Warehouse", "Allied"};
const RangePacks::ByPack<std::string> RangePacks::targetNames = {"Clamp", "Wendle", "Oswick"};
const RangePacks::ByPack<int> RangePacks::rangeMaterials = {1, 1, 2};
const RangePacks::ByPack<std::string> RangePacks::bossNames = {"", "Dacey Vantor", "Cpt. Ansel Tarnby"};
const RangePacks::ByPack<std::string> RangePacks::bossType = {"Alley", "Marksman", "AlliedGuy"};
const RangePacks::ByPack<std::string> RangePacks::competitionTaunts = {"", defaultTaunt, alliedTaunt};
const RangePacks::ByPack<std::vector<Texts>> RangePacks::competition_Characters = {
    defaultRosters, defaultRosters, alliedRosters};
const RangePacks::ByPack<std::vector<int>> RangePacks::competitionResults = {
    {{0, 1, 1, 2, 2, 2}, {0, 1, 1, 2, 2, 2}, {0, 1, 1, 2, 2, 2}}};
const RangePacks::ByPack<Texts> RangePacks::replies_Pass = {rivalReplies_Pass, rivalReplies_Pass,
                                                            alliedGuyReplies_Pass};
const RangePacks::ByPack<Texts> RangePacks::replies_Fail = {rivalReplies_Fail, rivalReplies_Fail,
                                                            alliedGuyReplies_Fail};
const RangePacks::ByPack<std::vector<int>> RangePacks::actionSequenceSteps = {
    {{5, 10, 15, 20}, {5, 10, 15, 20}, {9, 14, 17, 20}}};
const RangePacks::ByPack<Vector4> RangePacks::packMarksmanBounds = {
    Vector4(-10, 8.25f, -5.5f, 2), Vector4(-10, 8.25f, -5.5f, 2), Vector4(-12, 12.25f, -10.5f, 8)};

const std::vector<DestructibleType> RangePacks::destructionTargetTypes = {
    DestructibleType::Apple, DestructibleType::Pumpkin, DestructibleType::Watermelon,
    DestructibleType::Pineapple, DestructibleType::BeerBottle};

std::string RangePacks::GetPrefabToSpawn(int pack, TargetType targetType) {
  const std::string prefix = rangePrefix.at(static_cast<size_t>(pack)), base = "RangeTargets/";
  const std::string ownTarget = base + prefix + "/Target_" + prefix + "_";
  switch (targetType) {
    case TargetType::Default:
    case TargetType::Terrorist:
      return ownTarget + targetNames[static_cast<size_t>(pack)];
    case TargetType::Precision:
      return base + "Target_Precision";
    case TargetType::Nominated:
      return base + "Target_Nominated";
    case TargetType::Zombie1:
      return ownTarget + "Zombie_1";
    case TargetType::Zombie2:
      return ownTarget + "Zombie_2";
    case TargetType::Zombie3:
      return ownTarget + "Zombie_3";
    case TargetType::Random:
      return base + "Target_Random";
    case TargetType::Civilian:
      return ownTarget + "Civilian";
    case TargetType::Clamp:
      return base + "Target_Clamp";
    case TargetType::Clamp2:
      return base + "Target_Clamp2";
    default:
      return "";
  }
}

int RangePacks::GetCharacterIndex(const std::string& competitor) {
  for (int i = 0; i < std::ssize(competitors); ++i) {
    if (competitors[i].key == competitor) return i;
  }
  return 0;
}

std::string RangePacks::GetCharacterName(int characterIndex) { return competitors[characterIndex].name; }
std::string RangePacks::GetCharacterDesc(int characterIndex) { return competitors[characterIndex].biography; }

Ref<SceneObject> RangePacks::GetCharacterObject(const std::string& competitor) {
  return Resources::LoadTemplate("UI-Prefabs/Tournament/CCharacter_" + competitor);
}

Shared<Texture> RangePacks::GetCharacterTexture(const std::string& speaker) {
  return Resources::Load<Texture>(FindSpeaker(speaker).texture);
}

Shared<Sound> RangePacks::GetCharacterSound(const std::string& speaker) {
  return Resources::Load<Sound>(FindSpeaker(speaker).sound);
}

Vector2 RangePacks::GetMarksmanCameraBounds(int bound, int pack) {
  const Vector4 bounds = packMarksmanBounds.at(static_cast<size_t>(pack));
  return bound == 1 ? Vector2(bounds.x, bounds.y) : Vector2(bounds.z, bounds.w);
}

Vector3 RangePacks::GetMechPosition() { return ActivePack() == 2 ? Vector3(-1, 0, -2.5f) : Zero; }
Quaternion RangePacks::GetMechRotation() { return ActivePack() == 2 ? FromAngles({0, -90, 0}) : NoTurn; }

Array<Row<Weapon>> RangePacks::GetPackWeapons() { return GetPackWeapons(ActivePack()); }
Array<Row<Weapon>> RangePacks::GetPackWeapons(int packId) {
  if (packId == 0 || packId == 1) return WeaponTables::WEAPONS_STANDARD;
  return packId == 2 ? WeaponTables::WEAPONS_ALLIED : nullptr;
}
Array<Row<Weapon>> RangePacks::GetPackWeapons(WeaponType type) {
  return type == WeaponType::Allied ? WeaponTables::WEAPONS_ALLIED : WeaponTables::WEAPONS_STANDARD;
}

Shared<Sound> RangePacks::GetPackMusic() { return Music("BGM"); }
Shared<Sound> RangePacks::GetRangeMusic() { return ActivePack() > 1 ? Music("IRM") : nullptr; }
Shared<Sound> RangePacks::GetRangeResultMusic() { return Music("RRM"); }
