// Who is playing: the name that the player chose, and ids that purchases, achievements and results copy.
#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <utility>

struct SessionDetail {
  std::uint64_t UserId = 0, SessionId = 0, LogonId = 0;
  std::optional<std::string> UserName, LogonName, Role;
  std::optional<std::string> Email = "";

  SessionDetail() = default;
  explicit SessionDetail(std::uint64_t sessionId) : SessionId(sessionId) {}
  // Who logs on without a name comes from the social network.
  SessionDetail(std::uint64_t sessionId, std::uint64_t logonId, std::string_view logonName,
                std::uint64_t userId, std::optional<std::string> userName, bool /*newDeviceIDInUse*/,
                std::optional<std::string> role)
      : UserId(userId),
        SessionId(sessionId),
        LogonId(logonId),
        UserName(std::move(userName)),
        LogonName(logonName.empty() ? "Facebook user" : logonName),
        Role(std::move(role)) {}

  static inline bool PreAuth = false;  // a save file of the player existed when it was last looked for
  static std::string DeviceID();       // the same at every start; empty where the device has none

  static constexpr std::string_view NameInFiles = "ServerManager+SessionDetail";
  void Members(auto& member) {
    member("UserId", UserId);
    member("SessionId", SessionId);
    member("LogonId", LogonId);
    member("UserName", UserName);
    member("LogonName", LogonName);
    member("Role", Role);
    std::optional<std::string> neverStored;  // older files may hold one; it is dropped
    member("CachedPassword", neverStored);
    member("Email", Email);
  }
};
