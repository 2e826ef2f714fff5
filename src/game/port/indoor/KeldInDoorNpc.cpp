#include "game/port/indoor/KeldInDoorNpc.h"

#include "config/KeldConfig.h"
#include "core/tLog.h"

namespace KeldSea {

KeldInDoorNpc* KeldInDoorNpc::CreatMe(Vector2 pos, const std::string& npcId, CabinState roleState,
                                      Object* parent, int layer) {
  auto* npc = CreateRole<KeldInDoorNpc>(pos, KeldConfig::KXIndoorNPCCfg[npcId].Str("anime"), roleState,
                                        parent, layer, &KeldConfig::KXRoleAvatars);
  npc->ID = npcId;
  return npc;
}

void KeldInDoorNpc::Init(Vector2 pos, CabinState roleState, Object* parent, int layer) {
  RoleBase::Init(pos, roleState, parent, layer);
  SetScale(1.54f);
  RoleBtn->SetClick({this, &KeldInDoorNpc::OnClick});
  Idle();
}

void KeldInDoorNpc::OnClick() {
  tLog::Log("角色被点击了！");
  OnClickCallback();
}

}  // namespace KeldSea
