#include "content/targets/Targets.h"

#include "content/targets/Figures.h"

void Targets::Register() { Figures::Register(); }
