/*
 * Constructing one ignores both arguments and passes the constructor's name to NotBuilt.
 */
#include "attachments/BarrelExtension.h"

#include <cstdlib>

#include "engine/Log.h"

BarrelExtension::BarrelExtension(Ref<SceneObject>, float) { NotBuilt("BarrelExtension::BarrelExtension"); }
