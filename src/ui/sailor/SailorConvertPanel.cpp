#include "ui/sailor/SailorConvertPanel.h"

#include "config/KeldConfig.h"
#include "game/fleet/KeldSailorData.h"
#include "game/fleet/KeldSailorProgressMgr.h"
#include "game/fleet/KeldSailorTools.h"
#include "game/state/KeldGameUtils.h"
#include "ui/framework/widgets/KeldCaptainFragItem.h"
#include "ui/framework/widgets/KeldCostItem.h"

namespace KeldSea {

static const char* const NormalTitle = "海员转化";
static const char* const LeadingTitle = "主角转化";
static const char* const NormalSailorConvertHint =
    "　海员转化后将会消失,转化会返还投入的经验书、精华、知识泉水和传闻等资源,确认要转化海员吗?";
static const char* const LeadingSailorConvertHint =
    "　主角不会转化为传闻，但可以重置回一级状态，"
    "转化后会返还投入的经验书、精华、知识泉水和传闻等资源，确认要转化主角吗？";
static const MadeFrom<SailorConvertPanel> madeSailorConvertPanel{
    "Prefab/KeldSeaMod/UI/SailorStatus/SailorDisMIss"};

void SailorConvertPanel::Init() {
  btn_Cancel->SetClick({this, &SailorConvertPanel::OnCancel});
  btn_Convert->SetClick({this, &SailorConvertPanel::OnConvert});
}

void SailorConvertPanel::SetData(const Shared<KeldSailorData>& sailor) {
  sailorData = sailor;
  ConvertType = KeldGameUtils::CheckMainRole(sailor->id) ? SailorConvertType::LeadingSailor
                                                         : SailorConvertType::NormalSailor;
  Show();
}

void SailorConvertPanel::Show() {
  bool leading = ConvertType == SailorConvertType::LeadingSailor;
  txt_Title->SetText(leading ? LeadingTitle : NormalTitle);
  txt_Hint->SetText(leading ? LeadingSailorConvertHint : NormalSailorConvertHint);
  auto cost = KeldSailorTools::GetSailorConvertCost(*sailorData);
  for (auto& [mat, amount] : cost)
    KeldCostItem::CreatMe(CostMatsFather.Get(), mat, amount, true)->ShowNumCol();
  btn_Convert->SetInteractable(KeldGameUtils::CheckMats(KeldGameUtils::ChangeUseMat(cost)));
  ShowRefund_(leading ? KeldSailorTools::GetMainRoleCulMats(*sailorData)
                      : KeldSailorTools::GetSailorCulMats(*sailorData));
}

void SailorConvertPanel::ShowRefund_(Dic<std::string, int> refund) {
  std::string fragments = KeldConfig::SailorMatTag + sailorData->id;
  if (int count = refund.Get(fragments))
    KeldCaptainFragItem::CreatMe(fragSpot_.Get())->InitNormal(sailorData->id, count, false);
  refund.Remove(fragments);
  for (auto& [mat, amount] : refund) {
    Object* cell = Object::Make("Cell", MatsFather.Get());  // the grid sizes this, the item itself
    cell->Add<Element>();
    KeldCostItem::CreatMe(cell, mat, amount);
  }
}

void SailorConvertPanel::OnConvert() {
  Kill();
  if (ConvertType == SailorConvertType::LeadingSailor)
    KeldSailorProgressMgr::ConvertMainRoler(sailorData);
  else
    KeldSailorProgressMgr::ConvertSailor(sailorData);
  ConvertCb();
}

}  // namespace KeldSea
