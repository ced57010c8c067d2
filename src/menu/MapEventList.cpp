/*
 * Holds the steps through the list of map events; each passes its name to NotBuilt, and the
 * positions given go unused.
 */
#include "menu/MapEventList.h"

#include "engine/Log.h"

void MapEventList::MapViewEventLeft() { NotBuilt("MenuInterface::MapViewEventLeft"); }

void MapEventList::MapViewEventRight() { NotBuilt("MenuInterface::MapViewEventRight"); }

void MapEventList::SetMapListPos(int newPos) { NotBuilt("MenuInterface::SetMapListPos"); }

void MapEventList::SetMapListPos(int newPos, bool updatePosition) {
  NotBuilt("MenuInterface::SetMapListPos");
}
