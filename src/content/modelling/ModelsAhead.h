// Models that other processors build before somebody needs them, by their paths among the resources.
#pragma once

#include <functional>
#include <string>
#include <vector>

#include "content/modelling/Model.h"

namespace ModelsAhead {

void Register(const std::string& path, std::function<Model::Built()> build);

// On another processor, for the next one who takes it.
void Begin(const std::string& path);
// What was built ahead, or is built now.
Model::Built Take(const std::string& path);

// Whether nobody has to wait for any of these any more. If not, their turn comes once all that was begun
// before is taken, or nobody asks for it any more and it is forgotten: a list that scrolls passes many.
bool AreReady(const std::vector<std::string>& paths);

}  // namespace ModelsAhead
