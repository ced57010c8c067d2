// What a path stands for: a template of scene objects, a texture, a sound, a clip, a text. Files of the asset
// folder come first, then stand-ins built in code. The same path always gives the same shared thing; a
// missing one, or another kind of thing, gives none, and a missing one is logged once. Case doesn't matter,
// and a file is asked for without its extension.
#pragma once

#include <any>
#include <concepts>
#include <functional>
#include <string>
#include <string_view>
#include <typeindex>
#include <vector>

#include "engine/object/Ref.h"
#include "engine/object/SceneObject.h"
#include "engine/object/Shared.h"

// A text from a file or from code.
struct TextFile {
  std::string text;

  static Shared<TextFile> FromFile(const std::string& path);  // none when it can't be read
};

class Resources {
 public:
  // Texture, Material, Mesh, Sound, Clip, TextFile.
  template <typename T>
  static Shared<T> Load(std::string_view path) {
    const std::any* found = LoadAny(path, typeid(T), TypeName<T>());
    return found ? std::any_cast<Shared<T>>(*found) : nullptr;
  }

  // Whether something stands there. Asking isn't logged.
  template <typename T>
  static bool Has(std::string_view path) {
    return Find(path, typeid(T)) != nullptr;
  }

  // Whether it is kept already. Asking builds nothing.
  template <typename T>
  static bool IsLoaded(std::string_view path) {
    return IsLoaded(path, typeid(T));
  }

  // An object tree outside the world, for Instantiate, named after the last part of its path.
  static Ref<SceneObject> LoadTemplate(std::string_view path);

  // A builder for one path or, with '*' for any text, for many. The one registered first wins; one that gives
  // none leaves the path to the next.
  template <typename T>
  static void Register(std::string_view pattern, std::function<Shared<T>(const std::string& path)> build) {
    RegisterAny(pattern, typeid(T), Erased<T>(std::move(build)));
  }
  // Makes the tree and returns its root, or none for a path that it doesn't know after all.
  static void RegisterTemplate(std::string_view pattern,
                               std::function<Ref<SceneObject>(const std::string& path)> build);

  // Forgets what has been loaded from paths that fit. Whoever uses it keeps it; the next one to ask gets
  // another.
  static void Unload(std::string_view pattern);

  // What is built of a kind while it lives is forgotten at its end.
  class Glimpse {
   public:
    explicit Glimpse(const std::type_info& kind);
    ~Glimpse();
    Glimpse(const Glimpse&) = delete;

   private:
    friend class Resources;

    std::type_index kind_;
    std::vector<std::string> built_;  // their paths
  };

  static void SetAssetFolder(const std::string& folder);

 private:
  using Builder = std::function<std::any(const std::string& path)>;

  // A thing that has a name is called after the last part of its path unless its builder named it.
  template <typename T>
  static Builder Erased(std::function<Shared<T>(const std::string&)> build) {
    return [build = std::move(build)](const std::string& path) -> std::any {
      const Shared<T> built = build(path);
      if (!built) return {};
      if constexpr (requires {
                      { built->name } -> std::same_as<std::string&>;
                    }) {
        if (built->name.empty()) built->name = NameOf(path);
      }
      return built;
    };
  }

  static std::string NameOf(std::string_view path);  // its last part
  static bool IsLoaded(std::string_view path, const std::type_info& kind);
  static const std::any* Find(std::string_view path, const std::type_info& kind);
  static const std::any* LoadAny(std::string_view path, const std::type_info& kind,
                                 std::string_view kindName);
  static void RegisterAny(std::string_view pattern, const std::type_info& kind, Builder build);
};
