#include "content/pictures/RankBadges.h"

#include <charconv>

#include "content/pictures/Canvas.h"
#include "engine/render/Material.h"
#include "engine/resources/Resources.h"

namespace {

constexpr Colour Brass{0.87f, 0.66f, 0.28f, 1}, Cream{0.97f, 0.94f, 0.86f, 1};

struct Insignia {
  Colour ground;
  bool isRound = false;
  int stars = 0, chevrons = 0, bars = 0;  // from top to bottom
};

Insignia InsigniaOf(int rank) {
  if (rank >= 30) return {{0.12f, 0.1f, 0.14f, 1}, true, rank - 29};  // generals
  if (rank >= 22)
    return {{0.13f, 0.24f, 0.45f, 1}, true, (rank - 22) / 4, 0, (rank - 22) % 4 + 1};  // officers
  constexpr Colour Grounds[] = {{0.24f, 0.33f, 0.42f, 1}, {0.16f, 0.36f, 0.26f, 1}, {0.48f, 0.15f, 0.14f, 1}};
  constexpr struct {
    int chevrons, bars;
  } Steps[] = {{0, 1}, {1, 0}, {2, 0}, {3, 0}, {1, 1}, {2, 1}, {3, 1}};
  const int grade = (rank - 1) / 7, step = (rank - 1) % 7;
  return {Grounds[grade], false, grade, Steps[step].chevrons, Steps[step].bars};
}

float Shield(Vector2 point) {
  const float across = std::abs(point.x);
  return std::min({0.84f - across, 0.94f - point.y, (point.y + 0.96f - 0.5f * across) * 0.9f});
}

Shared<Texture> DrawBadge(int rank) {
  const Insignia insignia = InsigniaOf(rank);
  Canvas canvas(128);
  const Canvas::Shape plate = insignia.isRound ? Canvas::Disc({0, 0}, 0.96f) : Canvas::Shape(Shield);
  canvas.Fill(plate, Brass);
  canvas.Fill(plate, insignia.ground, 0.09f);

  constexpr float Star = 0.44f, Chevron = 0.25f, Bar = 0.22f;  // heights of the rows
  const int starRows = insignia.stars > 3 ? 2 : insignia.stars > 0;
  const auto heightOf = [](int rows, float height) { return static_cast<float>(rows) * height; };
  float y =
      (heightOf(starRows, Star) + heightOf(insignia.chevrons, Chevron) + heightOf(insignia.bars, Bar)) / 2;
  if (insignia.chevrons > 0) y += 0.08f;  // their wings hang down
  for (int row = 0, left = insignia.stars; row < starRows; ++row, y -= Star) {
    const int count = row + 1 < starRows ? left / 2 : left;
    for (int i = 0; i < count; ++i) {
      const float x = (static_cast<float>(i) - static_cast<float>(count - 1) / 2) * Star;
      canvas.Fill(Canvas::Star({x, y - Star / 2}, 0.24f), Brass);
    }
    left -= count;
  }
  for (int i = 0; i < insignia.chevrons; ++i, y -= Chevron) {
    canvas.Fill(Canvas::Chevron({0, y - Chevron / 2}, {1.1f, 0.42f}, 0.15f), Cream);
  }
  for (int i = 0; i < insignia.bars; ++i, y -= Bar) {
    canvas.Fill(Canvas::Box({0, y - Bar / 2}, {0.85f, 0.12f}), Cream);
  }
  return canvas.ToTexture();
}

}  // namespace

void RankBadges::Register() {
  static const std::string start = "Icons/RankIcons/Rank_";
  Resources::Register<Texture>(start + "*", [](const std::string& path) -> Shared<Texture> {
    int rank = 0;
    std::from_chars(path.data() + start.size(), path.data() + path.size(), rank);
    return rank >= 1 && rank <= 34 ? DrawBadge(rank) : nullptr;
  });
  for (const char* const name : {"Material", "Material_Next"}) {
    Resources::Register<Material>(start + name, [](const std::string&) {
      return Shared<Material>::Make("Sprite", Resources::Load<Texture>(start + "1"));
    });
  }
}
