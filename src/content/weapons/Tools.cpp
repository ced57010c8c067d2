// Each begins at x = 0: with its handle, or with its foot.
#include "content/weapons/Tables.h"

using enum Finish;

Model Tables::Screwdriver() {
  Model model;
  Part& tool = model.Add("Screwdriver");
  Outline handle{{0, 0},         {0, 8, 3},     {9, 11.5f, 8}, {30, 10, 30}, {62, 12, 20},
                 {80, 10.5f, 8}, {86, 6.5f, 3}, {92, 6.5f, 1}, {92, 0}};
  tool[GripWood].Turned(handle);
  tool[Brass].Turned({{88, 0}, {88, 7, 0.6f}, {99, 6.2f, 0.8f}, {99, 0}});
  tool[Steel].Turned({{95, 0}, {95, 3}, {168, 3, 2}, {170, 0}});
  tool[Steel].Sheet(
      {{160, -3, 1}, {176, -3.6f, 3}, {190, -3.2f, 0.3f}, {190, 3.2f, 0.3f}, {176, 3.6f, 3}, {160, 3, 1}},
      -0.7f, 0.7f, {0.2f, 0.3f, 2});
  return model;
}

Model Tables::OilBottle() {
  Model model;
  Part& bottle = model.Add("OilBottle");
  bottle[YellowPaint].Turned({{0, 0}, {0, 17, 2.5f}, {62, 17, 6}, {74, 8, 5}, {78, 8, 0.5f}, {78, 0}});
  bottle[Ink].Turned({{12, 0}, {12, 17.15f, 0.1f}, {48, 17.15f, 0.1f}, {48, 0}});
  bottle[RedPaint].Turned(
      {{76, 0}, {76, 9, 0.8f}, {86, 9, 1.2f}, {88, 4.5f, 2}, {112, 1.7f, 0.8f}, {112, 0}});
  return model;
}
