#include "content/targets/Targets.h"

void Targets::Register() {}
