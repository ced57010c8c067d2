// Asks the backend client, and turns each completion into one action on the main thread.
#pragma once

#include "profile/backend/IServer.h"

// Holds no state: what a request needs later travels inside the function handed to the client, and
// nothing in it points back to the wrapper.
class BackendWrapper final : public IServer {
 public:
  void FetchBackendObject(std::string className, std::string fieldName, std::string value,
                          ObjectCallback callback) override;
  void CountBackendObject(std::string className, std::string fieldName, nlohmann::json value,
                          CountCallback callback) override;
  // Failure differs between the two overloads: this one logs it, the next sends it to
  // Server::Exception.
  void SaveBackendObject(Shared<BackendObject> object) override;
  void SaveBackendObject(Shared<BackendObject> object, Callback callback) override;
  void SaveServerUser(Shared<BackendUser> user) override;
  void SaveServerUser(Shared<BackendUser> user, Callback callback) override;
  Shared<BackendUser> FetchCurrentUser() override;
  void LoginUser(std::string userName, std::string password, Callback callback) override;
  void LogoutUser() override;
  void LogoutUser(Callback callback) override;
  void SignUpUser(Shared<BackendUser> user, Callback callback) override;
  void RequestPasswordReset(std::string email) override;
  void SignUpWithFacebook(Callback callback) override;
  bool IsLinkedWithFacebook(Shared<BackendUser> user) override;
  void LinkFacebookWithUser(Shared<BackendUser> user, Callback callback) override;
  void UnLinkFacebookWithUser(Shared<BackendUser> user, Callback callback) override;
  void ServerCall(std::string function, Arguments arguments, Callback callback) override;
  // Overload choice rests on the callback's signature: a lambda without parameters picks the one
  // above, one that takes the object picks this. A bare nullptr fits both and does not compile.
  void ServerCall(std::string function, Arguments arguments, ObjectCallback callback) override;
};
