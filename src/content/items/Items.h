// Everything that can be mounted on a weapon, as templates: for each item a carrier with its behaviours, and
// the model that the carrier loads.
#pragma once

#include <string>
#include <string_view>

namespace Items {

inline constexpr float EyeRelief = 2.4f;  // decimetres from a mounted sight's "Sight_Centre" to the eye

void Register();

// The template of an item's model, by the catalogue's short name; empty for what has none of its own. Mounts
// stand apart: a few names belong to a mount and to an attachment.
std::string ModelOf(std::string_view name, bool isMount);
// Its model stands on its rail all the same.
bool HangsBelow(std::string_view name);

}  // namespace Items
