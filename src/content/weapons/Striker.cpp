// 790 mm long with its stock unfolded, with a barrel of 305 mm. x = 0 is behind the drum, whose clockwork
// turns the next shell up to the barrel.
#include <cmath>

#include "content/weapons/Details.h"
#include "content/weapons/Furnishings.h"
#include "content/weapons/IronSights.h"
#include "content/weapons/RifleDetails.h"
#include "content/weapons/Tables.h"

using enum Finish;
using Details::On;

namespace {

// The bore is y = 0 and the drum turns around Axis below it, so -Axis, 45, is both the distance
// between them and the radius of the circle of chambers. Change Axis and the chambers still meet
// the barrel. Muzzle and the butt at -333 make 791, about the whole length.
constexpr float Axis = -45, DrumBack = 62, DrumFront = 146, Muzzle = 458, DrumRadius = 60;
// Twelve chambers on a radius of 45 lie 2 * 45 * sin(15) = 23.3 apart. Their width is 21.2, so
// walls of about 2 remain; with 13 only 0.3 would be left.
constexpr int Shells = 12;

// A place around the drum's axis, across the weapon and up; degrees count from the top.
Vector2 AroundAxis(float radius, float degrees) {
  // Sine goes across and cosine up, so 0 degrees is the top: with a radius of 45 that is {0, 0},
  // the bore itself. 90 degrees gives {45, -45}, on the left.
  const float angle = glm::radians(degrees);
  return {radius * std::sin(angle), Axis + radius * std::cos(angle)};
}

void AddFrame(Model& model) {
  Part& frame = model.Add("Receiver");
  frame[Phosphated].Plate(
      {{-50, 27, 5}, {58, 27, 3}, {58, -74, 5}, {38, -78, 6}, {-6, -73, 6}, {-52, -57, 8}}, -17, 17,
      {2, 2.6f, 2});
  // The shield behind the shells, a strap over the drum and what holds barrel and axle in front.
  frame[Phosphated].Bar(Circle(0, Axis, DrumRadius + 2.5f), 50, 60, {2, 2.6f, 2});
  // The underside at 17 clears the drum, whose highest point is -45 + 60.6 = 15.6.
  frame[Phosphated].Plate({{40, 17, 2}, {172, 17, 2}, {172, 27, 3}, {40, 27, 3}}, -13, 13, {1.4f, 1.8f, 2});
  // Starts at 149, since the drum's hub in front of it ends at 147.6 and has to turn freely.
  frame[Phosphated].Bar({{-17, -70, 15},
                         {17, -70, 15},
                         {23, -30, 20},
                         {19, 8, 8},
                         {13, 26, 5},
                         {-13, 26, 5},
                         {-19, 8, 8},
                         {-23, -30, 20}},
                        149, 170, {2, 2.6f, 2});
  for (const Vector2& at : {Vector2(-34, 0), {30, -60}})
    Details::Screw(frame, Steel, at, 3, 17, On::Sides, at.x * 2);
  frame[Phosphated].OnSides({{-22, 14, 3}, {22, 14, 3}, {22, -6, 3}, {-22, -6, 3}}, 17, 1, {1.2f, 1, 2});
  Details::Engrave(frame, "12 GA", {0, 4}, 6, 18, On::Left);
  // Shells go in one by one through the gate on the right.
  Part& gate = model.Add("LoadingGate", {53, -26, -62});
  // Swings around an upright line at z = -62, just outside its outer edge. Closed, it covers the
  // chamber at 270 degrees, whose middle is {-45, -45}.
  gate.movement = {.turn = {0, 70, 0}};
  gate[Steel].Bar({{-58, -56, 8}, {-35, -56, 8}, {-35, -30, 8}, {-58, -30, 8}}, 46.5f, 51, {1.2f, 1.4f, 2});
  gate[Steel].Bar(Circle(-47, -43, 4), 43, 48, {1, 1, 2});

  // Here the frame is used again after the gate was added, so Add has to leave earlier parts where
  // they are. The inner outline is a hole, which turns the plate into a guard.
  frame[Phosphated].Plate({{-18, -62, 2},
                           {56, -70, 2},
                           {54, -84, 6},
                           {46, -105, 10},
                           {32, -110, 8},
                           {-14, -108, 8},
                           {-18, -84, 4}},
                          -6, 6, {1.4f, 1.8f, 2},
                          {{{-4, -74, 5}, {49, -79, 5}, {42, -101, 8}, {30, -105, 6}, {-6, -103.6f, 6}}});
  // Each row is a slice of the grip: its height, its front and back along x, and half its width.
  // Front and back both move to the rear on the way down, which gives the lean.
  frame[Polymer].Stand({{-52, -2, -52, 16, 3},
                        {-70, -6, -53, 17, 2.8f},
                        {-92, -14, -58, 17, 2.6f},
                        {-120, -24, -69, 16.6f, 2.5f},
                        {-146, -32, -80, 17, 2.7f},
                        {-158, -33, -85, 17.4f, 2.9f}},
                       4, 28);
  for (int i = 0; i < 4; ++i) {
    // Moves each line back by 0.38 for every millimetre down, so that it follows the lean: at y =
    // -90 the middle is -35.8, at -129 it is -50.6.
    const float y = -90 - 13 * static_cast<float>(i), x = -35 + 0.38f * (y + 88);
    frame[Polymer].OnSides(Box(x - 13, y - 2.2f, x + 13, y + 2.2f, 2), 16.4f, 1.2f, {1.2f, 1.2f, 2});
  }
  Details::AddTrigger(model, Steel, {20, -72}, 29);

  Part& safety = model.Add("Safety");
  // Pushed to the right. The 5 that stand out on the left vanish, and the 0.6 on the right become
  // 5.6.
  safety.movement = {.way = {0, 0, -5}};
  safety[Steel].OnLeft(Circle(-8, -52, 4.4f), 17, 5, {0.8f, 0.8f, 2});
  // A band 0.06 wider than the button and 1.4 high at its foot. It shows only while the button
  // stands out on the left, for the push takes it into the frame.
  safety[RedPaint].OnLeft(Circle(-8, -52, 4.46f), 17, 1.4f, {0.05f, 0.05f, 1});
  safety[Steel].OnRight(Circle(-8, -52, 4.4f), 17, 0.6f, Crisp);
}

void AddDrum(Model& model) {
  Part& drum = model.Add("Magazine", {0, Axis, 0});
  // One step is 30 degrees, which brings the next chamber to the top. As the drum repeats itself
  // every 30 degrees, it looks the same after a step as before.
  drum.movement = {.turn = {0, 0, 360.0f / Shells}};
  Shape::Holes chambers;
  Outline lobes;
  for (int i = 0; i < Shells; ++i) {
    const float degrees = 360.0f / Shells * static_cast<float>(i);
    // The first one lands on the bore, so a chamber is always in line with the barrel when the
    // drum rests.
    const Vector2 middle = AroundAxis(-Axis, degrees);
    chambers.push_back(Circle(middle.x, middle.y, 10.6f));
    // Three corners for each shell: two at 8.5 degrees to either side make the rounded lobe, and
    // one at 15, halfway to the next shell, makes the valley. The angles have to rise from corner
    // to corner, or the outline would cross itself.
    for (const auto& [radius, beside, round] :
         {Corner{DrumRadius + 0.6f, -8.5f, 12}, {DrumRadius + 0.6f, 8.5f, 12}, {DrumRadius - 5, 15, 2}}) {
      const Vector2 at = AroundAxis(radius, degrees + beside);
      lobes.push_back({at.x, at.y, round});
    }
  }
  drum[Polymer].Bar(lobes, DrumBack, DrumFront, {1.2f, 1.6f, 1, 0.3f}, chambers);
  // Fills the valleys over a width of 10 and stays 0.2 below the lobes.
  drum[Polymer].Bar(Circle(0, Axis, DrumRadius + 0.4f), 98, 108, {1, 1, 2});
  drum[Steel].Turned(
      {{DrumFront - 1, 0}, {DrumFront - 1, 24, 0.6f}, {DrumFront + 1.6f, 23, 1}, {DrumFront + 1.6f, 0}}, Axis,
      0, 24);

  Part& shells = model.Add("Cartridges", {0, Axis, 0}, "Magazine");
  for (int i = 0; i < Shells; ++i) {
    // Has to use the same radius and step as the chambers in the drum, or the shells would leave
    // their holes.
    const Vector2 at = AroundAxis(-Axis, 360.0f / Shells * static_cast<float>(i));
    // Turned takes the height of its axis first and then the place across, the reverse of a
    // Vector2. The rim of 11 is wider than the chamber's 10.6 and so stays at the drum's back, 1
    // in front of the shield.
    shells[Brass].Turned({{61, 0}, {61, 11, 0}, {63, 10.4f, 0}, {76, 10.4f, 0}, {76, 0}}, at.y, at.x, 10);
    shells[RedPlastic].Turned({{75, 0}, {75, 10.2f, 0}, {142, 10.2f, 2}, {142, 0}}, at.y, at.x, 10);
  }

  // Winds up the drum's spring.
  Part& key = model.Add("WindingKey", {0, Axis, 0});
  // The key looks the same after half a turn, so it can go back to its start without a visible
  // jump.
  key.movement = {.turn = {0, 0, 180}};
  // Begins 2 inside the frame's front piece, which ends at 170, while the wings at 174 stay clear
  // of it.
  key[Steel].Turned({{168, 0}, {168, 7, 0.6f}, {176, 6, 0.8f}, {176, 0}}, Axis, 0, 16);
  key[Steel].Bar({{-20, Axis - 5, 5},
                  {0, Axis - 3.4f, 4},
                  {20, Axis - 5, 5},
                  {20, Axis + 5, 5},
                  {0, Axis + 3.4f, 4},
                  {-20, Axis + 5, 5}},
                 174, 179, {1, 1.4f, 2});
}

void AddBarrel(Model& model) {
  Part& barrel = model.Add("Barrel");
  barrel[Blued].Turned(
      {{150, 0}, {150, 12}, {Muzzle, 11.4f, 1.4f}, {Muzzle, 9.3f, 0.5f}, {Muzzle - 14, 9.3f}});
  Details::Bore(barrel, Muzzle, 9.3f);
  constexpr float ShroudEnd = 412, Radius = 18.4f;
  // Starts inside the frame's front piece, so their joint is covered.
  barrel[Phosphated].Turned({{168, 0},
                             {168, Radius + 1.4f, 0.6f},
                             {184, Radius + 1.4f, 0.6f},
                             {185, Radius, 0.4f},
                             {ShroudEnd, Radius, 1.6f},
                             {ShroudEnd, 0}});
  for (int row = 0; row < 8; ++row) {
    for (int i = 0; i < 8; ++i) {
      // Odd rows are moved by 13, half the distance between holes, so that the holes of
      // neighbouring rows alternate.
      const float x = 200 + 26 * static_cast<float>(i) + (row % 2 == 0 ? 0 : 13);
      // Row 4 lies at 180 degrees, the underside where the fore grip sits, and gets no holes. The
      // other test keeps holes off the shroud's end; the farthest now is 213 + 26 * 7 = 395, below
      // the limit of 404.
      if (row != 4 && x < ShroudEnd - 8)
        Furnishings::Hole(barrel, {x, Radius - 0.7f}, 5.4f, 45 * static_cast<float>(row));
    }
  }
  // Pushes empty shells out, on the right.
  Part& rod = model.Add("EjectorRod");
  // Takes the rear end from 172 to 110, which is 36 into the drum. The chamber one step to the
  // right of the top has its middle at {-22.5, -6}, and the rod's line at {-22, -14} runs into it.
  rod.movement = {.way = {-62, 0, 0}};
  rod[Steel].Turned({{172, 0}, {172, 3}, {300, 3, 0.4f}, {300, 6, 0.8f}, {312, 6, 1.6f}, {312, 0}}, -14, -22,
                    14);
  barrel[Phosphated].Bar(Circle(-22, -14, 6), 164, 180, {1, 1.2f, 2});

  Part& grip = model.Add("ForeGrip");
  grip[Phosphated].Plate({{216, -25, 2}, {278, -25, 2}, {278, -12, 2}, {216, -12, 2}}, -12, 12,
                         {1.4f, 1.8f, 2});
  // Slices as in the pistol grip. The first, at -22, lies inside the mount above it, and the
  // changing front and width make hollows for the fingers.
  grip[Polymer].Stand({{-22, 272, 224, 14, 3},
                       {-36, 266, 229, 14.6f, 2.7f},
                       {-54, 268, 228, 15.6f, 2.5f},
                       {-72, 265, 230, 15, 2.5f},
                       {-90, 267, 229, 15.8f, 2.5f},
                       {-110, 266, 229, 15.6f, 2.6f},
                       {-128, 270, 226, 16.6f, 2.8f}},
                      4, 26);

  constexpr float Aim = 45;
  Part& sights = model.Add("Sights");
  IronSights::AddNotch(sights, Phosphated, 12, 20, {25, Aim, 8});
  // Behind the notch's rear face at 12, and at the Aim that the front sight's tip also reaches.
  model.eye = IronSights::BehindNotch({12, Aim, 0});
  sights[Phosphated].Plate({{386, 14, 1}, {410, 14, 1}, {406, 26, 3}, {402, Aim, 1}, {397, Aim, 1}}, -1.4f,
                           1.4f, Crisp);
}

void AddStock(Model& model) {
  // Folds over the top, with the sights between its arms.
  Part& stock = model.Add("Stock", {-42, 30, 0});
  // Turns around the pin drawn at the same place below. The end at -333 is 291 behind it and comes
  // to rest near x = 249, above the shroud.
  stock.movement = {.turn = {-178, 0, 0}};
  stock[Steel].Plate(Circle(-42, 30, 5), -18, 18, {1, 1.2f, 2});
  // The inner faces are 12.2 from the middle, which leaves the room for the sights when the arms
  // lie folded.
  for (const float z : {-14.0f, 14.0f})
    stock[Phosphated].Plate({{-36, 36, 5}, {-36, 23, 5}, {-312, 12, 4}, {-318, 26, 5}, {-60, 36, 20}},
                            z - 1.8f, z + 1.8f, {0.9f, 1, 2});
  stock[Phosphated].Plate({{-300, 28, 4}, {-322, 30, 7}, {-333, 22, 7}, {-332, 9, 3}, {-300, 9, 3}}, -17, 17,
                          {2, 2.8f, 2});
  stock[Phosphated].Plate({{-170, 14, 3}, {-158, 14, 3}, {-158, 26, 3}, {-170, 26, 3}}, -14, 14,
                          {1, 1.2f, 2});
  RifleDetails::SlingLoop(stock, {-290, 14, 14}, 10);
  Part& butt = model.Add("ButtPlate", {-317, 8, 0}, "Stock");  // lies flat on the folded arms
  // Turns around its own pin at the end of the arms, forward and up against them. Its pivot is
  // given for the unfolded stock, like the other shapes here.
  butt.movement = {.turn = {88, 0, 0}};
  butt[Steel].Plate(Circle(-317, 8, 4), -17.4f, 17.4f, {0.9f, 1.1f, 2});
  butt[Phosphated].Plate(
      {{-333, 10, 4}, {-326, -30, 80}, {-334, -96, 5}, {-322, -99, 4}, {-315, -30, 70}, {-315, 10, 4}}, -17,
      17, {2, 2.8f, 2});
}

}  // namespace

Model Tables::Striker() {
  Model model;
  AddFrame(model);
  AddDrum(model);
  AddBarrel(model);
  AddStock(model);
  return model;
}
