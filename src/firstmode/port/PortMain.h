// One visit to a port's town: the view that is dragged and zoomed, its buildings and people, and its screen.
// It stands still while a room, a talk or a panel is open. Rooms, dialogs and people reach it as
// Global::portMain.
#pragma once

#include <string>
#include <vector>

#include "config/Table.h"
#include "core/Global.h"
#include "core/scenes/PortScene.h"
#include "firstmode/port/CardBattleKinds.h"
#include "firstmode/port/PortUI.h"

class PortBuildBase;
class PortNpcBase;

class PortMain : public PortMainBase {
 public:
  static constexpr const char *PortScaleKey = "PortScale", *PortResPath = "Prefab/Port/Seaport/";
  static constexpr float smoothRat = 0.01f;
  static constexpr Rect LimitRectx1{0, 0, 16.5f, 14.8f}, LimitRectx06{0, 0, 13.6f, 10},
      LimitRectExpandx1{0, 0, 15, 14.8f}, LimitRectExpandx06{0, 0, 12.5f, 13};
  static const Dic<std::string, std::string> PortResDic;  // a port's style -> its template
  static inline Shared<::PortData> LastPort;              // stays when its town has gone

  explicit PortMain(Shared<::PortData> port);
  void PortMainUpdate() override;
  void OnDestroy() override;
  const Row& PortRow() const;  // of the port table

  void SetPortScale();
  float SwitchPortScale();

  void EnterBuilding();
  void ExitBuilding();
  void PortFreaze();  // under a panel that fills the screen
  void PortUnFreaze();
  void OnTalk() { portUI->AddDeepth(); }
  void OnTalkEnd() { portUI->ReduceDeepth(); }

  void UpdateBuildings();  // their task marks
  void RefreshNpc();

  // The first is defined beside the duel.
  void EnterCardBattle(CardBattleMod battleMod, const std::string& id,
                       SimpleCallbackOf<CardBattleState> BattleEnd);
  void ExitCardBattle(CardBattleState state);

  Rect LimitRect;
  const Shared<::PortData> PortData;
  Ref<ViewObjBase> PortObj;
  Shared<PortUI> portUI;
  Shared<CardMain> CardPlayground;
  std::vector<Ref<PortBuildBase>> BuildList;
  std::vector<Ref<PortNpcBase>> NpcList;
  bool Freaze = false, isInBuiding = false;
  Ref<ViewObjBase> IndoorView;
  float PortScale = 1;  // or 0.6, from afar
  Vector2 ViewCenter;

 private:
  void InitBuildings_();
  void InitNpcs_();
  void ShowTown_(bool on);
  Vector2 LimitMove_(Vector2 pos) const;

  Single<PortMain>::Seat seat_{Global::portMain, this};
};
