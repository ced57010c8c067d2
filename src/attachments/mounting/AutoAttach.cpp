/*
 * Cycles through a weapon's points on a timer and mounts the next item of each point's list. The
 * constructor fills the lists with candidates, and FirstFrame fits stocks and magazines to the
 * weapon. EveryFrame then takes one of five steps whenever the delay has passed: it selects a
 * point and, if that worked, hands an item to SimGUIFunctions. Each list has its own index, so the
 * points advance independently.
 */
#include "attachments/mounting/AutoAttach.h"

#include "catalogue/Weapon.h"
#include "engine/object/World.h"
#include "engine/time/Time.h"
#include "state/ActiveEquipment.h"

namespace {

using Tables = AttachmentTables;
using Kind = AttachmentConnectionType;

// Must match the cases in EveryFrame, where the default stands for the last step.
constexpr int Steps = 5;

bool FitsWeaponInHand(const Row<Attachment>& item) {
  const int weaponID = ActiveEquipment::ACTIVEWEAPON->weaponID;
  const Array<int>& status = item->itemPurchaseStatus;
  // A missing array, one too short for this weapon's ID and a negative entry all mean that the
  // item doesn't fit.
  return status && weaponID < status.Length() && status[weaponID] >= 0;
}

}  // namespace

// Candidates only: FirstFrame replaces STOCKS and strikes from MAGS what doesn't fit, while the
// other three lists are used as they stand.
AutoAttach::AutoAttach()
    : BOTATT{Tables::attachment_Bayonet,          Tables::attachment_Bipod,
             Tables::attachment_Flashlight,       Tables::attachment_FlashlightGrip,
             Tables::attachment_FoldingGrip,      Tables::attachment_Laser,
             Tables::attachment_FlashlightPistol, Tables::attachment_AFG,
             Tables::attachment_HeavyBipod,       Tables::attachment_BipodForegrip,
             Tables::attachment_TacticalBipod,    Tables::attachment_M203},
      STOCKS{Tables::attachment_BRStock, Tables::attachment_AdvancedFolding, Tables::attachment_SL8Stock,
             Tables::attachment_PistolStock},
      SCOPES{Tables::attachment_ACOG,           Tables::attachment_CarryHandle,
             Tables::attachment_Holographic,    Tables::attachment_C79,
             Tables::attachment_AimReflex,      Tables::attachment_RailwayRDS,
             Tables::attachment_ViperRDS,       Tables::attachment_NXS_RifleScope,
             Tables::attachment_PST_RifleScope, Tables::attachment_Magnifier325x,
             Tables::attachment_HoloCompact,    Tables::attachment_RedCompact,
             Tables::attachment_UTGScope,       Tables::attachment_RDS3x,
             Tables::attachment_RDS15x,         Tables::attachment_2xHuntingRDS,
             Tables::attachment_5xTactical,     Tables::attachment_CompactVariable,
             Tables::attachment_4xSpecter,      Tables::attachment_AimRangefinder,
             Tables::attachment_MiniRDS,        Tables::attachment_RifleSights,
             Tables::attachment_FlipUpSights},
      MAGS{Tables::attachment_Drum556,     Tables::attachment_SMGDrum,      Tables::attachment_PistolDrum,
           Tables::attachment_Extended9mm, Tables::attachment_Pistol50Drum, Tables::attachment_SMG50Drum,
           Tables::attachment_Quad100,     Tables::attachment_Quad60,       Tables::attachment_XMag,
           Tables::attachment_XMagCompact},
      SUPS{Tables::attachment_SMGSuppressor, Tables::attachment_ARSuppressor} {}

void AutoAttach::FirstFrame() {
  // The scene must have an object tagged LocalControl that carries SimGUIFunctions; all later
  // steps go through it.
  guiFunctions = FindTagged("LocalControl")->Get<SimGUIFunctions>();
  // The weapon's own stock and magazine come last.
  STOCKS = guiFunctions->compatibleStocks;
  // Tested before Native is added. Otherwise the list would never be empty, and the step would run
  // for weapons with nothing to exchange.
  if (!STOCKS.empty()) {
    addSto = true;
    STOCKS.push_back(Tables::attachment_Native);
  }
  // Must come before the test for emptiness, which is to count only magazines that fit.
  std::erase_if(MAGS, [](const Row<Attachment>& each) { return !FitsWeaponInHand(each); });
  if (!MAGS.empty()) {
    addMag = true;
    MAGS.push_back(Tables::attachment_Native);
  }
}

void AutoAttach::EveryFrame() {
  if (!started) return;
  accTime += Time::frame;
  if (accTime <= timeDelay) return;
  // The excess is dropped, not carried over: with a delay of 1, a step at 1.02 starts again from
  // 0.
  accTime = 0;
  const int present = step;
  // Advanced before the work, so a point that is missing or turned off uses up its turn and can't
  // stall the cycle. Step 4 is followed by 0.
  step = (step + 1) % Steps;
  switch (present) {
    case 0:
      // The flag is tested first, as Select changes what is selected in SimGUIFunctions.
      if (addTop && Select(Direction::Up)) MountNext(SCOPES, attIdT);
      return;
    case 1:
      if (addBot && Select(Direction::Down)) MountNext(BOTATT, attIdB);
      return;
    case 2:
      if (addMag && Select(Kind::Magazine)) MountNext(MAGS, attIdM);
      return;
    case 3:
      if (addSto && Select(Kind::Stock)) MountNext(STOCKS, attIdS);
      return;
    default:
      if (addBar && Select(Kind::Barrel)) MountNext(SUPS, attIdBa);
      return;
  }
}

// False for a weapon without such a point: whatever was selected before must not take the item.
bool AutoAttach::Select(Direction side) const { return guiFunctions->SearchForRailDirection(side, true); }

bool AutoAttach::Select(AttachmentConnectionType type) const {
  guiFunctions->SetFirstRailOfType(type);
  // The call above reports nothing, so the active type shows whether such a point was found.
  return guiFunctions->GetActiveConnectionType() == type;
}

void AutoAttach::MountNext(const Attachments& list, int& next) const {
  if (list.empty()) return;
  // With three items, next goes 0, 1, 2 and then back to 0. The test is made on entry, so between
  // calls next may equal the list's length.
  if (next >= std::ssize(list)) next = 0;
  guiFunctions->AttachmentChosen(list[static_cast<size_t>(next++)]);
}
