#include "ui/sailor/MeetEncounterDialog.h"

#include "core/views/StagioUtils.h"
#include "game/fleet/KeldPubStoreMgr.h"
#include "game/state/KeldGameUtils.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/framework/talks/KeldNpcChat.h"
#include "ui/framework/talks/KeldTalkChoice_One.h"
#include "ui/sailor/KeldDrawRewardBtn.h"
#include "ui/sailor/KeldGetRoleInfoPanel.h"
#include "ui/sailor/StoreGoodsItem.h"

namespace KeldSea {

static const MadeFrom<GetEncounterWidget> madeGetEncounterWidget{GetEncounterWidget::ResPath};

GetEncounterWidget* GetEncounterWidget::CreatMe(Object* parent) {
  return StagioUtils::CreateObjBinding<GetEncounterWidget>(ResPath, parent);
}

void GetEncounterWidget::ShowSailor(const GachaSailorData& result) {
  KeldDrawRewardBtn::CreatMe(frag_.Get(), result);
}

void GetEncounterWidget::ShowGoods(const Shared<KeldPubGoodData>& good) {
  auto* item = StoreGoodsItem::CreatMe(goods_.Get());
  item->SetData(good);
  item->ShowInfo();
}

MeetEncounterDialog* MeetEncounterDialog::CreatMe(Object*) {
  return Object::Make("MeetEncounterDialog")->Add<MeetEncounterDialog>();
}

void MeetEncounterDialog::InitMeetSailor(const GachaSailorData& result) {
  SailorData = result;
  NpcChat = KeldUIManager::CreatNpcChat(MeetSailorTalk, {}, {this, &MeetEncounterDialog::CheckShowFlash});
}

void MeetEncounterDialog::CheckShowFlash() {
  auto* card = SailorData.UltraMax && NpcChat ? KeldUIManager::CreatePanel<KeldGetRoleInfoPanel>() : nullptr;
  if (!card) return ShowMeetSailor();
  NpcChat->object()->SetActive(false);
  card->InitGetRole(SailorData.ID);
  card->SetCallback({this, &MeetEncounterDialog::ShowMeetSailor});
}

void MeetEncounterDialog::ShowMeetSailor() {
  KeldGameUtils::GetPoolReward(SailorData);
  if (!NpcChat) return Kill();  // nobody looks
  NpcChat->object()->SetActive(true);
  ShowGift_(&MeetEncounterDialog::Kill)->ShowSailor(SailorData);
}

void MeetEncounterDialog::InitMeetGoods(const Shared<KeldPubGoodData>& good) {
  GoodData = good;
  NpcChat = KeldUIManager::CreatNpcChat(MeetGoodsTalk, {}, {this, &MeetEncounterDialog::ShowMeetGoods});
}

void MeetEncounterDialog::ShowMeetGoods() {
  if (!NpcChat) return GetGoods();
  ShowGift_(&MeetEncounterDialog::GetGoods)->ShowGoods(GoodData);
}

GetEncounterWidget* MeetEncounterDialog::ShowGift_(void (MeetEncounterDialog::*take)()) {
  auto* gift = GetEncounterWidget::CreatMe(NpcChat->GetWidgetSpot());
  KeldTalkChoice_One::CreateMe(gift->GetWidgetSpot(), {this, take}, "领取", true);
  return gift;
}

void MeetEncounterDialog::GetGoods() {
  KeldGameUtils::GetMat(GoodData->Mid, GoodData->Count, true);
  Kill();
}

void MeetEncounterDialog::Kill() {
  if (NpcChat) NpcChat->Kill();
  KillSelf();
}

}  // namespace KeldSea
