#include "firstmode/panels/SaveLoadPanels.h"

#include "config/GameConfig.h"
#include "core/GameMain.h"
#include "core/Global.h"
#include "core/SoundMgr.h"
#include "core/tLog.h"
#include "firstmode/frame/SmallWidgets.h"
#include "firstmode/frame/TeamInfoPanel.h"
#include "firstmode/records/SeaDate.h"
#include "net/accounts/SaveMgr.h"
#include "ui/framework/UIManager.h"

static const MadeFrom<SaveLoadMgrPanel> madeSaveLoadMgrPanel{"Prefab/UI/Panel/Archive/ArchivePanel_1"};
static const MadeFrom<NPCSaveLoadPanel> madeNPCSaveLoadPanel{"Prefab/UI/Panel/Archive/ArchivePanel_2"};
static const MadeFrom<SaveLoadInfoPanel> madeSaveLoadInfoPanel{"Prefab/UI/Panel/Archive/LoadGamePanel"};

// What cannot be read stays empty, so that the other slots can still be loaded.
static void ShowSlotSummary(Object& save, const Json& data) {
  int days = 0;
  save.Find<Text>("GameTimeData")->SetText(TryInt(data.Str("date"), days) ? SeaDate(days).ToString() : "");
  save.Find<Text>("PortPosData")->SetText(GameConfig::PortCfg.Cell(data.Str("port"), "name"));
  save.Find<Text>("MapPosData")->SetText(GameConfig::MapCfg.Cell(data.Str("sea"), "randomtypename"));
  save.Find<Text>("FightingCapacityData")->SetText(data.Str("power"));
  save.Find<Text>("StoryTaskData")->SetText(GameConfig::MainTaskCfg.Cell(data.Str("mtask"), "title"));
}

// --- The lists

void SaveLoadMgrPanel::Init_(SimpleCallback onExit) {
  OnExitCb = std::move(onExit);
  SetSortingOrder(60);
  AddCloseButton();
  RefreshShow();
}

void SaveLoadMgrPanel::RefreshShow() {
  const Json& MiniDatas = SaveMgr::miniJson;
  for (int slot = 0; slot <= ManualArchiveCap; ++slot) {
    const Json& entry = MiniDatas[ToText(slot)];
    int idx = 0;
    if (!TryInt(entry.Str("idx"), idx)) idx = slot;  // a damaged entry does not cost its slot
    ShowArchive(slot == 0 ? *auto_ : *manual_->Find("Archive" + ToText(slot - 1)),
                Json::Object({{"idx", idx}, {"data", entry["data"]}}));
  }
}

void SaveLoadMgrPanel::ShowArchive(Object& ts, const Json& entry) {
  const bool isFilled = entry["data"].Count() > 0;
  ts.Find("Save")->SetActive(isFilled);
  ts.Find("EmptyArchiveTips")->SetActive(!isFilled);
  if (isFilled) ShowSlotSummary(*ts.Find("Save"), entry["data"]);
  auto* button = ts.Find<Button>("Button");
  button->SetClick({this, &SaveLoadMgrPanel::OnClick, entry});
  if (CanSave() && entry.Int("idx") == SaveMgr::AutoSaveIdx) button->SetInteractable(false);
}

void SaveLoadMgrPanel::OnClick(const Json& entry) {
  tLog::Log("点击存档");
  if (auto* panel = UIManager::CreatePanel<SaveLoadInfoPanel>()) panel->Init_(this, entry, CanSave());
}

void SaveLoadMgrPanel::OnExit() {
  Kill();
  OnExitCb();
}

void NPCSaveLoadPanel::Init_(SimpleCallback onExit) {
  SaveLoadMgrPanel::Init_(std::move(onExit));
  SetSortingOrder(40);
}

void NPCSaveLoadPanel::AddCloseButton() {
  ExitWidget::CreatMe(TeamInfoPanel::Instance->GetExitWidgetSpot(), {this, &NPCSaveLoadPanel::OnExit});
}

// --- One slot

// SaveMgr refuses any other without telling the player.
static bool IsCloudSlot(int idx) {
  return idx >= 0 && idx <= SaveMgr::SaveMaxIdx;
}

void SaveLoadInfoPanel::Init_(SaveLoadMgrPanel* father, const Json& miniJson, bool canSave) {
  static const Dic<int, std::string> names{{0, "自动档"}, {1, "存档一"}, {2, "存档二"}, {3, "存档三"}};
  Father = father;
  SetSortingOrder(70);
  for (auto* cancel : {&btn_Cancel0, &btn_Cancel1}) (*cancel)->SetClick({this, &SaveLoadInfoPanel::OnCancel});
  SavePos = miniJson["idx"].AsInt();
  isEmptySave = miniJson["data"].Count() == 0;
  for (auto* load : {&btn_Load0, &btn_Load1}) {
    (*load)->SetClick({this, &SaveLoadInfoPanel::OnLoad});
    (*load)->SetInteractable(!isEmptySave);
  }
  btn_Save->SetClick({this, &SaveLoadInfoPanel::OnSave});

  SaveAndLoadButton->SetActive(canSave);
  OnlySaveButton->SetActive(!canSave);
  EmptySave->SetActive(isEmptySave);
  SaveInfo->SetActive(!isEmptySave);
  if (isEmptySave) return;
  ShowSlotSummary(*SaveInfo, miniJson["data"]);
  if (!names.Has(SavePos)) tLog::LogError("存档位置错位:" + ToText(SavePos));
  txt_SavePos->SetText(names.Get(SavePos));
}

void SaveLoadInfoPanel::OnSave() {
  if (isEmptySave) return OnSaveConfirm();
  UIManager::MessageBoxChoice("如果将当前进度保存至该存档，原有的存档将被覆盖，确定要保存吗？",
                              {this, &SaveLoadInfoPanel::OnSaveConfirm},
                              {this, &SaveLoadInfoPanel::OnCancel});
}

void SaveLoadInfoPanel::OnSaveConfirm() {
  Kill();
  if (!IsCloudSlot(SavePos)) return OnSaveFailed();
  SaveMgr::NetSave(SavePos, {this, &SaveLoadInfoPanel::OnSaveSuccess}, OnSaveFailed);
}

void SaveLoadInfoPanel::OnSaveSuccess() {
  UIManager::MessageBox("存档已成功上传至服务器！");
  if (Father) Father->RefreshShow();
}

void SaveLoadInfoPanel::OnSaveFailed() {
  UIManager::MessageBox("存档保存失败，请保持网络连接通畅，并稍后重试。");
}

void SaveLoadInfoPanel::OnLoad() {
  std::string question = "确定读取该云存档并进入游戏？";
  if (SaveAndLoadButton->ActiveSelf())
    question += "\n上次存档之后的进度不会保留。";  // in the middle of a game
  UIManager::MessageBoxChoice(question, {this, &SaveLoadInfoPanel::OnLoadConfirm},
                              {this, &SaveLoadInfoPanel::OnCancel});
}

void SaveLoadInfoPanel::OnLoadConfirm() {
  Kill();
  if (!IsCloudSlot(SavePos)) return OnLoadFailed();
  SaveMgr::NetLoad(SavePos, OnLoadSuccess, OnLoadFailed);
}

void SaveLoadInfoPanel::OnLoadSuccess() {
  try {
    Global::Main->LoadGame(SaveMgr::LastSaveJson);
  } catch (const ParseError& error) {
    tLog::LogError(error.what());
    return OnLoadFailed();
  }
  Global::Main->soundMgr->StopMusic();
}

void SaveLoadInfoPanel::OnLoadFailed() {
  UIManager::MessageBox("存档读取失败，请保持网络连接通畅，并稍后重试。");
}
