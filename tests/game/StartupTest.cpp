/*
 * Starts the game from its first scene and steps it frame by frame, checking which scene is
 * present on the way through "Startup" and "Init" to "Menu". The tests prepare what the start will
 * meet, such as a late expansion file, a damaged save or failed earlier starts. That has to happen
 * before the scene is loaded, except where the change during the start is itself under test. Whole
 * runs of the program go through Program when stored settings have to carry over from one to the
 * next.
 */
#include "engine/platform/Application.h"
#include "engine/platform/CrashReports.h"
#include "engine/platform/ExpansionFile.h"
#include "engine/render/Graphics.h"
#include "engine/resources/Resources.h"
#include "game/DownloadOBB.h"
#include "game/MenuInterface.h"
#include "game/StartupLoader.h"
#include "screens/popups/Popups.h"
#include "support/ClosedFile.h"
#include "support/GameTest.h"

namespace {

class StartupTest : public GameTest {
 protected:
  // The name is polled while frames run, so a scene counts as reached as soon as it is present,
  // even if the game is still busy in it.
  static bool Reaches(std::string_view scene, double atMost = 60) {
    return FramesUntil([&] { return Scenes::Present() == scene; }, atMost);
  }

  // ASSERT_TRUE leaves only this helper when it fails. The calling test goes on with its next
  // line.
  static void StartProgram() {
    Scenes::Load(Content::FirstScene);
    ASSERT_TRUE(Reaches("Startup"));
  }
};

TEST_F(StartupTest, TheGateOpensWhenTheExpansionFileIsThere) {
  ExpansionFile::hasFolder = ExpansionFile::isPresent = false;
  Scenes::Load(Content::FirstScene);
  Frames(200);
  EXPECT_EQ(Scenes::Present(), Content::FirstScene);
  ExpansionFile::hasFolder = true;  // the device's storage was mounted late
  Frames(100);
  EXPECT_EQ(Scenes::Present(), Content::FirstScene);
  const Ref<DownloadOBB> gate = FindFirst<DownloadOBB>();
  // Both paths in the log are empty because the folder was missing when the gate first looked. The
  // text is compared by its beginning, so later lines don't matter.
  EXPECT_TRUE(
      gate->logtxt.starts_with("Prepare for Fetch OBB, expPath = \nFetch OBB\nWaiting for mainPath \n"));
  ExpansionFile::isPresent = true;
  EXPECT_TRUE(Reaches("Startup", 1.1));
}

TEST_F(StartupTest, AFileThatIsThereIsWaitedForASecondOnlyOutsideTheEditor) {
  Scenes::Load(Content::FirstScene);
  // At 60 frames a second this is about 0.92 seconds, just short of the wait. With the 0.2 allowed
  // below, the scene has to change by about 1.12.
  Frames(55);
  EXPECT_EQ(Scenes::Present(), Content::FirstScene);
  EXPECT_TRUE(Logged("OBB Downloader: OBB found, mainPath = /"));
  EXPECT_TRUE(Reaches("Startup", 0.2));

  World::Clear();
  Application::isEditor = true;
  Scenes::Load(Content::FirstScene);
  // "Startup" is also where the first half ended, so a frame passes before Reaches looks at the
  // name again.
  Frames();
  EXPECT_TRUE(Reaches("Startup", 0.1));
}

// The player is new, so that the game clears the stored settings at each start.
TEST_F(StartupTest, TwoFailedStartsInARowSendThePlayerToTheSupport) {
  // Ends a run after "Init" is reached and before the menu is.
  const auto fail = [] {
    StartProgram();
    ASSERT_TRUE(Reaches("Init"));
    Frames(20);
  };
  for (const Ending ending : {Quits, IsKilled, IsKilled}) Program(fail, ending);

  Program([] {
    // The registered text ends in a line break but the address expected below doesn't, so the
    // loader has to strip it.
    Resources::Register<TextFile>("WebPages/Support", [](const std::string&) {
      return Shared<TextFile>::Make(TextFile{"https://support.example/\n"});
    });
    StartProgram();
    Frames(2);
    const Ref<StartupLoader> loader = FindFirst<StartupLoader>();
    EXPECT_EQ(loader->loadText->Text(), "STARTUP TROUBLES HAVE BEEN DETECTED\nPLEASE CONTACT SUPPORT");
    EXPECT_FALSE(loader->loadBar->object->IsActive());
    std::string opened;
    Application::browser = [&](const std::string& address) { opened = address; };
    Tap("Picture/SupportButton");
    Frames(200);
    EXPECT_EQ(opened, "https://support.example/");
    EXPECT_EQ(Scenes::Present(), "Startup");
  });

  StartProgram();
  EXPECT_TRUE(Reaches("Menu"));
  // The default of -1 tells a stored zero from a missing entry.
  EXPECT_EQ(StoredSettings::GetInt("BR3_InitFailCount", -1), 0);
}

TEST_F(StartupTest, ANewPlayerIsAskedForANameOnceTheInterfaceIsWarm) {
  // The 240 idle steps draw out the loading of this scene, so that the menu is seen while the
  // warm-up still runs.
  Scenes::Register("EmptyScene", [] {}, std::vector<Scenes::Step>(240, [] {}));  // a slow computer
  Scenes::Load("Init");
  ASSERT_TRUE(Reaches("Init"));
  World::TellFocus(true);  // the player was elsewhere meanwhile
  ASSERT_TRUE(Reaches("Menu"));
  EXPECT_FALSE(Popups::popUpActive) << "the warm-up would switch the popup off again";
  ASSERT_TRUE(FramesUntil([] { return !GameFlow::isLoading; }));
  EXPECT_TRUE(Popups::popUpActive);
  EXPECT_EQ(MenuInterface::selfReference->activePopUp, PanelType::LoginViaEmailUsername);
}

TEST_F(StartupTest, WhoseSaveIsDamagedHearsOfItBeforeBeingAskedForAName) {
  const std::string save = Application::DataFolder() + "/Player";
  Files::Replace(save, "damaged");
  Scenes::Load("Init");
  ASSERT_TRUE(Reaches("Menu"));
  ASSERT_TRUE(FramesUntil([] { return Popups::popUpActive; }));
  const Ref<MenuInterface> menu = MenuInterface::selfReference;
  ASSERT_EQ(menu->activePopUp, PanelType::Generic);
  EXPECT_TRUE(menu->genericPopupText->Text().ends_with("/BackedUp"));
  // The question for a name waits behind this popup, and closing it lets the question come up.
  menu->CloseGenericPopup();
  EXPECT_TRUE(FramesUntil([&] { return menu->activePopUp == PanelType::LoginViaEmailUsername; }, 5));
}

TEST_F(StartupTest, ASaveThatCantBeOpenedKeepsTheGameFromStarting) {
  const std::string save = Application::DataFolder() + "/Player";
  Files::Replace(save, "somebody else's");
  CloseFile(save);
  StartProgram();
  Frames(200);
  EXPECT_EQ(Scenes::Present(), "Startup");
  EXPECT_NE(FindFirst<StartupLoader>()->loadText->Text().find(save), std::string::npos);
}

TEST_F(StartupTest, OnlyTheFadesOfTheLoadingScreenTakeTime) {
  StartProgram();
  int paced = 0, undrawn = 0;
  // The condition also counts: a frame is paced at 60 frames a second and undrawn while Graphics
  // rests.
  ASSERT_TRUE(FramesUntil([&] {
    paced += Application::framesPerSecond == 60 ? 1 : 0;
    undrawn += Graphics::rests ? 1 : 0;
    return Scenes::Present() == "Menu" && !GameFlow::isLoading;
  }));
  // 2.3 seconds are 138 frames, and the tolerance allows 9 more or fewer. Any other waiting at
  // normal pace would push the count out of that range.
  EXPECT_NEAR(paced / 60.0, 2.3, 0.15) << "a second to fade out, a second and 0.3 to fade in";
  EXPECT_GT(undrawn, 22) << "the interface warms up meanwhile";
  EXPECT_EQ(Application::framesPerSecond, 60);
  EXPECT_FALSE(Graphics::rests);
}

TEST_F(StartupTest, ReportsOfEarlierCrashesAreThrownAway) {
  CrashReports::pending = {std::make_shared<CrashReport>(), std::make_shared<CrashReport>()};
  const auto loader = NewObject("Loader");
  // Switched off before the loader is added, so that CheckReports is tried by itself and not as
  // part of a start.
  loader->SetActive(false);
  loader->Add<StartupLoader>()->CheckReports();
  EXPECT_TRUE(CrashReports::pending.empty());
  Frames();
  EXPECT_FALSE(Find("CrashReporter(Clone)"));
}

}  // namespace
