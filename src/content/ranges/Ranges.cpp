#include "content/ranges/Ranges.h"

void Ranges::Register() {}
