// The steps of the tutorial by their places. Screens open up as the player gets on, and the player's record
// keeps the number of the present one, so none may change. content/TutorialSteps says what each is made of.
#pragma once

struct TutorialIndex {
  enum : int {
    Aiming,    // this run and the next are for practice
    Shooting,  // ... too
    Buying,
    FirstEvent,
    Qualifier,  // which can't be won yet
    Upgrading,
    QualifierAgain,
    FirstTraining,
    ActionEvent,
    Hostages,
    DailyEvent,
    SecondDailyEvent,
    EndOfDailyEvents,
    SecondUpgrade,
    EndOfTraining,
    MarksmanEvent,
    Free16,  // free places are skipped
    Free17,
    ZombieEvent,
    Simulator,
    Free20,
    Challenge,
    AlliedWeapon,
    MoreWeapons,
    AlliedRange,
    Complete,
  };
};
