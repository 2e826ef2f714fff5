#include "battle/sea/ui/KeldBattleEndPanel.h"

#include <utility>

#include "battle/sea/KeldBattleMain.h"
#include "battle/sea/monsters/KeldMonsterMgr.h"
#include "battle/sea/ui/PortBattleEndPanel.h"
#include "engine/base/Number.h"
#include "game/faction/KeldBattleFleetTools.h"
#include "game/faction/KeldBattleTeamData.h"
#include "game/fleet/ExploreFleetData.h"
#include "game/fleet/KeldFleetCaculator.h"
#include "game/fleet/KeldShipData.h"
#include "game/state/KeldPlayerGameData.h"
#include "ui/fleet/KeldSelectableShipIcon.h"
#include "ui/framework/widgets/KeldCostItem.h"
#include "ui/sailor/KeldSailorImageWidget.h"

namespace KeldSea {

static const MadeFrom<KeldBattleEndPanel> madeKeldBattleEndPanel{
    "Prefab/KeldSeaMod/UI/FleetBattle/BattleResult"};
static constexpr const char* LossInfo =
    "您的舰队一共损失了<color=#FF5151>{0}</color>点耐久,<color=#FF5151>{1}</color>名水手";
static constexpr const char* MyShipCInfo = "<color=#FFB100>{0}</color>/{1}";

void KeldBattleEndPanel::Init(const Ships& shipDatas) {
  const ExploreFleetData& fleet = *KeldPlayerGameData::Me->FleetData;
  Show_({fleet.GetShipOnCount(), fleet.FleetMaxCount}, fleet.GetFleetCap(),
        KeldFleetCaculator::CalculateFleetPower(fleet), fleet.GetEdtAmount(), fleet.GetSailorAmount(),
        shipDatas);
}

void KeldBattleEndPanel::InitBattleTeamMod(const Ships& shipDatas, const Shared<KeldBattleTeamData>& team) {
  Show_(team->GetTeamScale(), team->GetFleetCap(), KeldBattleFleetTools::GetBattleTeamPower(*team),
        KeldBattleFleetTools::GetStaNum(*team), KeldBattleFleetTools::GetSailorNum(*team), shipDatas);
  txt_Advice_->SetText(PortBattleEndPanel::LossNext);
}

void KeldBattleEndPanel::Show_(const PairDataInt& ships, const std::string& capId, int power,
                               const PairDataInt& sta, const PairDataInt& sailors, const Ships& shipDatas) {
  SetSortingOrder(UIOrderLayer::UnderTop);
  btn_Ok_->SetClick({this, &KeldBattleEndPanel::OnOk});
  txt_ShipC_->SetText(Format(MyShipCInfo, ships.Cur, ships.Max));
  KeldSailorImageWidget::CreatMe(capIcon_.Get(), KeldPlayerGameData::Me->GetMySailorData(capId))
      ->SetLocalScale(0.75f, 0.75f);
  txt_Name_->SetText(KeldBattleMain::Me->UsName);
  txt_power_->SetText(ToText(power));
  txt_Sat_->SetText(sta.ToString());
  sld_Sat_->SetValue(sta.GetRat());
  txt_Sailor_->SetText(sailors.ToString());
  sld_Sailor_->SetValue(sailors.GetRat());
  KeldSelectableShipIcon::ShowAfterBattle(*ShipsFather_, shipDatas);
}

void KeldBattleEndPanel::ShowResult_(bool won) {
  for (auto* part : {&*WinTitle_, &*WinBoard_}) part->SetActive(won);
  for (auto* part : {&*LossTitle_, &*LossBoard_}) part->SetActive(!won);
  scene_->SetSprite(won ? "Sprite/KeldSea/Ending/won" : "Sprite/KeldSea/Ending/lost");
}

void KeldBattleEndPanel::ShowWin(const Dic<std::string, int>& Matinfos) {
  ShowResult_(true);
  go_EmptyInfo_->SetActive(Matinfos.Empty());
  int place = 0;
  for (auto& [mat, count] : Matinfos) {
    Object* cell = MatsFather_->Child(place++);
    KeldCostItem::CreatMe(cell ? cell : MatsFather_.Get(), mat, count)->LieOnCloth();
  }
  while (Object* empty = MatsFather_->Child(place++)) empty->SetActive(false);
}

void KeldBattleEndPanel::ShowMonster(const std::string& kind) {
  scene_->SetSprite(KeldMonsterMgr::PictureOf(kind, "Sprite/KeldSea/Ending/won-"));
}

void KeldBattleEndPanel::ShowLoss(int staLoss, int sailorLoss) {
  ShowResult_(false);
  txt_LossInfo_->SetText(Format(LossInfo, staLoss, sailorLoss));
}

void KeldBattleEndPanel::OnOk() {
  btn_Ok_->SetInteractable(false);
  std::exchange(OkCb, {})();
}

}  // namespace KeldSea
