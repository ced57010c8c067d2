// What the menu's main camera shows behind the screens: a workbench at a dim wall. Its light is painted on,
// so that it is drawn in one go.
#pragma once

namespace MenuBackdrop {

void Build();

}  // namespace MenuBackdrop
