#include "firstmode/port/workshop/WorkshopDialog.h"

#include "firstmode/port/workshop/ShowShipPanel.h"
#include "firstmode/world/GameUtils.h"

void WorkshopDialog::ShowChatUI() {
  Show();
  ShowCounts_();
}

void WorkshopDialog::Offer_(const std::string& question, const WorkshopCost& cost, SimpleCallback make,
                            const char* endTalk) {
  UIManager::MessageBoxChoice(question, {this, &WorkshopDialog::Make_, cost, make, endTalk});
}

void WorkshopDialog::Make_(const WorkshopCost& cost, SimpleCallback make, const char* endTalk) {
  if (!cost.Pay()) return;
  make();
  GameUtils::RefreshFleetInfo();
  showList_();
  if (auto* animation = UIManager::CreatePanel<BuildAnimationPanel>())
    animation->Init([endTalk] { QuestDialog::CreateMe(endTalk, true, {}); });
}
