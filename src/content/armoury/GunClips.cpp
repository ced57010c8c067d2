/*
 * Writes the clips of one weapon from its markers and from the movements of its pieces. Firing and
 * charging come first, then the cover, then one way of loading: a cylinder goes before the
 * magazine's type, a hinged magazine without a movement is treated as a box, and a tube without a
 * magazine root as a drum. Where loading takes several clips, each begins in the pose that the one
 * before it ends in, so their shares of the way must be changed together.
 */
#include "content/armoury/GunClips.h"

#include <algorithm>

#include "catalogue/Weapon.h"
#include "catalogue/WeaponCharacteristics.h"
#include "engine/animation/Animation.h"

namespace {

// Seconds from one shot to the next; single shots take their time.
float Period(const Weapon& weapon) {
  // A weapon with 0.1 s between shots keeps that; one with 1.5 s is cut to 0.16, or its parts
  // would crawl.
  constexpr float Longest = 0.16f;
  return std::min(Longest, weapon.characteristics->SecondsBetweenShots());
}

}  // namespace

void GunClips::Add() {
  AddFiring();
  AddCharging();
  if (whole_->Find("Z_TopLidRoot")) AddCover();
  if (built_.Find("Cylinder")) return AddCylinder();
  switch (mechanics_.magazine) {
    case MagazineType::Hinged:
      return AddHingedMagazine();
    case MagazineType::Shotgun:
      return AddTube();
    case MagazineType::Stripper:
      return AddStripper();
    default:
      return AddBoxMagazine();
  }
}

void GunClips::AddFiring() {
  const ReceiverType action = weapon_.characteristics->action;
  // What the hand works stays still when the weapon fires. A lever root or a feed threshold gives
  // such weapons away even where the action doesn't.
  const bool isOpenBolt = action == ReceiverType::OpenBolt, isRevolver = whole_->Find("Crane") != nullptr,
             isWorkedByHand = isRevolver || action == ReceiverType::BoltActionRifle ||
                              whole_->Find("Z_SlideRoot/Z_LeverRoot") ||
                              whole_->Find("Z_SlideRoot/Z_SlideFeedThreshold");
  // A fifth of the period is left over, so that the clip ends before the next shot. A period of
  // 0.1 s gives a length of 0.08 and the turning point at 0.032.
  const float length = 0.8f * Period(weapon_), back = 0.4f * length;

  Clip fire = New("Fire", length);
  // A bolt action rifle also counts as worked by hand, so its "Fire" has a length but neither
  // events nor moving parts.
  if (action != ReceiverType::BoltActionRifle) fire.events.push_back({0, "FlashMuzzle"});
  if (isOpenBolt) {
    // An open bolt waits at the rear, so its shares run from 1 to 0 and back, the reverse of a
    // closed one.
    MoveBolt(fire, {{0, 1}, {back, 0}, {length, 1}});
    fire.events.push_back({back, "EjectShell"});
  } else if (!isWorkedByHand) {
    MoveBolt(fire, {{0, 0}, {back, 1}, {length, 0}});
    fire.events.push_back({back, "EjectAndChamber"});
  }
  Keep(std::move(fire));

  // The last shot needs a clip of its own only where the bolt ends elsewhere than usual: forward
  // for an open bolt, at the rear for one that stays open.
  if (!isOpenBolt && !mechanics_.staysOpen) return;
  Clip last = New("FireEmpty", length);
  last.events.push_back({0, "FlashMuzzle"});
  last.events.push_back({back, "EjectShell"});
  MoveBolt(last, isOpenBolt ? Times{{0, 1}, {back, 0}} : Times{{0, 0}, {back, 1}});
  Keep(std::move(last));
  if (!isOpenBolt) return;
  // Without a cartridge an open bolt still falls, but there is no flash and no case.
  Clip dry = New("FireDry", back);
  MoveBolt(dry, {{0, 1}, {back, 0}});
  Keep(std::move(dry));
}

void GunClips::AddCharging() {
  if (!whole_->Find(Slide_)) return;
  constexpr float Back = 0.35f, Home = 0.5f;
  Clip charge = New("Charge", Home);
  Slide(charge, Slide_, stroke_, {{0, 0}, {Back, 1}, {Home, 0}});
  Slide(charge, RangeSlide, stroke_, {{0, 0}, {Back, 1}, {Home, 0}});
  Keep(std::move(charge));
  const auto threshold = whole_->Find("Z_SlideRoot/Z_SlideFeedThreshold");
  if (!threshold) return;
  constexpr float Pushed = 0.16f;
  // The push starts where the cartridge was picked up. GunModel sets that marker at 0.7 of the
  // stroke, so this gives 0.7. The stroke must have a length along z, as it is divided by.
  const float fed = (threshold->LocalPosition().z - whole_->Find(Slide_)->LocalPosition().z) / stroke_.z;
  Clip forward = New("AmmoFeedForward", Pushed);
  Slide(forward, Slide_, stroke_, {{0, fed}, {Pushed, 0}});
  Keep(std::move(forward));
}

// A full magazine comes from where the empty one went.
void GunClips::AddBoxMagazine() {
  constexpr float Comes = 0.3f, Sits = 0.75f, Length = 0.85f;
  Clip reload = New("Reload", Length);
  for (const char* path : {Magazine, "Z_MagazineRoot/Z_MagazineTop", "Z_MagazineRoot/Z_SideMagazine"}) {
    if (!whole_->Find(path)) continue;
    const auto threshold = whole_->Find("Z_MagazineRoot/Z_MagThreshold");
    // The threshold is 0.2 from the magazine's place, so a share of 8 starts it 1.6 away, out of
    // the picture, and 0.6 is the last 0.12 before it sits.
    const Vector3 way = threshold->LocalPosition() - whole_->Find(path)->LocalPosition();
    Slide(reload, path, way, {{0, 8}, {Comes, 3}, {Sits - 0.1f, 0.6f}, {Sits, 0}});
    Turn(reload, path, Zero, {{0, 0}, {Sits, 0}});  // upright again after its fall
  }
  reload.events.push_back({Sits, "RequestReloadSound", MagazineSound::MagIn});
  Keep(std::move(reload));
}

// It is rocked out by its front lip, and in again.
void GunClips::AddHingedMagazine() {
  const auto magazine = built_.Find("Magazine");
  if (!magazine || !magazine->movement) return AddBoxMagazine();
  const Vector3 turn = magazine->movement->turn, way = ToGame(magazine->movement->way);
  constexpr float Tilted = 0.18f, Gone = 0.35f, Comes = 0.25f, Sits = 0.6f, Length = 0.8f;
  // The share of the turn passes from clip to clip: "MagTilt" ends at 1, "MagEject" goes on from
  // there, and "Reload" holds 1 until the magazine is in its place at 0.45 s, then rocks it home
  // by 0.6.
  Clip tilt = New("MagTilt", Tilted);
  Turn(tilt, Magazine, turn, {{0, 0}, {Tilted, 1}});
  tilt.events.push_back({0.02f, "RequestReloadSound", MagazineSound::MagOut});
  Keep(std::move(tilt));

  Clip eject = New("MagEject", Gone);
  Turn(eject, Magazine, turn, {{0, 1}, {Gone, 1.5f}});
  Slide(eject, Magazine, way, {{0, 0}, {Gone, 6}});
  Keep(std::move(eject));

  Clip reload = New("Reload", Length);
  Slide(reload, Magazine, way, {{0, 6}, {Comes, 1}, {Sits - 0.15f, 0}});
  Turn(reload, Magazine, turn, {{0, 1}, {Sits - 0.15f, 1}, {Sits, 0}});
  reload.events.push_back({Sits, "RequestReloadSound", MagazineSound::MagIn});
  Keep(std::move(reload));
}

// Turned over for loading, shell by shell, and back.
void GunClips::AddTube() {
  // GunModel::HoldMagazine makes this root for a tube, though it stays empty, and none for a drum.
  if (!whole_->Find("Z_MagazineRoot")) return AddDrum();
  constexpr float Turned = 0.3f, Pushed = 0.35f;
  constexpr Vector3 Over{0, 0, -52};  // half as far, its flat side would mirror the lamp and look white
  constexpr Vector3 IntoReceiver{0, 0.45f, -0.15f};
  Clip open = New("Reload1", Turned);
  Turn(open, "", Over, {{0, 0}, {Turned, 1}});
  Keep(std::move(open));
  Clip load = New("Reload2", Pushed);
  // The shell is in at 0.21 s. Within the next 0.0035 it jumps to the opposite side of its place
  // and then comes to rest, so the clip can be played again for each shell.
  Slide(load, "Z_LoadingShell", IntoReceiver,
        {{0, 0}, {Pushed * 0.6f, 1}, {Pushed * 0.61f, -1}, {Pushed, 0}});  // the next one follows
  load.events.push_back({0.6f * Pushed, "RequestReloadSound", MagazineSound::MagIn});
  Keep(std::move(load));
  Clip close = New("Reload3", Turned);
  Turn(close, "", Over, {{0, 1}, {Turned, 0}});
  Keep(std::move(close));
}

// Wound up and filled, chamber after chamber.
void GunClips::AddDrum() {
  constexpr float Length = 1.6f;
  Clip load = New(weapon_.shortNameOfItem + "_SimLoad", Length);
  // A full turn ends where it began, so the drum doesn't jump when the clip is over.
  Turn(load, "Z_Magazine", {360, 0, 0}, {{0, 0}, {Length, 1}});
  for (float at = 0.1f; at < Length; at += 0.25f) {
    load.events.push_back({at, "RequestReloadSound", MagazineSound::MagIn});
  }
  Keep(std::move(load));
}

// The clip is held over the open action, and its cartridges are pressed down.
void GunClips::AddStripper() {
  const auto magazine = built_.Find("Magazine");
  if (!magazine) return;
  constexpr float Comes = 0.3f, Down = 0.4f;
  constexpr float Standing = 0.55f;  // on the open action, until it is pushed in
  Clip shown = New("Reload", Comes);
  Slide(shown, Magazine, Up, {{0, 1.5f}, {Comes, Standing}});
  Keep(std::move(shown));
  Clip load = New("StripLoad", Down);
  Slide(load, Magazine, Up, {{0, Standing}, {Down, 0}});
  load.events.push_back({0.7f * Down, "RequestReloadSound", MagazineSound::MagIn});
  Keep(std::move(load));
}

void GunClips::AddCylinder() {
  const auto crane = built_.Find("Crane");
  // Without a crane that swings there are no loading clips for the cylinder.
  if (!crane || !crane->movement) return;
  constexpr float Swings = 0.35f, Falls = 0.9f;
  const Times upAndDown = {{0, 0}, {Falls / 2, 1}, {Falls, 0}};
  Clip out = New("Reload1", Swings);
  Turn(out, "Crane", crane->movement->turn, {{0, 0}, {Swings, 1}});
  out.events.push_back({0.05f, "RequestReloadSound", MagazineSound::MagOut});
  Keep(std::move(out));
  Clip empty = New("Reload2", Falls);  // the muzzle up, in the middle of the picture
  Turn(empty, "", {70, 0, 0}, upAndDown);
  Slide(empty, "", {0, -1.5f, -0.6f}, upAndDown);
  const auto at = [](float part) { return part * Falls; };
  // The swap is the jump from 5 to 0.6 between 0.63 and 0.639 s, while the cartridges are far out;
  // slower, the old ones would be seen flying back.
  SlideCartridges(empty, {{0, 0},  // they fall out, and others come in
                          {at(0.3f), 0},
                          {at(0.6f), 5},
                          {at(0.7f), 5},
                          {at(0.71f), 0.6f},
                          {at(0.95f), 0}});
  empty.events.push_back({at(0.9f), "RequestReloadSound", MagazineSound::LidOpen});
  Keep(std::move(empty));
  Clip in = New("Reload3", Swings);
  Turn(in, "Crane", crane->movement->turn, {{0, 1}, {Swings, 0}});
  in.events.push_back({Swings - 0.03f, "RequestReloadSound", MagazineSound::MagIn});
  Keep(std::move(in));
}

// Called only when "Z_TopLidRoot" is there. GunModel::HoldCover makes it just for a cover with a
// movement that turns, which is why both are used unchecked here.
void GunClips::AddCover() {
  const auto cover = built_.Find("Cover");
  constexpr float Swings = 0.4f;
  const struct {
    const char* name;
    float from, to;
    MagazineSound sound;
    float heard;  // the catch at once, the heavy lid when it falls shut
  } clips[] = {{"ReloadOpen", 0, 1, MagazineSound::LidOpen, 0.03f},
               {"ReloadClose", 1, 0, MagazineSound::LidClose, Swings - 0.02f}};
  for (const auto& row : clips) {
    Clip clip = New(row.name, Swings);
    Turn(clip, "Z_TopLidRoot", cover->movement->turn, {{0, row.from}, {Swings, row.to}});
    clip.events.push_back({row.heard, "RequestReloadSound", row.sound});
    Keep(std::move(clip));
  }
}
