// Watches the interface while somebody plays, and tells which of its pieces the game moved, filled or wrote
// although nothing of them was ever to be seen.
#pragma once

#include <string>
#include <vector>

#include "engine/object/World.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/Opacity.h"
#include "engine/ui/Control.h"
#include "engine/ui/SpriteText.h"
#include "state/MenuDriver.h"

// Compares pieces of the interface with their last state frame by frame and remembers how far each
// has come. Begin puts the component on an object that outlives scene changes, and LateFrame lists
// the bound pieces and passes them to Watch. A piece is first used, then due, then seen, and
// Unseen lists those that stopped at due.
class Witness final : public Component {
 public:
  static Ref<Witness> Begin() {
    const auto witness = NewObject("Witness")->Add<Witness>();
    witness->object->SurviveSceneLoads();
    return witness;
  }

  std::string Unseen() const {  // one below the other
    std::string unseen;
    for (const Piece& piece : pieces_) {
      if (piece.wasDue && !piece.wasSeen) unseen += fmt::format("  {}\n", piece.path);
    }
    return unseen;
  }

  void LateFrame() override {
    // Tried again in each frame until a menu with its pop-up parent is there and at least one
    // piece is found.
    if (pieces_.empty()) Begin(MenuDriver::present);
    for (Piece& piece : pieces_) {
      // A piece once seen is settled and isn't looked at again.
      if (!piece.wasSeen && piece.object) Watch(piece);
    }
  }

 private:
  struct State {
    Vector3 place;
    Vector2 size;
    std::string text;
    bool operator==(const State&) const = default;
  };
  // What the game knows by name.
  struct Piece {
    std::string_view path;
    Ref<SceneObject> object;
    State state;
    bool wasUsed = false, wasDue = false, wasSeen = false;
  };

  void Begin(const Ref<MenuDriver>& driver) {
    if (!driver || !driver->popUpParent) return;
    for (const Binding* const binding : Binding::Of(*driver)) {
      const auto root = binding->root == InterfaceRoot::Screens ? driver->object : driver->popUpParent;
      if (const auto object = root->Find(binding->path))
        pieces_.push_back({binding->path, object, StateOf(*object)});
    }
  }

  // An object without a control or text gets size 0 or an empty text, so these parts compare as
  // unchanged.
  static State StateOf(const SceneObject& object) {
    const auto control = object.Get<Control>();
    const auto text = object.Get<SpriteText>();
    return {object.LocalPosition(), control ? control->Size() : Vector2(0), text ? text->Text() : ""};
  }

  // Its turn has come once it is on a screen that is shown.
  static void Watch(Piece& piece) {
    const SceneObject& object = *piece.object;
    const State state = StateOf(object);
    // Clearing a text doesn't count as use: "Buy" to "" is ignored, "" to "Buy" counts. It must be
    // worked out before the exchange below overwrites the old state.
    const bool isEmptied = state.text.empty() && !piece.state.text.empty();
    if (state != std::exchange(piece.state, state) && !isEmptied) piece.wasUsed = true;
    // Use is remembered, so a piece that was filled while hidden is judged later, when it is
    // active and fully opaque.
    if (!piece.wasUsed || !object.IsActive() || Opacity::Of(object) < 1) return;
    if (std::ranges::any_of(object.GetAllBelow<Sprite>(), [](const auto& part) { return part->IsHidden(); }))
      return;
    // Stays set when nothing is seen yet; later frames may still find the piece visible.
    piece.wasDue = true;
    piece.wasSeen = IsSeen(object);
  }

  static bool IsSeen(const SceneObject& object) {
    constexpr float Faint = 0.1f;
    // One renderer is enough. Its alpha is multiplied by that of the mesh's first vertex: 0.5 and
    // 0.5 give 0.25 and are seen, 0.2 and 0.2 give 0.04 and are not.
    return std::ranges::any_of(object.GetAllBelow<MeshRenderer>(false), [](const auto& renderer) {
      return renderer->IsWorking() && renderer->mesh && !renderer->mesh->vertices.empty() &&
             renderer->colour.a * renderer->mesh->vertices.front().colour.a > Faint;
    });
  }

  std::vector<Piece> pieces_;
};
