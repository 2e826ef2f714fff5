#include "engine/base/Memory.h"

#include <cstdlib>
#ifdef __GLIBC__
#include <malloc.h>
#endif

void KeepMemory() {
#ifdef __GLIBC__
  constexpr int Most = 64 << 20;
  mallopt(M_MMAP_THRESHOLD, Most);
  mallopt(M_TRIM_THRESHOLD, Most);
#endif
}
