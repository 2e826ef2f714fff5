#include "ui/map/hud/KeldWalletDetailPanel.h"

#include "config/KeldConfig.h"
#include "core/values/LongExtend.h"
#include "engine/base/Number.h"
#include "game/fleet/KeldPlayerRoleData.h"
#include "game/fleet/KeldPolicyData.h"
#include "game/sea/KeldSeaEventsTools.h"

namespace KeldSea {

static const char* const WalletFullStr = "行囊已满";
static const char* const WalletRecoverDayStr = "{0}后补充1行囊";
static const char* const BagCostInfo = "消耗{0}个行囊";
static const char* const WalletHintStr =
    "行囊每<color=#F8C022>{0}</color>恢复1个,每天<color=#F8C022>0点</color>恢复所有购买次数";
static const MadeFrom<KeldWalletDetailPanel> madeKeldWalletDetailPanel{
    "Prefab/KeldSeaMod/UI/Panel/BagDetailPanel"};

KeldRefillPanelBase::Stock KeldWalletDetailPanel::GetStock_() const {
  const KeldPolicyData& policy = *KeldPolicyData::me;
  return {.name = "行囊",
          .count = KeldPlayerRoleData::me->Wallet,
          .max = KeldConfig::WalletMax,
          .full = KeldPlayerRoleData::me->CheckWalletFull(),
          .recover = Format(WalletRecoverDayStr, LongExtend::ToHM_CN(policy.GetWalletRemainAddDay())),
          .fullInfo = WalletFullStr,
          .hint = Format(WalletHintStr, LongExtend::ToHM_CN(KeldPolicyData::WalletAddTime)),
          .buys = policy.WalletBuyCount,
          .buysRefill = policy.GetBuyWalletRemainTime(),
          .buyPrice = KeldConfig::BuyWalletCost,
          .buyCount = KeldConfig::WalletBuyCount};
}

void KeldWalletDetailPanel::Buy_() {
  KeldPolicyData::me->BuyWallet();
}

static int SailEventWalletCost(const std::string& eventId) {
  return -KeldSeaEventsTools::GetKXEventCost(eventId).Get(KeldConfig::WalletId);
}

void KeldWalletDetailPanel::ShowUses_() {
  auto show = [](Text& text, int cost) {
    text.SetText(Format(BagCostInfo, cost));
    text.object()->Parent()->SetActive(cost != 0);  // it asks for something else
  };
  show(*txt_VillageCost, KeldConfig::VillageWalletCost);
  show(*txt_PortCost, KeldConfig::PortWalletCost);
  show(*txt_TransferCost, KeldConfig::TransferWalletCost);
  show(*txt_TRockCost, SailEventWalletCost(KeldConfig::SailEvent_TRock));
  show(*txt_MRockCost, SailEventWalletCost(KeldConfig::SailEvent_MRock));
  show(*txt_RobCost, SailEventWalletCost(KeldConfig::SailEvent_Pirate));
  show(*txt_MonsterCost, SailEventWalletCost(KeldConfig::SailEvent_Monster));
  show(*txt_StormLandCost, SailEventWalletCost(KeldConfig::SailEvent_StormIsland));
}

}  // namespace KeldSea
