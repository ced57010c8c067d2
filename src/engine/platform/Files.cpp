#include "engine/platform/Files.h"

#include <fcntl.h>
#include <unistd.h>

#include <algorithm>
#include <cerrno>
#include <condition_variable>
#include <cstdio>
#include <deque>
#include <fstream>
#include <map>
#include <mutex>
#include <set>
#include <system_error>
#include <thread>
#include <vector>

#include "engine/Log.h"
#include "engine/Md5.h"

namespace fs = std::filesystem;

namespace {

// A new version that doesn't have its place yet. The name beside the old one tells its turn and a check sum,
// by which the next start of the program knows whether it is whole: "Player.000012.<check sum>.unsynced".
struct Version {
  fs::path file;
  fs::path beside;
  bool isRefused = false;  // its place; it counts nevertheless
};

std::optional<std::string> Contents(const fs::path& path,
                                    std::uintmax_t most = std::numeric_limits<std::uintmax_t>::max()) {
  std::ifstream file(path, std::ios::binary);
  if (!file) return std::nullopt;
  std::error_code error;
  const std::uintmax_t size = fs::file_size(path, error);
  if (error || size > most) return std::nullopt;  // a folder, for one
  std::string bytes(size, '\0');
  file.read(bytes.data(), static_cast<std::streamsize>(size));
  bytes.resize(static_cast<size_t>(file.gcount()));
  if (file.bad()) return std::nullopt;
  return bytes;
}

void Write(const fs::path& path, std::string_view bytes) {
  std::FILE* file = std::fopen(path.c_str(), "wbe");
  bool isWhole = file && std::fwrite(bytes.data(), 1, bytes.size(), file) == bytes.size();
  if (file) isWhole = std::fclose(file) == 0 && isWhole;
  if (isWhole) return;
  const std::error_code error(errno, std::generic_category());
  std::error_code ignored;
  fs::remove(path, ignored);
  throw fs::filesystem_error("can't write", path, error);
}

std::error_code WaitForDisk(const fs::path& path) {
  const int file = open(path.c_str(), O_RDONLY | O_CLOEXEC);
  std::error_code error;
  if (file < 0 || fdatasync(file) != 0) error.assign(errno, std::generic_category());
  if (file >= 0) close(file);
  return error;
}

// Whether a part of a name is a dot and so many of the given letters.
bool IsDotted(std::string_view part, std::string_view letters, size_t atLeast, size_t atMost) {
  return part.size() > atLeast && part.size() <= atMost + 1 &&
         part.find_first_not_of(letters, 1) == part.npos;
}

// The folder of files that are being written, and its last name.
constexpr std::string_view Begun = "begun.unsynced", Whole = "whole.unsynced";

// Gives new versions their places, in the order in which they came, on a thread of its own.
class Settler {
 public:
  static Settler& Instance() {
    static Settler instance;
    return instance;
  }

  // All are written into a folder of their own. Once that has its last name they count: what this program
  // doesn't take out of it any more, its next start does.
  void Add(const fs::path& folder, const Files::Batch& files) {
    const std::scoped_lock lock(mutex_);
    TakeUpWhatWasLeftIn(folder);
    for (const auto& [name, bytes] : files) TakeUpWhatWasLeftIn((folder / name).parent_path());
    std::vector<Version> versions;
    try {
      for (const auto& [name, bytes] : files) {
        fs::path beside = name;
        beside += fmt::format(".{:06}.{}{}", ++lastTurn_, Md5(bytes), Files::BesideEnding);
        fs::create_directories((folder / Begun / name).parent_path());
        Write(folder / Begun / beside, bytes);
        versions.push_back({folder / name, folder / beside});
      }
      fs::rename(folder / Begun, folder / Whole);
    } catch (...) {
      std::error_code ignored;
      fs::remove_all(folder / Begun, ignored);
      throw;
    }
    TakeOut(folder);
    std::ranges::copy_if(versions, std::back_inserter(versions_),
                         [](const Version& version) { return fs::exists(version.beside); });
    changed_.notify_all();
  }

  // None may take its place while it is being read.
  std::optional<std::string> Read(const fs::path& file, std::uintmax_t most) {
    const std::scoped_lock lock(mutex_);
    return Contents(Newest(file), most);
  }
  bool Exists(const fs::path& file) {
    const std::scoped_lock lock(mutex_);
    return fs::is_regular_file(Newest(file));
  }

  // Those that were refused are tried again, unless somebody has removed them.
  void WaitForAll() {
    std::unique_lock lock(mutex_);
    std::erase_if(versions_, [](const Version& version) { return !fs::exists(version.beside); });
    for (Version& version : versions_) version.isRefused = false;
    changed_.notify_all();
    changed_.wait(lock, [this] { return !IsAnyWaiting(); });
  }

 private:
  ~Settler() {
    {
      const std::scoped_lock lock(mutex_);
      isEnding_ = true;
      changed_.notify_all();
    }
    thread_.join();
  }

  bool IsAnyWaiting() const { return !std::ranges::all_of(versions_, &Version::isRefused); }

  fs::path Newest(const fs::path& file) {
    TakeUpWhatWasLeftIn(file.parent_path());
    const auto isOfTheFile = [&](const Version& version) { return version.file == file; };
    const auto newest = std::find_if(versions_.rbegin(), versions_.rend(), isOfTheFile);
    return newest == versions_.rend() ? file : newest->beside;
  }

  void Run() {
    std::unique_lock lock(mutex_);
    while (true) {
      changed_.wait(lock, [this] { return isEnding_ || IsAnyWaiting(); });
      if (!IsAnyWaiting()) return;
      const std::vector<Version> newest = NewestOfEachFile();
      lock.unlock();
      std::vector<std::error_code> errors;
      for (const Version& version : newest) errors.push_back(WaitForDisk(version.beside));
      lock.lock();
      for (size_t i = 0; i < newest.size(); ++i) TakePlace(newest[i], errors[i]);
      changed_.notify_all();
    }
  }

  // The others are outdated already, so the disk needn't have them.
  std::vector<Version> NewestOfEachFile() const {
    std::vector<Version> newest;
    for (const Version& version : versions_) {
      std::erase_if(newest, [&](const Version& other) { return other.file == version.file; });
      newest.push_back(version);
    }
    std::erase_if(newest, [](const Version& version) { return version.isRefused; });
    return newest;
  }

  // Older versions go first, or a later start would take them for newer. After an error the old file stays,
  // and the version beside it.
  void TakePlace(const Version& version, std::error_code error) {
    const auto place = std::ranges::find(versions_, version.beside, &Version::beside);
    if (place == versions_.end()) return;  // somebody has removed it
    const auto end = place + 1;
    const auto isOfTheFile = [&](const Version& other) { return other.file == version.file; };
    for (auto older = versions_.begin(); older != place && !error; ++older) {
      if (isOfTheFile(*older)) fs::remove(older->beside, error);
    }
    if (!error) fs::rename(version.beside, version.file, error);
    if (error) {
      Log::Error("{} was not written: {}", version.file.string(), error.message());
      std::for_each(versions_.begin(), end, [&](Version& other) { other.isRefused |= isOfTheFile(other); });
    } else {
      versions_.erase(std::remove_if(versions_.begin(), end, isOfTheFile), end);
    }
  }

  static void TakeOut(const fs::path& folder) {
    const fs::path whole = folder / Whole;
    std::error_code error;
    const std::vector<fs::path> files(fs::recursive_directory_iterator(whole, error), {});
    for (const fs::path& file : files) {
      if (fs::is_directory(file)) continue;
      const fs::path beside = folder / file.lexically_relative(whole);
      fs::rename(file, beside, error);
      if (error) Log::Error("{} was not written: {}", beside.string(), error.message());
    }
    fs::remove_all(whole, error);
  }

  // A program that was killed leaves versions beside their files. Those that a power cut has damaged go.
  void TakeUpWhatWasLeftIn(const fs::path& folder) {
    if (!known_.insert(folder).second) return;
    for (const fs::path& place : {folder.parent_path(), folder}) TakeOut(place);
    std::error_code error;
    fs::remove_all(folder / Begun, error);
    std::multimap<int, Version> left;  // by their turn
    for (const fs::path& beside : fs::directory_iterator(folder, error)) {
      // "Player.000012.<its MD5>.unsynced" is a version of "Player".
      const fs::path summed = beside.stem(), numbered = summed.stem();
      const std::string sum = summed.extension(), turn = numbered.extension();
      if (beside.extension() != Files::BesideEnding || !IsDotted(turn, "0123456789", 6, 9) ||
          !IsDotted(sum, "0123456789abcdef", 32, 32))
        continue;
      if ("." + Md5(Contents(beside).value_or("")) == sum) {
        left.insert({std::stoi(turn.substr(1)), {folder / numbered.stem(), beside}});
      } else {
        fs::remove(beside, error);
      }
    }
    for (auto& [turn, version] : left) {
      lastTurn_ = std::max(lastTurn_, turn);
      versions_.push_back(std::move(version));
    }
    changed_.notify_all();
  }

  std::mutex mutex_;
  std::condition_variable changed_;
  std::deque<Version> versions_;  // in their turn
  int lastTurn_ = 0;
  std::set<fs::path> known_;  // folders
  bool isEnding_ = false;
  std::thread thread_{&Settler::Run, this};
};

}  // namespace

std::optional<std::string> Files::Read(const fs::path& path, std::uintmax_t most) {
  return Settler::Instance().Read(path, most);
}

bool Files::Exists(const fs::path& path) { return Settler::Instance().Exists(path); }

std::error_code Files::WhyClosed(const fs::path& path) {
  const int file = open(path.c_str(), O_RDONLY | O_NONBLOCK | O_CLOEXEC);
  if (file >= 0) close(file);
  return {file >= 0 || errno == ENOENT ? 0 : errno, std::generic_category()};
}

void Files::Replace(const fs::path& path, std::string_view bytes) {
  Replace(path.parent_path(), {{path.filename(), std::string(bytes)}});
}

void Files::Replace(const fs::path& folder, const Batch& files) {
  for (const auto& [name, bytes] : files) {
    const fs::path path = folder / name;
    if (fs::is_directory(path))
      throw fs::filesystem_error("can't write", path, std::make_error_code(std::errc::is_a_directory));
    if (const std::error_code closed = WhyClosed(path))
      throw fs::filesystem_error("can't write", path, closed);
    fs::create_directories(path.parent_path());
  }
  Settler::Instance().Add(folder, files);
}

void Files::TryToWrite(const fs::path& folder, size_t bytes) {
  const fs::path trial = Free(folder / "trial");
  Write(trial, std::string(bytes, ' '));
  fs::remove(trial);
}

void Files::Settle() { Settler::Instance().WaitForAll(); }

void Files::PutAside(const fs::path& file, const fs::path& aside) {
  Settle();
  fs::rename(file, aside);
  Log::Error("{} was put aside, and now lies at {}", file.string(), aside.string());
  damaged.push_back({file, aside});
}

fs::path Files::Free(const fs::path& path) {
  fs::path free = path;
  for (int number = 2; fs::exists(free); ++number) free = fmt::format("{} {}", path.string(), number);
  return free;
}
