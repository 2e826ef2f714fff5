#include "ui/task/fame/KeldForceOutputWidget.h"

#include "game/state/KeldSeaDate.h"
#include "ui/framework/talks/KeldTalkChoice_One.h"
#include "ui/port/ForceOutput.h"

namespace KeldSea {

static const MadeFrom<KeldForceOutputWidget> madeOutputReport{KeldForceOutputWidget::ResPath};

KeldForceOutputWidget* KeldForceOutputWidget::CreatMe(Object* parent) {
  return StagioUtils::CreateObjBinding<KeldForceOutputWidget>(ResPath, parent);
}

void KeldForceOutputWidget::Init() {
  KeldTalkChoice_One::CreateMe(choiceSpot_.Get(), {this, &KeldForceOutputWidget::OnCloseClick}, "离开");
  RefreshInfo_();
  KeldSeaDate::Me->RegisterRefreshCb({this, &KeldForceOutputWidget::RefreshInfo_});
}

void KeldForceOutputWidget::OnDestroyed() {
  if (KeldSeaDate::Me) KeldSeaDate::Me->UnRegisterRefreshCb({this, &KeldForceOutputWidget::RefreshInfo_});
}

void KeldForceOutputWidget::RefreshInfo_() {
  static constexpr std::array Names{"Coin", "wood", "stone", "cooper", "iron"};
  auto outputs = ForceOutput::All();
  for (size_t i = 0; i < outputs.size(); ++i) {
    Object* row = rows_->Find(Names[i])->Find("BG");
    row->Find<Text>("perday")->SetText(outputs[i].Yield);
    row->Find<Text>("num")->SetText(outputs[i].Sources);
    row->Find<Text>("Slide/Num")->SetText(outputs[i].Stored);
    row->Find<Image>("Slide/Slider")->SetFill(outputs[i].Fill);
  }
}

void KeldForceOutputWidget::OnCloseClick() {
  CloseCb();
  KillSelf();
}

}  // namespace KeldSea
