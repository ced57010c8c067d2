// One course of the training certificate: a row of chunks, one for each level, and beside them what the next
// level costs or why there is none to buy.
#pragma once

#include <functional>
#include <string>
#include <vector>

#include "engine/ui/Control.h"
#include "upgrades/TrainingCourses.h"

class TrainingUpgradeBar final : public Component {
 public:
  enum class PurchaseStatus { Uninitialised, Buyable, Greyed, Locked, Complete };
  using BuyAction = std::function<void(TrainingType)>;

  struct Chunk {
    Ref<Control> selected, trained;  // its two fills
    Ref<SpriteText> percentage;      // what the level brings
    float width = 0;                 // of the selected fill when it is full
  };

  // Set on the template.
  std::vector<Chunk> chunks;
  Ref<SpriteText> statName, statNameLocked;
  Ref<SpriteText> lockedTextUnderBar;
  Ref<Control> purchase, purchaseGrey, purchaseLocked, purchaseCertified;  // one of them is shown
  Ref<Control> row, selectedBackground;

  void Wake() override;
  void Init(const std::string& newName, int newPrice, int newProgress, bool setLocked, BuyAction newDelegate);

  void SetName(const std::string& name);
  void SetPrice(int newPrice);
  void SetProgress(int newProgress);  // the number of trained levels
  void SetLocked(bool setLocked);
  void SetLockedText(bool isShown);  // below the bar while it is locked
  void SetPurchaseStatus(PurchaseStatus status);
  void SetCompleted(bool completed);  // nothing is shown beside the chunks
  void SetTrainingBarCertified();     // nothing but the mark
  void SetSelected(bool setSelected);
  void SetSelectionLocked(bool isLocked) { isSelectionLocked_ = isLocked; }  // against taps
  void SetTrainingType(TrainingType type);
  void SetDelegate(BuyAction action) { buy_ = std::move(action); }

  int GetProgress() const { return barProgress_; }
  bool GetLocked() const { return isLocked_; }
  bool GetSelected() const { return isSelected_; }
  TrainingType GetTrainingType() const { return trainingType_; }
  PurchaseStatus GetPurchaseStatus() const { return purchaseStatus_; }

  // Fills the chunk after the trained ones, in so many seconds.
  Routine PlayAnimation(float overTime);
  void UpdateChunkSize(int chunk, float amount);  // 0 to 1; the percentage appears in the second half

  // From its buttons.
  void ToggleSelected();
  void ButtonTap();

  HAS_OPERATIONS(TrainingUpgradeBar)

 private:
  int Levels() const { return static_cast<int>(chunks.size()); }
  void ShowPercentage(int chunk);
  void UpdateStatus();

  TrainingType trainingType_ = TrainingType::Reload;
  PurchaseStatus purchaseStatus_ = PurchaseStatus::Uninitialised;
  int barProgress_ = 0;
  bool isLocked_ = false, hasLockedText_ = false;
  bool isSelected_ = false, isSelectionLocked_ = false;
  bool isCompleted_ = false;
  BuyAction buy_;
};
