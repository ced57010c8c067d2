/*
 * Steps through a ladder's events and keeps the position, the text that counts them and the scroll
 * list together. Left and right may ask for a place beyond either end, since the setter limits it.
 */
#include "events/MapEventList.h"

#include "catalogue/Ladder.h"
#include "device/AudioHandler.h"
#include "engine/object/Operations.h"
#include "engine/object/World.h"
#include "engine/ui/ScrollList.h"
#include "state/GameFlow.h"

void MapEventList::MapViewEventLeft() { SetMapListPos(mapEventListPos - 1); }
void MapEventList::MapViewEventRight() { SetMapListPos(mapEventListPos + 1); }

void MapEventList::SetMapListPos(int newPos) {
  SetMapListPos(newPos, true);
  AudioHandler::PlayUISound(AudioHandler::aUINext);
}

void MapEventList::SetMapListPos(int newPos, bool updatePosition) {
  const auto list = Find("LadderEventScrollList")->Get<ScrollList>();
  // With 5 rows, 7 becomes 4 and -1 becomes 0. The lower limit is applied last, so that an empty
  // list, whose upper limit is -1, still gives 0.
  mapEventListPos = std::max(std::min(newPos, list->Count() - 1), 0);
  Find("MAP_EventNoTxt")
      ->Get<SpriteText>()
      ->SetText(fmt::format("EVENT  {} / {}", mapEventListPos + 1,
                            GameFlow::CURRENTACTIVELADDER->ladderEvents.Length()));
  if (updatePosition && list->Count() > 0) list->ScrollTo(mapEventListPos);
}

OPERATIONS(MapEventList, MapViewEventLeft, MapViewEventRight)
