// The network's place in the start of the game.
#include "core/GameMain.h"
#include "core/Hooks.h"
#include "net/accounts/CentralClock.h"
#include "net/channels/AppleMgr.h"
#include "net/transport/KeldNetMgr.h"
#include "net/transport/MessageMgr.h"
#include "net/transport/NetMessager.h"

void Hooks::MakeNet(GameMain& main) {
  main.object()->Add<NetMessager>();
  main.netMsger = std::make_shared<MessageMgr>(main.object());
  main.KeldNet = std::make_shared<KeldSea::KeldNetMgr>(main.object());
  AppleMgr::Init();
  KeldSea::CentralClock::IsInit = false;  // its tasks belong to the root object before this one
}
