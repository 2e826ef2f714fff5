// Memory that was used once stays with the process: asking the system for it anew costs more than a save's
// whole way to the server.
#pragma once

void KeepMemory();
