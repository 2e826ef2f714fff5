// Placing the armies and their labels.
#include <algorithm>

#include "battle/land/LandBattleMain.h"
#include "battle/land/LandBattleView.h"
#include "battle/land/LandSupShip.h"
#include "battle/land/fighters/LandNpcCaptain.h"
#include "battle/land/fighters/LandNpcManager.h"
#include "battle/land/ui/LandEliteInfoPanel.h"
#include "battle/land/ui/LandTroopInfo.h"
#include "battle/land/views/LandRoleView.h"
#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "engine/base/Number.h"
#include "game/fleet/KeldSailorData.h"
#include "game/landexplore/KeldLandCalculator.h"
#include "game/landexplore/LandExploreTeamData.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/sailor/KeldSailorTroopPanel.h"

namespace KeldSea {

static bool IsSomebody(const std::string& id) {
  return id != "0" && !id.empty();
}

static void MoveLabel(const Ref<LandTroopInfo>& label, const Object* mark) {
  if (mark) label->SetPos(mark->Pos());
}

static LandTroopInfo* PlaceLabel(const std::string& name, int lv, const Object* mark) {
  auto* label = LandTroopInfo::CreatMe(nullptr, name, lv);
  MoveLabel(label, mark);
  return label;
}

// --- Both sides

Vector2 LandBattleMain::Anchor_(const Lineup& team) const {
  return team.isRight ? battleView->GetAreanRightPos(team.slot) : battleView->GetAreanLeftPos(team.slot);
}

LandNpcBase* LandBattleMain::Enlist_(Shared<LandNpcBase> npc, bool isRight, bool isLeader) {
  npc->Faction = isRight ? NpcFaction::Enemy : NpcFaction::Friend;
  if (isLeader) npc->NpcClass = LandNpcClass::leader;
  if (!isRight)
    npc->Data->ChangeAtkByMoral(BattleModType == LandBattleMod::LandTest ? LeftMoral : *Party_().TeamMorale);
  (isRight ? RightArmy : LeftArmy).push_back(npc.get());
  return fighters_.emplace_back(std::move(npc)).get();
}

void LandBattleMain::PlaceElite_(const Lineup& team) {
  Enlist_(LandNpcManager::CreateElite(team.cap, team.skill, team.lv, Anchor_(team), true, BattleRect), true,
          true);
}

LandArmy LandBattleMain::PlaceSoldiers_(const Lineup& team) {
  LandArmy soldiers;
  const Vector2 anchor = Anchor_(team);
  const std::string captain = IsSomebody(team.cap) ? team.cap : "";
  for (const TroopPosData& place : KeldConfig::TroopFormCfg.GetTroopForm(team.count)) {
    if (place.Index >= team.count) continue;
    const Vector2 pos = anchor + Vector2{team.isRight ? -place.Pos.x : place.Pos.x, place.Pos.y};
    auto npc = LandNpcManager::CreateTroop(captain, team.troop, team.lv, pos, team.isRight, BattleRect);
    if (!npc) continue;
    if (BattleModType == LandBattleMod::LandTest)
      npc->RoleObj->object()->SetName(
          Format(team.isRight ? "右边 {0}号位 {1}" : "左边 {0}号位 {1}", team.slot, place.Index));
    soldiers.push_back(Enlist_(npc, team.isRight, false));
  }
  return soldiers;
}

// --- The player's

// With nobody before it, a team of the second rank has its labels as close as those of the first. Behind the
// middle they take the place of the lower team's when there is none.
static void PlaceMarks(const LandBattleView& view, const LandBattleMain::Slots& teams) {
  const auto stands = [&](int slot) {
    const auto team = teams.Get(slot, nullptr);
    return team && IsSomebody(team->CapId);
  };
  const auto place = [&](int slot) { return view.LeftPosGroup->Find("LeftPos" + ToText(slot)); };
  for (auto* mark : {"SailorInfoPos", "InfoPos"}) {
    for (int front : {1, 2, 3}) {
      Object* behind = place(front + 3);
      const Object* like = stands(front) ? behind->Find("Behind") : place(front);
      behind->Find(mark)->SetLocalPos(like->Find(mark)->LocalPos());
    }
    if (stands(1) && !stands(3)) place(4)->Find(mark)->SetPos(place(3)->Find(mark)->Pos());
  }
}

void LandBattleMain::InitFriendArmy_(const LandExploreTeamData& party, bool isTutorial) {
  PlaceMarks(*battleView, party.BattleTeams);
  for (auto& [slot, team] : party.BattleTeams) {
    if (!team || !IsSomebody(team->CapId)) continue;
    const int lv = isTutorial ? 1 : KeldLandCalculator::GetMySailorData(team->CapId)->lv;
    InitLeftTeam_({slot, false, team->CapId, "0", team->SoliderId, lv, team->HeadCount.Cur});
  }
}

void LandBattleMain::InitLeftTeam_(const Lineup& team) {
  LandArmy& fighters = TeamSoldierDic[team.slot];
  fighters.push_back(
      Enlist_(LandNpcManager::CreateCaptain(team.cap, Anchor_(team), false, BattleRect), false, true));
  const std::string& captain = KeldConfig::KXSailorCfg[team.cap].Str("name");
  LeftCapInfo.Set(team.slot, PlaceLabel(captain, team.lv, battleView->GetLeftCapInfoPos(team.slot)));
  if (!IsSomebody(team.troop) || team.count < 1) return;
  for (LandNpcBase* soldier : PlaceSoldiers_(team)) fighters.push_back(soldier);
  const std::string& name = KeldConfig::KXLandSoldierCfg[team.troop].Str("name");
  const std::string ungraded = name.substr(0, name.find_first_of("1234"));
  LeftTroopInfo.Set(team.slot, PlaceLabel(ungraded, team.lv, battleView->GetLeftInfoPos(team.slot)));
}

void LandBattleMain::RefreshTeamPos(const Slots& newBattleTeams) {
  Dic<int, int> newSlots;
  for (auto& [slot, team] : Party_().BattleTeams)
    if (team) newSlots.Set(slot, GetNewTeamKey_(team, newBattleTeams));
  Party_().SetBattleTeams(newBattleTeams);
  PlaceMarks(*battleView, newBattleTeams);

  const auto capLabels = std::exchange(LeftCapInfo, {}), troopLabels = std::exchange(LeftTroopInfo, {});
  const auto teams = std::exchange(TeamSoldierDic, {});
  for (auto& [slot, fighters] : teams) {
    const int to = newSlots.Get(slot, slot);
    const Vector2 way = battleView->GetAreanLeftPos(to) - battleView->GetAreanLeftPos(slot);
    for (LandNpcBase* npc : TeamSoldierDic.Set(to, fighters)) npc->SetPos(npc->GetPos() + way);
    if (auto* label = capLabels.Find(slot))
      MoveLabel(LeftCapInfo.Set(to, *label), battleView->GetLeftCapInfoPos(to));
    if (auto* label = troopLabels.Find(slot))
      MoveLabel(LeftTroopInfo.Set(to, *label), battleView->GetLeftInfoPos(to));
  }
}

int LandBattleMain::GetNewTeamKey_(const Team& team, const Slots& slots) {
  for (auto& [slot, other] : slots)
    if (other == team) return slot;
  tLog::LogError("获取位置出错");
  return -1;
}

// --- The enemy's

std::vector<LandBattleMain::Lineup> LandBattleMain::EnemyLineups_() const {
  std::vector<Lineup> teams;
  for (int slot = 1; slot <= KeldConfig::MaxLandBattleTeamCount; ++slot) {
    auto column = [&](const char* name) { return battleJson->Str(name + ToText(slot)); };
    const std::string troop = column("army");
    const int count = IsSomebody(troop) ? KeldConfig::KXLandMonsterCfg[troop].Int("num") : 0;
    teams.push_back({slot, true, column("elit"), column("skill"), troop, EnemyLv, count});
  }
  return teams;
}

void LandBattleMain::InitEnemyArmy_() {
  for (const Lineup& team : EnemyLineups_()) InitRightTeam_(team);
  const std::string& camp = KeldConfig::KXLandMonsterCfg[battleJson->Str("army1")].Str("camp");
  battleView->BGObj->ShowCamp(camp);
  RightFleet.front()->ShipView->object()->SetActive(camp == "pirates");  // nobody else came by ship
}

void LandBattleMain::InitRightTeam_(const Lineup& team) {
  auto label = [&](const Row& row, const Object* mark, SimpleCallback onClick) {
    RightArmyInfo.emplace_back(PlaceLabel(row.Str("name"), team.lv, mark))->SetClick(std::move(onClick));
  };
  if (IsSomebody(team.cap)) {
    PlaceElite_(team);
    label(KeldConfig::KXLandEliteCfg[team.cap], battleView->GetRightCapInfoPos(team.slot),
          [team] { ShowEnemyEliteInfo(team.cap, team.skill, team.lv); });
  }
  if (team.count < 1) return;
  for (LandNpcBase* soldier : PlaceSoldiers_(team)) EnemyTeamDic[team.troop].push_back(soldier);
  label(KeldConfig::KXLandMonsterCfg[team.troop], battleView->GetRightInfoPos(team.slot),
        [team] { ShowEnemyTroopInfo(team.troop, team.lv, team.count); });
}

void LandBattleMain::ShowEnemyEliteInfo(Text elite, Text skillId, int lv) {
  if (auto* panel = KeldUIManager::CreatePanel<LandEliteInfoPanel>()) panel->SetData(elite, skillId, lv);
}

void LandBattleMain::ShowEnemyTroopInfo(Text troopId, int lv, int count) {
  if (auto* panel = KeldUIManager::CreatePanel<KeldSailorTroopPanel>())
    panel->SetMonsterData(troopId, lv, count);
}

// --- Only tried out: no labels, and nothing is written back

void LandBattleMain::InitTestArmy_(const TestTeams& teams, bool isRight) {
  int slot = 0;
  for (const LandBattleTestTeam& team : teams) {
    ++slot;
    if (team.isOn)
      InitTestTeam_({slot, isRight, team.Cap, team.CapSkill, team.TeamType, team.lv, team.TeamCount});
  }
}

void LandBattleMain::InitTestTeam_(const Lineup& team) {
  if (IsSomebody(team.cap) && team.isRight)
    PlaceElite_(team);
  else if (IsSomebody(team.cap))
    Enlist_(CreatTestLandCap_(team), false, true);
  if (IsSomebody(team.troop)) PlaceSoldiers_(team);
}

// From a record of its own: the player's would be saved with these levels.
Shared<LandNpcBase> LandBattleMain::CreatTestLandCap_(const Lineup& team) const {
  KeldSailorData sailor(team.cap);
  sailor.lv = std::clamp(team.lv, 1, KeldConfig::SailorMaxLv);
  auto data = std::make_shared<LandNpcData>(sailor.LandAtk(), sailor.LandHp(), 0, 0);
  auto captain = MakeHeld<LandNpcCaptain>(data, team.cap, Anchor_(team), false, BattleRect);
  captain->OnNone();
  return captain;
}

}  // namespace KeldSea
