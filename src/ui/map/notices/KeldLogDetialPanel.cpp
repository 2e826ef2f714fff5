#include "ui/map/notices/KeldLogDetialPanel.h"

#include "game/task/KeldGameLogsData.h"

namespace KeldSea {

static const MadeFrom<KeldLogDetialPanel> madeKeldLogDetialPanel{"Prefab/KeldSeaMod/UI/Common/DairyBoard"};

void KeldLogDetialPanel::Init() {
  SetSortingOrder(UIOrderLayer::UpWindow);
  btn_Ok->SetClick({this, &KeldLogDetialPanel::OnOKClick_});
}

void KeldLogDetialPanel::SetData(const Shared<KeldLogData>& entry) {
  LogData = entry;
  txt_Intro->SetText(entry->GetIntroInfo());
  txt_Detail->SetText(entry->GetDetailInfo());
}

void KeldLogDetialPanel::OnOKClick_() {
  OKCb();
  Kill();
}

}  // namespace KeldSea
