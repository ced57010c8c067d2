// The way to other machines. The game has none: everything answers "no network" unless a test brings answers
// of its own.
#pragma once

#include <functional>
#include <memory>
#include <stdexcept>
#include <string>
#include <vector>

struct NoNetwork : std::runtime_error {
  NoNetwork() : std::runtime_error("no network") {}
};

// What a web download has brought so far.
struct WebDownload {
  bool isDone = false;
  std::string error;  // empty when all went well
  std::string bytes;
};

class Network {
 public:
  using Answered = std::function<bool()>;

  // The addresses of a host, the preferred one first. Raises an error when the name doesn't resolve.
  static inline std::function<std::vector<std::string>(const std::string& host)> Resolve =
      [](const std::string&) -> std::vector<std::string> { throw NoNetwork(); };

  // Asks a machine whether it is there, and gives a way to see whether it has answered.
  static inline std::function<Answered(const std::string& address)> Ping =
      [](const std::string&) -> Answered { throw NoNetwork(); };

  static inline std::function<std::shared_ptr<const WebDownload>(const std::string& address)> Download =
      [](const std::string&) {
        return std::make_shared<const WebDownload>(WebDownload{.isDone = true, .error = "no network"});
      };
};
