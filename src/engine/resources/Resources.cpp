#include "engine/resources/Resources.h"

#include <algorithm>
#include <filesystem>
#include <fstream>
#include <iterator>
#include <map>
#include <set>
#include <typeindex>

#include "engine/Log.h"
#include "engine/object/World.h"
#include "engine/render/Texture.h"

namespace {

namespace fs = std::filesystem;
using Builder = std::function<std::any(const std::string& path)>;

struct Standin {
  std::string pattern;  // in lower case
  std::type_index kind;
  Builder build;
};
struct FileKind {
  std::string extension;
  std::type_index kind;
  Builder load;
};

std::string Lower(std::string_view text) {
  std::string lower(text);
  for (char& letter : lower) {
    if (letter >= 'A' && letter <= 'Z') letter = static_cast<char>(letter - 'A' + 'a');
  }
  return lower;
}

std::any ReadText(const std::string& path) {
  std::ifstream file(path, std::ios::binary);
  if (!file) return {};
  return Shared<TextFile>::Make(std::string{std::istreambuf_iterator<char>(file), {}});
}

std::any ReadPicture(const std::string& path) {
  const Shared<Texture> picture = Texture::FromFile(path);
  return picture ? std::any(picture) : std::any();
}

std::vector<Standin> standins;
// Other folders register their own.
std::vector<FileKind> fileKinds{
    {".png", typeid(Texture), ReadPicture},  {".jpg", typeid(Texture), ReadPicture},
    {".jpeg", typeid(Texture), ReadPicture}, {".txt", typeid(TextFile), ReadText},
    {".json", typeid(TextFile), ReadText},   {".csv", typeid(TextFile), ReadText},
    {".xml", typeid(TextFile), ReadText},
};
std::map<std::string, std::vector<std::string>> files;  // of the asset folder, by path without extension
std::map<std::pair<std::string, std::type_index>, std::any> loaded;
std::set<std::pair<std::string, std::type_index>> missed;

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
  for (const std::string& file : found->second) {
    const std::string extension = Lower(fs::path(file).extension().string());
    for (const FileKind& fileKind : fileKinds) {
      if (fileKind.kind != kind || fileKind.extension != extension) continue;
      if (std::any thing = Built(fileKind.load, file); thing.has_value()) return thing;
    }
  }
  return {};
}

std::any FromStandins(const std::string& lowerPath, const std::string& path, std::type_index kind) {
  for (size_t i = 0; i < standins.size(); ++i) {
    if (standins[i].kind != kind || !Fits(standins[i].pattern, lowerPath)) continue;
    const Builder build = standins[i].build;  // which may register further ones
    if (std::any thing = Built(build, path); thing.has_value()) return thing;
  }
  return {};
}

}  // namespace

void Resources::SetAssetFolder(const std::string& folder) {
  files.clear();
  std::error_code error;
  for (auto at = fs::recursive_directory_iterator(folder, error); at != fs::recursive_directory_iterator();
       at.increment(error)) {
    if (error) break;
    if (!at->is_regular_file(error)) continue;
    const std::string path = at->path().lexically_relative(folder).replace_extension().generic_string();
    files[Lower(path)].push_back(at->path().string());
  }
  if (error) Log::Error("the asset folder {} can't be read: {}", folder, error.message());
  for (auto& [path, variants] : files) std::ranges::sort(variants);
}

std::string Resources::NameOf(std::string_view path) {
  const std::string_view name = path.substr(path.rfind('/') + 1);
  const std::string lower = Lower(name);
  for (const FileKind& fileKind : fileKinds) {
    if (lower.ends_with(fileKind.extension))
      return std::string(name.substr(0, name.size() - fileKind.extension.size()));
  }
  return std::string(name);
}

const std::any* Resources::LoadAny(std::string_view path, const std::type_info& kind,
                                   std::string_view kindName) {
  const std::pair<std::string, std::type_index> key(Lower(path), kind);
  if (const auto found = loaded.find(key); found != loaded.end()) return &found->second;
  std::any thing;
  if (!LeavesFolder(path)) thing = FromFiles(key.first, kind);
  if (!thing.has_value() && !LeavesFolder(path)) thing = FromStandins(key.first, std::string(path), kind);
  if (thing.has_value()) return &(loaded[key] = std::move(thing));
  if (missed.insert(key).second) Log::Warning("there is no {} \"{}\"", kindName, path);
  return nullptr;
}

void Resources::RegisterAny(std::string_view pattern, const std::type_info& kind, Builder build) {
  standins.push_back({Lower(pattern), kind, std::move(build)});
}

void Resources::RegisterFilesAny(std::string_view extension, const std::type_info& kind, Builder load) {
  fileKinds.push_back({Lower(extension), kind, std::move(load)});
}

void Resources::RegisterTemplate(std::string_view pattern,
                                 std::function<Ref<SceneObject>(const std::string& path)> build) {
  RegisterAny(pattern, typeid(SceneObject), [build = std::move(build)](const std::string& path) -> std::any {
    const World::Building outsideTheWorld;
    const Ref<SceneObject> root = build(path);
    if (!root) return {};
    root->Rename(NameOf(path));
    return root;
  });
}

Ref<SceneObject> Resources::LoadTemplate(std::string_view path) {
  const std::any* found = LoadAny(path, typeid(SceneObject), "template");
  if (!found) return nullptr;
  if (const auto root = std::any_cast<Ref<SceneObject>>(*found)) return root;
  // The world was cleared since.
  loaded.erase({Lower(path), typeid(SceneObject)});
  return LoadTemplate(path);
}
