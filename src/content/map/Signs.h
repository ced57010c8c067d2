// The small pictures of the event map: what a ladder is about, and what an event is like. As materials they
// stand at "Icons/Signs/NAME", struck in brass, and at "Icons/Signs/NAME-Ink" in dark iron for bright
// grounds. Those that only inform are painted, in cream.
#pragma once

namespace Signs {

void Register();

}  // namespace Signs
