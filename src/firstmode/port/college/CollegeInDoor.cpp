/*
 * Builds the college's room and runs the talk with its dean. A click on the president's button
 * makes a CollegeDialog, which reads from the port's row what is taught here and, once greeted,
 * puts up the college's card. The card's buttons lead back into the dialog: cancel ends it, the
 * tree hides it for a while, and study asks for a yes before OnConfirmStudy does its checks.
 */
#include "firstmode/port/college/CollegeInDoor.h"

#include "firstmode/port/college/TechnologySheets.h"
#include "firstmode/port/college/TechnologyTreePanel.h"
#include "firstmode/world/GameUtils.h"
#include "ui/framework/UIManager.h"

static const MadeFrom<CollegeInDoor> madeCollegeInDoor{CollegeInDoor::ResPath};

CollegeInDoor* CollegeInDoor::CreateMe() {
  auto* room = StagioUtils::CreateObjBinding<CollegeInDoor>(ResPath);
  room->Open_("学院");
  room->btnPresident->SetClick({room, &CollegeInDoor::PresidentClick});
  room->AddSpeaker_(room->PresidentT.Get(), "nchat81");
  room->AddSpeaker_(room->ScholarT.Get(), "nchat83");
  room->SwitchTalk_();
  return room;
}

void CollegeInDoor::PresidentClick() {
  MakeHeld<CollegeDialog>();
}

CollegeDialog::CollegeDialog()
    : BuildingDialog("学院院长", "1206"),
      techId(GameConfig::PortCfg[Global::GameWorldData->TownPort->PortID].Str("tskill")) {
  Say_(OneLine("nchat82"), {this, &CollegeDialog::OpenCollegePanel});
}

void CollegeDialog::OpenCollegePanel() {
  CollegeWeidget::CreatMe(GetChatWidgetSpot())
      ->Init(techId, {this, &CollegeDialog::Kill}, {this, &CollegeDialog::OpenTechnologyPanel},
             {this, &CollegeDialog::OnStudyClick});
}

void CollegeDialog::OpenTechnologyPanel() {
  auto* tree = UIManager::CreatePanel<TechnologyTreePanel>();
  // Leaves before Hide, so a tree that could not be made does not take the dialog away with no
  // exit callback to bring it back.
  if (!tree) return;
  Hide();
  tree->Init({this, &CollegeDialog::Show});
}

void CollegeDialog::OnStudyClick() {
  const Technology tech(techId);
  UIManager::MessageBoxChoice(Format(StudyTechHint, tech.Price(), tech.Name()),
                              {this, &CollegeDialog::OnConfirmStudy});
}

void CollegeDialog::OnConfirmStudy() {
  const Technology tech(techId);
  FleetData& fleet = MyFleetData();
  // The requirement must be tested before UseGold, which is called as part of the next condition:
  // whoever lacks the earlier technology never gets as far as the gold. A negative answer means
  // too little gold, and no other line here charges the price.
  if (tech.HasRequirement() && !tech.Requirement().IsLearned()) {
    UIManager::MessageBox(PreTechLackHint);
  } else if (fleet.UseGold(tech.Price()) < 0) {
    UIManager::MessageBox(LackGoldHint);
  } else {
    fleet.StudyTechnology(techId);
    GameUtils::RefreshFleetInfo();
    EndWith_(Talk(StudySuccessTalk, {tech.Name()}));
  }
}
