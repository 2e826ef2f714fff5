/*
 * Furnishes the tavern and answers its clicks. Init_ notes the port, connects the buttons, adds
 * the speakers, seats the sailors and then starts the talk. A click on the keeper, the card player
 * or a sailor pauses the room's talk, and the callback that PauseTalk_ returns goes to the dialog
 * as its ending.
 */
#include "firstmode/port/tavern/PubInDoor.h"

#include "config/GameConfig.h"
#include "core/tLog.h"
#include "firstmode/cards/CardData.h"
#include "firstmode/cards/PubCardDialog.h"
#include "firstmode/port/tavern/AdjustSailorDialog.h"
#include "firstmode/port/tavern/PubRecruitDialog.h"
#include "firstmode/records/WorldData.h"

static const MadeFrom<PubInDoor> madePubInDoor{PubInDoor::ResPath};

PubInDoor* PubInDoor::CreateMe(const PortData& pdata) {
  auto* room = StagioUtils::CreateObjBinding<PubInDoor>(ResPath);
  room->Init_(pdata);
  return room;
}

void PubInDoor::Init_(const PortData& pdata) {
  // Needed before InitSailors_, which compares it with each sailor's HomePort.
  portId_ = pdata.PortID;
  Open_("酒馆");
  btn_Boss->SetClick({this, &PubInDoor::OnClickBoss_});
  btn_Card->SetClick({this, &PubInDoor::OnClickCard_});
  btn_Event->SetClick([] { tLog::Log("点击了event"); });
  AddSpeaker_(BossT.Get(), "nchat2");
  AddSpeaker_(CardT.Get(), "nchat62");
  AddSpeaker_(EventT.Get(), "nchat63");
  InitSailors_();
  SwitchTalk_();
}

// Place 0 is for the plain sailor whom every port has. A fourth of the others waits until one has been hired.
void PubInDoor::InitSailors_() {
  constexpr int LastPlace = 3;
  Shared<SailorData> plain;
  int place = 1;
  // If the free sailors of this port come as A, plain, B, C, D, then A, B and C get places 1 to 3,
  // the plain one place 0, and D is passed over.
  for (auto& [id, sailor] : Global::GameWorldData->AllSailorDic) {
    if (sailor->HomePort != portId_ || sailor->IsHired) continue;
    if (sailor->cid == SailorData::PortSailorCfg)
      plain = sailor;
    else if (place <= LastPlace)
      Seat_(*sailor, place++);
  }
  if (plain) Seat_(*plain, 0);
}

void PubInDoor::Seat_(const SailorData& sailor, int place) {
  // Indexed by place, which must be 0 to 3. A further place needs a layer here and an NpcSpot
  // object in the prefab.
  constexpr int Layers[] = {100, 40, 60, 60};
  Object* spot = object()->Find("NpcSpot/Npc" + ToText(place));
  spot->SetActive(true);
  spot->Find<Text>("UI/Name/Text")->SetText(sailor.cfg.name);
  auto* npc = RoleBase::CreateRole<InDoorNpc>(spot->Pos(), sailor.cfg.anime, CabinState::Normal, object(),
                                              Layers[place]);
  npc->SetScale(RoomFigureScale);
  npc->OnClickCallback = {this, &PubInDoor::OnNPCClick, Ref<InDoorNpc>(npc), sailor.id, Ref<Object>(spot)};
  // The name plate passes its click to the figure, so both share one callback.
  spot->Find<Button>("UI/Name")->SetClick({npc, &InDoorNpc::OnClick});
  AddSpeaker_(spot, "nchat4");
}

void PubInDoor::OnNPCClick(Ref<InDoorNpc> npc, const std::string& marinerId, Ref<Object> pos) {
  // Runs when the sailor has been hired; if the dialog ends otherwise, he keeps his place.
  const SimpleCallback leave(this, [this, npc, pos] {
    tLog::Log("移除" + pos->Name());
    npc->KillSelf();
    pos->SetActive(false);
    RemoveSpeaker_(pos.Get());
    // If he was the one talking, the turn must pass to somebody else.
    if (CurTalkT.Get() == pos.Get()) SwitchTalk_();
  });
  MakeHeld<PubRecruitDialog>(marinerId, leave, PauseTalk_());
}

void PubInDoor::OnClickBoss_() {
  tLog::Log("点击了boss");
  MakeHeld<AdjustSailorDialog>(PauseTalk_());
}

void PubInDoor::OnClickCard_() {
  tLog::Log("点击了打牌");
  const SimpleCallback resume = PauseTalk_();
  if (!CardNpcData::PlayerHasAHand()) {
    QuestDialog::CreateMe(CardLockedTalk, true, resume);
    return;
  }
  const Row wager = GameConfig::WagerCfg.Get(GameConfig::PortCfg[portId_].Str("class"));
  // The third part of money is the least gold needed: from 10,20,500 it is 500, and a player with
  // exactly 500 may play.
  const std::string least = Split(wager.Str("money"), ',').at(2);
  if (MyFleetData().Gold >= ParseInt(least)) {
    MakeHeld<PubCardDialog>(resume);
    return;
  }
  auto talks = BuildingDialog::Talk(LackGoldTalk);
  talks.at(2) = talks.at(2).GetMessageFormat({least});
  QuestDialog::CreateMe(talks, true, resume);
}
