// The signs of playing cards: one names the target that counts, and stands over it.
#pragma once

#include "content/pictures/Canvas.h"
#include "range/display/RunDisplay.h"

namespace Suits {

inline constexpr NominatedIconType All[] = {NominatedIconType::SPADE, NominatedIconType::CLUB,
                                            NominatedIconType::HEART, NominatedIconType::DIAMOND};

// Reaches 12 units up and down from the middle.
void Paint(Canvas& canvas, NominatedIconType suit, Vector2 middle);

}  // namespace Suits
