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
  constexpr const char *LastBattle = "20108", *Morning = "we08";
  return port.IsMainPort() && KeldTaskMgr::me->IsMainTaskComplete(LastBattle) &&
         KeldWorldData::me->WorldEventManager->AllEventsDic.Get(Morning)->IsUnActive();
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
