// 273 mm long, with a fixed barrel of 152 mm that reaches over the slide's arms. x = 0 is the slide's rear
// end.
#include <cmath>
#include <glm/glm.hpp>

#include "content/weapons/Cartridge.h"
#include "content/weapons/Details.h"
#include "content/weapons/IronSights.h"
#include "content/weapons/Tables.h"

using enum Finish;
using Details::On;

namespace {

// Port to PortEnd is the open stretch of the slide. The closed block ends at 82, and the barrel's
// outer body begins 0.5 mm past 124. The bolt head ends at 109.4, 0.6 mm short of Breech.
constexpr float Breech = 110, Port = 82, PortEnd = 124, Muzzle = 262;
// Half widths, measured from the weapon's middle plane. The slide overhangs the frame by 1 mm on
// either side. The grips add 2 mm to GripSide and so end at 16.4.
constexpr float SlideSide = 15.9f, FrameSide = 14.9f, GripSide = 14.4f;
// Heights count from the bore's axis at y = 0. Moving Rails or Seam moves both neighbours: the
// slide's foot follows Rails, while the barrel's lower edge and the top of the slide's arms follow
// Seam.
constexpr float Rails = -16, Seam = -5.5f, FrameEnd = 232, Piston = -16.5f;

void AddFrame(Model& model) {
  Part& frame = model.Add("Frame");
  frame[Phosphated].Plate({{-13, -24.5f, 2.2f},
                           {-8, -14, 4},
                           {0, -12.5f, 1},
                           {0.5f, Rails, 0.5f},
                           {FrameEnd, Rails, 0.6f},
                           {FrameEnd - 2, -23, 3},
                           {FrameEnd - 20, -33, 6},
                           {76, -35, 10},
                           {66, -44, 5},
                           {8, -44, 8},
                           {-3, -40, 6},
                           {-4, -29, 8},
                           {-11, -28, 2.2f}},
                          -FrameSide, FrameSide, {2, 2.6f, 4});
  // The nested outline is a hole, which turns this plate into the trigger guard. Its lower edge at
  // about -60 leaves some 5 mm of metal above the outer edge at -65. Keep the trigger's blade
  // within this opening.
  frame[Phosphated].Plate({{60, -32, 1},
                           {144, -30, 2},
                           {136.5f, -36, 6},
                           {133, -49, 16},
                           {138.5f, -62, 2},
                           {131, -65.5f, 4},
                           {84, -65, 16},
                           {56, -58, 5}},
                          -6.4f, 6.4f, {2, 2.6f, 4},
                          {{{70, -40, 5},
                            {122, -38, 6},
                            {126, -48, 14},
                            {127, -58, 4},
                            {120, -60.2f, 4},
                            {84, -59.8f, 13},
                            {68, -54, 6}}});
  for (int i = 0; i < 6; ++i) {  // for a finger of the other hand
    // The parabola follows the guard's hollow front. Its deepest point is at i = 2 with x = 133.8,
    // while i = 0 gives 134.6 and i = 5 gives 135.6. A straight row would sink into the guard or
    // float before it.
    const float y = -42 - 2.9f * static_cast<float>(i),
                x = 133.8f + 0.2f * static_cast<float>((i - 2) * (i - 2));
    frame[Phosphated].Plate(Box(x - 1.2f, y - 0.7f, x + 0.9f, y + 0.7f, 0.4f), -4.8f, 4.8f, {0.3f, 0.3f, 1});
  }
  // The grip's frame, of which its front and bottom are seen.
  frame[Phosphated].Plate(
      {{66, -40, 4}, {62, -60, 20}, {44, -131, 2}, {-20, -131, 3}, {-2, -60, 20}, {0, -40, 4}}, -11.5f, 11.5f,
      {3, 4, 4});
  // The dark mouth of the magazine well. It lies 0.06 mm below the grip's bottom at -131, so the
  // two faces do not coincide. It is 17 mm wide around a magazine of 16 mm, and shows once the
  // magazine has moved out.
  frame[Bore].Sheet({{-14, -8.5f, 2}, {38, -8.5f, 3}, {38, 8.5f, 3}, {-14, 8.5f, 2}}, -131.06f, -128,
                    {0.1f, 0.1f, 1});
  // The first and last pins sit on the pivots that AddControls gives to the trigger and the
  // hammer, so move them together. The hammer's pin is the one with a negative x and gets the
  // larger radius.
  for (const Vector2& at : {Vector2(98, -31), {17, -23}, {-3, -21}})
    Details::Pin(frame, Steel, at, at.x < 0 ? 2.6f : 2, FrameSide);
  Details::Engrave(frame, "50 MAG", {196, -24.5f}, 5, FrameSide, On::Sides);
}

void AddGrip(Model& model) {
  Part& grip = model.Add("Grips");
  grip[Rubber].Plate({{62, -38, 5},
                      {64.5f, -52, 10},
                      {58, -80, 40},
                      {51, -108, 30},
                      {48, -130.6f, 4},
                      {-26, -130.6f, 6},
                      {-25, -114, 24},
                      {-17.5f, -84, 50},
                      {-7, -54, 24},
                      {-5, -34, 8},
                      {8, -31, 6}},
                     -GripSide - 2, GripSide + 2, {6.5f, 8, 6});
  // The checkering stays inside the grip's outline. Its circular hole of radius 8 leaves a plain
  // ring around the screw of radius 4, which has the same centre.
  const Outline field{{52, -50, 6},   {48, -78, 30},  {38, -122, 4},
                      {-16, -122, 5}, {-10, -94, 40}, {6, -45, 8}};
  // The field rises 0.4 mm from the rubber and the screw's head 0.6 mm from the same surface, so
  // the head stands 0.2 mm above the checkering.
  grip[Checkered].OnSides(field, GripSide + 2, 0.4f, {0.6f, 0.4f, 2}, {Circle(21, -87, 8)});
  Details::Screw(grip, Blued, {21, -87}, 4, GripSide + 2, On::Sides, 70);
}

// Builds the slide from the rear forwards: a closed block, the open stretch at the port, two arms
// and the piece that joins them. The bolt head and rear sight belong to the same part, so they
// share its 58 mm of travel.
void AddSlide(Model& model) {
  Part& slide = model.Add("Slide");
  slide.movement = {.way = {-58, 0, 0}};
  // 0.4 mm below the top of the frame, so that the two overlap and no light shows between them.
  const float foot = Rails - 0.4f;
  slide[Phosphated].Bar({{-SlideSide, foot, 0.6f},
                         {SlideSide, foot, 0.6f},
                         {SlideSide, 1, 2.5f},
                         {10.4f, 16.6f, 2},
                         {-10.4f, 16.6f, 2},
                         {-SlideSide, 1, 2.5f}},
                        0, Port, {1.6f, 2, 4}, {}, Shape::Rounded::From);
  // Open to the right and on top; on the left a bridge runs up to the barrel.
  slide[Phosphated].Bar({{-SlideSide, foot, 0.6f},
                         {SlideSide, foot, 0.6f},
                         {SlideSide, 1, 2.5f},
                         {10.4f, 16.6f, 2},
                         {2, 16.6f, 0.4f},
                         {2, 12.6f, 0.4f},
                         {8.5f, 12.4f, 3},
                         {12, 0.5f, 3},
                         {12, -12, 1},
                         {-12, -12, 1},
                         {-12, -4, 0.4f},
                         {-SlideSide, -4, 0.8f}},
                        Port - 0.1f, PortEnd, {0.8f, 0.8f, 2}, {}, Shape::Rounded::To);
  // Two arms below the barrel, joined in front of the frame, where gas pushes them back.
  const Outline arm{
      {Port, foot, 0.6f}, {243, foot, 0.6f}, {243, Seam - 0.3f, 0.6f}, {Port, Seam - 0.3f, 0.6f}};
  // The arms begin 10.4 mm from the middle, while the barrel's body is 9.8 mm wide to a side at
  // the seam and its lug 9.5 mm. That leaves room for the arms to slide past.
  slide[Phosphated].Plate(arm, -SlideSide, -10.4f, {0.8f, 0.8f, 3});
  slide[Phosphated].Plate(arm, 10.4f, SlideSide, {0.8f, 0.8f, 3});
  // Begins 1 mm ahead of the frame's end, and the arms run 10 mm into it, up to 243.
  slide[Phosphated].Bar({{-SlideSide, Seam - 0.3f, 0.6f},
                         {SlideSide, Seam - 0.3f, 0.6f},
                         {SlideSide, -16, 4},
                         {10, -25, 6},
                         {-10, -25, 6},
                         {-SlideSide, -16, 4}},
                        FrameEnd + 1, 254, {2.2f, 3, 4});
  // The piston's front end lies 3 mm inside the cross piece that starts at 233, so the two look
  // joined. The rest reaches back over the frame.
  slide[Steel].Turned({{190, 0}, {190, 5, 0.5f}, {236, 5, 0.5f}, {236, 0}}, Piston, 0, 18);
  // The ridges are sunk 0.05 mm into the side, so their bases do not lie in its plane. Their top
  // at -1.2 must stay below y = 1, where the slide's side begins to lean inwards.
  Details::Ridges(slide, Phosphated, 35, 64, 10, {-13, -1.2f}, SlideSide - 0.05f);
  slide[Steel].Turned({{-0.3f, 0}, {-0.3f, 2.6f, 0.4f}, {1, 2.6f}}, 0.5f, 0, 14);  // the firing pin's end

  // The head that turns to lock itself to the barrel.
  slide[Steel].Turned({{Port - 2, 0},
                       {Port - 2, 10.6f, 0.5f},
                       {98, 10.6f, 0.8f},
                       {98, 9, 0.4f},
                       {109.4f, 9, 0.6f},
                       {109.4f, 0}});
  // Three lugs, 120 degrees apart. Their centres are 9 mm from the axis, so with a radius of 2.6
  // they reach 11.6 mm, 1 mm beyond the thickest part of the head.
  for (const float degrees : {20.0f, 140.0f, 260.0f}) {
    // The angle starts at the left side and climbs towards the top: 20 degrees gives up = 3.1 and
    // aside = 8.5.
    const float up = 9 * std::sin(glm::radians(degrees)), aside = 9 * std::cos(glm::radians(degrees));
    slide[Steel].Turned({{101, 0}, {101, 2.6f, 0.5f}, {109, 2.6f, 0.6f}, {109, 0}}, up, aside, 12);
  }

  IronSights::AddNotch(slide, Blued, 6, 16, {15.5f, 22.4f, 8});
  // The eye's line starts at y = 22.4, which is also the height of the front sight's top in
  // AddBarrel. Change both together, or the sights no longer line up.
  model.eye = IronSights::AtArmsLength({6, 22.4f, 0});
  for (const float aside : {-4.8f, 4.8f}) Details::SightDot(slide, WhitePaint, {6, 19.6f, aside}, 1.1f);

  // Naming the slide as parent makes the lever travel with it, on top of its own turn around (17,
  // -5). The slide's reference is used again below, so Add has to leave earlier references valid.
  Part& safety = model.Add("Safety", {17, -5, 0}, "Slide");
  safety.movement = {.turn = {-30, 0, 0}};
  safety[Blued].OnSides(
      {{11, -5, 5}, {17, 1, 5}, {23, -1, 4}, {34, 2.2f, 1.6f}, {34, -2.6f, 1.6f}, {23, -8, 5}, {17, -11, 5}},
      SlideSide, 1.8f, {0.8f, 0.8f, 3});
  // The thumb pieces start at 1.6 mm on levers 1.8 mm high, so they are sunk 0.2 mm into them.
  safety[Blued].OnSides({{24, -2.6f, 1}, {34, 2, 1.4f}, {34, -2.4f, 1.4f}, {24, -6.4f, 1}}, SlideSide + 1.6f,
                        2.6f, {0.8f, 0.9f, 3});
  Details::Pin(safety, Steel, {17, -5}, 2, SlideSide + 1.7f);
  // The red dot belongs to the slide and not to the lever, so it stays in place when the safety
  // turns.
  slide[RedPaint].OnLeft(Circle(26, -12, 1), SlideSide, 0.06f, {0.05f, 0.05f, 1});
}

void AddBarrel(Model& model) {
  Part& barrel = model.Add("Barrel");
  // The barrel has no parent, so the slide's travel does not carry it along. Its own movement goes
  // 14 mm the other way, towards the muzzle.
  barrel.movement = {.way = {14, 0, 0}};
  // The hole of radius 7.4 is wider than the bore of 6.6, which keeps this body out of the mouth.
  // The round core of radius 10.2 hides the hole's edge and reaches 0.6 mm below the flat
  // underside at -9.6.
  barrel[Phosphated].Bar({{-14.9f, Seam, 0.8f},
                          {-9.8f, Seam, 1},
                          {-9.2f, -9.6f, 4},
                          {9.2f, -9.6f, 4},
                          {9.8f, Seam, 1},
                          {14.9f, Seam, 0.8f},
                          {14.9f, 0.5f, 3},
                          {9.6f, 15.4f, 1.6f},
                          {-9.6f, 15.4f, 1.6f},
                          {-14.9f, 0.5f, 3}},
                         PortEnd + 0.5f, Muzzle - 2, {1.2f, 1.6f, 4, 0.1f}, {Circle(0, 0, 7.4f)});
  // Its round core shows at the mouth and, when the slide is back, from below.
  barrel[Phosphated].Turned({{150, 0},
                             {150, 10.2f},
                             {Muzzle, 10.2f, 1.4f},
                             {Muzzle, 8.4f, 0.5f},
                             {Muzzle - 1.2f, 6.6f, 0.5f},
                             {Muzzle - 12, 6.6f}});
  // The chamber's end bridges the open port from 110 and runs 3.5 mm into the outer body, which
  // starts at 124.5.
  barrel[Steel].Turned({{Breech, 0}, {Breech, 10.8f, 0.8f}, {PortEnd + 4, 10.8f}, {PortEnd + 4, 0}});
  Details::Bore(barrel, Muzzle, 6.6f);
  // The lug starts inside the barrel's body and goes down to -22, 6 mm below the frame's top, so
  // that barrel and frame show no gap.
  barrel[Phosphated].Bar(
      {{-9.5f, Seam + 2}, {9.5f, Seam + 2}, {9.5f, -18, 5}, {6, -22, 4}, {-6, -22, 4}, {-9.5f, -18, 5}},
      PortEnd, 186, {0.8f, 0.8f, 2});
  // A rail for a scope, cut across.
  barrel[Phosphated].Bar({{-8, 14}, {8, 14}, {8, 16.4f, 0.4f}, {-8, 16.4f, 0.4f}}, 132, 238, {0.4f, 0.5f, 2});
  for (int i = 0; i < 11; ++i) {
    // The last of the eleven teeth starts at 232.5 and ends at 237.9, just within the rail's base,
    // which ends at 238. A larger step or count would leave a tooth hanging over.
    const float x = 132 + 10.05f * static_cast<float>(i);
    barrel[Phosphated].Bar(
        {{-8, 15}, {8, 15}, {9.6f, 17, 0.4f}, {8, 19, 0.5f}, {-8, 19, 0.5f}, {-9.6f, 17, 0.4f}}, x, x + 5.4f,
        {0.4f, 0.5f, 2});
  }
  barrel[Phosphated].Plate({{241, 14}, {259, 14}, {258, 17, 1}, {250, 22.2f, 1}, {243, 22.4f, 0.6f}}, -1.6f,
                           1.6f, Crisp);
  Details::SightDot(barrel, WhitePaint, {242.6f, 19.8f, 0}, 1.2f);
}

void AddControls(Model& model) {
  Part& slideStop = model.Add("SlideStop", {112, -24, 0});
  // The lever's far end lies 40 mm behind the pivot, so 7 degrees move it by about 4.9 mm.
  slideStop.movement = {.turn = {7, 0, 0}};
  slideStop[Blued].OnLeft({{117, -24, 5},
                           {112, -18.6f, 4},
                           {90, -17, 2},
                           {72, -16.8f, 1},
                           {72, -21.6f, 1.4f},
                           {92, -22.4f, 4},
                           {112, -29, 5}},
                          FrameSide, 1.8f, {0.6f, 0.7f, 3});
  // The lever exists on the left alone, so the side must be given. With the default, a second set
  // of ridges would float beside the frame's right side.
  Details::Ridges(slideStop, Blued, 73, 84, 5, {-21, -17.6f}, FrameSide + 1.7f, 0, On::Left);

  Part& takedown = model.Add("Takedown", {146, -25, 0});
  takedown.movement = {.turn = {-70, 0, 0}};
  takedown[Blued].OnLeft({{141, -25, 5},
                          {146, -20, 5},
                          {151, -23, 4},
                          {161, -22.4f, 2},
                          {161, -26.6f, 2},
                          {150, -29.5f, 5},
                          {144, -29.5f, 4}},
                         FrameSide, 1.8f, {0.7f, 0.8f, 3});
  // The pin's other end is centred on the pivot, so it stays in place while the lever turns.
  takedown[Blued].OnRight(Circle(146, -25, 4), FrameSide, 1, {0.7f, 0.7f, 3});

  Part& release = model.Add("MagazineRelease");
  // The button sits on the left, so -z pushes it inwards. It stands 2.5 mm out of the frame's
  // side, of which the 2 mm of travel leave 0.5.
  release.movement = {.way = {0, 0, -2}};
  release[Blued].OnLeft(Circle(61, -42, 4.4f), FrameSide - 0.5f, 3, {0.9f, 0.8f, 3});

  // Drawn with the hammer down: its face at -0.6 is 0.3 mm behind the firing pin's end. The turn
  // of 46 degrees starts from there.
  Part& hammer = model.Add("Hammer", {-3, -21, 0});
  hammer.movement = {.turn = {46, 0, 0}};
  hammer[Blued].Plate({{-8, -23, 4},
                       {1, -23, 3},
                       {-0.6f, -9, 2},
                       {-0.6f, 6, 1.6f},
                       {-5, 10.5f, 3},
                       {-11, 9, 6},
                       {-18, 12.4f, 1.6f},
                       {-20, 8.4f, 1.6f},
                       {-12.5f, 0, 9},
                       {-8.5f, -10, 9}},
                      -4.6f, 4.6f, {1, 1.3f, 3});
  for (int i = 0; i < 5; ++i) {  // against a slipping thumb
    const float x = -19 + 1.8f * static_cast<float>(i), y = 11 - 0.45f * static_cast<float>(i);
    hammer[Blued].Plate(Circle(x + 1, y + 0.9f, 0.8f), -4.8f, 4.8f, {0.3f, 0.4f, 2});
  }

  Part& trigger = model.Add("Trigger", {98, -31, 0});
  trigger.movement = {.turn = {-14, 0, 0}};
  trigger[Blued].Plate({{90, -34, 2},
                        {103, -34, 2},
                        {100, -44, 14},
                        {98.5f, -51, 16},
                        {103, -59, 1.6f},
                        {98.5f, -60, 1.6f},
                        {92, -51, 16},
                        {92, -42, 12}},
                       -4.4f, 4.4f, {1.5f, 1.9f, 4});
}

void AddMagazine(Model& model) {
  Part& magazine = model.Add("Magazine");
  // The path slants like the grip, 31 mm back for 124 mm down, so the magazine slides out along
  // its well. The row of holes below leans at nearly the same rate.
  magazine.movement = {.way = {-31, -124, 0}};
  magazine[Blued].Plate({{8, -24, 2}, {57, -21, 2}, {58, -44, 10}, {37, -131, 1}, {-13, -131, 1}}, -8, 8,
                        {2.6f, 3.6f, 4});
  // The floor plate starts 0.2 mm below the grip's frame and is wider than it, so it covers the
  // dark mouth of the well while the magazine is in.
  magazine[Blued].Plate(
      {{-21, -131.2f, 1}, {45.5f, -131.2f, 1}, {44.5f, -136.5f, 2.5f}, {-21, -136.5f, 2.5f}}, -12.6f, 12.6f,
      {1.8f, 2, 4});
  Details::CountingHoles(magazine, {26, -50}, {-3, -12.5f}, 6, 2, 8);
  Cartridges::Calibre50.AddTo(magazine, {14, -18, 0}, 0.09f);
}

}  // namespace

Model Tables::DesertEagle() {
  Model model;
  AddFrame(model);
  AddGrip(model);
  AddSlide(model);
  AddBarrel(model);
  AddControls(model);
  AddMagazine(model);
  return model;
}
