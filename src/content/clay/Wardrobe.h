// Hats, glasses and clothes for people of clay.
#pragma once

#include "content/clay/Clay.h"

namespace Wardrobe {

inline constexpr Vector3 Black{0.010f, 0.010f, 0.011f}, White{0.62f, 0.60f, 0.55f}, Gold{0.95f, 0.66f, 0.26f},
    Steel{0.55f, 0.55f, 0.56f};

// A size for each lens; the bows end so far aside.
void AddGlasses(Clay& clay, Vector3 glass, Vector3 frame, Vector2 lens, float drop, bool isMetal,
                float aside = 7.6f);
void AddEarMuffs(Clay& clay, Vector3 colour, float band);
void AddBallCap(Clay& clay, Vector3 colour, Vector3 peak, Vector3 badge);
// The crown's height, and how far the brim's sides rise, make it a drover's hat or a ranger's.
void AddWideHat(Clay& clay, Vector3 colour, Vector3 band, float height, float wide, float curl, float pinch);
void AddSideCap(Clay& clay, Vector3 colour);
void AddFlyingHelmet(Clay& clay, Vector3 colour);  // with its goggles
void AddSteelHelmet(Clay& clay, Vector3 colour, Vector3 strap);

// Shoulders under a cloth, whose stuff it gives.
int AddTorso(Clay& clay, Vector3 colour, Feel feel = Feel::Cloth, float broad = 1, float rough = 0.85f);
void AddCollar(Clay& clay, int cloth, float spread = 1);
void AddStraps(Clay& clay, int stuff, float aside);
void AddButtons(Clay& clay, Vector3 colour, float from = -23);

}  // namespace Wardrobe
