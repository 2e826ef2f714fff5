// The land that passes behind a walking party: three slabs that take turns, the sea and far coasts more
// slowly, what grows before the eye faster, and clouds. It also brings in the picture of the next event.
// Speeds are world units a second.
#pragma once

#include <deque>
#include <string>
#include <vector>

#include "core/views/ViewObjBase.h"
#include "engine/ui/Graphic.h"

namespace KeldSea {

class LandCloudWeight;

class LandExploreBG : public ViewObjBase {
 public:
  static constexpr float speed = 2;

  static LandExploreBG* CreateMe(Object* parent, const std::string& exploreType);
  // In the looks of the explored port's land, or else the sea's.
  void ShowLand(const std::string& exploreType);

  void SetMove(bool isMove);
  void SetSpeedRate(float ratio);
  void GenerateCloud();
  void KillCloud(LandCloudWeight* cloud);
  void GenerateEventIcon(const std::string& type, const std::string& eventId, SimpleCallback endCb);
  Object* GetSFXSpot() const { return sfxRoot_.Get(); }

  float speedRat = 1;
  bool IsMove = true;
  std::deque<Ref<Object>> BgMoveQueue;  // from left to right
  std::vector<Ref<LandCloudWeight>> CloudList;

 protected:
  void Init() override;
  void FixedUpdate() override;

 private:
  void MoveSlabs_(float way);
  void MoveDistance_(float way);

  float timer = 0;  // until the next cloud
  Child<Image> bg1{this, "AnimBg/bg1"}, bg2{this, "AnimBg/bg2"}, bg3{this, "AnimBg/bg3"};
  Child<Image> sky_{this, "AnimBg/Sky"}, sea_{this, "AnimBg/SeaBG"};
  Child<Element> far_{this, "AnimBg/Far"}, near_{this, "AnimBg/Near"};
  Child<Object> MoveLineTs{this, "AnimBg/LinePos"}, ReLineTs{this, "AnimBg/ResetPos"};
  Child<Object> cloudRoot{this, "AnimBg/CloudRoot"}, iconRoot{this, "AnimBg/IconRoot"};
  Child<Object> sfxRoot_{this, "AnimBg/SFXRoot"};
  Child<Element> cloudBornRect{this, "CloudArea"}, cloudDieRect{this, "CloudEnd"};
  Child<Object> eventIconPos{this, "EventIconPos"}, iconEndPos{this, "EventIconEnd"};
};

}  // namespace KeldSea
