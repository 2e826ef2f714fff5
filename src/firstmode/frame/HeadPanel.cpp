#include "firstmode/frame/HeadPanel.h"

#include <algorithm>

#include "core/tLog.h"
#include "core/views/Uncovered.h"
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

// What was gained and paid is told below the beam, or below a board that hangs there and can be read.
void HeadPanel::Update() {
  auto hasBoard = [](const Object* spot) {
    return std::ranges::any_of(spot->Children(), [](const Object* board) { return board->Visible(); });
  };
  const bool isRead = (hasBoard(up_.Get()) || hasBoard(left_.Get())) && IsUncovered(btn_Info->object());
  hints_->SetPos((isRead ? belowBoard_ : belowBeam_)->Pos());
}

void HeadPanel::OnInfoClick() {
  tLog::Log("主角头像");
  OnProtaClick();
}
