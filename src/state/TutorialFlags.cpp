#include "state/TutorialFlags.h"

void TutorialFlags::ForgetPlayer() {
  // These differ from those of a fresh start.
  actionStep_ = 7;
  marksmanStep_ = 14;
  zombieStep_ = 16;
  taught_ = {};
  hasSpokenAfterRun_ = isPurchaseDeclined_ = false;
}
