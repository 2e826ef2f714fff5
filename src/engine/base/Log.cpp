#include "engine/base/Log.h"

#include <cstdio>
#include <mutex>
#include <unordered_set>
#include <utility>

namespace {

constexpr size_t MostKept = 1000;

struct Errors {
  std::mutex lock;  // what is read ahead is logged from another thread
  std::vector<std::string> first, faults;
  std::unordered_set<std::string> once;
  int count = 0;
};
Errors& errors() {
  static Errors e;
  return e;
}

std::FILE* file = nullptr;  // takes everything

void Print(std::FILE* to, const std::string& text) {
  if (to == stderr) std::fflush(stdout);  // both may go into one file, whole lines in their order
  if (file) to = file;
  std::string line = text + '\n';
  std::fwrite(line.data(), 1, line.size(), to);
}

}  // namespace

std::FILE* LogInto(std::FILE* to) {
  return std::exchange(file, to);
}

void LogLine(const std::string& text) {
  Print(stdout, text);
}

void LogError(const std::string& text) {
  auto& e = errors();
  std::lock_guard guard(e.lock);
  ++e.count;
  if (e.first.size() < MostKept) e.first.push_back(text);
  Print(stderr, text);
}

void LogFault(const std::string& text) {
  LogError(text);
  auto& e = errors();
  std::lock_guard guard(e.lock);
  if (e.faults.size() < MostKept) e.faults.push_back(text);
}

std::vector<std::string> TakeLogFaults() {
  auto& e = errors();
  std::lock_guard guard(e.lock);
  return std::exchange(e.faults, {});
}

void LogOnce(const std::string& text) {
  auto& e = errors();
  {
    std::lock_guard guard(e.lock);
    if (!e.once.insert(text).second) return;
  }
  LogFault(text);
}

int LogErrorCount() {
  auto& e = errors();
  std::lock_guard guard(e.lock);
  return e.count;
}
std::vector<std::string> LogErrors() {
  auto& e = errors();
  std::lock_guard guard(e.lock);
  return e.first;
}
void ClearLogErrors() {
  auto& e = errors();
  std::lock_guard guard(e.lock);
  e.first.clear();
  e.once.clear();
  e.count = 0;
}
