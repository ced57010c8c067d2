/*
 * Checks the grasps that Holding::Of works out from a weapon, its built model and what is mounted
 * on it. Two tests look at shapes alone: how deep mounted items lie in the supporting hand, and
 * how far a glove reaches from its grasp. The other two tap reload and follow a magazine or
 * cartridge frame by frame, comparing it with the fist in the world. Weapons and objects are
 * measured in decimetres but grasps in centimetres, so a factor of 0.1 lies between them.
 */
#include "content/range_weapon/Holding.h"

#include "attachments/mounting/ConfigPoints.h"
#include "catalogue/Attachment.h"
#include "content/armoury/Measures.h"
#include "content/range_weapon/Gloves.h"
#include "content/range_weapon/PlayersHands.h"
#include "content/weapons/Weapons.h"
#include "engine/render/MeshRenderer.h"
#include "profile/WeaponConfigFiles.h"
#include "support/HeldWeaponTest.h"

namespace {

class HoldingTest : public HeldWeaponTest {
 protected:
  // How deep what is mounted lies in the hand below the barrel, in centimetres.
  float DepthInHand() const {
    // The weapon has to be taken first, because both the active row and the live gun are read
    // here.
    const Row<Weapon> weapon = ActiveEquipment::ACTIVEWEAPON;
    const Model::Built& built = *Weapons::Find(weapon->shortNameOfItem);
    const Mounted mounted = Mounted::On(*gun->Gun->Find("Z_Weapon"));
    const Clay hand = Hands::Of(Holding::Of(*weapon, built, mounted).supporting).clay;
    // The hand's clay is measured from the middle of the trigger, on the weapon's centre plane. A
    // vertex 0.5 decimetres ahead of that point is thus at 5 centimetres.
    const Vector3 trigger = WithX(Measures(built).Of("Trigger").Middle(), 0);
    // Starting from zero makes an item wholly outside the hand give exactly 0, which the
    // comparison in the test relies on.
    float deepest = 0;
    Clay::List near;
    for (const Model::Built::Piece& item : mounted.items) {
      for (const Mesh::Vertex& vertex : item.mesh->vertices) {
        constexpr float Centimetre = 0.1f;
        const Vector3 place = (vertex.position - trigger) / Centimetre;
        hand.Near(place, Forward, 0, 1, near);
        // Distances are negative inside the clay, so -0.6 counts as 0.6 deep. Vertices with no
        // clay near them are passed over.
        if (!near.empty()) deepest = std::max(deepest, -hand.DistanceAt(place, near));
      }
    }
    return deepest;
  }
};

TEST_F(HoldingTest, TheOtherHandHoldsWhatIsMadeForItAndKeepsClearOfTheRest) {
  // In centimetres. A depth of 0.2 fails either kind of item: it is too shallow to be held and too
  // deep to be clear.
  constexpr float Grasped = 0.4f, Through = 1.5f;
  const struct {
    const char* item;
    bool isHeld;
  } cases[] = {{"FoldingGrip", true},    {"AFG", true},    {"M203", true},
               {"FlashlightGrip", true}, {"Bipod", false}, {"TacticalFlashlight", false}};
  for (const auto& [item, isHeld] : cases) {
    SCOPED_TRACE(item);
    const Row<Weapon> weapon = WeaponTables::weapon_SCARH;
    CatalogueLookups::FetchAttachment(item)->itemPurchaseStatus[weapon->weaponID] = 1;
    StorageManager::Use(ConfigPoints::Separate(*weapon->defaultConfig));
    // The item goes in as the fifth rail name, and the configuration is saved before the weapon is
    // taken, so that the gun comes with it.
    StorageManager::weaponConfig->railAttachmentNames = {"", "", "", "", std::string(item)};
    StorageManager::saveConfig(WeaponConfigFiles::ConfigFile(*weapon));
    Take(weapon);
    const float depth = DepthInHand();
    EXPECT_EQ(depth > Grasped, isHeld);
    EXPECT_EQ(depth == 0, !isHeld);
    EXPECT_LT(depth, Through);
    PutAway();
  }
}

TEST_F(HoldingTest, NoPieceOfAGloveStandsOffTheHand) {
  constexpr float Centimetre = 0.1f, Longest = 16;
  for (const Row<Weapon> weapon : {WeaponTables::weapon_M9, WeaponTables::weapon_G18,
                                   WeaponTables::weapon_KSG, WeaponTables::weapon_M870}) {
    SCOPED_TRACE(weapon->shortNameOfItem);
    const Holding holding = Holding::Of(*weapon, *Weapons::Find(weapon->shortNameOfItem), {});
    for (const Grasp& hand : {holding.shooting, holding.supporting}) {
      const Shared<Mesh> glove = Gloves::Hand(hand);
      for (const Mesh::Vertex& vertex : glove->vertices) {
        // Vertices are brought to centimetres, the unit of the grasp's place; one 1.5 decimetres
        // from it is at 15 and still passes.
        ASSERT_LT(glm::distance(vertex.position / Centimetre, hand.at), Longest);
      }
    }
  }
}

TEST_F(HoldingTest, WhoeverChangesAMagazineHasItInHisHand) {
  constexpr float Drawn = 1, Held = 0.6f;  // decimetres
  const std::pair<Row<Weapon>, const char*> cases[] = {{WeaponTables::weapon_AK47, "Z_Magazine"},
                                                       {WeaponTables::weapon_AWSM, "Z_Magazine"},
                                                       {WeaponTables::weapon_FAMASG2, "Z_Magazine"},
                                                       {WeaponTables::weapon_P90, "Z_MagazineTop"},
                                                       {WeaponTables::weapon_BrenMkII, "Z_MagazineTop"}};
  for (const auto& [weapon, name] : cases) {
    SCOPED_TRACE(weapon->shortNameOfItem);
    Take(weapon);
    const auto hands = gun->object->GetBelow<PlayersHands>()->object, hand = hands->Find("Supporting"),
               magazine = hands->Parent()->Parent()->Find("Z_MagazineRoot")->Find(name);
    const auto mounted = Mounted::On(*gun->Gun->Find("Z_Weapon"));
    const Vector3 fist =
        Holding::Of(*weapon, *Weapons::Find(weapon->shortNameOfItem), mounted).supporting.at * 0.1f;
    // Noted before the reload begins, since how far the magazine is drawn is measured from here.
    const Vector3 rest = magazine->LocalPosition();
    int frames = 0;
    float farthest = 0;
    gun->Load(1);
    gun->ReloadButtonTap();
    for (int frame = 0; frame < 400; ++frame) {
      Frames();
      if (glm::distance(magazine->LocalPosition(), rest) < Drawn) continue;
      // The nearest vertex counts within a frame, and the worst frame counts in the end. A
      // magazine without any mesh would keep 1000 and fail.
      float distance = 1000;
      for (const auto& renderer : magazine->GetAllBelow<MeshRenderer>()) {
        for (const Mesh::Vertex& vertex : renderer->mesh->vertices) {
          const Vector3 place = renderer->object->ToWorld(vertex.position);
          distance = std::min(distance, glm::distance(place, hand->ToWorld(fist)));
        }
      }
      farthest = std::max(farthest, distance);
      ++frames;
    }
    // Without enough frames with the magazine out, farthest could stay 0 and the next check would
    // prove nothing.
    EXPECT_GT(frames, 10);
    EXPECT_LT(farthest, Held);
    PutAway();
  }
}

TEST_F(HoldingTest, ARevolversCartridgesComeInAHand) {
  constexpr float Seen = 3, Held = 0.5f;  // decimetres from the cylinder, and from the hand
  const Row<Weapon> weapon = WeaponTables::weapon_460XVR;
  Take(weapon);
  const auto hands = gun->object->GetBelow<PlayersHands>()->object, hand = hands->Find("Supporting"),
             cartridge = hands->Parent()->Parent()->Find("Crane/CylinderAxis/Z_Cylinder/Bullet0"),
             bullet = cartridge->Child(0)->Find("Bullet");
  const Vector3 fist = Holding::Of(*weapon, *Weapons::Find(weapon->shortNameOfItem), {}).supporting.at * 0.1f,
                rest = cartridge->LocalPosition();
  float farthest = 0;
  gun->Load(1);
  gun->ReloadButtonTap();
  for (int frame = 0; frame < 250; ++frame) {
    Frames();
    const float away = glm::distance(cartridge->LocalPosition(), rest);
    const bool isNew = bullet->LocalScale().x > 0.5f && cartridge->LocalScale().x > 0.5f;
    // Looks only at a full-sized cartridge with its bullet, on its way: at 0 it sits in its
    // chamber, and beyond 3 decimetres it is not judged.
    if (!isNew || away == 0 || away > Seen) continue;
    EXPECT_LT(glm::distance(cartridge->Position(), hand->ToWorld(fist)), Held);
    farthest = std::max(farthest, away);
  }
  // The cartridge must have been seen more than 2.4 decimetres away, or the check in the loop
  // covered too little of the path.
  EXPECT_GT(farthest, 0.8f * Seen);
}

}  // namespace
