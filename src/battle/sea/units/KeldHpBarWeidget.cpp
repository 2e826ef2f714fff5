#include "battle/sea/units/KeldHpBarWeidget.h"

#include <algorithm>

#include "battle/sea/KeldBattleShipData.h"
#include "config/IconPaths.h"
#include "core/views/StagioUtils.h"

namespace KeldSea {

static const MadeFrom<KeldHpBarWeidget> madeKeldHpBarWeidget{KeldHpBarWeidget::Res};

KeldHpBarWeidget* KeldHpBarWeidget::CreateMe(const KeldBattleShipData& npcData) {
  auto* self = StagioUtils::CreateObjBinding<KeldHpBarWeidget>(Res);
  self->Init(npcData);
  return self;
}

void KeldHpBarWeidget::Init(const KeldBattleShipData& npcData) {
  CapObj_->SetActive(!npcData.CapId.empty());
  if (!npcData.CapId.empty()) CapIcon_->SetSprite(Icons::Roles + npcData.CapCid);
  ChiefObj_->SetActive(npcData.IsNPC && npcData.IsFlag);
  if (npcData.IsNPC && npcData.IsFlag) CapObj_->SetLocalScale(ChiefSize);
  if (npcData.IsNPC) RedBar_->SetColor({0xe0 / 255.0f, 0x52 / 255.0f, 0x3f / 255.0f, 1});
  MaxValueRed = static_cast<float>(npcData.MaxSta);
  MaxValueYel = static_cast<float>(npcData.MaxSn);
  CurValueRed = std::clamp(static_cast<float>(npcData.CurSta), 0.0f, MaxValueRed);
  CurValueYel = std::clamp(static_cast<float>(npcData.CurSn), 0.0f, MaxValueYel);
  Clip();
}

void KeldHpBarWeidget::SetCurValueRed(float cur) {
  CurValueRed = std::clamp(cur, 0.0f, MaxValueRed);
  Clip();
}

void KeldHpBarWeidget::SetCurValueYel(float cur) {
  CurValueYel = std::clamp(cur, 0.0f, MaxValueYel);
  Clip();
}

void KeldHpBarWeidget::Clip() {
  RedBar_->SetFill(CurValueRed / MaxValueRed);
  YellowBar_->SetFill(CurValueYel / MaxValueYel);
}

}  // namespace KeldSea
