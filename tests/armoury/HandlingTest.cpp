// Handles weapons as a player does: with one finger, on what can be seen of them.
#include "catalogue/WeaponCharacteristics.h"
#include "engine/object/EnumeratorName.h"
#include "engine/physics/BoxCollider.h"
#include "engine/render/Camera.h"
#include "engine/resources/Resources.h"
#include "simulator/CylinderLogic.h"
#include "simulator/SimManager.h"
#include "simulator/SimSceneLoader.h"
#include "simulator/SimWeaponManager.h"
#include "support/GameTest.h"

namespace {

constexpr std::int64_t Thumb = 1;

class Handling : public GameTest {
 protected:
  // Equips the weapon and waits until its manager reports that it is set up. The mode and the
  // weapon are set before the loader starts, and the manager is looked up afresh for each weapon.
  void TakeUp(const Row<Weapon>& weapon) {
    GlobalControl::SetGameMode(GameMode::Simulator);
    GlobalControl::SHOWCASEMODE = ShowcaseMode::Simulator;
    GlobalControl::SIMULATOR_LIMITEDAMMO = true;
    GlobalControl::EquipWeapon(weapon);
    // The fixture keeps the loader, so a later weapon runs LoadGun on the same component instead
    // of adding a second one.
    if (loader) {
      loader->Start(loader->LoadGun());
    } else {
      loader = NewObject("Loader")->Add<SimSceneLoader>();
    }
    Frames(3);
    // The control object is sought again at each poll, because it may not be there yet; until then
    // the manager is null and the wait goes on.
    ASSERT_TRUE(FramesUntil([&] {
      const auto control = FindTagged("LocalControl");
      manager = control ? control->Get<SimWeaponManager>() : nullptr;
      return manager && manager->weaponManagerIsSetup;
    }, 2));
    Frames(20);
  }

  // A pixel on which a finger meets that collider before any other.
  static std::optional<Vector2> Reach(std::string_view name) {
    // Tries up to 25 places on the middle plane of the box, the centre first, and gives nothing if
    // the object or its box is missing, the box is disabled or each place is covered.
    const auto touched = Find(name);
    const auto box = touched ? touched->Get<BoxCollider>() : nullptr;
    if (!box || !box->IsEnabled()) return std::nullopt;
    // Shares of the box's size, measured from its centre. The box ends at 0.5, so 0.4 stays
    // inside: with a size of 2 along z the place lies 0.8 out and the edge 1.
    constexpr float Steps[] = {0, 0.25f, -0.25f, 0.4f, -0.4f};
    for (const float y : Steps) {
      for (const float z : Steps) {
        const Vector3 place = touched->ToWorld(box->Centre() + box->Size() * Vector3(0, y, z));
        const Vector2 pixel = SimManager::simCamera->WorldToScreen(place);
        const auto hit = Physics::Cast(SimManager::simCamera->ScreenRay(pixel), 200);
        if (hit && hit->collider->object->Name() == name) return pixel;
      }
    }
    return std::nullopt;
  }

  // Holds a collider and moves along a way of the world, as a finger follows what it moves.
  bool Drag(std::string_view name, const std::vector<Vector3>& ways, int restFrames = 20) {
    // Gives false before any finger is put down if the collider can't be reached.
    const auto from = Reach(name);
    if (!from) return false;
    InputSource::FingerDown(Thumb, *from);
    Frames(4);
    const auto touched = Find(name);
    const Vector3 held = touched ? touched->Position() : Zero;
    // Reach may have picked a pixel off the object's middle. That offset is kept by adding only
    // the difference between the projected places to the first pixel.
    const Vector2 middle = SimManager::simCamera->WorldToScreen(held);
    Vector3 gone = Zero;
    for (const Vector3& way : ways) {
      constexpr int Steps = 16;
      for (int i = 1; i <= Steps; ++i) {
        // Each way is walked in sixteen equal parts from where the last one ended; at step 8 half
        // of it is done.
        const Vector3 place = held + gone + way * (static_cast<float>(i) / Steps);
        InputSource::FingerMoved(Thumb, *from + Vector2(SimManager::simCamera->WorldToScreen(place)) - middle);
        Frames();
      }
      gone += way;
    }
    Frames(2);
    InputSource::FingerUp(Thumb, *from + Vector2(SimManager::simCamera->WorldToScreen(held + gone)) - middle);
    Frames(restFrames);
    // The next touch should not fall into a time when input is locked. The result is not looked
    // at, so a lock that stays on does not stop the run.
    FramesUntil([&] { return !manager->controller_simManager->inputLocked; }, 5);
    return true;
  }
  // A way of no length still runs through all sixteen steps, so the finger stays down for a while
  // on one place.
  bool Tap(std::string_view name) { return Drag(name, {Zero}); }

  std::string State() const {
    return fmt::format("{} rounds, chamber {}, slide {}, hammer {}", manager->ammoCurrent,
                       EnumeratorName(manager->receiverProperties.chamberState),
                       EnumeratorName(manager->slideClass.position),
                       EnumeratorName(manager->hammerClass.hammerState));
  }

  Ref<SimSceneLoader> loader;
  Ref<SimWeaponManager> manager;
};

}  // namespace

TEST_F(Handling, Every) {
  StartBehindTutorial();
  const char* only = std::getenv("GUNS");
  for (int i = 0; i < GlobalControl::WEAPONS.Length(); ++i) {
    const Row<Weapon> weapon = GlobalControl::WEAPONS[i];
    if (!weapon || weapon->isAlternate) continue;
    // GUNS is searched for the short name, so several weapons can be listed in it in any form; a
    // short name that is part of a longer one listed there runs too.
    if (only && std::string(only).find(weapon->shortNameOfItem) == std::string::npos) continue;
    if (!Resources::LoadTemplate("Guns/" + weapon->packPath + "/" + weapon->shortNameOfItem)) { fmt::print("{} not there\n", weapon->shortNameOfItem); continue; }
    TakeUp(weapon);
    fmt::print("{} {}: {}\n", weapon->shortNameOfItem, EnumeratorName(manager->receiverProperties.receiverType), State());
    std::string reach;
    // Taken before anything is moved, so it tells what a finger can find on the weapon as it comes
    // to hand.
    for (const auto& collider : Find("Triggers")->AllBelow()) if (!Reach(collider->Name())) reach += collider->Name() + " ";
    if (!reach.empty()) fmt::print("    can't reach {}\n", reach);
    // The lever goes up, forward, back and down, and ends slightly past its start: 1.5 - 1.6 is
    // 0.1 behind it, and 0.35 - 0.4 is 0.05 below.
    if (Find("Z_LeverRoot")) { Drag("C_Slide", {Up * 0.35f, Forward * 1.5f, -Forward * 1.6f, -Up * 0.4f}); }
    else if (Find("C_Slide")) Drag("C_Slide", {Forward * 2.0f});
    fmt::print("    drawn: {}\n", State());
    // The result of a tap is ignored here; a shot that did not go off shows in the printed count
    // instead.
    for (int shot = 0; shot < 3; ++shot) { Tap(Find("C_Trigger") ? "C_Trigger" : "C_TriggerAttachment"); }
    fmt::print("    fired {}: {}\n", manager->shotsFired, State());
  }
}
