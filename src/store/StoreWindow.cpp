#include "store/StoreWindow.h"

#include "engine/Log.h"

void StoreWindow::OpenStore() { NotBuilt("MenuInterface::OpenStore"); }

void StoreWindow::StoreBack() { NotBuilt("MenuInterface::StoreBack"); }

void StoreWindow::ExitStore() { NotBuilt("MenuInterface::ExitStore"); }
