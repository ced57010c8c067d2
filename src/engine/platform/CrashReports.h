// Reports that an earlier run left behind when it crashed. This engine writes none, and nothing is ever sent.
#pragma once

#include <memory>
#include <string>
#include <vector>

struct CrashReport {
  std::string text;
};

class CrashReports {
 public:
  static inline std::vector<std::shared_ptr<CrashReport>> pending;
  static void Remove(const std::shared_ptr<CrashReport>& report) { std::erase(pending, report); }
};
