/*
 * Guides the player from the showcase into the simulator, to fitting the pistol mount and
 * operating the weapon. Init makes the gift and speaks, and Run starts Teach, one long routine
 * that alternates speeches with waits. During a wait LeadUntil looks at each frame where the
 * player is and shows the one hint that leads on from there, so wandering off only changes the
 * hint. Complete stops the routine wherever it is.
 */
#include "tutorials/TutorialSimulator.h"

#include <algorithm>

#include "catalogue/CatalogueLookups.h"
#include "catalogue/UpgradeAttachment.h"
#include "catalogue/UpgradeTables.h"
#include "catalogue/Weapon.h"
#include "catalogue/WeaponConfig.h"
#include "catalogue/WeaponTables.h"
#include "economy/Purchases.h"
#include "engine/object/World.h"
#include "menu/LandingScreen.h"
#include "menu/Ribbons.h"
#include "menu/SimulatorLaunch.h"
#include "menu/SimulatorMenus.h"
#include "profile/StorageManager.h"
#include "screens/Fades.h"
#include "screens/TabBar.h"
#include "screens/Ways.h"
#include "screens/popups/DialoguePopups.h"
#include "state/ActiveEquipment.h"
#include "state/Characters.h"
#include "state/GameFlow.h"
#include "state/RangePack.h"
#include "state/TutorialFlags.h"
#include "tutorials/Guidance.h"
#include "tutorials/Hint.h"
#include "tutorials/TutorialEndings.h"
#include "upgrades/UpgradeModeManager.h"

namespace {

// What leads on to the fitted mount, from wherever the player is.
struct Lead {
  // The control is looked up by this name or path, so renaming it in the scene makes the lead
  // vanish without an error.
  Hint hint;
  void (*press)() = nullptr;  // in place of the control
};

// The leads are handed on as pointers and compared by address, so each has to stay a single
// lasting object.
constexpr Lead FromLanding{{.control = "UI-Master/LandingUI/LandingPanel/BtnStandNxt/Button_Next",
                            .text = "Tap 'Next' to go to the showcase.",
                            .sparkles = false},
                           [] { Menu<LandingScreen>()->LandingNext(); }};
constexpr Lead FromMap{
    {.control = "Pop-Ups/TabBar/BackBtn/TB_BackButton",
     .text = "Tap 'Back' to go to the showcase.",
     .sparkles = false},
    [] { Menu<Ways>()->TabBarBack(); }};
constexpr Lead FromShowcase{{.control = "UI-Master/MenuUI/ShowcasePanel/BtnStandAch/Button_Achievements",
                             .text = "Tap here to enter the simulator."},
                            [] { Menu<SimulatorLaunch>()->LoadSimulator(); }};
constexpr Lead ToAttachments{
    {.control = "SimulatorUI/SIMUI_Upgrades", .text = "Tap here to open attachments."}};
constexpr Lead ToMounts{{.control = "Attach_Category_Icon_Modpoint(Clone)",
                         .text = "Select the mod point category in this list."}};
constexpr Lead ToMount{
    {.control = "UpgradeIcon-PistolMount(Clone)", .text = "Select the unlocked pistol mount in the list."}};
constexpr Lead ToFitting{{.control = "ATD_Attach", .text = "Tap here to attach the pistol mount."}};

Ref<UpgradeModeManager> ModificationScreen() {
  const Ref<SceneObject> ribbon = Menu<Ribbons>()->currentSelectionRibbon;
  return ribbon ? ribbon->Get<UpgradeModeManager>() : nullptr;
}

// Goes by what is open now, not by what has been tapped: no modification screen leads to the
// attachments, no category to the mounts, and in the custom category the attach button counts once
// it exists, otherwise the mount itself. A player who goes back gets the earlier hint again.
const Lead* LeadInSimulator() {
  const auto screen = ModificationScreen();
  if (!screen) return &ToAttachments;
  if (screen->GetModMode() == ModMode::None) return &ToMounts;
  if (screen->GetModMode() != ModMode::Custom) return nullptr;  // the player looks at other things
  return Find(ToFitting.hint.control) ? &ToFitting : &ToMount;
}

// None while the player can't follow it.
const Lead* PresentLead() {
  if (Menu<Fades>()->GetFadedOut() || Menu<TabBar>()->IsDialogueActive()) return nullptr;
  // The order matters: the landing screen is what remains of the Menu mode when neither the map
  // nor the showcase is up, so it has to be asked for last.
  const Lead* const lead = GameFlow::CURRENTGAMEMODE == GameMode::Simulator ? LeadInSimulator()
                           : Guidance::IsOnMap()                            ? &FromMap
                           : Guidance::IsAtShowcase()                       ? &FromShowcase
                           : GameFlow::CURRENTGAMEMODE == GameMode::Menu    ? &FromLanding
                                                                            : nullptr;
  // A control that isn't there yet makes the lead none, to be tried again at the next frame. Show
  // relies on this, as it uses the found control without a check.
  return lead && Find(lead->hint.control) ? lead : nullptr;
}

void Show(const Lead& lead) {
  // In an open ribbon the control may lie outside the visible part, so the list is scrolled to it
  // first. A control from elsewhere has no place in the list and leaves it as it is.
  if (const auto screen = ModificationScreen()) {
    const auto list = screen->activeScrollList;
    const int place = list->IndexOf(Find(lead.hint.control)->Get<Control>());
    if (place >= 0) list->ScrollTo(place);
  }
  lead.hint.Show(lead.press);
}

bool HoldsStarterPistol() {
  const Row<Weapon> weapon = ActiveEquipment::ACTIVEWEAPON;
  return weapon == WeaponTables::weapon_M9 || weapon == WeaponTables::weapon_G17;
}

bool IsInSimulator() {
  // The mode alone isn't enough: the simulator's manager has to exist and the fade has to be over
  // before anything is said.
  return GameFlow::CURRENTGAMEMODE == GameMode::Simulator && SimulatorMenus::GetSimManager() &&
         !Menu<Fades>()->GetFadedOut();
}

bool HavePistolMountOn() {
  const auto& config = StorageManager::weaponConfig;
  return config && config->upgradeNames &&
         std::ranges::any_of(config->upgradeNames, [](const WeaponConfig::Text& name) {
           // Compares only the beginning, so a name that goes on after the mount's short name
           // counts too. Empty entries are passed over.
           return name && name->starts_with(UpgradeTables::upgradeAttachment_PistolMount->shortNameOfItem);
         });
}

void Speak(const char* text, const char* instruction, const char* operation) {
  Menu<DialoguePopups>()->ShowDialoguePopup({.name = Characters::MECHANICNAME,
                                             .text = text,
                                             .title = "SIMULATOR",
                                             .instruction = instruction,
                                             .first = {"OKAY", operation},
                                             .image = "mechanic"});
}

}  // namespace

bool TutorialSimulator::CheckForActivation() {
  GameFlow::SelectPack(RangePack::Default);
  if (!Guidance::IsAtShowcase()) return false;
  // Back in the showcase with the lesson begun, the first speech isn't repeated. Run starts the
  // lesson if it isn't going on.
  hasStarted_ ? Run() : Init();
  return true;
}

void TutorialSimulator::Init() {
  // With another weapon the step ends before anything is begun or given.
  if (!HoldsStarterPistol()) return Guidance::EndStep();
  hasStarted_ = true;
  TutorialFlags::Begin(&Taught::simulator);
  const int weapon = ActiveEquipment::ACTIVEWEAPON->weaponID;
  // The status is kept for each weapon, so the gift depends on the pistol in hand, and one that
  // has the mount already gets no second.
  if (UpgradeTables::upgradeAttachment_PistolMount->itemPurchaseStatus[weapon] == 0) {
    Purchases::RegisterPurchase(UpgradeTables::upgradeAttachment_FreePistolMount);
  }
  Speak(
      "So I'm thinking, you probably don't want to be stuck shooting in the range all the time.\n\nMaybe you "
      "want to attach a scope, or try out the specific operation of your weapon.\n\nHead over to the "
      "simulator and I'll get you all set up to play around with your gun.",
      "Make your way to the simulator.", "TutorialStartFromDialogue");
}

void TutorialSimulator::Run() {
  // Two lessons at once would both speak and put up hints.
  if (!lesson_.IsRunning()) lesson_ = Start(Teach());
}

Routine TutorialSimulator::Teach() {
  co_await LeadUntil(IsInSimulator);
  // A mount that is already on skips the welcome and the fitting, and the lesson goes on with the
  // operations.
  if (!HavePistolMountOn()) {
    // The player may have changed weapons on the way. With anything but a starter pistol, OKAY
    // carries the operation that ends the tutorial step instead of none.
    Speak(
        "Welcome to the simulator, home for the diehard weapon enthusiast.\n\nNot only can you adjust, load, "
        "and fire your weapons to your heart's content, you can also purchase mountable accessories and "
        "weapons training.\n\nThink of this as the advanced upgrade mode; from here you can tinker with all "
        "aspects of your weapons. I'll get you started with a free pistol mount.",
        "Get familiar with your weapons in the simulator.",
        HoldsStarterPistol() ? "" : "TutorialEndFromDialogue");
    co_await LeadUntil(HavePistolMountOn);
    // A second tap would take it off again.
    if (const auto detach = Find("ATD_Detach")) detach->Get<Control>()->SetEnabled(false);
    co_await Seconds(0.55f);
    // Asked for anew after the wait, as the ribbon may have been closed in the meantime.
    if (const auto screen = ModificationScreen()) screen->CloseRibbon();
  }
  Speak(
      "That pistol mount will let you use all kinds of cool attachments, which you can see by selecting the "
      "modification menu.\n\nBut first let me take you through some basic gun operations.",
      "", "TutorialSimOperation");
  // The dialogue has to close first: the wait for the operations lesson passes at once if that
  // lesson isn't active yet.
  co_await Until([] { return !Menu<TabBar>()->IsDialogueActive(); });
  co_await Until([] { return !Menu<SimulatorMenus>()->GetSimTutorialActive(); });
  co_await Seconds(0.5f);
  Menu<TutorialEndings>()->HideSimOverlayTut();
  Speak(
      "Too easy.\n\nYou can pinch, zoom, pan, and orbit to see all angles of the weapon. Don't forget to try "
      "out all different kinds of attachments. You'll be amazed at some of the loadouts you can come up "
      "with.\n\nWhen you're done hit the EXIT button up the top to get back to the showcase.",
      "", "TutorialEndFromDialogue");
  // Keeps the routine running while the last speech is up, so a Run in that time doesn't start the
  // lesson over.
  co_await Until([] { return !Menu<TabBar>()->IsDialogueActive(); });
}

// Touches the hints only when the lead changes: on the way in, the showcase hint ends when the
// fade begins, nothing is shown during it, and the attachments hint follows. If isThere holds from
// the start, no hint appears and no frame passes.
Routine TutorialSimulator::LeadUntil(bool (*isThere)()) {
  const Lead* shown = nullptr;
  while (!isThere()) {
    const Lead* const lead = PresentLead();
    if (lead != shown) {
      if (shown) shown->hint.End();
      if (lead) Show(*lead);
      shown = lead;
    }
    co_await NextFrame();
  }
  if (shown) shown->hint.End();
}

void TutorialSimulator::Complete() {
  TutorialFlags::End(&Taught::simulator);
  // Otherwise a routine still waiting in LeadUntil would go on putting up hints after the step.
  lesson_.Stop();
}
