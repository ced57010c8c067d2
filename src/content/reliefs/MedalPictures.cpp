/*
 * Registers the materials of the medals, of their stars and of two flat pictures for what was
 * lost. Each row of Medals gives two reliefs, which OnRibbon and Star describe and Strike turns
 * into a texture; the hollow star and the stamp are painted straight onto a Canvas. Register only
 * hands over loaders, so the drawing starts when a loader runs.
 */
#include "content/reliefs/MedalPictures.h"

#include "content/clay/Noise.h"
#include "content/reliefs/Relief.h"
#include "engine/render/Material.h"
#include "engine/resources/Resources.h"

namespace {

struct Medal {
  std::string_view name;
  Vector3 metal, ribbon;
  // Chooses the sign on the disc: a raised star, or a cross cut into it.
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
  // Later marks lie over earlier ones: the right ribbon crosses the left, and the disc hides the
  // lower part of the small ring, so keep this order.
  Marks marks = {{ribbon(-1), medal.ribbon * 0.6f, 0.5f},
                 {ribbon(1), medal.ribbon, 0.8f},
                 {Canvas::Ring({0, 0.38f}, 0.09f, 0.06f), Enamels::None, 1.2f},
                 {Canvas::Disc(Middle, 0.69f), Enamels::None, 1.4f},
                 {Canvas::Ring(Middle, 0.58f, 0.05f), Enamels::None, -0.9f}};
  if (medal.isWon) {
    marks.push_back({Canvas::Star(Middle, 0.49f), Enamels::None, 2.4f});
  } else {
    // The two ways mirror each other and give a cross. Where the strokes meet both cuts add up, so
    // it is deepest there.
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

// The place of a star that wasn't won.
Shared<Texture> DrawHollow() {
  Canvas canvas(160);
  // The same middle and radius as in Star, so that the hollow fits where a won star would stand.
  const auto star = Canvas::Star({0, -0.06f}, 0.99f);
  canvas.Fill(star, {0.2f, 0.2f, 0.205f, 1});
  canvas.Fill(star, {0.03f, 0.03f, 0.033f, 1}, 0.035f);
  return canvas.ToTexture();
}

// What falls on the results of a lost run: red paint in a frame, worn where it didn't hold.
Shared<Texture> DrawStamp() {
  constexpr Vector2 Size{4, 1};
  constexpr Colour Paint{0.5f, 0.05f, 0.035f, 1}, Frame{0.93f, 0.8f, 0.72f, 1};
  Canvas canvas(Size / -2.0f, Size / 2.0f, 128);
  const auto plate = [&](float inset) { return Canvas::Box({0, 0}, Size - 2 * inset); };
  canvas.Fill(plate(0), Paint);
  // An inset counts on both sides: 0.07 leaves 3.86 by 0.86 and 0.11 leaves 3.78 by 0.78, so the
  // frame is 0.04 wide.
  canvas.Fill(Canvas::Without(plate(0.07f), plate(0.11f)), Frame);
  canvas.Shade([](Vector2 point) { return 0.75f + 0.5f * Noise::Clouds(Vector3(point * 7.0f, 2), 4); });
  return canvas.ToTexture();
}

}  // namespace

void MedalPictures::Register() {
  const auto add = [](const std::string& path, const Medal& medal, Relief (*relief)(const Medal&)) {
    // Copies the medal and the function pointer, so the loader doesn't depend on the references
    // that add was given.
    Resources::Register<Material>(path, [=](const std::string&) {
      constexpr int Side = 160;
      return Shared<Material>::Make("Sprite", relief(medal).Strike(Side));
    });
  };
  // The name becomes part of the path: "Gold" gives "Icons/Medals/Gold" and
  // "Icons/Medals/GoldStar". A medal called "No" would clash with the hollow star below.
  for (const Medal& medal : Medals) {
    add(fmt::format("Icons/Medals/{}", medal.name), medal, OnRibbon);
    add(fmt::format("Icons/Medals/{}Star", medal.name), medal, Star);
  }
  Resources::Register<Material>("Icons/Medals/NoStar", [](const std::string&) {
    return Shared<Material>::Make("Sprite", DrawHollow());
  });
  Resources::Register<Material>("Icons/Medals/FailedStamp", [](const std::string&) {
    return Shared<Material>::Make("Sprite", DrawStamp());
  });
}
