// The client of a backend-as-a-service: records of named classes, user accounts and cloud functions. A call
// returns at once and ends later on the client's worker thread, one after another in the order of calling.
// While no service is set, each ends with an error that says so.
#pragma once

#include <functional>
#include <map>
#include <memory>
#include <nlohmann/json.hpp>
#include <optional>
#include <string>
#include <vector>

#include "engine/object/Shared.h"

struct BackendFile {
  std::string address;  // to download it from
};

struct BackendObject {
  std::string className;
  std::map<std::string, nlohmann::json, std::less<>> fields;
  std::map<std::string, BackendFile, std::less<>> files;

  virtual ~BackendObject() = default;
};

struct BackendUser : BackendObject {
  std::string userName, password, email;
  bool isLinkedWithFacebook = false;
};

struct BackendError {
  std::string message;
  std::optional<int> code;
};

// How a call ended. Only a completed one has a value, only a faulted one has errors.
struct BackendOutcome {
  enum class State { Completed, Faulted, Cancelled } state = State::Completed;
  std::vector<BackendError> errors;
};
template <typename T>
struct BackendResult : BackendOutcome {
  T value{};
};

// What a service raises when it fails a call, or when the call is given up.
struct BackendFault {
  std::vector<BackendError> errors;
};
struct BackendCancelled {};

// Answers the client's calls, on its worker thread.
class BackendService {
 public:
  using Arguments = std::map<std::string, nlohmann::json>;
  struct Answer {  // of a cloud function, which gives a text or an object
    std::string text;
    Shared<BackendObject> object;
  };

  virtual ~BackendService() = default;
  virtual std::vector<Shared<BackendObject>> Find(const std::string& className, const std::string& field,
                                                  const nlohmann::json& value) = 0;
  virtual void Save(Shared<BackendObject> object) = 0;
  virtual void SignUp(Shared<BackendUser> user) = 0;
  virtual Shared<BackendUser> LogIn(const std::string& userName, const std::string& password) = 0;
  virtual void RequestPasswordReset(const std::string& email) = 0;
  virtual void UnlinkFromFacebook(Shared<BackendUser> user) = 0;
  virtual Answer Call(const std::string& function, const Arguments& arguments) = 0;
};

class BackendClient {
 public:
  // What happens when a call has ended, on the worker thread.
  using Then = std::function<void(const BackendOutcome&)>;
  template <typename T>
  using ThenWith = std::function<void(const BackendResult<T>&)>;

  static void Use(std::shared_ptr<BackendService> service);

  // The first object of a class whose field has the value. None is an error.
  static void FindFirst(std::string className, std::string field, nlohmann::json value,
                        ThenWith<Shared<BackendObject>> then);
  static void Count(std::string className, std::string field, nlohmann::json value, ThenWith<int> then);
  static void Save(Shared<BackendObject> object, Then then);  // a user too
  static void SignUp(Shared<BackendUser> user, Then then);
  static void LogIn(std::string userName, std::string password, Then then);
  static void RequestPasswordReset(std::string email, Then then = nullptr);
  static void UnlinkFromFacebook(Shared<BackendUser> user, Then then);
  static void Call(std::string function, BackendService::Arguments arguments,
                   ThenWith<BackendService::Answer> then);

  static Shared<BackendUser> CurrentUser();  // the one logged in, or none
  static void LogOut();

  // Waits until every call so far has ended.
  static void Finish();
};
