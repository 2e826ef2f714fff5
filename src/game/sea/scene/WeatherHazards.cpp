#include "game/sea/scene/WeatherHazards.h"

#include "core/tLog.h"
#include "core/values/Utils.h"
#include "core/views/LightingWidget.h"
#include "core/views/SfxManager.h"
#include "engine/contact/Collider.h"
#include "engine/scene/Animator.h"
#include "engine/scene/Time.h"
#include "game/sea/scene/KeldExploreShipViewObj.h"
#include "game/sea/scene/KeldSeaFleet.h"

namespace KeldSea {

static const std::string WeatherHazardsRes = "Prefab/KeldSeaMod/Environment/KeldWeather/WeatherView/";
static const std::string TornadoRes = WeatherHazardsRes + "Tornado",
                         LightingRes = WeatherHazardsRes + "SFX_Lighting";
static const MadeFrom<WeatherView_Tornado> madeTornado{TornadoRes, {"Born", "Dead"}};
static const MadeFrom<WeatherView_Lighting> madeLighting{LightingRes, {"ZuseLighting"}};
static constexpr float LossRate = 0.05f, ChipScale = 2.5f;

// --- A danger on the map

void WeatherViewObjBase::Kill() {
  KillSelf();
  KillCb(this);
}

void WeatherViewObjBase::OnTriggerEnter(Collider& collision) {
  tLog::Log("碰到了我:" + collision.object()->Name());
  if (collision.object()->Tag() == "MyShip") OnTriggerFleet();
}

WeatherView_Tornado* WeatherView_Tornado::CreatMe(Object* parent, Vector2 pos) {
  auto* view = StagioUtils::CreateObjBinding<WeatherView_Tornado>(TornadoRes, parent);
  view->SetPos(pos);
  return view;
}

void WeatherView_Tornado::ViewUpdate() {
  if (IsDead) return;
  lifeTimer += Time::Step;
  if (lifeTimer > LifeTime) Kill();
}

void WeatherView_Tornado::Kill() {
  if (std::exchange(IsDead, true)) return;
  auto* anim = object()->GetBelow<Animator>();
  ActionOnAnimEnd(anim, "Dead", {this, [this] { WeatherViewObjBase::Kill(); }});
  anim->Play("Dead");
}

WeatherView_Lighting* WeatherView_Lighting::CreatMe(Object* parent, Vector2 pos) {
  auto* view = StagioUtils::CreateObjBinding<WeatherView_Lighting>(LightingRes, parent);
  view->SetPos(pos);
  view->ActionOnAnimEnd(view->object()->GetBelow<Animator>(), "ZuseLighting",
                        {view, &WeatherView_Lighting::KillSelf});
  return view;
}

// --- Who sends them

WeatherViewMgrbase::WeatherViewMgrbase(const Rect& range, Shared<KeldSeaFleet> fleet, Object* parent)
    : RangeRect(range), Fleet(std::move(fleet)), Parent(parent) {}

Vector2 WeatherViewMgrbase::PlaceNearFleet_(float nearest, float farthest) const {
  return Utils::SetPosInRect(Utils::GetRandomPosCircle(Fleet->GetPos(), nearest, farthest), RangeRect);
}

void WeatherViewMgrbase::Splinter_() const {
  SfxManager::PlaySFX("WoodChip", Fleet->fleetView->GetBody(), true)->SetScale(ChipScale);
}

void WeatherTornadoMgr::ViewUpdate() {
  if (static_cast<int>(TornadoLs.size()) < TCount) {
    auto* tornado = WeatherView_Tornado::CreatMe(Parent.Get(), PlaceNearFleet_(2, 5));
    tornado->TriggerCb = {this, &WeatherTornadoMgr::OnTornadoTrigger_};
    tornado->KillCb = {this, &WeatherTornadoMgr::OnTornadoKill_};
    TornadoLs.push_back(tornado);
    TCount = Utils::RandomRange(1, 4);
  }
  for (auto& tornado : std::vector(TornadoLs)) tornado->ViewUpdate();
}

void WeatherTornadoMgr::OnTornadoTrigger_(WeatherViewObjBase* view) {
  Fleet->FleetLossSta(LossRate);
  tLog::Log("碰到了小龙卷风");
  view->Kill();
  Splinter_();
}

void WeatherTornadoMgr::OnTornadoKill_(WeatherViewObjBase* view) {
  std::erase_if(TornadoLs, [view](auto& tornado) { return !tornado || tornado.Get() == view; });
}

void WeatherTornadoMgr::Kill() {
  for (auto& tornado : std::vector(TornadoLs))
    if (tornado) tornado->Kill();
}

void WeatherLightingMgr::ViewUpdate() {
  Timer -= Time::Step;
  if (Timer > 0) return;
  Strike_();
  Timer = Random::Game().Range(2.0f, 4.0f);
}

void WeatherLightingMgr::Strike_() {
  if (LightingWidget::Me) LightingWidget::Me->PlayLighting();
  WeatherView_Lighting::CreatMe(Parent.Get(), PlaceNearFleet_(0, 4))->TriggerCb = {
      this, &WeatherLightingMgr::OnTornadoTrigger_};
}

void WeatherLightingMgr::OnTornadoTrigger_(WeatherViewObjBase*) {
  Fleet->FleetLossSailor(LossRate);
  tLog::Log("碰到了闪电");
  Splinter_();
}

}  // namespace KeldSea
