/*
 * Takes the room for files away from the running process and checks that a failed save is told
 * once in a popup, is tried again without a second one, and succeeds when the room is back.
 */
#include <sys/resource.h>

#include <csignal>

#include "profile/Books.h"
#include "state/PlayerSettings.h"
#include "support/MenuTest.h"

namespace {

TEST_F(MenuTest, AFullDiskIsToldOnceAndTriedAgain) {
  menu->rangeStartedMenu->SetActive(false);  // no run is on
  // A write past the limit raises SIGXFSZ, whose default action ends the process; ignored, it lets
  // the write fail instead.
  signal(SIGXFSZ, SIG_IGN);
  rlimit room;
  getrlimit(RLIMIT_FSIZE, &room);
  const rlimit little{.rlim_cur = 1000, .rlim_max = room.rlim_max};
  setrlimit(RLIMIT_FSIZE, &little);
  Player::Save();
  Pass(6);
  EXPECT_TRUE(menu->genericPopup->IsIn());
  menu->CloseGenericPopup();
  Pass(12);
  EXPECT_FALSE(menu->genericPopup->IsIn());

  EXPECT_FALSE(Books::AreWritten());
  setrlimit(RLIMIT_FSIZE, &room);
  Pass(6);
  EXPECT_TRUE(Books::AreWritten());

  const rlimit none{.rlim_cur = 1, .rlim_max = room.rlim_max};
  setrlimit(RLIMIT_FSIZE, &none);
  PlayerSettings::INVERTY.Choose(!PlayerSettings::INVERTY);
  Pass(6);
  EXPECT_TRUE(menu->genericPopup->IsIn()) << "an option is lost as well";
  setrlimit(RLIMIT_FSIZE, &room);
  Pass(6);
  EXPECT_TRUE(Books::AreWritten());
}

}  // namespace
