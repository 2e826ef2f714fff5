#include "firstmode/sea/FloatingViewObj.h"

#include "config/GameConfig.h"
#include "core/GameMain.h"
#include "core/Global.h"
#include "core/tLog.h"
#include "core/views/StagioUtils.h"
#include "engine/contact/Collider.h"
#include "firstmode/sea/ExploreMain.h"
#include "firstmode/sea/Floating.h"

FloatingViewObj* FloatingViewObj::CreateMe(const Shared<FloatingData>& fData, Object* parent) {
  auto* view = StagioUtils::CreateObjBinding<FloatingViewObj>(
      std::string("Prefab/Environment/Floating/") + Floating::KindOf(fData->Type).look, parent);
  view->Data = fData;
  view->SetPos(fData->Pos);
  return view;
}

void FloatingViewObj::OnTriggerEnter(Collider& other) {
  if (other.object()->Tag() == GameConfig::ObjectTag_MyShip) FishUp_();
}

void FloatingViewObj::FishUp_() {
  if (Floating::CurFloating || Global::exploreMain->PutOff({this, &FloatingViewObj::FishUp_})) return;
  tLog::Log("撞到了漂浮物，我是：" + Data->Type);
  Data->Looted();
  Global::exploreMain->TimeOut();
  Floating::CreatMe(Data);
  Global::Main->soundMgr->PlaySound(SoundKey::Reward);
  KillSelf();
}
