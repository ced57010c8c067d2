/*
 * Lets particles go, moves and ages them, and hands out how the living ones look now. Begin starts
 * a round with its burst; from then on LateFrame first removes and moves what flies, then
 * EmitAtRate adds what the rate owes. Bursts and rate both go through Emit. Play, Stop, Clear and
 * IsAlive cover the whole branch of systems, while each system keeps its own round and particles.
 */
#include "engine/animation/ParticleSystem.h"

#include <algorithm>
#include <cmath>
#include <random>

#include "engine/math/Numbers.h"
#include "engine/object/SceneObject.h"
#include "engine/time/Time.h"

namespace {

// Particles draw from a generator of their own: how many fly depends on the frame rate, and saved replays on
// the numbers of the game's generator.
float Draw(float low, float high) {
  static std::minstd_rand generator;
  // The standard distribution takes a logarithm for each number.
  constexpr auto Span = static_cast<float>(std::minstd_rand::max() - std::minstd_rand::min());
  return Lerp(low, high, static_cast<float>(generator() - std::minstd_rand::min()) / Span);
}

}  // namespace

ParticleSystem::ParticleSystem(const ParticleSystem& original)
    : Component(original), ParticleSettings(original) {}

void ParticleSystem::Enabled() {
  // A Play that came before this call has begun already; a second Begin would let the burst go
  // twice.
  if (playsByItself && !playing_) Begin();
}

void ParticleSystem::Disabled() {
  playing_ = false;
  flying_.clear();
}

void ParticleSystem::Play() {
  for (const Ref<ParticleSystem>& system : object->GetAllBelow<ParticleSystem>()) {
    if (system->CanPlay() && !(system->playing_ && system->loops)) system->Begin();
  }
}

void ParticleSystem::Stop() {
  for (const Ref<ParticleSystem>& system : object->GetAllBelow<ParticleSystem>()) system->playing_ = false;
}

void ParticleSystem::Clear() {
  for (const Ref<ParticleSystem>& system : object->GetAllBelow<ParticleSystem>()) system->flying_.clear();
}

bool ParticleSystem::IsAlive() const {
  return std::ranges::any_of(object->GetAllBelow<ParticleSystem>(), [](const Ref<ParticleSystem>& system) {
    return system->playing_ || !system->flying_.empty();
  });
}

bool ParticleSystem::CanPlay() const { return IsEnabled() && object->IsActive(); }

void ParticleSystem::Begin() {
  playing_ = true;
  elapsed_ = owed_ = 0;
  Emit(burst);
}

void ParticleSystem::Emit(int count) {
  if (!CanPlay()) return;
  // What finds no room below most is dropped, not owed for later.
  for (; count > 0 && static_cast<int>(flying_.size()) < most; --count) {
    const float aside = Draw(0, spread), around = Draw(0, 360);
    const float pace = speed * scale * (slowest < 1 ? Draw(slowest, 1) : 1);
    // Tilted away from forward first, then turned around it. The tilt is drawn evenly, so they fly
    // denser near the middle than at the rim.
    const Vector3 velocity = FromAngles({0, 0, around}) * FromAngles({aside, 0, 0}) * Forward * pace;
    const Vector3 start = Forward * (ahead * scale);
    if (follows) {
      flying_.push_back({start, velocity, 0, Time::frameCount});
    } else {
      flying_.push_back({object->Position() + object->DirectionToWorld(start),
                         object->DirectionToWorld(velocity), 0, Time::frameCount});
    }
  }
}

// It is drawn once as it left, so a flash shorter than a frame is seen too.
bool ParticleSystem::IsNew(const Flying& particle) { return particle.bornInFrame == Time::frameCount; }

void ParticleSystem::LateFrame() {
  const float seconds = Time::frame;
  const Vector3 fall = Vector3(0, -gravity, 0) * scale * seconds;
  // Velocities of followers are kept in the object's own directions, so the fall is turned into
  // them too; otherwise a tilted object would let them fall sideways.
  const Vector3 pull = follows ? object->DirectionToLocal(fall) : fall;
  std::erase_if(flying_, [&](const Flying& particle) {
    return !IsNew(particle) && particle.age + seconds >= lifetime;
  });
  for (Flying& particle : flying_) {
    if (IsNew(particle)) continue;
    particle.age += seconds;
    particle.velocity += pull;
    particle.place += particle.velocity * seconds;
  }
  if (playing_) EmitAtRate(seconds);
}

void ParticleSystem::EmitAtRate(float seconds) {
  elapsed_ += seconds;
  // A frame may reach beyond the end: with duration 1, elapsed_ at 1.05 and a frame of 0.1, only
  // 0.05 seconds count. At a rate of 30 that is 1.5 particles: one leaves, 0.5 stays owed.
  const float past = loops ? 0 : std::max(elapsed_ - duration, 0.0f);
  owed_ += rate * std::max(seconds - past, 0.0f);
  const int whole = Floor(owed_);
  owed_ -= static_cast<float>(whole);
  Emit(whole);
  if (elapsed_ < duration) return;
  // Each finished round brings a burst, even several in one frame: 1.2 seconds at duration 0.5
  // give two and leave 0.2. With a duration of 0 the loop below would never end, so playing stops
  // instead.
  playing_ = loops && duration > 0;
  for (; playing_ && elapsed_ >= duration; elapsed_ -= duration) Emit(burst);
}

std::vector<Particle> ParticleSystem::Living() const {
  std::vector<Particle> living;
  living.reserve(flying_.size());
  for (const Flying& particle : flying_) {
    const float along = particle.age / lifetime;
    living.push_back({follows ? object->ToWorld(particle.place) : particle.place,
                      Lerp(size, sizeAtEnd, along) * scale, Lerp(colour, colourAtEnd, along)});
  }
  return living;
}
