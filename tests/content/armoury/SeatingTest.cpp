// Whether what is mounted sits where it belongs on every weapon. try_mounts goes through all items.
#include "catalogue/CatalogueLookups.h"
#include "support/EveryMount.h"
#include "support/Seating.h"
#include "support/WeaponTest.h"

namespace {

// Where it can't be helped, or nobody sees it.
constexpr struct {
  std::string_view weapon, place;
} Known[] = {
    {"", "PistolStock"},       // grips lean into its joint
    {"GalilAce", "A_Stock="},  // stocks slide over a tube
    {"M1928A1", "Up_1Scope"},  // its charging handle runs along the top
    {"BrenMkII", "Up_"},       // bipod and carrying handle lie where mounts go
    {"FAMASG2", "Up_"},        // has little more than a handle on top and a guard below
};

class SeatingTest : public SimulatedWeaponTest {
 protected:
  static bool IsKnown(std::string_view weapon, const std::string& how) {
    return std::ranges::any_of(Known, [&](const auto& known) {
      return (known.weapon.empty() || known.weapon == weapon) && Contains(how, known.place);
    });
  }
};

TEST_F(SeatingTest, NothingReachesIntoTheWeaponCoversItOrFloats) {
  // Every mount, and of each other kind what needs the most room.
  const auto isTried = [](std::string_view item) {
    constexpr std::string_view Others[] = {"ACOG", "FlashlightGrip", "ARStock", "PistolStock"};
    return std::ranges::count(Others, item) > 0 || CatalogueLookups::FetchUpgrade(item) != nullptr;
  };
  for (const Row<Weapon> weapon : WeaponTables::WEAPONS) {
    if (weapon->isAlternate) continue;
    Assemble(weapon);
    Seating seating;
    const auto look = [&](const Ref<SceneObject>& item, const std::string& how, const std::string& clip) {
      if (IsKnown(weapon->shortNameOfItem, how)) return;
      for (const std::string& fault : seating.Of(item)) {
        if (Contains(fault, "sights")) continue;  // empty mounts hide them
        ADD_FAILURE() << weapon->shortNameOfItem << ":" << how << " " << fault << " " << clip;
      }
    };
    EveryMount(look, isTried).Try();
  }
}

}  // namespace
