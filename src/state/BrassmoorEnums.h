// The game's shared vocabulary. The numbers stand in files, stored settings and replays, and the names of
// some members are shown or lead to resources, so both stay as they are.
#pragma once

#include <string_view>
#include <vector>

#include "engine/object/Component.h"

// Catalogue and economy

enum class TypeOfItem {
  Weapon,
  Attachment,
  ShootingRange,
  Skin,
  Pack,
  Destructable,
  Icon,
  Bundle,
  Camouflage,
  StoreItem,
  UpgradeAttachment,
  AttributeUpgrade,
  NoType,
  Consumable,
  Licence,
};

// The two SALE_ members charge half the price. Gift is for the one weapon that is given, not sold.
enum class CurrencyType { Coins, PrizeMoney, Ammunition, SALE_Coins, SALE_PrizeMoney, Gift, Multi };

// Any, Allied and Standard are categories of lists and ladders; no weapon is of these.
enum class WeaponType {
  Assault,
  Heavy,
  Rifle,
  SMG,
  PDW,
  Shotgun,
  Battle,
  Melee,
  Pistol,
  Throwable,
  Any,
  Allied,
  Standard,
};

enum class WeaponPack { None, Standard, Allied, Swat, Length };

// How large a case the dealer shows a weapon in.
enum class CaseType { Pistol, SMG, Rifle, Sniper };

enum class AttachmentType {
  notApplicable,
  Scope,
  Laser,
  Flashlight,
  Launcher,
  Grip,
  Bipod,
  Handle,
  Bayonet,
  Suppressor,
  IRSpotter,
  ThermalScope,
  NightVisionScope,
  Stock,
  Magazine,
  Native,
  ReflexScope,
  SniperScope,
  IronSights,
  Barrel,
};

// What a rail mount, a mount point, a training level or a modification changes.
enum class UpgradeType {
  notApplicable,
  RailMount,
  RailMountPoint,
  BarrelMountPoint,
  StockMountPoint,
  SideMountPoint,
  ScopeMountPoint,
  ForegripMountPoint,
  RateOfFire,
  AmmoCapacity,
  ReloadSpeed,
  SightingSpeed,
  ActionSpeed,
  HoldBreath,
  Accuracy,
  AmmunitionType,
  HeavyBarrel,
  Licence,
  Mastery,
  WarsawAttachment,
};

// Cartridges, and the spent cases that weapons throw.
enum class AmmoTypes {
  Ammo_9x19,
  Ammo_22LR,
  Ammo_30_06,
  Ammo_38SW,
  Ammo_38SW_Magnum,
  Ammo_45ACP,
  Ammo_45ACP_Super,
  Ammo_50Cal,
  Ammo_57x28,
  Ammo_556x45,
  Ammo_762x25,
  Ammo_762x33,
  Ammo_762x51,
  Ammo_765x17,
  Ammo_12G_Red,
  Ammo_338LM,
  Ammo_762x54,
  Ammo_9x39,
  Ammo_762x39,
  Ammo_303British,
};

// A weapon's action; the simulator's firing cycle depends on it.
enum class ReceiverType {
  None,
  OpenBolt,
  ClosedBolt,
  Pistol,
  FG42,
  BoltActionRifle,
  SingleShot,
  Revolver,
};

enum class ReloadStyle { Magazine, Individual };
enum class StabilizeMethod { None, Foregrip, Stock, Both };

// The six ratings of a weapon, in this order everywhere.
enum class CharacteristicType { Damage, Stability, Accuracy, Capacity, OperationSpeed, DamagePerSecond };

// A mode of the modification screen, and the mode that shows a line of upgrades.
enum class ModMode { Attach, Skin, Ammo, Special, Custom, None, Settings, Gun };

// Game flow, menus and store

// A screen, or the mode of a range event.
enum class GameMode {
  Init,
  Menu,
  GunSelection,
  MultiTargetRange,
  SimpleRange,
  ActionRange,
  MarksmanRange,
  NominatedTarget,
  WaveMode,
  Destruction,
  Zombie,
  HeavyRange,
  OtherRange,
  AllRanges,
  Simulator,
  MapView,
  Upgrades,
  Dealer,
  CurrencyStore,
  Options,
  LeaderBoards,
  Profile,
  Statistics,
  ShootingAlley,
  SideshowRange,
  ChallengeRange,
  MapviewFreinds,
  FlyingFruitRange,
  SideshowBalloon,
};

// The modes in which the player stands on a range.
constexpr bool IsRange(GameMode mode) {
  switch (mode) {
    case GameMode::MultiTargetRange:
    case GameMode::SimpleRange:
    case GameMode::ActionRange:
    case GameMode::MarksmanRange:
    case GameMode::NominatedTarget:
    case GameMode::WaveMode:
    case GameMode::Destruction:
    case GameMode::Zombie:
    case GameMode::ShootingAlley:
    case GameMode::SideshowRange:
    case GameMode::FlyingFruitRange:
      return true;
    default:
      return false;
  }
}

enum class StoreMode {
  CategoryView,
  CurrencyDecision,
  GlobalStore,
  PrizeMoneyPurchase,
  CoinPurchase,
  NoStore,
  PurchaseConfirmation,
};

enum class ShowcaseMode { Lobby, Simulator, Photo, Animated, NoShowcase };

// The popups.
enum class PanelType {
  Achievement,
  ChallengeComing,
  ScreenShotConfirm,
  TimeGate,
  TimeGateTimeUp,
  SimWeapons,
  AmmoBox,
  Dialogue,
  Generic,
  InviteFriend,
  Purchase,
  Screenshot,
  TabBar,
  DealerPurchase,
  SimOptions,
  AttachPurchase,
  LoginSelection,
  LoginViaEmail,
  LoginViaEmailPassword,
  LoginViaEmailUsername,
  LoginOffline,
  SimpleUpgrade,
  RangeTutorial,
  ChallengeSent,
  LoginMerge,
  SpeechBubble,
  RangeTutorialThin,
  TrainingCertificate,
  InviteSent,
  DialoguePurchase,
};

// The pages of the statistics panel.
enum class PanelMode { GunStats, RangeStats, GlobalLeaderBoards, LocalLeaderBoards };

// How the player aims on the range.
enum class ControlType { GunSelection, Thumbstick, Tilt, ThumbstickSlide, Screen };

// What a scroll list shows.
enum class ListType {
  Packs,
  Ranges,
  Guns,
  Attachments,
  Achievements,
  Friends,
  CoinTransactions,
  PrizeMoneyTransactions,
  Statistics,
  Upgrades,
  Camouflage,
  AttributeUpgrades,
  Events,
  Challenges,
  Dealer,
  SearchUsername,
  SearchEmail,
  LeaderboardsPack,
  LeaderboardsEvent,
  LeaderboardsResult,
  FriendsList,
};

enum class LoadedScene { Base = 0, Allied = 1, Lobby = 100, Simulator = 101 };
enum class SliderType { Camouflage };

// Weapon simulator and attachments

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

// Range, targets and replays

enum class TargetType {
  Default,
  Precision,
  Terrorist,
  ArmouredTerrorist,
  Nominated,
  Zombie,
  Zombie1,
  Zombie2,
  Zombie3,
  Random,
  Civilian,
  Clamp,
  Clamp2,
  Circle,
};

enum class DestructibleType { Apple, BeerBottle, Pineapple, Pumpkin, Watermelon, Box, Barrel };

// How the places for targets are found.
enum class SpawnType { Tagged, NamedSpawns, Zombie };
enum class TargetFallingState { Falling_Destroyed, Falling_Active, NotFalling };
enum class TypeOfTargetHit { Normal, Headshot, Bullseye, Destructable, SideShow, Civilian };
enum class PlaybackState { idle, recording, replayFromGame, replayChallenge, replyToChallenge, replayReply };

// Typed data

// The first byte of a stored array.
enum class ArrayType { Float, Int32, Bool, String, Vector2, Vector3, Quaternion, Color };
enum class StorageType { local, network, encryptedLocal, encryptedNetwork };

// The member's own name, as buttons and the log show it and resource paths end in.
std::string_view NameOf(WeaponType type);
std::string_view NameOf(GameMode mode);

class BrassmoorEnums : public Component {
 public:
  // The classes that screens offer as categories, in their order.
  static std::vector<WeaponType> GetCurrentlyUsedWeaponTypes();
};
