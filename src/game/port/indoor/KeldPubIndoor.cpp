#include "game/port/indoor/KeldPubIndoor.h"

#include "config/KeldConfig.h"
#include "core/values/Utils.h"
#include "core/views/NoDragButton.h"
#include "engine/base/Random.h"
#include "engine/draw/Picture.h"
#include "engine/scene/Time.h"
#include "game/port/KeldBuildingCalculator.h"
#include "game/port/scene/Dressed.h"
#include "game/port/scene/KeldPortMain.h"
#include "game/state/KeldGameUtils.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/framework/talks/KeldNpcChat.h"
#include "ui/framework/talks/KeldTalkChoice_Two.h"
#include "ui/framework/talks/NpcDialogBox.h"
#include "ui/map/hud/KeldHeadInfo.h"
#include "ui/port/KeldPortUI.h"
#include "ui/sailor/KeldDrawSailorMgr.h"
#include "ui/sailor/KeldSailorDetailPanel.h"

namespace KeldSea {

static const MadeFrom<KeldPubIndoor> madeKeldPubIndoor{KeldPubIndoor::Res};
[[maybe_unused]] static const bool opensPub =
    KleddBuildingIndoorMgr::Add<KeldPubIndoor>(PortBuildingCfg::BuildingPub);

void KeldPubIndoor::Open() {
  BuildingIndoorBase::Open();
  btn_Boss->SetClick({this, &KeldPubIndoor::OnBoss});
  btn_Card->SetClick({this, &KeldPubIndoor::OnCard});
  NpcTList = {object()->Find("CardSpot")};
  isRefreshTalk = true;
  InitPubNpc_();
  if (auto* lines = KeldConfig::KXPaoChatCfg.Find(NpcChat)) NpcTalkStrs = *lines;
}

void KeldPubIndoor::InitPubNpc_() {
  auto sailors = KeldConfig::KXSailorCfg.Keys();
  int seats = object()->Find("NpcSpot")->ChildCount(), count = Utils::RandomRange(2, 4);
  auto places = Utils::GetRandomFromList(count, seats),
       guests = Utils::GetRandomFromList(count, static_cast<int>(sailors.size()));
  for (size_t i = 0; i < places.size() && i < guests.size(); ++i) {
    Object* guest = object()->Find("NpcSpot/Npc" + std::to_string(places[i]) + "/PubGuest");
    guest->SetActive(true);
    const std::string& id = sailors[static_cast<size_t>(guests[i])];
    guest->Find<Dressed>("")->Wear(KeldConfig::KXSailorCfg[id].Str("avatar"));
    guest->Find("Canvas/Button")->GetOrAdd<NoDragButton>()->onClick = {this, &KeldPubIndoor::OnNpc, id};
    NpcTList.push_back(guest->Find("Canvas/BubbleSpot"));
  }
}

// --- What one hears

void KeldPubIndoor::FixedUpdate() {
  if (!isRefreshTalk || (TalkCount += Time::Step) <= TalkTime) return;
  TalkCount = 0;
  ShowNpcTalk_();
}

// Never twice from the same place.
void KeldPubIndoor::ShowNpcTalk_() {
  if (NpcTalkStrs.empty()) return;
  std::vector<Ref<Object>> places;
  for (auto& place : NpcTList)
    if (place && place.Get() != CurTalkT.Get()) places.push_back(place);
  if (places.empty()) return;
  CurTalkT = Random::Decor().OneOf(places);
  const Vector2 place = CurTalkT->Pos();
  if (!OneTalk)
    OneTalk = NpcDialogBox::CreateMe(Random::Decor().OneOf(NpcTalkStrs), place, object());
  else
    OneTalk->Refresh(Random::Decor().OneOf(NpcTalkStrs), place);
}

// --- Touches

void KeldPubIndoor::OnBoss() {
  isRefreshTalk = false;
  HidePanel_();
  auto& head = KeldPortMain::me->PortUI->HeadInfo;
  CurPage = head->GetCurPage();
  head->ReInit("Research");
  KeldDrawSailorMgr::CreatMe(KeldUIManager::GetSceneUIRoot())->SetQuitCb({this, &KeldPubIndoor::OnCardQuit});
}

void KeldPubIndoor::OnCardQuit() {
  OnDialogExit();
  KeldPortMain::me->PortUI->HeadInfo->ReInit(CurPage);
}

void KeldPubIndoor::OnCard() {
  isRefreshTalk = false;
  HidePanel_();
  KeldUIManager::CreatNpcChat(CardTalk, {this, &KeldPubIndoor::OnDialogExit});
}

void KeldPubIndoor::OnDialogExit() {
  isRefreshTalk = true;
  ShowPanel_();
}

void KeldPubIndoor::OnNpc(std::string npcId) {
  isRefreshTalk = false;
  HidePanel_();
  const Row& sailor = KeldConfig::KXSailorCfg[npcId];
  chatObj = KeldUIManager::CreatNpcChat(
      KeldNpcTalkStruct(sailor.Str("info"), "", sailor.Str("name"), sailor.Str("icon")), {},
      {this, &KeldPubIndoor::ShowChatChoice_, npcId});
}

void KeldPubIndoor::ShowChatChoice_(std::string npcId) {
  if (chatObj)
    KeldTalkChoice_Two::CreateMe(chatObj->GetWidgetSpot(), {this, &KeldPubIndoor::CloseChatWidget_},
                                 {this, &KeldPubIndoor::ShowSailorInfoPanel, npcId}, "太强了", "展开说说",
                                 false);
}

void KeldPubIndoor::ShowSailorInfoPanel(std::string npcId) {
  auto* page = KeldUIManager::CreatePanel<KeldSailorDetailPanel>();
  if (!page) return;
  chatObj->object()->SetActive(false);
  page->InitMod(npcId, SailorDetailModType::Preview);
  page->CloseCb = {this, &KeldPubIndoor::OnInfoPanelClose};
}

void KeldPubIndoor::OnInfoPanelClose() {
  chatObj->object()->SetActive(true);
}

void KeldPubIndoor::CloseChatWidget_() {
  chatObj->Kill();
  OnDialogExit();
}

}  // namespace KeldSea
