#include "ui/fleet/yard/BuildPanelBase.h"

#include "config/KeldConfig.h"
#include "core/values/LongExtend.h"
#include "ui/framework/talks/KeldNpcChat.h"
#include "ui/framework/widgets/KeldCostItem.h"

namespace KeldSea {

void BuildPanelBase::Open_(const char* greeting, const char* lackMatTalk) {
  lackMatTalk_ = lackMatTalk;
  chatObj = KeldNpcChat::CreateAside(greeting, chatPos_.Get());
  BackBtn->SetClick({this, &BuildPanelBase::OnBack_});
  BuildBtn->SetClick({this, &BuildPanelBase::OnBuild_});
}

void BuildPanelBase::Kill(SimpleCallback cb) {
  if (chatObj) chatObj->Kill();
  KeldPanelBase::Kill(std::move(cb));
}

void BuildPanelBase::ShowCosts_(const KeldGameUtils::Mats& costs, int minutes) {
  costs_ = costs;
  BuildBtn->SetInteractable(true);
  price_->SetActive(true);
  unlockText->SetText("");
  timeText->SetText(LongExtend::ToHM_CN(minutes * 60LL));

  int gold = costs.Get(KeldConfig::GoldID);
  std::string number = KeldGameUtils::GetSimpleNumStr(-gold);
  bool enough = KeldGameUtils::CheckMat(KeldConfig::GoldID, gold);
  GoldText->SetText(enough ? number : KeldGameUtils::GetColorStr(number, KeldConfig::NegativeCol));
  for (Object* old : costRoot->Children()) old->Destroy();
  for (auto& [mat, amount] : costs)
    if (mat != KeldConfig::GoldID) KeldCostItem::CreatMe(costRoot.Get(), mat, -amount)->ShowEnough();
}

void BuildPanelBase::ShowLock_(const std::string& reason) {
  BuildBtn->SetInteractable(false);
  price_->SetActive(false);
  unlockText->SetText(reason);
}

void BuildPanelBase::OnBuild_() {
  if (!KeldGameUtils::CheckMats(costs_)) return chatObj->Reload(lackMatTalk_, {});
  Order_();
  OnBack_();
}

}  // namespace KeldSea
