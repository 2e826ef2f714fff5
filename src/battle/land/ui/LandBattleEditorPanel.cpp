#include "battle/land/ui/LandBattleEditorPanel.h"

#include "battle/land/LandBattleMain.h"
#include "battle/land/LandBattleView.h"
#include "config/IconPaths.h"
#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/DragCard.h"
#include "game/landexplore/LandExploreTeamData.h"
#include "game/landexplore/LandSprites.h"
#include "game/landexplore/ui/LandExploreTeamInfo.h"

namespace KeldSea {

static const char* const EditorCapRes = "Prefab/KeldSeaMod/UI/LandExplore/LandEditorCap";
static const MadeFrom<LandEditorCapWidget> editorCapMade{EditorCapRes};
static const MadeFrom<LandBattleEditorPanel> editorMade{"Prefab/KeldSeaMod/UI/LandExplore/EditTeamBoard"};

LandEditorGridWidget* LandEditorGridWidget::CreatMe(Object* ts, int pos) {
  auto* me = ts->Add<LandEditorGridWidget>();
  me->Pos = pos;
  return me;
}

LandEditorCapWidget* LandEditorCapWidget::CreatMe(Object* parent, Team battleTeam) {
  auto* me = CreateObjBinding<LandEditorCapWidget>(EditorCapRes, parent);
  me->BattleTeam = std::move(battleTeam);
  me->object()->GetOrAdd<Canvas>()->SetOrder(static_cast<int>(UIOrderLayer::UnderTop));
  auto* drag = me->object()->Add<DragCard>();
  drag->picked = {me, [me](Object*) { me->BeginDragCb(me); }};
  drag->dropped = {me, &LandEditorCapWidget::OnEndDrag};
  LandSprites::ShowCaptain(me->BattleTeam->CapId, *me->img_Cap, *me->img_CapBG, *me->img_FrontMask);
  me->troop_->SetSprite(Icons::Troop + KeldConfig::KXLandSoldierCfg[me->BattleTeam->SoliderId].Str("icon"));
  return me;
}

void LandEditorCapWidget::OnEndDrag(Object*, Object* under) {
  tLog::Log(under->Name());
  DragEndCallback(BattleTeam, under);
}

void LandBattleEditorPanel::InitData(const Dic<int, Team>& teamData) {
  BattleTeams = teamData;
  SetSortingOrder(UIOrderLayer::UpWindow);
  btn_Cancel->SetClick({this, [this] { Kill(); }});
  btn_EditorEnd->SetClick({this, [this] { EditorEndCb(); }});
  for (auto& [slot, team] : BattleTeams)
    if (Object* place = slots_->Find("Team" + ToText(slot)))
      GridsWidgets.emplace_back(LandEditorGridWidget::CreatMe(place, slot));
  ShowField_();
  Show();
}

void LandBattleEditorPanel::ShowField_() {
  const LandBattleMain& battle = *LandBattleMain::me;
  field_->SetSprite(battle.battleView->BGObj->Ground);
  for (int slot = 1; slot <= KeldConfig::MaxLandBattleTeamCount; ++slot) {
    const Row* troop = KeldConfig::KXLandMonsterCfg.Find(battle.battleJson->Str("army" + ToText(slot)));
    const Row* leader = KeldConfig::KXLandEliteCfg.Find(battle.battleJson->Str("elit" + ToText(slot)));
    Object* foe = slots_->Find("Foe" + ToText(slot));
    foe->SetActive(troop);
    if (troop) foe->Find<Image>("troop")->SetSprite(Icons::LandMonster + troop->Str("res"));
    foe->Find("leader")->SetActive(leader);
    if (leader) foe->Find<Image>("leader/face")->SetSprite(Icons::Roles + leader->Str("icon"));
  }
}

void LandBattleEditorPanel::Show() {
  ShowTeamInfos();
  ShowCapWidgets();
}

void LandBattleEditorPanel::ShowTeamInfos() {
  for (auto& card : std::exchange(teamInfos_, {})) card->KillSelf();
  for (auto& [slot, team] : BattleTeams)
    if (team) teamInfos_.emplace_back(LandExploreTeamInfo::CreatMe(TeamInfosFather.Get(), *team));
}

void LandBattleEditorPanel::ShowCapWidgets() {
  for (auto& card : std::exchange(CapWidgets, {})) card->KillSelf();
  for (auto& grid : GridsWidgets) {
    Team team = BattleTeams.Get(grid->Pos);
    if (!team) continue;
    CapWidgets.emplace_back(LandEditorCapWidget::CreatMe(grid->GetCapPos(), team));
    CapWidgets.back()->DragEndCallback = {this, &LandBattleEditorPanel::OnDragCapEnd};
  }
}

void LandBattleEditorPanel::OnDragCapEnd(const Team& battleTeam, Object* go) {
  int cur = GetTeamPos(battleTeam);
  if (auto* card = go->Get<LandEditorCapWidget>())
    SetTeamPos(cur, GetTeamPos(card->BattleTeam));
  else if (auto* grid = go->Get<LandEditorGridWidget>())
    SetTeamPos(cur, grid->Pos);
  ShowCapWidgets();
}

int LandBattleEditorPanel::GetTeamPos(const Team& battleTeam) const {
  for (auto& [slot, team] : BattleTeams)
    if (team && team == battleTeam) return slot;
  tLog::LogError("获取队伍位置错误");
  return -1;
}

void LandBattleEditorPanel::SetTeamPos(int curPos, int targetPos) {
  if (BattleTeams.Has(curPos) && BattleTeams.Has(targetPos))
    std::swap(BattleTeams[curPos], BattleTeams[targetPos]);
}

}  // namespace KeldSea
