/*
 * Works out how an attachment or attribute upgrade would change a weapon's five ratings, and draws
 * the change on bars. Such a preview starts from the weapon's ratings, puts the changed ones in
 * the comparison slot and ends in UpdateStatsSliders, which compares slot and weapon and gives the
 * largest differences to the bars. The slot has to be filled before the differences are taken. It
 * is shared, so a new preview replaces the one before.
 */
#include "upgrades/RatingPreviews.h"

#include <cmath>

#include "catalogue/AttachmentTables.h"
#include "catalogue/Ratings.h"
#include "catalogue/UpgradeAttachment.h"
#include "economy/WeaponRatings.h"
#include "engine/Log.h"
#include "engine/math/Numbers.h"
#include "screens/controls/StatisticDiffer.h"
#include "state/DebugMode.h"
#include "state/GameFlow.h"
#include "state/MenuDriver.h"

namespace {

constexpr float AnimationTime = 0.75f;

// The table is referenced, not copied, so later changes to a weapon's ratings are seen here. A
// stored value times the scale gives the points that are reckoned with.
struct Rating {
  std::string_view name;
  const Array<float>& values;
  float scale;
};

// The position in this array is the index that CompareStatsValues fills and GetCharacteristicInfo
// takes, so a changed order changes the meaning of both.
const std::array<Rating, 5> ratings = {
    {{"Accuracy", Ratings::ACCURACY, Ratings::MAXACCURACY},
     {"Capacity", Ratings::CAPACITY, Ratings::MAXCAPACITY},
     {"Damage", Ratings::DAMAGE, Ratings::MAXDAMAGE},
     {"Operation Speed", Ratings::OPERATIONSPEED, Ratings::MAXOPERATIONSPEED},
     {"Stability", Ratings::STABILITY, Ratings::MAXSTABILITY}}};

// Signs are ignored, so -8 beats 5. Between equal sizes the earlier rating wins.
std::size_t IndexOfLargest(const std::array<float, 5>& differences) {
  const auto smaller = [](float a, float b) { return std::abs(a) < std::abs(b); };
  return static_cast<std::size_t>(std::ranges::max_element(differences, smaller) - differences.begin());
}

// Rounded up. Of a rating that shows as 0 any change counts as all of it.
float PercentOf(float present, float difference) {
  constexpr float Noise = 0.01f;  // twice as much is +100%, however the figures end
  // Keeps the division away from values near 0: at 0.3 a change of -0.1 gives -100.
  if (present < 0.5f) return std::copysign(100.0f, difference);
  // At 40, a change of +5 is 12.5% and gives 13, while -5 gives -12, because rounding up goes
  // towards zero there.
  return std::ceil(difference / present * 100 - Noise);
}

}  // namespace

// The bar ends where the weapon's own will stand, so it reckons with more than the whole numbers that are
// seen.
void RatingPreviews::ShowDifference(StatisticDiffer& bar, float present, float difference,
                                    const CharacteristicInfo& info, bool showBonus) {
  // Overwritten by each bar. Bars are filled from the largest difference down, so after several of
  // them the smallest one drawn is what remains.
  difference_ = PercentOf(present, difference);
  const float changed = present + difference;
  MenuDriver::present->Start(bar.LerpBar(info.name, showBonus ? changed : present,
                                         showBonus ? present : changed, static_cast<float>(info.maxValue),
                                         AnimationTime, false));
}

void RatingPreviews::ShowSwap(Row<Attachment> wanted, Row<Attachment> mounted, int weaponID,
                              const Bars& statDiffers) {
  // An empty place arrives here as null, but DetermineAttachmentBonus tests for attachment_None,
  // so null has to be caught first.
  if (!mounted) return DetermineAttachmentBonus(wanted, weaponID, statDiffers);
  if (mounted == wanted) return ShowAttachmentBonus(weaponID, mounted, statDiffers);
  DetermineAttachmentBonus(wanted, weaponID, mounted, statDiffers);
}

void RatingPreviews::DetermineAttachmentBonus(Row<Attachment> attachmentAdd, int weaponID,
                                              Row<Attachment> attachmentRem, const Bars& statDiffers,
                                              bool showBonus) {
  WeaponRatings::CopyStatsValues(weaponID);
  // With nothing to take off, the bonus goes straight into the comparison slot. Taking something
  // off needs a recalculation from the arrays.
  if (attachmentRem == AttachmentTables::attachment_None) {
    WeaponRatings::AddAttachmentBonus(attachmentAdd, WeaponRatings::ComparisonSlot());
  } else {
    const bool adds = attachmentAdd != AttachmentTables::attachment_None;
    // The arrays are altered only for the recalculation: the new attachment goes in and the old
    // one out, then both steps are reversed. A return in between would leave them altered.
    if (adds) WeaponRatings::AddToAttachmentArray(attachmentAdd);
    WeaponRatings::RemoveFromAttachmentArray(attachmentRem);
    WeaponRatings::RecalculateStatsFromArrays(WeaponRatings::ComparisonSlot());
    if (adds) WeaponRatings::RemoveFromAttachmentArray(attachmentAdd);
    WeaponRatings::AddToAttachmentArray(attachmentRem);
  }
  UpdateStatsSliders(weaponID, statDiffers, "", false, showBonus);
}

void RatingPreviews::DetermineAttachmentBonus(Row<Attachment> attachmentAdd, int weaponID,
                                              const Bars& statDiffers) {
  DetermineAttachmentBonus(attachmentAdd, weaponID, AttachmentTables::attachment_None, statDiffers);
}

// Removal alone. attachment_None is kept out of the arrays, so the slot gets the ratings without
// attachmentRem.
void RatingPreviews::DetermineAttachmentBonus(int weaponID, Row<Attachment> attachmentRem,
                                              const Bars& statDiffers) {
  DetermineAttachmentBonus(AttachmentTables::attachment_None, weaponID, attachmentRem, statDiffers);
}

// What a mounted attachment gives is found by previewing its removal. If the weapon has 50 points
// and would have 40 without it, the difference is -10, and showBonus makes the bar run from 40 to
// 50.
void RatingPreviews::ShowAttachmentBonus(int weaponID, Row<Attachment> attachmentRem,
                                         const Bars& statDiffers) {
  DetermineAttachmentBonus(AttachmentTables::attachment_None, weaponID, attachmentRem, statDiffers, true);
}

void RatingPreviews::DetermineAttributeBonus(Row<AttributeUpgrade> attributeUpgrade, int weaponID,
                                             const Bars& statDiffers, bool showBonus) {
  WeaponRatings::CopyStatsValues(weaponID);
  WeaponRatings::AddAttributeBonus(attributeUpgrade, WeaponRatings::ComparisonSlot());
  UpdateStatsSliders(weaponID, statDiffers, "", false, showBonus);
}

void RatingPreviews::DetermineUpgradeAttachmentBonus(Row<UpgradeAttachment> upgradeAttachment, bool isAdding,
                                                     int weaponID, const Bars& statDiffers) {
  const int number = upgradeAttachment->numberOfRails;
  // The leading space joins this to the verb: one rail reads "Adding 1 rail.", two read "Adding 2
  // rails."
  const std::string rails = fmt::format(" {} rail{}.", number, number == 1 ? "" : "s");
  DebugLog("{}{}", isAdding ? "Adds" : "Removes", rails);
  // The comparison slot is not prepared here. With showText on, the differences are not used.
  UpdateStatsSliders(weaponID, statDiffers, (isAdding ? "Adding" : "Removing") + rails, true, true);
}

void RatingPreviews::UpdateStatsSliders(int weaponID, const Bars& statDiffers,
                                        const std::string& descriptorText, bool showText, bool showBonus) {
  constexpr float Noise = 0.001f;  // the same rating can be reckoned in two ways
  std::array<float, 5> differences = CompareStatsValues(weaponID);
  for (std::size_t i = 0; i < statDiffers.size(); ++i) {
    StatisticDiffer& bar = *statDiffers[i];
    // Only the first bar carries a message, and only if it has a text control; the others get an
    // empty string.
    const bool tells = i == 0 && bar.decscriptionText;
    if (showText) {
      if (bar.decscriptionText) bar.Show(false, tells ? descriptorText : "");
      continue;
    }
    const std::size_t index = IndexOfLargest(differences);
    // The rating just used is set to 0, so that the next bar finds the next largest. Differences
    // of 2, -7, 0, 4 and 0 fill three bars with -7, 4 and 2.
    const float difference = std::exchange(differences[index], 0.0f);
    if (std::abs(difference) > Noise) {
      const float present = ratings[index].values[weaponID] * ratings[index].scale;
      ShowDifference(bar, present, difference, GetCharacteristicInfo(weaponID, static_cast<int>(index)),
                     showBonus);
    } else if (GameFlow::CURRENTGAMEMODE != GameMode::Upgrades) {
      // Outside the Upgrades mode only. In that mode a bar without a difference is left as it
      // stands.
      bar.Show(false, tells ? "No statistical difference." : "");
    }
  }
}

std::array<float, 5> RatingPreviews::CompareStatsValues(int weaponID) {
  std::array<float, 5> differences{};
  std::ranges::transform(ratings, differences.begin(), [weaponID](const Rating& rating) {
    // Slot minus weapon, so a gain is positive: 0.55 against 0.5 at a scale of 100 is +5.
    return (rating.values[WeaponRatings::ComparisonSlot()] - rating.values[weaponID]) * rating.scale;
  });
  return differences;
}

CharacteristicInfo RatingPreviews::GetCharacteristicInfo(int weaponID, int index) {
  // An index outside the array gives an empty description instead of a read past its end.
  if (index < 0 || index >= static_cast<int>(ratings.size())) return {};
  const Rating& rating = ratings[static_cast<std::size_t>(index)];
  return {std::string(rating.name), Truncate(rating.values[weaponID] * rating.scale), Truncate(rating.scale)};
}
