#include "content/Content.h"

#include "content/DemonstrationScene.h"
#include "engine/object/Scenes.h"

void Content::Register() { Scenes::Register("Demonstration", DemonstrationScene::Build); }
