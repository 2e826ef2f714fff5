#include "firstmode/frame/SmallWidgets.h"

#include "config/GameConfig.h"
#include "engine/draw/Picture.h"
#include "firstmode/records/WorldData.h"
#include "firstmode/world/GameUtils.h"

static const MadeFrom<ExitWidget> madeExitWidget{ExitWidget::ResPath};
static const MadeFrom<MaterialWidget> madeMaterialWidget{MaterialWidget::ResPath};
static const MadeFrom<LvUpHintWidget> madeLvUpHintWidget{LvUpHintWidget::ResPath};
static const MadeFrom<HighLightWidget> madeHighLightWidget{HighLightWidget::ResPath};
static const MadeFrom<DynamicButton> madeDynamicButton{DynamicButton::ResPath};
static const MadeFrom<DynamicIndoorTitle> madeDynamicIndoorTitle{DynamicIndoorTitle::ResPath};

ExitWidget* ExitWidget::CreatMe(Object* father, SimpleCallback onExit) {
  auto* widget = CreateAtSpot<ExitWidget>(father);
  widget->OnExit = std::move(onExit);
  widget->button_->SetClick({widget, &ExitWidget::OnExitClick});
  return widget;
}

void ExitWidget::OnExitClick() {
  OnExit();
  KillSelf();
}

std::string MaterialWidget::NeedText(const std::string& matId, int needCount) {
  const int owned = MyFleetData().MatesBag.Get(matId);
  const char* colour = owned < needCount ? GameConfig::NegativeCol : GameConfig::PositiveCol;
  return GameUtils::GetColorStr(ToText(needCount), colour) + "/" +
         (owned > 999 ? Format("{0}k", owned / 1000) : ToText(owned));
}

void MaterialWidget::Show(const std::string& matId, int needCount) {
  img_Icon->SetSprite(MaterialsPath + matId);
  txt_Name->SetText(GameConfig::MateCfg[matId].Str("name"));
  txt_Info->SetText(NeedText(matId, needCount));
}

void LvUpHintWidget::SetOrder(int order) {
  object()->Find<Picture>("")->SetOrder(order);
}

DynamicButton* DynamicButton::CreateMe(const std::string& btnText, Vector2 pos, Object* UIRoot) {
  auto* button = CreateAtSpot<DynamicButton>(UIRoot);
  button->text_->SetText(btnText);
  button->SetPos(pos);
  return button;
}

DynamicIndoorTitle* DynamicIndoorTitle::CreateMe(const std::string& TitleText, Object* UIRoot) {
  auto* title = CreateAtSpot<DynamicIndoorTitle>(UIRoot->Find("IndoorTitlePos"));
  title->text_->SetText(TitleText);
  return title;
}
