// What can be bought and fitted, and the kinds of it. The numbers of all enumerations in this folder stand in
// files, stored settings and replays, and the names of some members are shown or lead to resources, so both
// stay as they are.
#pragma once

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
