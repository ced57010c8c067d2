// 857 mm long, with a suppressor of 310 mm around its short barrel. x = 0 is the back of the receiver, a
// plain tube; the magazine lies on the left.
#include "content/weapons/Cartridge.h"
#include "content/weapons/Details.h"
#include "content/weapons/DetailsArmy.h"
#include "content/weapons/IronSights.h"
#include "content/weapons/Tables.h"

using enum Finish;
using Details::On;

namespace {

// PortFrom and PortTo bound a real gap in the tube. Receiver, housing and bolt are all fitted to
// it, so check them when it moves.
constexpr float Tube = 18.8f, PortFrom = 220, PortTo = 268, ReceiverEnd = 290, Muzzle = 602;

void AddReceiver(Model& model) {
  Part& receiver = model.Add("Receiver");
  // The tube is two closed lengths with nothing between 220 and 268. The housing bridges that gap,
  // and through it the bolt and the magazine are seen.
  receiver[Blued].Turned({{0, 0}, {0, Tube, 1.2f}, {PortFrom, Tube, 0.2f}, {PortFrom, 0}}, 0, 0, 30);
  receiver[Blued].Turned({{PortTo, 0}, {PortTo, Tube}, {ReceiverEnd, Tube, 1}, {ReceiverEnd, 0}}, 0, 0, 30);
  // A dark disc on the front of the rear length, 0.1 before it. Its radius of 16 leaves a ring of
  // 2.8, so the solid end looks like a hollow tube.
  receiver[Bore].Turned({{PortFrom, 0}, {PortFrom, 16}, {PortFrom + 0.1f, 16}, {PortFrom + 0.1f, 0}});
  // Angles count from the top towards the right. The slot's middle, 77 degrees, lies at 18.8 *
  // cos(77) = 4.2, the height at which the handle runs.
  Details::TubeSlot(receiver, 66, 214, Tube, {66, 88});
  // Shares the angles from 66 to 70 with the long slot, so the two join into one.
  Details::TubeSlot(receiver, 66, 76, Tube, {40, 70});  // where the handle rests when it is safe
  // The button that holds the stock, in the spring's cap.
  receiver[Steel].Turned({{-4, 0}, {-4, 7, 1.2f}, {2, 7}}, 0, 0, 18);
  constexpr float Aim = 30;
  receiver[Blued].Plate({{5, 16, 1}, {16, 16, 1}, {12, 22, 2}, {7, 22, 2}}, -7, 7, {0.5f, 0.6f, 2});
  IronSights::AddLeaf(receiver, Blued, 8, 11, {17, Aim});
  // Uses the x of the leaf's back face and the same Aim as the leaf and the front sight. Move one
  // of them alone and the view no longer lines up.
  model.eye = IronSights::BehindHole({8, Aim, 0});
  receiver[Blued].Plate({{274, 16}, {288, 16}, {286, Aim, 1}, {279, Aim, 1}}, -1.4f, 1.4f, Crisp);

  // The housing that turns around the tube: a port on the right, the magazine's well on the left.
  Part& housing = model.Add("MagazineHousing");
  // Goes from 128 degrees through the bottom, the left and the top to 412, which is 52 again. What
  // stays open is 52 to 128, centred on the right: the port. The inner radius of 16.8 lets the
  // bolt's 16.4 pass.
  housing[Blued].Bar(Details::TubeWall(16.8f, 21.6f, {128, 412}), 215, 273, {0.5f, 0.6f, 2});
  housing[Blued].Turned({{209, 0}, {209, 21.6f, 0.8f}, {PortFrom - 1, 21.6f, 0.4f}, {PortFrom - 1, 0}}, 0, 0,
                        30);
  housing[Blued].Turned({{PortTo + 1, 0}, {PortTo + 1, 21.6f, 0.4f}, {276, 21.6f, 0.8f}, {276, 0}}, 0, 0, 30);
  // In a Bar's outline the first number goes to the left, so this well reaches from inside the
  // tube out to 74.
  housing[Blued].Bar(Box(12, -14.5f, 74, 14.5f, 2), 216, 268, {2.6f, 2.6f, 4});
  housing[Blued].Bar(Box(70, -15.8f, 75.5f, 15.8f, 1), 214.6f, 269.4f, {1.4f, 1.4f, 3});
  // Ends 0.1 beyond the rim at 75.5 and so covers it with a dark mouth. It leaves the magazine 2
  // along the weapon and 0.6 in height on each side.
  housing[Bore].Plate({{222, -11, 1}, {262, -11, 1}, {262, 11, 1}, {222, 11, 1}}, 72, 75.6f,
                      {0.02f, 0.02f, 1});
  housing[Steel].Sheet({{262, 30, 2}, {276, 30, 2}, {276, 44, 2}, {262, 44, 2}}, -4, 4, Crisp);

  Part& release = model.Add("MagazineRelease", {214, 0, 58});
  // The lever reaches from 38 to 82 and rocks around 58, so its two ends move in opposite
  // directions.
  release.movement = {.turn = {0, 8, 0}};
  release[Blued].Sheet({{208, 38, 2}, {213, 38, 2}, {214, 78, 2}, {217, 82, 1}, {209, 82, 2}}, -8, 8,
                       {0.8f, 1, 3});
}

void AddAction(Model& model) {
  Part& bolt = model.Add("Bolt");
  // Takes the front from 264 to 148, clear of the port and the magazine, while the rear goes from
  // 140 to 24 and stays in the tube.
  bolt.movement = {.way = {-116, 0, 0}};
  // The profile steps back from 264 to 260 near the middle, which leaves a recess 4 deep in the
  // bolt's face.
  bolt[Steel].Turned({{140, 0}, {140, 16.4f, 1}, {264, 16.4f, 1}, {264, 6, 0.6f}, {260, 5, 0.4f}, {260, 0}},
                     0, 0, 26);
  // Stands 0.6 out of the bolt, more than the housing's inner radius allows, but lies at 82 to 96
  // degrees, inside the port's opening.
  bolt[Steel].Bar(Details::TubeWall(14, 17, {82, 96}), 238, 263.6f, Crisp);  // the extractor
  Part& handle = model.Add("ChargingHandle", {0, 0, 0}, "Bolt");
  // Must equal the bolt's way. The stem of radius 4.2 goes from x = 205 to 89 and stays within the
  // slot from 66 to 214.
  handle.movement = {.way = {-116, 0, 0}};
  handle[Steel].Plate(Circle(205, 4, 4.2f), -36, -10, Crisp);
  // The knob starts 2 inside the end of the stem, so that the two hold together.
  handle[Steel].Plate(Circle(205, 4, 6.4f), -55, -34, {2, 3, 4});
  handle[Steel].Plate(Circle(205, 4, 5.2f), -26, -22, Crisp);

  Part& frame = model.Add("Frame");
  frame[Blued].Plate({{58, -12, 1}, {188, -12, 1}, {188, -34, 7}, {176, -41, 7}, {70, -41, 7}, {58, -34, 7}},
                     -13.4f, 13.4f, {3, 3.6f, 4});
  // The outline runs along the inside of the guard and returns along its outside, which makes a
  // band about 3.4 thick. Both ends start 3 inside the frame.
  frame[Blued].Plate({{66, -38, 1},
                      {70, -38, 1},
                      {71, -62, 8},
                      {80, -69, 8},
                      {128, -69, 10},
                      {144, -60, 8},
                      {154, -38, 1},
                      {158, -38, 1},
                      {148, -62, 10},
                      {130, -72.4f, 10},
                      {78, -72.4f, 9},
                      {67.4f, -63, 8}},
                     -6.5f, 6.5f, {0.5f, 0.6f, 2});
  Details::Screw(frame, Steel, {176, -28}, 3, 13.4f, On::Sides, 60);
  Details::Pin(frame, Steel, {72, -24}, 2.4f, 13.4f);
  Details::Engrave(frame, "R", {128, -19.5f}, 4, 13.4f, On::Right);
  Details::Engrave(frame, "A", {128, -19.5f}, 4, 13.4f, On::Left);

  Part& selector = model.Add("Selector");  // a button through the frame
  // The button is longer than the frame is wide. It stands out 6.1 on the right and 1.2 on the
  // left, and moved by 5 these become 1.1 and 6.2, so one end always shows where to push.
  selector.movement = {.way = {0, 0, 5}};
  selector[Steel].Plate(Circle(128, -28, 4.6f), -19.5f, 14.6f, {0.8f, 0.8f, 3});

  Part& trigger = model.Add("Trigger", {108, -36, 0});
  // Pulls the tip back by about 7. The tip is up to 30.7 from the pivot, so it comes down to -66.7
  // at most and clears the guard's inside at -69.
  trigger.movement = {.turn = {-14, 0, 0}};
  trigger[Steel].Plate(
      {{99, -38, 1}, {116, -38, 1}, {112, -50, 12}, {116, -65, 1.8f}, {111.5f, -66.5f, 1.8f}, {101, -52, 14}},
      -3.4f, 3.4f, {1.2f, 1.5f, 3}, {Circle(107, -45, 2.2f)});
}

void AddSuppressor(Model& model) {
  Part& barrel = model.Add("Barrel");
  // The barrel proper ends open at 300, which cannot be seen because the suppressor around it
  // starts at 289.
  barrel[Blued].Turned({{262, 0}, {262, 9.4f, 0.5f}, {300, 9.4f}}, 0, 0, 18);
  barrel[Blued].Turned({{ReceiverEnd - 1, 0},
                        {ReceiverEnd - 1, 21.4f, 1},
                        {304, 21.4f, 1},
                        {306, 19.8f, 0.4f},
                        {Muzzle - 14, 19.8f, 0.4f},
                        {Muzzle - 14, 20.6f, 0.5f},
                        {Muzzle, 20.6f, 2.4f},
                        {Muzzle, 6, 0.8f},
                        {Muzzle - 12, 6}},
                       0, 0, 30);
  Details::Bore(barrel, Muzzle, 6);
  // Ten teeth 36 degrees apart close the circle. Each is 20 wide, which leaves gaps of 16, and
  // stands 1 above the collar of 21.4.
  for (int i = 0; i < 10; ++i) {
    const float angle = 36 * static_cast<float>(i);
    barrel[Blued].Bar(Details::TubeWall(20, 22.4f, {angle, angle + 20}), 292, 302, {0.7f, 0.8f, 2});
  }
  Details::TubeSlot(barrel, Muzzle - 8, Muzzle - 5, 20.6f, {-14, 14});

  // Canvas keeps the hand from the hot tube; a cord laces it up on the right.
  Part& cover = model.Add("Handguard");
  cover[Mat].Turned({{318, 0}, {318, 21.6f, 1}, {324, 23, 2}, {478, 23, 2}, {484, 21.6f, 1}, {484, 0}}, 0, 0,
                    30);
  // Low and High are the angles of the two rows of eyelets, on either side of 90, which is
  // straight to the right. Away is 0.4 more than the cover's radius, so a cord of radius 1 lies
  // partly sunk in the cloth.
  constexpr float Low = 116, High = 88, Away = 23.4f;
  // Gives a point of the cord from a place along the weapon and an angle from the top. The sine is
  // negated because the right is negative z: 90 degrees gives y = 0, z = -23.4.
  const auto at = [](float x, float degrees) {
    const float angle = glm::radians(degrees);
    return Shape::Knot{{x, Away * std::cos(angle), -Away * std::sin(angle)}, 1};
  };
  // Seven crossings, 21 apart and 20 long. The last runs from 456 to 476, just within the cover's
  // full width, which ends at 478.
  for (int i = 0; i < 7; ++i) {
    const float x = 330 + 21 * static_cast<float>(i);
    // One cord climbs from Low to High and the other falls, so they make an X. The knot halfway
    // keeps them on the round of the cover; straight between the eyelets they would cut into it.
    for (const float way : {-1.0f, 1.0f}) {
      const float from = way > 0 ? Low : High, to = way > 0 ? High : Low;
      cover[Timber].Hose({at(x, from), at(x + 10, (from + to) / 2), at(x + 20, to)}, 5);
    }
    for (const float angle : {Low, High})
      cover[Brass].Bar(Details::TubeWall(22, 23.5f, {angle - 5, angle + 5}), x - 2.4f, x + 2.4f, Crisp);
  }
}

void AddStock(Model& model) {
  Part& stock = model.Add("Stock");
  // The stock comes off downwards, since its plate slides along the receiver's rear end.
  stock.movement = {.way = {0, -75, 0}};
  // Both ends of the tube below, at x = -8 and -5, lie inside this plate, which closes the loop.
  stock[Blued].Plate({{-9, -30, 3}, {-1, -30, 2}, {-1, 15, 5}, {-9, 15, 5}}, -15, 15, {1.2f, 1.4f, 3});
  // One bent tube: along the top, down the shoulder, and back up to a grip.
  stock[Blued].Hose({{{-8, -12, 0}, 8},
                     {{-60, -14, 0}, 8},
                     {{-130, -20, 0}, 8},
                     {{-196, -28, 0}, 8},
                     {{-234, -34, 0}, 8},
                     {{-248, -48, 0}, 8},
                     {{-249, -76, 0}, 8},
                     {{-249, -112, 0}, 8},
                     {{-247, -139, 0}, 8},
                     {{-234, -150, 0}, 8},
                     {{-206, -140, 0}, 8},
                     {{-160, -116, 0}, 8},
                     {{-100, -86, 0}, 8},
                     {{-60, -68, 0}, 8},
                     {{-30, -58, 0}, 8},
                     {{-10, -44, 0}, 8},
                     {{-5, -24, 0}, 8}},
                    14);
}

void AddMagazine(Model& model) {
  Part& magazine = model.Add("Magazine");
  // Drawn out to the left. The inner end goes from 21 to 105, well past the rim at 75.5.
  magazine.movement = {.way = {0, 0, 84}};
  // Starts at 21, outside the tube's 18.8, so the box itself never stands in the bolt's way.
  magazine[Blued].Bar(Box(21, -10.4f, 262, 10.4f, 2), 224, 260, {2.6f, 2.6f, 4});
  // The ribs are wider than the box and therefore begin at 84, outside the well.
  for (const float x : {230.0f, 245.0f})
    magazine[Blued].Sheet(Box(x, 84, x + 7, 252, 3), -11.2f, 11.2f, {1, 0.9f, 3});
  magazine[Blued].Bar(Box(260, -11.6f, 265, 11.6f, 1), 222.5f, 261.5f, {0.8f, 0.8f, 2});
  // Two lips, 6.4 above and below the middle, reach in from the box and overlap it by 1.
  for (const float side : {-1.0f, 1.0f})
    magazine[Blued].Sheet({{226, 22}, {246, 22}, {243, 12, 2}, {226, 11, 1}}, side * 6.4f - 1,
                          side * 6.4f + 1, Crisp);
  // Its middle is 15 from the bore, less than the bolt's radius of 16.4, so the bolt meets it on
  // the way forward.
  Cartridges::Pistol9x19.AddTo(magazine, {227, 0, 15});
}

}  // namespace

Model Tables::STENMKIIS() {
  Model model;
  AddReceiver(model);
  AddAction(model);
  AddSuppressor(model);
  AddStock(model);
  AddMagazine(model);
  return model;
}
