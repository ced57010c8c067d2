// Larger things that ranges are furnished with, each at the place where the ground puts things at present.
// Their fronts look towards -z, where the player comes from.
#pragma once

#include <initializer_list>
#include <string_view>

#include "content/ranges/Ground.h"

namespace Furniture {

// Of storeys from the ground up, bay by bay: 'W' for a window, 'D' for a door, '.' for a wall. Targets can
// stand in its openings.
void Front(Ground& ground, Finish finish, std::initializer_list<std::string_view> storeys,
           Finish onTop = Finish::Concrete);
void House(Ground& ground, Finish finish, std::initializer_list<std::string_view> storeys);  // with a roof
inline constexpr float Bay = 2.6f, Storey = 2.9f, Deep = 2.8f;  // metres; the front begins at the left

void Container(Ground& ground, Finish finish);  // along x, around its middle
void Barrier(Ground& ground);                   // of concrete, two metres wide
void Sandbags(Ground& ground, float wide, int rows, Vector3 middle = Zero);
void Crates(Ground& ground, int count);
void Drums(Ground& ground, Finish finish, int count);
void Tyres(Ground& ground);
void Flag(Ground& ground);  // that warns of shooting
void Church(Ground& ground);
void Fence(Ground& ground, float wide);
void Mast(Ground& ground, Vector3 lamp);  // that carries a lamp

// What somebody shoots from: posts, a roof and a table with room to look through.
void Stand(Ground& ground);
void Cover(Ground& ground);                                  // lower, with a free view to all sides
inline constexpr Vector3 AmmunitionAt{-1.1f, 0.985f, 1.6f};  // on either of them

}  // namespace Furniture
