/*
 * Each method here passes its MenuInterface name to NotBuilt and does nothing more; those that
 * return a number give 0.
 */
#include "menu/RankDisplay.h"

#include "engine/Log.h"

Routine RankDisplay::SaveRankInformation() {
  NotBuilt("MenuInterface::SaveRankInformation");
  co_return;
}

int RankDisplay::ReturnRank(int experience) const {
  NotBuilt("MenuInterface::ReturnRank");
  return {};
}

void RankDisplay::DebugAddXP() { NotBuilt("MenuInterface::DebugAddXP"); }

int RankDisplay::StoredRank() {
  NotBuilt("MenuInterface::StoredRank");
  return {};
}

void RankDisplay::LoadRankMaterials() { NotBuilt("MenuInterface::LoadRankMaterials"); }
