#include "app/dev/Simulate.h"

#include <iostream>

#include "app/Options.h"
#include "app/dev/simulation/Chronicle.h"
#include "app/dev/simulation/Simulation.h"
#include "core/tLog.h"
#include "engine/scene/Resources.h"
#include "game/state/KeldSeaDate.h"

using namespace KeldSea;

int Simulate::Run(const Options& options) {
  tLog::LogLv = 0;
  Resources::Open(options.loop.assets);
  Simulation world(options.loop.seed ? options.loop.seed : 1);
  Chronicle chronicle(std::cout);
  int year = KeldSeaDate::Me->HMD.Year, last = year + options.simulate;
  while (year < last) {
    world.Day();
    if (KeldSeaDate::Me->HMD.Year > year) {
      chronicle.Year();
      year = KeldSeaDate::Me->HMD.Year;
    }
    chronicle.Day();
    if (world.Mail) chronicle.Letter(world.Mail->Title, world.Mail->Text);
  }
  return 0;
}
