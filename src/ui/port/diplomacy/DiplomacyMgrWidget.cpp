#include "ui/port/diplomacy/DiplomacyMgrWidget.h"

#include <cmath>

#include "config/KeldConfig.h"
#include "game/faction/FactionBase.h"
#include "game/faction/FactionManager.h"
#include "game/faction/KeldFactionTools.h"
#include "game/state/KeldForceData.h"
#include "game/state/KeldGameUtils.h"
#include "ui/framework/KeldStrUtils.h"
#include "ui/framework/talks/KeldTalkChoice_One.h"
#include "ui/port/FactionIcon.h"
#include "ui/port/diplomacy/DiplomacyDialog.h"

namespace KeldSea {

static const MadeFrom<DiplomacyMgrWidget> madeNations{DiplomacyMgrWidget::ResPath};
static const char* const RulesHint =
    "*四国势力友好度低于{0}会进入战争状态,战争状态不可外交\n"
    "*四国势力友好度低于{1}时,如果势力间不进行攻击行为,每月友好度提升{2}点,防守我方港口不会视为攻击行为";

// --- One nation

void DiplomacyInfoItem::SetData(const std::string& factionId) {
  FactionId = factionId;
  Show();
}

void DiplomacyInfoItem::SetHandle(DiplomacyDialog* dialog) {
  if (FactionId == KeldForceData::Me->Nation) return object()->Remove(btn_Main.Get());
  btn_Main->SetClick({dialog, &DiplomacyDialog::FactionDiplomacy, FactionId});
}

void DiplomacyInfoItem::Show() {
  auto faction = FactionManager::me->WorldNpcFactions.Get(FactionId);  // none for the player
  bool grows = faction && FactionId != KeldConfig::NationMid;          // the free cities go to no war
  txt_Name->SetText(KeldStrUtils::GetNationName(FactionId));
  img_Icon->SetSprite(FactionIcon::PathOf(FactionId));
  txt_Relation->SetText(grows     ? KeldStrUtils::GetAIFactionFriendNumStrPro(FactionId)
                        : faction ? KeldStrUtils::GetFactionFriendNumStr(FactionId)
                                  : KeldStrConfig::NullStr);
  txt_Develop->SetText(grows ? ToText(static_cast<int>(std::floor(faction->DevelopLv)))
                             : KeldStrConfig::NullStr);
  txt_Ports->SetText(
      ToText(faction ? static_cast<int>(faction->OwnPorts.size()) : KeldForceTools::GetMyNationPort()) +
      "个");
  txt_Value->SetText(KeldGameUtils::GetSimpleNumStr(KeldFactionTools::GetFactionValue(FactionId)));
}

// --- The list

DiplomacyMgrWidget* DiplomacyMgrWidget::CreatMe(Object* parent) {
  return StagioUtils::CreateObjBinding<DiplomacyMgrWidget>(ResPath, parent);
}

void DiplomacyMgrWidget::Init() {
  for (Object* entry : ItemsFather->Children()) entry->SetActive(false);
  AddItem_(KeldForceData::Me->Nation);
  for (auto& [id, faction] : FactionManager::me->WorldNpcFactions)
    if (faction->CanDiplomacy()) AddItem_(id);
  KeldTalkChoice_One::CreateMe(choiceSpot_.Get(), {this, &DiplomacyMgrWidget::OnClose}, "确认", true);
  txt_Hint->SetText(Format(RulesHint, -50, 0, 8));
}

void DiplomacyMgrWidget::AddItem_(const std::string& factionId) {
  Object* entry = ItemsFather->Find(factionId);
  entry->SetActive(true);
  entry->MoveToLast();
  Items.emplace_back(entry->Add<DiplomacyInfoItem>());
  Items.back()->SetData(factionId);
}

void DiplomacyMgrWidget::SetHandle(DiplomacyDialog* dialog) {
  Handle = dialog;
  for (auto& item : Items) item->SetHandle(dialog);
}

void DiplomacyMgrWidget::RefreshShow() {
  for (auto& item : Items) item->Show();
}

void DiplomacyMgrWidget::OnClose() {
  Handle->Kill();
}

}  // namespace KeldSea
