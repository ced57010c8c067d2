/*
 * Grants money in the shop, then walks the player from the purchase back towards the map. The
 * check begins the step while no weapon is owned and can end it once one is. In between, Run goes
 * stage by stage: the delivery speech, then the way out of the shop, which calls Run itself for
 * the last pointer.
 */
#include "tutorials/TutorialBuying.h"

#include "catalogue/Weapon.h"
#include "catalogue/WeaponTables.h"
#include "engine/platform/StoredSettings.h"
#include "events/MapLaunch.h"
#include "profile/Player.h"
#include "screens/CurrencyCounters.h"
#include "screens/Fades.h"
#include "screens/TabBar.h"
#include "screens/Ways.h"
#include "screens/popups/DialoguePopups.h"
#include "state/Characters.h"
#include "state/GameFlow.h"
#include "state/RangePack.h"
#include "state/TutorialFlags.h"
#include "tutorials/Guidance.h"

using T = TutorialFlags;

namespace {

constexpr const char* Granted = "TutorialCashGiven";
constexpr int Grant = 15'500, Enough = 15'000;  // for either of the first weapons

bool HasWeapon() {
  return Player::Instance()->firstWeaponRecieved || WeaponTables::weapon_M9->itemPurchased ||
         WeaponTables::weapon_G17->itemPurchased;
}

}  // namespace

bool TutorialBuying::CheckForActivation() {
  GameFlow::SelectPack(RangePack::Default);
  if (HasWeapon()) {
    // Owning a weapon doesn't end a step begun in this session until the map is reached, because
    // the delivery and the way out still have to play. If it never began, there is nothing to
    // finish and it ends at once.
    if (!hasStarted_ || Guidance::IsOnMap()) Guidance::EndStep();
    return false;
  }
  if (GameFlow::CURRENTGAMEMODE != GameMode::Dealer) return false;
  Init();
  return true;
}

void TutorialBuying::Init() {
  hasStarted_ = true;
  Start(AddMoneyDelay());
  const auto dialogue = Menu<DialoguePopups>();
  dialogue->ShowDialoguePopup({
      .name = Characters::SHOPGIRLNAME,
      .text =
          "Looks like you're a bit short on funds.\n\nI don't normally do this, but I can see you've got "
          "potential,\nso I'll spot you \u00A0\u00A0$\u00A0\u00A0\u00A0\u00A0\u00A0\u00A0[#8EF98D]15,500[#FFFFFF].\n\nSpend "
          "it wisely. You'll want a reliable weapon if you're going to compete with the best.",
      .title = "FIRST WEAPON",
      .instruction = "Purchase your first weapon.",
      .first = {"OKAY", "HighlightFirstWeaponPurchaseButton"},
      .image = "shopgirl",
  });
  dialogue->ParseCashIcon();
}

// The whole sum is given once. Later it only makes up for what was spent on other things than a weapon.
Routine TutorialBuying::AddMoneyDelay() {
  co_await Seconds(0.5f);
  const bool isFirst = StoredSettings::GetInt(Granted) != 1;
  const int owned = Player::PrizeMoneyOwned();
  if (!isFirst && owned >= Enough) co_return;
  // The first time, the full 15'500 is added to whatever is there. Later the sum is only topped
  // up: with 4'000 left, 11'500 is added; with 15'000 or more, the check above has already left.
  Menu<CurrencyCounters>()->AddPrizeMoneySynced(isFirst ? Grant : Grant - owned);
  StoredSettings::SetInt(Granted, 1);
  Player::Save();
  Menu<TabBar>()->UpdateTabBar();
}

void TutorialBuying::Run() {
  // The counter moves on before the routine goes on, so the next call finds the next stage.
  // Nothing here sets it back: from the third call on, Run points at the map.
  switch (stage_++) {
    case 0:
      return void(Start(PopupDelay()));
    case 1:
      return void(Start(RunDelay()));
    default:
      Guidance::PointAtNext([] { Menu<MapLaunch>()->TutorialLaunchMap(); });
  }
}

Routine TutorialBuying::PopupDelay() {
  co_await Seconds(2);
  co_await NextFrame();
  const auto dialogue = Menu<DialoguePopups>();
  dialogue->ShowDialoguePopup({
      .name = Characters::PILOTNAME,
      .text = "Got a piece here for you, Chief.\n\nYou lucked out today, normally "
              "\u00A0\u00A0#\u00A0\u00A0\u00A0\u00A0\u00A0\u00A0cash jobs take time,\nbut I was in the area.\n\nIn the future "
              "if you want your weapons ASAP, \u00A0\u00A0$\u00A0\u00A0\u00A0\u00A0\u00A0\u00A0coins are the way to go. I'm "
              "talking hard currency, Champ.",
      .title = "DELIVERY",
      .instruction = "Use coins for instant delivery.",
      .first = {"OKAY", "TutorialStartFromDialogue"},
      .image = "pilot",
  });
  dialogue->ParseCoinIcon();
  dialogue->ParseCashIconHash();
}

Routine TutorialBuying::RunDelay() {
  constexpr float Pause = 0.6f;
  co_await Seconds(Pause);
  // One step back may not leave the shop, so the mode is read again after each pause.
  while (GameFlow::CURRENTGAMEMODE == GameMode::Dealer) {
    Menu<Ways>()->TabBarBack();  // the store's window may lie over the shop, and goes first
    co_await Seconds(Pause);
  }
  co_await Until([] { return Guidance::IsAtShowcase() && !Menu<Fades>()->GetFadedOut(); });
  // The lesson is marked as begun only here, outside the shop, and not in Init.
  T::Begin(&Taught::buying);
  co_await NextFrame();
  Run();
}

void TutorialBuying::Complete() {
  // Ends the aiming lesson too, though this step begins only the buying one.
  for (const auto lesson : {&Taught::aiming, &Taught::buying}) T::End(lesson);
}
