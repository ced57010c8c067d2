// What the event on the map asks the player to bring, and who offers to help with it.
#pragma once

#include <optional>
#include <string>

#include "events/MapState.h"

// The order is that of the sign beside the line.
enum class RequirementType { Recommended, Required, Progress, Ignore, None };

struct Requirement {
  RequirementType sign = RequirementType::Ignore;
  std::string title, name;  // as the player reads them
  std::string item;         // asks RequiredItem whether the player owns it
  std::string message;      // of whoever helps; empty when nothing is missing

  bool IsMissing() const { return !message.empty(); }
};

class EventRequirements : public virtual MapState {
 public:
  void GetItemRequirements();

  // Whether the event can't begin as things are. Recommendations never hold it up.
  bool IsBlocked() const { return requirement_.sign == RequirementType::Required; }
  bool IsLockedByTutorial() const { return IsBlocked() && !requirement_.IsMissing(); }

  void ShowItemRequired();          // the sign was tapped
  void ShowItemRequiredDialogue();  // nothing when nothing is missing

 private:
  Requirement Judge() const;
  std::optional<Requirement> JudgeWeapon() const;
  std::optional<Requirement> JudgeEvent() const;

  Requirement requirement_;  // of the present event
};
