// The save folder with its "/", under each name that the game knows it by. Set on the first frame.
#pragma once

#include <string>

class StorageFolders {
  static inline std::string folder_;

 public:
  static inline const std::string& STORAGEPREFIX_EDITOR = folder_;
  static inline const std::string& STORAGEPREFIX_DEVICE = folder_;
  static inline const std::string& SAVELOCATIONPREFIX = folder_;

  static void SetSaveFolder(const std::string& folder) { folder_ = folder; }
};
