// For those who try land battles out: every fighter's values, live, in a list for each side. Players never
// see it.
#pragma once

#include <vector>

#include "core/views/ViewObjBase.h"
#include "engine/ui/Graphic.h"

namespace KeldSea {

class LandNpcBase;

// The box of a fallen fighter keeps its last text.
class LandBattleTestDataBox : public ViewObjBase {
 public:
  static LandBattleTestDataBox* CreateMe(const LandNpcBase* npc, Object* parent);

 protected:
  void FixedUpdate() override;

 private:
  Child<Text> DataText{this, "Info"};
  const LandNpcBase* myNpc = nullptr;
};

class LandBattleTestUI : public ViewObjBase {
 public:
  static LandBattleTestUI* CreateMe();
  void SetTeamData(const std::vector<LandNpcBase*>& leftTeam, const std::vector<LandNpcBase*>& rightTeam);

 private:
  Child<Object> LeftArea{this, "root/LeftBG/Viewport/Content"},
      RightArea{this, "root/RightBG/Viewport/Content"};
};

}  // namespace KeldSea
