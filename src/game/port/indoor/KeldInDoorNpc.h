// A figure of the indoor table that stands in a room, idles, and tells when it is tapped. No room uses
// it yet.
#pragma once

#include <string>

#include "core/views/RoleBase.h"

namespace KeldSea {

class KeldInDoorNpc : public RoleBase {
 public:
  static KeldInDoorNpc* CreatMe(Vector2 pos, const std::string& npcId, CabinState roleState, Object* parent,
                                int layer);

  void Init(Vector2 pos, CabinState roleState, Object* parent, int layer) override;
  void OnClick();
  void Idle() { PlaySpecialAnim(AnimIdle + StateAnim(meState)); }

  std::string ID;
  SimpleCallback OnClickCallback;

 protected:
  using RoleBase::Init;
};

}  // namespace KeldSea
