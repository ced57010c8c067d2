// Hangs everything on every weapon that it takes, and takes it off again.
#include "attachments/paint/CamouflageController.h"
#include "catalogue/AttachmentTables.h"
#include "catalogue/CamouflageTables.h"
#include "catalogue/UpgradeTables.h"
#include "catalogue/WeaponConfig.h"
#include "engine/input/Finger.h"
#include "engine/render/Screen.h"
#include "screens/InterfaceMeasures.h"
#include "simulator/SimManager.h"
#include "support/WeaponTest.h"

namespace {

// The weapons are dealt out in turn over this many tests: test 0 takes numbers 0, 6, 12 and so on.
constexpr int Groups = 6;

class Outfit : public SimulatedWeaponTest, public testing::WithParamInterface<int> {
 protected:
  Outfit() {
    // One entry of 1 per weapon marks things as bought for whichever weapon is assembled, so what
    // can be mounted depends on fit alone.
    const auto owned = Array<int>::OfLength(WeaponTables::WEAPONS.Length(), 1);
    for (const Row<Attachment>& item : AttachmentTables::ATTACHMENTS) item->itemPurchaseStatus = owned;
    for (const Row<UpgradeAttachment>& mount : UpgradeTables::UPGRADEATTACHMENTS)
      mount->itemPurchaseStatus = owned;
  }

  void MountEverything() {
    for (const auto& point : mounted->upgradeIndicators) {
      // The check for an empty list matters: max_element would then return the end, which must not
      // be dereferenced.
      if (!point || point->attachedObject || point->compatibleUpgrades.empty()) continue;
      mounted->SetUpgradeAttachmentIndex(point->attachPoint);
      // Takes the mount with the most rails, because more rails bring more marks that could lie on
      // top of one another.
      mounted->AddUpgrade(*std::ranges::max_element(point->compatibleUpgrades, {},
                                                    [](const auto& mount) { return mount->numberOfRails; }));
    }
  }

  std::vector<std::shared_ptr<Indicator>> MarkedPoints() const {
    // Copied into a list of its own, so a caller can tap its way through it even if the indicators
    // change meanwhile.
    std::vector<std::shared_ptr<Indicator>> marked(mounted->attachIndicators.begin(),
                                                   mounted->attachIndicators.end());
    marked.insert(marked.end(), mounted->upgradeIndicators.begin(), mounted->upgradeIndicators.end());
    std::erase_if(marked, [](const auto& point) { return !point || !point->indRoot->IsActive(); });
    return marked;
  }

  static std::string Assembly() {
    std::string all;
    const WeaponConfig& config = *StorageManager::weaponConfig;
    for (const WeaponConfig::Texts& texts :
         {config.railNames, config.railAttachmentNames, config.upgradeNames, config.customComponents}) {
      // Writes the configuration as one text that can be compared. Commas keep the slots apart, so
      // an item in the wrong slot shows. A missing entry and an empty one read the same: "A" and
      // nothing give "A,,|".
      for (int i = 0; i < texts.Length(); ++i) all += texts[i].value_or("") + ",";
      all += "|";
    }
    return all + config.camouflageTexture.value_or("");
  }

  // Each in place of the one before.
  void TryAttachments() {
    for (size_t i = 0; i < mounted->attachIndicators.size(); ++i) {
      const auto point = mounted->attachIndicators[i];
      // What the weapon brings along stays on, since taking it off would change the assembly that
      // is compared at the end.
      if (!point || point->attachedObject) continue;
      for (const Row<Attachment>& item : AttachmentTables::ATTACHMENTS) {
        mounted->SetAttachmentIndex(point->attachPoint);
        // Point and item must both be set before the question of fit, which takes no arguments and
        // goes by them. The stock point is judged by its own list instead.
        mounted->SetRequestedAttachment(item);
        const bool fits = i == SimGUIFunctions::Stock ? std::ranges::find(mounted->compatibleStocks, item) !=
                                                            mounted->compatibleStocks.end()
                                                      : mounted->CheckIfAttachmentMatchesRail();
        if (!fits || item->attachmentType == AttachmentType::Native) continue;
        SCOPED_TRACE(item->shortNameOfItem + " on " + point->attachPoint->Name());
        mounted->AttachmentChosen(item);
        EXPECT_TRUE(point->attachedObject);
        Frames();
      }
      mounted->SetAttachmentIndex(point->attachPoint);
      // Choosing this entry is how a point is cleared, and it is done even where nothing fitted.
      mounted->AttachmentChosen(AttachmentTables::attachment_None);
      EXPECT_FALSE(point->attachedObject);
    }
  }

  void TryMounts() {
    for (const auto& point : mounted->upgradeIndicators) {
      if (point->attachedObject) continue;
      const size_t before = mounted->attachIndicators.size();
      mounted->SetUpgradeAttachmentIndex(point->attachPoint);
      for (const Row<UpgradeAttachment>& mount : point->compatibleUpgrades) {
        SCOPED_TRACE(mount->shortNameOfItem + " on " + point->attachPoint->Name());
        mounted->UpgradeChosen(mount);
        // Counted from the bare weapon, because a mount replaces the one before. With 4 points at
        // first, a mount of 3 rails gives 7, and one of 1 rail after it gives 5, not 8.
        EXPECT_EQ(mounted->attachIndicators.size(), before + static_cast<size_t>(mount->numberOfRails));
        Frames();
      }
      mounted->RemoveUpgrade();
      EXPECT_EQ(mounted->attachIndicators.size(), before);
    }
  }

  void TryCamouflages() {
    const auto screen = Instantiate(Resources::LoadTemplate("UI-Prefabs/CamouflageSliderPrefab"));
    const auto painter = screen->Get<CamouflageController>();
    Frames();
    for (const Row<Camouflage>& camouflage : CamouflageTables::CAMOUFLAGES) {
      // Each pattern is followed by "None", which is stored as an empty text. The last round
      // therefore leaves the weapon unpainted, as the comparison of assemblies needs.
      for (const std::string& pattern : {camouflage->camoTexture, std::string("None")}) {
        painter->Start(painter->UpdateCamouflage(pattern));
        Frames(2);
        EXPECT_EQ(StorageManager::weaponConfig->camouflageTexture, pattern == "None" ? "" : pattern);
      }
    }
    DestroyNow(screen);
  }
};

}  // namespace

TEST_P(Outfit, OfAWeaponLeavesNoTraceOnceItIsTakenOff) {
  int number = 0;
  for (const Row<Weapon>& weapon : WeaponTables::WEAPONS) {
    // The order of the conditions matters: alternates are passed over before number is raised, so
    // they take no place in the dealing.
    if (weapon->isAlternate || number++ % Groups != GetParam()) continue;
    SCOPED_TRACE(weapon->shortNameOfItem);
    Assemble(weapon);
    const std::string before = Assembly();
    std::vector<std::string> warnings;
    // The listener writes into warnings by reference, so it has to be stopped before this round of
    // the loop ends.
    const int listener = Log::Listen([&](const Log::Line& line) {
      // Of what is being painted, and of each item that begins to turn.
      const bool isReport = line.text.starts_with(' ') ||
                            line.text.starts_with("AttachmentRotationToggle InitAttachment called");
      if (line.level != Log::Level::Info && !isReport) warnings.push_back(line.text);
    });
    TryAttachments();
    TryMounts();
    TryCamouflages();
    Log::StopListening(listener);
    EXPECT_EQ(Assembly(), before);
    EXPECT_EQ(warnings, std::vector<std::string>());
    // The control goes before the next weapon is assembled, so that searches by name or tag do not
    // find the old one.
    DestroyNow(control);
    Frames();
  }
}

TEST_P(Outfit, HasMarksThatAFingerTellsApart) {
  int number = 0;
  Finger finger;
  for (const Row<Weapon>& weapon : WeaponTables::WEAPONS) {
    if (weapon->isAlternate || number++ % Groups != GetParam()) continue;
    Assemble(weapon);
    MountEverything();
    mounted->SetIndicatorDisplay(true);
    control->Get<SimManager>()->menuInputOnly = true;
    for (const float yaw : {0, 40, 180, 320}) {
      Find("CenterPivot")->SetAngles({0, yaw, 0});
      Frames(2);
      for (const auto& point : MarkedPoints()) {
        const Vector2 half(InterfaceMeasures::SPRITEUI_WIDTH, InterfaceMeasures::SPRITEUI_HEIGHT);
        // Turns a place measured from the middle into a share of the screen: with a half width of
        // 400, x = 200 gives (0.5 + 1) / 2 = 0.75, which is pixel 1200 of 1600.
        const Vector2 place = (Vector2(point->indRoot->LocalPosition()) / half + 1.0f) / 2.0f;
        const Vector2 pixel = place * Vector2(Screen::width, Screen::height);
        // Aims 4 pixels beside the middle, as a finger is not exact. The answer must still be this
        // mark and not a neighbour that overlaps it.
        EXPECT_EQ(mounted->PointUnder(pixel + Vector2(4, 4)), point->attachPoint)
            << weapon->shortNameOfItem << " " << point->attachPoint->Name() << " from " << yaw;
        // From the other angles only the lookup is checked; real taps are made from the front view
        // alone.
        if (yaw != 0) continue;
        finger.Tap(pixel + Vector2(4, 4));
        Frames(4);
        EXPECT_EQ(mounted->GetActiveRail(), point->attachPoint) << weapon->shortNameOfItem;
      }
    }
    DestroyNow(control);
    Frames();
  }
}
INSTANTIATE_TEST_SUITE_P(Armoury, Outfit, testing::Range(0, Groups));
