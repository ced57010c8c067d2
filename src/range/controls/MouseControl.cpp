/*
 * Plays a run with the mouse. Each frame first decides whether the mouse is captured: if so, its
 * movement turns the view and keys and the right button command the weapon; if not, input can only
 * answer a lesson. The two paths exclude each other, so one click isn't taken twice. Scopes,
 * sensitivity and game mode set the speed, and ClampCameraRotation sets the limits.
 */
#include "range/controls/MouseControl.h"

#include <cmath>

#include "engine/input/Input.h"
#include "engine/object/World.h"
#include "engine/render/Camera.h"
#include "engine/render/Screen.h"
#include "engine/ui/InputManager.h"
#include "range/RangeStage.h"
#include "range/RangeState.h"
#include "range/controls/ClampCameraRotation.h"
#include "range/controls/RunButtons.h"
#include "range/display/RangeDisplay.h"
#include "range/replays/Recording.h"
#include "range/weapon/Firing.h"
#include "range/weapon/Launchers.h"
#include "range/weapon/ScopeReticle.h"
#include "range/weapon/Sighting.h"
#include "screens/guidance/TutorialPopups.h"
#include "state/GameFlow.h"
#include "state/PlayerSettings.h"
#include "state/RangeRunState.h"
#include "state/Tuning.h"
#include "state/TutorialFlags.h"

namespace {

constexpr float TurnPerUnit = 0.8f;  // degrees for what the axis reports of ten pixels
constexpr int AnyReticle = 999;

// Popups and panels lie over the middle of the picture; what belongs to the run doesn't.
bool IsAskedSomething() {
  const auto interface = FindOnce<InputManager>();
  return interface && interface->Covers(Vector2(Screen::width, Screen::height) / 2.0f);
}

bool HasControls() { return RangeRunState::CONTROLSENABLED && !Recording::PLAYBACK_isPlayback; }

// How much slower the view must turn so that what is seen through a scope moves no faster than it does
// without one.
float SlowedByScope() {
  // What is seen spans the tangent of half the angle, so the speeds relate as the tangents do:
  // from 60 degrees down to 30 is 0.268 / 0.577, about 0.46.
  const auto camera = Camera::Main();
  const auto halfHeight = [](float fieldOfView) { return std::tan(glm::radians(fieldOfView) / 2); };
  // Nothing to compare with, and no division by zero: full speed.
  if (!camera || RangeStage::CURRENTRANGEFOV <= 0) return 1;
  return halfHeight(camera->fieldOfView) / halfHeight(RangeStage::CURRENTRANGEFOV);
}

// Some lessons tell the player what to press.
bool DoesAsTold(const TutorialPopupHandler& lesson) {
  // R answers whatever control the lesson points at, but only while the shooting tutorial is on.
  if (Input::KeyPressed("r")) return TutorialFlags::SHOOTTUTORIALON;
  const auto display = Menu<RangeDisplay>();
  const Ref<SceneObject>& subject = lesson.thumbControl;
  // A lesson without a control can be answered by R alone.
  if (!subject) return false;
  if (Input::KeyPressed("left shift")) return subject == display->sniperOverlay;
  return Input::MouseReleased(1) &&
         (subject == display->sightButton->object || subject == display->zoomScopeButton->object);
}

void AnswerLesson() {
  const auto lesson = Menu<TutorialPopups>()->PresentPointerPopup();
  // A panel on its way out was answered already; a second press must not answer it again.
  if (!lesson || lesson->panel->IsLeaving() || !DoesAsTold(*lesson)) return;
  lesson->ButtonPressed();
  const auto weapon = RangeGun<Sighting>();
  // TakeCommands doesn't run while the mouse is free, so the click that answers must also work the
  // sights here.
  if (weapon && Input::MouseReleased(1)) weapon->Sight();
}

}  // namespace

void MouseControl::EveryFrame() {
  // Asked anew each frame, so the mouse comes free as soon as Tab is held, a popup covers the
  // middle or the controls go, and is caught again afterwards.
  Input::CaptureMouse(HasControls() && !Input::KeyHeld("tab") && !IsAskedSomething());
  if (!Input::IsMouseCaptured()) return AnswerLesson();
  Aim();
  // The lock holds back commands but not aiming.
  if (!RangeRunState::CONTROLSLOCK) TakeCommands();
}

void MouseControl::Aim() {
  const bool isMarksman = GameFlow::CURRENTGAMEMODE == GameMode::MarksmanRange;
  // The smaller factor wins, they don't multiply. At a sensitivity of 0.6 a unit turns 0.8 degrees
  // without a scope and 0.16 in the marksman mode, or less once the scope's factor falls below
  // 0.2.
  const float turn = TurnPerUnit * (PlayerSettings::JOYSTICK_SENSITIVITY + 0.4f) *
                     std::min(isMarksman ? 0.2f : 1.0f, SlowedByScope());
  const float right = Input::Axis("Mouse X"), up = Input::Axis("Mouse Y");
  // Moving the mouse starts this counting just as a touch does in Joystick.
  if (const auto range = Range(); range && (right != 0 || up != 0)) range->SetTutCounting(true);
  // The axis counts upwards and TurnView downwards, so the plain setting is the one that flips the
  // sign.
  const float down = PlayerSettings::INVERTY ? up : -up;
  ClampCameraRotation::TurnView(object, right * turn, down * turn * Tuning::SNIPERROTMULT);
}

// The trigger is FireControl's.
void MouseControl::TakeCommands() {
  const auto weapon = RangeGun();
  if (!weapon) return;
  if (Input::KeyPressed("g")) weapon->As<Launchers>()->FireGrenade();
  if (Input::KeyPressed("h")) weapon->Start(weapon->As<Launchers>()->ReloadLauncher());
  if (Input::KeyPressed("t")) weapon->As<ScopeReticle>()->SetReticleTexture(AnyReticle);
  // Goes through the button's own handler, so key and tap do the same.
  if (Input::KeyPressed("r")) Menu<RunButtons>()->OnScreenReloadTap();
  if (Input::KeyPressed("b")) weapon->As<Firing>()->ChangeFireMode();
  if (Input::MouseReleased(1)) weapon->As<Sighting>()->Sight();
}

// No further frame would let go of the mouse once this is disabled.
void MouseControl::Disabled() { Input::CaptureMouse(false); }
