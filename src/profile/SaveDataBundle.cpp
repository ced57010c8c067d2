/*
 * Turns a bundle into record bytes and back, and fetches the player that goes into it. Reading
 * ends in a logged message and no bundle, rather than in an exception, when the bytes are empty,
 * malformed or of another kind.
 */
#include "profile/SaveDataBundle.h"

#include "engine/Log.h"
#include "engine/object/World.h"
#include "profile/save_format/RecordStream.h"

void SaveDataBundle::RegenerateSaveData() {
  if (const Ref<SceneObject> state = Find("_GlobalControl")) state->Send("CollectWeaponConfigs");
  player = Player::Instance();
}

std::string SaveDataBundle::ToByteArray(const Shared<SaveDataBundle>& bundle) {
  return RecordStream<SaveDataBundle>::Write(bundle);
}

Shared<SaveDataBundle> SaveDataBundle::FromByteArray(std::string_view bytes) {
  if (bytes.empty()) {
    Log::Warning("Serialization of zero sized array!");
    return nullptr;
  }
  // A failed read shows in two ways: malformed bytes throw, while a readable record of another
  // kind comes back as none. Both end at the last return.
  try {
    if (auto bundle = RecordStream<SaveDataBundle>::Read(bytes)) return bundle;
    Log::Error("Error when reading stream: another kind of record");
  } catch (const std::exception& error) {
    Log::Error("Error when reading stream: {}", error.what());
  }
  return nullptr;
}
