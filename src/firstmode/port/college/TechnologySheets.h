// One technology, told twice: by the tree, with where to learn it, and on the card of the college that
// teaches it.
#pragma once

#include "config/GameConfig.h"
#include "firstmode/frame/SmallWidgets.h"
#include "firstmode/records/WorldData.h"
#include "ui/framework/PanelBase.h"

// A row of the science table.
struct Technology {
  // Looks the row up and keeps a reference to it, so making a Technology copies no table data.
  explicit Technology(const std::string& id) : row(GameConfig::TechnologyCfg[id]) {}
  const std::string& Name() const { return row.Str("name"); }
  std::string Icon() const { return "Sprite/UI/Icon/Icon_science/" + row.Str("icon"); }
  // The price is the second field of a comma-separated cell: "7,300" gives 300. A cell without a
  // comma makes at(1) throw.
  int Price() const { return ParseInt(Split(row.Str("material"), ',').at(1)); }
  // Asked of the player's fleet at each call, so a Technology made before a study still answers
  // rightly after it.
  bool IsLearned() const { return MyFleetData().TechnologyTree.Get(row.Id()); }
  bool HasRequirement() const { return row.Str("requirement") != "null"; }
  // Call it only when HasRequirement is true; otherwise the word "null" would be looked up as an
  // id.
  Technology Requirement() const { return Technology(row.Str("requirement")); }

  const Row& row;
};

class TechnologyInfoPanel : public PanelBase {
 public:
  using PanelBase::Init;
  void Init(const std::string& techId);
  void OnEnsureClick() { Kill(); }

 private:
  Child<Text> techName{this, "TechnologyName"}, techInfo{this, "Introduce"},
      techStudyPlace{this, "Info/LearningPlaceData"}, cost{this, "Info/CostData"};
  Child<Image> techIcon{this, "TechnologyIcon"};
  // Init shows exactly one of these: Info with place and cost while unlearned, LearnedInfo
  // afterwards.
  Child<Object> InfoObj{this, "Info"}, learnInfo{this, "LearnedInfo"};
  Child<Button> btn_Ensure{this, "DetermineButton"};
};

class CollegeWeidget : public ViewObjBase {
 public:
  static constexpr const char* ResPath = "Prefab/UI/Panel/College/TechnologyWidget";
  static CollegeWeidget* CreatMe(Object* father) { return CreateAtSpot<CollegeWeidget>(father); }
  using ViewObjBase::Init;
  void Init(const std::string& techId, SimpleCallback onCancel, SimpleCallback onTechTree,
            SimpleCallback onStudy);
  // Draws from TechId, so Init has to come first.
  void Show();

 private:
  Child<Text> techName{this, "TechnologyName"}, techInfo{this, "Introduce"},
      techPre{this, "MessageBG/PreSkillData"}, techCost{this, "MessageBG/CostData"};
  Child<Image> techIcon{this, "TechnologyIcon"};
  Child<Button> btnCancel{this, "CancelButton"}, btnStudy{this, "StudyButton"},
      btnTree{this, "TechnologyTreeButton"};
  std::string TechId;
};
