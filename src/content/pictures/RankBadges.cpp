/*
 * Draws a rank's badge from its number in the path. InsigniaOf turns the number into ground, shape
 * and counts of marks; MarksOf stacks these in rows and fits them to the plate; DrawBadge strikes
 * the relief. Register lets only ranks 1 to 34 through, which the tables below rely on.
 */
#include "content/pictures/RankBadges.h"

#include <charconv>

#include "content/reliefs/Emblems.h"
#include "engine/render/Material.h"
#include "engine/resources/Resources.h"

namespace {

struct Insignia {
  Vector3 ground;
  bool isRound = false;
  int stars = 0, chevrons = 0, bars = 0;  // from top to bottom
};

// Below 22 there are three grades of seven steps, and the grade is also the number of stars: rank
// 10 has grade 1 and step 2, so one star and two chevrons on green. Officers gain a star every
// four ranks and count bars between: rank 27 has one star and two bars. Generals have stars alone,
// from one at 30 to five at 34. A rank below 1 would reach outside the tables.
Insignia InsigniaOf(int rank) {
  if (rank >= 30) return {Enamels::Black, true, rank - 29};                               // generals
  if (rank >= 22) return {Enamels::Blue, true, (rank - 22) / 4, 0, (rank - 22) % 4 + 1};  // officers
  constexpr Vector3 Grounds[] = {{0.030f, 0.060f, 0.100f}, Enamels::Green, {0.16f, 0.012f, 0.012f}};
  constexpr struct {
    int chevrons, bars;
  } Steps[] = {{0, 1}, {1, 0}, {2, 0}, {3, 0}, {1, 1}, {2, 1}, {3, 1}};
  const int grade = (rank - 1) / 7, step = (rank - 1) % 7;
  return {Grounds[grade], false, grade, Steps[step].chevrons, Steps[step].bars};
}

// As large as the plate allows, around its middle.
Marks MarksOf(const Insignia& insignia) {
  constexpr float Star = 0.44f, Chevron = 0.25f, Wings = 0.16f, Bar = 0.21f;  // heights of the rows
  Marks marks;
  float wide = 0, high = 0;
  const auto add = [&](Canvas::Shape shape, float width) {
    marks.push_back({std::move(shape), Enamels::None, 1.3f});
    wide = std::max(wide, width);
  };
  // More than three stars take two rows with the smaller half on top: five become two above three.
  const int starRows = insignia.stars > 3 ? 2 : insignia.stars > 0;
  for (int row = 0, left = insignia.stars; row < starRows; ++row, high += Star) {
    const int count = row + 1 < starRows ? left / 2 : left;
    const float width = static_cast<float>(count) * Star;
    for (int i = 0; i < count; ++i) {
      const float x = (static_cast<float>(i) + 0.5f) * Star - width / 2;
      add(Canvas::Star({x, -high - Star / 2}, 0.25f), width);
    }
    left -= count;
  }
  for (int i = 0; i < insignia.chevrons; ++i, high += Chevron) {
    const float tip = -high - 0.08f, wing = tip - 0.2f;
    add(Canvas::Line({{-0.46f, wing}, {0, tip}, {0.46f, wing}}, 0.15f), 1.07f);
  }
  // A chevron's wings hang below its row. Within a stack they nest into the next one, but what
  // follows the last needs this room.
  if (insignia.chevrons > 0) high += Wings;
  for (int i = 0; i < insignia.bars; ++i, high += Bar) {
    const float y = -high - Bar / 2;
    add(Canvas::Stroke({-0.39f, y}, {0.39f, y}, 0.14f), 0.92f);
  }
  // On a round plate the diagonal of the marks counts, on a shield width and height by themselves.
  // Rank 10 is 1.07 wide and 0.44 + 2 * 0.25 + 0.16 = 1.10 high, so the height decides: 1.27 /
  // 1.10, about 1.15. The limit of 1.5 keeps a lone star from filling the plate. Each rank has at
  // least one mark, so neither divisor is 0.
  const float fitting =
      insignia.isRound ? 1.58f / std::hypot(wide, high) : std::min(1.24f / wide, 1.27f / high);
  const float scale = std::min(1.5f, fitting), middle = insignia.isRound ? 0 : 0.08f;
  // The rows were laid downwards from 0, so half their scaled height lifts them around the middle.
  return Emblems::Placed(std::move(marks), {0, middle + high / 2 * scale}, 0, scale);
}

Shared<Texture> DrawBadge(int rank) {
  constexpr int Side = 240;  // it is large at a promotion, and small above the menus
  const Insignia insignia = InsigniaOf(rank);
  return Relief{.ground = insignia.ground,
                .metal = insignia.isRound ? Metals::Gold : Metals::Brass,
                .marks = MarksOf(insignia),
                .plate = insignia.isRound ? Relief::Plate::Round : Relief::Plate::Shield}
      .Strike(Side);
}

}  // namespace

void RankBadges::Register() {
  static const std::string start = "Icons/RankIcons/Rank_";
  Resources::Register<Texture>(start + "*", [](const std::string& path) -> Shared<Texture> {
    int rank = 0;
    // Without digits the rank stays 0 and there is no badge.
    std::from_chars(path.data() + start.size(), path.data() + path.size(), rank);
    return rank >= 1 && rank <= 34 ? DrawBadge(rank) : nullptr;
  });
  for (const char* const name : {"Material", "Material_Next"}) {
    Resources::Register<Material>(start + name, [](const std::string&) {
      return Shared<Material>::Make("Sprite", Resources::Load<Texture>(start + "1"));
    });
  }
}
