/*
 * Gives static access to one IServer, made on first use, and sorts out what went wrong when a call
 * fails. Requests go through Interface, which runs Init each time, so no caller has to set
 * anything up first. Failures come back from BackendWrapper as queued calls of Exception, which
 * logs each error with a plain reading from Classify. The two reachability tests stand apart: they
 * use neither the interface nor the queue, and hold up the calling thread.
 */
#include "profile/backend/Server.h"

#include <chrono>
#include <thread>

#include "engine/Log.h"
#include "engine/Text.h"
#include "engine/platform/Network.h"
#include "profile/backend/AssetLibrary.h"
#include "profile/backend/BackendWrapper.h"
#include "profile/backend/ThreadManager.h"

namespace {

constexpr const char* PingedHost = "example.com";
constexpr const char* BackendHost = "api.example.com";
// 400 waits of 10 ms make 4 seconds at the least, as a sleep may overrun.
constexpr int PingWaits = 400;
constexpr auto PingWait = std::chrono::milliseconds(10);

// Takes the first row whose part occurs anywhere in the message: one with both "404 Not Found" and
// "Invalid response from server" reads as the 404.
std::string_view Classify(std::string_view message) {
  // Static, because the returned view points into a row and must outlive the call.
  static const struct {
    std::string part, meaning;
  } rows[] = {
      {std::string("Could not resolve host: ") + BackendHost,
       "Could not resolve host - Application has lost internet connectivity."},
      {"404 Not Found", "404 Not Found - Object not on the server?"},
      {"400 Bad Request", "400 Bad Request - Object not on the server?"},
      {"Invalid response from server", "Invalid response from server"},
  };
  for (const auto& row : rows) {
    if (Contains(message, row.part)) return row.meaning;
  }
  return "Unknown error occurred.";
}

bool Reach(std::string_view who, bool saysAddress) {
  try {
    const auto addresses = Network::Resolve(PingedHost);
    // Thrown to land in the catch below; front() on an empty list would be undefined.
    if (addresses.empty()) throw std::runtime_error("the host has no address");
    if (saysAddress) Log::Info("{}Attempting to ping: {}", who, addresses.front());
    const auto answered = Network::Ping(addresses.front());
    // Asks before the first sleep, so an answer that is already there costs no wait.
    for (int waits = 0; !answered() && waits < PingWaits; ++waits) std::this_thread::sleep_for(PingWait);
    // The loop ends on an answer or on the count, so this settles which.
    const bool reachable = answered();
    Log::Info("{}{}", who, reachable ? "Server Is Reachable" : "Server Not Reachable");
    return reachable;
  } catch (const std::exception& error) {
    Log::Info("{}Exception: {}", who, error.what());
    return false;
  }
}

}  // namespace

void Server::Init() {
  // Called every time, not just the first, since the thread manager can be removed while the
  // interface stays.
  ThreadManager::Init();
  if (!_interface) _interface = std::make_unique<BackendWrapper>();
}

IServer& Server::Interface() {
  Init();
  return *_interface;
}

void Server::FetchBackendObject(std::string className, std::string fieldName, std::string value,
                                ObjectCallback callback) {
  Interface().FetchBackendObject(std::move(className), std::move(fieldName), std::move(value),
                                 std::move(callback));
}
void Server::CountBackendObject(std::string className, std::string fieldName, nlohmann::json value,
                                CountCallback callback) {
  Interface().CountBackendObject(std::move(className), std::move(fieldName), std::move(value),
                                 std::move(callback));
}
void Server::SaveBackendObject(Shared<BackendObject> object, Callback callback) {
  // An empty callback must take the logging overload here; the other would send a failure to
  // Exception.
  if (!callback) return Interface().SaveBackendObject(object);
  Interface().SaveBackendObject(object, std::move(callback));
}

void Server::SaveServerUser(Shared<BackendUser> user, Callback callback) {
  // No such choice here: even with an empty callback, failure goes to Exception.
  Interface().SaveServerUser(user, std::move(callback));
}
Shared<BackendUser> Server::FetchCurrentUser() { return Interface().FetchCurrentUser(); }
void Server::LoginUser(std::string userName, std::string password, Callback callback) {
  Interface().LoginUser(std::move(userName), std::move(password), std::move(callback));
}
void Server::LogoutUser(Callback callback) { Interface().LogoutUser(std::move(callback)); }
void Server::SignUpUser(Shared<BackendUser> user, Callback callback) {
  Interface().SignUpUser(user, std::move(callback));
}
void Server::RequestPasswordReset(std::string email) { Interface().RequestPasswordReset(std::move(email)); }

void Server::SignUpWithFacebook(Callback callback) { Interface().SignUpWithFacebook(std::move(callback)); }
bool Server::IsLinkedWithFacebook(Shared<BackendUser> user) { return Interface().IsLinkedWithFacebook(user); }
void Server::LinkFacebookWithUser(Shared<BackendUser> user, Callback callback) {
  Interface().LinkFacebookWithUser(user, std::move(callback));
}
void Server::UnLinkFacebookWithUser(Shared<BackendUser> user, Callback callback) {
  Interface().UnLinkFacebookWithUser(user, std::move(callback));
}

void Server::ServerCall(std::string function, Arguments arguments, Callback callback) {
  Interface().ServerCall(std::move(function), std::move(arguments), std::move(callback));
}
void Server::ServerCall(std::string function, Arguments arguments, ObjectCallback callback) {
  Interface().ServerCall(std::move(function), std::move(arguments), std::move(callback));
}

void Server::Exception(const BackendOutcome& outcome) {
  Log::Info("Server: Exception received.");
  for (const BackendError& error : outcome.errors) {
    Log::Info("{}", error.message);
    if (error.code) Log::Info("{}", *error.code);
    Log::Info("{}", Classify(error.message));
  }
  // Said once for each outcome, however many errors it lists.
  AssetLibrary::Say("Download Failed, Check Net Connection");
}

bool Server::IsReachable() { return Reach("ServerHandler: ", true); }
bool NetworkTest::IsReachable() { return Reach("NetworkTest: ", false); }
