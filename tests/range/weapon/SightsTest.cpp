// Looks along the sights of every weapon, its own ones and all that can be put on it.
#include <glm/gtx/intersect.hpp>

#include "attachments/SimGUIFunctions.h"
#include "attachments/mounting/PointSelection.h"
#include "catalogue/AttachmentTables.h"
#include "catalogue/UpgradeTables.h"
#include "engine/render/MeshRenderer.h"
#include "profile/WeaponConfigFiles.h"
#include "support/HeldWeaponTest.h"

namespace {

// Stands for no surface met. It is larger than the distances that occur, so a plain "less than"
// finds the nearest surface, and it is passed on unchanged, so it can be compared with ==.
constexpr float Nothing = 1e9f;

// What of the weapon is seen around the place that is hit, which is the middle of the picture.
class SightPicture {
 public:
  // Collects the triangles once, in the coordinates of the gun's camera, so that looking somewhere
  // is a ray from the origin. The picture is a snapshot: when the gun moves, a new one is needed.
  // Clear surfaces are left out because the target shows through them, and the shader "Hole" marks
  // the view through a telescope.
  explicit SightPicture(const RangeGunHandler& gun) {
    for (const auto& renderer : gun.Gun->GetAllBelow<MeshRenderer>(false)) {
      const auto material = renderer->SharedMaterial();
      // A part without a material gets an empty name and so counts as opaque.
      const std::string shader = material ? material->shader : "";
      const bool isClear = shader == "Transparent" || shader == "Sprite" || shader == "Additive";
      if (renderer->IsEnabled() && !isClear) Add(*renderer, *gun.gunCam->object, shader == "Hole");
    }
  }

  // The distance of what is seen some degrees to the right and up. A telescope shows the target alone.
  float At(Vector2 degrees) const {
    // The nearest surface alone decides. Parts of the gun behind a telescope's opening therefore
    // hide nothing.
    const Seen first = First(degrees);
    return first.isTelescope ? Nothing : first.distance;
  }
  bool IsThroughTelescope() const { return First({0, 0}).isTelescope; }

 private:
  struct Triangle {
    std::array<Vector3, 3> corners;
    bool isTelescope;
  };
  struct Seen {
    float distance;
    bool isTelescope;
  };

  // Corners go from the mesh through the world into the eye's space, three indices to a triangle.
  void Add(const MeshRenderer& renderer, const SceneObject& eye, bool isTelescope) {
    const Mesh& mesh = *renderer.mesh;
    const auto place = [&](size_t i) {
      return eye.ToLocal(renderer.object->ToWorld(mesh.vertices[mesh.triangles[i]].position));
    };
    for (size_t i = 0; i < mesh.triangles.size(); i += 3) {
      const Triangle triangle{{place(i), place(i + 1), place(i + 2)}, isTelescope};
      if (IsNearMiddle(triangle)) triangles_.push_back(triangle);
    }
  }

  // A triangle is dropped when all its corners lie outside the same side of the viewing pyramid.
  // That may keep some that are not in view, but drops none that is. At a depth of 2 the right
  // side lies at x = 0.2: corners at 0.3, 0.4 and 0.5 are all outside, while one at 0.1 keeps the
  // triangle. The last side removes what is behind the eye.
  static bool IsNearMiddle(const Triangle& triangle) {
    // This is about 5.7 degrees to each side. It has to stay wider than the farthest look below,
    // which is 4 degrees, or parts would be missing there.
    constexpr float Wide = 0.1f;  // half the width of what is looked at, at a distance of 1
    constexpr Vector3 Sides[] = {{1, 0, -Wide}, {-1, 0, -Wide}, {0, 1, -Wide}, {0, -1, -Wide}, {0, 0, -1}};
    return std::ranges::none_of(Sides, [&](Vector3 outwards) {
      return std::ranges::all_of(triangle.corners, [&](Vector3 at) { return glm::dot(at, outwards) > 0; });
    });
  }

  Seen First(Vector2 degrees) const {
    // The tangents give the place in a picture at depth 1. The direction has to have length 1 for
    // the result to be a distance.
    const Vector3 way = Normalised({glm::tan(glm::radians(degrees)), 1});
    Seen first{Nothing, false};
    for (const auto& [corners, isTelescope] : triangles_) {
      Vector2 inside;
      float distance = 0;
      const bool isMet =
          glm::intersectRayTriangle(Zero, way, corners[0], corners[1], corners[2], inside, distance);
      // The lower limit ignores surfaces behind the eye or right in front of it.
      if (isMet && distance > 0.1f && distance < first.distance) first = {distance, isTelescope};
    }
    return first;
  }

  std::vector<Triangle> triangles_;
};

// The tip of the front sight is there, in the middle of the rear sight's hole or notch, and beside it the
// target is free.
void ExpectPost(const SightPicture& picture) {
  // The tip has to end between 0.12 degrees below the middle and 0.12 above it.
  constexpr float Just = 0.12f, Step = 0.1f, Farthest = 4;  // degrees
  constexpr float Closer = 0.3f;                            // decimetres, of the rear sight
  EXPECT_EQ(picture.At({0, Just}), Nothing) << "the front sight is too high";
  const float front = picture.At({0, -Just});
  // This has to stop the function, as the search for the rear sight measures from this distance.
  ASSERT_LT(front, Nothing) << "the front sight is too low";
  float open[2];
  for (const int side : {0, 1}) {
    int free = 0;
    // Walks outwards just below the tip until something is clearly nearer than the front sight,
    // which is taken for the rear sight. With the front sight at 7, a surface at 6.8 is passed
    // over and one at 6.5 ends the walk. If none is met, the angle runs up to the limit and the
    // check below fails.
    for (open[side] = Step; open[side] < Farthest; open[side] += Step) {
      const float distance = picture.At({side == 0 ? -open[side] : open[side], -Just});
      if (distance < front - Closer) break;
      if (distance == Nothing) ++free;
    }
    EXPECT_LT(open[side], Farthest) << "there is no rear sight";
    EXPECT_GT(free, 1) << "the target is hidden beside the front sight";
  }
  // A difference of 0.2 degrees between the sides means that the opening is 0.1 off the middle.
  EXPECT_NEAR(open[0], open[1], 2 * Step) << "the rear sight stands aside";
}

// Looks through the middle and at eight points on a circle around it. A telescope passes as well,
// since it reads as Nothing.
void ExpectFree(const SightPicture& picture) {
  constexpr float Around = 0.4f;  // degrees
  EXPECT_EQ(picture.At({0, 0}), Nothing);
  for (float angle = 0; angle < 360; angle += 45) {
    const Vector2 way(std::cos(glm::radians(angle)), std::sin(glm::radians(angle)));
    EXPECT_EQ(picture.At(way * Around), Nothing) << "at an angle of " << angle;
  }
}

// The weapons are dealt out to this many test cases by their number. The suite has to be
// instantiated with the same range, or some weapons would not be looked at.
constexpr int Groups = 6;

class SightsTest : public HeldWeaponTest, public testing::WithParamInterface<int> {
 protected:
  // Marks all attachments and mounts as bought for every weapon, so that ownership keeps none of
  // them out.
  SightsTest() {
    const auto owned = Array<int>::OfLength(WeaponTables::WEAPONS.Length(), 1);
    for (const Row<Attachment>& item : AttachmentTables::ATTACHMENTS) item->itemPurchaseStatus = owned;
    for (const Row<UpgradeAttachment>& mount : UpgradeTables::UPGRADEATTACHMENTS)
      mount->itemPurchaseStatus = owned;
  }

  // Time passes in coarse steps until the gun is raised. If it is not, the function ends here,
  // because a picture from the hip would only bring misleading failures.
  void Aim() {
    gun->Sight();
    Frames(15, 0.1);
    ASSERT_TRUE(gun->isSighted);
    const SightPicture picture(*gun);
    const Row<Attachment> sight = ActiveEquipment::ACTIVESCOPE;
    // A mounted sight is judged by its type. Without one the weapon's own sights count, and these
    // may be a telescope, which has no post to look for.
    const bool hasPost =
        sight ? sight->attachmentType == AttachmentType::IronSights : !picture.IsThroughTelescope();
    hasPost ? ExpectPost(picture) : ExpectFree(picture);
  }

  // Mounted parts are recognised by the end of their names, an underscore and the item's short
  // name.
  bool IsMounted(const Attachment& item) const {
    return std::ranges::any_of(gun->Gun->AllBelow(), [&](const auto& part) {
      return part->Name().ends_with("_" + item.shortNameOfItem);
    });
  }

  std::vector<Row<Attachment>> FittingMagazines() const {
    std::vector<Row<Attachment>> fitting;
    if (!gun->object->Get<SimGUIFunctions>()->attachIndicators[SimGUIFunctions::Magazine]) return fitting;
    // The table lists what does not fit, as indices into ATTACHMENTS, so the loop below goes by
    // index.
    const Array<int>& unfit =
        AttachmentTables::WEAPONINATTACHMENTCOMPATIBILITY[ActiveEquipment::ACTIVEWEAPON->weaponID];
    for (int i = 0; i < AttachmentTables::ATTACHMENTS.Length(); ++i) {
      const bool isMagazine = AttachmentTables::ATTACHMENTS[i]->attachmentType == AttachmentType::Magazine;
      if (isMagazine && std::ranges::find(unfit, i) == unfit.end())
        fitting.push_back(AttachmentTables::ATTACHMENTS[i]);
    }
    return fitting;
  }

  // The weapon in hand with the widest suppressor, with every magazine that fits it, and with every sight
  // that there is, each on the next of its places; mounts make more of them, or are sights themselves.
  struct Assembly {
    Row<Attachment> item;
    Shared<WeaponConfig> config;
  };
  // Needs the weapon in hand. Mounts are put on for a moment to see which rails they bring and are
  // taken off again, so the weapon ends up as it was; what is returned are configurations to be
  // used later.
  std::vector<Assembly> Assemblies() const {
    const auto points = gun->object->Get<SimGUIFunctions>();
    // Every entry gets a configuration of its own, because SetAttachment then changes it for one
    // item.
    const auto present = [] { return ConfigPoints::Separate(*StorageManager::weaponConfig); };
    std::vector<std::pair<Shared<WeaponConfig>, int>> rails;
    // Remembers each rail on top together with the configuration that has it. For a mount's rail
    // that includes the mount, so this has to run before the mount is removed.
    const auto addRails = [&](size_t from) {
      for (size_t i = from; i < points->attachIndicators.size(); ++i) {
        const auto& rail = points->attachIndicators[i];
        if (!rail || PointSelection::GetRailDirection(rail->attachPoint) != Direction::Up) continue;
        rails.emplace_back(present(), static_cast<int>(i));
      }
    };
    std::vector<Assembly> all;
    if (points->attachIndicators[SimGUIFunctions::Barrel]) {
      const Row<Attachment> suppressor = AttachmentTables::attachment_ARSuppressor;
      all.push_back({suppressor, present()});
      ConfigPoints(all.back().config).SetAttachment(SimGUIFunctions::Barrel, suppressor->shortNameOfItem);
    }
    for (const Row<Attachment>& magazine : FittingMagazines()) {
      all.push_back({magazine, present()});
      ConfigPoints(all.back().config).SetAttachment(SimGUIFunctions::Magazine, magazine->shortNameOfItem);
    }
    addRails(SimGUIFunctions::FirstRail);
    // Taken before any mount is added. With 6 places at first, the rails that a mount brings start
    // at index 6, and the weapon's own are not collected twice.
    const size_t own = points->attachIndicators.size();
    for (const auto& point : points->upgradeIndicators) {
      if (!point || point->attachedObject) continue;
      for (const Row<UpgradeAttachment>& mount : point->compatibleUpgrades) {
        // The place is selected before adding and again before removing, since neither call names
        // it.
        points->SetUpgradeAttachmentIndex(point->attachPoint);
        points->AddUpgrade(mount);
        addRails(own);
        // A mount without rails is a sight itself and needs nothing on top.
        if (mount->numberOfRails == 0) all.push_back({mount->embeddedAttachment, present()});
        points->SetUpgradeAttachmentIndex(point->attachPoint);
        points->RemoveUpgrade();
      }
    }
    // Goes around the rails: with three of them, five sights get 0, 1, 2, 0 and 1. Skipped items
    // do not advance it.
    size_t next = 0;
    for (const Row<Attachment>& sight : AttachmentTables::AVAILABLEATTACHMENTS) {
      const bool isMount = CatalogueLookups::FetchUpgrade(sight->shortNameOfItem) != nullptr;
      // The test for no rails has to come first, as the remainder below would divide by zero.
      if (rails.empty() || isMount || !IsSight(sight->attachmentType)) continue;
      const auto& [config, rail] = rails[next++ % rails.size()];
      all.push_back({sight, ConfigPoints::Separate(*config)});
      ConfigPoints(all.back().config).SetAttachment(rail, sight->shortNameOfItem);
    }
    return all;
  }
};

}  // namespace

TEST_P(SightsTest, ShowWhatIsHit) {
  int number = 0;
  for (const Row<Weapon>& weapon : WeaponTables::WEAPONS) {
    // Alternates are skipped before the counter moves, so they do not shift the groups. Group 2
    // gets the weapons with the numbers 2, 8, 14 and so on.
    if (weapon->isAlternate || number++ % Groups != GetParam()) continue;
    SCOPED_TRACE(weapon->shortNameOfItem);
    ActiveEquipment::Fit({});
    Take(weapon);
    Aim();
    // This has to come before PutAway, because it reads the gun in hand.
    const std::vector<Assembly> assemblies = Assemblies();
    PutAway();
    for (const auto& [item, config] : assemblies) {
      SCOPED_TRACE(item->shortNameOfItem);
      StorageManager::Use(config);
      // The assembly is stored for the weapon before it is taken up again, with nothing else
      // fitted in between.
      StorageManager::saveConfig(WeaponConfigFiles::ConfigFile(*weapon));
      ActiveEquipment::Fit({});
      Take(weapon);
      EXPECT_TRUE(IsMounted(*item));
      Aim();
      PutAway();
    }
  }
}

// Where the only rail is on top, everything goes there.
TEST_F(HeldWeaponTest, ShowsTheTargetJustOverItsAccessories) {
  for (const Row<Weapon>& weapon :
       {WeaponTables::weapon_M870, WeaponTables::weapon_Striker, WeaponTables::weapon_PP2000,
        WeaponTables::weapon_GalilAce, WeaponTables::weapon_TMP, WeaponTables::weapon_P556}) {
    for (const char* const item : {"FlashlightPistol", "M203"}) {
      SCOPED_TRACE(weapon->shortNameOfItem + " with " + item);
      // Without this the accessory of the previous pass could stay in the stored configuration.
      StorageManager::RemoveAllFiles();
      Take(weapon, item);
      gun->Sight();
      Frames(15, 0.1);
      const SightPicture picture(*gun);
      ExpectFree(picture);
      // Together with ExpectFree this limits the height from both sides: free to 0.4 degrees, but
      // with some part of the gun in view 2 degrees below the middle.
      EXPECT_LT(picture.At({0, -2}), Nothing) << "it is held too low";
      PutAway();
    }
  }
}

INSTANTIATE_TEST_SUITE_P(Weapons, SightsTest, testing::Range(0, Groups));
