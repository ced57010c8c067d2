#include "store/StoreWindow.h"

#include "engine/Log.h"
#include "engine/object/Operations.h"

void StoreWindow::OpenStore() { NotBuilt("MenuInterface::OpenStore"); }

void StoreWindow::StoreBack() { NotBuilt("MenuInterface::StoreBack"); }

void StoreWindow::ExitStore() { NotBuilt("MenuInterface::ExitStore"); }

OPERATIONS(StoreWindow, OpenStore, StoreBack, ExitStore)
