// The mechanisms that carry the fairground's targets. Each has several series, and a pace.
#pragma once

#include "engine/object/SceneObject.h"

namespace Rides {

void Wheels(const Ref<SceneObject>& stage, int series, float pace);
void Rails(const Ref<SceneObject>& stage, int series, float pace);   // rows that swim on waves
void Hedges(const Ref<SceneObject>& stage, int series, float pace);  // which hide them
void Pendulums(const Ref<SceneObject>& stage, int series, float pace);
void Seesaws(const Ref<SceneObject>& stage, int series, float pace);
void Carousel(const Ref<SceneObject>& stage, int series, float pace);

// What follows only moves when it is its turn.
void Shelves(const Ref<SceneObject>& stage, int series, float pace);  // with levers that pop up
void Nine(const Ref<SceneObject>& stage, int series, float pace);     // such levers
void Turners(const Ref<SceneObject>& stage, int series, float pace);  // plates that turn by a quarter

}  // namespace Rides
