/*
 * Measures text around the place of its middle character, index 2 of 5, and a box by carrying two
 * opposite corners from the object's own space into the world.
 */
#include "screens/Extent.h"

#include "engine/physics/BoxCollider.h"
#include "engine/ui/SpriteText.h"

Extent Extent::Of(const SceneObject& object) {
  if (const auto text = object.Get<SpriteText>()) {
    const Vector2 middle(text->PlaceOf(static_cast<int>(text->Text().size() / 2))),
        half = text->Size() / 2.0f;
    return {middle - half, middle + half};
  }
  if (const auto box = object.Get<BoxCollider>()) {
    const Vector3 half = box->Size() / 2.0f;
    return {Vector2(object.ToWorld(box->Centre() - half)), Vector2(object.ToWorld(box->Centre() + half))};
  }
  const Vector2 spot(object.Position());
  return {spot, spot};
}
