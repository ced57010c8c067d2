/*
 * Builds objects from tables of pieces: Lay finds or makes the object for a path, places it and
 * has Theme dress it, while Add puts a single new piece on an object.
 */
#include "content/interface/Template.h"

#include "content/interface/Theme.h"
#include "engine/object/World.h"
#include "engine/ui/Control.h"
#include "engine/ui/EnterKey.h"

namespace {

// Smaller z is nearer to the viewer, hence the minus signs below.
constexpr float Step = 0.004f;  // from a piece to the next one, which lies in front of it

}  // namespace

Ref<SceneObject> Template::Made(Ref<SceneObject> root, std::string_view path) {
  while (!path.empty()) {
    const std::string_view name = path.substr(0, path.find('/'));
    // The slash goes with the name. The last name has none, so the minimum keeps the cut within
    // the path.
    path.remove_prefix(std::min(path.size(), name.size() + 1));
    const Ref<SceneObject> child = root->Find(name);
    root = child ? child : NewObject(name, root);
  }
  return root;
}

void Template::Lay(const Ref<SceneObject>& whole, const std::vector<Piece>& pieces) {
  const Vector3 origin = whole->Position();
  float inFront = 0;
  // A copy, since its lengths are changed to fit the picture.
  for (Piece piece : pieces) {
    const auto object = Made(whole, piece.path);
    piece.place.x *= PictureSpread();
    piece.size.x *= PictureSpread();
    if (!piece.material.empty()) piece.size = Vector2(std::min(piece.size.x, piece.size.y));
    // An empty path means the whole itself, which stays where it is and uses up no step.
    if (!piece.path.empty()) object->SetPosition(origin + Vector3(piece.place, -(inFront += Step)));
    Theme::Dress(object, piece);
    if (const auto control = object->Get<Control>()) control->SetTextHeight(ButtonTextHeight());
    if (piece.takesEnter) object->Add<EnterKey>();
    if (piece.isHidden) object->SetActive(false);
  }
}

Ref<SceneObject> Template::Add(const Ref<SceneObject>& whole, const Piece& piece, int layer) {
  const auto part = NewObject(piece.path, whole);
  part->SetLocalPosition({piece.place, -Step * static_cast<float>(layer)});
  Theme::Dress(part, piece);
  return part;
}
