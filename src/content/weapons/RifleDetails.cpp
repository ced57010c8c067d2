#include "content/weapons/RifleDetails.h"

#include <cmath>

using enum Finish;

void RifleDetails::Housing(Part& part, Finish finish, const Outline& whole, float side, Edge edge,
                           const Outline& port, float deep) {
  part[finish].Plate(whole, -side + deep, side, edge, {}, Shape::Rounded::To);
  edge.ofHoles = 0.3f / edge.in;
  part[finish].Plate(whole, -side, -side + deep + 0.2f, edge, {port}, Shape::Rounded::From);
  part[Bore].OnRight(port, side - deep, 0.05f, {0.02f, 0.02f, 1});
}

void RifleDetails::TriggerGuard(Part& part, Finish finish, float from, float to, float top, float bottom,
                                float halfWidth) {
  constexpr float Thick = 3.2f;
  part[finish].Plate(
      {{from, top, 1}, {to, top, 1}, {to, bottom + 6, 8}, {to - 8, bottom, 8}, {from + 4, bottom, 10}},
      -halfWidth, halfWidth, {0.8f, 1, 1},
      {{{from + Thick, top - 2, 3},
        {to - Thick, top - 2, 3},
        {to - Thick, bottom + 7, 6},
        {to - 9, bottom + Thick, 6},
        {from + 4 + Thick, bottom + Thick, 8}}});
}

void RifleDetails::TopCartridge(Part& part, Finish lips, const Cartridge& cartridge, Vector2 head,
                                float rise) {
  const size_t first = part.Count();
  const float x = head.x, radius = cartridge.base, length = cartridge.whole;
  cartridge.AddTo(part, {head, 0});
  for (const float side : {-1.0f, 1.0f}) {
    const float wall = side * (radius + 1.4f);
    part[lips].Plate({{x + 2, head.y - radius - 3, 0.3f},
                      {x + length * 0.62f, head.y - radius - 3, 0.3f},
                      {x + length * 0.52f, head.y + radius * 0.5f, 2},
                      {x + 2, head.y + radius * 0.7f, 1}},
                     wall - 1.2f, wall + 1.2f, {0.5f, 0.6f, 1});
  }
  part.Bend(first, [=](Vector3 at) { return WithY(at, at.y + (at.x - head.x) * rise); });
}

void RifleDetails::SlingLoop(Part& part, Vector3 at, float size, bool isAcross) {
  const Vector3 along = (isAcross ? Vector3(0, 0, 1) : Vector3(1, 0, 0)) * size, down(0, -size, 0);
  part[Steel].Hose({{at - along * 0.45f + down * -0.3f, 1.6f},
                    {at - along * 0.95f + down * 0.6f, 1.6f},
                    {at - along * 0.7f + down * 1.3f, 1.6f},
                    {at + along * 0.7f + down * 1.3f, 1.6f},
                    {at + along * 0.95f + down * 0.6f, 1.6f},
                    {at + along * 0.45f + down * -0.3f, 1.6f}},
                   6);
}

void RifleDetails::PistolGrip(Part& part, Finish finish, Vector2 front, float length, float lean,
                              float halfWidth) {
  const auto section = [&](float down, float forward, float back, float wide, float grown = 0) {
    const float shift = front.x - lean * down;
    return Shape::Section{front.y - length * down, shift + forward + grown, shift - back - grown,
                          halfWidth * wide + grown, 2.7f};
  };
  part[finish].Stand(
      {section(0, 3, 44, 0.95f), section(0.18f, 0, 41, 0.94f), section(0.36f, 1.5f, 41.5f, 1),
       section(0.55f, -1, 43.5f, 1.03f), section(0.8f, -2, 45, 1.05f), section(1, 0.5f, 46, 1.08f)},
      3.4f, 18);
  constexpr float Grown = 0.7f;  // a rough sleeve around it
  part[Checkered].Stand({section(0.3f, 0.9f, 41.2f, 0.98f, Grown), section(0.36f, 1.5f, 41.5f, 1, Grown),
                         section(0.55f, -1, 43.5f, 1.03f, Grown), section(0.8f, -2, 45, 1.05f, Grown),
                         section(0.88f, -1.4f, 45.4f, 1.06f, Grown)},
                        0.8f, 18);
}

Part& RifleDetails::AddLeg(Model& model, float side, Vector3 hinge, bool isBehind) {
  Part& leg = model.Add(side < 0 ? "RightLeg" : "LeftLeg", hinge, "Bipod");
  leg.movement = {.turn = {0, side * (isBehind ? 16.0f : -16.0f), 0}};
  return leg;
}

Part& RifleDetails::AddBipod(Model& model, Finish finish, Vector2 hinge, float length, float apart) {
  Part& bipod = model.Add("Bipod", {hinge, 0});
  bipod.movement = {.turn = {length > 0 ? -90 : 90, 0, 0}};
  const bool isBehind = length < 0;
  length = std::abs(length);
  for (const float side : {-1.0f, 1.0f}) {
    Part& leg = AddLeg(model, side, {hinge, side * apart}, isBehind);
    leg[finish].Turned({{hinge.x - 4, 0},
                        {hinge.x - 4, 5, 1.2f},
                        {hinge.x + length * 0.55f, 5, 0.6f},
                        {hinge.x + length * 0.55f, 6.4f, 0.6f},
                        {hinge.x + length * 0.6f, 6.4f, 0.6f},
                        {hinge.x + length * 0.6f, 3.6f, 0.4f},
                        {hinge.x + length - 10, 3.6f, 0.4f},
                        {hinge.x + length - 10, 6.6f, 1},
                        {hinge.x + length, 6.6f, 2},
                        {hinge.x + length, 0}},
                       hinge.y, side * apart, 14);
    if (isBehind) leg.Bend(0, [x = hinge.x](Vector3 at) { return WithX(at, 2 * x - at.x); });
  }
  bipod[finish].Plate(Circle(hinge.x, hinge.y, 6.5f), -apart - 4, apart + 4, {0.8f, 1, 1});
  return bipod;
}

void RifleDetails::Cover(Part& part, Finish finish, const Lid& lid) {
  const float wide = lid.halfWidth, top = lid.top, foot = lid.foot, shoulder = top - wide * 0.5f;
  constexpr float Wall = 1.3f;
  const auto add = [&](float from, float to, float rightEdge) {
    part[finish].Bar({{-wide, rightEdge, 0.3f},
                      {-wide, shoulder, 7},
                      {-wide / 2, top, 9},
                      {wide / 2, top, 9},
                      {wide, shoulder, 7},
                      {wide, foot, 0.3f},
                      {wide - Wall, foot, 0.3f},
                      {wide - Wall, shoulder - 0.5f, 6},
                      {wide / 2 - 0.5f, top - Wall, 8},
                      {-wide / 2 + 0.5f, top - Wall, 8},
                      {Wall - wide, shoulder - 0.5f, 6},
                      {Wall - wide, rightEdge, 0.3f}},
                     from, to, {0.02f, 0.02f, 1});
  };
  add(lid.from + 6, lid.slot, foot);
  if (lid.slot < lid.port) add(lid.slot, lid.port, Lerp(foot, shoulder, 0.55f));
  add(lid.port, lid.to, shoulder - 1);
  part[finish].Bar({{-wide + 0.6f, foot},
                    {wide - 0.6f, foot},
                    {wide - 0.6f, shoulder - 0.5f, 7},
                    {wide / 2, top - 0.6f, 9},
                    {-wide / 2, top - 0.6f, 9},
                    {-wide + 0.6f, shoulder - 0.5f, 7}},
                   lid.from, lid.from + 8, {4, 6, 3});
}

void RifleDetails::Trunnion(Part& part, Finish finish, const Lid& lid, float to) {
  constexpr float Wall = 1.4f;
  const float wide = lid.halfWidth - Wall, top = lid.top - Wall, shoulder = lid.top - lid.halfWidth * 0.5f;
  part[finish].Bar({{-wide, lid.foot},
                    {wide, lid.foot},
                    {wide, shoulder - 0.5f, 6},
                    {wide / 2, top, 8},
                    {-wide / 2, top, 8},
                    {-wide, shoulder - 0.5f, 6}},
                   lid.to - 2, to, {0.4f, 0.4f, 1});
}

void RifleDetails::OpenReceiver(Part& part, Finish finish, const Action& action) {
  const float half = action.halfWidth, low = action.low, top = action.top, round = action.round;
  const float shoulder = top - half * 0.3f, ridge = half * 0.64f;
  const Outline whole{{-half, low, 2},     {half, low, 2},       {half, shoulder, round},
                      {ridge, top, round}, {-ridge, top, round}, {-half, shoulder, round}};
  part[finish].Bar(whole, action.from, action.port, {1, 1.2f, 1}, {Circle(0, 0, 11.6f)});
  part[finish].Bar(whole, action.portEnd, action.to, {1, 1.2f, 1});
  part[finish].Bar({{-half, low, 2},
                    {half, low, 2},
                    {half, shoulder, round},
                    {ridge, top, round},
                    {-4, top, 1},
                    {-4, 12.6f, 1},
                    {6, 11, 3},
                    {12.4f, 4, 3},
                    {12.4f, -5, 6},
                    {6, -12.6f, 6},
                    {-half, -9, 1}},
                   action.port - 1, action.portEnd + 1, {0.4f, 0.4f, 1});
}

Part& RifleDetails::AddBoltHandle(Model& model, float root, Vector3 ball, float ballRadius) {
  Part& handle = model.Add("BoltHandle", {root, 0, 0}, "Bolt");
  handle.movement = {.turn = {0, 0, -70}};
  handle[Steel].Turned({{root - 10, 0}, {root - 10, 12, 1}, {root + 10, 12, 1}, {root + 10, 0}});
  const Vector3 from(root, -3, -10), bend = Lerp(from, ball, 0.4f) + Vector3(0, 4, -3);
  handle[Steel].Hose({{from, 6}, {bend, 5}, {Lerp(bend, ball, 0.6f), 4.3f}, {ball, 4.6f}}, 14);
  handle[Steel].Turned({{ball.x - ballRadius, 0},
                        {ball.x - ballRadius, ballRadius, ballRadius},
                        {ball.x + ballRadius, ballRadius, ballRadius},
                        {ball.x + ballRadius, 0}},
                       ball.y, ball.z, 20);
  return handle;
}
