// A row of text of which one can be selected.
#pragma once

#include <functional>
#include <string>

#include "engine/ui/Button.h"

class StatSelectionButton final : public Component {
 public:
  using Callback = std::function<void(Ref<StatSelectionButton>)>;

  Ref<Control> bkg, bkgSel;  // the background, which holds the data, and the one of a selected row
  Ref<Control> arrow;
  Ref<SpriteText> mainText;
  Colour textColour, textColourSelected;

  void Init(const std::string& newText, bool newState, Callback newDelegate = nullptr, Value newData = {});
  void SetText(const std::string& newText);
  void SetSelected(bool newState);
  bool GetSelected() const { return isSelected_; }
  void SetDelegate(Callback newDelegate) { delegateFunction_ = std::move(newDelegate); }
  void CallDelegate();
  void SetData(Value newData);
  Value GetData() const;

  HAS_OPERATIONS(StatSelectionButton)

 private:
  bool isSelected_ = false;
  Callback delegateFunction_;
};
