#include "ui/map/controls/MapEventCard.h"

#include "battle/sea/KeldBattleCalculator.h"
#include "battle/sea/KeldDropManager.h"
#include "battle/sea/SeaBattleFleetData.h"
#include "battle/sea/monsters/KeldMonsterMgr.h"
#include "config/IconPaths.h"
#include "config/KeldConfig.h"
#include "core/views/StagioUtils.h"
#include "engine/base/Number.h"
#include "game/sea/KXEventData.h"
#include "game/sea/KeldSeaEventsTools.h"
#include "game/state/KeldGameUtils.h"

namespace KeldSea {

static const char* const DropRes = "Prefab/KeldSeaMod/UI/Map/MapControl/EventDropItem";
static const char* const TxT_EnemyPower = "敌人战力";
static const char* const TxT_EnemyStrength = "敌人等级";
static const char* const TxT_EnemyLv = "威胁等级";
static const char* const TxT_EnemyTeamCount = "推荐队伍";
static const MadeFrom<EventControlDrop> madeDrop{DropRes};
static const MadeFrom<MapEventCard> madeMapEventCard{"Prefab/KeldSeaMod/UI/Map/MapControl/MapEventWidget"},
    madeInPanel{"Prefab/KeldSeaMod/UI/Map/MapControl/MapEventControl"};

static std::string MatIcon(const std::string& matId) {
  return Icons::Mates + KeldConfig::KXMatesCfg[matId].Str("icon");
}

EventControlDrop* EventControlDrop::CreatMe(Object* parent, const std::string& matId, int count) {
  auto* drop = StagioUtils::CreateObjBinding<EventControlDrop>(DropRes, parent);
  drop->icon_->SetSprite(MatIcon(matId.starts_with("SH") ? KeldConfig::ShipFragId : matId));
  drop->count_->SetText("x" + KeldGameUtils::GetSimpleNumStr(count));
  return drop;
}

void MapEventCard::Show(const KXEventData& event) {
  const Row& cfg = KeldConfig::KXEventCfg[event.ID];
  name_->SetText(cfg.Str("name"));
  info_->SetText(cfg.Str("info"));
  std::string picture = cfg.Str("icon");
  if (event.ID == KeldConfig::SailEvent_Monster)
    picture += "_" + KeldConfig::KXNpcFleetCfg[KeldConfig::EventMonster][event.ObjId].Str("maplogoid");
  icon_->SetSprite(KeldMonsterMgr::PictureOf(picture, Icons::Encounters));
  const std::string& kind = cfg.Str("type");
  type_->SetText(KeldConfig::SEventTypeDic.Get(kind));
  ShowCost(cfg.Str("cost"));
  for (auto& [matId, count] : KeldDropManager::AnalyzeDropMats(KeldSeaEventsTools::GetEventDropInfo(event)))
    EventControlDrop::CreatMe(drops_.Get(), matId, count);
  ShowRows(event, kind);
}

// "0": it costs nothing that could be shown.
void MapEventCard::ShowCost(const std::string& cost) {
  auto parts = Split(cost, ',');
  cost_->SetActive(parts.size() > 1);
  if (parts.size() < 2) return;
  costIcon_->SetSprite(MatIcon(parts[0]));
  costNum_->SetText("x" + parts[1]);
}

void MapEventCard::ShowRows(const KXEventData& event, const std::string& kind) {
  using Tools = KeldSeaEventsTools;
  if (kind == KeldConfig::SEventType_LandBattle)
    return Fill(TxT_EnemyLv, Tools::GetEventLandDiff(event) + KeldStrConfig::Lv, TxT_EnemyTeamCount,
                Tools::GetEventLandTeamCount(event) + KeldStrConfig::Team);
  if (kind != KeldConfig::SEventType_EBattle && kind != KeldConfig::SEventType_WBattle) return;
  int power = 0, level = 0;
  if (event.ID == KeldConfig::SailEvent_Monster) {
    level = ParseInt(Tools::GetEventSeaBattleDiff(event));
    power = static_cast<int>(
        KeldBattleCalculator::GetMonsterAllPower(KeldConfig::EventMonster, event.ObjId, level));
  } else if (kind == KeldConfig::SEventType_WBattle || event.ID == KeldConfig::SailEvent_Pirate) {
    level = ParseInt(Tools::GetEventSeaBattleDiff(event));
    if (auto fleet = Tools::GetKXEventBattleFleet(event))
      power = KeldBattleCalculator::GetBattleFleetPow(*fleet);
  }
  Fill(TxT_EnemyPower, KeldGameUtils::GetSimpleNumStr(power), TxT_EnemyStrength,
       ToText(level) + KeldStrConfig::Lv);
}

void MapEventCard::Fill(const char* label0, const std::string& value0, const char* label1,
                        const std::string& value1) {
  label0_->SetText(label0);
  value0_->SetText(value0);
  label1_->SetText(label1);
  value1_->SetText(value1);
}

}  // namespace KeldSea
