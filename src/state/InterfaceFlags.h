// What screens tell each other, and what this edition of the game leaves out.
#pragma once

class InterfaceFlags {
  static inline bool isWarm_ = false, locksChallenges_ = false;

 public:
  static inline const bool& spriteUIInit = isWarm_;  // the interface has been warmed up
  static void BeginWarmUp() { isWarm_ = false; }
  static void EndWarmUp() { isWarm_ = true; }

  static inline const bool& LOCKCHALLENGES = locksChallenges_;
  static constexpr bool OFFLINEAMMOREGEN = true;  // the ammunition box refills while the game is closed
  static constexpr bool RANGETOSHOWCASE = true;   // a completed event leads back to the showcase
  static constexpr bool DEALERFULLVIEW = false;
  static constexpr bool CHRISTMASHATS = false;
  static constexpr bool invitedNewFriend = false;
};
