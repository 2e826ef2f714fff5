#include "ui/sailor/KeldSailorDetailPanel.h"

#include <algorithm>

#include "config/IconPaths.h"
#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "core/views/StagioUtils.h"
#include "engine/base/Log.h"
#include "engine/base/Number.h"
#include "engine/ui/Canvas.h"
#include "game/fleet/KeldSailorData.h"
#include "ui/sailor/KeldAtlasSailorWidget.h"
#include "ui/sailor/KeldSailorAbilityWidget.h"
#include "ui/sailor/KeldSailorAdditionInfoWidget.h"
#include "ui/sailor/SailorDetailMods.h"

namespace KeldSea {

using Panel = KeldSailorDetailPanel;

static const char* const GracyResPath = "Sprite/KeldSea/UI/Common/Btn_MainButton_Gray";
static const Dic<std::string, std::string> MidButtonStrDic{{Panel::MidButtonKey_Merge, "异闻录合成"},
                                                           {Panel::MidButtonKey_Select, "选择"},
                                                           {Panel::MidButtonKey_LvUp, "海员升级"},
                                                           {Panel::MidButtonKey_StarUp, "海员突破"},
                                                           {Panel::MidButtonKey_Max, "已满级"}};
static const Dic<std::string, std::string> MidButtonSpriteDic{
    {Panel::MidButtonKey_Merge, "Btn_MainButton_Green"},
    {Panel::MidButtonKey_Select, "Btn_MainButton_Green"},
    {Panel::MidButtonKey_LvUp, "Btn_MainButton_Orange"},
    {Panel::MidButtonKey_StarUp, "Btn_MainButton_Green"},
    {Panel::MidButtonKey_Max, "Btn_MainButton_Green"}};
static const MadeFrom<Panel> madePanel{"Prefab/KeldSeaMod/UI/SailorStatus/SailorDetailPanel"};

// Heights on the page.
static constexpr float WholeSlot = 140, EmptySlot = 56, RiseArea = 204, SelectArea = 112;
static constexpr float WholeRoom = 160;  // from here on he is shown from head to foot

// His first ability tells where he is at home.
static const char* TradeOf(const KeldSailorData& sailor) {
  auto ability = sailor.SailorAbillityDic.Get(1);
  if (ability && ability->CheckClass(KeldConfig::SailorAbil_LandAbi)) return "land";
  return ability && ability->CheckClass(KeldConfig::SailorAbil_TradeAbi) ? "trade" : "sail";
}

void Panel::Init() {
  SetSortingOrder(UIOrderLayer::UpWindow);
  btn_SeaSkill->SetClick({this, [this] { Mod->ShowSeaSkillInfo(); }});
  btn_LandSkill->SetClick({this, [this] { Mod->ShowLandSkillInfo(); }});
  btn_LandTroop->SetClick({this, [this] { Mod->ShowLandTroopInfo(); }});
  btn_Change->SetClick({this, [this] { Mod->OnConvert(); }});
  btn_Dismiss->SetClick({this, [this] { Mod->OnResolve(); }});
  btn_Mid->SetClick({this, &Panel::OnMidClick});
  btn_Return->SetClick({this, &Panel::OnExit});
  btn_Bonus->SetClick({this, [this] { OnSailorBtnClick(SailorBtn.Get()); }});
}

static Shared<SailorDetailModBase> MakeMod(SailorDetailModType type) {
  switch (type) {
    case SailorDetailModType::Normal:
      return MakeHeld<SailorDetailMod_Normal>();
    case SailorDetailModType::Frag:
      return MakeHeld<SailorDetailMod_Frag>();
    case SailorDetailModType::Select:
      return MakeHeld<SailorDetailMod_Select>();
    case SailorDetailModType::Preview:
      return MakeHeld<SailorDetailMod_Preview>();
  }
  LogFault("未处理该类型：" + ToText(static_cast<int>(type)));
  return MakeHeld<SailorDetailMod_Preview>();
}

void Panel::InitMod(const std::string& id, SailorDetailModType type) {
  SailorId = id;
  Mod = MakeMod(type);
  Mod->Host = this;
  Mod->InitMod();
  CreatInfoWidget_();
  Show();
}

// What the page doesn't need belongs to the picture: the room of abilities that nobody of this rarity has,
// and that of a rise where there is nothing to pay.
void Panel::GiveRoom_(const KeldSailorData& sailor) {
  float idle = 0, saved = 0;
  for (auto& [slot, ability] : sailor.cfg.Abi) {
    if (ability != "0") continue;
    slots_->Find(Format("Skill{0}", slot))->element()->SetHeight(EmptySlot);
    idle += WholeSlot - EmptySlot;
  }
  if (!go_LevelUp->ActiveSelf()) saved = btn_Mid->object()->ActiveSelf() ? RiseArea - SelectArea : RiseArea;
  auto lower = [](Object* part, float by) {
    part->element()->SetAt({part->element()->At().x, part->element()->At().y - by});
  };
  lower(slots_.Get(), saved);
  lower(skills_.Get(), saved + idle);
  if (saved > 0) lower(btn_Mid->object(), RiseArea - SelectArea);
  foot_->element()->SetHeight(foot_->element()->Size().y - saved - idle);
  const float room = saved + idle + std::max(0.0f, Canvas::ScreenSize().y - 1280);  // more on a tall screen
  if (room < WholeRoom) return SailorBtn->SetFigureScale(1 + room / 600);

  auto* stage = SailorBtn->object()->Find("whole");
  stage->Get<Image>()->SetSprite(Icons::Quarters + std::string("whole/") + TradeOf(sailor));
  stage->Find<Image>("person/behind")->SetSprite(Icons::Quarters + std::string("behind/") + TradeOf(sailor));
  stage->Find<Image>("person/figure")->SetSprite(Icons::Crew + sailor.cfg.icon);
  const float larger = std::min(0.7f + room / 1200, 0.94f);
  stage->Find("person")->SetLocalScale(larger);
  stage->SetActive(true);
  SailorBtn->object()->Find("Sailor/Icon")->SetActive(false);
  const float besideHead = room + 250 - 398 * larger, aboveLamp = room - 170;
  lower(rise_->object(), besideHead - 50);
  lower(info_.Get(), std::max(0.0f, std::min(besideHead, aboveLamp)));
}

void Panel::CreatInfoWidget_() {
  auto sailor = Mod->GetSailorData();
  SailorBtn = KeldAtlasSailorWidget::CreatLarge(cardSpot_.Get());
  SailorBtn->object()->Find<Image>("quarters")->SetSprite(std::string(Icons::Quarters) + TradeOf(*sailor));
  SailorBtn->SetSailorData(SailorId);
  SailorBtn->SetShowPart(false);
  SailorBtn->ClickCb = {this, &Panel::OnSailorBtnClick};
  AdditionInfo = sheet_->Add<KeldSailorAdditionInfoWidget>();
  for (auto& [slot, ability] : sailor->cfg.Abi) {
    AbiList.emplace_back(
        KeldSailorAbilityWidget::CreatMe(slots_->Find(Format("Skill{0}", slot)), sailor, slot));
    AbiList.back()->ClickCb = {this, [this](int pressed) { Mod->OnAbiWidgetClick(pressed); }};
  }
  GiveRoom_(*sailor);
}

void Panel::Show() {
  txt_Info->SetText(Mod->GetSailorData()->cfg.info);
  SailorBtn->RefreshInfo();
  Mod->Show();
}

void Panel::SetMidBtn(const std::string& key, bool interactable) {
  MidBtnKey = key;
  btn_Mid->object()->Find<Text>("Text")->SetText(MidButtonStrDic.Get(key));
  auto* sprite = StagioUtils::LoadAsset<Sprite>(Icons::Common + MidButtonSpriteDic.Get(key));
  using Look = Button::Look;
  for (Look look : {Look::Normal, Look::Highlighted, Look::Pressed, Look::Selected})
    btn_Mid->SetLook(look, sprite);
  btn_Mid->SetLook(Look::Disabled, StagioUtils::LoadAsset<Sprite>(GracyResPath));
  btn_Mid->SetInteractable(interactable);
}

void Panel::OnMidClick() {
  tLog::Log(MidBtnKey, "OnMidClick", 3);
  if (MidBtnKey == MidButtonKey_LvUp)
    Mod->OnLevelUp();
  else if (MidBtnKey == MidButtonKey_StarUp)
    Mod->OnStarUp();
  else if (MidBtnKey == MidButtonKey_Select)
    OnSelect();
  else if (MidBtnKey == MidButtonKey_Merge)
    Mod->OnMerge();
}

void Panel::OnSailorBtnClick(KeldAtlasSailorWidget*) {
  sheet_->SetActive(true);
}

void Panel::OnExit() {
  CloseCb();
  Kill();
}
void Panel::OnSelect() {
  SelectCb(Mod->GetSailorData());
  Kill();
}
void Panel::RefreshExit() {
  Kill(RefreshSailorCb);
}

}  // namespace KeldSea
