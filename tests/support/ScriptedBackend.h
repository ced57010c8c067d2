// A backend in memory whose contents and failures a test writes down.
#pragma once

#include <algorithm>

#include "engine/platform/BackendClient.h"

// A test fills the lists and functions directly, and the calls work on them. As each call runs the
// hook first, an exception raised there leaves the contents as they were.
struct ScriptedBackend : BackendService {
  std::vector<Shared<BackendObject>> objects;
  std::vector<Shared<BackendUser>> users;
  std::map<std::string, std::function<Answer(const Arguments&)>> functions;
  // Runs before every call, with its name. It may take its time, or raise BackendFault or BackendCancelled.
  std::function<void(const std::string& call)> before = [](const std::string&) {};

  std::vector<Shared<BackendObject>> Find(const std::string& className, const std::string& field,
                                          const nlohmann::json& value) override {
    before("Find");
    std::vector<Shared<BackendObject>> found;
    std::ranges::copy_if(objects, std::back_inserter(found), [&](const Shared<BackendObject>& object) {
      // An object without the field does not match, even if null is what is sought.
      const auto held = object->fields.find(field);
      return object->className == className && held != object->fields.end() && held->second == value;
    });
    return found;
  }
  void Save(Shared<BackendObject> object) override {
    before("Save");
    // An object that is already held is not entered twice, so saving it again after a change is
    // harmless to later counts.
    if (std::ranges::find(objects, object) == objects.end()) objects.push_back(object);
  }
  void SignUp(Shared<BackendUser> user) override {
    before("SignUp");
    // Names are not compared here. With two users of one name, LogIn gives the first whose
    // password fits as well.
    users.push_back(user);
  }
  Shared<BackendUser> LogIn(const std::string& userName, const std::string& password) override {
    before("LogIn");
    for (const Shared<BackendUser>& user : users) {
      if (user->userName == userName && user->password == password) return user;
    }
    // An unknown name and a wrong password end in the same fault.
    throw BackendFault{{{"400 Bad Request", 101}}};
  }
  // Leaves no trace in the contents; a test notices it through the hook.
  void RequestPasswordReset(const std::string&) override { before("RequestPasswordReset"); }
  void UnlinkFromFacebook(Shared<BackendUser> user) override {
    before("UnlinkFromFacebook");
    user->isLinkedWithFacebook = false;
  }
  Answer Call(const std::string& function, const Arguments& arguments) override {
    before("Call");
    const auto known = functions.find(function);
    // A function the test has not written down is a fault, not an empty answer.
    if (known == functions.end()) throw BackendFault{{{"404 Not Found", 141}}};
    return known->second(arguments);
  }
};
