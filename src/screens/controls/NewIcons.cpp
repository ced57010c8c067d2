/*
 * Adjusts badges that already exist: one component hides the pictures not wanted, the other places
 * and scales its icon.
 */
#include "screens/controls/NewIcons.h"

#include "engine/object/SceneObject.h"

void NewIconController::ToggleButtonState(int stage) {
  const Ref<SceneObject> planes[] = {planePos1, planePos2, planePos3};
  if (stage < 0 || stage >= 3) return;
  for (int i = 0; i < 3; ++i) {
    if (i != stage) planes[i]->SetActive(false);
  }
}

void NewIconHandler::PositionElement(int iconType) {
  constexpr Vector2 Usual{-0.1648326f, 0.3403473f};
  const auto put = [&](Vector2 place) { newIcon->SetLocalPosition({place, newIcon->LocalPosition().z}); };
  switch (iconType) {
    case 0:
      // Added to where the badge stands, so each call moves it further. The other kinds set a
      // fixed place, and repeating them changes nothing.
      return put(Vector2(newIcon->LocalPosition()) + Usual);
    case 1:
      return put(Usual);
    case 2:  // a category
      put({-0.125365f, 0.08614659f});
      return newIcon->SetLocalScale(One * 0.65f);
    case 3:  // a weapon at the dealer's
      put({-0.1863302f, 0.07721907f});
      return newIcon->SetLocalScale(One * 0.8f);
  }
}
