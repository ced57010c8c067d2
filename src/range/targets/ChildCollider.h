// Hands hits on a part on to the breakable thing that it belongs to: the one on its parent, if none was set.
#pragma once

#include "range/targets/DestructableHandler.h"

class ChildCollider final : public Component {
 public:
  Ref<DestructableHandler> destructibleParent;

  void Wake() override;
  bool Hit(Vector3 hitPoint);  // whether it may be shot
};
