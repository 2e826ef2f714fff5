// What the player reads during a walk ashore: the way with a mark for every slot and the leading captain on
// it, the party's numbers, a card for each team, and three buttons. The landscape hangs on its view spot.
#pragma once

#include <string>
#include <vector>

#include "engine/base/Shared.h"
#include "engine/ui/Widgets.h"
#include "ui/framework/KeldPanelBase.h"

class Row;

namespace KeldSea {

class LandExploreData;
class LandExploreEffectBase;
class LandExploreTeamData;
class LandExploreTeamInfo;

// A slot of the way: an event's picture, or a small dot.
class LandExploreDot : public ViewObjBase {
 public:
  static LandExploreDot* CreatMe(Object* parent, const std::string& type, const std::string& eventId);
  void SetComplete() { flag_->SetActive(isEvent_); }

 private:
  Child<Image> icon_{this, "icon"};
  Child<Object> flag_{this, "flag"};
  bool isEvent_ = false;
};

// The sign of an effect on the whole party. No screen shows it yet.
class LandExploreTeamBuffWidget : public ViewObjBase {
 public:
  static LandExploreTeamBuffWidget* CreatMe(const LandExploreEffectBase& effect, Object* parent);

 private:
  Child<Image> img_Icon{this, ""};
};

class LandExplorePanel : public KeldPanelBase {
 public:
  void Init(Shared<LandExploreTeamData> teamData);
  void ShowTitle(const Row& cfg);
  void ShowDots(const LandExploreData& exploreData);
  void RefreshShow();
  void ShowProcess(int index);  // at once, with the flags of what lies behind
  void PlayProcess(int index, float seconds, SimpleCallback cb);  // ends with the panel
  void SetBtnActive(bool active);

  void SetGiveUpCb(SimpleCallback cb) { btn_GiveUp->SetClick(std::move(cb)); }
  void SetGoStepCb(SimpleCallback cb) { btn_GoStep->SetClick(std::move(cb)); }
  void SetBackPackCb(SimpleCallback cb) { btn_BagPack->SetClick(std::move(cb)); }
  Object* GetViewSpot() const { return viewSpot_.Get(); }

 protected:
  using KeldPanelBase::Init;

 private:
  void ShowTeamLeader();
  void ShowValue_(float value);

  Shared<LandExploreTeamData> TeamData;
  std::vector<Ref<LandExploreTeamInfo>> TeamInfos;
  std::vector<Ref<LandExploreDot>> Dots;
  Child<Text> txt_Soldier{this, "ExplorePanel/Info/sailor/text"},
      txt_Moral{this, "ExplorePanel/Info/moral/text"};
  Child<Text> txt_Power{this, "ExplorePanel/Info/pow/text"}, txt_Title{this, "ExplorePanel/Title/Text"};
  Child<Slider> sld_Process{this, "ExplorePanel/Progress"};
  Child<Object> EventDotsPos{this, "ExplorePanel/Progress/Dots"};
  Child<Element> handle_{this, "ExplorePanel/Progress/Handle Slide Area"};
  Child<Image> img_TeamLeader{this, "ExplorePanel/Progress/Handle Slide Area/mark"};
  Child<Object> CapTeam{this, "ExplorePanel/TeamArea/Cap"},
      MonsterTeam{this, "ExplorePanel/TeamArea/Monster"};
  Child<Object> viewSpot_{this, "ExplorePanel/ExploreViewSpot"};
  Child<Button> btn_GiveUp{this, "OpsArea/GiveUpBtn"}, btn_GoStep{this, "OpsArea/MoveBtn"};
  Child<Button> btn_BagPack{this, "OpsArea/BagPackBtn"};
};

}  // namespace KeldSea
