#include "ui/framework/widgets/KeldCaptainFragItem.h"

#include "config/IconPaths.h"
#include "config/KeldConfig.h"
#include "core/views/StagioUtils.h"
#include "game/fleet/KeldPlayerRoleData.h"
#include "game/state/KeldGameUtils.h"

namespace KeldSea {

static const char* const ItemInfo = "自身传闻\n";
static const MadeFrom<KeldCaptainFragItem> madeKeldCaptainFragItem{KeldCaptainFragItem::Res};

KeldCaptainFragItem* KeldCaptainFragItem::CreatMe(Object* parent) {
  return StagioUtils::CreateObjBinding<KeldCaptainFragItem>(Res, parent);
}

void KeldCaptainFragItem::ShowFace(const std::string& capId) {
  ID = capId;
  img_Icon->SetSprite(Icons::Roles + KeldConfig::KXSailorCfg[capId].Str("icon"));
}

void KeldCaptainFragItem::InitOnlyIcon(const std::string& capId) {
  ShowFace(capId);
  txt_Num->object()->SetActive(false);
}

void KeldCaptainFragItem::InitNormal(const std::string& capId, int num, bool showHave) {
  ShowFace(capId);
  Num = num;
  std::string amount = KeldGameUtils::GetSimpleNumStr(num);
  if (showHave)
    amount = KeldGameUtils::GetSimpleNumStr(KeldPlayerRoleData::me->SailorMatCount(capId)) + "/" + amount;
  txt_Num->object()->SetActive(true);
  SetText(ItemInfo + amount);
}

bool KeldCaptainFragItem::Enough() const {
  return KeldPlayerRoleData::me->CheckSailorMat(ID, Num);
}

void KeldCaptainFragItem::ShowEnough() {
  if (!Enough()) SetText(KeldGameUtils::GetColorStr(txt_Num->GetText(), KeldConfig::NegativeCol));
}

void KeldCaptainFragItem::ShowNumCol() {
  SetText(KeldGameUtils::GetColorStr(txt_Num->GetText(),
                                     Enough() ? KeldConfig::PositiveCol : KeldConfig::NegativeCol));
}

}  // namespace KeldSea
