/*
 * Hands a bundle to the callback of whoever asked, from the cache file if there is one and
 * otherwise from the server. GetAsset stores the callback in `pending`; then ConstructAssetBundle
 * reads the cached bytes, or DownloadAsset looks up the backend object and SerializeAsset fetches,
 * checks and caches its file. ManualTimeout runs alongside a download and watches `downloading`.
 * Callback and flag are static, so there is one of each for all requests.
 */
#include "profile/AssetLibrary.h"

#include "engine/Log.h"
#include "engine/object/World.h"
#include "engine/platform/Files.h"
#include "engine/platform/Network.h"
#include "engine/time/Time.h"
#include "profile/Server.h"
#include "profile/StorageManager.h"

namespace {

constexpr float longestDownload = 30;  // seconds

std::string CachePath(const std::string& name) { return StorageManager::GetSaveLocationPrefix() + name; }

// The type is checked before the conversion, so a field that is missing or holds no text gives ""
// and no exception.
std::string TextField(const BackendObject& object, const char* field) {
  const auto found = object.fields.find(field);
  return found != object.fields.end() && found->second.is_string() ? found->second.get<std::string>() : "";
}

}  // namespace

void AssetLibrary::Say(const std::string& message) {
  if (_downloadMessage) _downloadMessage(message);
}

Ref<AssetLibrary> AssetLibrary::Instance() {
  static Ref<AssetLibrary> instance;
  // Searched again on each call until a component is found, then remembered.
  if (!instance) instance = FindFirst<AssetLibrary>();
  return instance;
}

void AssetLibrary::GetAsset(const std::string& className, const std::string& name, BundleCallback callback) {
  pending = std::move(callback);
  // The name becomes part of a path, so it is checked before any file is touched. A refused name
  // never reaches the callback.
  if (!StorageManager::IsFreeFileName(name)) return Log::Error("no bundle can be called {}", name);
  if (auto bytes = Files::Read(CachePath(name))) {
    Instance()->Start(Instance()->ConstructAssetBundle(*std::move(bytes)));
  } else {
    DownloadAsset(className, "Name", name);
  }
}

void AssetLibrary::DownloadAsset(const std::string& className, const std::string& field,
                                 const std::string& value) {
  // Must be set before ManualTimeout starts, since that ends as soon as it sees false. The watch
  // of an earlier download is stopped so that its elapsed seconds don't count against this one.
  downloading = true;
  Instance()->StopRoutines("ManualTimeout");
  Instance()->Start("ManualTimeout");
  Server::Get().FetchBackendObject(className, field, value, [](Shared<BackendObject> asset) {
    Instance()->Start(Instance()->SerializeAsset(asset));
  });
  Say("Downloading...");
}

Routine AssetLibrary::ConstructAssetBundle(std::string bytes) {
  const auto bundle = AssetBundle::FromBytes(bytes);
  if (!bundle) Log::Error("a cached bundle can't be read");
  if (bundle && pending) pending(bundle);
  co_return;
}

Routine AssetLibrary::SerializeAsset(Shared<BackendObject> asset) {
  const std::string name = TextField(*asset, "Name");
  Log::Info("Serialize Asset: {}", name);
  Say("Downloading high-res texture...");
  const auto file = asset->files.find("Bundle_" + GetCurrentPlatform());
  const auto download = file == asset->files.end() ? nullptr : Network::Download(file->second.address);
  while (download && !download->isDone) co_await NextFrame();

  // Only a whole bundle under a name of its own is kept: an error page or a save file must not take its
  // place.
  const auto bundle = download && download->error.empty() ? AssetBundle::FromBytes(download->bytes) : nullptr;
  // The name comes from the backend object and not from the request, so it is checked here once
  // more before it becomes a path.
  if (!bundle || !StorageManager::IsFreeFileName(name)) {
    Log::Error("the bundle {} was not downloaded: {}", name,
               download ? download->error : "the object has no file");
    Say("Download Failed, Check Net Connection");
    co_return;
  }
  Say("Saving...");
  Files::Replace(CachePath(name), download->bytes);
  if (pending) pending(bundle);
  downloading = false;
}

Routine AssetLibrary::ManualTimeout() {
  float elapsed = 0;
  while (downloading) {
    if (elapsed > longestDownload) {
      Log::Info(" Something went wrong while downloading, manual exception handled after 30 seconds");
      Say("Network Connection Failed.");
      co_return;
    }
    elapsed += Time::frame;
    co_await NextFrame();
  }
  Log::Info(" No Manual Exception Needed");
}
