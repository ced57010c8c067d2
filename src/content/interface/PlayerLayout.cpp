#include "content/interface/Layout.h"

std::vector<Layout> layouts::Player() { return {}; }
