#include "ui/port/ForceGatherWidget.h"

#include "config/KeldConfig.h"
#include "core/views/StagioUtils.h"
#include "engine/base/Number.h"
#include "game/state/KeldForceData.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldSeaDate.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/framework/widgets/RedDot.h"

namespace KeldSea {

static const MadeFrom<ForceGatherWidget> madeForceGatherWidget{ForceGatherWidget::Res};

ForceGatherWidget* ForceGatherWidget::CreatMe(Object* parent) {
  return StagioUtils::CreateObjBinding<ForceGatherWidget>(Res, parent);
}

void ForceGatherWidget::Init() {
  btn_Exit->SetClick({this, &ForceGatherWidget::OnExit});
  btn_Get->SetClick({this, &ForceGatherWidget::OnGetAll});
  dot_ = RedDotControl::CreatMe(btn_Get->object()->Find("RedDotPos"),
                                {this, &ForceGatherWidget::CheckRedDotShow}, true);
  KeldSeaDate::Me->RegisterRefreshCb_Real({this, &ForceGatherWidget::RefreshShow});
  RefreshShow();
}

void ForceGatherWidget::OnDestroyed() {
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
  auto& force = *KeldForceData::Me;
  auto show = [this](const char* name, const char* yieldText, const char* countText, int daily, int count,
                     float stored, int most) {
    Object* row = object()->Find(std::string("root/Rows/") + name);
    row->Find<Text>("yield")->SetText(Format(yieldText, KeldGameUtils::GetSimpleNumStr(daily)));
    row->Find<Text>("count")->SetText(Format(countText, count));
    row->Find<Text>("num")->SetText(KeldGameUtils::GetSimpleNumStr(static_cast<int>(stored)) + "/" +
                                    KeldGameUtils::GetSimpleNumStr(most));
    row->Find<Image>("bar/fill")->SetFill(most > 0 ? stored / static_cast<float>(most) : 0);
  };
  constexpr const char *tax = "税收：<color=#FFA52F>{0}</color>/5分钟",
                       *mine = "产量：<color=#FFA52F>{0}</color>/5分钟";
  txt_Ports->SetText(
      Format("{0}/{1}", KeldForceTools::GetMyNationPort(), KeldForceTools::GetMaxNationPort()));
  show("Gold", tax, "税收港：{0}", force.GetGoldDaily(), force.TaxBuilding, force.GoldStorage.Value,
       force.GoldMax);
  show("Wood", mine, "矿场数：{0}", force.GetWoodDaily(), force.WoodBuilding, force.WoodStorage.Value,
       force.WoodMax);
  show("Stone", mine, "矿场数：{0}", force.GetSliverDaily(), force.SliverBuilding, force.SliverStorage.Value,
       force.SliverMax);
  show("Copper", mine, "矿场数：{0}", force.GetCopperDaily(), force.CopperBuilding, force.CopperStorage.Value,
       force.CopperMax);
  show("Iron", mine, "矿场数：{0}", force.GetIronDaily(), force.IronBuilding, force.IronStorage.Value,
       force.IronMax);
}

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
  if (all == 0 && KeldForceTools::CheckHaskFullMats()) KeldUIManager::CreatKeldDialog(FullTalk);
}

}  // namespace KeldSea
