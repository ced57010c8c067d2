// How loud music is on the whole, as broadcasters measure it.
#pragma once

#include <span>

namespace Music {

// In LUFS, of left and right in turn at 32,000 samples a second (ITU-R BS.1770, without leaving out pauses).
float MeanLoudness(std::span<const float> samples);

}  // namespace Music
