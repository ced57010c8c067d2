/*
 * Checks what mounted items do to the weapon or the scene: light a torch, suppress, change the
 * magazine, place the next round, or swap their own model. A test puts the effect component on the
 * shared item and sets its fields first, since Mount or Init is what makes the component act.
 * Results are then read from the weapon manager or from the scene objects, and several tests also
 * remove the item to see the weapon return to its former state.
 */
#include "attachments/items/Attachment_MagazineLogic.h"
#include "attachments/items/Attachment_SubstituteMesh.h"
#include "attachments/items/Attachment_Suppressor.h"
#include "attachments/items/Attachment_TorchControl.h"
#include "engine/resources/Resources.h"
#include "support/ItemTest.h"

namespace {

using ItemEffectsTest = ItemTest;

TEST_F(ItemEffectsTest, EachTouchSwitchesATorch) {
  const auto light = NewObject("Light", NewObject("Beam", mesh));
  const auto torch = touched->Add<Attachment_TorchControl>();
  torch->torchLightName = "Beam/Light";
  torch->toggleSound = click;
  Mount();
  EXPECT_FALSE(light->IsActive());
  // Mounting leaves the light off, so the first and third touch turn it on and the second turns it
  // off. The short movement of 0.1 within a touch does not count as another one.
  for (const bool shines : {true, false, true}) {
    Drag({{0, 0}, {0.1f, 0}});
    EXPECT_EQ(light->IsActive(), shines);
  }
  EXPECT_TRUE(Plays(click));
}

TEST_F(ItemEffectsTest, ASuppressorWorksWhileItIsMounted) {
  carrier->Add<Attachment_Suppressor>();
  Mount();
  EXPECT_TRUE(manager->weaponIsSuppressed);
  Remove();
  EXPECT_FALSE(manager->weaponIsSuppressed);
}

TEST_F(ItemEffectsTest, AMagazineHoldsItsOwnNumberOrMoreThanTheWeapons) {
  const struct {
    // A native magazine adds its capacity to the weapon's 30, giving 30 + 10 = 40; any other
    // replaces it, giving 10.
    bool isNative;
    int holds;
  } cases[] = {{true, 40}, {false, 10}};
  const auto magazine = carrier->Add<Attachment_MagazineLogic>();
  magazine->myMagazineCapacity = 10;
  for (const auto& [isNative, holds] : cases) {
    magazine->isNativeMag = isNative;
    // Starting from 3 rounds shows that mounting also fills the weapon up to its new capacity.
    manager->SetAmmo(3);
    Mount();
    EXPECT_EQ(manager->magazineCapacity, holds);
    EXPECT_EQ(manager->GetAmmo(), holds);
    carrier->Broadcast("KillAttachment", false);
    EXPECT_EQ(manager->magazineCapacity, 30);
  }
}

TEST_F(ItemEffectsTest, TheWeaponsNextRoundLiesOnTheMagazineInUse) {
  carrier->Add<Attachment_MagazineLogic>();
  // The round modelled on the magazine is hidden and the weapon's own round is moved to its place,
  // one unit up. Removal has to put the weapon's round back at its local zero.
  const auto modelled = NewObject("NextRound", mesh), round = NewObject("Z_AmmoFeed", marks);
  modelled->SetLocalPosition(Up);
  Mount();
  EXPECT_FALSE(modelled->IsActive());
  EXPECT_EQ(round->Position(), modelled->Position());
  Remove();
  EXPECT_EQ(round->LocalPosition(), Zero);
}

TEST_F(ItemEffectsTest, APreviewChangesOnlyItsLamp) {
  carrier->Add<Attachment_Suppressor>();
  carrier->Add<Attachment_MagazineLogic>()->myMagazineCapacity = 10;
  const auto torch = NewObject("C_AttachmentTorch", carrier);
  torch->Add<BoxCollider>();
  // The light is given directly here, not by name, and it is the mesh, so the mesh going dark
  // shows that the torch component still ran in a preview.
  torch->Add<Attachment_TorchControl>()->torchLight = mesh;
  item->previewOnly = true;
  Mount();
  EXPECT_FALSE(manager->weaponIsSuppressed);
  EXPECT_EQ(manager->magazineCapacity, 30);
  EXPECT_TRUE(torch->IsActive());
  EXPECT_FALSE(mesh->IsActive());
}

TEST_F(ItemEffectsTest, SomeWeaponsTakeAModelOfTheirOwn) {
  for (const char* made : {"U_PistolMount*", "S_*", "M_*"}) {
    Resources::RegisterTemplate("pRail/" + std::string(made), [](const std::string& path) {
      // An empty reference plays the part of a model that does not exist, which forces the
      // fallback to the plain S_BRStock.
      if (path.ends_with("BRStock_Sten")) return Ref<SceneObject>();
      const auto model = NewObject();
      NewObject("Z_AttachEnd", NewObject(path, model));
      return model;
    });
  }
  using enum AmmoTypes;
  const struct {
    const char *model, *weapon;
    AmmoTypes cartridge;
    const char* loaded;
  } cases[] = {
      {"U_PistolMount", "DESERTEAGLE", Ammo_50Cal, "U_PistolMountLarge"},
      {"U_PistolMount", "M9", Ammo_9x19, "U_PistolMount"},
      {"S_PistolStock", "M1911", Ammo_45ACP, "S_PistolStockSmall"},
      {"S_ARStock", "PP19", Ammo_9x19, "S_ARStock_AK47"},
      {"S_ARStock", "PP19", Ammo_30_06, "S_ARStockLarge"},
      {"S_BRStock", "STENMKIIS", Ammo_9x19, "S_BRStock"},  // nobody made the other
      {"M_Quad60", "M1918A2", Ammo_30_06, "M_Quad60Large"},
      {"M_Quad60", "AK47", Ammo_556x45, "M_Quad60"},
      {"M_XMag", "AK47", Ammo_30_06, "M_XMag"},
  };
  // Without the fixture's mesh, the model found below the carrier can only be the one that Init
  // has loaded.
  DestroyNow(mesh);
  carrier->Add<Attachment_SubstituteMesh>();
  // A finish has a name of its own that matches none of the cases, so it gets the right model only
  // if the name is taken from its source weapon.
  const auto finish = Row<Weapon>::Make(*weapon);
  finish->isAlternate = true;
  finish->sourceWeapon = weapon;
  finish->shortNameOfItem = "Golden";
  for (const auto& [model, name, cartridge, loaded] : cases) {
    SCOPED_TRACE(std::string(model) + " on " + name);
    weapon->shortNameOfItem = name;
    weapon->characteristics->ammunition->ammoType = cartridge;
    item->attachmentToLoad = model;
    for (const Row<Weapon>& inHand : {weapon, finish}) {
      ActiveEquipment::TakeWeapon(inHand);
      item->Init();
      const auto shown = carrier->Find(model);
      ASSERT_TRUE(shown);
      EXPECT_EQ(shown->Child(0)->Name(), "pRail/" + std::string(loaded));
      EXPECT_EQ(item->attachmentMarker, shown->Child(0)->Child(0));
      // Destroyed at once, as the next Init creates an object of the same name and Find could
      // otherwise return this one.
      DestroyNow(shown);
    }
  }
  EXPECT_TRUE(Logged("Mesh substitution error, S_BRStock_Sten does not exist!"));
}

}  // namespace
