// 204 mm long, with a barrel of 114 mm; the G18 is the same pistol firing in bursts. x = 0 is the slide's
// rear end.
#include "content/weapons/Cartridge.h"
#include "content/weapons/Details.h"
#include "content/weapons/IronSights.h"
#include "content/weapons/Tables.h"

using enum Finish;
using Details::On;

namespace {

// What sets the two pistols apart. The name is engraved on the slide; firesBursts opens slide and
// barrel on top, adds the selector and moves the left ridges out of its way.
struct Version {
  const char* name;
  bool firesBursts;
};

constexpr float Breech = 73.5f, PortEnd = 107, NoseStart = 176, SlideEnd = 186, Muzzle = 187;
constexpr float SlideSide = 12.75f, FrameSide = 13.1f, GripSide = 14.8f;
// Rails and Spring are heights, the latter of the recoil spring's axis, while DustCover is the
// place along the bore where the frame ends.
constexpr float Rails = -10.8f, Spring = -14.6f, DustCover = 180;

// The grip leans back by 22 degrees.
float Leaning(float x, float y) { return x + 0.404f * (y + 33); }

void AddFrame(Model& model) {
  Part& frame = model.Add("Frame");
  frame[Polymer].Plate({{-4, Rails, 0.5f},
                        {112, Rails, 0.5f},
                        {112, -24.6f, 1},
                        {56, -26.5f, 8},
                        {50, -34, 5},
                        {0, -38, 10},
                        {-7.5f, -35, 3},
                        {-5, -20, 6}},
                       -FrameSide, FrameSide, {1.2f, 1.5f, 3});
  frame[Polymer].Plate({{12, Rails, 0.5f},
                        {-13, Rails, 3},
                        {-17, -16, 2.6f},
                        {-7.6f, -20.5f, 9},
                        {-7.8f, -36, 3},
                        {12, -36, 3}},
                       -10.6f, 10.6f, {2.4f, 4, 4});
  // In front a channel for the recoil spring, below it a rail with a gap for a lamp's bolt.
  frame[Polymer].Bar({{-FrameSide, Rails, 0.5f},
                      {-8.9f, Rails, 0.5f},
                      {-8.9f, -19.2f, 3},
                      {8.9f, -19.2f, 3},
                      {8.9f, Rails, 0.5f},
                      {FrameSide, Rails, 0.5f},
                      {FrameSide, -16, 0.8f},
                      {10.6f, -18, 0.5f},
                      {10.6f, -22, 0.5f},
                      {-10.6f, -22, 0.5f},
                      {-10.6f, -18, 0.5f},
                      {-FrameSide, -16, 0.8f}},
                     110, DustCover, {0.7f, 0.9f, 3});
  // A Bar's outline lies across the bore, aside and up, and is then drawn out along it. The lip
  // reaches 12.6 aside under a neck of 10.6, which makes the rail's undercut. Its two pieces leave
  // a gap from 152 to 157.
  const Outline lip{{-10.5f, -20, 0.5f}, {10.5f, -20, 0.5f},  {12.6f, -21.6f, 0.5f},
                    {11.6f, -25, 1.6f},  {-11.6f, -25, 1.6f}, {-12.6f, -21.6f, 0.5f}};
  frame[Polymer].Bar(lip, 110, 152, {0.7f, 0.8f, 3});
  frame[Polymer].Bar(lip, 157, DustCover - 1, {0.7f, 0.8f, 3});

  frame[Polymer].Plate({{46, -24, 1},
                        {118, -22.5f, 2},
                        {112.5f, -28, 6},
                        {109.6f, -40, 12},
                        {114, -53, 2},
                        {107, -55.5f, 4},
                        {62, -53.5f, 14},
                        {38, -47, 4}},
                       -5.8f, 5.8f, {2, 2.4f, 4},
                       {{{52, -29.5f, 4},
                         {102, -28.5f, 5},
                         {103.4f, -38, 12},
                         {104, -48.5f, 4},
                         {98, -50, 4},
                         {62, -49, 11},
                         {49, -42.5f, 6}}});
  for (int i = 0; i < 6; ++i) {  // for a finger of the other hand
    // The ribs follow the hollow front of the guard: x is least at i = 2 with 110.4 and grows to
    // 111.66 at i = 5.
    const float y = -34 - 2.7f * static_cast<float>(i),
                x = 110.4f + 0.14f * static_cast<float>((i - 2) * (i - 2));
    frame[Polymer].Plate(Box(x - 1.4f, y - 0.7f, x + 0.7f, y + 0.7f, 0.4f), -4.4f, 4.4f, {0.3f, 0.3f, 1});
  }

  // The grip, with grooves for three fingers and a swelling in the palm.
  Outline grip{{52, -14, 4}, {50, -36, 5}};
  // Each groove takes two corners at 45.2 and a ridge 3.4 further forward, before Leaning shifts
  // them back. For i = 0 the first is at height -43 and x = 45.2 - 4.04 = 41.16. The grooves lie
  // 21 apart.
  for (int i = 0; i < 3; ++i) {
    const float y = -43 - 21 * static_cast<float>(i);
    grip.push_back({Leaning(45.2f, y), y, 12});
    grip.push_back({Leaning(45.2f, y - 8), y - 8, 12});
    grip.push_back({Leaning(48.6f, y - 14.5f), y - 14.5f, 4});
  }
  for (const Corner& corner : {Corner{13.5f, -117, 2},
                               {-37.5f, -112.5f, 4},
                               {-33.5f, -97, 26},
                               {-27, -78, 30},
                               {-12.5f, -46, 30},
                               {-5, -27, 8},
                               {-3, -14, 6}})
    grip.push_back(corner);
  // The half width of 14.8 stays at the foot, y = -117, and shrinks by 15 percent to 12.58 at y =
  // -14. That is less than FrameSide, so the top ends inside the frame.
  const auto narrowing = [](Vector3 at) {  // towards its top, where it grows out of the frame
    return WithZ(at, at.z * (1 - 0.15f * (at.y + 117) / 103));
  };
  // Taken before the plate is added, so that the bend leaves the rest of the frame alone.
  const size_t first = frame.Count();
  frame[Polymer].Plate(grip, -GripSide, GripSide, {5, 6.5f, 6});
  frame.Bend(first, narrowing);
  const Outline field{{32, -43, 5},      {14, -93, 30},  {8, -108, 3},
                      {-25, -105.5f, 3}, {-20, -84, 30}, {3, -43, 10}};
  // The panel needs the same narrowing as the grip, or it would float off the sides towards the
  // top.
  const size_t panel = frame.Count();
  frame[Checkered].OnSides(field, GripSide, 0.3f, {0.5f, 0.3f, 2});
  frame.Bend(panel, narrowing);
  for (int i = 0; i < 10; ++i) {  // the back strap's ribs
    const float y = -52 - 5.4f * static_cast<float>(i);
    // Two straight lines along the back's corners: 0.453 is 14.5 / 32 from -46 to -78, and 0.342
    // is 6.5 / 19 from there to -97. Both give -27 at -78. The first rib, at y = -52, gets x =
    // -15.2.
    const float x = y > -78 ? -12.5f + 0.453f * (y + 46) : -27 + 0.342f * (y + 78);
    frame[Polymer].Plate(Circle(x + 0.6f, y, 1.2f), -7, 7, {0.5f, 0.8f, 2});
  }
  const size_t well = frame.Count();
  frame[Bore].Sheet({{-24, -10, 2}, {10, -10, 3}, {10, 10, 3}, {-24, 10, 2}}, -117.06f, -113,
                    {0.1f, 0.1f, 1});
  // Tilts the flat sheet like the grip's foot, which rises by 4.5 over 51, or 0.088, towards the
  // back. At x = 13.5 nothing changes.
  frame.Bend(well, [](Vector3 at) { return WithY(at, at.y + (13.5f - at.x) * 0.088f); });
  // The first two are also the pivots of the trigger and the slide stop; move them together.
  for (const Vector2& at : {Vector2(74, -20.5f), {84, -15}, {8, -27}})
    Details::Pin(frame, Blued, at, at.x > 80 ? 2.1f : 1.6f, FrameSide);
}

void AddSlide(Model& model, const Version& version) {
  Part& slide = model.Add("Slide");
  slide.movement = {.way = {-47, 0, 0}};
  constexpr float Top = 12.2f, Slope = 7.6f, Ridge = 9.2f, Foot = Rails - 0.4f;
  const Outline section{{-SlideSide, Foot, 0.5f}, {SlideSide, Foot, 0.5f}, {SlideSide, Slope, 0.9f},
                        {Ridge, Top, 0.9f},       {-Ridge, Top, 0.9f},     {-SlideSide, Slope, 0.9f}};
  const Outline hollow{{-10.6f, -8.8f, 2}, {10.6f, -8.8f, 2}, {10.6f, 6.6f, 1},
                       {7.6f, 10.2f, 1},   {-7.6f, 10.2f, 1}, {-10.6f, 6.6f, 1}};
  // Nearly sharp ends where one length of the slide meets the next; rounded ones would show as
  // grooves.
  constexpr Edge Joint{0.02f, 0.02f, 1};
  slide[Phosphated].Bar(section, 0.4f, Breech, {0.7f, 0.7f, 3}, {}, Shape::Rounded::From);
  // The ejection port: seen across, the outline leaves out the top to the right of 8.4 and the
  // right side above 0.5. It overlaps its neighbours by 0.1 so that no crack opens.
  slide[Phosphated].Bar({{-SlideSide, Foot, 0.5f},
                         {SlideSide, Foot, 0.5f},
                         {SlideSide, Slope, 0.9f},
                         {Ridge, Top, 0.9f},
                         {8.4f, Top, 0.3f},
                         {10.8f, 7, 1},
                         {10.8f, -8.8f, 1},
                         {-10.8f, -8.8f, 1},
                         {-10.8f, 0.5f, 0.4f},
                         {-SlideSide, 0.5f, 0.5f}},
                        Breech - 0.1f, PortEnd + 0.1f, Joint);
  if (version.firesBursts) {  // open on top, where the barrel blows gas upwards
    // The opening has to cover the holes that AddBarrel puts from 144 to 163.2.
    constexpr float From = 140, To = 168;
    slide[Phosphated].Bar(section, PortEnd, From, Joint, {hollow});
    slide[Phosphated].Bar({{-SlideSide, Foot, 0.5f},
                           {SlideSide, Foot, 0.5f},
                           {SlideSide, Slope, 0.9f},
                           {Ridge, Top, 0.9f},
                           {5, Top, 0.4f},
                           {5, 9, 0.3f},
                           {10.4f, 6, 1},
                           {10.4f, -8.8f, 1},
                           {-10.4f, -8.8f, 1},
                           {-10.4f, 6, 1},
                           {-5, 9, 0.3f},
                           {-5, Top, 0.4f},
                           {-Ridge, Top, 0.9f},
                           {-SlideSide, Slope, 0.9f}},
                          From - 0.1f, To + 0.1f, Joint);
    slide[Phosphated].Bar(section, To, NoseStart, Joint, {hollow});
  } else {
    slide[Phosphated].Bar(section, PortEnd, NoseStart, Joint, {hollow});
  }
  slide[Phosphated].Bar(section, NoseStart - 0.1f, SlideEnd, {1, 1.3f, 3}, {Circle(0, 0, 7.2f)},
                        Shape::Rounded::To);
  // Holds the front of the recoil rod. With 8.4 aside it runs between the channel's walls at 8.9.
  slide[Phosphated].Bar({{-8.4f, Rails + 2}, {8.4f, Rails + 2}, {8.4f, -19.4f, 5}, {-8.4f, -19.4f, 5}}, 168,
                        SlideEnd - 0.4f, {0.8f, 1, 3}, {Circle(0, Spring, 4.2f)});
  slide[Polymer].Bar(
      {{-8.6f, -9.5f, 1}, {8.6f, -9.5f, 1}, {8.6f, 5, 3}, {5, 9, 4}, {-5, 9, 4}, {-8.6f, 5, 3}}, -0.6f, 2,
      {0.6f, 0.6f, 2});
  const float ridges = version.firesBursts ? 30 : 7;  // in front of the selector
  Details::Ridges(slide, Phosphated, 7, 30, 8, {-9, 6.4f}, SlideSide - 0.05f, 0, On::Right);
  Details::Ridges(slide, Phosphated, ridges, ridges + 23, 8, {-9, 6.4f}, SlideSide - 0.05f, 0, On::Left);
  slide[Blued].OnRight(
      {{42, 0.2f, 0.6f}, {Breech + 1, 0.2f, 0.4f}, {Breech + 1, 4.6f, 0.4f}, {42, 4.6f, 0.6f}},
      SlideSide - 0.5f, 0.9f, Crisp);  // the extractor
  Details::Engrave(slide, version.name, {150, -1.2f}, 5, SlideSide, On::Left);
  Details::Engrave(slide, "9x19", {122, -1.6f}, 3.4f, SlideSide, On::Left);

  IronSights::AddNotch(slide, Polymer, 5, 13, {11.5f, 17, 7.4f, 2.1f, 3.6f});
  // The notch's top and the front sight's are both at 17, so the line of sight is parallel to the
  // bore. Changing one height alone would tilt it.
  model.eye = IronSights::AtArmsLength({5, 17, 0});
  for (const float aside : {-3, 3})  // a white frame around the notch
    slide[WhitePaint].Bar(Box(aside - 0.5f, 12.8f, aside + 0.5f, 16.6f, 0.2f), 4.9f, 5.5f, {0.05f, 0.05f, 1});
  slide[WhitePaint].Bar(Box(-3.4f, 12.4f, 3.4f, 13.3f, 0.2f), 4.9f, 5.5f, {0.05f, 0.05f, 1});
  slide[Polymer].Plate({{171, 11}, {182, 11}, {181, 14.5f, 1}, {178, 17, 1}, {171.6f, 17, 0.6f}}, -1.6f, 1.6f,
                       Crisp);
  Details::SightDot(slide, WhitePaint, {171.4f, 15.2f, 0}, 1.2f);

  if (!version.firesBursts) return;
  // Hangs on the slide, so it goes back with it; its own turn is around the centre of its disc.
  Part& selector = model.Add("Selector", {21, 1.4f, 0}, "Slide");
  selector.movement = {.turn = {44, 0, 0}};
  selector[Blued].OnLeft(Circle(21, 1.4f, 5.6f), SlideSide, 1.6f, {0.8f, 0.8f, 3});
  selector[Blued].OnLeft({{19, -2, 1}, {23, -2, 1}, {22.6f, -9, 1.4f}, {19.4f, -9, 1.4f}}, SlideSide, 3.4f,
                         {0.8f, 0.9f, 3});
  selector[WhitePaint].OnLeft(Circle(21, 4.6f, 0.8f), SlideSide + 1.6f, 0.05f, {0.05f, 0.05f, 1});
  // These marks belong to the slide, so they stay while the lever turns. The slide is used again
  // after Add has made another part, so its reference has to stay valid.
  for (const float x : {12.5f, 29.5f})
    slide[WhitePaint].OnLeft(Circle(x, -6, 0.8f), SlideSide, 0.08f, {0.05f, 0.05f, 1});
}

void AddControls(Model& model) {
  Part& slideStop = model.Add("SlideStop", {84, -15, 0});
  slideStop.movement = {.turn = {6, 0, 0}};
  slideStop[Blued].OnLeft(
      {{80, -14.6f, 1}, {66, -11.2f, 1}, {50, -11.4f, 1}, {50, -14, 1}, {66, -15.2f, 2}, {80, -17.6f, 1}},
      FrameSide, 1.2f, {0.4f, 0.5f, 2});
  slideStop[Blued].OnLeft(Box(50, -13.8f, 61, -11.3f, 0.6f), FrameSide + 1, 1.8f, Crisp);

  Part& takedown = model.Add("Takedown");
  takedown.movement = {.way = {0, -2.5f, 0}};
  takedown[Blued].OnSides({{97, -16, 0.6f}, {106, -16, 0.6f}, {106, -12.4f, 0.8f}, {97, -12.4f, 0.8f}},
                          FrameSide, 1.2f, {0.6f, 0.6f, 2});
  for (int i = 0; i < 3; ++i) {
    const float y = -15.2f + 1.1f * static_cast<float>(i);
    takedown[Blued].OnSides(Box(97.8f, y, 105.2f, y + 0.5f, 0.2f), FrameSide + 1.1f, 0.3f, {0.2f, 0.3f, 1});
  }

  Part& release = model.Add("MagazineRelease");
  // Left is positive z, so this presses it inwards. It stands out 1.4 from the frame's side, and
  // 1.8 takes it just below.
  release.movement = {.way = {0, 0, -1.8f}};
  release[Polymer].OnLeft({{43, -40.5f, 1.5f}, {51, -38.5f, 1.5f}, {51, -32, 1.5f}, {43, -32, 1.5f}},
                          FrameSide - 2, 3.4f, {0.8f, 0.8f, 3});

  Part& trigger = model.Add("Trigger", {74, -20.5f, 0});
  trigger.movement = {.turn = {-14, 0, 0}};
  const Outline shoe{{66, -22, 2},    {79, -22, 2},       {77, -32, 10}, {75.4f, -40, 10},
                     {79, -48, 1.5f}, {74.6f, -49, 1.5f}, {70, -40, 10}, {69.4f, -30, 8}};
  // The two halves leave 2.8 between them for the tongue, which is 2.4 wide and reaches further
  // forward.
  trigger[Polymer].Plate(shoe, -4, -1.4f, {0.8f, 1, 3});
  trigger[Polymer].Plate(shoe, 1.4f, 4, {0.8f, 1, 3});
  trigger[Polymer].Plate(
      {{68, -24, 2}, {77, -24, 2}, {78.6f, -33, 8}, {77.6f, -41, 2}, {72, -43, 2}, {71, -34, 6}}, -1.2f, 1.2f,
      {0.5f, 0.6f, 2});  // the safety in its middle
}

void AddBarrel(Model& model, const Version& version) {
  Part& barrel = model.Add("Barrel");
  barrel.movement = {.way = {-3, 0, 0}};
  barrel[Blued].Turned(
      {{Breech + 2, 0}, {Breech + 2, 7}, {Muzzle, 6.9f, 1.2f}, {Muzzle, 4.6f, 0.7f}, {Muzzle - 12, 4.6f}});
  Details::Bore(barrel, Muzzle, 4.6f);
  // The chamber's block fills the port with 0.4 to spare at both ends. On the right it reaches 12
  // aside, above the port's lower edge at 0.5; on the left it stops at 10, inside the slide.
  barrel[Blued].Bar({{-10.4f, -8, 1},
                     {10, -8, 1},
                     {10, 6, 1},
                     {7.4f, 11.9f, 1},
                     {-8.6f, 11.9f, 1},
                     {-12, 7.2f, 0.9f},
                     {-12, 0.8f, 0.5f},
                     {-10.4f, 0.6f, 0.3f}},
                    Breech + 0.4f, PortEnd - 0.4f, {0.6f, 0.6f, 2});
  barrel[Blued].Plate({{80, -6, 1}, {104, -6, 2}, {100, -16, 2}, {86, -17, 2}}, -5, 5, {0.8f, 0.8f, 2});
  // The condition keeps the loop from running at all for the plain version. The top at 7.05 has to
  // stay just above the barrel's radius, or the holes would sink into it.
  for (int i = 0; version.firesBursts && i < 4; ++i) {
    const float x = 144 + 5.6f * static_cast<float>(i);
    barrel[Bore].Sheet(Box(x, -2.6f, x + 2.4f, 2.6f, 1), 4, 7.05f, {0.05f, 0.05f, 1});
  }
  Part& rod = model.Add("RecoilRod");
  // The rod has no movement, so it stays as the slide passes over it. Its flange from 108 to 110
  // is what the spring starts from.
  rod[Polymer].Turned(
      {{108, 0}, {108, 5, 0.4f}, {110, 5, 0.4f}, {110, 2.6f}, {185.4f, 2.6f, 0.8f}, {185.4f, 0}}, Spring, 0,
      18);
  Part& spring = model.Add("RecoilSpring", {110, Spring, 0});
  Details::Spring(spring, Steel, 110, 170, 4.4f, Spring, 14);
}

void AddMagazine(Model& model) {
  constexpr float End = -116.5f;
  Part& magazine = model.Add("Magazine");
  // 0.404 is the grip's lean, so the magazine leaves along the grip: 122.5 down and 49.5 back.
  magazine.movement = {.way = {0.404f * (End - 6), End - 6, 0}};
  magazine[Polymer].Plate({{Leaning(12, -18), -18, 2},
                           {Leaning(44, -15), -15, 2},
                           {Leaning(44, End), End, 1},
                           {Leaning(10.6f, End + 2.6f), End + 2.6f, 1}},
                          -10.8f, 10.8f, {2.6f, 3.6f, 4});
  // The foot plate is 13.8 aside, between the magazine's 10.8 and the grip's 14.8, and its upper
  // edge rises to the back like the grip's foot.
  magazine[Polymer].Plate({{Leaning(47.5f, End), End - 0.2f, 1.5f},
                           {Leaning(5.5f, End), End + 3.8f, 1.5f},
                           {Leaning(3, End), End - 2.2f, 2},
                           {Leaning(47, End), End - 6.2f, 2.5f}},
                          -13.8f, 13.8f, {2, 2.4f, 4});
  Cartridges::Pistol9x19.AddTo(magazine, {19, -13, 0}, 0.09f);
}

// AddSlide sets the eye too, from the height of its sights. The frame, controls and magazine are
// the same in both versions.
Model Modelled(const Version& version) {
  Model model;
  AddFrame(model);
  AddSlide(model, version);
  AddControls(model);
  AddBarrel(model, version);
  AddMagazine(model);
  return model;
}

}  // namespace

Model Tables::G17() { return Modelled({"G17", false}); }

Model Tables::G18() { return Modelled({"G18", true}); }
