#include "content/interface/FloatingTexts.h"

#include "content/interface/Theme.h"
#include "engine/object/World.h"
#include "engine/resources/Resources.h"
#include "screens/controls/RangeScoreText.h"

namespace {

constexpr Vector3 AboveTheTarget{500, 0.1f, 1.2f};  // on the interface, behind the tags of the next ones

Ref<SceneObject> BuildText(Vector3 place, float height) {
  const auto text = NewObject();
  text->SetPosition(place);
  text->Add<RangeScoreText>();
  const auto label = NewObject("Text", text);
  label->SetLocalPosition({0, 0, -0.6f});  // in front of the run's figures, where they are
  Theme::Dress(label, {.path = "", .size = {0, height}, .style = Style::Heading, .hasShadow = true});
  return text;
}

}  // namespace

void FloatingTexts::Register() {
  Resources::RegisterTemplate("UI-Prefabs/ScoreFallingLabel",
                              [](const std::string&) { return BuildText(Zero, 0.07f); });
  Resources::RegisterTemplate("UI-Prefabs/RangeFallingLabel",
                              [](const std::string&) { return BuildText(AboveTheTarget, 0.085f); });
}
