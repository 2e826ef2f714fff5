/*
 * Builds one place on the fame officer's table, and the small reward items within it. Init keeps
 * the task and the callback, then shows either the task or an empty place. A press on the place or
 * on its accept button ends in OnClick, which passes the task's id on and changes nothing itself.
 */
#include "ui/task/fame/ForceTasItemWidget.h"

#include "config/IconPaths.h"
#include "config/KeldConfig.h"
#include "core/views/StagioUtils.h"
#include "game/state/KeldGameUtils.h"
#include "game/task/KeldPlayerAchieveData.h"
#include "ui/task/fame/FameTaskLook.h"

namespace KeldSea {

static const MadeFrom<ForceTasRewardItem> madeOfferReward{ForceTasRewardItem::ResPath};
static const MadeFrom<ForceTasItemWidget> madeOffer{ForceTasItemWidget::ResPath};

ForceTasRewardItem* ForceTasRewardItem::CreatMe(Object* parent, const std::string& matId, int amount) {
  auto* item = StagioUtils::CreateObjBinding<ForceTasRewardItem>(ResPath, parent);
  item->img_Icon->SetSprite(Icons::Mates + KeldConfig::KXMatesCfg[matId].Str("icon"));
  item->txt_Num->SetText(KeldGameUtils::GetSimpleNumStr(amount));
  return item;
}

ForceTasItemWidget* ForceTasItemWidget::CreatMe(Object* parent) {
  return StagioUtils::CreateObjBinding<ForceTasItemWidget>(ResPath, parent);
}

void ForceTasItemWidget::Init(Shared<KeldChildAchData> task, SimpleCallback_String clickCb) {
  ChildAchData = std::move(task);
  ClickCb = std::move(clickCb);
  // A null task is allowed: the table fills up its missing offers that way. A finished task leaves
  // an empty place as well.
  if (ChildAchData && !ChildAchData->CheckDone())
    ShowInfo();
  else
    ShowEmpty();
}

// An odd sibling index, such as 1, takes the anchor; an even one keeps the prefab's sketch.
void ForceTasItemWidget::ShowEmpty() {
  go_Empty->SetActive(true);
  // Not one stamp twice
  if (object()->SiblingIndex() % 2) img_Sketch->SetSprite("Sprite/UI/Sketch/at-anchor");
  go_Info->SetActive(false);
  btn_Main->SetInteractable(false);
}

void ForceTasItemWidget::ShowInfo() {
  FameTaskLook look(*ChildAchData);
  img_Icon->SetSprite(look.Icon);
  txt_Info->SetText(ChildAchData->GetInfo());
  txt_Progress->SetText(look.ColoredProgress);
  for (auto& [mat, amount] : look.Rewards) ForceTasRewardItem::CreatMe(ts_Rewards.Get(), mat, amount);
  btn_Main->SetClick({this, &ForceTasItemWidget::OnClick});
  btn_Accept->SetClick({this, &ForceTasItemWidget::OnClick});
}

void ForceTasItemWidget::OnClick() {
  // Bound only in ShowInfo, where ChildAchData is known to be set.
  ClickCb(ChildAchData->Id);
}

}  // namespace KeldSea
