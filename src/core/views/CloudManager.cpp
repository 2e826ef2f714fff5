#include "core/views/CloudManager.h"

#include <algorithm>

#include "core/tLog.h"
#include "core/values/Utils.h"
#include "core/views/StagioUtils.h"
#include "engine/contact/Collider.h"
#include "engine/draw/Camera.h"
#include "engine/draw/Picture.h"
#include "engine/scene/Animator.h"

namespace {
const std::vector<std::string> ResPath{"Prefab/Environment/Weather/CloudB",
                                       "Prefab/Environment/Weather/CloudA"};
constexpr float cOffset = 0.5f, Speed = 0.0015f;
}  // namespace

CloudManager::CloudManager(Object* parent) : RootObj(Object::Make("Clouds", parent)) {}

void CloudManager::GenarateClouds(Vector2 Pos) {
  Make_(Pos - CloudRectSize / 2, CutToInt(CloudRectSize.y / CloudSize),
        CutToInt(CloudRectSize.x / CloudSize));
}

void CloudManager::GenarateClouds(const Rect& CloudRect, float cloudSize) {
  tLog::Log(ToText(CloudRect.height) + "--" + ToText(CloudRect.width));
  Make_({CloudRect.x, CloudRect.y}, CutToInt(CloudRect.height / cloudSize),
        CutToInt(CloudRect.width / cloudSize));
}

void CloudManager::Make_(Vector2 corner, int rows, int columns) {
  int count = Random::Decor().Range(2, MaxCloudCount);
  for (int cell : Utils::GetRandomFromList(count, rows * columns, Random::Decor())) {
    Vector2 point =
        corner + Vector2{static_cast<float>(cell % columns), static_cast<float>(cell / columns)} * CloudSize;
    CloudWeight* cloud = CloudWeight::CreateMe(point, {-1, 0}, Speed);
    cloud->object()->SetParent(RootObj.Get());
    cloud->master = this;
    if (onlyShadows_) cloud->ShowOnlyShadow(onLand_);
    CloudList.push_back(cloud);
  }
}

void CloudManager::ShowOnlyShadows(bool onLand) {
  onlyShadows_ = true, onLand_ = onLand;
  for (auto& cloud : CloudList) cloud->ShowOnlyShadow(onLand);
}

CloudManager::~CloudManager() {
  for (auto& cloud : CloudList) cloud->master = nullptr;
}

void CloudManager::KillCloud(CloudWeight* obj) {
  std::erase_if(CloudList, [obj](auto& cloud) { return cloud == obj; });
  obj->KillSelf();
}

void CloudManager::Kill() {
  for (auto& cloud : CloudList) cloud->KillSelf();
  CloudList.clear();
  RootObj->Destroy();
}

CloudWeight* CloudWeight::CreateMe(Vector2 pos, Vector2 dir, float sp2) {
  Random& chance = Random::Decor();
  auto* cloud = StagioUtils::CreateObjBinding<CloudWeight>(ResPath[chance.Range(0, 2)]);
  float x = chance.Range(-cOffset, cOffset), y = chance.Range(-cOffset, cOffset);
  cloud->SetPos(pos + Vector2{x, y});
  cloud->Direction = dir;
  cloud->speed = sp2;
  return cloud;
}

void CloudWeight::ShowOnlyShadow(bool onLand) {
  constexpr float Shore = 3.3f;  // beyond it a shadow would fall on the sky
  for (Picture* part : object()->GetAllBelow<Picture>()) {
    if (part->DrawingLayer() == "Cloud" || (onLand && GetPos().y > Shore))
      part->SetEnabled(false);
    else if (onLand)
      part->SetDrawingLayer("IslandLayer"), part->SetOrder(0);
  }
}

void CloudWeight::Start() {
  for (Picture* part : object()->GetAllBelow<Picture>())
    if (part->DrawingLayer() == "Cloud") white_.push_back(part);
  if (WouldHide_()) ShowOnlyShadow();
  Anim = object()->GetBelow<Animator>();
  Anim->Play("idle");
  ActionOnAnimEnd(Anim.Get(), "idle", {this, &CloudWeight::KillByMaster}, true);
}

// Coasts and piers on its way, or the ship where it forms.
bool CloudWeight::WouldHide_() const {
  constexpr float Across = 3, Up = 2.5f, Way = 3, Step = 1;
  const Vector2 ship = Camera::Main()->object()->Pos() - GetPos();
  if (std::fabs(ship.x) < Across + 0.5f && std::fabs(ship.y) < Up) return true;
  for (float x = -Across - Way; x <= Across; x += Step)
    for (float y = -Up; y <= Up; y += Step)
      if (Contacts::At(GetPos() + Vector2{x, y}, {"Terrain"})) return true;
  return false;
}

void CloudWeight::LateUpdate() {
  constexpr float Near = 1.3f, Far = 2.6f;
  for (Picture* part : white_) {
    const float apart = Distance(part->object()->Pos(), Camera::Main()->object()->Pos());
    part->SetAlpha(std::clamp((apart - Near) / (Far - Near), 0.0f, 1.0f));
  }
}

void CloudWeight::KillByMaster() {
  if (master)
    master->KillCloud(this);
  else
    KillSelf();
}
