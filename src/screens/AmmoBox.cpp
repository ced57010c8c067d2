/*
 * Keeps the player's count of rounds, which lives in the profile, and lets the row of slots, the
 * popup and the sounds follow it. A routine adds a round for about every eight minutes since the
 * last tick, which is stored as a time, so minutes spent away count as well. Paying and refilling
 * change the count at once, and separate routines then play the change slot by slot. Slot i stands
 * for round i + 1, so the count is also the index of the first empty slot. Without the row the
 * count still changes, only unseen.
 */
#include "screens/AmmoBox.h"

#include <cmath>

#include "catalogue/StoreTables.h"
#include "device/AudioHandler.h"
#include "economy/Purchases.h"
#include "engine/Text.h"
#include "engine/math/Numbers.h"
#include "engine/object/Operations.h"
#include "engine/object/World.h"
#include "engine/platform/Notifications.h"
#include "engine/resources/Resources.h"
#include "profile/Achievements.h"
#include "profile/Books.h"
#include "profile/Player.h"
#include "screens/TabBar.h"
#include "screens/Ways.h"
#include "screens/controls/AmmoBoxEjectedShell.h"
#include "screens/controls/AutoFlash.h"
#include "screens/controls/PriceTag.h"
#include "screens/controls/Tweens.h"
#include "screens/guidance/HighlightButton.h"
#include "screens/popups/DialoguePopups.h"
#include "screens/popups/Funds.h"
#include "screens/popups/LargePopup.h"
#include "screens/popups/MessagePopups.h"
#include "screens/popups/Popups.h"
#include "state/Characters.h"
#include "state/GameFlow.h"
#include "state/PlayerSettings.h"

namespace {

constexpr int Capacity = Player::AMMO_BOX_MAXIMUM;
constexpr double SecondsPerRound = 8 * 60;
constexpr Colour White{1, 1, 1, 1}, NoLight{1, 1, 1, 0};
// Keys into the profile's extra data. The free refill counts as used as soon as its key is there,
// whatever its value.
constexpr const char *LastTick = "lastAmmoOffline", *FreeRefillUsed = "isFreeAmmoRefillUsed";

int Rounds() { return Player::AmmunitionTokens(); }

}  // namespace

// ---- Time

void AmmoBox::BeginAmmoTimer() {
  // Only one routine may count at a time. Stopping loses nothing, as CountTime measures from the
  // stored tick.
  timer_.Stop();
  timer_ = Start(KeepFilling());
}

Routine AmmoBox::KeepFilling() {
  co_await Seconds(2);
  while (true) {
    co_await RealSeconds(1);
    CountTime();
  }
}

// Turns the time since the last tick into rounds and keeps the remainder in gathered_. A round
// needs more than 480 seconds: at 480 the quotient rounds up to 1, and less 1 that is none; at
// 1000 it rounds up to 3, so two arrive and 40 seconds stay.
void AmmoBox::CountTime() {
  constexpr double FirstTime = 10 * 3600;  // fills the box
  ExtraData& data = Player::Instance()->extraData;
  const DateTime now = DateTime::UniversalNow();
  // A stored tick that can't be read counts as now and adds nothing.
  gathered_ += data.Has(LastTick) ? data.Get<DateTime>(LastTick).value_or(now).SecondsUntil(now) : FirstTime;
  gathered_ = std::max(gathered_, 0.0);  // the clock may have been set back
  data.Set(LastTick, now);
  const int passed = std::max(Ceil(gathered_ / SecondsPerRound) - 1, 0);
  gathered_ -= passed * SecondsPerRound;
  // The passed rounds have already been taken off gathered_, so a full box doesn't hoard time for
  // later.
  const int arriving = std::min(passed, Capacity - Rounds());  // the rest is lost
  for (int round = 0; round < arriving; ++round) AddAmmoBoxCount();
  if (arriving > 0) Player::Save();
}

// ---- Rounds

bool AmmoBox::AddAmmoBoxCount() {
  if (Rounds() >= Capacity) return false;
  // The old count is the index of the slot to fill: with 3 rounds it is slot 3, the fourth.
  ShowArrival(Player::AmmunitionTokens()++);
  return true;
}

// All are paid at once, and seen to leave one after the other.
void AmmoBox::RemoveAmmoBoxCount(int rounds) {
  const int before = Rounds(), paid = std::min(rounds, before);
  if (paid <= 0) return;
  const Books change;
  Player::AmmunitionTokens() -= paid;
  if (Rounds() == 0) AnnounceFullBox();
  CountForAchievement(paid);
  Player::Save();
  if (!slots_.empty()) Start(ShowDepartures(before));
}

// The round that opens the ten minutes isn't counted.
void AmmoBox::CountForAchievement(int paid) {
  constexpr double Window = 10 * 60;
  const DateTime now = DateTime::Now();
  // The window runs from its first payment and doesn't slide. Paying 3 sets spent_ to 2; 8 more
  // within ten minutes make 10 and unlock it.
  if (spendingSince_.SecondsUntil(now) < Window) {
    spent_ += paid;
  } else {
    spendingSince_ = now;
    spent_ = paid - 1;
  }
  if (spent_ >= 10) Achievements::ForceUnlock("force_spend10ammo");
}

// Called when the box has just been emptied, so the whole capacity is still to come, less what has
// been gathered towards the first round.
void AmmoBox::AnnounceFullBox() const {
  if (!PlayerSettings::UNLOCK_NOTIFICATIONS) return;
  Notifications::Schedule(
      Capacity * SecondsPerRound - gathered_,
      {.title = "Ammo full!", .text = "Your ammo in Brassmoor 3 is now full!", .silent = true});
}

// ---- The row

void AmmoBox::ShowAmmoBoxUI(Vector3 spawnPos, Vector3 spawnGap, Ref<SceneObject> newParent) {
  const auto round = Resources::LoadTemplate("UI-Prefabs/AmmoBox_Container"),
             background = Resources::LoadTemplate("UI-Prefabs/AmmoBox_Background");
  for (int i = 0; i < Capacity; ++i) {
    // Centres the row on spawnPos: of five slots the first would stand two gaps before it and the
    // last two gaps behind.
    const Vector3 place =
        spawnPos + spawnGap * (static_cast<float>(i) - static_cast<float>(Capacity - 1) / 2);
    const auto slot = Instantiate(round, place), bed = Instantiate(background, place + Vector3(0, 0, 0.01f));
    slot->SetParent(newParent);
    bed->SetParent(newParent);
    slots_.push_back(slot->Get<Panel>());
    i < Rounds() ? slots_.back()->BringIn() : slots_.back()->Dismiss();
  }
}

void AmmoBox::ShowArrival(int slot) {
  if (slots_.empty()) return;
  const Ref<Panel> shown = slots_[static_cast<size_t>(slot)];
  shown->BringIn();
  Start(Glow(shown->object->Find("AmmoBox_Glow")->Get<Button>(), NoLight, White, 0.1f, 0.1f));
  Menu<Tweens>()->SpawnFloatingText(shown->object->Position(), "+1");
  Start(Glow(tbAmmoGlow, NoLight, White, 0.3f, 0.5f));
  AudioHandler::PlayUISound(AudioHandler::aUIReloadSound);
}

// One that arrives meanwhile stays.
Routine AmmoBox::ShowDepartures(int before) {
  // Rounds() is read anew at each step. From 5 to 3, slots 4 and 3 leave; if a round arrives after
  // the first has left, the count is 4 and slot 3 stays.
  for (int slot = before - 1; slot >= Rounds(); --slot) {
    ShowDeparture(slot);
    co_await Seconds(RoundsApart);
  }
}

void AmmoBox::ShowDeparture(int slot) {
  const Ref<Panel> shown = slots_[static_cast<size_t>(slot)];
  const Vector3 place = shown->object->Position();
  shown->Dismiss();
  Menu<Tweens>()->SpawnFloatingText(place, "-1");
  AudioHandler::PlayUISound(AudioHandler::aUIBulletPopout);
  if (const auto shell = Instantiate(Resources::LoadTemplate("UI-Prefabs/AmmoBox_EjectShell"), place)) {
    shell->Get<AmmoBoxEjectedShell>()->Fly();
  }
  Start(Glow(tbAmmoGlow, {1, 0.4f, 0.4f, 0}, {1, 0, 0, 1}, 0.3f, 0.5f));
}

Routine AmmoBox::Glow(Ref<Button> light, Colour dark, Colour bright, float up, float down) {
  co_await Menu<Tweens>()->LerpUIButtonColour(light, dark, bright, up);
  co_await Menu<Tweens>()->LerpUIButtonColour(light, bright, dark, down);
}

void AmmoBox::FlashAmmoBox(bool isFlash) {
  for (const Ref<Panel>& slot : slots_) {
    const Ref<SceneObject> round = slot->object->Find("AmmoBox_Button");
    if (isFlash) {
      round->Add<AutoButtonFlash>()->SetMult(2);
    } else {
      Destroy(round->Get<AutoButtonFlash>());
    }
  }
}

// Looks the event's holder up by name each time, and does nothing when there is none.
void AmmoBox::FlashEntryAmmo(bool isFlash) {
  const auto holder = Find("MapViewPrefab(Clone)/MapView_Event/Event_Ammo_Holder");
  if (!holder) return;
  const auto token = holder->Get<Control>()->layers.at(0)->layers.at(0)->object;
  if (isFlash) {
    token->Add<AutoListButtonFlash>();
  } else {
    Destroy(token->Get<AutoListButtonFlash>());
  }
}

// ---- The popup

std::string AmmoBox::WithPrice(const std::string& words, int rounds) {
  // No rounds leave the words as they are; 1 adds "(1 ROUND)" and 3 add "(3 ROUNDS)".
  return rounds == 0 ? words : fmt::format("{}  ({} ROUND{})", words, rounds, rounds > 1 ? "S" : "");
}

// Stays away while a dialogue or a large popup is open. A full box outranks the free refill, and
// only a priced offer shows the coin icon.
void AmmoBox::ShowAmmoBoxWarning() {
  if (Menu<TabBar>()->IsDialogueActive() || Menu<LargePopup>()->IsGLPActive()) return;
  Menu<DialoguePopups>()->LoadDialogueImage("shopgirl");
  AudioHandler::PlayUISound(AudioHandler::aUIButton);
  Menu<Popups>()->HandlePopUp(PanelType::AmmoBox, true);
  ammoboxBackground->BringIn();
  ammoBoxSpeaker->SetText(ToUpper(Characters::SHOPGIRLNAME));

  const bool isFull = Rounds() >= Capacity, isFree = !Player::Instance()->extraData.Has(FreeRefillUsed);
  const int price = StoreTables::RefillAmmuntionProduct->coinPriceOfItem;
  ammoBoxCoinIcon->Hide(isFull || isFree);
  ammoBoxRefillBtn->SetState(isFull ? Control::State::Active : Control::State::Normal);
  const std::string offer = isFull   ? "AMMO IS FULL"
                            : isFree ? "FIRST REFILL FREE"
                                     : fmt::format("      {}   COINS", price);
  ammoBoxRefillBtn->SetText(offer);
  PriceTag::Write(ammoBoxRefillBtn->TextSprite(), offer, isFull || isFree ? 0 : price, CurrencyType::Coins,
                  ammoBoxRefillBtn);
  if (!isFull && isFree) HighlightButton::PutOn(ammoBoxRefillBtn->object);
  countdown_.Stop();
  countdown_ = Start(ShowTimeLeft());
}

Routine AmmoBox::ShowTimeLeft() {
  // Ends by itself once the popup's panel is inactive, so it is started after the panel has been
  // brought in.
  while (ammoBoxPanel->object->IsActive()) {
    const int left = Truncate(SecondsPerRound - gathered_);
    // 150 seconds give 150 / 60 + 1, so "3 MINUTES"; 59 are still shown as seconds.
    ammoBoxWaitBtn->SetText(Rounds() >= Capacity ? "FULL!"
                            : left < 60          ? fmt::format("{} SECS", left)
                                                 : fmt::format("{} MINUTES", left / 60 + 1));
    co_await RealSeconds(1);
  }
}

void AmmoBox::CloseAmmoBoxWarning() {
  AudioHandler::PlayUISound(AudioHandler::aUICancel);
  ammoboxBackground->Dismiss();
  Menu<Popups>()->HandlePopUp(PanelType::AmmoBox, false);
  if (GameFlow::CURRENTGAMEMODE == GameMode::Upgrades) Menu<DialoguePopups>()->LoadDialogueImage("mechanic");
}

void AmmoBox::RefillAmmoBox() {
  // Taps while the rounds are still arriving do nothing, so one refill isn't paid twice.
  if (filling_.IsRunning()) return;
  if (Rounds() >= Capacity) {
    AudioHandler::PlayUISound(AudioHandler::aUIButton);
    return Menu<MessagePopups>()->ShowGenericPopup("You are already at full ammo capacity!", "AMMO");
  }
  const auto player = Player::Instance();
  const bool isFree = !player->extraData.Has(FreeRefillUsed);
  if (!isFree && Player::CoinsOwned() < StoreTables::RefillAmmuntionProduct->coinPriceOfItem) {
    Menu<Ways>()->TabBarBack();
    Funds::Suffice(StoreTables::RefillAmmuntionProduct);  // tells why
    return;
  }
  const Books change;
  isFree ? player->extraData.Set(FreeRefillUsed, true)
         : Purchases::RegisterPurchase(StoreTables::RefillAmmuntionProduct);
  // The routine itself raises the count, so it is started before the save.
  filling_ = Start(AnimateAmmoFill());
  Player::Save();
  AudioHandler::PlayUISound(AudioHandler::aUIFillAmmo);
  Menu<MessagePopups>()->ShowGenericPopup(
      isFree
          ? fmt::format("Your ammo has been refilled for free this first time, but next time it will cost {} "
                        "coins.",
                        StoreTables::RefillAmmuntionProduct->coinPriceOfItem)
          : "Your ammunition has been refilled!",
      "AMMO");
  Menu<TabBar>()->UpdateTabBar();
}

// All are there at once, and seen to arrive one after the other.
Routine AmmoBox::AnimateAmmoFill() {
  // The exchange fills the count and hands back the old one, which is the first slot to show. From
  // 4, slots 4, 5 and on arrive, up to the count as it stands at each step.
  for (int slot = std::exchange(Player::AmmunitionTokens(), Capacity); slot < Rounds(); ++slot) {
    ShowArrival(slot);
    co_await Seconds(RoundsApart);
  }
}

OPERATIONS(AmmoBox, ShowAmmoBoxWarning, CloseAmmoBoxWarning, RefillAmmoBox)
