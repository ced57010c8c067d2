// The covers behind which screens change: the main fade, the one on the way to a tournament, and the flash of
// the photo mode. Whoever changes a screen covers it, changes it and uncovers it.
#pragma once

#include "engine/ui/Panel.h"
#include "engine/ui/SpriteText.h"
#include "state/MenuDriver.h"

class Fades : public virtual MenuDriver {
  static inline bool isForTournament_ = false;

 public:
  static inline const bool& tourneyFade = isForTournament_;

  Bound<TwoStatePanel> mainFade{PopUps, "_MainFade"};
  Bound<SpriteText> mainFadeText{PopUps, "_MainFade/MainFade_Black/MainFade_Text"};
  Bound<TwoStatePanel> tournFade{PopUps, "TournamentFade"};
  Bound<SpriteText> tpdTapCont{PopUps, "TournamentPopup/ScreenBottomAlign/TPD_TapCont"};

  bool fadedOut = false;
  float mainFadeTime = 0.2f, loadFadeTime = 0.1f;  // seconds

  static void FadeForTournament() { isForTournament_ = true; }  // until the next FadeIn
  void FadeOut(bool showText = true);
  void FadeIn();
  bool GetFadedOut() const { return fadedOut; }
  float GetFadeTime() const { return mainFadeTime; }
  float GetLoadFadeTime() const { return loadFadeTime; }

  Routine CoverScreen();    // until nothing can be seen
  Routine UncoverScreen();  // once what is new has had a moment to load; nothing when it isn't covered

  void HideTFTXT();  // the tournament's "tap to continue"

  // The fade covers the first frame of the game.
  Routine MainFadeInitDelay();

  // At the ends of the fades' dismissals.
  void OnFadeInEnd();
  void OnTFadeInEnd();
};
