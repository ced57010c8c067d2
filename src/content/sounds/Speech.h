// Those who speak on a range: the instructor through its loudspeakers, and the watch over the radio. Both
// hide much of the machine.
#pragma once

#include <string>
#include <vector>

#include "engine/audio/Sound.h"

class Tape;

namespace Speech {

enum class Speaker { Instructor, Watch };

Shared<Sound> Say(const std::string& words, Speaker speaker);
Shared<Sound> Count(const std::vector<std::string>& words);              // the watch, a word each second
Shared<Sound> Utter(void (*cry)(Tape& sound), const std::string& path);  // the watch, without words

}  // namespace Speech
