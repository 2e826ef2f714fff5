#include "game/port/scene/TownNpcs.h"

#include "core/views/NoDragButton.h"
#include "core/views/StagioUtils.h"
#include "engine/draw/Picture.h"
#include "game/port/scene/Dressed.h"

namespace KeldSea {

static const MadeFrom<TaskBubble> madeTaskBubble{TaskBubble::ResPath};
static const MadeFrom<KeldSaveNpc> madeSave{KeldSaveNpc::ResPath};

TaskBubble* TaskBubble::CreatMe(Object* parent) {
  auto* bubble = StagioUtils::CreateObjBinding<TaskBubble>(ResPath, parent);
  bubble->object()->SetLocalScale(1.0f);
  return bubble;
}

void TaskBubble::Show(KeldTaskState state) {
  object()->SetActive(state != KeldTaskState::Read);
  if (state == KeldTaskState::Unread) img_Icon->SetSprite(UnReadIconRes);
  if (state == KeldTaskState::Finish) img_Icon->SetSprite(FinishIconRes);
}

bool TaskBubble::Flip() {
  Object* back = object()->Find("Bubble");
  back->SetLocalScale({-back->LocalScale().x, back->LocalScale().y});
  return IsFlip = !IsFlip;
}

void TownNpc::Stand_(const std::string& npcId) {
  object()->SetLocalPos({0, 0});
  Npc = KeldNPCView::CreateMe(npcId, object());
  Npc->SetStand(false);
  Npc->SetClickCallBack({this, &TownNpc::OnClick});
  Bubble = TaskBubble::CreatMe(Npc->GetBubbleSpot());
  Bubble->Show(KeldTaskState::Unread);
}

// The coachman's figure, in the herald's own clothes: one looks for the face of the fame sheet.
ForceTaskNpc* ForceTaskNpc::CreatMe(SimpleCallback cb, Object* parent) {
  auto* npc = Make_<ForceTaskNpc>("ForceTaskNpc", ForceNpcId, parent, std::move(cb));
  npc->Npc->object()->Find<Dressed>("")->Wear("soldier_hat-gold_coat-red");
  return npc;
}

VillageTreasureNpc* VillageTreasureNpc::CreatMe(SimpleCallback cb, Object* parent) {
  auto* npc = Make_<VillageTreasureNpc>("VillageTreasureNpc", TreasureNpcId, parent, std::move(cb));
  npc->Bubble->Flip();
  return npc;
}

KeldSideTaskNpc* KeldSideTaskNpc::CreatMe(const std::string& npcPos, const std::string& npcId,
                                          SimpleCallbackOf<KeldSideTaskNpc*> cb, Object* parent) {
  auto* npc = Make_<KeldSideTaskNpc>("KeldSideTaskNpc", npcId, parent, {});
  npc->NpcPos = npcPos;
  npc->TaskCb = std::move(cb);
  return npc;
}

KeldSaveNpc* KeldSaveNpc::CreatMe(SimpleCallback cb, Object* parent) {
  auto* npc = StagioUtils::CreateObjBinding<KeldSaveNpc>(ResPath, parent);
  npc->ClickCb = std::move(cb);
  npc->btn_Main->GetOrAdd<NoDragButton>()->onClick = {npc, &KeldSaveNpc::OnClick};
  npc->object()->GetOrAdd<SortingGroup>()->SetOrder(KeldNPCView::DepthAt(npc->GetPos().y));
  return npc;
}

}  // namespace KeldSea
