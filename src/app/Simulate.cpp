#include "app/Simulate.h"

#include <cstdio>
#include <map>

#include "app/Options.h"
#include "core/tLog.h"
#include "engine/base/Log.h"
#include "engine/scene/Resources.h"
#include "game/simulation/Simulation.h"
#include "game/state/KeldPortData.h"
#include "game/state/KeldSeaDate.h"
#include "game/state/KeldWorldData.h"

using namespace KeldSea;

int Simulate::Run(const Options& options) {
  tLog::LogLv = 0;
  Resources::Open(options.loop.assets);
  Simulation world(options.loop.seed ? options.loop.seed : 1);
  for (int day = 0; day <= options.simulate * 365; ++day) {
    if (day % 91 == 0) {
      std::map<std::string, int> ports;
      for (auto& port : KeldWorldData::me->GetAllPorts()) ++ports[port->Nation];
      std::printf("%s:", KeldSeaDate::Me->ToString().c_str());
      for (auto& [nation, count] : ports) std::printf(" %s %d", nation.c_str(), count);
      std::printf("\n");
    }
    world.Day();
  }
  for (auto& line : LogErrors()) std::printf("%s\n", line.c_str());
  return 0;
}
