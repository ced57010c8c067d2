/*
 * Finds assets by path and kind and keeps them in memory. Find looks at what is loaded, then at
 * the files SetAssetFolder has listed, then at the registered builders, and keeps the result under
 * the path in lower case. Unload and the end of a Glimpse take things out again. All share the
 * containers below without a lock, so calls from several threads must not overlap.
 */
#include "engine/resources/Resources.h"

#include <algorithm>
#include <filesystem>
#include <map>
#include <set>
#include <typeindex>

#include "engine/Log.h"
#include "engine/Text.h"
#include "engine/audio/Sound.h"
#include "engine/object/World.h"
#include "engine/platform/Files.h"
#include "engine/render/Texture.h"

namespace {

namespace fs = std::filesystem;
using Builder = std::function<std::any(const std::string& path)>;

struct Standin {
  std::string pattern;  // in lower case
  std::type_index kind;
  Builder build;
};

// An empty result means failure, and the search goes on. Kinds that have a name get that of the
// file: "trees/Oak.png" becomes "Oak".
template <typename T>
std::any Read(const std::string& file) {
  const Shared<T> thing = T::FromFile(file);
  if (!thing) return {};
  if constexpr (requires { thing->name; }) thing->name = fs::path(file).stem().string();
  return thing;
}

// What the files of the asset folder may be.
const struct FileKind {
  std::string_view extension;
  std::type_index kind;
  std::any (*read)(const std::string& file);
} FileKinds[] = {
    {".png", typeid(Texture), Read<Texture>},    {".jpg", typeid(Texture), Read<Texture>},
    {".jpeg", typeid(Texture), Read<Texture>},   {".wav", typeid(Sound), Read<Sound>},
    {".ogg", typeid(Sound), Read<Sound>},        {".txt", typeid(TextFile), Read<TextFile>},
    {".json", typeid(TextFile), Read<TextFile>}, {".csv", typeid(TextFile), Read<TextFile>},
    {".xml", typeid(TextFile), Read<TextFile>},
};

// In the order they were registered, which is the order they are asked in.
std::vector<Standin> standins;
std::map<std::string, std::vector<std::string>> files;  // of the asset folder, by path without extension
// Find gives out pointers into this map. They stay good while others are added, until their own
// entry is erased.
std::map<std::pair<std::string, std::type_index>, std::any> loaded;
// What was already warned about, so that a path asked for in each frame fills no log.
std::set<std::pair<std::string, std::type_index>> missed;
std::vector<Resources::Glimpse*> glimpses;  // the last one first

// Compares whole parts between slashes: "a/../b" leaves, "a..b" doesn't.
bool LeavesFolder(std::string_view path) {
  if (path.starts_with('/')) return true;
  for (size_t begin = 0; begin <= path.size();) {
    const size_t end = std::min(path.find('/', begin), path.size());
    if (path.substr(begin, end - begin) == "..") return true;
    begin = end + 1;
  }
  return false;
}

// With '*' for any text, even none.
bool Fits(std::string_view pattern, std::string_view path) {
  const size_t star = pattern.find('*');
  if (star == pattern.npos) return pattern == path;
  if (!path.starts_with(pattern.substr(0, star))) return false;
  const std::string_view rest = pattern.substr(star + 1);
  for (size_t i = star; i <= path.size(); ++i) {
    if (Fits(rest, path.substr(i))) return true;
  }
  return false;
}

// A builder that throws counts as one that has nothing, so the next candidate gets its turn.
std::any Built(const Builder& build, const std::string& path) {
  try {
    return build(path);
  } catch (...) {
    Log::Failure(path, std::current_exception());
    return {};
  }
}

std::any FromFiles(const std::string& lowerPath, std::type_index kind) {
  const auto found = files.find(lowerPath);
  if (found == files.end()) return {};
  // "oak.jpg", "oak.png" and "oak.txt" share one path. The kind picks among them, and when the
  // first fitting one can't be read the next is tried.
  for (const std::string& file : found->second) {
    const std::string extension = ToLower(fs::path(file).extension().string());
    for (const FileKind& fileKind : FileKinds) {
      if (fileKind.kind != kind || fileKind.extension != extension) continue;
      if (std::any thing = Built(fileKind.read, file); thing.has_value()) return thing;
    }
  }
  return {};
}

std::any FromStandins(const std::string& lowerPath, const std::string& path, std::type_index kind) {
  // By index, and with a copy of the builder: a registration during the build can move the whole
  // vector, and would leave a reference or iterator dangling.
  for (size_t i = 0; i < standins.size(); ++i) {
    if (standins[i].kind != kind || !Fits(standins[i].pattern, lowerPath)) continue;
    const Builder build = standins[i].build;  // which may register further ones
    if (std::any thing = Built(build, path); thing.has_value()) return thing;
  }
  return {};
}

}  // namespace

Shared<TextFile> TextFile::FromFile(const std::string& path) {
  std::optional<std::string> text = Files::Read(path);
  return text ? Shared<TextFile>::Make(*std::move(text)) : nullptr;
}

void Resources::SetAssetFolder(const std::string& folder) {
  files.clear();
  std::error_code error;
  // Steps with an error code, as ++ would throw. A failure ends the loop and is still in error for
  // the log below; files found until then stay listed.
  for (auto at = fs::recursive_directory_iterator(folder, error); at != fs::recursive_directory_iterator();
       at.increment(error)) {
    if (error) break;
    if (std::error_code none; !at->is_regular_file(none)) continue;
    // In the folder "assets", "assets/Trees/Oak.png" is filed under "trees/oak". Only the last
    // extension goes.
    const std::string path = at->path().lexically_relative(folder).replace_extension().generic_string();
    files[ToLower(path)].push_back(at->path().string());
  }
  if (error) Log::Error("the asset folder {} can't be read: {}", folder, error.message());
  // Folders are listed in no certain order. Sorted, the same file wins everywhere.
  for (auto& [path, variants] : files) std::ranges::sort(variants);
}

// Without a slash rfind gives npos, and npos + 1 is 0: the whole path.
std::string Resources::NameOf(std::string_view path) { return std::string(path.substr(path.rfind('/') + 1)); }

bool Resources::IsLoaded(std::string_view path, const std::type_info& kind) {
  return loaded.contains({ToLower(std::string(path)), kind});
}

const std::any* Resources::Find(std::string_view path, const std::type_info& kind) {
  const std::pair<std::string, std::type_index> key(ToLower(std::string(path)), kind);
  if (const auto found = loaded.find(key); found != loaded.end()) return &found->second;
  std::any thing;
  // A path that leads out of the folder reaches neither files nor builders.
  if (!LeavesFolder(path)) thing = FromFiles(key.first, kind);
  if (!thing.has_value() && !LeavesFolder(path)) thing = FromStandins(key.first, std::string(path), kind);
  if (!thing.has_value()) return nullptr;
  // The youngest glimpse of this kind notes what is new and unloads it at its end. What was loaded
  // before isn't noted, and stays.
  const auto glimpse = std::ranges::find(glimpses, key.second, &Glimpse::kind_);
  if (glimpse != glimpses.end()) (*glimpse)->built_.push_back(key.first);
  return &(loaded[key] = std::move(thing));
}

const std::any* Resources::LoadAny(std::string_view path, const std::type_info& kind,
                                   std::string_view kindName) {
  if (const std::any* const found = Find(path, kind)) return found;
  if (missed.emplace(ToLower(std::string(path)), kind).second)
    Log::Warning("there is no {} \"{}\"", kindName, path);
  return nullptr;
}

void Resources::RegisterAny(std::string_view pattern, const std::type_info& kind, Builder build) {
  standins.push_back({ToLower(std::string(pattern)), kind, std::move(build)});
}

void Resources::RegisterTemplate(std::string_view pattern,
                                 std::function<Ref<SceneObject>(const std::string& path)> build) {
  RegisterAny(pattern, typeid(SceneObject), [build = std::move(build)](const std::string& path) -> std::any {
    const World::Building outsideTheWorld;
    const Ref<SceneObject> root = build(path);
    // A null root must become an empty result, or Find would keep it as something found.
    if (!root) return {};
    root->Rename(NameOf(path));
    return root;
  });
}

void Resources::Unload(std::string_view pattern) {
  const std::string lowerPattern = ToLower(std::string(pattern));
  std::erase_if(loaded, [&](const auto& entry) {
    if (!Fits(lowerPattern, entry.first.first)) return false;
    // The cast gives null for other kinds, so only templates are destroyed; the rest is just let
    // go.
    if (const auto* const root = std::any_cast<Ref<SceneObject>>(&entry.second)) Destroy(*root);
    return true;
  });
}

Resources::Glimpse::Glimpse(const std::type_info& kind) : kind_(kind) {
  // At the front, where Find comes upon the youngest first.
  glimpses.insert(glimpses.begin(), this);
}

Resources::Glimpse::~Glimpse() {
  std::erase(glimpses, this);
  for (const std::string& path : built_) {
    // Empty when Unload was faster. Otherwise the entry is out of the map before its object is
    // destroyed.
    const auto found = loaded.extract({path, kind_});
    if (found && kind_ == typeid(SceneObject)) Destroy(std::any_cast<Ref<SceneObject>>(found.mapped()));
  }
}

Ref<SceneObject> Resources::LoadTemplate(std::string_view path) {
  const std::any* found = LoadAny(path, typeid(SceneObject), "template");
  if (!found) return nullptr;
  // The kept reference turns null when its object is destroyed elsewhere. The entry then has to go
  // first, or the second call would find it again; that call builds the template anew.
  if (const auto root = std::any_cast<Ref<SceneObject>>(*found)) return root;
  // The world was cleared since.
  loaded.erase({ToLower(std::string(path)), typeid(SceneObject)});
  return LoadTemplate(path);
}
