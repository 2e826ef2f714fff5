#include "game/landexplore/scene/LandExploreBG.h"

#include <cmath>

#include "config/KeldConfig.h"
#include "engine/base/Number.h"
#include "engine/base/Random.h"
#include "engine/scene/Time.h"
#include "game/landexplore/scene/LandCloudWeight.h"
#include "game/landexplore/scene/LandEventIconWidget.h"
#include "game/state/KeldWorldData.h"

namespace KeldSea {

static const char* const LandscapeRes = "Prefab/KeldSeaMod/UI/LandExplore/ExploreMain/LandExploreAnimObj";
static const MadeFrom<LandExploreBG> landscapeMade{LandscapeRes};

LandExploreBG* LandExploreBG::CreateMe(Object* parent, const std::string& exploreType) {
  auto* me = CreateObjBinding<LandExploreBG>(LandscapeRes, parent);
  me->ShowLand(exploreType);
  return me;
}

void LandExploreBG::Init() {
  BgMoveQueue = {bg1->object(), bg2->object(), bg3->object()};
}

void LandExploreBG::ShowLand(const std::string& exploreType) {
  const KeldWorldData& world = *KeldWorldData::me;
  const Row& terrain = KeldConfig::KXTerrainCfg[KeldConfig::KXMapCfg[world.CurSeaId].Str("terrainid")];
  std::string land = exploreType == KeldConfig::NormalExplore
                         ? KeldConfig::KXPortCfg[world.ExplorePortId].Str("terrain")
                         : terrain.Str("landtrerrain");
  // From each shore the same mountain stands elsewhere.
  int shore = 0;
  TryInt(exploreType == KeldConfig::NormalExplore ? world.ExplorePortId : world.CurSeaId, shore);
  far_->object()->SetLocalPos({static_cast<float>(shore * 137 % 440 - 220), far_->object()->LocalPos().y});
  sea_->SetSprite("Sprite/Environment/Sea_" + terrain.Str("seaterrian"));
  sky_->SetSprite("Sprite/KeldSea/LandExplore/LandExploreSky_" + land);
  for (Image* coast : far_->object()->GetAllBelow<Image>())
    coast->SetSprite("Sprite/KeldSea/LandExplore/LandExploreFar_" + land);
  for (Image* growth : near_->object()->GetAllBelow<Image>())
    growth->SetSprite("Sprite/KeldSea/LandExplore/LandExploreNear_" + land);
  for (auto* slab : {&bg1, &bg2, &bg3})
    (*slab)->SetSprite("Sprite/KeldSea/LandExplore/LandExploreBG_" + land);
}

void LandExploreBG::SetMove(bool isMove) {
  IsMove = isMove;
  for (auto& cloud : CloudList) cloud->SetMove(isMove);
}

void LandExploreBG::SetSpeedRate(float ratio) {
  speedRat = ratio;
  for (auto& cloud : CloudList) cloud->SetSpeedRat(ratio);
}

void LandExploreBG::FixedUpdate() {
  if (!IsMove) return;
  MoveSlabs_(speed * speedRat * Time::Step);
  MoveDistance_(speed * speedRat * Time::Step);
  if (timer <= 0) {
    GenerateCloud();
    timer = Random::Decor().Range(1.0f, 6.0f);
  }
  timer -= Time::Step * speedRat;
}

void LandExploreBG::MoveSlabs_(float way) {
  for (auto& slab : BgMoveQueue) slab->SetPos(slab->Pos() - Vector2{way, 0});
  Ref<Object> first = BgMoveQueue.front();
  if (first->Pos().x >= MoveLineTs->Pos().x) return;
  first->SetPos(first->Pos() + Vector2{ReLineTs->Pos().x - MoveLineTs->Pos().x, 0});
  BgMoveQueue.pop_front();
  BgMoveQueue.push_back(first);
}

// They repeat, and jump back by one picture.
void LandExploreBG::MoveDistance_(float way) {
  auto drift = [way](Object* layer, float unitsAWay, float period) {
    Vector2 at = layer->LocalPos();
    layer->SetLocalPos({std::fmod(at.x - way * unitsAWay, period), at.y});
  };
  drift(far_->object(), 6, far_->Size().x);
  drift(near_->object(), 170, near_->Size().x);
  if (const Sprite* water = sea_->GetSprite())
    drift(sea_->object(), 30, water->width * sea_->object()->LocalScale().x);
}

void LandExploreBG::GenerateCloud() {
  auto* cloud = LandCloudWeight::CreateMe(cloudRoot.Get(), *cloudBornRect, *cloudDieRect, 1);
  cloud->master = this;
  cloud->SetSpeedRat(speedRat);
  CloudList.emplace_back(cloud);
}

void LandExploreBG::KillCloud(LandCloudWeight* cloud) {
  std::erase(CloudList, Ref<LandCloudWeight>(cloud));
  cloud->KillSelf();
}

void LandExploreBG::GenerateEventIcon(const std::string& type, const std::string& eventId,
                                      SimpleCallback endCb) {
  LandEventIconWidget::CreateMe(iconRoot.Get(), eventIconPos->Pos(), iconEndPos->Pos(), type, eventId, speed,
                                std::move(endCb));
}

}  // namespace KeldSea
