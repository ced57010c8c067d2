#include "catalogue/Catalogue.h"
#include "game/GlobalControl.h"
#include "support/SceneTest.h"

namespace {

using G = GlobalControl;

class CatalogueLookupsTest : public SceneTest {
 protected:
  CatalogueLookupsTest() { BuildCatalogue(); }
};

TEST_F(CatalogueLookupsTest, PartsAreFoundByTheNamesInAConfiguration) {
  const struct {
    const char* name;
    Row<Attachment> attachment;
  } cases[] = {
      {"!UTGScope#", G::attachment_UTGScope},
      {"NativeMag6", G::attachment_NativeMag6},
      {"NativeMag7", nullptr},
      {"BarrelLevel2", G::attachment_BarrelExtension2},
      {"never heard of it", G::attachment_ACOG},
  };
  for (const auto& [name, attachment] : cases)
    EXPECT_EQ(G::FetchAttachment(G::CleanItemName(name)), attachment) << name;
  EXPECT_EQ(G::FetchUpgrade("RailLong"), G::upgradeAttachment_RailLong);
  EXPECT_FALSE(G::FetchUpgrade("never heard of it"));
}

TEST_F(CatalogueLookupsTest, SomeCartridgesBorrowTheModelOfAnother) {
  const auto model = [](AmmoTypes type) {
    EjectionProperty ejection;
    ejection.ammoToUse = type;
    return G::GetShellToUse(&ejection).value_or("none");
  };
  EXPECT_EQ(model(AmmoTypes::Ammo_9x19), "Ammo_9x19");
  EXPECT_EQ(model(AmmoTypes::Ammo_12G_Red), "Ammo_12G_RED");
  EXPECT_EQ(model(AmmoTypes::Ammo_338LM), "none");
  EXPECT_EQ(model(AmmoTypes::Ammo_303British), "Ammo_30-06");
}

}  // namespace
