#include "firstmode/panels/ProtaInfoPanel.h"

#include <algorithm>

#include "config/GameConfig.h"
#include "core/tLog.h"
#include "firstmode/fleet/CabinPanels.h"
#include "firstmode/frame/TeamInfoPanel.h"
#include "firstmode/panels/SettingPanel.h"
#include "firstmode/records/WorldData.h"
#include "firstmode/world/GameUtils.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/talks/QuestDialog.h"
#include "ui/framework/talks/TalkChoice_Two.h"

static const MadeFrom<ProtaInfoPanel> madeProtaInfoPanel{
    "Prefab/UI/Panel/ProtagonistInfo/ProtagonistInfoPanel"};
static const MadeFrom<MatBillPanel> madeMatBillPanel{
    "Prefab/UI/Panel/ProtagonistInfo/BillOfMaterialsAreaWidget"};
static const MadeFrom<FleetDatumPanel> madeFleetDatumPanel{
    "Prefab/UI/Panel/ProtagonistInfo/FleetDataAreaWidget"};
static const MadeFrom<SkillInfoPanel> madeSkillInfoPanel{
    "Prefab/UI/Panel/ProtagonistInfo/FleetSizeSkillWidget"};

// --- The tabs

void ProtaInfoPanel::Init(SimpleCallback exitCb) {
  Instance = this;
  ExitCb = std::move(exitCb);
  SetSortingOrder(45);
  btn_Mat->SetClick({this, &ProtaInfoPanel::OnMatClick});
  btn_Fleet->SetClick({this, &ProtaInfoPanel::OnFleetClick});
  btn_Player->SetClick({this, &ProtaInfoPanel::OnPlayerClick});
  btn_Set->SetClick({this, &ProtaInfoPanel::OnSetClick});
  exitWidget =
      ExitWidget::CreatMe(TeamInfoPanel::Instance->GetExitWidgetSpot(), {this, &ProtaInfoPanel::OnExit});
  Show();
}

static void DressTab(Button& tab, bool isChosen) {
  const Sprite* look = Resources::GetSprite(isChosen ? ProtaInfoPanel::ButtonSelectSpritePath
                                                     : ProtaInfoPanel::ButtonUnselectSpritePath);
  tab.SetLook(isChosen ? Button::Look::Disabled : Button::Look::Normal, look);
  tab.SetInteractable(!isChosen);
}

void ProtaInfoPanel::SetButtonSprites() {
  for (auto* tab : {&btn_Mat, &btn_Fleet, &btn_Player, &btn_Set}) DressTab(**tab, false);
}

template <class Tab>
void ProtaInfoPanel::Select_(Button& button, const char* log) {
  tLog::Log(log);
  SetButtonSprites();
  DressTab(button, true);
  if (ShowInfo) ShowInfo->Kill();
  ShowInfo = UIManager::CreatePanel<Tab>(WidgetPos.Get());
}

void ProtaInfoPanel::OnMatClick() {
  Select_<MatBillPanel>(*btn_Mat, "点击了材料清单");
}
void ProtaInfoPanel::OnFleetClick() {
  Select_<FleetDatumPanel>(*btn_Fleet, "点击了舰队资料");
}
void ProtaInfoPanel::OnPlayerClick() {
  Select_<SkillInfoPanel>(*btn_Player, "点击了主角技能");
}
void ProtaInfoPanel::OnSetClick() {
  Select_<SettingPanel>(*btn_Set, "点击了设置");
}

void ProtaInfoPanel::OnExit() {
  Kill();
  ExitCb();
}

void ProtaInfoPanel::Kill(SimpleCallback cb) {
  PanelBase::Kill(std::move(cb));
  exitWidget->KillSelf();
}

// --- Materials

void MatBillPanel::Init() {
  auto rank = [](const std::string& id) {
    return GameConfig::RankDic.Get(GameConfig::MateCfg[id].Str("rare"));
  };
  for (auto& [id, count] : MyFleetData().MatesBag)
    if (count >= 1) (rank(id) > GameConfig::RankDic.Get("A") ? RareMatLs : NormalMatLs).push_back(id);
  for (auto* list : {&NormalMatLs, &RareMatLs}) std::ranges::stable_sort(*list, {}, rank);
  btn_NormalMat->SetClick({this, &MatBillPanel::ShowNormalMat});
  btn_RareMat->SetClick({this, &MatBillPanel::ShowRareMat});
  ShowNormalMat();
}

void MatBillPanel::ShowMats(const std::vector<std::string>& MatsLs) {
  if (CountOf(MatsLs) > MatCap) tLog::LogError("材料种类超出");
  normalMark_->SetActive(&MatsLs == &NormalMatLs);
  rareMark_->SetActive(&MatsLs == &RareMatLs);
  none_->SetActive(MatsLs.empty());
  for (size_t i = 0; i < MatCap; ++i) {
    Object& slot = *MatsFather->Find(Format("Material{0}", i));
    slot.SetActive(i < MatsLs.size());
    if (i < MatsLs.size()) ShowMat(slot, MatsLs[i], MyFleetData().MatesBag.Get(MatsLs[i]));
  }
}

void MatBillPanel::ShowMat(Object& Mat, const std::string& matId, int Count) {
  Mat.Find<Image>("Icon")->SetSprite(MaterialWidget::MaterialsPath + matId);
  Mat.Find<Text>("Name")->SetText(GameConfig::MateCfg[matId].Str("name"));
  Mat.Find<Text>("Num")->SetText(ToText(Count));
}

// --- The fleet's standing

void FleetDatumPanel::Init() {
  btn_ExitNation->SetClick({this, &FleetDatumPanel::OnExitNation});
  Show();
}

void FleetDatumPanel::Show() {
  const FleetData& fleet = MyFleetData();
  txt_AllRep->SetText(ToText(fleet.AllReputation()));
  txt_AdvRep->SetText(ToText(fleet.AdventureReputation));
  txt_BattleRep->SetText(ToText(fleet.BattleReputation));
  txt_Title->SetText(GameConfig::PrestCfg.Get(fleet.FleetTitle).Str("name"));
  newTitle_->SetActive(GameUtils::GetDueTitle() != 0);
  const bool hasJoined = fleet.Nation != GameConfig::NationNon;
  txt_Nation->SetText(hasJoined ? GameConfig::NationDic.Get(fleet.Nation) : "无");
  btn_ExitNation->object()->SetActive(hasJoined);
  auto friendship = [&](const char* nation) {
    return GameUtils::GetColorNumber(fleet.NationFriend.Get(nation));
  };
  txt_IceFriend->SetText(friendship(GameConfig::NationIce));
  txt_GodFriend->SetText(friendship(GameConfig::NationGod));
  txt_JpnFriend->SetText(friendship(GameConfig::NationJpn));
  txt_FreFriend->SetText(friendship(GameConfig::NationFre));
  goods_->Find("None")->SetActive(fleet.CargeList.empty());
  for (size_t i = 0; i < GoodsCap; ++i) {
    Object& slot = *goods_->Find(Format("Goods{0}", i));
    slot.SetActive(i < fleet.CargeList.size());
    if (i >= fleet.CargeList.size()) continue;
    slot.Find<Image>("Icon")->SetSprite(CargoCabinPanel::GoodsIconPath + fleet.CargeList[i]->id);
    slot.Find<Text>("")->SetText(GameConfig::GoodsCfg.Get(fleet.CargeList[i]->id)->good);
    slot.Find<Text>("Num")->SetText(ToText(fleet.CargeList[i]->Count));
  }
}

void FleetDatumPanel::OnExitNation() {
  questDialog = QuestDialog::CreateMe(ExitNationTalk, false, {this, &FleetDatumPanel::OnExitTalkEnd});
}

void FleetDatumPanel::OnExitTalkEnd() {
  TalkChoice_Two::CreateMe(questDialog->GetBottomSpot(), {this, &FleetDatumPanel::OnExitNationCancel},
                           {this, &FleetDatumPanel::OnExitNationConfirm}, "取消", "确定");
}

void FleetDatumPanel::OnExitNationCancel() {
  questDialog->KillSelf();
}

void FleetDatumPanel::OnExitNationConfirm() {
  questDialog->KillSelf();
  MyFleetData().ExitNation();
  Show();
}

// --- How large the fleet may be

static std::string FleetSkillSprite(const std::string& idx) {
  return "Sprite/UI/Icon/Icon_shipSkill/shipSkill" + idx;
}

static bool HasFleetSkill(int index) {
  return MyFleetData().AllReputation() >= GameConfig::FleetSkillCfg[ToText(index)].Int("limit");
}

FleetSkillIcon* FleetSkillIcon::CreateBlind(Object* obj, int index, SkillInfoPanel* host) {
  auto* icon = obj->Add<FleetSkillIcon>();
  icon->Idx = ToText(index);
  icon->Host = host;
  icon->OnSelect(false);
  icon->btn->SetClick({icon, &FleetSkillIcon::OnClick});
  icon->Icon->SetSprite(FleetSkillSprite(icon->Idx));
  const bool isLearned = HasFleetSkill(index);
  const float light = isLearned ? 1 : 0.5f;
  icon->Icon->SetColor({light, light, light, 1});
  obj->Find("Far")->SetActive(!isLearned);
  obj->Find("Learned")->SetActive(isLearned);
  return icon;
}

void FleetSkillIcon::OnClick() {
  Host->OnClickSkillIconBtn(Idx);
}

void SkillInfoPanel::Init() {
  tLog::Log("Init");
  for (int i = 1; i <= SkillsCap; ++i) {
    TotalSkillIdx += HasFleetSkill(i);
    fleetSkillIcons.push_back(
        FleetSkillIcon::CreateBlind(object()->Find("SkillUnlockArea/SkillBtn" + ToText(i)), i, this));
  }
  Show();
}

void SkillInfoPanel::Show() {
  ShipUpperLimitData->SetText(ToText(TotalSkillIdx + 3) + "艘");
  PrestigeLimitData->SetText(
      TotalSkillIdx == SkillsCap ? "无" : GameConfig::FleetSkillCfg[ToText(TotalSkillIdx + 1)].Str("limit"));
  OnClickSkillIconBtn(ToText(std::max(1, TotalSkillIdx)));
}

void SkillInfoPanel::OnClickSkillIconBtn(const std::string& idx) {
  const Row& skill = GameConfig::FleetSkillCfg[idx];
  Icon->SetSprite(FleetSkillSprite(idx));
  SkillName->SetText(skill.Str("name"));
  SkillIntroduce->SetText(skill.Str("introduce"));
  txt_SkillRepu->SetText(skill.Str("limit"));
  const bool isLocked = TotalSkillIdx < ParseInt(idx);
  NoteInfo->SetActive(isLocked);
  LearnInfo->SetActive(!isLocked);
  for (auto& icon : fleetSkillIcons) icon->OnSelect(icon->Idx == idx);
}
