// Something that can be mounted on a weapon. Its table lies as a weapon's does: millimetres, x towards the
// muzzle, y away from the weapon, with the point where it is mounted at the origin. That is a rail's upper
// side, a muzzle's middle, the middle of a receiver's rear end, or the front upper edge of a magazine.
//
// Parts that the game knows by name:
//   "M_Lens"   glass: see-through where it is made of ClearGlass, coated where it is made of CoatedGlass
//   "Beam"     shines while its torch is on, which any item may have
//   "Z_Hinge"  turns about its hinge; the pose that it can take is marked beside it, and a lens turns with it
//   "Z_Stock"  is drawn out along its way
//   "MagazineOnTop"  is shown in place of "Magazine" on weapons that carry it above them
// Empty parts are marks, turned by their movement: "A_UPRail1" and others are a mount's rails, at their
// middles, and a "Handhold" is where the other hand holds the weapon.
#pragma once

#include <functional>
#include <span>
#include <string>
#include <string_view>
#include <vector>

#include "content/modelling/Model.h"

// Items name their rarer members.
#pragma clang diagnostic ignored "-Wc99-designator"

inline constexpr Finish ClearGlass = Finish::Lamp, CoatedGlass = Finish::Bore;

// What a finger does to it; Handling.cpp has the behaviours with their settings.
enum class Handled {
  NotAtAll,
  ByTap,            // its clip plays there and back
  BySwipe,          // the same
  AsBipod,          // swings out by a swipe, and its legs open by a tap
  AsBipodGrip,      // a swipe draws its legs, and a tap folds it
  AsTacticalBipod,  // folds and extends by swipes
  AsOwnBipod,       // of the weapon itself: a swipe swings it out and back
  AsLauncher,
  AsSlidingStock,
  AsFoldingStock,
  AsAdvancedStock,  // folds, is drawn out, and has a cheek piece that goes up in steps
  AsPistolStock,    // folds and is drawn out
  AsShoulderRest,   // follows the finger up from a stock's end
  AsCheekPiece,     // goes up in steps
  AsMagnifier,      // swings aside, out of the view of the sight before it
  AsLensCap,        // is closed and opened by swipes
};

struct Item {
  std::string_view name;  // the catalogue's short name
  std::function<void(Model&)> model;
  Handled handled = Handled::NotAtAll;
  // The clip that moves a part, where there are several; the first one is the default.
  struct Motion {
    std::string_view clip, part;
    bool isReturn = false;
  };
  std::vector<Motion> motions = {};
  bool isOpen = false;        // as modelled: its clip ends there, and begins with the parts moved
  bool opensOnRange = false;  // and lies folded until then
  // For weapons that it fits only in another form; Attachment_SubstituteMesh knows which.
  struct Variant {
    std::string_view suffix;
    std::function<void(Model&)> model;
  };
  std::vector<Variant> variants = {};
};

namespace ItemTables {

std::span<const Item> Sights();
std::span<const Item> Scopes();
std::span<const Item> UnderBarrel();
std::span<const Item> Muzzles();
std::span<const Item> Stocks();
std::span<const Item> Magazines();
std::span<const Item> Mounts();

}  // namespace ItemTables
