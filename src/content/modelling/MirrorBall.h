// Surroundings as a mirror ball shows them, for what is shiny.
#pragma once

#include <functional>

#include "engine/render/Texture.h"

namespace MirrorBall {

// The light that comes from a direction of the world. Cameras look along z here: the ball's middle shows what
// is behind them.
using LightFrom = std::function<Vector3(Vector3 way)>;
Shared<Texture> Paint(LightFrom lightFrom, int side = 256);

// How much of a soft rectangular lamp is seen in a direction: its middle lies where `towards` points, and its
// half width, half height and soft edge are parts of its distance.
float Lamp(Vector3 way, Vector3 towards, Vector2 half, float edge);

}  // namespace MirrorBall
