// What a player waits for who goes on with his game: from the login to the menu, from the menu into his port.
// At the game's own pace, covers and all.
#include <benchmark/benchmark.h>

#include <cstdlib>
#include <filesystem>
#include <fstream>

namespace fs = std::filesystem;

namespace {

constexpr const char* ToLogin = R"(
tap LoginPanel/ClickLoginBtn
tap ChoiceStory/root/GameStartBtn
tap NoticeBorad/root/Popup/Button_Read
wait AndroidLoginChannel/root/TapTapLoginBtn
state login
tap AndroidLoginChannel/root/TapTapLoginBtn
wait KeldSeaLoginin/root/GameBtn
state menu
tap KeldSeaLoginin/root/GameBtn
)";

bool Play(const fs::path& folder, const std::string& script, const std::string& options) {
  std::ofstream(folder / "script.play") << ToLogin << script << "quit\n";
  std::string in = " '" + folder.string() + "' ";
  std::string command = "build/keldsea --headless --tutorial-done --user" + in + "--shots" + in +
                        "--script '" + (folder / "script.play").string() + "' " + options +
                        " > /dev/null 2>&1";
  return std::system(command.c_str()) == 0;
}

void LoginToFirstScene(benchmark::State& state) {
  fs::path folder = fs::temp_directory_path() / "keldsea-bench-login";
  fs::remove_all(folder);
  fs::create_directories(folder);
  std::ofstream(folder / "settings.json")
      << R"({"whole": {"AgreementReadKey": 1, "ann_Age": 30}, "text": {"LocalUser": "{\"openid\": \"ann\", \"nickname\": \"安\"}"}})";
  if (!Play(folder, "wait SailMainUI 40\nsail 7015 60\nwait PortUI/Other 15\nrun 1\n", "--fast"))
    state.SkipWithError("no game to go on with");
  double login = 0;
  for (auto _ : state) {
    if (!Play(folder, "wait PortUI/Other 15\nstate port\n", ""))
      state.SkipWithError("the game cannot be continued");
    auto when = [&](const char* name) { return fs::last_write_time(folder / (std::string(name) + ".json")); };
    login = std::chrono::duration<double, std::milli>(when("menu") - when("login")).count();
    state.SetIterationTime(std::chrono::duration<double>(when("port") - when("login")).count());
  }
  state.counters["login ms"] = login;
  fs::remove_all(folder);
}
BENCHMARK(LoginToFirstScene)->Unit(benchmark::kMillisecond)->UseManualTime()->Iterations(3);

}  // namespace
