// Bytes as text of the standard alphabet, padded and without line breaks.
#pragma once

#include <optional>
#include <string>
#include <string_view>

namespace Base64 {

std::string Encode(std::string_view bytes);
std::optional<std::string> Decode(std::string_view text);  // none when it is no base64

}  // namespace Base64
