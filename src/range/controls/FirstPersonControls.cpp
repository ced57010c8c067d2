#include "range/controls/FirstPersonControls.h"

#include "engine/Log.h"
#include "engine/input/Input.h"
#include "engine/object/World.h"
#include "engine/platform/Device.h"
#include "engine/render/Opacity.h"
#include "range/RangeStage.h"
#include "range/controls/ClampCameraRotation.h"
#include "range/controls/FireControl.h"
#include "range/controls/SliderControl.h"
#include "range/controls/TiltControl.h"
#include "range/controls/TouchControl.h"
#include "screens/TutorialLink.h"
#include "state/GameFlow.h"
#include "state/MenuDriver.h"

void FirstPersonControls::FirstFrame() {
  object->Add<FireControl>();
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
  const bool tilts = controlType == Tilt && GameFlow::CURRENTGAMEMODE == GameMode::MarksmanRange;
  if (tilts || controlType == ThumbstickSlide) object->Add<SliderControl>();
  if (tilts) {
    object->Add<TiltControl>();
  } else {
    object->Add<TouchControl>();
  }
}

void FirstPersonControls::EveryFrame() {
  if (!MenuDriver::present) return;
  const auto show = [](std::string_view part, bool isSeen) {
    const Ref<SceneObject> found = MenuDriver::present->object->Find(fmt::format("RangeUI-Started/{}", part));
    if (found) Opacity::Set(*found, isSeen ? 1.0f : 0.0f);
  };
  // The pictures of the pads are for thumbs, so they come once a finger touches the screen.
  for (const char* const pad :
       {"JoyBackgroundParent/Background_Joystick", "FireBackgroundParent/Background_Fire",
        "SniperSliderBackgroundParent/Sniper_Background_Fire"})
    show(pad, Device::hasTouchScreen);
  // These have keys, and would cover the weapon. The tutorial points at them.
  const auto lessons = Menu<TutorialLink>()->tutorialHandler;
  const bool areKeysEnough =
      !Device::hasTouchScreen && Input::IsMouseCaptured() && lessons && lessons->IsTutorialEnded();
  for (const char* const button :
       {"JoyBackgroundParent/Button_SightRing", "FireBackgroundParent/Button_ReloadRing"})
    show(button, !areKeysEnough);
}

void FirstPersonControls::Disabled() { Destroy(std::exchange(reticle, nullptr)); }
