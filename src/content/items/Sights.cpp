// Sights without magnification, or with little: dots that shine on glass, and posts and notches.
#include "content/items/Fittings.h"
#include "content/weapons/Details.h"
#include "content/weapons/IronSights.h"

using enum Finish;
using Fittings::Clamp;

namespace {

// A pane in a frame that stands on a base.
struct Window {
  // Lengths grow towards the muzzle, so from is the end nearer the eye and to the front end.
  float from, to;      // the base along the rail
  float halfWidth;     // of the frame
  float sill, top;     // its lower and upper edge
  float frame, thick;  // where it stands, and how deep it is
  // Corner radius of the frame's upper edge. Rows that leave it out get 4.
  float round = 4;
};

// Builds base, frame and controls in "Body" and the glass in "M_Lens". The binding below names the
// fields of Window by position, so a field added or moved there has to be matched here.
void AddWindow(Model& model, const Window& window) {
  constexpr float Wall = 2.6f;
  const auto [from, to, wide, sill, top, frame, thick, round] = window;
  Part& body = model.Add("Body");
  Clamp(body, Anodised, from + 6, to - 6, 8);
  body[Anodised].Bar({{-wide, 6, 2}, {wide, 6, 2}, {wide, sill, 1}, {-wide, sill, 1}}, from, to,
                     {1.4f, 1.8f, 2});
  // The opening is inset by Wall at the sides and top, but by just 1.04 above the sill. For the
  // Holographic, with half width 15.5, sill 24 and top 57, it spans -12.9 to 12.9 and 25.04 to
  // 54.4.
  const Outline pane = Box(-wide + Wall, sill + Wall * 0.4f, wide - Wall, top - Wall, round * 0.7f);
  // Starts 1 below the sill, so that the frame sinks into the base and leaves no seam. The pane is
  // cut out as a hole.
  body[Anodised].Bar({{-wide, sill - 1, 1}, {wide, sill - 1, 1}, {wide, top, round}, {-wide, top, round}},
                     frame, frame + thick, {0.9f, 1.1f, 2}, {pane});
  // The glass has the outline of the hole and so fills it. It is 1 thick and starts at 62 % of the
  // depth, which keeps it inside frames deeper than about 2.7. The thinnest here, 4 deep at 14,
  // has its glass from 16.48 to 17.48.
  model.Add("M_Lens")[ClearGlass].Bar(pane, frame + thick * 0.62f, frame + thick * 0.62f + 1,
                                      {0.1f, 0.1f, 1});
  // Two buttons on the rear face. Subtracting from again leaves -4 and 4 across the sight,
  // wherever the base begins. They sit halfway between 6 and the sill, at 15 for a sill of 24.
  for (const float at : {from + 6, from + 14})  // brighter and darker
    body[Rubber].Bar(Circle(at - from - 10, (6 + sill) / 2, 2.6f), from - 1.2f, from + 1, {0.6f, 0.8f, 2});
  // A red point on the frame's lower strip, facing the eye. It stands out by 0.6 and is sunk by
  // 0.3, so that it does not float.
  body[RedPaint].Bar(Circle(0, sill + 0.8f, 0.7f), frame - 0.6f, frame + 0.3f, Crisp);
}

// A hood over the frame, against rain and blows.
void AddHood(Model& model, const Window& window) {
  // Takes the same Window as the frame, so that both fit. Its outline is one loop: up and over the
  // outside, then back along the inside, which leaves an arch open below.
  Part& hood = model.Add("Hood");
  // The inside is 0.4 narrower than the frame, so that hood and frame overlap without a gap. For a
  // half width of 15.5 the walls run from 15.1 to 17.7.
  const float wide = window.halfWidth + 2.2f, inside = window.halfWidth - 0.4f, top = window.top;
  hood[Phosphated].Bar({{-wide, 8, 1},
                        {-wide, top + 2, window.round + 2},
                        {wide, top + 2, window.round + 2},
                        {wide, 8, 1},
                        {inside, 8, 0.4f},
                        {inside, top - 0.4f, window.round},
                        {-inside, top - 0.4f, window.round},
                        {-inside, 8, 0.4f}},
                       window.frame - 3, window.frame + window.thick + 6, {0.7f, 0.9f, 2});
  // Height 13 lies on the side walls, which begin at 8. For the Holographic the screws come at 4
  // and 35.
  for (const float at : {window.frame + 2, window.frame + window.thick})
    Details::Screw(hood, Steel, {at, 13}, 1.9f, wide, Details::On::Sides, 40);
}

// A tube with a dot on its front lens. Its ends may be wider than its middle.
struct Tube {
  // The radius is that of the middle, and height is where the axis lies above the rail.
  float from, to, radius, height;
  // Zero, or anything below radius, gives an end as wide as the middle. AddMagnifier also sizes
  // its eyecup by eye, so there it must be set.
  float eye = 0, front = 0;  // radii of the ends, where they differ
  Finish finish = Anodised;
};

// Foot and body are separate so that the clamp can stay on the rail while the tube swings away.
// Only the clamp goes to foot.
void AddTube(Model& model, Part& foot, Part& body, const Tube& tube) {
  const auto [from, to, radius, height, eye, front, finish] = tube;
  const float rear = std::max(eye, radius), bell = std::max(front, radius), length = to - from;
  constexpr float Wall = 2.2f;
  // The outline runs forward along the outside and back along the inside, Wall further in. It ends
  // 0.01 from its start, which closes the ring without a doubled point. For the RDS15x, from -40
  // to 44, the rear end is 17 wide up to -19.84, the middle is 14 from -13.12 to 17.12, and the
  // front is 19 from 23.84 on.
  body[finish].Turned({{from, rear - Wall, 0.3f},
                       {from, rear, 1},
                       {from + length * 0.24f, rear, 3},
                       {from + length * 0.32f, radius, 3},
                       {to - length * 0.32f, radius, 3},
                       {to - length * 0.24f, bell, 3},
                       {to, bell, 1},
                       {to, bell - Wall, 0.3f},
                       {to - length * 0.24f, bell - Wall, 1},
                       {to - length * 0.32f, radius - Wall, 1},
                       {from + length * 0.32f, radius - Wall, 1},
                       {from + length * 0.24f, rear - Wall, 1},
                       {from + 0.01f, rear - Wall, 0.3f}},
                      height, 0, 36);
  // The foot grows with the tube up to a half length of 22. A tube of 64 gets 16.64, one of 128
  // gets 22.
  const float middle = (from + to) / 2, half = std::min(length * 0.26f, 22.0f);
  Clamp(foot, finish, middle - half, middle + half, 8);
  // The riser between foot and tube. It ends above the tube's lowest line, so that it meets the
  // round wall and not just touches it.
  body[finish].Bar({{-8, 5, 1}, {8, 5, 1}, {9, height - radius * 0.75f, 2}, {-9, height - radius * 0.75f, 2}},
                   middle - half * 0.8f, middle + half * 0.8f, {1, 1.2f, 2});
  // Both knobs start 1.5 below the surface. That hides their ends in the wall, which is 2.2 thick,
  // and keeps them out of the bore.
  Fittings::TopKnob(body, finish, middle, 6.5f, height + radius - 1.5f, height + radius + 7);
  Fittings::SideKnob(body, finish, {middle, height}, 7.5f, radius - 1.5f, radius + 8);
  // The radius is 0.2 more than the bore at the front end, so the rim of the glass is hidden in
  // the wall.
  Fittings::Lens(model, ClearGlass, to - 5, bell - Wall + 0.2f, height);
}

// For tubes that do not swing: foot and body are the same part.
void AddTube(Model& model, const Tube& tube) {
  Part& body = model.Add("Body");
  AddTube(model, body, body, tube);
}

// The radius is that of the tube's rear end, not of its middle. The rubber reaches 9 behind the
// tube and 6 over it, so from must be the tube's own.
void AddRubberEye(Model& model, float from, float radius, float height) {
  Fittings::Pipe(model.Add("Eyecup"), Rubber, from - 9, from + 6, radius + 1.6f, 2.4f, height);
}

// Stands behind another sight, and swings aside to the right.
void AddMagnifier(Model& model, const Tube& tube) {
  // Height and sideways place of the hinge axis. The pivot and the drawn knuckles share them, so
  // that the arm turns about the pin one sees.
  constexpr float Low = 7, Aside = -15;
  Part& joint = model.Add("Joint");
  // Hangs on "Joint" by name. The reference to joint is used again after this call, so adding a
  // part must leave earlier ones where they are.
  Part& arm = model.Add("Z_Hinge", {0, Low, Aside}, "Joint");
  arm.movement = {.turn = {0, 0, 72}};  // it stays above broad receivers
  // The clamp goes to the joint and stays on the rail; tube, riser and knobs go to the arm.
  AddTube(model, joint, arm, tube);
  // The sizes of AddRubberEye, but added to the arm, so that the rubber swings along with the
  // tube.
  Fittings::Pipe(arm, Rubber, tube.from - 9, tube.from + 6, tube.eye + 1.6f, 2.4f, tube.height);
  for (const float end : {-1.0f, 1.0f}) {
    // Outer knuckles from 12 to 20 on either side. The arm's own knuckle reaches from -11 to 11,
    // which leaves a gap of 1 at both ends.
    joint[Phosphated].Turned(
        {{end * 16 - 4, 0}, {end * 16 - 4, 4, 1}, {end * 16 + 4, 4, 1}, {end * 16 + 4, 0}}, Low, Aside, 18);
  }
  arm[Phosphated].Turned({{-11, 0}, {-11, 4, 1}, {11, 4, 1}, {11, 0}}, Low, Aside, 18);
  // A web from the hinge across to the riser under the tube.
  arm[Phosphated].Bar({{Aside, 3.5f, 1}, {4, 7, 1}, {4, 16, 2}, {Aside, 10.5f, 1}}, -10, 10, {0.9f, 1.1f, 2});
}

// Joins two feet, so that they also stand on a short rail.
void AddBridge(Part& feet, float from, float to) {
  feet[Anodised].Bar({{-8, 0.3f, 0.5f}, {8, 0.3f, 0.5f}, {8, 4, 1}, {-8, 4, 1}}, from, to, {0.6f, 0.8f, 2});
}

// A notch or ring, and a post between ears, on feet of their own.
void AddFixedSights(Model& model, float rear, float front, float top, bool isPistol) {
  // The numbers rear and front are the middles of the two feet. The line of sight is at top for
  // pistols, but at top - 3 for rifles.
  Part& sights = model.Add("Sights");
  for (const float at : {rear, front}) Clamp(sights, Anodised, at - 8, at + 8, 8);
  AddBridge(sights, rear, front);
  if (isPistol) {
    IronSights::AddNotch(sights, Anodised, rear - 4, rear + 4, {6, top, 9});
    // The eye goes to the rear edge of the notch at the height of its top, so it has to follow
    // when the notch is moved.
    model.eye = IronSights::BehindNotch({rear - 4, top, 0});
    sights[Anodised].Plate(
        {{front - 8, 6, 1}, {front + 8, 6, 1}, {front + 1, top, 1}, {front - 3, top, 0.6f}}, -1.5f, 1.5f,
        Crisp);
    // On the sloping rear edge of the blade; its upper rim stays 0.7 below the tip.
    Details::SightDot(sights, WhitePaint, {front - 3.2f, top - 1.6f, 0}, 0.9f);
    return;
  }
  // So high above the rail, a broad leaf would hide what is aimed at.
  IronSights::AddLeaf(sights, Anodised, rear - 4, rear, {6, top - 3, 4});
  sights[Anodised].Bar({{-9, 6, 1}, {9, 6, 1}, {9, 13, 2}, {4, 17, 2}, {-4, 17, 2}, {-9, 13, 2}}, rear - 4,
                       rear + 4, {0.8f, 1, 2});
  // Hole, ring centre and post tip share the height top - 3, which is 31 for a top of 34. Change
  // one and the sights no longer line up.
  model.eye = IronSights::BehindHole({rear - 4, top - 3, 0});
  Fittings::SideKnob(sights, Anodised, {rear, 10}, 4, 8, 14);
  sights[Anodised].Bar(Circle(0, top - 3, 10.6f), front - 5, front + 5, {0.6f, 0.8f, 2},
                       {Circle(0, top - 3, 8.4f)});
  // Ends inside the wall of the ring: with a top of 34 it reaches 22, and the wall at the bottom
  // lies between 20.4 and 22.6.
  sights[Anodised].Bar({{-9, 6, 1}, {9, 6, 1}, {5, top - 12, 2}, {-5, top - 12, 2}}, front - 5, front + 5,
                       {0.8f, 1, 2});
  // A round post that grows out of the foot and ends at the centre of the ring.
  sights[Steel].Sheet(Circle(front, 0, 1.1f), top - 13, top - 3, Crisp);
}

void AddCarryHandle(Model& model) {
  // The line of sight, shared by leaf, eye and front post.
  constexpr float Aim = 61;
  Part& handle = model.Add("Handle");
  Clamp(handle, Anodised, -78, 48, 8);
  // The second outline is the opening for the hand.
  handle[Anodised].Plate({{-80, 6, 3},
                          {48, 6, 3},
                          {56, 12, 8},
                          {80, 12, 2},
                          {66, 44, 12},
                          {58, 52, 6},
                          {-72, 56, 5},
                          {-80, 50, 5}},
                         -9, 9, {3, 4, 3},
                         {{{-62, 14, 6}, {44, 14, 6}, {60, 20, 8}, {50, 40, 10}, {-62, 42, 8}}});
  // A channel open at the top. Its walls rise to 68 and shield the leaf, whose hole is at 61.
  handle[Anodised].Bar({{-12, 50, 1},
                        {12, 50, 1},
                        {12, 68, 4},
                        {9.5f, 68, 1},
                        {9.5f, 56, 1},
                        {-9.5f, 56, 1},
                        {-9.5f, 68, 1},
                        {-12, 68, 4}},
                       -78, -52, {0.9f, 1.2f, 2});
  IronSights::AddLeaf(handle, Steel, -68, -66, {50, Aim});
  model.eye = IronSights::BehindHole({-68, Aim, 0});
  IronSights::AddPost(handle, Anodised, 50, 51, Aim);
  Fittings::SideKnob(handle, Anodised, {-66, 58}, 7, 11.5f, 20);
  for (const float at : {-48.0f, 20.0f}) Fittings::SideKnob(handle, Phosphated, {at, 2}, 8, 12, 20);
}

// Names, builders and, where needed, how an item is handled. The numbers in braces fill Window and
// Tube in the order of their fields.
const Item Rows[] = {
    {"FlipUpSights",
     [](Model& m) {
       Part& feet = m.Add("Feet");
       for (const float at : {-52.0f, 52.0f}) Clamp(feet, Anodised, at - 9, at + 9, 7.5f);
       // Both folding sights stand on this one part and get the same height, 25.
       AddBridge(feet, -52, 52);
       IronSights::AddFolding(m, feet, IronSights::End::Rear, -52, 4.5f, 25);
       IronSights::AddFolding(m, feet, IronSights::End::Front, 52, 4.5f, 25);
     },
     .handled = Handled::BySwipe, .isOpen = true, .opensOnRange = true},
    {"RifleSights", [](Model& m) { AddFixedSights(m, -56, 56, 34, false); }},
    {"MP7_Sights", [](Model& m) { AddFixedSights(m, -48, 42, 24, true); }},
    {"CarryHandle", AddCarryHandle},

    {"Holographic",
     [](Model& m) {
       // One constant for window and hood, so that they cannot drift apart.
       constexpr Window Pane{-46, 50, 15.5f, 24, 57, 2, 33};
       AddWindow(m, Pane), AddHood(m, Pane);
     }},
    {"HoloCompact",
     [](Model& m) {
       constexpr Window Pane{-30, 38, 15, 19, 50, -4, 27};
       AddWindow(m, Pane), AddHood(m, Pane);
     }},
    {"RailwayRDS",
     [](Model& m) {
       AddWindow(m, {-38, 40, 14, 14, 46, 26, 7, 12});
     }},
    {"ViperRDS",
     [](Model& m) {
       AddWindow(m, {-52, 52, 12, 16, 44, 24, 26, 3});
       // Lies lengthwise on the rear of the base, rises 8 above the sill and sticks out 4 behind.
       Part& battery = m.Add("Battery");
       battery[Phosphated].Turned({{-56, 0}, {-56, 9, 1}, {-24, 9, 1}, {-24, 0}}, 15, 0, 24);
     }},
    {"MiniRDS",
     [](Model& m) {
       AddWindow(m, {-23, 23, 12.5f, 15, 35, 14, 4, 9});
     }},

    {"RedCompact",
     [](Model& m) {
       AddTube(m, {-32, 32, 15, 31});
     }},
    {"AimReflex",
     [](Model& m) {
       AddTube(m, {-62, 66, 18, 37, 19.5f, 19.5f});
       // Repeats start, rear radius and height of the tube above; change them together.
       AddRubberEye(m, -62, 19.5f, 37);
     }},
    {"RDS15x",
     [](Model& m) {
       AddTube(m, {-40, 44, 14, 34, 17, 19});
     }},
    {"RDS3x",
     [](Model& m) {
       AddMagnifier(m, {-60, 54, 15, 36, 20, 18, Phosphated});
     },
     .handled = Handled::AsMagnifier},
    {"2xHuntingRDS",
     [](Model& m) {
       AddTube(m, {-72, 74, 13.5f, 36, 18.5f, 22, Blued});
     }},
    {"5xTactical",
     [](Model& m) {
       AddTube(m, {-76, 70, 16, 40, 21, 24, Olive});
       AddRubberEye(m, -76, 21, 40);
     }},
    {"Magnifier325x",
     [](Model& m) {
       // The front equals the middle, so this tube widens at the rear alone.
       AddMagnifier(m, {-52, 50, 16, 36, 19, 16});
     },
     .handled = Handled::AsMagnifier},
};

}  // namespace

// The view points into a table that lives as long as the program, so callers need not copy it.
std::span<const Item> ItemTables::Sights() { return Rows; }
