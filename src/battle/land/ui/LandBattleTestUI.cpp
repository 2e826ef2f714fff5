#include "battle/land/ui/LandBattleTestUI.h"

#include "battle/land/fighters/LandNpcBase.h"
#include "battle/land/fighters/NpcMoveModBase.h"
#include "engine/base/Number.h"

namespace KeldSea {

static const char* const TestBoxRes = "Prefab/KeldSeaMod/UI/LandExplore/LandBattleDataBox";
static const char* const TestPanelRes = "Prefab/KeldSeaMod/UI/LandExplore/LandBattleDataPanel";
static const MadeFrom<LandBattleTestDataBox> testBoxMade{TestBoxRes};
static const MadeFrom<LandBattleTestUI> testPanelMade{TestPanelRes};

static std::string ValueName(auto value, std::vector<const char*> names) {
  return names.at(static_cast<size_t>(value));
}

static std::string FigureName(const LandNpcBase* npc) {
  return npc && npc->IsAlive && npc->GetRoleObj() ? npc->GetRoleObj()->Name() : "无";
}

LandBattleTestDataBox* LandBattleTestDataBox::CreateMe(const LandNpcBase* npc, Object* parent) {
  auto* me = CreateObjBinding<LandBattleTestDataBox>(TestBoxRes, parent);
  me->myNpc = npc;
  return me;
}

void LandBattleTestDataBox::FixedUpdate() {
  if (!myNpc || !myNpc->IsAlive) return;
  const LandNpcData& data = *myNpc->Data;
  DataText->SetText(
      Format("{0}阵营{1}\n名称{2}\n目标{3}\n", myNpc->NpcClass == LandNpcClass::leader ? "队长:" : "小兵:",
             ValueName(myNpc->Faction, {"Friend", "Enemy", "Neutral"}), FigureName(myNpc),
             FigureName(myNpc->CurTarget)) +
      Format("兵种类型:{0}\n当前状态{1}\n当前行为状态{2}\n",
             ValueName(data.NpcType, {"none", "foot", "spear", "knight"}),
             ValueName(myNpc->State, {"NONE", "MOVE", "ATTACK", "OCCUPY", "DIE"}),
             ValueName(myNpc->MoveMod->mState, {"NONE", "IDLE", "PURSUE", "AWAY", "STROLL", "OCCUPY"})) +
      Format("当前生命值:{0}\n当前攻击力:{1}\n当前攻击加成{2}\n", data.HP.ToString(), data.Atk,
             data.GetAtkRat()) +
      Format("当前减伤率:{0}\n当前速度倍率:{1}\n当前闪避率:{2}\n", data.GetArmor(), data.GetSpeedRate(),
             data.GetMissRat()));
}

LandBattleTestUI* LandBattleTestUI::CreateMe() {
  return CreateObjBinding<LandBattleTestUI>(TestPanelRes);
}

void LandBattleTestUI::SetTeamData(const std::vector<LandNpcBase*>& leftTeam,
                                   const std::vector<LandNpcBase*>& rightTeam) {
  for (auto* npc : leftTeam) LandBattleTestDataBox::CreateMe(npc, LeftArea.Get());
  for (auto* npc : rightTeam) LandBattleTestDataBox::CreateMe(npc, RightArea.Get());
}

}  // namespace KeldSea
