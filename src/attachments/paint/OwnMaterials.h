// Paint for one item alone, though its materials are shared with others.
#pragma once

#include <functional>
#include <vector>

#include "engine/render/MeshRenderer.h"

// Copies the materials of an item that a condition holds for, and lets the item wear the copies.
std::vector<Shared<Material>> TakeOwnMaterials(
    const Ref<SceneObject>& item, const std::function<bool(const SceneObject&, const Material&)>& takes);
