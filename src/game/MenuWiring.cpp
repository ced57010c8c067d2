// Which operation of the driver hears of which object of the interface, and what is switched off until it is
// needed.
#include "engine/Text.h"
#include "engine/ui/TextField.h"
#include "game/MenuInterface.h"
#include "game/PopupTable.h"
#include "state/Characters.h"

namespace {

using Transition = Panel::Transition;
using Moves = std::initializer_list<Transition>;
// An initializer_list doesn't own its elements. At namespace scope the arrays behind these three
// last as long as the program, so they can be passed around as Moves freely.
constexpr auto BroughtIn = {Transition::BringInForward, Transition::BringInBack};
constexpr auto Dismissed = {Transition::DismissForward, Transition::DismissBack};
// For handlers that mustn't hear of a panel leaving backwards.
constexpr auto DismissedForward = {Transition::DismissForward};

// Null is let through here, so callers can pass whatever the interface may lack without testing
// it.
void SwitchOff(const Ref<SceneObject>& object) {
  if (object) object->SetActive(false);
}
// Switches off the whole object that carries the component, with everything else on it.
void SwitchOff(const Ref<Component>& component) {
  if (component) SwitchOff(component->object);
}
// The overload is chosen for each argument by itself, so components and objects can be mixed in
// one call.
template <typename... Things>
void SwitchAllOff(const Things&... things) {
  (SwitchOff(things), ...);
}

}  // namespace

// Panels, buttons and sliders that the interface lacks are passed over. Handlers that belong to
// the end of a popup are added before the general one that switches its object off, so keep new
// ones above that part.
void MenuInterface::AttachHandlers() {
  using M = MenuInterface;
  // Adds the handler once for each way: with Dismissed a panel gets two entries, one for forward
  // and one for back, and a single dismissal ends just one of them.
  const auto atEnd = [](const Ref<Panel>& panel, Moves ways, const Handler<Panel>& handler) {
    for (const Transition way : ways) {
      if (panel) panel->Ended(way).Add(handler);
    }
  };
  const auto atEndOfAll = [&](Moves ways, const Handler<Panel>& handler, const auto&... panels) {
    (atEnd(panels, ways, handler), ...);
  };
  // Looks a screen up by name below the interface's own object. An unknown name gives null, which
  // atEnd ignores, so a renamed screen loses its handler without any message.
  const auto screen = [this](std::string_view name) {
    const auto found = object->Find(name);
    return found ? found->Get<Panel>() : nullptr;
  };

  atEnd(achievementPanel, DismissedForward, {this, &M::AchievementFinishedClosing});
  atEnd(screenshotPopup, DismissedForward, {this, &M::ScreenshotFinishedClosing});
  atEnd(profilePanel, BroughtIn, {this, &M::ProfileFinishedOpening});
  // This pair covers both directions on both sides. With one direction left out, the tab bar would
  // keep its former state after a move that way.
  atEnd(landingUI, BroughtIn, {this, &M::TabBarHideBack});
  atEnd(landingUI, Dismissed, {this, &M::TabBarShowBack});
  atEnd(dpwPopup, Dismissed, {this, &M::DpwPopupClosed});
  atEnd(glpPopup, Dismissed, {this, &M::GlpPopupClosed});
  atEnd(speechPopup, Dismissed, {this, &M::SpeechPopupEnded});
  atEnd(levelUpPopup, DismissedForward, {this, &M::LevelUpEndDelegate});
  atEnd(achEarnedPopup, BroughtIn, {this, &M::PlayAchievementPopSound});
  atEnd(mainFade, DismissedForward, {this, &M::OnFadeInEnd});
  atEnd(tournFade, DismissedForward, {this, &M::OnTFadeInEnd});
  atEnd(snapshotFade, DismissedForward, {this, &M::OnCameraFlashEnd});
  atEnd(trainingPopup, DismissedForward, {this, &M::EndTrainingPopup});
  atEnd(purchaseConfirmationPanel, Dismissed, {this, &M::PurchaseConfirmationClose});
  // These four share the handler of purchaseConfirmationPanel, but hear only of forward
  // dismissals, while that panel reports both.
  atEndOfAll(DismissedForward, {this, &M::PurchaseConfirmationClose}, purchaseWeaponSimConfirmation,
             dealerPurchPopup, popup_SU, attachPurchPopup);
  atEnd(screen("RangeUI-AnimatedResults"), Dismissed, {this, &M::EndStarParticles});
  atEnd(screen("RangeUI"), Dismissed, {this, &M::EndTournamentPopup});
  atEnd(tpdPopup, DismissedForward, {this, &M::FinishTournamentPopup});

  // After whatever else the end of a popup means. A speech bubble goes by itself: the next one may be there
  // already.
  const Handler<Panel> switchOff{this, &M::OnTransitionEndDelegate};
  for (const Popup& popup : AllPopups(*this)) {
    if (popup.type && popup.type != PanelType::SpeechBubble) atEnd(popup.Panel(), Dismissed, switchOff);
  }
  // trainingPopup has had EndTrainingPopup added above, so the general handler comes second in its
  // list.
  atEndOfAll(DismissedForward, switchOff, trainingPopup, timegateUnlockPopup);

  for (const Ref<Button>& button : dpwButtons) {
    if (button) button->changed.Add({this, &M::RedirectDialoguePopup});
  }
  if (rangeAccelSlider) rangeAccelSlider->changed.Add({this, &M::InGameAccelSliderChange});
  if (inGameJoySlider) inGameJoySlider->changed.Add({this, &M::MenuJoystickSliderChange});
  if (ouiSlider) ouiSlider->changed.Add({this, &M::AccelSliderChange});
  if (ouiJoySlider) ouiJoySlider->changed.Add({this, &M::JoystickSliderChange});

  // Set takes the place of what the button had, where Add would put the handler beside it. A path
  // that leads nowhere, or to something other than a button, is skipped.
  const auto replace = [this](std::string_view path, const Handler<Control>& handler) {
    const auto found = object->Find(path);
    if (const auto button = found ? found->Get<Button>() : nullptr) button->changed.Set(handler);
  };
  replace("RangeUI-SimpleRange/ReturnTarget_SimpleRange/Return_Target_SR", {this, &M::TargetRangeButton});
  replace("RangeUI-SimpleRange/SendTarget_SimpleRange/Send_Target_SR", {this, &M::TargetRangeButton});
  replace("RangeUI-SimpleRange/Target_Distance/Distance_Target_Up_SR", {this, &M::GetNewTargetPositionUp});
  replace("RangeUI-SimpleRange/Target_Distance/Distance_Target_Down_SR",
          {this, &M::GetNewTargetPositionDown});
  replace("RangeUI-SimpleRange/ResetButton/Reset_Target_SR", {this, &M::ResetTarget});

  if (emailInfoInput) {
    // The field has one validator, not a list of handlers, so this assignment replaces any earlier
    // one.
    emailInfoInput->validator = [driver = Ref<MenuInterface>(this)](Ref<TextField> field, std::string text) {
      return driver->EmailTextValidation(field, std::move(text));
    };
  }
  if (leftJoystick) {
    leftJoystick->dragUpdate = [driver = Ref<MenuInterface>(this)](const Pointer& pointer) {
      driver->DragRestriction(pointer);
    };
  }
}

// Unlike the switch between popups at run time, this spares none: popups without a type and those
// that stay go off as well.
void MenuInterface::SetInitialStates() {
  for (const Popup& popup : AllPopups(*this)) SwitchOff(popup.object);
  SwitchAllOff(achEarnedPopup, tournFade, snapshotFade, ammoBoxInviteBtn, cameraUIObject);
  // Promotions can't be shared.
  for (const char* const name : {"LUP_ShareCover", "LUP_ShareBtn"}) {
    // The parent may be null, and so may what Find returns; SwitchOff takes care of the second.
    // For the last name the path ends in LUP_ButtonTransition/LUP_ShareBtn.
    if (popUpParent) {
      SwitchOff(popUpParent->Find(
          fmt::format("LevelUpPopup/LUP_ScreenBaseAlignment/LUP_ButtonTransition/{}", name)));
    }
  }
  const auto nameIn = [](const Ref<SpriteText>& text, const std::string& name) {
    if (text) text->SetText(ToUpper(name));
  };
  nameIn(inviteFriendName, Characters::SHOPGIRLNAME);
  nameIn(simpleUpgradesDialougeName, Characters::MECHANICNAME);
  for (const Ref<BulgeBar>& bar :
       std::initializer_list<Ref<BulgeBar>>{rankProgressBar, resultProgressBar, rangeHPBar}) {
    if (bar) bar->Init();
  }
}
