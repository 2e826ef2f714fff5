/*
 * Shows what the player's ports have yielded and collects it with one button. Init ties the widget
 * to the refreshes of KeldSeaDate, and OnDestroyed unties it again; between the two, each refresh
 * redraws the dot and the rows. Collecting goes from the stores through TakeAll to GetMats, and
 * then redraws.
 */
#include "ui/port/ForceGatherWidget.h"

#include "config/KeldConfig.h"
#include "core/views/StagioUtils.h"
#include "engine/base/Number.h"
#include "game/state/KeldForceData.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldSeaDate.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/framework/widgets/RedDot.h"
#include "ui/port/ForceOutput.h"

namespace KeldSea {

static const MadeFrom<ForceGatherWidget> madeForceGatherWidget{ForceGatherWidget::Res};

ForceGatherWidget* ForceGatherWidget::CreatMe(Object* parent) {
  return StagioUtils::CreateObjBinding<ForceGatherWidget>(Res, parent);
}

void ForceGatherWidget::Init() {
  btn_Exit->SetClick({this, &ForceGatherWidget::OnExit});
  btn_Get->SetClick({this, &ForceGatherWidget::OnGetAll});
  // Has to be made before the first RefreshShow, which uses dot_ without asking whether it is
  // there.
  dot_ = RedDotControl::CreatMe(btn_Get->object()->Find("RedDotPos"),
                                {this, &ForceGatherWidget::CheckRedDotShow}, true);
  KeldSeaDate::Me->RegisterRefreshCb_Real({this, &ForceGatherWidget::RefreshShow});
  RefreshShow();
}

void ForceGatherWidget::OnDestroyed() {
  // The date object may already be gone when the widget is destroyed. The callback must name the
  // same object and method as in Init, so that the registration can be found.
  if (KeldSeaDate::Me) KeldSeaDate::Me->UnRegisterRefreshCb_Real({this, &ForceGatherWidget::RefreshShow});
}

bool ForceGatherWidget::CheckRedDotShow() {
  return KeldForceData::Me->CheckCollect(0.1f);
}

void ForceGatherWidget::RefreshShow() {
  dot_->RefreshShow();
  ShowOutputs();
}

void ForceGatherWidget::ShowOutputs() {
  txt_Ports->SetText(
      Format("{0}/{1}", KeldForceTools::GetMyNationPort(), KeldForceTools::GetMaxNationPort()));
  // The order must match that of ForceOutput::All, as the two are paired by index. "Stone" is the
  // row for silver.
  static constexpr std::array Names{"Gold", "Wood", "Stone", "Copper", "Iron"};
  auto outputs = ForceOutput::All();
  for (size_t i = 0; i < outputs.size(); ++i) {
    Object* row = object()->Find("root/Rows")->Find(Names[i]);
    row->Find<Text>("yield")->SetText(outputs[i].Yield);
    row->Find<Text>("count")->SetText(outputs[i].Sources);
    row->Find<Text>("num")->SetText(outputs[i].Stored);
    row->Find<Image>("bar/fill")->SetFill(outputs[i].Fill);
  }
}

// The Gain calls change the stores, so this is no mere query: the caller has to hand the result
// on, as OnGetAll and BuildingInfoWidget do with GetMats.
Dic<std::string, int> ForceGatherWidget::TakeAll() {
  auto& force = *KeldForceData::Me;
  return {{KeldConfig::GoldID, force.GainGold()},
          {KeldConfig::WoodId, force.GainWood()},
          {KeldConfig::SilverId, force.GainSliver()},
          {KeldConfig::CopperId, force.GainCopper()},
          {KeldConfig::IronId, force.GainIron()}};
}

void ForceGatherWidget::OnGetAll() {
  auto gained = TakeAll();
  KeldGameUtils::GetMats(gained, true);
  RefreshShow();
  int all = 0;
  for (auto& [id, count] : gained) all += count;
  // Getting nothing has two causes. If some material is full, the dialog tells the player; if the
  // stores were simply empty, nothing is said.
  if (all == 0 && KeldForceTools::CheckHaskFullMats()) KeldUIManager::CreatKeldDialog(FullTalk);
}

}  // namespace KeldSea
