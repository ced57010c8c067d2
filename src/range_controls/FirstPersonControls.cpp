/*
 * Sets up firing, camera bounds, aiming and the crosshair when the rig starts, then keeps the
 * pads' pictures in step with the kind of screen. The crosshair is made hidden and goes when the
 * rig is disabled.
 */
#include "range_controls/FirstPersonControls.h"

#include "engine/Log.h"
#include "engine/object/World.h"
#include "engine/platform/Device.h"
#include "engine/render/Opacity.h"
#include "range_controls/ClampCameraRotation.h"
#include "range_controls/FireControl.h"
#include "range_controls/SliderControl.h"
#include "range_controls/TiltControl.h"
#include "range_controls/TouchControl.h"
#include "shell/MenuDriver.h"
#include "state/GameFlow.h"

void FirstPersonControls::FirstFrame() {
  object->Add<FireControl>();
  ClampCameraRotation::Init();
  AddAiming();
  reticle = Instantiate(reticleTemplate);
  if (!reticle) return Log::Error("FIRSTPERSONCONTROLS ||--------------- Reticle not instantiated!!!!");
  reticle->SetActive(false);
}

// Tilt on the marksman range gets slider and tilt; tilt elsewhere falls back to touch alone;
// ThumbstickSlide gets slider and touch.
void FirstPersonControls::AddAiming() {
  using enum ControlType;
  if (controlType == GunSelection) return;
  const bool tilts = controlType == Tilt && GameFlow::CURRENTGAMEMODE == GameMode::MarksmanRange;
  if (tilts || controlType == ThumbstickSlide) object->Add<SliderControl>();
  if (tilts) {
    object->Add<TiltControl>();
  } else {
    object->Add<TouchControl>();
  }
}

// The pictures of the pads are for thumbs. Whoever aims by mouse sees them once a finger touches the screen.
void FirstPersonControls::EveryFrame() {
  // Both are looked up anew each frame, so a menu that is missing or replaced does no harm.
  for (const char* const pad : {"RangeUI-Started/JoyBackgroundParent/Background_Joystick",
                                "RangeUI-Started/FireBackgroundParent/Background_Fire"}) {
    const Ref<SceneObject> picture = MenuDriver::present ? MenuDriver::present->object->Find(pad) : nullptr;
    if (picture) Opacity::Set(*picture, Device::hasTouchScreen ? 1.0f : 0.0f);
  }
}

void FirstPersonControls::Disabled() { Destroy(std::exchange(reticle, nullptr)); }
