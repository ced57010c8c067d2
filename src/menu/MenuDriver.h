// What all families of the menu driver share: the component that they are parts of.
#pragma once

#include "engine/object/Operations.h"

class MenuDriver : public Component {};
