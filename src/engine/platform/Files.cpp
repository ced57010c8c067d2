#include "engine/platform/Files.h"

#include <unistd.h>

#include <algorithm>
#include <cerrno>
#include <condition_variable>
#include <cstdio>
#include <deque>
#include <fstream>
#include <iterator>
#include <mutex>
#include <system_error>
#include <thread>

#include "engine/Log.h"

namespace {

class Writer;
Writer* writer = nullptr;  // none until something is written soon

void WriteBesideAndRename(const std::filesystem::path& path, std::string_view bytes);

// Writes files on a thread of its own.
class Writer {
 public:
  struct File {
    std::filesystem::path path;
    std::string bytes;
  };

  Writer() { writer = this; }
  ~Writer() {
    Change([this] { isEnding_ = true; });
    thread_.join();
    writer = nullptr;
  }

  void Add(File file) {
    Change([&] { waiting_.push_back(std::move(file)); });
  }
  void WaitUntilNone(const auto& isMeant) {
    std::unique_lock lock(mutex_);
    changed_.wait(lock, [&] { return std::ranges::none_of(waiting_, isMeant, &File::path); });
  }

 private:
  void Change(const auto& change) {
    const std::lock_guard lock(mutex_);
    change();
    changed_.notify_all();
  }

  void Run() {
    std::unique_lock lock(mutex_);
    while (true) {
      changed_.wait(lock, [this] { return isEnding_ || !waiting_.empty(); });
      if (waiting_.empty()) return;
      const auto& [path, bytes] = waiting_.front();  // stays there until it is written
      lock.unlock();
      try {
        WriteBesideAndRename(path, bytes);
      } catch (const std::exception& error) {
        Log::Error("{} was not written: {}", path.string(), error.what());
      }
      lock.lock();
      waiting_.pop_front();
      changed_.notify_all();
    }
  }

  std::mutex mutex_;
  std::condition_variable changed_;
  std::deque<File> waiting_;
  bool isEnding_ = false;
  std::thread thread_{&Writer::Run, this};
};

void WriteBesideAndRename(const std::filesystem::path& path, std::string_view bytes) {
  std::filesystem::create_directories(path.parent_path());
  std::filesystem::path beside = path;
  beside += ".new";
  std::FILE* file = std::fopen(beside.c_str(), "wbe");
  if (!file) throw std::system_error(errno, std::generic_category(), beside.string());
  bool whole = std::fwrite(bytes.data(), 1, bytes.size(), file) == bytes.size();
  whole = std::fflush(file) == 0 && fdatasync(fileno(file)) == 0 && whole;
  const int error = errno;
  whole = std::fclose(file) == 0 && whole;
  if (!whole) {
    std::filesystem::remove(beside);
    throw std::system_error(error, std::generic_category(), beside.string());
  }
  std::filesystem::rename(beside, path);
}

}  // namespace

std::optional<std::string> Files::Read(const std::filesystem::path& path) {
  WaitFor(path);
  std::ifstream file(path, std::ios::binary);
  if (!file || std::filesystem::is_directory(path)) return std::nullopt;
  std::string bytes{std::istreambuf_iterator<char>(file), {}};
  if (file.bad()) return std::nullopt;
  return bytes;
}

void Files::Replace(const std::filesystem::path& path, std::string_view bytes) {
  WaitFor(path);
  WriteBesideAndRename(path, bytes);
}

void Files::ReplaceSoon(const std::filesystem::path& path, std::string bytes) {
  static Writer first;  // its end comes before that of what was there earlier, such as the log
  first.Add({path, std::move(bytes)});
}

void Files::WaitFor(const std::filesystem::path& path) {
  if (writer) writer->WaitUntilNone([&](const std::filesystem::path& other) { return other == path; });
}

void Files::WaitForAll() {
  if (writer) writer->WaitUntilNone([](const std::filesystem::path&) { return true; });
}
