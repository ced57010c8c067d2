// Small popups that tell one thing.
#pragma once

#include <string>

#include "engine/ui/Button.h"
#include "engine/ui/Panel.h"
#include "state/MenuDriver.h"

// Binds the parts of several small popups and offers calls to fill them. The generic one is filled
// and opened in one call, while those for a sent challenge or invitation are filled here and
// opened through Popups.
class MessagePopups : public virtual MenuDriver {
 public:
  // The paths of its two texts and its button begin with this one, so a new name for the object
  // has to be entered in all four.
  Bound<TwoStatePanel> genericPopup{PopUps, "GenericPopup"};
  Bound<SpriteText> genericPopupText{PopUps, "GenericPopup/GP-Text-Alert"};
  Bound<SpriteText> genericPopupTitle{PopUps, "GenericPopup/GP-Text-Title"};
  Bound<Button> genericPopupBtn{PopUps, "GenericPopup/GP-Button-Okay"};
  Bound<TwoStatePanel> cspPopup{PopUps, "ChallengeSent"};
  Bound<SpriteText> cspUsernameText{PopUps, "ChallengeSent/CSP_ScreenBottomAlign/CSP_PurchGunNameLabel"};
  Bound<TwoStatePanel> ispPopup{PopUps, "InviteSent"};
  Bound<SpriteText> ispUsernameText{PopUps, "InviteSent/ISP_ScreenBottomAlign/ISP_UserNameLabel"};
  Bound<TwoStatePanel> challengeComingSoon{PopUps, "ChallengesComingSoon"};
  Bound<TwoStatePanel> challengeComingSoonBackground{PopUps, "ChallengesComingSoon/BackgroundAnimator_CCS"};

  void ShowGenericPopup(const std::string& popText) { ShowGenericPopup(popText, "WARINING"); }
  // The message comes before the title, the other way round than in
  // LargePopup::ShowGenericLargePopup. Both are strings, so the compiler won't notice a swap.
  void ShowGenericPopup(const std::string& popText, const std::string& popTitle);
  void CloseGenericPopup();

  void SetupChallengeSentPopup(const std::string& newText);
  void SetupInviteSentPopup(const std::string& newText);
  void CloseInviteSentPopup();

  HAS_OPERATIONS(MessagePopups)
};
