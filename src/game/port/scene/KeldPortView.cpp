#include "game/port/scene/KeldPortView.h"

#include <algorithm>
#include <utility>

#include "config/IconPaths.h"
#include "config/KeldConfig.h"
#include "core/ControlMgr.h"
#include "core/GameMain.h"
#include "core/Global.h"
#include "core/views/StagioUtils.h"
#include "engine/base/Log.h"
#include "engine/base/Number.h"
#include "engine/draw/Picture.h"
#include "engine/scene/Resources.h"
#include "engine/service/Settings.h"
#include "engine/ui/Canvas.h"
#include "game/fleet/ExploreFleetData.h"
#include "game/fleet/KeldShipData.h"
#include "game/port/PortMapCfg.h"
#include "game/port/scene/LastEvening.h"
#include "game/state/KeldPlayerGameData.h"
#include "game/state/KeldPortData.h"

namespace KeldSea {

static const MadeFrom<KeldPortView> madeKeldPortView{std::string(KeldPortView::PortResPath) + "MyPortBase"};

std::string KeldPortView::PlanOf(const std::string& model, const std::string& portId) {
  if (Resources::HasTemplate(model + "_" + portId)) return model + "_" + portId;
  int plans = 1;
  while (Resources::HasTemplate(model + "_" + ToText(plans + 1))) ++plans;
  // Neighbouring seas take turns, too.
  const GridPos sea = KeldConfig::MapPosDic.Get(KeldConfig::KXPortCfg[portId].Str("map"));
  int turn = (ParseInt(portId) + 2 * (sea.x + sea.y)) % plans;
  return turn ? model + "_" + ToText(turn + 1) : model;
}

KeldPortView* KeldPortView::CreatMe(const Shared<KeldPortData>& portData) {
  std::string model = portData->IsMainPort()
                          ? "MyPortBase"
                          : "BuildSeaport_" + KeldConfig::KXPortCfg[portData->PortId].Str("terrain");
  auto* view = StagioUtils::CreateObjBinding<KeldPortView>(PlanOf(PortResPath + model, portData->PortId));
  view->Init_(portData);
  return view;
}

void KeldPortView::Init_(const Shared<KeldPortData>& portData) {
  PortData = portData;
  OrignPos = ViewCenter = GetPos();
  Orign = object()->Find("body/Origin");
  RoundNpcPots = object()->Find("body/RoundNpc");
  BuildPortCamera = Camera::Main()->object()->Parent()->GetOrAdd<SeaCamera>();
  BuildPortCamera->CancelFollowing();
  InitMap_();
  SetPortScale();
  InitPots_();
  if (LastEvening::IsTonight(*portData)) object()->Add<LastEvening>();
}

void KeldPortView::InitMap_() {
  if (!Orign) LogFault("原点没有初始化：" + PortData->PortId);
  gridsFather = Object::Make("Grids", Orign.Get());
  MapGridInfo = PortData->BuildMapCfg->GridData;
  gridsFather->SetActive(false);
}

void KeldPortView::InitPots_() {
  for (Object* pot : object()->Find("body/NPCPot")->Children()) {
    if (!pot->Name().starts_with("Pot")) continue;
    BirthPots.push_back(WorldToRelative(pot->Find(BirthPotName)->Pos()));
    CollidePots.push_back(PortMapTools::GetPos(Orign->Pos(), pot->Find(CollidePotName)->Pos()));
  }
}

void KeldPortView::ShowFleet(const Object* model) {
  const Object* berths = model->FindOptional("body/Ships");
  if (!berths) return;
  auto& fleet = *KeldPlayerGameData::Me->FleetData;
  auto ships = fleet.GetShipDatas();
  if (auto flagship = fleet.GetFlagShipData())
    std::stable_partition(ships.begin(), ships.end(), [&](auto& ship) { return ship == flagship; });
  for (size_t i = 0; Object* berth = berths->FindOptional("S" + std::to_string(i + 1)); ++i) {
    Object* ship = berth->Child(0);
    if (!ship) ship = StagioUtils::CreateObj("Prefab/KeldSeaMod/BuildPort/PortView/Ship", berth);
    ship->SetActive(i < ships.size());
    if (i < ships.size())
      ship->Find<Picture>("ship")->SetSprite(Icons::ShipAtSea + ships[i]->ShipCfg->Str("resid") + "/" +
                                             (i % 2 ? "2" : "6"));
  }
}

// --- The camera

Vector2 KeldPortView::Clamp(const Rect& limit, Vector2 pos) {
  return {std::clamp(pos.x, limit.xMin(), limit.xMax()), std::clamp(pos.y, limit.yMin(), limit.yMax())};
}

void KeldPortView::Drag(SeaCamera& camera, const Rect& limit) {
  Vector2 moved = Global::Control->GetDeltaPos();
  if (moved.SqrLength() >= 1e-10f) camera.UpdatePos(Clamp(limit, camera.GetPos() - moved * smoothRat));
}

void KeldPortView::SetPortScale() {
  Camera::Main()->SetSize(Size_());
  bool wide = Global::Main && Global::Main->IsChangeCanvesModel;
  LimitRect =
      PortScale == 1 ? (wide ? LimitRectExpandx1 : LimitRectx1) : (wide ? LimitRectExpandx06 : LimitRectx06);
  LimitRect.x = ViewCenter.x - LimitRect.width / 2;
  LimitRect.y = ViewCenter.y - LimitRect.height / 2;
}

void KeldPortView::ShowPortView() {
  SetPos(OrignPos);
  Camera::Main()->SetSize(Size_());
}

// Each zoom keeps its own height. Whoever looks at the town's edge on one side still does, there and back.
float KeldPortView::SwitchPortScale() {
  const float width = LimitRect.width;
  PortScale = PortScale == 1 ? 0.6f : 1;
  Settings::SetFloat(PortScaleKey, PortScale);
  SetPortScale();
  Vector2 camera = BuildPortCamera->GetPos();
  camera.x = ViewCenter.x + (camera.x - ViewCenter.x) * LimitRect.width / width;
  std::swap(camera.y, otherHeight_);
  BuildPortCamera->UpdatePos(LimitMove_(camera));
  return PortScale;
}

}  // namespace KeldSea
