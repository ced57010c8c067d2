// 216 mm long, with a barrel of 127 mm. x = 0 is the slide's rear end.
#include "content/weapons/Cartridge.h"
#include "content/weapons/Details.h"
#include "content/weapons/Handguns.h"
#include "content/weapons/IronSights.h"
#include "content/weapons/Tables.h"

using enum Finish;
using Details::On;

namespace {

// Builds a self-loading pistol as one Model, from the frame outwards: grips, slide, controls,
// barrel with its spring, and magazine. The three half widths step down from slide to frame to
// grip, and side details are placed from them. Rails is where slide and frame meet, and Spring the
// height of the recoil spring's axis, used by the slide's front, the bushing, the plug and the
// spring itself. Bushing and plug are children of the slide and travel with it, while the barrel
// is a part of its own because it moves far less. Left is positive z.
constexpr float Breech = 60.5f, PortEnd = 104, SlideEnd = 184, Muzzle = 188;
constexpr float SlideSide = 11.7f, FrameSide = 10.8f, GripSide = 10.6f;
constexpr float Rails = -10.6f, Spring = -14.8f, DustCover = 146;

void AddFrame(Model& model) {
  Part& frame = model.Add("Frame");
  frame[Blued].Plate({{-13, -17, 2},
                      {-9, -12, 3},
                      {-2, Rails, 1},
                      {100, Rails, 0.5f},
                      {100, -23.6f, 1},
                      {54, -25.4f, 8},
                      {43.5f, -33, 4},
                      {37, -46, 3},
                      {6, -46, 3},
                      {-5, -33, 6},
                      {-9, -25, 6}},
                     -FrameSide, FrameSide, {1.2f, 1.6f, 3});
  // In front a half tube around the recoil spring.
  frame[Blued].Bar({{-FrameSide, Rails, 0.5f},
                    {-7.4f, Rails, 0.5f},
                    {-7.4f, -20.6f, 7},
                    {7.4f, -20.6f, 7},
                    {7.4f, Rails, 0.5f},
                    {FrameSide, Rails, 0.5f},
                    {FrameSide, -23.6f, 9.5f},
                    {-FrameSide, -23.6f, 9.5f}},
                   97, DustCover, {0.6f, 0.8f, 2});
  frame[Blued].Plate(
      {{44, -23, 1}, {102, -21, 3}, {104.5f, -50, 18}, {54, -50, 16}, {40, -44, 4}}, -4.6f, 4.6f,
      {1.5f, 1.9f, 4},
      {{{48, -28, 3}, {97, -26.4f, 6}, {100.5f, -46.4f, 14.5f}, {55, -46.4f, 12}, {46, -41.5f, 4}}});
  // The grip between its plates; the mainspring's housing behind it is arched and grooved.
  frame[Blued].Plate({{45, -18, 3},
                      {43, -38, 12},
                      {31.5f, -74, 60},
                      {18.5f, -117.5f, 2},
                      {-29.5f, -117.5f, 3},
                      {-24, -92, 30},
                      {-14, -58, 20},
                      {-4, -38, 8},
                      {0, -18, 4}},
                     -GripSide, GripSide, {3.2f, 4.2f, 5});
  frame[Blued].Plate({{-12, -62, 1.5f},
                      {-18.2f, -62.5f, 2},
                      {-25.5f, -80, 24},
                      {-33, -101, 16},
                      {-33.5f, -117.2f, 2.5f},
                      {-20, -117.2f, 2}},
                     -7.6f, 7.6f, {2.2f, 3, 4});
  // Five ribs 1.1 wide at a spacing of 2.4 leave grooves of 1.3. The outermost reach 5.35 to
  // either side, within the housing's 7.6.
  for (int i = -2; i <= 2; ++i) {
    const float aside = 2.4f * static_cast<float>(i);
    frame[Blued].Plate({{-19.3f, -66, 2}, {-26, -82, 24}, {-33.5f, -101.5f, 16}, {-34, -112, 2}, {-26, -112}},
                       aside - 0.55f, aside + 0.55f, {0.4f, 0.4f, 1});
  }
  // Reaches 0.16 below the grip's end at -117.5 to be seen. The magazine's base is larger than
  // this patch, so the dark opening appears once the magazine is out.
  frame[Bore].Sheet({{-24, -7, 2}, {14, -7, 3}, {14, 7, 3}, {-24, 7, 2}}, -117.66f, -114, {0.1f, 0.1f, 1});
  // The loop's first and last points lie inside the housing, which hides its open ends.
  frame[Blued].Hose({{{-29, -115.5f, 0}, 1.4f},
                     {{-34, -118, 0}, 1.4f},
                     {{-33, -123, 0}, 1.4f},
                     {{-28, -122, 0}, 1.4f},
                     {{-27, -116, 0}, 1.4f}},
                    8);
  Details::Pin(frame, Blued, {-27.5f, -112.5f}, 1.7f, 7.4f);
  Details::Pin(frame, Blued, {-5.5f, -17.5f}, 2.2f, FrameSide, On::Right);
  Details::Pin(frame, Blued, {6, -23}, 1.6f, FrameSide);
  frame[Blued].OnLeft({{2, -18.2f, 1.4f}, {38, -18.2f, 1.4f}, {38, -15, 1.4f}, {2, -15, 1.4f}}, FrameSide, 2,
                      {1.2f, 1.2f, 3});  // the tube whose plungers hold safety and slide stop
  Details::Engrave(frame, "45 27119", {72, -18.4f}, 3, FrameSide, On::Right);
}

void AddGrips(Model& model) {
  Part& grips = model.Add("Grips");
  const Outline plate{{8, -37, 6},          {35, -39, 9},   {37.5f, -46, 9},  {29, -74, 60}, {17.5f, -113, 3},
                      {-21.5f, -113.5f, 3}, {-19, -94, 30}, {-9.5f, -62, 30}, {2, -41, 9}};
  grips[GripWood].OnSides(plate, GripSide, 5.2f, {4.4f, 5, 6});
  // Cut crosswise, except for a diamond around each screw.
  const Vector2 screws[] = {{20, -44.5f}, {-6.2f, -106}};
  // The plain diamonds come from the outline itself: it cuts in to (18, -58.5) below the upper
  // screw and to (-3, -92.5) above the lower one. A moved screw needs these corners moved with it.
  const Outline field{{9.5f, -46.5f}, {18, -58.5f}, {29.5f, -47},  {30, -55},         {25, -73},
                      {14.2f, -107},  {9, -106.5f}, {-3, -92.5f},  {-16.5f, -106.5f}, {-16.8f, -100},
                      {-14, -88},     {-5, -59.5f}, {3.4f, -44.5f}};
  Handguns::Checkering(grips, field, GripSide + 5.2f, 2.7f);
  // Passing the screw's height as the angle turns the two slots differently without a second
  // table. The heads sit 0.1 below the wood's surface at GripSide + 5.2.
  for (const Vector2& at : screws) Details::Screw(grips, Blued, at, 3.4f, GripSide + 5.1f, On::Sides, at.y);
}

void AddSlide(Model& model) {
  Part& slide = model.Add("Slide");
  slide.movement = {.way = {-50, 0, 0}};
  constexpr float Top = 12.4f, Round = 10.6f;
  // Starts 0.4 below Rails, so slide and frame overlap and no light shows between them.
  const Outline section{{-SlideSide, Rails - 0.4f, 0.5f},
                        {SlideSide, Rails - 0.4f, 0.5f},
                        {SlideSide, Top, Round},
                        {-SlideSide, Top, Round}};
  const Outline barrelHole = Circle(0, 0, 8.75f);
  // The slide is four lengths joined end to end, since its section changes along x. They overlap
  // slightly, and just the rear edge here and the muzzle edge of the last length are properly
  // rounded, which keeps the joints from showing as grooves.
  slide[Blued].Bar(section, 0, Breech, {0.8f, 0.8f, 3}, {}, Shape::Rounded::From);
  // The section around the ejection port. The left wall and the top go on to z = -1.9, and the
  // right wall stops at y = 2.4, which leaves the upper right open. Inside, the walls at 9 clear
  // the barrel's 8.6.
  slide[Blued].Bar(
      {{-SlideSide, Rails - 0.4f, 0.5f},
       {SlideSide, Rails - 0.4f, 0.5f},
       {SlideSide, 4.64f, Round},  // the same arc in three pieces, for the port leaves little room
       {8.86f, 9.56f, Round},
       {3.94f, Top, Round},
       {-1.9f, Top, 0.3f},
       {-1.9f, 9.4f, 0.3f},
       {9, 9.4f, 8},
       {9, -8.8f, 2},
       {-9, -8.8f, 2},
       {-9, 2.4f, 0.4f},
       {-SlideSide, 2.4f, 0.6f}},
      Breech - 0.1f, PortEnd + 0.1f, {0.02f, 0.02f, 1});
  // The hole of 8.75 lets the barrel's thickest part, 8.6, slide through.
  slide[Blued].Bar(section, PortEnd, DustCover + 1, {0.02f, 0.02f, 1}, {barrelHole});
  // In front of the frame it reaches around the spring's plug.
  slide[Blued].Bar({{SlideSide, -23.4f, 9.5f},
                    {SlideSide, Top, Round},
                    {-SlideSide, Top, Round},
                    {-SlideSide, -23.4f, 9.5f}},
                   DustCover + 0.5f, SlideEnd, {0.8f, 0.8f, 3, 0.1f}, {barrelHole, Circle(0, Spring, 5.6f)},
                   Shape::Rounded::To);
  Details::Ridges(slide, Blued, 7, 31, 11, {-8.6f, 4.5f}, SlideSide - 0.15f);
  Details::Engrave(slide, "M1911 A1", {136, -3}, 4, SlideSide, On::Left);
  // Notches for the slide stop and for taking it out, and for the safety.
  slide[Bore].OnLeft({{84, -10.4f, 0.3f}, {92, -10.4f, 0.3f}, {91, -7, 3}, {85, -7, 3}}, SlideSide, 0.05f,
                     {0.02f, 0.02f, 1});
  slide[Bore].OnLeft(Box(62, -10.4f, 68, -7.6f, 0.6f), SlideSide, 0.05f, {0.02f, 0.02f, 1});
  slide[Steel].Turned({{-0.2f, 0}, {-0.2f, 2.2f, 0.4f}, {1, 2.2f}}, 0.5f, 0, 14);  // the firing pin's end
  // Stands 0.1 above the slide's side and reaches 1.5 past the breech face into the port.
  slide[Steel].OnRight(Box(48, -1.5f, Breech + 1.5f, 2.2f, 0.6f), SlideSide - 1.4f, 1.5f,
                       Crisp);  // the extractor
  // The notch, the eye and the front sight below it all use the height 16.4; change them together.
  IronSights::AddNotch(slide, Blued, 6.5f, 14, {11, 16.4f, 6, 2, 3.4f});
  model.eye = IronSights::AtArmsLength({6.5f, 16.4f, 0});
  slide[Blued].Plate({{164, 11}, {176, 11}, {175.5f, 14, 2}, {171, 16.4f, 3}, {166, 16.4f, 1}}, -1.5f, 1.5f,
                     Crisp);

  // Turns about the bore, so its pivot stays on the axis. Its lower lobe holds the plug back: the
  // hole there is 3.4, and the plug behind it 5.5. Swung by 80 degrees, the lobe is out of the way
  // and the plug can come forward.
  Part& bushing = model.Add("Bushing", {0, 0, 0}, "Slide");
  bushing.movement = {.turn = {0, 0, 80}};
  bushing[Blued].Bar({{-7.2f, -19.6f, 6},
                      {7.2f, -19.6f, 6},
                      {9.6f, -8, 6},
                      {9.8f, 9.8f, 9.6f},
                      {-9.8f, 9.8f, 9.6f},
                      {-9.6f, -8, 6}},
                     SlideEnd - 0.5f, 186.8f, {0.6f, 0.8f, 3},
                     {Circle(0, 0, 7.45f), Circle(0, Spring, 3.4f)});
  Part& plug = model.Add("RecoilPlug", {0, Spring, 0}, "Slide");
  plug.movement = {.way = {24, 0, 0}};
  plug[Blued].Turned(
      {{152, 0}, {152, 5.5f, 0.4f}, {SlideEnd - 0.2f, 5.5f, 0.4f}, {187.6f, 3.1f, 1.2f}, {187.6f, 0}},
      Spring);
}

void AddControls(Model& model) {
  // Grip safety, safety and hammer all turn about the point (-5.5, -17.5), where the frame shows a
  // pin on its right side. Moving that pin means moving all three pivots.
  Part& gripSafety = model.Add("GripSafety", {-5.5f, -17.5f, 0});
  gripSafety.movement = {.turn = {-5, 0, 0}};
  gripSafety[Blued].Plate({{0, -15, 2},
                           {-10, -13.6f, 5},
                           {-25, -13.6f, 2},
                           {-28.5f, -17.6f, 2},
                           {-17.5f, -21, 9},
                           {-10, -28, 9},
                           {-11, -42, 14},
                           {-19.5f, -57, 5},
                           {-17, -61.5f, 2},
                           {-4, -58, 3},
                           {2, -34, 4}},
                          -7.4f, 7.4f, {2, 2.6f, 4});

  Part& safety = model.Add("Safety", {-5.5f, -17.5f, 0});
  safety.movement = {.turn = {14, 0, 0}};
  safety[Blued].OnLeft({{-10, -19, 4},
                        {-8.5f, -12.6f, 3},
                        {-1.5f, -9.5f, 2},
                        {3.5f, -8.6f, 1},
                        {5, -12, 2},
                        {16, -12.4f, 1.4f},
                        {16, -16, 1.4f},
                        {2, -17, 4},
                        {-3, -21.5f, 4}},
                       FrameSide, 1.8f, {0.6f, 0.7f, 3});
  // A second, thicker layer for the thumb. It begins at FrameSide + 1.6, inside the lever's 1.8,
  // so the two join.
  safety[Blued].OnLeft({{3, -12.3f, 1}, {16.5f, -12.2f, 1.2f}, {16.5f, -15.8f, 1.2f}, {3, -15.8f, 1}},
                       FrameSide + 1.6f, 3.2f, {0.8f, 0.9f, 3});

  // The pivot is the centre of the round pin end drawn on the right side, so that end turns in
  // place while the lever swings.
  Part& slideStop = model.Add("SlideStop", {88, -16, 0});
  slideStop.movement = {.turn = {7, 0, 0}};
  slideStop[Blued].OnLeft({{93, -17, 4},
                           {90.5f, -11.6f, 3},
                           {72, -11.2f, 4},
                           {66, -8.4f, 2},
                           {52.5f, -8.8f, 1.2f},
                           {51, -13.4f, 1.4f},
                           {66, -14.6f, 5},
                           {84, -17.4f, 5},
                           {88, -21, 4}},
                          FrameSide, 1.9f, {0.6f, 0.7f, 3});
  Details::Ridges(slideStop, Blued, 53, 63, 5, {-12.8f, -9.4f}, FrameSide + 1.8f, 0, On::Left);
  slideStop[Blued].OnRight(Circle(88, -16, 2.6f), FrameSide, 1, {0.7f, 0.7f, 3});

  Part& release = model.Add("MagazineRelease");
  // Pressed from the left, the button moves towards negative z. It stands out to 14.1 and goes in
  // to 12.3, still clear of the grip's side.
  release.movement = {.way = {0, 0, -1.8f}};
  release[Blued].OnLeft(Circle(39.5f, -34, 4.3f), GripSide - 0.5f, 4, {0.8f, 0.7f, 3});
  for (int i = -1; i <= 1; ++i) {
    const float x = 39.5f + 2.2f * static_cast<float>(i);
    release[Blued].OnLeft(Box(x - 0.5f, -36.5f, x + 0.5f, -31.5f, 0.2f), GripSide + 3.4f, 0.4f,
                          {0.3f, 0.3f, 1});
  }
  Details::Screw(release, Blued, {39.5f, -34}, 3.6f, FrameSide - 0.2f, On::Right, 50);

  Part& hammer = model.Add("Hammer", {-5.5f, -17.5f, 0});
  hammer.movement = {.turn = {48, 0, 0}};
  hammer[Blued].Plate({{-10, -19, 3},
                       {-1.5f, -19, 3},
                       {-0.6f, -8, 1.5f},
                       {-0.6f, 5.4f, 1.6f},
                       {-4, 8, 2.5f},
                       {-9, 5.4f, 8},
                       {-17, 7.4f, 1.3f},
                       {-18.6f, 4.2f, 1.3f},
                       {-11, -0.5f, 9},
                       {-8, -8, 9}},
                      -3.9f, 3.9f, {0.8f, 1, 3});
  for (int i = 0; i < 4; ++i) {  // against a slipping thumb
    const float x = -16.8f + 1.9f * static_cast<float>(i);
    // At 3.7 to either side the ridges stay just within the hammer's 3.9.
    hammer[Blued].Plate(Circle(x, 6.9f - 0.35f * static_cast<float>(i), 0.7f), -3.7f, 3.7f, {0.3f, 0.4f, 1});
  }

  Part& trigger = model.Add("Trigger");
  // This trigger slides straight back instead of turning, so it needs no pivot.
  trigger.movement = {.way = {-3.5f, 0, 0}};
  trigger[Blued].Plate(
      {{40, -29.6f, 1}, {59, -29.6f, 1.6f}, {57, -36, 16}, {60.5f, -44, 1.6f}, {40, -43.2f, 1}}, -3.6f, 3.6f,
      {1.1f, 1.4f, 4});
}

void AddBarrel(Model& model) {
  Part& barrel = model.Add("Barrel");
  // Goes back 3 while the slide goes 50. As a child of the slide it would be carried the whole
  // way; on its own it stays behind, and its muzzle stands about 51 out of the open slide.
  barrel.movement = {.way = {-3, 0, 0}};
  barrel[Steel].Turned({{Breech + 0.5f, 0},
                        {Breech + 0.5f, 8.6f, 0.6f},
                        {96, 8.6f, 0.6f},
                        {98, 7.3f, 0.6f},
                        {Muzzle, 7.3f, 1.2f},
                        {Muzzle, 5.75f, 0.6f},
                        {Muzzle - 12, 5.75f}});
  Details::Bore(barrel, Muzzle, 5.75f);
  barrel[Steel].Plate({{74, -4, 1}, {96, -4, 2}, {94, -18, 3}, {84, -18, 3}}, -4, 4, {0.8f, 0.8f, 2});
  Part& spring = model.Add("RecoilSpring", {100, Spring, 0});
  // With radius 5.2 around Spring the coils reach down to -20, just clear of the half tube's floor
  // at -20.6.
  Details::Spring(spring, Steel, 100, 141, 5.2f, Spring, 8);
}

void AddMagazine(Model& model) {
  Part& magazine = model.Add("Magazine");
  // The path follows the grip's slant, 39 back for 122 down, or the magazine would cut through the
  // grip's walls. Its top, at -14, ends at -136, below the grip's end at -117.5.
  magazine.movement = {.way = {-39, -122, 0}};
  magazine[Steel].Plate({{6, -17, 1.5f}, {38, -14, 1.5f}, {39.5f, -30, 3}, {13, -118, 1}, {-23, -118, 1}},
                        -6.6f, 6.6f, {2.4f, 3.4f, 4});
  magazine[Blued].Plate({{-25, -117.4f, 1}, {15.5f, -117.4f, 1}, {17, -120.4f, 1}, {-25.5f, -120.4f, 1.2f}},
                        -7.8f, 7.8f, {0.9f, 0.9f, 3});
  Details::CountingHoles(magazine, {16, -46}, {-3.9f, -13}, 5, 1.7f, 6.6f);
  // Draws a single cartridge, the top one, since the walls hide what lies below.
  Cartridges::Auto45.AddTo(magazine, {7, -12.4f, 0}, 0.09f);
}

}  // namespace

// The slide has to be in the model when bushing and plug name it as their parent, which AddSlide
// sees to by adding it first. The other helpers don't depend on one another's parts.
Model Tables::M1911() {
  Model model;
  AddFrame(model);
  AddGrips(model);
  AddSlide(model);
  AddControls(model);
  AddBarrel(model);
  AddMagazine(model);
  return model;
}
