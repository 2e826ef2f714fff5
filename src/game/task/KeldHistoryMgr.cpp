/*
 * Looks up the current date in a table of dated events and plays the one it finds. The event first
 * takes effect on the world, then goes to the screen as a line of dialog, a panel and a second
 * line. The panel's quit callback hands control back to the dialogs.
 */
#include "game/task/KeldHistoryMgr.h"

#include "config/KeldConfig.h"
#include "core/GameMain.h"
#include "core/Global.h"
#include "core/values/TimeTagTools.h"
#include "game/faction/FactionBase.h"
#include "game/faction/FactionManager.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/map/notices/KeldHistoryPanel.h"

namespace KeldSea {

static constexpr const char* NationsSetOut = "H1001";

KeldHistoryData::KeldHistoryData(const std::string& id, const Row& row)
    : Id(id), Date(row.Str("date")), Cfg(&row) {}

KeldHistoryMgr::KeldHistoryMgr() {
  // The date is the key, so a day can find one event at most.
  for (auto& [id, row] : KeldConfig::KXHistoryCfg)
    DateHistoryDic.Set(row.Str("date"), KeldHistoryData(id, row));
}

void KeldHistoryMgr::RefreshTimeData(int) {
  // With the flag off the whole event is passed over, its effect on the factions included.
  if (!OpenHistoryUI) return;
  if (auto* history = DateHistoryDic.Find(TimeTagTools::GetYMDTime_History()))
    KeldHistoryTools::TriggerHistoryEvent(*history);
}

void KeldHistoryTools::TriggerHistoryEvent(const KeldHistoryData& history) {
  if (history.Id == NationsSetOut)
    for (auto& faction : FactionManager::me->SelectFactionsByType(FactionManager::FactionType_AI))
      FactionManager::me->OpenFactionAction(faction->FactionId);
  ShowHistoryEventUI(history);
}

void KeldHistoryTools::ShowHistoryEventUI(const KeldHistoryData& history) {
  // The lambda keeps its own copy of the event, because the dialog may call it after this function
  // has returned.
  KeldUIManager::CreatMainRoleDialog(history.Cfg->Str("dialog1"), [history] { CreatHistoryPanel(history); });
  KeldUIManager::CreatMainRoleDialog(history.Cfg->Str("dialog2"));
}

void KeldHistoryTools::CreatHistoryPanel(const KeldHistoryData& history) {
  if (Global::Main) Global::Main->soundMgr->PlaySound(SoundKey::KXHistory);
  auto* panel = KeldUIManager::CreatePanel<KeldHistoryPanel>();
  if (!panel) return;  // without a screen
  panel->SetData(history);
  panel->QuitCb = &KeldUIManager::TalkDialogPop;
}

}  // namespace KeldSea
