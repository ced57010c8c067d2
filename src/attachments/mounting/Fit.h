// Whether a weapon can carry an attachment at all, so that nobody pays for what has no place on it.
#pragma once

#include <memory>
#include <string>
#include <string_view>

#include "catalogue/Attachment.h"
#include "catalogue/Weapon.h"

class RailSearch;
struct UpgradeAttachment;
struct UpgradeIndicator;

namespace Fit {

bool HasPlaceFor(Row<Attachment> item, Row<Weapon> weapon);  // now, or on a rail that it can get

// Which of the weapon's upgrade points takes the mount, or -1.
int PlaceOf(Row<UpgradeAttachment> mount, Row<Weapon> weapon);

// By a rail's name, also while the weapon isn't there to look at. A mount's rails are called after its place.
bool IsOnTop(std::string_view rail);
// Whether a mount there can have one: above the weapon, or a fixture on its left side with a second rail.
bool BringsRailOnTop(const std::string& point);

// The first of the weapon's points at which a mount can bring such a rail; none where there is none.
std::shared_ptr<UpgradeIndicator> PlaceOfMountFor(bool isForSight, const RailSearch& points);

// The rail on top for sights, one below or beside the weapon for accessories, whatever is there. False while
// there is none.
bool SelectRail(bool isForSight, RailSearch& points);

// The weapon's point to which it goes by itself. Accessories go on top only if there is no other rail. False
// while there is none.
bool SelectPointFor(AttachmentType type, RailSearch& points);

std::string ItemOf(std::string marker);  // "A_PistolStock (1)" on a model stands for "PistolStock"

}  // namespace Fit
