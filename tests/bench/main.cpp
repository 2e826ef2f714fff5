// Figures of a game that met a fault are worth nothing, so the run then ends with 1.
#include <benchmark/benchmark.h>

#include "core/tLog.h"
#include "engine/base/Log.h"

int main(int count, char** values) {
  tLog::LogLv = 0;
  benchmark::Initialize(&count, values);
  if (benchmark::ReportUnrecognizedArguments(count, values)) return 2;
  benchmark::RunSpecifiedBenchmarks();
  return TakeLogFaults().empty() ? 0 : 1;
}
