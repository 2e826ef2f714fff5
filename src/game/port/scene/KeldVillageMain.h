// The scene of a village, a port that is not built yet: who lives there, what they sell and know, and the way
// inland.
#pragma once

#include <memory>
#include <string>

#include "core/KeldSceneMainBase.h"
#include "engine/base/Shared.h"
#include "engine/base/Single.h"
#include "engine/scene/Object.h"

namespace KeldSea {

class KeldPortData;
class KeldSaveNpc;
class KeldVillageUI;
class KeldVillageView;
class LandVillageBuildDialog;
class MaskPanel;
class VillageTreasureNpc;

class KeldVillageMain : public KeldSceneMainBase {
 public:
  inline static Single<KeldVillageMain> Me;

  explicit KeldVillageMain(Shared<KeldPortData> port);
  ~KeldVillageMain() override;
  void Open();  // once, right after the constructor

  Shared<KeldPortData> portData;
  Ref<KeldVillageView> villageView;
  Shared<KeldVillageUI> VillageUI;
  bool isFreze = false;
  Ref<VillageTreasureNpc> TreasureNpc;
  Ref<KeldSaveNpc> SaveNpc;
  Ref<MaskPanel> maskPanel;
  Ref<LandVillageBuildDialog> BuildDialog;

  void NormalUpdate() override;
  void ChangeNormalState() override;
  void ChangeGuideState() override;
  bool CheckSceneEmpty() override;
  void OnTimePause() override;
  void OnTimeContinue() override;
  void Kill() override;

  void FrezeView(bool freze);
  void SetNpcActive(bool shown);
  void OnDayEnd();
  void UpdateTreasureNpcShow();
  void OnPortNpcClick(std::string id);
  void OnBuildPortClick();
  void OnPortClassNpcClick();
  void OnSpecialityNpcClick();
  void OnMineNpcClick();
  void OnSupplyClick();
  void OnTreasureClick();
  void OnSaveClick();

 private:
  bool IsEnemy_() const;
};

}  // namespace KeldSea
