// The small pictures of the event map: what a ladder is about, what an event is like, and medals. As
// materials they stand at "Icons/Signs/NAME" in cream, at "Icons/Signs/NAME-Ink" in ink for bright grounds,
// and at "Icons/Medals/NAME", the medal's star beside it at "Icons/Medals/NAMEStar".
#pragma once

namespace Signs {

void Register();

}  // namespace Signs
