// Whole numbers scattered evenly over 16 bits: what noise is made of. Several are taken at once as well.
#pragma once

#include <cstdint>

namespace Scatter {

constexpr std::uint32_t AlongX = 374761393, AlongY = 668265263,
                        AlongZ = 2246822519;  // from one place to the next
constexpr float Most = 65535;

template <typename Bits>
Bits Mixed(Bits place) {
  place = (place ^ (place >> 13)) * 1274126177u;
  return (place ^ (place >> 16)) & 0xffffu;
}

}  // namespace Scatter
