/*
 * Runs the screen that the player lands on, its buttons and the choice of interface for the
 * current game mode. OpenLandingUI is the centre: the fade, the showcase mode without a showcase
 * and LoadMenu all lead to it, and it starts the tab bar and the patch notes as routines of their
 * own. LandingNext weighs the tutorial's progress and the player's weapons to choose between
 * tutorial, showcase and dealer. Where a way out fades, the landing interface is closed only once
 * CoverScreen has finished.
 */
#include "menu/LandingScreen.h"

#include <algorithm>

#include "catalogue/WeaponTables.h"
#include "device/AudioHandler.h"
#include "engine/object/Operations.h"
#include "engine/object/World.h"
#include "engine/platform/StoredSettings.h"
#include "engine/resources/Resources.h"
#include "menu/ControlOptions.h"
#include "menu/ProfileScreen.h"
#include "menu/Ribbons.h"
#include "menu/ShowcaseLaunch.h"
#include "menu/StatisticsScreen.h"
#include "profile/Player.h"
#include "range/StageLink.h"
#include "screens/Fades.h"
#include "screens/ScreenRequests.h"
#include "screens/TabBar.h"
#include "screens/Ways.h"
#include "screens/guidance/TutorialDisable.h"
#include "screens/guidance/TutorialLink.h"
#include "screens/popups/LargePopup.h"
#include "state/ActiveEquipment.h"
#include "state/GameFlow.h"
#include "state/InterfaceFlags.h"
#include "state/ScreenLists.h"
#include "state/TutorialFlags.h"
#include "state/VersionManager.h"

namespace {

// Stands in the player's extra data once the note has been shown. A new note needs a new key, or
// players who have this one won't see it.
constexpr const char* NoteRead = "AndroidPatch14Read";

void MoveAcross(const Ref<SceneObject>& stand, float way) {
  stand->SetLocalPosition(stand->LocalPosition() + Vector3(way, 0, 0));
}
void StandAcross(const Ref<SceneObject>& object, float x) {
  const Vector3 place = object->LocalPosition();
  object->SetLocalPosition({x, place.y, place.z});
}

// A player has a first weapon from the first purchase on.
void FindFirstWeapon(Player& player) {
  const auto isPurchased = [](const Row<Weapon>& weapon) { return weapon->itemPurchased; };
  if (isPurchased(WeaponTables::weapon_M9) || isPurchased(WeaponTables::weapon_G17)) {
    player.firstWeaponRecieved = true;
  }
  // Only without an active weapon is the flag worked out afresh, and then it can also fall back to
  // false. The first purchased weapon in the list is taken up.
  if (!ActiveEquipment::ACTIVEWEAPON) {
    const auto& weapons = WeaponTables::AVAILABLEWEAPONS;
    const auto first = std::ranges::find_if(weapons, isPurchased);
    player.firstWeaponRecieved = first != weapons.end();
    if (player.firstWeaponRecieved) ActiveEquipment::TakeWeapon(*first);
  }
}

}  // namespace

void LandingScreen::RemoveLeaderBoardBtn() {
  const Ref<SceneObject> panel = object->Find("LandingUI/LandingPanel");
  const Ref<SceneObject> leaderboards = panel->Find("BtnStandLdr");
  // MoveAcross adds to the present place, so a second pass would shift the stands once more.
  if (!leaderboards->IsSwitchedOn()) return;  // the row has been laid out by an earlier start of the menu

  const auto buttonOf = [&](std::string_view path) { return panel->Find(path)->Get<Button>(); };
  const auto achievements = panel->Find("BtnStandAch"), statistics = panel->Find("BtnStandSta"),
             options = panel->Find("BtnStandOpt"), next = panel->Find("BtnStandNxt");
  // Both sizes are read before the loops below change them, as all later steps count in the old
  // width and gap.
  const Vector2 button = buttonOf("BtnStandLdr/Button_Leaderboards")->Size();
  const float width = button.x, gap = buttonOf("BtnGapFillR1/Button_GapFiller")->Size().x;

  leaderboards->SetActive(false);
  for (const char* const path : {"BtnStandNxt/Button_Next", "BtnStandOpt/Button_Options",
                                 "BtnStandAch/Button_Achievements", "BtnStandSta/Button_Stats"}) {
    // Four buttons of 1.25 widths fill the room of the former five. With a width of 120 and a gap
    // of 12, four of 150 and three fillers of 16 make 648, as did five of 120 and four of 12.
    buttonOf(path)->SetSize({1.25f * width, button.y});
  }
  panel->Find("BtnGapFillR2")->SetActive(false);
  const float fillerHeight = buttonOf("BtnGapFillL1/Button_GapFiller")->Size().y;
  for (const char* const path :
       {"BtnGapFillL1/Button_GapFiller", "BtnGapFillL2/Button_GapFiller", "BtnGapFillR1/Button_GapFiller"}) {
    buttonOf(path)->SetSize({1.33333f * gap, fillerHeight});
    StandAcross(panel->Find(path), 0);
  }

  MoveAcross(achievements, -(0.625f * width + 0.5f * gap + gap / 6));
  MoveAcross(statistics, 0.125f * width);
  MoveAcross(options, -(0.375f * width + 0.5f * gap - gap / 6));
  MoveAcross(next, -0.25f * width);
  // Takes back the shift of the stand above it, so the cap stays where it was.
  MoveAcross(statistics->Find("Button_Stats/Button_Cap"), -0.125f * width);

  const auto acrossOf = [](const Ref<SceneObject>& stand) { return stand->LocalPosition().x; };
  // The fillers are placed last because they go by the new places of the stands. 0.625 widths is
  // half of a widened button.
  StandAcross(panel->Find("BtnGapFillL1"), acrossOf(achievements) + 0.625f * width + 1.333f * gap);
  StandAcross(panel->Find("BtnGapFillL2"), acrossOf(next) + gap);
  StandAcross(panel->Find("BtnGapFillR1"), acrossOf(statistics) + 0.125f * width - gap);
}

void LandingScreen::OpenLandingUI() {
  // Waits a frame before it opens the tab bar, so the rest of this method doesn't wait for it.
  Start(PreLoginTabBarYield());
  Log::Info(" ~~~~~~~~~~~~OPENING LANDING UI");
  if (Menu<ShowcaseLaunch>()->showcaseHandler) Destroy(Menu<ShowcaseLaunch>()->showcaseHandler->object);
  Menu<ScreenRequests>()->EnableUIListener(true);
  AudioHandler::PlayBGM(AudioHandler::aBGMusic);
  Menu<ScreenRequests>()->RequestUI("LandingUI");
  GameFlow::SetGameMode(GameMode::Menu);
  Menu<TutorialLink>()->tutorialHandler->CheckActivation();
  for (const Ref<TutorialDisable>& cover : FindAll<TutorialDisable>()) cover->CheckStatus();
  // Lifts a cover that a caller has left up, which is why OpenLandingUIFade has no FadeIn of its
  // own.
  if (Menu<Fades>()->GetFadedOut()) Menu<Fades>()->FadeIn();
  Start(DisplayPatchNotes());
}

Routine LandingScreen::OpenLandingUIFade() {
  co_await Menu<Fades>()->CoverScreen();
  OpenLandingUI();
}

Routine LandingScreen::PreLoginTabBarYield() {
  co_await NextFrame();
  Menu<TabBar>()->OpenTabBar();
}

Routine LandingScreen::DisplayPatchNotes() {
  co_await Until([] { return InterfaceFlags::spriteUIInit; });  // which switches popups off
  co_await Seconds(Menu<Fades>()->GetFadeTime());
  // These tests come after the waits, since a dialogue may have opened meanwhile. If one of them
  // ends the routine, the note isn't marked as read and gets another chance when the landing
  // screen next opens.
  if (!Menu<TutorialLink>()->tutorialHandler->IsTutorialEnded()) co_return;
  if (Menu<TabBar>()->IsDialogueActive() || Menu<LargePopup>()->IsGLPActive()) co_return;
  const auto player = Player::Instance();
  if (player->extraData.Has(NoteRead)) co_return;
  LargePopup::PatchNotesOpened();
  Log::Info(" Showing Patch Notes");
  Menu<LargePopup>()->ShowGenericLargePopup("NEW UPDATE",
                                            "The Allied range is open, with new ladders and new weapons.");
  player->extraData.Set(NoteRead, true);
  Player::Save();
}

void LandingScreen::LandingNext() {
  const Ref<Tutorial> tutorial = Menu<TutorialLink>()->tutorialHandler;
  AudioHandler::PlayUISound(AudioHandler::aUINext);
  // Up to and including Aiming, the button serves the tutorial alone. AllowStart comes first, so
  // that CheckActivation already finds the permission.
  if (tutorial->tutorialEventIndex <= TutorialIndex::Aiming) {
    TutorialFlags::AllowStart();
    tutorial->CheckActivation();
    return;
  }
  const auto player = Player::Instance();
  // Has to run before the test below, as it brings firstWeaponRecieved up to date and may take up
  // a weapon.
  FindFirstWeapon(*player);
  if (player->firstWeaponRecieved) {
    // One of the four conditions is enough. While the Allied tutorial is active and stands exactly
    // at its start point, only the received M1911 or the debug skip opens the showcase; one event
    // later the index does so by itself.
    const bool isShowcaseOpen = !tutorial->IsAlliedTutorialActive() ||
                                tutorial->tutorialEventIndex > tutorial->alliedTutorialStartPoint ||
                                player->extraData.Has("M1911Received") || tutorial->debugSkipAtStartup;
    Log::Info("{}",
              isShowcaseOpen ? " Going to the showcase now" : "Skipping showcase now for tutorial Purposes");
    if (isShowcaseOpen) {
      Start(LandingNextDelays());
    } else {
      tutorial->CheckActivation();
    }
  } else if (TutorialFlags::SHOOTTUTORIALON) {
    Log::Info("No weapon purchased and shooting tutorial needs to be started");
    tutorial->CheckActivation();
  } else {
    // Reached with no purchased weapon and no shooting tutorial to run, so the player is sent to
    // get one.
    Menu<Ways>()->LaunchDealer();
  }
}

Routine LandingScreen::LandingNextDelays() {
  co_await Menu<Fades>()->CoverScreen();
  CloseLandingUI();
  Menu<ShowcaseLaunch>()->LaunchShowcase();
}

Routine LandingScreen::ShowcaseDelay() {
  Menu<Fades>()->FadeOut();
  co_await NextFrame();
  co_await Seconds(Menu<Fades>()->GetFadeTime());
  co_await NextFrame();
  Menu<ShowcaseLaunch>()->LaunchShowcase();
}

void LandingScreen::LandingOptions() {
  AudioHandler::PlayUISound(AudioHandler::aUIButton);
  CloseLandingUI();
  Menu<ControlOptions>()->OpenOptions();
}

void LandingScreen::LandingAchievements() {
  CloseLandingUI();
  Menu<ProfileScreen>()->OpenProfile();
}

void LandingScreen::LandingStats() { Start(LandingStatsDelay()); }

Routine LandingScreen::LandingStatsDelay() {
  co_await Menu<Fades>()->CoverScreen();
  CloseLandingUI();
  AudioHandler::PlayUISound(AudioHandler::aUIButton);
  Menu<StatisticsScreen>()->OpenStatistics();
  // Gives the new screen one frame under the cover before it is shown.
  co_await NextFrame();
  Menu<Fades>()->FadeIn();
}

void LandingScreen::CheckVersionWeapons() {
  // Returns before the version is stored, so an update that arrives during the tutorial is still
  // noticed after it.
  if (!Menu<TutorialLink>()->tutorialHandler->IsTutorialEnded()) return;
  const std::string version = VersionManager::Versioning::Version().ToString();
  const bool isUpdated = version != StoredSettings::GetText("StoredCurrentVersion");
  // Stored at once, so newGuns can show on one call for each update. The next call finds equal
  // versions and hides it.
  if (isUpdated) StoredSettings::SetText("StoredCurrentVersion", version);
  newGuns->SetActive(isUpdated && ScreenLists::NEWPACKWEAPONS);
}

void LandingScreen::GetUserData() {
  // Works as a switch with serverTest as its state: one call creates the client and empties the
  // screen, the next destroys it and goes back to the options. Clearing the reference makes a
  // third call create it again.
  if (serverTest) {
    Menu<ScreenRequests>()->RequestUI("OptionsUI");
    Destroy(serverTest);
    serverTest = nullptr;
  } else {
    Menu<ScreenRequests>()->RequestUI("EmptyUI");
    serverTest = Instantiate(Resources::LoadTemplate("BR3Client/BR3ClientManager"));
  }
}

void LandingScreen::OpenUIForScene() {
  const auto screens = Menu<ScreenRequests>();
  switch (GameFlow::CURRENTGAMEMODE) {
    case GameMode::Menu:
      return OpenUIForShowcase();
    case GameMode::GunSelection:
      return screens->panelManager->BringIn("GunSelectionUI");
    case GameMode::Simulator:
      return screens->RequestUI("SimulatorUI");
    case GameMode::MapView:
      return screens->panelManager->BringIn("MapViewUI");
    case GameMode::Upgrades:
      return screens->RequestUI("SimpleUpgradesUI");
    case GameMode::Dealer:
      return screens->panelManager->BringIn("DealerUI");
    // A mode without a case leaves the screen as it is.
    default:
      return;
  }
}

void LandingScreen::OpenUIForShowcase() {
  const auto screens = Menu<ScreenRequests>();
  // Without a default, a compiler can warn when a new showcase mode isn't handled here.
  switch (GameFlow::SHOWCASEMODE) {
    case ShowcaseMode::Lobby:
      return screens->panelManager->BringIn("MenuUI");
    case ShowcaseMode::Photo:
    case ShowcaseMode::Animated:
      return screens->panelManager->BringIn("AltShowcaseUI");
    case ShowcaseMode::NoShowcase:
      screens->panelManager->BringIn("LandingUI");
      return OpenLandingUI();
    case ShowcaseMode::Simulator:
      return;
  }
}

void LandingScreen::OpenMenuUI() {
  Menu<ScreenRequests>()->RequestUI("MenuUI");
  Menu<ScreenRequests>()->ShowNewDelivery();
  CheckVersionWeapons();
}

void LandingScreen::LoadMenu() {
  const auto stage = Menu<StageLink>();
  // Must come before the next line, which uses the SceneHandler that is linked here.
  stage->LinkSceneHandler();
  stage->SceneHandler->SpawnSceneDelay("Prefab_Menu", GameMode::Menu);
  Menu<Ribbons>()->DestroyRibbon();
  OpenLandingUI();
}

// Names the methods offered as operations. LandingNextDelays and LandingStatsDelay are left out,
// as LandingNext and LandingStats start them.
OPERATIONS(LandingScreen, LandingNext, ShowcaseDelay, LandingOptions, LandingAchievements, LandingStats,
           GetUserData)
