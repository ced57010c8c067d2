/*
 * Draws one course from a few pieces of state: progress, lock, selection and completion.
 * SetProgress paints the chunks, UpdateStatus derives the purchase status from lock and progress,
 * and SetPurchaseStatus picks the control shown beside them. The setters redraw at once and call
 * one another, so their order matters: a change of lock drops the selection, and a locked bar
 * can't be selected.
 */
#include "upgrades/TrainingUpgradeBar.h"

#include "engine/Text.h"
#include "engine/object/Operations.h"
#include "engine/time/Time.h"
#include "screens/controls/PriceTag.h"
#include "upgrades/TrainingPopup.h"

void TrainingUpgradeBar::Wake() {
  // Kept from the template, because UpdateChunkSize shrinks these fills and needs the full width
  // to scale from.
  for (Chunk& chunk : chunks) chunk.width = chunk.selected->Size().x;
}

void TrainingUpgradeBar::Init(const std::string& newName, int newPrice, int newProgress, bool setLocked,
                              BuyAction newDelegate) {
  SetName(newName);
  SetPrice(newPrice);
  SetProgress(newProgress);
  SetLocked(setLocked);
  SetDelegate(std::move(newDelegate));
}

void TrainingUpgradeBar::SetTrainingType(TrainingType type) {
  trainingType_ = type;
  const auto& levels = TrainingCourses::LevelsOf(type)->upgrades;
  for (int i = 0; i < Levels(); ++i) {
    // Each chunk takes the gain of the level with its index, so a course needs at least as many
    // levels as the template has chunks.
    chunks[static_cast<size_t>(i)].percentage->SetText(TrainingCourses::GainOf(*levels[i]));
  }
}

void TrainingUpgradeBar::SetName(const std::string& name) {
  statName->SetText(ToUpper(name));
  statNameLocked->SetText(ToUpper(name));
}

void TrainingUpgradeBar::SetPrice(int newPrice) {
  const std::string text = std::to_string(newPrice) + " CASH";
  purchase->SetText(text);
  PriceTag::Write(purchase->TextSprite(), text, newPrice, CurrencyType::PrizeMoney);
  purchaseGrey->SetText(text);
}

void TrainingUpgradeBar::SetProgress(int newProgress) {
  barProgress_ = std::clamp(newProgress, 0, Levels());
  for (int i = 0; i < Levels(); ++i) {
    const Chunk& chunk = chunks[static_cast<size_t>(i)];
    chunk.trained->Hide(i >= barProgress_);
    // Only while selected does the next chunk show this fill. At progress 2, chunks 0 and 1 are
    // trained and chunk 2 is selected.
    chunk.selected->Hide(!isSelected_ || i != barProgress_);
    chunk.percentage->Hide(true);
  }
  // A selected bar tells the gain of the level to come, or of the last one when full: 5 of 5 gives
  // index 4. Otherwise it tells that of the last trained level, and at progress 0 the index -1
  // shows none.
  if (isSelected_) {
    ShowPercentage(std::min(barProgress_, Levels() - 1));
  } else {
    ShowPercentage(barProgress_ - 1);
  }
  if (!isLocked_) UpdateStatus();
}

void TrainingUpgradeBar::ShowPercentage(int chunk) {
  if (chunk < 0) return;
  const Ref<SpriteText>& percentage = chunks[static_cast<size_t>(chunk)].percentage;
  percentage->SetAlpha(1);
  percentage->Hide(false);
}

// The lock wins over full progress. Greyed never comes from here; a caller has to set it, and it
// lasts until the next call of this method.
void TrainingUpgradeBar::UpdateStatus() {
  SetPurchaseStatus(isLocked_                  ? PurchaseStatus::Locked
                    : barProgress_ == Levels() ? PurchaseStatus::Complete
                                               : PurchaseStatus::Buyable);
}

void TrainingUpgradeBar::SetLocked(bool setLocked) {
  // This must run before isLocked_ changes, because SetSelected returns at once on a locked bar
  // and the highlight would stay. Unlocking drops the selection too.
  if (isSelected_) SetSelected(false);  // which a locked one can't be
  isLocked_ = setLocked;
  row->showsUse = !isLocked_;
  lockedTextUnderBar->Hide(!isLocked_ || !hasLockedText_);
  statName->Hide(isLocked_);
  statNameLocked->Hide(!isLocked_);
  UpdateStatus();
}

void TrainingUpgradeBar::SetLockedText(bool isShown) {
  hasLockedText_ = isShown;
  SetLocked(isLocked_);
}

void TrainingUpgradeBar::SetPurchaseStatus(PurchaseStatus status) {
  purchaseStatus_ = status;
  const auto show = [&](const Ref<Control>& what, PurchaseStatus when) {
    // Completion hides all four, but the status is still stored, so SetCompleted(false) can bring
    // the matching control back.
    what->Hide(isCompleted_ || status != when);
  };
  show(purchase, PurchaseStatus::Buyable);
  show(purchaseGrey, PurchaseStatus::Greyed);
  show(purchaseLocked, PurchaseStatus::Locked);
  show(purchaseCertified, PurchaseStatus::Complete);
}

void TrainingUpgradeBar::SetCompleted(bool completed) {
  isCompleted_ = completed;
  SetPurchaseStatus(purchaseStatus_);
}

void TrainingUpgradeBar::SetTrainingBarCertified() {
  SetPurchaseStatus(purchaseStatus_);
  // Shown past both the status and isCompleted_. After the step back in AnimateActiveTrainingBar a
  // finished course counts as Buyable, so the status alone wouldn't give the mark.
  purchaseCertified->Hide(false);
}

void TrainingUpgradeBar::SetSelected(bool setSelected) {
  if (isLocked_) return;
  isSelected_ = setSelected;
  SetProgress(barProgress_);
  selectedBackground->Hide(!isSelected_);
}

Routine TrainingUpgradeBar::PlayAnimation(float overTime) {
  for (const Chunk& chunk : chunks) chunk.percentage->Hide(true);
  for (float timer = 0; timer < overTime;) {
    UpdateChunkSize(barProgress_, timer / overTime);
    co_await NextFrame();
    timer += Time::frame;
  }
  // The loop ends without drawing the full amount, so it is set here. With a time of 0 the loop
  // and its division are skipped.
  UpdateChunkSize(barProgress_, 1);
}

void TrainingUpgradeBar::UpdateChunkSize(int chunk, float amount) {
  // Without chunks the upper bound below would be -1, and std::clamp doesn't allow it to be less
  // than the lower one.
  if (chunks.empty()) return;
  const Chunk& filled = chunks[static_cast<size_t>(std::clamp(chunk, 0, Levels() - 1))];
  amount = std::clamp(amount, 0.0f, 1.0f);
  filled.selected->Hide(false);
  filled.selected->SetSize({filled.width * amount, filled.selected->Size().y});
  filled.percentage->Hide(false);
  // At an amount of 0.5 the alpha is still 0, at 0.75 it is 0.5, and at 1 it is 1.
  filled.percentage->SetAlpha(std::clamp(2 * amount - 1, 0.0f, 1.0f));
}

void TrainingUpgradeBar::ToggleSelected() {
  if (!isSelectionLocked_) Menu<TrainingPopup>()->SetTrainingBarSelected(trainingType_);
}

void TrainingUpgradeBar::ButtonTap() {
  if (buy_ && purchaseStatus_ == PurchaseStatus::Buyable) buy_(trainingType_);
}

OPERATIONS(TrainingUpgradeBar, ToggleSelected, ButtonTap)
