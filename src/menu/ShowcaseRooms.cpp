/*
 * Loads the two rooms as children of the showcase object and switches between them, so that one is
 * shown while the other is hidden. Loading a room destroys the former one of its kind first.
 */
#include "menu/ShowcaseRooms.h"

#include "device/QualityHandler.h"
#include "engine/object/World.h"
#include "engine/resources/Resources.h"
#include "state/GameFlow.h"
#include "state/PlayerSettings.h"

void ShowcaseRooms::LoadShowcaseScene(std::string_view sceneName) {
  Destroy(showcaseScene);
  showcaseScene = Instantiate(Resources::LoadTemplate(sceneName), object);
  if (showcaseScene) LoadSimScene(PlayerSettings::SIMULATOR_LIVEFIREBACKGROUND);
}

void ShowcaseRooms::LoadSimScene(int sceneIndex) {
  Destroy(simScene);
  // The index picks the template: 1 loads ShowcaseScenes/SimScene_1.
  simScene =
      Instantiate(Resources::LoadTemplate(fmt::format("ShowcaseScenes/SimScene_{}", sceneIndex)), object);
  if (!simScene) return;
  QualityHandler::GetInstance()->UpdateCubemaps();
  // A new room starts hidden, because it may be loaded while the menus show the other one;
  // ChangeSimScene turns it on itself.
  simScene->SetActive(false);
}

void ShowcaseRooms::ChangeSimScene() {
  LoadSimScene(PlayerSettings::SIMULATOR_LIVEFIREBACKGROUND);
  if (simScene) simScene->SetActive(true);
}

void ShowcaseRooms::HandleSceneDisplay() { ShowRoom(GameFlow::SHOWCASEMODE == ShowcaseMode::Simulator); }

void ShowcaseRooms::ShowRoom(bool isSimulator) {
  if (simScene) simScene->SetActive(isSimulator);
  if (showcaseScene) showcaseScene->SetActive(!isSimulator);
}
