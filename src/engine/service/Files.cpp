#include "engine/service/Files.h"

#include <SDL.h>
#include <fcntl.h>
#include <sys/file.h>
#include <sys/stat.h>
#include <unistd.h>

#include <cerrno>
#include <cstring>
#include <filesystem>
#include <fstream>
#include <sstream>
#include <utility>

#include "engine/base/Log.h"
#include "engine/script/Album.h"

namespace fs = std::filesystem;

namespace {

std::string& TheFolder() {
  static std::string folder;
  return folder;
}

int lockedFolder = -1;

// The full path, or an empty one when the name leads out of the data folder.
fs::path PathOf(const std::string& name) {
  fs::path relative(name);
  bool leaves = name.empty() || relative.is_absolute();
  for (auto& part : relative) leaves |= part == "..";
  if (leaves) {
    LogError("not a name inside the data folder: " + name);
    return {};
  }
  return fs::path(Files::Folder()) / relative;
}

bool WriteAll(int file, std::string_view content) {
  while (!content.empty()) {
    ssize_t n = ::write(file, content.data(), content.size());
    if (n < 0 && errno == EINTR) continue;
    if (n <= 0) return false;
    content.remove_prefix(static_cast<size_t>(n));
  }
  return ::fsync(file) == 0;
}

bool WriteBeside(const fs::path& path, const fs::path& beside, std::string_view content) {
  std::error_code error;
  fs::create_directories(path.parent_path(), error);
  int file = ::open(beside.c_str(), O_WRONLY | O_CREAT | O_TRUNC, S_IRUSR | S_IWUSR);
  if (file < 0) return false;
  bool written = WriteAll(file, content);
  int reason = errno;
  written &= ::close(file) == 0;
  if (written && ::rename(beside.c_str(), path.c_str()) == 0) return true;
  if (!written) errno = reason;
  reason = errno;
  ::unlink(beside.c_str());
  errno = reason;
  return false;
}

}  // namespace

const std::string& Files::Folder() {
  std::string& folder = TheFolder();
  if (folder.empty())
    if (char* own = SDL_GetPrefPath("", "keldsea")) {
      folder = own;
      SDL_free(own);
    }
  return folder;
}

void Files::SetFolder(const std::string& folder) {
  if (lockedFolder >= 0) ::close(std::exchange(lockedFolder, -1));
  TheFolder() = folder;
  std::error_code error;
  if (!folder.empty() && fs::create_directories(folder, error)) ::chmod(folder.c_str(), S_IRWXU);
}

bool Files::Lock() {
  if (lockedFolder < 0) lockedFolder = ::open(Folder().c_str(), O_RDONLY | O_DIRECTORY | O_CLOEXEC);
  return ::flock(lockedFolder, LOCK_EX | LOCK_NB) == 0 || errno != EWOULDBLOCK;
}

bool Files::Write(const std::string& name, std::string_view content) {
  Album::BeforeOutside();
  fs::path path = PathOf(name);
  if (path.empty()) return false;
  if (WriteBeside(path, path.string() + ".new", content)) return true;
  LogError("could not write " + path.string() + ": " + std::strerror(errno));
  return false;
}

bool Files::Read(const std::string& name, std::string& content) {
  fs::path path = PathOf(name);
  std::error_code error;
  if (path.empty() || !fs::is_regular_file(path, error)) return false;
  std::ifstream in(path, std::ios::binary);
  std::ostringstream all;
  if (in.peek() != std::ifstream::traits_type::eof()) all << in.rdbuf();
  if (in.bad() || !in.is_open()) {
    LogError("could not read " + path.string());
    return false;
  }
  content = all.str();
  return true;
}

bool Files::Has(const std::string& name) {
  fs::path path = PathOf(name);
  std::error_code error;
  return !path.empty() && fs::is_regular_file(path, error);
}

bool Files::Delete(const std::string& name) {
  Album::BeforeOutside();
  fs::path path = PathOf(name);
  std::error_code error;
  return !path.empty() && fs::remove(path, error);
}

void Files::SetAside(const std::string& name) {
  Album::BeforeOutside();
  fs::path path = PathOf(name);
  if (path.empty()) return;
  std::error_code error;
  fs::rename(path, path.string() + ".damaged", error);
  LogError("damaged, set aside: " + path.string());
}

std::string Files::SafeName(std::string_view text) {
  static const char digits[] = "0123456789ABCDEF";
  std::string safe;
  for (unsigned char c : text) {
    bool plain =
        (c >= '0' && c <= '9') || (c >= 'A' && c <= 'Z') || (c >= 'a' && c <= 'z') || c == '-' || c == '_';
    if (plain)
      safe += static_cast<char>(c);
    else
      safe.append({'%', digits[c >> 4], digits[c & 15]});
  }
  return safe;
}
