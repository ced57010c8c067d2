// The game's way to its backend. The first use sets everything up.
#pragma once

#include <functional>
#include <string>

#include "engine/object/Component.h"
#include "profile/IServer.h"

class Server {
 public:
  // The one implementation.
  static IServer& Get();

  // A save without a callback only logs how it ended.
  static void SaveBackendObject(Shared<BackendObject> object, IServer::Callback callback = nullptr);

  // Where every failed call ends: the log, and the asset library's listener.
  static void Exception(const BackendOutcome& outcome);

  // Whether a well-known host answers within 4 seconds. Blocks until it does.
  static bool IsReachable();
};

class NetworkTest final : public Component {
 public:
  static bool IsReachable();
};
