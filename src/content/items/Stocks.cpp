// Stocks for the middle of a receiver's rear end. Those that slide are modelled pushed in.
#include "content/items/Item.h"

using enum Finish;

namespace {

// What joins a stock to the weapon: a plate against its end, and a tube behind it.
Part& AddTube(Model& model, float length, float radius = 14.5f) {
  // The length is measured from the receiver's end backwards. The plate reaches 4 past that end,
  // into the receiver, so that no gap shows.
  Part& tube = model.Add("Tube");
  tube[Anodised].Bar({{-15, -20, 6}, {15, -20, 6}, {16, 14, 8}, {-16, 14, 8}}, -7, 4, {1.4f, 1.8f, 3});
  // The outline starts and ends on the axis, which makes the tube solid. The step of 3.4 between
  // -21 and -12 is a collar.
  tube[Anodised].Turned({{-length, 0},
                         {-length, radius, 2},
                         {-22, radius, 0.6f},
                         {-21, radius + 3.4f, 0.6f},
                         {-12, radius + 3.4f, 0.6f},
                         {-5, radius, 1},
                         {-5, 0}},
                        0, 0, 36);
  // A keel under the tube. It overlaps the tube by 4 and reaches 3.6 below it.
  tube[Anodised].Plate(Box(-length + 4, -radius - 3.6f, -20, -radius + 4, 2), -4, 4, {1, 1.2f, 2});
  // Adjustment holes 24 apart, counted from the rear: -160, -136, -112, -88 and -64 for a length
  // of 176. They start 0.1 below the keel, so that the dark discs are not lost in its surface.
  for (int i = 0; i < 5; ++i)
    tube[Bore].Sheet(Circle(-length + 16 + 24 * static_cast<float>(i), 0, 2.6f), -radius - 3.7f, -radius,
                     {0.05f, 0.05f, 1});
  return tube;
}

// The part moves backwards by way when drawn out. That must stay less than the tube behind the
// housing's front: for the carbine the front goes from -42 to -126, and the tube ends at -176, so
// 50 still overlap.
Part& AddSliding(Model& model, float way) {
  Part& stock = model.Add("Z_Stock");
  stock.movement = {.way = {-way, 0, 0}};
  return stock;
}

// The pad starts 4 inside the stock, so back is the stock's rear face and not that of the pad. For
// back -184, top 20 and bottom -109 the pad reaches from -180 to -194, and its rearmost point is
// halfway up, at -44.5, with a wide curve.
void AddPad(Part& stock, float back, float top, float bottom, float halfWidth) {
  stock[Rubber].Plate({{back + 4, top - 1, 3},
                       {back - 7, top - 3, 5},
                       {back - 10, (top + bottom) / 2, 90},
                       {back - 6, bottom + 2, 5},
                       {back + 4, bottom + 1, 3}},
                      -halfWidth, halfWidth, {3, 5, 3});
}

// A housing around the tube that a lever below sets free.
void AddHousing(Part& stock, Finish finish, float from, float to, float radius) {
  // Two equal sections make it straight. It goes 5 deeper below than above, to take in the keel:
  // that ends at -18.1, and the slimmest housing, with radius 18, reaches -23. The radius must
  // exceed the tube's 14.5.
  stock[finish].Body({{from, radius, -radius - 5, radius, 2.8f}, {to, radius, -radius - 5, radius, 2.8f}}, 2,
                     32);
}

void AddCarbine(Model& model) {
  AddTube(model, 176);
  // What follows goes on the sliding part, so that housing, butt, lever and pad move together and
  // the tube stays behind.
  Part& stock = AddSliding(model, 84);
  AddHousing(stock, Polymer, -182, -42, 19.5f);
  stock[Polymer].Plate({{-44, -16, 6},
                        {-84, -22, 12},
                        {-150, -74, 30},
                        {-164, -108, 6},
                        {-184, -108, 6},
                        {-186, 18, 8},
                        {-170, 19, 6},
                        {-160, -10, 8}},
                       -12, 12, {3, 4, 3},
                       {{{-116, -30, 8}, {-160, -30, 8}, {-164, -66, 10}, {-152, -62, 12}}});
  stock[Polymer].Plate({{-70, -26, 3}, {-110, -29, 3}, {-106, -36, 5}, {-76, -33, 5}}, -7, 7, {1.6f, 2, 2});
  AddPad(stock, -184, 20, -109, 17);
}

// Fixed: the part has no movement, and the short tube disappears inside the body.
void AddBattleRifle(Model& model) {
  AddTube(model, 120);
  Part& stock = model.Add("Stock");
  stock[Polymer].Plate({{-14, 20, 6},
                        {-16, -22, 6},
                        {-96, -26, 20},
                        {-150, -46, 20},
                        {-162, -104, 8},
                        {-226, -106, 8},
                        {-228, 22, 8}},
                       -19, 19, {5, 7, 4},
                       {{{-120, -14, 10}, {-190, -14, 10}, {-194, -60, 12}, {-168, -62, 14}}});
  // A cheek piece that stands out by 2 on both sides, as the body is 19 wide to a side and this is
  // 21.
  stock[Polymer].Plate({{-62, 2, 6}, {-190, 2, 6}, {-186, 21, 9}, {-72, 20, 9}}, -21, 21, {7, 8, 4});
  for (const float at : {-84.0f, -168.0f}) stock[Steel].OnRight(Circle(at, 10, 8), 18.6f, 7, {1.2f, 1.4f, 2});
  // A metal plate between body and pad. It starts inside the body, which ends near -228, and the
  // pad in turn starts inside it, at -235.
  stock[Anodised].Plate(Box(-240, -102, -226, 18, 4), -16, 16, {1.8f, 2, 2});
  AddPad(stock, -239, 24, -112, 19);
}

// One piece with a hole for the thumb and a cheek rest.
void AddTarget(Model& model) {
  // Fixed like the battle rifle's, but with a block at the receiver instead of a tube.
  Part& stock = model.Add("Stock");
  stock[Polymer].Bar({{-17, -24, 5}, {17, -24, 5}, {17, 18, 8}, {-17, 18, 8}}, -16, 4, {1.8f, 2.4f, 3});
  stock[Polymer].Plate({{-8, 18, 6},
                        {-8, -22, 6},
                        {-60, -26, 20},
                        {-110, -92, 16},
                        {-132, -112, 10},
                        {-246, -112, 8},
                        {-248, 16, 8},
                        {-210, 34, 14},
                        {-90, 32, 16},
                        {-50, 18, 20}},
                       -16, 16, {5, 7, 4},
                       {{{-74, 0, 12}, {-206, 4, 14}, {-212, -52, 14}, {-150, -78, 16}, {-116, -66, 16}}});
  AddPad(stock, -246, 18, -113, 17);
  // Modelled at its lowest. Raised by 20, its lower edge comes to 30 to 32, still about 2 below
  // the top of the stock, so no gap opens. It is 2.5 wider to a side than the stock and so
  // straddles it.
  Part& cheek = model.Add("Cheek");
  cheek.movement = {.way = {0, 20, 0}};
  cheek[Olive].Plate({{-98, 10, 5}, {-204, 12, 5}, {-200, 38, 10}, {-106, 36, 12}}, -18.5f, 18.5f, {6, 9, 4});
}

// Folds to the side, is drawn out, and has a cheek piece that goes up in steps.
void AddAdvancedFolding(Model& model) {
  // The joint stays on the weapon, the arm turns on it, and butt and cheek hang on the arm.
  Part& joint = model.Add("Joint");
  joint[Anodised].Bar({{-16, -20, 5}, {16, -20, 5}, {16, 16, 6}, {-16, 16, 6}}, -10, 4, {1.6f, 2, 3});
  constexpr float Hinge = 19;  // so far out that it folds clear of receivers
  joint[Anodised].Sheet({{-10, 8, 2}, {2, 8, 2}, {2, 17, 4}, {-9, Hinge + 5, 4}, {-14, Hinge + 5, 4}}, -14,
                        10, {1.2f, 1.5f, 3});
  // The pivot is given in the same coordinates as the shapes, which are drawn unfolded. The pin
  // below therefore repeats -14 and Hinge.
  Part& arm = model.Add("Z_Hinge", {-14, 0, Hinge});
  // Not quite half a turn. The rear end of the butt, at -190, swings to roughly 160 in front.
  arm.movement = {.turn = {0, 172, 0}};
  // Longer than both leaves by at least 3 above and below, so that its ends show.
  arm[Steel].Sheet(Circle(-14, Hinge, 4.6f), -18, 14, {1, 1.2f, 2});
  arm[Anodised].Sheet({{-12, 8, 2}, {-12, Hinge + 4, 4}, {-18, Hinge + 4, 5}, {-30, 8, 4}}, -15, 11,
                      {1.2f, 1.5f, 3});
  arm[Anodised].Plate({{-10, -17, 3}, {-10, 13, 3}, {-140, 13, 6}, {-140, -17, 6}}, -12, 12, {3, 4, 3},
                      {{{-40, -8, 4}, {-40, 5, 4}, {-120, 5, 4}, {-120, -8, 4}}});
  // A child of the arm, so it folds along with it and is drawn out in the arm's direction, folded
  // or not. It does not turn itself, so its own pivot can stay at zero.
  Part& butt = model.Add("Butt", {0, 0, 0}, "Z_Hinge");
  butt.movement = {.way = {-56, 0, 0}};
  // Guide rods inside the arm. Drawn out by 56, their front ends go from -60 to -116, and the arm
  // ends at -140, so 24 remain in it.
  for (const float side : {-1.0f, 1.0f})
    butt[Steel].Turned({{-190, 0}, {-190, 4, 1}, {-60, 4, 1}, {-60, 0}}, -2, side * 7, 16);
  butt[Polymer].Plate({{-142, 18, 6}, {-142, -24, 8}, {-160, -104, 8}, {-188, -106, 8}, {-190, 18, 8}}, -14,
                      14, {4, 5, 4}, {{{-156, -20, 6}, {-176, -20, 6}, {-176, -74, 6}, {-168, -74, 6}}});
  AddPad(butt, -189, 20, -108, 16);
  // Hangs on the arm and not on the butt, so that it stays in place when the butt is drawn out.
  Part& cheek = model.Add("Cheek", {0, 0, 0}, "Z_Hinge");
  // Raised, its lower edge reaches 11.5, just under the arm's top at 13, so it still grips the
  // arm.
  cheek.movement = {.way = {0, 10.5f, 0}};
  cheek[Polymer].Plate({{-66, 1, 4}, {-138, 1, 4}, {-135, 17, 8}, {-71, 16, 9}}, -15, 15, {4, 7, 4});
}

// Folds to the side, and is drawn out.
void AddPistolStock(Model& model, float halfWidth) {
  // Rounding shared by joint, arm and butt, so that their edges run on when unfolded.
  constexpr Edge Round{3.6f, 4.5f, 4};
  // Leans as the grip does.
  model.Add("Joint")[Polymer].Plate({{17, 24, 5}, {-1, -24, 5}, {-14, -25, 5}, {-14, 23, 5}}, -halfWidth,
                                    halfWidth, Round);
  // The hinge moves outwards with the width: it lies 2 beyond the side, at 13 for a half width of
  // 11 and at 11 for one of 9.
  Part& arm = model.Add("Z_Hinge", {-16, 0, halfWidth + 2});
  arm.movement = {.turn = {0, 174, 0}};
  arm[Steel].Sheet(Circle(-16, halfWidth + 2, 4), -20, 18, {0.9f, 1, 2});
  arm[Polymer].Plate({{-17, 22, 5}, {-17, -25, 5}, {-118, -36, 8}, {-120, 7, 8}}, -halfWidth, halfWidth,
                     Round, {{{-32, 8, 7}, {-106, -2, 7}, {-106, -24, 7}, {-32, -14, 7}}});
  Part& butt = model.Add("Butt", {0, 0, 0}, "Z_Hinge");
  // The rods' front ends go from -64 to -110, and the arm ends near -118, so about 8 stay inside.
  // A longer way needs longer rods.
  butt.movement = {.way = {-46, 0, 0}};
  for (const float height : {-1.0f, -30.0f})
    butt[Steel].Turned({{-150, 0}, {-150, 3.2f, 1}, {-64, 3.2f, 1}, {-64, 0}}, height, 0, 14);
  // Its front edge follows the slant of the arm's end at a distance of 3.
  butt[Polymer].Plate({{-123, 7, 6},
                       {-121, -37, 8},
                       {-150, -46, 30},
                       {-176, -78, 8},
                       {-194, -78, 8},
                       {-196, 24, 8},
                       {-176, 24, 8},
                       {-150, 6, 20}},
                      -halfWidth, halfWidth, Round);
  // The pad keeps its width of 14 to a side, whichever pistol the stock is for.
  AddPad(butt, -194, 26, -80, 14);
}

// In the place of a wooden stock, for weapons that have no grip without it.
void AddGrip(Model& model, float drop) {
  // A larger drop lengthens the neck: the top section stays at -18 while the lower ones go down.
  // With a drop of 6 they lie at -40, -76 and -114.
  Part& grip = model.Add("Grip");
  grip[Polymer].Plate({{6, 14, 4}, {6, -24, 4}, {-60, -30, 10}, {-64, 8, 8}, {-30, 16, 10}}, -15, 15,
                      {3.4f, 4.5f, 4});
  grip[Polymer].Stand({{-18, -14, -50, 14.4f, 3},
                       {-34 - drop, -20, -56, 15, 2.7f},
                       {-70 - drop, -34, -70, 15.4f, 2.5f},
                       {-108 - drop, -48, -86, 16, 2.7f}},
                      4, 28);
  for (int i = 0; i < 5; ++i) {
    // Ridges 10 apart that follow the lean of the grip. The drop cancels out in x, so the last one
    // is at -53.2 with any drop, and at a height of -86 without one.
    const float y = -46 - drop - 10 * static_cast<float>(i), x = -38 + 0.38f * (y + 46 + drop);
    grip[Polymer].OnSides(Box(x - 12, y - 2, x + 12, y + 2, 1.8f), 14.8f, 1.2f, {1, 1.1f, 2});
  }
}

// The drop reaches the grip alone; tube, butt and pad stay where they are.
void AddGripMount(Model& model, float drop) {
  AddGrip(model, drop);
  Part& stock = model.Add("Stock");
  // Starts at -60, inside the rear of the grip's upper block, so that the two join.
  stock[Anodised].Turned({{-212, 0}, {-212, 13, 2}, {-60, 13, 1}, {-60, 0}}, -6, 0, 32);
  stock[Polymer].Plate({{-150, 8, 6}, {-150, -22, 8}, {-196, -100, 8}, {-222, -102, 8}, {-224, 12, 8}}, -12,
                       12, {3.6f, 4.5f, 4},
                       {{{-180, -26, 6}, {-208, -26, 6}, {-208, -70, 6}, {-200, -70, 6}}});
  AddPad(stock, -222, 14, -104, 16);
}

// Closes a stamped receiver, or takes the blows of large cartridges.
void AddBlock(Model& model, Finish finish, float halfWidth, float low, float high) {
  // Reaches 5 forward into the receiver. Low and high are heights, so low is negative below the
  // middle of the tube.
  model.Add("Block")[finish].Bar(
      {{-halfWidth, low, 3}, {halfWidth, low, 3}, {halfWidth, high, 5}, {-halfWidth, high, 5}}, -13, 5,
      {1.6f, 2, 3});
}

// The same behind other receivers.
std::vector<Item::Variant> Elsewhere(void (*stock)(Model&)) {
  // Puts an adapter in front of a stock builder. Both are captured by value, because the returned
  // builders run long after this call has ended and references would dangle.
  const auto with = [stock](auto add) {
    return [=](Model& model) {
      add(model);
      stock(model);
    };
  };
  // Each entry pairs a suffix with an adapter: a block where the receiver needs closing, a grip
  // where the weapon has none. The drops 0 and 6 are those of the two stock mounts in the table,
  // so keep them equal.
  return {{"_AK47", with([](Model& m) { AddBlock(m, Blued, 16.5f, -27, 22); })},
          {"_M870", with([](Model& m) { AddGrip(m, 0); })},
          {"_Sten", with([](Model& m) { AddGrip(m, 6); })},
          {"Large", with([](Model& m) { AddBlock(m, Anodised, 19, -24, 19); })}};
}

// A template argument below, so that each kind is a plain function, which Elsewhere and the table
// can take.
enum class Pro { Socom, Hammer, Skeleton };

template <Pro kind>
void AddPro(Model& model) {
  AddTube(model, 180);
  // The housings start at -46 or -60, so at full length they reach -134 or -148, and at least 32
  // of the tube, which ends at -180, stays covered.
  Part& stock = AddSliding(model, 88);
  // Half the width of the butt. The skeleton's frame is narrower, at 7, and uses this for its pad
  // alone.
  const float wide = kind == Pro::Hammer ? 17 : 13;
  if (kind == Pro::Skeleton) {
    AddHousing(stock, Anodised, -186, -60, 18);
    stock[Anodised].Plate(
        {{-62, -14, 4}, {-180, -106, 8}, {-192, -106, 6}, {-192, 18, 6}, {-176, 18, 6}, {-176, -10, 4}}, -7,
        7, {2, 2.6f, 3}, {{{-98, -26, 6}, {-178, -26, 6}, {-178, -88, 8}}});
  } else {
    // Wider butts get wider housings: 23 for the Hammer, 19 for the Socom.
    AddHousing(stock, Polymer, -188, -46, wide + 6);
    stock[Polymer].Plate({{-48, -18, 6},
                          {-100, -30, 16},
                          {-136, -50, 14},
                          {-168, -110, 8},
                          {-190, -110, 8},
                          {-192, 20, 8},
                          {-168, 20, 8}},
                         -wide, wide, {4, 5, 4},
                         {{{-132, -30, 6}, {-172, -30, 6}, {-174, -84, 8}, {-168, -86, 8}}});
  }
  if (kind == Pro::Hammer) {
    // One tube on either side, with its axis inside the housing's side, so it bulges out to 30.5.
    // It is on the sliding part and moves with it.
    for (const float side : {-1.0f, 1.0f})  // keeps batteries dry
      stock[Polymer].Turned({{-170, 0}, {-170, 9.5f, 2}, {-62, 9.5f, 2}, {-62, 0}}, -12, side * 21, 28);
  }
  AddPad(stock, -191, 22, -112, wide + 3);
}

using enum Handled;

// The pairs in braces give an action and the part it moves. Those part names must match the ones
// the builders pass to Add, so rename both together.
const Item Rows[] = {
    {"PistolStock",
     [](Model& m) { AddPistolStock(m, 11); },
     AsPistolStock,
     {{"Fold", "Z_Hinge"}, {"Extend", "Butt"}},
     .variants = {{"Small", [](Model& m) { AddPistolStock(m, 9); }}}},
    {"ARStock", AddCarbine, AsSlidingStock, .variants = Elsewhere(AddCarbine)},
    {"BRStock", AddBattleRifle, .variants = Elsewhere(AddBattleRifle)},
    {"SL8Stock", AddTarget, AsCheekPiece},
    {"AdvancedFolding",
     AddAdvancedFolding,
     AsAdvancedStock,
     {{"Fold", "Z_Hinge"}, {"Extend", "Butt"}, {"Raise", "Cheek"}}},
    {"M870StockMount", [](Model& m) { AddGripMount(m, 0); }},
    {"StenStockMount", [](Model& m) { AddGripMount(m, 6); }},
    {"PRO_SOCOM_Stock", AddPro<Pro::Socom>, AsSlidingStock, .variants = Elsewhere(AddPro<Pro::Socom>)},
    {"PRO_Hammer_Stock", AddPro<Pro::Hammer>, AsSlidingStock, .variants = Elsewhere(AddPro<Pro::Hammer>)},
    {"PRO_Skeleton_Stock", AddPro<Pro::Skeleton>, AsSlidingStock,
     .variants = Elsewhere(AddPro<Pro::Skeleton>)},
};

}  // namespace

// Elsewhere runs while Rows is being initialised at program start, so initialisers of globals in
// other files must not call this.
std::span<const Item> ItemTables::Stocks() { return Rows; }
