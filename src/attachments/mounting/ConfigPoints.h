// What sits on each of a weapon's points, as its configuration lists it. Lists that belong together keep one
// length, whatever a file held. An index outside them, or no configuration at all, reads as nothing and takes
// nothing.
#pragma once

#include <optional>
#include <string>

#include "catalogue/WeaponConfig.h"
#include "engine/object/Shared.h"

class ConfigPoints {
 public:
  explicit ConfigPoints(Shared<WeaponConfig> config);

  // A record whose lists nobody else changes.
  static Shared<WeaponConfig> Separate(const WeaponConfig& config);
  static std::string At(const WeaponConfig::Texts& list, int index);  // empty for nothing
  static std::string LastPart(const std::string& path);               // the name of the object there

  // Attach points.
  int Count() const;
  std::string NameOf(int point) const;  // of its object
  void SetAttachment(int point, const std::string& name);
  void ClearAttachments();
  void AddPoint(const std::string& name);  // a rail that came with a mount
  void RemovePoint(int point);

  // Upgrade points.
  void SetMount(int point, const std::string& name);

  // The weapon's own parts, one of which may be its barrel.
  std::optional<int> BarrelPart() const;
  void SetOwnPart(int index, const std::string& name);

 private:
  const WeaponConfig& Lists() const;

  Shared<WeaponConfig> config_;
};
