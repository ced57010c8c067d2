/*
 * Assembles the player's controls on its own object when a run's scene starts, and owns the
 * crosshair from then until it is disabled.
 */
#include "range/controls/FirstPersonControls.h"

#include "engine/Log.h"
#include "engine/object/World.h"
#include "range/RangeStage.h"
#include "range/controls/ClampCameraRotation.h"
#include "range/controls/FireControl.h"
#include "range/controls/KeyNames.h"
#include "range/controls/SliderControl.h"
#include "range/controls/TiltControl.h"
#include "range/controls/TouchControl.h"
#include "state/GameFlow.h"

void FirstPersonControls::FirstFrame() {
  object->Add<FireControl>();
  object->Add<KeyNames>();
  // Before the aiming controls are added, so that they find the bounds of this event.
  ClampCameraRotation::Init();
  AddAiming();
  reticle = Instantiate(reticleTemplate);
  if (!reticle) return Log::Error("FIRSTPERSONCONTROLS ||--------------- Reticle not instantiated!!!!");
  reticle->SetActive(false);
}

void FirstPersonControls::AddAiming() {
  using enum ControlType;
  const ControlType controlType = RangeStage::CURRENTCONTROLTYPE;
  if (controlType == GunSelection) return;
  // Tilt counts in the marksman mode alone; elsewhere it falls through to touch, without a slider.
  // ThumbstickSlide gets slider and touch.
  const bool tilts = controlType == Tilt && GameFlow::CURRENTGAMEMODE == GameMode::MarksmanRange;
  if (tilts || controlType == ThumbstickSlide) object->Add<SliderControl>();
  if (tilts) {
    object->Add<TiltControl>();
  } else {
    object->Add<TouchControl>();
  }
}

// The field is emptied first, so whoever checks it finds no crosshair rather than a destroyed one.
void FirstPersonControls::Disabled() { Destroy(std::exchange(reticle, nullptr)); }
