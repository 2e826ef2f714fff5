#include "ui/task/KeldAchieveWidget.h"

#include "core/views/StagioUtils.h"
#include "game/task/KeldPlayerAchieveData.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/task/KeldFameTaskPanel.h"

namespace KeldSea {

static const MadeFrom<KeldAchieveWidget> madeKeldAchieveWidget{KeldAchieveWidget::ResPath,
                                                               {"AchieveBtn_Up", "AchieveBtn_Down"}};

KeldAchieveWidget* KeldAchieveWidget::CreatMe(Object* parent, SimpleCallback begin, SimpleCallback exit) {
  auto* button = StagioUtils::CreateObjBinding<KeldAchieveWidget>(ResPath, parent);
  button->BeginCallback = std::move(begin);
  button->ExitCallback = std::move(exit);
  return button;
}

bool KeldAchieveWidget::HasNews_() const {
  return KeldPlayerAchieveData::me->CurTaskState != KeldTaskState::Read;
}

TaskPanel* KeldAchieveWidget::OpenPanel_() {
  auto* panel = KeldUIManager::CreatePanel<KeldFameTaskPanel>();
  if (!panel) return nullptr;
  panel->ExitCb = {this, &KeldAchieveWidget::OnExit};
  KeldPlayerAchieveData::me->ChangeCurTaskState(KeldTaskState::Read);
  return panel;
}

}  // namespace KeldSea
