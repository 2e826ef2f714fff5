#include "ui/framework/SeaSceneUIBase.h"

#include "core/tLog.h"

void SeaSceneUIBase::AddDeepth() {
  ++UIDeepth;
  CheckDeepth();
  tLog::Log(UIDeepth, "UIDeepth");
}

void SeaSceneUIBase::ReduceDeepth() {
  if (UIDeepth > 0) --UIDeepth;
  tLog::Log(UIDeepth, "UIDeepth");
  CheckDeepth();
}

void SeaSceneUIBase::CheckDeepth() {
  if (UIDeepth == 0)
    ReturnHomePage();
  else if (UIDeepth > 0)
    ExitHomePage();
}
