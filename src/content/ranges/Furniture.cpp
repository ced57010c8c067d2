/*
 * Puts together houses, barriers, piles and shooting stands from boxes that it adds to a Ground,
 * relative to the origin and turn last set by PutAt, so callers set these first. What is added
 * with Add is solid and blocks lines and ways; what comes from AddDetail is only seen. Front goes
 * through its storeys bay by bay and also registers places for targets in the openings, and House
 * builds on Front with a body, a roof and trim. Where a shape is too fine to block things piece by
 * piece, unseen solid boxes stand in for visible details.
 */
#include "content/ranges/Furniture.h"

#include <algorithm>
#include <cmath>

using enum Finish;

namespace {

constexpr float Thick = 0.25f;                                // of walls
constexpr float Sill = 0.9f, Lintel = 2.25f, Opening = 1.7f;  // of windows and doors
constexpr float Step = 0.4f;  // to stand on, so that more than a head shows in a window

// A bay is either one slab or an opening framed by two piers and a lintel. Each pier is (2.6 -
// 1.7) / 2 = 0.45 m wide and centred 1.075 m from the middle, so it ends exactly at the bay's
// edge, where the next bay begins. Whatever is neither '.' nor 'W' is built as a door.
void AddBay(Ground& ground, Finish finish, char kind, float middle, float floor) {
  using namespace Furniture;
  if (kind == '.') return ground.Add(finish, {middle, floor + Storey / 2, 0}, {Bay, Storey, Thick});
  constexpr float Pier = (Bay - Opening) / 2;
  for (const float side : {-1.0f, 1.0f}) {
    ground.Add(finish, {middle + side * (Opening + Pier) / 2, floor + Storey / 2, 0}, {Pier, Storey, Thick});
  }
  ground.Add(finish, {middle, floor + (Lintel + Storey) / 2, 0}, {Opening, Storey - Lintel, Thick});
  ground.AddDetail(Timber, {middle, floor + Lintel, -0.04f}, {Opening + 0.2f, 0.14f, Thick});
  if (kind == 'W') {
    ground.Add(finish, {middle, floor + Sill / 2, 0}, {Opening, Sill, Thick});
    ground.AddDetail(Timber, {middle, floor + Sill, -0.06f}, {Opening + 0.2f, 0.07f, Thick + 0.08f});
    // The top of this solid step is the height of the window's place below, so the two must change
    // together: a foot at floor level would be inside the step, and somebody 1.8 m tall on it
    // still ends at 2.2 m, just under the lintel.
    ground.Add(Timber, {middle, floor + Step / 2, 0.6f}, {Opening, Step, 0.8f});
  }
  ground.AddOpening({middle, kind == 'W' ? floor + Step : floor, 0.6f});
}

// What the weather does to a bay of a wall.
void AddDirt(Ground& ground, Finish finish, char kind, float middle, float floor) {
  using namespace Furniture;
  // The wall's face is at -0.125, and these flat sheets lie 12 mm before it, since in the same
  // plane the two would flicker.
  constexpr float Before = Thick / 2 + 0.012f, Splash = 0.8f, Run = 0.75f, UnderEaves = 0.5f;
  const auto add = [&](float high, Vector2 size, Ground::Shape shape) {
    ground.AddDetail(finish, {middle, floor + high, -Before}, {size.x, size.y, 0}, shape);
  };
  // At the ground the splashes already cover the lowest 0.8 m, so the streaks below a sill are
  // left to the upper storeys. The dark edge at the top is added to every bay, doors included.
  if (floor == 0 && kind != 'D') add(Splash / 2, {Bay, Splash}, Ground::Shape::Splashes);
  if (floor > 0 && kind == 'W') add(Sill - Run / 2, {Opening, Run}, Ground::Shape::Streaks);
  add(Storey - UnderEaves / 2, {Bay, UnderEaves}, Ground::Shape::Streaks);
}

// Folded open beside every window.
void AddShutters(Ground& ground, Finish finish, std::initializer_list<std::string_view> storeys) {
  // A leaf reaches from 0.87 to 1.25 m from the middle of its bay, and the bay ends at 1.3, so the
  // shutters of neighbouring windows keep 0.1 m between them.
  constexpr float Wide = 0.38f, High = Lintel - Sill;
  float floor = 0;
  for (const std::string_view storey : storeys) {
    float bay = Furniture::Bay / 2;
    for (const char kind : storey) {
      for (const float side : {-1.0f, 1.0f}) {
        const Vector3 middle(bay + side * (Opening + Wide + 0.04f) / 2, floor + Sill + High / 2, -0.15f);
        if (kind == 'W') ground.AddDetail(finish, middle, {Wide, High, 0.05f});
      }
      bay += Furniture::Bay;
    }
    floor += Furniture::Storey;
  }
}

// With their shutters closed, since nobody stands behind them.
void AddSideWindows(Ground& ground, Finish finish, Vector2 size, size_t storeys) {
  // Here size is the house's width and depth. Each side wall gets two windows per storey, about a
  // quarter of the depth from either end; at 6 m deep their middles are at 1.62 and 4.38 m. The
  // leaves reach 5 mm into the wall, so that no gap shows behind them.
  constexpr float Leaf = 0.42f, High = 1.3f;
  for (size_t storey = 0; storey < storeys; ++storey) {
    const float middle = Furniture::Storey * static_cast<float>(storey) + (Sill + Lintel) / 2;
    for (const float away : {0.27f * size.y, 0.73f * size.y}) {
      for (const float x : {-0.02f, size.x + 0.02f}) {
        for (const float side : {-0.5f, 0.5f}) {
          ground.AddDetail(finish, {x, middle, away + side * (Leaf + 0.03f)}, {0.05f, High, Leaf});
        }
        ground.AddDetail(Timber, {x, middle - High / 2 - 0.04f, away}, {0.16f, 0.08f, 2 * Leaf + 0.2f});
      }
    }
  }
}

// What divides a plain wall: a foot of stone, a band below each storey, corners, and the frames of windows.
void AddTrim(Ground& ground, Finish finish, std::initializer_list<std::string_view> storeys) {
  using namespace Furniture;
  // Here before counts metres out from the wall's face. Bands and foot lie at 0.03 and corners at
  // 0.02, so that where they cross the bands win cleanly. The window frames have -0.06, which sets
  // them back inside the opening.
  constexpr float Corner = 0.32f, Foot = 0.55f, Frame = 0.07f;
  const float wide = Bay * static_cast<float>(storeys.begin()->size());
  const float high = Storey * static_cast<float>(storeys.size());
  const auto add = [&](Finish of, Vector2 middle, Vector2 size, float before) {
    ground.AddDetail(of, {middle.x, middle.y, -Thick / 2 - before}, {size.x, size.y, 0}, Ground::Shape::Face);
  };
  float floor = 0;
  for (const std::string_view storey : storeys) {
    if (floor > 0) add(finish, {wide / 2, floor + 0.1f}, {wide, 0.18f}, 0.03f);
    float bay = Bay / 2;
    for (const char kind : storey) {
      if (floor == 0 && kind != 'D') add(Cobbles, {bay, Foot / 2}, {Bay, Foot}, 0.03f);
      for (const float side : {-1.0f, 1.0f}) {
        const Vector2 middle(bay + side * (Opening - Frame) / 2, floor + (Sill + Lintel) / 2);
        if (kind == 'W') add(WhitePaint, middle, {Frame, Lintel - Sill}, -0.06f);
      }
      bay += Bay;
    }
    floor += Storey;
  }
  for (const float x : {Corner / 2, wide - Corner / 2}) add(finish, {x, high / 2}, {Corner, high}, 0.02f);
  add(finish, {wide / 2, high - 0.1f}, {wide, 0.3f}, 0.03f);  // below the eaves
}

}  // namespace

void Furniture::Front(Ground& ground, Finish finish, std::initializer_list<std::string_view> storeys,
                      Finish onTop) {
  // The first storey gives the width for the whole front, so there must be at least one, and all
  // need the same number of bays.
  const float wide = Bay * static_cast<float>(storeys.begin()->size()), middle = wide / 2;
  const float high = Storey * static_cast<float>(storeys.size());
  float floor = 0;
  for (const std::string_view storey : storeys) {
    float bay = Bay / 2;
    for (const char kind : storey) {
      AddBay(ground, finish, kind, bay, floor);
      AddDirt(ground, finish, kind, bay, floor);
      constexpr int LitFrom = 5;  // so many windows, in the order in which they are built
      // AddBay has just added this window's place, so it is counted too. Doors count as well, as
      // does every place added to the ground before: on an empty ground the second opening is lit,
      // then the seventh, if these are windows. A new opening earlier in a range therefore moves
      // the lights in all later houses.
      if (kind == 'W' && ground.Places().size() % LitFrom == 2) {
        // This panel ends at 2.515 m, just before the dark back of the room, which begins at 2.525
        // and would otherwise hide it.
        ground.AddDetail(finish, {bay, floor + Storey / 2, Deep - Thick - 0.06f},
                         {Bay - 0.3f, Storey - 0.3f, 0.05f}, Ground::Shape::LitRoom);
      }
      bay += Bay;
    }
    // The slab's top is level with the upper floor, so targets there have something under their
    // feet. The ground floor needs none.
    if (floor > 0) ground.Add(Timber, {middle, floor - 0.09f, Deep / 2}, {wide - Thick, 0.18f, Deep - Thick});
    floor += Storey;
  }
  for (const float side : {Thick / 2, wide - Thick / 2}) {
    ground.Add(finish, {side, high / 2, Deep / 2}, {Thick, high, Deep - Thick});
  }
  ground.Add(finish, {middle, high / 2, Deep}, {wide, high, Thick});
  ground.AddDetail(finish, {middle, high / 2, Deep - Thick}, {wide - 2 * Thick, high, 0.05f},
                   Ground::Shape::Room);
  ground.AddDetail(finish, {wide - Thick, high / 2, Deep / 2}, {0.05f, high, Deep - Thick},
                   Ground::Shape::Room);  // towards the sun
  ground.Add(onTop, {middle, high + 0.08f, Deep / 2}, {wide, 0.16f, Deep + Thick});
}

void Furniture::House(Ground& ground, Finish finish, std::initializer_list<std::string_view> storeys) {
  Front(ground, finish, storeys, finish);
  const float wide = Bay * static_cast<float>(storeys.begin()->size());
  // The 0.16 is the slab that Front lays on top; the roof starts above it.
  const float high = Storey * static_cast<float>(storeys.size()) + 0.16f;
  // Roofs run their ridge along the longer side, so the depth must stay behind the width even with
  // the overhang. Two bays are 5.2 m wide and give 4.6 m of depth, hence a roof of 5.9 by 5.8 m;
  // three bays reach the limit of 6 m.
  const float deep = std::min(wide - 0.6f, 6.0f);  // the ridge runs along the front
  constexpr float Over = 0.6f;                     // the roof reaches as far beyond the walls
  const float rise = 0.31f * (deep + 2 * Over);
  ground.Add(finish, {wide / 2, high / 2, (Deep + deep) / 2}, {wide, high, deep - Deep});
  ground.Add(Tiles, {wide / 2, high + rise / 2, deep / 2}, {wide + 0.7f, rise, deep + 2 * Over},
             Ground::Shape::Roof);
  // The roof climbs from its edge, 0.6 m outside the wall, so above the wall it already has some
  // height. By similar triangles, two bays have a rise of 1.80, a top of 1.76 and eaves of 1.76 *
  // 1.2 / 5.8 = 0.36 m. A plain box fills the walls up to there and the gables the rest, 4 cm
  // below the ridge so that they don't poke through.
  const float top = rise - 0.04f, eaves = top * 2 * Over / (deep + 2 * Over);  // of the walls below it
  ground.AddDetail(finish, {wide / 2, high + eaves / 2, deep / 2}, {wide, eaves, deep});
  ground.AddDetail(finish, {wide / 2, high + (eaves + top) / 2, deep / 2}, {wide, top - eaves, deep},
                   Ground::Shape::Gables);
  ground.Add(Bricks, {wide * 0.78f, high + rise - 0.2f, deep * 0.72f}, {0.6f, 1.7f, 0.5f});
  AddTrim(ground, finish == Stucco ? Plaster : Stucco, storeys);
  const Finish painted = finish == Stucco ? GreenShutter : GreyShutter;
  AddShutters(ground, painted, storeys);
  AddSideWindows(ground, painted, {wide, deep}, storeys.size());
}

void Furniture::Container(Ground& ground, Finish finish) {
  constexpr Vector3 Size{6.06f, 2.59f, 2.44f};
  ground.Add(finish, {0, Size.y / 2, 0}, Size, Ground::Shape::Container);
  // The places have the height of the container's top, so targets stand on it, nearer to its front
  // edge.
  for (const float x : {-1.9f, 0.0f, 1.9f}) ground.AddOpening({x, Size.y, -0.5f});  // on its roof
}

void Furniture::Barrier(Ground& ground) {
  // Two solid steps, 0.6 m deep up to 0.36 m and 0.28 m deep above, follow the slanted profile
  // closely enough for shots and walkers; only the detail is drawn.
  ground.Add(Concrete, {0, 0.18f, 0}, {2, 0.36f, 0.6f}, Ground::Shape::Unseen);
  ground.Add(Concrete, {0, 0.62f, 0}, {2, 0.52f, 0.28f}, Ground::Shape::Unseen);
  ground.AddDetail(Concrete, {0, 0.44f, 0}, {2, 0.88f, 0.6f}, Ground::Shape::Barrier);
}

void Furniture::Sandbags(Ground& ground, float wide, int rows, Vector3 middle) {
  constexpr Vector3 Bag{0.58f, 0.2f, 0.4f};
  constexpr float Sunk = 0.17f;  // each row into the one below it
  const float high = Sunk * static_cast<float>(rows);
  // One block stops everything, while the bags are only drawn. Its height counts 0.17 m for each
  // row, not the bag's full 0.2, because the rows sink into each other.
  ground.Add(Sacking, middle + Up * (high / 2), {wide, high, 0.42f}, Ground::Shape::Unseen);
  const float count = std::max(2.0f, std::round(wide / 0.52f));
  // A wall of 1.6 m gets 3 bags in a row, 0.44 m apart. Even rows begin a quarter of that distance
  // in and odd ones three quarters, so the joints are staggered and both ends look alike, each bag
  // sticking out about 4 cm beyond the block.
  const float apart = (wide - Bag.x / 2) / count;
  for (int row = 0; row < rows; ++row) {
    const float shift = row % 2 ? 0.75f : 0.25f;
    for (float i = 0; i < count; ++i) {
      const float x = (i + shift) * apart - wide / 2 + Bag.x / 4;
      const float y = Sunk * (static_cast<float>(row) + 0.5f);
      ground.AddDetail(Sacking, middle + Vector3(x, y, 0), Bag, Ground::Shape::Bag);
    }
  }
}

void Furniture::Crates(Ground& ground, int count) {
  // The third crate rests on the first two, so the order matters. There are four places, and count
  // must not exceed them.
  constexpr Vector3 Places[] = {
      {0, 0.45f, 0}, {1.05f, 0.45f, 0.15f}, {0.45f, 1.35f, 0.1f}, {-1.1f, 0.45f, 0.2f}};
  for (int i = 0; i < count; ++i) ground.Add(Timber, Places[i], One * 0.9f, Ground::Shape::Crate);
}

void Furniture::Drums(Ground& ground, Finish finish, int count) {
  // As with the crates, count may be three at most.
  constexpr Vector3 Places[] = {{0, 0.45f, 0}, {0.66f, 0.45f, 0.12f}, {0.3f, 0.45f, 0.68f}};
  for (int i = 0; i < count; ++i) {
    ground.Add(finish, Places[i], {0.6f, 0.9f, 0.6f}, Ground::Shape::Barrel);
  }
}

void Furniture::Tyres(Ground& ground) {
  constexpr Vector2 Piles[] = {{0, 0}, {0.75f, 0.1f}, {0.35f, 0.65f}};
  constexpr int Most = 4;
  // The piles are 4, 3 and 2 tyres high, each tyre 0.23 m above the last, which leaves 2 cm
  // between them.
  int high = Most;
  for (const Vector2& pile : Piles) {
    for (int i = 0; i < high; ++i) {
      const float y = 0.12f + 0.23f * static_cast<float>(i);
      ground.Add(Rubber, {pile.x, y, pile.y}, {0.68f, 0.21f, 0.68f}, Ground::Shape::Tyre);
    }
    --high;
  }
}

void Furniture::Flag(Ground& ground) {
  ground.Add(WhitePaint, {0, 3.5f, 0}, {0.08f, 7, 0.08f});
  ground.AddDetail(RedBoard, {0.65f, 6.5f, 0}, {1.2f, 0.8f, 0}, Ground::Shape::Flag);
}

void Furniture::Church(Ground& ground) {
  constexpr float High = 18, Half = 2.3f, Clock = High - 4.6f;
  ground.Add(Stucco, {0, High / 2, 0}, {2 * Half, High, 2 * Half});
  // The depth is 0.1 m less than the width, which makes x the longer side and so settles where the
  // ridge runs.
  ground.Add(Tiles, {0, High + 2.2f, 0}, {2 * Half + 0.6f, 4.4f, 2 * Half + 0.5f}, Ground::Shape::Roof);
  ground.AddDetail(Stucco, {0, High + 2, 0}, {2 * Half, 4, 2 * Half - 0.1f}, Ground::Shape::Gables);
  ground.AddDetail(Ink, {0, High - 2, -Half}, {1.1f, 1.9f, 0.06f});  // where the bell hangs
  // Rim, face and hands each come 4 cm further forward, so that none hides the next; the larger
  // dark disc shows as a rim of 0.1 m.
  ground.AddDetail(Ink, {0, Clock, -Half - 0.02f}, {1.9f, 1.9f, 0}, Ground::Shape::Disc);
  ground.AddDetail(WhitePaint, {0, Clock, -Half - 0.06f}, {1.7f, 1.7f, 0}, Ground::Shape::Disc);
  ground.AddDetail(Ink, {0, Clock + 0.28f, -Half - 0.1f}, {0.08f, 0.62f, 0.03f});
  ground.AddDetail(Ink, {0.2f, Clock, -Half - 0.1f}, {0.45f, 0.08f, 0.03f});
  ground.Add(Stucco, {8, 3, 0.5f}, {12, 6, 6});
  ground.Add(Tiles, {8, 7.6f, 0.5f}, {12.6f, 3.2f, 7}, Ground::Shape::Roof);
  ground.AddDetail(Stucco, {8, 7.4f, 0.5f}, {12, 2.8f, 5.9f}, Ground::Shape::Gables);
}

void Furniture::Fence(Ground& ground, float wide) {
  for (const float y : {0.45f, 0.95f}) ground.Add(Timber, {0, y, 0}, {wide, 0.12f, 0.05f});
  // Five posts, at each quarter of the width. The extra centimetre keeps the last one when the sum
  // is rounded upwards. The width must be above zero, or x would never advance.
  for (float x = -wide / 2; x <= wide / 2 + 0.01f; x += wide / 4) {
    ground.Add(Post, {x, 0.6f, 0.06f}, {0.1f, 1.2f, 0.08f});
  }
}

void Furniture::Mast(Ground& ground, Vector3 lamp) {
  // The lamp is given in the range's own coordinates, whatever origin was set before. The ground
  // is left at the mast's foot and unturned, so PutAt is needed before anything else is added.
  ground.PutAt(lamp);
  ground.Add(Iron, Zero, {0.7f, 0.4f, 0.5f}, Ground::Shape::Object);
  const float high = lamp.y + 0.25f;
  ground.PutAt({lamp.x, 0, lamp.z + 0.5f});
  ground.Add(Iron, {0, high / 2, 0}, {0.13f, high, 0.13f});
  ground.Add(Iron, {0, high - 0.03f, -0.3f}, {0.07f, 0.07f, 0.7f});
}

void Furniture::Stand(Ground& ground) {
  constexpr float Away = 1.7f, Behind = -0.38f;  // of who shoots there
  // The rounding holds for all that is added until it is changed, so it goes back to zero once the
  // parts near the eyes are done.
  ground.round = 0.008f;
  for (const float side : {-1.0f, 1.0f}) {
    ground.Add(Post, {side * 1.4f, 1.3f, Away}, {0.14f, 2.6f, 0.14f});
    // The table's top comes out at 0.985 m, the height of AmmunitionAt; move one and the other
    // must follow.
    ground.Add(Timber, {side * 1.1f, 0.96f, Away - 0.1f}, {0.66f, 0.05f, 0.46f});
    ground.Add(Timber, {side * 1.1f, 0.47f, Away - 0.1f}, {0.56f, 0.93f, 0.36f});
    ground.AddDetail(Post, {side * 1.4f, 1.3f, Behind}, {0.14f, 2.6f, 0.14f});
  }
  ground.Add(Timber, {0, 2.46f, Away}, {3.6f, 0.16f, 0.16f});
  ground.AddDetail(Timber, {0, 2.46f, Behind}, {3.6f, 0.16f, 0.16f});
  ground.round = 0;
  for (int i = -4; i <= 4; ++i) {
    ground.AddDetail(Timber, {0.42f * static_cast<float>(i), 2.58f, Away - 1}, {0.07f, 0.12f, 2.3f});
  }
  ground.Add(GreySheet, {0, 2.66f, Away - 1}, {3.7f, 0.04f, 2.5f});
}

void Furniture::Cover(Ground& ground) {
  ground.round = 0.008f;
  ground.Add(Timber, {-1.2f, 0.49f, 1.6f}, {0.9f, 0.98f, 0.6f});
  for (const float y : {0.16f, 0.82f}) ground.AddDetail(Timber, {-1.2f, y, 1.6f}, {0.94f, 0.09f, 0.64f});
  // Reset before the sandbags, which would otherwise take over the crate's rounded edges.
  ground.round = 0;
  Sandbags(ground, 1.6f, 5, {1.35f, 0, 1.55f});
  Sandbags(ground, 1.1f, 4, {-2.25f, 0, 1.6f});
}
