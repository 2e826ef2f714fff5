// Where a fleet is, on maps: a captain's face or a nation's emblem, and the kind of fleet.
#pragma once

#include <string>

#include "core/views/ViewObjBase.h"
#include "engine/ui/Widgets.h"

namespace KeldSea {

enum class TeamIconType { Explore = 0, Trade = 1, Battle = 2 };

class KeldTeamLocationIcon : public ViewObjBase {
 public:
  static constexpr Vector2 UIOffSet{0, 35};
  static KeldTeamLocationIcon* CreatMe(Object* parent);

  void SetCapShow(const std::string& capid, TeamIconType type);  // an empty id: somebody unknown
  void SetFactionShow(const std::string& nation, TeamIconType iconType);
  void SetTeamIconType(TeamIconType type);
  void SetTimeInfo(bool isShow, const std::string& info);
  void PutClock(float height) { go_Time->element()->SetAt({0, height}); }  // from the pin
  void ScaleClock(float scale, int place);
  Rect ClockRect() const { return go_Time->element()->WorldRect(); }
  Rect FaceRect() const { return cap_->object()->element()->WorldRect(); }
  void SetRootPosOffset(bool focusRoot) { root_->SetLocalPos(focusRoot ? UIOffSet : Vector2{}); }
  void SetScale(float scale) { object()->SetLocalScale(object()->LocalScale() * scale); }

 private:
  Child<Object> root_{this, "root"};
  Child<Image> cap_{this, "root/CapIcon/MaskArea/CapIcon"};
  Child<Image> nation_{this, "root/CapIcon/MaskArea/NationIcon"};
  Child<Object> ts_Type{this, "root/LocationIcon"}, here_{this, "root/CapIcon/Here"};
  Child<Object> go_Time{this, "root/Time"};
  Child<Text> txt_Time{this, "root/Time/bg/TimeInfo"};
};

}  // namespace KeldSea
