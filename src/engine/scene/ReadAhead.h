// Files that are read in a thread of their own while the window and its driver open.
#pragma once

// Said by sources while they are loaded. `read` runs once and has ended before the first object is made; it
// uses no scene, time or chance, and nothing else that the engine opens. Without a window it never runs.
bool ReadAhead(void (*read)());
