// 1107 mm long, with a barrel of 610 mm. x = 0 is the receiver's heel; eight cartridges go in from above, in
// their clip.
#include "content/weapons/Cartridge.h"
#include "content/weapons/Details.h"
#include "content/weapons/DetailsArmy.h"
#include "content/weapons/IronSights.h"
#include "content/weapons/Tables.h"

using enum Finish;
using Details::On;

namespace {

// Models the rifle as one Model that M1GARAND creates and passes by reference through four
// functions, for stock and handguard, receiver and sights, action and loaded clip, and barrel with
// gas cylinder. Measures are millimetres, with y counted up from the bore's axis and z to the
// left, so the handle on the right has negative z. The parts meet through these constants and
// matching literals. Breech and Muzzle lie 610 apart, and the stock's plate at -350 completes the
// 1107.
constexpr float Breech = 147, ReceiverEnd = 174, Muzzle = 757, Side = 19.5f;
// The rear leaf, the eye and the front blade all use this height, so the line of sight runs
// parallel to the bore.
constexpr float Aim = 25.4f;
// The rod, the cylinder, its plug and its rings are all placed from this axis, so they move
// together when it changes.
constexpr float Gas = -17.5f;  // the height of the tube below the barrel

// Adds the wood and the metal fixed to it. Bodies are lists of sections from back to front, each
// with x, top, bottom and half width first.
void AddStock(Model& model) {
  Part& stock = model.Add("Stock");
  // Around x = -92 the top dips to -37.5 and the half width narrows to 18.6, which forms the grip
  // behind the heel.
  stock[Walnut].Body({{-345, -42, -166, 21.5f, 2.7f},
                      {-220, -37, -127, 22, 2.5f},
                      {-150, -33, -104, 20.6f, 2.4f},
                      {-118, -33, -99, 19.4f, 2.3f},
                      {-92, -37.5f, -94, 18.6f, 2.2f},
                      {-64, -35, -73, 18.6f, 2.3f},
                      {-34, -21, -60, 20.6f, 2.6f},
                      {-4, -8, -55, 23, 3.2f},
                      {60, -4.5f, -54, 24, 3.6f},
                      {170, -4.5f, -52, 24, 3.4f},
                      {290, -8, -46, 21.6f, 2.9f},
                      {430, -10, -39, 18.6f, 2.8f}},
                     2, 22);
  // Overlaps the wood by 1.5, from -345 to -343.5, and is slightly wider, so it covers the wood's
  // end.
  stock[Phosphated].Body({{-350, -42.4f, -166.6f, 21.6f, 2.7f}, {-343.5f, -41.6f, -165.6f, 22.1f, 2.7f}},
                         0.9f, 22);
  // The heads stand 0.8 behind the plate's rear face at -350, or they would vanish in it.
  for (const float y : {-58.0f, -150.0f})
    stock[Steel].Turned({{-350.8f, 0}, {-350.8f, 3.4f, 0.5f}, {-348, 3.4f}}, y, 0, 10);
  stock[Phosphated].Turned({{-350.5f, 0}, {-350.5f, 10, 0.4f}, {-348, 10}}, -100, 0,
                           20);  // the oil's trapdoor
  stock[Phosphated].Plate({{-292, -148, 2}, {-252, -135, 2}, {-252, -139, 2}, {-292, -154, 2}}, -7, 7, Crisp);
  Details::SlingLoop(stock, Phosphated, {-270, -144}, 17, 19, -5);

  // The cap on its front end bears the other loop.
  stock[Phosphated].Body({{424, -9, -40, 19.4f, 2.8f}, {438, -9.4f, -39.4f, 18.8f, 2.8f}}, 1.2f, 28);
  Details::SlingLoop(stock, Phosphated, {432, -38}, 17, 19, -5);

  Part& handguard = model.Add("Handguard");
  // The wood comes in two lengths, ending at 413 and starting at 426, each 1 inside the band that
  // runs from 412 to 427. Its lower edge at -20 is sunk in the stock, whose top lies between -4.5
  // and -10.
  handguard[Walnut].Body({{175, 17.4f, -20, 20.6f, 2.3f},
                          {230, 17, -20, 19.8f, 2.3f},
                          {340, 16.4f, -20, 18.4f, 2.3f},
                          {413, 16, -20, 17.4f, 2.3f}},
                         1.2f, 17);
  handguard[Walnut].Body(
      {{426, 16, -9, 17.6f, 2.2f}, {500, 15.4f, -9, 16.8f, 2.2f}, {580, 14.6f, -8.6f, 15.8f, 2.2f}}, 1.2f,
      26);
  handguard[Phosphated].Body({{577, 14.8f, -8.8f, 16, 2.2f}, {585, 14.6f, -8.6f, 15.8f, 2.2f}}, 0.8f, 26);
  handguard[Phosphated].Body({{412, 17, -42, 20.4f, 3.1f}, {427, 17, -41.6f, 20.2f, 3.1f}}, 0.8f, 32);
  Details::Pin(handguard, Steel, {419.5f, -12}, 1.6f, 20.1f);
}

// Leaves the receiver open above: a low base, two side walls, the ring in front and the heel
// behind. The bolt and the clip from AddAction sit in the space between. model.eye is set here
// too.
void AddReceiver(Model& model) {
  Part& receiver = model.Add("Receiver");
  receiver[Phosphated].Plate({{0, -24, 2}, {ReceiverEnd, -24, 1}, {ReceiverEnd, -8, 1}, {4, -8, 2}}, -Side,
                             Side, Crisp);
  // A dark floor whose top is 4 above the base at -8, between walls that begin 12.6 from the
  // middle.
  receiver[Bore].Sheet(Box(55, -12.4f, 146, 12.4f, 1), -10, -4, {0.02f, 0.02f, 1});
  receiver[Phosphated].Plate({{34, -20, 1}, {150, -20, 1}, {150, 7, 2}, {64, 7, 3}, {50, 11, 4}, {34, 11, 2}},
                             12.6f, Side + 0.6f, {1.4f, 1.6f, 2});
  // The right wall drops to 1.5 along most of its length while the left stays at 7, which keeps
  // the bolt's lug and the rod's lug in view.
  receiver[Phosphated].Plate(
      {{34, -20, 1}, {150, -20, 1}, {150, 1.5f, 1}, {62, 1.5f, 1}, {48, 11, 4}, {34, 11, 2}}, -Side, -12.6f,
      {1, 1.2f, 3});
  // The ring around the breech.
  receiver[Phosphated].Bar(
      {{-Side, -12, 2}, {Side, -12, 2}, {Side, 4, 6}, {12, 17, 12}, {-12, 17, 12}, {-Side, 4, 6}}, 144,
      ReceiverEnd, {1.4f, 1.6f, 2});
  // The heel, with the sight's housing.
  receiver[Phosphated].Bar(
      {{-Side, -12, 2}, {Side, -12, 2}, {Side, 5, 6}, {13, 14, 6}, {-13, 14, 6}, {-Side, 5, 6}}, 0, 54,
      {4, 5, 5});
  for (const float side : {-1.0f, 1.0f})
    receiver[Phosphated].Plate({{12, 8, 2}, {46, 8, 2}, {46, 20, 5}, {38, 27, 7}, {26, 27, 7}, {14, 18, 6}},
                               side * 12 - 3.4f, side * 12 + 3.4f, {1.2f, 1.4f, 3});
  // The left wall stands 0.6 beyond Side, so the lettering has to start there as well.
  Details::Engrave(receiver, "30 M1", {90, -2}, 4, Side + 0.6f, On::Left);

  Part& sight = model.Add("Sights");
  IronSights::AddLeaf(sight, Phosphated, 22, 27, {10, Aim, 8});
  // Takes the x of the leaf's rear face, 22, and has to follow if the leaf moves.
  model.eye = IronSights::BehindHole({22, Aim, 0});
  sight[Phosphated].Plate({{25, 13, 1}, {46, 9, 1}, {46, 13, 1}, {26, 19, 3}}, -7, 7, Crisp);
  for (const float side : {-1.0f, 1.0f}) {  // knobs that move it across and up
    // The ends are chosen for each side rather than multiplied by side, which keeps the lower z
    // first: 17 to 28 on the left, -28 to -17 on the right.
    Details::Knob(sight, Phosphated, {31, 18.4f}, 8, side > 0 ? 17 : -28, side > 0 ? 28 : -17);
    // Runs 0.6 past the knob's outer end at 28, so it shows as a cap on it.
    sight[Steel].Plate(Circle(31, 18.4f, 2.6f), side > 0 ? 25 : -28.6f, side > 0 ? 28.6f : -25, Crisp);
  }
}

// Adds what moves, and the trigger guard. bolt is read again after further calls to Add, so Add
// must keep references to earlier parts valid.
void AddAction(Model& model) {
  Part& bolt = model.Add("Bolt");
  bolt.movement = {.way = {-73, 0, 0}};  // into the heel
  bolt[Steel].Turned({{76, 0}, {76, 8.4f, 1}, {84, 10.4f, 2}, {146, 10.4f, 0.8f}, {146, 0}}, 0.6f);
  bolt[Steel].Plate({{121, -3, 1}, {137, -3, 1}, {137, 7, 3}, {121, 7, 3}}, -17.5f, 17,
                    {1.4f, 1.8f, 3});  // its lugs
  bolt[Steel].Bar(Box(-2.6f, 8, 2.6f, 12.2f, 1), 112, 146, Crisp);
  // The bolt's top is at 0.6 + 10.4 = 11, so this strip, ending at 11.1, shows 0.1 above it.
  bolt[Bore].Bar(Box(-4, 10.86f, 4, 11.1f, 0.1f), 88, 106, {0.02f, 0.02f, 1});

  // The rod that the gas pushes, and its handle on the right.
  Part& rod = model.Add("OperatingRod", {0, 0, 0}, "Bolt");
  // Copied rather than written again, here and for the handle, so all three keep one travel. The
  // bolt's movement must be set before this.
  rod.movement = bolt.movement;
  // Lies between z = -24.8 and -19.8, just outside the receiver's right side at -19.5.
  rod[Phosphated].Plate({{72, 2, 1},
                         {110, 2, 1},
                         {116, -4, 2},
                         {206, -4, 3},
                         {206, 2, 3},
                         {160, 3.5f, 6},
                         {148, 10, 5},
                         {116, 10, 4},
                         {108, 6.5f, 3},
                         {72, 6, 1}},
                        -24.8f, -19.8f, {1.2f, 1.4f, 3});
  // Bends inwards and stops at x = 276 inside the wood. The straight length begins again at 400,
  // and handguard and stock cover the stretch between.
  rod[Phosphated].Hose(
      {{{196, -1, -22}, 2.9f}, {{216, -1.4f, -21.8f}, 2.9f}, {{244, -5, -19}, 3}, {{276, -13, -10}, 3}}, 10);
  rod[Phosphated].Plate({{117, -2, 1}, {142, -2, 1}, {142, 9, 3}, {117, 9, 3}}, -22, -14, {0.8f, 1, 3});
  // Over the travel of 73 its front goes from 680 to 607 and stays within the gas cylinder, which
  // starts at 590.
  rod[Phosphated].Turned({{400, 0}, {400, 6.8f, 0.5f}, {680, 6.8f, 0.5f}, {680, 0}}, Gas, 0, 13);
  Part& handle = model.Add("ChargingHandle", {0, 0, 0}, "Bolt");
  handle.movement = bolt.movement;
  handle[Phosphated].Hose(
      {{{144, 5, -22}, 4}, {{145, 5.4f, -30}, 3.8f}, {{141, 6, -37}, 4.4f}, {{135, 6.6f, -41}, 4.6f}}, 10);

  Part& trigger = model.Add("Trigger", {4, -50, 0});
  // The pivot at y = -50 lies inside the stock, so only the lower end is seen to swing.
  trigger.movement = {.turn = {-14, 0, 0}};
  trigger[Phosphated].Plate(
      {{-3, -52, 1}, {11, -52, 1}, {8.5f, -62, 12}, {14, -76, 1.8f}, {10, -78, 1.8f}, {-1, -64, 14}}, -4, 4,
      {1.5f, 1.9f, 4});

  Part& guard = model.Add("TriggerGuard");
  // The last list cuts the opening for the finger; at the bottom it leaves 3.4, from -85 to -81.6.
  guard[Phosphated].Plate(
      {{-38, -52, 2},
       {132, -50, 2},
       {132, -54.6f, 1},
       {58, -56.5f, 6},
       {52, -72, 8},
       {38, -85, 10},
       {-8, -85, 12},
       {-24, -70, 14},
       {-38, -60, 4}},
      -6.8f, 6.8f, {0.9f, 1, 3},
      {{{-20, -59, 5}, {46, -59.5f, 4}, {47, -70, 6}, {35, -81.6f, 8}, {-6, -81.6f, 10}, {-20, -67, 8}}});
  guard[Phosphated].Sheet(Box(58, -11, 134, 11, 3), -56, -50, {0.8f, 1, 3});

  Part& safety = model.Add("Safety", {50, -56, 0});
  // The sign is opposite to the trigger's, so the safety swings the other way.
  safety.movement = {.turn = {16, 0, 0}};
  safety[Phosphated].Plate(
      {{47, -54, 1}, {56, -54, 1}, {60, -70, 4}, {58, -80, 2}, {53, -80, 2}, {53, -68, 4}}, -3.4f, 3.4f,
      {0.9f, 1, 3}, {Circle(55.8f, -74, 1.6f)});

  Part& clip = model.Add("Magazine");
  // Positive, since the clip goes upwards: its foot rises from -50 to 34, above the sight's ears
  // at 27.
  clip.movement = {.way = {0, 84, 0}};
  // Cartridges alternate between two columns 5.2 from the middle, each 5.3 lower than the last. i
  // = 0 lies at -6 on the left and i = 7 at -43.1 on the right, still above the clip's foot at
  // -50.
  for (int i = 0; i < 8; ++i)
    Cartridges::Rifle30_06.AddTo(clip, {58, -6 - 5.3f * static_cast<float>(i), i % 2 ? -5.2f : 5.2f});
  // The outer faces lie at 12.6, exactly where the receiver's walls begin, so the clip just fits
  // between them.
  for (const float side : {-1.0f, 1.0f})  // bent around their bases
    clip[Steel].Plate({{56.6f, -50, 1}, {88, -50, 2}, {92, -28, 6}, {84, -6, 2}, {56.6f, -6, 1}},
                      side * 12 - 0.6f, side * 12 + 0.6f, Crisp,
                      {{{66, -38, 3}, {80, -38, 3}, {80, -20, 3}, {66, -20, 3}}});
  // The clip's back ends at x = 57, 1 behind the cartridges, which are placed at 58.
  clip[Steel].Plate(Box(55.6f, -50, 57, -6, 0.3f), -12, 12, Crisp);
}

// Turns the barrel about the bore's axis and the gas cylinder about Gas, joins them with rings,
// and sets the front sight on top.
void AddBarrel(Model& model) {
  Part& barrel = model.Add("Barrel");
  barrel[Phosphated].Turned({{Breech, 0},
                             {Breech, 12},
                             {300, 11, 5},
                             {580, 8.6f, 5},
                             {Muzzle, 7.6f, 1},
                             {Muzzle, 3.9f, 0.6f},
                             {Muzzle - 12, 3.9f}},
                            0, 0, 16);
  // The barrel's profile runs 12 back from the muzzle at radius 3.9, so this radius has to match.
  Details::Bore(barrel, Muzzle, 3.9f);
  // The gas cylinder hangs on two rings; its lock and plug close it in front.
  barrel[Phosphated].Turned({{590, 0}, {590, 9.6f, 0.8f}, {722, 9.6f, 0.8f}, {722, 0}}, Gas, 0, 16);
  // The rings cover 588 to 610 and 700 to 722, the second flush with the cylinder's front. They
  // rise from the cylinder's axis to 10.6, over the barrel.
  for (const float x : {588.0f, 700.0f})
    barrel[Phosphated].Bar(
        {{-9.4f, Gas, 2}, {9.4f, Gas, 2}, {10.4f, 0, 6}, {7, 10.6f, 6}, {-7, 10.6f, 6}, {-10.4f, 0, 6}}, x,
        x + 22, {1.4f, 1.6f, 2});
  barrel[Phosphated].Bar(
      {{-10, Gas - 6, 6}, {10, Gas - 6, 6}, {11, 0, 6}, {7, 11, 6}, {-7, 11, 6}, {-11, 0, 6}}, 724, 735,
      {1.2f, 1.4f, 3});
  barrel[Phosphated].Turned({{733, 0}, {733, 6.4f, 0.4f}, {742, 6.4f, 1}, {742, 0}}, Gas, 0, 13);
  // A slot across the plug; it ends 0.1 ahead of the plug's face at 742 and would be buried if it
  // were shorter.
  barrel[Bore].Bar(Box(-5, Gas - 0.9f, 5, Gas + 0.9f, 0.2f), 740, 742.1f, {0.02f, 0.02f, 1});
  barrel[Phosphated].Plate({{664, Gas - 7, 1}, {684, Gas - 7, 1}, {684, Gas - 15, 2}, {668, Gas - 15, 2}},
                           -3.6f, 3.6f, {0.8f, 1, 3});  // holds a bayonet
  Details::SlingLoop(barrel, Phosphated, {704, Gas - 8}, 11, 15, 3);

  // The front sight, a blade between ears that bend outwards.
  barrel[Phosphated].Plate({{700, 8, 1}, {722, 8, 1}, {721, 15, 1}, {701, 15, 1}}, -6.4f, 6.4f, {0.8f, 1, 3});
  barrel[Phosphated].Plate({{704, 12}, {717, 12}, {715, Aim, 0.8f}, {707, Aim, 0.8f}}, -1.2f, 1.2f, Crisp);
  for (const float side : {-1.0f, 1.0f}) {
    // Read anew for each ear just before it is added, so Bend moves neither the blade nor the ear
    // already bent.
    const size_t ear = barrel.Count();
    barrel[Phosphated].Plate({{702, 12}, {720, 12}, {719, 24, 3}, {715, 31, 3}, {707, 31, 3}, {703, 24, 3}},
                             side * 5.4f - 1.1f, side * 5.4f + 1.1f, Crisp);
    // Leaves all below y = 14 upright in the base and leans the rest outwards with its height: the
    // tip at 31 moves 17 * 0.28 = 4.76.
    barrel.Bend(ear,
                [side](Vector3 at) { return WithZ(at, at.z + side * std::max(0.0f, at.y - 14) * 0.28f); });
  }
}

}  // namespace

// The handguard, clip and rod are separate parts, so each can be reached by its name in the model
// returned.
Model Tables::M1GARAND() {
  Model model;
  AddStock(model);
  AddReceiver(model);
  AddAction(model);
  AddBarrel(model);
  return model;
}
