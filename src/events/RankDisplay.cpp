/*
 * Turns the player's score into a rank and shows the climb on the tab bar and, while they are
 * open, on the results. SaveRankInformation is the way in: it runs UpdateRank, which stores the
 * new rank first and then fills the bars once for each rank gained, and afterwards it starts the
 * level-up show. The flag isUpdatingRank spans all of the filling and keeps a second update out.
 */
#include "events/RankDisplay.h"

#include "engine/object/Flag.h"
#include "engine/platform/StoredSettings.h"
#include "engine/render/Texture.h"
#include "engine/resources/Resources.h"
#include "events/AfterResults.h"
#include "events/LevelUp.h"
#include "profile/Player.h"
#include "screens/TabBar.h"
#include "state/DebugMode.h"
#include "state/Ranks.h"

namespace {

int LastRank() { return Ranks::RANKINCREMENTS.Length() - 1; }

Shared<Texture> BadgeOf(int rank) {
  return Resources::Load<Texture>(fmt::format("Icons/RankIcons/Rank_{}", rank + 1));
}

// The part of the way from a rank to the next one, above 1 at the end of the last.
float ProgressWithin(int rank, int score) {
  // With thresholds of 100 and 300, a score of 150 at rank 1 gives (150 - 100) / (300 - 100) =
  // 0.25. Rank 0 starts from zero.
  const int start = rank > 0 ? Ranks::RANKINCREMENTS[rank - 1] : 0;
  const int end = Ranks::RANKINCREMENTS[rank];
  return static_cast<float>(score - start) / static_cast<float>(end - start);
}

}  // namespace

int RankDisplay::StoredRank() { return std::clamp(Player::Instance()->previousRank, 0, LastRank()); }

bool RankDisplay::IsPromoted(int score, int rank) {
  return rank < LastRank() && score > Ranks::RANKINCREMENTS[rank];
}

int RankDisplay::ReturnRank(int experience) const {
  // Counts the thresholds below the experience, so one that is just reached doesn't count yet.
  // Above all of them the result is the table's length, one more than LastRank.
  return static_cast<int>(
      std::ranges::count_if(Ranks::RANKINCREMENTS, [&](int threshold) { return threshold < experience; }));
}

void RankDisplay::DebugAddXP() { Player::Instance()->weaponExperience[1] += 1000; }

void RankDisplay::LoadRankMaterials() {
  rankMaterial = Resources::Load<Material>("Icons/RankIcons/Rank_Material");
  secondaryRankMaterial = Resources::Load<Material>("Icons/RankIcons/Rank_Material_Next");
}

Routine RankDisplay::SaveRankInformation() {
  if (isUpdatingRank) co_return;
  // Read before UpdateRank, which overwrites the stored rank; the comparison afterwards would find
  // no gain otherwise.
  const int before = StoredRank();
  co_await UpdateRank();
  const int rank = StoredRank();
  if (rank > before) Start(Menu<LevelUp>()->PlayLevelUp());
  if (rank == 2 && !StoredSettings::Has("RatingOffered")) AfterResults::PlanReview();
}

Routine RankDisplay::UpdateRank() {
  const Flag updating(isUpdatingRank);
  const int score = Player::Instance()->Score();
  int shown = StoredRank(), rank = shown;
  DebugLog(" Total Rank is {}", score);
  while (IsPromoted(score, rank)) ++rank;
  // Stored before the bars fill, so StoredRank already gives the new rank during the animation.
  Player::Instance()->previousRank = rank;
  if (rank > shown) Menu<LevelUp>()->PayPromotion();
  // From rank 1 to 3 it shows 1 and fills, shows 2 and fills, and leaves 3 to the lines below.
  for (; shown < rank; ++shown) {
    ShowRank(shown);
    co_await FillBars();
  }
  ::DebugLog("You are now rank: {}", rank + 1);
  ShowRank(rank);
  Menu<TabBar>()->RefreshTabBarName();

  const float progress = ProgressWithin(rank, score);
  if (resultProgressBar->object->IsActive()) Start(resultProgressBar->LerpOverTime(0.5f, progress));
  co_await rankProgressBar->LerpOverTime(0.5f, progress);
}

void RankDisplay::ShowRank(int rank) {
  rankMaterial->texture = BadgeOf(rank);
  rankNumber->SetText(std::to_string(rank + 1));
  // At the last rank this is the rank itself, so the title turns to "TOP RANK" and the same badge
  // and number appear as the next.
  const int next = std::min(rank + 1, LastRank());
  resultRankTitle->SetText(rank < next ? "NEXT RANK" : "TOP RANK");
  secondaryRankMaterial->texture = BadgeOf(next);
  resultNextLevel->SetText(std::to_string(next + 1));
}

// Up to the end of the rank, and empty again for the next one.
Routine RankDisplay::FillBars() {
  Running onResults;
  if (resultProgressBar->object->IsActive()) onResults = Start(resultProgressBar->LerpOverTime(1, 1));
  co_await rankProgressBar->LerpOverTime(1, 1);
  // The results' bar runs in its own routine; if it were still going, it could write over the
  // reset to 0.
  onResults.Stop();
  rankProgressBar->SetValue(0);
  resultProgressBar->SetValue(0);
}
