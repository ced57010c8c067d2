// Pages outside the game, such as the support's. The address of a page stands in a text resource under its
// name, "WebPages/Support"; without one nothing opens.
#pragma once

#include <string>

class WebPages {
 public:
  static bool IsKnown(const std::string& name);
  static void Open(const std::string& name);
};
