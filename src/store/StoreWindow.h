// The store.
#pragma once

#include "menu/MenuDriver.h"

class StoreWindow : public virtual MenuDriver {
 public:
  Ref<SceneObject> storeWindow;  // while it shows one

  void OpenStore();
  void StoreBack();
  void ExitStore();

  OPERATIONS(StoreWindow, OpenStore, StoreBack, ExitStore)
};
