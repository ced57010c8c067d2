/*
 * Each method of the bar passes its own name to NotBuilt and leaves its arguments and the bar's
 * fields alone.
 */
#include "shell/BulgeBar.h"

#include "engine/Log.h"

void BulgeBar::Init() { NotBuilt("BulgeBar::Init"); }

void BulgeBar::SetValue(float newValue) { NotBuilt("BulgeBar::SetValue"); }

void BulgeBar::PlayParticle(bool isPlay) { NotBuilt("BulgeBar::PlayParticle"); }

Routine BulgeBar::LerpOverTime(float slideTime, float slideTarget) {
  NotBuilt("BulgeBar::LerpOverTime");
  co_return;
}
