/*
 * Passes requests on to BackendClient and decides where their outcomes go. Then and ThenWith wrap
 * the caller's callback into a continuation that first tests the outcome: success queues the
 * callback with ThreadManager, failure queues Server::Exception instead. ThenLog is the third way,
 * for saves that nobody waits for. Logging out and reading the current user or the Facebook flag
 * use none of the three and answer the caller directly.
 */
#include "profile/backend/BackendWrapper.h"

#include "engine/Log.h"
#include "profile/backend/Server.h"
#include "profile/backend/ThreadManager.h"

namespace {

// True when the call was completed; else its error is on the way to the main thread.
bool Completed(const BackendOutcome& outcome) {
  if (outcome.state == BackendOutcome::State::Completed) return true;
  // Copies the outcome, because the queued action runs after this function has returned and a
  // reference could dangle.
  ThreadManager::SendToMainThread([outcome] { Server::Exception(outcome); });
  return false;
}

BackendClient::Then Then(IServer::Callback callback) {
  return [callback = std::move(callback)](const BackendOutcome& outcome) {
    // Completed comes first in the test: with an empty callback a failure is still reported, and
    // only success passes unnoticed.
    if (Completed(outcome) && callback) ThreadManager::SendToMainThread(callback);
  };
}

// T has to be named at the call, since the callback alone does not give it; the Callback type is
// deduced.
template <typename T, typename Callback>
BackendClient::ThenWith<T> ThenWith(Callback callback) {
  return [callback = std::move(callback)](const BackendResult<T>& result) {
    if (!Completed(result) || !callback) return;
    ThreadManager::SendToMainThread([callback, value = result.value] { callback(value); });
  };
}

// Skips Completed, so a failed save ends in the log and does not reach Server::Exception. The
// pointer is kept until the save ends, so pass a string literal.
BackendClient::Then ThenLog(const char* what) {
  return [what](const BackendOutcome& outcome) {
    const bool saved = outcome.state == BackendOutcome::State::Completed;
    Log::Info("Server: {} {}", what, saved ? "saved" : "could not be saved");
  };
}

}  // namespace

void BackendWrapper::FetchBackendObject(std::string className, std::string fieldName, std::string value,
                                        ObjectCallback callback) {
  BackendClient::FindFirst(std::move(className), std::move(fieldName), std::move(value),
                           ThenWith<Shared<BackendObject>>(std::move(callback)));
}

void BackendWrapper::CountBackendObject(std::string className, std::string fieldName, nlohmann::json value,
                                        CountCallback callback) {
  BackendClient::Count(std::move(className), std::move(fieldName), std::move(value),
                       ThenWith<int>(std::move(callback)));
}

void BackendWrapper::SaveBackendObject(Shared<BackendObject> object) {
  BackendClient::Save(object, ThenLog("object"));
}
void BackendWrapper::SaveBackendObject(Shared<BackendObject> object, Callback callback) {
  BackendClient::Save(object, Then(std::move(callback)));
}

void BackendWrapper::SaveServerUser(Shared<BackendUser> user) { BackendClient::Save(user, ThenLog("user")); }
void BackendWrapper::SaveServerUser(Shared<BackendUser> user, Callback callback) {
  BackendClient::Save(user, Then(std::move(callback)));
}

Shared<BackendUser> BackendWrapper::FetchCurrentUser() {
  const auto user = BackendClient::CurrentUser();
  if (user) Log::Info("Server: current user is {}", user->userName);
  return user;
}

void BackendWrapper::LoginUser(std::string userName, std::string password, Callback callback) {
  BackendClient::LogIn(std::move(userName), std::move(password), Then(std::move(callback)));
}

void BackendWrapper::LogoutUser() { BackendClient::LogOut(); }
void BackendWrapper::LogoutUser(Callback callback) {
  BackendClient::LogOut();
  // Runs at once on the caller's thread, past the queue, and tells nothing about whether the
  // log-out succeeded.
  if (callback) callback();
}

void BackendWrapper::SignUpUser(Shared<BackendUser> user, Callback callback) {
  BackendClient::SignUp(user, Then(std::move(callback)));
}

void BackendWrapper::RequestPasswordReset(std::string email) {
  BackendClient::RequestPasswordReset(std::move(email));
}

void BackendWrapper::SignUpWithFacebook(Callback) {}
// Reads the flag on the object without asking the backend; user must not be none.
bool BackendWrapper::IsLinkedWithFacebook(Shared<BackendUser> user) { return user->isLinkedWithFacebook; }
void BackendWrapper::LinkFacebookWithUser(Shared<BackendUser>, Callback) {}
void BackendWrapper::UnLinkFacebookWithUser(Shared<BackendUser> user, Callback callback) {
  BackendClient::UnlinkFromFacebook(user, Then(std::move(callback)));
}

void BackendWrapper::ServerCall(std::string function, Arguments arguments, Callback callback) {
  BackendClient::Call(std::move(function), std::move(arguments), Then(std::move(callback)));
}
void BackendWrapper::ServerCall(std::string function, Arguments arguments, ObjectCallback callback) {
  using Answer = BackendService::Answer;
  std::function<void(const Answer&)> takeObject;
  // Stays empty for an empty callback. Wrapped regardless, it would pass ThenWith's test and then
  // throw when the action ran.
  if (callback) takeObject = [callback](const Answer& answer) { callback(answer.object); };
  BackendClient::Call(std::move(function), std::move(arguments), ThenWith<Answer>(std::move(takeObject)));
}
