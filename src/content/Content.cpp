#include "content/Content.h"

#include "content/DemonstrationScene.h"
#include "content/StartScenes.h"
#include "engine/object/Scenes.h"

void Content::Register() {
  Scenes::Register("Demonstration", DemonstrationScene::Build);
  StartScenes::Register();
}
