/*
 * Moves the weapon's root, and at times the camera rig, so that the weapon stays visible beside
 * the menu of the current mode. UpdateCameraForMode chooses the place: a small rise, a spot from a
 * table, or the showcase's place. The wanted offsets are looked up by the weapon's short name and
 * then limited by the room in the picture, which follows from the camera's depth, the widest field
 * of view and the bounds in WeaponFraming. Those bounds must therefore be up to date before a
 * place is chosen. prevMode remembers the last mode, so that leaving the list can centre the view
 * again.
 */
#include "simulator/view/WeaponPlacement.h"

#include <algorithm>
#include <cmath>
#include <string_view>

#include "catalogue/Weapon.h"
#include "engine/object/World.h"
#include "engine/render/Screen.h"
#include "simulator/parts/WeaponPart.h"
#include "simulator/view/CameraGestures.h"
#include "simulator/view/WeaponFraming.h"
#include "state/ActiveEquipment.h"
#include "state/GameFlow.h"

namespace {

// Names must match the short name exactly; a weapon without a row gets 0.5.
struct Height {
  std::string_view weapon;
  float offset;
};
constexpr Height Heights[] = {
    {"AWSM", 1},   {"MP5A3", 0.5f}, {"P90", 0.7f}, {"G36K", 0.7f},   {"TMP", 0.3f}, {"DESERTEAGLE", 0.25f},
    {"G17", 0.1f}, {"G18", 0.1f},   {"M9", 0.25f}, {"M1911", 0.25f},
};

// Beside the list of the player's weapons.
struct Spot {
  std::string_view weapon;
  Vector3 place;
};
// x leads away from the camera, y up, and z towards the butt. A weapon without a row stays at
// zero, and SpotBesideRatings may still reduce y and z.
constexpr Spot Spots[] = {
    {"PP2000", {3, 1.6f, 2.8f}},
    {"460XVR", {2, 1, 1.5f}},
    {"Vector", {4, 2, 3}},
    {"PP19", {5.3f, 2.4f, 3.7f}},
    {"Vintorez", {5, 2.5f, 4.05f}},
    {"AWSM", {8, 3.5f, 6.5f}},
    {"FAMASG2", {4.4f, 2.25f, 3.6f}},
    {"MP5A3", {5, 2, 3.2f}},
    {"TMP", {4, 1.75f, 3}},
    {"M870", {6.5f, 2.7f, 5}},
    {"P90", {4, 1.75f, 2.9f}},
    {"DESERTEAGLE", {2, 1, 1.75f}},
    {"Striker", {5, 2, 3.1f}},
    {"MP7A1", {3, 1.5f, 2.5f}},
    {"M3", {2.17f, 1.05f, 3.01f}},
    {"M1GARAND", {4.57f, 2.65f, 5.14f}},
    {"M1891", {4.84f, 2.84f, 6.31f}},
    {"M1918A2", {5.66f, 3.05f, 6.25f}},
    {"PPSH41", {3.92f, 2.14f, 4.5f}},
    {"M1897", {4.67f, 1.9f, 5.51f}},
    {"BrenMkII", {3.1f, 2.2f, 6.16f}},
    {"STENMKIIS", {3.7f, 2.2f, 4.2f}},
    {"Delisle", {4.16f, 2.26f, 4.63f}},
    {"M1928A1", {4.31f, 2.7f, 4.5f}},
    {"P556", {4.32f, 1.65f, 3.11f}},
    {"GalilAce", {4.95f, 2.23f, 3.86f}},
    {"FRF2", {8.48f, 3.4f, 6.41f}},
    {"KSG", {6.1f, 2.19f, 3.97f}},
    {"M249", {6.64f, 2.67f, 4.83f}},
    {"G36K", {6, 2.8f, 4.5f}},
    {"SCARH", {6, 2.8f, 4.5f}},
    {"AK47", {6, 2.8f, 4.5f}},
    {"M9", {2, 1, 1.7f}},
    {"G17", {2, 1, 1.7f}},
    {"G18", {2, 1, 1.7f}},
    {"M1911", {2, 1, 1.7f}},
};

// An alternate finish stands where its source weapon does.
std::string_view ModelInHand() { return ActiveEquipment::ACTIVEWEAPON->Original().shortNameOfItem; }

}  // namespace

float WeaponPlacement::GetGunOffset() {
  const auto row = std::ranges::find(Heights, ModelInHand(), &Height::weapon);
  return row == std::end(Heights) ? 0.5f : row->offset;
}

Vector3 WeaponPlacement::GetGunModeOffset() {
  const auto row = std::ranges::find(Spots, ModelInHand(), &Spot::weapon);
  return row == std::end(Spots) ? Zero : row->place;
}

// A narrow picture has less room for its stock.
Vector3 WeaponPlacement::SpotBesideRatings() {
  Vector3 spot = GetGunModeOffset();
  spot.y = std::min(spot.y, RoomBelowBar(spot.x));
  // Half the picture's width at that distance, counted from the pivot, gives the edge on the side
  // of the butt.
  const float edge = centrePivot->Position().z + HalfHeightAt(spot.x) * Screen::Aspect();
  // Keeps the butt and its margin inside the edge. At depth 8 and x = 6 half the height is about
  // 6.5; with an aspect of 1.3 and the pivot at 0 the edge is near 8.5, so a butt at 4.5 allows z
  // up to 4 even if the table says 4.5.
  spot.z = std::min(spot.z, edge - As<WeaponFraming>()->currentStart);
  return spot;
}

// Of the picture, so far behind the weapon's usual place.
float WeaponPlacement::HalfHeightAt(float farther) const {
  const float distance = mainCamera->object->LocalPosition().y + farther;
  // Uses zoomMax and not the present field of view, so a place chosen during a zoom fits the
  // widest view. With 50 degrees, 10 units away, it is about 4.7.
  return distance * std::tan(glm::radians(static_cast<float>(zoomMax) / 2));
}

// The bar lies in front of what is above.
float WeaponPlacement::RoomBelowBar(float farther) {
  constexpr float UpToBar = 0.8f;  // of the upper half of the picture
  constexpr float Spare = 0.1f;    // of the weapon's margin
  const float top = As<WeaponFraming>()->currentTop - Spare - centrePivot->Position().y;
  // How far the weapon can rise before its top meets the bar. Half a height of 4.7 leaves about
  // 3.7 below the bar, and a top 0.7 above the pivot leaves 3. It is negative when the top is
  // already higher.
  return HalfHeightAt(farther) * UpToBar - top;
}

void WeaponPlacement::UpdateCameraForShowcaseMode(ShowcaseMode mode) {
  // The rise is at most 0.35 of the weapon's offset: 0.35 for AWSM, 0.175 for a weapon without a
  // row. The lower limit of 0 keeps a tall weapon from sinking.
  const float raised = std::clamp(RoomBelowBar(0), 0.0f, 0.35f * GetGunOffset());  // less below a tall sight
  Start(LerpGunPosition({0, mode == ShowcaseMode::Lobby ? raised : 0, 0}));
}

void WeaponPlacement::ForceResetCameraRig() {
  // Inertia left over from a swipe would turn the rig away again after the reset.
  As<CameraGestures>()->KillInertia();
  ResetRig();
}

void WeaponPlacement::ResetRig() {
  centrePivot->SetAngles(WithY(centrePivot->Angles(), 0));
  tiltPivot->SetLocalAngles(WithZ(tiltPivot->LocalAngles(), RestingTilt));
  // x stays as it is; height and place along the weapon return to the middle.
  centrePivot->SetPosition({centrePivot->Position().x, 0, As<WeaponFraming>()->RecomputePivotCentre()});
  SetFieldOfView(static_cast<float>(zoomMax));
}

Routine WeaponPlacement::ResetCameraRig() {
  const float yaw = centrePivot->Angles().y, tilt = tiltPivot->LocalAngles().z;
  // 0 and 360 are the same direction, and the nearer one is taken: a yaw of 90 goes down to 0, one
  // of 200 goes up to 360.
  const float rest = yaw <= 179 ? 0 : 360;
  co_await WeaponPart::Gradually(static_cast<float>(zoomRate), [=, this](float part) {
    centrePivot->SetAngles(WithY(centrePivot->Angles(), Lerp(yaw, rest, part)));
    // Only the turn and the tilt are eased here; the pivot's position and the field of view stay.
    tiltPivot->SetLocalAngles(WithZ(tiltPivot->LocalAngles(), Lerp(tilt, RestingTilt, part)));
  });
}

void WeaponPlacement::ModeCameraToNode(Ref<SceneObject> node) {
  const Vector3 place = node->Position();
  centrePivot->SetPosition({centrePivot->Position().x, place.y, place.z});
}

bool WeaponPlacement::IsRigAtRest() const {
  const Vector3 pivot = centrePivot->Position();
  return centrePivot->Angles().y == 0 && tiltPivot->LocalAngles().z == RestingTilt && pivot.y == 0 &&
         pivot.z == 0 && mainCamera->fieldOfView == static_cast<float>(zoomMax);
}

void WeaponPlacement::UpdateCameraForMode(ModMode mode) {
  if (mode == ModMode::Attach || mode == ModMode::Skin) {
    // Without a lower limit, unlike in the showcase: a weapon that reaches above the bar is moved
    // down.
    Start(LerpGunPosition({0, std::min(GetGunOffset(), RoomBelowBar(0)), 0}));
  } else if (mode == ModMode::Gun) {
    // Has to come before the spot is worked out, which reads the pivot's position.
    if (!IsRigAtRest()) ResetRig();
    Start(LerpGunPosition(SpotBesideRatings()));
  } else {
    UpdateCameraForShowcaseMode(GameFlow::SHOWCASEMODE);
    // ResetRig put the pivot at height 0 for the list, so leaving it eases the pivot back to the
    // weapon's own centre.
    if (prevMode == ModMode::Gun) Start(As<WeaponFraming>()->ApplyNewCentre());
  }
  // Set last, because the test above needs the mode that is being left.
  prevMode = mode;
}

void WeaponPlacement::SetGunPosition(Vector3 destination) {
  Find("Z_Weapon")->Parent()->SetPosition(destination);
}

Routine WeaponPlacement::LerpGunPosition(Vector3 destination) {
  const auto weapon = Find("Z_Weapon")->Parent();
  // Starts from where the weapon stands now, so a change of mode during a move doesn't make it
  // jump.
  const Vector3 from = weapon->Position();
  co_await WeaponPart::Gradually(10, [=](float part) { weapon->SetPosition(Lerp(from, destination, part)); });
}
