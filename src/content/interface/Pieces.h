// Groups of pieces that several layouts are made of.
#pragma once

#include <initializer_list>

#include "content/interface/Layout.h"

using Pieces = std::vector<Piece>;

// One group after the other.
Pieces Together(std::initializer_list<Pieces> groups);

// The same pieces as children of what stands at the path.
Pieces Below(std::string_view path, Pieces pieces);

// Settings of aiming by tilt, which only devices with a motion sensor offer.
Pieces OfTilt(Pieces pieces);

// A line of text that begins or ends at its place.
Piece LeftText(std::string path, Vector2 place, Style style, std::string_view text = "");
Piece RightText(std::string path, Vector2 place, Style style, std::string_view text = "");

// What popups have in common: everything else darkened, and a plate with a title at its top.
Pieces Card(std::string_view shade, Vector2 middle, Vector2 size, std::string_view title);

// A cross in the corner of a plate that closes it.
Piece Cross(Vector2 middle, Vector2 size, std::string_view operation);

// Rows of settings: a name at the left edge, what it can be at the right one.
struct SettingRows {
  struct Choice {
    std::string path;
    std::string_view text, operation;
  };

  float left, right;
  float choiceWidth;
  float height = 0.12f;

  // Choices that exclude each other.
  Pieces Choices(float y, std::string_view name, int group, std::initializer_list<Choice> choices) const;
  Pieces Slider(float y, std::string_view name, std::string_view path) const;

 private:
  Pieces Row(float y, std::string_view name) const;
};
