// The panel above the list: what the selected item changes about the weapon, and the one button that fits its
// state.
#pragma once

#include "screens/controls/StatisticDiffer.h"
#include "upgrades/ModificationState.h"
#include "upgrades/RatingPreviews.h"

struct UpgradeAttachment;

class ItemPreview : public virtual ModificationState {
 public:
  using Bars = RatingPreviews::Bars;

  void ResetStatDiff();   // nothing is shown
  void HandleStatDiff();  // of the selected item
  // How the ratings change when the attachment takes the place of what is on the selected point. Of what is
  // there already, what it has changed.
  void ShowBonus(Row<Attachment> attachment, const Bars& bars) const;
  void ShowBonus(Row<UpgradeAttachment> mount, const Bars& bars) const;  // of rails, their number
  // On the mounted item: one that paints it as the weapon is painted, or one that takes the paint off.
  void ShowCamouflageButtons(bool isPainted);

 protected:
  void CreatePanel();

 private:
  enum class Offer { Attach, Detach, Equip, Equipped, Purchase };

  bool IsBarrelInUse(Row<Attachment> attachment) const;
  void ShowAttachment(Row<Attachment> attachment);
  void ShowMount(Row<UpgradeAttachment> mount);
  void ShowCamouflage(Row<StoreItem> camouflage);
  void ShowAmmunition(Row<AttributeUpgrade> ammunition);
  void ShowButton(Offer offer);
  void ShowPurchase(const StoreItem& item);
  void ShowPaint();
  void EarlyDelivery();

  Ref<SceneObject> panel_, attach_, deliver_, detach_, purchase_, camouflage_, paint_, strip_;
  Ref<StatisticDiffer> bar_;
  Ref<SpriteText> name_, description_, attachText_;
  Colour ink_;  // of the word on the button, while it can be pressed
};
