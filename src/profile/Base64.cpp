/*
 * Converts between bytes and base64 text with b64_ntop and b64_pton of the resolver library.
 */
#include "profile/Base64.h"

#include <resolv.h>

#include "engine/Text.h"

std::string Base64::Encode(std::string_view bytes) {
  // Each three bytes, or part of them, become four characters, plus one for the closing zero: 4
  // bytes need 9, and the resize leaves 8.
  std::string text((bytes.size() + 2) / 3 * 4 + 1, '\0');
  text.resize(static_cast<size_t>(b64_ntop(reinterpret_cast<const unsigned char*>(bytes.data()), bytes.size(),
                                           text.data(), text.size())));
  return text;
}

std::optional<std::string> Base64::Decode(std::string_view text) {
  std::string bytes(text.size() / 4 * 3 + 3, '\0');
  const int length =
      b64_pton(std::string(text).c_str(), reinterpret_cast<unsigned char*>(bytes.data()), bytes.size());
  // The C function stops at a zero byte, so text containing one would pass for its first part.
  if (length < 0 || Contains(text, std::string_view("\0", 1))) return std::nullopt;
  bytes.resize(static_cast<size_t>(length));
  return bytes;
}
