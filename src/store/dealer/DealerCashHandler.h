// Bank notes or coins that are thrown onto the dealer's counter. They lie there for a moment and vanish.
#pragma once

#include "engine/object/Component.h"

class DealerCashHandler final : public Component {
 public:
  float lifeTime = 3;  // seconds until they fade

  void ThrowCash();  // in one of the ways that their clips show

  void EveryFrame() override;
};
