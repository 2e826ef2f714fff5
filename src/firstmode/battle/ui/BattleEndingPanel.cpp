#include "firstmode/battle/ui/BattleEndingPanel.h"

#include "config/GameConfig.h"
#include "config/IconPaths.h"
#include "firstmode/battle/BattleMain.h"
#include "firstmode/records/WorldData.h"
#include "ui/framework/UIManager.h"

static const MadeFrom<BattleEndingPanel> madeBattleEndingPanel{"Prefab/UI/Panel/Battle/BattleEndingUI"};

void BattleEndingPanel::Init() {
  SetSortingOrder(49);
  for (Object* list : {&*MatsFather, &*ShipsFather})
    for (Object* slot : list->Children()) slot->SetActive(false);
  btn_Plunder->OnClick({this, &BattleEndingPanel::OnPlunder});
  btn_Confirm->OnClick({this, &BattleEndingPanel::OnConfirm});
}

void BattleEndingPanel::ShowWin(const Mats& Matinfos) {
  const BattleMain& battle = *Global::battleMain;
  if (battle.EnemyType == GameConfig::Monster || battle.EnemyType == GameConfig::TaskMonster)
    picture_->SetSprite("Sprite/UI/Ending/won-" + battle.EnemyRow().Str("maplogoid"));
  ShowMats(Matinfos);
  ShowShips();
}

void BattleEndingPanel::ShowLoss(int staLoss, int sailorLoss) {
  HeadImage->SetSprite("Sprite/UI/BattleAtlas/titlelose");
  picture_->SetSprite("Sprite/UI/Ending/lost");
  WinInfo->SetActive(false);
  LossInfo->SetActive(true);
  txt_LossInfo->SetText(Format(Losshint, staLoss, sailorLoss));
  ShowShips();
}

void BattleEndingPanel::ShowMats(const Mats& Matinfos) {
  int shown = 0;
  for (auto& [id, count] : Matinfos) {
    if (id == GameConfig::GoldId)
      txt_Gold->SetText(Format("x{0}", count));
    else if (id == GameConfig::BattleReputationId)
      txt_BattleRep->SetText(Format("x{0}", count));
    else if (shown < MaxMatCap)
      ShowMat(shown++, id, count);
  }
  ShowPlunder();
}

void BattleEndingPanel::ShowMat(int index, const std::string& matType, int count) {
  Object* slot = MatsFather->Find("Material" + ToText(index));
  slot->SetActive(true);
  slot->Find<Image>("Icon")->SetSprite(Icons::Material + matType);
  slot->Find<Text>("NumData")->SetText(Format("x{0}", count));
}

void BattleEndingPanel::ShowPlunder() {
  if (Global::battleMain->IsTaskBattle()) return;
  bool may = MyFleetData().CheckPlunder();
  btn_Plunder->SetInteractable(may);
  btn_Plunder->object()->Find("Once")->SetActive(may);
  txt_TripleHint->SetText(may ? TripleHint : WaitePlunderHint);
}

void BattleEndingPanel::ShowShips() {
  int index = 0;
  for (auto& ship : MyFleetData().ShipFlags)
    if (index < ShipCap) ShowShip(*ship, index++);
  if (index > ShipsInTwoRows) picture_->object()->Parent()->element()->SetHeight(190);
}

void BattleEndingPanel::ShowShip(const ShipData& shipData, int Index) {
  Object* slot = ShipsFather->Find("Ship" + ToText(Index));
  auto ChangeSliderBar = [slot](const char* bar, int cur, int most) {
    float share = most > 0 ? static_cast<float>(cur) / static_cast<float>(most) : 0;
    slot->Find<Element>(bar)->SetWidth(share * maxSliderWidth);
  };
  slot->SetActive(true);
  slot->Find<Text>("IDData")->SetText(ToText(Index + 1));
  slot->Find<Image>("ShipIcon")->SetSprite(Icons::Ship + shipData.ShipCfg.Str("logoid"));
  ChangeSliderBar("SeamanBar", shipData.CurSailorNum, shipData.SailorAmount);
  ChangeSliderBar("DurableBar", shipData.CurSta, shipData.Sta);
  slot->Find("SinkIcon")->SetActive(shipData.CurSta == 0 || shipData.CurSailorNum == 0);
}

void BattleEndingPanel::OnConfirm() {
  Kill();
  ConfirmCallback();
}

void BattleEndingPanel::OnPlunder() {
  UIManager::MessageBoxChoice(PlunderHint, PlunderCb);
}
