/*
 * Gives the renderer a mesh of its own in the first frame, then in each frame lets the virtual Mix
 * fill meshColors, copies them onto the vertices and reports the mesh as changed.
 */
#include "attachments/paint/ColorChanger.h"

#include <algorithm>
#include <cmath>

#include "engine/object/SceneObject.h"
#include "engine/time/Time.h"

void ColorChanger::FirstFrame() {
  const auto renderer = object->Get<MeshRenderer>();
  // Without the copy, whatever else draws the same mesh would change colour too.
  mesh = renderer->mesh = Shared<Mesh>::Make(*renderer->mesh);
  meshColors.resize(mesh->vertices.size());
}

void ColorChanger::EveryFrame() {
  Mix();
  for (size_t i = 0; i < meshColors.size(); ++i) mesh->vertices[i].colour = meshColors[i];
  mesh->Changed();
}

Colour ColorChanger::ColourAt(float distance) {
  const float time = Time::sinceScene;
  // Absolute sines stay within 0 to 1, and the rates 1, 0.45 and 1.2 keep the channels out of
  // step.
  return {std::abs(std::sin(time + distance)), std::abs(std::sin(distance + 0.45f * time)),
          std::abs(std::sin(distance + 1.2f * time)), 1};
}

void ColorChanger::Mix() { std::ranges::fill(meshColors, ColourAt(glm::length(object->Position()) / 3)); }

void ColorChangerVertex::Mix() {
  for (size_t i = 0; i < meshColors.size(); ++i)
    meshColors[i] = ColourAt(glm::length(mesh->vertices[i].position));
}
