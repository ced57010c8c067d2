/*
 * Decides each frame whether the run's controls are seen as buttons or as a list of key names.
 * KeyedControls pairs controls with keys, EveryFrame fades the buttons and drops the entries that
 * don't apply now, KeepExplained narrows the rest to the one a lesson speaks of, and Write puts
 * them on the plate. Nothing is remembered between frames but the text itself.
 */
#include "range/controls/KeyNames.h"

#include "catalogue/Attachment.h"
#include "engine/Text.h"
#include "engine/input/Input.h"
#include "engine/render/Opacity.h"
#include "range/RangeState.h"
#include "range/RunPause.h"
#include "range/controls/RunButtons.h"
#include "range/display/RangeDisplay.h"
#include "range/display/ReloadGame.h"
#include "range/display/SimpleRangePanel.h"
#include "screens/guidance/TutorialPopups.h"
#include "state/ActiveEquipment.h"

namespace {

struct KeyedControl {
  Ref<SceneObject> control;
  const char* key;
  std::string use;
  bool isOpen = true;  // but for the moments in which the weapon is busy

  // Asks for the control's own state, so a name vanishes together with the button it stands for.
  bool IsThere() const { return isOpen && control->IsActive() && !control->Get<Control>()->IsHidden(); }
};

// With a single magnification there is nothing to switch to, and the key isn't named.
bool HasZoom() {
  const Row<Attachment> scope = ActiveEquipment::ACTIVESCOPE;
  return scope && scope->magnificationLevels && scope->magnificationLevels.Length() > 1;
}

std::vector<KeyedControl> KeyedControls(const RangeDisplay& display) {
  std::string fireMode = ToUpper(display.rangeFireModeBtn->Text());
  // Every control gets one line on the plate, so a label broken over two lines is joined.
  std::ranges::replace(fireMode, '\n', ' ');
  const auto buttons = Menu<RunButtons>();
  // The order here is the order on the plate. The zoom button stands twice because two keys work
  // it.
  return {{display.sightButton->object, "RIGHT CLICK", "SIGHTS", buttons->AreSightsTaught()},
          {display.zoomScopeButton->object, "RIGHT CLICK", "SIGHTS"},
          {display.zoomScopeButton->object, "HOLD TAB", "ZOOM " + display.zoomText->Text(), HasZoom()},
          {display.sniperOverlay, "LEFT SHIFT", "HOLD YOUR BREATH"},
          {display.reloadButton->object, "R", "RELOAD", buttons->IsReloadTaught()},
          {display.rangeFireModeBtn->object, "B", std::move(fireMode)},
          {display.rangeGrenadeButton->object, "G", "GRENADE " + display.rangeGrenadeText->Text()},
          {display.pauseButton->object, "ESC", "PAUSE", Menu<RunPause>()->CanPause()}};
}

void Show(SceneObject& part, bool isSeen) { Opacity::Set(part, isSeen ? 1.0f : 0.0f); }

// Of these, if a lesson speaks of one, which points there.
void KeepExplained(const RangeDisplay& display, std::vector<KeyedControl>& controls) {
  const auto lesson = Menu<TutorialPopups>()->PresentPointerPopup();
  if (!lesson) return;
  const auto explained = std::ranges::find(controls, lesson->thumbControl, &KeyedControl::control);
  const bool isNamed = explained != controls.end();
  // Set anew in both cases, so a lesson whose control has left the list, as while Tab is held, no
  // longer points at the plate.
  lesson->keyInstead = isNamed ? display.keyPlate->object : nullptr;
  // The search stops at the first match, so a lesson about the zoom button names SIGHTS, not ZOOM.
  if (isNamed) controls = {*explained};
}

void Write(const RangeDisplay& display, const std::vector<KeyedControl>& controls) {
  constexpr Vector2 Margin{0.06f, 0.04f};
  std::string names;
  for (const KeyedControl& each : controls) {
    names += fmt::format("{}[#D69133]{}[#F5F0E3]  {}", names.empty() ? "" : "\n", each.key, each.use);
  }
  // Spares setting and measuring the same text again in most frames.
  if (names == display.keyNames->Text()) return;
  display.keyNames->SetText(names);
  display.keyPlate->Hide(names.empty());
  // Measured after the text is set, or the plate would fit the previous names.
  display.keyPlate->SetSize(display.keyNames->Size() + Margin);
}

}  // namespace

void KeyNames::EveryFrame() {
  const auto display = Menu<RangeDisplay>();
  if (!display) return;
  const bool isMouse = Input::IsMouseInHand();
  // These three have no key name and stay away beside a mouse, even while Tab is held.
  Show(*display->lookPad->object, !isMouse);
  Show(*display->normalFireButton->object, !isMouse);
  Show(*display->sniperTrigger, !isMouse);

  const bool isFree = !isMouse || Input::KeyHeld("tab"), isOver = Range() && Range()->run.rangeIsEnding;
  std::vector<KeyedControl> controls = KeyedControls(*display);
  // Before the list is thinned out, or a control dropped from it would keep its old opacity.
  for (const KeyedControl& each : controls) Show(*each.control, isFree);
  // While the buttons are whole or the run is ending, nothing is left and the plate hides.
  std::erase_if(controls, [&](const KeyedControl& each) { return isFree || isOver || !each.IsThere(); });
  KeepExplained(*display, controls);
  Write(*display, controls);

  const auto reload = Menu<ReloadGame>();
  Show(*reload->reloadGameBtn->object, isFree);
  reload->reloadGameMid->SetText(isMouse ? "R" : "");
  Show(*Menu<SimpleRangePanel>()->mouseHint, isMouse && Input::IsMouseCaptured());
}
