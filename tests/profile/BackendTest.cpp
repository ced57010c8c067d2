/*
 * Runs the asset library, the server calls, the main thread's queue of actions and the network
 * check against a scripted backend and a map of web addresses. Answers of the backend are handed
 * over in a frame on the main thread, so a test calls BackendClient::Finish and then lets frames
 * pass, as Settle does, before it reads results. A bundle that is already on disk and a logout
 * answer at once. Messages for the player gather in `said`, and the log is searched with Logged.
 */
#include <thread>

#include "engine/object/Scenes.h"
#include "engine/platform/Network.h"
#include "profile/StorageManager.h"
#include "profile/backend/AssetLibrary.h"
#include "profile/backend/Server.h"
#include "profile/backend/ThreadManager.h"
#include "support/SceneTest.h"
#include "support/ScriptedBackend.h"

namespace {

using Texts = std::vector<std::string>;

class BackendTest : public SceneTest {
 protected:
  BackendTest() {
    BackendClient::Use(backend);
    NewObject("Library")->Add<AssetLibrary>();
    AssetLibrary::_downloadMessage = [this](const std::string& message) { said.push_back(message); };
    Network::Download = [this](const std::string& address) {
      // An address that nobody has offered yields a default WebDownload, since operator[] adds
      // one.
      return std::make_shared<const WebDownload>(web[address]);
    };
  }

  // Waits for the backend, then lets the game hear of it.
  static void Settle() {
    BackendClient::Finish();
    Frames(2);
  }

  // Registers an object whose file points to web/ plus its name and puts the download under that
  // same address. It is already done, so a test gives just the bytes or the error that arrive.
  void Offer(const std::string& name, WebDownload download) {
    const auto object = Shared<BackendObject>::Make();
    object->className = "Textures";
    object->fields["Name"] = name;
    object->files["Bundle_Android"] = {"web/" + name};
    backend->objects.push_back(object);
    download.isDone = true;
    web["web/" + name] = download;
  }
  static std::string Bundle(const std::string& contents) {
    AssetBundle bundle;
    bundle.files["leaves.png"] = contents;
    return bundle.ToBytes();
  }

  std::shared_ptr<ScriptedBackend> backend = std::make_shared<ScriptedBackend>();
  std::map<std::string, WebDownload> web;
  Texts said;
};

TEST_F(BackendTest, ABundleIsDownloadedOnceAndThenComesFromItsFile) {
  Offer("Leaves", {.bytes = Bundle("green")});
  Offer("Sand", {.bytes = Bundle("yellow")});
  // Atomic, since the hook needn't be called on the main thread.
  std::atomic<int> calls = 0;
  backend->before = [&](const std::string&) { ++calls; };

  // The first one's callback asks for the next.
  Texts got;
  AssetLibrary::GetAsset("Textures", "Leaves", [&](Shared<AssetBundle> leaves) {
    got.push_back(leaves->files["leaves.png"]);
    EXPECT_FALSE(AssetLibrary::isDownloading()) << "or the next would lose its watch";
    AssetLibrary::GetAsset("Textures", "Sand",
                           [&](Shared<AssetBundle> sand) { got.push_back(sand->files["leaves.png"]); });
    EXPECT_TRUE(AssetLibrary::isDownloading());
  });
  EXPECT_TRUE(got.empty());
  // Settles twice, because the second bundle is asked for only in the callback of the first.
  Settle();
  Settle();
  EXPECT_EQ(got, (Texts{"green", "yellow"}));
  const Texts once = {"Downloading...", "Downloading high-res texture...", "Saving..."};
  EXPECT_EQ(Texts(said.begin(), said.begin() + 3), once);
  // Three messages for each of the two bundles.
  EXPECT_EQ(said.size(), 6);
  EXPECT_EQ(StorageManager::ReadBytesFromFile("Leaves"), Bundle("green"));

  AssetLibrary::GetAsset("Textures", "Leaves",
                         [&](Shared<AssetBundle> leaves) { got.push_back(leaves->files["leaves.png"]); });
  // The callback has already run, without a frame in between: the file on disk answers, with no
  // further call and no message.
  EXPECT_EQ(got.size(), 3);
  EXPECT_EQ(calls, 2);
  // Forty frames of at most 0.3 s make 12 s of game time.
  Frames(40, 1);
  EXPECT_EQ(said.size(), 6) << "the watch over the download has ended";
}

TEST_F(BackendTest, ADownloadThatFailsLeavesNothingBehind) {
  StorageManager::WriteBytesToFile("progress", "Player");
  // Each offer fails for a reason of its own: no bundle at all, a bundle cut to 30 bytes, an error
  // beside bytes that are whole, the name of a file the game already keeps, and a path that leads
  // out of the folder. Unknown isn't offered at all.
  Offer("Page", {.bytes = "<html>404 Not Found</html>"});
  Offer("Cut", {.bytes = Bundle("green").substr(0, 30)});
  Offer("Lost", {.error = "timed out", .bytes = Bundle("green")});
  Offer("Player", {.bytes = Bundle("green")});
  Offer("../Elsewhere", {.bytes = Bundle("green")});
  for (const std::string name : {"Page", "Cut", "Lost", "Player", "../Elsewhere", "Unknown"}) {
    said.clear();
    AssetLibrary::GetAsset("Textures", name, [](Shared<AssetBundle>) { FAIL(); });
    Settle();
    // As an object whose name isn't the one that was asked for.
    if (name == "Player") AssetLibrary::SaveToDisk(backend->objects[3]);
    EXPECT_EQ(said.back(), "Download Failed, Check Net Connection") << name;
    // Player exists because it was written before the downloads; its contents are compared after
    // the loop.
    EXPECT_EQ(StorageManager::FileExists(name), name == "Player") << name;
  }
  EXPECT_EQ(StorageManager::ReadBytesFromFile("Player"), "progress");

  said.clear();
  // 29 frames make 8.7 s, too early for the watch to speak. The next hundred add 30 s, in which it
  // speaks exactly once.
  Frames(29, 1);  // a frame lasts 0.3 s of game time at most
  EXPECT_TRUE(said.empty());
  Frames(100, 1);
  EXPECT_EQ(said, Texts{"Network Connection Failed."});
}

TEST_F(BackendTest, AFailedCallTakesTheErrorPathAlone) {
  // Pairs the errors of one failed call with the texts that must reach the log. The code 101 is
  // logged beside the meaning of its 404, and an unresolved host has a meaning for api.example.com
  // but counts as unknown for elsewhere.org.
  const struct {
    std::vector<BackendError> errors;
    Texts meanings;
  } cases[] = {
      {{{"404 Not Found: Invalid response from server", 101}, {"400 Bad Request", std::nullopt}},
       {"101", "404 Not Found - Object not on the server?", "400 Bad Request - Object not on the server?"}},
      {{{"Could not resolve host: api.example.com", 7}},
       {"Could not resolve host - Application has lost internet connectivity."}},
      {{{"Could not resolve host: elsewhere.org", 7}}, {"Unknown error occurred."}},
      {{}, {}},  // cancelled
  };
  for (const auto& [errors, meanings] : cases) {
    backend->before = [&](const std::string&) {
      if (errors.empty()) throw BackendCancelled();
      throw BackendFault{errors};
    };
    // The log is emptied as well, or a text from an earlier case could satisfy this one.
    said.clear(), log.clear();
    Server::LoginUser("Ann", "secret", [] { FAIL(); });
    Settle();
    EXPECT_TRUE(Logged("Server: Exception received."));
    for (const std::string& meaning : meanings) EXPECT_TRUE(Logged(meaning)) << meaning;
    EXPECT_EQ(said, Texts{"Download Failed, Check Net Connection"}) << "once, however many errors";
  }
}

TEST_F(BackendTest, CompletedCallsReachTheirCallersInOrder) {
  const std::thread::id mainThread = std::this_thread::get_id();
  Texts done;
  // Makes a callback that checks its thread and writes down its name. The name is captured by
  // value, because the callback runs long after the parameter is gone.
  const auto note = [&](std::string what) {
    return [&done, mainThread, what] {
      EXPECT_EQ(std::this_thread::get_id(), mainThread);
      done.push_back(what);
    };
  };
  const auto ann = Shared<BackendUser>::Make();
  // Marked as linked so that the later call to unlink has something to undo.
  ann->userName = "Ann", ann->password = "secret", ann->isLinkedWithFacebook = true;
  const auto score = Shared<BackendObject>::Make();
  score->className = "Score", score->fields["value"] = 7;
  backend->functions["latest"] = [&](const IServer::Arguments& arguments) {
    EXPECT_EQ(arguments.at("of"), "Ann");
    return BackendService::Answer{.object = score};
  };

  Server::SignUpUser(ann, note("signed up"));
  Server::LoginUser("Ann", "secret", note("logged in"));
  Server::SaveBackendObject(score, note("saved"));
  // Finds one object because the save before it has been carried out by then, so the order of the
  // calls matters.
  Server::CountBackendObject("Score", "value", 7,
                             [&](int count) { note(fmt::format("counted {}", count))(); });
  Server::ServerCall("latest", {{"of", "Ann"}}, note("called"));
  Server::ServerCall("latest", {{"of", "Ann"}},
                     [&](Shared<BackendObject> latest) { note(latest == score ? "answered" : "lost")(); });
  Server::UnLinkFacebookWithUser(ann, note("unlinked"));
  // Neither this call nor the link after it may report success, so "never" must be missing from
  // the list below.
  Server::SignUpWithFacebook(note("never"));
  Server::LinkFacebookWithUser(ann, note("never"));
  Server::SaveBackendObject(score);
  BackendClient::Finish();
  // The calls are finished but no frame has run, so no caller has heard of it yet.
  EXPECT_TRUE(done.empty());
  Frames();
  EXPECT_EQ(done, (Texts{"signed up", "logged in", "saved", "counted 1", "called", "answered", "unlinked"}));
  EXPECT_TRUE(Logged("object saved"));
  EXPECT_FALSE(Server::IsLinkedWithFacebook(ann));
  EXPECT_EQ(Server::FetchCurrentUser(), ann);
  Server::LogoutUser(note("logged out"));
  EXPECT_EQ(done.back(), "logged out") << "at once";
  EXPECT_FALSE(Server::FetchCurrentUser());
}

TEST_F(BackendTest, OneFailingActionStopsNoOther) {
  ThreadManager::Init();
  // A second Init must not add a second manager.
  ThreadManager::Init();
  EXPECT_EQ(FindAll<ThreadManager>().size(), 1);
  Scenes::Register("Elsewhere", [] {});
  // The manager has to outlive a change of scene, as the actions sent below still need it.
  Scenes::Load("Elsewhere");
  Frames();

  std::vector<int> ran;
  std::vector<std::jthread> workers;
  for (int worker = 0; worker < 4; ++worker) {
    workers.emplace_back([&ran, worker] {
      for (int i = 0; i < 100; ++i) {
        // The number tells its sender: worker 2 at i = 5 sends 205, and 205 / 100 gives 2 again.
        ThreadManager::SendToMainThread([&ran, number = 100 * worker + i] {
          ran.push_back(number);
          if (number % 2) throw std::runtime_error("odd");
          // Sent while the queue is being worked off, and expected in the same frame, which makes
          // 401 instead of 400. As 400 / 100 is 4, it belongs to none of the workers checked
          // below.
          if (number == 0) ThreadManager::SendToMainThread([&ran] { ran.push_back(400); });
        });
      }
    });
  }
  // Destroying a jthread joins it, so the 400 actions are all queued before the frame that runs
  // them.
  workers.clear();
  Frames();
  ASSERT_EQ(ran.size(), 401) << "all in one frame, those sent meanwhile too";
  for (int worker = 0; worker < 4; ++worker) {
    std::vector<int> own;
    std::ranges::copy_if(ran, std::back_inserter(own), [&](int number) { return number / 100 == worker; });
    // The workers may mix freely, but the actions of one worker keep the order in which it sent
    // them.
    EXPECT_TRUE(std::ranges::is_sorted(own));
  }
  // Another frame must not run anything again, including the actions that threw.
  Frames();
  EXPECT_EQ(ran.size(), 401);

  // What was sent to one that was removed doesn't run on the next.
  ThreadManager::SendToMainThread([] { FAIL(); });
  DestroyNow(Find("ThreadManager"));
  ThreadManager::Init();
  Frames();
}

TEST_F(BackendTest, AHostIsReachableWhenItAnswersInTime) {
  EXPECT_FALSE(Server::IsReachable()) << "its name has no address";
  Network::Resolve = [](const std::string&) { return Texts{"192.0.2.1", "192.0.2.2"}; };
  // There is an address now but still nothing to ping with; the exception is logged and counts as
  // not reachable.
  EXPECT_FALSE(NetworkTest::IsReachable()) << "it can't be asked";
  EXPECT_TRUE(Logged("NetworkTest: Exception: no network"));
  int asked = 0, answersAfter = 5;
  Network::Ping = [&](const std::string& address) {
    EXPECT_EQ(address, "192.0.2.1");
    // The ping hands back a question that is asked until it says yes. With answersAfter at 5, the
    // sixth time succeeds, as 6 > 5.
    return [&] { return ++asked > answersAfter; };
  };
  EXPECT_TRUE(Server::IsReachable());
  EXPECT_TRUE(Logged("ServerHandler: Attempting to ping: 192.0.2.1"));
  // More questions than can be asked in the time allowed, so that the time limit has to end the
  // wait.
  answersAfter = 1'000'000;
  EXPECT_FALSE(Server::IsReachable()) << "after 4 seconds";
}

}  // namespace
