/*
 * Edits a text with the keys typed since the last frame, for the one field that the shared
 * reference editing points to. EveryFrame changes a copy, Enter cuts and validates it, and SetText
 * stores it before the handlers are told. ShowText then draws the text, suggestion or prompt along
 * with the cursor.
 */
#include "engine/ui/TextField.h"

#include "engine/input/Input.h"
#include "engine/ui/Look.h"

namespace {

bool ContinuesCharacter(char byte) { return (static_cast<unsigned char>(byte) & 0xC0) == 0x80; }

// Takes off a whole UTF-8 character: for C3 A9 the continuation byte A9 goes first, then the
// leading C3.
void RemoveLastCharacter(std::string& text) {
  while (!text.empty() && ContinuesCharacter(text.back())) text.pop_back();
  if (!text.empty()) text.pop_back();
}

}  // namespace

TextField::TextField() {
  showsUse = true;
  SetPlate(Look::track);
  SetFinish(Look::Finish::Sunk);
}

void TextField::SetText(std::string text) {
  text_ = std::move(text);
  isSuggestion_ = false;
  ShowText();
}

void TextField::Suggest(std::string text) {
  text_ = std::move(text);
  isSuggestion_ = true;
  ShowText();
}

void TextField::SetPrompt(std::string prompt) {
  prompt_ = std::move(prompt);
  ShowText();
}

void TextField::Tapped(const Pointer&) {
  TakeKeys();
  // TakeKeys has marked whatever text there is. After a tap only a suggestion stays marked, so
  // typing adds to a real text.
  isMarked_ = isSuggestion_;
  ShowText();
}

void TextField::TakeKeys() {
  EndEditing();
  editing = this;
  isMarked_ = !text_.empty();
  ShowText();
}

void TextField::EndEditing() {
  // Emptied before ShowText, which would otherwise still find the field being edited and draw the
  // cursor.
  const Ref<TextField> field = std::exchange(editing, nullptr);
  if (!field) return;
  field->isMarked_ = false;
  field->ShowText();
}

void TextField::Disabled() {
  if (IsBeingEdited()) EndEditing();
}

void TextField::EveryFrame() {
  if (!IsBeingEdited()) return;
  std::string text = text_;
  for (const char typed : Input::TypedText()) {
    if (typed == '\n') {
      // What was typed before the enter in the same frame is still taken over below.
      EndEditing();
      break;
    }
    // The first key clears a marked text: "Bob" followed by "Al" gives "Al". A backspace has done
    // its work with that.
    if (std::exchange(isMarked_, false)) {
      text.clear();
      if (typed == '\b') continue;
    }
    if (typed == '\b') {
      RemoveLastCharacter(text);
    } else {
      text += typed;
    }
  }
  if (text != text_) return Enter(std::move(text));
  if (!Input::TypedText().empty()) ShowText();  // it may have been marked
}

void TextField::Enter(std::string text) {
  // Counts the bytes that begin a character, so that longest means characters and not bytes.
  while (std::ranges::count_if(text, [](char byte) { return !ContinuesCharacter(byte); }) > longest) {
    RemoveLastCharacter(text);
  }
  if (validator) text = validator(this, text).value_or(text);
  // The cut or the validator may have led back to the old text, and then no handler is told.
  if (text == text_) return;
  SetText(std::move(text));
  TellChange();
}

void TextField::ShowText() {
  Rebuild();
  const bool isPrompt = text_.empty() && !IsBeingEdited();
  const char* const cursor = IsBeingEdited() ? "|" : "";
  // The cursor stands before a suggestion, which makes way for typing, but behind a real text.
  Control::SetText(isPrompt ? prompt_ : isSuggestion_ ? cursor + text_ : text_ + cursor);
  const Ref<SpriteText> sprite = TextSprite();
  if (!sprite) return;
  const Colour colour = isMarked_ && !isSuggestion_ ? Look::lit : Look::text;
  sprite->SetColour({colour.r, colour.g, colour.b, isPrompt || isSuggestion_ ? 0.5f : 1});
}
