// What is shot at on the fairground: painted boards, the pieces that they break into, and the word over a
// wrong one.
#pragma once

#include <string>

#include "content/targets/Cutout.h"
#include "range/targets/SideshowTypes.h"

namespace FairTargets {

const Cutout& Painted(SideshowTargetType kind);  // centred on its own middle
const Outline& OutlineOf(SideshowTargetType kind);

std::string PathOf(SideshowTargetType kind);

void Register();

}  // namespace FairTargets
