// Sparks, smoke and flashes: small things that leave the object's place, fly, change and vanish. It only
// moves them; the renderer draws those that live.
#pragma once

#include <vector>

#include "engine/math/Math.h"
#include "engine/object/Component.h"

struct ParticleSettings {
  bool playsByItself = true;  // whenever its object is switched on
  bool loops = false;
  float duration = 1;  // seconds in which particles leave; then it ends, or begins again when it loops
  int burst = 0;       // particles that leave together at the beginning
  float rate = 0;      // further particles a second
  int most = 200;      // living at once

  float lifetime = 1;    // seconds of each particle
  float speed = 1;       // metres a second, forward
  float slowest = 1;     // the part of it that the slowest ones have
  float spread = 20;     // degrees to each side of forward
  float ahead = 0;       // metres before the object from which they leave
  float gravity = 0;     // metres a second, each second, downwards
  bool follows = false;  // living particles move along with the object

  float size = 0.1f, sizeAtEnd = 0.1f;  // metres across
  Colour colour{1, 1, 1, 1}, colourAtEnd{1, 1, 1, 0};
  bool shines = true;  // fire does, but dust and smoke are as dark as the night
};

struct Particle {
  Vector3 place;  // in the world
  float size;     // metres across
  Colour colour;
};

class ParticleSystem final : public Component, public ParticleSettings {
 public:
  ParticleSystem() = default;
  ParticleSystem(const ParticleSystem& original);  // without the living particles

  // Each also acts on the particle systems below this one.
  void Play();   // from the beginning, unless it plays and loops
  void Stop();   // no more leave; those on their way live on
  void Clear();  // those on their way vanish

  void Emit(int count);  // at once, playing or not
  bool IsPlaying() const { return playing_; }
  bool IsAlive() const;  // it plays, or particles live, here or below

  std::vector<Particle> Living() const;

  float scale = 1;  // of the particles and of how far they fly

  void Enabled() override;
  void LateFrame() override;
  void Disabled() override;

 private:
  struct Flying {
    Vector3 place, velocity;  // in the world, or below the object when they follow it
    float age;                // seconds
    int bornInFrame;
  };

  bool CanPlay() const;
  void Begin();
  static bool IsNew(const Flying& particle);
  void EmitAtRate(float seconds);

  std::vector<Flying> flying_;
  float elapsed_ = 0;  // seconds of the present round
  float owed_ = 0;     // parts of a particle that the rate has not let go yet
  bool playing_ = false;
};
