// One sailor that the player owns: level, star, abilities, skills and where the sailor serves. The save root
// owns the records by sailor id. What upgrades cost is the sailor screens' business; what abilities do,
// KeldAbilityCalculator's.
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "config/KeldConfig.h"
#include "core/values/DataSaveBase.h"
#include "engine/base/Dic.h"
#include "engine/base/Shared.h"

class Row;

namespace KeldSea {

struct KeldSailorCfg {  // a row of the sailor table
  KeldSailorCfg() = default;
  explicit KeldSailorCfg(const Row& row);
  std::string id, name, icon, info, avatar, rare;
  Dic<int, std::string> Abi;  // slot 1 to 3 -> ability; "0" is none, here and below
  std::string SeaSkillAbi = "0", LandSkillAbi = "0", landtroop = "0";
};

// A normal ability: its id stays, its level chooses the value. Skills have a table row for each level.
class SailorAbilityData : public DataSaveBase {
 public:
  explicit SailorAbilityData(const std::string& id) : Id(id) {}
  explicit SailorAbilityData(const Json& data) { SailorAbilityData::InitFromJson(data); }
  void InitFromJson(const Json& data) override;  // "id,level"
  Json SaveToJson() override;

  std::string Id;
  int Lv = 1, MaxLv = 1;

  virtual std::string NextLvId() const { return "null"; }
  virtual std::string AbilType() const { return KeldConfig::SailorAbil_Normal; }
  virtual std::string AbilName() const;

  bool CanLevelUp() const { return Lv < MaxLv; }
  void LvUp();
  void UpdateMaxLv(int sailorLevel);  // what the sailor's level allows; never falls
  std::string AbilClass() const;
  bool CheckClass(const std::string& abilClass) const { return AbilClass() == abilClass; }
  bool CheckEffect(const std::string& effect) const;
};

class SeaSkillAbilityAdata : public SailorAbilityData {
 public:
  using SailorAbilityData::SailorAbilityData;
  std::string NextLvId() const override;
  std::string AbilType() const override { return KeldConfig::SailorAbil_SeaSkill; }
  std::string AbilName() const override;
};

class LandSkillAbilityAdata : public SailorAbilityData {
 public:
  using SailorAbilityData::SailorAbilityData;
  std::string NextLvId() const override;
  std::string AbilType() const override { return KeldConfig::SailorAbil_LandSkill; }
  std::string AbilName() const override;
};

class LandTroopAbilityAdata : public SailorAbilityData {
 public:
  using SailorAbilityData::SailorAbilityData;
  std::string NextLvId() const override;
  std::string AbilType() const override { return KeldConfig::SailorAbil_LandTroop; }
  std::string AbilName() const override;
};

enum class SailorAllotType { Building = 1, Command = 2, BattleFleet = 3, TradeFleet = 4, ExploreFleet = 5 };

// Where a sailor serves.
class SailorAllotData {
 public:
  explicit SailorAllotData(SailorAllotType type, std::string info = {})
      : AllotType(type), Info(std::move(info)) {}
  explicit SailorAllotData(const std::string& save);
  std::string Save() const;

  SailorAllotType AllotType;
  std::string Info;

  // The fleet works out its ships anew.
  static void RefreshSailorAllot(const SailorAllotData& allot);
};

class KeldSailorData : public DataSaveBase {
 public:
  using Ability = Shared<SailorAbilityData>;

  explicit KeldSailorData(const std::string& sid);
  explicit KeldSailorData(const char* sid) : KeldSailorData(std::string(sid)) {}
  explicit KeldSailorData(const Json& data) { KeldSailorData::InitFromJson(data); }
  void InitFromJson(const Json& data) override;
  Json SaveToJson() override;

  std::string id;
  KeldSailorCfg cfg;
  Shared<SailorAllotData> allotData;  // none when free
  int MaxStar = 1, TotalExp = 0, star = 1, lv = 1, IsHired = 0, IsOccupy = 0;
  Dic<int, Ability> SailorAbillityDic;  // normal abilities by slot
  Shared<LandTroopAbilityAdata> LandTroopAbi;
  Shared<LandSkillAbilityAdata> LandSkillAbi;
  Shared<SeaSkillAbilityAdata> SeaSkillAbi;

  int GetMaxLevel() const;
  int GetStarUpLevel() const;
  bool CanLevelUp() const { return lv < GetMaxLevel(); }
  bool IsFullLv() const;
  bool CanStarUp() const { return star < MaxStar && lv >= GetStarUpLevel(); }
  bool CheckOccupy() const { return IsOccupy == 1; }
  std::vector<Ability> GetActiveAbils() const { return SailorAbillityDic.Values(); }
  std::string SeaBattleSkill() const { return SeaSkillAbi ? SeaSkillAbi->Id : "0"; }
  std::string LandBattleSkill() const { return LandSkillAbi ? LandSkillAbi->Id : "0"; }
  std::string LandTroop() const { return LandTroopAbi ? LandTroopAbi->Id : "0"; }
  int LandHp() const;
  int LandAtk() const;
  bool CheckReset() const;  // nothing but the star was raised

  void LevelUp();
  void StarUp();
  void LvUpAbility(const Ability& ability);
  void LvUpSkillAbility(const Ability& skill);
  void SetOccupy(Shared<SailorAllotData> allot);
  void CancelOccupy();
  void Reset();
  void RefreshData() const;  // of the fleet the sailor serves in
  void RefreshAbility() { UpdateAbillityMaxLv(); }
  void UpdateAbillityMaxLv();
  void Cheat_RefreshAbility();

 private:
  void InitCfg_();
  void InitAbility_();
  std::vector<Ability> Skills_() const;  // those there are: troop, land skill, sea skill
};

}  // namespace KeldSea
