#include "firstmode/frame/HeadPanel.h"

#include "core/tLog.h"
#include "firstmode/records/WorldData.h"

static const MadeFrom<HeadPanel> madeHeadPanel{"Prefab/UI/Panel/HeadUI"};

void HeadPanel::Init(Object* parent) {
  Instance = this;
  object()->SetParent(parent, false);
  SetSortingOrder(50);
  btn_Info->SetClick({this, &HeadPanel::OnInfoClick});
  Show();
}

void HeadPanel::Show() {
  ShowDate(Global::GameWorldData->WorldDate.ToString());
  ShowPos(Global::GameWorldData->GetCurMapGridIdx());
  ShowGolds(MyFleetData().Gold);
}

void HeadPanel::SetWidgetActive(bool isActive) {
  for (auto* spot : {&up_, &down_, &left_, &right_}) (*spot)->SetActive(isActive);
}

void HeadPanel::OnInfoClick() {
  tLog::Log("主角头像");
  OnProtaClick();
}
