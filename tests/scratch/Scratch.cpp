/*
 * Plays weapons in the simulator and prints how their mechanism behaves, for a person to read. The
 * environment variable GUNS lists short names, PICS turns on pictures and LOG prints the messages
 * from loading. For each name the test equips the weapon, loads its scene through one loader that
 * is kept for the whole run, drags the slide and presses the trigger four times, printing the
 * weapon manager's state after the drag and each press. Assertions cover just the off-screen
 * drawing, the manager and the colliders that are touched.
 */
#include "content/places/Workbench.h"
#include "engine/animation/Animation.h"
#include "engine/object/EnumeratorName.h"
#include "engine/render/Graphics.h"
#include "engine/render/Quality.h"
#include "engine/render/Texture.h"
#include "engine/resources/Resources.h"
#include "simulator/SimCameraControls.h"
#include "simulator/SimManager.h"
#include "simulator/SimWeaponManager.h"
#include "simulator/SimSceneLoader.h"
#include "support/GameTest.h"

namespace {
class Scratch : public GameTest {
 protected:
  // The mode and the weapon are set before the loader runs. The first call creates the loader, and
  // later calls start LoadGun again on the same one. The result is null if nothing is tagged
  // LocalControl after 60 frames, which Play turns into a failure.
  Ref<SimWeaponManager> Take(Row<Weapon> weapon) {
    GlobalControl::SetGameMode(GameMode::Simulator);
    GlobalControl::SHOWCASEMODE = ShowcaseMode::Simulator;
    GlobalControl::SIMULATOR_LIMITEDAMMO = true;
    GlobalControl::EquipWeapon(weapon);
    if (!loader) loader = NewObject("Loader")->Add<SimSceneLoader>();
    else loader->Start(loader->LoadGun());
    Frames(60);
    const auto control = FindTagged("LocalControl");
    return control ? control->Get<SimWeaponManager>() : nullptr;
  }
  void Picture(const std::string& name) {
    // Play opens off-screen drawing under the same variable.
    if (!std::getenv("PICS")) return;
    Frames(1);
    const auto picture = Shared<Texture>::Make(1280, 720);
    const auto camera = SimManager::simCamera;
    camera->target = picture;
    camera->Draw();
    // Without this the camera would go on drawing into the picture.
    camera->target = nullptr;
    picture->WritePng("/tmp/a/" + name + ".png");
  }
  static Vector2 PixelOf(const std::string& collider) {
    const auto object = Find(collider);
    EXPECT_TRUE(object) << collider;
    // A missing collider fails the test but gives the origin, so the touch still runs.
    return object ? Vector2(SimManager::simCamera->WorldToScreen(object->Position())) : Vector2(0);
  }
  // Holds a collider for so many frames, moving by pixels evenly.
  void Touch(const std::string& collider, Vector2 way = {0, 0}, int frames = 12) {
    // Measured once, so the path stays the same even if the collider moves along with the finger.
    const Vector2 from = PixelOf(collider);
    InputSource::FingerDown(1, from);
    Frames(3);
    for (int i = 1; i <= frames; ++i) {
      // The share runs from 1/frames to 1. With 30 frames and a way of 60 pixels each step is 2
      // pixels; with no way the finger just rests.
      InputSource::FingerMoved(1, from + way * (static_cast<float>(i) / static_cast<float>(frames)));
      Frames(1);
    }
    Frames(3);
    InputSource::FingerUp(1, from + way);
    Frames(30);
  }
  static std::string State(const SimWeaponManager& m) {
    return fmt::format("ammo {} chamber {} slide {} hammer {} locked {} shots {} firing {} lock {}", m.ammoCurrent, EnumeratorName(m.receiverProperties.chamberState), EnumeratorName(m.slideClass.position), EnumeratorName(m.hammerClass.hammerState), m.slideClass.slideLocked, m.shotsFired, m.isFiring, m.controller_simManager->inputLocked);
  }
  Ref<SimSceneLoader> loader;
};
}  // namespace

TEST_F(Scratch, Play) {
  StartBehindTutorial();
  if (std::getenv("PICS")) ASSERT_TRUE(Graphics::OpenOffScreen());
  Graphics::rests = true;
  if (auto e = MenuDriver::present) e->object->SetActive(true);
  const auto room = NewObject("Room");
  Workbench::Light(room);
  const char* names = std::getenv("GUNS");
  std::string list = names ? names : "M9";
  size_t at = 0;
  while (at < list.size()) {
    // Without a further comma find gives npos, which min cuts to the list's length. "M9,TMP" gives
    // end 2 and then 6, and at becomes 3 and then 7, which ends the loop.
    const size_t end = std::min(list.find(',', at), list.size());
    const std::string name = list.substr(at, end - at);
    at = end + 1;
    Row<Weapon> weapon;
    // Empty table entries are skipped, and a name that isn't found leaves the row empty.
    for (int i = 0; i < GlobalControl::WEAPONS.Length(); ++i)
      if (GlobalControl::WEAPONS[i] && GlobalControl::WEAPONS[i]->shortNameOfItem == name) weapon = GlobalControl::WEAPONS[i];
    log.clear();
    const auto manager = Take(weapon);
    Log::Deliver();
    if (std::getenv("LOG")) for (const auto& line : log) fmt::print("   | {}\n", line);
    ASSERT_TRUE(manager);
    fmt::print("{} setup {} ammo {} chamber {}\n", name, manager->weaponManagerIsSetup, manager->GetAmmo(), (int)manager->receiverProperties.chamberState);
    Picture("sim_" + name);
    log.clear();
    // Turns a distance along the world's z axis into pixels by projecting both ends, so that the
    // finger's way suits the camera's view of this weapon.
    const auto drag = [&](float units) {
      const auto c = Find("C_Slide");
      const Vector3 at = c ? c->Position() : Zero;
      const auto cam = SimManager::simCamera;
      return Vector2(cam->WorldToScreen(at + Vector3(0, 0, units))) - Vector2(cam->WorldToScreen(at));
    };
    if (Find("C_Slide")) Touch("C_Slide", drag(1.6f), 30);
    fmt::print("  drawn: {}\n", State(*manager));
    for (int i = 0; i < 4; ++i) { Touch("C_Trigger"); fmt::print("  shot: {}\n", State(*manager)); }
    Log::Deliver();
    for (const auto& line : log) fmt::print("   | {}\n", line);
  }
  Graphics::Close();
}
