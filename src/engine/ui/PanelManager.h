// Shows one screen at a time. Screens are the panels directly below its object. The one that leaves and the
// one that enters move back when the new one stands earlier in the scene, else forward.
#pragma once

#include <string_view>

#include "engine/ui/Panel.h"

class PanelManager : public Component {
 public:
  // An unknown name changes nothing, and asking for the present one neither.
  void BringIn(std::string_view name);
  void BringIn(Ref<Panel> panel);
  Ref<Panel> Present() const { return present_; }

 private:
  Ref<Panel> present_;
};
