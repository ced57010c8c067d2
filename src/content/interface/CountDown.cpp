/*
 * Builds the signs of the countdown from the end of the path they are asked for by, so one
 * template serves the numbers and the call to fire alike.
 */
#include "content/interface/CountDown.h"

#include "content/interface/Theme.h"
#include "engine/object/World.h"
#include "engine/resources/Resources.h"
#include "engine/ui/Panel.h"
#include "engine/ui/SpriteText.h"

namespace {

constexpr Vector3 Place{500, 0.3f, -0.6f};  // over the display of the run

Ref<SceneObject> BuildSign(const std::string& path) {
  // The last hyphen counts, as the path has one in "UI-Prefabs" too: "UI-Prefabs/RangeCountDown-3"
  // gives "3". A single character is shown as it is, anything longer becomes "FIRE!".
  const std::string name = path.substr(path.rfind('-') + 1);
  const bool isNumber = name.size() == 1;
  const auto sign = NewObject();
  sign->SetPosition(Place);
  Theme::Dress(NewObject("Text", sign), {.path = "",
                                         .size = {0, isNumber ? 0.5f : 0.36f},
                                         .style = Style::Title,
                                         .text = isNumber ? name : "FIRE!"});
  // It comes from near the eye.
  const auto panel = sign->Add<TwoStatePanel>();
  panel->before.scale = 2.5f;
  panel->seconds = 0.2f;
  return sign;
}

}  // namespace

void CountDown::Register() { Resources::RegisterTemplate("UI-Prefabs/RangeCountDown-*", BuildSign); }
