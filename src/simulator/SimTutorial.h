// Lessons that show how the weapon in the player's hands is operated.
#pragma once

#include <string_view>

#include "simulator/SimLinks.h"

enum class SimTutModel { None, Arrow, Tap };

class SimTutorial : public virtual SimLinks {
 public:
  bool isTutorialActive = false;
  Ref<SceneObject> slideObj, tapObj;  // the arrow that shows a drag, and the mark of a tap

  void RunTutorial() { Begin(false); }
  void RunEndlessTutorial() { Begin(true); }
  void EndTutorial();
  void ToggleTutorial();
  bool GetTutorialActive() const { return isTutorialActive; }
  int GetTutorialStep(int minStep) const;  // the first from there on that fits, or -1
  bool CheckTutorialCriteria(int step) const;
  void UpdateTutorialText(int step);
  void SetTutorialModel(SimTutModel model);

 private:
  void Begin(bool isEndless);
  Routine Teach(bool isEndless);
  bool ShowStep(int step);  // whether lessons only go forwards from there on
  bool IsSetAside();
  bool IsSafe() const;
  void ShowSafety();
  void ShowDrag(std::string_view first, std::string_view last);
  void ShowTap(std::string_view place);
  void ShowTap(Vector3 place);

  Running lesson_;
};
