// The formation before a land battle: a captain dragged onto another place changes places with whoever stands
// there. It works on a copy of the slots; whoever opened it takes them over when the player confirms.
#pragma once

#include <vector>

#include "engine/base/Dic.h"
#include "engine/base/Shared.h"
#include "engine/ui/Widgets.h"
#include "ui/framework/KeldPanelBase.h"

namespace KeldSea {

class LandExploreBattleTeam;
class LandExploreTeamInfo;

// One of the six places.
class LandEditorGridWidget : public ViewObjBase {
 public:
  static LandEditorGridWidget* CreatMe(Object* ts, int pos);
  Object* GetCapPos() const { return capPos_.Get(); }

  int Pos = 0;

 private:
  Child<Object> capPos_{this, "CapPos"};
};

// A captain's card, which follows the finger and goes back when it is let go.
class LandEditorCapWidget : public ViewObjBase {
 public:
  using Team = Shared<LandExploreBattleTeam>;
  static LandEditorCapWidget* CreatMe(Object* parent, Team battleTeam);

  Team BattleTeam;
  SimpleCallbackOf<LandEditorCapWidget*> BeginDragCb;
  SimpleCallbackOf<const Team&, Object*> DragEndCallback;  // with what lies under the finger

 private:
  void OnEndDrag(Object* card, Object* under);

  Child<Image> img_CapBG{this, ""}, img_Cap{this, "MaskArea/icon"}, img_FrontMask{this, "frontMask"};
  Child<Image> troop_{this, "troop"};
};

class LandBattleEditorPanel : public KeldPanelBase {
 public:
  using Team = LandEditorCapWidget::Team;

  void InitData(const Dic<int, Team>& teamData);
  void Show();
  void OnDragCapEnd(const Team& battleTeam, Object* go);
  int GetTeamPos(const Team& battleTeam) const;  // -1, and an error line, for a stranger

  Dic<int, Team> BattleTeams;
  SimpleCallback EditorEndCb;
  std::vector<Ref<LandEditorCapWidget>> CapWidgets;
  std::vector<Ref<LandEditorGridWidget>> GridsWidgets;

 private:
  void ShowField_();  // and who stands on it already
  void ShowTeamInfos();
  void ShowCapWidgets();
  void SetTeamPos(int curPos, int targetPos);

  std::vector<Ref<LandExploreTeamInfo>> teamInfos_;
  Child<Object> TeamInfosFather{this, "root/BG/Cap"}, slots_{this, "root/TeamArea"};
  Child<Image> field_{this, "root/TeamArea/field/scene"};
  Child<Button> btn_Cancel{this, "root/Btn_Cancel"}, btn_EditorEnd{this, "root/Btn_Ok"};
};

}  // namespace KeldSea
