/*
 * Reads the command line from left to right into Options; the first argument that makes no sense
 * throws, so half-filled options are never returned.
 */
#include "app/Options.h"

#include <fmt/format.h>

#include <charconv>
#include <stdexcept>

#include "engine/render/LargestSide.h"

namespace {

constexpr int SmallestSide = 64;  // pixels

// "1280x720"
void ParseSize(std::string_view text, Options& options) {
  const char* const end = text.data() + text.size();
  const auto width = std::from_chars(text.data(), end, options.width);
  // A number must be followed by an "x", and the height must reach the end of the text, so
  // "1280x720p" is refused.
  if (width.ec == std::errc() && width.ptr != end && *width.ptr == 'x') {
    const auto height = std::from_chars(width.ptr + 1, end, options.height);
    const auto fits = [](int pixels) { return pixels >= SmallestSide && pixels <= LargestSide; };
    if (height.ec == std::errc() && height.ptr == end && fits(options.width) && fits(options.height)) return;
  }
  throw std::invalid_argument(fmt::format("\"{0}\" is no size from {1}x{1} to {2}x{2}, such as 1280x720",
                                          text, SmallestSide, LargestSide));
}

}  // namespace

Options Options::Parse(std::span<const char* const> arguments) {
  Options options;
  for (size_t i = 0; i < arguments.size(); ++i) {
    const std::string_view name = arguments[i];
    // Moves the loop's own index on, so the value isn't read as an option next. Whatever follows
    // is taken: after "--data", even "--size" is a folder.
    const auto value = [&]() -> std::string_view {
      if (++i < arguments.size()) return arguments[i];
      throw std::invalid_argument(fmt::format("{} needs a value", name));
    };
    if (name == "--off-screen") {
      options.offScreen = true;
    } else if (name == "--skip-tutorial") {
      options.skipTutorial = true;
    } else if (name == "--data") {
      options.dataFolder = value();
    } else if (name == "--size") {
      ParseSize(value(), options);
    } else {
      throw std::invalid_argument(fmt::format("there is no option {}", name));
    }
  }
  return options;
}
