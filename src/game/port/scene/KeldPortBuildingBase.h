// A building that stands in the town: its record, its view, and what a touch on it means. Not yet built or
// under construction it opens the dialog for that; at work it is entered, if the scene allows. Heirs
// (PortBuildings.h) show what their kind is busy with.
#pragma once

#include <memory>
#include <string>

#include "engine/base/Callback.h"
#include "engine/base/Shared.h"
#include "engine/scene/Object.h"

namespace KeldSea {

class BuildingBuildSFX;
class BuildingDataBase;
class KeldPortBuildingBase;
class KeldPortData;
class PortBuildingView;

using CheckBuildEnterCb = Callback<bool(KeldPortBuildingBase*)>;

class KeldPortBuildingBase : public Held {
 public:
  using Port = Shared<KeldPortData>;
  using Record = Shared<BuildingDataBase>;

  void Open(Object* parent, const Port& port, const Record& record);  // once, right after the constructor

  Port portData;
  Record buildingData;
  Ref<PortBuildingView> buildingView;
  Ref<BuildingBuildSFX> BuildSFX;
  SimpleCallback QuitCb, ChangeStateCb;
  SimpleCallbackOf<KeldPortBuildingBase*> EnterCb;
  CheckBuildEnterCb CheckEnterCb;

  void SetBuildingCb(SimpleCallback quit, SimpleCallback changeState,
                     SimpleCallbackOf<KeldPortBuildingBase*> enter, CheckBuildEnterCb checkEnter);
  void ClickBuilding() { OnBuildingClick(); }
  void OnBuildBuilding();  // the dialog that raises or restores it
  bool CanCreatNPC() const;
  void RefreshSideTaskTips();
  void AfterRepaire();

  virtual void CreatBuildingView(Object* parent);
  virtual void InitView();
  virtual void OnBuildingClick();
  virtual void LevelUp() {}
  virtual void Update() {}       // every frame
  virtual void OnTimeRefresh();  // every second of the server's clock
  virtual bool CheckEnterBuilding();
  virtual void OnEnterBuilding();
  virtual void OnQuitBuilding();
  virtual void UpdateView();
  virtual void Kill();
  virtual void SetBuild();          // construction has started
  virtual void SetRepaire();        // restores it at once
  virtual void SetBuildComplete();  // the player collects what is finished
  virtual bool CheckRedDotShow() { return false; }
  virtual void OnDayEnd() {}

 protected:
  std::string Land() const;
  virtual int LookLevel() const;  // by which it grows
  void ShowBuildBar_();
  // The bar of something else that takes its time here; hidden without a title.
  void ShowProgress_(Ref<BuildingBuildSFX>& bar, const std::string& title, long long seconds, float share);

 private:
  void Ready_();
};

}  // namespace KeldSea
