// Cartridges by their measures, as they lie in magazines and fly out of ports. Millimetres from the base.
#pragma once

#include "content/modelling/Model.h"

// A straight case has its shoulder at its mouth.
struct Cartridge {
  float base, shoulder, mouth;  // radii
  float shoulderAt, length, whole;
  float rim = 0;  // where it is wider than the base

  Outline Case() const;
  Outline Bullet() const;
  // Lies along the weapon from the middle of its base; the tip may be raised by so much of its length.
  void AddTo(Part& part, Vector3 from, float rise = 0) const;
};

namespace Cartridges {

inline constexpr Cartridge Pistol9x18{4.95f, 4.9f, 4.9f, 16, 18.1f, 25},
    Pistol9x19{4.96f, 4.83f, 4.83f, 17, 19.2f, 29.7f}, Pistol762x25{4.9f, 4.75f, 4.2f, 18.5f, 25.1f, 34.5f},
    Pistol765x17{4.27f, 4.25f, 4.25f, 15, 17.3f, 25}, Auto45{6.05f, 6, 6, 20.5f, 22.8f, 32.4f},
    Calibre50{6.95f, 6.8f, 6.8f, 30, 32.6f, 40.9f}, Rimfire22{2.87f, 2.85f, 2.85f, 13, 15.6f, 25.4f},
    Revolver38{4.9f, 4.87f, 4.87f, 17, 19.7f, 31.5f}, Revolver460{6.05f, 6.05f, 6.05f, 43, 45.7f, 58},
    Personal46x30{4, 3.9f, 2.6f, 22, 30.5f, 38.5f}, Personal57x28{3.97f, 3.95f, 3.2f, 22, 28.8f, 40.5f},
    Rifle556x45{4.78f, 4.5f, 3.2f, 36.5f, 44.7f, 57.4f}, Rifle762x33{4.5f, 4.3f, 4.3f, 30, 32.8f, 42.7f},
    Rifle762x51{5.97f, 5.75f, 4.35f, 39.6f, 51.2f, 71}, Rifle762x54{6.1f, 5.7f, 4.2f, 39, 53.7f, 77, 7.2f},
    Rifle30_06{5.97f, 5.6f, 4.3f, 49.5f, 63.3f, 84.8f}, Rifle303{5.8f, 5.1f, 4.3f, 45, 56, 77, 6.8f},
    Rifle338{7.4f, 6.9f, 4.75f, 55, 69.2f, 93.5f}, Subsonic9x39{5.6f, 5.5f, 5.1f, 28, 38.8f, 56};

}  // namespace Cartridges
