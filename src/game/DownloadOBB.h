// Holds the game until the store's expansion file is on the device, then goes on to the next scene.
#pragma once

#include <optional>
#include <string>

#include "engine/object/Component.h"

class DownloadOBB final : public Component {
 public:
  std::string nextScene = "Startup";
  std::optional<std::string> expPath;  // the file's folder; none while there is no place for it
  std::string logtxt;                  // every line so far

  void Wake() override;
  void FetchOBB();
  Routine loadLevel();
  void log(const std::string& t);

 private:
  std::optional<std::string> FindFile();
};
