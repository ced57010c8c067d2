// Rails for a weapon that has none where they are wanted, and sights that hang on a receiver's side. A rail
// mount lies on the weapon's surface, with y away from it; its foot goes a little into the weapon.
#include "content/items/Fittings.h"
#include "content/items/Optics.h"
#include "content/weapons/Details.h"

using enum Finish;

namespace {

// Callers give the height of a rail's upper side, and RailHigh is taken off to find its base. Foot
// is how far a plain block goes below y = 0, so that no gap shows on an uneven surface.
constexpr float RailHigh = 8.4f, Foot = 4;
// This leaves the base of the rail at 0.2, just above the weapon.
constexpr float LowRail = RailHigh + 0.2f;  // so that one looks past it along the weapon's own sights

// Adds a piece with no shape in it, which only holds a place and the way the rail faces there. A
// roll of 0 faces up, -90 left, 90 right and 180 down.
void MarkRail(Model& model, const char* name, Vector3 at, float roll = 0) {
  model.Add(name, at).movement = {.turn = {0, 0, roll}};
}

// Its upper side is so high above the weapon.
void AddRail(Model& model, Part& part, const char* name, float from, float to, float high) {
  // For a high of 28.6 the base comes to 20.2. The block below must reach at least that far, or
  // the rail floats.
  Details::Rail(part, Anodised, from, to, high - RailHigh);
  MarkRail(model, name, {(from + to) / 2, high, 0});
}

// One that faces to a side, so far from the middle.
void AddSideRail(Model& model, Part& part, const char* name, float from, float to, float out, float height,
                 bool isLeft) {
  // The base lies at out - 8.4 from the middle, so out is where the rail's outer face ends.
  Details::Rail(part, Anodised, from, to, out - RailHigh,
                isLeft ? Details::Facing::Left : Details::Facing::Right, height);
  // Left is positive z, so the mark's z and its roll must change sign together.
  MarkRail(model, name, {(from + to) / 2, height, isLeft ? out : -out}, isLeft ? -90 : 90);
}

// Takes half the length: 74 makes a rail 148 long.
void AddPlainRail(Model& model, float half) {
  Part& rail = model.Add("Rail");
  // The top at 2 is above the rail's base at 0.2, so the two overlap and no slit is left between
  // them.
  rail[Anodised].Bar({{-13, -Foot, 1}, {13, -Foot, 1}, {13, 0.4f, 1}, {8, 2, 1}, {-8, 2, 1}, {-13, 0.4f, 1}},
                     -half, half, {0.6f, 0.8f, 2});
  AddRail(model, rail, "A_UPRail1", -half, half, LowRail);
}

// Claws reach down on both sides.
Part& AddClaws(Model& model, float half) {
  // Each claw is 22 long and its middle lies 20 from an end. A half of 58 puts them at -49 to -27
  // and 27 to 49; below 31 they would run into each other. The part is returned so that callers
  // can add their rails to it.
  Part& mount = model.Add("Mount");
  for (const float at : {-half + 20, half - 20}) {
    // The outline is open below: its inner edge runs from 14.6 at the tips up to 13 at y = 0, and
    // the weapon's top lies in between.
    mount[Phosphated].Bar({{-18, -13, 2},
                           {-14.6f, -13, 1},
                           {-13, 0, 2},
                           {13, 0, 2},
                           {14.6f, -13, 1},
                           {18, -13, 2},
                           {17, 2.5f, 3},
                           {9, 5, 2},
                           {-9, 5, 2},
                           {-17, 2.5f, 3}},
                          at - 11, at + 11, {1.2f, 1.5f, 2});
    // Begins at 16, inside the claw's wall, and ends at 21, past the claw's widest 18.
    mount[Steel].Plate(Circle(at, -3, 4.4f), 16, 21, {0.8f, 1, 2});
  }
  // Ties the claws together along the full length. Its top at 3 takes in the base of a low rail,
  // also where there is no claw.
  mount[Phosphated].Bar(Box(-8, -2, 8, 3, 1.5f), -half, half, {0.8f, 1, 2});
  return mount;
}

// A block with rails on three sides, for below a barrel.
Part& AddThreeRails(Model& model, float from, float to, float halfWidth, float deep) {
  // Only the two side rails are made here. The upper one is left to the callers, since AddQuad
  // splits it. The flat top lies at deep - 5, and callers put their rail's upper side at deep +
  // 2.6, which sinks its base 0.8 into the block: 26 goes with 28.6, and 22 with 24.6.
  Part& block = model.Add("Block");
  block[Anodised].Bar({{-halfWidth, -Foot - 4, 3},
                       {halfWidth, -Foot - 4, 3},
                       {halfWidth, deep - 9, 4},
                       {halfWidth - 5, deep - 5, 3},
                       {-halfWidth + 5, deep - 5, 3},
                       {-halfWidth, deep - 9, 4}},
                      from, to, {1.4f, 1.8f, 3});
  // With 5.6 added to the half width, the base of a rail 8.4 high sits 2.8 inside the block's
  // side.
  AddSideRail(model, block, "A_UPRail002", from + 4, to - 4, halfWidth + 5.6f, deep * 0.38f, true);
  AddSideRail(model, block, "A_UPRail003", from + 4, to - 4, halfWidth + 5.6f, deep * 0.38f, false);
  return block;
}

void AddGrooved(Model& model) {
  Part& block = AddThreeRails(model, -62, 62, 15, 26);
  AddRail(model, block, "A_UPRail1", -60, 60, 28.6f);
  // Dark patches, 12 long and 10 apart, that stand 0.05 out of the side at 15 and look like
  // grooves. Flush with the side they would flicker against it. The last one runs from 36 to 48.
  for (int i = 0; i < 5; ++i)
    block[Bore].OnSides(
        Box(-52 + 22 * static_cast<float>(i), -5, -40 + 22 * static_cast<float>(i), -1.4f, 1.6f), 15, 0.05f,
        {0.02f, 0.02f, 1});
}

void AddQuad(Model& model) {
  Part& block = AddThreeRails(model, -80, 80, 16, 26);
  // Two rails with 8 between them, each with a mark of its own in its middle, at -41 and 41, so
  // that two things fit one behind the other.
  AddRail(model, block, "A_UPRail1", -78, -4, 28.6f);
  AddRail(model, block, "A_UPRail004", 4, 78, 28.6f);
}

void AddForegrip(Model& model) {
  Part& block = AddThreeRails(model, -70, 70, 14, 22);
  block[Polymer].Body(
      {{-74, 16, -10, 17, 3}, {-66, 18, -11, 18, 3}, {-56, 18, -11, 18, 3}, {-50, 16, -10, 17, 3}}, 2, 28);
  // Starts at -44, since the polymer collar takes up the block as far as -50.
  AddRail(model, block, "A_UPRail1", -44, 68, 24.6f);
}

// A cradle under a pistol's frame, in front of the trigger guard. An arm on its left carries a rail over the
// slide, so high that the slide's sights pass below it and can be used; cases leave on the right.
void AddPistolMount(Model& model, float halfWidth, float deep) {
  // Half is half the cradle's length, Clear the height at which the shelf for the upper rail
  // begins, and Wall the thickness of the cradle's sides.
  constexpr float Half = 20, Clear = 10, Wall = 4;
  // The lower rail's outer face. For a deep of 42.8 it is -50.2, which puts the rail's base at
  // -41.8, 1 inside the cradle's floor.
  const float out = halfWidth + Wall, low = -deep - RailHigh + 1;
  Part& frame = model.Add("Frame");
  // A trough, open above, with a floor 5 thick and the frame between its walls. Positive numbers
  // are the left side here, where the wall is 3 higher to meet the arm.
  frame[Anodised].Bar({{-out, -deep, 4},
                       {out, -deep, 4},
                       {out, -deep + 18, 1},
                       {halfWidth, -deep + 18, 1},
                       {halfWidth, -deep + 5, 2},
                       {-halfWidth, -deep + 5, 2},
                       {-halfWidth, -deep + 15, 1},
                       {-out, -deep + 15, 2}},
                      -Half, Half, {1, 1.3f, 3});
  // The lower corners follow deep and the upper ones don't, so a deeper cradle stretches the arm
  // and leaves the upper rail where it is. The arm leans back, from -20 to 20 at its foot to -52
  // to 4 at its top, and the last list is a hole through it.
  frame[Anodised].Plate({{-Half, -deep + 8, 3},
                         {Half, -deep + 8, 3},
                         {Half, -deep + 17, 5},
                         {6, -8, 14},
                         {4, Clear + 3, 4},
                         {-52, Clear + 3, 4},
                         {-48, 2, 6},
                         {-22, -8, 14}},
                        halfWidth, out, {1, 1.3f, 3}, {{{-36, 0, 3}, {-6, -4, 3}, {-6, 6, 3}, {-38, 6, 3}}});
  // The shelf crosses from the arm to 9 right of the middle. Its top at 13.6 takes in the rail's
  // base at 13.
  frame[Anodised].Bar({{-9, Clear, 1}, {out, Clear, 1}, {out, Clear + 3.6f, 2}, {-9, Clear + 3.6f, 1}}, -52,
                      4, {0.8f, 1, 2});
  for (const float at : {-12.0f, 12.0f})
    Details::Screw(frame, Steel, {at, -deep + 10}, 3, out, Details::On::Sides, at);
  AddRail(model, frame, "A_UPRail1", -62, 14, Clear + 3 + RailHigh);
  // Remembered so that the bend below moves the lower rail alone; whatever is added before this
  // stays as it is.
  const size_t below = frame.Count();
  Details::Rail(frame, Anodised, -Half + 2, 54, 0);
  // The rail is made upright on y = 0 and then turned half round: its base goes to low + 8.4 and
  // its upper side to low. Turning z over as well makes this a rotation; with y alone it would be
  // a mirror image, with its faces inside out.
  frame.Bend(below, [=](Vector3 at) { return Vector3(at.x, low + RailHigh - at.y, -at.z); });
  MarkRail(model, "A_UPRail02", {26, low, 0}, 180);
}

// An arm from the left side carries a rail over the action. Iron sights can be used through the gap below it.
void AddSideArm(Model& model, bool isSmooth) {
  Part& arm = model.Add("Arm");
  // The smooth one is longer, and has flat caps where the other has bolts that stand out.
  const float end = isSmooth ? 46 : 34;
  arm[Phosphated].Plate({{-end, -23, 5}, {end, -23, 5}, {end, 4, 5}, {-end, 4, 5}}, 15.4f, 21,
                        {1.4f, 1.8f, 3});
  // Rises from the plate, bends inwards over the action and ends in a shelf from 16 to 20. The
  // rail's base at 19.6 lies just inside it.
  arm[Phosphated].Bar({{21, -6, 3}, {15.4f, -6, 1}, {13, 16, 4}, {-9, 16, 2}, {-9, 20, 2}, {16, 20, 4}},
                      -end + 4, end - 4, {1.2f, 1.5f, 2});
  for (const float at : {-end + 14, end - 14}) {
    if (isSmooth) {
      arm[Steel].OnLeft(Circle(at, -13, 5), 21, 2, {1, 1.2f, 2});
    } else {
      // Stands 8 out from the plate's face at 21, against 2 for the caps.
      arm[Steel].Plate(Circle(at, -13, 8), 21, 29, {1, 1.4f, 2});
    }
  }
  AddRail(model, arm, "A_UPRail1", -56, 56, 28);
}

// Iron sights can be used through the gap below it.
void AddHighRail(Model& model, float half) {
  // Two arches carry a beam. Each is open below, 19 wide at its foot and 12 at y = 17, and the
  // sights look through there.
  Part& mount = model.Add("Mount");
  for (const float at : {-half + 14, half - 14}) {
    mount[Anodised].Bar({{-14, -8, 2},
                         {-9.5f, -8, 1},
                         {-9, 4, 2},
                         {-6, 17, 2},
                         {6, 17, 2},
                         {9, 4, 2},
                         {9.5f, -8, 1},
                         {14, -8, 2},
                         {14, 6, 3},
                         {9, 26, 3},
                         {-9, 26, 3},
                         {-14, 6, 3}},
                        at - 10, at + 10, {1, 1.3f, 2});
  }
  // The rail's base is at 23.6, inside this beam, which also holds it between the arches.
  mount[Anodised].Bar(Box(-9, 20, 9, 26, 1.5f), -half, half, {0.8f, 1, 2});
  AddRail(model, mount, "A_UPRail1", -half, half, 32);
}

void AddSideFixture(Model& model) {
  Part& block = model.Add("Block");
  // The last list is a window through the block, from y = 4 to 45, which leaves 8 above it to
  // carry the upper rail.
  block[Anodised].Bar({{-12, -Foot, 1}, {14.4f, -Foot, 1}, {14.4f, 53, 3}, {-12, 53, 3}}, -44, 44,
                      {1.2f, 1.5f, 3}, {Box(-7, 4, 9, 45, 4)});
  AddRail(model, block, "A_UPRail1", -42, 42, 58);
  AddSideRail(model, block, "A_UPRail002", -38, 38, 20, 45, true);  // what is there clears the weapon
}

// The block, the torch and the rail all hang on high, so the larger variant moves them together by
// 3.
void AddShotgunLamp(Model& model, float high) {
  Part& block = model.Add("Block");
  block[Polymer].Bar({{-13, -Foot, 2}, {13, -Foot, 2}, {15, high + 12, 5}, {-15, high + 12, 5}}, -40, 34,
                     {1.8f, 2.4f, 3});
  Fittings::AddTorch(model, block, Anodised, {-20, 66, 13, high + 1});
  AddRail(model, block, "A_UPRail1", -38, 32, high + 17);
}

// ---- On a plate at the receiver's left side, which is the origin; the bore lies that far to the right

constexpr float ToBore = -18;

// Here high is about where the tube's underside lies, and the saddle reaches 1 above it. AddPso
// passes 63, so the saddle ends at 64 and takes in a tube of radius 14.4 around 78, whose
// underside is at 63.6.
void AddSideClamp(Part& arm, float from, float to, float high) {
  arm[Phosphated].Plate({{from, -10, 4}, {to, -10, 4}, {to, 12, 4}, {from, 12, 4}}, -3, 7, {1.6f, 2, 3});
  arm[Phosphated].Plate({{from + 8, 6, 3}, {to - 8, 6, 3}, {to - 16, high, 5}, {from + 16, high, 5}}, 0, 6,
                        {1.6f, 2, 3});
  arm[Phosphated].Bar({{7, high - 12, 3},
                       {0, high - 12, 2},
                       {ToBore - 8, high - 5, 4},
                       {ToBore - 8, high + 1, 4},
                       {4, high + 1, 5}},
                      from + 18, to - 18, {1.4f, 1.8f, 3});
  arm[Steel].Plate({{from + 10, -7, 3}, {from + 44, -5, 3}, {from + 44, 1, 3}, {from + 10, 4, 3}}, 7, 10.5f,
                   {1, 1.4f, 2});
}

// The arm takes the place of rings, hence the false at the end of the telescope's values.
void AddPso(Model& model) {
  constexpr float Height = 78;
  Part& arm = model.Add("Arm");
  AddSideClamp(arm, -58, 46, Height - 15);
  Optics::AddTelescope(model, {-150, 130, 18, 16, 14.4f, Height, ToBore, 0.56f, 14, Phosphated, false});
  Part& more = model.Add("EyecupAndHood");
  // A hollow sleeve, so its outline doesn't start and end on the axis as a solid one does. The
  // last point stops 0.01 short of the first so that the two don't coincide.
  more[Rubber].Turned(
      {{-196, 17, 0.6f}, {-196, 23, 2}, {-176, 19.6f, 3}, {-140, 19.6f, 2}, {-140, 17}, {-195.99f, 17}},
      Height, ToBore, 32);
  Fittings::Pipe(more, Phosphated, 128, 162, 17, 2, Height, ToBore);
  more[Phosphated].Turned({{-62, 0}, {-62, 8, 1.4f}, {-22, 8, 1.4f}, {-22, 0}}, Height - 16, ToBore + 14,
                          24);  // the battery
}

void AddScrome(Model& model) {
  constexpr float Height = 74;
  Part& arm = model.Add("Arm");
  AddSideClamp(arm, -62, 62, Height - 16);
  Optics::AddTelescope(model, {-156, 176, 20.5f, 25, 15, Height, ToBore, 0.5f, 18, Phosphated, false});
  // Overlaps the eyepiece from -156 to -150. Its inner radius of 19.4 is less than the eyepiece's
  // 20.5, so no gap is left around it.
  Fittings::Pipe(model.Add("Eyecup"), Rubber, -182, -150, 22.4f, 3, Height, ToBore);
}

void AddSidewinder(Model& model) {
  constexpr float Height = 70;
  Part& arm = model.Add("Arm");
  AddSideClamp(arm, -48, 46, Height - 16);
  arm[Phosphated].Bar({{ToBore - 14, Height - 16, 2},
                       {ToBore + 14, Height - 16, 2},
                       {ToBore + 14, Height - 6, 2},
                       {ToBore - 14, Height - 6, 2}},
                      -50, 46, {1.4f, 1.8f, 3});
  // One outline serves for the opening in the frame and for the glass, so that they always fit
  // each other.
  const Outline pane = Box(ToBore - 12, Height - 5, ToBore + 12, Height + 18, 8);
  arm[Phosphated].Bar({{ToBore - 15, Height - 8, 2},
                       {ToBore + 15, Height - 8, 2},
                       {ToBore + 15, Height + 21, 10},
                       {ToBore - 15, Height + 21, 10}},
                      26, 36, {1, 1.3f, 2}, {pane});
  model.Add("M_Lens")[ClearGlass].Bar(pane, 31, 32, {0.1f, 0.1f, 1});
}

// Builders that differ only in their numbers are shared through small lambdas, as with the three
// plain rails.
const Item Rows[] = {
    {"RailLong", [](Model& m) { AddPlainRail(m, 74); }},
    {"RailShort", [](Model& m) { AddPlainRail(m, 49); }},
    {"RailMicro", [](Model& m) { AddPlainRail(m, 29); }},
    {"MP5Mount", [](Model& m) { AddRail(m, AddClaws(m, 58), "A_UPRail1", -58, 58, LowRail); }},
    {"MP5Trimount",
     [](Model& m) {
       Part& mount = AddClaws(m, 62);
       AddRail(m, mount, "A_UPRail1", -62, 62, LowRail);
       constexpr float Out = 37;  // past the charging handle
       // Reaches to 29 on both sides, and the side rails' bases at 28.6 end just inside it.
       mount[Phosphated].Bar(Box(-Out + 8, -6, Out - 8, 3, 2), -26, 26, {1, 1.3f, 2});
       AddSideRail(m, mount, "A_UPRail002", -30, 30, Out, 0, true);
       AddSideRail(m, mount, "A_UPRail003", -30, 30, Out, 0, false);
     }},
    {"TacticalQuad", AddQuad},
    {"PistolMount", [](Model& m) { AddPistolMount(m, 15, 42.8f); },
     .variants = {{"Large", [](Model& m) { AddPistolMount(m, 18, 57); }}}},
    {"SideHalf", AddSideFixture},
    {"TriGrooved", AddGrooved},
    {"SideGarand", [](Model& m) { AddSideArm(m, false); }},
    {"SideSmooth", [](Model& m) { AddSideArm(m, true); }},
    {"HighMount_Long", [](Model& m) { AddHighRail(m, 80); }},
    {"HighMount_Short", [](Model& m) { AddHighRail(m, 50); }},
    {"TacticalForegrip", AddForegrip},
    {"ShotgunFlashlightMount", [](Model& m) { AddShotgunLamp(m, 14); },
     .variants = {{"Large", [](Model& m) { AddShotgunLamp(m, 17); }}}},
    {"PSO1", AddPso},
    {"SidewinderRDS", AddSidewinder},
    {"ScromeJ8", AddScrome},
};

}  // namespace

std::span<const Item> ItemTables::Mounts() { return Rows; }
