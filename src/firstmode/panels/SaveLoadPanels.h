// The first mode's cloud slots: the list to load from at the login, the list to save to in a port, and one
// slot with its buttons. Slot 0 is written by the game itself.
#pragma once

#include "engine/base/Json.h"
#include "engine/ui/Widgets.h"
#include "ui/framework/PanelBase.h"

class SaveLoadMgrPanel : public PanelBase {
 public:
  static constexpr int ManualArchiveCap = 3;

  virtual bool CanSave() const { return false; }
  virtual void Init_(SimpleCallback onExit);
  void RefreshShow();
  void OnClick(const Json& entry);
  void OnExit();

 protected:
  virtual void AddCloseButton() { btn_Close->SetClick({this, &SaveLoadMgrPanel::OnExit}); }

 private:
  void ShowArchive(Object& ts, const Json& entry);

  OptionalChild<Button> btn_Close{this, "root/CancelButton"};
  Child<Object> auto_{this, "root/AutoArchiveArea/Archive"},
      manual_{this, "root/ManualArchivingArea/ArchivingArea"};
  SimpleCallback OnExitCb;
};

class NPCSaveLoadPanel : public SaveLoadMgrPanel {
 public:
  bool CanSave() const override { return true; }
  void Init_(SimpleCallback onExit) override;

 protected:
  void AddCloseButton() override;
};

class SaveLoadInfoPanel : public PanelBase {
 public:
  void Init_(SaveLoadMgrPanel* father, const Json& miniJson, bool canSave);
  void OnCancel() { Kill(); }
  void OnSave();
  void OnLoad();

 private:
  void OnSaveConfirm();
  void OnSaveSuccess();
  void OnLoadConfirm();
  static void OnSaveFailed();
  static void OnLoadSuccess();
  static void OnLoadFailed();

  Child<Object> SaveInfo{this, "ArchiveInfoArea/Save"}, EmptySave{this, "ArchiveInfoArea/EmptySave"},
      SaveAndLoadButton{this, "SaveAndLoad"}, OnlySaveButton{this, "OnlySave"};
  Child<Text> txt_SavePos{this, "ArchiveInfoArea/Save/CurrentArchiveData"};
  Child<Button> btn_Cancel0{this, "SaveAndLoad/CancelButton"}, btn_Load0{this, "SaveAndLoad/LoadGameButton"},
      btn_Save{this, "SaveAndLoad/SaveGameButton"}, btn_Cancel1{this, "OnlySave/CancelButton"},
      btn_Load1{this, "OnlySave/LoadGameButton"};
  Ref<SaveLoadMgrPanel> Father;
  int SavePos = 0;
  bool isEmptySave = true;
};
