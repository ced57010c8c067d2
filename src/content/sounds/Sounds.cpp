/*
 * Tables pair resource paths with makers that play into a Tape, and small builders turn a row into
 * a Sound. Register binds the paths to the builders, so a later Load of a path, as in OfPart, ends
 * in a recorder: it makes a Tape seeded with the path and the take, lets the maker fill it, and
 * finishes it at the row's loudness. Shots go another way, as their builders read a weapon or a
 * strength out of the path itself. Rows are captured by reference, so the tables must stay in
 * place as long as sounds can be built.
 */
#include "content/sounds/Sounds.h"

#include "catalogue/Ammunition.h"
#include "catalogue/Weapon.h"
#include "catalogue/WeaponCharacteristics.h"
#include "catalogue/WeaponTables.h"
#include "content/armoury/Mechanics.h"
#include "content/music/Band.h"
#include "content/music/Scores.h"
#include "content/sounds/Announcer.h"
#include "content/sounds/Interface.h"
#include "content/sounds/Shots.h"
#include "content/sounds/Struck.h"
#include "content/sounds/Things.h"
#include "content/sounds/Throat.h"
#include "engine/Text.h"
#include "engine/math/Numbers.h"
#include "engine/resources/Resources.h"

using namespace Struck;

namespace {

// Loudness is that of the loudest 50 ms, in decibels below full scale. What belongs together is about as
// loud: shots -14 to -6, suppressed ones -24 to -18, hits -27 to -22, moving parts -26 to -21, small ones -31
// to -27, cases and steps -32 to -30, taps -25 to -23, the rest of the interface -25 to -20, the announcer
// -15, zombies -23 to -21, surroundings -40.

const struct Event {
  // The path that was asked for seeds the Tape, not this pattern, so under one '*' each ending
  // makes its own draws.
  std::string_view path;  // with '*' for any text
  void (*make)(Tape&);
  // Length of the Tape. In Events, what runs past it is dropped and silence at its end is trimmed,
  // so a generous value costs little. In Loops it is the exact period, and nothing is trimmed.
  float seconds;  // at most
  // Finish scales the whole tape to this, so the strengths within a maker matter mostly beside
  // each other.
  float decibels;
} Events[] = {
    {"Audio/UI/Back_Cancel", Interface::Back, 0.15f, -25},
    {"Audio/UI/RegularNavigation_click", Interface::Tap, 0.15f, -24},
    {"Audio/UI/EnterStoreCashRegister01", Interface::Till, 0.9f, -23},
    {"Audio/UI/0021_props_plastic_case_open_slide_large_01", Interface::CaseOpens, 0.6f, -22},
    {"Audio/UI/0021_props_plastic_case_latch_open_double_fast_02", Interface::Latches, 0.3f, -22},
    {"Audio/UI/ChangeWeapon", Interface::Fitted, 0.3f, -22},
    {"Audio/UI/Case_Open", Interface::CaseOpens, 0.8f, -22},
    {"Audio/UI/camera-shutter-click-03", Interface::Shutter, 0.2f, -22},
    {"Audio/UI/Upgrade_point_02", Interface::Better, 1, -21},
    {"Audio/UI/Sim_attach", Interface::Fitted, 0.25f, -22},
    {"Audio/UI/Sim_remove", Interface::Removed, 0.25f, -22},
    {"Audio/UI/Start_Range", Interface::Knock, 0.4f, -20},
    {"Audio/UI/CamouflaguePaintJob", Interface::Spray, 0.9f, -24},
    {"Audio/UI/impactwood02_ui", Interface::Knock, 0.3f, -20},
    {"Audio/UI/0022achieveplopper", Interface::Tap, 0.2f, -23},
    {"Audio/UI/sliderb", Interface::Swish, 0.6f, -25},
    {"Audio/UI/polop", Interface::Stamp, 0.25f, -21},
    {"Audio/UI/bingbing", Interface::Notes, 0.4f, -24},
    {"Audio/UI/sheeen", Interface::Reward, 1.5f, -24},
    {"Audio/UI/Explosion", Interface::Promotion, 1.8f, -21},

    {"RangeAudio/ShortBeep", Interface::Beep, 0.2f, -23},
    {"RangeAudio/Go_*", Interface::Gong, 1.4f, -22},
    {"RangeAudio/MoneyUp", Interface::Notes, 0.2f, -25},
    {"RangeAudio/Whoosh", Interface::Swish, 0.4f, -25},

    {"Audio/ReloadSound", Interface::Round, 0.3f, -27},
    {"Audio/BulletPopout", Interface::Round, 0.3f, -28},
    {"Audio/Buzzer", Interface::Buzzer, 0.6f, -22},
    {"Audio/GrenadeLaunched", Things::Launch, 0.5f, -17},
    {"Audio/GrenadeExplode", Things::Explosion, 2, -10},
    {"Audio/Hurt2", Things::Hurt, 0.4f, -22},
    {"Audio/PokieNoise", Interface::Coin, 0.2f, -25},
    {"Audio/CoinExplosion", Interface::Coins, 1.2f, -24},
    {"Audio/FireWorkPop1", Things::Firework, 0.7f, -23},
    {"Audio/FireWorkPop2", Things::Firework, 0.9f, -22},
    {"Audio/Equip", Interface::Fitted, 0.3f, -22},
    {"Audio/UpgradePlopper", Interface::Stamp, 0.25f, -22},
    {"Audio/UpgradePlopper2", Interface::Stamp, 0.25f, -22},

    {"Audio/Character_Sniper", Interface::Marksman, 0.8f, -24},
    {"Audio/Character_Mechanic", Interface::Mechanic, 0.8f, -25},
    {"Audio/Character_Instructor", Interface::Instructor, 0.5f, -25},
    {"Audio/Character_Helicopter", Things::Rotor, 1.5f, -25},

    {"Audio/Shell_Bounce_01", Things::PistolCase, 1.1f, -31},
    {"Audio/CasesFall", Things::Cases, 1.2f, -30},
    {"Audio/Hits/Wood", Things::Wood, 0.5f, -23},
    {"Audio/Hits/Steel", Things::Steel, 1.1f, -22},
    {"Audio/Hits/Sheet", Things::Sheet, 0.4f, -24},
    {"Audio/Hits/Concrete", Things::Concrete, 0.6f, -23},
    {"Audio/Hits/Dirt", Things::Dirt, 0.6f, -25},
    {"Audio/Hits/Paper", Things::Paper, 0.2f, -27},
    {"Audio/Hits/Glass", Things::Glass, 1.2f, -22},
    {"Audio/Hits/Fruit", Things::Fruit, 0.6f, -22},
    {"Audio/Hits/Flesh", Things::Flesh, 0.2f, -24},
    {"Audio/BodyFalls", Things::BodyFalls, 0.9f, -27},
    {"Audio/Lightsout", Things::Glass, 1.2f, -22},
    {"Audio/Vaulting", Things::Vault, 0.9f, -30},
    {"Audio/Sliding", Things::SlideOnGravel, 1, -30},
    {"Audio/RangeTarget_Burst", Things::Burst, 0.6f, -12},
    {"Audio/Zombie_Noise*", Throat::Moan, 1.9f, -23},
    {"Audio/Zombie_Runner*", Throat::Scream, 1.3f, -21},
    {"Audio/Ambience/FarShot", Things::FarShot, 1.8f, -40},
};

// clang-format off
const Event Loops[] = {
    {"Audio/Ambience/Field", Things::Wind, 7, -40},
    {"Audio/Ambience/Leaves", Things::Leaves, 5, -48},
    {"Audio/Fuse", Things::Fuse, 2, -28},
    {"Audio/WalkingLoop", Things::Walk, 1.1f, -31},
    {"Audio/RunningLoop", Things::Walk, 0.7f, -30},
    {"Audio/TargetRolls", Things::Roll, 11, -27},
    {"RangeAudio/Conveyor_Loop", Things::Conveyor, 1, -31},
};
// clang-format on

const struct MovingPart {
  std::string_view path;
  // Handed on to Things::Move as it is; only its seconds are read here, for the length of the
  // tape.
  Motion motion;
  float decibels;
} MovingParts[] = {
    {"Audio/Parts/SlideBack", {SlideSteel, 0.5f, 0.1f, 0.085f, 0.9f}, -25},
    {"Audio/Parts/SlideHome", {SlideSteel, 0.25f, 0.12f, 0.035f, 1}, -21},
    {"Audio/Parts/BoltBack", {BoltSteel, 0.6f, 0.12f, 0.16f, 0.9f}, -24},
    {"Audio/Parts/BoltHome", {BoltSteel, 0.2f, 0.12f, 0.12f, 1}, -22},
    {"Audio/Parts/Pump", {BoltSteel, 0.9f, 0.2f, 0.13f, 1.15f}, -21},
    {"Audio/Parts/MagazineOut", {SheetSteel, 0.8f, 0.15f, 0.11f, 0.8f}, -26},
    {"Audio/Parts/MagazineIn", {SheetSteel, 0.15f, 0.15f, 0.12f, 1.2f}, -23},
    {"Audio/Parts/PolymerMagazineOut", {Polymer, 0.7f, 0.12f, 0.1f, 0.8f}, -26},
    {"Audio/Parts/PolymerMagazineIn", {Polymer, 0.2f, 0.12f, 0.1f, 1.3f}, -23},
    {"Audio/Parts/ShellInTube", {Polymer, 0.3f, 0.15f, 0.09f, 1.8f}, -27},
    {"Audio/Parts/ClipFlies", {RifleBrass, 0.6f, 0, 0.05f, 1.5f}, -23},
    {"Audio/Parts/HammerCocked", {SmallSteel, 0.45f, 0.04f, 0.045f, 0.85f}, -29},
    {"Audio/Parts/EmptyClick", {SmallSteel, 0, 0, 0, 1}, -27},
    {"Audio/Parts/Safety", {SmallSteel, 0.3f, 0, 0.018f, 1.3f}, -31},
    {"Audio/Parts/Selector", {SmallSteel, 0.4f, 0, 0.024f, 1.15f}, -31},
    {"Audio/Parts/CylinderTurns", {SmallSteel, 0.5f, 0.1f, 0.07f, 0.9f}, -29},
    {"RangeAudio/Conveyor_Start", {SheetSteel, 0.5f, 0.06f, 0.1f, 1.2f}, -26},
    {"RangeAudio/Conveyor_Stop", {SheetSteel, 0.1f, 0.06f, 0.05f, 0.8f}, -25},
    {"Audio/Parts/TargetUp", {BoltSteel, 0.5f, 0.06f, 0.22f, 0.8f}, -25},
    {"Audio/Parts/TargetDown", {SheetSteel, 0.3f, 0.06f, 0.3f, 0.7f}, -24},
};

using Recorder = std::function<std::vector<std::int16_t>(int take)>;

// Wraps one take. The recorder and the take's number are copied into the closure, so it depends on
// nothing of the caller's but what the recorder itself refers to.
Shared<Sound> Recorded(const Recorder& record, int take = 0) {
  return Shared<Sound>::Make([=] { return record(take); }, 1, Tape::SamplesPerSecond);
}

// For what is heard often: take 0 is the sound itself, and three more come from the same recorder
// under other numbers. A Tape's Trait draws depend on the name alone and its Chance draws on the
// take too, so the takes differ in detail but remain the same thing.
Shared<Sound> Repeated(const Recorder& record) {
  constexpr int FurtherTakes = 3;
  const Shared<Sound> sound = Recorded(record);
  sound->AddTakes(FurtherTakes, [=](int take) { return Recorded(record, take); });
  return sound;
}

// The row is held by reference, as it lies in a table that lasts as long as the program, but the
// path is copied, since the caller's string need not last as long as the recorder.
Shared<Sound> BuildEvent(const Event& event, const std::string& path) {
  return Repeated([&event, path](int take) {
    Tape sound(event.seconds, path, take);
    event.make(sound);
    return sound.Finish(event.decibels);
  });
}

// A place doesn't answer what goes on all the time.
Shared<Sound> BuildLoop(const Event& loop, const std::string& path) {
  // Recorded and not Repeated: a loop has a single take.
  const Shared<Sound> sound = Recorded([&loop, path](int take) {
    Tape tape(loop.seconds, path, take);
    // Has to be set before the maker runs. With it, Tape::End lets tails run on beyond the end,
    // and Finish leaves out the rumble filter, the trimming and the fades, each of which would
    // make the seam heard or change the period.
    tape.loops = true;
    loop.make(tape);
    return tape.Finish(loop.decibels);
  });
  sound->answered = 0;
  return sound;
}

// The tape is longer than the motion by the rattle that follows it. What of that stays silent is
// cut off again by Finish.
Shared<Sound> BuildMovingPart(const MovingPart& part, const std::string& path) {
  return Repeated([&part, path](int take) {
    constexpr float Rattling = 0.4f;  // seconds
    Tape sound(part.motion.seconds + Rattling, path, take);
    Things::Move(sound, part.motion);
    return sound.Finish(part.decibels);
  });
}

// Chooses between two recipes. A suppressed shot depends only on the cartridge's strength and on
// whether the action works itself, and its tape always has the same name, so weapons alike in both
// sound the same. An open shot is computed from the weapon's own data and seeded with its short
// name.
Shared<Sound> BuildShotOf(const Weapon& weapon) {
  const Row<WeaponCharacteristics> data = weapon.characteristics;
  if (Mechanics::Of(weapon).isSuppressed) {
    const int strength = data->ammunition->SuppressorStrength();
    return Repeated([=](int take) { return Shots::Suppressed(strength, Shots::WorksItself(*data), take); });
  }
  // The name is copied into the closure, while the data is held through its Row.
  return Repeated([=, name = weapon.shortNameOfItem](int take) { return Shots::Fired(name, *data, take); });
}

// "Audio/Shots/" and the short name of a weapon or an alternate finish.
Shared<Sound> BuildShot(const std::string& path) {
  // Takes what follows the last slash, in lower case, so "Audio/Shots/Abc" looks for "abc". The
  // names in the table are lowered too, and case never decides.
  const std::string name = ToLower(path.substr(path.rfind('/') + 1));
  // The first weapon with the name wins, so of two rows that share a short name only the earlier
  // one is heard.
  for (const Row<Weapon>& weapon : WeaponTables::WEAPONS) {
    if (ToLower(weapon->shortNameOfItem) == name) return BuildShotOf(*weapon);
  }
  // No weapon has this name, so there is no sound to give.
  return nullptr;
}

// Reads the strength from the end of the path by trying every number from 0 to 10. Up to 6 the
// action is heard as well: an ending of "_6" records with worksItself true, "_7" with false.
Shared<Sound> BuildSuppressedShot(const std::string& path) {
  constexpr int Strongest = 10, StrongestAutomatic = 6;  // so much powder burns in bolt actions only
  for (int strength = 0; strength <= Strongest; ++strength) {
    // The underscore belongs to the comparison: without it, a path ending in "_10" would already
    // match at strength 0.
    if (!path.ends_with(fmt::format("_{}", strength))) continue;
    return Repeated(
        [=](int take) { return Shots::Suppressed(strength, strength <= StrongestAutomatic, take); });
  }
  // The path ends in no strength from 0 to 10.
  return nullptr;
}

// Binds each row to its builder. The closure keeps a reference to the row itself, so the span must
// view a table of static life, never a temporary one. Callers name Entry, because it can't be
// deduced from a plain array.
template <typename Entry>
void RegisterAll(std::span<const Entry> rows, Shared<Sound> (*build)(const Entry&, const std::string& path)) {
  for (const Entry& row : rows)
    Resources::Register<Sound>(row.path, [&row, build](const std::string& path) { return build(row, path); });
}

}  // namespace

// Must have run before anything loads these paths, OfPart included. A new table needs its own line
// here, or its rows are never found.
void Sounds::Register() {
  RegisterAll<Event>(Events, BuildEvent);
  // A row loops only because of the table it stands in; nothing in Event tells the two kinds
  // apart.
  RegisterAll<Event>(Loops, BuildLoop);
  RegisterAll<MovingPart>(MovingParts, BuildMovingPart);
  Announcer::Register();
  // Scores too are kept by reference, which relies on Music::Scores() handing out scores that stay
  // where they are.
  for (const Music::Score& score : Music::Scores())
    Resources::Register<Sound>(score.path, [&score](const std::string&) { return Music::Play(score); });
  Resources::Register<Sound>("Audio/Shots/*", BuildShot);
  Resources::Register<Sound>("Audio/Supressor_*", BuildSuppressedShot);
}

// Puts the folder before the name, so "SlideBack" loads "Audio/Parts/SlideBack" from MovingParts.
// A part named in the game's data therefore needs a row of that spelling.
Shared<Sound> Sounds::OfPart(std::string_view name) {
  return Resources::Load<Sound>("Audio/Parts/" + std::string(name));
}
