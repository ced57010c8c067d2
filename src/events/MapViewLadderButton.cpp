/*
 * Shows on a ladder's icon whether it is selected and how far the player has come. Init must run
 * first: it measures the bar's full width, against which progress is drawn, and until then the
 * setters do nothing.
 */
#include "events/MapViewLadderButton.h"

void MapViewLadderButton::Init() {
  // A second run would take a partly filled bar for the full width.
  if (isInit_) return;
  progressWidth_ = At(ProgressBar)->Size().x;
  goldPulse_ = object->Find("GoldPulse");
  goldPulse_->SetActive(false);
  isInit_ = true;
}

Ref<Control> MapViewLadderButton::At(Layer layer) const { return object->Get<Control>()->layers.at(layer); }

void MapViewLadderButton::SetSelected(bool setIsSelected) {
  if (!isInit_) return;
  isSelected_ = setIsSelected;
  goldPulse_->SetActive(isSelected_);
  At(SelectedBackground)->SetAlpha(isSelected_ ? 1 : 0);
  At(SelectedIcon)->SetAlpha(isSelected_ ? 1 : 0);
  At(Icon)->SetAlpha(isSelected_ ? 0 : 1);
}

void MapViewLadderButton::SetProgress(int currentProgress, int maximumProgress) {
  const bool hasWay = maximumProgress > 0;  // which the alley's single event lacks
  SetProgress(hasWay ? static_cast<float>(currentProgress) / static_cast<float>(maximumProgress) : 0);
}

void MapViewLadderButton::SetProgress(float newValue) {
  if (!isInit_) return;
  // Limited to the full width, so a progress of 12 out of 9 just fills the bar.
  At(ProgressBar)->SetSize({Clamp01(newValue) * progressWidth_, At(ProgressBar)->Size().y});
}

void MapViewLadderButton::ChangeMaxProgressWidth(float newMax) {
  if (!isInit_ || progressWidth_ <= 0) return;
  // The share is read back from the bar before the full width changes: 40 of 100 is 0.4, which
  // makes 60 of 150.
  const float done = At(ProgressBar)->Size().x / progressWidth_;
  progressWidth_ = newMax;
  SetProgress(done);
}
