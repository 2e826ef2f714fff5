/*
 * Takes a transfer through its steps: the click on a port, the question, the payment, the
 * animation, the change of sea and port, and a greeting. The steps are chained by callbacks, and
 * the port and price that were clicked are the ones asked about and paid. An unvisited port ends
 * the chain at the first step.
 */
#include "firstmode/port/offices/TransferIndoor.h"

#include "config/GameConfig.h"
#include "core/GameMain.h"
#include "engine/base/Random.h"
#include "firstmode/port/BuildingDialog.h"
#include "firstmode/port/PortMain.h"
#include "firstmode/port/offices/TransferPanels.h"
#include "firstmode/records/WorldData.h"
#include "firstmode/world/GameEventManager.h"
#include "firstmode/world/GameUtils.h"
#include "ui/framework/UIManager.h"

// Answers null when the panel could not be made; onExit is then not run.
TransferIndoor* TransferIndoor::CreatMe(SimpleCallback onExit) {
  auto* panel = UIManager::CreatePanel<TransferPanel>();
  if (!panel) return nullptr;
  auto* office = panel->object()->Add<TransferIndoor>();
  panel->Init_(std::move(onExit), {office, &TransferIndoor::TransferPortClick});
  return office;
}

void TransferIndoor::TransferPortClick(Shared<PortData> port, int cost) {
  if (!port->CheckVisited())
    QuestDialog::CreateMe(
        BuildingDialog::Talk(TransferFailedTalk, {GameConfig::PortCfg[port->PortID].Str("name")}), true, {});
  else if (auto* question = UIManager::CreatePanel<TransferConfirmPanel>())
    question->Init(port, cost, {this, &TransferIndoor::TransferPort});
}

void TransferIndoor::TransferPort(Shared<PortData> port, int cost) {
  if (MyFleetData().Gold < cost) {
    UIManager::MessageBox("金币不足");
  } else if (auto* animation = UIManager::CreatePanel<TransferAnimationPanel>()) {
    // Paid once the animation panel exists, so a panel that could not be made costs nothing.
    GameUtils::GetMaterials(Format("{0},{1}", GameConfig::GoldId, -cost), true);
    animation->Init({this, &TransferIndoor::PlayAniEnd, port});
  }
}

void TransferIndoor::PlayAniEnd(Shared<PortData> port) {
  Global::GameWorldData->SetCurSea(GameConfig::PortCfg[port->PortID].Str("area"));
  Global::Main->GameEvent->TransferPort(port, [] { OnTransferSuccess(); });
}

void TransferIndoor::OnTransferSuccess() {
  if (Global::portMain->portUI->UIDeepth > 0) return;  // the story speaks here
  // OnTalk is paired with OnTalkEnd, which the dialog gets as its ending; the return above skips
  // both.
  Global::portMain->OnTalk();
  QuestDialog::CreateMe(Random::Game().OneOf(TransferSuccseeTalks), true,
                        {Global::portMain.Get(), &PortMain::OnTalkEnd});
}
