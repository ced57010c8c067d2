#include "content/reliefs/MedalPictures.h"

#include "content/reliefs/Relief.h"
#include "engine/render/Material.h"
#include "engine/resources/Resources.h"

namespace {

struct Medal {
  std::string_view name;
  Vector3 metal, ribbon;
  bool isWon = true;
};

constexpr Medal Medals[] = {{"Failed", {0.16f, 0.16f, 0.17f}, Enamels::Black, false},
                            {"Bronze", Metals::Bronze, Enamels::Brown},
                            {"Silver", Metals::Silver, Enamels::Blue},
                            {"Gold", Metals::Gold, Enamels::Red},
                            {"Platinum", Metals::Platinum, Enamels::Sky}};

Relief OnRibbon(const Medal& medal) {
  constexpr Vector2 Middle{0, -0.28f};
  const auto ribbon = [](float side) {
    return Canvas::Polygon(
        {{side * 0.6f, 0.98f}, {side * 0.14f, 0.98f}, {side * -0.2f, 0.1f}, {side * 0.24f, 0.1f}});
  };
  Marks marks = {{ribbon(-1), medal.ribbon * 0.6f, 0.5f},
                 {ribbon(1), medal.ribbon, 0.8f},
                 {Canvas::Ring({0, 0.38f}, 0.09f, 0.06f), Enamels::None, 1.2f},
                 {Canvas::Disc(Middle, 0.69f), Enamels::None, 1.4f},
                 {Canvas::Ring(Middle, 0.58f, 0.05f), Enamels::None, -0.9f}};
  if (medal.isWon) {
    marks.push_back({Canvas::Star(Middle, 0.49f), Enamels::None, 2.4f});
  } else {
    for (const float side : {-0.21f, 0.21f}) {
      const Vector2 way(side, 0.21f);
      marks.push_back({Canvas::Stroke(Middle - way, Middle + way, 0.15f), Enamels::None, -1.2f});
    }
  }
  return {.metal = medal.metal, .marks = std::move(marks), .plate = Relief::Plate::None};
}

Relief Star(const Medal& medal) {
  constexpr Vector2 Middle{0, -0.06f};
  return {.metal = medal.metal,
          .marks = {{Canvas::Star(Middle, 0.99f), Enamels::None, 1.8f}},
          .plate = Relief::Plate::None,
          .bevel = 0.3f};
}

}  // namespace

void MedalPictures::Register() {
  const auto add = [](const std::string& path, const Medal& medal, Relief (*relief)(const Medal&)) {
    Resources::Register<Material>(path, [=](const std::string&) {
      constexpr int Side = 160;
      return Shared<Material>::Make("Sprite", relief(medal).Strike(Side));
    });
  };
  for (const Medal& medal : Medals) {
    add(fmt::format("Icons/Medals/{}", medal.name), medal, OnRibbon);
    add(fmt::format("Icons/Medals/{}Star", medal.name), medal, Star);
  }
}
