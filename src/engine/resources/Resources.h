// What a path stands for: a template of scene objects, a texture, a sound, a clip, a text. Files of the asset
// folder come first, then stand-ins built in code. The same path always gives the same shared thing; a
// missing one, or another kind of thing, gives none, and a missing one is logged once. Case doesn't matter.
#pragma once

#include <any>
#include <functional>
#include <string>
#include <string_view>

#include "engine/object/Ref.h"
#include "engine/object/SceneObject.h"
#include "engine/object/Shared.h"

class Resources {
 public:
  // Texture, Material, Mesh, Sound, Clip, TextFile.
  template <typename T>
  static Shared<T> Load(std::string_view path) {
    const std::any* found = LoadAny(path, typeid(T));
    return found ? std::any_cast<Shared<T>>(*found) : nullptr;
  }

  // An object tree outside the world, for Instantiate, named after the last part of its path.
  static Ref<SceneObject> LoadTemplate(std::string_view path);

  // A builder for one path or, with '*' for any text, for many. The one registered first wins.
  template <typename T>
  static void Register(std::string_view pattern, std::function<Shared<T>(const std::string& path)> build) {
    RegisterAny(pattern, typeid(T), [build = std::move(build)](const std::string& path) -> std::any {
      const Shared<T> built = build(path);
      return built ? std::any(built) : std::any();
    });
  }
  // Makes the tree and returns its root, or none for a path that it doesn't know after all.
  static void RegisterTemplate(std::string_view pattern,
                               std::function<Ref<SceneObject>(const std::string& path)> build);

  static void SetAssetFolder(std::string folder);

 private:
  using Builder = std::function<std::any(const std::string& path)>;
  static const std::any* LoadAny(std::string_view path, const std::type_info& kind);
  static void RegisterAny(std::string_view pattern, const std::type_info& kind, Builder build);
};
