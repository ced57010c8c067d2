/*
 * Turns the text of a push notification into a CustomPushData and starts what its type asks for.
 * PushReceived unwraps and parses the text, takes over the fields that have the expected JSON
 * kind, and then branches on the type. Offers and messages are routines started on GlobalControl,
 * which look at the menu again and again until it is free and then show their popup. The other
 * three types write a debug line.
 */
#include "game/PushDispatch.h"

#include <nlohmann/json.hpp>

#include "catalogue/WeaponTables.h"
#include "economy/OfferManager.h"
#include "engine/Log.h"
#include "events/WeaponOffers.h"
#include "game/GlobalControl.h"
#include "game/PopupSwitch.h"
#include "menu/LogInFlow.h"
#include "screens/popups/DialoguePopups.h"
#include "state/Characters.h"
#include "state/DebugMode.h"
#include "state/GameFlow.h"
#include "state/ScreenLists.h"

namespace {

using Json = nlohmann::json;

// The pause between two looks at the menu, so a popup may come up to this much later than the menu
// became free.
constexpr float LookEvery = 2.5f;  // seconds

constexpr std::string_view speakers[] = {"shopgirl", "marksman", "mechanic", "training", "pilot"};

// The search goes on behind the inserted text, so a replacement is not itself searched again. The
// text to look for must not be empty, as that would be found at every position and the loop would
// not end.
std::string Replaced(std::string text, std::string_view from, std::string_view to) {
  for (size_t at = 0; (at = text.find(from, at)) != text.npos; at += to.size())
    text.replace(at, from.size(), to);
  return text;
}

// The user data may arrive as a text that holds the object, with its quotes escaped.
Json ReadPayload(const std::string& payload) {
  // Takes off the quotes around the inner object, then the backslashes:
  // {"userdata":"{\"type\":\"msg\"}","x":1} becomes {"userdata":{"type":"msg"},"x":1}.
  const std::string unwrapped = Replaced(Replaced(Replaced(payload, ":\"{", ":{"), "}\",", "},"), "\\", "");
  DebugLog("Deconstructing the Object Now... with this : {}", unwrapped);
  return Json::parse(unwrapped);
}

// None when the key is missing or holds something other than a string, so a badly typed field
// counts as absent and does not throw.
std::optional<std::string> Text(const Json& object, const char* key) {
  const auto found = object.find(key);
  return found != object.end() && found->is_string() ? std::optional(found->get<std::string>())
                                                     : std::nullopt;
}

// Unlike Text, this gives an empty array when the key is missing or holds no array. Elements that
// aren't integers are dropped: [3, "x", 4.5, 7] gives 3 and 7.
Array<int> Numbers(const Json& object, const char* key) {
  const auto numbers = Array<int>::Empty();
  const auto found = object.find(key);
  if (found == object.end() || !found->is_array()) return numbers;
  for (const Json& number : *found) {
    if (number.is_number_integer()) numbers.Append(number.get<int>());
  }
  return numbers;
}

// The mode is tested first, so the popup switch is asked only in the menu and after the login has
// been set up.
bool MenuIsFree() {
  return GameFlow::CURRENTGAMEMODE == GameMode::Menu && !LogInFlow::loginInitialisation &&
         Menu<PopupSwitch>()->IsFree();
}

}  // namespace

void PushDispatch::PushReceived(const std::string& payload) {
  Json read;
  try {
    read = ReadPayload(payload);
  } catch (const Json::exception& error) {
    return Log::Error("a push payload can't be read: {}", error.what());
  }
  // The test with contains comes before the brackets, which would add a null under a missing key.
  // A payload without such an object is dropped without a message.
  if (!read.is_object() || !read.contains("userdata") || !read["userdata"].is_object()) return;
  const Json& userData = read["userdata"];
  CustomPushData data;
  data.name = Text(userData, "name");
  data.message = Text(userData, "message");
  data.amounts = Numbers(userData, "amounts");
  data.type = Text(userData, "type");
  data.ids = Numbers(userData, "ids");
  data.character = Text(userData, "character");
  // A missing or unknown speaker becomes the shopgirl, so the character is set from here on.
  if (!data.character || std::ranges::find(speakers, *data.character) == std::end(speakers)) {
    data.character = "shopgirl";
  }

  // The type may be none or unknown. It then equals none of these words, and nothing happens.
  const Ref<GlobalControl> control = GlobalControl::SELFREFERENCE;
  if (data.type == "offer") control->Start(PushOffer(data));
  if (data.type == "msg") control->Start(PushMessage(data));
  if (data.type == "unlock") PushUnlockItems(data);
  if (data.type == "lock") PushLockItems(data);
  if (data.type == "award") PushAwardItems(data);
}

// The data comes by value, because the routine goes on waiting after PushReceived and its local
// data have ended.
Routine PushDispatch::PushOffer(CustomPushData pushData) {
  const Array<int> candidates = OfferManager::GetIDArray(OfferItem::All);
  int offered = 0;  // stands for none, so the first weapon is never offered this way
  for (const int id : pushData.ids) {
    // The last match wins: with ids 4, 9 and 12, of which 4 and 9 are candidates, 9 is offered.
    if (ScreenLists::ArrayContains(candidates, id)) offered = id;
  }
  if (offered == 0) {
    DebugLog(" User Already Owns all offers");
    co_return;
  }
  // The weapon is handed over before the wait; the launch follows once the menu is free.
  OfferManager::OfferWeapon(WeaponTables::WEAPONS[offered]);
  while (!MenuIsFree()) co_await Seconds(LookEvery);
  Menu<WeaponOffers>()->LaunchWeaponOffer();
}

Routine PushDispatch::PushMessage(CustomPushData pushData) {
  if (!pushData.message) co_return;
  while (!MenuIsFree()) co_await Seconds(LookEvery);
  co_await Seconds(0.25f);
  Menu<DialoguePopups>()->ShowDialoguePopup({
      .name = Characters::SHOPGIRLNAME,
      .text = *pushData.message,
      .title = "SPECIAL OFFER",
      .instruction = "Press Okay to Exit",
      .first = {"OKAY", ""},
      .second = {},
      .image = "shopgirl",
  });
}

void PushDispatch::PushUnlockItems(const CustomPushData&) {
  DebugLog(" This will remove any restricted items listed ");
}
void PushDispatch::PushLockItems(const CustomPushData&) {
  DebugLog(" This should remove the items from the Available Array");
}
void PushDispatch::PushAwardItems(const CustomPushData&) {
  DebugLog(" This will award the user with the items");
}
