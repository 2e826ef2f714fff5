#include "game/port/scene/KeldVillageView.h"

#include "config/KeldConfig.h"
#include "core/values/LongExtend.h"
#include "core/views/NoDragButton.h"
#include "core/views/StagioUtils.h"
#include "engine/base/Random.h"
#include "engine/scene/Time.h"
#include "game/port/BuildingBuildSFX.h"
#include "game/port/scene/KeldPortView.h"
#include "game/state/KeldGameEvent.h"
#include "game/state/KeldPortData.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/framework/talks/KeldNpcChat.h"
#include "ui/framework/talks/KeldTalkChoice_Two.h"

namespace KeldSea {

static const MadeFrom<KeldVillageView> madeKeldVillageView{
    Format(KeldVillageView::ResPath, KeldConfig::Terr_FRE)};
static const MadeFrom<ExploreHoleView> madeHole{ExploreHoleView::Res};

ExploreHoleView* ExploreHoleView::CreateMe(Vector2 pos, SimpleCallback cb, Object* parent) {
  auto* hole = StagioUtils::CreateObjBinding<ExploreHoleView>(Res, parent);
  hole->SetPos(pos);
  hole->button->GetOrAdd<NoDragButton>()->onClick = std::move(cb);
  return hole;
}

// --- The people

void VillageNpcMgr::Init(SimpleCallback_String click) {
  npcRoot = Object::Make("NpcRoot", Father->object());
  for (Object* spot : Father->object()->Find("body/RoundNpc")->Children()) {
    if (!KeldConfig::KXNPCCfg.Find(spot->Name())) continue;
    KeldNpcModBase::Path path;
    for (Object* point : spot->Children()) path.push_back(npcRoot->LocalPoint(point->Pos()));
    if (path.empty()) path = {npcRoot->LocalPoint(spot->Pos())};
    npcLs.push_back(KeldPortNPC::CreatMe(spot->Name(), npcRoot.Get(), path));
    npcLs.back()->SetNpcClickCb(click);
  }
}

void VillageNpcMgr::Update() {
  for (size_t i = npcLs.size(); i-- > 0;) npcLs[i]->NpcUpdate();
  if ((TalkBubbleTimer += Time::Delta()) <= 9 || npcLs.empty()) return;
  TalkBubbleTimer = 0;
  Random::Decor().OneOf(npcLs)->npcView->ShowTalkBubble();
}

void VillageNpcMgr::Kill() {
  for (auto& person : npcLs) person->npcView->object()->StopAllDelays();
  npcLs.clear();
}

Shared<KeldPortNPC> VillageNpcMgr::GetNpc(const std::string& id) const {
  for (auto& person : npcLs)
    if (person->npcId == id) return person;
  return nullptr;
}

// --- The place

KeldVillageView* KeldVillageView::CreatMe(const Shared<KeldPortData>& portData,
                                          SimpleCallback_String npcClick) {
  auto* view = StagioUtils::CreateObjBinding<KeldVillageView>(KeldPortView::PlanOf(
      Format(ResPath, KeldConfig::KXPortCfg[portData->PortId].Str("terrain")), portData->PortId));
  view->PortData = portData;
  view->ViewCenter = view->GetPos();
  view->LimitRect.x = view->ViewCenter.x - view->LimitRect.width / 2;
  view->LimitRect.y = view->ViewCenter.y - view->LimitRect.height / 2;
  view->seaCamera = Camera::Main()->object()->Parent()->GetOrAdd<SeaCamera>();
  view->seaCamera->CancelFollowing();
  view->seaCamera->UpdatePos(view->ViewCenter + Vector2{-0.4f, -0.3f});  // with a little of the sea
  Object* cave = view->object()->Find("body/HoleSpot");
  view->HoleView =
      ExploreHoleView::CreateMe(cave->Pos(), {view, &KeldVillageView::OpenLandExploreTalk}, cave);
  view->npcMgr = MakeHeld<VillageNpcMgr>(view);
  view->npcMgr->Init(std::move(npcClick));
  view->UpdateBuildSFX();
  KeldPortView::ShowFleet(view->object());
  return view;
}

void KeldVillageView::VillageViewUpdate() {
  DragPort();
  npcMgr->Update();
}

void KeldVillageView::DragPort() {
  KeldPortView::Drag(*seaCamera, LimitRect);
}

Vector2 KeldVillageView::LimitMove_(Vector2 pos) const {
  return KeldPortView::Clamp(LimitRect, pos);
}

void KeldVillageView::UpdateBuildSFX() {
  if (!PortData->CheckVillageIsBuilding()) {
    if (BuildSFX) BuildSFX->KillSelf();
    BuildSFX = nullptr;
    return;
  }
  if (!BuildSFX) {
    BuildSFX = BuildingBuildSFX::CreatMe(GetMainBuildingSFXPos());
    BuildSFX->SetScale(0.5f);
    BuildSFX->SetCanvasLayer("Role Layer");
  }
  BuildSFX->RefreshInfo("建设中", LongExtend::ToHMS(PortData->GetBuildDay()), PortData->GetBuildProgress());
}

// --- The cave

void KeldVillageView::OpenLandExploreTalk() {
  if (PortData->CheckExploreComplete()) return void(KeldUIManager::CreatNpcChat("fnchat24"));
  npcChat = KeldUIManager::CreatNpcChat("fnchat18", {}, {this, &KeldVillageView::OpenLandExploreTalkEnd_});
}

void KeldVillageView::OpenLandExploreTalkEnd_() {
  if (npcChat)
    KeldTalkChoice_Two::CreateMe(npcChat->GetWidgetSpot(), {npcChat.Get(), &KeldNpcChat::Kill},
                                 {this, &KeldVillageView::OpenLandExploreUI_}, "离开", "继续前进", true);
}

void KeldVillageView::OpenLandExploreUI_() {
  npcChat->Reload("fnchat19", {this, [this] {
                                 npcChat->Kill();
                                 KeldGameEvent::EnterLandExplore(PortData->PortId);
                               }});
}

}  // namespace KeldSea
