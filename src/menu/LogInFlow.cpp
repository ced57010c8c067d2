/*
 * Sets the menus going once LoginInterface reports a known player, and runs the popups in which a
 * name is typed or a way to log in is offered. LoginSuccessful opens the landing screen or hands
 * over to the tutorial, then brings the tab bar, the deliveries and the ammo timer up to date. A
 * tap on the name leads through UsernameTapped to AskForName, and UsernameNext stores what was
 * typed. The popups are switched through HandlePopUp of Popups.
 */
#include "menu/LogInFlow.h"

#include "device/AudioHandler.h"
#include "economy/TimegateController.h"
#include "engine/object/Operations.h"
#include "engine/object/World.h"
#include "menu/LandingScreen.h"
#include "menu/ProfileScreen.h"
#include "profile/Player.h"
#include "profile/backend/ServerManager.h"
#include "screens/AmmoBox.h"
#include "screens/TabBar.h"
#include "screens/guidance/TutorialLink.h"
#include "screens/popups/Popups.h"
#include "state/GameFlow.h"

// The kind of log-in has no name here because it makes no difference: the game mode alone decides
// what opens.
void LogInFlow::LoginSuccessful(LoginInterface::PreAuth) {
  if (GameFlow::CURRENTGAMEMODE == GameMode::Menu) {
    Menu<LandingScreen>()->OpenLandingUI();
  } else {
    Menu<TutorialLink>()->tutorialHandler->CheckActivation();
  }
  Menu<TabBar>()->UpdateTabBar(false, true);
  Menu<TabBar>()->RefreshTabBarName();
  TimeGateControllerCheck();
  Menu<AmmoBox>()->BeginAmmoTimer();
  DebugLog(" Initialisation Complete ");
  // Comes last, so whoever reads loginInitialisation, a reference to this flag, sees true until
  // the steps above have been called.
  isStarting_ = false;
}

void LogInFlow::TimeGateControllerCheck() {
  const auto& deliveries = TimegateController::present;
  // With the debug switch on, neither the saved array is set up nor the unlock routine started.
  if (deliveries->DebugSkip) return;
  deliveries->InitialiseSavedArray();
  Start(deliveries->CheckUnlockStatus());
}

// ---- The player's name

void LogInFlow::AskForName() {
  constexpr std::string_view Unnamed = "Player";  // as long as nobody has chosen a name
  const std::string& name = Player::Instance()->playerName;
  // The name "Player" is merely suggested, while a chosen one such as "Ace" is put into the field
  // as text that can be edited.
  name == Unnamed ? usernameLoginInput->Suggest(name) : usernameLoginInput->SetText(name);
  Menu<Popups>()->HandlePopUp(PanelType::LoginViaEmailUsername, true);
  usernameLoginInput->TakeKeys();
}

// The name can be changed in the menu and on the profile; in other modes a tap on it does nothing.
bool LogInFlow::CanChangeName() {
  const GameMode mode = GameFlow::CURRENTGAMEMODE;
  return mode == GameMode::Menu || mode == GameMode::Profile;
}

void LogInFlow::UsernameTapped() {
  if (CanChangeName()) AskForName();
}

void LogInFlow::UsernameNext() {
  Player::Instance()->playerName = usernameLoginInput->Text();
  // The session keeps a copy of the name, so both must be set together or they would differ.
  ServerManager::Session->UserName = usernameLoginInput->Text();
  Player::Save();
  AudioHandler::PlayUISound(AudioHandler::aUINext);
  Menu<Popups>()->HandlePopUp(PanelType::LoginViaEmailUsername, false);
  // Must run before the profile's text is set, since that is copied from the label on the tab bar.
  Menu<TabBar>()->RefreshTabBarName();
  Menu<ProfileScreen>()->profile_Username_Text->SetText(
      Menu<TabBar>()->tabUsername->Text());  // it may be changed there
}

void LogInFlow::UsernameBack() { Menu<Popups>()->HandlePopUp(PanelType::LoginViaEmailUsername, false); }

// Gives back an empty optional whatever the text is.
std::optional<std::string> LogInFlow::EmailTextValidation(Ref<TextField>, std::string) { return {}; }

// ---- Ways to log in

void LogInFlow::LoginOfflinePopup() {
  Menu<Popups>()->HandlePopUp(PanelType::LoginOffline, true);
  AudioHandler::PlayUISound(AudioHandler::aUIButton);
}

void LogInFlow::BackToLogin() {
  Menu<Popups>()->HandlePopUp(PanelType::LoginSelection, true);
  Start(PersistentBackToLogin());
}

// Asks for the selection popup again every half second until an object of that name is found. The
// check follows the request, so there is at least one repeat after the call in BackToLogin.
Routine LogInFlow::PersistentBackToLogin() {
  do {
    co_await Seconds(0.5f);
    Menu<Popups>()->HandlePopUp(PanelType::LoginSelection, true);
  } while (!Find("LoginSelection"));
}

OPERATIONS(LogInFlow, UsernameTapped, UsernameNext, UsernameBack, LoginOfflinePopup, LoginOffline,
           BackToLogin)
