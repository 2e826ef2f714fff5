#include "battle/sea/ui/PortBattleEndPanel.h"

#include "config/IconPaths.h"
#include "game/faction/KeldBattleFleetTools.h"
#include "game/faction/KeldBattleTeamData.h"
#include "game/fleet/KeldShipData.h"
#include "game/state/KeldForceData.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPlayerGameData.h"
#include "game/state/KeldPortData.h"
#include "game/state/KeldWorldData.h"
#include "ui/fleet/KeldSelectableShipIcon.h"
#include "ui/framework/KeldStrUtils.h"
#include "ui/sailor/KeldSailorImageWidget.h"

namespace KeldSea {

static const MadeFrom<PortBattleEndPanel> madePortBattleEndPanel{
    "Prefab/KeldSeaMod/UI/FleetBattle/WarBattleResult"};
static constexpr const char* ShipCountInfo = "<color=#FFB100>{0}</color>/{1}";
static constexpr const char* DisorderInfo = "混乱状态剩余<color=#FFB100>{0}</color>天";
static constexpr const char* RecoverInfo = "<color=#FFB100>{0}</color>天";
static constexpr const char* DefLossStr = "城门还在，围城未解";
static constexpr const char* TakenNext = "它还不归您：现在就到它的港务局投资，再邀请同盟。";
static constexpr const char* TakenFull = "它还不归您。同盟港已满：先升称号，或放弃一座。";

void PortBattleEndPanel::Init() {
  SetSortingOrder(UIOrderLayer::UpWindow);
  btn_OK_->OnClick({this, &PortBattleEndPanel::OnClickOK});
}

// --- The four endings

void PortBattleEndPanel::ShowAtkWin(const Team& team, Id name, Id port, Id preNation, bool) {
  Show_(*winTitle_, *go_Info0_, KeldForceTools::CheckAddNation() ? TakenNext : TakenFull);
  ShowTaken_(port, preNation);
  txt_WinInfo_->SetText("");
  txt_Disorder_->SetText(Format(DisorderInfo, KeldWorldData::me->GetPortData(port)->GetChaosRemainDay()));
  ShowFleetInfo_(team, name);
}

void PortBattleEndPanel::ShowAtkLoss(const Team& team, Id name, Id port) {
  Show_(*lossTitle_, *go_Info1_, LossNext);
  ShowKept_(port);
  ShowFleetInfo_(team, name);
}

void PortBattleEndPanel::ShowDefenceWin(const Team& team, Id name, Id port) {
  Show_(*defWinTitle_, *go_Info1_);
  ShowKept_(port);
  ShowFleetInfo_(team, name);
}

void PortBattleEndPanel::ShowDefenceLoss(const Team& team, Id name, Id port, Id preNation) {
  Show_(*defLossTitle_, *go_Info0_);
  ShowTaken_(port, preNation);
  txt_WinInfo_->SetText(DefLossStr);
  txt_Disorder_->SetText("");
  ShowFleetInfo_(team, name);
}

void PortBattleEndPanel::OnClickOK() {
  QuitCb();
  Kill();
}

// --- Their parts

void PortBattleEndPanel::Show_(const Object& title, const Object& block, const char* next) {
  for (auto* one : {&*winTitle_, &*lossTitle_, &*defWinTitle_, &*defLossTitle_})
    one->SetActive(one == &title);
  for (auto* one : {&*go_Info0_, &*go_Info1_}) one->SetActive(one == &block);
  txt_Next_->object()->SetActive(*next);
  txt_Next_->SetText(next);
  const bool won = &title == &*winTitle_ || &title == &*defWinTitle_;
  scene_->SetSprite(won ? "Sprite/KeldSea/Ending/taken" : "Sprite/KeldSea/Ending/lost");
  flag_->SetActive(won);
}

static std::string Icon(const std::string& port) {
  return Icons::Port + KeldGameUtils::GetPortIcon(port);
}

void PortBattleEndPanel::ShowTaken_(Id port, Id preNation) {
  auto data = KeldWorldData::me->GetPortData(port);
  img_Port0_->SetSprite(Icon(port));
  txt_PortName0_->SetText(data->Name);
  txt_PreNation_->SetText(KeldStrUtils::GetNationName(preNation));
  txt_Natoin_->SetText(KeldStrUtils::GetNationName(data->Nation));
  txt_Natoin_->object()->Parent()->SetActive(data->Nation != preNation);  // it may fall only afterwards
}

void PortBattleEndPanel::ShowKept_(Id port) {
  auto data = KeldWorldData::me->GetPortData(port);
  const PairDataInt& sta = data->PortDefence->Sta;
  img_Port1_->SetSprite(Icon(port));
  txt_PortName1_->SetText(data->Name);
  txt_LossInfo_->SetText("城防");
  txt_PortDefence_->SetText(sta.ToString());
  sld_PortDef_->SetValue(sta.GetRealRat());
  go_Recover_->SetActive(data->CheckDefRecover());
  txt_Recover_->SetText(Format(RecoverInfo, data->GetRecoverDay()));
  const int cannons = data->PortDefence->GetCannonCount().Cur;
  txt_CannonNum_->SetText(Format("{0}/{1}", cannons, cannons));
}

void PortBattleEndPanel::ShowFleetInfo_(const Team& team, Id name) {
  const PairDataInt sta = KeldBattleFleetTools::GetStaNum(*team),
                    sailors = KeldBattleFleetTools::GetSailorNum(*team), ships = team->GetTeamScale();
  txt_FleetName_->SetText(name);
  txt_Sta_->SetText(sta.ToString());
  sld_Sta_->SetValue(sta.GetRealRat());
  txt_Sailor_->SetText(sailors.ToString());
  sld_Sailor_->SetValue(sailors.GetRealRat());
  txt_ShipC_->SetText(Format(ShipCountInfo, ships.Cur, ships.Max));
  txt_Power_->SetText(ToText(KeldBattleFleetTools::GetBattleTeamPower(*team)));
  KeldSailorImageWidget::CreatMe(CapIcon_.Get(), KeldPlayerGameData::Me->GetMySailorData(team->GetFleetCap()))
      ->SetLocalScale(0.75f, 0.75f);
  KeldSelectableShipIcon::ShowAfterBattle(*ShipsFather_, team->GetShipDatas());
}

}  // namespace KeldSea
