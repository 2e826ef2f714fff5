#include "ui/port/PortBuildingLvUpDialog.h"

#include "config/KeldConfig.h"
#include "core/values/LongExtend.h"
#include "core/views/StagioUtils.h"
#include "engine/base/Number.h"
#include "engine/ui/Graphic.h"
#include "game/fleet/KeldEquipTools.h"
#include "game/fleet/KeldShipDataTools.h"
#include "game/port/BuildingDataBase.h"
#include "game/port/KeldBuildingCalculator.h"
#include "game/state/KeldForceData.h"
#include "game/state/KeldGameUtils.h"
#include "ui/framework/KeldStrUtils.h"
#include "ui/framework/talks/KeldTalkChoice_Two.h"
#include "ui/framework/widgets/KeldCostItem.h"

namespace KeldSea {

static const MadeFrom<BuildingUpWidget> madeBuildingUpWidget{BuildingUpWidget::CommandRes},
    madeShipyard{BuildingUpWidget::ShipyardRes};

static const Row& LevelRow(const std::string& id, int lv) {
  return KeldConfig::KXBuildingInfoCfg[id][ToText(lv)];
}

// Red while it is not met.
static std::string NeedText(const std::string& need, const std::string& id, int lv) {
  return KeldBuildingCalculator::CheckBuildingLevelUp(id, lv) ? need
                                                              : KeldGameUtils::GetColorStr(need, "FF0000");
}

// --- What the next level brings

BuildingUpWidget* BuildingUpWidget::CreatMe(Object* parent, const Shared<BuildingDataBase>& data) {
  bool isCommand = data->ID == PortBuildingCfg::BuildingCommand;
  auto* widget =
      StagioUtils::CreateObjBinding<BuildingUpWidget>(isCommand ? CommandRes : ShipyardRes, parent);
  isCommand ? widget->ShowCommand_(data->Lv) : widget->ShowShipyard_(data->Lv);
  widget->ShowCosts_(data->ID, data->Lv + 1);
  widget->choice_ = KeldTalkChoice_Two::CreateMe(
      widget->object()->Find("root/ChoicePos"), {widget, &BuildingUpWidget::OnCancelClick},
      {widget, &BuildingUpWidget::OnCheckoutClick}, "取消", "确认", false);
  return widget;
}

Object* BuildingUpWidget::GetConfirmBtnPos() const {
  return choice_->GetRightBtnPos();
}

void BuildingUpWidget::OnCancelClick() {
  CancelCb();
  KillSelf();
}

void BuildingUpWidget::ShowRow_(const char* name, const std::string& now, const std::string& next) {
  Object* row = object()->Find(std::string("root/Rows/") + name);
  row->Find<Text>("now")->SetText(now);
  row->Find<Text>("next")->SetText(next);
  row->Find("arrow")->SetActive(now != next);
  row->Find("next")->SetActive(now != next);
}

void BuildingUpWidget::ShowCommand_(int lv) {
  const std::string id = PortBuildingCfg::BuildingCommand;
  const Row &now = LevelRow(id, lv), &next = LevelRow(id, lv + 1);
  ShowRow_("Level", ToText(lv), ToText(lv + 1));
  for (auto [name, column] : {std::pair{"Tax", "taxstorage"},
                              {"Mine", "minestorage"},
                              {"Bag", "minebag"},
                              {"Explore", "efleet"},
                              {"War", "wfleet"},
                              {"Trade", "tfleet"}})
    ShowRow_(name, KeldGameUtils::GetSimpleNumStr(now.Int(column)),
             KeldGameUtils::GetSimpleNumStr(next.Int(column)));
  object()
      ->Find<Text>("root/Need")
      ->SetText(NeedText(Format("军衔到达{0}", KeldStrUtils::GetCommandLvRequestStr(lv + 1)), id, lv + 1));
}

void BuildingUpWidget::ShowShipyard_(int lv) {
  const std::string id = PortBuildingCfg::BuildingShipyard;
  const Row &now = LevelRow(id, lv), &next = LevelRow(id, lv + 1);
  ShowRow_("Level", ToText(lv), ToText(lv + 1));
  ShowRow_("Lines", now.Str("func"), next.Int("func") > now.Int("func") ? next.Str("func") : now.Str("func"));
  std::string need = Format("需要总督府{0}级", next.Str("clv"));
  object()->Find<Text>("root/Need")->SetText(NeedText(need, id, lv + 1));
  std::vector<std::string> names;
  for (auto& ship : KeldShipDataTools::GetNewShips(lv + 1))
    names.push_back(KeldConfig::KXShipCfg[ship].Str("name"));
  for (auto& equip : KeldEquipTools::GetNewEquips(lv + 1))
    names.push_back(KeldConfig::EquipCfg[equip].Str("e_name"));
  constexpr size_t Places = 8;
  object()->Find("root/New")->SetActive(!names.empty());
  if (names.size() > Places) object()->Find<Text>("root/New")->SetText("能造不少");
  for (size_t i = 0; i < Places; ++i) {
    auto* text = object()->Find<Text>(Format("root/Unlock/UnlockItem{0}", i));
    text->object()->SetActive(i < names.size());
    if (i < names.size()) text->SetText(names[i]);
  }
}

void BuildingUpWidget::ShowCosts_(const std::string& id, int lv) {
  object()->Find<Text>("root/Time")->SetText(LongExtend::ToHM_CN(LevelRow(id, lv).Int("time") * 60LL));
  for (auto& [mat, count] : KeldBuildingCalculator::GetBuildMatsCost(id, lv))
    KeldCostItem::CreatMe(object()->Find("root/Costs"), mat, -count)->ShowEnough();
}

// --- The conversation

struct LvUpTalks {
  const char *open, *locked, *lack, *started, *underWay, *done, *highest;
};
static LvUpTalks TalksOf(const std::string& id) {
  if (id == PortBuildingCfg::BuildingShipyard)
    return {"fnchat54", "fnchat58", "fnchat52", "fnchat55", "fnchat56", "fnchat57", "fnchat164"};
  return {"fnchat104", "fnchat180", "fnchat108", "fnchat105", "fnchat106", "fnchat107", "fnchat168"};
}

PortBuildingLvUpDialog* PortBuildingLvUpDialog::CreatMe(Object* parent, const Shared<BuildingDataBase>& data,
                                                        SimpleCallback exitcb) {
  auto* dialog = Make_<PortBuildingLvUpDialog>("PortBuildingLvUpDialog", parent, std::move(exitcb));
  dialog->BuildingData = data;
  dialog->ShowTalk();
  return dialog;
}

void PortBuildingLvUpDialog::ShowTalk() {
  LvUpTalks talks = TalksOf(BuildingData->ID);
  if (BuildingData->CheckIsBuilding() && BuildingData->CheckBuildComplete())
    return Say_(talks.done, {this, &PortBuildingLvUpDialog::CompleteLevelUp});
  if (BuildingData->CheckIsBuilding()) return SayAndQuit_(talks.underWay);
  if (BuildingData->Lv >= KeldBuildingCalculator::GetBuildingLevelMax(BuildingData->ID))
    return SayAndQuit_(talks.highest);
  Say_(talks.open, {this, &PortBuildingLvUpDialog::ShowLevelUpWidget});
}

void PortBuildingLvUpDialog::ShowLevelUpWidget() {
  const std::string& id = BuildingData->ID;
  if (!Spot_() || (id != PortBuildingCfg::BuildingCommand && id != PortBuildingCfg::BuildingShipyard))
    return Quit();
  LvUpWidget = BuildingUpWidget::CreatMe(Spot_(), BuildingData);
  LvUpWidget->CancelCb = {this, &PortBuildingLvUpDialog::Quit};
  LvUpWidget->ConfrimCb = {this, &PortBuildingLvUpDialog::BuildBuilding};
}

void PortBuildingLvUpDialog::Refuse_(const char* talk) {
  LvUpWidget->object()->SetActive(false);
  Say_(talk, {this, [this] { LvUpWidget->object()->SetActive(true); }});
}

void PortBuildingLvUpDialog::BuildBuilding() {
  LvUpTalks talks = TalksOf(BuildingData->ID);
  int next = BuildingData->Lv + 1;
  if (!KeldBuildingCalculator::CheckBuildingLevelUp(BuildingData->ID, next)) return Refuse_(talks.locked);
  if (!KeldGameUtils::CheckMats(KeldBuildingCalculator::GetBuildMatsCost(BuildingData->ID, next)))
    return Refuse_(talks.lack);
  SetLevelUp();
  LvUpWidget->KillSelf();
  Say_(KeldGameUtils::GetKXNpcTalk(talks.started)
           .GetMessageFormat({LongExtend::ToHM_CN(BuildingData->BuildTime)}),
       {this, &PortBuildingLvUpDialog::BuildUpCallback});
}

// Paid as it begins, so that nothing is built for free when the game ends during the talk.
void PortBuildingLvUpDialog::SetLevelUp() {
  int next = BuildingData->Lv + 1;
  KeldGameUtils::UseMats(KeldBuildingCalculator::GetBuildMatsCost(BuildingData->ID, next), true);
  BuildingData->SetBuild(LevelRow(BuildingData->ID, next).Int("time"));
  KeldForceTools::RefreshKeldForceData();
}

void PortBuildingLvUpDialog::BuildUpCallback() {
  Quit();
  BuildCb();
}

void PortBuildingLvUpDialog::CompleteLevelUp() {
  CompleteCb();
  Quit();
}

}  // namespace KeldSea
