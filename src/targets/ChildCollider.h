// Hands hits on a part on to the breakable thing that it belongs to.
#pragma once

#include "targets/DestructableHandler.h"

class ChildCollider final : public Component {
 public:
  bool isDestructible = true;
  Ref<DestructableHandler> destructibleParent;

  void Wake() override;
  void Hit(Vector3 hitPoint);
};
