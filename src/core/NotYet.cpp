// What is asked for and not built yet. Each of these logs a fault. Whoever builds one gets a duplicate symbol
// until its stub here is deleted.
//
// The game is finished when this file is deleted.
#include "core/Hooks.h"
#include "engine/base/Log.h"
#include "firstmode/port/PortBuildBase.h"
#include "firstmode/port/PortMain.h"
#include "firstmode/port/market/MarketDialog.h"
#include "firstmode/port/tavern/PubInDoor.h"
#include "firstmode/records/WorldData.h"
#include "firstmode/screens/explore/ExploreUI.h"
#include "firstmode/tasks/TaskWidgets.h"
#include "firstmode/world/GameEventManager.h"
#include "firstmode/world/GameUtils.h"
#include "game/state/FlowScreens.h"
#include "game/task/KeldTaskMgr.h"
#include "ui/framework/KeldUIManager.h"

using namespace KeldSea;

template <class Answer = void>
static Answer NotYet(const char* what) {
  LogFault(std::string("This game has no ") + what + " yet");
  return Answer();
}

// clang-format off

// --- The first mode's sea


// --- The first mode's screens


// --- The first mode's towns

void PubInDoor::OpenCardDialog_(SimpleCallback onExit) { NotYet("PubCardDialog"), onExit(); }

// clang-format on
