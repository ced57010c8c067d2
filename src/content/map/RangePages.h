// The upper half of the event map: a page for each range with a photo of it and the ladders that can be shot
// there, and the tabs that lead to the pages.
#pragma once

namespace RangePages {

void Register();

}  // namespace RangePages
