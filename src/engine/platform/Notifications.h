// Messages that the player is to get later. They are kept while the program runs and written to the log when
// they are due.
#pragma once

#include <string>
#include <vector>

struct Notification {
  std::string title, text;
  bool silent = false;
  int id = 0;      // given by Schedule
  double due = 0;  // on the calendar, in seconds
};

class Notifications {
 public:
  static int Schedule(double secondsFromNow, Notification notification);  // its id
  static void Cancel(std::string_view title, double secondsFromNow);      // the one that is due then
  static void CancelAll();
  static const std::vector<Notification>& Waiting();

  // A step of every frame.
  static void ShowDue();
};
