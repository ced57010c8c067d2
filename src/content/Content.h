// Makes the stand-ins known: scenes and resources that are built in code until real art takes their place.
#pragma once

#include <string_view>

namespace Content {

void Register();

inline constexpr std::string_view FirstScene = "Gate";

}  // namespace Content
