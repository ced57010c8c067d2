// What a list of challenges tells the event map.
#pragma once

#include "engine/object/Array.h"
#include "profile/backend/ChallengeDetail.h"

// Holds what is known about challenges in static members, so that it can be set while no map is
// open and outlasts each one. MapSelection clears the server flag at a change of tab, MapLaunch
// when a challenge ladder's map is left.
class MapView {
 public:
  static bool GetChallengeLadderState() { return isSetToChallengeLadder; }
  static void SetChallengeLadderState(bool isSet) { isSetToChallengeLadder = isSet; }
  static bool GetChallengeServerState() { return bypassChallengeServerCall; }
  static void SetChallengeServerState(bool isBypassed) { bypassChallengeServerCall = isBypassed; }
  static int GetSelectedChallengeIndex() { return selectedChallengeIndex; }
  static void SetSelectedChallengeIndex(int index) { selectedChallengeIndex = index; }
  // A reference to the shared list: the next SetMapViewChallenges changes what the caller sees.
  static const Array<ChallengeDetail>& GetMapViewChallenges() { return mapViewChallenges; }
  static void SetMapViewChallenges(const Array<ChallengeDetail>& challenges) {
    mapViewChallenges = challenges;
  }

 private:
  static inline bool isSetToChallengeLadder = false;
  static inline bool bypassChallengeServerCall = false;
  static inline int selectedChallengeIndex = 0;
  static inline Array<ChallengeDetail> mapViewChallenges;
};
