// Takes what the player types. A tap gives it the keys; enter or a tap elsewhere ends that.
#pragma once

#include <functional>
#include <optional>
#include <string>

#include "engine/ui/Control.h"

class TextField : public Control {
 public:
  int longest = 32;  // characters

  TextField();

  // Gets the text as it would be after a change and gives what it shall be instead, or none to leave it so.
  std::function<std::optional<std::string>(Ref<TextField>, std::string)> validator;

  std::string Text() const override { return text_; }
  void SetText(std::string text) override;
  void Suggest(std::string text);      // which stays unless something is typed, and then makes way for it
  void SetPrompt(std::string prompt);  // shown, paler, while there is no text

  // As a tap does, but with the text marked: what is typed takes its place.
  void TakeKeys();
  bool IsBeingEdited() const { return editing.Get() == this; }
  static void EndEditing();

  void Tapped(const Pointer&) override;
  void EveryFrame() override;
  void Disabled() override;

 protected:
  bool IsChosen() const override { return IsBeingEdited(); }

 private:
  void Enter(std::string text);
  void ShowText();

  std::string text_, prompt_;
  bool isMarked_ = false, isSuggestion_ = false;
  static inline Ref<TextField> editing;
};
