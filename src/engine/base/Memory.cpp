#include "engine/base/Memory.h"

#include <cstdlib>
#ifdef __GLIBC__
#include <malloc.h>
#endif

void KeepMemory() {
#ifdef __GLIBC__
  mallopt(M_MMAP_THRESHOLD,
          3 << 20);  // a save stays; what a page of pictures needed while it was read does not
  mallopt(M_TRIM_THRESHOLD, 64 << 20);
#endif
}
