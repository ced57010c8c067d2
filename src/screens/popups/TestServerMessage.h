// Says in front of everything that the game plays on a test server.
#pragma once

#include "engine/object/Component.h"

class TestServerMessage final : public Component {
 public:
  void Wake() override;
};
