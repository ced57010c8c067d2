#include "content/places/Workbench.h"

#include "content/modelling/Filling.h"
#include "content/modelling/MirrorBall.h"
#include "content/places/Stage.h"
#include "content/weapons/Weapons.h"
#include "engine/object/World.h"
#include "engine/render/MeshRenderer.h"

namespace {

// Things lie on their left side unless they stand.
struct Laid {
  std::string_view name;
  Vector2 at;                  // right and away
  float turn = 0;              // degrees, seen from above
  std::string_view part = "";  // that one alone
  bool stands = false;
};

// The middle of the lower half stays free for what is written there.
constexpr Laid Things[] = {
    {"M870", {-1.75f, 3.05f}, 1.5f},
    {"AK47", {-2.0f, 1.3f}, -1.5f},
    {"M9", {-4.72f, -0.75f}, 5},
    {"460XVR", {2.47f, -0.72f}, -9},
    {"M9", {-2.78f, -0.82f}, -12, "Magazine"},
    {"9x19", {-4.15f, -1.66f}, 72},
    {"9x19", {-3.95f, -1.72f}, 95},
    {"9x19", {-3.75f, -1.62f}, 83},
    {"7.62x39", {2.15f, 0.5f}, 97},
    {"7.62x39", {2.38f, 0.52f}, 84},
    {"7.62x39", {2.62f, 0.49f}, 91},
    {"12Gauge", {5.05f, 1.95f}, 0, "", true},
    {"12Gauge", {5.35f, 2.05f}, 0, "", true},
    {"12Gauge", {5.22f, 1.7f}, 0, "", true},
    {"12Gauge", {4.75f, 1.35f}, -28},
    {"Screwdriver", {3.25f, 0.62f}, 7},
    {"OilBottle", {-5.75f, 0.75f}, 0, "", true},
    {"460", {4.1f, -1.42f}, 78},
    {"460", {4.34f, -1.45f}, 92},
    {"460", {4.58f, -1.4f}, 86},
};

// Half of what they take to the right and away, around the middle.
constexpr Vector2 Bench{15, 9}, Mat{6.1f, 3.5f};
constexpr Vector3 Middle{0, 0, 0.6f};
constexpr float Thick = 0.03f;  // the mat; its top is at height 0

// Boards run along z as weapons do: the bench is turned until they run to the right.
const Quaternion Crosswise = AroundAxis(Up, 90);

// Puts a thing down, and remembers the space above the bench that it takes.
void Lay(const Laid& laid, const Ref<SceneObject>& place, Filling& shade) {
  const Model::Built& whole = *Weapons::Find(laid.name);
  const Model::Built model = laid.part.empty() ? whole : whole.Alone(laid.part);
  const auto thing = model.Show(laid.name, place);
  const Quaternion pose = laid.stands ? LookRotation(-Up, Forward) : LookRotation(-Right, Forward);
  thing->SetLocalRotation(AroundAxis(Up, laid.turn) * pose);
  float lowest = 0;
  for (const Model::Built::Piece& piece : model.pieces) {
    for (const Mesh::Vertex& vertex : piece.mesh->vertices) {
      lowest = std::min(lowest, (thing->LocalRotation() * vertex.position).y);
    }
  }
  thing->SetLocalPosition({laid.at.x, -lowest, laid.at.y});
  const Matrix4 onBench = glm::inverse(PoseMatrix(Middle, Crosswise, One)) *
                          PoseMatrix(thing->LocalPosition(), thing->LocalRotation(), One);
  for (const Model::Built::Piece& piece : model.pieces) shade.Add(*piece.mesh, onBench);
}

void AddBench(const Ref<SceneObject>& place, const Shared<Occlusion>& shade) {
  const auto sheet = [](Vector2 half, float round) {
    return Box(-half.x * 100, -half.y * 100, half.x * 100, half.y * 100, round);
  };
  Model model;
  Part& top = model.Add("Top");
  top[Finish::Bench].Sheet(sheet(Bench, 2), -50, -Thick * 100);
  Part& mat = model.Add("Mat");
  mat[Finish::Mat].Sheet(sheet(Mat, 14), -Thick * 100, 0, {1.5f, 1.5f, 3});
  const Model::Built built = model.BuildMeshes();
  for (const Model::Built::Piece& piece : built.pieces) piece.mesh->occlusion = shade;
  const auto bench = built.Show("Bench", place);
  bench->SetLocalPosition(Middle);
  bench->SetLocalRotation(Crosswise);
}

// A dark room with a large soft lamp on the left, a long one above, and a cool window on the right.
Vector3 Room(Vector3 way) {
  static const Vector3 left = glm::normalize(Vector3(-0.75f, 0.62f, 0.25f)),
                       above = glm::normalize(Vector3(0.1f, 0.8f, 0.62f)),
                       right = glm::normalize(Vector3(0.9f, 0.42f, -0.1f));
  const Vector3 walls =
      Lerp(Vector3(0.10f, 0.07f, 0.05f), Vector3(0.16f, 0.18f, 0.22f), SmoothStep(0, 1, way.y * 0.8f + 0.5f));
  return walls + Vector3(5.2f, 4.5f, 3.6f) * MirrorBall::Lamp(way, left, {0.42f, 0.30f}, 0.10f) +
         Vector3(2.6f, 2.7f, 2.9f) * MirrorBall::Lamp(way, above, {1.1f, 0.10f}, 0.12f) +
         Vector3(0.9f, 1.3f, 1.9f) * MirrorBall::Lamp(way, right, {0.35f, 0.6f}, 0.2f);
}

void AddCamera(const Ref<SceneObject>& place) {
  constexpr Vector3 Eye{0, 9.4f, -6.2f}, Seen{0, 0, 0.15f};
  const auto camera = Stage::AddMainCamera(place, Eye, Seen - Eye);
  camera->fieldOfView = 34;
  camera->nearPlane = 1;
  camera->farPlane = 60;
}

}  // namespace

const Shared<Texture>& Workbench::Surroundings() {
  static const Shared<Texture> surroundings = MirrorBall::Paint(Room);
  return surroundings;
}

const Shared<Texture>& Workbench::SurroundingsOfTurned() {
  static const Shared<Texture> surroundings = MirrorBall::Paint([](Vector3 way) {
    static const Vector3 behindEye = glm::normalize(Vector3(-0.9f, -0.1f, -0.5f));
    return Room(way) + Vector3(0.5f, 0.53f, 0.6f) * MirrorBall::Lamp(way, behindEye, {0.2f, 0.5f}, 0.8f);
  });
  return surroundings;
}

void Workbench::Light(const Ref<SceneObject>& place, float pool) {
  const auto sky = Stage::AddSky(place, "Room", Surroundings());
  sky->colour = {0.02f, 0.015f, 0.012f, 1};
  sky->above = Colour{0.30f, 0.36f, 0.48f, 1};
  sky->below = Colour{0.14f, 0.10f, 0.07f, 1};
  sky->exposure = 1.02f;

  const auto lamp = Stage::AddSun(place, "Lamp", {-0.4f, 0, 1.5f}, {0.62f, -0.75f, -0.32f});
  lamp->colour = {2.7f, 2.35f, 1.9f, 1};
  lamp->castsShadow = true;
  lamp->shadowReach = 6.6f;
  lamp->pool = pool;
}

Ref<SceneObject> Workbench::Build(Ref<SceneObject> parent) {
  constexpr float Highest = 0.6f, Cube = 0.04f;
  const auto place = NewObject("Workbench", parent);
  Filling shade({-Mat.y, 0, -Mat.x}, {Mat.y, Highest, Mat.x}, Cube);
  for (const Laid& laid : Things) Lay(laid, place, shade);
  AddBench(place, shade.Blurred());
  Light(place);
  AddCamera(place);
  return place;
}
