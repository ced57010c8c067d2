/*
 * Flies a second camera around the active weapon. BuildCameraNodes makes the moving nodes for the
 * weapon's class and works out how long a flight lasts. ContinueFlights watches the clock and,
 * shortly before a flight ends, starts PlayRandomCameraPath, which fades out, picks a node or the
 * slide, notes the time and fades in. captureTime is down during that change, which keeps
 * ContinueFlights from starting a second one.
 */
#include "menu/ShowcaseFlights.h"

#include <charconv>

#include "catalogue/Weapon.h"
#include "engine/animation/Animation.h"
#include "engine/math/Random.h"
#include "engine/object/EnumeratorName.h"
#include "engine/object/World.h"
#include "engine/resources/Resources.h"
#include "engine/time/Time.h"
#include "screens/Fades.h"
#include "simulator/view/SimCameraControls.h"
#include "state/ActiveEquipment.h"
#include "state/GameFlow.h"

namespace {

constexpr float ClipSpeed = 0.5f;
constexpr int UsualView = 60;  // degrees
constexpr Vector3 Back{0, 180, 0};

// Which node has the lamp when a node is the first one.
constexpr size_t LightPairs[] = {7, 6, 3, 1, 7, 5, 1, 0};

// The parent is set first, as the place is measured from it.
void Seat(const Ref<SceneObject>& thing, const Ref<SceneObject>& node, Vector3 place = Zero) {
  thing->SetParent(node);
  thing->SetLocalPosition(place);
}
void SeatCamera(const Ref<SceneObject>& eye, const Ref<SceneObject>& node) {
  Seat(eye, node);
  eye->SetLocalAngles(Back);
}

// "NodeV45" sees 45 degrees.
int ViewOf(const std::string& name) {
  int degrees = UsualView;
  const size_t letter = name.find('V');
  // Reads the digits after the first V: "NodeV45" gives 45. Without a V, or without a number right
  // after it, from_chars leaves the usual 60 as it is.
  if (letter != name.npos) std::from_chars(name.data() + letter + 1, name.data() + name.size(), degrees);
  return degrees;
}

}  // namespace

// ---- The nodes

void ShowcaseFlights::BuildCameraNodes() {
  const std::string_view kind = EnumeratorName(ActiveEquipment::ACTIVEWEAPON->caseType);
  const auto path = Resources::LoadTemplate(fmt::format("ShowcaseAnimations/ShowcaseAnimations_{}", kind));
  if (!path) return;  // those of the last weapon serve on
  // The former nodes live on until SetNodes has moved the camera and the lamp to the new ones;
  // destroyed earlier, they would take both along.
  const auto previous = std::exchange(showcaseCameraParent, Instantiate(path, object));
  showcaseCameraParent->SetPosition({0, 0.35f * SimCameraControls::GetGunOffset(), 0});
  const auto animation = showcaseCameraParent->Get<Animation>();
  animation->Stop();
  SetClipSpeed(ClipSpeed);
  // A clip of 10 seconds at half speed runs for 20, so a flight lasts 19.25 and is over shortly
  // before the clip.
  animationTime = animation->State(animation->DefaultName()).Length() / ClipSpeed - 0.75f;
  SetNodes();
  Destroy(previous);
}

void ShowcaseFlights::SetNodes() {
  const std::vector<Ref<SceneObject>> nodes = showcaseCameraParent->AllBelow();
  cameraNodes.clear();
  for (size_t i = 0; i < nodes.size(); ++i) {
    // With five nodes the table's 7 for node 0 doesn't exist, so node 0 keeps the lamp itself.
    // Nodes beyond the table share node 0.
    const size_t pair = i < std::size(LightPairs) ? LightPairs[i] : 0;
    cameraNodes.push_back({nodes[i], nodes[pair < nodes.size() ? pair : i], ViewOf(nodes[i]->Name())});
  }
  if (cameraNodes.empty()) {  // they mustn't go with the former nodes
    altShowcaseCamera->object->SetParent(object);
    showcaseLight->SetParent(object);
  } else {
    SeatCamera(altShowcaseCamera->object, cameraNodes.front().cameraNode);
    Seat(showcaseLight, cameraNodes.front().lightPair);
  }
}

void ShowcaseFlights::SetClipSpeed(float speed) {
  const auto animation = showcaseCameraParent->Get<Animation>();
  animation->State(animation->DefaultName()).speed = speed;
}

// ---- One flight after the other

void ShowcaseFlights::ContinueFlights() {
  // The fade begins early enough to be done when the flight ends: started at 100, with 19.25
  // seconds of flight and a fade of 1, it begins after 118.25.
  const float end = animationStartTime + animationTime - Menu<Fades>()->GetFadeTime();
  if (GameFlow::SHOWCASEMODE == ShowcaseMode::Animated && captureTime && Time::now > end) {
    Start(PlayRandomCameraPath());
  }
}

Routine ShowcaseFlights::PlayRandomCameraPath() {
  const auto fades = Menu<Fades>();
  // Must go down before the wait, or ContinueFlights would start further changes during the fade.
  captureTime = false;
  fades->FadeOut(false);
  co_await Seconds(fades->GetFadeTime());
  // The mode may have changed during the fade. Then no flight begins, captureTime stays down and
  // the screen just fades in.
  if (GameFlow::SHOWCASEMODE == ShowcaseMode::Animated) {
    const int node = Random::Range(0, static_cast<int>(cameraNodes.size()));
    // The front node is the one used last, so a draw of 0 gives the slide instead of the same
    // flight again.
    node == 0 ? SlideAlongWeapon() : FlyAlong(node);
    animationStartTime = Time::now;
    captureTime = true;
  }
  fades->FadeIn();
}

void ShowcaseFlights::FlyAlong(int node) {
  // A draw of 3 puts node 3 in front and the former front in its place, so no node is lost.
  std::swap(cameraNodes.front(), cameraNodes[static_cast<size_t>(node)]);
  const CameraNode& chosen = cameraNodes.front();
  SeatCamera(altShowcaseCamera->object, chosen.cameraNode);
  Seat(showcaseLight, chosen.cameraNode, Up);
  altShowcaseCamera->fieldOfView = static_cast<float>(chosen.cameraFOV);
  ShowFlight();
  const auto animation = showcaseCameraParent->Get<Animation>();
  animation->Rewind();
  SetClipSpeed(ClipSpeed);  // the last flight may have been left while it was halted
  animation->Play();
}

void ShowcaseFlights::SlideAlongWeapon() {
  const auto start = Find("Z_WeaponStart"), end = Find("Z_WeaponEnd");
  // Without both markers in the scene the camera stays as it was.
  if (!start || !end) return;
  altShowcaseCamera->fieldOfView = static_cast<float>(UsualView);
  Start(RunSlideAnimation(start->Position(), end->Position()));
}

void ShowcaseFlights::ShowFlight() {
  altShowcaseCamera->object->SetActive(true);
  simCamera->object->SetActive(false);
}

// Whoever takes the camera away ends the slide.
Routine ShowcaseFlights::RunSlideAnimation(Vector3 startPos, Vector3 endPos) {
  constexpr float PartPerSecond = 0.15f;
  const float begin = Time::now;
  // The parent is read before SeatCamera changes it, because the camera goes back there at the
  // end.
  const Ref<SceneObject> eye = altShowcaseCamera->object, source = eye->Parent();
  // The start takes the height of the end, so the slide is level.
  const Vector3 from = WithY(startPos, endPos.y);
  const auto node = NewObject("TempCameraNode", object);
  node->SetPosition(from);
  SeatCamera(eye, node);
  ShowFlight();
  // Comes after SeatCamera, which would set the offset back to zero.
  eye->MoveInWorld(straightCamOffset);
  // The lamp hangs on the camera here and so travels with it.
  Seat(showcaseLight, eye, Up);
  while (Time::now - begin < animationTime && eye->Parent() == node) {
    // After 2 seconds the node has covered 0.3 of the way.
    node->SetPosition(Lerp(from, endPos, (Time::now - begin) * PartPerSecond));
    eye->LookAt(Zero);
    co_await NextFrame();
  }
  // Given back only if nobody else has taken the camera meanwhile, and before the node is
  // destroyed, since the camera would go with it.
  if (eye->Parent() == node) eye->SetParent(source);
  Destroy(node);
}

// ---- Behind a photo

void ShowcaseFlights::HaltShowcase() {
  // Speed 0 holds the clip where it is, and with captureTime down ContinueFlights starts nothing
  // until ResumeShowcase.
  SetClipSpeed(0);
  captureTime = false;
}

void ShowcaseFlights::ResumeShowcase() {
  SetClipSpeed(ClipSpeed);
  captureTime = true;
}
