// Where the showcase leads on to. It asks for the way here, and the place answers.
#pragma once

#include "engine/object/Row.h"
#include "state/MenuDriver.h"

struct StoreItem;

class AroundShowcase : public virtual MenuDriver {
 public:
  virtual Routine OpenWorkshop(Row<StoreItem> wanted) = 0;  // none to begin with the first list
};
