// The picture behind which the game starts and changes scenes: the game's name on a dark ground, with the
// same things at the same places in every scene, so that one passes into the next unseen.
#pragma once

#include <string_view>

#include "engine/ui/Button.h"

// A word without a plate, which fades as its control does.
class Sign final : public Button {
 public:
  std::string letters;
  TextStyle style;
  bool waits = false;  // shows nothing but while the control is in its active state

 protected:
  void Build(Mesh& mesh) override;
  Shared<Material> DefaultMaterial() const override { return TextMesh::FontMaterial(); }
};

namespace StartPicture {

// Places are from the middle of the picture, whose half height is 1.
inline constexpr float Front = 5;  // how far from the eye that is which lies in front of the picture
inline constexpr Vector3 StatusPlace{0, -0.42f, Front};
inline constexpr float StatusHeight = 0.06f;

void Register();

// With a camera of its own. The word below the name shows while its control is in its active state.
Ref<SceneObject> Build(std::string_view name, Vector3 place, Ref<SceneObject> parent = nullptr);

// The ground alone, as large as any screen.
Ref<Button> AddGround(std::string_view name, const Ref<SceneObject>& eye, float distance);

}  // namespace StartPicture
