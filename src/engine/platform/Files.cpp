#include "engine/platform/Files.h"

#include <fcntl.h>
#include <unistd.h>

#include <algorithm>
#include <cerrno>
#include <condition_variable>
#include <cstdio>
#include <deque>
#include <fstream>
#include <mutex>
#include <set>
#include <system_error>
#include <thread>

#include "engine/Log.h"
#include "engine/Md5.h"

namespace fs = std::filesystem;

namespace {

// A new version that the disk may not have yet. The name beside the old one tells its turn and a check sum,
// by which the next start of the program knows whether it is whole: "Player.000012.<check sum>.unsynced".
struct Version {
  fs::path file;
  fs::path beside;
};

std::optional<std::string> Contents(const fs::path& path) {
  std::ifstream file(path, std::ios::binary);
  if (!file) return std::nullopt;
  std::error_code error;
  const std::uintmax_t size = fs::file_size(path, error);
  if (error) return std::nullopt;  // a folder, for one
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

// Waits for the disk first. After an error the old version stays.
void TakePlace(const Version& version) {
  const int file = open(version.beside.c_str(), O_RDONLY | O_CLOEXEC);
  std::error_code error;
  if (file < 0 || fdatasync(file) != 0) error.assign(errno, std::generic_category());
  if (file >= 0) close(file);
  if (!error) fs::rename(version.beside, version.file, error);
  if (!error) return;
  Log::Error("{} was not written: {}", version.file.string(), error.message());
  fs::remove(version.beside, error);
}

// Gives new versions their places, in the order in which they came, on a thread of its own.
class Settler {
 public:
  static Settler& Instance() {
    static Settler instance;
    return instance;
  }

  void Add(const fs::path& file, std::string_view bytes) {
    fs::path beside = file;
    {
      const std::scoped_lock lock(mutex_);
      TakeUpWhatWasLeftIn(file.parent_path());
      beside += fmt::format(".{:06}.{}{}", ++lastTurn_, Md5(bytes), Files::BesideEnding);
    }
    Write(beside, bytes);
    const std::scoped_lock lock(mutex_);
    waiting_.push_back({file, std::move(beside)});
    changed_.notify_all();
  }

  // Where the newest version of a file stands at the moment.
  fs::path Newest(const fs::path& file) {
    const std::scoped_lock lock(mutex_);
    TakeUpWhatWasLeftIn(file.parent_path());
    const auto isOfTheFile = [&](const Version& version) { return version.file == file; };
    const auto newest = std::find_if(waiting_.rbegin(), waiting_.rend(), isOfTheFile);
    return newest == waiting_.rend() ? file : newest->beside;
  }

  void WaitForAll() {
    std::unique_lock lock(mutex_);
    changed_.wait(lock, [this] { return waiting_.empty(); });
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

  void Run() {
    std::unique_lock lock(mutex_);
    while (true) {
      changed_.wait(lock, [this] { return isEnding_ || !waiting_.empty(); });
      if (waiting_.empty()) return;
      const Version version = waiting_.front();
      lock.unlock();
      TakePlace(version);
      lock.lock();
      waiting_.pop_front();
      changed_.notify_all();
    }
  }

  // A program that was killed leaves versions beside their files. Those that a power cut has damaged go.
  void TakeUpWhatWasLeftIn(const fs::path& folder) {
    if (!known_.insert(folder).second) return;
    std::error_code error;
    std::set<fs::path> left;  // in their turn
    for (const fs::path& path : fs::directory_iterator(folder, error)) {
      if (path.extension() == Files::BesideEnding) left.insert(path);
    }
    for (const fs::path& beside : left) {
      const fs::path name = beside.stem();  // without the ending
      const bool isWhole = name.extension() == "." + Md5(Contents(beside).value_or(""));
      if (isWhole) {
        TakePlace({folder / name.stem().stem(), beside});
      } else {
        fs::remove(beside, error);
      }
    }
  }

  std::mutex mutex_;
  std::condition_variable changed_;
  std::deque<Version> waiting_;
  int lastTurn_ = 0;
  std::set<fs::path> known_;  // folders
  bool isEnding_ = false;
  std::thread thread_{&Settler::Run, this};
};

}  // namespace

std::optional<std::string> Files::Read(const fs::path& path) {
  // It may take its place at this very moment.
  auto bytes = Contents(Settler::Instance().Newest(path));
  return bytes ? bytes : Contents(path);
}

bool Files::Exists(const fs::path& path) {
  return Settler::Instance().Newest(path) != path || fs::is_regular_file(path);
}

void Files::Replace(const fs::path& path, std::string_view bytes) {
  if (fs::is_directory(path))
    throw fs::filesystem_error("can't write", path, std::make_error_code(std::errc::is_a_directory));
  fs::create_directories(path.parent_path());
  Settler::Instance().Add(path, bytes);
}

void Files::Settle() { Settler::Instance().WaitForAll(); }
