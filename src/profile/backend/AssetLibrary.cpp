/*
 * Gets asset bundles by name, from the save folder if they are there and from the backend if not.
 * GetAsset stores the callback and starts either ConstructAssetBundle on the cached bytes or a
 * fetch, whose answer goes through SaveToDisk to SerializeAsset for download, check and saving.
 * Both ways end in HandOut, which calls the stored callback. Meanwhile ManualTimeout watches the
 * shared _isDownloading flag, and Say keeps the listener informed.
 */
#include "profile/backend/AssetLibrary.h"

#include "engine/Log.h"
#include "engine/object/Operations.h"
#include "engine/object/World.h"
#include "engine/platform/Network.h"
#include "engine/time/Time.h"
#include "profile/backend/Server.h"

namespace {

constexpr float LongestDownload = 30;  // seconds

// A field that is missing or no string gives "", which IsFreeFileName refuses as a name.
std::string TextField(const BackendObject& object, const char* field) {
  const auto found = object.fields.find(field);
  return found != object.fields.end() && found->second.is_string() ? found->second.get<std::string>() : "";
}

void Fail(const std::string& name, std::string_view reason) {
  Log::Error("the bundle \"{}\" was not downloaded: {}", name, reason);
  AssetLibrary::Say("Download Failed, Check Net Connection");
}

}  // namespace

void AssetLibrary::Say(const std::string& message) {
  // A listener may put another in its place.
  if (const auto listener = _downloadMessage) listener(message);
}

Ref<AssetLibrary> AssetLibrary::Instance() { return FindOnce<AssetLibrary>(); }

void AssetLibrary::SetIsDownloading(bool isDownloading) {
  _isDownloading = isDownloading;
  if (!isDownloading) return;
  const auto library = Instance();
  // The former watch would go on counting its older time and could report a failure early in the
  // new download.
  library->watch_.Stop();
  library->watch_ = library->Start(library->ManualTimeout());
}

void AssetLibrary::GetAsset(const std::string& className, const std::string& name, BundleCallback callback) {
  _callback = std::move(callback);
  // Checked before the file is looked for, or the name of a save file would have its contents read
  // as a bundle.
  if (!StorageManager::IsFreeFileName(name)) return Fail(name, "no bundle can be called so");
  if (!StorageManager::FileExists(name)) return DownloadAsset(className, "Name", name);
  Instance()->Start(Instance()->ConstructAssetBundle(GetBytesFromFile(name)));
}

void AssetLibrary::DownloadAsset(const std::string& className, const std::string& field,
                                 const std::string& value) {
  SetIsDownloading(true);
  Server::FetchBackendObject(className, field, value, SaveToDisk);
  Say("Downloading...");
}

void AssetLibrary::SaveToDisk(Shared<BackendObject> asset) {
  Instance()->Start(Instance()->SerializeAsset(asset));
}

// Takes the bytes by value, so that the coroutine owns them and does not depend on the caller's
// string.
Routine AssetLibrary::ConstructAssetBundle(std::string bytes) {
  const auto bundle = AssetBundle::FromBytes(bytes);
  bundle ? HandOut(bundle) : Log::Error("a cached bundle can't be read");
  co_return;
}

Routine AssetLibrary::SerializeAsset(Shared<BackendObject> asset) {
  const std::string name = TextField(*asset, "Name");
  Log::Info("Serialize Asset: {}", name);
  Say("Downloading high-res texture...");
  // The record has a file for each platform it supports, under "Bundle_" and the platform's name.
  const auto file = asset->files.find("Bundle_" + GetCurrentPlatform());
  if (file == asset->files.end()) co_return Fail(name, "it has no file");
  const auto download = Network::Download(file->second.address);
  while (!download->isDone) co_await NextFrame();

  // An error page or a save file must not take the place of a bundle.
  if (!download->error.empty()) co_return Fail(name, download->error);
  // Parsed before anything is written, so that only bytes that make a bundle reach the cache,
  // where GetAsset would find them next time.
  const auto bundle = AssetBundle::FromBytes(download->bytes);
  if (!bundle) co_return Fail(name, "what came is no bundle");
  // This name comes from the fetched record, not from GetAsset, so the check made there doesn't
  // cover it.
  if (!StorageManager::IsFreeFileName(name)) co_return Fail(name, "no bundle can be called so");
  Say("Saving...");
  SaveBytes(download->bytes, name);
  // Ends the watch, and has to come before HandOut: the callback may start the next download,
  // which sets the flag again, and clearing it afterwards would end that one's watch.
  _isDownloading = false;
  HandOut(bundle);
}

Routine AssetLibrary::ManualTimeout() {
  float elapsed = 0;
  while (_isDownloading) {
    // Adds up frame times, so the limit is passed on the first frame beyond it: at half a second
    // per frame the sum is 30 after 60 frames, and the message comes at 30.5.
    if (elapsed > LongestDownload) {
      Log::Info(" Something went wrong while downloading, manual exception handled after 30 seconds");
      Say("Network Connection Failed.");
      co_return;
    }
    elapsed += Time::frame;
    co_await NextFrame();
  }
  Log::Info(" No Manual Exception Needed");
}

// The callback may ask for the next bundle, which takes its place.
void AssetLibrary::HandOut(const Shared<AssetBundle>& bundle) {
  if (const BundleCallback callback = _callback) callback(bundle);
}

void AssetLibrary::SaveBytes(std::string_view bytes, const std::string& fileName) {
  Serializer::WriteBytesToFile(bytes, fileName);
  // The write takes the bare name, but the flag needs the full path. A bundle can be downloaded
  // again, so it needs no place in a backup.
  Serializer::SetNoBackupFlag(Serializer::SaveLocationPrefix() + fileName);
}

OPERATIONS(AssetLibrary, SerializeAsset, ConstructAssetBundle, ManualTimeout)
