// What a run calls out to the player: a line for each hit, floating texts, the banner at its end, and a flash
// when the player is hit.
#pragma once

#include <string>

#include "engine/ui/Button.h"
#include "engine/ui/Panel.h"
#include "shell/MenuDriver.h"

// Gathers the calls that put a run's events on the screen, and binds the feed line and the two end
// panels by their paths under Screens. Hits with no delay and hits with one share a single path,
// since UpdateScoreFeed only forwards to UpdateScoreFeedDelay. MenuDriver is a virtual base, so a
// class that joins this with other menus derived in the same way has one MenuDriver, not several.
class ScoreFeed : public virtual MenuDriver {
 public:
  // The path names each parent from RangeUI-Started down, so renaming or moving one of them in the
  // scene means changing it here.
  Bound<SpriteText> scoreFeed_1{Screens,
                                "RangeUI-Started/RangeTopUIPanel/TabbackgroundParentLeft/UI_Score_Feed1"};
  // Both panels hang under RUI_StageComplete, so a change to that parent's name affects this path
  // and the next.
  Bound<TwoStatePanel> stageCompleteLeft{Screens, "RangeUI-Started/RUI_StageComplete/RUI_StagePanel"};
  Bound<TwoStatePanel> stageCompleteRight{Screens, "RangeUI-Started/RUI_StageComplete/RUI_CompletePanel"};

  void HeadshotScoreFeed(int damage);
  void BullsEyeScoreFeed(int damage);
  void CivilianScoreFeed(int damage);
  void OverDamageScoreFeedDelay(const std::string& content, int score);
  void UpdateScoreFeed(const std::string& content, Vector3 position, const std::string& shotType,
                       float damageMultiplier, int damageInflicted) {
    // The last argument is the delay: 0 asks for the line at once. A change to the delayed form
    // therefore reaches these callers too.
    UpdateScoreFeedDelay(content, position, shotType, damageMultiplier, damageInflicted, 0);
  }
  void UpdateScoreFeedDelay(const std::string& content, Vector3 position, const std::string& shotType,
                            float damageMultiplier, int damageInflicted, float delay);
  void HideFeedText();

  void InitFloatingText();
  // Callers that leave out the velocity get -0.3.
  void SpawnFloatingText(Vector3 spawnPos, const std::string& tagline, float newVel = -0.3f);
  void SpawnRangeFloatingText(Vector3 spawnPos, const std::string& tagline, float newVel,
                              Colour colour = {1, 1, 1, 1});

  void PlayStageComplete(bool isPass);
  void ResetStageComplete();
  // Static and constexpr, so code that waits for the banner can read the 2.75 seconds without
  // having a ScoreFeed.
  static constexpr float GetStageCompleteTimer() { return 2.75f; }  // seconds

  Routine ScreenFlash();
  Routine LerpUIButtonColour(Ref<Button> btn, Colour colA, Colour colB, float overTime);
};
