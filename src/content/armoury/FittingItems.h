// Which stocks and mounts fit which point of which weapon, by their short names.
#pragma once

#include <string_view>
#include <vector>

namespace FittingItems {

std::vector<std::string_view> For(std::string_view weapon, std::string_view point);

}
