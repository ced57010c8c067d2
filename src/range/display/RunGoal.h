// Tells the player what a run asks for before it begins, and why it has failed.
#pragma once

#include <string>

#include "range/RangeState.h"

class RunGoal : public virtual RangeState {
 public:
  void ShowGoal();          // above the START button
  std::string WhyFailed();  // in a few words, once the run has been judged

 private:
  std::string Goal();
  std::string WhatItTakes();  // to pass
};
