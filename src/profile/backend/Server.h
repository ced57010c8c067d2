// The game's way to its backend. The first use sets everything up, on the main thread. IServer.h tells what
// reaches the callbacks.
#pragma once

#include <memory>
#include <string>

#include "engine/object/Component.h"
#include "profile/backend/IServer.h"

class Server {
 public:
  using Callback = IServer::Callback;
  using ObjectCallback = IServer::ObjectCallback;
  using CountCallback = IServer::CountCallback;
  using Arguments = IServer::Arguments;

  static void Init();

  static void FetchBackendObject(std::string className, std::string fieldName, std::string value,
                                 ObjectCallback callback);
  static void CountBackendObject(std::string className, std::string fieldName, nlohmann::json value,
                                 CountCallback callback);
  // Without a callback the outcome is only logged.
  static void SaveBackendObject(Shared<BackendObject> object, Callback callback = nullptr);

  static void SaveServerUser(Shared<BackendUser> user, Callback callback);
  static Shared<BackendUser> FetchCurrentUser();  // none when nobody is logged in
  static void LoginUser(std::string userName, std::string password, Callback callback);
  static void LogoutUser(Callback callback);
  static void SignUpUser(Shared<BackendUser> user, Callback callback);
  static void RequestPasswordReset(std::string email);

  static void SignUpWithFacebook(Callback callback);
  static bool IsLinkedWithFacebook(Shared<BackendUser> user);
  static void LinkFacebookWithUser(Shared<BackendUser> user, Callback callback);
  static void UnLinkFacebookWithUser(Shared<BackendUser> user, Callback callback);

  // Runs a cloud function.
  static void ServerCall(std::string function, Arguments arguments, Callback callback);
  static void ServerCall(std::string function, Arguments arguments, ObjectCallback callback);

  // Where every failed call ends: the log, and the asset library's listener.
  static void Exception(const BackendOutcome& outcome);

  // Whether a well-known host answers within 4 seconds. Blocks until it does.
  static bool IsReachable();

 private:
  static inline std::unique_ptr<IServer> _interface;
  static IServer& Interface();
};

class NetworkTest final : public Component {
 public:
  static bool IsReachable();  // as Server's
};
