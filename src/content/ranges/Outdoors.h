// What all ranges in the open are built with.
#pragma once

#include <functional>

#include "content/places/Daylight.h"
#include "content/places/Joinery.h"
#include "content/places/Terrain.h"

namespace Outdoors {

std::vector<float> Lines(float from, float to, float apart);
Colour Times(Colour colour, float part);

// What a shot into the ground meets.
void AddGroundCollider(const Ref<SceneObject>& place, const Mesh& mesh);
// What throws no shadow that anybody would miss.
Ref<SceneObject> ShowFlat(Joinery& setting, const Ref<SceneObject>& place);
// Wherever nobody walks or shoots.
void AddTrees(const Ref<SceneObject>& place, const Terrain::HeightAt& heightAt, Vector3 eye, Vector3 low,
              Vector3 high, int count, const std::function<bool(float x, float z)>& isFree,
              Daylight::Growth growth = Daylight::Growth::Trees);
void AddLandscape(const Ref<SceneObject>& place, Vector3 middle, float away);

}  // namespace Outdoors
