// play_script FOLDER [WIDTH HEIGHT] < SCRIPT: plays the game off the screen as a script says, line by line,
// and writes its pictures into the folder. Without a folder it lists what a script can say.
#include <fmt/format.h>

#include <algorithm>
#include <iostream>
#include <optional>
#include <sstream>

#include "MountedItem.h"
#include "app/Shooter.h"
#include "catalogue/Catalogue.h"
#include "catalogue/FindWeapon.h"
#include "catalogue/Weapon.h"
#include "content/Content.h"
#include "device/AudioHandler.h"
#include "device/QualityHandler.h"
#include "economy/Purchases.h"
#include "engine/Log.h"
#include "engine/Loop.h"
#include "engine/input/InputSource.h"
#include "engine/object/Scenes.h"
#include "engine/object/World.h"
#include "engine/platform/Application.h"
#include "engine/platform/Device.h"
#include "engine/platform/Memory.h"
#include "engine/platform/Processors.h"
#include "engine/platform/StoredSettings.h"
#include "engine/render/Graphics.h"
#include "engine/render/Screen.h"
#include "engine/resources/Resources.h"
#include "engine/time/DateTime.h"
#include "engine/time/Time.h"
#include "game/StartupLoader.h"
#include "play_script/Hands.h"
#include "play_script/HastyPlayer.h"
#include "play_script/ManyFingers.h"
#include "play_script/Pictures.h"
#include "play_script/Reports.h"
#include "play_script/SoundRecorder.h"
#include "play_script/States.h"
#include "play_script/Ways.h"
#include "profile/Achievements.h"
#include "profile/Player.h"
#include "screens/AmmoBox.h"
#include "screens/ScreenRequests.h"
#include "screens/TabBar.h"
#include "screens/guidance/TutorialLink.h"
#include "state/PlayerSettings.h"
#include "store/DailyReward.h"

namespace {

void OfferReward(int daysAgo, int lastStage) {
  auto& data = Player::Instance()->extraData;
  data.Set("dailyRewardLastTime", DateTime::Now().AddSeconds(-daysAgo * 24.0 * 3600).Day());
  data.Set("dailyRewardLastStage", lastStage);
  Menu<DailyReward>()->CheckDailyRewards();
}

void Buy(std::string_view name) {
  const Row<Weapon> weapon = FindWeapon(name);
  if (!weapon) return Log::Error("there is no weapon {}", name);
  weapon->transactionCurrency = CurrencyType::PrizeMoney;
  Purchases::RegisterPurchase(weapon);
}

void Achieve(std::string_view name) {
  for (LocalAchievement& achievement : Achievements::Container()) {
    if (name == "all") achievement.UnlockOnPreviousDate("2024-12-24");
    if (name == achievement.shortNameOfItem) achievement.Unlock();
  }
  Achievements::SaveToPlayer();
}

// What follows a command on its line.
class Arguments {
 public:
  explicit Arguments(std::istream& line) : line_(line) {}

  template <typename T>
  std::optional<T> Further() {
    T word;
    return line_ >> word ? std::optional(word) : std::nullopt;
  }
  template <typename T>
  T Next(T otherwise = {}) {
    return Further<T>().value_or(otherwise);
  }
  Vector2 Place() {
    const auto x = Next<float>();
    return {x, Next<float>()};
  }
  Vector2 Pixel() {  // a place, or that of an object
    const std::string place = Rest();
    std::istringstream pixel(place);
    Vector2 at;
    return pixel >> at.x >> at.y ? at : Finger::PixelOf(place);
  }
  std::string Rest() {
    std::string rest;
    std::getline(line_ >> std::ws, rest);
    return rest;
  }
  std::istream& Line() { return line_; }

 private:
  std::istream& line_;
};

struct Command {
  std::string_view example, meaning;
  void (*carryOut)(Arguments words);

  std::string_view Name() const { return example.substr(0, example.find(' ')); }
};

const Command Commands[] = {
    {"player M9 G36K", "begins behind the tutorial, owns these, and holds the last one",
     [](Arguments words) { Script::BeginWith(words.Line()); }},
    {"newcomer", "begins as somebody who has never played, and keeps the name",
     [](Arguments) { Script::BeginAsNewcomer(); }},
    {"saves FOLDER", "is where the game keeps what is saved; as the first line",
     [](Arguments words) { Application::SetDataFolder(words.Rest()); }},
    {"again", "starts the game for whoever these saves belong to",
     [](Arguments) {
       Script::StartGame();
       fmt::print("  {}\n", HastyPlayer::Belongings());
     }},
    {"trouble", "starts the game after two starts that failed; nothing follows but a picture",
     [](Arguments) {
       StoredSettings::SetInt(StartupLoader::FailCount, 2);
       Scenes::Load("Startup");
       Script::Wait(1);
     }},
    {"stage 4", "is how far a player behind the tutorial goes back in it, before the next screen",
     [](Arguments words) { Menu<TutorialLink>()->tutorialHandler->tutorialEventIndex = words.Next<int>(); }},
    {"money 50000 100", "is all prize money, and all coins",
     [](Arguments words) {
       Player::PrizeMoneyOwned() = words.Next<int>();
       Player::CoinsOwned() = words.Next<int>();
       Menu<TabBar>()->UpdateTabBar();
     }},
    {"earned 3500", "is the prize money won so far, which brings offers",
     [](Arguments words) { Player::Instance()->prizeMoneyEarned = words.Next<int>(); }},
    {"experience 4000", "is what purchases have earned, to be added after the next run",
     [](Arguments words) { StoredSettings::SetInt("PendingExperience", words.Next<int>()); }},
    {"achieve Alarming", "is earned now; \"achieve all\" has been done before",
     [](Arguments words) { Achieve(words.Rest()); }},
    {"lefthanded", "is how the player holds weapons from now on",
     [](Arguments) { PlayerSettings::RIGHTHANDED.Choose(false); }},
    {"tilt 0 -1 0", "is what a motion sensor reports, by which the player aims from now on",
     [](Arguments words) {
       Device::hasMotionSensor = true;
       PlayerSettings::TILTCONTROL.Choose(true);
       const Vector2 across = words.Place();
       InputSource::Acceleration({across, words.Next<float>()});
     }},
    {"untaught alleyTutorialPlayed", "has a lesson that is given once still to come",
     [](Arguments words) { Player::Instance()->extraData.Remove(words.Rest()); }},

    {"event 1 5 0", "goes to an event: pack, ladder and place in it",
     [](Arguments words) {
       const int pack = words.Next<int>(), ladder = words.Next<int>();
       Script::GoToEvent(pack, ladder, words.Next<int>());
     }},
    {"daily 1 B1_3", "goes to a mechanism of the fairground: pack and name",
     [](Arguments words) {
       const int pack = words.Next<int>();
       Script::GoToFairground(pack, words.Rest());
     }},
    {"start", "begins the countdown there",
     [](Arguments) {
       Script::Tap("RangeUI/StartButton");
       Script::Wait(1.5f);
     }},
    {"screen RangeUI-Started", "brings a screen in",
     [](Arguments words) { Menu<ScreenRequests>()->RequestUI(words.Rest()); }},
    {"call RefillAmmoBox", "does what the menu driver has under that name",
     [](Arguments words) { MenuDriver::present->Invoke(words.Rest(), 0); }},
    {"buy P90", "for prize money", [](Arguments words) { Buy(words.Rest()); }},
    {"spend 3", "rounds of the ammunition box",
     [](Arguments words) { Menu<AmmoBox>()->RemoveAmmoBoxCount(words.Next<int>()); }},
    {"reward 3 2", "offers the daily reward, so many days after that of the second day was collected",
     [](Arguments words) {
       const int daysAgo = words.Next<int>();
       OfferReward(daysAgo, words.Next<int>());
     }},

    {"wait 2.5", "seconds", [](Arguments words) { Script::Wait(words.Next<float>()); }},
    {"later 30", "so many minutes on the calendar",
     [](Arguments words) { Time::calendar += 60 * words.Next<double>(); }},
    {"desk", "from now on the mouse taps and drags, and no finger; best as the first line",
     [](Arguments) { Script::TakeMouse(); }},
    {"tap RangeUI/StartButton", "what shows there; or a pixel from the bottom left, \"tap 640 360\"",
     [](Arguments words) { Script::Tap(words.Pixel()); }},
    {"press RangeUI/StartButton", "as a tap does, but nobody lets go before \"lift\"",
     [](Arguments words) {
       Script::finger.Press(words.Pixel());
       Script::Wait(0.1f);
     }},
    {"lift", "ends that",
     [](Arguments) {
       Script::finger.Lift();
       Script::Wait(0.1f);
     }},
    {"move 300 250 0.5", "takes what is pressed to that pixel, in so many seconds",
     [](Arguments words) {
       const Vector2 to = words.Place();
       Script::Move(to, words.Next(0.2f));
     }},
    {"finger 1", "does what follows, beside those that are down; 0 is the first one",
     [](Arguments words) { Script::TakeFinger(words.Next<int>()); }},
    {"focus lost", "as by a phone call; \"focus back\" ends it",
     [](Arguments words) {
       const bool isLost = words.Rest() == "lost";
       if (isLost) InputSource::LetGo();
       World::TellFocus(!isLost);
     }},
    {"both Resume Leave", "are tapped by two fingers at the same time",
     [](Arguments words) {
       for (int number = 1; const auto path = words.Further<std::string>(); ++number) Finger(number).Tap(*path);
       Script::Wait(0.1f);
     }},
    {"click PAY CASH", "taps these words, and waits for what comes of it",
     [](Arguments words) { Script::Click(words.Rest()); }},
    {"drag 200 200 300 250 0.5", "from pixel to pixel, in so many seconds",
     [](Arguments words) {
       const Vector2 from = words.Place(), to = words.Place();
       Script::Drag(from, to, words.Next(0.2f));
     }},
    {"handle C_Slide 120 0 0.5", "drags that part of the weapon in the simulator; 0 0 holds it",
     [](Arguments words) {
       const auto part = words.Next<std::string>();
       const Vector2 way = words.Place();
       Script::Handle(part, way, words.Next(0.2f));
     }},
    {"hold C_Slide 120 0 0.5", "does so, but nobody lets go before \"lift\"",
     [](Arguments words) {
       const auto part = words.Next<std::string>();
       const Vector2 way = words.Place();
       Script::Hold(part, way, words.Next(0.2f));
     }},
    {"mount M203 1", "puts an item on the weapon in the simulator, at the next place but one that takes it",
     [](Arguments words) {
       const auto item = words.Next<std::string>();
       const auto places = MountedItem::PlacesFor(item);
       const auto place = words.Next<size_t>();
       place < places.size() ? places[place].PutOn() : fmt::print("  it has no place there\n");
     }},
    {"mouse 30 -4 0.2", "moves the mouse while it aims, in so many seconds",
     [](Arguments words) {
       const Vector2 way = words.Place();
       Script::MoveMouse(way, words.Next(0.1f));
     }},
    {"button 0 down", "of the mouse; \"button 0 up\" lets it go",
     [](Arguments words) {
       const int button = words.Next<int>();
       InputSource::MouseButton(button, words.Rest() == "down");
     }},
    {"key r", "presses a key and lets it go; \"key left_shift down\" holds one",
     [](Arguments words) {
       auto key = words.Next<std::string>();
       const auto state = words.Rest();
       std::ranges::replace(key, '_', ' ');
       if (state != "up") InputSource::Key(key, true);
       Loop::Frame(Script::FrameLength);
       if (state != "down") InputSource::Key(key, false);
     }},
    {"type KXVRTON", "what the keys write", [](Arguments words) { InputSource::Text(words.Rest()); }},

    {"aim", "turns the view onto the nearest target that is up; \"aim Head\" onto that part of it",
     [](Arguments words) { Script::Aim(words.Rest()); }},
    {"fight 20", "shoots at all that comes for so many seconds, with mouse and keys",
     [](Arguments words) { Shooter({.leavesAfter = words.Next<float>()}).Play(); }},
    {"thumbs 20", "does so on a touch screen",
     [](Arguments words) { Shooter({.hasTouchScreen = true, .leavesAfter = words.Next<float>()}).Play(); }},
    {"hurry 7 60",
     "taps whatever is there for so many seconds, and the back key; the first number decides what",
     [](Arguments words) {
       const auto seed = words.Next<unsigned>();
       HastyPlayer(seed, Script::finger).Play(words.Next<float>());
     }},
    {"fingers 7 60", "has three of them press, drag and tap whatever is there at once, for so many seconds",
     [](Arguments words) {
       const auto seed = words.Next<unsigned>();
       ManyFingers(seed).Play(words.Next<float>());
     }},
    {"tour NAME 60", "goes on for so many seconds as the game leads, with a picture of every new page",
     [](Arguments words) {
       const auto name = words.Next<std::string>();
       Script::Tour(name, words.Next<double>());
     }},

    {"picture NAME", "of what is seen", [](Arguments words) { Script::TakePicture(words.Rest()); }},
    {"close NAME 2 30 10 1",
     "is a picture of what was aimed at, from so many metres, degrees aside and above, at that height",
     [](Arguments words) {
       const auto name = words.Next<std::string>();
       const Vector2 place = words.Place();
       const float above = words.Next(8.0f);
       Script::TakePictureFromNear(name, {place.x, place.y, above, words.Further<float>()});
     }},
    {"states NAME", "is a picture of each kind of button there in all its states",
     [](Arguments words) { Script::PictureStates(words.Rest()); }},
    {"faults", "tells what is cut off there, or lies on something else",
     [](Arguments) { Script::PrintFaults(); }},
    {"read", "tells what is written there, and what a tap on it reaches", [](Arguments) { Script::Read(); }},
    {"state", "tells how things stand, in figures", [](Arguments) { Script::PrintState(); }},
    {"record NAME", "writes all that is heard from now on to NAME.wav",
     [](Arguments words) {
       AudioHandler::aBGMusic->Samples();  // time flies here, and music takes a second to be made
       SoundRecorder::Begin(Script::folder / (words.Rest() + ".wav"));
     }},
    {"cut", "ends the recording", [](Arguments) { SoundRecorder::End(); }},
    {"hear Audio/Buzzer", "plays a sound as the interface does",
     [](Arguments words) { AudioHandler::PlayUISound(Resources::Load<Sound>(words.Rest())); }},
    {"quality 2", "is how well the game draws from now on: 1 low, 2 medium, 3 high",
     [](Arguments words) {
       PlayerSettings::RENDERQUALITY.Choose(words.Next(3));
       QualityHandler::UpdateDrawing();
     }},
    {"time", "tells what a frame takes", [](Arguments) { Script::PrintFrameTime(); }},
    {"memory", "tells what the program has taken for itself", [](Arguments) { Script::PrintMemory(); }},
    {"watch", "tells from now on which frames take long, and what programs are made in view",
     [](Arguments) { Script::Watch(); }},
};

void Do(const std::string& line) {
  std::istringstream words(line);
  std::string what;
  if (!(words >> what) || what.front() == '#') return;
  const auto* const command = std::ranges::find(Commands, what, &Command::Name);
  if (command == std::end(Commands)) return fmt::print("  nobody knows what \"{}\" means\n", line);
  try {
    command->carryOut(Arguments(words));
  } catch (const std::exception& error) {
    fmt::print("  {}\n", error.what());
  }
  Loop::Frame(Script::FrameLength);
}

}  // namespace

int main(int count, const char* const* arguments) {
  if (count != 2 && count != 4) {
    fmt::print("play_script FOLDER [WIDTH HEIGHT] < SCRIPT, in which a line is one of these:\n");
    for (const Command& command : Commands) fmt::print("  {:30}{}\n", command.example, command.meaning);
    return EXIT_FAILURE;
  }
  Script::folder = arguments[1];
  std::filesystem::create_directories(Script::folder);
  if (count == 4) {
    Screen::width = std::stoi(arguments[2]);
    Screen::height = std::stoi(arguments[3]);
  }
  Memory::GiveBackWhatIsLarge();
  Graphics::OpenOffScreen();
  Graphics::rests = true;
  SoundRecorder::PlugIn();
  BuildCatalogue();
  Content::Register();
  for (std::string line; std::getline(std::cin, line);) {
    fmt::print("{}\n", line);
    std::fflush(stdout);
    Do(line);
  }
  SoundRecorder::End();
  World::Clear();
  SoundOutput::Close();
  Graphics::Close();
  Processors::End();
}
