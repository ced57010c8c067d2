// What a run has brought: its figures count up, a medal falls, and the prize adds up line by line. The player
// was paid before, so nothing that happens here costs anything.
#pragma once

#include <array>
#include <string>

#include "economy/RunPrize.h"
#include "engine/ui/Button.h"
#include "engine/ui/Panel.h"
#include "range/AroundRun.h"
#include "screens/controls/BulgeBar.h"

// Holds what the result screen shows and where in the scene each figure goes. AroundRun declares
// TakeFigures and AnimateResultScreen, so code that knows just the base can drive the screen, and
// the animation is a Routine because it spans frames. RunExit calls SkipResultScreen before it
// restarts a run, and BackNavigation asks IsAnimatedResultsActive before the back key may remove a
// ribbon. AroundRun is a virtual base, as it is for RunExit and TournamentPopup, so a class that
// joins them has a single AroundRun.
class ResultsScreen : public virtual AroundRun {
 public:
  // Root of the animated results. The bindings whose path starts with its name hang below it, so
  // deactivating this object takes them off the screen as well.
  Bound<SceneObject> animatedResultsParent{Screens, "RangeUI-AnimatedResults"};
  Bound<SceneObject> dailyRangeBlocker{Screens, "RangeUI-AnimatedResults/ANR_DailyBlocker"};
  Bound<Button> resultPendingLevelUpBlocker{
      Screens, "RangeUI-AnimatedResults/ANR_PendingLevelUpBlocker"};  // until a promotion has been shown

  // Has a root of its own, so it must be shown and hidden apart from the animated results.
  Bound<SceneObject> endGameFriendUI{Screens, "RangeUI-SendChallenge"};

  void TakeFigures() override;
  Routine AnimateResultScreen() override;
  // RunExit calls this first on both ways out of the results, before offers are checked and before
  // the next run is loaded.
  void SkipResultScreen();
  void ResetResultScreen();
  void EndStarParticles();
  // Lowers the flag and does nothing else; the blocker on the screen has to be handled separately.
  void EndPromotion() { LEVELUPPENDING = false; }
  void PointBeginnersOn() const;  // to the map
  // The binding is tested before it is used, so the answer is false while the object doesn't
  // exist.
  bool IsAnimatedResultsActive() const { return animatedResultsParent && animatedResultsParent->IsActive(); }

  HAS_OPERATIONS(ResultsScreen)

 private:
  // One holder stands in the other.
  static std::string_view PipPath(size_t pip);

  // Of the run that is shown.
  struct Figures {
    // The scalars beside it have defaults, so a fresh Figures stands for a run that wasn't passed,
    // with no targets and no score.
    RunPrize prize;
    bool hasPassed = false, isFlawless = false;
    int targets = 0;
    int runningScore = 0, timeBonus = 0;
  };

  void PrepareResultScreen();
  void ShowFigures();
  // Plain call that fills a line at once, whereas CountPrize is a Routine and takes its time over
  // one.
  void ShowPrize(size_t line, const std::string& amount, const std::string& measured);
  void ShowMedal();
  void AnnounceMedal() const;
  int PipsToShow() const;
  Routine CountPrize(size_t line, int before);
  // The label and the unit come by value because a coroutine outlives the call that starts it: a
  // reference to a caller's temporary string would dangle after the first wait.
  Routine Count(Ref<Button> label, int from, int to, std::string unit);
  void FinishResults();
  Routine FreeResultButtons();
  Routine AnimateStars(int level);

  // Kept as a member, since the routines that show the figures go on over later frames and need
  // them to stay put.
  Figures figures_;

  // The paths must match the names in the scene exactly. This label stands directly under
  // ANR_TitleBarA, the title bar that also holds the score, the stamp and the pips' neighbour
  // TargetsDown.
  Bound<SpriteText> time_{
      Screens,
      "RangeUI-AnimatedResults/ANR_Container/ANR_Bkg_Left/ANR_BlueOverlay/ANR_TitleBarA/ANR_TimeLabelA"};
  Bound<SpriteText> runningScore_{Screens,
                                  "RangeUI-AnimatedResults/ANR_Container/ANR_Bkg_Left/ANR_BlueOverlay/"
                                  "ANR_TitleBarA/ANR_TargetsHit/ANR_TargetsHitLabelA"};
  Bound<SpriteText> timeBonus_{Screens,
                               "RangeUI-AnimatedResults/ANR_Container/ANR_Bkg_Left/ANR_BlueOverlay/"
                               "ANR_TitleBarA/ANR_ValueUnderTitle/ANR_AvgTimeLabelA"};
  // Shares the parent ANR_TitleUnderFirstBar with the bar bound next, so the number and its bar
  // move and hide together when that parent does.
  Bound<SpriteText> finalScore_{
      Screens,
      "RangeUI-AnimatedResults/ANR_Container/ANR_Bkg_Left/ANR_BlueOverlay/ANR_TitleBarA/"
      "ANR_TitleUnderFirstBar/ANR_UnderFirstBarValue/ANR_ScoreLabelA"};
  Bound<BulgeBar> scoreBar_{Screens,
                            "RangeUI-AnimatedResults/ANR_Container/ANR_Bkg_Left/ANR_BlueOverlay/"
                            "ANR_TitleBarA/ANR_TitleUnderFirstBar/ANR_GreyUnderTitle/ANR_BulgeBar_1"};
  // Parent of failedStamp_. The failed stamp can't be seen while this panel is inactive, so the
  // panel has to be up for a failed run too.
  Bound<Panel> stamp_{Screens,
                      "RangeUI-AnimatedResults/ANR_Container/ANR_Bkg_Left/ANR_BlueOverlay/ANR_TitleBarA/"
                      "ANR_LargeGreyFinaleTitle/ANR_Stamp_Holder/ANR_Stamp_Panel"};
  Bound<Button> failedStamp_{
      Screens,
      "RangeUI-AnimatedResults/ANR_Container/ANR_Bkg_Left/ANR_BlueOverlay/ANR_TitleBarA/"
      "ANR_LargeGreyFinaleTitle/ANR_Stamp_Holder/ANR_Stamp_Panel/ANR_Failed_Shine"};
  Bound<SpriteText> targets_{
      Screens,
      "RangeUI-AnimatedResults/ANR_Container/ANR_Bkg_Left/ANR_BlueOverlay/ANR_TitleBarA/TargetsDown"};
  // Ten pips, with indices 0 to 9 handed to PipPath. It is static, so it can be called here while
  // the object is still being built. A longer array needs paths from PipPath for the new indices
  // as well.
  std::array<Bound<Panel>, 10> pips_{{
      {Screens, PipPath(0)},
      {Screens, PipPath(1)},
      {Screens, PipPath(2)},
      {Screens, PipPath(3)},
      {Screens, PipPath(4)},
      {Screens, PipPath(5)},
      {Screens, PipPath(6)},
      {Screens, PipPath(7)},
      {Screens, PipPath(8)},
      {Screens, PipPath(9)},
  }};
  // The index is one less than the number in the scene: stars_[0] is Star1 and stars_[3] is Star4.
  std::array<Bound<TwoStatePanel>, 4> stars_{{
      {Screens, "RangeUI-AnimatedResults/ANR_Container/ANR_Stars/Star1"},
      {Screens, "RangeUI-AnimatedResults/ANR_Container/ANR_Stars/Star2"},
      {Screens, "RangeUI-AnimatedResults/ANR_Container/ANR_Stars/Star3"},
      {Screens, "RangeUI-AnimatedResults/ANR_Container/ANR_Stars/Star4"},
  }};

  std::array<Bound<Button>, 5> prizeAmounts_{{
      {Screens,
       "RangeUI-AnimatedResults/ANR_Container/ANR_Bkg_Right/ANR_BlueOverlay/ANR_TitleBarB/ANR_ValueBkgPokey0/"
       "ANR_ValueBkgMain0"},
      {Screens,
       "RangeUI-AnimatedResults/ANR_Container/ANR_Bkg_Right/ANR_BlueOverlay/ANR_TitleBarB/ANR_ValueBkgMain1"},
      {Screens,
       "RangeUI-AnimatedResults/ANR_Container/ANR_Bkg_Right/ANR_BlueOverlay/ANR_TitleBarB/ANR_ValueBkgMain1/"
       "ANR_ValueBkgMain2"},
      {Screens,
       "RangeUI-AnimatedResults/ANR_Container/ANR_Bkg_Right/ANR_BlueOverlay/ANR_TitleBarB/ANR_ValueBkgMain1/"
       "ANR_ValueBkgMain2/ANR_ValueBkgMain3"},
      {Screens,
       "RangeUI-AnimatedResults/ANR_Container/ANR_Bkg_Right/ANR_BlueOverlay/ANR_TitleBarB/ANR_ValueBkgMain1/"
       "ANR_ValueBkgMain2/ANR_ValueBkgMain3/ANR_ValueBkgMain4"},
  }};
  std::array<Bound<Button>, 5> prizeMeasures_{{
      {Screens,
       "RangeUI-AnimatedResults/ANR_Container/ANR_Bkg_Right/ANR_BlueOverlay/ANR_TitleBarB/"
       "ANR_ValueBkgPokey0"},
      {Screens,
       "RangeUI-AnimatedResults/ANR_Container/ANR_Bkg_Right/ANR_BlueOverlay/ANR_TitleBarB/ANR_ValueBkgMain1/"
       "ANR_ValueBkgPokey1"},
      {Screens,
       "RangeUI-AnimatedResults/ANR_Container/ANR_Bkg_Right/ANR_BlueOverlay/ANR_TitleBarB/ANR_ValueBkgMain1/"
       "ANR_ValueBkgMain2/ANR_ValueBkgPokey2"},
      {Screens,
       "RangeUI-AnimatedResults/ANR_Container/ANR_Bkg_Right/ANR_BlueOverlay/ANR_TitleBarB/ANR_ValueBkgMain1/"
       "ANR_ValueBkgMain2/ANR_ValueBkgMain3/ANR_ValueBkgPokey3"},
      {Screens,
       "RangeUI-AnimatedResults/ANR_Container/ANR_Bkg_Right/ANR_BlueOverlay/ANR_TitleBarB/ANR_ValueBkgMain1/"
       "ANR_ValueBkgMain2/ANR_ValueBkgMain3/ANR_ValueBkgMain4/ANR_ValueBkgPokey4"},
  }};
  // Hangs directly under the title bar and not in the chain of lines, so it can be shown or hidden
  // without them.
  Bound<Button> prizeTotal_{Screens,
                            "RangeUI-AnimatedResults/ANR_Container/ANR_Bkg_Right/ANR_BlueOverlay/"
                            "ANR_TitleBarB/ANR_LargeGreyPrizeFinaleTitle"};
  Bound<Button> again_{Screens,
                       "RangeUI-AnimatedResults/ANR_Container/ANR_Container_Buttons/ANR_BTNPanel/"
                       "BtnStandRestart/Button_Stats"};
  Bound<Button> replay_{Screens,
                        "RangeUI-AnimatedResults/ANR_Container/ANR_Container_Buttons/ANR_BTNPanel/"
                        "BtnStandReplay/Button_Replay"};
  // A child of the amount at index 2, beside the measure of that line, so it appears and goes with
  // the third prize line.
  Bound<SpriteText> headshotsTitle_{Screens,
                                    "RangeUI-AnimatedResults/ANR_Container/ANR_Bkg_Right/ANR_BlueOverlay/"
                                    "ANR_TitleBarB/ANR_ValueBkgMain1/ANR_ValueBkgMain2/ANR_ValueTxtA_Toggle"};

  bool LEVELUPPENDING = false;  // a promotion waits to be shown
};
