/*
 * Explains the map through a chain of pointer popups after the trainer's speech. Run shows the
 * first remark, and each popup carries a callback to the next, until the start is highlighted.
 * Alongside, a routine watches for the player leaving and clears up. Both share flash_, the
 * function that switches the current subject's flashing on and off; it is null when nothing
 * flashes.
 */
#include "tutorials/TutorialFirstPaid.h"

#include "engine/object/World.h"
#include "screens/AmmoBox.h"
#include "screens/Fades.h"
#include "screens/controls/AutoFlash.h"
#include "screens/guidance/TutorialPopups.h"
#include "screens/popups/DialoguePopups.h"
#include "state/Characters.h"
#include "state/GameFlow.h"
#include "state/RangePack.h"
#include "state/TutorialFlags.h"
#include "tutorials/Guidance.h"

namespace {

void FlashBox(bool isOn) { Menu<AmmoBox>()->FlashAmmoBox(isOn); }
void FlashPrice(bool isOn) { Menu<AmmoBox>()->FlashEntryAmmo(isOn); }
void FlashObjective(bool isOn) {
  const auto objective = Find("MAP_EVLADNAME");
  // The text may be gone by the time its flashing is switched off, since the player can leave the
  // map first.
  if (!objective) return;
  isOn ? void(objective->Add<AutoSpriteTextFlash>()) : Destroy(objective->Get<AutoSpriteTextFlash>());
}

constexpr struct Remark {
  const char* text;
  const char* subject;  // the name of what it points at
  bool isThin;
  void (*flash)(bool isOn);
} Remarks[] = {
    {"Bullets are used to enter events.", "TB_AmmoGlow", false, FlashBox},
    {"This event costs 1 bullet to enter.", "Event_AmmoReq", true, FlashPrice},
    {"Events that have recommendations or requirements will notify you here.", "Event_Rec_Button", false,
     nullptr},
    {"This is your current objective.", "MAP_EVLADNAME", true, FlashObjective},
};

}  // namespace

bool TutorialFirstPaid::CheckForActivation() {
  GameFlow::SelectPack(RangePack::Default);
  if (!Guidance::IsOnMap()) return false;
  Guidance::UpdateMapText("ENTER A PISTOL EVENT");
  Init();
  return true;
}

void TutorialFirstPaid::Init() {
  TutorialFlags::Begin(&Taught::firstEvent);
  Menu<DialoguePopups>()->ShowDialoguePopup({
      .name = Characters::TRAINERNAME,
      .text =
          "Okay Snowflake, playtime's over.\nIf you want to stay on my range, you'd better learn to "
          "shoot.\n\nHere's where you'll hone your skills, compete in events and earn cash to upgrade your "
          "weapon.\n\nLet's see what you're made of.",
      .title = "THE RANGE",
      .instruction = "Enter the first Pistol Event.",
      .first = {"OKAY", "TutorialStartFromDialogue"},
      .image = "training",
  });
}

void TutorialFirstPaid::Run() {
  ShowRemark(0);
  Start(FallSilentOnLeaving());
}

// The player may go before all is said.
Routine TutorialFirstPaid::FallSilentOnLeaving() {
  // A fade counts as leaving too, so the popup needn't wait for the map to go.
  co_await Until([] { return !Guidance::IsOnMap() || Menu<Fades>()->GetFadedOut(); });
  EndFlash();
  if (Menu<TutorialPopups>()->PresentPointerPopup()) Menu<TutorialPopups>()->HideTutorialPopups();
}

void TutorialFirstPaid::ShowRemark(size_t number) {
  // Has to come before flash_ is replaced below; otherwise the function that switches the old
  // flashing off would be lost.
  EndFlash();
  // With four remarks, the callback of number 3 asks for 4, which is past the end and leads to the
  // start instead.
  if (number == std::size(Remarks)) return Guidance::HighlightStart();
  const Remark& remark = Remarks[number];
  const auto popups = Menu<TutorialPopups>();
  const auto next = [step = Ref<TutorialFirstPaid>(this), number] { step->ShowRemark(number + 1); };
  const PointedSpot spot{.target = Find(remark.subject)};
  remark.isThin ? popups->ShowRangeTutorialPopupThin(remark.text, spot, next)
                : popups->ShowRangeTutorialPopup(remark.text, spot, next);
  flash_ = remark.flash;
  if (flash_) flash_(true);
}

void TutorialFirstPaid::EndFlash() {
  // Emptying flash_ before the call lets a second EndFlash do nothing, as when the player leaves
  // and Complete follows.
  if (const auto flash = std::exchange(flash_, nullptr)) flash(false);
}

void TutorialFirstPaid::Complete() {
  EndFlash();
  TutorialFlags::End(&Taught::firstEvent);
}
