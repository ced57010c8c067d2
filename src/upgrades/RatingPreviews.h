// What an item would change about the weapon in use, shown on bars before it is fitted or bought. Only the
// comparison slot of the ratings is written, so nothing needs to be undone.
#pragma once

#include <array>
#include <string>
#include <vector>

#include "catalogue/CharacteristicInfo.h"
#include "engine/object/Ref.h"
#include "engine/object/Row.h"

class StatisticDiffer;
struct Attachment;
struct AttributeUpgrade;
struct UpgradeAttachment;

class RatingPreviews {
  static inline float difference_ = 0;

 public:
  static inline const float& STATDIFFERENCE = difference_;  // percent, of the rating last shown
  static void ForgetDifference() { difference_ = 0; }

  using Bars = std::vector<Ref<StatisticDiffer>>;

  // With showBonus the bar leads from the weapon without the change to the weapon as it is.
  static void DetermineAttachmentBonus(Row<Attachment> attachmentAdd, int weaponID,
                                       Row<Attachment> attachmentRem, const Bars& statDiffers,
                                       bool showBonus = false);
  static void DetermineAttachmentBonus(Row<Attachment> attachmentAdd, int weaponID, const Bars& statDiffers);
  static void DetermineAttachmentBonus(int weaponID, Row<Attachment> attachmentRem, const Bars& statDiffers);
  static void ShowAttachmentBonus(int weaponID, Row<Attachment> attachmentRem, const Bars& statDiffers);
  // What comes of putting it where something is mounted, or nothing. Of what is there already, what it adds.
  static void ShowSwap(Row<Attachment> wanted, Row<Attachment> mounted, int weaponID,
                       const Bars& statDiffers);

  static void DetermineAttributeBonus(Row<AttributeUpgrade> attributeUpgrade, int weaponID,
                                      const Bars& statDiffers, bool showBonus = false);
  static void DetermineUpgradeAttachmentBonus(Row<UpgradeAttachment> upgradeAttachment, bool isAdding,
                                              int weaponID, const Bars& statDiffers);  // a text only

  // Shows the largest differences, one on each bar, or the text on the first.
  static void UpdateStatsSliders(int weaponID, const Bars& statDiffers, const std::string& descriptorText,
                                 bool showText, bool showBonus = false);

  // Accuracy, capacity, damage, operation speed and stability, in this order.
  static std::array<float, 5> CompareStatsValues(int weaponID);
  static CharacteristicInfo GetCharacteristicInfo(int weaponID, int index);

 private:
  static void ShowDifference(StatisticDiffer& bar, float present, float difference,
                             const CharacteristicInfo& info, bool showBonus);
};
