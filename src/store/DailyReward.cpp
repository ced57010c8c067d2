/*
 * Offers a reward once per calendar day, pays it and records the claim. CheckDailyRewards compares
 * the stored day with today and sets the offer, the stage to claim and the stage that may be
 * fixed. OfferReward then waits for the other popups and shows the days. ClaimDailyReward pays,
 * stores the day and the next stage, and closes the popup. It works only while offered_ is set,
 * which a check does and a claim undoes.
 */
#include "store/DailyReward.h"

#include <langinfo.h>

#include "catalogue/StoreTables.h"
#include "device/AudioHandler.h"
#include "economy/Purchases.h"
#include "engine/audio/Sound.h"
#include "engine/math/Random.h"
#include "engine/object/Operations.h"
#include "engine/resources/Resources.h"
#include "profile/Books.h"
#include "profile/Player.h"
#include "screens/CurrencyCounters.h"
#include "screens/TabBar.h"
#include "screens/controls/PriceTag.h"
#include "screens/guidance/TutorialLink.h"
#include "screens/popups/DialoguePopups.h"
#include "screens/popups/Funds.h"
#include "screens/popups/Popups.h"
#include "state/Characters.h"

namespace {

// Keys in the player's extra data. The stage is stored as the number of days claimed in a row, 1
// to 5, and not as the index from 0 that claimStage_ holds.
constexpr const char *LastTime = "dailyRewardLastTime", *LastStage = "dailyRewardLastStage";
constexpr int Wins[] = {250, 500, 1000, 2000, 0};  // the last day brings a mystery drop

// The day so many days from now, in the device's language.
std::string Weekday(DateTime now, int days) {
  // Made once and kept for the whole run. If the device's locale can't be made, the C locale gives
  // English names.
  static const locale_t home = newlocale(LC_ALL_MASK, "", nullptr);
  static const locale_t used = home ? home : newlocale(LC_ALL_MASK, "C", nullptr);
  const auto sinceMonday = (now.ticks / DateTime::TicksPerDay + days) % 7;  // with which the calendar begins
  // DAY_1 is Sunday while the count starts at Monday, hence the 1 added. A Tuesday is 1 day after
  // Monday and gives DAY_1 + 2, which is DAY_3.
  return nl_langinfo_l(DAY_1 + static_cast<int>(sinceMonday + 1) % 7, used);
}

// Either cash or coins.
struct MysteryDrop {
  int cash = 0, coins = 0;
};

// Fills only one of the two sums. Show relies on this, as it takes a drop without cash for coins.
MysteryDrop DrawMysteryDrop() {
  const auto oneOf = [](const auto& prizes) { return prizes[Random::Range(0, prizes.Length())]; };
  if (Random::Value() < StoreTables::mysteryCashWeight)
    return {.cash = oneOf(StoreTables::mysteryCashPrizes)};
  return {.coins = oneOf(StoreTables::mysteryCoinPrizes)};
}

void Show(const MysteryDrop& drop) {
  const bool isCash = drop.cash > 0;
  const auto dialogue = Menu<DialoguePopups>();
  dialogue->ShowDialoguePopup(
      {.name = Characters::PILOTNAME,
       .text = fmt::format("You received \u00A0\u00A0$\u00A0\u00A0\u00A0\u00A0\u00A0\u00A0[{}]{}[#FFFFFF]!\n\n{}",
                           isCash ? "#8EF98D" : "#deae35", isCash ? drop.cash : drop.coins,
                           isCash ? "Nice, some extra cash! This stuff comes in handy all the time, Champ. "
                                    "Bit more is always useful."
                                  : "Nice, spare coins! Some nice shiny buckaroons here. You can never have "
                                    "enough of these."),
       .title = "MYSTERY DROP",
       .first = {"OKAY"},
       .image = "pilot"});
  dialogue->dpwPlane->Hide(true);  // which comes with the pilot
  isCash ? dialogue->ParseCashIcon() : dialogue->ParseCoinIcon();
}

}  // namespace

// ---- The offer

Routine DailyReward::CheckDailyRewardsDelay() {
  co_await NextFrame();
  CheckDailyRewards();
}

void DailyReward::CheckDailyRewards() {
  if (!Menu<TutorialLink>()->GetTutorialHandler()->IsTutorialEnded()) return;
  ExtraData& data = Player::Instance()->extraData;
  const DateTime now = DateTime::Now();
  const auto last = data.Get<DateTime>(LastTime);
  const int lastStage = data.Get<int>(LastStage).value_or(0);
  // Counts calendar days, not spans of 24 hours: after an offer taken at 23:00 the next one is
  // open from midnight. A player without a claim counts as one day on, so the first reward is
  // offered at once.
  const auto days = last ? (now.Day().ticks - last->Day().ticks) / DateTime::TicksPerDay : 1;
  // Also ends here when the clock was set back and the difference is negative.
  if (days < 1) return;
  offered_ = now;
  const bool missedDays = days >= 2;
  // After the fifth claim 5 is stored, and 5 % 5 begins the round again at 0.
  claimStage_ = missedDays ? 0 : lastStage % Days;
  // Only a stored 1 to 4 can be fixed. With 0 or 5 the next claim would be the first day's anyway,
  // so there is nothing to win back.
  fixedStage_ = missedDays && lastStage > 0 && lastStage < Days ? std::optional(lastStage) : std::nullopt;
  // A wait from an earlier check may still be running, and only one may bring in the popup.
  offering_.Stop();
  offering_ = Start(OfferReward());
}

Routine DailyReward::OfferReward() {
  while (!IsDRPActive() && !Menu<Popups>()->IsFree()) co_await NextFrame();
  ShowDays();
  drpPopup->object->SetActive(true);
  drpPopup->BringIn();
}

void DailyReward::ShowDays() {
  const auto whole = drpPopup->object->Find("ScreenBottomAlign");
  const DateTime now = DateTime::Now();
  for (int day = 0; day < Days; ++day) {
    const auto part = [&](std::string_view name) {
      // The scene counts the days from 1, the stages count from 0: stage 0 is found under
      // Group_1_DRW/Group_1_Collect.
      return whole->Find(fmt::format("Group_{0}_DRW/Group_{0}_{1}", day + 1, name));
    };
    const bool canFix = fixedStage_ == day;
    part("Collect")->Get<Control>()->Hide(day != claimStage_);
    part("Fix")->Get<Control>()->Hide(!canFix);
    const auto fix = part("Fix")->Get<Button>();
    const int price = StoreTables::FixDailyRewardsProduct->coinPriceOfItem;
    const std::string offer = fmt::format("{} COIN", price);
    fix->SetText(offer);
    PriceTag::Write(fix->TextSprite(), offer, price, CurrencyType::Coins);
    // With 3 stored and days missed, day 0 can be collected, day 3 can be fixed, and days 1, 2 and
    // 4 show as future.
    part("Future")->Get<Control>()->Hide(day <= claimStage_ || canFix);
    // The weekdays ahead assume a claim on each day. At stage 2 on a Wednesday, the day with index
    // 4 reads Friday.
    part("Heading")->Get<SpriteText>()->SetText(day < claimStage_ ? "COLLECTED"
                                                                  : Weekday(now, day - claimStage_));
    part("RewardPrice")->Get<SpriteText>()->SetText(Wins[day] ? std::to_string(Wins[day]) : "MYSTERY DROP");
  }
  whole->Find("Reward_Header/Footer")->Get<SpriteText>()->Hide(!fixedStage_);
}

// ---- The claim

void DailyReward::ClaimDailyReward() {
  if (!offered_) return;
  // Taking the offer out at once keeps a second tap from paying again. The day recorded is that of
  // the offer: one made before midnight and claimed after it leaves the new day's reward open.
  const DateTime day = std::exchange(offered_, std::nullopt)->Day();
  const MysteryDrop drop = claimStage_ == Days - 1 ? DrawMysteryDrop() : MysteryDrop();
  Menu<CurrencyCounters>()->AddPrizeMoneySynced(Wins[claimStage_] + drop.cash);
  Menu<CurrencyCounters>()->AddCoinsSynced(drop.coins);
  ExtraData& data = Player::Instance()->extraData;
  data.Set(LastTime, day);
  data.Set(LastStage, claimStage_ + 1);
  Player::Save();

  AudioHandler::PlayUISound(Resources::Load<Sound>("Audio/UpgradePlopper"));
  CloseDailyRewardsPopup();
  Menu<TabBar>()->UpdateTabBar();
  if (drop.cash || drop.coins) Show(drop);
}

void DailyReward::FixDailyReward() {
  if (!offered_ || !fixedStage_ || !Funds::Suffice(StoreTables::FixDailyRewardsProduct)) return;
  const Books change;
  Purchases::RegisterPurchase(StoreTables::FixDailyRewardsProduct);
  // Takes the claim back to where the row was broken. A fixed stage of 3 pays 2000 and stores 4,
  // as if no day had been missed.
  claimStage_ = *fixedStage_;
  ClaimDailyReward();
}

// ---- Money

void DailyReward::PlayAchievementPopSound() { AudioHandler::PlayUISound(AudioHandler::aUIAchievementPopup); }

OPERATIONS(DailyReward, ClaimDailyReward, FixDailyReward, CloseDailyRewardsPopup)
