// Whether what is mounted sits where it belongs on every weapon. try_mounts goes through all items.
#include "catalogue/CatalogueLookups.h"
#include "support/EveryMount.h"
#include "support/Seating.h"
#include "support/WeaponTest.h"

namespace {

class SeatingTest : public SimulatedWeaponTest {};

TEST_F(SeatingTest, NothingReachesIntoTheWeaponCoversItOrFloats) {
  // Every mount, and of each other kind what needs the most room. Pistols' grips lean into their stock's
  // joint.
  const auto isTried = [](std::string_view item) {
    constexpr std::string_view Others[] = {"ACOG", "FlashlightGrip", "ARStock"};
    return std::ranges::count(Others, item) > 0 || CatalogueLookups::FetchUpgrade(item) != nullptr;
  };
  for (const Row<Weapon> weapon : WeaponTables::WEAPONS) {
    if (weapon->isAlternate) continue;
    Assemble(weapon);
    Seating seating;
    const auto look = [&](const Ref<SceneObject>& item, const std::string& how, const std::string& clip) {
      for (const std::string& fault : seating.Of(item)) {
        ADD_FAILURE() << weapon->shortNameOfItem << ":" << how << " " << fault << " " << clip;
      }
    };
    EveryMount(look, isTried).Try();
  }
}

}  // namespace
