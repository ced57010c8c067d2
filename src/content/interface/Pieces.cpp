/*
 * Builds the groups of pieces that the layouts share, as plain values that the caller joins and
 * owns. Together, Below and OfTilt work on finished groups; the others make new pieces from a
 * place and a size. Places are never made relative to a parent.
 */
#include "content/interface/Pieces.h"

#include "engine/platform/Device.h"

namespace {

using Anchor = TextStyle::Anchor;
using ScreenGrid::Gap;

}  // namespace

Pieces Together(std::initializer_list<Pieces> groups) {
  Pieces all;
  for (const Pieces& group : groups) all.insert(all.end(), group.begin(), group.end());
  return all;
}

// Changes the path alone: "Row MUSIC" below "A" becomes "A/Row MUSIC", and its place stays as it
// was.
Pieces Below(std::string_view path, Pieces pieces) {
  for (Piece& piece : pieces) piece.path = fmt::format("{}/{}", path, piece.path);
  return pieces;
}

// Hides the pieces instead of leaving them out, so their paths exist on every device. An earlier
// isHidden is overwritten.
Pieces OfTilt(Pieces pieces) {
  for (Piece& piece : pieces) piece.isHidden = !Device::hasMotionSensor;
  return pieces;
}

Piece LeftText(std::string path, Vector2 place, Style style, std::string_view text) {
  return {std::move(path), place, {}, style, text, .anchor = Anchor::MiddleLeft};
}

Piece RightText(std::string path, Vector2 place, Style style, std::string_view text) {
  return {std::move(path), place, {}, style, text, .anchor = Anchor::MiddleRight};
}

// For a plate of 2 by 0.9 around the middle the top is 0.45, the title stands at 0.33 and the line
// at 0.24, 1.84 wide.
Pieces Card(std::string_view shade, Vector2 middle, Vector2 size, std::string_view title) {
  const float top = middle.y + size.y / 2;
  return {{std::string(shade), {}, {}, Style::Shade},
          {"Card", middle, size, Style::Panel},
          {"Card_Title", {middle.x, top - 0.12f}, {}, Style::Title, title},
          {"Card_Line", {middle.x, top - 0.21f}, {size.x - 0.16f, 0.006f}, Style::Mark}};
}

Piece Cross(Vector2 middle, Vector2 size, std::string_view operation) {
  return {"Cross",  middle + size / 2.0f - Vector2(0.11f, 0.11f), {0.13f, 0.13f}, Style::QuietButton, "×",
          operation};
}

Pieces SettingRows::Row(float y, std::string_view name) const {
  return {{fmt::format("Row {}", name), {(left + right) / 2, y}, {right - left, height}, Style::Strip},
          LeftText(fmt::format("Name {}", name), {left + 0.05f, y}, Style::Body, name)};
}

Pieces SettingRows::Choices(float y, std::string_view name, int group,
                            std::initializer_list<Choice> choices) const {
  Pieces row = Row(y, name);
  // Starts so far left that the last choice ends at the right edge, however many there are. With
  // right 1.62 and a width of 0.6 the last one's middle is 1.32.
  float x = right - choiceWidth / 2 - static_cast<float>(choices.size() - 1) * (choiceWidth + Gap);
  for (const Choice& choice : choices) {
    row.push_back(
        {choice.path, {x, y}, {choiceWidth, height}, Style::Choice, choice.text, choice.operation, group});
    x += choiceWidth + Gap;
  }
  return row;
}

Pieces SettingRows::Slider(float y, std::string_view name, std::string_view path) const {
  // As wide as two choices and their gap, so that sliders line up with rows of two.
  const float width = 2 * choiceWidth + Gap;
  return Together(
      {Row(y, name), {{std::string(path), {right - width / 2, y}, {width, 0.1f}, Style::Slider}}});
}
