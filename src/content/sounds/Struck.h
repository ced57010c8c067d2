// Everything that is struck in the game.
#pragma once

#include "content/sounds/Tape.h"

namespace Struck {

// clang-format off
//                                 shape          hertz ring   dull  touch  grit
inline constexpr Body SlideSteel  {Body::Loose,   1500, 0.16f, 0.3f, 0.03f, 0.8f};
inline constexpr Body BoltSteel   {Body::Loose,   1000, 0.18f, 0.3f, 0.04f, 0.8f};
inline constexpr Body SmallSteel  {Body::Loose,   2100, 0.05f, 0.2f, 0.02f, 0.7f};
inline constexpr Body SheetSteel  {Body::Loose,   600,  0.09f, 0.4f, 0.06f, 0.8f};
inline constexpr Body Polymer     {Body::Loose,   380,  0.04f, 0.5f, 0.12f, 0.8f};
inline constexpr Body PistolBrass {Body::Shell,   1900, 0.45f, 0.1f, 0.02f, 0.1f};
inline constexpr Body RifleBrass  {Body::Shell,   1350, 0.6f,  0.1f, 0.02f, 0.1f};
inline constexpr Body Cartridge   {Body::Shell,   1500, 0.06f, 0.3f, 0.04f, 0.4f};  // full, so it hardly rings
inline constexpr Body TargetSteel {Body::Plate,   820,  0.9f,  0.7f, 0.05f, 0.3f};
inline constexpr Body Rail        {Body::Bar,     310,  0.12f, 0.5f, 0.1f,  0.3f};
inline constexpr Body Plank       {Body::Block,   260,  0.16f, 0.7f, 0.2f,  0.7f};
inline constexpr Body Cardboard   {Body::Block,   170,  0.05f, 0.5f, 0.3f,  0.9f};
inline constexpr Body Pebble      {Body::Block,   2600, 0.012f, 0.3f, 0.06f, 0.6f};
inline constexpr Body Shard       {Body::Plate,   2700, 0.3f,  0.3f, 0.03f, 0.2f};
inline constexpr Body Pane        {Body::Plate,   900,  0.07f, 0.3f, 0.05f, 0.9f};
inline constexpr Body Sole        {Body::Block,   170,  0.07f, 0.8f, 0.8f,  0.5f};

// Of the interface. All are tuned to A or C.
inline constexpr Body Walnut      {Body::Block,   523,  0.07f, 0.6f, 0.2f,  0.2f};
inline constexpr Body Bell        {Body::Bar,     880,  1.1f,  0.9f, 0.12f, 0};  // a brass rod, hung up
inline constexpr Body Tine        {Body::Bar,     440,  0.9f,  1.2f, 0.35f, 0.03f};  // a steel strip on a wooden box
inline constexpr Body GoldCoin    {Body::Plate,   2637, 0.35f, 0.5f, 0.02f, 0.1f};
inline constexpr Body Buzzer      {Body::Plate,   440,  0.02f, 0.2f, 0.1f,  0};
// clang-format on

}  // namespace Struck
