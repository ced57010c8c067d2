// The parts of a weapon, how they move, and what a finger does to them.
#pragma once

// What a touch landed on.
enum class TouchHit { Weapon, GUI, Attachment, Nothing };
enum class InputAction { Began, Dragged, Stationary, Swiped, Tapped, Released, PinchedIn, PinchedOut };

enum class ChamberState { Loaded, Fired, Empty, Feeding };
enum class SlidePosition { Returned, Extended, Void, Moving, Locked };
enum class HingeState { Up, Down, Moving };
enum class FireModes { Safe, Semi, Full, Burst, None };

// How a magazine goes in.
enum class MagazineType { Generic, Side, Stripper, Top, Shotgun, Hinged };
enum class StockType { Sliding, Animated, Rotating };
enum class AttachmentConnectionType { Picatinny, Barrel, Native, Stock, Magazine, Camouflage, Upgrade, None };

// Where a rail or mount points, or where a finger drags.
enum class Direction { Up, Down, Left, Right, None, Magazine, Stock, Barrel };

// The parts of the grenade launcher that can be operated.
enum class WeaponComponent { Barrel, Trigger, Safety };

enum class FireReturn { Fired, DidNotFire };
enum class FireAnimation { Fire, DryFire, EmptyFire, EndFire };
enum class MagazineSound { MagIn, MagOut, MagBump, LidOpen, LidClose };

// The steps of the simulator's tutorial.
enum class TutorialStepType {
  Slide,
  SlideBack,
  SlideForward,
  HandleUp,
  HandleDown,
  Fire,
  Reload,
  ShotgunReload,
  SlideRelease,
};
