// What the game's characters say to the player, and the answers.
#pragma once

#include <array>
#include <string>

#include "engine/object/Row.h"
#include "engine/render/Material.h"
#include "engine/ui/Button.h"
#include "engine/ui/Panel.h"
#include "state/MenuDriver.h"

struct StoreItem;

// A character's dialogue. A button closes it and then calls its operation of the menu driver, if it has one.
struct Dialogue {
  struct Button {
    std::string text, operation;
  };
  std::string name, text, title, instruction;
  Button first, second;  // the second only when it has a text
  std::string image;     // the speaker's portrait
  bool showPlane = false;
  Row<StoreItem> alternatePurchase;  // offered beside the answers
};

class DialoguePopups : public virtual MenuDriver {
 public:
  Bound<TwoStatePanel> dialougeBackground{PopUps, "DialoguePopup/BackgroundAnimator_DPW"};
  Bound<TwoStatePanel> dpwPopup{PopUps, "DialoguePopup"};
  Bound<SpriteText> dpwName{
      PopUps, "DialoguePopup/ScreenBottomAlign/DPW_ImageBackground/DPW_ImageLabel/DPW_ImageLabelText"};
  Bound<SpriteText> dpwText{PopUps, "DialoguePopup/ScreenBottomAlign/DPW_BlueOverlay/DPW_MainText"};
  Bound<SpriteText> dpwInstText{PopUps, "DialoguePopup/ScreenBottomAlign/DPW_InstructionText"};
  Bound<SpriteText> dpwTitleText{PopUps, "DialoguePopup/ScreenBottomAlign/DPW_TitleText"};
  std::array<Bound<Button>, 3> dpwButtons{{
      {PopUps, "DialoguePopup/ScreenBottomAlign/DPW_1BTN_Main"},
      {PopUps, "DialoguePopup/ScreenBottomAlign/DPW_2BTN_Left"},
      {PopUps, "DialoguePopup/ScreenBottomAlign/DPW_2BTN_Right"},
  }};
  Bound<Button> dpwArrowLeft{PopUps, "DialoguePopup/ScreenBottomAlign/DPW_2BTN_Left/DPW_LeftBtnArrow"};
  Bound<Button> dpwArrowRight{PopUps, "DialoguePopup/ScreenBottomAlign/DPW_2BTN_Right/DPW_RightBtnArrow"};
  Bound<Button> dpwPlane{PopUps, "DialoguePopup/DPW_Plane"};
  Bound<SceneObject> dpwPurchaseObject{PopUps, "DialoguePopup/DPW_PurchBtnB"};
  Bound<Button> dpwPurchaseButton{PopUps, "DialoguePopup/DPW_PurchBtnB"};
  Bound<SpriteText> dpwPurchasePrice{PopUps, "DialoguePopup/DPW_PurchBtnB/DPW_CoinsCost"};
  Bound<SpriteText> dpwPurchaseText{PopUps, "DialoguePopup/DPW_PurchBtnB/DPW_DescText"};

  Shared<Material> characterMaterial;  // the speaker's portrait, here and in speech bubbles

  void ShowDialoguePopup(const Dialogue& dialogue);
  void PopulateDialoguePopup(const std::string& newName, const std::string& newText,
                             const std::string& newTitle, const std::string& newInst);
  void PopulateDialogueButton(int btnId, const std::string& btnText, const std::string& btnFunction);
  void HideDialogueButton(int btnId);
  void OpenDialoguePopup(Row<StoreItem> storeItem = nullptr);
  void CloseDialoguePopup();
  void ShowPlane();  // behind the speaker

  void LoadDialogueImage(const std::string& newImage, bool playAudio = true);
  Routine LoadDialogueImage(std::string image, float waitTime);

  void RedirectDialoguePopup(Ref<Control> obj);
  void DpwPopupClosed() {}

  // An icon in place of a character of the dialogue's text.
  void ParseCashIcon();
  void ParseCashIconHash();
  void ParseCoinIcon();
  void ParseCashIcon(Ref<SpriteText> onText, const std::string& res, const std::string& checkChar);

 protected:
  void LoadCharacterMaterial();

 private:
  Ref<Button> ShowDialogueButton(int btnId, bool shown);  // with its arrow
};
