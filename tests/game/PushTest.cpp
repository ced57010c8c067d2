/*
 * Feeds raw payloads to PushDispatch::PushReceived and watches what reaches the player. A message
 * ends in a dialogue after a short pause, while an offer first sets SALEWEAPON and speaks up
 * later. Payloads that can't be used must change neither. The constructor closes the question for
 * a name beforehand, as the tests look for a dialogue among the popups.
 */
#include "economy/OfferManager.h"
#include "game/MenuInterface.h"
#include "game/PushDispatch.h"
#include "screens/popups/Popups.h"
#include "support/GameTest.h"

namespace {

class PushTest : public GameTest {
 protected:
  PushTest() {
    StartGame();
    Frames(30);
    MenuInterface::selfReference->UsernameBack();  // a new player is asked for a name
    Frames(30);
  }

  // The type of the last popup stays behind after its dismissal, so both conditions are needed.
  bool IsDialogueUp() const {
    return Popups::popUpActive && MenuInterface::selfReference->activePopUp == PanelType::Dialogue;
  }
  static bool Says(std::string_view part) {
    return MenuInterface::selfReference->dpwText->Text().find(part) != std::string::npos;
  }
};

TEST_F(PushTest, AMessageIsShownHoweverItIsWrapped) {
  for (const char* payload : {
           R"({"title": "", "userdata": {"type": "msg", "message": "Hello"}})",
           R"({"userdata":"{\"type\":\"msg\",\"message\":\"Hello\"}","title":""})",
       }) {
    SCOPED_TRACE(payload);
    PushDispatch::PushReceived(payload);
    Frames(10);
    EXPECT_FALSE(IsDialogueUp()) << "a moment's pause comes first";
    Frames(10);
    EXPECT_TRUE(IsDialogueUp());
    EXPECT_TRUE(Says("Hello"));
    MenuInterface::selfReference->HandlePopUp(PanelType::Dialogue, false);
    // The text outlives the dialogue. Without clearing it, the second round could pass on the
    // words of the first.
    MenuInterface::selfReference->dpwText->SetText("");
    Frames(30);
  }
}

TEST_F(PushTest, ABrokenPayloadHarmsNothing) {
  // Some entries are only just wrong, such as a type in capitals or ids that are text, null,
  // negative or too large for 32 bits. One repeats the accepted text form but names the title
  // first, and it isn't shown either.
  for (const char* payload :
       {"", "{", "[]", "7", "null", R"({"title": "no more"})", R"({"userdata": 5})",
        R"({"title":"","userdata":"{\"type\":\"msg\",\"message\":\"Hello\"}"})", R"({"userdata": "{oops"})",
        R"({"userdata": {"type": "msg"}})", R"({"userdata": {"type": "offer"}})",
        R"({"userdata": {"type": "offer", "ids": ["5", null, -3, 99999999999]}})",
        R"({"userdata": {"type": "MSG", "message": "Hello"}})", "{\"userdata\": {\"type\": \"\xff\"}}"}) {
    SCOPED_TRACE(payload);
    PushDispatch::PushReceived(payload);
    Frames(20);
    EXPECT_FALSE(IsDialogueUp());
    EXPECT_FALSE(OfferManager::SALEWEAPON);
  }
}

TEST_F(PushTest, TheLastWeaponThatCanBeOfferedIsOfferedOnceTheMenuIsFree) {
  WeaponTables::weapon_P90->itemPurchased = true;
  GameFlow::SetGameMode(GameMode::ActionRange);
  // Of the three ids the last belongs to a weapon that is already owned, so the choice falls on
  // the one before it, the M9.
  PushDispatch::PushReceived(fmt::format(
      R"({{"userdata": {{"type": "offer", "ids": [{}, {}, {}]}}}})", WeaponTables::weapon_M870->weaponID,
      WeaponTables::weapon_M9->weaponID, WeaponTables::weapon_P90->weaponID));
  EXPECT_EQ(OfferManager::SALEWEAPON, WeaponTables::weapon_M9);
  // The offer is fixed at once, even during a range, but the dialogue holds back until the mode is
  // Menu again.
  Frames(200);
  EXPECT_FALSE(IsDialogueUp());
  GameFlow::SetGameMode(GameMode::Menu);
  Frames(160);
  EXPECT_TRUE(IsDialogueUp());
  EXPECT_TRUE(Says("I've got a great deal on this"));
}

}  // namespace
