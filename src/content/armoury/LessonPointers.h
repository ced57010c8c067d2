// What lessons show at a weapon: an arrow that sweeps along a drag, and a mark that pulses where to tap.
#pragma once

namespace LessonPointers {

void Register();

}
