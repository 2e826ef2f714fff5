// A save of 1 MB, from the game's JSON to the server's disk and back to the callback.
#include <benchmark/benchmark.h>

#include "engine/scene/Loop.h"
#include "engine/scene/Scenes.h"
#include "net/accounts/PlayerProfile.h"
#include "net/transport/KeldNetMgr.h"

using namespace KeldSea;

static void SaveOfOneMegabyte(benchmark::State& state) {
  Loop::OpenForTest();
  Object* root = Object::Make("net");
  root->Add<NetMessager>();
  KeldNetMgr net(root);
  std::string code;
  KeldNetMgr::GetEntrence({}, NetMessager::MOD_KELD);
  Loop::Frame();
  KeldNetMgr::NetLogin("bench", "bench",
                       [](auto&, const Json& data) { PlayerProfile::InitPlayerData(data["player"]); }, {});
  Loop::Frame();

  Json save = Json::Object();
  for (int i = 0; i < 20000; ++i)
    save["record" + std::to_string(i)] = Json::Object({{"id", i}, {"text", "一艘船和它的货"}});
  Json roles = Json::Object({{"carrot", 1}, {"allrole", Json::Array()}});
  for (auto _ : state) {
    KeldNetMgr::NetSave(Json::Object(), save, Json::Object(), roles,
                        [&](const std::string& c, auto&) { code = c; }, {});
    Loop::Frame();
  }
  state.SetLabel(std::to_string(save.Write().size() / 1000) + " kB, answered " + code);
  Loop::CloseForTest();
}
BENCHMARK(SaveOfOneMegabyte)->Unit(benchmark::kMillisecond);
