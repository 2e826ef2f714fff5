// What the fold-out lists of the bottom bar share. Folded, one icon with the progress of what ends first;
// then a face for every fleet; then a card beside each face. The depth is kept between scenes, except the
// last, which covers the game.
#pragma once

#include <string>
#include <vector>

#include "core/views/ViewObjBase.h"
#include "engine/scene/Animator.h"
#include "engine/ui/Widgets.h"

namespace KeldSea {

class FoldOutLine : public ViewObjBase {
 public:
  SimpleCallback IconCallback, DetailCallback;
  void SetDetailShow(bool isShow);
  void BeginWith(bool isDetail);  // without a move
  Object* GetIconPos() const { return btn_Icon->object(); }

 protected:
  void Init() override;
  void ShowCap_(const std::string& capId, bool isFree);  // nobody: the slot waits for one
  void ShowTime_(const std::string& text, float share);

 private:
  bool isDetail_ = false;
  Child<Button> btn_Icon{this, "IconInfo"}, btn_Detail{this, "Detail"};
  Child<Object> add_{this, "IconInfo/Add"}, free_{this, "IconInfo/Free"},
      progress_{this, "IconInfo/Progress"};
  Child<Image> img_Cap{this, "IconInfo/CapIcon"}, img_Fill{this, "IconInfo/Progress/fill"};
  Child<Text> txt_Time{this, "IconInfo/Progress/Num"};
};

class FoldOutList : public ViewObjBase {
 public:
  int UIDeepth = 0;         // 0 is folded
  SimpleCallback UnFoldCb;  // it has unfolded to its full depth
  void RefreshInfo();
  void SwitchUIShow(int newDeepth);
  void SetUIDeepth(int count);
  Object* GetIconPos() const { return object()->Find("root/Simple/Icon"); }
  void ForceClickIcon() { OnIconClick_(); }

 protected:
  FoldOutList(const char* deepthKey, const char* noneHint) : deepthKey_(deepthKey), noneHint_(noneHint) {}
  void Init() override;
  virtual void RefreshSum_() = 0;
  virtual void RefreshLines_() = 0;
  void ShowSum_(const std::string& text, float share, bool isAlarm = false);
  void HideSum_() { progress_->SetActive(false); }
  void Unfold_() { SwitchUIShow(UIDeepth == 2 ? 1 : 2); }

  // The lines stay while their number does, so that no refresh takes one from under a finger.
  template <class Line, class Team>
  void FillLines_(std::vector<Ref<Line>>& lines, const std::vector<Team>& teams) {
    for (; lines.size() > teams.size(); lines.pop_back()) lines.back()->KillSelf();
    while (lines.size() < teams.size()) {
      lines.emplace_back(Line::CreatMe(infoRoot_.Get()));
      lines.back()->BeginWith(UIDeepth == 2);
    }
    for (size_t i = 0; i < teams.size(); ++i) lines[i]->SetData(teams[i]);
    if (teams.empty()) SwitchUIShow(0);
  }

  Child<Animator> Anim{this, ""};
  Child<Image> img_Icon{this, "root/Simple/Icon/Image"};

 private:
  void DressSum_();
  void ShowUIDeepth_();
  void SetTeamShow_(bool isShow, SimpleCallback endCb = {});
  void OnIconClick_();
  const char *deepthKey_, *noneHint_;
  bool isFolding_ = false;  // or has folded
  bool isAlarm_ = false;

  Child<Button> btn_Click{this, "root/Simple/Icon"}, btn_Return{this, "root/Mask"};
  Child<Object> arrow_{this, "root/Simple/Icon/arrow"}, list_{this, "root/List"},
      infoRoot_{this, "root/List/infoRoot"}, progress_{this, "root/Progress"};
  Child<Image> img_Fill{this, "root/Progress/fill"};
  Child<Text> txt_Num{this, "root/Progress/Num"};
};

}  // namespace KeldSea
