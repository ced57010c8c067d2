// Save files that can't be read never keep anybody from playing: they are put aside in "BackedUp/", and the
// game goes on without them. With the player's own file all others go too, and a new player begins. Whoever
// merely may not open one, since it belongs to somebody else, finds it untouched.
#pragma once

#include <exception>
#include <string>
#include <string_view>

#include "engine/Log.h"
#include "engine/object/Shared.h"
#include "profile/StorageManager.h"

namespace BrokenSaves {

// False when the file can't be opened, or moved.
bool PutAside(std::string_view fileName);
// Every save file of the player, his own last, so that a move which breaks off can go on. False when one
// can't be moved.
bool PutAllAside();

// A file of the player's that can't be opened, with the reason; "" if all can.
std::string FindClosed();

// What the file holds; none where there is no file, or one that had to be put aside.
template <typename Record>
Shared<Record> LoadOrPutAside(Shared<Record> (*load)(std::string_view), std::string_view fileName) {
  if (!StorageManager::FileExists(fileName)) return nullptr;
  try {
    if (auto record = load(fileName)) return record;
  } catch (const std::exception& error) {
    Log::Error("{}", error.what());
  }
  PutAside(fileName);
  return nullptr;
}

}  // namespace BrokenSaves
