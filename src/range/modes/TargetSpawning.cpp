/*
 * Lays out one event at a time. SetRangeEvent clears the old one and starts the SpawnTargets
 * routine, which resets the shared layout and run, lets Prepare choose a layout by game mode, and
 * hands the places it returns to TargetPlacing. Modes that put down their own targets, or have
 * them in the loaded template, return no places. Scoring totals, the player with the gun, the
 * night check and the extras of single modes come afterwards, because later steps read what
 * earlier ones left in layout.
 */
#include "range/modes/TargetSpawning.h"

#include <fmt/format.h>

#include "catalogue/Ladder.h"
#include "catalogue/LadderEvent.h"
#include "catalogue/RangePacks.h"
#include "device/AudioHandler.h"
#include "engine/math/Numbers.h"
#include "engine/object/World.h"
#include "engine/resources/Resources.h"
#include "range/AroundRun.h"
#include "range/NightController.h"
#include "range/RangeScenery.h"
#include "range/RangeStage.h"
#include "range/RunLifecycle.h"
#include "range/display/RunDisplay.h"
#include "range/display/ScoreFeed.h"
#include "range/modes/DestructionTargets.h"
#include "range/modes/EventTuning.h"
#include "range/modes/SideshowLayout.h"
#include "range/modes/StageLayout.h"
#include "range/modes/TargetPlacing.h"
#include "range/modes/ZombieLayout.h"
#include "range/replays/Recording.h"
#include "range/targets/TargetHandler.h"
#include "range/weapon/ShotDecals.h"
#include "screens/ScreenRequests.h"
#include "screens/TabBar.h"
#include "screens/guidance/TutorialLink.h"
#include "state/ActiveEquipment.h"
#include "state/DebugMode.h"
#include "state/GameFlow.h"

void TargetSpawning::SetRangeEvent(Row<LadderEvent> range) {
  StopRun();  // which would look for its targets
  DestroyTargets();
  Start(SpawnTargets(range), "SpawnTargets");
}

void TargetSpawning::DestroyTargets() {
  // Stopped first, so that a routine waiting for its next frame can't go on building with objects
  // that are gone. Only the objects are destroyed here; layout keeps its old entries until
  // InitSpawnTargets resets it.
  StopRoutines("SpawnTargets");
  for (const Ref<SceneObject>& object :
       {layout.spawnContainer, layout.targetContainer, layout.zombieScratchParent, layout.bullseyeTextParent,
        layout.decalParent, layout.initTarget}) {
    Destroy(object);
  }
}

Routine TargetSpawning::SpawnTargets(Row<LadderEvent> range) {
  co_await NextFrame();
  currentRangeEvent = range;
  currentLadder = GameFlow::CURRENTACTIVELADDER;
  const GameMode mode = currentRangeEvent->rangeMode;
  // Needs the event and the ladder set above, and must come before Prepare, whose results it would
  // wipe.
  InitSpawnTargets();
  const TargetPlaces places = Prepare();
  // Relies on the mode's layout having stored its container in layout; a new mode must do so too.
  layout.spawnContainer->Rename("SpawnContainer");
  layout.spawnContainer->SetActive(true);
  As<RunDisplay>()->ShowDontShootUI(mode);
  if (!Menu<TutorialLink>()->GetTutorialHandler()->IsTutorialEnded()) {
    CalculateTutorialRequirements();
  }
  As<TargetPlacing>()->PlaceTargets(places);
  // Counted only after placing, since the reset has emptied the list.
  layout.totalHostages = static_cast<int>(layout.hostageLiveTargets.size());
  // Zombies need no such sum, as AddZombie has already added up their points.
  if (mode == GameMode::SimpleRange || mode == GameMode::MarksmanRange || mode == GameMode::ActionRange) {
    CalculateScoringRequirements();
  }
  BringPlayer();
  if (currentLadder->ladderNightEvents) {
    co_await NextFrame();
    layout.isEventNightMode = NightController::CheckNightMode(layout.numberOfTargets);
  }
  // ThrowFruit takes its kinds from destructionLiveTargets as it starts, so the fruit is set up
  // ahead of the run. Destruction mode leaves this step to BreakThings.
  if (mode == GameMode::FlyingFruitRange) As<DestructionTargets>()->SpawnDestructionTargets(false);
  if (mode == GameMode::ShootingAlley) OpenAlley();

  co_await NextFrame();
  // Other runs end the routine here; a replay opens its own screen and starts the countdown by
  // itself.
  if (!Recording::PLAYBACK_isPlayback) co_return;
  Menu<ScreenRequests>()->RequestUI("RangeUI-Replay");
  As<RunLifecycle>()->RangeCountDown();
}

void TargetSpawning::InitSpawnTargets() {
  // Assigning fresh values drops all that the last event left. It has to come first, because the
  // lines below already write into layout.
  layout = {};
  run = {};
  layout.listIndex = currentRangeEvent->eventListIndex;
  const int last = currentLadder->ladderEvents.Length() - 1;
  // The event's place in the ladder from 0 to 1: with 11 events, index 5 gives 5 / 10 = 0.5. A
  // ladder of one event keeps the default, which also avoids dividing by zero.
  if (last > 0) layout.indexValue = layout.listIndex / static_cast<float>(last);
  const GameMode mode = currentRangeEvent->rangeMode;
  if (mode == GameMode::ActionRange) layout.sequenceRepeat = 1;
  if (mode == GameMode::MarksmanRange) layout.idealTargetResponseTime = 3;
  layout.targetContainer = NewObject("TargetContainer");

  As<RangeScenery>()->ToggleExtraObjects();
  As<ShotDecals>()->InitDecalPool();
  AudioHandler::LoadAmbientSounds();
  AudioHandler::PlayInRangeMusic();
  AudioHandler::PrepareAnnouncer();
  if (NightController::GetTorchState()) NightController::SetTorchState(false);
}

// ---- What each mode puts there

TargetPlaces TargetSpawning::Prepare() {
  const int pack = currentLadder->ladderPack;
  const std::string& event = currentRangeEvent->eventRange;
  // A result with slots leaves the placing to TargetPlacing. An empty one means that the targets
  // are already there or come by another way, so that only the changes to layout count.
  switch (currentRangeEvent->rangeMode) {
    case GameMode::SimpleRange:
    case GameMode::MarksmanRange:
      return PreparePasses();
    case GameMode::MultiTargetRange:
      return PrepareCrowd();
    case GameMode::ShootingAlley:
      return PrepareAlley();
    case GameMode::ActionRange:
      return As<StageLayout>()->PrepareStages();
    case GameMode::Zombie:
      As<ZombieLayout>()->PrepareZombies();
      return {};
    case GameMode::Destruction:
    case GameMode::FlyingFruitRange:
      As<DestructionTargets>()->PrepareSetPiece();
      return {};
    case GameMode::SideshowRange:
      As<SideshowLayout>()->PrepareSideshow();
      return {};
    // The targets of these come with their places.
    case GameMode::NominatedTarget:
      SpawnPlaces(TargetPlaces::PathOf(pack, event, "Prefab_Targets"), "");
      return {};
    case GameMode::WaveMode:
      // The lookup by at() throws for a pack that has no prefix, before anything is loaded.
      SpawnPlaces(fmt::format("RangePrefabs/Targets/Prefab_Targets_{}{}",
                              RangePacks::rangePrefix.at(static_cast<size_t>(pack)), event),
                  "");
      return {};
    default:
      return {};
  }
}

TargetPlaces TargetSpawning::SpawnPlaces(const std::string& path, const std::string& target) {
  DebugLog(" Trying to load: {}", path);
  // Kept in layout so that DestroyTargets can find it later. Callers that ignore the returned
  // places call this for that effect alone.
  layout.spawnContainer = Instantiate(Resources::LoadTemplate(path), Zero);
  return {.target = target, .slots = TargetPlaces::Below(*layout.spawnContainer)};
}

// The same targets twice, one after the other.
TargetPlaces TargetSpawning::PreparePasses() {
  const auto tuning = As<EventTuning>();
  // Comes before the length, repeat and offset are read below.
  tuning->SetDifficultyValues();
  layout.numberOfTargets = layout.sequenceLength * layout.sequenceRepeat;
  const auto [begin, end] = layout.sequenceOffset;
  // The end is exclusive. With an offset of 3 to 8 and two passes the sequence is 3 4 5 6 7 3 4 5
  // 6 7. The count above agrees only if sequenceLength is the width of the offset, here 5 * 2 =
  // 10.
  for (int pass = 0; pass < layout.sequenceRepeat; ++pass) {
    for (int slot = begin; slot < end; ++slot) layout.currentRangeSequence.push_back(slot);
  }
  // Called when the target count and the whole sequence are in place.
  tuning->GenerateDifficultySequences();
  DebugLog(
      "SpawnTargets() : || ------------------------------------ || Target Up Time = {}, Numer of Targets = "
      "{}, targetHealth = {}, targetMoveSpeed = {}, sequenceLength = {}, sequenceOffset = [{}], [{}], "
      "movingTargetPercent = {}, numberMultiTargets = {}, number of Civilians = {}, number of Hostages = {}",
      layout.targetUpTime, layout.numberOfTargets, layout.targetHealth, layout.targetMoveSpeed,
      layout.sequenceLength, begin, end, layout.movingTargetPercent, layout.numberMultiTargets,
      layout.numberOfCivTargets, layout.numberOfHosTargets);
  const int pack = currentLadder->ladderPack;
  return SpawnPlaces(TargetPlaces::PathOf(pack, currentRangeEvent->eventRange),
                     RangePacks::GetPrefabToSpawn(pack, TargetType::Default));
}

// All at once. A lesson says which ones.
TargetPlaces TargetSpawning::PrepareCrowd() {
  const int pack = currentLadder->ladderPack;
  // The fraction is dropped, so a tuned value of 7.8 gives 7 targets.
  layout.numberOfTargets =
      Truncate(layout.Tuned(currentLadder->ladderMinTargets, currentLadder->ladderMaxTargets));
  layout.targetUpTime = 30;
  layout.targetMoveSpeed = 0;
  layout.targetHealth = 25;
  return SpawnPlaces(TargetPlaces::PathOf(pack, currentRangeEvent->eventRange),
                     "RangeTargets/Target_" + RangePacks::targetNames.at(static_cast<size_t>(pack)));
}

TargetPlaces TargetSpawning::PrepareAlley() {
  // Six fixed slots, passed once. Sequence and length are set by hand and must be changed
  // together, since PassOf tells the passes apart by the length.
  layout.currentRangeSequence = {0, 1, 2, 3, 4, 5};
  layout.sequenceLength = 6;
  return SpawnPlaces("RangePrefabs/Targets/00_ShootingAlley/Prefab_Targets_ShootingAlley_01",
                     "RangeTargets/Target_Clamp");
}

// ---- Behind the targets

// All that the player may hit, with every hit but the first in a streak.
void TargetSpawning::CalculateScoringRequirements() {
  constexpr float MinimumStreakMultiplier = 1.1f;
  int points = 0;
  // Target i belongs to entry i of the sequence, so both lists must keep the same order, and the
  // sequence may not be the shorter one. Civilians are counted but add no points.
  for (size_t i = 0; i < layout.liveTargets.size(); ++i) {
    const bool isCivilian = layout.IsCivilian(layout.currentRangeSequence[i]);
    ++(isCivilian ? layout.totalCivilianTargets : layout.totalHostileTargets);
    if (!isCivilian) points += layout.liveTargets[i]->maxDamage;
  }
  for (const Ref<TargetHandler>& companion : layout.multiLiveTargets) points += companion->maxDamage;
  layout.totalMultiTargets = static_cast<int>(layout.multiLiveTargets.size());
  constexpr float Rounding = 0.01f;  // 100 * 2.1 would make 209
  // Each point counts once plainly and once more with the multiplier. Three hostile targets and
  // one companion of 100 each make 400 points, and 400 * 2.1 gives 840.
  layout.totalHitPoints = Truncate(static_cast<float>(points) * (MinimumStreakMultiplier + 1) + Rounding);
  DebugLog("totalHostileTargets = {}, totalCivilianTargets = {}, totalMultiTargets = {}, totalHitPoints = {}",
           layout.totalHostileTargets, layout.totalCivilianTargets, layout.totalMultiTargets,
           layout.totalHitPoints);
}

void TargetSpawning::BringPlayer() {
  Menu<ScoreFeed>()->InitFloatingText();
  const Ref<RangeStage> scene = FindFirst<RangeStage>();
  scene->InitRange(currentRangeEvent->rangeMode);
  // A stage that already holds a gun keeps it, so laying out another event there adds no second
  // one.
  if (!scene->spawnedGun) scene->SpawnGun(ActiveEquipment::ACTIVEWEAPON);
}

// There is no countdown and no end: the player may shoot at once.
void TargetSpawning::OpenAlley() {
  Menu<TabBar>()->CloseTabBar();
  Menu<ScreenRequests>()->RequestUI("RangeUI-Started");
  As<RunLifecycle>()->InitStartRange();
  // Started as a routine of its own, so that SpawnTargets goes on without waiting for the lesson
  // to end.
  Start(Menu<AroundRun>()->AlleyTutorial());
}
