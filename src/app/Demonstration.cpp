#include "app/Demonstration.h"

#include <fmt/format.h>

#include <set>

#include "catalogue/Weapon.h"
#include "catalogue/WeaponTables.h"
#include "content/places/Gallery.h"
#include "engine/Loop.h"
#include "engine/input/InputSource.h"
#include "engine/object/Scenes.h"
#include "engine/object/World.h"
#include "engine/platform/Application.h"
#include "engine/render/Graphics.h"
#include "engine/render/Texture.h"
#include "engine/time/DateTime.h"
#include "engine/time/Time.h"
#include "menu/Fades.h"
#include "menu/TabBar.h"
#include "menu/TutorialLink.h"
#include "profile/Player.h"
#include "profile/StorageManager.h"
#include "range/RangeState.h"
#include "simulator/SimManager.h"
#include "simulator/SimWeaponManager.h"
#include "state/GameFlow.h"
#include "tutorials/TutorialHandler.h"

namespace {

constexpr double FrameLength = 1.0 / 60;  // of a clock that runs as fast as the frames are done

// Not just a colour or two.
bool ShowsSomething(const Texture& picture) {
  const std::vector<std::uint8_t>& bytes = picture.Pixels();
  std::set<std::array<std::uint8_t, 3>> colours;
  for (size_t i = 0; i + 3 < bytes.size(); i += 4) colours.insert({bytes[i], bytes[i + 1], bytes[i + 2]});
  return colours.size() > 5;
}

// A screen or popup that stands in its place.
bool IsUp(std::string_view path) {
  const Ref<SceneObject> object = Find(path);
  const Ref<Panel> panel = object ? object->Get<Panel>() : nullptr;
  return panel && panel->IsIn() && !panel->IsMoving();
}

}  // namespace

bool Demonstration::Play() {
  ShowAllWeapons();
  MeetANewPlayer();
  if (failures_ == 0) VisitTheScreens();
  if (failures_ == 0) HandleAWeapon();
  if (failures_ == 0) GoToTheRange();
  if (failures_ == 0) LeaveTheGame();
  fmt::print("{} in {:.1f} seconds of play.\n",
             failures_ == 0 ? "Everything happened" : "Not everything happened", Time::real);
  return failures_ == 0;
}

void Demonstration::ShowAllWeapons() {
  std::vector<std::string> names;
  for (const Row<Weapon>& weapon : WeaponTables::WEAPONS) {
    if (!weapon->isAlternate) names.push_back(weapon->shortNameOfItem);
  }
  Write(Gallery::Picture(names), "weapons");
}

void Demonstration::MeetANewPlayer() {
  constexpr const char* popup = "Pop-Ups/LoginViaEmailUsername";
  Await("the game starts", [] { return Scenes::Present() == "Menu" && !GameFlow::isLoading; }, 20);
  Await("a new player is asked for a name", [] { return IsUp(popup); });
  if (failures_ > 0) return;
  InputSource::Text("Robin");
  WritePicture("name");
  Tap("LoginViaEmailUsername/Button_Next");
  Await("the tab bar greets the player",
        [] { return Menu<TabBar>()->tabUsername->Text().ends_with("Robin") && !IsUp(popup); });
  Await("the player is kept on disk", [] { return StorageManager::FileExists(Player::PLAYER_FILE_NAME); });
  Wait(0.5f);
  WritePicture("landing");
}

void Demonstration::VisitTheScreens() {
  const struct {
    const char *button, *screen, *picture;
  } visits[] = {
      {"BtnStandOpt/Button_Options", "OptionsUI", "options"},
      {"BtnStandAch/Button_Achievements", "ProfileUI", "profile"},
      {"BtnStandSta/Button_Stats", "StatisticsUI", "statistics"},
  };
  for (const auto& [button, screen, picture] : visits) {
    Tap(button);
    Await(fmt::format("a tap leads to the {}", picture),
          [&] { return IsUp(screen) && !Menu<Fades>()->GetFadedOut(); });
    Wait(0.5f);
    WritePicture(picture);
    Press("escape");
    Await("the back key leads back", [] { return IsUp("LandingUI") && !Menu<Fades>()->GetFadedOut(); });
    Wait(0.5f);
  }
}

// After the first lessons, which come with a pistol.
void Demonstration::HandleAWeapon() {
  const auto lessons = Menu<TutorialLink>()->GetTutorialHandler();
  lessons->debugSkipAtStartup = true;
  lessons->Init();
  Player::Instance()->extraData.Set("AndroidPatch14Read", true);  // the note of the last update
  Player::Instance()->extraData.Set("dailyRewardLastTime", DateTime::Now());
  Menu<TutorialLink>()->GameLoadedFromSave();

  Tap("BtnStandNxt/Button_Next");
  Await("the player's weapon hangs in the showcase",
        [] { return IsUp("MenuUI") && FindTagged("LocalControl") && !Menu<Fades>()->GetFadedOut(); });
  Wait(1);
  WritePicture("showcase");
  Tap("BtnStandAch/Button_Achievements");
  Await("a tap leads to the simulator", [] { return IsUp("SimulatorUI") && !Menu<Fades>()->GetFadedOut(); });
  Wait(1);
  if (failures_ > 0) return;

  const auto weapon = FindTagged("LocalControl")->Get<SimWeaponManager>();
  const auto pixelOf = [](Vector3 place) { return Vector2(SimManager::simCamera->WorldToScreen(place)); };
  const Vector3 slide = Find("C_Slide")->Position();
  finger_.Press(pixelOf(slide));
  finger_.MoveTo(pixelOf(slide + Forward * 0.8f), 24);
  Await("the slide follows the finger",
        [&] { return weapon->slideClass.position == SlidePosition::Extended; });
  WritePicture("slide");
  finger_.Lift();
  Await("it springs home with a round",
        [&] { return weapon->receiverProperties.chamberState == ChamberState::Loaded; });
  Wait(0.3f);
  finger_.Press(pixelOf(Find("C_Trigger")->Position()));
  Await("the weapon fires", [&] { return weapon->shotsFired == 1; });
  WritePicture("shot");
  finger_.Lift();
  Wait(1);
  for (const char* const screen : {"MenuUI", "LandingUI"}) {
    Press("escape");
    Await("the back key leads back", [&] { return IsUp(screen) && !Menu<Fades>()->GetFadedOut(); });
    Wait(0.5f);
  }
}

void Demonstration::GoToTheRange() {
  Graphics::rests = true;  // between pictures
  for (const char* const notice :
       {"firstAlleyMapped", "firstWeaponTypeMapped", "firstCompTaunt", "secondCompTaunt"}) {
    Player::Instance()->extraData.Set(notice, true);
  }
  Tap("LandingPanel/BtnStandNxt/Button_Next");
  Await("the weapon hangs there again", [] { return IsUp("MenuUI") && !Menu<Fades>()->GetFadedOut(); });
  Wait(1);
  Tap("ShowcasePanel/BtnStandNxt/Button_Next");
  Await("the event map opens", [] { return Find("MapViewPrefab(Clone)") && !Menu<Fades>()->GetFadedOut(); });
  Wait(1);
  if (failures_ > 0) return;
  Tap("SpeechPopup/SPP_SpeechPoint/SPP_Align/SPP_BlueText");  // news of the day
  Wait(1);
  for (const char* const choice : {"MapTab_Range_Default(Clone)", "MapIcon-Ladder-Pistol(Clone)"}) {
    Tap(choice);
    Wait(1);
  }
  WritePicture("map");
  Tap("MapView_Event/Event_Range");
  Await("an event is laid out", [] { return IsUp("RangeUI") && Range() && !Menu<Fades>()->GetFadedOut(); });
  if (failures_ > 0) return;
  Wait(1);
  Tap("RangeUI/StartButton");
  Await("it begins after the countdown", [] { return Range()->run.rangeIsActive; });
  Await("a target rises", [] { return !Range()->layout.liveTargets.empty(); });
  Wait(0.5f);
  WritePicture("range");
  Press("escape");
  Await("the back key pauses it", [] { return IsUp("RangeUI-PauseMenu"); });
  Tap("RangeUI-PauseMenu/Leave");
  Await("and the player may leave",
        [] { return Find("MapViewPrefab(Clone)") && !Menu<Fades>()->GetFadedOut(); });
  for (const char* const screen : {"MenuUI", "LandingUI"}) {
    Wait(0.5f);
    Press("escape");
    Await("the back key leads back", [&] { return IsUp(screen) && !Menu<Fades>()->GetFadedOut(); });
  }
  Wait(0.5f);
  Graphics::rests = false;
}

void Demonstration::LeaveTheGame() {
  Press("escape");
  Await("the game asks before it ends", [] { return IsUp("Pop-Ups/DialoguePopup"); });
  Wait(0.5f);
  WritePicture("leaving");
  if (failures_ > 0) return;
  Tap("DialoguePopup/ScreenBottomAlign/DPW_2BTN_Right");
  Await("and ends", [] { return Application::isQuitting; });
}

void Demonstration::Await(std::string_view what, const std::function<bool()>& happened, float atMost) {
  const float end = Time::real + atMost;
  while (!happened() && Time::real < end) Loop::Frame(FrameLength);
  Report(what, happened());
}

void Demonstration::Wait(float seconds) {
  const float end = Time::real + seconds;
  while (Time::real < end) Loop::Frame(FrameLength);
}

void Demonstration::Tap(std::string_view path) {
  finger_.Tap(path);
  while (finger_.IsBusy()) Loop::Frame(FrameLength);
}

void Demonstration::Press(std::string_view key) {
  for (const bool isDown : {true, false}) {
    InputSource::Key(key, isDown);
    Loop::Frame(FrameLength);
  }
}

void Demonstration::Report(std::string_view what, bool happened) {
  fmt::print("  {:4} {}\n", happened ? "yes" : "NO", what);
  std::fflush(stdout);
  if (!happened) ++failures_;
}

void Demonstration::WritePicture(std::string_view name) {
  const bool rested = std::exchange(Graphics::rests, false);
  Loop::Frame(FrameLength);
  Graphics::rests = rested;
  Write(Graphics::Picture(), name);
}

void Demonstration::Write(const Shared<Texture>& picture, std::string_view name) {
  const std::filesystem::path file = pictures_ / fmt::format("{}.png", name);
  std::filesystem::create_directories(pictures_);
  if (picture) picture->WritePng(file);
  Report(fmt::format("{} shows something", file.string()), picture && ShowsSomething(*picture));
}
