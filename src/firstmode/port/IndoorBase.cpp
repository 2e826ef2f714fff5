#include "firstmode/port/IndoorBase.h"

#include "config/GameConfig.h"
#include "core/tLog.h"
#include "core/views/DressRoom.h"
#include "engine/base/Random.h"
#include "engine/scene/Time.h"
#include "engine/ui/Canvas.h"
#include "firstmode/frame/NpcChat.h"
#include "firstmode/frame/Overlays.h"
#include "firstmode/port/PortMain.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/talks/NpcDialogBox.h"
#include "ui/framework/talks/QuestDialog.h"

void IndoorBase::Open_(const std::string& title) {
  Global::portMain->IndoorView = this;
  DressRoom(*object()->Find<Picture>("room"), Global::portMain->PortObj->object()->Tag());
  IndoorUI = UIManager::CreatePanel<IndoorTitlePanel>(Global::portMain->portUI->GetUIRootTransform());
  IndoorUI->Init(title, {this, &IndoorBase::Exit});
}

void IndoorBase::Exit() {
  Global::portMain->IndoorView = nullptr;
  Global::portMain->ExitBuilding();
  KillSelf();
}

void IndoorBase::AddSpeaker_(Object* figure, const std::string& chatKey) {
  NpcTList.push_back({figure, chatKey});
}

void IndoorBase::RemoveSpeaker_(const Object* figure) {
  std::erase_if(NpcTList, [=](const Speaker& speaker) { return speaker.figure.Get() == figure; });
}

SimpleCallback IndoorBase::PauseTalk_() {
  isRefreshTalk = false;
  return {this, &IndoorBase::OnDialogExit};
}

void IndoorBase::FixedUpdate() {
  if (!isRefreshTalk || (TalkCount += Time::Step) <= DialogBoxTimer) return;
  TalkCount = 0;
  SwitchTalk_();
}

// Names and bubble are away while somebody speaks: halves of them would look out behind his sheets.
void IndoorBase::LateUpdate() {
  const bool isQuiet = !NpcChat::Me && !QuestDialog::Instance;
  for (Canvas* canvas : object()->GetAllBelow<Canvas>())
    canvas->object()->GetOrAdd<AlphaGroup>()->SetAlpha(isQuiet ? 1 : 0);
  LeaveRoomTo(NpcChat::Me && NpcChat::Me->object()->ActiveSelf(), *object());
}

void IndoorBase::SwitchTalk_() {
  std::vector<Speaker> others = NpcTList;
  if (others.size() > 1) std::erase_if(others, [&](auto& one) { return one.figure.Get() == CurTalkT.Get(); });
  if (!others.empty()) ShowBubble_(Random::Decor().OneOf(others));
}

std::string IndoorBase::GetRandomNpcTalk_(const Speaker& speaker) {
  return Random::Decor().OneOf(GameConfig::NpcChatCfg.Get(speaker.chatKey));
}

// Rooms are seen from afar, so the bubble is enlarged.
void IndoorBase::ShowBubble_(const Speaker& speaker) {
  constexpr float Enlarged = 1.6f;
  CurTalkT = speaker.figure;
  const Object* mouth = speaker.figure->FindOptional("TalkPos");
  const Vector2 at = (mouth ? mouth : &*speaker.figure)->Pos();
  const std::string line = GetRandomNpcTalk_(speaker);
  if (!OneTalk) {
    OneTalk = NpcDialogBox::CreateMe(line, at, object());
    OneTalk->SetLocalScale(Enlarged, Enlarged);
  }
  OneTalk->Refresh(line, at);
}

InDoorNpc* InDoorNpc::CreatMe(Vector2 pos, const std::string& id, CabinState roleState, Object* parent,
                              int layer) {
  auto* npc = CreateRole<InDoorNpc>(pos, GameConfig::IndoorNpcCfg[id].Str("anime"), roleState, parent, layer);
  npc->ID = id;
  return npc;
}

void InDoorNpc::Init(Vector2 pos, CabinState roleState, Object* parent, int layer) {
  RoleBase::Init(pos, roleState, parent, layer);
  SetScale(1.54f);
  object()->Find<Button>("UI/RoleBtn")->SetClick({this, &InDoorNpc::OnClick});
  Idle();
}

void InDoorNpc::OnClick() {
  tLog::Log("角色被点击了！");
  OnClickCallback();
}
