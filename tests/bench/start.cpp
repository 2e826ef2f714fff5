// From the start of the process to its first picture, and the memory it then holds.
#include <benchmark/benchmark.h>
#include <sys/resource.h>
#include <sys/wait.h>
#include <unistd.h>

#include <filesystem>
#include <fstream>

static void StartToFirstPicture(benchmark::State& state) {
  namespace fs = std::filesystem;
  std::string folder = fs::temp_directory_path() / "keldsea-bench", script = folder + "/first.play";
  fs::create_directories(folder);
  std::ofstream(script) << "shot first\nquit\n";
  rusage used{};
  for (auto _ : state) {
    pid_t child = fork();
    if (child == 0) {
      if (!std::freopen("/dev/null", "w", stdout)) _exit(126);
      execl("build/keldsea", "keldsea", "--gallery", "--headless", "--fast", "--script", script.c_str(),
            "--shots", folder.c_str(), "--user", folder.c_str(), nullptr);
      _exit(127);
    }
    int status = 0;
    if (wait4(child, &status, 0, &used) != child || status != 0)
      state.SkipWithError("build/keldsea does not run");
  }
  state.counters["MB"] = static_cast<double>(used.ru_maxrss) / 1024;
  fs::remove_all(folder);
}
BENCHMARK(StartToFirstPicture)->Unit(benchmark::kMillisecond)->UseRealTime();
