// What a tap on an entry does: the first one selects it and shows what it would change, the second one
// applies it, or offers it for sale.
#pragma once

#include "attachments/paint/CamouflageController.h"
#include "engine/ui/Panel.h"
#include "upgrades/ModificationState.h"

struct Camouflage;
struct UpgradeAttachment;

class ItemChoice : public virtual ModificationState {
 public:
  Ref<Panel> camouflageSlider;
  Ref<CamouflageController> camouflageController;

  void ItemChosen(Ref<Control> entry);
  void AttachSelectedItem() { ItemChosen(selectedItem); }
  void SetItemSelected(const Ref<Control>& entry, bool isSelected) const;

  void Apply(Row<StoreItem> item);  // one that the player owns
  void RemoveAttachment();
  void PaintAttachment() { SetAttachCamo(true); }  // the mounted one, as the weapon is painted
  void StripAttachment() { SetAttachCamo(false); }
  void SetCamoSliderVisibility(bool show);
  std::string PaintOfWeapon() const;  // empty for none

  // A required attachment that has to wait for a rail.
  void OfferFollowUp();

  void SaveChanges();  // of the weapon's configuration

 private:
  std::string_view NextTapOn(Row<StoreItem> paint) const;
  Routine Paint(std::string texture);
  void SetAttachCamo(bool apply);
  void HandleActiveSelection(const Ref<Control>& entry);
  void AttachmentChosen(Row<Attachment> attachment);
  void UpgradeChosen(Row<UpgradeAttachment> upgrade);
  void CamouflageSelected(const Camouflage& camouflage);
  void AmmoSelected(Row<AttributeUpgrade> ammunition);

  std::string paintUnderWay_;  // that the configuration doesn't have yet
};
