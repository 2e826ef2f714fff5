// What the short lists of caravans and of war fleets share. Their rows are the template's own, so the
// template decides how many fleets can be shown.
#pragma once

#include <string>
#include <vector>

#include "core/views/ViewObjBase.h"
#include "engine/ui/Graphic.h"
#include "ui/map/charts/KeldTeamLocationIcon.h"

namespace KeldSea {

// A fleet's face, its name, where it is or goes, what it does and for how long.
class FleetInfoRow : public ViewObjBase {
 protected:
  void Init() override { TeamIcon = KeldTeamLocationIcon::CreatMe(iconSpot_.Get()); }
  void ShowWay_(const std::string& from, const std::string& to = {}) {
    txt_SPort->SetText(from);
    txt_EPort->SetText(to);
    go_Arrow->SetActive(!to.empty());
  }
  void ShowState_(const std::string& state, const std::string& time = {}) {
    txt_Info->SetText(state);
    txt_Time->SetText(time);
  }

  Ref<KeldTeamLocationIcon> TeamIcon;
  Child<Text> txt_TeamName{this, "Name"};

 private:
  Child<Object> iconSpot_{this, "TeamLocationPoint"}, go_Arrow{this, "StartPos/Arrow"};
  Child<Text> txt_SPort{this, "StartPos"}, txt_EPort{this, "StartPos/Arrow/EndPos"}, txt_Info{this, "Info"},
      txt_Time{this, "Time"};
};

template <class RowType>
class FleetInfoList : public ViewObjBase {
 public:
  using Teams = std::vector<typename RowType::Team>;

  // Without a list only the notice is shown, and the rows stay as they are.
  void RefreshData(const Teams* teams) {
    noFleet_->SetActive(!teams || teams->empty());
    if (!teams) return;
    for (size_t i = 0; i < Rows.size(); ++i) {
      Rows[i]->object()->SetActive(i < teams->size());
      if (i >= teams->size()) continue;
      Rows[i]->Init((*teams)[i]);
      Rows[i]->RefreshInfo();
    }
  }
  void Refresh() {
    for (auto& row : Rows) row->RefreshInfo();
  }

  std::vector<Ref<RowType>> Rows;

 protected:
  void Init() override {
    for (Object* row : rowsFather_->Children()) Rows.emplace_back(row->template Add<RowType>());
  }

 private:
  Child<Object> noFleet_{this, "root/Nofleet"}, rowsFather_{this, "root/LayOut"};
};

}  // namespace KeldSea
