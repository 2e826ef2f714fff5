#include "firstmode/port/wharf/WharfIndoor.h"

#include "core/tLog.h"
#include "firstmode/port/wharf/FleetManageDialog.h"
#include "firstmode/port/wharf/SupplyDialog.h"
#include "firstmode/world/GameUtils.h"

static const MadeFrom<WharfIndoor> madeWharfIndoor{WharfIndoor::ResPath};

WharfIndoor* WharfIndoor::CreateMe() {
  auto* room = StagioUtils::CreateObjBinding<WharfIndoor>(ResPath);
  room->btn_Sail->SetClick({room, &WharfIndoor::OnSail});
  room->btn_Guard->SetClick({room, &WharfIndoor::OnGuard});
  room->AddSpeaker_(room->WharfingerT.Get(), "nchat84");
  room->AddSpeaker_(room->GuardT.Get(), "nchat88");
  room->AddSpeaker_(room->FishmanT.Get(), "nchat93");
  room->Open_("码头");
  return room;
}

bool WharfIndoor::CheckFleetTitle() {
  if (!GameUtils::GetDueTitle()) return false;
  QuestDialog::CreateMe(FleetTitleTalk, true, {});
  return true;
}

void WharfIndoor::OnSail() {
  tLog::Log("点击码头管理");
  MakeHeld<SupplyDialog>();
}

void WharfIndoor::OnGuard() {
  tLog::Log("点击士兵");
  MakeHeld<FleetManageDialog>();
}
