// The list of a ladder's events on the event map.
#pragma once

#include "state/MenuDriver.h"

class MapEventList : public virtual MenuDriver {
 public:
  int mapEventListPos = 0;

  void MapViewEventLeft();
  void MapViewEventRight();
  void SetMapListPos(int newPos);
  void SetMapListPos(int newPos, bool updatePosition);

  HAS_OPERATIONS(MapEventList)
};
