/*
 * Reloads the weapon by magazine or round by round, and plays the game of the second tap
 * meanwhile. A tap starts Reload, or, while the game is open, is only noted; PlayWithGame looks at
 * it in each frame of the clip and lets Judge rate it. The result speeds up the clip and may put
 * in a second round. isReloading lasts for the whole exchange and keeps a second one from
 * starting, and the rounds go in through SetAmmo, which also tells belt and display.
 */
#include "range/weapon/Reloading.h"

#include "catalogue/Weapon.h"
#include "device/AudioHandler.h"
#include "engine/math/Random.h"
#include "engine/object/Flag.h"
#include "profile/Achievements.h"
#include "range/RangeState.h"
#include "range/display/ReloadGame.h"
#include "range/replays/Recording.h"
#include "range/weapon/Sighting.h"
#include "screens/controls/Tweens.h"
#include "simulator/parts/AmmoBeltHelper.h"
#include "simulator/rounds/SimShellManager.h"
#include "state/ActiveEquipment.h"
#include "state/TutorialFlags.h"

namespace {

bool HoldsShotgun() { return ActiveEquipment::ACTIVEWEAPON->weaponType == WeaponType::Shotgun; }

}  // namespace

// ---- Rounds

void Reloading::SetAmmo(int newAmmo) {
  Load(newAmmo);
  if (controller_AmmoBelt) controller_AmmoBelt->AdjustBeltAmmo(ammo);
  if (const auto range = Range()) range->UpdateAmmoDisplayGUI(ammo);
}

void Reloading::ResetAmmoBelt() {
  // The display is not told here, unlike in SetAmmo.
  Load(maxMagCapacity);
  if (controller_AmmoBelt) controller_AmmoBelt->AdjustBeltAmmo(ammo, true);
}

void Reloading::AlterMagazineCapacity(int newCapacity) {
  maxMagCapacity = newCapacity;
  // A new capacity also fills the weapon up to it.
  SetAmmo(newCapacity);
}

// ---- Reloading

// Whoever goes on with it behind the end of the run does so for nothing.
void Reloading::CountReload() {
  RangeRun& run = Range()->run;
  if (!run.rangeIsEnding) ++run.totalReloads;
}

void Reloading::ReloadButtonTap() {
  if (isGameOpen_) {
    isTapped_ = true;
  } else {
    Start(Reload());
  }
}

bool Reloading::TakesTap() const {
  const bool hasAttempt = isGameOpen_ && attempt_ == Attempt::None;
  // One attempt is allowed for each clip. With single rounds a tap is taken at any time, as the
  // next round opens a new game.
  return !isReloading || hasAttempt || reloadStyle == ReloadStyle::Individual;
}

Routine Reloading::Reload() {
  const bool isPlayback = Recording::PLAYBACK_isPlayback;
  // Cleared even if a reload is already running, since the wish is then being met.
  reloadAfterShot = didSuggestReload = false;
  if (isReloading) co_return;
  Recording::RecordGunAction(GunAction::Reload);
  if (isCharging && ammo > 0) {  // or the bolt would stay open; an empty weapon is reloaded on the way
    // Holds the weapon during the wait, so another tap can't start a second reload. Nothing waits
    // between its end and the flag that is set further down.
    const Flag asked(isReloading);
    while (isCharging) co_await NextFrame();
  }
  // With a round left the slide is shown closed during the reload; this is read before the number
  // of rounds changes.
  const bool chambered = !useStripperClip && !cycleFire && ammo > 0 && Slide("Z_Slide_Range");
  if (chambered) ShowClosedSlide(true);
  DetachReticle();
  bool isLowered = false;
  {
    const Flag reloading(isReloading);
    while (isSighting && !isPlayback) co_await NextFrame();
    // Remembers that the weapon was lowered here, so that only then it is raised again at the end.
    // A playback neither waits for the sights nor moves them.
    isLowered = isSighted && !isPlayback && !StaysAtEye();
    if (isLowered) Start(As<Sighting>()->Sight(true));
    co_await (reloadStyle == ReloadStyle::Magazine ? ChangeMagazine() : LoadSingleRounds());
  }
  AttachReticle();
  if (isLowered) Start(As<Sighting>()->Sight(true));
  if (!useStripperClip) ShowClosedSlide(false);
  // The first moment of the firing clip puts the parts back where they are before a shot.
  if (chambered && GunAnim && GunAnim->Has(animationFire)) GunAnim->Sample(animationFire, 0);
}

// Models whose slide stays back after a shot have a second one that is closed.
Ref<SceneObject> Reloading::Slide(std::string_view name) const {
  const auto root = Gun ? Gun->Find("Z_Weapon/Z_SlideRoot") : nullptr;
  // Both have to be there, whichever is asked for. Otherwise the result is null, and
  // ShowClosedSlide changes nothing.
  return root && root->Find("Z_Slide") && root->Find("Z_Slide_Range") ? root->Find(name) : nullptr;
}

void Reloading::ShowClosedSlide(bool isShown) {
  if (const auto closed = Slide("Z_Slide")) closed->SetActive(isShown);
  if (const auto ranging = Slide("Z_Slide_Range")) ranging->SetActive(!isShown);
}

// ---- Magazines

Routine Reloading::ChangeMagazine() {
  CountReload();
  const bool hasClips = !animationReloading.empty();
  if (hasClips) co_await HandleGenericReload();
  if (!hasClips || !controller_AmmoBelt) SetAmmo(maxMagCapacity);  // a belt comes in with its clip
  // The rounds of a belt didn't pass through SetAmmo here, so the display is told once more.
  if (const auto range = Range()) range->UpdateAmmoDisplayGUI(ammo);
}

Routine Reloading::HandleGenericReload() {
  // Decided before the clip, during which the number of rounds may change.
  const bool isCycled = ammo == 0 && cycleAfterReload && !isCharging;  // else the bolt follows anyway
  const int chosen = Random::Range(0, static_cast<int>(animationReloading.size()));
  co_await PlayWithGame(animationReloading[static_cast<size_t>(chosen)]);
  if (chargeAnim.empty() || !isCycled) co_return;
  SetClipSpeed(chargeAnim, attempt_ == Attempt::Perfect ? cockAdjust * actionDoubler : cockAdjust);
  PlayClip(chargeAnim);
  co_await GunClipEnds();
  // The clip is also used outside of a reload, so the faster speed must not stay.
  SetClipSpeed(chargeAnim, cockAdjust);
}

// ---- Single rounds: a clip begins, one follows for each round, and one ends

Routine Reloading::LoadSingleRounds() {
  // All three clips are needed; with fewer the weapon is full at once, and that counts as one
  // reload.
  if (animationReloading.size() < 3) {
    CountReload();
    SetAmmo(maxMagCapacity);
    co_return;
  }
  if (shellManager) shellManager->ToggleShotgunLoading(true);
  PlayClip(animationReloading[0]);
  co_await GunClipEnds();
  while (ammo < maxMagCapacity && !isReloadInterrupted) co_await LoadRound();
  PlayClip(animationReloading[2]);
  co_await GunClipEnds();
  // Cleared only behind the last clip, or the next reload would end before its first round.
  isReloadInterrupted = false;
  if (shellManager) shellManager->ToggleShotgunLoading(false);
}

// The round on its way still goes in.
void Reloading::LetShotInterrupt() {
  // An empty weapon has nothing to shoot and goes on loading. A second pull is neither noted nor
  // recorded again.
  if (!isReloading || ammo <= 0 || !canInterruptReload || isReloadInterrupted) return;
  isReloadInterrupted = true;
  Recording::RecordGunAction(GunAction::EndReload);
  DebugLog("Reload interrupted");
}

// Its first round may go in a frame later than it did when it was recorded.
Routine Reloading::InterruptAgain() {
  while (isReloading && ammo <= 0) co_await NextFrame();
  LetShotInterrupt();
}

Routine Reloading::LoadRound() {
  co_await PlayWithGame(animationReloading[1]);
  SetAmmo(ammo + 1);
  // A perfect tap puts in two, if there is room: 4 of 8 become 6, but 7 become 8. It still counts
  // as one reload.
  if (attempt_ == Attempt::Perfect && ammo < maxMagCapacity) SetAmmo(ammo + 1);
  CountReload();
}

// ---- The second tap

Routine Reloading::PlayWithGame(std::string clip) {
  const Flag open(isGameOpen_);
  // A tap or result of the round before must not count for this one.
  isTapped_ = false;
  attempt_ = Attempt::None;
  if (const auto bar = Menu<ReloadGame>()) {
    sweetSpot = bar->SetupReloadGameSweetSpot();
    bar->ShowReloadGame(true);
  }
  PlayClip(clip);
  while (GunAnim->IsPlaying()) {
    if (attempt_ == Attempt::None) Judge(clip);
    co_await NextFrame();
  }
  if (const auto bar = Menu<ReloadGame>()) bar->ShowReloadGame(false);
  // Judge may have doubled it.
  SetClipSpeed(clip, reloadAdjust);
}

void Reloading::Judge(const std::string& clip) {
  const float progress = GunAnim->State(clip).Progress();
  const auto bar = Menu<ReloadGame>();
  // The bar runs down while the clip goes on: a quarter of the way in, it shows 0.75.
  if (bar) bar->SetReloadProgress(1 - progress);
  if (!isTapped_ && !perfectReload_) return;
  const bool isInTime = sweetSpot.x < progress && progress < sweetSpot.y;
  // The exchange stands first, so the flag is used up even by a tap that was in time. It makes
  // this clip perfect without any tap.
  const bool isPerfect = std::exchange(perfectReload_, false) || isInTime;
  attempt_ = isPerfect ? Attempt::Perfect : Attempt::Missed;
  if (isPerfect) {
    SetClipSpeed(clip, reloadAdjust * 2);
    PraisePerfectReload();
  } else {
    AudioHandler::LoadAnnounce(Announcement::Radio_MissedReload);
  }
  // Speed, count and announcement don't need the bar; only the text does.
  if (!bar) return;
  const float aside = TutorialFlags::SHOOTTUTORIALON ? 0.82f : 0.5f;  // the lesson's box is above the bar
  Menu<Tweens>()->SpawnFloatingText(bar->GetReloadBarPos() + Vector3(-aside, 0.2f, 0),
                                    isPerfect ? "Perfect Reload!" : "Missed it!", 0.3f);
  if (reloadStyle == ReloadStyle::Individual) bar->ShowReloadGame(false);
}

void Reloading::PraisePerfectReload() {
  // A shotgun loaded round by round is praised only when its rounds before this one are a multiple
  // of three, such as 0, 3 or 6, as LoadRound adds the new one later.
  const bool isSaid = reloadStyle == ReloadStyle::Magazine || !HoldsShotgun() || ammo % 3 == 0;
  Recording::RecordGunAction(GunAction::PerfectReload);
  if (isSaid) AudioHandler::LoadAnnounce(Announcement::Radio_PerfectReload);
  ++Range()->run.perfectReloads;
  if (!TutorialFlags::SHOOTTUTORIALON && !Recording::PLAYBACK_isPlayback) {
    Achievements::ForceUnlock("force_perfload");
  }
}
