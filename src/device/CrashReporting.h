// Throws away the reports that earlier crashes left behind. Nothing is sent anywhere.
#pragma once

#include <memory>

#include "engine/object/Component.h"

struct CrashReport;

class CrashReporting final : public Component {
 public:
  void Wake() override;
  void EndReporting();
  void SendReport(std::shared_ptr<CrashReport> r) { RemoveReport(std::move(r)); }
  void RemoveReport(std::shared_ptr<CrashReport> r);
};
