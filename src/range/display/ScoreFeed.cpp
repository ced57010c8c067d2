/*
 * Shows the player short messages about hits, the end of a stage and being hit. The feed methods
 * write a line, which restarts its fade, and the ones for special hits also throw up a floating
 * text. UpdateScoreFeed goes through a routine so that it can wait, and refreshes the score along
 * with the line. The banner and the flash run as routines held in banner_ and flash_, and starting
 * either anew stops the one still running.
 */
#include "range/display/ScoreFeed.h"

#include "device/AudioHandler.h"
#include "engine/math/Random.h"
#include "engine/object/World.h"
#include "engine/resources/Resources.h"
#include "range/RangeState.h"
#include "screens/controls/RangeScoreText.h"
#include "screens/controls/Tweens.h"
#include "state/RangeRunState.h"

namespace {

constexpr Colour White{1, 1, 1, 1}, Unseen{1, 1, 1, 0};
constexpr Colour Praise{0.16f, 0.8f, 0.23f, 0.75f}, Blame{1, 0.14f, 0.12f, 0.75f};

constexpr const char* RangeFallingText = "UI-Prefabs/RangeFallingLabel";

void ShowScore() {
  if (const auto range = Range()) range->UpdateScoreGUI();
}

}  // namespace

// ---- The line

void ScoreFeed::HeadshotScoreFeed(int damage) {
  WriteFeed(fmt::format("Headshot + {}", damage));
  CallOut("HEADSHOT", Praise);
}

void ScoreFeed::BullsEyeScoreFeed(int damage) {
  WriteFeed(fmt::format("Bullseye + {}", damage));
  CallOut("BULLSEYE", Praise);
}

void ScoreFeed::CivilianScoreFeed(int damage) {
  // No plus sign here or in the text below, because the number is negative and brings its own: -50
  // gives "Civilian -50" and "CASUALTY-50".
  WriteFeed(fmt::format("Civilian {}", damage));
  CallOut(fmt::format("CASUALTY{}", damage), Blame);
}

void ScoreFeed::UpdateScoreFeed(const std::string& text, int points, float delay) {
  const std::string line = points == 0 ? text + " " : fmt::format("{} {}", text, points);
  Start(WriteFeedLater(line, delay));
}

// The text is taken by value because the routine may go on after the caller's string is gone.
Routine ScoreFeed::WriteFeedLater(std::string text, float delay) {
  if (delay > 0) co_await Seconds(delay);
  WriteFeed(text);
  ShowScore();
}

void ScoreFeed::WriteFeed(const std::string& text) {
  scoreFeed_1->SetText(text);
  scoreFeedFade->ResetFeed();
}

// ---- Floating texts

// So that the first hit doesn't have to wait for them.
void ScoreFeed::InitFloatingText() {
  for (const char* const path : {Tweens::FallingText, RangeFallingText}) Resources::LoadTemplate(path);
}

void ScoreFeed::SpawnRangeFloatingText(const std::string& tagline, float newVel, Colour colour) {
  constexpr float Slowing = -4, MostAside = 1.5f;
  const auto label = Instantiate(Resources::LoadTemplate(RangeFallingText));
  if (!label) return;
  // A random sideways speed, to the left or right, keeps the texts of quick hits from lying on top
  // of each other.
  const float aside = Random::Range(-MostAside, MostAside);
  label->Get<RangeScoreText>()->Init(tagline, {.velocity = {aside, newVel}, .acceleration = Slowing}, colour);
}

void ScoreFeed::CallOut(const std::string& text, Colour colour) {
  SpawnRangeFloatingText(text, Random::Range(1.8f, 2.1f), colour);
}

// ---- The banner

void ScoreFeed::PlayStageComplete(bool isPass) {
  RangeRunState::LockControls();
  stageCompleteRight->BringIn();
  stageCompleteLeft->BringIn();
  for (const auto* const plate : {&scMainLeft, &scMainRight}) (*plate)->object->SetActive(isPass);
  for (const auto* const plate : {&scFailLeft, &scFailRight}) (*plate)->object->SetActive(!isPass);
  // Makes the glow transparent at once, so that nothing of it shows before PlayBanner lights it on
  // a pass.
  for (const auto* const heat : {&scHeatLeft, &scHeatRight}) (*heat)->SetColour(Unseen);
  // Without this, the routine of an earlier banner would go on and dismiss the new one too soon.
  banner_.Stop();
  banner_ = Start(PlayBanner(isPass));
}

Routine ScoreFeed::PlayBanner(bool isPass) {
  constexpr float UntilTheyMeet = 0.7f, Cooling = 1.8f;  // seconds
  co_await Seconds(UntilTheyMeet);
  const Ref<ParticleSystem> effect = isPass ? scSpark : scDusty;
  effect->Play();
  if (isPass) {
    AudioHandler::PlayUISound(AudioHandler::aUICoinExplosion);
    for (const auto* const heat : {&scHeatLeft, &scHeatRight}) {
      // Started without waiting, so both plates cool together. They are done 2.5 seconds after the
      // banner began, before it is dismissed at 3.1.
      Start(Menu<Tweens>()->LerpUIButtonColour(*heat, White, Unseen, Cooling));
    }
  } else {
    AudioHandler::LoadAnnounce(Announcement::StageFailed);
  }
  co_await Seconds(2.4f);
  ResetStageComplete();
  // The effect outlasts the dismissal by a moment while the panels leave.
  co_await Seconds(0.3f);
  effect->Stop();
  effect->Clear();
  DebugLog("Notification: No delegate set for stage complete function.");  // nothing waits for it
}

void ScoreFeed::ResetStageComplete() {
  stageCompleteLeft->Dismiss();
  stageCompleteRight->Dismiss();
  for (const auto* const plate : {&scMainLeft, &scMainRight, &scFailLeft, &scFailRight})
    (*plate)->object->SetActive(false);
}

// ---- The flash

void ScoreFeed::ScreenFlash() {
  if (!zFlasher) return;
  // An older fade would otherwise hide the flasher in the middle of the new flash.
  flash_.Stop();
  flash_ = Start(FadeFlash());
}

Routine ScoreFeed::FadeFlash() {
  zFlasher->Hide(false);
  co_await Menu<Tweens>()->LerpUIButtonColour(zFlasher, White, Unseen, 0.8f);
  zFlasher->Hide(true);
}
