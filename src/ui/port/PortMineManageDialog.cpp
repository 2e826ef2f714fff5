#include "ui/port/PortMineManageDialog.h"

#include "config/IconPaths.h"
#include "config/KeldConfig.h"
#include "core/views/StagioUtils.h"
#include "engine/base/Number.h"
#include "engine/ui/Graphic.h"
#include "game/port/KeldBuildingCalculator.h"
#include "game/port/scene/KeldPortMain.h"
#include "game/state/KeldForceData.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPortData.h"
#include "ui/framework/KeldStrUtils.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/framework/talks/KeldTalkChoice_One.h"

namespace KeldSea {

static const MadeFrom<PortMineManageWidget> madeMine{PortMineManageWidget::Res};

PortMineManageDialog* PortMineManageDialog::CreatMe(Object* parent, const std::string& mineType,
                                                    const std::string& mineClass, SimpleCallback exitcb) {
  auto* dialog = Make_<PortMineManageDialog>("PortMineManageDialog", parent, std::move(exitcb));
  auto bright = [](const std::string& text) {
    return KeldGameUtils::GetColorStr(text, KeldConfig::MineTextCol);
  };
  bool isMine = KeldPortMain::me->portData->Nation == KeldForceData::Me->Nation;
  dialog->npcChat = KeldUIManager::CreatNpcChat(
      KeldGameUtils::GetKXNpcTalk(isMine ? "fnchat29" : "fnchat28")
          .GetMessageFormat({bright(KeldStrUtils::GetMineTypeStr(mineType)),
                             bright(ToText(KeldBuildingCalculator::GetMineProduct(mineClass, mineType))),
                             KeldStrConfig::FiveMin}),
      {dialog, &PortMineManageDialog::Quit});
  return dialog;
}

PortMineManageWidget* PortMineManageWidget::CreatMe(Object* parent, const std::string& mineType,
                                                    const std::string& mineClass) {
  auto* widget = StagioUtils::CreateObjBinding<PortMineManageWidget>(Res, parent);
  Object* root = widget->object()->Find("root");
  bool hasMine = mineType != "null";
  root->Find("Icon")->SetActive(hasMine);
  if (hasMine)
    root->Find<Image>("Icon")->SetSprite(
        Icons::Mates + KeldConfig::KXMatesCfg[KeldConfig::KXMineCfg[mineType].Str("mate")].Str("icon"));
  root->Find<Text>("Type/num")->SetText(KeldStrUtils::GetMineTypeStr(mineType));
  root->Find<Text>("Level/num")->SetText(KeldPortMain::me->portData->PortClass + "级");
  root->Find<Text>("Output/num")
      ->SetText(ToText(Round(KeldBuildingCalculator::GetMineProduct(mineClass, mineType), 2)) + "/5分钟");
  KeldTalkChoice_One::CreateMe(root->Find("ChoiceSpot"), {widget, &PortMineManageWidget::OnCancel}, "确认");
  return widget;
}

void PortMineManageWidget::OnCancel() {
  CancelCallback();
  KillSelf();
}

}  // namespace KeldSea
