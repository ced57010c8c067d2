/*
 * Registers the template from which the player's rig is built. On a root that clips can move
 * stands a body, in it the player with the aiming controls, and in that the eye with camera,
 * listener and torch; the two touch pads hang from the root. The player's controls load the
 * crosshair by its path while the rig is built, so its template has to be registered by then,
 * which Register sees to.
 */
#include "content/range_weapon/ControlRig.h"

#include "content/interface/Layout.h"
#include "content/range_weapon/Crosshair.h"
#include "content/targets/Marks.h"
#include "engine/animation/Animation.h"
#include "engine/audio/SoundListener.h"
#include "engine/object/World.h"
#include "engine/render/Camera.h"
#include "engine/render/CoarseView.h"
#include "engine/render/Light.h"
#include "engine/resources/Resources.h"
#include "range/PlayerAnimationEventHandler.h"
#include "range/SkyboxHandler.h"
#include "range/TorchSwapper.h"
#include "range/controls/AimAssist.h"
#include "range/controls/FirstPersonControls.h"
#include "range/controls/Joystick.h"
#include "range/controls/MouseControl.h"
#include "range/controls/SightControl.h"
#include "range/controls/WeaponSway.h"

namespace {

// One axis per component: the player sways on up and the eye under it on right, so the camera gets
// both.
void AddSway(const Ref<SceneObject>& object, WeaponSway::SwayAxis axis) {
  object->Add<WeaponSway>()->swayAxis = axis;
}

Ref<SceneObject> BuildEye(const Ref<SceneObject>& player) {
  const auto eye = NewObject("Main Camera", player);
  eye->Retag("MainCamera");
  eye->Add<Camera>()->depth = -1;  // the weapon is drawn over it
  eye->Add<CoarseView>();
  eye->Add<SoundListener>();
  eye->Add<SkyboxHandler>();
  AddSway(eye, WeaponSway::SwayAxis::right);
  // Too small to be seen: whatever it takes to draw one is made before the first shot.
  const auto hole = Marks::AddHole(eye, Marks::InBoard);
  // One unit ahead of the eye, as it has to lie in view to be drawn.
  hole->SetLocalPosition(Forward);
  hole->SetLocalScale(One * 1e-5f);
  return eye;
}

// Comes on at night.
void BuildTorch(const Ref<SceneObject>& eye) {
  const auto torch = NewObject("Torch", eye);
  torch->SetLocalPosition({0.1f, -0.15f, 0.3f});
  const auto light = torch->Add<Light>();
  light->kind = Light::Kind::Spot;
  light->spotAngle = 46;
  light->colour = {2.2f, 2.1f, 1.85f, 1};
  light->SetEnabled(false);
  torch->Add<TorchSwapper>()->torchLight = true;
}

void BuildPlayer(const Ref<SceneObject>& body) {
  const auto player = NewObject("Player", body);
  player->Retag("PlayerControls");
  player->Add<FirstPersonControls>()->reticleTemplate = Resources::LoadTemplate(Crosshair::Path);
  player->Add<AimAssist>();
  player->Add<MouseControl>();
  player->Add<SightControl>();
  AddSway(player, WeaponSway::SwayAxis::up);
  BuildTorch(BuildEye(player));
}

// The stick takes the picture's lower left corner, the trigger the place of the display's fire button.
void BuildPads(const Ref<SceneObject>& rig) {
  // A spread below 1 shrinks the pads, a larger one leaves their size alone: 0.8 gives 0.8, 1.5
  // gives 1.
  const float spread = PictureSpread(), size = std::min(spread, 1.0f);  // both stay round
  const auto aim = NewObject("LeftTouchPad", rig)->Add<Joystick>();
  aim->recentreJoystickOnTouchStart = true;
  aim->normalizeAfterDeadzone = true;
  aim->joystickOuterRadius = AimingStick::Size.x / 2 * size;

  const auto fire = NewObject("RightTouchPad", rig)->Add<Joystick>();
  fire->isStick = false;
  fire->anchoredToRight = true;
  const Vector2 middle = FireButton::Place, zone = FireButton::Size * size;
  // Counted from the lower right corner. A middle at y = -0.5 is 0.5 above the lower edge, so a
  // zone 0.4 high begins at 1 - 0.5 - 0.2 = 0.3. Across, the full spread scales the distance from
  // the right edge, while the zone itself grows no further than size lets it.
  fire->touchZoneInCameraSpace = {(HalfWidth - middle.x) * spread - zone.x / 2, 1 + middle.y - zone.y / 2,
                                  zone.x, zone.y};
}

// The clips that carry the player from stage to stage move the whole rig.
Ref<SceneObject> BuildRig(const std::string&) {
  const auto rig = NewObject();
  rig->Add<Animation>();
  rig->Add<PlayerAnimationEventHandler>();
  BuildPlayer(NewObject("First Person Controls", rig));
  BuildPads(rig);
  return rig;
}

}  // namespace

void ControlRig::Register() {
  Crosshair::Register();
  Resources::RegisterTemplate("Interface/FirstPersonControls", BuildRig);
}
