/*
 * Runs two endless routines that watch the saves: one writes the books every few seconds, the
 * other looks for damaged files in each frame. Both hold their message back until CanTell finds
 * neither a run nor a popup in the way.
 */
#include "menu/SaveWatch.h"

#include "engine/platform/Files.h"
#include "profile/Books.h"
#include "profile/Player.h"
#include "range/display/RangeDisplay.h"
#include "screens/popups/MessagePopups.h"
#include "screens/popups/Popups.h"
#include "state/InterfaceFlags.h"

namespace {

bool CanTell() {
  const bool isInRun = Menu<RangeDisplay>()->rangeStartedMenu->IsActive();
  return !isInRun && Menu<Popups>()->IsFree();
}

}  // namespace

Routine SaveWatch::WatchSaves() {
  constexpr float Pause = 5;  // seconds between two tries
  bool isTold = false;
  while (true) {
    co_await RealSeconds(Pause);
    Books::Write();
    if (Books::AreWritten()) {
      // A success arms the warning again, so each spell of failures is told once.
      isTold = false;
      continue;
    }
    // While the player can't be told, isTold stays false and the next failed try asks again.
    if (isTold || !CanTell()) continue;
    isTold = true;
    Menu<MessagePopups>()->ShowGenericPopup(
        "Your progress can't be saved. Make room on your device before you close the game.", "NOT SAVED");
  }
}

Routine SaveWatch::TellOfDamage() {
  while (true) {
    co_await NextFrame();
    if (Files::damaged.empty() || !InterfaceFlags::spriteUIInit || !CanTell()) continue;
    // The player's own file goes aside last, after all others.
    const Files::Damaged last = std::exchange(Files::damaged, {}).back();
    // The exchange has emptied the list, so several damaged files give one message, about the last
    // of them. The check above ensures that there is one.
    const bool isPlayer = last.file.filename() == Player::PLAYER_FILE_NAME;
    Menu<MessagePopups>()->ShowGenericPopup(
        fmt::format("{}\nWhat was saved is kept in\n{}",
                    isPlayer ? "Your saved game is damaged, so you start over."
                             : "Part of your saved game is damaged, and starts over.",
                    last.aside.parent_path().string()),
        "DAMAGED SAVE");
  }
}
