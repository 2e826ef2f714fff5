#include "ui/map/charts/KeldMapUIPanel.h"

#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "engine/base/Log.h"
#include "engine/scene/Tween.h"
#include "game/state/KeldWorldData.h"
#include "ui/framework/UIMsgHandler.h"
#include "ui/map/charts/KeldMapView.h"
#include "ui/map/charts/SeaInfoWidget.h"
#include "ui/map/hud/TipTitle.h"

namespace KeldSea {

static const char *const InfoIn = "Info_In", *const InfoOut = "Info_Out", *const WorldMapName = "世界地图";
static const MadeFrom<KeldMapUIPanel> madeKeldMapUIPanel{"Prefab/KeldSeaMod/UI/Map/KeldMapUIPanel",
                                                         {InfoIn, InfoOut}};

void KeldMapUIPanel::InitUI(KeldMapUIState state, const std::string&) {
  tLog::Log("确定进入！");
  InitComponent_();
  SeaInfo = SeaInfoWidget::CreatMe(MiPos.Get());
  RefreshBtnView_();
  SwitchState(state);
}

void KeldMapUIPanel::InitComponent_() {
  SetSortingOrder(UIOrderLayer::UnderWindor);
  btn_Exit->OnClick({this, &KeldMapUIPanel::Send_, "MapUI_Exit"});
  btn_WorldMap->OnClick({this, &KeldMapUIPanel::OnWorldMapClick_});
  btn_ReSelect->OnClick({this, &KeldMapUIPanel::Send_, "MapUI_ResetSelect"});
  btn_Info->OnClick({this, &KeldMapUIPanel::OnDetailClick_});
  btn_Region->OnClick({this, &KeldMapUIPanel::Send_, "WorldUI_Region"});
  btn_Faction->OnClick({this, &KeldMapUIPanel::Send_, "WorldUI_Faction"});
  tipTitle = TipTitle::CreatMe(tipPos_.Get());
  tipTitle->Hide();
}

void KeldMapUIPanel::Send_(const char* message) {
  if (uiHandler) uiHandler->HandleUIMsg(message);
}

// --- The sea, or the whole world

void KeldMapUIPanel::SwitchState(KeldMapUIState state) {
  State = state;
  bool isSea = state == KeldMapUIState::SeaMap;
  if (!isSea && state != KeldMapUIState::WorldMap)
    return LogFault("没有处理的地图ui状态！" + ToText(static_cast<int>(state)));
  SetDetailBtnActive(isSea);
  SetWorldBtnActive(isSea);
  btn_ReSelect->object()->SetActive(isSea && IsOpenSelectBtn);
  btn_Region->object()->SetActive(!isSea);
  btn_Faction->object()->SetActive(!isSea);
  SeaInfo->object()->SetActive(isSea);
  if (!isSea) txt_SeaName->SetText(WorldMapName);
}

void KeldMapUIPanel::UpdateMap(const std::string& mapId) {
  txt_SeaName->SetText(KeldConfig::KXMapCfg[mapId].Str("name"));
  SeaInfo->RefreshData(KeldWorldData::me->GetSeaById(mapId));
}

void KeldMapUIPanel::OnWorldMapClick_() {
  SwitchState(KeldMapUIState::WorldMap);
  Send_("MapUI_WorldMap");
}

// --- What is shown

void KeldMapUIPanel::SetBotActive(bool active) {
  shelf_->SetActive(active);
  SetExitBtnActive(active);
  SetWorldBtnActive(active);
  SetDetailBtnActive(active);
}

void KeldMapUIPanel::ShowTipInfo(const std::string& info) {
  tipTitle->ShowInfo(info);
}
void KeldMapUIPanel::CloseTipInfo() {
  tipTitle->Hide();
}

void KeldMapUIPanel::OpenSelectBtn() {
  IsOpenSelectBtn = true;
  btn_ReSelect->object()->SetActive(true);
}

void KeldMapUIPanel::CloseSelectBtn() {
  IsOpenSelectBtn = false;
  btn_ReSelect->object()->SetActive(false);
}

void KeldMapUIPanel::SetReSelectBtnActive(bool active) {
  tLog::Log("显示重新选择港口");
  btn_ReSelect->object()->SetActive(active);
}

void KeldMapUIPanel::OnDetailClick_() {
  if (OnAnim) return;
  OnAnim = true;
  ShowInfo = !ShowInfo;
  const char* clip = ShowInfo ? InfoIn : InfoOut;
  Anim->Play(clip);
  ActionOnAnimEnd(Anim.Get(), clip, {this, [this] { OnAnim = false; }});
  RefreshBtnView_();
}

void KeldMapUIPanel::RefreshBtnView_() {
  btn_Info->object()->Find("show")->SetActive(!ShowInfo);
  btn_Info->object()->Find("hide")->SetActive(ShowInfo);
}

void KeldMapUIPanel::InitDetailActive(bool isActive) {
  ShowInfo = isActive;
  MiPos->SetLocalScale(1);
  Tween::Alpha(MiPos.Get(), isActive ? 1 : 0, 0);
  RefreshBtnView_();
}

Object* KeldMapUIPanel::GetNavPos() const {
  LogFault("移除了导航按钮");
  return nullptr;
}

}  // namespace KeldSea
