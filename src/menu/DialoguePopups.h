// What the game's characters say to the player.
#pragma once

#include <functional>
#include <string>

#include "menu/MenuDriver.h"

// A character's dialogue. A button without an operation only closes it.
struct Dialogue {
  struct Button {
    std::string text, operation;
  };
  std::string name, text, title, instruction;
  Button first, second;  // the second only when it has a text
  std::string image;     // the speaker's portrait
};

class DialoguePopups : public virtual MenuDriver {
 public:
  void ShowDialoguePopup(const Dialogue& dialogue);
  void ShowGenericLargePopup(const std::string& newTitle, const std::string& newText);
  void ShowPlane();  // behind the speaker
  void CreateSpeechBubble(const std::string& mainText, const std::string& nameText,
                          const std::string& personImage, std::function<void()> mainDelegate = nullptr);
  void EndTournamentTaunt();
  bool IsTutorialPopupActive() const;
};
