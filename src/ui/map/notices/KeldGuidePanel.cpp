#include "ui/map/notices/KeldGuidePanel.h"

#include <algorithm>

#include "core/tLog.h"
#include "core/views/StagioUtils.h"
#include "engine/base/Log.h"
#include "engine/base/Number.h"

namespace KeldSea {

static const char* const DotPath = "Prefab/KeldSeaMod/UI/Guide/GuideDot";
static const char* const Pages = "Prefab/KeldSeaMod/UI/Guide/";
static const MadeFrom<KeldGuidePanel> madeKeldGuidePanel{"Prefab/KeldSeaMod/UI/Guide/Guide"};
static const MadeFrom<GuidPanelDot> madeDot{DotPath};
static const char *const NormalCol = "6E7277", *const FocusCol = "17FF00";

const Dic<ShowHelpType, std::string> KeldGuidePanel::HelpInfoDic = {
    {ShowHelpType::VillageHelp, "VillageHelp_7"},
    {ShowHelpType::WharfHelp, "WharfHelp_4"},
    {ShowHelpType::ShipyardHelp, "ShipyardHelp_3"},
    {ShowHelpType::MarketHelp, "MarketHelp_6"}};

GuidPanelDot* GuidPanelDot::CreatMe(Object* parent) {
  return StagioUtils::CreateObjBinding<GuidPanelDot>(DotPath, parent);
}
void GuidPanelDot::SetFocus(bool on) {
  img_Dot->SetColor(StagioUtils::ParseColor(on ? FocusCol : NormalCol));
}

void KeldGuidePanel::Init(ShowHelpType helpType, bool isInFtue) {
  if (!HelpInfoDic.Has(helpType))
    return LogFault("不存在该帮助信息关键字：" + ToText(static_cast<int>(helpType)));
  auto info = Split(HelpInfoDic.Get(helpType), '_');
  Length = ParseInt(info[1]);
  SetSortingOrder(UIOrderLayer::UnderTop);
  btn_Left->OnClick({this, &KeldGuidePanel::OnLeftClick});
  btn_Right->OnClick({this, &KeldGuidePanel::OnRightClick});
  btn_Return->OnClick({this, &KeldGuidePanel::OnReturnClick});
  btn_Close->OnClick({this, &KeldGuidePanel::OnCloseClick});
  btn_Return->object()->SetActive(!isInFtue);
  for (int i = 0; i < Length; ++i) {
    InfoList.push_back(StagioUtils::CreateObj(Pages + info[0] + "/" + ToText(i), ts_InfoPos.Get()));
    DotList.push_back(GuidPanelDot::CreatMe(ts_DotPos.Get()));
  }
  Refresh_();
}

void KeldGuidePanel::Turn_(int by) {
  curIndex = std::clamp(curIndex + by, 0, Length - 1);
  Refresh_();
}

void KeldGuidePanel::Refresh_() {
  for (int i = 0; i < Length; ++i) {
    InfoList[i]->SetActive(i == curIndex);
    DotList[i]->SetFocus(i == curIndex);
  }
  btn_Left->object()->SetActive(curIndex > 0);
  btn_Right->object()->SetActive(curIndex < Length - 1);
}

// The next panel opens while this one is still there.
void KeldGuidePanel::OnReturnClick() {
  ReturnCallback();
  Kill();
}

void KeldGuidePanel::OnCloseClick() {
  tLog::Log("关闭");
  ExitCallback();
  Kill();
}

}  // namespace KeldSea
