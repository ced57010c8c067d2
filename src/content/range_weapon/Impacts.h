// What shots leave behind: dust, chips, sparks, splinters, flames and the streaks of tracers. All are large
// enough to be seen where targets stand.
#pragma once

namespace Impacts {

void Register();

}  // namespace Impacts
