// keldsea --simulate YEARS --seed N: lets the world live and prints what becomes of it.
#pragma once

struct Options;

class Simulate {
 public:
  static int Run(const Options& options);
};
