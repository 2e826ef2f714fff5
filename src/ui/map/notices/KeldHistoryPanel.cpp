#include "ui/map/notices/KeldHistoryPanel.h"

#include "config/Table.h"

namespace KeldSea {

static const MadeFrom<KeldHistoryPanel> madeKeldHistoryPanel{
    "Prefab/KeldSeaMod/UI/Common/HistoricalEventPanel"};

void KeldHistoryPanel::Init() {
  SetSortingOrder(UIOrderLayer::UpWindow);
  btn_Main->SetClick({this, &KeldHistoryPanel::OnMainClick_});
}

void KeldHistoryPanel::SetData(const KeldHistoryData& history) {
  txt_Title->SetText(history.Cfg->Str("title"));
  txt_Start->SetText(history.Cfg->Str("text1"));
  txt_End->SetText(history.Cfg->Str("text2"));
  img_Main->SetSprite("Sprite/KeldSea/UI/Icon/Icon_historyevent/" + history.Cfg->Str("picture"));
  ShowStep_(0);
}

void KeldHistoryPanel::ShowStep_(int step) {
  Step = step;
  go_Area2->SetActive(step >= 1);
  go_Area3->SetActive(step >= 2);
  txt_Btn->SetText(step < 2 ? "继续" : "确定");
}

void KeldHistoryPanel::OnMainClick_() {
  if (Step < 2) return ShowStep_(Step + 1);
  Kill();
  QuitCb();
}

}  // namespace KeldSea
