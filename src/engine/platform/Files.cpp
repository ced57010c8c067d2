#include "engine/platform/Files.h"

#include <unistd.h>

#include <cerrno>
#include <cstdio>
#include <fstream>
#include <iterator>
#include <system_error>

std::optional<std::string> Files::Read(const std::filesystem::path& path) {
  std::ifstream file(path, std::ios::binary);
  if (!file || std::filesystem::is_directory(path)) return std::nullopt;
  std::string bytes{std::istreambuf_iterator<char>(file), {}};
  if (file.bad()) return std::nullopt;
  return bytes;
}

void Files::Replace(const std::filesystem::path& path, std::string_view bytes) {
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
