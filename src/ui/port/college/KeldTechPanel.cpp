#include "ui/port/college/KeldTechPanel.h"

#include <algorithm>

#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "game/port/KeldTechTools.h"
#include "game/state/KeldGameUtils.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/port/college/KeldTechItemWidget.h"
#include "ui/port/college/TechLvUpPanel.h"

namespace KeldSea {

static const MadeFrom<KeldTechPanel> madeTree{"Prefab/KeldSeaMod/UI/Port/College/StudyPanel"};
static constexpr Color NormalCol{1, 1, 1, 1}, SelectCol{74 / 255.0f, 172 / 255.0f, 247 / 255.0f, 1};

void KeldTechPanel::Init() {
  SetSortingOrder(UIOrderLayer::UnderWindor);
  btn_Sail->SetClick({this, &KeldTechPanel::SailClick});
  btn_Trade->SetClick({this, &KeldTechPanel::TradeClick});
  btn_Battle->SetClick({this, &KeldTechPanel::BattleClick});
  btn_Exit->SetClick({this, &KeldTechPanel::OnExit});
  Show();
}

void KeldTechPanel::Show() {
  ShowBtns();
  CreatNodeInfos();
  txt_Points->SetText(KeldGameUtils::GetSimpleNumStr(KeldGameUtils::GetMatCount(KeldConfig::TechDotId)));
}

void KeldTechPanel::RefreshShow(bool showItems) {
  if (!showItems) return;
  for (auto& item : TechItems) item->Show();
}

void KeldTechPanel::ShowBtns() {
  for (auto [label, tree] : {std::pair{&*txt_Sail, "0"}, {&*txt_Trade, "1"}, {&*txt_Battle, "2"}}) {
    label->SetColor(CurTech == tree ? SelectCol : NormalCol);
    label->object()->Find("Chosen")->SetActive(CurTech == tree);
    label->object()->Find("Dot")->SetActive(KeldTechTools::CheckTreeLvUp(tree));
  }
}

int KeldTechPanel::GetNodeOrder(const KeldTechNodeData& node) {
  return node.GetGovLv() + (node.IsEnable() ? 0 : 100);
}

void KeldTechPanel::CreatNodeInfos() {
  for (auto& item : std::exchange(TechItems, {})) item->KillSelf();
  std::vector<Node> nodes;
  for (auto& [effect, node] : *KeldTechTools::GetTechDic(CurTech)) nodes.push_back(node);
  std::stable_sort(nodes.begin(), nodes.end(), SorttNode);
  for (const Node& node : nodes) {
    auto* item = KeldTechItemWidget::CreatMe(TechNodeFather.Get());
    item->SetData(node);
    item->ClickCb = {this, &KeldTechPanel::OnNodeClick};
    TechItems.emplace_back(item);
  }
}

void KeldTechPanel::ChooseBranch_(const char* tree, const char* note) {
  tLog::Log(note);
  if (CurTech == tree) return;
  CurTech = tree;
  Show();
  list_->SetPlace(0);
}

void KeldTechPanel::OnNodeClick(const Node& node) {
  auto* panel = KeldUIManager::CreatePanel<TechLvUpPanel>();
  if (!panel) return;
  panel->SetData(node);
  panel->ExitCb = {this, &KeldTechPanel::Show};
}

void KeldTechPanel::OnExit() {
  Kill();
  ExitCb();
}

}  // namespace KeldSea
