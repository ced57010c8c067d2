// What the event map is built of: its pages with the ladders of each range, the panel of the chosen event,
// and the card of a loaned weapon or a competitor.
#pragma once

namespace EventMap {

void Register();

}  // namespace EventMap
