// Shows a weapon with everything that fits it: each step mounts the next thing on the next point. A scene
// that wants it sets it going.
#pragma once

#include "attachments/SimGUIFunctions.h"
#include "catalogue/AttachmentTables.h"

class AutoAttach final : public Component {
 public:
  using Attachments = std::vector<Row<Attachment>>;

  Attachments BOTATT, STOCKS, SCOPES, MAGS, SUPS;
  Ref<SimGUIFunctions> guiFunctions;
  float accTime = 0;  // since the last step
  int attIdT = 0, attIdB = 0, attIdM = 0, attIdBa = 0, attIdS = 0;
  int step = 0;
  bool addTop = true, addBot = true, addBar = true, addSto = false, addMag = false;
  float timeDelay = 1;
  bool started = false;

  AutoAttach();

  void FirstFrame() override;
  void EveryFrame() override;

 private:
  bool Select(Direction side) const;
  bool Select(AttachmentConnectionType type) const;
  void MountNext(const Attachments& list, int& next) const;
};
