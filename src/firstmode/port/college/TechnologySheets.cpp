/*
 * Fills the two views of a single technology from its table row. The tree's sheet is filled once
 * by Init and closes by its own button. The college's card keeps the id, hands its buttons to the
 * callbacks it is given, and draws itself through Show.
 */
#include "firstmode/port/college/TechnologySheets.h"

#include "firstmode/screens/PriceButton.h"

static const MadeFrom<TechnologyInfoPanel> madeTechnologyInfoPanel{
    "Prefab/UI/Panel/College/TechnologyIntroduce"};
static const MadeFrom<CollegeWeidget> madeCollegeWeidget{CollegeWeidget::ResPath};

void TechnologyInfoPanel::Init(const std::string& techId) {
  const Technology tech(techId);
  SetSortingOrder(70);
  btn_Ensure->SetClick({this, &TechnologyInfoPanel::OnEnsureClick});
  techName->SetText(tech.Name());
  techIcon->SetSprite(tech.Icon());
  techInfo->SetText(tech.row.Str("info"));
  InfoObj->SetActive(!tech.IsLearned());
  learnInfo->SetActive(tech.IsLearned());
  // The place takes two lookups: the technology's row names a port, the port's row names an area,
  // and the area's row has the text.
  techStudyPlace->SetText(
      GameConfig::MapCfg[GameConfig::PortCfg[tech.row.Str("port")].Str("area")].Str("randomtypename"));
  cost->SetText(ToText(tech.Price()));
}

void CollegeWeidget::Init(const std::string& techId, SimpleCallback onCancel, SimpleCallback onTechTree,
                          SimpleCallback onStudy) {
  // Must be stored before Show, which reads the id from here.
  TechId = techId;
  btnCancel->SetClick(std::move(onCancel));
  btnCancel->OnClick({this, &CollegeWeidget::KillSelf});
  btnTree->SetClick(std::move(onTechTree));
  btnStudy->SetClick(std::move(onStudy));
  Show();
}

void CollegeWeidget::Show() {
  const Technology tech(TechId);
  techName->SetText(tech.Name());
  techIcon->SetSprite(tech.Icon());
  techInfo->SetText(tech.row.Str("info"));
  techPre->SetText(tech.HasRequirement() ? tech.Requirement().Name() : "无");
  techCost->SetText(ToText(tech.Price()));
  if (!tech.IsLearned()) return ShowPrice(*btnStudy, "学习", tech.Price());
  btnStudy->SetLabel("已学习");
  // A learned technology keeps its card but its button goes dead, so it can't be paid for twice.
  btnStudy->SetInteractable(false);
}
