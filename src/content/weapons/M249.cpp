// 1035 mm long, with a barrel of 465 mm. x = 0 is the back of the receiver. The belt comes from the left.
#include "content/weapons/Cartridge.h"
#include "content/weapons/Details.h"
#include "content/weapons/Furnishings.h"
#include "content/weapons/IronSights.h"
#include "content/weapons/RifleDetails.h"
#include "content/weapons/Tables.h"

using enum Finish;
using Details::On;

namespace {

// Millimetres, with x running to the muzzle, y up and z to the left, so the right side is negative
// z. The muzzle at 772 and the rubber pad's back at -264 give 1036, the stated length to within a
// millimetre. Side is half the receiver's width, Tray the height of its top, and the bore's axis
// is y = 0, z = 0.
constexpr float ReceiverEnd = 346, Muzzle = 772, Side = 20, Tray = 26;
// Height of the gas tube's axis. The regulator, the handguard's tube and collar and the bipod's
// hinge share it, so they move together when it changes.
constexpr float GasTube = -27;

// Builds the fixed receiver first, then the bolt and its handle as parts of their own, so that
// they can slide while the receiver stays.
void AddReceiver(Model& model) {
  Part& receiver = model.Add("Receiver");
  const Outline whole{{0, -34, 3}, {ReceiverEnd, -34, 3}, {ReceiverEnd, 20, 3}, {318, Tray, 2}, {0, Tray, 3}};
  const Outline port{{206, -27, 3}, {272, -27, 3}, {272, -9, 3}, {206, -9, 3}};
  // The receiver is two slabs of one outline: this thick one from z = -17 to 20, and a thin right
  // wall from -20 to -16.8 that alone has the port cut through. They overlap by 0.2, so no gap
  // shows at the joint, and each is rounded at its outer face only.
  receiver[Phosphated].Plate(whole, -Side + 3, Side, {1.2f, 1.4f, 2}, {}, Shape::Rounded::To);
  receiver[Phosphated].Plate(whole, -Side, -Side + 3.2f, {1.2f, 1.4f, 2}, {port}, Shape::Rounded::From);
  // A dark skin on the thick slab's face at z = -17, seen through the port. It takes the same
  // outline as the hole, so the two can't drift apart.
  receiver[Bore].OnRight(port, Side - 3, 0.05f, {0.02f, 0.02f, 1});
  // Centred at y = -18, the middle of the port's height from -27 to -9. It stands 2.2 out of the
  // dark skin, and its last 3 mm, from x = 272 to 275, go behind the wall.
  receiver[Blued].Turned({{264, 0}, {264, 7.6f, 0.6f}, {275, 7.6f}, {275, 0}}, -18, -11.6f,
                         12);  // the chamber
  receiver[Phosphated].OnSides({{14, 12, 2}, {176, 12, 2}, {176, 20, 2}, {14, 20, 2}}, Side, 1.2f,
                               {1.2f, 1.2f, 2});
  receiver[Phosphated].OnSides({{12, -30, 2}, {196, -30, 2}, {196, -23, 2}, {12, -23, 2}}, Side, 1.2f,
                               {1.2f, 1.2f, 2});
  for (const float x : {40.0f, 140.0f}) Details::Pin(receiver, Steel, {x, -12}, 2, Side);
  for (const Vector2& at : {Vector2(334, -26), {334, 12}}) Details::Pin(receiver, Steel, at, 2.8f, Side);
  // The slot must hold the handle over its whole way: the handle's plate spans 268 to 300 at rest
  // and 118 to 150 after sliding back 150, both inside 112 to 302.
  receiver[Bore].OnRight(Box(112, -2, 302, 3, 2), Side, 0.05f, {0.02f, 0.02f, 1});  // the handle's slot
  // The tray that the belt lies in, with a stop for the cartridges' tips.
  receiver[Phosphated].Sheet({{198, -24, 2}, {268, -24, 2}, {268, 25, 2}, {198, 25, 2}}, Tray - 2,
                             Tray + 0.8f, Crisp);
  receiver[Phosphated].Sheet(Box(264, -20, 268, 20, 1), Tray, Tray + 7, Crisp);
  // Begins where the tray's plate ends, at Tray + 0.8, and is 0.1 thick, so it lies on the plate
  // instead of sharing a face with it.
  receiver[Bore].Sheet(Box(206, -5, 262, 5, 2), Tray + 0.8f, Tray + 0.9f, {0.02f, 0.02f, 1});
  // A well on the left for magazines, for want of a belt.
  receiver[Phosphated].Bar({{Side - 2, -28, 2}, {Side + 9, -33, 2}, {Side + 9, -16, 2}, {Side - 2, -2, 3}},
                           204, 276, {1.2f, 1.4f, 2});

  Part& bolt = model.Add("Bolt");
  bolt.movement = {.way = {-150, 0, 0}};
  // A Bar's outline is given as z and y and drawn along x. The right face at z = -18.4 stands in
  // front of the dark skin at -17 yet stays inside the wall's outer face at -20, so the bolt shows
  // in the port and can slide behind the wall.
  bolt[Steel].Bar({{-18.4f, -26, 2}, {-4, -26, 2}, {-4, -10, 2}, {-18.4f, -10, 3}}, 200, 262, {1, 1.2f, 2});
  Part& handle = model.Add("ChargingHandle");
  // The handle copies the bolt's way, so a change to one carries over to the other. The bolt is
  // read here after another part was added, so this relies on Add leaving earlier references
  // valid.
  handle.movement = bolt.movement;
  handle[Blued].OnRight(Box(268, -4, 300, 5, 2), Side, 3, {0.8f, 0.8f, 2});
  handle[Polymer].Hose(
      {{{290, 0.5f, -Side}, 4.4f}, {{290, 0.5f, -34}, 4.6f}, {{289, -1, -43}, 6}, {{288, -3, -52}, 6.4f}},
      10);
}

// Builds the lid over the tray along with the rear sight mounted on it, and sets the model's eye
// from that sight. The lid hinges at its front end, x = 324, so its rear swings up.
void AddCover(Model& model) {
  Part& cover = model.Add("Cover", {324, 34, 0});
  cover.movement = {.turn = {-85, 0, 0}};
  // The underside steps up from 26.6 to 39 between x = 194 and 272 to make room for the belt. The
  // highest links reach 32.4 + 5.7 = 38.1, so raising the belt by more than 0.9 would push it into
  // the lid.
  cover[Phosphated].Plate({{96, Tray + 0.6f, 1},
                           {194, Tray + 0.6f, 1},
                           {194, 39, 1},
                           {272, 39, 1},
                           {272, Tray + 0.6f, 1},
                           {326, Tray + 0.6f, 4},
                           {332, 36, 5},
                           {322, 50, 6},
                           {300, 56, 8},
                           {120, 56, 5},
                           {96, 44, 5}},
                          -23, 23, {3, 4.5f, 2});
  for (const float z : {-15.5f, 15.5f})  // pressed ribs
    cover[Phosphated].Plate({{136, 54, 2}, {306, 52, 2}, {300, 57.6f, 2}, {140, 57.6f, 2}}, z - 2.6f,
                            z + 2.6f, {1, 1.2f, 2});
  Details::Rail(cover, Anodised, 186, 296, 54.2f);
  // They hang from the raised underside at y = 39 down to 36.5, and their tops at 40 are sunk 1
  // into the lid so that no gap shows.
  for (const float x : {206.0f, 244.0f})  // they draw the belt in
    cover[Steel].Plate({{x, 40, 1}, {x + 14, 40, 1}, {x + 12, 36.5f, 1}, {x + 2, 36.5f, 1}}, -12, 14, Crisp);
  // Set in at 22.6, which is 0.4 inside the lid's side at 23, so that they join it.
  cover[Phosphated].OnSides(Box(98, 29, 112, 41, 2), 22.6f, 4, {1, 1.4f, 2});  // its latches

  // The rear sight with its wheels for height and wind.
  cover[Phosphated].Plate({{122, 54, 1}, {158, 54, 1}, {156, 66, 3}, {126, 66, 3}}, -11, 11, {1.2f, 1.4f, 2});
  // The hole's height of 71 is repeated in the eye below and in the top of the front post. Change
  // the three together, or the line of sight is no longer level.
  IronSights::AddLeaf(cover, Phosphated, 128, 133, {60, 71, 9});
  model.eye = IronSights::BehindHole({128, 71, 0});
  for (const float z : {-12.0f, 12.0f})
    cover[Phosphated].Plate({{124, 60, 2}, {154, 60, 2}, {146, 69, 5}, {130, 69, 5}}, z - 1.2f, z + 1.2f,
                            Crisp);
  // The cheeks reach out to z = 13.2, so both wheels, starting at 13, are sunk 0.2 into them.
  cover[Blued].OnRight(Circle(146, 66, 6.4f), 13, 5, {1, 1, 2});
  cover[Blued].OnLeft(Circle(146, 66, 4.4f), 13, 4, {1, 1, 2});
}

// Builds the barrel with what comes away with it: gas block, front sight, shield and carrying
// handle. Being shapes of the barrel or a part under it, they follow when it slides 70 forward.
void AddBarrel(Model& model) {
  Part& barrel = model.Add("Barrel");
  barrel.movement = {.way = {70, 0, 0}};
  // The profile runs from the axis at the rear out along the barrel, then turns in at the muzzle
  // and goes back 12 mm at radius 5.4, which leaves a hollow mouth. Bore is given the same muzzle
  // and radius, so they must match.
  barrel[Phosphated].Turned({{272, 0},
                             {272, 13},
                             {352, 13, 1},
                             {356, 11, 2},
                             {560, 10, 2},
                             {600, 9.2f, 2},
                             {724, 8.4f, 0.5f},
                             {724, 10.6f, 0.8f},
                             {744, 10.6f, 2},
                             {750, 9.8f, 2},
                             {Muzzle - 3, 11, 2},
                             {Muzzle, 10, 1},
                             {Muzzle, 5.4f, 0.8f},
                             {Muzzle - 12, 5.4f}},
                            0, 0, 18);
  Details::Bore(barrel, Muzzle, 5.4f);
  Details::Slots(barrel, 748, 766, 11, 4);
  // Gas is taken off here; its regulator sticks out in front.
  barrel[Phosphated].Plate(
      {{584, -38, 4}, {616, -38, 4}, {618, 8, 5}, {608, 13, 4}, {590, 13, 4}, {582, 8, 5}}, -11, 11,
      {2.4f, 3, 2});
  // Starts at x = 612, inside the block that ends at 618, and sticks out 20 beyond it to 638.
  barrel[Phosphated].Turned(
      {{612, 0}, {612, 8.6f, 0.6f}, {632, 8.6f, 1}, {632, 5, 0.5f}, {638, 5, 1}, {638, 0}}, GasTube, 0, 12);
  // The front sight.
  barrel[Phosphated].Plate({{672, -10, 3},
                            {698, -10, 3},
                            {700, 8, 4},
                            {692, 24, 4},
                            {692, 48, 1},
                            {678, 48, 1},
                            {678, 24, 4},
                            {670, 8, 4}},
                           -7.6f, 7.6f, {2, 2.6f, 2});
  // The ears rise to 75, 4 above the post, and their feet at 44 are sunk 4 into the sight's base,
  // whose top is at 48.
  for (const float z : {-6.4f, 6.4f})
    barrel[Phosphated].Plate({{678, 44}, {692, 44}, {690, 75, 3}, {681, 75, 3}}, z - 1.3f, z + 1.3f, Crisp);
  // A Sheet's outline is x and z and is drawn up along y, so this circle becomes an upright post.
  // Its top at 71 is the height of the rear sight's hole.
  barrel[Blued].Sheet(Circle(685, 0, 1.3f), 46, 71, Crisp);
  // The shield that keeps the hot barrel out of sight.
  barrel[Polymer].Body({{360, 22, 13, 15, 3.4f},
                        {400, 22.5f, 13, 16, 3.2f},
                        {530, 22, 13, 15.4f, 3.2f},
                        {562, 18, 12.5f, 13, 3}},
                       1.5f, 16);
  // Dark patches that pass for slots, 28 long and 42 apart: 380 to 408, then 422 to 450, up to 506
  // to 534. Their top at 22.6 must stay just above the shield's highest point of 22.5, or they
  // vanish inside it.
  for (int i = 0; i < 4; ++i)
    barrel[Bore].Sheet(Box(380 + 42 * static_cast<float>(i), -5, 408 + 42 * static_cast<float>(i), 5, 2.4f),
                       20, 22.6f, {0.05f, 0.05f, 1});

  // The handle that the barrel is changed with, folded to the right.
  Part& carry = model.Add("CarryHandle", {372, 20, -14}, "Barrel");
  // Rolls about the barrel's length, round the wire's foot. As a child of the barrel it also goes
  // along when the barrel slides.
  carry.movement = {.turn = {0, 0, -70}};
  Furnishings::Wire(carry, Phosphated, {{366, 20, -13}, {366, 34, -24}, {370, 46, -33}, {386, 50, -36}}, 3.4f,
                    8);
  // Lies on y = 50, z = -36, where the wire's last knot is. The wire ends at x = 386, 6 mm inside
  // the grip.
  carry[Polymer].Turned({{380, 0}, {380, 7, 2}, {386, 9, 5}, {456, 9, 5}, {462, 7, 2}, {462, 0}}, 50, -36,
                        16);
}

// Builds what the hands and the shoulder hold: handguard, bipod, grip, trigger, safety and stock.
// The parts that move are separate and carry their own hinge or way.
void AddFurniture(Model& model) {
  Part& handguard = model.Add("Handguard");
  // The tube ends at 584, 2 mm inside the barrel's gas block that starts at 582, so the two look
  // joined while the barrel is in place.
  handguard[Phosphated].Turned({{340, 0}, {340, 10}, {584, 10, 0.5f}, {584, 0}}, GasTube);
  handguard[Polymer].Body({{347, -7, -48, 23, 3.6f},
                           {360, -6, -52, 26, 3.4f},
                           {440, -6, -54, 26.5f, 3.3f},
                           {530, -8, -50, 25, 3.3f},
                           {548, -10, -45, 21, 3.2f}},
                          2, 18);
  // The ribs start at 25.6, inside the handguard's side of about 26, and stand out to 27.
  for (int i = 0; i < 4; ++i)
    handguard[Polymer].OnSides(
        Box(384 + 33 * static_cast<float>(i), -42, 400 + 33 * static_cast<float>(i), -17, 2), 25.6f, 1.4f,
        {1.2f, 1.4f, 2});

  // A rail on each side at y = -30, halfway between the handguard's top at -6 and its bottom at
  // -54.
  for (const auto side : {Details::Facing::Left, Details::Facing::Right})
    Details::Rail(handguard, Phosphated, 366, 530, 26, side, -30);

  Part& bipod = model.Add("Bipod", {570, GasTube, 0});
  // The legs are drawn folded back under the handguard; this turn swings them down past the
  // upright.
  bipod.movement = {.turn = {95, 0, 0}};
  // The collar belongs to the handguard, not to the bipod, so it stays still while the legs turn
  // round it.
  handguard[Phosphated].Turned({{560, 0}, {560, 13, 1}, {580, 13, 1}, {580, 0}}, GasTube);
  for (const float side : {-1.0f, 1.0f}) {
    // The two depths are swapped by side so that the first remains the smaller: 10 to 15 on the
    // left, -15 to -10 on the right.
    bipod[Phosphated].Plate(Circle(570, GasTube, 8), side > 0 ? 10 : -15, side > 0 ? 15 : -10, {1, 1.3f, 2});
    Part& leg = RifleDetails::AddLeg(model, side, {570, GasTube - 4, side * 10}, true);
    // The legs spread from 10 to about 25 off the middle. At x = 420 their top is -60 + 5.2 =
    // -54.8, just under the handguard's lowest point of -54; raising them would sink them into it.
    leg[Phosphated].Hose({{{570, GasTube - 4, side * 10}, 5},
                          {{552, -43, side * 26}, 5.3f},
                          {{420, -60, side * 25}, 5.2f},
                          {{350, -66, side * 24}, 5}},
                         10);
    leg[Phosphated].Sheet(
        {{340, side * 24 - 9, 3}, {356, side * 24 - 9, 3}, {356, side * 24 + 9, 3}, {340, side * 24 + 9, 3}},
        -73, -60, {1.6f, 2, 2});
  }

  Part& grip = model.Add("Grip");
  grip[Phosphated].Plate({{30, -32, 2}, {168, -32, 2}, {166, -42, 3}, {60, -48, 5}, {34, -44, 5}}, -15, 15,
                         {1.8f, 2.2f, 2});
  // The last outline is the hole cut through the guard. The trigger hangs at x = 116, inside it.
  grip[Phosphated].Plate(
      {{76, -38, 2}, {162, -38, 2}, {158, -66, 9}, {148, -74, 8}, {92, -74, 9}, {76, -62, 6}}, -5.6f, 5.6f,
      {1.4f, 1.6f, 2},
      {{{98, -44, 5}, {156, -43, 4}, {153, -64, 7}, {145, -69.6f, 6}, {94, -69.6f, 6}, {91, -58, 6}}});
  // Each section gives a height, the front and rear x and half the width. Both edges go back on
  // the way down, from 92 and 42 to 65 and 9, which makes the grip lean.
  grip[Polymer].Stand({{-40, 92, 42, 15, 3},
                       {-54, 90, 40, 16.4f, 2.8f},
                       {-72, 84, 34, 16.8f, 2.6f},
                       {-100, 74, 25, 16.6f, 2.5f},
                       {-128, 67, 15, 17, 2.6f},
                       {-144, 65, 9, 17.4f, 2.8f}},
                      4, 18);
  Details::AddTrigger(model, Steel, {116, -38}, 29);
  Part& safety = model.Add("Safety");
  // Pressing it moves it 4 to the right. The left button stands out from 15 to 19 and ends flush
  // at 15, while the red ring from 15 to 16.4 goes to 11 to 12.4 and disappears inside the grip's
  // frame.
  safety.movement = {.way = {0, 0, -4}};
  safety[Steel].OnLeft(Circle(90, -38, 4), 15, 4, {0.8f, 0.8f, 2});
  // The ring is 0.06 wider than the button so that the red lies over the steel.
  safety[RedPaint].OnLeft(Circle(90, -38, 4.06f), 15, 1.4f, {0.05f, 0.05f, 1});
  safety[Steel].OnRight(Circle(90, -38, 4), 15, 0.6f, Crisp);

  Part& stock = model.Add("Stock");
  stock[Polymer].Body({{-256, 16, -108, 20, 3.4f},
                       {-200, 20, -86, 21.6f, 3.1f},
                       {-140, 22, -56, 21.4f, 3.1f},
                       {-20, 24, -36, 20.8f, 3.8f},
                       {1, 24, -35, 20.4f, 4}},
                      3, 18);
  // Reaches from -264 to -254 and so overlaps the stock, which ends at -256, by 2 mm.
  stock[Rubber].Body(
      {{-264, 14, -106, 18.6f, 3.4f}, {-259, 15.6f, -108, 20, 3.4f}, {-254, 16, -108.4f, 20.4f, 3.4f}}, 2.4f,
      20);
  RifleDetails::SlingLoop(stock, {-206, -88, 0}, 11);
  Details::Pin(stock, Steel, {-16, -8}, 3.4f, 20.6f);

  // The plate spans -268.6 to -265.6, just behind the rubber pad that ends at -264. It is a child
  // of the stock, hinged at its upper edge.
  constexpr float End = -267, Top = 14;  // swings up and lies on the shoulder
  Part& rest = model.Add("ShoulderRest", {End, Top, 0}, "Stock");
  rest.movement = {.turn = {-90, 0, 0}};
  rest[Phosphated].Plate(Circle(End, Top, 3.6f), -15, 15, {0.8f, 1, 2});
  rest[Phosphated].Bar({{-13, -78, 8}, {13, -78, 8}, {13, Top, 1}, {-13, Top, 1}}, End - 1.6f, End + 1.4f,
                       {0.8f, 0.9f, 2}, {{{-6, -66, 4}, {6, -66, 4}, {6, -8, 4}, {-6, -8, 4}}});
}

void AddAmmunition(Model& model) {
  Part& magazine = model.Add("Magazine");
  // The box goes out to the left, and the belt, being its child, goes with it. Its right side at z
  // = -30 ends at 80, clear of the receiver.
  magazine.movement = {.way = {0, 0, 110}};
  // The box isn't centred: it spans z = -30 to 50. That is why the panels below start at 30 on the
  // right but at 50 on the left.
  magazine[Polymer].Bar({{-30, -172, 7}, {50, -172, 7}, {50, -44, 5}, {-30, -44, 5}}, 186, 330, {3, 4, 2});
  magazine[Polymer].Bar({{-31.4f, -66, 2}, {51.4f, -66, 2}, {51.4f, -40, 5}, {-31.4f, -40, 5}}, 184.6f,
                        331.4f, {2, 2.6f, 2});
  magazine[Polymer].Sheet(Box(212, -16, 300, 16, 2), -42, -34.2f, Crisp);  // what hangs it under the receiver
  for (int i = 0; i < 2; ++i) {
    const float x = 200 + 62 * static_cast<float>(i);
    magazine[Polymer].OnRight(Box(x, -160, x + 54, -76, 4), 30, 1.4f, {1.6f, 1.4f, 2});
    magazine[Polymer].OnLeft(Box(x, -160, x + 54, -76, 4), 50, 1.4f, {1.6f, 1.4f, 2});
  }
  // Centred on the lid, x = 258 and y = -53, at the depth of its left face, 51.4. It has to follow
  // if the lid is resized.
  Details::Engrave(magazine, "200", {258, -53}, 9, 51.4f, On::Left);

  // Has no shape of its own; it groups the rounds under the magazine.
  model.Add("Belt", {0, 0, 0}, "Magazine");
  // Each pair is z and then y, from the box up the left side and over into the tray. Neighbours
  // are 11.7 to 12 apart, just more than the 11.4 that a link is wide, so the links don't cut into
  // each other.
  for (const Vector2& at : {Vector2(38, -36),  // the last ones stay in the tray
                            {39.4f, -24.4f},
                            {40, -12.4f},
                            {40, -0.4f},
                            {38.4f, 11.4f},
                            {33.4f, 22},
                            {24.4f, 29.6f},
                            {13, 32.2f},
                            {1, 32.4f},
                            {-11, 32.4f}}) {
    // Each round is a part with its pivot on its own axis, so rounds can be handled one by one.
    Part& belt = model.Add("BeltRound", {204, at.y, at.x}, "Belt");
    Cartridges::Rifle556x45.AddTo(belt, {204, at.y, at.x});
    belt[Blued].Turned({{214, 0}, {214, 5.7f, 0}, {232, 5.7f, 0}, {232, 0}}, at.y, at.x, 8);
  }
}

}  // namespace

// Puts the model together from empty and returns it by value. The model is the only thing the
// helpers share, and the parents named in them are parts that the same helper has added before.
Model Tables::M249() {
  Model model;
  AddReceiver(model);
  AddCover(model);
  AddBarrel(model);
  AddFurniture(model);
  AddAmmunition(model);
  return model;
}
