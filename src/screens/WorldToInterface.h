// Where the interface shows a point of the world.
#pragma once

#include "engine/render/Camera.h"

// As a part of the picture, from its bottom left. What is behind the camera counts as close before it.
Vector2 PlaceInPicture(Vector3 worldPoint, const Camera& camera);

// Such a place, from the interface's middle.
Vector2 PlaceOnInterface(Vector2 placeInPicture);
