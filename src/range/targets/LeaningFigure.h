// Lets whoever falls against something lean there, and rise from there. The boxes in which he is hit go on.
#pragma once

#include <optional>
#include <vector>

#include "engine/object/Component.h"

class LeaningFigure final : public Component {
 public:
  std::vector<Ref<SceneObject>> seen;  // all that is drawn of him; set on the template

  void FirstFrame() override { LateFrame(); }  // before his label looks for him
  void LateFrame() override;

 private:
  float RoomBehind() const;  // degrees, until his back touches something

  std::optional<float> room_;  // degrees, from when he begins to lean until he is upright again
};
