#include "firstmode/port/PortUI.h"

#include "config/GameConfig.h"
#include "core/GameMain.h"
#include "firstmode/frame/SmallWidgets.h"
#include "firstmode/port/PortMain.h"
#include "firstmode/records/PortData.h"
#include "firstmode/world/GameUtils.h"
#include "ui/framework/talks/QuestDialog.h"

static const MadeFrom<PortInfoPanel> madePortInfoPanel{PortInfoPanel::ResPath};

void PortInfoPanel::Show(const PortData& pData) {
  const Row& row = GameConfig::PortCfg[pData.PortID];
  const std::string industry = GameConfig::TechnologyCfg.Cell(row.Str("tskill"), "iinfo");
  Title->SetText(row.Str("name"));
  infoText->SetText(row.Str("info"));
  indText->SetText(industry.empty() || industry == "null" ? "无" : industry);
  indClassText->SetText(row.Str("industrial"));
  figText->SetText(row.Str("class"));
  spGoodText->SetText(GameConfig::GoodsJsonCfg.Cell(row.Str("sgoods"), "good"));
  belongText->SetText(GameConfig::NationDic.Get(pData.nation));
  LackGoodsText->SetText(GameConfig::GoodsJsonCfg.Cell(row.Str("lgoods"), "good"));
}

void PortInfoPanel::Fade_(float alpha) {
  fade_.Kill();
  fade_ = Tween::Alpha(object(), alpha, 1);
}

PortUI::PortUI(Shared<PortData> port)
    : TownUI("PorUI", [] { Global::Main->LoadPortScene(PortMain::LastPort); }), portData(std::move(port)) {
  PortPanel = CreateAtSpot<PortInfoPanel>(HeadUI->GetUpWidgetSpot());
  PortPanel->Show(*portData);
  PortScaleButton = StagioUtils::CreateObj(PortScaleRes, HeadUI->GetPortScalePos());
  PortScaleButton->Find<Button>("")->SetClick({this, &PortUI::SwitchPortScale});
  ShowPortScale();
}

void PortUI::SwitchPortScale() {
  Global::portMain->SwitchPortScale();
  ShowPortScale();
}

void PortUI::ShowPortScale() {
  PortScaleButton->Find<Image>("Image")->SetSprite(Global::portMain->PortScale == 1 ? PlusRes : ReduceRes);
}

void PortUI::ShowTalk(const std::string& talkId) {
  ShowTalk(GameUtils::GetTalks(talkId));
}

void PortUI::ShowTalk(const Talks& talks) {
  AddUIEvent({this, [this, talks](SimpleCallback end) { AddShowTalkEvent(talks, end); }});
}

void PortUI::AddShowTalkEvent(const Talks& talks, SimpleCallback OnTalkEnd) {
  AddDeepth();
  QuestDialog::CreateMe(talks, true, {this, [this, OnTalkEnd] {
                                        OnTalkEnd();
                                        ReduceDeepth();
                                      }});
}

void PortUI::ExitHomePage() {
  HeadUI->SetPlayInteractable(false);
  ShowPortInfoPanel(false);
  PortScaleButton->SetActive(false);
  Global::portMain->Freaze = true;
}

void PortUI::ReturnHomePage() {
  if (!UIRoot) return;  // a talk that ends with its scene
  HeadUI->SetPlayInteractable(true);
  Global::portMain->Freaze = false;
  if (Global::portMain->isInBuiding) return;
  TeamInfoUI->SetMissionBtnActive(true);
  ShowPortInfoPanel(true);
  PortPanel->ShowPortInfoPanel();
  PortScaleButton->SetActive(true);
}
