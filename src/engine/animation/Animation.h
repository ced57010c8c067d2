// Plays clips on its object and the parts below it. The clips keep their order and names; one is the default.
#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/animation/Clip.h"
#include "engine/object/Component.h"
#include "engine/object/Shared.h"

// How one clip is played on one object.
struct ClipState {
  std::string name;  // the clip's own, or the one it was added under
  Shared<Clip> clip;
  float time = 0;   // seconds from the clip's start
  float speed = 1;  // below 0 it runs backwards; at 0 it stands still and goes on playing
  float weight = 1;
  bool loops = false;
  bool enabled = false;  // it plays, or takes part in the next sample

  float Length() const { return clip->length; }
  float Progress() const;  // 0 to 1

 private:
  friend class Animation;
  void Stop();
  bool IsPlaying() const;
  int startedInFrame = -1;
};

class Animation final : public Component {
 public:
  bool playsByItself = false;  // the default clip, from the moment it wakes

  void Add(Shared<Clip> clip);
  void Add(Shared<Clip> clip, std::string_view name);  // in place of one that has the name already
  void Remove(std::string_view name);

  std::vector<std::string> Names() const;
  bool Has(std::string_view name) const;
  // Raises an error for a name that isn't there. Not to be kept: adding and removing clips moves it.
  ClipState& State(std::string_view name);

  std::string DefaultName() const;  // the first clip unless another one was chosen; empty without clips
  void SetDefault(std::string_view name) { default_ = name; }

  // Plays from where the clip stands and stops all others. False, with nothing changed, for an unknown name.
  bool Play(std::string_view name);
  bool Play() { return Play(DefaultName()); }
  void Stop();  // clips stand at 0 again; the pose stays
  void Stop(std::string_view name);
  void Rewind();
  void Rewind(std::string_view name);
  bool IsPlaying() const;  // from the frame that starts a clip to the one that finishes it
  bool IsPlaying(std::string_view name) const;

  // Takes the pose of the enabled clips at their times, by their weights. Fires no events.
  void Sample();
  // The same for one clip at a time, whether it is enabled or not.
  void Sample(std::string_view name, float time);

  void Wake() override;

  static void AdvanceAll();  // one frame

 private:
  struct Stretch;
  ClipState* Find(std::string_view name);
  void Advance();
  void Advance(const std::string& name);
  bool CallEvents(const std::string& name, const Clip& clip, const Stretch& stretch);

  std::vector<ClipState> states_;
  std::string default_;
};
