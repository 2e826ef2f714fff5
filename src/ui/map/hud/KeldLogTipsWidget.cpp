#include "ui/map/hud/KeldLogTipsWidget.h"

#include "core/views/StagioUtils.h"
#include "game/task/KeldGameLogsData.h"

namespace KeldSea {

static const MadeFrom<KeldLogTipsWidget> madeKeldLogTipsWidget{KeldLogTipsWidget::ResPath};

KeldLogTipsWidget* KeldLogTipsWidget::CreatMe(Object* parent) {
  return StagioUtils::CreateObjBinding<KeldLogTipsWidget>(ResPath, parent);
}

void KeldLogTipsWidget::Init() {
  btn_->OnClick({this, [this] { ClickCb(LogData); }});
}

void KeldLogTipsWidget::SetData(const Shared<KeldLogData>& logData) {
  LogData = logData;
  Show();
}

void KeldLogTipsWidget::Show() {
  txt_Info->SetText(LogData->GetIntroInfo());
}

}  // namespace KeldSea
