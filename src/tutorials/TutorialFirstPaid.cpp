#include "tutorials/TutorialFirstPaid.h"

#include "engine/object/World.h"
#include "screens/AmmoBox.h"
#include "screens/AutoFlash.h"
#include "screens/DialoguePopups.h"
#include "screens/TutorialPopups.h"
#include "state/Characters.h"
#include "state/GameFlow.h"
#include "state/TutorialFlags.h"
#include "tutorials/Guidance.h"

namespace {

void FlashBox(bool isOn) { Menu<AmmoBox>()->FlashAmmoBox(isOn); }
void FlashPrice(bool isOn) { Menu<AmmoBox>()->FlashEntryAmmo(isOn); }
void FlashObjective(bool isOn) {
  const auto objective = Find("MAP_EVLADNAME");
  if (!objective) return;
  isOn ? void(objective->Add<AutoSpriteTextFlash>()) : Destroy(objective->Get<AutoSpriteTextFlash>());
}

const struct Remark {
  const char* text;
  bool isThin;
  PointedSpot spot;
  void (*flash)(bool isOn);
} Remarks[] = {
    {"Bullets are used to enter events.", false, {{499.61523f, 0.7994933f, 0}, false, true, false}, FlashBox},
    {"This event costs 1 bullet to enter.",
     true,
     {{500.56595f, 0.2308012f, 0}, false, true, true},
     FlashPrice},
    {"Events that have reccomendations or requirements will notify you here.",
     false,
     {{500.56595f, -0.09694722f, 0}, true, true, true},
     nullptr},
    {"This is your current objective.",
     true,
     {{498.8545f, -0.5077882f, 0}, true, true, false},
     FlashObjective},
};

}  // namespace

bool TutorialFirstPaid::CheckForActivation() {
  GameFlow::SelectPack(1);
  if (!Guidance::IsOnMap()) return false;
  Guidance::UpdateMapText("ENTER A PISTOL EVENT");
  Init();
  return true;
}

void TutorialFirstPaid::Init() {
  TutorialFlags::FIRSTPAIDRANGETUT = true;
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

void TutorialFirstPaid::Run() { ShowRemark(0); }

void TutorialFirstPaid::ShowRemark(size_t number) {
  EndFlash();
  if (number == std::size(Remarks)) return Guidance::HighlightStart();
  const Remark& remark = Remarks[number];
  const auto popups = Menu<TutorialPopups>();
  const auto next = [step = Ref<TutorialFirstPaid>(this), number] { step->ShowRemark(number + 1); };
  remark.isThin ? popups->ShowRangeTutorialPopupThin(remark.text, remark.spot, next)
                : popups->ShowRangeTutorialPopup(remark.text, remark.spot, next);
  // The event can't be entered before all is said.
  const auto& handler =
      remark.isThin ? popups->rangeTutorialPopupHandlerThin : popups->rangeTutorialPopupHandler;
  popups->CreateFocusBlock(handler->okayBtn->object->Get<BoxCollider>());
  flash_ = remark.flash;
  if (flash_) flash_(true);
}

void TutorialFirstPaid::EndFlash() {
  if (const auto flash = std::exchange(flash_, nullptr)) flash(false);
}

void TutorialFirstPaid::Complete() {
  EndFlash();
  TutorialFlags::FIRSTPAIDRANGETUT = false;
}
