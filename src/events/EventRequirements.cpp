/*
 * Judges what the present event asks for and offers a way to get it. GetItemRequirements() stores
 * the verdict in requirement_, and the sign, the look of START, IsBlocked() and the dialogue all
 * rest on that copy, so it has to run again whenever the event or the equipment changes. The
 * weapon is judged first, then the tutorial, then the event's own wishes. A verdict carries two
 * separate facts: a message means that something can be fetched, and the sign Required means that
 * the event can't begin.
 */
#include "events/EventRequirements.h"

#include <algorithm>
#include <span>

#include "attachments/mounting/Fit.h"
#include "catalogue/EventLoans.h"
#include "catalogue/LadderEvent.h"
#include "catalogue/Ladders.h"
#include "catalogue/Licence.h"
#include "catalogue/RangePacks.h"
#include "catalogue/Ratings.h"
#include "catalogue/StoreItem.h"
#include "catalogue/UpgradeTables.h"
#include "catalogue/Weapon.h"
#include "economy/ItemOwnership.h"
#include "engine/math/Random.h"
#include "engine/object/EnumeratorName.h"
#include "events/RequiredItem.h"
#include "profile/StorageManager.h"
#include "profile/WeaponConfigFiles.h"
#include "screens/guidance/HighlightButton.h"
#include "screens/popups/DialoguePopups.h"
#include "state/ActiveEquipment.h"
#include "state/Characters.h"
#include "state/RangePack.h"

namespace {

using enum RequirementType;

// ---- What the engineer says

constexpr const char* LauncherHints[] = {
    "Grenades are a zombie's only weakness!",
    "When life hands you lemons, blow up the lemon tree. Get yourself a grenade launcher.",
    ("You'll need some serious firepower for this next one. "
     "I recommend bringing a grenade launcher or three.")};
constexpr const char* ScopeHints[] = {
    "I don't care how good of a squinter you are, you'll need a scope for this one.",
    "I spy with my little eye, something beginning with “you need a scope.”"};
constexpr const char* AmmunitionHints[] = {
    "This one looks tough. You'd better load some stronger ammo.",
    "I don't know what kind of PEDs these cardboard targets have been using, but you're gonna need some more "
    "powerful ammo to take them down.",
    "An ammunition addition will put you in position for this mission's fruition. I think maybe I missed my "
    "calling as a rapper."};
constexpr const char* FlashlightHints[] = {
    "You can either buy a flashlight or start wolfing down some carrots. Your call.",
    "Save us all some time and bumped knees: equip a flashlight before you go in there.",
    "You should equip a flashlight, so you don't accidentally stub your toe. Or shoot yourself in the foot."};

constexpr const char* PackWeaponMessage =
    "You'll need to complete the ladders in this range using the new range-themed weapons. Once a ladder is "
    "complete, you can go back and play through it using any weapons.\n\n\n\n";

Requirement Asked(RequirementType sign, std::string name, std::string item, bool isFulfilled,
                  std::span<const char* const> hints) {
  // A fulfilled wish keeps its title and name but gets the Progress sign and no message, so
  // IsMissing() is false. The title follows the sign asked for, so a fulfilled recommendation
  // still reads RECOMMENDED.
  Requirement asked{.sign = isFulfilled ? Progress : sign,
                    .title = sign == Recommended ? "RECOMMENDED:" : "REQUIRED:",
                    .name = std::move(name),
                    .item = std::move(item)};
  if (isFulfilled) return asked;
  // The upper end must be exclusive: three hints have the indices 0 to 2. The list may not be
  // empty.
  asked.message = hints[static_cast<size_t>(Random::Range(0, std::ssize(hints)))];
  return asked;
}

// ---- Help

struct Help {
  // The operation is handed to the dialogue as text, so the compiler won't notice a misspelt name.
  const char *text, *operation;
  std::string question = "Would you like to upgrade your weapon?";
};

// Goes from the largest obstacle to the smallest: the wrong weapon, a weapon with no place for the
// attachment, a missing rail. Only when none of these applies does ownership decide between
// equipping and upgrading.
Help HelpWith(const std::string& item) {
  const bool isOwned = RequiredItem::GetItemOwnership(item);
  if (item == "PackWeapon") {
    constexpr const char* Question = "Would you like to equip another weapon?";
    return isOwned ? Help{"EQUIP", "CloseMapViewForMyGuns", Question}
                   : Help{"PURCHASE", "CloseMapViewForDealerWithPackWeapons", Question};
  }
  const Row<Weapon> weapon = ActiveEquipment::ACTIVEWEAPON;
  // Items that aren't attachments skip both tests of the weapon.
  if (const auto attachment = RequiredItem::GetRequiredItem().As<Attachment>()) {
    if (!Fit::HasPlaceFor(attachment, weapon)) {
      return {"EQUIP", "CloseMapViewForMyGuns",
              fmt::format("Your {} can't carry one. Use another weapon?", weapon->nameOfItem)};
    }
    const auto config = WeaponConfigFiles::FindSavedConfig(weapon);
    // A weapon without a saved configuration counts as having no rail.
    if (!config || !RequiredItem::HasRailFor(*config, *attachment)) {
      return {"UPGRADE", "CloseMapViewForSimulator"};
    }
  }
  return isOwned ? Help{"EQUIP", "CloseMapViewAndEquip"} : Help{"UPGRADE", "CloseMapViewForUpgrades"};
}

}  // namespace

// ---- Judging

void EventRequirements::GetItemRequirements() {
  requirement_ = Judge();
  // Indexed by RequirementType, so the two orders must agree: Progress is 2 and shows Proceed.
  // None is 4, past the end, and hides all four signs.
  constexpr const char* Signs[] = {"Active", "Required", "Proceed", "InActive"};  // by type
  for (size_t sign = 0; sign < std::size(Signs); ++sign) {
    Show(fmt::format("MapView_Event/Event_Recommendations/Event_Rec_Attention_{}", Signs[sign]),
         sign == static_cast<size_t>(requirement_.sign));
  }
  // The tutorial's lock has no message, so its sign can't be tapped although it says Required.
  Part<Control>("MapView_Event/Event_Recommendations/Event_Rec_Button")->SetEnabled(requirement_.IsMissing());
  const auto start = Part<Control>("MapView_Event/Event_Range");
  // START goes by IsBlocked() alone, so it stays lit while a recommendation is unmet.
  start->SetPlate(IsBlocked() ? Look::plate : Look::lit);
  if (const auto sparks = start->object->Get<HighlightButton>()) sparks->Show(!IsBlocked());
  Write("MapView_Event/Event_Recommendations/Event_Rec_Title", requirement_.title);
  Write("MapView_Event/Event_Recommendations/Event_Rec_Name", requirement_.name);
}

// A licence that the player has is shown when the event asks for nothing else.
Requirement EventRequirements::Judge() const {
  const auto weapon = JudgeWeapon();
  // A missing pack weapon hides the other wishes; they appear once it is settled and the event is
  // judged again.
  if (weapon && weapon->IsMissing()) return *weapon;
  if (!isTutorialFinished && EventRules::CheckTutorialProgress(currentLadder, currentEventIndex)) {
    // Must stay without a message. Required with an empty message is how IsLockedByTutorial()
    // knows this case; with one, START would open the help dialogue instead of the speech bubble.
    return {.sign = Required, .title = "LOCKED:", .name = "Please finish tutorial."};
  }
  if (const auto event = JudgeEvent()) return *event;
  // With no wish at all, the default Requirement gives the Ignore sign, shown as InActive.
  return weapon.value_or(Requirement());
}

// The later packs want their own weapons until a ladder is completed, or a licence. A lent one will do.
std::optional<Requirement> EventRequirements::JudgeWeapon() const {
  const auto pack = static_cast<size_t>(currentLadder->ladderPack);
  const bool isLent = EventLoans::isUsingLoanedWeapon;
  const Row<Weapon> weapon = isLent ? EventLoans::GetLoanedWeapon() : ActiveEquipment::ACTIVEWEAPON;
  // No value means that the weapon gives nothing to report, either because the pack is an early
  // one or because the weapon belongs to it.
  if (pack < RangePack::Allied || weapon->weaponPack == RangePacks::weaponPacks[pack]) return std::nullopt;
  const std::string& name = RangePacks::rangePrefix[pack];
  const int progress = Ladders::LADDERPROGRESS[currentLadder->ladderPack][currentLadder->ladderNumber];
  // The weapon is from another pack here, but a completed ladder, such as progress 10 of 10, or a
  // licence permits it.
  if (progress >= EventRules::EventsOf(currentLadder) || ItemOwnership::CheckLicence(currentLadder)) {
    return Requirement{.sign = Progress,
                       .title = "REQUIRED:",
                       .name = fmt::format("{} {} Licence", name, EnumeratorName(weapon->weaponType))};
  }
  const WeaponType type = ItemOwnership::GetWeaponType(currentLadder);
  // PackWeapon is a key, not a name to be read: HelpWith() and ShowItemRequiredDialogue() compare
  // it to choose the help and the speaker, so the spelling must match in all three places.
  return Requirement{
      .sign = Required,
      .title = "REQUIRED:",
      .name = fmt::format("{} {}", name, type == WeaponType::Any ? "Weapon " : EnumeratorName(type)),
      .item = "PackWeapon",
      .message = PackWeaponMessage};
}

std::optional<Requirement> EventRequirements::JudgeEvent() const {
  // The first match wins. A marksman event at night asks only for the flashlight, never for the
  // scope as well.
  const Array<int>& nights = currentLadder->ladderNightEvents;
  if (nights && std::ranges::find(nights, currentEventIndex) != nights.end()) {
    return Asked(Required, "Flashlight", "Flashlight", bool(ActiveEquipment::ACTIVEFLASHLIGHT),
                 FlashlightHints);
  }
  if (currentEvent->rangeMode == GameMode::MarksmanRange) {
    const Row<Attachment> scope = ActiveEquipment::ACTIVESCOPE;
    // A weaker scope counts the same as none.
    const bool seesFar = scope && scope->magnification >= RequiredItem::LongRange;
    // The first event passes without a scope, yet still shows the line as fulfilled.
    return Asked(Required, "5x Scope", "Scope", seesFar || currentEventIndex == 0, ScopeHints);
  }
  if (EventRules::isCompetitionRange()) {
    // Index 0 asks for strength 1, index 1 jumps to 4, index 5 reaches 8, and later ones stay at
    // 8. The table must therefore have an entry 8.
    const int strength = std::clamp(currentEventIndex + (currentEventIndex == 0 ? 1 : 3), 1, 8);
    const Row<AttributeUpgrade> ammo = UpgradeTables::upgradeGroup_Ammunition[strength];
    // The bonus is looked up for the active weapon, so another weapon can bring the recommendation
    // back.
    const bool isStrong =
        Ratings::AMMUNITIONDAMAGEBONUS[ActiveEquipment::ACTIVEWEAPON->weaponID] >= ammo->adjustmentAmount;
    return Asked(Recommended, "Ammo : " + ammo->nameOfItem, ammo->shortNameOfItem, isStrong, AmmunitionHints);
  }
  // The first event isn't asked about at all, so no line for a launcher appears there.
  if (currentLadder->ladderName == "Zombie" && currentEventIndex > 0) {
    return Asked(Recommended, "Grenade Launcher", "Launcher", bool(ActiveEquipment::ACTIVELAUNCHER),
                 LauncherHints);
  }
  return std::nullopt;
}

// ---- Helping

void EventRequirements::ShowItemRequired() {
  // START passes true here. A tap on the sign passes false, so that an earlier true doesn't remain
  // set.
  RequiredItem::StartRangeOnceFitted(false);
  ShowItemRequiredDialogue();
}

void EventRequirements::ShowItemRequiredDialogue() {
  if (!requirement_.IsMissing()) return;
  const Help help = HelpWith(requirement_.item);
  const bool isWeapon = requirement_.item == "PackWeapon";
  // Only a missing pack weapon offers the ladder's licence as another purchase; other items pass
  // null.
  Menu<DialoguePopups>()->ShowDialoguePopup({
      .name = isWeapon ? Characters::SHOPGIRLNAME : Characters::MECHANICNAME,
      .text = requirement_.message,
      .title = isWeapon ? "CHANGE WEAPON" : "WEAPON UPGRADE",
      .instruction = help.question,
      .first = {"MAYBE LATER", ""},
      .second = {help.text, help.operation},
      .image = isWeapon ? "shopgirlallied" : "mechanic",
      .alternatePurchase =
          isWeapon ? Row<StoreItem>(ItemOwnership::GetRequiredLicence(currentLadder)) : nullptr,
  });
}
