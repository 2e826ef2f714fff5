#include "ui/port/college/KeldTechItemWidget.h"

#include "config/KeldConfig.h"
#include "core/views/StagioUtils.h"
#include "engine/base/Number.h"
#include "game/port/KeldTechTools.h"
#include "game/state/KeldGameUtils.h"

namespace KeldSea {

static const MadeFrom<KeldTechItemWidget> madeTechItem{KeldTechItemWidget::ResPath};

KeldTechItemWidget* KeldTechItemWidget::CreatMe(Object* parent) {
  return StagioUtils::CreateObjBinding<KeldTechItemWidget>(ResPath, parent);
}

void KeldTechItemWidget::SetData(Node node) {
  NodeData = std::move(node);
  Show();
}

void KeldTechItemWidget::Show() {
  txt_Name->SetText(NodeData->GetName());
  txt_Info->SetText(NodeData->GetText());
  img_Icon->SetSprite(IconPath + NodeData->GetEffec());
  go_Lock->SetActive(!NodeData->IsEnable());
  go_Learned->SetActive(NodeData->IsEnable());
  txt_Step->SetText(NodeData->IsEnable() ? "下一级" : "激活");
  ShowPrice_();
  ShowState_();
}

void KeldTechItemWidget::ShowPrice_() {
  if (!NodeData->CanLevelUp()) {
    for (Text* text : {&*txt_Coin, &*txt_Study, &*txt_Level}) text->SetText(KeldStrConfig::NullStr);
    return;
  }
  auto price = KeldTechTools::GetNodeLvUpMats(*NodeData);
  txt_Coin->SetText(KeldGameUtils::GetSimpleNumStr(price.Get(KeldConfig::GoldID)));
  txt_Study->SetText(KeldGameUtils::GetSimpleNumStr(price.Get(KeldConfig::TechDotId)));
  txt_Level->SetText(ToText(NodeData->GetGovLv()) + "级");
}

void KeldTechItemWidget::ShowState_() {
  if (KeldTechTools::CheckTechLock(*NodeData))
    txt_State->SetText(KeldGameUtils::GetColorStr("未解锁", "FF0000"));
  else if (!NodeData->CanLevelUp())
    txt_State->SetText("已满级");
  else
    txt_State->SetText(KeldGameUtils::GetColorStr(NodeData->IsEnable() ? "可升级" : "可激活", "00FF00"));
  const bool isReady = KeldTechTools::CheckNodeLvUpCondition(*NodeData);
  go_RedDot->SetActive(isReady);
  go_Ready->SetActive(isReady);
  go_Far->SetActive(!isReady);
}

}  // namespace KeldSea
