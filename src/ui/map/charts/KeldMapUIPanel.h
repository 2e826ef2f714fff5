// The bars over a map: the sea's name and facts at the top, the ways on at the foot. A press only sends a
// message to the map's view.
#pragma once

#include <string>

#include "engine/scene/Animator.h"
#include "engine/ui/Widgets.h"
#include "ui/framework/KeldPanelBase.h"

namespace KeldSea {

class SeaInfoWidget;
class TipTitle;
class UIMsgHandler;
enum class KeldMapUIState;

class KeldMapUIPanel : public KeldPanelBase {
 public:
  KeldMapUIState State{};
  Ref<SeaInfoWidget> SeaInfo;
  Ref<TipTitle> tipTitle;
  bool OnAnim = false, ShowInfo = true, IsOpenSelectBtn = false;
  UIMsgHandler* uiHandler = nullptr;  // the view, which closes this panel

  void InitUI(KeldMapUIState state, const std::string& mapId);
  virtual void SetUIMsgHandler(UIMsgHandler* handler) { uiHandler = handler; }
  void SwitchState(KeldMapUIState state);
  void UpdateMap(const std::string& mapId);
  void SetTopActive(bool active) { MiPos->SetActive(active); }
  void SetBotActive(bool active);
  void ShowTipInfo(const std::string& info);
  void CloseTipInfo();
  void OpenSelectBtn();
  void CloseSelectBtn();
  void SetReSelectBtnActive(bool active);
  void SetExitBtnActive(bool active) { btn_Exit->object()->SetActive(active); }
  void SetWorldBtnActive(bool active) { btn_WorldMap->object()->SetActive(active); }
  void SetDetailBtnActive(bool active) { btn_Info->object()->SetActive(active); }
  Object* GetExitBtnPos() const { return btn_Exit->object(); }
  Object* GetNavPos() const;             // there is no such button any more
  void InitDetailActive(bool isActive);  // without a move
  void GuidShowNav() { SetWorldBtnActive(false); }

 private:
  void InitComponent_();
  void Send_(const char* message);
  void OnWorldMapClick_();
  void OnDetailClick_();
  void RefreshBtnView_();

  Child<Text> txt_SeaName{this, "Title/Text"};
  Child<Button> btn_Exit{this, "Bot/ExitBtn"};
  Child<Button> btn_WorldMap{this, "Bot/WorldBtn"};
  Child<Button> btn_ReSelect{this, "Bot/ReSelectBtn"};
  Child<Button> btn_Info{this, "Bot/InfoBtn"};
  Child<Button> btn_Region{this, "Bot/RegionBtn"};
  Child<Button> btn_Faction{this, "Bot/FactionBtn"};
  Child<Object> MiPos{this, "Info"};
  Child<Animator> Anim{this, "Info"};
  Child<Object> tipPos_{this, "TipPos"}, shelf_{this, "Shelf"};
};

}  // namespace KeldSea
