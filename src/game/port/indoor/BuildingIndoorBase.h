// The inside of a building: a room with its people and buttons, and the panel that all rooms share. The scene
// makes it when the player steps in, and kills it when its quit callback has run. Each kind registers itself:
//
//   static const bool hooked = KleddBuildingIndoorMgr::Add<KeldWharfIndoor>(PortBuildingCfg::BuildingWharf);
#pragma once

#include <memory>
#include <string>

#include "core/views/StagioUtils.h"
#include "core/views/ViewObjBase.h"
#include "engine/base/Dic.h"
#include "engine/base/Shared.h"

namespace KeldSea {

class BuildingDataBase;
class BuildingIndoorPanel;

class BuildingIndoorBase : public ViewObjBase {
 public:
  using Record = Shared<BuildingDataBase>;

  Ref<BuildingIndoorPanel> indoorPanel;
  Record BuildingData;
  SimpleCallback ExitCb, LvUpCb;

  virtual void Open();  // once, right after it was made: the panel, then what the heir adds
  virtual void Kill();
  virtual bool OnIndoorTrigger() { return false; }  // true: it has begun a talk of its own as one entered

  void Exit() { ExitCb(); }
  void LevelUp();
  virtual void OnDialogExit();  // a dialog that hid the panel has closed

 protected:
  void LateUpdate() override;
  void HidePanel_();
  void ShowPanel_();
};

class KleddBuildingIndoorMgr {
 public:
  using Record = BuildingIndoorBase::Record;
  template <class T>
  static bool Add(const std::string& id) {
    Kinds_().Set(id, [](Object* room) -> BuildingIndoorBase* { return room->Add<T>(); });
    Paths_().Set(id, T::Res);
    return true;
  }
  static bool Has(const std::string& id);  // the transfer point has a panel in place of a room
  static BuildingIndoorBase* CreatBuildingIndoor(const Record& bdata, SimpleCallback OnBuildBuilding,
                                                 SimpleCallback OnQuitBuilding);

 private:
  using Maker = BuildingIndoorBase* (*)(Object*);
  static Dic<std::string, Maker>& Kinds_();
  static Dic<std::string, std::string>& Paths_();
};

}  // namespace KeldSea
