// The save folder with its "/", under each name that the game knows it by. Set on the first frame.
#pragma once

#include <string>

class StorageFolders {
 public:
  static inline std::string STORAGEPREFIX_EDITOR, STORAGEPREFIX_DEVICE;
  static inline std::string SAVELOCATIONPREFIX;  // the one in use
};
