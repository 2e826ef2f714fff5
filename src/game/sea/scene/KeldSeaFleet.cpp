#include "game/sea/scene/KeldSeaFleet.h"

#include <algorithm>

#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "core/values/Utils.h"
#include "core/views/SfxText.h"
#include "core/views/ShipWake.h"
#include "core/views/SmoothMove.h"
#include "engine/base/Number.h"
#include "engine/scene/Time.h"
#include "game/fleet/ExploreFleetData.h"
#include "game/fleet/KeldShipData.h"
#include "game/sea/KeldIslandData.h"
#include "game/sea/KeldMapData.h"
#include "game/sea/scene/KeldExploreShipViewObj.h"
#include "game/sea/scene/KeldSeaMain.h"
#include "game/sea/scene/SeaBattleDialog.h"
#include "game/sea/scene/SeaFleetBuff.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPlayerGameData.h"
#include "game/state/KeldWorldData.h"
#include "ui/map/hud/KeldSeaUI.h"

namespace KeldSea {

static ExploreFleetData& Record() {
  return *KeldPlayerGameData::Me->FleetData;
}

void KeldSeaFleet::Open(Vector2 pos) {
  auto flagship = Record().GetFlagShipData();
  if (!flagship) throw ParseError("The fleet has no flagship");
  const Row& ship = *flagship->ShipCfg;
  fleetView = ShipViewObj::CreateMe<KeldExploreShipViewObj>(ship.Str("resid"), ship.Str("bodysize"),
                                                            KeldMapData::MapRect, ShipFaction::MyShip);
  fleetView->StopMoving();
  ShipWake::CreateMe(fleetView->object());
  fleetView->object()->Add<SmoothMove>();
  fleetView->OnEnterPort = {this, &KeldSeaFleet::OnEnterPort};
  SetNavigation();
  SetPos(pos.x, pos.y);
  fleetView->ChangeDirection(Utils::GetAnim8DirTag(Record().ShipViewDir));
}

// --- Sailing

// Counts up while the way is closed, and opens it.
static void Wait(bool& open, float& timer, float lag) {
  if (open || (timer += Time::Step) <= lag) return;
  open = true;
  timer = 0;
}

void KeldSeaFleet::MovingUpdate() {
  fleetView->MovingUpdate();
  UpdatePos();
  Wait(CanEnterPort, EnterPortTimer, EnterPortLag);
  Wait(CanLeaveSea, LeaveSeaTimer, LeaveSeaLag);
  FindPorts_();
  if (CanLeaveSea && !KeldSeaMain::me->TimerPause) LeaveSeaJudge_();
}

void KeldSeaFleet::UpdatePos() {
  KeldPlayerGameData::Me->SetPos(GetPos());
  Record().SetShipDir(fleetView->CurDir);
}

Vector2 KeldSeaFleet::GetPos() const {
  return fleetView->GetPos();
}
void KeldSeaFleet::SetPos(float x, float y) {
  fleetView->SetPos(x, y);
}

// --- Where it is bound

void KeldSeaFleet::SetNavigation() {
  static constexpr float Beyond =
      10000;  // a target in another sea: so far away that only its direction shows
  auto target = Record().NavigationData;
  if (!target) return;
  const std::string& here = KeldWorldData::me->CurSeaId;
  if (target->MapID == here) return fleetView->SetNavigation(target->Pos.x, target->Pos.y);
  GridPos away = KeldGameUtils::GetMapCoordDis(here, target->MapID);
  fleetView->SetNavigation(static_cast<float>(away.x) * Beyond, static_cast<float>(away.y) * Beyond);
}

void KeldSeaFleet::CancelNavigation() {
  auto target = Record().NavigationData;
  if (!target) return;
  if (auto sea = KeldWorldData::me->WorldMapDic.Get(target->MapID)) sea->SetNavMark(nullptr);
  fleetView->CancelNavigation();
  Record().CancelNavigation();
  KeldSeaMain::me->seaUI->ShowNavInfo();
}

// --- Pirates

void KeldSeaFleet::Chase() {
  ++follower;
  KeldSeaMain::me->seaUI->ShowWarning();
}

void KeldSeaFleet::UnChase() {
  if (follower-- == 1) KeldSeaMain::me->seaUI->HideWarning();
}

void KeldSeaFleet::MeetPairte(const Shared<KeldNpcFleetData>& pirate) {
  if (SeaBattleDialog::me) return tLog::LogRed("海盗同时只能触发一次");
  if (KeldSeaMain::me->PutOff({this, &KeldSeaFleet::MeetPairte, pirate})) return;
  SeaBattleDialog::CreatMe(pirate);
}

// --- Losses

static constexpr Vector2 OverSails{0, 0.75f};

static int Share(int most, float rate) {
  return std::max(1, RoundToInt(static_cast<float>(most) * rate));
}

void KeldSeaFleet::FleetLossSta(float rate) {
  int loss = Share(Record().GetEdtAmount().Max, rate);
  Record().LossSta(loss);
  SfxText::ShowLoss(fleetView->GetBody(), GetPos() + OverSails, 0, SfxTextType::Red, loss);
}

void KeldSeaFleet::FleetLossSailor(float rate) {
  int loss = Share(Record().GetSailorAmount().Max, rate);
  Record().LossSailor(loss);
  SfxText::ShowLoss(fleetView->GetBody(), GetPos() + OverSails, 1, SfxTextType::Yellow, loss);
}

// --- Spells

bool KeldSeaFleet::RemoveFleetBuff(const Shared<SeaFleetBuffBase>& buff) {
  auto found = std::find(FleetBuffs.begin(), FleetBuffs.end(), buff);
  if (found == FleetBuffs.end()) return false;
  FleetBuffs.erase(found);
  return true;
}

void KeldSeaFleet::BuffEffect() {
  for (auto& buff : std::vector(FleetBuffs)) buff->BuffEffect(*this);
}

}  // namespace KeldSea
