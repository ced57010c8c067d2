/*
 * Previews how an attachment or upgrade would change a weapon's ratings. The changed ratings are
 * worked out in the comparison slot, an extra entry of the rating arrays, and compared with the
 * weapon's own entry. UpdateStatsSliders then hands the differences to the bars, largest first.
 * CopyStatsValues must run before a bonus goes onto the slot, because the slot is shared by
 * successive previews.
 */
#include "catalogue/RatingPreviews.h"

#include <cmath>

#include "engine/Log.h"
#include "engine/math/Numbers.h"
#include "shell/StatisticDiffer.h"
#include "state/DebugMode.h"
#include "state/GlobalControl.h"

namespace {

using G = GlobalControl;

constexpr float AnimationTime = 0.75f;

struct Rating {
  std::string_view name;
  // A reference, so each preview reads the array's present contents and not those at startup.
  const Array<float>& values;
  float scale;
};

// The position here is the index that CompareStatsValues fills and GetCharacteristicInfo takes, so
// the order must be the same for both.
const std::array<Rating, 5> ratings = {{{"Accuracy", G::ACCURACY, G::MAXACCURACY},
                                        {"Capacity", G::CAPACITY, G::MAXCAPACITY},
                                        {"Damage", G::DAMAGE, G::MAXDAMAGE},
                                        {"Operation Speed", G::OPERATIONSPEED, G::MAXOPERATIONSPEED},
                                        {"Stability", G::STABILITY, G::MAXSTABILITY}}};

std::size_t IndexOfLargest(const std::array<float, 5>& differences) {
  // Compares sizes without sign, so a loss of 20 comes before a gain of 10. Equal sizes go to the
  // earlier rating.
  const auto smaller = [](float a, float b) { return std::abs(a) < std::abs(b); };
  return static_cast<std::size_t>(std::ranges::max_element(differences, smaller) - differences.begin());
}

// A rating that rounds down to 0 has no percentage; any change of it counts as all of it.
float PercentOf(float difference, int whole) {
  if (whole == 0) return std::copysign(100.0f, difference);
  // Rounds upwards, not away from zero: 3 of 40 is 7.5 and gives 8, while -3 gives -7.
  return std::ceil(difference / static_cast<float>(whole) * 100);
}

void ShowDifference(StatisticDiffer& bar, float difference, const CharacteristicInfo& info, bool showBonus) {
  G::STATDIFFERENCE = PercentOf(difference, info.currentValue);
  const auto present = static_cast<float>(info.currentValue);
  const float changed = present + difference;
  // With 60 now and a difference of 5 the bar gets 60 and 65 in that order; showBonus swaps them.
  G::SELFREFERENCE->Start(bar.LerpBar(info.name, showBonus ? changed : present, showBonus ? present : changed,
                                      static_cast<float>(info.maxValue), AnimationTime, false));
}

}  // namespace

void RatingPreviews::DetermineAttachmentBonus(Row<Attachment> attachmentAdd, int weaponID,
                                              Row<Attachment> attachmentRem, const Bars& statDiffers,
                                              bool showBonus) {
  G::CopyStatsValues(weaponID);
  if (attachmentRem == G::attachment_None) {
    G::AddAttachmentBonus(attachmentAdd, G::ComparisonSlot());
  } else {
    const bool adds = attachmentAdd != G::attachment_None;
    // The slot is recalculated from the attachment arrays, so the exchange is made there for a
    // moment. The two steps after the recalculation undo it; leaving early would keep the
    // previewed attachments in the arrays.
    if (adds) G::AddToAttachmentArray(attachmentAdd);
    G::RemoveFromAttachmentArray(attachmentRem);
    G::RecalculateStatsFromArrays(G::ComparisonSlot());
    if (adds) G::RemoveFromAttachmentArray(attachmentAdd);
    G::AddToAttachmentArray(attachmentRem);
  }
  UpdateStatsSliders(weaponID, statDiffers, "", false, showBonus);
}

void RatingPreviews::DetermineAttachmentBonus(Row<Attachment> attachmentAdd, int weaponID,
                                              const Bars& statDiffers) {
  DetermineAttachmentBonus(attachmentAdd, weaponID, G::attachment_None, statDiffers);
}

void RatingPreviews::DetermineAttachmentBonus(int weaponID, Row<Attachment> attachmentRem,
                                              const Bars& statDiffers) {
  DetermineAttachmentBonus(G::attachment_None, weaponID, attachmentRem, statDiffers);
}

void RatingPreviews::ShowAttachmentBonus(int weaponID, Row<Attachment> attachmentRem,
                                         const Bars& statDiffers) {
  // Computes the ratings without the attachment and swaps the ends. If it raises a rating from 60
  // to 70, the difference is -10 and the bar gets 60, then 70.
  DetermineAttachmentBonus(G::attachment_None, weaponID, attachmentRem, statDiffers, true);
}

void RatingPreviews::DetermineAttributeBonus(Row<AttributeUpgrade> attributeUpgrade, int weaponID,
                                             const Bars& statDiffers) {
  G::CopyStatsValues(weaponID);
  G::AddAttributeBonus(attributeUpgrade, G::ComparisonSlot());
  UpdateStatsSliders(weaponID, statDiffers, "", false);
}

void RatingPreviews::DetermineUpgradeAttachmentBonus(Row<UpgradeAttachment> upgradeAttachment, bool isAdding,
                                                     int weaponID, const Bars& statDiffers) {
  const int rails = upgradeAttachment->numberOfRails;
  DebugLog("{} {} rails.", isAdding ? "Adds" : "Removes", rails);
  // Rails are only told as text. With showText set the differences are never shown, so the
  // comparison slot needs no preparation here.
  UpdateStatsSliders(weaponID, statDiffers,
                     fmt::format("{} {} rails.", isAdding ? "Adding" : "Removing", rails), true, true);
}

void RatingPreviews::UpdateStatsSliders(int weaponID, const Bars& statDiffers,
                                        const std::string& descriptorText, bool showText, bool showBonus) {
  std::array<float, 5> differences = CompareStatsValues(weaponID);
  for (std::size_t i = 0; i < statDiffers.size(); ++i) {
    StatisticDiffer& bar = *statDiffers[i];
    const bool tells = i == 0 && bar.decscriptionText;
    if (showText) {
      // Only the first bar carries the text; the others that have a text field get an empty one.
      if (bar.decscriptionText) bar.Show(false, tells ? descriptorText : "");
      continue;
    }
    const std::size_t index = IndexOfLargest(differences);
    // Taking a difference sets it to zero, so the next bar finds the next largest. Accuracy -5,
    // Damage 12 and Stability 3 come out as Damage, Accuracy, Stability, and further bars find 0.
    const float difference = std::exchange(differences[index], 0.0f);
    if (difference != 0) {
      ShowDifference(bar, difference, GetCharacteristicInfo(weaponID, static_cast<int>(index)), showBonus);
    } else if (G::CURRENTGAMEMODE != GameMode::Upgrades) {
      // The first bar gets here only if no rating changed, since it takes the largest difference.
      // In Upgrades mode bars without a difference are left as they are.
      bar.Show(false, tells ? "No statistical difference." : "");
    }
  }
}

std::array<float, 5> RatingPreviews::CompareStatsValues(int weaponID) {
  std::array<float, 5> differences{};
  std::ranges::transform(ratings, differences.begin(), [weaponID](const Rating& rating) {
    // Positive when the preview is better. Damage going from 0.5 to 0.55 gives 0.05 times 300,
    // which is 15.
    return (rating.values[G::ComparisonSlot()] - rating.values[weaponID]) * rating.scale;
  });
  return differences;
}

CharacteristicInfo RatingPreviews::GetCharacteristicInfo(int weaponID, int index) {
  if (index < 0 || index >= static_cast<int>(ratings.size())) return {};
  const Rating& rating = ratings[static_cast<std::size_t>(index)];
  // Whole numbers are enough for the bars, but a small rating can become 0 here, which PercentOf
  // has to handle.
  return {std::string(rating.name), Truncate(rating.values[weaponID] * rating.scale), Truncate(rating.scale)};
}
