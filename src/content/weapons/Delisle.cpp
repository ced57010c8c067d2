// 894 mm long; its barrel of 184 mm ends inside the silencer. x = 0 is the receiver's rear end.
#include "content/weapons/Details.h"
#include "content/weapons/IronSights.h"
#include "content/weapons/RifleDetails.h"
#include "content/weapons/Tables.h"

using enum Finish;
using Details::On;

namespace {

// The bolt's face stops at 171, 1 mm behind Breech. Muzzle is the silencer's front, not the
// barrel's.
constexpr float ReceiverEnd = 196, Breech = 172, Muzzle = 562;
// Half is half the receiver's width. With Axis at -6 the silencer reaches from -31.4 up to 19.4,
// while the bore stays at y = 0.
constexpr float Half = 15.5f, Radius = 25.4f, Axis = -6;  // the silencer hangs a little lower than its bore

void AddReceiver(Model& model) {
  Part& receiver = model.Add("Receiver");
  // Low walls leave the bolt open on top; it slides below a bridge into the ring that holds the barrel.
  receiver[Blued].Bar({{-Half, -26, 2},
                       {Half, -26, 2},
                       {Half, 5, 1.5f},
                       {11.4f, 5, 0.6f},
                       {11.4f, -4, 6},
                       {5, -11.4f, 6},
                       {-5, -11.4f, 6},
                       {-11.4f, -4, 6},
                       {-11.4f, 1, 0.6f},
                       {-Half, 1, 1.5f}},
                      0, 160, {0.8f, 0.8f, 2});
  const Outline arch{{-Half, -6, 1}, {Half, -6, 1}, {Half, 11, 8}, {9, 17, 6}, {-9, 17, 6}, {-Half, 11, 8}};
  // The hole leaves 0.6 mm around the bolt's radius of 10.8, as does the trough in the walls
  // below.
  receiver[Blued].Bar(arch, 76, 98, {1, 1.2f, 2}, {Circle(0, 0, 11.4f)});
  // Solid, and it overlaps the walls by 4 mm. The bolt's front end and the start of the barrel are
  // hidden inside it.
  receiver[Blued].Bar(
      {{-Half, -26, 2}, {Half, -26, 2}, {Half, 9, 10}, {8, 16.5f, 9}, {-8, 16.5f, 9}, {-Half, 9, 10}}, 156,
      ReceiverEnd, {1.2f, 1.6f, 2});
  // The socket that the butt is screwed into, and the guard below.
  receiver[Blued].Plate({{-14, 4, 5}, {14, 6, 3}, {14, -44, 4}, {-10, -46, 4}, {-16, -20, 20}}, -15, 15,
                        {3, 5, 3});
  RifleDetails::TriggerGuard(receiver, Blued, 8, 104, -40, -72, 6);
  receiver[Blued].Plate({{98, -34, 3}, {166, -34, 3}, {164, -54, 4}, {102, -54, 4}}, -12, 12, {2, 2.6f, 2});
  // Just 0.06 mm below the magazine's housing, so the opening shows when the magazine is out.
  receiver[Bore].Sheet(Box(116, -7, 152, 7, 2), -54.06f, -50, {0.05f, 0.05f, 1});
  for (const Vector2& at : {Vector2(30, -20), {88, -18}})
    Details::Screw(receiver, Steel, at, 2.8f, Half, On::Left, at.x);
  Details::Engrave(receiver, "45 1944", {128, -8}, 4.8f, Half, On::Left);

  Part& safety = model.Add("Safety", {12, 2, 0});
  // Turns about a point within its broad lower end, so the upper arm does the swinging.
  safety.movement = {.turn = {70, 0, 0}};
  safety[Blued].OnLeft({{5, 1, 1}, {12, -5, 5}, {18, 2, 2}, {24, 17, 2}, {19, 20, 2}, {9, 8, 4}}, 15, 3.4f,
                       {1, 1.2f, 1});
  Part& release = model.Add("MagazineRelease", {108, -52, 0});
  release.movement = {.turn = {-12, 0, 0}};
  release[Blued].Plate({{102, -50, 1}, {109, -50, 1}, {109, -66, 2}, {104, -72, 2}, {100, -70, 2}}, -5, 5,
                       {0.9f, 1, 1});
  Details::AddTrigger(model, Steel, {56, -36}, 32);
}

void AddBolt(Model& model) {
  Part& bolt = model.Add("Bolt");
  // The face goes back from 171 to 97, level with the bridge's front edge, and clears the
  // magazine, which begins at 116.
  bolt.movement = {.way = {-74, 0, 0}};
  bolt[Steel].Turned(
      {{-8, 0}, {-8, 10.8f, 1}, {150, 10.8f, 0.8f}, {150, 9.4f, 0.5f}, {171, 9.4f, 1}, {171, 0}});
  // The cocking piece slides in the socket's top when the trigger is pulled.
  bolt[Steel].Turned({{-40, 0}, {-40, 7, 1}, {-30, 7, 1}, {-30, 5.4f, 0.6f}, {-7, 5.4f}, {-7, 0}});
  bolt[Steel].Plate({{-42, -6, 2}, {-14, -6, 2}, {-14, 3, 2}, {-30, 9, 3}, {-42, 9, 2}}, -4.6f, 4.6f,
                    {1, 1.2f, 1});
  // Ridges for the thumb, 2.6 mm apart from -39 to -31.2. Their middles lie on the top edge at 9,
  // so about half of each stands out.
  for (int i = 0; i < 4; ++i)
    bolt[Steel].Plate(Circle(-39 + 2.6f * static_cast<float>(i), 9, 0.9f), -4.4f, 4.4f, {0.4f, 0.5f, 1});
  RifleDetails::AddBoltHandle(model, 34, {26, -38, -34}, 9);
}

void AddSilencer(Model& model) {
  Part& barrel = model.Add("Barrel");
  // Turns a band about the silencer's axis and not about the bore.
  const auto ring = [&](float from, float to, float radius) {
    barrel[Blued].Turned({{from, 0}, {from, radius, 0.9f}, {to, radius, 0.9f}, {to, 0}}, Axis);
  };
  // Only the barrel's rear is built, on the bore's axis. It ends at 216, within the silencer that
  // begins at 192.
  barrel[Blued].Turned({{Breech, 0}, {Breech, 12}, {ReceiverEnd + 20, 12}, {ReceiverEnd + 20, 0}});
  // The step of 0.8 mm between Muzzle - 18 and Muzzle - 16 is a groove that marks the end cap.
  barrel[Blued].Turned({{ReceiverEnd - 4, 0},
                        {ReceiverEnd - 4, Radius - 3, 2},
                        {ReceiverEnd + 6, Radius, 3},
                        {Muzzle - 18, Radius, 0.5f},
                        {Muzzle - 18, Radius - 0.8f, 0.3f},
                        {Muzzle - 16, Radius - 0.8f, 0.3f},
                        {Muzzle - 16, Radius, 0.5f},
                        {Muzzle, Radius, 3},
                        {Muzzle, 0}},
                       Axis);
  // Turned about the bore, so it sits 6 mm above the middle of the silencer's front. The outline
  // ends on its inner wall and leaves the ring open.
  barrel[Blued].Turned({{Muzzle - 1, 0},
                        {Muzzle - 1, 11, 0.6f},
                        {Muzzle + 1.4f, 11, 0.8f},
                        {Muzzle + 1.4f, 6.6f, 0.6f},
                        {Muzzle - 2, 6.6f}});
  // Fills the ring's hole, being 0.2 mm wider than it. It stands 0.2 mm in front of the silencer's
  // closed face but 1.2 mm behind the ring's edge.
  barrel[Bore].Turned({{Muzzle - 2, 0}, {Muzzle - 2, 6.8f}, {Muzzle + 0.2f, 6.8f}, {Muzzle + 0.2f, 0}});
  for (int i = 0; i < 2; ++i) {  // holes for the wrench that opens it
    // Gives 17 and then -17, one hole to either side of the silencer's axis.
    const float aside = 17 - 34 * static_cast<float>(i);
    barrel[Bore].Turned({{Muzzle - 2, 0}, {Muzzle - 2, 2}, {Muzzle + 0.06f, 2}, {Muzzle + 0.06f, 0}}, Axis,
                        aside, 12);
  }
  ring(ReceiverEnd + 12, ReceiverEnd + 24, Radius + 1);
  // The rear sight comes first because its notch gives the height for the front post and the place
  // for the eye. Both sights stand on the silencer's top, Axis + Radius.
  const Vector3 notch =
      IronSights::AddTangent(barrel, Blued, ReceiverEnd + 14, ReceiverEnd + 70, Axis + Radius);
  IronSights::AddPost(barrel, Blued, Muzzle - 34, Axis + Radius - 0.4f, notch.y);
  model.eye = IronSights::BehindNotch(notch, 380);

  Part& handguard = model.Add("Handguard");
  // The wood is wider than the silencer, 27.5 against 25.4, but stays below y = -12, so it holds
  // the silencer from beneath like a trough.
  handguard[Walnut].Body({{-2, -20, -42, 17, 3.2f},
                          {40, -18, -42, 18.5f, 3},
                          {110, -16, -44, 21, 2.9f},
                          {190, -12, -44, 25, 2.8f},
                          {280, -12, -42, 27.5f, 2.6f},
                          {340, -13, -40, 27, 2.5f},
                          {362, -15, -37, 24, 2.4f}},
                         6, 32);
  for (const float x : {214.0f, 330.0f}) {  // bands hold wood and silencer together
    // One outline goes around both: 28.4 is wider than the wood at its widest, and 20.4 is 1 mm
    // above the silencer's top.
    handguard[Blued].Bar({{-28.4f, -42, 14}, {28.4f, -42, 14}, {28.4f, 20.4f, 27}, {-28.4f, 20.4f, 27}}, x,
                         x + 10, {1.2f, 1.4f, 1});
    Details::Screw(handguard, Steel, {x + 5, -14}, 3, 28.2f, On::Sides, x);
  }
  // At 335, the middle of the front band, which runs from 330 to 340.
  RifleDetails::SlingLoop(handguard, {335, -41, 0}, 10, true);
}

void AddStock(Model& model) {
  Part& stock = model.Add("Stock");
  // Sections from the butt to the front, each with its top, bottom and half width. The last, at
  // -12, ends inside the receiver's socket.
  stock[Walnut].Body({{-318, -38, -158, 20.5f, 2.6f},
                      {-280, -36, -150, 21.4f, 2.5f},
                      {-210, -31, -122, 20.4f, 2.4f},
                      {-150, -26, -96, 18.4f, 2.3f},
                      {-108, -20, -82, 16.4f, 2.2f},
                      {-76, -12, -76, 14.8f, 2.2f},  // a slight grip
                      {-46, -3, -58, 14.4f, 2.3f},
                      {-12, 3, -45, 14.8f, 2.8f}},
                     1.4f, 32);
  // The plate reaches forward to -316.5, past the wood's end at -318, and is slightly larger, so
  // it caps the edge.
  stock[Brass].Body({{-323, -38.6f, -159, 20.4f, 2.6f},
                     {-320, -38, -158.6f, 21, 2.6f},
                     {-316.5f, -37.8f, -158.2f, 21, 2.6f}},
                    1.2f, 32);
  stock[Brass].Plate({{-322, -40, 2}, {-290, -35.4f, 2}, {-290, -37, 0.5f}, {-322, -43, 2}}, -7, 7,
                     {0.6f, 0.6f, 1});
  // The heads face backwards, since Turned works along x, and stand 0.7 mm behind the plate. Their
  // front ends stay open inside the brass.
  for (const float y : {-58.0f, -138.0f})
    stock[Steel].Turned({{-323.7f, 0}, {-323.7f, 3.4f, 0.5f}, {-321, 3.4f}}, y, 0, 16);
  stock[Brass].OnRight(Circle(-232, -84, 10), 21, 0.5f, {0.8f, 0.8f, 1});
  RifleDetails::SlingLoop(stock, {-258, -141, 0}, 11);
}

void AddMagazine(Model& model) {
  Part& magazine = model.Add("Magazine");
  // Moves 6 mm forward on the way down, roughly along the magazine's own slant.
  magazine.movement = {.way = {6, -100, 0}};
  magazine[Blued].Plate({{116, -12, 1}, {151, -12, 1}, {155, -100, 2}, {120, -102, 2}}, -7, 7, {2, 2.6f, 2});
  magazine[Blued].Plate({{117, -100, 1}, {158, -97, 1.5f}, {158, -102, 1.5f}, {117, -105, 1.5f}}, -8, 8,
                        {0.9f, 1.1f, 1});
  Details::CountingHoles(magazine, {125, -62}, {0.5f, -10}, 4, 1.5f, 7);
  // The cartridge is built level at y = -8 and then tilted. The count keeps the magazine's body
  // out of the bend, which starts from the base at 118 and lifts the tip at 150 by 2.6 mm.
  const size_t cartridge = magazine.Count();
  magazine[Brass].Turned({{118, 0}, {118, 6, 0.4f}, {140, 6, 0.2f}, {140, 5}}, -8, 0, 18);
  magazine[Copper].Turned({{139.5f, 5.6f}, {143, 5.5f, 8}, {148, 3.4f, 3}, {150, 1, 1}, {150, 0}}, -8, 0, 18);
  magazine.Bend(cartridge, [](Vector3 at) { return WithY(at, at.y + (at.x - 118) * 0.08f); });
}

}  // namespace

// AddSilencer also places the sights and the eye, so the model gets its aiming point there.
Model Tables::Delisle() {
  Model model;
  AddReceiver(model);
  AddBolt(model);
  AddSilencer(model);
  AddStock(model);
  AddMagazine(model);
  return model;
}
