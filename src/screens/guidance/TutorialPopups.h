// What leads a player's eye and finger: popups that point at a spot, and covers that leave one button free.
#pragma once

#include <concepts>
#include <functional>
#include <string>

#include "engine/physics/BoxCollider.h"
#include "engine/ui/Button.h"
#include "engine/ui/Panel.h"
#include "screens/guidance/TutorialDisable.h"
#include "screens/guidance/TutorialPopupHandler.h"
#include "state/MenuDriver.h"

// Where a pointer popup points, and where its box stands.
struct PointedSpot {
  Vector3 place{500, 0, 0};       // in the world; by default the middle of the screen
  bool isUp = false;              // the box stands above the spot, else below it
  bool isOffset = false;          // the box stands to the side
  bool isPointerRight = false;    // that side is the left, so that the arrow stands under its right end
  Ref<SceneObject> target;        // in place of all this: what the popup speaks of, wherever that moves
  Ref<SceneObject> thumbControl;  // the one that it speaks of, in whose place a mouse has a key
};

class TutorialPopups : public virtual MenuDriver {
 public:
  Bound<TwoStatePanel> rangeTutorialPopup{PopUps, "RangeTutorialPopup"};
  Bound<TutorialPopupHandler> rangeTutorialPopupHandler{PopUps, "RangeTutorialPopup/RTP_Manager"};
  Bound<TwoStatePanel> rangeTutorialPopupThin{PopUps, "RangeTutorialPopupThin"};
  Bound<TutorialPopupHandler> rangeTutorialPopupHandlerThin{PopUps, "RangeTutorialPopupThin/RTP_Manager"};

  bool stopSparkleDealerBit = false;  // the dealer points at nothing any more

  void PlayTutorialPopupWhoosh();
  // With the overlay deactivated it has no button, and stays until it is hidden.
  void ShowRangeTutorialPopup(const std::string& newText, const PointedSpot& spot,
                              std::function<void()> newDelegate, bool deactivateOverlay = false);
  void ShowRangeTutorialPopup(const std::string& newText, const PointedSpot& spot,
                              std::same_as<bool> auto deactivateOverlay) {
    ShowRangeTutorialPopup(newText, spot, nullptr, deactivateOverlay);
  }
  void ShowRangeTutorialPopupThin(const std::string& newText, const PointedSpot& spot,
                                  std::function<void()> newDelegate, bool deactivateOverlay = false);
  void ShowRangeTutorialPopupThin(const std::string& newText, const PointedSpot& spot,
                                  std::same_as<bool> auto deactivateOverlay) {
    ShowRangeTutorialPopupThin(newText, spot, nullptr, deactivateOverlay);
  }
  void HideTutorialPopups();
  Ref<TutorialPopupHandler> PresentPointerPopup() const;  // none while nothing is pointed at

  // Only this control can be touched.
  void CreateFocusBlock(Ref<Button> aroundBtn);
  void CreateFocusBlock(Ref<BoxCollider> aroundCol);
  void DestroyFocusBlock();

  void TutorialCoverAllExcept(Ref<TutorialDisable> ignore = nullptr);
};
