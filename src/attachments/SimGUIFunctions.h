// Everything that is mounted on a loaded weapon. It stands on the weapon's control object or on the range's
// weapon, above the model, and is the sum of its families.
#pragma once

#include "attachments/mounting/Mounting.h"
#include "attachments/mounting/PointIndicators.h"
#include "attachments/mounting/PointSelection.h"
#include "attachments/mounting/Previews.h"
#include "attachments/mounting/RailMounts.h"
#include "attachments/mounting/RailSearch.h"
#include "attachments/paint/AttachmentPaint.h"
#include "engine/ui/SpriteText.h"

class SimGUIFunctions final : public AttachmentPaint,
                              public Mounting,
                              public PointIndicators,
                              public PointSelection,
                              public Previews,
                              public RailMounts,
                              public RailSearch {
 public:
  void Wake() override;
  void LateFrame() override { SpreadMarks(); }
  void Destroyed() override;

  void RegisterNativeStock(Ref<SceneObject> nativeStock);
  void ToggleSimTriggers(bool turnOn) override;
  void ShowTutorialText(bool textEnabled) override;
  void SetTutorialText(const std::string& newText) override;

 private:
  void MeasureModel();
  void FindAttachPoints();
  void ListStocks(const Ref<SceneObject>& stock);
  void FindBarrels();
  void FindMagazines(const Ref<SceneObject>& magazine);
  std::vector<Ref<SceneObject>> InOrder(const std::vector<Ref<SceneObject>>& rails);
  void FindUpgradePoints();
  void ListMounts(UpgradeIndicator& point);
  Ref<SpriteText> TutorialText();

  Ref<SpriteText> tutorialDisplay_;
};
