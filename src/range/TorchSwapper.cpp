#include "range/TorchSwapper.h"

#include "engine/Log.h"

void TorchSwapper::TorchToggle(bool) { NotBuilt("TorchSwapper::TorchToggle"); }
