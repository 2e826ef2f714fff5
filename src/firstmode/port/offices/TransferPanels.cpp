/*
 * Shows the destinations with their prices, asks for confirmation and plays the animation. Gold
 * and the move itself are left to the callbacks. TransferPanel notes the port of departure in
 * Init_, and both the list and the prices depend on it. The price shown in an entry is the one
 * handed on by the click, so it is not worked out a second time.
 */
#include "firstmode/port/offices/TransferPanels.h"

#include <algorithm>
#include <cmath>

#include "engine/scene/Animator.h"
#include "firstmode/frame/SmallWidgets.h"
#include "firstmode/frame/TeamInfoPanel.h"
#include "firstmode/screens/PriceButton.h"

static const MadeFrom<TransferPanel> madeTransferPanel{"Prefab/UI/Panel/Transfer/TransferPanel"};
static const MadeFrom<TransferConfirmPanel> madeTransferConfirmPanel{
    "Prefab/UI/Panel/Transfer/TransferConfirmationUI"};
static const MadeFrom<TransferAnimationPanel> madeTransferAnimationPanel{
    "Prefab/UI/Panel/Transfer/TransferLoading"};

void TransferPanel::Init_(SimpleCallback onExit, TransferCallback onPort) {
  ExitCb = std::move(onExit);
  PortClick = std::move(onPort);
  // Must be set before Destinations_ and ShowEntry_ run, as both read it.
  currentPort = Global::GameWorldData->TownPort->PortID;
  SetSortingOrder(40);
  ExitWidget::CreatMe(TeamInfoPanel::Instance->GetExitWidgetSpot(), {this, &TransferPanel::Exit});
  const auto ports = Destinations_();
  // The entries are already in the prefab, as TransferPoint0 to TransferPoint5. With four
  // destinations, 0 to 3 are filled and 4 and 5 switched off.
  for (int i = 0; i < PortsCap; ++i) {
    Object& entry = *list_->Find("TransferPoint" + ToText(i));
    entry.SetActive(i < CountOf(ports));
    if (i < CountOf(ports)) ShowEntry_(entry, ports[static_cast<size_t>(i)]);
  }
}

std::vector<Shared<PortData>> TransferPanel::Destinations_() const {
  std::vector<Shared<PortData>> ports;
  for (auto& [id, row] : GameConfig::Delivery)
    if (id != currentPort)
      ports.push_back(Global::GameWorldData->GetPortData(GameConfig::PortCfg[id].Str("area"), id));
  // A stable partition keeps the table's order within both groups: with B and D visited, A, B, C,
  // D becomes B, D, A, C.
  std::stable_partition(ports.begin(), ports.end(), [](auto& port) { return port->CheckVisited(); });
  return ports;
}

void TransferPanel::ShowEntry_(Object& entry, const Shared<PortData>& port) {
  const Row& row = GameConfig::PortCfg[port->PortID];
  // The row of the present port holds a factor under the id of the destination. The cost is
  // rounded up: a factor of 1.5 and a base of 101 would give 151.5, so 152.
  const float factor = GameConfig::Delivery[currentPort].Float(port->PortID);
  const int cost = static_cast<int>(std::ceil(factor * GameConfig::TransferCostBase));
  entry.Find("Black")->SetActive(!port->CheckVisited());
  entry.Find<Text>("PortData")->SetText(row.Str("name"));
  entry.Find<Text>("NationData")->SetText(GameConfig::NationDic.Get(port->nation));
  entry.Find<Text>("SeaAreaData")->SetText(GameConfig::MapCfg[row.Str("area")].Str("randomtypename"));
  entry.Find<Text>("PostData")->SetText(ToText(cost));
  entry.Find<Image>("PortIcon")->SetSprite(PortIconPath + port->PortID);
  if (!port->CheckVisited())  // known from a pen drawing on pale paper
    for (auto& [part, alpha] : {std::pair{"view/scene", 0.35f}, std::pair{"PortIcon", 1.0f}}) {
      auto* picture = entry.Find<Image>(part);
      picture->SetGray(1);
      picture->SetColor({0.86f, 0.66f, 0.44f, alpha});
    }
  // An unvisited port can be clicked too; TransferIndoor answers with a refusal.
  entry.Find<Button>("Button")->SetClick({this, [this, port, cost] { PortClick(port, cost); }});
}

void TransferPanel::Exit() {
  Kill();
  ExitCb();
}

void TransferConfirmPanel::Init(const Shared<PortData>& port, int cost, TransferCallback onConfirm) {
  SetSortingOrder(60);
  btn_Cancel->SetClick({this, &TransferConfirmPanel::OnCancel});
  // The click holds copies of port, price and callback, since it comes after Init has returned.
  btn_Confirm->SetClick({this, [this, port, cost, onConfirm] {
                           Kill();
                           onConfirm(port, cost);
                         }});
  // The port's name has a line of its own to end.
  txt_Hint->SetText(Format(TransferHint, GameConfig::PortCfg[port->PortID].Str("name") + "\n"));
  txt_Cost->SetText(ToText(cost));
  ShowPrice(*btn_Confirm, "确定", cost);
}

// The wait is taken from the clip's length, so a longer animation needs no change here.
// TransferIndoor has taken the gold by now and moves the fleet in this callback, so it must run.
void TransferAnimationPanel::Init(SimpleCallback buildCompleteCallback) {
  SetSortingOrder(100);
  auto* animator = object()->Get<Animator>();
  animator->Play(AnimName);
  DelayDo({this, [this, buildCompleteCallback] { Kill(buildCompleteCallback); }},
          StagioUtils::GetAnimatorClipLength(animator, AnimName));
}
