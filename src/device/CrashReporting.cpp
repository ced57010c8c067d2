/*
 * Empties the list of pending crash reports on waking, then destroys its own scene object, its
 * work done.
 */
#include "device/CrashReporting.h"

#include "engine/object/World.h"
#include "engine/platform/CrashReports.h"

void CrashReporting::Wake() {
  CrashReports::pending.clear();
  EndReporting();
}

void CrashReporting::EndReporting() { Destroy(object); }

void CrashReporting::RemoveReport(std::shared_ptr<CrashReport> r) { CrashReports::Remove(r); }
