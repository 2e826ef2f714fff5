#include "game/sea/scene/KeldIslandViewObj.h"

#include "config/KeldConfig.h"
#include "core/values/LongExtend.h"
#include "core/views/StagioUtils.h"
#include "game/port/BuildingBuildSFX.h"
#include "game/port/PortBesiegedSFX.h"
#include "game/sea/KeldIslandData.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPortData.h"
#include "game/state/KeldWorldData.h"

namespace KeldSea {

static constexpr const char* PortRes = "Prefab/Environment/Ports/Port";
static constexpr float EffectScale = 0.25f;
static const MadeFrom<KeldPortViewObj> madePort{PortRes, {"Found"}};

// --- The port's marker

void KeldPortViewObj::Init(const Shared<KeldPortData>& port) {
  data = port;
  isPort = data->CheckBuildComplete();
  Place_(data->Pos, data->Name, data->CheckVisited());
}

void KeldPortViewObj::UpdateSprite() {
  SetSprite(KeldGameUtils::GetPortIcon(data->PortId));
}

void KeldPortViewObj::UpdateShow() {
  if (bool built = data->CheckBuildComplete(); built != isPort) {
    isPort = built;
    UpdateSprite();
  }
  const bool besieged = data->WarState == PortWarState::Besieged && data->BesiegeData,
             building = !besieged && data->CheckVillageIsBuilding();
  if (!besieged && BesiegedSFX) BesiegedSFX->KillSelf();
  if (!building && BuildSFX) BuildSFX->KillSelf();
  Object* place = object()->Find("Anim");
  if (besieged) {
    if (!BesiegedSFX) (BesiegedSFX = PortBesiegedSFX::CreatMe(place))->SetScale(EffectScale);
    BesiegedSFX->RefreshInfo("围城中",
                             std::to_string(data->BesiegeData->GetRemainDays()) + KeldStrConfig::Day,
                             data->BesiegeData->GetProcess());
  } else if (building) {
    if (!BuildSFX) (BuildSFX = BuildingBuildSFX::CreatMe(place))->SetScale(EffectScale);
    BuildSFX->RefreshInfo("建设中", LongExtend::ToHMS(data->GetBuildDay()), data->GetBuildProgress());
  }
}

// --- The island

KeldIslandViewObj* KeldIslandViewObj::CreateMe(const Shared<KeldIslandData>& island, Object* parent,
                                               const std::string& terrainId, const std::string& look) {
  auto* view = StagioUtils::CreateObjBinding<KeldIslandViewObj>(
      ResPath + (look.empty() ? island->IslandID : look), parent);
  view->myData = island;
  view->TerreinId = terrainId;
  view->SetPos(island->Pos);
  view->InitPort_(parent);
  view->InitLand_(KeldConfig::KXTerrainCfg[terrainId].Str("landforms"));
  if (view->PortObj) view->PortObj->UpdateSprite();
  return view;
}

void KeldIslandViewObj::InitPort_(Object* parent) {
  Object* place = myData->Port.empty() ? nullptr : object()->FindOptional("body/PortPos");
  auto port = place ? KeldWorldData::me->GetPortData(myData->Port) : nullptr;
  if (!port) return;
  Vector2 pos = place->Pos(), exit = object()->Find("body/DeparturePos")->Pos(),
          dir = object()->Find("body/AABB/DirPos")->Pos();
  port->UpdatePortPos(pos.x, pos.y);
  port->UpdateExitPos(exit.x, exit.y);
  port->UpdateDirPos(dir.x, dir.y);
  PortObj = StagioUtils::CreateObjBinding<KeldPortViewObj>(PortRes, parent);
  PortObj->Init(port);
}

}  // namespace KeldSea
