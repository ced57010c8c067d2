// The bar above the menus: the weapon in use, the money, the rank and the way back.
#pragma once

#include "menu/MenuDriver.h"

class TabBar : public virtual MenuDriver {
 public:
  void UpdateTabBar();
  void RefreshTabBarName();
};
