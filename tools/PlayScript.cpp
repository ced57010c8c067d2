// play_script PICTURES-FOLDER [WIDTH HEIGHT] < SCRIPT: plays the game off the screen as a script says, line
// by line, and writes pictures. A player behind the tutorial begins with the named weapon.
//   player M9 G36K        owns these, and holds the last one
//   newcomer              begins as somebody who has never played, and keeps the name
//   saves FOLDER          is where the game keeps what is saved; as the first line
//   again                 starts the game for whoever these saves belong to
//   trouble               starts the game after two starts that failed; nothing follows but a picture
//   stage 4               is how far a player behind the tutorial goes back in it, before the next screen
//   money 50000 100       prize money and coins
//   earned 3500           is the prize money won so far, which brings offers
//   experience 4000       is what purchases have earned, to be added after the next run
//   achieve Alarming      is earned now; "achieve all" has been done before
//   lefthanded            is how the player holds weapons from now on
//   tilt 0 -1 0           is what a motion sensor reports, by which the player aims from now on
//   event 1 5 0           goes to an event: pack, ladder and place in it; "start" begins its countdown
//   daily 1 B1_3          goes to a mechanism of the fairground: pack and name
//   wait 2.5              seconds
//   tap RangeUI/StartButton, tap 640 360      what shows there, or a pixel from the bottom left
//   click PAY CASH        taps these words, and waits for what comes of it
//   tour NAME 60          goes on for so many seconds as the game leads, with a picture of every new page
//   untaught alleyTutorialPlayed              has a lesson that is given once still to come
//   drag 200 200 300 250 0.5                  in so many seconds
//   handle C_Slide 120 0 0.5                  drags that part of the weapon in the simulator; 0 0 holds it
//   desk                  from now on the mouse taps and drags, and no finger; best as the first line
//   mouse 30 -4 0.2       moves the mouse while it aims
//   button 0 down, key r  mouse buttons and keys; a key is pressed and released, "key space down" holds it
//   key left_shift down   is one whose name has two words
//   type KXVRTON          what the keys write
//   aim, aim Head         turns the view onto the nearest target that is up, or onto that part of it
//   close NAME 2 30 10 1  is a picture of it from so many metres, degrees aside and above, at that height
//   fight 20              shoots at all that comes for so many seconds, with mouse and keys
//   thumbs 20             does so on a touch screen
//   hurry 7 60            plays for so many seconds as somebody who taps whatever is there, often twice, and
//                         presses the back key in between; the first number decides what
//   screen RangeUI-Started                    brings a screen in
//   call RefillAmmoBox    an operation of the menu driver
//   buy P90               for prize money
//   spend 3               rounds of the ammunition box
//   later 30              so many minutes on the calendar
//   reward 3 2            offers the daily reward, so many days after that of the second day was collected
//   picture NAME, state   what is seen, and a line of figures
//   read                  what is written there, and what a tap on it reaches
//   record NAME, cut      writes all that is heard in between to NAME.wav
//   hear Audio/Buzzer     plays a sound as the interface does
//   quality 2             how well the game draws from now on: 1 low, 2 medium, 3 high
//   time                  what a frame takes
//   memory                what the program has taken for itself
//   watch                 tells from now on which frames take long, and what programs are made in view
#include <epoxy/gl.h>
#include <fmt/format.h>

#include <algorithm>
#include <chrono>
#include <ctime>
#include <filesystem>
#include <fstream>
#include <iostream>
#include <iterator>
#include <map>
#include <sstream>
#include <thread>

#include "HastyPlayer.h"
#include "SoundRecorder.h"
#include "app/Shooter.h"
#include "app/Veteran.h"
#include "catalogue/Catalogue.h"
#include "catalogue/FindWeapon.h"
#include "catalogue/LadderEvent.h"
#include "catalogue/LadderEvents.h"
#include "catalogue/Ladders.h"
#include "catalogue/Weapon.h"
#include "content/Content.h"
#include "device/AudioHandler.h"
#include "device/QualityHandler.h"
#include "economy/Purchases.h"
#include "engine/Log.h"
#include "engine/Loop.h"
#include "engine/input/Finger.h"
#include "engine/input/InputSource.h"
#include "engine/object/EnumeratorName.h"
#include "engine/object/Scenes.h"
#include "engine/object/World.h"
#include "engine/physics/BoxCollider.h"
#include "engine/platform/Application.h"
#include "engine/platform/Device.h"
#include "engine/platform/Memory.h"
#include "engine/platform/Processors.h"
#include "engine/platform/StoredSettings.h"
#include "engine/render/Camera.h"
#include "engine/render/Graphics.h"
#include "engine/render/Screen.h"
#include "engine/render/Texture.h"
#include "engine/resources/Resources.h"
#include "engine/time/DateTime.h"
#include "engine/time/Time.h"
#include "events/MapView.h"
#include "events/RangeLaunch.h"
#include "events/TournamentPopup.h"
#include "game/StartupLoader.h"
#include "profile/Achievements.h"
#include "profile/Player.h"
#include "range/RangeState.h"
#include "range/targets/RoundPart.h"
#include "range/targets/SideshowTargetHandler.h"
#include "range/targets/TargetHandler.h"
#include "screens/AmmoBox.h"
#include "screens/Fades.h"
#include "screens/ScreenRequests.h"
#include "screens/TabBar.h"
#include "screens/TutorialLink.h"
#include "simulator/RangeGunState.h"
#include "simulator/SimWeaponManager.h"
#include "state/BrassmoorEnums.h"
#include "state/GameFlow.h"
#include "state/PlayerSettings.h"
#include "state/RangeRunState.h"
#include "store/DailyReward.h"
#include "support/Onlooker.h"
#include "support/Person.h"

namespace {

constexpr double FrameLength = 1.0 / 60;

std::filesystem::path pictures;

void Frames(float seconds) {
  for (float passed = 0; passed < seconds; passed += FrameLength) Loop::Frame(FrameLength);
}

Finger finger;
bool isAtDesk = false;

void AwaitFinger() {
  while (finger.IsBusy()) Loop::Frame(FrameLength);
}

// A pixel, or an object by its path.
void Tap(const auto& place) {
  finger.Tap(place);
  AwaitFinger();
}

void StartGame() {
  Scenes::Load(Content::FirstScene);
  while (Scenes::Present() != "Menu" || GameFlow::isLoading) Loop::Frame(FrameLength);
  Frames(1);
}

void BeginAsNewcomer() {
  StartGame();
  Tap("LoginViaEmailUsername/Button_Next");  // the player keeps the name
  Frames(1);
}

void BeginWith(std::istream& weapons) {
  BeginAsNewcomer();
  Veteran::Begin({std::istream_iterator<std::string>(weapons), {}});
  Frames(1);
}

void Click(const std::string& words) {
  const Page page = Page::Now();
  const Words* const found = page.Find(words, true);
  if (!found) return fmt::print("  no \"{}\" can be tapped\n", words);
  Tap(found->pixel);
  Frames(1.5f);
}

// As the event map does.
void GoToEvent(Row<Ladder> ladder, Row<LadderEvent> event, int place) {
  GameFlow::SelectEvent(ladder, event);
  event->eventListIndex = static_cast<float>(place);
  MapView::CalculateAmmoRequirement(place, ladder);
  int& progress = Player::LadderProgress()[ladder->ladderPack][ladder->ladderNumber];
  progress = std::max(progress, place);  // the events before it have been passed
  if (MapView::isCompetitionRange()) {
    Fades::FadeForTournament();
    Menu<TournamentPopup>()->ShowTournamentPopup();
  }
  Menu<Fades>()->FadeOut();
  Frames(0.5f);
  Menu<RangeLaunch>()->Invoke("LoadRangeButton", 0);  // within a frame, as a tap would
  Frames(2);
}

// A day has one event of each list.
void GoToFairground(int pack, const std::string& name) {
  const Row<Ladder> ladder = pack == 2 ? Ladders::ladder_Allied_Daily : Ladders::ladder_Default_Daily;
  const auto& lists = LadderEvents::defaultEvents_Daily;
  for (int place = 0; place < lists.Length(); ++place) {
    const auto event = std::ranges::find_if(
        lists[place], [&](const auto& each) { return each->eventRange.ends_with(name); });
    if (event != lists[place].end()) return GoToEvent(ladder, *event, place);
  }
  fmt::print("  there is no {}\n", name);
}

// What can be shot at now, by the point to aim at.
std::vector<Ref<SceneObject>> TargetsThatAreUp() {
  const RangeLayout& layout = Range()->layout;
  std::vector<Ref<SceneObject>> up;
  for (const auto& target : layout.liveTargets) {
    if (!target || !target->isReady) continue;
    const auto body = target->object->Find("TargetStrut/Target");
    up.push_back(body ? body : target->object);
  }
  for (const auto& target : layout.sideshowLiveTargets) {
    if (target && target->GetReadiness()) up.push_back(target->object);
  }
  return up;
}

Ref<SceneObject> aimedAt;

// The nearest of them, in the middle of the picture.
void Aim(const std::string& part) {
  const auto eye = Camera::Main();
  const std::vector<Ref<SceneObject>> targets = TargetsThatAreUp();
  if (targets.empty()) return fmt::print("  no target is up\n");
  const auto nearest = *std::ranges::min_element(targets, {}, [&](const auto& target) {
    return glm::distance(target->Position(), eye->object->Position());
  });
  aimedAt = nearest;
  const auto box = (part.empty() ? nearest : nearest->Find(part))->Get<BoxCollider>();
  for (int i = 0; i < 60; ++i) {
    const Vector3 mark = box ? box->object->ToWorld(box->Centre()) : nearest->Position();
    const Vector3 way = eye->object->ToLocal(mark);
    const Vector2 off{glm::degrees(std::atan2(way.x, way.z)), glm::degrees(std::atan2(way.y, way.z))};
    if (glm::length(off) < 0.05f) break;
    InputSource::MouseMovedBy(off * 5.0f);
    Loop::Frame(FrameLength);
  }
}

bool rests = true;  // until a picture is wanted

void Watch() {
  Graphics::rests = rests = false;
  Onlooker::Begin()->tells = true;
}

double ProcessorTime() { return 1000.0 * static_cast<double>(std::clock()) / CLOCKS_PER_SEC; }

// Pictures that the game still paints in the meantime would count too.
void AwaitQuiet() {
  constexpr std::chrono::milliseconds Moment(200);
  double before = 0;
  do {
    before = ProcessorTime();
    std::this_thread::sleep_for(Moment);
  } while (ProcessorTime() - before > 2);
}

// The middle one of many, since others may use the machine too.
void PrintFrameTime() {
  Graphics::rests = false;
  AwaitQuiet();
  std::vector<double> frames(40);
  const double begin = ProcessorTime();
  for (double& frame : frames) {
    Graphics::drawsAnyway = 1;
    const auto start = std::chrono::steady_clock::now();
    Loop::Frame(FrameLength);
    glFinish();
    const std::chrono::duration<double, std::milli> taken = std::chrono::steady_clock::now() - start;
    frame = taken.count();
  }
  const double all = (ProcessorTime() - begin) / static_cast<double>(frames.size());
  Graphics::rests = rests;
  const auto middle = frames.begin() + static_cast<std::ptrdiff_t>(frames.size() / 2);
  std::ranges::nth_element(frames, middle);
  fmt::print("  a frame takes {:.1f} ms, and {:.0f} ms of all processors together\n", *middle, all);
}

void PrintMemory() {
  std::ifstream facts("/proc/self/smaps_rollup");
  for (std::string line; std::getline(facts, line);) {
    if (!line.starts_with("Private_Dirty:")) continue;
    fmt::print("  {} MB\n", std::stoi(line.substr(line.find(':') + 1)) / 1024);
  }
}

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

void Read() {
  for (const auto& [text, pixel, control] : Page::Now()) {
    fmt::print("  {:.0f} {:.0f}  {}{}\n", pixel.x, pixel.y, text, control ? " - " + control->Describe() : "");
  }
}

void PrintWeapon(const SimWeaponManager& weapon) {
  fmt::print("- {} in the magazine, chamber {}, slide {}, hammer {}, {}{}{}", weapon.GetAmmo(),
             EnumeratorName(weapon.receiverProperties.chamberState),
             EnumeratorName(weapon.slideClass.position), EnumeratorName(weapon.hammerClass.hammerState),
             EnumeratorName(weapon.receiverProperties.fireMode),
             weapon.safetyProperties.safetyEngaged ? ", safe" : "",
             weapon.slideClass.releaseEngaged ? ", held open" : "");
}

void PrintState() {
  const auto range = Range();
  fmt::print("  {:.2f} s, {}, ", Time::now, NameOf(GameFlow::CURRENTGAMEMODE));
  for (const auto& screen : MenuDriver::present->object->Children()) {
    if (screen->IsActive() && screen->Get<Panel>()) fmt::print("{} ", screen->Name());
  }
  if (range) {
    fmt::print(
        "- active {}, progress {}/{}, score {}, shots {}, hits {}, down {}, missed {}, rounds {}, "
        "perfect reloads {}/{}",
        range->run.rangeIsActive, range->run.currentProgress, range->layout.currentRangeSequence.size(),
        range->run.runningScore, range->run.totalShotsFired, range->run.shotsOnActiveTargetFired,
        RangeRunState::counters.RANGETARGETSHIT, range->run.targetsMissed, RangeGunState::ammo,
        range->run.perfectReloads, range->run.totalReloads);
  }
  if (const auto control = FindTagged("LocalControl")) PrintWeapon(*control->Get<SimWeaponManager>());
  fmt::print(", tokens {}, money {}, coins {}, experience {}\n", Player::AmmunitionTokens(),
             Player::PrizeMoneyOwned(), Player::CoinsOwned(), Player::Instance()->Score());
}

void Drag(Vector2 from, Vector2 to, float seconds) {
  finger.Drag(from, to, std::max(1, static_cast<int>(std::lround(seconds * 60))));
  AwaitFinger();
}

// The nearest place to the middle of a part at which a finger meets it and nothing before it.
std::optional<Vector2> PlaceToTouch(const std::string& name) {
  constexpr float Apart = 4;  // pixels
  constexpr int Farthest = 25;
  const auto eye = Camera::Main();
  const auto control = FindTagged("LocalControl");
  std::optional<Vector2> nearest;
  if (!eye || !control) return nearest;
  for (const Ref<BoxCollider>& box : control->GetAllBelow<BoxCollider>()) {
    // What handles its touches itself has no name of its own, but rides on a part that has.
    if (box->object->Name() != name && box->object->Parent()->Name() != name) continue;
    const Vector2 middle(eye->WorldToScreen(box->object->ToWorld(box->Centre())));
    for (int x = -Farthest; x <= Farthest; ++x) {
      for (int y = -Farthest; y <= Farthest; ++y) {
        const Vector2 pixel = middle + Vector2(x, y) * Apart;
        if (nearest && glm::distance(pixel, middle) >= glm::distance(*nearest, middle)) continue;
        const auto hit = Physics::Cast(eye->ScreenRay(pixel), 200);
        if (hit && hit->collider->object == box->object) nearest = pixel;
      }
    }
  }
  return nearest;
}

void Handle(const std::string& part, Vector2 way, float seconds) {
  const auto place = PlaceToTouch(part);
  if (!place) return fmt::print("  no finger gets at {}\n", part);
  Drag(*place, *place + way, seconds);
}

void MoveMouse(Vector2 way, float seconds) {
  const auto frames = std::max(1L, std::lround(seconds * 60));
  for (int i = 0; i < frames; ++i) {
    InputSource::MouseMovedBy(way / static_cast<float>(frames));
    Loop::Frame(FrameLength);
  }
}

void TakePicture(const std::string& name) {
  Graphics::rests = false;
  Texture::allAreAwaited = true;
  Loop::Frame(FrameLength);
  if (const auto picture = Graphics::Picture()) picture->WritePng(pictures / (name + ".png"));
  Graphics::rests = rests;
}

// Goes on by itself, and takes a picture of every new page.
class Tourist final : public Person {
 public:
  explicit Tourist(std::string name) : Person(!isAtDesk), name_(std::move(name)) {}

 private:
  void Read(const Page& page) override {
    if (page.Text() == last_) return;
    last_ = page.Text();
    const std::string name = fmt::format("{}-{:03}", name_, ++number_);
    TakePicture(name);
    fmt::print("  {}: {}\n", name, last_);
  }
  void Taps(const Words& words, const Page&) override { fmt::print("  -> {}\n", words.text); }

  std::string name_, last_;
  int number_ = 0;
};

// With the player's eye, which is back in its place before the next frame.
void TakePictureFromNear(const std::string& name, float away, float aside, float above, float height) {
  const auto eye = Camera::Main();
  if (!aimedAt || !eye) return fmt::print("  nothing was aimed at\n");
  const auto figure = aimedAt->GetAbove<TargetHandler>();
  const auto whole = figure ? figure->object : aimedAt;  // which stays upright as it falls
  const Vector3 middle = whole->Position() + Up * height, place = eye->object->Position();
  const Quaternion turn = eye->object->Rotation();
  const Vector3 way = whole->Rotation() * AroundAxis(Up, aside) * AroundAxis(Right, -above) * Forward;
  const float seen = std::exchange(eye->fieldOfView, 50.0f);
  eye->object->SetPosition(middle + way * away);
  eye->object->SetRotation(LookRotation(-way));
  for (const auto& part : FindAll<RoundPart>()) part->LateFrame();
  auto others = FindAll<Camera>();
  std::erase_if(others, [&](const auto& other) { return other == eye || !other->IsEnabled(); });
  for (const auto& other : others) other->SetEnabled(false);
  Texture::allAreAwaited = true;
  Graphics::rests = false;
  Graphics::DrawFrame();
  Graphics::rests = rests;
  if (const auto picture = Graphics::Picture()) picture->WritePng(pictures / (name + ".png"));
  for (const auto& other : others) other->SetEnabled(true);
  eye->fieldOfView = seen;
  eye->object->SetPosition(place);
  eye->object->SetRotation(turn);
}

// What follows a command on its line.
class Arguments {
 public:
  explicit Arguments(std::istream& line) : line_(line) {}

  template <typename T>
  T Next(T otherwise = {}) {
    T word;
    return line_ >> word ? word : otherwise;
  }
  Vector2 Place() {
    const auto x = Next<float>();
    return {x, Next<float>()};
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

// In the order in which the head of this file lists them.
const std::map<std::string, void (*)(Arguments), std::less<>> Commands = {
    {"player", [](Arguments words) { BeginWith(words.Line()); }},
    {"newcomer", [](Arguments) { BeginAsNewcomer(); }},
    {"saves", [](Arguments words) { Application::SetDataFolder(words.Rest()); }},
    {"again",
     [](Arguments) {
       StartGame();
       fmt::print("  {}\n", HastyPlayer::Belongings());
     }},
    {"trouble",
     [](Arguments) {
       StoredSettings::SetInt(StartupLoader::FailCount, 2);
       Scenes::Load("Startup");
       Frames(1);
     }},
    {"stage",
     [](Arguments words) { Menu<TutorialLink>()->tutorialHandler->tutorialEventIndex = words.Next<int>(); }},
    {"money",
     [](Arguments words) {
       Player::PrizeMoneyOwned() = words.Next<int>();
       Player::CoinsOwned() = words.Next<int>();
       Menu<TabBar>()->UpdateTabBar();
     }},
    {"earned", [](Arguments words) { Player::Instance()->prizeMoneyEarned = words.Next<int>(); }},
    {"experience", [](Arguments words) { StoredSettings::SetInt("PendingExperience", words.Next<int>()); }},
    {"achieve", [](Arguments words) { Achieve(words.Rest()); }},
    {"lefthanded", [](Arguments) { PlayerSettings::RIGHTHANDED.Choose(false); }},
    {"tilt",
     [](Arguments words) {
       Device::hasMotionSensor = true;
       PlayerSettings::TILTCONTROL.Choose(true);
       const Vector2 across = words.Place();
       InputSource::Acceleration({across, words.Next<float>()});
     }},
    {"event",
     [](Arguments words) {
       const int pack = words.Next<int>(), number = words.Next<int>(), place = words.Next<int>();
       const Row<Ladder> ladder = Ladders::LADDERS[pack][number];
       GoToEvent(ladder, ladder->ladderEvents[place], place);
     }},
    {"start",
     [](Arguments) {
       Tap("RangeUI/StartButton");
       Frames(1.5f);
     }},
    {"daily",
     [](Arguments words) {
       const int pack = words.Next<int>();
       GoToFairground(pack, words.Rest());
     }},
    {"wait", [](Arguments words) { Frames(words.Next<float>()); }},
    {"tap",
     [](Arguments words) {
       const std::string place = words.Rest();
       std::istringstream pixel(place);
       Vector2 at;
       pixel >> at.x >> at.y ? Tap(at) : Tap(place);
     }},
    {"click", [](Arguments words) { Click(words.Rest()); }},
    {"tour",
     [](Arguments words) {
       Tourist tourist(words.Next<std::string>());
       const double end = Time::exactReal + words.Next<double>();
       while (Time::exactReal < end) tourist.GoOn();
     }},
    {"untaught", [](Arguments words) { Player::Instance()->extraData.Remove(words.Rest()); }},
    {"drag",
     [](Arguments words) {
       const Vector2 from = words.Place(), to = words.Place();
       Drag(from, to, words.Next(0.2f));
     }},
    {"handle",
     [](Arguments words) {
       const auto part = words.Next<std::string>();
       const Vector2 way = words.Place();
       Handle(part, way, words.Next(0.2f));
     }},
    {"desk",
     [](Arguments) {
       finger = Finger::OfMouse();
       isAtDesk = true;
     }},
    {"mouse",
     [](Arguments words) {
       const Vector2 way = words.Place();
       MoveMouse(way, words.Next(0.1f));
     }},
    {"button",
     [](Arguments words) {
       const int button = words.Next<int>();
       InputSource::MouseButton(button, words.Rest() == "down");
     }},
    {"key",
     [](Arguments words) {
       auto key = words.Next<std::string>();
       const auto state = words.Rest();
       std::ranges::replace(key, '_', ' ');
       if (state != "up") InputSource::Key(key, true);
       Loop::Frame(FrameLength);
       if (state != "down") InputSource::Key(key, false);
     }},
    {"type", [](Arguments words) { InputSource::Text(words.Rest()); }},
    {"aim", [](Arguments words) { Aim(words.Rest()); }},
    {"close",
     [](Arguments words) {
       const auto name = words.Next<std::string>();
       const Vector2 place = words.Place();
       const float above = words.Next(8.0f), usual = aimedAt && aimedAt->GetAbove<TargetHandler>() ? 0.9f : 0;
       TakePictureFromNear(name, place.x, place.y, above, words.Next(usual));
     }},
    {"fight", [](Arguments words) { Shooter({.leavesAfter = words.Next<float>()}).Play(); }},
    {"thumbs",
     [](Arguments words) { Shooter({.hasTouchScreen = true, .leavesAfter = words.Next<float>()}).Play(); }},
    {"hurry",
     [](Arguments words) {
       const auto seed = words.Next<unsigned>();
       HastyPlayer(seed, finger).Play(words.Next<float>());
     }},
    {"screen", [](Arguments words) { Menu<ScreenRequests>()->RequestUI(words.Rest()); }},
    {"call", [](Arguments words) { MenuDriver::present->Invoke(words.Rest(), 0); }},
    {"buy", [](Arguments words) { Buy(words.Rest()); }},
    {"spend", [](Arguments words) { Menu<AmmoBox>()->RemoveAmmoBoxCount(words.Next<int>()); }},
    {"later", [](Arguments words) { Time::calendar += 60 * words.Next<double>(); }},
    {"reward",
     [](Arguments words) {
       const int daysAgo = words.Next<int>();
       OfferReward(daysAgo, words.Next<int>());
     }},
    {"picture", [](Arguments words) { TakePicture(words.Rest()); }},
    {"state", [](Arguments) { PrintState(); }},
    {"read", [](Arguments) { Read(); }},
    {"record",
     [](Arguments words) {
       AudioHandler::aBGMusic->Samples();  // time flies here, and music takes a second to be made
       SoundRecorder::Begin(pictures / (words.Rest() + ".wav"));
     }},
    {"cut", [](Arguments) { SoundRecorder::End(); }},
    {"hear", [](Arguments words) { AudioHandler::PlayUISound(Resources::Load<Sound>(words.Rest())); }},
    {"quality",
     [](Arguments words) {
       PlayerSettings::RENDERQUALITY.Choose(words.Next(3));
       QualityHandler::UpdateDrawing();
     }},
    {"time", [](Arguments) { PrintFrameTime(); }},
    {"memory", [](Arguments) { PrintMemory(); }},
    {"watch", [](Arguments) { Watch(); }},
};

void Do(const std::string& line) {
  std::istringstream words(line);
  std::string what;
  if (!(words >> what) || what.front() == '#') return;
  const auto command = Commands.find(what);
  if (command == Commands.end()) return fmt::print("  nobody knows what \"{}\" means\n", line);
  try {
    command->second(Arguments(words));
  } catch (const std::exception& error) {
    fmt::print("  {}\n", error.what());
  }
  Loop::Frame(FrameLength);
}

}  // namespace

int main(int count, const char* const* arguments) {
  if (count != 2 && count != 4) {
    fmt::print(stderr, "play_script PICTURES-FOLDER [WIDTH HEIGHT] < SCRIPT\n");
    return EXIT_FAILURE;
  }
  pictures = arguments[1];
  std::filesystem::create_directories(pictures);
  if (count == 4) {
    Screen::width = std::stoi(arguments[2]);
    Screen::height = std::stoi(arguments[3]);
  }
  Memory::GiveBackWhatIsLarge();
  Graphics::OpenOffScreen();
  Graphics::rests = rests;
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
