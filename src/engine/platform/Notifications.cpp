/*
 * Keeps the messages in one list sorted by the time they are due, so the step of a frame looks
 * only at its front.
 */
#include "engine/platform/Notifications.h"

#include <algorithm>

#include "engine/Log.h"
#include "engine/time/Time.h"

namespace {

std::vector<Notification> waiting;  // the next one first
int lastId = 0;

}  // namespace

int Notifications::Schedule(double secondsFromNow, Notification notification) {
  notification.id = ++lastId;
  notification.due = Time::calendar + secondsFromNow;
  // Behind those due at the same moment, so they are shown in the order of scheduling.
  const auto place = std::ranges::upper_bound(waiting, notification.due, {}, &Notification::due);
  waiting.insert(place, std::move(notification));
  return lastId;
}

void Notifications::Cancel(std::string_view title, double secondsFromNow) {
  const double due = Time::calendar + secondsFromNow;
  // The clock has moved on since scheduling, so times less than a second apart count as equal.
  std::erase_if(
      waiting, [&](const Notification& each) { return each.title == title && std::abs(each.due - due) < 1; });
}

void Notifications::CancelAll() { waiting.clear(); }

const std::vector<Notification>& Notifications::Waiting() { return waiting; }

void Notifications::ShowDue() {
  while (!waiting.empty() && waiting.front().due <= Time::calendar) {
    Log::Info("notification: {}: {}", waiting.front().title, waiting.front().text);
    waiting.erase(waiting.begin());
  }
}
