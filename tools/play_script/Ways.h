// Where a script goes: into the game, to an event, to a mechanism of the fairground.
#pragma once

#include <istream>
#include <string>

namespace Script {

void StartGame();
void BeginAsNewcomer();
void BeginWith(std::istream& weapons);  // behind the tutorial, with these

void GoToEvent(int pack, int ladder, int place);
void GoToFairground(int pack, const std::string& name);

}  // namespace Script
