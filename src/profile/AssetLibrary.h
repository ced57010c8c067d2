// Downloadable bundles of assets, by name. One that was downloaded comes from its cache file from then on.
#pragma once

#include <functional>
#include <string>

#include "engine/object/Operations.h"
#include "engine/platform/BackendClient.h"
#include "engine/resources/AssetBundle.h"

class AssetLibrary final : public Component {
 public:
  using BundleCallback = std::function<void(Shared<AssetBundle>)>;

  static inline std::function<void(const std::string& message)> _downloadMessage;  // hears how it goes
  static void Say(const std::string& message);

  static Ref<AssetLibrary> Instance();
  static bool isDownloading() { return downloading; }
  static std::string GetCurrentPlatform() { return "Android"; }

  // A later request takes the callback of one that is still under way.
  static void GetAsset(const std::string& className, const std::string& name, BundleCallback callback);
  static void DownloadAsset(const std::string& className, const std::string& field, const std::string& value);

  Routine SerializeAsset(Shared<BackendObject> asset);
  Routine ConstructAssetBundle(std::string bytes);
  Routine ManualTimeout();  // gives up after 30 seconds

  OPERATIONS(AssetLibrary, SerializeAsset, ConstructAssetBundle, ManualTimeout)

 private:
  static inline bool downloading = false;
  static inline BundleCallback pending;
};
