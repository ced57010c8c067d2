// Builds the interface that stands in until real art takes its place: everything that the menu driver's
// fields name, laid out by the tables of this folder.
#pragma once

namespace InterfaceScene {

void Build();

}  // namespace InterfaceScene
