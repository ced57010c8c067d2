// What the game asks of its backend. Callbacks run on the main thread; a call that fails never reaches its
// callback but takes Server::Exception.
#pragma once

#include <functional>
#include <string>

#include "engine/platform/BackendClient.h"

class IServer {
 public:
  using Callback = std::function<void()>;
  using ObjectCallback = std::function<void(Shared<BackendObject>)>;
  using CountCallback = std::function<void(int)>;
  using Arguments = BackendService::Arguments;

  virtual ~IServer() = default;
  virtual void FetchBackendObject(std::string className, std::string fieldName, std::string value,
                                  ObjectCallback callback) = 0;
  virtual void CountBackendObject(std::string className, std::string fieldName, nlohmann::json value,
                                  CountCallback callback) = 0;
  virtual void SaveBackendObject(Shared<BackendObject> object) = 0;  // the outcome is only logged
  virtual void SaveBackendObject(Shared<BackendObject> object, Callback callback) = 0;
  virtual void SaveServerUser(Shared<BackendUser> user) = 0;  // the outcome is only logged
  virtual void SaveServerUser(Shared<BackendUser> user, Callback callback) = 0;
  virtual Shared<BackendUser> FetchCurrentUser() = 0;  // none when nobody is logged in
  virtual void LoginUser(std::string userName, std::string password, Callback callback) = 0;
  virtual void LogoutUser() = 0;
  virtual void LogoutUser(Callback callback) = 0;  // called before it returns
  virtual void SignUpUser(Shared<BackendUser> user, Callback callback) = 0;
  virtual void RequestPasswordReset(std::string email) = 0;
  virtual void SignUpWithFacebook(Callback callback) = 0;  // does nothing
  virtual bool IsLinkedWithFacebook(Shared<BackendUser> user) = 0;
  virtual void LinkFacebookWithUser(Shared<BackendUser> user, Callback callback) = 0;  // does nothing
  virtual void UnLinkFacebookWithUser(Shared<BackendUser> user, Callback callback) = 0;
  virtual void ServerCall(std::string function, Arguments arguments, Callback callback) = 0;
  virtual void ServerCall(std::string function, Arguments arguments, ObjectCallback callback) = 0;
};
