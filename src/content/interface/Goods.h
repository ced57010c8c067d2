// What hangs and stands in a niche of the store: pictures of the goods themselves, each before its own
// shadow.
#pragma once

#include <string>
#include <string_view>

#include "engine/object/SceneObject.h"
#include "engine/render/Texture.h"

namespace Goods {

// Places are counted from the niche's middle, and sizes are what a picture may fill.
void HangWeapon(const Ref<SceneObject>& niche, std::string_view weapon, Vector2 place, Vector2 size);
void HangItem(const Ref<SceneObject>& niche, std::string_view item, Vector2 place, Vector2 size);
void HangPicture(const Ref<SceneObject>& niche, Shared<Texture> picture, Vector2 place, Vector2 size);
// The shadow on the board that something stands on.
void DarkenBoard(const Ref<SceneObject>& niche, Vector2 place, float width);
// A plate of brass with a name, which stands in the sprite text of that path.
void AddPlate(const Ref<SceneObject>& niche, Vector2 place, Vector2 size, std::string path,
              std::string_view name = "");

}  // namespace Goods
