// The insert of a case: foam that is cut out after the outline of its weapon, with the weapon in it.
#pragma once

namespace CaseFoam {

void Register();

}  // namespace CaseFoam
