#include "firstmode/port/workshop/EquipmentWidget.h"

#include "config/GameConfig.h"
#include "core/tLog.h"
#include "engine/base/Number.h"
#include "firstmode/records/ShipSlotData.h"

static const MadeFrom<EquipmentWidget> madeEquipmentWidget{EquipmentWidget::ResPath};

void EquipmentWidget::Show(const std::string& equipId, bool isLock, SimpleCallback onClick) {
  const Row& equip = GameConfig::EquipCfg[equipId];
  img_Icon->SetSprite(IconPath + equip.Str("icon"));
  txt_Name->SetText(equip.Str("e_name"));
  btn_Main->SetClick([] { tLog::Log("点击了"); });
  btn_Main->OnClick(std::move(onClick));
  LockMask->SetActive(isLock);
}

EquipInfoRows::Rows EquipInfoRows::Of(const EquipData& equip) {
  if (equip.Type == GameConfig::CannonSlot || equip.Type == GameConfig::DeckSlot) {
    const CannonData& gun = *equip.cannonData;
    return {{"攻击力", ToText(gun.CannonAtk)},
            {"射程", ToText(gun.CannonRange)},
            {"发射间隔", ToText(gun.CannonFsp)},
            {"杀伤水手", ToText(gun.CannonKsrat)}};
  }
  const auto percent = [](float ratio) { return ToText(static_cast<int>(ratio * 100.f)) + "%"; };
  const Rows::value_type speed{"航速加成", percent(equip.rspRat)}, ram{"撞击加成", percent(equip.mAtkRat)},
      fire{"炮击加成", percent(equip.fAtkRat)}, steer{"转向角度", ToText(static_cast<int>(equip.rste))};
  const Dic<std::string, Rows> byEffect{{"famr", Rows{{"炮击防御", ToText(equip.fAmr)}}},
                                        {"mamr", Rows{{"撞击防御", ToText(equip.mAmr)}}},
                                        {"edc", Rows{{"耐久加成", percent(equip.StaRat)}}},
                                        {"sp", Rows{speed}},
                                        {"mp", Rows{ram}},
                                        {"fp", Rows{fire}},
                                        {"ste", Rows{steer}},
                                        {"fpmp", Rows{ram, fire}},
                                        {"spste", Rows{speed, steer}}};
  return byEffect.Get(GameConfig::EquipEffecCfg.Cell(equip.Id, "atype"));
}

void EquipInfoRows::Show(const Object& father, const EquipData& equip, const std::string& rowName) {
  const Rows rows = Of(equip);
  for (size_t i = 0; i < EquipInfoC; ++i) {
    Object& row = *father.Find(Format("{0}{1}", rowName, i));
    row.SetActive(i < rows.size());
    if (i >= rows.size()) continue;
    row.Find<Text>("")->SetText(rows[i].first);
    row.Find<Text>("Data")->SetText(rows[i].second);
  }
}
