#include "ui/port/college/TechLvUpPanel.h"

#include "config/KeldConfig.h"
#include "engine/base/Number.h"
#include "game/port/KeldTechTools.h"
#include "ui/framework/widgets/KeldCostItem.h"
#include "ui/port/college/KeldTechItemWidget.h"

namespace KeldSea {

static const MadeFrom<TechLvUpPanel> madeLevelUp{"Prefab/KeldSeaMod/UI/Port/College/StudyUPGrade"};

void TechLvUpPanel::Init() {
  SetSortingOrder(UIOrderLayer::UnderTop);
  btn_Cancel->SetClick({this, &TechLvUpPanel::OnCancel});
  btn_Study->SetClick({this, &TechLvUpPanel::OnStudy});
  btn_Study->SetSingle(true);
}

void TechLvUpPanel::SetData(Shared<KeldTechNodeData> node) {
  NodeData = std::move(node);
  ShowInfo();
}

void TechLvUpPanel::ShowInfo() {
  txt_Name->SetText(NodeData->GetName());
  txt_Info->SetText(NodeData->GetText());
  img_Icon->SetSprite(KeldTechItemWidget::IconPath + NodeData->GetEffec());
  btn_Study->SetInteractable(KeldTechTools::CheckNodeLvUpCondition(*NodeData));
  ShowNextLv(NodeData->IsEnable() && NodeData->CanLevelUp());
  if (!NodeData->CanLevelUp())
    ShowMax();
  else if (KeldTechTools::CheckTechLock(*NodeData))
    ShowLock();
  else
    ShowNormal();
}

void TechLvUpPanel::ShowMax() {
  ShowOffer_("已研究", "已完成研究", "已完成此研究项,亲自感受科技带来的便利吧");
}

void TechLvUpPanel::ShowLock() {
  int level = NodeData->GetGovLv();
  ShowOffer_("科研", "尚未解锁",
             Format("总督府{0}级解锁", KeldStrConfig::NumCharacterDic.Get(level, ToText(level))));
}

void TechLvUpPanel::ShowNormal() {
  ShowOffer_("科研", "科研消耗", "");
  CreatCost(KeldTechTools::GetNodeLvUpMats(*NodeData));
}

// A condition stands where the price would.
void TechLvUpPanel::ShowOffer_(const char* label, const char* title, const std::string& condition) {
  btn_Study->SetLabel(label);
  txt_CostTitle->SetText(title);
  txt_Condition->SetText(condition);
  MatsFather->SetActive(condition.empty());
}

void TechLvUpPanel::ShowNextLv(bool shown) {
  go_Next->SetActive(shown);
  if (shown) txt_Next->SetText(KeldTechTools::GetNextLvCfg(*NodeData).Str("text"));
}

void TechLvUpPanel::CreatCost(const Dic<std::string, int>& costs) {
  for (auto& item : std::exchange(CostItems, {})) item->KillSelf();
  for (auto& [mat, amount] : costs) {
    CostItems.emplace_back(KeldCostItem::CreatMe(MatsFather.Get(), mat, amount));
    CostItems.back()->ShowEnough();
  }
}

void TechLvUpPanel::OnStudy() {
  KeldTechTools::LvUpTechNode(*NodeData);
  ShowInfo();
}

void TechLvUpPanel::Kill(SimpleCallback cb) {
  KeldPanelBase::Kill(std::move(cb));
  ExitCb();
}

}  // namespace KeldSea
