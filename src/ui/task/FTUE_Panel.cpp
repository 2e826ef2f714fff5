#include "ui/task/FTUE_Panel.h"

#include "core/views/StagioUtils.h"

namespace KeldSea {

static const MadeFrom<FTUE_Panel> madeFTUEPanel{FTUE_Panel::Res};

FTUE_Panel* FTUE_Panel::CreateMe(int, float delaySec, SimpleCallback cb) {
  auto* panel = StagioUtils::CreateObjBinding<FTUE_Panel>(Res);
  panel->TapCallBack = std::move(cb);
  if (delaySec == 0)
    panel->ShowButton_();
  else
    panel->DelayDo({panel, &FTUE_Panel::ShowButton_}, delaySec);
  return panel;
}

void FTUE_Panel::Init() {
  InfoText->object()->SetActive(false);
  ConfirmBtn->object()->SetActive(false);
}

}  // namespace KeldSea
