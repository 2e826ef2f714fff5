#include "ui/port/merchants/GetTreasurePanel.h"

#include "config/IconPaths.h"
#include "config/KeldConfig.h"
#include "game/faction/FactionBase.h"
#include "game/faction/FactionManager.h"
#include "game/fleet/ExploreFleetData.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPlayerGameData.h"
#include "game/trade/TreasureData.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/port/merchants/KeldNpcTradeDialog.h"

namespace KeldSea {

static const MadeFrom<GetTreasurePanel> madeBooty{"Prefab/KeldSeaMod/UI/Port/College/FindTreasure"};

void GetTreasurePanel::Init() {
  SetSortingOrder(UIOrderLayer::UnderTop);
  btn_Confirm->SetClick({this, &GetTreasurePanel::OnConfirm});
}

void GetTreasurePanel::SetData(const std::string& nation, Shared<TreasureData> data) {
  Nation = nation;
  MyData = std::move(data);
  const Row& cfg = KeldConfig::KXTreasureCfg[MyData->ID];
  img_Icon->SetSprite(Icons::Treasure + cfg.Str("icon"));
  txt_Name->SetText(cfg.Str("name"));
  txt_Gold->SetText(KeldGameUtils::GetSimpleNumStr(cfg.Int("price")));
  txt_Info->SetText(cfg.Str("des"));
}

void GetTreasurePanel::OnConfirm() {
  Kill();
  ExploreFleetData& fleet = *KeldPlayerGameData::Me->FleetData;
  if (fleet.CheckTeasureFull())
    return KeldUIManager::CreatKeldDialog(FullTreasureTalk, {this, &GetTreasurePanel::CreatEndTalk});
  fleet.AddTreasure(MyData);
  CreatEndTalk();
}

void GetTreasurePanel::CreatEndTalk() {
  auto faction = FactionManager::me->WorldNpcFactions.Get(Nation);
  if (!faction) return;  // nobody is left to bear a grudge
  auto talks = KeldGameUtils::GetKXTalks(EndTalk);
  talks[0] = talks[0].GetMessageFormat({faction->FactionCfg().Str("fname"),
                                        ToText(KeldConfig::TradeBeAttackedLossFriend),
                                        ToText(faction->RelationNum)});
  KeldUIManager::CreatKeldDialog(talks);
}

}  // namespace KeldSea
