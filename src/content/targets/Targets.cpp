/*
 * Registers figures, plates, marks and breakables, in that order, with a single call.
 */
#include "content/targets/Targets.h"

#include "content/targets/Breakables.h"
#include "content/targets/Figures.h"
#include "content/targets/Marks.h"
#include "content/targets/Plates.h"

void Targets::Register() {
  Figures::Register();
  Plates::Register();
  Marks::Register();
  Breakables::Register();
}
