/*
 * Holds the list of achievements, decides when one is earned and copies the states to and from the
 * player record. Each entry is reached in two ways: ForceUnlock unlocks by tag without asking the
 * rule, while Validate and ValidateAll run the rule and unlock when it returns true. All three
 * count the unlocked entries before they start and end in Keep, which compares that count with the
 * new one. LoadFromPlayer goes the other way and sets the list from the record. The list is shared
 * by the whole program, so a change of player has to reset it.
 */
#include "profile/Achievements.h"

#include <algorithm>

#include "engine/Log.h"
#include "engine/time/DateTime.h"
#include "profile/AchievementNews.h"
#include "profile/AchievementValidator.h"
#include "profile/Player.h"
#include "state/DebugMode.h"

namespace {

using V = AchievementValidator;

// clang-format off
std::vector<LocalAchievement> container = {
    {0, "Fight In The Shade", "FightInShade", "Destroy four lights in a range.", V::AV_None, {"force_light"}},
    {1, "It Smells Like... Victory", "ItSmellsLike", "Use a grenade launcher in the range.", V::AV_None, {"force_grenade"}},
    {2, "Arrow In The Knee", "ArrowToKnee", "Shoot off the leg of a zombie.", V::AV_None, {"force_leghit"}},
    {3, "Alarming", "Alarming", "Shoot a fire alarm to set it off.", V::AV_None, {"force_alarm"}},
    {4, "The Force Is Strong In This One", "ForceIsStrong", "Let every target fall over from time-out.", V::AV_None, {"force_faildrop"}},
    {5, "Challenge Accepted", "Challenge", "Accept a challenge.", V::AV_None, {"force_acceptchallenge"}},
    {6, "Beatdown", "Beatdown", "Defeat a challenge from another person.", V::AV_None, {"force_beatdown"}},
    {7, "Boom! Headshot", "BoomHeadshot", "Get a headshot on every target in a range.", V::AV_None, {"force_headshot"}},
    {8, "Rationing Rationale", "RationRationale", "Spend only one bullet per target in a range.", V::AV_None, {"force_rationing"}},
    {9, "Original Nutter", "Nutter", "Finish any sniper range with a shotgun.", V::AV_None, {"force_snipeshot"}},
    {10, "Deadeye Morrow", "DeadEye", "Finish any sniper range with a pistol.", V::AV_None, {"force_snipepis"}},
    {11, "And the World Shall Know", "WorldShallKnow", "Share a photo of your weapon.", V::AV_None, {"force_fbshare"}},
    {12, "Hot Problems", "HotProblems", "Equip incendiary rounds.", V::AV_None, {"force_ammoinc"}},
    {13, "Boomstick", "Boomstick", "Equip explosive rounds.", V::AV_None, {"force_ammoexp"}},
    {14, "I See What You Did There", "ISee", "Equip zombie rounds.", V::AV_None, {"force_ammotra"}},
    {15, "Faster Than A Speeding Donut", "SpeedingDonut", "Equip armor piercing explosive rounds.", V::AV_None, {"force_ammosub"}},
    {16, "Harvest Boom", "HarvestBoom", "Destroy 50 daily event objects.", V::AV_FruitDestroyed, {"range"}},
    {17, "Ammo Conscious", "AmmoCon", "Destroy 2 targets with one round", V::AV_None, {"force_pene"}},
    {18, "Clean Sweep", "CleanSweep", "All Bullseyes.", V::AV_None, {"force_bully"}},
    {19, "Unfulfilled Hunger", "Hunger", "Complete a daily destruction range in under 25 seconds.", V::AV_None, {"force_fruittime"}},
    {20, "Resource Hog", "ResourceHog", "Fire 10,000 rounds with one weapon.", V::AV_None, {"force_10000"}},
    {21, "Mr. Clutch", "MrClutch", "Destroy the last target of the range with the last bullet in your clip.", V::AV_None, {"force_lastammo"}},
    {22, "Seen it all", "SeenAll", "Attain at least bronze on every Training range.", V::AV_TrainingBronze, {"range", "force_bronze"}},
    {23, "Mirror Shine", "MirrorShine", "Attain at least silver on every Training range.", V::AV_TrainingSilver, {"range", "force_silver"}},
    {24, "We're Done Here", "DoneHere", "Attain at least gold on every Training range.", V::AV_TrainingGold, {"range", "force_gold"}},
    {50, "Completionist", "Completionist", "Attain platinum on every Training range.", V::AV_TrainingPlatinum, {"range", "force_platinum"}},
    {25, "Stronger Than Cardboard", "StrongerThan", "Equip armor piercing rounds.", V::AV_None, {"force_ammoap"}},
    {26, "Higher Standards", "HigherStandards", "Equip overpressure.", V::AV_None, {"force_ammoop"}},
    {27, "I Want To Be A Millionaire", "Millionaire", "Have 1,000,000 cash.", V::AV_MillionMoney, {"money"}},
    {28, "World Wide Invitational", "WorldWide", "Invite a friend to Brassmoor.", V::AV_InviteFriend, {"friend"}},
    {29, "Fumble Check", "FumbleCheck", "Get a perfect reload.", V::AV_None, {"force_perfload"}},
    {30, "How Does This Thing Work Again?", "HowWork", "Place a scope on the underside of the gun.", V::AV_None, {"force_underscope"}},
    {31, "There Is No Spoon", "NoSpoon", "Purchase all the training for a type of gun.", V::AV_None, {"force_alltraining"}},
    {32, "It Goes To Eleven", "GoesToEleven", "Put a grenade launcher on a pistol.", V::AV_GrenadePistol, {"simulator"}},
    {33, "Decoration Specialist", "Decorator", "Purchase all camouflage patterns for a gun.", V::AV_AllCamouflage, {"simulator"}},
    {34, "The Expandables", "Expandable", "Equip hollow point rounds.", V::AV_None, {"force_ammohp"}},
    {35, "Shave And A Haircut", "ShaveAndCut", "Put camouflage on a gun.", V::AV_None, {"force_camoequip"}},
    {36, "Art In Motion", "ArtMotion", "Destroy four lights and set off the fire alarm in one range.", V::AV_None, {"force_darkalarm"}},
    {37, "Somebody Set Us Up The Bomb", "TheBomb", "Blow up more than one target at once using a launcher.", V::AV_None, {"force_boom"}},
    {38, "Hurry Up, It's Raid Night", "RaidNight", "Enter 10 events within 10 minutes.", V::AV_None, {"force_spend10ammo"}},
    {39, "Baby Caught Me Sleeping", "Sleeping", "Take 5 pictures in the showcase.", V::AV_None, {"force_screenshot"}},
    {40, "I Never Asked For This", "NeverAsked", "Augment your gun with all possible upgrade points.", V::AV_AllModPoints, {"simulator"}},
    {41, "I Am Infinite, I Am Eternal", "Infinite", "Buy the largest magazine available.", V::AV_BigDrum, {"simulator"}},
    {42, "Overkill", "Overkill", "Use the grenade launcher on the final target in a simple range.", V::AV_None, {"force_overkill"}},
    {43, "You Face the Conqueror of Worlds", "Conqueror", "Attach four launchers to a weapon in the simulator.", V::AV_FourNades, {"simulator"}},
    {44, "Paving the Way", "Paving", "Get into the top 20 on the global leaderboard.", V::AV_None, {}},
    {45, "Mobile Armory", "Armory", "Own all of the available weapons.", V::AV_AllWeapons, {"simulator"}},
    {46, "Firepower", "Firepower", "Own half of the available weapons.", V::AV_HalfAllWeapons, {"simulator"}},
    {47, "The Sworn Enemy of Targets", "SwornEnemy", "Complete 50 ranges.", V::AV_50RangeComplete, {"range"}},
    {48, "We're Being Watched", "Watched", "View 5 replays.", V::AV_None, {"force_watchreplays"}},
    {49, "Headshot King", "HeadshotKing", "Get 10 headshots in a row.", V::AV_None, {"force_headshotking"}},
    {51, "A New Dawn", "NewDawn", "Attain at least bronze on every Allied range.", V::AV_AlliedBronze, {"range", "force_bronze_allied"}},
    {52, "Shiny Allies", "ShinyAllies", "Attain at least silver on every Allied range.", V::AV_AlliedSilver, {"range", "force_silver_allied"}},
    {53, "Stolen Gold", "StolenGold", "Attain at least gold on every Allied range.", V::AV_AlliedGold, {"range", "force_gold_allied"}},
    {54, "Over Nein Thousand", "NeinThousand", "Attain platinum on every Allied range.", V::AV_AlliedPlatinum, {"range", "force_platinum_allied"}},
};
// clang-format on

std::ptrdiff_t Unlocked() { return std::ranges::count_if(container, &LocalAchievement::isUnlocked); }

// What has been announced lasts, even when the player leaves the game right after it.
void Keep(std::ptrdiff_t unlockedBefore) {
  // The states go into the record first, because Player::Save would otherwise write it without the
  // new ones. This copy is made even when nothing was unlocked.
  Achievements::SaveToPlayer();
  // Only a risen count is worth a write. With 12 unlocked before and 13 now the player is saved;
  // with 12 and 12 the disk is left alone, so validating often costs little.
  if (Unlocked() > unlockedBefore) Player::Save();
}

}  // namespace

// Doesn't look whether the achievement is unlocked already: a second call would replace the date
// by today's and show the banner again. The callers here check isUnlocked first.
void LocalAchievement::Unlock() {
  UnlockOnPreviousDate(DateTime::Now().ToText("yyyy-MM-dd"));
  AchievementNews::NewAchievementPop(nameOfItem, shortNameOfItem);
}

// Shows no banner, which is why LoadFromPlayer uses it: achievements of earlier days must not be
// announced again at each load.
void LocalAchievement::UnlockOnPreviousDate(const std::string& newDate) {
  isUnlocked = true;
  earnedDate = newDate;
}

// The date has to go together with the flag. The record holds only the date, and LoadFromPlayer
// takes an entry with a date for unlocked.
void LocalAchievement::RelockResetDate() {
  isUnlocked = false;
  earnedDate.reset();
}

void LocalAchievement::Validate() {
  // The order matters: an unlocked achievement keeps its date and gets no second banner, and its
  // rule isn't run at all. A null validator counts as a rule that isn't fulfilled, and so does
  // AV_None, which leaves those entries to ForceUnlock.
  if (!isUnlocked && validator && validator()) Unlock();
}

// Compares whole tags, with case: "force_bronze" finds id 22 but not id 51, whose tag is
// "force_bronze_allied". An entry with an empty tag list matches nothing.
bool LocalAchievement::CheckForTag(std::string_view checkTag) const {
  return std::ranges::find(tags, checkTag) != tags.end();
}

// isUnlocked isn't part of what is stored; the presence of a date stands for it.
AchievementData LocalAchievement::GetBaseData() const { return {uniqueId, scoreAmount, earnedDate}; }

// Gives out the list itself and no copy. What a caller changes through it reaches the player
// record only with the next SaveToPlayer.
std::vector<LocalAchievement>& Achievements::Container() { return container; }

// The rule is passed over even where there is one: "force_gold" unlocks id 24 without asking
// AV_TrainingGold. Every entry with the tag is unlocked, so a shared tag like "range" would unlock
// all that carry it.
void Achievements::ForceUnlock(const std::string& inputTag) {
  DebugLog("--------Forcably unlocking achievement: {}", inputTag);
  const auto before = Unlocked();
  for (LocalAchievement& achievement : container) {
    if (!achievement.isUnlocked && achievement.CheckForTag(inputTag)) achievement.Unlock();
  }
  Keep(before);
}

// An entry that carries two of the given tags is visited twice. With "range" and "force_gold", id
// 24 is checked under both; if the first check unlocks it, the second does nothing, otherwise its
// rule just runs again.
void Achievements::Validate(const std::vector<std::string>& inputTags) {
  const auto before = Unlocked();
  for (const std::string& tag : inputTags) {
    Log::Info(" Validating {}", tag);
    for (LocalAchievement& achievement : container) {
      if (achievement.CheckForTag(tag)) achievement.Validate();
    }
  }
  // Stands after the loops, so that several achievements unlocked by one call cost a single save.
  Keep(before);
}

// Needs no tags, so it also reaches entries that no tag leads to. Those with AV_None stay as they
// are.
void Achievements::ValidateAll() {
  const auto before = Unlocked();
  for (LocalAchievement& achievement : container) achievement.Validate();
  Keep(before);
}

// Builds a new array of all entries, the locked ones without a date, and puts it in place of the
// old one. A stored state whose id is no longer in the list is therefore gone after this. There
// must be a player instance.
void Achievements::SaveToPlayer() {
  const auto states = Array<Shared<AchievementData>>::Empty();
  for (const LocalAchievement& achievement : container) {
    states.Append(Shared<AchievementData>::Make(achievement.GetBaseData()));
  }
  Player::Instance()->achievementsUnlocked = states;
}

void Achievements::LoadFromPlayer() {
  const auto& stored = Player::Instance()->achievementsUnlocked;
  // A record without states leaves the list as it is, and so does a record that lacks an entry for
  // some achievement. Call RelockAll first when the states of another player may still be in the
  // list.
  if (!stored) return;
  for (const auto& state : stored) {
    // Searched by id because id and place differ: id 50 stands between 24 and 25, so id 25 is at
    // index 26.
    const auto achievement =
        std::ranges::find(container, state->AssociatedProductId, &LocalAchievement::uniqueId);
    // An id that the list doesn't know is skipped, and the remaining states are still loaded.
    if (achievement == container.end()) continue;
    // A missing date and an empty one mean the same here: not earned. An entry that is unlocked in
    // the list but has no date in the record is locked again.
    const std::string date = state->AchievementEarnedDate.value_or("");
    date.empty() ? achievement->RelockResetDate() : achievement->UnlockOnPreviousDate(date);
  }
}

// Changes only the list. The player record keeps its states until SaveToPlayer copies the locked
// ones over them.
void Achievements::RelockAll() {
  for (LocalAchievement& achievement : container) achievement.RelockResetDate();
}
