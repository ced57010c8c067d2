// What events are won with. As materials the medals stand at "Icons/Medals/NAME" on their ribbons, and the
// star of each beside it at "Icons/Medals/NAMEStar".
#pragma once

namespace MedalPictures {

void Register();

}  // namespace MedalPictures
