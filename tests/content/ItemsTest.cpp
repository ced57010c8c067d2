// What can be mounted on weapons, as the catalogue and the weapons' assemblies name it.
#include <fmt/format.h>

#include "catalogue/AttachmentTables.h"
#include "catalogue/CatalogueLookups.h"
#include "catalogue/UpgradeAttachment.h"
#include "catalogue/UpgradeTables.h"
#include "catalogue/Weapon.h"
#include "catalogue/WeaponConfig.h"
#include "content/armoury/Measures.h"
#include "simulator/weapon/SimPSManager.h"
#include "support/WeaponTest.h"

namespace {

// Loads models along the same chain as the game, from a carrier's path to the mesh it names, and
// examines their triangles and markers. The tests go through the catalogue's tables, so a new row
// is checked without a change here.
class ItemsTest : public SimulatedWeaponTest {
 protected:
  // The model that a carrier loads.
  static Ref<SceneObject> MeshOf(const std::string& carrierPath, const std::string& meshFolder) {
    // A carrier that is missing or has no logic gives null, so the caller reports a failed
    // expectation with the item's name instead of crashing here.
    const auto carrier = Resources::LoadTemplate(carrierPath);
    const auto logic = carrier ? carrier->Get<Attachment_BaseLogic>() : nullptr;
    return logic ? Resources::LoadTemplate(meshFolder + logic->attachmentToLoad) : nullptr;
  }

  // The letter in a carrier's name: a stock called ARStock is looked for as "pRail/A_S_ARStock".
  // Sights, grips and whatever else has no case of its own share the P.
  static char LetterOf(AttachmentType type) {
    switch (type) {
      case AttachmentType::Suppressor:
        return 'B';
      case AttachmentType::Stock:
        return 'S';
      case AttachmentType::Magazine:
        return 'M';
      default:
        return 'P';
    }
  }

  // Nothing stands between the eye and the middle of a sight's glass.
  static bool IsOpen(const SceneObject& sight) {
    // The sight must have this glass with a mesh, so callers ask for it first.
    const auto glass = sight.Find("M_Lens_Range");
    Bounds lens;
    lens.Take(*glass->Get<MeshRenderer>()->mesh);
    const Vector2 way = Vector2(lens.Middle()) + Vector2(0.003f, 0.002f);  // beside the meshes' corners
    for (const auto& renderer : sight.GetAllBelow<MeshRenderer>()) {
      // Glass doesn't block the view, so the lenses themselves are passed over.
      if (renderer->object->Name().starts_with("M_Lens")) continue;
      const Mesh& mesh = *renderer->mesh;
      for (size_t i = 0; i < mesh.triangles.size(); i += 3) {
        // Counts the sides that have the line of sight on their left, seen along z. With corners
        // (0, 0), (1, 0) and (0, 1), the point (0.2, 0.2) is left of 3 sides and so inside, while
        // (2, 2) is left of 2 and outside. A triangle wound the other way gives 0 inside, hence
        // the test for a multiple of 3.
        int left = 0, behind = 0;
        for (size_t side = 0; side < 3; ++side) {
          const auto corner = [&](size_t at) {
            // The remainder is taken before the sum, so corner 3 is corner 0 again and the last
            // side closes the triangle.
            return renderer->object->ToWorld(mesh.vertices[mesh.triangles[i + at % 3]].position);
          };
          const Vector3 from = corner(side), to = corner(side + 1);
          left += (to.x - from.x) * (way.y - from.y) > (to.y - from.y) * (way.x - from.x);
          behind += from.z > lens.high.z;
        }
        // Just triangles with their three corners beyond the glass count, so a rim that reaches
        // across its plane isn't taken for an obstacle.
        if (behind == 3 && left % 3 == 0) return false;
      }
    }
    return true;
  }

  // Whether those that a point's markers name are in the catalogue.
  template <typename Item>
  static void ExpectKnown(const Array<Row<Item>>& catalogue, const SceneObject& point) {
    for (const auto& marker : point.Children()) {
      // Children without the prefix aren't markers of items, and this one mount is let through
      // without a row in the catalogue.
      if (!marker->Name().starts_with("A_") || marker->Name() == "A_WarsawMount") continue;
      EXPECT_TRUE(std::ranges::any_of(catalogue, [&](const Row<Item>& item) {
        return "A_" + item->shortNameOfItem == marker->Name();
      })) << marker->PathName();
    }
  }
};

TEST_F(ItemsTest, TheCatalogueHasAModelForEach) {
  for (const Row<Attachment> item : AttachmentTables::ATTACHMENTS) {
    const std::string& name = item->shortNameOfItem;
    // The carrier and its mesh both lie in pRail here, unlike those that weapons bring along.
    const auto mesh = MeshOf(fmt::format("pRail/A_{}_{}", LetterOf(item->attachmentType), name), "pRail/");
    EXPECT_TRUE(mesh) << name;
    const bool hasGlass = item->attachmentType == AttachmentType::ReflexScope ||
                          item->attachmentType == AttachmentType::Scope ||
                          item->attachmentType == AttachmentType::SniperScope;
    if (!hasGlass) continue;
    EXPECT_EQ(mesh->Name(), "P_" + name);
    // Has to stop the test, because IsOpen uses the glass without asking whether it is there.
    ASSERT_TRUE(mesh->Find("M_Lens_Range")) << name;
    EXPECT_TRUE(IsOpen(*mesh)) << name;
    const auto eyepiece = mesh->Find("EyeLens");
    if (eyepiece) EXPECT_EQ(eyepiece->Get<MeshRenderer>()->SharedMaterial()->name, "Coating") << name;
  }
  for (const Row<UpgradeAttachment> mount : UpgradeTables::UPGRADEATTACHMENTS) {
    const auto mesh = MeshOf("pRail/A_U_" + mount->shortNameOfItem, "pRail/");
    ASSERT_TRUE(mesh) << mount->shortNameOfItem;
    // Attachments go onto a mount's rails by name, so each name in its row needs an object in the
    // mesh.
    for (const std::string& rail : mount->railNames) EXPECT_TRUE(mesh->Find(rail)) << mesh->Name() << rail;
    EXPECT_TRUE(!mesh->Find("M_Lens_Range") || IsOpen(*mesh)) << mesh->Name();
  }
  for (const Row<Attachment> level : AttachmentTables::NATIVEMAGAZINES) {
    EXPECT_TRUE(Resources::LoadTemplate("pRail/A_M_" + level->shortNameOfItem));
  }
  // Finds failed lookups that were merely logged, which the expectations above could miss.
  EXPECT_FALSE(Logged("there is no"));
}

TEST_F(ItemsTest, WeaponsBringTheirPartsAndNameWhatFits) {
  for (const Row<Weapon> weapon : WeaponTables::WEAPONS) {
    if (weapon->isAlternate) continue;
    const WeaponConfig& config = *weapon->defaultConfig;
    const std::string folder = "Guns/" + weapon->packPath + "/";
    // A weapon without a stock of its own yields an empty name here and is skipped.
    const std::string stock = CatalogueLookups::CleanItemName(config.nativeStock.value_or(""));
    // The carrier of a native stock is shared in pRail, but its mesh comes from the weapon's own
    // folder. For the custom components below, both come from that folder.
    if (!stock.empty()) EXPECT_TRUE(MeshOf("pRail/" + stock, folder)) << stock;
    for (int i = 0; i < config.customComponents.Length(); ++i) {
      const std::string part = config.customComponents[i].value_or("");
      if (part.starts_with("A_")) EXPECT_TRUE(MeshOf(folder + part, folder)) << part;
    }
    const auto model = Resources::LoadTemplate(folder + weapon->shortNameOfItem);
    ASSERT_TRUE(model);
    for (const auto& point : model->Find("Z_Weapon")->Children()) {
      // Markers below the stock's point name attachments, and those below an upgrade point name
      // mounts, so each kind is looked up in its own table.
      if (point->Name() == "A_Stock") ExpectKnown(AttachmentTables::ATTACHMENTS, *point);
      if (!point->Name().starts_with("Up_")) continue;
      ExpectKnown(UpgradeTables::UPGRADEATTACHMENTS, *point);
      // An upgrade point without markers would offer nothing to mount, and ExpectKnown alone would
      // pass it.
      EXPECT_GT(point->ChildCount(), 0) << weapon->shortNameOfItem << point->Name();
    }
  }
  EXPECT_FALSE(Logged("there is no"));
}

// Their models have the parts that the behaviours look for.
TEST_F(ItemsTest, TouchBoxesRideOnWhatTheyMove) {
  Assemble(WeaponTables::weapon_G36K);
  // The part is a path below the carrier: the mesh's name, then the piece in it that moves.
  const struct {
    const char* point;
    Row<Attachment> item;
    const char* part;
  } cases[] = {
      {"A_PRail_Down", AttachmentTables::attachment_Bipod, "P_Bipod/Z_Hinge"},
      {"A_PRail_Down", AttachmentTables::attachment_HeavyBipod, "P_HeavyBipod/Z_Hinge"},
      {"A_PRail_Down", AttachmentTables::attachment_TacticalBipod, "P_TacticalBipod/Z_LHinge"},
      {"A_PRail_Down", AttachmentTables::attachment_FoldingGrip, "P_FoldingGrip/Z_Hinge"},
      {"A_Stock", AttachmentTables::attachment_ARStock, "S_ARStock/Z_Stock"},
      {"A_Stock", AttachmentTables::attachment_AdvancedFolding, "S_AdvancedFolding/Z_Hinge"},
  };
  for (const auto& each : cases) {
    const auto place = Find(each.point);
    mounted->SetAttachmentIndex(place);
    mounted->AttachmentChosen(each.item);
    Frames(3);
    // What was mounted last is the last child, after the markers and anything that was there
    // before.
    const auto carrier = place->Child(place->ChildCount() - 1);
    // The touch box has to be below the moving piece, not beside it, or it would stay behind when
    // that piece folds or slides.
    EXPECT_TRUE(carrier->Find(std::string(each.part) + "/C_Attachment")) << each.part;
  }
}

TEST_F(ItemsTest, ADrumOnTopOfAWeaponLeavesItsSightsFree) {
  // The first entry spells out the pair, and the second's braces take their type from it.
  for (const auto& [weapon, isOnTop] :
       {std::pair(WeaponTables::weapon_M1918A2, false), {WeaponTables::weapon_BrenMkII, true}}) {
    Assemble(weapon);
    const auto drum = Instantiate(Resources::LoadTemplate("pRail/M_Drum556Large"), Find("Z_Weapon"));
    Bounds shown;
    for (const auto& part : drum->GetAllBelow<MeshRenderer>(false)) shown.Take(*part->mesh);
    // The side on which the drum reaches out less. If it spans -0.15 to 0.9 in x, this is 0.15,
    // which is below 0.2 and leaves the sights free. A drum that hangs centred reaches far to both
    // sides and fails that test.
    const float narrower = std::min(-shown.low.x, shown.high.x);  // decimetres, of its two sides
    EXPECT_EQ(narrower < 0.2f, isOnTop) << weapon->shortNameOfItem;
  }
}

TEST_F(ItemsTest, SuppressorsLeaveLittleOfTheFlash) {
  Assemble(WeaponTables::weapon_MP5A3);
  const auto flashes = mounted->object->Get<SimPSManager>();
  // Kept to measure the suppressed flash against, and to see at the end that this very one comes
  // back.
  const auto own = flashes->psActiveMuzzle;
  mounted->SetAttachmentIndex(Find("A_Barrel"));
  // The second suppressor is chosen while the first is still mounted, so replacing one is tried as
  // well.
  for (const Row<Attachment>& item :
       {AttachmentTables::attachment_SMGSuppressor, AttachmentTables::attachment_ARSuppressor}) {
    mounted->AttachmentChosen(item);
    Frames();
    ASSERT_TRUE(flashes->psActiveMuzzle) << item->shortNameOfItem;
    const auto flash = flashes->psActiveMuzzle->object;
    EXPECT_EQ(flash->Name(), "PS_Muzzle_Suppressed(Clone)");
    // The muzzle points towards negative z, so a flash farther out has the smaller value.
    EXPECT_LT(flash->Position().z, own->object->Position().z - 1) << "at its end";
  }
  mounted->RemoveAttachment();
  EXPECT_EQ(flashes->psActiveMuzzle, own);
}

}  // namespace
