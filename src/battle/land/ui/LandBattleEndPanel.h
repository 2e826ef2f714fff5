// How a land battle ended: the fallen of both sides and the sailors who are left. It counts nothing itself,
// and calls back once it has been closed.
#pragma once

#include <string>
#include <utility>
#include <vector>

#include "core/views/ViewObjBase.h"
#include "engine/base/Dic.h"
#include "engine/base/Shared.h"
#include "engine/scene/Animator.h"
#include "engine/ui/Widgets.h"

namespace KeldSea {

class LandExploreBattleTeam;

class LandBattleEndPanel : public ViewObjBase {
 public:
  using Losses = std::vector<std::pair<Shared<LandExploreBattleTeam>, int>>;
  using Kills = Dic<std::string, int>;  // by troop id

  static LandBattleEndPanel* CreateMe(bool win, const Losses& self, const Kills& enemy,
                                      SimpleCallback cb = {});

 private:
  void ShowFallen_(const Losses& self, const Kills& enemy);
  void ShowNoneText();
  void Play_(const char* clip, SimpleCallback then);
  void OnExit_();

  Child<Animator> Anim{this, ""};
  Child<Object> ts_SelfLose{this, "MainContent/TeamA/List"}, ts_SelfLoseNone{this, "MainContent/TeamA/None"};
  Child<Object> ts_EnemyLose{this, "MainContent/TeamB/List"},
      ts_EnemyLoseNone{this, "MainContent/TeamB/None"};
  Child<Object> ts_Win{this, "MainContent/Title/Win"}, ts_Lose{this, "MainContent/Title/Lose"};
  Child<Text> txt_Sailor{this, "MainContent/Sailor/num"};
  Child<Image> img_Sailor{this, "MainContent/Sailor/BG/Fill"};
  Child<Button> btn_Return{this, "BlackBG/MaskBtn"};
  SimpleCallback OnExitCb;
};

}  // namespace KeldSea
