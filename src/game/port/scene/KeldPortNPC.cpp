#include "game/port/scene/KeldPortNPC.h"

#include "config/KeldConfig.h"
#include "game/port/scene/KeldtPortNpcMgr.h"

namespace KeldSea {

void KeldNpcModBase::ModUpdate() {
  Host->npcView->PortNpcUpdate();
}

void NormalNpcMod::InitMod(const Path& path) {
  Host->npcView->SetMoving(path, {this, &NormalNpcMod::OnNpcWalkEnd});
}
void NormalNpcMod::OnNpcWalkEnd() {
  Host->npcView->FadeOut({Host, &KeldPortNPC::Kill});
}

void RoundsNpcMod::RoundPath(Path path) {
  Host->npcView->SetMoving(path, {this, &RoundsNpcMod::RoundPath, path});
}

void SaunterNpcMod::InitMod(const Path& path) {
  Host->npcView->SetMoving(path, {this, &SaunterNpcMod::Rest_});
}
void SaunterNpcMod::Rest_() {
  Host->npcView->Anim->Keep(KeldNPCView::AnimIdleDown);
  Host->npcView->DelayDo({this, &SaunterNpcMod::Saunter}, 2);
}
void SaunterNpcMod::Saunter() {
  if (KeldtPortNpcMgr::me)
    Host->npcView->SetMoving(KeldtPortNpcMgr::me->GetStrollFrom(Host->npcView->GetPos()),
                             {this, &SaunterNpcMod::Rest_});
}

void StandNpcMod::InitMod(const Path& path) {
  if (!path.empty()) Host->npcView->SetLocalPos(path.front());
  Host->npcView->SetStand(false);
}

KeldPortNPC::KeldPortNPC(const std::string& id, Object* npcRoot)
    : npcId(id), npcView(KeldNPCView::CreateMe(id, npcRoot)) {}

Shared<KeldPortNPC> KeldPortNPC::CreatMe(const std::string& id, Object* npcRoot,
                                         const KeldNpcModBase::Path& path) {
  auto person = MakeHeld<KeldPortNPC>(id, npcRoot);
  person->InitMod(path);
  return person;
}

void KeldPortNPC::InitMod(const KeldNpcModBase::Path& path) {
  switch (static_cast<KoldNpcType>(KeldConfig::KXNPCCfg[npcId].Int("type"))) {
    case KoldNpcType::NormalNpc:
      Mod = MakeHeld<NormalNpcMod>(this);
      break;
    case KoldNpcType::RoundsNpc:
      Mod = MakeHeld<RoundsNpcMod>(this);
      break;
    case KoldNpcType::SaunterNpc:
      Mod = MakeHeld<SaunterNpcMod>(this);
      break;
    default:
      Mod = MakeHeld<StandNpcMod>(this);
  }
  Mod->InitMod(path);
}

void KeldPortNPC::Kill() {
  auto callbacks = KillCb;
  for (auto& cb : callbacks) cb();
  npcView->KillSelf();
}

}  // namespace KeldSea
