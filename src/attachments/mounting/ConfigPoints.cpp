/*
 * Reads and edits the text lists of a weapon's configuration by index. The constructor brings
 * paired lists to one length, and adding or removing a point changes both lists of the pair, so
 * one index fits both. Single entries are written in place, while changes of length make new
 * lists. Callers that must not affect other holders of a list start from Separate.
 */
#include "attachments/mounting/ConfigPoints.h"

#include "engine/Text.h"

namespace {

using Texts = WeaponConfig::Texts;

int LengthOf(const Texts& list) { return list ? list.Length() : 0; }

// A new list, since others may share the old one.
Texts Resized(const Texts& list, int length) {
  // Entries past the old end stay empty, and those past the new length are dropped: two names
  // resized to three gain an empty third.
  Texts resized = Texts::OfLength(length, "");
  for (int i = 0; i < std::min(length, LengthOf(list)); ++i) resized[i] = list[i];
  return resized;
}

// Needs a list that exists. RemovePoint sees to that by its range test and by the fitting in the
// constructor.
Texts Without(const Texts& list, int index) {
  Texts rest = Texts::Empty();
  for (int i = 0; i < list.Length(); ++i) {
    if (i != index) rest.Append(list[i]);
  }
  return rest;
}

// A list that already has the right length is kept, and so remains shared.
void Fit(Texts& list, int length) {
  if (!list || list.Length() != length) list = Resized(list, length);
}

// The const covers only the handle: the entry changes for everyone who holds this list.
void Put(const Texts& list, int index, const std::string& text) {
  if (index >= 0 && index < LengthOf(list)) list[index] = text;
}

}  // namespace

ConfigPoints::ConfigPoints(Shared<WeaponConfig> config) : config_(std::move(config)) {
  if (!config_) return;
  // The names of the rails set the length: five rails with three attachments get two empty ones
  // more.
  Fit(config_->railAttachmentNames, LengthOf(config_->railNames));
  Fit(config_->upgradeNames, LengthOf(config_->upgradeRails));
}

// Copying the record alone would leave both copies with the same lists, so each is replaced by a
// new one. A null list becomes an empty one.
Shared<WeaponConfig> ConfigPoints::Separate(const WeaponConfig& config) {
  const auto separate = Shared<WeaponConfig>::Make(config);
  for (Texts* list : {&separate->railNames, &separate->railAttachmentNames, &separate->upgradeNames,
                      &separate->upgradeRails, &separate->customComponents}) {
    *list = Resized(*list, LengthOf(*list));
  }
  return separate;
}

std::string ConfigPoints::At(const Texts& list, int index) {
  return index >= 0 && index < LengthOf(list) ? list[index].value_or("") : "";
}

// Without a slash, rfind gives npos, and adding 1 wraps it to 0, so the whole text is returned.
std::string ConfigPoints::LastPart(const std::string& path) { return path.substr(path.rfind('/') + 1); }

int ConfigPoints::Count() const { return LengthOf(Lists().railNames); }

std::string ConfigPoints::NameOf(int point) const { return LastPart(At(Lists().railNames, point)); }

void ConfigPoints::SetAttachment(int point, const std::string& name) {
  Put(Lists().railAttachmentNames, point, name);
}

void ConfigPoints::ClearAttachments() {
  // A new list, so other holders of the old one keep their names.
  if (config_) config_->railAttachmentNames = Texts::OfLength(Count(), "");
}

void ConfigPoints::AddPoint(const std::string& name) {
  if (!config_) return;
  // Taken before the list grows, as Count follows it: with four points, the new one gets index 4.
  const int point = Count();
  config_->railNames = Resized(config_->railNames, point + 1);
  config_->railNames[point] = name;
  config_->railAttachmentNames = Resized(config_->railAttachmentNames, point + 1);
}

// Later points move down by one, so an index kept from before is out of date: after removing 2,
// the former 3 is 2.
void ConfigPoints::RemovePoint(int point) {
  if (point < 0 || point >= Count()) return;
  config_->railNames = Without(config_->railNames, point);
  config_->railAttachmentNames = Without(config_->railAttachmentNames, point);
}

void ConfigPoints::SetMount(int point, const std::string& name) { Put(Lists().upgradeNames, point, name); }

std::optional<int> ConfigPoints::BarrelPart() const {
  const Texts& parts = Lists().customComponents;
  for (int i = 0; i < LengthOf(parts); ++i) {
    if (Contains(At(parts, i), "BarrelLevel")) return i;
  }
  return std::nullopt;
}

void ConfigPoints::SetOwnPart(int index, const std::string& name) {
  Put(Lists().customComponents, index, name);
}

// Lets the other methods read and write without testing for a missing configuration.
const WeaponConfig& ConfigPoints::Lists() const {
  static const WeaponConfig none;
  return config_ ? *config_ : none;
}
