// The stand-in interface as tables: a screen or popup is a list of pieces, each with its place, its size, its
// text and what a tap on it does. The driver's fields say what kind of control a piece is; what no field
// names is made after its style.
#pragma once

#include <algorithm>
#include <string>
#include <string_view>
#include <vector>

#include "engine/math/Math.h"
#include "engine/render/Screen.h"
#include "engine/render/TextMesh.h"
#include "screens/ScreenGrid.h"

// Pieces name their rarer members.
#pragma clang diagnostic ignored "-Wc99-designator"

// What a piece is for, and so how it looks. Theme.cpp is the one place that says how.
enum class Style {
  AsBound,  // the plain look of its control
  Point,    // a place without a look

  // Plates and pictures. They let taps through, except for the first four, which cover the whole picture.
  Shade,
  Glass,  // can't be seen
  Cover,  // nothing can be seen behind it
  Flash,
  Panel,
  Inset,
  Strip,
  Accent,  // a mark or a badge
  Mark,    // parts what belongs together from the rest
  Chosen,  // behind the one of several that is shown
  Icon,
  Sign,     // a text without a plate
  Pointer,  // runs along a bar
  Glow,     // behind something; the game lights it up

  // Buttons and other controls
  Button,
  MainButton,  // what most players want next
  QuietButton,
  Notice,  // stands in a button's place and tells why there is none
  Choice,  // one of a group
  Toggle,
  Slider,
  Field,
  Bar,
  List,    // rows side by side
  Column,  // rows below each other

  // Texts. A size of 0 across never breaks lines.
  Title,
  Heading,
  Body,
  Small,
  Amount,
  Engraved,  // on a main button
};

struct ParticleSettings;

struct Piece {
  std::string path;              // below the screen, from child to child; empty for the screen itself
  Vector2 place{0, 0};           // from the middle of the picture, whose half height is 1
  Vector2 size{0, 0};            // of a text: the width at which lines break, and the height of a line
  Style style = Style::AsBound;  //
  std::string_view text = "";
  std::string_view operation = "";                             // of the menu driver
  int group = 0;                                               // of the choices that exclude each other
  TextStyle::Anchor anchor = TextStyle::Anchor::MiddleCentre;  // the point that stands at the place
  bool isHidden = false;                                       // switched off until the game needs it
  bool isUnseen = false;                                       // a control that is there, but hidden at first
  bool takesEnter = false;                                     // what the enter key taps
  bool shrinks = false;    // a text that is too long gets smaller instead of breaking
  bool hasShadow = false;  // a text that is read before a bright sky
  bool hasGround = false;  // a text that may lie on edges and patterns
  float scale = 1;         // of a group whose parts come in one size
  // Of the resources: a square picture as large as its size allows, or what fills a control.
  std::string_view material = "";
  Vector2 comesFrom{0, 0};                      // where its panel is while it is away, from its place
  float wayTakes = 0.15f;                       // seconds, of that panel
  const ParticleSettings* particles = nullptr;  // of its particle system, which faces the player
};

struct Layout {
  std::string_view name;  // of the screen or popup
  std::vector<Piece> pieces;
};

// Places across are given for a picture of 16 to 9. Screens spread or close up with the picture; popups keep
// their shape, and so their pieces stay within 1.3 of the middle.
using ScreenGrid::HalfWidth;
// How much wider or narrower the picture is than that.
inline float PictureSpread() { return Screen::Aspect() / HalfWidth; }
// Where a narrow picture makes buttons narrower, all their texts shrink alike.
inline float ButtonTextHeight() { return 0.08f * std::min(1.0f, (1 + PictureSpread()) / 2); }

// Of the range's display. The player's thumbs rest there, also for the control rig.
namespace FireButton {
constexpr Vector2 Place{1.38f, -0.62f}, Size{0.48f, 0.48f};
}
namespace AimingStick {
constexpr Vector2 Size{0.56f, 0.56f};
}

// Of the rows of statistics, and so of their lists.
constexpr float ChoiceWidth = 0.87f, DisplayWidth = 1.42f;

// Of the dealer's lists.
constexpr float DealersListWidth = 2 * ScreenGrid::Edge;

namespace layouts {

std::vector<Layout> Landing();    // landing screen, menu
std::vector<Layout> Options();    // the three screens of options
std::vector<Layout> Player();     // profile, statistics, friends
std::vector<Layout> Simulator();  // over the simulator, with its options and photos
std::vector<Layout> Run();        // before and during a run
std::vector<Layout> Results();    // after it
std::vector<Layout> Workshop();   // upgrades and training
std::vector<Layout> Dealer();     // the dealer, purchases, deliveries and rewards
std::vector<Layout> TabBar();     // the tab bar and the fades
std::vector<Layout> Dialogues();  // characters, messages, tutorials
std::vector<Layout> LogIn();      // the log-in's popups
std::vector<Layout> Awards();     // promotions and achievements

}  // namespace layouts
