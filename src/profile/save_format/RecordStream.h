// Records as bytes and back, for the kinds that the save files know. RecordStream.cpp lists them.
#pragma once

#include <string>
#include <string_view>

#include "engine/object/Shared.h"
#include "profile/save_format/StreamCodes.h"

template <typename Record>
struct RecordStream {
  static std::string Write(const Shared<Record>& record);
  static Shared<Record> Read(std::string_view bytes);  // none when they hold another kind
};
