#include "ui/map/notices/KeldGuideCenterPanel.h"

#include "core/tLog.h"

namespace KeldSea {

static const MadeFrom<KeldGuideCenterPanel> madeKeldGuideCenterPanel{"Prefab/KeldSeaMod/UI/Guide/MainGuide"};

const Dic<std::string, ShowHelpType> KeldGuideCenterPanel::HelpTypeDic = {
    {"Wharf", ShowHelpType::WharfHelp},
    {"Shipyard", ShowHelpType::ShipyardHelp},
    {"Market", ShowHelpType::MarketHelp},
    {"Village", ShowHelpType::VillageHelp}};

void KeldGuideCenterPanel::Init() {
  SetSortingOrder(UIOrderLayer::UnderTop);
  btn_Close->OnClick({this, &KeldGuideCenterPanel::OnCloseClick});
  for (Object* topic : ts_GuideList->Children())
    topic->Find<Button>("")->OnClick({this, &KeldGuideCenterPanel::OnGuidBtnClick, topic->Name()});
}

// The next panel opens while this one is still there.
void KeldGuideCenterPanel::OnGuidBtnClick(std::string name) {
  if (!HelpTypeDic.Has(name)) return tLog::Log("未设置该类型帮助：" + name);
  ShowHelpCallback(HelpTypeDic.Get(name));
  Kill();
}

void KeldGuideCenterPanel::OnCloseClick() {
  CloseCallback();
  Kill();
}

}  // namespace KeldSea
