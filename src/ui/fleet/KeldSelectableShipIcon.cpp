#include "ui/fleet/KeldSelectableShipIcon.h"

#include "config/IconPaths.h"
#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "core/views/StagioUtils.h"
#include "engine/base/Number.h"
#include "engine/ui/Layout.h"
#include "game/fleet/KeldSailorData.h"
#include "game/fleet/KeldShipData.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPlayerGameData.h"

namespace KeldSea {

static const char* const RecoverStr = "整备{0}天";
static const char* const LvStr = "Lv{0}";
static const MadeFrom<KeldSelectableShipIcon> madeKeldSelectableShipIcon{KeldSelectableShipIcon::Res};

KeldSelectableShipIcon* KeldSelectableShipIcon::CreatMe(Object* parent) {
  auto* icon = StagioUtils::CreateObjBinding<KeldSelectableShipIcon>(Res, parent);
  icon->btn_Icon->SetClick({icon, &KeldSelectableShipIcon::ForceClick});
  return icon;
}

void KeldSelectableShipIcon::SetShipData(const Ship& ship) {
  ShipData = ship;
  RefreshShow();
}

void KeldSelectableShipIcon::RefreshShow() {
  if (!ShipData) return tLog::LogError("船只icon数据错误");
  const Row& cfg = *ShipData->ShipCfg;
  txt_Level->SetText(Format(LvStr, ShipData->Level));
  const std::string& rank = cfg.Str("rank");
  img_BG->SetSprite(Icons::QualityBG + rank);
  txt_Rank->SetText(KeldGameUtils::GetColorStr(rank, KeldConfig::RankColorDic.Get(rank)));
  img_Icon->SetSprite(Icons::Ship + cfg.Str("resid"));
  sld_Sailor->SetFill(ShipData->SailorAmount.GetRat());
  sld_Sta->SetFill(ShipData->EdtAmount.GetRat());
  txt_Name->SetText(cfg.Str("name"));
  ShowCap();
  ShowType(*ts_Type, ShipData->Type);
}

void KeldSelectableShipIcon::ShowType(const Object& marks, const std::string& shipType) {
  static const Dic<std::string, std::string> types{{"0", "Explore"}, {"1", "Trade"}, {"2", "Battle"}};
  for (Object* mark : marks.Children()) mark->SetActive(mark->Name() == types.Get(shipType));
}

void KeldSelectableShipIcon::ShowCap() {
  auto cap = ShipData->CheckCap() ? KeldPlayerGameData::Me->GetMySailorData(ShipData->Cap) : nullptr;
  go_NoCap->SetActive(!cap);
  go_Cap->SetActive(cap != nullptr);
  if (!cap) return;
  img_CapBg->SetSprite(Icons::Quality + cap->cfg.rare);
  img_Cap->SetSprite(Icons::Roles + cap->cfg.icon);
}

void KeldSelectableShipIcon::ShowAfterBattle(Object& row, const std::vector<Ship>& ships) {
  for (auto& ship : ships) {
    auto* icon = CreatMe(&row);
    icon->SetShipData(ship);
    icon->ShowBarAndCap();
    icon->SetClickable(false);
    if (ship->EdtAmount.Cur == 0) icon->ShowSink();
  }
  const float free = row.Parent()->element()->Size().x - row.element()->Size().x;
  if (free > 0) row.Get<Layout>()->SetPadding(free / 2, 0, free / 2, 0);
}

void KeldSelectableShipIcon::ShowInstead(Object* mark) {
  for (Object* one : {&*go_Lock, &*go_AddShip, &*go_Ship}) one->SetActive(one == mark);
}

void KeldSelectableShipIcon::ShowPictureOnly() {
  for (Object* part : go_Ship->Children()) part->SetActive(part == img_Icon->object());
  img_Icon->object()->SetLocalScale({1.2f, 1.2f});
}

void KeldSelectableShipIcon::ShowRecover() {
  bool on = ShipData && ShipData->CheckRecover();
  if (on) txt_Recover->SetText(Format(RecoverStr, ShipData->GetRecoverRemain()));
  go_Recover->SetActive(on);
}

// Then touches reach what holds the card.
void KeldSelectableShipIcon::SetClickable(bool on) {
  btn_Icon->object()->SetActive(on);
}

void KeldSelectableShipIcon::SetLocalInfo(bool active, const std::string& text) {
  go_Local->SetActive(active);
  txt_Local->SetText(text);
}

}  // namespace KeldSea
