// A village: its huts, the cave that leads inland, and its people, some of whom know one thing each.
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "core/views/SeaCamera.h"
#include "core/views/ViewObjBase.h"
#include "engine/base/Shared.h"
#include "game/port/scene/KeldPortNPC.h"

namespace KeldSea {

class BuildingBuildSFX;
class KeldNpcChat;
class KeldPortData;
class KeldVillageView;

class ExploreHoleView : public ViewObjBase {
 public:
  static constexpr const char* Res = "Prefab/KeldSeaMod/BuildPort/VillageBuilding/Hole";
  static ExploreHoleView* CreateMe(Vector2 pos, SimpleCallback cb, Object* parent);
  Object* GetBtn() const { return button.Get(); }

 private:
  Child<Object> button{this, "body/Canvas/Button"};
};

class VillageNpcMgr : public Held {
 public:
  explicit VillageNpcMgr(KeldVillageView* father) : Father(father) {}
  void Init(SimpleCallback_String click);  // once, right after the constructor

  Ref<KeldVillageView> Father;
  std::vector<Shared<KeldPortNPC>> npcLs;
  Ref<Object> npcRoot;
  float TalkBubbleTimer = 0;
  void Update();  // every frame
  void Kill();
  Shared<KeldPortNPC> GetNpc(const std::string& id) const;
};

class KeldVillageView : public ViewObjBase {
 public:
  static constexpr const char* ResPath = "Prefab/KeldSeaMod/BuildPort/PortView/KeldSeaport_{0}_S";
  static KeldVillageView* CreatMe(const Shared<KeldPortData>& portData, SimpleCallback_String npcClick);

  Rect LimitRect{0, 0, 8, 4};
  Vector2 ViewCenter;
  Shared<KeldPortData> PortData;
  Ref<ExploreHoleView> HoleView;
  Shared<VillageNpcMgr> npcMgr;
  Ref<SeaCamera> seaCamera;
  Ref<BuildingBuildSFX> BuildSFX;
  Ref<KeldNpcChat> npcChat;

  void VillageViewUpdate();
  void DragPort();
  Vector2 LimitMove_(Vector2 pos) const;  // the nearest place where the camera may stand
  void UpdateBuildSFX();
  void OpenLandExploreTalk();
  Object* GetHolePot() const { return HoleView->object(); }
  Object* GetSaveNpcSpot() const { return object()->Find("body/SaveNpc"); }
  Object* GetTreasureNpcSpot() const { return object()->Find("body/TreasureNpc"); }
  Object* GetVillageHeadSpot() const { return object()->Find("body/RoundNpc/VillageHead"); }
  Object* GetMainBuildingSFXPos() const { return object()->Find("VillageHeadHouse/Anim"); }

 private:
  void OpenLandExploreTalkEnd_();
  void OpenLandExploreUI_();
};

}  // namespace KeldSea
