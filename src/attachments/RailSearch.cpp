/*
 * Answers each rail query with an empty value after passing its qualified name to NotBuilt: false,
 * an empty vector or an empty Row, according to the return type. Arguments are not read and no
 * member is changed.
 */
#include "attachments/RailSearch.h"

#include <cstdlib>

#include "engine/Log.h"

bool RailSearch::SearchForRailDirection(Direction, bool) {
  NotBuilt("RailSearch::SearchForRailDirection");
  return {};
}

// MountOwnPart in WeaponInit calls this before it requests a barrel, because HandleAttachment
// takes no point of its own.
void RailSearch::SetFirstRailOfType(AttachmentConnectionType) { NotBuilt("RailSearch::SetFirstRailOfType"); }

bool RailSearch::FindFirstAvailableRail() {
  NotBuilt("RailSearch::FindFirstAvailableRail");
  return {};
}

void RailSearch::ForceSelectWarsawPoint() { NotBuilt("RailSearch::ForceSelectWarsawPoint"); }

void RailSearch::SetDefaultRail() { NotBuilt("RailSearch::SetDefaultRail"); }

// An empty vector rather than a null comes back, so callers can loop over the result without a
// test.
std::vector<Row<UpgradeAttachment>> RailSearch::GetCompatibleUpgradesForDirection(Direction) {
  NotBuilt("RailSearch::GetCompatibleUpgradesForDirection");
  return {};
}

std::vector<Row<UpgradeAttachment>> RailSearch::GetUpgradesForCurrentPoint() const {
  NotBuilt("RailSearch::GetUpgradesForCurrentPoint");
  return {};
}

// SimGUIFunctions calls this at the end of Wake, once both point lists are filled, and
// SetIndicatorDisplay calls it again before it changes any mark.
void RailSearch::SetRailOwnership() { NotBuilt("RailSearch::SetRailOwnership"); }

bool RailSearch::CheckBasicOwnership(int) const {
  NotBuilt("RailSearch::CheckBasicOwnership");
  return {};
}

bool RailSearch::CheckUpgradeOwnership(Direction) const {
  NotBuilt("RailSearch::CheckUpgradeOwnership");
  return {};
}

bool RailSearch::IsActiveRailOwned() const {
  NotBuilt("RailSearch::IsActiveRailOwned");
  return {};
}

Row<AttributeUpgrade> RailSearch::GetActiveUpgradeAttribute() const {
  NotBuilt("RailSearch::GetActiveUpgradeAttribute");
  return {};
}

std::vector<std::string> RailSearch::GenerateCategoryArray() const {
  NotBuilt("RailSearch::GenerateCategoryArray");
  return {};
}

bool RailSearch::TestForRailPoint() const {
  NotBuilt("RailSearch::TestForRailPoint");
  return {};
}

bool RailSearch::CanWeaponAttachRail() const {
  NotBuilt("RailSearch::CanWeaponAttachRail");
  return {};
}

bool RailSearch::CheckForNative(AttachmentConnectionType) const {
  NotBuilt("RailSearch::CheckForNative");
  return {};
}
