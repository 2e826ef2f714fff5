/*
 * Draws the technology tree from four fixed lists of ids and the fleet's learned flags. Init wires
 * the page buttons, fills two groups on each page and writes the progress from the counts that
 * ShowGroup_ returns. Later clicks either swap the pages or open the sheet of one technology.
 * Leaving goes through an exit widget that sits outside the panel and has to be removed along with
 * it.
 */
#include "firstmode/port/college/TechnologyTreePanel.h"

#include "firstmode/frame/TeamInfoPanel.h"
#include "firstmode/port/college/TechnologySheets.h"
#include "ui/framework/UIManager.h"

static const MadeFrom<TechnologyTreePanel> madeTechnologyTreePanel{"Prefab/UI/Panel/College/TechTreePanel"};

void TechnologyTreePanel::Init(SimpleCallback onExit, SimpleCallback_String) {
  ExitCallback = std::move(onExit);
  SetSortingOrder(40);
  // The two looks are borrowed from the buttons as they stand at the start, with the adventure
  // button as the selected one. They must be read before ShowPage_ first swaps them.
  spriteSelect = btn_AdventurePage->object()->Find<Image>("")->GetSprite();
  spriteUnSelect = btn_FightPage->object()->Find<Image>("")->GetSprite();
  btn_AdventurePage->SetClick({this, &TechnologyTreePanel::OnAdventureClick});
  btn_FightPage->SetClick({this, &TechnologyTreePanel::OnFightClick});
  exitWidget = ExitWidget::CreatMe(TeamInfoPanel::Instance->GetExitWidgetSpot(),
                                   {this, &TechnologyTreePanel::OnExitlick});

  // ShowGroup_ draws and counts in one go, so each group is passed once. With 4 learned in one
  // group and 3 in the other, the page reads 7/20.
  const int adventure = ShowGroup_(*AdventurePage->Find("BusinessSubTitle"), BusinessTechs) +
                        ShowGroup_(*AdventurePage->Find("ExploreSubTitle"), ExploreTechs);
  const int fight = ShowGroup_(*FightPage->Find("RemoteSubTitle"), CannonTechs) +
                    ShowGroup_(*FightPage->Find("MeleeSubTitle"), ArmorTechs);
  txt_AdventureProgress->SetText(
      Format("{0}/{1}", adventure, CountOf(BusinessTechs) + CountOf(ExploreTechs)));
  txt_FightProgress->SetText(Format("{0}/{1}", fight, CountOf(CannonTechs) + CountOf(ArmorTechs)));
}

// Nodes are found by position, TechBtn0 to TechBtn9, so the order of the ids in a list decides
// where each one stands.
int TechnologyTreePanel::ShowGroup_(const Object& group, const Techs& techs) {
  constexpr Color green{0, 1, 0, 1}, white{1, 1, 1, 1}, grey{0.5f, 0.5f, 0.5f, 1};
  int index = 0, learned = 0;
  for (const char* id : techs) {
    const Technology tech(id);
    const bool isLearned = tech.IsLearned();
    Object& node = *group.Find("TechBtn" + ToText(index++));
    node.Find<Button>("")->SetClick({this, &TechnologyTreePanel::OnNodeClick, std::string(id)});
    node.Find<Image>("")->SetColor(isLearned ? green : grey);
    node.Find<Image>("Icon")->SetSprite(tech.Icon());
    node.Find<Image>("Icon")->SetColor(isLearned ? white : grey);
    node.Find<Text>("Name")->SetText(tech.Name());
    node.Find("Frame_Green")->SetActive(isLearned);
    // Next means unlearned with nothing missing before it. If the first two of a chain are
    // learned, the third is next and the fourth is far; a learned node shows neither mark.
    const bool isNext = !isLearned && (!tech.HasRequirement() || tech.Requirement().IsLearned());
    node.Find("Far")->SetActive(!isLearned && !isNext);
    node.Find("Next")->SetActive(isNext);
    node.Find<Image>("Next/Icon")->SetSprite(tech.Icon());
    learned += isLearned;
  }
  return learned;
}

void TechnologyTreePanel::ShowPage_(bool isAdventure) {
  btn_AdventurePage->object()->Find<Image>("")->SetSprite(isAdventure ? spriteSelect : spriteUnSelect);
  btn_FightPage->object()->Find<Image>("")->SetSprite(isAdventure ? spriteUnSelect : spriteSelect);
  AdventurePage->SetActive(isAdventure);
  FightPage->SetActive(!isAdventure);
}

void TechnologyTreePanel::OnNodeClick(const std::string& techId) {
  if (auto* panel = UIManager::CreatePanel<TechnologyInfoPanel>()) panel->Init(techId);
}

// The exit widget hangs from the team panel's spot, not from this panel, so closing the panel
// alone would leave its button on the screen.
void TechnologyTreePanel::Kill(SimpleCallback cb) {
  PanelBase::Kill(std::move(cb));
  exitWidget->KillSelf();
}
