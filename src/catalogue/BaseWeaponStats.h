#pragma once

// A weapon's six ratings before the player's upgrades.
struct BaseWeaponStats {
  float damage = 0;
  float stability = 0;
  float accuracy = 0;
  float capacity = 0;
  float operationSpeed = 0;
  float damagePerSecond = 0;
};
