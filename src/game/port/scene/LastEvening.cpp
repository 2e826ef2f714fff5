#include "game/port/scene/LastEvening.h"

#include "engine/scene/Resources.h"
#include "engine/scene/Tween.h"
#include "game/faction/WorldEventBase.h"
#include "game/faction/WorldEventMgr.h"
#include "game/port/scene/KeldPortView.h"
#include "game/state/KeldPortData.h"
#include "game/state/KeldWorldData.h"
#include "game/task/KeldTaskMgr.h"

namespace KeldSea {

bool LastEvening::IsTonight(const KeldPortData& port) {
  constexpr const char *LastBattle = "20108", *Morning = "we08", *LongAgo = "we09";
  auto& events = KeldWorldData::me->WorldEventManager->AllEventsDic;
  return port.IsMainPort() && KeldTaskMgr::me->IsMainTaskComplete(LastBattle) &&
         events.Get(Morning)->IsUnActive() && !events.Get(LongAgo)->IsClose();
}

void LastEvening::Init() {
  night_ = Resources::Create("Prefab/KeldSeaMod/Environment/HomeByNight", object());
}

void LastEvening::Update() {
  if (IsTonight(*object()->Get<KeldPortView>()->PortData)) return;
  constexpr float Dawn = 4;
  Tween::Alpha(night_->Find("Night/Dark"), 0, Dawn);  // the lamps still burn
  SetEnabled(false);
}

}  // namespace KeldSea
