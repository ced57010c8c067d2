#include "content/interface/Layout.h"

std::vector<Layout> layouts::LogIn() { return {}; }
