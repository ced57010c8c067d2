// The player's rank: its badge, number and progress, brought up to date after every gain of experience.
#pragma once

#include "engine/render/Material.h"
#include "engine/ui/SpriteText.h"
#include "screens/controls/BulgeBar.h"
#include "state/MenuDriver.h"

class RankDisplay : public virtual MenuDriver {
 public:
  Bound<SpriteText> rankNumber{PopUps, "TabBar/TB_RankNumber"};
  Bound<BulgeBar> rankProgressBar{PopUps, "TabBar/Tab_ProgressBar"};
  Bound<BulgeBar> resultProgressBar{Screens, "RangeUI-AnimatedResults/ExperienceBar/ANR_ExperienceBar"};
  Bound<SpriteText> resultRankTitle{Screens, "RangeUI-AnimatedResults/Name_Rank"};
  Bound<SpriteText> resultNextLevel{Screens, "RangeUI-AnimatedResults/ExperienceBar/ANR_NextLevel"};

  Shared<Material> rankMaterial, secondaryRankMaterial;  // the badges of this rank and the next

  bool isUpdatingRank = false;

  Routine SaveRankInformation();
  int ReturnRank(int experience) const;
  void DebugAddXP();
  void ShowRank(int rank);  // on the results the next one, or the last once there is none after it

  // Ranks are indices into the tables. The stored one is always within them.
  static int StoredRank();
  // Whether a score is above the threshold at which the player leaves a rank.
  static bool IsPromoted(int score, int rank);

 protected:
  void LoadRankMaterials();

 private:
  Routine UpdateRank();
  Routine FillBars();
};
