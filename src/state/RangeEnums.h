// What is shot at on a range, and how it is hit.
#pragma once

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
