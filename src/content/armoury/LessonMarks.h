// Places at a weapon between which lessons show what to do with it.
#pragma once

#include "content/armoury/TouchRooms.h"

namespace LessonMarks {

void Add(const Ref<SceneObject>& triggers, const Model::Built& built, const Mechanics& mechanics,
         const TouchRooms& rooms);

}
