/*
 * Each method passes its own name to NotBuilt and uses none of its arguments. Calls to
 * UpdateScoreFeed in the header also arrive here, through UpdateScoreFeedDelay, and so carry the
 * label of the delayed form.
 */
#include "range_ui/ScoreFeed.h"

#include "engine/Log.h"

void ScoreFeed::HeadshotScoreFeed(int) { NotBuilt("ScoreFeed::HeadshotScoreFeed"); }

void ScoreFeed::BullsEyeScoreFeed(int) { NotBuilt("ScoreFeed::BullsEyeScoreFeed"); }

void ScoreFeed::CivilianScoreFeed(int) { NotBuilt("ScoreFeed::CivilianScoreFeed"); }

void ScoreFeed::OverDamageScoreFeedDelay(const std::string&, int) {
  NotBuilt("ScoreFeed::OverDamageScoreFeedDelay");
}

void ScoreFeed::UpdateScoreFeedDelay(const std::string&, Vector3, const std::string&, float, int, float) {
  NotBuilt("ScoreFeed::UpdateScoreFeedDelay");
}

void ScoreFeed::HideFeedText() { NotBuilt("ScoreFeed::HideFeedText"); }

void ScoreFeed::InitFloatingText() { NotBuilt("ScoreFeed::InitFloatingText"); }

void ScoreFeed::SpawnFloatingText(Vector3, const std::string&, float) {
  NotBuilt("ScoreFeed::SpawnFloatingText");
}

void ScoreFeed::PlayStageComplete(bool) { NotBuilt("ScoreFeed::PlayStageComplete"); }

void ScoreFeed::ResetStageComplete() { NotBuilt("ScoreFeed::ResetStageComplete"); }

Routine ScoreFeed::ScreenFlash() {
  NotBuilt("ScoreFeed::ScreenFlash");
  // This co_return makes the function a coroutine. Without it the body would be an ordinary one
  // that ends without returning the Routine it promises.
  co_return;
}

Routine ScoreFeed::LerpUIButtonColour(Ref<Button>, Colour, Colour, float) {
  NotBuilt("ScoreFeed::LerpUIButtonColour");
  // Needed for the same reason as in ScreenFlash: it turns the body into a coroutine that ends at
  // once, without touching the button.
  co_return;
}
