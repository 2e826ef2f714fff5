#include "ui/port/KeldTransferpanel.h"

#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "engine/scene/Animator.h"
#include "game/port/scene/KeldPortMain.h"
#include "game/state/KeldGameEvent.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPortData.h"
#include "game/state/KeldWorldData.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/framework/talks/KeldNpcChat.h"
#include "ui/framework/talks/KeldTalkChoice_Cost.h"

namespace KeldSea {

static const MadeFrom<KeldTransferpanel> madeKeldTransferpanel{
    "Prefab/KeldSeaMod/UI/Port/Portal/PortalPanel"};
static const MadeFrom<KeldTransferAnimationPanel> madeLoading{
    "Prefab/KeldSeaMod/UI/Port/Portal/TransferLoading", {KeldTransferAnimationPanel::Anim_Loading}};
const std::vector<std::string> KeldTransferpanel::Ports{"7015", "7183", "7155", "7071", "7211"};

static bool CanPay() {
  return KeldGameUtils::CheckMat(KeldConfig::WalletId, -KeldConfig::TransferWalletCost);
}

void KeldTransferpanel::Init() {
  SetSortingOrder(UIOrderLayer::UpWindow);
  btn_Close->SetClick({this, &KeldTransferpanel::Quit});
  for (auto& id : Ports) {
    auto port = KeldWorldData::me->GetPortData(id);
    bool isHere = id == KeldPortMain::me->portData->PortId;
    Object* item = object()->Find("Root/" + id);
    item->Find<Button>("")->SetClick({this, &KeldTransferpanel::OnPortClick, id});
    item->Find<Text>("Name")->SetText(port->Name);
    item->Find<Text>("Info")->SetText(port->Info);
    item->Find("Here")->SetActive(isHere);
    item->Find("Mask")->SetActive(!isHere && !port->CheckVisited());
  }
}

void KeldTransferpanel::OnPortClick(std::string portId) {
  tLog::Log("点击港口" + portId);
  SelectPort = portId;
  if (portId == KeldPortMain::me->portData->PortId) return void(KeldUIManager::CreatNpcChat("fnchat367"));
  if (!KeldWorldData::me->GetPortData(portId)->CheckVisited())
    return void(KeldUIManager::CreatNpcChat("fnchat364"));
  npcChat = KeldUIManager::CreatNpcChat(KeldGameUtils::GetKXNpcTalk(CanPay() ? "fnchat365" : "fnchat370")
                                            .GetMessageFormat({KeldGameUtils::GetPortName(portId)}),
                                        {}, {this, &KeldTransferpanel::ShowTransfreCost});
}

void KeldTransferpanel::ShowTransfreCost() {
  if (!npcChat) return;
  auto* choice =
      KeldTalkChoice_Cost::CreateMe(npcChat->GetWidgetSpot(), {this, &KeldTransferpanel::CancelTransfer},
                                    {this, &KeldTransferpanel::TransferConfirm}, "取消", "传送", true);
  choice->SetCost(KeldConfig::WalletId, -KeldConfig::TransferWalletCost);
  choice->SetRightBtnInteractable(CanPay());
}

void KeldTransferpanel::CancelTransfer() {
  npcChat->Kill();
}

void KeldTransferpanel::TransferConfirm() {
  KeldGameUtils::UseMat(KeldConfig::WalletId, -KeldConfig::TransferWalletCost, true);
  npcChat->Reload(KeldGameUtils::GetKXNpcTalk("fnchat366")
                      .GetMessageFormat({KeldGameUtils::GetPortMapName(SelectPort),
                                         KeldGameUtils::GetPortName(SelectPort)}),
                  {this, &KeldTransferpanel::PlayTransferAnim});
}

void KeldTransferpanel::PlayTransferAnim() {
  npcChat->Kill();
  if (auto* loading = KeldUIManager::CreatePanel<KeldTransferAnimationPanel>())
    loading->Init({this, &KeldTransferpanel::TransferAnimEnd});
  else
    TransferAnimEnd();
}

void KeldTransferpanel::TransferAnimEnd() {
  Quit();
  KeldGameEvent::TransferPort(SelectPort);
}

void KeldTransferpanel::Quit() {
  if (npcChat) npcChat->Kill();
  Kill();
}

void KeldTransferAnimationPanel::Init(SimpleCallback buildCompleteCallback) {
  BuildComplete = std::move(buildCompleteCallback);
  SetSortingOrder(UIOrderLayer::Top);
  auto* animator = object()->Get<Animator>();
  animator->Play(Anim_Loading);
  ActionOnAnimEnd(animator, Anim_Loading, {this, &KeldTransferAnimationPanel::End_});
}

}  // namespace KeldSea
