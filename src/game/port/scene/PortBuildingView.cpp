#include "game/port/scene/PortBuildingView.h"

#include <algorithm>

#include "config/IconPaths.h"
#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "core/views/StagioUtils.h"
#include "engine/base/Number.h"
#include "engine/draw/Picture.h"
#include "engine/scene/Tween.h"
#include "game/port/BuildingDataBase.h"

namespace KeldSea {

static const MadeFrom<PortBuildingView> madePortBuildingView{
    std::string(PortBuildingView::ResPath) + "kxb_001", {"Normal", "Work", "Repair", "Build"}};
static const MadeFrom<PortMineView> madeMine{std::string(PortMineView::ResPath) + KeldConfig::Mine_Wood,
                                             {"Work", "Repair"}};

PortBuildingView* PortBuildingView::CreatMe(Object* parent, const BuildingDataBase& record,
                                            const std::string& land) {
  auto* view = StagioUtils::CreateObjBinding<PortBuildingView>(
      ResPath + KeldConfig::KXBuildingCfg[record.ID].Str("res"), parent);
  view->Open_(record.ID, land);
  return view;
}

PortBuildingView* PortBuildingView::CreatMe(Object* parent, const std::string& name) {
  return StagioUtils::CreateObjBinding<PortBuildingView>(ResPath + name, parent);
}

// Templates show everything in the first land's manner.
static void DressLike(Object* root, const std::string& land) {
  static const std::string first = "Sprite/Port/Building/fre/";
  std::string folder = Icons::Building;
  std::transform(land.begin(), land.end(), std::back_inserter(folder),
                 [](char c) { return static_cast<char>(std::tolower(c)); });
  for (Picture* picture : root->GetAllBelow<Picture>())
    if (const Sprite* sprite = picture->GetSprite(); sprite && sprite->path.starts_with(first))
      picture->SetSprite(folder + "/" + sprite->path.substr(first.size()));
}

void PortBuildingView::Open_(const std::string& iconName, const std::string& land) {
  Anim = object()->Get<Animator>();
  DressLike(object(), land);
  if (!GetIconpot()) return;
  Icon = BuildingIconWidget::CreatMe(GetIconpot(), iconName);
}

void PortBuildingView::SetLevel(int level) {
  for (Object* part : object()->Find("body")->Children())
    if (part->Name().starts_with("Lv")) part->SetActive(ParseInt(part->Name().substr(2)) <= level);
}

void PortBuildingView::Touched() {
  Object* body = GetBodyPot();
  body->SetLocalScale({1.06f, 0.94f});
  Tween::Scale(body, 1, 0.25f).RealTime();
}

// The player knows the ore by the rubble; on meadows and in snow it lies under what the land is made of.
PortMineView* PortMineView::CreatMineView(Object* parent, const std::string& mineType,
                                          const std::string& land) {
  tLog::Log(mineType, "mineType");
  auto* view = StagioUtils::CreateObjBinding<PortMineView>(ResPath + mineType, parent);
  view->Open_("kxb_011_" + mineType, land);
  if (land == KeldConfig::Terr_FRE || land == KeldConfig::Terr_ICE) {
    view->object()->Find<Picture>("kc_xinzeng/kc_qianjingshitou")->SetSprite(FrontStonePath + land);
    view->object()->Find<Picture>("kc_xinzeng/kc_suoyoushitou")->SetSprite(BackStonePath + land);
  }
  return view;
}

}  // namespace KeldSea
