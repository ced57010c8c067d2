/*
 * Runs components that change a weapon or a prop by themselves as time goes by, and checks what
 * they show after a given time. The attachment cycler works on the points and configuration of the
 * bare weapon, so the rails are named, added and found before it starts. The colour components
 * need nothing but a mesh and a place.
 */
#include "attachments/mounting/AutoAttach.h"
#include "attachments/paint/ColorChanger.h"
#include "catalogue/AttachmentTables.h"
#include "support/WeaponTest.h"

namespace {

using CyclersTest = BareWeaponTest;

TEST_F(CyclersTest, EachStepServesItsOwnPointAndGoesThroughItsList) {
  StorageManager::weaponConfig->railNames = {"A_Stock", "A_Barrel", "A_Magazine", "A_PRail_Left",
                                             "A_PRail_Up"};
  // Only three of the five named rails get a point; the left one is turned by 90 degrees about z.
  AddPoint("A_PRail_Left", {0, 0, 90}), AddPoint("A_PRail_Up"), AddPoint("A_Barrel");
  FindPoints();
  const auto cycler = NewObject()->Add<AutoAttach>();
  // Two scopes make the list short enough to start over within the test: ACOG, CarryHandle, ACOG.
  cycler->SCOPES.resize(2);
  const auto after = [](int steps) {
    Frames(4 * steps, 0.3);
    return Attached(*StorageManager::weaponConfig);
  };
  using Names = std::vector<std::string>;
  EXPECT_EQ(after(5), Names()) << "until the scene starts it";
  cycler->started = true;
  EXPECT_EQ(after(1), Names{"A_PRail_Up: ACOG"});
  // A round has five steps: the scope, three that find nothing to do here, and the barrel. From
  // then on five steps move both lists on by one.
  EXPECT_EQ(after(3), Names{"A_PRail_Up: ACOG"}) << "there is no rail below, and nothing hangs elsewhere";
  EXPECT_EQ(after(1), (Names{"A_Barrel: SMGSuppressor", "A_PRail_Up: ACOG"}));
  EXPECT_EQ(after(5), (Names{"A_Barrel: ARSuppressor", "A_PRail_Up: CarryHandle"}));
  EXPECT_EQ(after(5), (Names{"A_Barrel: SMGSuppressor", "A_PRail_Up: ACOG"}));
}

TEST_F(CyclersTest, OnlyMagazinesThatFitAreShownAndThenTheWeaponsOwn) {
  // Stands in the purchase status for the weapon in use; 0 there means that the magazine fits,
  // bought or not.
  constexpr int DoesNotFit = -1;
  FindPoints();
  for (const auto& fitting :
       {AutoAttach::Attachments{AttachmentTables::attachment_XMag}, AutoAttach::Attachments()}) {
    const auto cycler = NewObject()->Add<AutoAttach>();
    for (const auto& each : cycler->MAGS) {
      each->itemPurchaseStatus[ActiveEquipment::ACTIVEWEAPON->weaponID] =
          std::ranges::count(fitting, each) > 0 ? 0 : DoesNotFit;
    }
    // The statuses must be set before this frame, in which the cycler sorts out its list.
    Frames();
    auto expected = fitting;
    // The weapon's own magazine ends the list only if another fits; with none, the list stays
    // empty and addMag is off.
    if (!fitting.empty()) expected.push_back(AttachmentTables::attachment_Native);
    EXPECT_EQ(cycler->MAGS, expected);
    EXPECT_EQ(cycler->addMag, !fitting.empty());
  }
}

TEST_F(CyclersTest, ColoursDriftWithThePlaceAndTheTime) {
  // The pointer passed in is empty and only carries the type of the component. The mesh is set
  // first, so that the component finds it.
  const auto add = [](auto component, Vector3 place) {
    const auto prop = NewObject();
    prop->SetPosition(place);
    prop->Add<MeshRenderer>()->mesh = Mesh::Box();
    return prop->Add<typename decltype(component)::element_type>();
  };
  const auto near = add(std::shared_ptr<ColorChanger>(), {0, 0, 3});
  const auto far = add(std::shared_ptr<ColorChanger>(), {0, 0, 6});
  const auto rippled = add(std::shared_ptr<ColorChangerVertex>(), {0, 0, 6});
  Frames(2);
  const Colour before = near->mesh->vertices[0].colour;
  EXPECT_NE(before, far->mesh->vertices[0].colour);
  EXPECT_NE(before, rippled->mesh->vertices[0].colour);
  Frames(10);
  EXPECT_NE(before, near->mesh->vertices[0].colour);
  // A new box still has the plain colour, so the components must have coloured meshes of their
  // own.
  EXPECT_EQ(Mesh::Box()->vertices[0].colour, Colour()) << "others keep theirs";
}

}  // namespace
