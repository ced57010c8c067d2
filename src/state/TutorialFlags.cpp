#include "state/TutorialFlags.h"

void TutorialFlags::ForgetPlayer() {
  // These differ from those of a fresh start.
  actionStep_ = TutorialIndex::FirstTraining;
  marksmanStep_ = TutorialIndex::EndOfTraining;
  zombieStep_ = TutorialIndex::Free16;
  taught_ = {};
  hasSpokenAfterRun_ = isPurchaseDeclined_ = false;
}
