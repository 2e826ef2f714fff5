#include "battle/sea/units/KeldBattleRole.h"

#include "config/KeldConfig.h"

namespace KeldSea {

KeldBattleRole* KeldBattleRole::CreatMe(Vector2 pos, const std::string& sailorId, Object* parent, int layer) {
  auto* role = CreateRole<KeldBattleRole>(pos, KeldConfig::KXSailorCfg[sailorId].Str("avatar"),
                                          CabinState::Normal, parent, 0, &KeldConfig::KXRoleAvatars);
  role->Arm_(layer);
  return role;
}

}  // namespace KeldSea
