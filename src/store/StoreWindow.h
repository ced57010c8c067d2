// The store.
#pragma once

#include "shell/MenuDriver.h"

class StoreWindow : public virtual MenuDriver {
 public:
  Ref<SceneObject> storeWindow;  // while it shows one

  void OpenStore();
  void StoreBack();
  void ExitStore();

  HAS_OPERATIONS(StoreWindow)
};
