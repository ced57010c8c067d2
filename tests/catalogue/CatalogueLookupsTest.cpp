/*
 * Looks up attachments and upgrades by the names that configurations use, and the shell model for
 * a type of ammunition. The fixture builds the catalogue before each test, since the expected
 * results are rows of its tables.
 */
#include "catalogue/AttachmentTables.h"
#include "catalogue/Catalogue.h"
#include "catalogue/CatalogueLookups.h"
#include "catalogue/EjectionProperty.h"
#include "catalogue/UpgradeTables.h"
#include "support/SceneTest.h"

namespace {

class CatalogueLookupsTest : public SceneTest {
 protected:
  CatalogueLookupsTest() { BuildCatalogue(); }
};

TEST_F(CatalogueLookupsTest, PartsAreFoundByTheNamesInAConfiguration) {
  // A miss has two outcomes: NativeMag7 gives null, while a wholly unknown name falls back to the
  // ACOG. CleanItemName has to run first, as it strips the marks around UTGScope.
  const struct {
    const char* name;
    Row<Attachment> attachment;
  } cases[] = {
      {"!UTGScope#", AttachmentTables::attachment_UTGScope},
      {"NativeMag6", AttachmentTables::attachment_NativeMag6},
      {"NativeMag7", nullptr},
      {"BarrelLevel2", AttachmentTables::attachment_BarrelExtension2},
      {"never heard of it", AttachmentTables::attachment_ACOG},
  };
  for (const auto& [name, attachment] : cases)
    EXPECT_EQ(CatalogueLookups::FetchAttachment(CatalogueLookups::CleanItemName(name)), attachment) << name;
  EXPECT_EQ(CatalogueLookups::FetchUpgrade("RailLong"), UpgradeTables::upgradeAttachment_RailLong);
  // Unlike attachments, upgrades have no fallback row.
  EXPECT_FALSE(CatalogueLookups::FetchUpgrade("never heard of it"));
}

TEST_F(CatalogueLookupsTest, SomeCartridgesBorrowTheModelOfAnother) {
  const auto model = [](AmmoTypes type) {
    EjectionProperty ejection;
    ejection.ammoToUse = type;
    // A cartridge without a model yields an empty optional, shown here as "none".
    return CatalogueLookups::GetShellToUse(&ejection).value_or("none");
  };
  EXPECT_EQ(model(AmmoTypes::Ammo_9x19), "Ammo_9x19");
  EXPECT_EQ(model(AmmoTypes::Ammo_12G_Red), "Ammo_12G_RED");
  EXPECT_EQ(model(AmmoTypes::Ammo_338LM), "none");
  EXPECT_EQ(model(AmmoTypes::Ammo_303British), "Ammo_30-06");
}

}  // namespace
