// The places of the game, and what its screens and lists show.
#pragma once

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
