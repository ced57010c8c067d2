/*
 * Draws a value as a bar with a coloured stretch for its change, and can animate that change with
 * a particle. LerpBar calls UpdateBar each frame, which passes through ScaleSetBarValues to
 * SetBarValues, where values have become shares of the maximum. The field pParticle also tells
 * which animation is the current one: a run that no longer finds its own particle there stops.
 */
#include "screens/controls/StatisticDiffer.h"

#include <cmath>

#include "engine/Log.h"
#include "engine/animation/ParticleSystem.h"
#include "engine/math/Numbers.h"
#include "engine/object/World.h"
#include "engine/resources/Resources.h"
#include "engine/time/Time.h"
#include "engine/ui/Control.h"

namespace {

using Anchor = TextStyle::Anchor;

constexpr Colour Clear{0, 0, 0, 0}, White{1, 1, 1, 1};
constexpr float ParticleDepth = -0.1f;
constexpr float ParticleFarewell = 1;  // seconds for its last sparks

void SetWidth(Control& sprite, float width) { sprite.SetSize({width, sprite.Size().y}); }

void PlaceAt(const Ref<SceneObject>& place, float x) {
  place->SetLocalPosition(WithX(place->LocalPosition(), x));
}

}  // namespace

void StatisticDiffer::ColourDifference(Colour colour) {
  sliderDifference->SetColour(colour);
  differenceText->SetColour(colour);
}

void StatisticDiffer::Show(bool isShown, std::string newText) {
  const Colour colour = isShown ? White : Clear;
  sliderBackground->SetColour(colour);
  sliderForeground->SetColour(colour);
  statisticText->SetColour(colour);
  percentageText->SetColour(colour);
  if (decscriptionText) decscriptionText->SetText(std::move(newText));
  if (!isShown || oldValue == newValue) {
    ColourDifference(Clear);
  } else {
    ColourDifference(oldValue < newValue ? additionColour : subtractionColour);
  }
  // Emptying the field also ends a running animation, which would otherwise show the bar again in
  // its next frame.
  if (!isShown) Destroy(std::exchange(pParticle, nullptr));
}

void StatisticDiffer::SetBarValues(float oldValue, float newValue) {
  Show(true);
  // Only the lengths use clamped shares, while the direction comes from the raw ones. From 1.2 to
  // 1.5 still counts as growth, though its length is 0.
  const float from = Clamp01(oldValue), to = Clamp01(newValue);
  const float length = std::abs(to - from);
  const bool grows = newValue > oldValue, shrinks = newValue < oldValue;
  // Beyond the end of the scale a difference has no length left.
  const Anchor anchor = (grows || shrinks) && length == 0 ? Anchor::UpperRight : Anchor::UpperCentre;
  // The stretch begins at the smaller value either way. With a slider length of 100, both 0.4 to
  // 0.7 and 0.7 to 0.4 give a foreground of 40, a stretch of 30 and a label at 55.
  const float start = (grows ? from : to) * sliderLength;

  SetWidth(*sliderDifference, length * sliderLength);
  PlaceAt(sliderDifferencePos, start);
  ColourDifference(grows ? additionColour : shrinks ? subtractionColour : Clear);
  // A loss needs no sign here, as its number brings its own minus. Without a change the old sign
  // stays, but the text is clear then.
  if (grows || shrinks) differenceSign = grows ? "+" : "";
  differenceText->SetAnchor(anchor);
  PlaceAt(differenceText->object, start + length * sliderLength * 0.5f);

  SetWidth(*sliderForeground, start);
  PlaceAt(sliderForegroundPos, 0);
  SetWidth(*sliderBackground, sliderLength);
  PlaceAt(sliderBackgroundPos, 0);
}

void StatisticDiffer::ScaleSetBarValues(float oldValue, float newValue, float maxValue) {
  // A maximum of 0 would divide by zero, so the bar and its numbers stay as they were.
  if (maxValue == 0) return;
  SetBarValues(oldValue / maxValue, newValue / maxValue);
  percentageText->SetText(fmt::format("{}", RoundHalfEven(newValue)));
  // Must follow SetBarValues, which chooses the sign.
  differenceText->SetText(fmt::format("{}{}", differenceSign, RoundHalfEven(newValue - oldValue)));
}

void StatisticDiffer::UpdateBar(std::string statName, float oldValue, float newValue, float maxValue) {
  statisticText->SetText(std::move(statName));
  ScaleSetBarValues(oldValue, newValue, maxValue);
}

void StatisticDiffer::LerpBar(std::string statName, float baseValue, float topValue, float maxValue,
                              float overTime) {
  Start(LerpBar(std::move(statName), baseValue, topValue, maxValue, overTime, false));
}

Routine StatisticDiffer::LerpBar(std::string statName, float baseValue, float topValue, float maxValue,
                                 float overTime, bool isInverse) {
  // Also tells an earlier run that waits for its last sparks to leave without destroying anything.
  destroPsys = false;
  const bool isLoss = baseValue > topValue;
  const auto original =
      Resources::LoadTemplate(isLoss ? "Particles/PS_HUD_RedBar" : "Particles/PS_HUD_GreenBar");
  if (!original) {
    Log::Warning("Failed to load statistic differ particle!");
    co_return;
  }
  if (pParticle) {
    // With the field empty for a frame, an earlier run still animating sees that it has been
    // replaced and ends.
    Destroy(std::exchange(pParticle, nullptr));
    co_await NextFrame();
    if (!sliderDifference) co_return;  // its screen was left
  }
  const Ref<SceneObject> particle = Instantiate(original, sliderDifference->object);
  // The local reference stays with this run while the field may change, and comparing the two
  // shows whether the run is still current.
  pParticle = particle;
  const auto sparks = particle->Get<ParticleSystem>();
  if (sparks) sparks->Play();

  // Whoever hides the bar or animates it anew takes the particle away.
  const auto goesOn = [&] { return particle && pParticle == particle; };
  for (float timer = 0; timer < overTime && goesOn();) {
    timer += Time::frame;
    const float left = Clamp01(isInverse ? timer / overTime : 1 - timer / overTime);
    // The cube makes the change fast at first and slow at the end: from 10 to 20, half the time
    // leaves 0.125 of the way, which shows 18.75. The inverse runs from the top value back to the
    // base, slow at first.
    UpdateBar(statName, baseValue, topValue + (baseValue - topValue) * left * left * left, maxValue);
    UpdateParticlePosition(particle, isLoss);
    co_await NextFrame();
  }
  if (!goesOn()) co_return;

  // Sets the exact end, also when the time is 0 and the loop never ran. An inverse run ends with
  // base against base, so no difference remains.
  UpdateBar(statName, baseValue, isInverse ? baseValue : topValue, maxValue);
  UpdateParticlePosition(particle, isLoss);
  if (sparks) sparks->Stop();
  destroPsys = true;
  for (float waited = 0; waited <= ParticleFarewell; waited += Time::frame) {
    co_await NextFrame();
    if (!destroPsys) co_return;
  }
  // Hiding the bar during the wait may have emptied the field, so only this run's own particle is
  // destroyed.
  if (pParticle == particle) Destroy(std::exchange(pParticle, nullptr));
  destroPsys = false;
}

void StatisticDiffer::UpdateParticlePosition(Ref<SceneObject> pPos, bool negative) {
  if (!pPos) return;
  // The height is set in world space first, because the local place read next has to include it.
  pPos->SetPosition(WithY(pPos->Position(), sliderDifference->object->Position().y));
  const Vector3 place = pPos->LocalPosition();
  // Keeps the particle at the end that moves: the left one for a loss, whose stretch begins at the
  // current value, and the right one for a gain.
  pPos->SetLocalPosition({negative ? 0 : sliderDifference->Size().x, place.y, ParticleDepth});
}
