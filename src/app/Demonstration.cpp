/*
 * Plays the game through simulated input: Play fixes the clock and the seed, then runs a chain of
 * visits that tap, drag and press keys. Await turns an expectation into a step: it runs frames
 * until its condition holds and throws when the time is up, which ends the chain. The visits
 * depend on their order, since each starts on the screen where the one before stopped, and later
 * ones build on the money, results and weapons that BecomeAVeteran sets up. Pictures are numbered
 * as they are taken.
 */
#include "app/Demonstration.h"

#include <fmt/format.h>

#include <set>

#include "app/Shooter.h"
#include "app/Veteran.h"
#include "catalogue/Ladder.h"
#include "catalogue/Ladders.h"
#include "catalogue/RangePacks.h"
#include "catalogue/Weapon.h"
#include "catalogue/WeaponTables.h"
#include "engine/Loop.h"
#include "engine/input/InputSource.h"
#include "engine/math/Random.h"
#include "engine/object/Scenes.h"
#include "engine/object/World.h"
#include "engine/platform/Application.h"
#include "engine/render/Graphics.h"
#include "engine/render/Texture.h"
#include "engine/time/Time.h"
#include "profile/Achievements.h"
#include "profile/Player.h"
#include "profile/StorageManager.h"
#include "range/RangeState.h"
#include "screens/Fades.h"
#include "screens/TabBar.h"
#include "simulator/SimManager.h"
#include "simulator/weapon/SimWeaponManager.h"
#include "state/GameFlow.h"

namespace {

// These serve both as indexes into RangePacks::rangePrefix and as the numbers in the names of the
// map's icon scrollers, so they must agree with both.
constexpr size_t Alley = 0, Standard = 1, Allied = 2;  // packs of ranges

constexpr double Noon = 1'780'488'000;    // of a day in June
constexpr double FrameLength = 1.0 / 60;  // of a clock that runs as fast as the frames are done

// Not just a colour or two.
bool ShowsSomething(const Texture& picture) {
  const std::vector<std::uint8_t>& bytes = picture.Pixels();
  std::set<std::array<std::uint8_t, 3>> colours;
  // Four bytes make a pixel, and the fourth is left out of the colour. Adding 3 to i, instead of
  // taking 3 from the size, keeps an empty picture from wrapping round to a huge limit.
  for (size_t i = 0; i + 3 < bytes.size(); i += 4) colours.insert({bytes[i], bytes[i + 1], bytes[i + 2]});
  return colours.size() > 5;
}

// A screen or popup that stands in its place.
bool IsUp(std::string_view path) {
  const Ref<SceneObject> object = Find(path);
  const Ref<Panel> panel = object ? object->Get<Panel>() : nullptr;
  // A panel that is still sliding doesn't count, so whoever waits for this can tap it where it
  // comes to rest.
  return panel && panel->IsIn() && !panel->IsMoving();
}

}  // namespace

bool Demonstration::Play() {
  // So that each demonstration shows the same.
  Time::calendar = Noon;
  Random::Seed(1);
  Graphics::rests = true;  // between pictures
  try {
    // Each of these throws when something fails to happen, and the rest are then skipped.
    MeetANewPlayer();
    BecomeAVeteran();
    ShowTheWeapons();
    VisitTheDealer();
    HandleAPistol();
    VisitTheAlley();
    DressARifle();
    VisitTheWorkshop();
    VisitTheRanges();
    LeaveTheGame();
  } catch (const std::exception& error) {
    fmt::print("  NO   {}\n", error.what());
    // SavePicture rather than WritePicture, which could throw again from inside this handler.
    SavePicture("where-it-stopped");
  }
  // Has to come after the last picture, because SavePicture leaves rests switched on.
  Graphics::rests = false;
  fmt::print("{} in {:.1f} seconds of play.\n",
             Application::isQuitting ? "Everything happened" : "Not everything happened", Time::real);
  // The game quits at the end of LeaveTheGame, so a chain that broke off earlier gives false here.
  return Application::isQuitting;
}

// ---- The menus

void Demonstration::MeetANewPlayer() {
  constexpr const char* popup = "Pop-Ups/LoginViaEmailUsername";
  // Starting may take longer than the usual 10 seconds.
  Await("the game starts", [] { return Scenes::Present() == "Menu" && !GameFlow::isLoading; }, 20);
  Await("a new player is asked for a name", [] { return IsUp(popup); });
  // No field is tapped first: the text goes to whatever takes input while the popup is up, which
  // is why the wait above comes before it.
  InputSource::Text("Robin");
  Tap("LoginViaEmailUsername/Button_Next");
  Await("the tab bar greets the player",
        [] { return Menu<TabBar>()->tabUsername->Text().ends_with("Robin") && !IsUp(popup); });
  Await("the player is kept on disk", [] { return StorageManager::FileExists(Player::PLAYER_FILE_NAME); });
}

// Somebody who has played for a while: with a rank, good results, and events by day and by night to come.
void Demonstration::BecomeAVeteran() {
  // The data is written directly instead of being earned in play, so the tab bar has to be updated
  // by hand at the end.
  const auto player = Player::Instance();
  for (LocalAchievement& achievement : Achievements::Container()) {
    achievement.UnlockOnPreviousDate("2026-05-01");  // without banners over the pictures
  }
  const int weapon = WeaponTables::weapon_AK47->weaponID;
  player->weaponExperience[weapon] = 52'000;
  player->previousRank = 7;
  for (const auto& [ladder, passed] :
       {std::pair(Ladders::ladder_Default_Assault, 11), {Ladders::ladder_Allied_Zombie, 7}}) {
    Player::LadderProgress()[ladder->ladderPack][ladder->ladderNumber] = passed;
    for (int event = 0; event < passed; ++event) {
      const auto& best = Player::LadderEventScores()[ladder->ladderPack][ladder->ladderNumber][event];
      // Scores rise with the event: 78, 80 and so on up to 98 for the eleventh, and up to 90 on
      // the ladder with seven. They are written through the stored entry, not into a copy.
      best->scorePercent = 78 + 2 * event, best->weaponId = weapon;
    }
  }
  Player::PrizeMoneyOwned() = 48'250;
  Player::CoinsOwned() = 64;
  // M9, AK47, AWSM and M1897 are the weapons that TakeInHand asks for later.
  Veteran::Begin({"M870", "M1897", "M9", "AWSM", "AK47"});
  Menu<TabBar>()->UpdateTabBar(true, true);
  Wait(3);
  WritePicture("workbench");
}

void Demonstration::ShowTheWeapons() {
  Tap("LandingPanel/BtnStandNxt/Button_Next");
  AwaitScreen("MenuUI");
  Tap("ShowcasePanel/BtnStandOpt/Button_Options");
  Wait(2);
  WritePicture("collection");
  Tap("Button_DestroyRibbon");
  Wait(1);
}

void Demonstration::VisitTheDealer() {
  Tap("ShowcasePanel/BtnStandSta/Button_Stats");
  AwaitScreen("DealerUI");
  Wait(2);
  Tap("BtnStatArrowRight/Button_ArrowRight");
  Wait(3);
  WritePicture("dealer");
  // The next visit takes a weapon from the showcase, so it has to start from this screen.
  GoBackTo("MenuUI");
}

void Demonstration::HandleAPistol() {
  TakeInHand("M9");
  OpenTheSimulator();
  // Comes before any pixel is worked out, because turning the view moves every part on the screen.
  LookAround();
  const auto weapon = FindTagged("LocalControl")->Get<SimWeaponManager>();
  // Gives the pixel where a part is at the moment of the call, so it is asked anew for the trigger
  // after the slide has moved.
  const auto pixelOf = [](std::string_view part) {
    return Vector2(SimManager::simCamera->WorldToScreen(Find(part)->Position()));
  };
  const Vector2 slide = pixelOf("C_Slide");
  hand_.Press(slide);
  hand_.MoveTo(slide - Vector2(250, 0), 24);
  // The finger stays down until the slide is seen at Extended. Lifting it is what lets the slide
  // go and chamber the round that the trigger needs.
  Await("the slide follows the hand", [&] { return weapon->slideClass.position == SlidePosition::Extended; });
  hand_.Lift();
  Await("it springs home with a round",
        [&] { return weapon->receiverProperties.chamberState == ChamberState::Loaded; });
  Wait(0.3f);
  hand_.Press(pixelOf("C_Trigger"));
  Await("the weapon fires", [&] { return weapon->shotsFired == 1; });
  // About two frames of a 60th of a second; SavePicture adds one more.
  Wait(0.03f);
  WritePicture("pistol");  // its case still in the air
  hand_.Lift();
  Wait(1);
  GoBackTo("MenuUI");
}

void Demonstration::DressARifle() {
  TakeInHand("AK47");
  OpenTheSimulator();
  Tap("SimulatorUI/SIMUI_Upgrades");
  Wait(1);
  // Each purchase ends with the back button, so that the next category can be tapped.
  BuyForWeapon("Warsaw", "UpgradeIcon-PSO1");
  BuyForWeapon("Modpoint", "UpgradeIcon-TriGrooved");
  BuyForWeapon("Accessories", "AttachmentIcon-TacticalFlashlight");
  BuyForWeapon("Camo", "CamouflageIcon-Camouflage_2");
  Tap("SimulatorUI/SIMUI_Upgrades");
  Wait(1);
  LookAround();
  WritePicture("rifle");
  GoBackTo("MenuUI");
}

void Demonstration::VisitTheWorkshop() {
  Tap("ShowcasePanel/BtnStandLdr/Button_Leaderboards");
  AwaitScreen("SimpleUpgradesUI");
  Tap("SU_NavButtons/Tab STABILITY");
  Wait(1);
  WritePicture("workshop");
  GoBackTo("MenuUI");
}

void Demonstration::TakeInHand(std::string_view weapon) {
  Tap("ShowcasePanel/BtnStandOpt/Button_Options");
  Wait(1);
  const auto card = fmt::format("GunIcon-{}(Clone)", weapon);
  // The card is looked up again before each tap, so the second is left out if the first made it go
  // away.
  for (int i = 0; i < 2 && Find(card); ++i) Tap(card), Wait(1);  // to see it, and to equip it
  Wait(1);
}

void Demonstration::OpenTheSimulator() {
  Tap("ShowcasePanel/BtnStandAch/Button_Achievements");
  AwaitScreen("SimulatorUI");
}

// Turns the view around the weapon.
void Demonstration::LookAround() {
  hand_.Drag({900, 150}, {960, 140}, 12);
  // Gives the view time to settle, since HandleAPistol reads positions on the screen right after
  // this.
  Wait(3);
}

void Demonstration::BuyForWeapon(std::string_view category, std::string_view item) {
  Tap(fmt::format("Attach_Category_Icon_{}(Clone)", category));
  Wait(1);
  for (int i = 0; i < 2; ++i) Tap(fmt::format("{}(Clone)", item));  // to see it, and to have it
  constexpr const char *choice = "AttachmentPurchaseConfirmation", *question = "SUPurchaseConfirmation";
  // Which of the two popups comes depends on the item, so either will do, and the button is chosen
  // by the one that is up.
  Await("the game asks what it may cost", [] { return IsUp(choice) || IsUp(question); });
  Wait(1);  // to read it
  Tap(IsUp(choice) ? fmt::format("{}/ScreenBottomAlign/APC_CoinGroup/APC_PurchBtnB", choice)
                   : fmt::format("{}/ScreenBottomAlign/SUPC_PurchBtnA", question));
  Wait(2);
  Tap("Button_Back");
  Wait(1);
}

void Demonstration::GoBackTo(std::string_view screen) {
  Press("escape");
  AwaitScreen(screen);
}

// ---- The ranges

void Demonstration::VisitTheAlley() {
  OpenTheMap();
  // In the alley the 5 counts shots fired, not hits; see Shoot.
  Shoot({Alley, "Alley", "alley", 5});
  LeaveTheRun();
  GoBackTo("MenuUI");
}

void Demonstration::VisitTheRanges() {
  OpenTheMap();
  // BecomeAVeteran has marked events of this ladder as passed, so there is a result to page back
  // to.
  ChooseLadder(Standard, "Assault");
  Tap("MAP_YellowArrowBtnLeft");  // to the last result
  Wait(0.5f);
  WritePicture("map");
  Shoot({Standard, "Action", "yard", 3});
  LeaveTheRun();
  Shoot({Standard, "Assault", "night", 5});
  LeaveTheRun();
  // Weapons are changed from the showcase, so the map has to be left and opened again around each
  // change.
  GoBackTo("MenuUI");
  TakeInHand("AWSM");
  OpenTheMap();
  Shoot({.pack = Standard, .ladder = "Marksman", .picture = "valley", .hits = 6, .usesSights = true});
  LeaveTheRun();
  GoBackTo("MenuUI");
  TakeInHand("M1897");
  OpenTheMap();
  // One hit is enough, but the last round must have gone less than 5 metres: a hit at 12 metres is
  // passed over, one at 4 is taken.
  Shoot({.pack = Allied, .ladder = "Zombie", .picture = "village", .hits = 1, .within = 5});
  LeaveTheRun();
  Shoot({Standard, "Daily", "fairground", 2});
  // Shoot stops with the run still going, and this second shooter plays the same run to its end
  // instead of leaving it.
  Shooter().Play();
  Await("the run is over", [] { return IsUp("RangeUI-AnimatedResults"); }, 20);
  Wait(5);
  WritePicture("results");
  Tap("ANR_BTNPanel/Button_Next");
  AwaitScreen("MenuUI");
}

void Demonstration::OpenTheMap() {
  Tap("ShowcasePanel/BtnStandNxt/Button_Next");
  Await("the event map opens", [] { return Find("MapViewPrefab(Clone)") && !Menu<Fades>()->GetFadedOut(); });
  Wait(1);
  // The popup may or may not be there, so it is looked for and not awaited.
  if (Find("SpeechPopup")) Tap("SpeechPopup/SPP_SpeechPoint/SPP_Align/SPP_BlueText");  // news of the day
  Wait(1);
}

void Demonstration::ChooseLadder(size_t pack, std::string_view ladder) {
  Tap(fmt::format("MapTab_Range_{}(Clone)", RangePacks::rangePrefix.at(pack)));
  Wait(1);
  // Pack 1 and "Assault" give
  // "MapView_LadderIconScroller(Clone)_1/Mover/MapIcon-Ladder-Assault(Clone)".
  Tap(fmt::format("MapView_LadderIconScroller(Clone)_{}/Mover/MapIcon-Ladder-{}(Clone)", pack, ladder));
  Wait(1);
}

void Demonstration::Shoot(const Visit& visit) {
  ChooseLadder(visit.pack, visit.ladder);
  // Seeded again here, so that the run doesn't depend on how many random numbers the steps before
  // it drew.
  Random::Seed(1);
  Tap("MapView_Event/Event_Range");
  if (visit.pack != Alley) {
    AwaitScreen("RangeUI");
    Tap("RangeUI/StartButton");
  }
  // Range() may still be null in the first frames, so it is tested before the run is.
  Await("the run begins", [] { return Range() && Range()->run.rangeIsActive; });
  const float inTime = Time::now + 20;  // or the next best hit will do
  int hits = 0;
  bool isTaken = false;
  // The shooter gives up after 40 seconds, which leaves 20 in which any hit will do.
  Shooter({.raisesWeapon = visit.usesSights, .leavesAfter = 40}).Play([&] {
    const RangeRun& run = Range()->run;
    // Paper targets don't count theirs.
    const int now = visit.pack == Alley ? run.totalShotsFired : run.shotsOnActiveTargetFired;
    // The exchange stores the new count and hands back the old one, so this is true only in the
    // frame in which the count rises.
    const bool isHit = now > std::exchange(hits, now);
    const bool isGood = hits >= visit.hits && run.lastRay.distance < visit.within;
    if (!isHit || !(isGood || Time::now > inTime)) return false;
    WritePicture(visit.picture);  // while the muzzle flashes
    // Returning true ends Play, and the flag tells this apart from a run that ended or timed out.
    return isTaken = true;
  });
  // With no time allowed this runs no frame: it reports the flag, or throws.
  Await(fmt::format("something is hit in the {}", visit.picture), [&] { return isTaken; }, 0);
}

void Demonstration::LeaveTheRun() {
  Press("escape");
  Await("the back key pauses the run", [] { return IsUp("RangeUI-PauseMenu"); });
  Tap("RangeUI-PauseMenu/Leave");
  // Ends on the map, so another Shoot can follow without OpenTheMap.
  Await("and the player may leave",
        [] { return Find("MapViewPrefab(Clone)") && !Menu<Fades>()->GetFadedOut(); });
  Wait(1);
}

void Demonstration::LeaveTheGame() {
  GoBackTo("LandingUI");
  Press("escape");
  Await("the game asks before it ends", [] { return IsUp("Pop-Ups/DialoguePopup"); });
  Wait(0.5f);
  Tap("DialoguePopup/ScreenBottomAlign/DPW_2BTN_Right");
  Await("and ends", [] { return Application::isQuitting; });
}

// ---- A player's hands and eyes

void Demonstration::Await(std::string_view what, const std::function<bool()>& happened, float atMost) {
  // The condition is tested before the first frame and once more after the last, so it may be
  // called again after it has come true and must not change anything.
  const float end = Time::real + atMost;
  while (!happened() && Time::real < end) Loop::Frame(FrameLength);
  if (!happened()) throw std::runtime_error(std::string(what));
  fmt::print("  yes  {}\n", what);
  // Shows each line at once, even when the output goes to a pipe or a file.
  std::fflush(stdout);
}

void Demonstration::AwaitScreen(std::string_view screen) {
  Await(fmt::format("{} opens", screen), [&] { return IsUp(screen) && !Menu<Fades>()->GetFadedOut(); });
  Wait(1);
}

void Demonstration::Wait(float seconds) {
  const float end = Time::real + seconds;
  while (Time::real < end) Loop::Frame(FrameLength);
}

void Demonstration::Tap(std::string_view path) {
  // Only the finger's own movement is waited out. What the tap brings about may take longer, so
  // callers follow up with Await or Wait.
  hand_.Tap(path);
  while (hand_.IsBusy()) Loop::Frame(FrameLength);
}

void Demonstration::Press(std::string_view key) {
  // Down and up get a frame each, so that the game sees the key held in one and released in the
  // next.
  for (const bool isDown : {true, false}) {
    InputSource::Key(key, isDown);
    Loop::Frame(FrameLength);
  }
}

void Demonstration::WritePicture(std::string_view name) {
  // Counts before it names: the first file is "01-workbench". The leading zero keeps the files in
  // order of play.
  const std::string file = fmt::format("{:02}-{}", ++pictureNumber_, name);
  const bool showsSomething = SavePicture(file);
  Await(fmt::format("{} shows something", file), [&] { return showsSomething; }, 0);
}

// With all that is still being painted.
bool Demonstration::SavePicture(std::string_view name) {
  Graphics::rests = false;
  // For this one frame textures are waited for, and the drawing isn't resting. The frame also
  // moves the game on by a 60th of a second.
  Texture::allAreAwaited = true;
  Loop::Frame(FrameLength);
  Texture::allAreAwaited = false;
  Graphics::rests = true;
  const auto picture = Graphics::Picture();
  if (!picture) return false;
  std::filesystem::create_directories(pictures_);
  // Written before it is judged, so a picture that shows too little can still be looked at.
  picture->WritePng(pictures_ / fmt::format("{}.png", name));
  return ShowsSomething(*picture);
}
