#include "menu/TabBar.h"

#include "engine/Log.h"

void TabBar::UpdateTabBar() { NotBuilt("MenuInterface::UpdateTabBar"); }
void TabBar::RefreshTabBarName() { NotBuilt("MenuInterface::RefreshTabBarName"); }
