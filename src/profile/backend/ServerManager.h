// Holds the current session. The log-in is offline, and the session travels inside the player's save file.
#pragma once

#include "engine/object/Shared.h"
#include "profile/backend/SessionDetail.h"

class ServerManager {
 public:
  using SessionDetail = ::SessionDetail;

  struct ResponseModels {
    struct Friend {
      int UId = 0;
      std::optional<std::string> Name, Cty, Email;  // Cty is the country

      static constexpr std::string_view NameInFiles = "ServerManager+ResponseModels+Friend";
      void Members(auto& member) {
        member("UId", UId);
        member("Name", Name);
        member("Cty", Cty);
        member("Email", Email);
      }
    };
  };

  static inline Shared<SessionDetail> Session = Shared<SessionDetail>::Make();  // never none
};
