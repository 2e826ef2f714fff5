#include "firstmode/records/TechnologyEffect.h"

#include "config/GameConfig.h"
#include "core/tLog.h"
#include "firstmode/records/CabinData.h"
#include "firstmode/records/SailorData.h"

static float SumLearned(std::initializer_list<std::pair<const char*, float>> gains) {
  float sum = 0;
  for (auto& [id, gain] : gains)
    if (TechnologyEffect::TechnologyTree->Get(id)) sum += gain;
  return sum;
}

static bool IsLockedBy(const std::string& technology) {
  return technology != "0" && !TechnologyEffect::TechnologyTree->Get(technology);
}

float TechnologyEffect::GetShipStaRat() {
  return SumLearned({{"4413", 0.1f}, {"4411", 0.1f}, {"4427", 0.1f}});
}
float TechnologyEffect::GetFAtkRat() {
  return SumLearned({{"4401", 0.1f}, {"4405", 0.15f}, {"4409", 0.15f}});
}
float TechnologyEffect::GetFAmrRat() {
  return SumLearned({{"4417", 0.2f}, {"4430", 0.1f}});
}
float TechnologyEffect::GetMAtkRat() {
  return SumLearned({{"4407", 0.2f}, {"4403", 0.15f}});
}
float TechnologyEffect::GetMAmrRat() {
  return SumLearned({{"4419", 0.15f}, {"4415", 0.1f}, {"4430", 0.1f}});
}
float TechnologyEffect::GetCargoRat() {
  const float rat = SumLearned({{"4421", 0.1f}, {"4424", 0.1f}, {"4426", 0.15f}, {"4429", 0.15f}});
  tLog::Log(rat, "厂库容量加成");
  return rat;
}
float TechnologyEffect::GetTradeDiscount() {
  return SumLearned({{"4422", 0.05f}, {"4425", 0.05f}});
}
float TechnologyEffect::GetVillageFriendRat() {
  return SumLearned({{"4432", 0.5f}, {"4435", 0.5f}, {"4438", 0.5f}});
}
float TechnologyEffect::GetFoodSaveRat() {
  return SumLearned({{"4434", 0.2f}, {"4437", 0.2f}, {"4440", 0.2f}});
}

bool TechnologyEffect::CheckShipLocked(const std::string& shipId) {
  return IsLockedBy(GameConfig::ShipCfg[shipId].Str("science"));
}

bool TechnologyEffect::CheckEquipLocked(const std::string& equipId) {
  const std::string& technology = GameConfig::EquipCfg[equipId].Str("e_science");
  if (equipId == "e1017") tLog::Log(TechnologyTree->Get(technology), "科技");
  return IsLockedBy(technology);
}

// --- Passive skills

// The sailor's skill, when it works in that kind of cabin.
static const Row* AutoSkillIn(const SailorData& sailor, const std::string& cabinType) {
  if (sailor.cfg.autoskill == "0") return nullptr;
  const Row& skill = GameConfig::AutoSkillCfg[sailor.cfg.autoskill];
  return skill.Str("roomtype") == cabinType ? &skill : nullptr;
}

float AutoSkill::AutoSkillEffect(const SailorData& sailor, const CabinData& cabin) {
  const Row* skill = AutoSkillIn(sailor, cabin.Type);
  if (!skill || cabin.Type == GameConfig::CapCabin) return 0;
  return skill->Float("sbrat") + skill->Float("slvrat") * static_cast<float>(sailor.lv);
}

// A captain's skill grows with the level of the cabin, all others with the sailor's.
void AutoSkill::CapAutoSKillEffect(const SailorData& sailor, CabinData& cabin) {
  const Row* skill = AutoSkillIn(sailor, GameConfig::CapCabin);
  if (!skill) return;
  const std::string& id = skill->Id();
  const float base = skill->Float("sbrat"),
              byLevel = skill->Float("slvrat") * static_cast<float>(cabin.Level);
  auto grown = [&](int attribute) {
    return (base + byLevel) * (static_cast<float>(attribute) * 0.5f / GameConfig::MaxSailorAttr + 0.5f);
  };
  if (id == "3013" || id == "3014") cabin.rsp += grown(sailor.AttrSail);
  if (id == "3015" || id == "3016") cabin.fAtkRat += grown(sailor.AttrCannon);
  if (id == "3017" || id == "3018")
    cabin.mAmrRat += grown(sailor.AttrLead), cabin.fAmrRat += grown(sailor.AttrLead);
  if (id == "3019") cabin.rangeRat += grown(sailor.AttrCannon);
  if (id == "3020") cabin.mAtkRat += grown(sailor.AttrLead);
  if (id == "3021" || id == "3022" || id == "3023") cabin.MeleeRat += base;
  if (id == "3022") cabin.MeleeAtkRat += byLevel;
  if (id == "3023") cabin.OneOnOneRat += skill->Float("slvrat");
}
