// The scenes in which the game starts, with the objects that live as long as it runs.
#pragma once

namespace StartScenes {

void Register();

}  // namespace StartScenes
