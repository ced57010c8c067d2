/*
 * Builds a bare weapon out of named points and checks how the mounted weapon sorts them into rail
 * and upgrade slots, selects among them, names the upgrade behind the selected one and draws a
 * mark for each. Tests that need rails write railNames into the shared
 * StorageManager::weaponConfig first, because FindPoints reads that list when it fills
 * attachIndicators and upgradeIndicators. Selecting, filtering and placing marks then work on
 * those two lists, so points added after FindPoints would not be in them.
 */
#include "catalogue/AttachmentTables.h"
#include "catalogue/UpgradeTables.h"
#include "engine/render/Camera.h"
#include "support/WeaponTest.h"

namespace {

using Kind = AttachmentConnectionType;
using Names = std::vector<std::string>;
using WeaponPointsTest = BareWeaponTest;

// Angles in degrees, as a roll about z: 90 leans the top of a point to the left and 270 to the
// right.
constexpr Vector3 Downwards{0, 0, 180}, Leftwards{0, 0, 90}, Rightwards{0, 0, 270};

TEST_F(WeaponPointsTest, PointsStandWhereTheConfigurationListsThem) {
  for (const char* name : {"A_PRail_Left", "A_PRail_Down", "Z_Magazine", "A_PRail_Up", "A_Barrel"}) {
    AddPoint(name);
  }
  for (const char* name : {"Up_Spare", "Up_2Grip", "Up_1Scope"}) AddUpgradePoint(name);
  const auto config = StorageManager::weaponConfig;
  // Seven entries become six slots. A_Stock and A_PRail_Lost have no point but keep an empty slot,
  // so the indices behind them still match the configuration; A_UPRail1Up_1Scope is taken out of
  // the list altogether.
  config->railNames = {"A_Stock",      "A_Barrel",           "Z_Magazine",  "Z_TopLid/A_PRail_Up",
                       "A_PRail_Lost", "A_UPRail1Up_1Scope", "A_PRail_Down"};
  FindPoints();
  const auto names = [](const auto& points) {
    Names all;
    // An empty slot is a null indicator; writing it as an empty name keeps its position in the
    // comparison.
    for (const auto& point : points) all.push_back(point ? point->attachPoint->Name() : "");
    return all;
  };
  EXPECT_EQ(names(mounted->attachIndicators),
            (Names{"", "A_Barrel", "Z_Magazine", "A_PRail_Up", "", "A_PRail_Down"}));
  // They were added in the opposite order, so this one comes from sorting by name, not from the
  // configuration.
  EXPECT_EQ(names(mounted->upgradeIndicators), (Names{"Up_1Scope", "Up_2Grip", "Up_Spare"}));
  EXPECT_EQ(config->railNames.Length(), 6) << "a mount brings its own rails";
  EXPECT_EQ(config->railAttachmentNames.Length(), 6);
}

TEST_F(WeaponPointsTest, ARailFacesTheSideThatItsTopLeansTo) {
  // The diagonals divide the sides: 315 still counts as Up, while 46, one degree past the
  // diagonal, is already Left.
  const std::pair<float, Direction> cases[] = {{0, Direction::Up},     {315, Direction::Up},
                                               {46, Direction::Left},  {90, Direction::Left},
                                               {180, Direction::Down}, {270, Direction::Right}};
  for (const auto& [roll, side] : cases) {
    EXPECT_EQ(SimGUIFunctions::GetRailDirection(AddPoint("Rail", {0, 0, roll})), side) << roll;
  }
}

TEST_F(WeaponPointsTest, SearchesSelectOnlyWhatTheyFind) {
  // The empty first entry takes slot 0, which puts the barrel at 1, the magazine at 2 and the two
  // rails at 3 and 4.
  StorageManager::weaponConfig->railNames = {"", "A_Barrel", "Z_Magazine", "A_PRail_Up", "A_PRail_Down"};
  AddPoint("A_Barrel"), AddPoint("Z_Magazine"), AddPoint("A_PRail_Up"), AddPoint("A_PRail_Down", Downwards);
  FindPoints();
  EXPECT_TRUE(mounted->SearchForRailDirection(Direction::Down, true));
  EXPECT_FALSE(mounted->SearchForRailDirection(Direction::Left, true));
  EXPECT_FALSE(mounted->SearchForRailDirection(Direction::Stock, true));
  EXPECT_TRUE(mounted->SearchForRailDirection(Direction::Barrel, false));
  // Slot 4 is the lower rail from the first search. The two failed searches leave it selected, and
  // so does the barrel search, which passes false and merely reports that slot 1 fits.
  EXPECT_EQ(mounted->activeAttachPointIndex, 4);
  EXPECT_FALSE(mounted->GetActiveUpgradeAttribute());

  mounted->SetFirstRailOfType(Kind::Magazine);
  EXPECT_EQ(mounted->GetActiveUpgradeAttribute(), UpgradeTables::attributeUpgrade_ExtCapacity2);
  // The model is no attach point, so the magazine in slot 2 stays selected.
  mounted->SetAttachmentIndex(model);
  EXPECT_EQ(mounted->activeAttachPointIndex, 2) << "no point was touched";
  EXPECT_EQ(mounted->GenerateCategoryArray(),
            (Names{"Upgrades", "Ammo", "Magazines", "Accessories", "Scopes", "Barrel", "Camo"}));
}

TEST_F(WeaponPointsTest, AnUpgradePointIsUnlockedByTheMountForItsSide) {
  const std::tuple<const char*, Vector3, Row<AttributeUpgrade>> cases[] = {
      {"Up_1Scope", Zero, UpgradeTables::attributeUpgrade_TopMount},
      {"Up_2Grip", Downwards, UpgradeTables::attributeUpgrade_ForegripMount},
      {"Up_3LSide", Leftwards, UpgradeTables::attributeUpgrade_SideMount1},
      {"Up_4RSide", Rightwards, UpgradeTables::attributeUpgrade_SideMount2}};
  for (const auto& [name, angles, upgrade] : cases) AddUpgradePoint(name, angles);
  FindPoints();
  for (const auto& [name, angles, upgrade] : cases) {
    // The point is handed over as an object, so its index in the sorted list need not be known
    // here.
    mounted->SetUpgradeAttachmentIndex(Find(name));
    EXPECT_EQ(mounted->GetActiveUpgradeAttribute(), upgrade) << name;
  }
}

class PointIndicatorsTest : public BareWeaponTest {
 protected:
  PointIndicatorsTest() {
    // Slot 1 is left empty on purpose, and the laser fitted below makes the upper rail the one
    // occupied point.
    StorageManager::weaponConfig->railNames = {"A_Stock", "", "Z_Magazine", "A_PRail_Up", "A_PRail_Down"};
    for (const char* name : {"A_Stock", "Z_Magazine", "A_PRail_Up", "A_PRail_Down"}) AddPoint(name);
    AddUpgradePoint("Up_1Scope");
    FindPoints();
    Fit("A_PRail_Up", AttachmentTables::attachment_Laser);
  }

  // The look that each mark shows, and whether its point takes touches.
  Names Shown() const {
    // Null slots are skipped, so the five results are the stock, the magazine, the upper rail, the
    // lower rail and the upgrade point.
    Names all;
    const auto add = [&](const Indicator& point) {
      std::string shown;
      for (const auto& look : point.indRoot->Children()) {
        // Names of active looks are joined, so two looks shown at once would appear as one long
        // name. A lone "-" means no look and no touches.
        if (look->IsActive()) shown += look->Name();
      }
      all.push_back(shown + (point.indCollider->IsEnabled() ? "" : "-"));
    };
    for (const auto& point : mounted->attachIndicators) {
      if (point) add(*point);
    }
    add(*mounted->upgradeIndicators[0]);
    return all;
  }
};

TEST_F(PointIndicatorsTest, MarksShowWhatIsSelectedOccupiedAndLocked) {
  mounted->SetIndicatorDisplay(true);  // but for the stock, since no other fits
  EXPECT_EQ(Shown(), (Names{"-", "UnselEmpty", "Unsel", "UnselEmpty", "UnselEmpty"}));
  mounted->PlaceIndicator();
  mounted->SetAttachmentIndex(Find("A_PRail_Down"));
  mounted->PlaceIndicator();
  EXPECT_EQ(Shown(), (Names{"-", "UnselEmpty", "Unsel", "SelEmpty", "UnselEmpty"}));
  mounted->FilterIndicatorByType(Kind::Magazine);
  // The magazine keeps its look and its touches, while the rails and the upgrade point are locked
  // with their colliders off. The empty string for the stock means an enabled collider without a
  // look.
  EXPECT_EQ(Shown(), (Names{"", "UnselEmpty", "Locked-", "Locked-", "Locked-"}));
  mounted->SetIndicatorDisplay(false);
  EXPECT_EQ(Shown(), (Names{"-", "-", "-", "-", "-"}));
}

TEST_F(PointIndicatorsTest, AMarkFollowsItsPointOverTheScreenAndGoesWithIt) {
  const auto eye = NewObject("GUICamera");
  eye->SetPosition({0, 0, -5});
  eye->Add<Camera>();
  mounted->SetIndicatorDisplay(true);
  // Index 3 is the upper rail, since empty slots count here, unlike in Shown.
  const auto point = mounted->attachIndicators[3];
  const auto mark = point->indRoot;
  Frames();
  EXPECT_NEAR(mark->LocalPosition().x, 0, 1e-5);
  EXPECT_GT(mark->LocalPosition().y, 0) << "the touch sphere sits above the rail";
  point->attachPoint->SetPosition({1, 0, 0});
  Frames();
  EXPECT_GT(mark->LocalPosition().x, 0.1f);
  Destroy(point->attachPoint);
  Frames(2);
  // The reference turns false once its object is destroyed, so it serves as the check itself.
  EXPECT_FALSE(mark);
}

}  // namespace
