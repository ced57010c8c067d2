/*
 * Turns a weapon's characteristics and built model into the clips of its range animations: firing,
 * charging and one way of reloading. Each clip is made by New, filled with parts whose keys pair a
 * time in seconds with an amount, given its sound and effect events, and handed over by Keep; a
 * method that returns before Keep adds nothing. An amount scales an offset or angle, so 0 is the
 * part at rest and 1 the full movement. Sounds are set apart from the movements, so whoever shifts
 * a key has to shift the matching event as well.
 */
#include "content/armoury/RangeClips.h"

#include <fmt/format.h>

#include "catalogue/CatalogueLookups.h"
#include "catalogue/Weapon.h"
#include "catalogue/WeaponCharacteristics.h"

namespace {

// The lever hangs below the slide and the new cartridges below the cylinder, so they travel with
// those parts and their own keys add to that movement.
constexpr const char *Reload = "RangeReload",
                     *Lever = "Z_SlideRoot/Z_Slide_Range/Z_LeverRoot_Range/Z_Lever_Range",
                     *NewCartridges = "Crane/CylinderAxis/Z_Cylinder/NewCartridges";
constexpr float Taken = 0.02f;    // decimetres that a part gives way when a hand takes hold of it
constexpr float Straight = 0.8f;  // ... that a magazine has to go before it is free

Clip::Event Heard(float time, MagazineSound sound) { return {time, "RequestReloadSound", sound}; }
Clip::Event Heard(float time, SlidePosition slide) { return {time, "RequestSlideSound", slide}; }

}  // namespace

// The order decides: a cylinder wins over a belt, a belt over loading round by round, and the kind
// of magazine is asked last. Whatever is no stripper clip, hinged and top magazines included, gets
// the magazine change.
void RangeClips::Add() {
  AddFiring();
  AddCharging();
  if (built_.Find("Cylinder")) return AddCylinder();
  if (built_.Find("Belt")) return AddBelt();
  if (weapon_.characteristics->reloadStyle == ReloadStyle::Individual) return AddSingleRounds();
  mechanics_.magazine == MagazineType::Stripper ? AddClipLoading() : AddMagazineChange();
}

void RangeClips::BringUp(Clip& clip, const Times& times) const {
  const bool isHandgun = weapon_.weaponType == WeaponType::Pistol;
  Slide(clip, "", isHandgun ? Vector3(0.35f, 0.75f, 0) : Vector3(0.3f, 0.45f, 0), times);
  Turn(clip, "", isHandgun ? Vector3(16, 0, 24) : Vector3(9, 0, 20), times);
}

// ---- Fired and cycled

// The simulator lets bolt actions flash by themselves.
void RangeClips::AddFiring() {
  // Any other action gets no RangeFire clip at all.
  if (weapon_.characteristics->action != ReceiverType::BoltActionRifle) return;
  Clip fire = New("RangeFire", 0.16f);
  fire.events.push_back({0, "FlashMuzzle"});
  Keep(std::move(fire));
}

// The first case that fits wins. Bolts and pumps go through a whole cycle, a weapon that stays
// open starts with its bolt back, and an open bolt ends there. The rest is drawn and let go, if
// there is a slide or bolt to move.
void RangeClips::AddCharging() {
  constexpr float OfBolts = 0.7f, OfPumps = 0.35f, OfOthers = 0.55f;
  constexpr float Reached = 0.08f;  // when the hand is there
  const bool isBolt = weapon_.characteristics->action == ReceiverType::BoltActionRifle,
             isPump = built_.Find("ForeEnd");
  const float length = isBolt ? OfBolts : isPump ? OfPumps : OfOthers;
  Clip charge = New("RangeCharge", length);
  if (isBolt || isPump) {
    CycleByHand(charge, 0, length);
    // At 0.45 of the length CycleByHand has the slide fully back, so the case flies as the action
    // stands open: after 0.315 s of a bolt's 0.7 s.
    charge.events.push_back({0.45f * length, "EjectShell"});
  } else if (mechanics_.staysOpen) {  // and only has to be let go
    // The length is 0.55 s here, so the bolt is held back until 0.22 s and is home by 0.27 s.
    const float let = 0.4f * length;
    MoveBolt(charge, {{0, 1}, {let, 1}, {let + 0.05f, 0}});
    charge.events = {Heard(let, SlidePosition::Returned)};
  } else if (weapon_.characteristics->action == ReceiverType::OpenBolt) {
    // The last key stays at 1, because an open bolt waits at the back for the shot.
    MoveBolt(charge, {{0, 0}, {Reached, 0}, {0.6f * length, 1}, {length, 1}});
    charge.events = {Heard(0.6f * length, SlidePosition::Extended)};
  } else if (whole_->Find(Slide_) || whole_->Find("Z_BoltRoot")) {
    // The second number is a duration, not an end: 0.08 s for the hand and 0.47 s of cycling fill
    // the 0.55 s.
    CycleByHand(charge, Reached, length - Reached);
  } else {
    return;
  }
  Keep(std::move(charge));
}

// Lifts the lever, draws the slide back, holds it, pushes it home and lowers the lever. With a
// lever, from 0 and over 0.7 s, the lever is up at 0.14, the slide back at 0.315, moving again at
// 0.385 and home at 0.56. Without one, lifted is 0 and the slide has the whole time to itself.
void RangeClips::CycleByHand(Clip& clip, float from, float length) const {
  const bool hasLever = whole_->Find(Lever) != nullptr;
  const float lifted = hasLever ? 0.2f : 0, turned = from + lifted * length, back = from + 0.45f * length,
              away = from + 0.55f * length, home = from + (1 - lifted) * length;
  Slide(clip, RangeSlide, stroke_, {{from, 0}, {turned, 0}, {back, 1}, {away, 1}, {home, 0}});
  LiftLever(clip, {{from, 0}, {turned, 1}, {home, 1}, {from + length, 0}});
  if (const auto hammer = built_.Find("Hammer"); hammer && hammer->movement) {  // gives way to the bolt
    // On a straight line between its keys the slide is 0.4 of its stroke back at both moments, so
    // the hammer is down from where the bolt reaches it until the bolt has passed it again.
    const float pressed = Lerp(turned, back, 0.4f), free = Lerp(away, home, 0.6f);
    Turn(clip, "Z_HammerRoot/Z_Hammer", {0, 0, 1.4f * std::abs(hammer->movement->turn.x)},
         {{from, 0}, {turned, 0}, {pressed, 1}, {free, 1}, {home, 0}});
  }
  clip.events.push_back(Heard(back, SlidePosition::Extended));
  // Without a lever the slide may get home at the very end of the clip; the small lead keeps the
  // sound inside it.
  clip.events.push_back(Heard(home - 0.02f, SlidePosition::Returned));
}

void RangeClips::LiftLever(Clip& clip, const Times& times) const {
  const auto handle = built_.Find("BoltHandle");
  // The sign is forced, so a handle modelled with a turn of 60 or of -60 lifts the same way.
  // Without a movement nothing is added.
  if (handle && handle->movement) Turn(clip, Lever, {0, 0, -std::abs(handle->movement->turn.z)}, times);
}

// ---- Magazines

// What belongs on top of a weapon comes past its side, where the hand is, and goes straight in at the end.
void RangeClips::BringOver(Clip& clip, const std::string& path, Vector3 way, Vector3 aside,
                           const Times& times) const {
  const auto moving = whole_->Find(path);
  if (!moving) return;
  Clip::Part part{.path = "Z_Weapon/" + path};
  for (const auto& [time, much] : times) {
    // Up to Straight the part follows way alone; what exceeds it goes along aside. An amount of 5
    // gives 0.8 of way and 4.2 of aside, and on the way back the part is above its place before it
    // goes in.
    const Vector3 moved = way * std::min(much, Straight) + aside * std::max(much - Straight, 0.0f);
    // Keys hold whole local positions, not offsets, hence the resting position in each.
    part.positions.push_back({time, moving->LocalPosition() + moved});
  }
  clip.parts.push_back(std::move(part));
}

void RangeClips::TakeMagazineOut(Clip& clip, const Times& times) const {
  const auto magazine = built_.Find("Magazine");
  const auto threshold = whole_->Find("Z_MagazineRoot/Z_MagThreshold");
  const bool isOnTop = mechanics_.magazine == MagazineType::Top && magazine && magazine->movement;
  for (const char* const path : {Magazine, "Z_MagazineRoot/Z_MagazineTop", "Z_MagazineRoot/Z_SideMagazine"}) {
    const auto moving = whole_->Find(path);
    // The threshold is required of every magazine, even of one on top, whose direction comes from
    // its own movement instead.
    if (!moving || !threshold) continue;
    if (isOnTop) {
      BringOver(clip, path, Normalised(ToGame(magazine->movement->way)), {0.6f, -1.5f, 0}, times);
    } else {
      // The direction from the part to the threshold is brought to length 1, so that the amounts
      // count as distance.
      Slide(clip, path, Normalised(threshold->LocalPosition() - moving->LocalPosition()), times);
    }
  }
}

void RangeClips::AddMagazineChange() {
  constexpr float OfHandguns = 1.7f, OfOthers = 2.4f, OfDrums = 3.2f;
  constexpr int Large = 50;  // rounds
  // Pistols are asked first, so a large magazine does not slow them down. Exactly 50 rounds still
  // take 2.4 s.
  const float length = weapon_.weaponType == WeaponType::Pistol    ? OfHandguns
                       : weapon_.characteristics->capacity > Large ? OfDrums
                                                                   : OfOthers;
  const auto at = [length](float part) { return part * length; };
  Clip reload = New(Reload, length);
  BringUp(reload, {{0, 0}, {at(0.16f), 1}, {at(0.84f), 1}, {length, 0}});
  // All times are shares of the length. In 2.4 s the hand takes hold at about 0.29 s, pulls from
  // 0.43 s, has the magazine farthest away from 0.86 to 1.1 s and seats it at 1.82 s. Both sounds
  // below use the shares 0.18 and 0.76 of these keys.
  TakeMagazineOut(reload, {{0, 0},
                           {at(0.11f), 0},
                           {at(0.12f), Taken},
                           {at(0.18f), Taken},
                           {at(0.22f), Straight},
                           {at(0.36f), 5},
                           {at(0.46f), 5},
                           {at(0.66f), Straight},
                           {at(0.7f), 0.5f},
                           {at(0.76f), 0}});
  const auto magazine = built_.Find("Magazine");
  if (mechanics_.magazine == MagazineType::Hinged && magazine && magazine->movement) {
    // The tilt comes on top of the slide: it is complete at 0.22, when the magazine comes free,
    // and undone at 0.76, when it is seated.
    Turn(reload, Magazine, magazine->movement->turn,
         {{0, 0}, {at(0.16f), 0}, {at(0.22f), 1}, {at(0.68f), 1}, {at(0.76f), 0}});
  }
  reload.events = {Heard(at(0.18f), MagazineSound::MagOut), Heard(at(0.76f), MagazineSound::MagIn)};
  Keep(std::move(reload));
}

void RangeClips::AddBelt() {
  constexpr float Length = 5.2f;
  Clip reload = New(Reload, Length);
  BringUp(reload, {{0, 0}, {0.4f, 1}, {Length - 0.5f, 1}, {Length, 0}});
  if (const auto cover = built_.Find("Cover"); cover && cover->movement) {
    Turn(reload, "Z_TopLidRoot", cover->movement->turn, {{0, 0}, {0.5f, 0}, {0.9f, 1}, {4, 1}, {4.3f, 0}});
  }
  // The box leaves after the cover is open at 0.9 s and is back well before the cover starts to
  // close at 4 s. The belt is reset at 2 s, while the box is farthest away.
  TakeMagazineOut(reload, {{0, 0}, {1.2f, 0}, {1.7f, 5}, {2.2f, 5}, {2.9f, 0.6f}, {3.1f, 0}});
  reload.events = {Heard(0.55f, MagazineSound::LidOpen),
                   Heard(1.2f, MagazineSound::MagOut),
                   {2, "ResetAmmoBelt"},
                   Heard(3.1f, MagazineSound::MagIn),
                   Heard(4.3f, MagazineSound::LidClose)};
  Keep(std::move(reload));
}

// The action is open while the cartridges are pressed out of their clip.
void RangeClips::AddClipLoading() {
  constexpr float Length = 2.1f, Opens = 0.4f, Shown = 0.85f, Pressed = 1.35f, Closes = 1.7f;
  Clip reload = New(Reload, Length);
  BringUp(reload, {{0, 0}, {0.35f, 1}, {Length - 0.4f, 1}, {Length, 0}});
  // Used as an amount too: true is 1, so an open slide stays back from the start and its sound
  // comes at 0 instead of 0.4 s.
  const bool isOpen = mechanics_.staysOpen;  // since the last round
  Slide(reload, RangeSlide, stroke_,
        {{0, isOpen}, {Opens - 0.2f, isOpen}, {Opens, 1}, {Closes, 1}, {Closes + 0.15f, 0}});
  // The lever is up at 0.2 s, just when a closed slide starts to move, and goes down from 1.85 s,
  // once the slide is home.
  LiftLever(reload, {{0, 0}, {Opens - 0.3f, 0}, {Opens - 0.2f, 1}, {Closes + 0.15f, 1}, {Closes + 0.25f, 0}});
  // The jump to 4 within 0.01 s puts the clip in the hand. It then comes nearer, stands straight
  // above the action at 1.05 s and is pressed down until 1.35 s.
  BringOver(reload, Magazine, Up, {-0.6f, -0.8f, 0.2f},
            {{0, 0}, {Opens, 0}, {Opens + 0.01f, 4}, {Shown, 1}, {Shown + 0.2f, 0.8f}, {Pressed, 0}});
  reload.events = {Heard(isOpen ? 0 : Opens, SlidePosition::Extended), Heard(Pressed, MagazineSound::MagIn),
                   Heard(Closes + 0.1f, SlidePosition::Returned)};
  Keep(std::move(reload));
}

// ---- Round by round

void RangeClips::Show(Clip& clip, const std::string& path, const Times& times) const {
  if (!whole_->Find(path)) return;
  Clip::Part part{.path = "Z_Weapon/" + path};
  // The amount is a scale here: 0 hides the part, 1 shows it in full size.
  for (const auto& [time, much] : times) part.scales.push_back({time, One * much});
  clip.parts.push_back(std::move(part));
}

// Each shell comes in the hand, which goes back for the next one without it.
void RangeClips::AddSingleRounds() {
  constexpr const char* Shell = "Z_LoadingShell";
  constexpr Vector3 In{0, 0.22f, -0.35f};
  // A negative amount goes against In: -3 puts the shell at {0, -0.66, 1.05} from its resting
  // place, where the hand fetches it.
  constexpr float Turned = 0.25f, Pushed = 0.4f, Fetched = -3;
  // Makes the clip before the rounds, from 0 to 1, and the one after them, from 1 to 0. The first
  // leaves the shell visible at Fetched, where the loading clip begins; the last hides it
  // throughout.
  const auto turn = [&](const std::string& name, float from, float to) {
    Clip clip = New(name, Turned);
    BringUp(clip, {{0, from}, {Turned, to}});
    Slide(clip, Shell, In, {{0, Fetched}, {Turned, to * Fetched}});
    Show(clip, Shell, {{0, to}});
    Keep(std::move(clip));
  };
  const std::string name = Reload;
  turn(name + "1", 0, 1);
  Clip load = New(name + "2", Pushed);
  const auto at = [](float part) { return part * Pushed; };
  // Starts and ends at Fetched with the shell visible, so that the clip can follow itself without
  // a jump. The shell is in at 0.26 s, vanishes at once, and is hidden while the empty hand goes
  // back.
  Slide(load, Shell, In, {{0, Fetched}, {at(0.45f), 0}, {at(0.65f), 1}, {Pushed, Fetched}});
  Show(load, Shell, {{0, 1}, {at(0.65f), 1}, {at(0.66f), 0}, {at(0.99f), 0}, {Pushed, 1}});
  if (!whole_->Find("Z_MagazineRoot")) Turn(load, "Z_Magazine", {30, 0, 0}, {{0, 0}, {Pushed, 1}});
  load.events = {Heard(at(0.6f), MagazineSound::MagIn)};
  Keep(std::move(load));
  turn(name + "3", 1, 0);
}

// Swung out, emptied with the muzzle up, filled by the other hand, and swung in again.
void RangeClips::AddCylinder() {
  const auto crane = built_.Find("Crane");
  // ChangeCartridges reads this movement without asking again, so it must not be called before
  // this check.
  if (!crane || !crane->movement) return;
  constexpr float Length = 3, Landed = 1.3f;  // the old cases
  Clip reload = New(Reload, Length);
  Slide(reload, "", {0.5f, 0.8f, 0}, {{0, 0}, {0.35f, 1}, {Length - 0.35f, 1}, {Length, 0}});
  // The axis has length 1, so these amounts are the angles themselves. The weapon is at 50 while
  // the cases slide out from 0.65 to 0.9 s, and at -5 while the new cartridges go in.
  Turn(reload, "", {1, 0, 0},
       {{0, 0}, {0.35f, 10}, {0.6f, 50}, {1, 50}, {1.4f, -5}, {2.1f, -5}, {2.5f, 8}, {Length, 0}});
  Turn(reload, "Crane", crane->movement->turn, {{0, 0}, {0.25f, 0}, {0.5f, 1}, {2.2f, 1}, {2.45f, 0}});
  ChangeCartridges(reload);
  reload.events = {Heard(0.3f, MagazineSound::MagOut), Heard(0.8f, MagazineSound::MagBump),
                   Heard(Landed, MagazineSound::LidOpen), Heard(1.9f, MagazineSound::MagIn),
                   Heard(2.42f, MagazineSound::LidClose)};
  Keep(std::move(reload));
}

// The old cases fall out. The hand brings the new ones from below.
void RangeClips::ChangeCartridges(Clip& clip) const {
  constexpr float Loose = 0.65f, Gone = 0.9f, Fetched = 1, Pressed = 1.6f, In = 1.9f;
  constexpr float AtOnce = 0.01f;
  const auto cylinder = whole_->Find(Cylinder);
  // The keys are local to the cylinder, which hangs on the crane and turns with it. Undoing the
  // crane's turn first makes the directions come out right while it is swung out.
  const Quaternion swungIn = glm::inverse(FromAngles(built_.Find("Crane")->movement->turn));
  const auto onCylinder = [&](Vector3 way) {
    // ToLocal takes a point, so the direction is set off from the cylinder's own position.
    return cylinder->ToLocal(cylinder->Position() + swungIn * way);
  };
  const Vector3 back = onCylinder(Forward), down = onCylinder({0, -1, 0.5f});
  const Times fetched = {{Fetched, 4}, {Pressed - 0.1f, Straight}, {Pressed, 0.6f}, {In, 0}};
  const auto bring = [&](const std::string& path, Times times) {
    // The shared keys begin at 1 s, so those passed in have to end before that for the times to
    // keep rising.
    times.insert(times.end(), fetched.begin(), fetched.end());
    BringOver(clip, path, back, down, times);
  };
  const std::string round = CatalogueLookups::GetShellToUse(weapon_.ejectionProperty).value_or("");
  for (const std::string& cartridge : Cartridges()) {
    // The same objects play the old cases and the new cartridges: out by 0.9 s, hidden from 0.91
    // to 1 s, and then back along the shared keys.
    bring(cartridge, {{0, 0}, {Loose, 0}, {Gone, 4}});
    Show(clip, cartridge, {{0, 1}, {Gone, 1}, {Gone + AtOnce, 0}, {Fetched, 0}, {Fetched + AtOnce, 1}});
    // The path leads to the child that Rounds builds as "Bullet". It grows back between 0.9 and 1
    // s, nearly all of that while its case is hidden, so empty cases fall and whole cartridges
    // return.
    clip.parts.push_back({.path = fmt::format("Z_Weapon/{}/{}(Clone)/Bullet", cartridge, round),  // was fired
                          .scales = {{0, Zero}, {Gone, Zero}, {Fetched, One}}});
  }
  // Rests until 0.99 s, then jumps out to join the cartridges on the same keys.
  bring(NewCartridges, {{0, 0}, {Fetched - AtOnce, 0}});
}
