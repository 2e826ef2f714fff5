#include "game/port/BuildingIconWidget.h"

#include "config/KeldConfig.h"
#include "core/views/StagioUtils.h"
#include "engine/draw/Picture.h"
#include "game/faction/KeldFactionTools.h"
#include "ui/framework/widgets/RedDot.h"

namespace KeldSea {

static const MadeFrom<BuildingIconWidget> madeBuildingIconWidget{BuildingIconWidget::Res,
                                                                 {"Normal", "Build"}};

BuildingIconWidget* BuildingIconWidget::CreatMe(Object* parent, const std::string& iconName) {
  auto* widget = StagioUtils::CreateObjBinding<BuildingIconWidget>(Res, parent);
  widget->icon = iconName;
  if (auto* row = KeldConfig::KXBuildingCfg.Find(iconName.substr(0, 7)))
    widget->txt_Name->SetText(row->Str("name"));
  widget->SetNormal();
  return widget;
}

void BuildingIconWidget::Show_(const std::string& name) {
  ResetColor();
  spr_Icon->Find<Picture>("")->SetSprite(IconPath + name);
}

void BuildingIconWidget::SetBlink() {
  auto* animator = object()->Get<Animator>();
  animator->Play("Build");
  ActionOnAnimEnd(animator, "Build", {this, &BuildingIconWidget::BlinkEnd_});
}

void BuildingIconWidget::SetRedDot(BoolSimpleCallback check) {
  RedDot = RedDotControl::CreatMe(GetRedDotPos(), std::move(check), false);
}

void BuildingIconWidget::RefreshRedDot() {
  if (RedDot) RedDot->RefreshShow();
}

void BuildingIconWidget::ShowNationSprite(const std::string& nation) {
  spr_Nation->Find<Picture>("")->SetSprite(NationRestPath + KeldFactionTools::GetFactoinIcon(nation));
  spr_Nation->SetActive(true);
}

}  // namespace KeldSea
