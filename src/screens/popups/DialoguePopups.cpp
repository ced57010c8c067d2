/*
 * Fills the dialogue popup with a speaker's words, portrait and one or two answers, and opens it
 * through Popups. Button 0 is for a single answer, while 1 and 2 form a pair. Each shown button
 * carries the name of its operation in its data, which RedirectDialoguePopup reads and calls after
 * closing. The icon methods measure the text as it stands, so they have to come after it is set.
 */
#include "screens/popups/DialoguePopups.h"

#include "catalogue/RangePacks.h"
#include "device/AudioHandler.h"
#include "engine/Text.h"
#include "engine/object/World.h"
#include "engine/resources/Resources.h"
#include "screens/popups/Popups.h"
#include "state/GameFlow.h"

namespace {
constexpr const char* CashIcon = "UI-Prefabs/SelfDestruct_CashIcon";
constexpr const char* CoinIcon = "UI-Prefabs/SelfDestruct_CoinIcon";
}  // namespace

void DialoguePopups::ShowDialoguePopup(const Dialogue& dialogue) {
  PopulateDialoguePopup(dialogue.name, dialogue.text, dialogue.title, dialogue.instruction);
  // The text alone decides: an operation of the second button without a text is ignored.
  if (dialogue.second.text.empty()) {
    PopulateDialogueButton(0, dialogue.first.text, dialogue.first.operation);
    HideDialogueButton(1);
    HideDialogueButton(2);
  } else {
    PopulateDialogueButton(1, dialogue.first.text, dialogue.first.operation);
    PopulateDialogueButton(2, dialogue.second.text, dialogue.second.operation);
    HideDialogueButton(0);
  }
  // Has to come before the image is loaded, because the image "pilot" shows the plane whatever
  // showPlane says.
  dpwPlane->Hide(!dialogue.showPlane);
  LoadDialogueImage(dialogue.image);
  OpenDialoguePopup(dialogue.alternatePurchase);
}

void DialoguePopups::PopulateDialoguePopup(const std::string& newName, const std::string& newText,
                                           const std::string& newTitle, const std::string& newInst) {
  DebugLog("DIALOGUE POPUP FOR {}", ToUpper(newName));
  dpwName->SetText(ToUpper(newName));
  dpwText->SetText(newText);
  dpwTitleText->SetText(ToUpper(newTitle));
  dpwInstText->SetText(newInst);
}

void DialoguePopups::PopulateDialogueButton(int btnId, const std::string& btnText,
                                            const std::string& btnFunction) {
  const Ref<Button> button = ShowDialogueButton(btnId, true);
  button->SetText(ToUpper(btnText));
  button->data = btnFunction;
}

void DialoguePopups::HideDialogueButton(int btnId) { ShowDialogueButton(btnId, false)->SetText(""); }

// Numbers out of range are clamped, so 5 means the right button. The single button has no arrow,
// hence the null in the first place.
Ref<Button> DialoguePopups::ShowDialogueButton(int btnId, bool shown) {
  const auto index = static_cast<size_t>(std::clamp(btnId, 0, 2));
  const Ref<Button> arrows[] = {nullptr, dpwArrowLeft, dpwArrowRight};
  if (arrows[index]) arrows[index]->Hide(!shown);
  dpwButtons[index]->Hide(!shown);
  return dpwButtons[index];
}

void DialoguePopups::OpenDialoguePopup(Row<StoreItem> storeItem) {
  if (storeItem) {
    // With an item HandlePopUp gives a routine, which has to be started.
    Start(Menu<Popups>()->HandlePopUp(PanelType::DialoguePurchase, true, storeItem));
  } else {
    Menu<Popups>()->HandlePopUp(PanelType::Dialogue, true);
  }
  dialougeBackground->BringIn();
}

void DialoguePopups::CloseDialoguePopup() {
  Menu<Popups>()->HandlePopUp(PanelType::Dialogue, false);
  AudioHandler::PlayUISound(Resources::Load<Sound>("RangeAudio/Whoosh"));
  dialougeBackground->Dismiss();
  if (GameFlow::CURRENTGAMEMODE == GameMode::Upgrades) LoadDialogueImage("mechanic");
}

void DialoguePopups::ShowPlane() { dpwPlane->Hide(false); }

// Has to run before the first LoadDialogueImage, which writes into this material without checking
// it.
void DialoguePopups::LoadCharacterMaterial() {
  characterMaterial = Resources::Load<Material>("Materials/Material-CharacterPopUp");
}

void DialoguePopups::LoadDialogueImage(const std::string& newImage, bool playAudio) {
  if (newImage == "pilot") ShowPlane();
  // Changes the texture of the shared material, so whatever else is drawn with it gets the new
  // portrait too.
  characterMaterial->texture = RangePacks::GetCharacterTexture(newImage);
  if (playAudio) Start(AudioHandler::WaitAndPlaySound(RangePacks::GetCharacterSound(newImage)));
}

// Takes the name by value, since the caller's string may be gone by the time the wait is over.
Routine DialoguePopups::LoadDialogueImage(std::string image, float waitTime) {
  co_await Seconds(waitTime);
  LoadDialogueImage(image);
}

// Closes first, so that an operation which opens another dialogue doesn't have it closed right
// away. Data that isn't a string, or is an empty one, just closes the popup.
void DialoguePopups::RedirectDialoguePopup(Ref<Control> obj) {
  CloseDialoguePopup();
  const auto operation = obj->data.TryAs<std::string>();
  if (operation && !operation->empty()) Invoke(*operation, 0);
}

void DialoguePopups::ParseCashIcon() { ParseCashIcon(dpwText, CashIcon, "$"); }
void DialoguePopups::ParseCashIconHash() { ParseCashIcon(dpwText, CashIcon, "#"); }
void DialoguePopups::ParseCoinIcon() { ParseCashIcon(dpwText, CoinIcon, "$"); }

// Handles only the first match and leaves the text itself unchanged. In "Win $50" the "$" is at 4,
// and the icon is put at that character's place. Without a match nothing is made.
void DialoguePopups::ParseCashIcon(Ref<SpriteText> onText, const std::string& res,
                                   const std::string& checkChar) {
  const size_t found = onText->Text().find(checkChar);
  if (found == std::string::npos) return;
  const Ref<SceneObject> icon = Instantiate(Resources::LoadTemplate(res));
  if (!icon) return;
  icon->SetPosition(onText->PlaceOf(static_cast<int>(found)));
  icon->SetParent(onText->object->Parent());
}
