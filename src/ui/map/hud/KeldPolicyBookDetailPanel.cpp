#include "ui/map/hud/KeldPolicyBookDetailPanel.h"

#include "config/KeldConfig.h"
#include "core/values/LongExtend.h"
#include "engine/base/Number.h"
#include "game/fleet/KeldPlayerRoleData.h"
#include "game/fleet/KeldPolicyData.h"

namespace KeldSea {

static const char* const FullStr = "命令书已满";
static const char* const RecoverDayStr = "{0}后补充1命令书";
static const char* const BookCostInfo = "消耗{0}个命令书";
static const char* const HintStr =
    "命令书每<color=#F8C022>{0}</color>恢复1个,每天<color=#F8C022>0点</color>恢复所有购买次数";
static const MadeFrom<KeldPolicyBookDetailPanel> madeKeldPolicyBookDetailPanel{
    "Prefab/KeldSeaMod/UI/Panel/BookDetailPanel"};

KeldRefillPanelBase::Stock KeldPolicyBookDetailPanel::GetStock_() const {
  const KeldPolicyData& policy = *KeldPolicyData::me;
  return {.name = "命令书",
          .count = KeldPlayerRoleData::me->PolicyBook,
          .max = KeldConfig::PolicyMax,
          .full = KeldPlayerRoleData::me->CheckPolicyFull(),
          .recover = Format(RecoverDayStr, LongExtend::ToHM_CN(policy.GetPolicyRemainAddDay())),
          .fullInfo = FullStr,
          .hint = Format(HintStr, LongExtend::ToHM_CN(KeldPolicyData::PolicyAddTime)),
          .buys = policy.PolicyBuyCount,
          .buysRefill = policy.GetBuyPolicyRemainTime(),
          .buyPrice = KeldConfig::BuyPolicyBookCost,
          .buyCount = KeldConfig::PolicyBuyCount};
}

void KeldPolicyBookDetailPanel::Buy_() {
  KeldPolicyData::me->BuyPolicy();
}

void KeldPolicyBookDetailPanel::ShowUses_() {
  txt_TradeCost->SetText(Format(BookCostInfo, KeldConfig::TradePolicyCost));
  txt_BattleCost->SetText(Format(BookCostInfo, KeldConfig::BattlePolicyCost));
}

}  // namespace KeldSea
