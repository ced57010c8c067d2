// 217 mm long, with a barrel of 125 mm. x = 0 is the slide's rear end.
#include "content/weapons/Cartridge.h"
#include "content/weapons/Details.h"
#include "content/weapons/IronSights.h"
#include "content/weapons/Tables.h"

using enum Finish;
using Details::On;

namespace {

// Breech is where the solid rear of the slide ends and the barrel is measured from: 180 - 55 = 125
// mm. The muzzle stands 180 - 174 = 6 mm out of the slide.
constexpr float Breech = 55, SlideEnd = 174, Muzzle = 180;
// Half widths, counted from the middle plane z = 0. What is laid on a side starts from one of
// these and adds its own thickness, so changing one carries its details along.
constexpr float SlideSide = 13.8f, FrameSide = 13.2f, GripSide = 12.6f;
// Height of the spring's axis, shared by the hole in the slide's front ring, the rod and the
// spring, which must stay in line.
constexpr float RodHeight = -14.6f;

void AddFrame(Model& model) {
  Part& frame = model.Add("Frame");
  // From the tang to the trigger; in front of it, a channel for the recoil spring.
  frame[Anodised].Plate({{-36, -15, 1.8f},
                         {-24, -7, 12},
                         {-1.5f, -4.2f, 1},
                         {-1.5f, -8.8f, 0.5f},
                         {92, -8.8f, 1},
                         {92, -23.5f, 1},
                         {36, -28, 3},
                         {-8, -38, 4},
                         {-17, -34, 9},
                         {-21, -25, 9},
                         {-35, -19.5f, 1.8f}},
                        -FrameSide, FrameSide, {1.6f, 2, 3});
  // The clamp leaves what lies in front of x = -8 as it is. Squaring makes the taper set in
  // without a kink.
  frame.Bend(0, [](Vector3 at) {  // narrower towards the tang
    // Runs from 0 at x = -8 to 1 at the tang's end, x = -36, where the half width shrinks from
    // 13.2 to 13.2 * 0.58 = 7.7 mm. Halfway, at x = -22, the factor is still 0.895.
    const float behind = std::max(0.0f, -8 - at.x) / 28;
    return WithZ(at, at.z * (1 - 0.42f * behind * behind));
  });
  // A trough seen from the end, as z and y. Its walls are 13.2 - 9.6 = 3.6 mm thick and its floor
  // 3.4 mm, and it is open at the top, where the slide closes it.
  frame[Anodised].Bar({{-FrameSide, -8.8f, 0.5f},
                       {-9.6f, -8.8f, 0.5f},
                       {-9.6f, -15, 5},
                       {-5, -20, 4},
                       {5, -20, 4},
                       {9.6f, -15, 5},
                       {9.6f, -8.8f, 0.5f},
                       {FrameSide, -8.8f, 0.5f},
                       {FrameSide, -15.5f, 7},
                       {7, -23.4f, 6},
                       {-7, -23.4f, 6},
                       {-FrameSide, -15.5f, 7}},
                      90, 163, {0.6f, 0.8f, 2});
  // The guard is drawn in at its front, for a second hand.
  frame[Anodised].Plate(
      {{24, -24, 1},
       {101, -21, 2},
       {98, -27, 5},
       {94.5f, -38, 16},
       {100, -49.5f, 2},
       {95, -53.5f, 3},
       {50, -52.5f, 14},
       {26, -45, 4}},
      -5.6f, 5.6f, {1.8f, 2.4f, 4},
      {{{37, -28.5f, 5}, {88, -27, 5}, {86.5f, -38, 16}, {90, -47, 3.5f}, {52, -48, 12}, {36, -42, 6}}});
  // The squared term lets the ridges follow the guard's hollow front: x is 96.08 for the first,
  // 95.6 for the third, where the hollow is deepest, and 96.68 for the last.
  for (int i = 0; i < 6; ++i) {
    const float y = -31 - 2.6f * static_cast<float>(i),
                x = 95.6f + 0.12f * static_cast<float>((i - 2) * (i - 2));
    // Each ridge is 1.4 mm high at a spacing of 2.6 mm, which leaves gaps of 1.2 mm.
    frame[Anodised].Plate(Box(x - 0.8f, y - 0.7f, x + 0.8f, y + 0.7f, 0.4f), -4.2f, 4.2f, {0.3f, 0.3f, 1});
  }
  // The grip's straps, between the plates.
  frame[Anodised].Plate({{36.5f, -26, 3},
                         {36, -36, 9},
                         {30.5f, -54, 30},
                         {22, -82, 40},
                         {16.5f, -103, 12},
                         {19, -113.5f, 2},
                         {-37.5f, -113.5f, 5},
                         {-36.5f, -100, 20},
                         {-30.5f, -73, 40},
                         {-21.5f, -46, 26},
                         {-19.5f, -33, 10},
                         {-12, -24, 4}},
                        -GripSide, GripSide, {4.6f, 5.5f, 5});
  // The grip is solid, so the magazine's opening is only a dark sheet. It reaches 0.15 mm below
  // the straps' end at -113.5; level with it or higher, it would be hidden or flicker.
  frame[Bore].Sheet({{-29, -9.2f, 2}, {12, -9.2f, 3}, {12, 9.2f, 3}, {-29, 9.2f, 2}}, -113.65f, -110,
                    {0.1f, 0.1f, 1});
  // A loop behind the grip. Both ends start at x = -36, inside the strap, so that no open end
  // shows.
  frame[Steel].Hose(
      {{{-36, -104, 0}, 1.3f}, {{-41.5f, -106, 0}, 1.3f}, {{-42, -111.5f, 0}, 1.3f}, {{-36, -112, 0}, 1.3f}},
      8);
  // The bar from the trigger to the hammer runs outside.
  frame[Blued].OnRight({{2, -13.2f, 1},
                        {30, -12.4f, 3},
                        {61, -15.5f, 2},
                        {61, -20, 2},
                        {30, -16.8f, 3},
                        {14, -17.2f, 2},
                        {2, -20, 1}},
                       FrameSide, 1.1f, {0.4f, 0.4f, 2});
  // The far end of the takedown lever's axle, centred on that lever's pivot. It belongs to the
  // frame and so stays put when the lever turns.
  frame[Blued].OnRight(Circle(97, -14.6f, 4), FrameSide, 0.8f, {0.6f, 0.5f, 2});
  // This pin and the next sit at the pivots that AddControls gives the trigger and the hammer.
  // Move a pivot and its pin has to follow.
  Details::Pin(frame, Blued, {64, -17.5f}, 2.3f, FrameSide, On::Left);
  Details::Pin(frame, Blued, {-13, -11}, 2.6f, FrameSide);
  Details::Pin(frame, Blued, {85, -19}, 1.3f, FrameSide);
}

void AddGrips(Model& model) {
  Part& grips = model.Add("Grips");
  const Outline plate{{4, -24.5f, 6},    {27, -26, 6},      {29.5f, -37, 12},     {24, -56, 30},
                      {15, -84, 40},     {8, -108, 4},      {-32.2f, -108.5f, 5}, {-30, -96, 20},
                      {-23.5f, -70, 40}, {-14.5f, -46, 20}, {-13, -34, 8}};
  // The plates lie on the straps, from 12.6 to 16.2 mm off the middle. What follows is stacked on
  // that outer face, hence GripSide + 3.6.
  grips[Polymer].OnSides(plate, GripSide, 3.6f, {3.2f, 3.4f, 5});
  const Outline checkered{{6, -29.5f, 4},    {22, -30.5f, 4},    {24.5f, -38, 10},  {19.5f, -56, 30},
                          {10.8f, -84, 40},  {4.8f, -103.5f, 3}, {-26.7f, -104, 3}, {-24.5f, -92, 20},
                          {-18.5f, -70, 40}, {-9.5f, -47, 20},   {-8, -36, 7}};
  // The checkering keeps inside the plate's outline and leaves a smooth border. Its round hole of
  // radius 7.2 takes the disc of radius 6.3 added next, with a ring of 0.9 mm between them.
  grips[Checkered].OnSides(checkered, GripSide + 3.6f, 0.35f, {0.5f, 0.35f, 2}, {Circle(0.5f, -65, 7.2f)});
  grips[Polymer].OnSides(Circle(0.5f, -65, 6.3f), GripSide + 3.6f, 0.3f, {1.2f, 0.3f, 3});
  for (const Vector2& at : {Vector2(15, -36.5f), Vector2(-15.5f, -94)}) {
    grips[Polymer].OnSides(Circle(at.x, at.y, 4.6f), GripSide + 3.6f, 0.45f, {0.6f, 0.4f, 2});
    // The screw's base lies at 16.5 mm, 0.15 below the face of its raised seat at 12.6 + 3.6 +
    // 0.45 = 16.65. The last argument differs between the two, 45 and -46.5.
    Details::Screw(grips, Blued, at, 3.2f, GripSide + 3.9f, On::Sides, at.x * 3);
  }
}

void AddSlide(Model& model) {
  Part& slide = model.Add("Slide");
  // Full travel to the rear. What is added to this part, sights and dots included, moves with it.
  slide.movement = {.way = {-50, 0, 0}};
  const Outline section{{-SlideSide, -8.5f, 0.7f}, {SlideSide, -8.5f, 0.7f}, {SlideSide, 5.5f, 3},
                        {8.8f, 12.4f, 4},          {-8.8f, 12.4f, 4},        {-SlideSide, 5.5f, 3}};
  slide[Phosphated].Bar(section, 0, Breech, {0.9f, 0.9f, 3});
  // The walls beside the barrel, which lies open on top.
  const Outline wall{{Breech - 2, -8.5f, 0.7f},
                     {SlideEnd - 3, -8.5f, 0.7f},
                     {SlideEnd - 3, 4.6f, 1},
                     {152, 4.6f, 9},
                     {143, 0.8f, 9},
                     {74, 0.8f, 10},
                     {65, 4.8f, 9},
                     {Breech - 2, 4.8f, 1}};
  // The walls begin 2 mm inside the solid rear and end inside the front ring, so no gap shows at
  // either joint. Their inner faces at 8.4 mm clear the chamber's block, which is 8 mm to each
  // side.
  slide[Phosphated].Plate(wall, -SlideSide, -8.4f, {0.8f, 0.8f, 3});
  slide[Phosphated].Plate(wall, 8.4f, SlideSide, {0.8f, 0.8f, 3});
  // The ring that the barrel comes out of, and below it the one for the spring's rod.
  slide[Phosphated].Bar({{-SlideSide, -8.5f, 0.7f},
                         {-8.6f, -8.5f, 1},
                         {-8.6f, -16, 6},
                         {-4, -21.4f, 5},
                         {4, -21.4f, 5},
                         {8.6f, -16, 6},
                         {8.6f, -8.5f, 1},
                         {SlideSide, -8.5f, 0.7f},
                         {SlideSide, 5, 5},
                         {8, 11.6f, 6},
                         {-8, 11.6f, 6},
                         {-SlideSide, 5, 5}},
                        164.5f, SlideEnd, {1.8f, 2.4f, 4}, {Circle(0, 0, 7.6f), Circle(0, RodHeight, 4.1f)});
  // Carries the ring's upper half further back, overlapping it by 3.5 mm. With the slide fully
  // back its rear edge reaches 149 - 50 = 99, still in front of the chamber's block, which ends at
  // 84.
  slide[Phosphated].Bar({{-SlideSide, -8, 0.7f},
                         {SlideSide, -8, 0.7f},
                         {SlideSide, 5, 5},
                         {8, 11.6f, 6},
                         {-8, 11.6f, 6},
                         {-SlideSide, 5, 5}},
                        149, 168, {0.9f, 1.2f, 3}, {Circle(0, 0, 7.6f)});

  Details::Engrave(slide, "M9 9x19", {107, -4.2f}, 3.4f, SlideSide, On::Left);
  Details::Ridges(slide, Phosphated, 23, 38.5f, 8, {-6.5f, 5}, SlideSide - 0.05f);
  // Sunk 0.4 mm into the slide and 1 mm thick, so it stands out 0.6. The red mark therefore starts
  // at SlideSide + 0.6, right on its face; a change of thickness must reach both lines.
  slide[Blued].OnRight({{39.5f, 0.4f, 0.8f}, {57, 0.4f, 0.5f}, {57, 4.8f, 0.5f}, {39.5f, 4.4f, 0.8f}},
                       SlideSide - 0.4f, 1, {0.5f, 0.5f, 2});
  slide[RedPaint].OnRight(Box(42, 1.7f, 44.6f, 3.1f, 0.6f), SlideSide + 0.6f, 0.06f, {0.05f, 0.05f, 1});
  Details::Pin(slide, Blued, {48.5f, 2.6f}, 0.9f, SlideSide + 0.5f, On::Right);
  // Starts a quarter of a millimetre behind the slide's rear face, so that the two faces don't
  // coincide.
  slide[Steel].Turned({{-0.25f, 0}, {-0.25f, 2.1f, 0.4f}, {1, 2.1f}}, 0.5f, 0, 14);  // the firing pin's end

  IronSights::AddNotch(slide, Phosphated, 4, 13.5f, {11, 17, 8.4f, 2.1f, 3.6f});
  // The eye is set at the height of the sights' upper edge, 17, which is also the top of the front
  // blade below. Raise one and the others must follow, or the line of sight tilts.
  model.eye = IronSights::AtArmsLength({4, 17, 0});
  slide[Phosphated].Plate({{154, 11}, {168, 10.5f}, {166.5f, 14, 2}, {163, 17, 1}, {156, 17, 0.6f}}, -1.5f,
                          1.5f, Crisp);
  for (const float aside : {-4.7f, 4.7f}) Details::SightDot(slide, WhitePaint, {4, 15.1f, aside}, 1.1f);
  // The blade's rear edge slopes from (154, 11) to (156, 17). At the dot's height of 15.2 it has
  // reached x = 154 + 2 * 4.2 / 6 = 155.4, so the dot lies on the slope.
  Details::SightDot(slide, WhitePaint, {155.4f, 15.2f, 0}, 1.1f);
}

void AddControls(Model& model) {
  // The lever is tied to the slide by name, so it travels with it while turning about its own
  // pivot.
  Part& safety = model.Add("Safety", {17, 1, 0}, "Slide");
  safety.movement = {.turn = {38, 0, 0}};
  const Outline lever{{22.5f, -1.5f, 4},   {21.5f, 5.5f, 4}, {12, 7, 3},  {0.5f, 10, 1.6f},
                      {-0.5f, 5.8f, 1.6f}, {9, 1.5f, 4},     {14, -4, 4}, {20, -5.5f, 4}};
  safety[Blued].OnSides(lever, SlideSide, 1.6f, {0.7f, 0.7f, 3});
  // The thumb piece begins 0.2 mm inside the lever, whose face is at SlideSide + 1.6, and ends at
  // SlideSide + 4.4. The ridges below start 0.1 mm under that face, so nothing floats.
  safety[Blued].OnSides({{11, 4.4f, 1}, {10.5f, 7.5f, 1}, {0.8f, 9.8f, 1.2f}, {0, 6, 1.2f}}, SlideSide + 1.4f,
                        3, {0.8f, 0.9f, 3});
  for (int i = 0; i < 4; ++i) {
    // Each ridge sits a little lower than the one behind it, 6.2 down to 5.15, as the thumb piece
    // slopes down to the front.
    const float x = 1.8f + 2.2f * static_cast<float>(i), y = 6.2f - 0.35f * static_cast<float>(i);
    safety[Blued].OnSides(
        {{x, y, 0.2f}, {x + 0.9f, y - 0.1f, 0.2f}, {x + 1.4f, y + 3, 0.2f}, {x + 0.5f, y + 3.2f, 0.2f}},
        SlideSide + 4.3f, 0.4f, {0.3f, 0.3f, 1});
  }
  Details::Pin(safety, Steel, {17.3f, 0.6f}, 1.5f, SlideSide + 1.6f);

  Part& slideStop = model.Add("SlideStop", {67, -14, 0});
  slideStop.movement = {.turn = {9, 0, 0}};
  slideStop[Blued].OnLeft({{70, -16.5f, 2.5f},
                           {70, -11.5f, 2.5f},
                           {54, -11, 2},
                           {30, -9.6f, 0.8f},
                           {27.5f, -13, 1},
                           {52, -14.8f, 3}},
                          FrameSide, 1.5f, {0.5f, 0.5f, 2});
  // The ledge for the thumb, begun 0.1 mm inside the lever it stands on.
  slideStop[Blued].OnLeft({{41, -13.6f, 0.5f}, {41, -10.6f, 0.5f}, {28.8f, -9.6f, 1}, {28, -12.8f, 1}},
                          FrameSide + 1.4f, 2, Crisp);

  Part& takedown = model.Add("Takedown", {97, -14.6f, 0});
  takedown.movement = {.turn = {80, 0, 0}};
  takedown[Blued].OnLeft(
      {{101, -14.6f, 4}, {97, -10.2f, 4}, {92.5f, -14, 4}, {93.5f, -25, 2}, {98.5f, -25, 2}}, FrameSide, 1.6f,
      {0.6f, 0.6f, 2});

  Part& release = model.Add("MagazineRelease");
  // Left is positive z, so this presses the button in from the left. Its left end stands 2.2 mm
  // out of the grip and its right end 0.6; pressed by 1.6 mm, the two heights swap.
  release.movement = {.way = {0, 0, -1.6f}};
  release[Blued].OnLeft(Circle(32.2f, -31.5f, 4.2f), GripSide - 1, 3.2f, {0.8f, 0.6f, 2});
  for (int i = -1; i <= 1; ++i) {
    const float x = 32.2f + 2.2f * static_cast<float>(i);
    release[Blued].OnLeft(Box(x - 0.5f, -34, x + 0.5f, -29, 0.2f), GripSide + 2.2f, 0.4f, {0.3f, 0.3f, 1});
  }
  release[Blued].OnRight(Circle(32.2f, -31.5f, 3.2f), GripSide - 1, 1.6f, {0.8f, 0.6f, 2});

  Part& hammer = model.Add("Hammer", {-13, -11, 0});
  // Drawn with the hammer down, its face at x = -0.6, just behind the firing pin's end at -0.25. A
  // positive turn swings the head to the rear, which cocks it.
  hammer.movement = {.turn = {52, 0, 0}};
  hammer[Blued].Plate({{-18, -12, 4},
                       {-9.5f, -14, 4},
                       {-3.5f, -5, 4},
                       {-0.6f, -3.5f, 0.8f},
                       {-0.6f, 4.6f, 1},
                       {-4, 9, 4},
                       {-11, 12.6f, 4},
                       {-17, 9.5f, 4},
                       {-16.5f, 3, 4},
                       {-12, -1.5f, 5}},
                      -3.9f, 3.9f, {0.8f, 1, 3}, {Circle(-10.6f, 6.4f, 2.5f)});

  Part& trigger = model.Add("Trigger", {64, -17.5f, 0});
  // Negative, since the blade hangs below its pivot and has to swing to the rear.
  trigger.movement = {.turn = {-16, 0, 0}};
  trigger[Blued].Plate({{58.5f, -20, 2},
                        {69, -20, 2},
                        {68.5f, -28, 6},
                        {66, -36, 14},
                        {70.5f, -44.5f, 1.3f},
                        {67.5f, -46.2f, 1.3f},
                        {61.5f, -38, 14},
                        {60, -29, 8}},
                       -3.6f, 3.6f, {1.3f, 1.6f, 4});
}

void AddBarrel(Model& model) {
  Part& barrel = model.Add("Barrel");
  barrel.movement = {.way = {-3, 0, 0}};
  // The outline goes along the outside, turns in at the muzzle and runs 12 mm back as the bore's
  // wall. Details::Bore gets the same muzzle and the same radius of 4.7, and these must agree.
  barrel[Blued].Turned({{Breech + 2, 0},
                        {Breech + 2, 7.3f, 0.4f},
                        {90, 7.3f, 1},
                        {94, 6.9f, 2},
                        {166, 6.9f, 0.5f},
                        {167, 7.3f, 0.5f},
                        {Muzzle, 7.3f, 1.2f},
                        {Muzzle, 4.7f, 0.7f},
                        {Muzzle - 12, 4.7f}});
  Details::Bore(barrel, Muzzle, 4.7f);
  // The chamber's block, whose hood reaches over the breech; below it the block that locks it to the slide.
  barrel[Blued].Bar({{-8, -8, 1}, {8, -8, 1}, {8, 4, 2.5f}, {5, 9.6f, 3.5f}, {-5, 9.6f, 3.5f}, {-8, 4, 2.5f}},
                    Breech + 0.4f, 84, {0.8f, 1, 3});
  barrel[Steel].Plate({{76, -6, 1}, {108, -6, 2}, {108, -12, 2}, {96, -17, 2}, {84, -19, 1}, {76, -12, 1}},
                      -7.6f, 7.6f, {0.8f, 0.8f, 2});

  Part& rod = model.Add("RecoilRod");
  // The head, of radius 4.4, holds the spring's rear end. The thin rest, of radius 2.4, passes
  // through the slide's lower ring, whose hole has 4.1.
  rod[Steel].Turned(
      {{98, 0}, {98, 4.4f, 0.3f}, {100.5f, 4.4f, 0.3f}, {100.5f, 2.4f}, {173, 2.4f, 0.4f}, {173.4f, 0}},
      RodHeight, 0, 18);
  Part& spring = model.Add("RecoilSpring", {98, RodHeight, 0});
  // Runs from inside the rod's head, which ends at 100.5, to just inside the slide's front ring,
  // which begins at 164.5.
  Details::Spring(spring, Steel, 100, 165, 4.2f, RodHeight, 13);
}

void AddMagazine(Model& model) {
  Part& magazine = model.Add("Magazine");
  // Down and slightly back, along the lean of the grip, by about the magazine's own length.
  magazine.movement = {.way = {-16, -118, 0}};
  magazine[Blued].Plate({{-17, -16, 1.5f},
                         {17.5f, -13, 1.5f},
                         {20, -26, 4},
                         {9.5f, -86, 30},
                         {5, -114, 1},
                         {-30, -114, 1},
                         {-26, -90, 30},
                         {-15, -45, 30}},
                        -9, 9, {3, 5, 4});
  magazine[Polymer].Plate({{-38, -114, 1.5f}, {18.5f, -114, 1.5f}, {17, -119.5f, 2.5f}, {-36, -119.5f, 3}},
                          -13.4f, 13.4f, {2.2f, 2.6f, 4});
  // Start and step: the sixth hole lies at (-7 - 5 * 2.4, -42 - 5 * 11) = (-19, -97). The grip
  // hides them until the magazine is drawn.
  Details::CountingHoles(magazine, {-7, -42}, {-2.4f, -11}, 6, 1.5f, 9);
  Cartridges::Pistol9x19.AddTo(magazine, {-13, -11.7f, 0}, 0.09f);
}

}  // namespace

// Starts from an empty model, and each step adds its own named parts. AddSlide comes before
// AddControls, because the safety refers to the slide by name.
Model Tables::M9() {
  Model model;
  AddFrame(model);
  AddGrips(model);
  AddSlide(model);
  AddControls(model);
  AddBarrel(model);
  AddMagazine(model);
  return model;
}
