/*
 * Turns the slider's value into stages that set how fast breath goes, how strongly tilt aims and
 * how much the view sways. LinkDisplay waits for the interface and connects the slider; from then
 * on its changes start ReduceBreathSlider, while EveryFrame drains or refills the breath. Letting
 * go leads through CheckSliderRelease to RestoreSlider, and running out leads there through
 * BreathBreak. The flags isRestoring_ and outOfBreath keep these routines out of each other's way.
 */
#include "range/controls/SliderControl.h"

#include <algorithm>

#include "engine/Log.h"
#include "engine/input/Input.h"
#include "engine/object/Flag.h"
#include "engine/object/World.h"
#include "engine/render/Screen.h"
#include "engine/time/Time.h"
#include "range/controls/TiltCalibration.h"
#include "range/controls/WeaponSway.h"
#include "range/weapon/Firing.h"
#include "state/MenuDriver.h"
#include "state/PlayerSettings.h"
#include "state/RangeRunState.h"

namespace {

constexpr float BreathPerSecond = 0.03f;  // lost by who barely holds it
constexpr float Replenishing = 4;         // times that, gained by who breathes
constexpr float RightEdge = 0.8f;         // of the picture's width; a finger beyond it holds the slider

// Reached one after the other as the slider passes their values.
struct Stage {
  float above;       // the slider's value
  float multiplier;  // on the breath that is lost
  float tilt;        // on aiming by tilt
  float sway;        // on its present strength
};
// The values must rise, because ReduceBreathSlider compares with the next entry only. The sixth
// stage has no marker beside the slider.
constexpr std::array Stages = {Stage{0.1f, 3, 0.8f, 1},     Stage{0.2f, 4, 0.6f, 0.5f},
                               Stage{0.34f, 5, 0.3f, 0.1f}, Stage{0.5f, 6, 0.2f, 0.3f},
                               Stage{0.7f, 6, 0.2f, 0},     Stage{0.99f, 6, 0.2f, 0}};
constexpr int Steady = 5, Fired = 6;  // stages

// Beside a mouse the slider is pushed by a key, as far as the hands are steady.
constexpr float FarthestByKey = 0.8f, SecondsByKey = 0.8f;

}  // namespace

void SliderControl::FirstFrame() {
  ShowDisplay(PlayerSettings::SNIPESLIDE);
  Start(LinkDisplay());
}

void SliderControl::Destroyed() { ShowDisplay(false); }

void SliderControl::ShowDisplay(bool isSeen) {
  const Ref<SceneObject> display =
      MenuDriver::present ? MenuDriver::present->object->Find("RangeUI-Started") : nullptr;
  if (!display) return;
  for (const char* const name : {"SniperSliderBackgroundParent", "SniperBreathBackgroundParent"}) {
    if (const auto plate = display->Find(name)) plate->SetActive(isSeen);
  }
}

Routine SliderControl::LinkDisplay() {
  // The interface may appear later than this object. Only the first marker and the slider are
  // waited for; another marker that isn't found stays null and is skipped.
  co_await Until([] { return Find("SnipeSlider_1") && Find("SnipeSlider_SliderObject"); });
  for (size_t i = 0; i < slideStages_.size(); ++i) {
    Log::Info("showing slider {}", i);
    const Ref<SceneObject> marker = Find(fmt::format("SnipeSlider_{}", i + 1));
    if (marker) slideStages_[i] = marker->Get<Button>();
  }
  slider_ = Find("SnipeSlider_SliderObject")->Get<Slider>();
  slider_->changed.Set({this, &SliderControl::CheckSliderValue});
  slider_->SetValue(0);
  if (const Ref<SceneObject> bar = Find("Sniper_BulgeBar")) {
    breathBar_ = bar->Get<BulgeBar>();
    breathBar_->Init();
    breathBar_->SetValue(breathRemaining);
  }
  if (const auto range = Range<TiltCalibration>()) range->SniperCalibrate();
  // A finger that lifts without moving the slider changes no value, so the release is checked from
  // here too.
  if (PlayerSettings::SNIPESLIDE) Invoke("CheckSliderRelease", 3, 0.5f);
}

void SliderControl::EveryFrame() {
  PushByKey();
  // At multiplier 5 breath falls by 5 * 0.03 = 0.15 a second, so a full one lasts about 6.6
  // seconds; otherwise it rises by 4 * 0.03 = 0.12 a second, up to 1.
  const float rate = isHoldingBreath && !outOfBreath ? -breathMultiplier_ : Replenishing;
  const float before = breathRemaining;
  breathRemaining = std::min(1.0f, before + rate * BreathPerSecond * Time::frame);
  if (breathBar_ && breathRemaining != before) breathBar_->SetValue(breathRemaining);
  if (breathRemaining < 0.01f && !outOfBreath) Start(BreathBreak());
}

void SliderControl::PushByKey() {
  if (!slider_ || outOfBreath || !Input::IsMouseCaptured() || !Input::KeyHeld("left shift")) return;
  const float value = slider_->GetValue();
  // This adds 0.8 / 0.8 = 1 a second. Stopping near 0.8 passes the stage at 0.7 but not the one at
  // 0.99, so the key steadies the view without firing.
  if (value < FarthestByKey) slider_->SetValue(value + FarthestByKey / SecondsByKey * Time::frame);
}

void SliderControl::CheckSliderValue() { Start(ReduceBreathSlider(slider_->GetValue())); }

Routine SliderControl::ReduceBreathSlider(float breathLevel) {
  if (outOfBreath || isRestoring_ || !PlayerSettings::SNIPESLIDE) co_return;
  const auto next = static_cast<size_t>(currentSlideStage);
  // One change enters one stage at most: a jump from 0 to 0.6 enters the first, and further
  // changes are needed for the others. Pulling the slider back lowers no stage; RestoreSlider does
  // that.
  if (next < Stages.size() && breathLevel > Stages[next].above) {
    const Stage& stage = Stages[next];
    if (next < slideStages_.size() && slideStages_[next]) slideStages_[next]->Hide(true);
    breathMultiplier_ = stage.multiplier;
    tiltBreathModifier = stage.tilt;
    if (++currentSlideStage == Fired) {
      if (const auto weapon = RangeGun<Firing>(); weapon && !RangeRunState::CONTROLSLOCK) weapon->Fire();
    }
    // The factors build on each other, since the tracker holds the amplitude set last: after 1,
    // 0.5 and 0.1 a twentieth is left.
    WeaponSway::Sway(WeaponSway::swayTracker * stage.sway, WeaponSway::frequency);
    // Must follow the call above, which switches the sway on again.
    if (currentSlideStage == Steady) WeaponSway::Sway(false);
  }
  isHoldingBreath = true;
  co_await NextFrame();
  CheckSliderRelease();
}

bool SliderControl::IsHeld() const {
  if (Input::IsMouseCaptured() && Input::KeyHeld("left shift")) return true;
  // Any touch in the right fifth of the picture counts, wherever it began.
  return std::ranges::any_of(Input::Touches(), [](const Touch& touch) {
    return touch.position.x >= RightEdge * static_cast<float>(Screen::width);
  });
}

void SliderControl::CheckSliderRelease() {
  if (isRestoring_ || IsHeld()) return;
  Start(RestoreSlider());
  isHoldingBreath = false;
  WeaponSway::Sway();
}

// The markers come back from the last to the first, and the player can hold the breath again.
Routine SliderControl::RestoreSlider() {
  {
    // Stays up until the slider is back at 0, so that moving it there doesn't count as holding the
    // breath.
    const Flag restoring(isRestoring_);
    for (size_t i = slideStages_.size(); i-- > 0;) {
      if (!slideStages_[i] || !slideStages_[i]->IsHidden()) continue;
      slideStages_[i]->Hide(false);
      if (i > 0) co_await Seconds(0.1f);
    }
    if (slider_) slider_->SetValue(0);
  }
  WeaponSway::Sway();
  currentSlideStage = 0;
  breathMultiplier_ = 3;
  tiltBreathModifier = 0.8f;
}

Routine SliderControl::BreathBreak() {
  // While this is up EveryFrame refills the breath, although isHoldingBreath may still be true,
  // and the slider and its key have no effect.
  const Flag gasping(outOfBreath);
  Start(RestoreSlider());
  breathMultiplier_ = 3;
  tiltBreathModifier = 1.2f;
  co_await Seconds(1);
  isHoldingBreath = false;
  tiltBreathModifier = 0.8f;
}

OPERATIONS(SliderControl, CheckSliderRelease)
