// Plays the game as on a machine that has never drawn it.
#pragma once

#include <functional>
#include <stdexcept>
#include <string>

#include "app/Shooter.h"
#include "app/Veteran.h"
#include "attachments/paint/CamouflageController.h"
#include "catalogue/WeaponConfig.h"
#include "engine/Loop.h"
#include "engine/input/Finger.h"
#include "engine/input/InputSource.h"
#include "engine/object/Flag.h"
#include "engine/object/World.h"
#include "engine/platform/StoredSettings.h"
#include "engine/render/Screen.h"
#include "engine/render/Texture.h"
#include "engine/time/Time.h"
#include "profile/StorageManager.h"
#include "range/RangeState.h"
#include "screens/Fades.h"
#include "simulator/SimManager.h"
#include "simulator/weapon/SimWeaponManager.h"
#include "state/GameFlow.h"
#include "support/Onlooker.h"

// Drives the game from the login popup through the menu, the simulator and a range back to the
// map, mostly by tapping its interface, and hands back the onlooker that watched the frames. After
// a tap or another input, frames run until a panel or a value shows that the game has followed, so
// the steps depend on their order. What doesn't happen within the patience ends the tour with an
// exception.
class FirstLook {
 public:
  // As a new player, with drawing: the player's weapons, a shot and the first paint in the simulator, a run
  // on a range, and the map after it.
  static const Onlooker& Take() {
    Until("the player's name", [] { return IsUp("Pop-Ups/LoginViaEmailUsername"); });
    Tap("LoginViaEmailUsername/Button_Next", "LandingUI");
    Veteran::Begin({"AK47", "M9"});
    StoredSettings::SetInt("HasGivenPerformanceWarning", 1);  // frames are long here
    // Begun only now, so that the login and the veteran's setup aren't measured. Its object
    // survives scene loads, and so one onlooker sees the rest of the tour.
    const auto onlooker = Onlooker::Begin();
    Tap("LandingPanel/BtnStandNxt/Button_Next", "MenuUI");
    LookAtWeapons();
    Tap("ShowcasePanel/BtnStandAch/Button_Achievements", "SimulatorUI");
    FireInSimulator();
    PaintInSimulator();
    Tap("SimulatorUI/SIMUI_BackButton", "MenuUI");
    Tap("ShowcasePanel/BtnStandNxt/Button_Next", "MapViewUI");
    // Tap waits for the screen that follows, not for its own target, so the popup has to be
    // awaited first.
    Until("news of the day", [] { return IsUp("SpeechPopup"); });
    Tap("SpeechPopup/SPP_SpeechPoint/SPP_Align/SPP_BlueText", "MapViewUI");
    Tap("MapView_Event/Event_Range", "RangeUI");
    Tap("RangeUI/StartButton", "RangeUI-Started");
    Until("a run", [] { return Range() && Range()->run.rangeIsActive; });
    // Range() needs no check here, since the wait above ended with a range that exists. The
    // condition holds from the second shot on.
    Shooter().Play([] { return Range()->run.totalShotsFired > 1; });
    Wait(0.3f);
    for (const bool isDown : {true, false}) InputSource::Key("escape", isDown);
    Until("a pause", [] { return IsUp("RangeUI-PauseMenu"); });
    Tap("RangeUI-PauseMenu/Leave", "MapViewUI");
    return *onlooker;
  }

 private:
  // False, not an error, while the object or its panel is missing, so a screen can be asked for
  // before it is built. A panel that still moves doesn't count.
  static bool IsUp(std::string_view path) {
    const Ref<SceneObject> object = Find(path);
    const Ref<Panel> panel = object ? object->Get<Panel>() : nullptr;
    return panel && panel->IsIn() && !panel->IsMoving();
  }

  static void Wait(float seconds) {
    for (const double end = Time::exactReal + seconds; Time::exactReal < end;) Loop::Frame(FrameLength);
  }
  // Asks before the first frame, so what holds already costs no time. The exception's text ends
  // with the given words, as in "there is no way to a shot".
  static void Until(std::string_view what, const std::function<bool()>& happened) {
    constexpr double Patience = 20;  // seconds
    for (const double end = Time::exactReal + Patience; !happened();) {
      if (Time::exactReal > end) throw std::runtime_error(fmt::format("there is no way to {}", what));
      Loop::Frame(FrameLength);
    }
  }
  static void Tap(std::string_view path, std::string_view nextScreen) {
    Finger finger;
    finger.Tap(path);
    // The finger lives only in this function, so its tap must be over before the return.
    Until(nextScreen, [&] { return !finger.IsBusy() && IsUp(nextScreen) && !Menu<Fades>()->GetFadedOut(); });
    Wait(0.5f);
  }

  static void LookAtWeapons() {
    const Flag complete(Texture::allAreAwaited);  // time flies here, and portraits take a while
    Finger finger;
    finger.Tap("ShowcasePanel/BtnStandOpt/Button_Options");
    Until("a weapon's portrait", [&] {
      const auto portrait = Find("GunIcon-AK47(Clone)/Picture");
      // The portrait may not exist yet, and its alpha must be exactly 1, so a picture that is
      // still fading in doesn't pass.
      return !finger.IsBusy() && portrait && portrait->Get<Control>()->GetColour().a == 1;
    });
    Wait(0.5f);
    finger.Tap("Button_DestroyRibbon");
    Until("the showcase", [&] { return !finger.IsBusy() && !Find("Button_DestroyRibbon"); });
    Wait(0.5f);
  }

  static void FireInSimulator() {
    const auto weapon = FindTagged("LocalControl")->Get<SimWeaponManager>();
    const auto pixelOf = [](std::string_view part) {
      return Vector2(SimManager::simCamera->WorldToScreen(Find(part)->Position()));
    };
    Finger finger;
    const Vector2 slide = pixelOf("C_Slide");
    // Leftwards by a fifth of the screen: 256 pixels at a width of 1280.
    finger.Drag(slide, slide - Vector2(0.2f * static_cast<float>(Screen::width), 0));
    Until("a round", [&] { return weapon->receiverProperties.chamberState == ChamberState::Loaded; });
    Wait(0.3f);
    // The trigger's pixel is looked up only now, after the slide has moved, and the finger stays
    // down until the shot is counted.
    finger.Press(pixelOf("C_Trigger"));
    Until("a shot", [&] { return weapon->shotsFired > 0; });
    Wait(0.3f);
    finger.Lift();
    Wait(0.3f);
  }

  static void PaintInSimulator() {
    const auto painter = NewObject("Painter")->Add<CamouflageController>();
    painter->SetEnabled(false);  // there is no slider for it
    painter->Start(painter->UpdateCamouflage("Camouflage_2"));
    Until("paint", [] { return StorageManager::weaponConfig->camouflageTexture == "Camouflage_2"; });
    Wait(0.3f);
  }

  static constexpr double FrameLength = 0.05;  // seconds
};
