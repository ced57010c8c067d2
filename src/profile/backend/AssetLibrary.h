// Downloadable bundles of assets, by name. One that was downloaded comes from its cache file from then on.
#pragma once

#include <functional>
#include <string>

#include "engine/object/Component.h"
#include "engine/platform/BackendClient.h"
#include "engine/resources/AssetBundle.h"
#include "profile/backend/Serializer.h"

class AssetLibrary final : public Component {
 public:
  using BundleCallback = std::function<void(Shared<AssetBundle>)>;

  static inline std::function<void(const std::string& message)> _downloadMessage;  // hears how it goes
  static void Say(const std::string& message);

  static Ref<AssetLibrary> Instance();
  static bool isDownloading() { return _isDownloading; }
  static void SetIsDownloading(bool isDownloading);  // setting it starts the watch over a download anew
  static std::string GetCurrentPlatform() { return "Android"; }

  // A later request takes the callback of one that is still under way.
  static void GetAsset(const std::string& className, const std::string& name, BundleCallback callback);
  static void DownloadAsset(const std::string& className, const std::string& field, const std::string& value);
  static void SaveToDisk(Shared<BackendObject> asset);

  Routine SerializeAsset(Shared<BackendObject> asset);
  Routine ConstructAssetBundle(std::string bytes);
  Routine ManualTimeout();  // gives up after 30 seconds

  HAS_OPERATIONS(AssetLibrary)

  // Whole files of the save folder.
  template <typename Record>
  static void SaveAsset(const Shared<Record>& assetToSave, const std::string& fileName) {
    SaveBytes(Serializer::SerializeToBytes(assetToSave), fileName);
  }
  static std::string GetBytesFromFile(const std::string& name) { return Serializer::ReadBytesFromFile(name); }

 private:
  static void HandOut(const Shared<AssetBundle>& bundle);
  static void SaveBytes(std::string_view bytes, const std::string& fileName);

  Running watch_;  // over the present download
  static inline bool _isDownloading = false;
  static inline BundleCallback _callback;
};
