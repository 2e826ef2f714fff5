#include "ui/map/hud/KeldHeadInfo.h"

#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "core/values/PairDataInt.h"
#include "core/views/Plenty.h"
#include "core/views/StagioUtils.h"
#include "engine/base/Log.h"
#include "engine/scene/Animator.h"
#include "engine/scene/Time.h"
#include "game/faction/KeldFactionTools.h"
#include "game/fleet/ExploreFleetData.h"
#include "game/fleet/KeldFleetCaculator.h"
#include "game/fleet/KeldPlayerRoleData.h"
#include "game/fleet/KeldPubStoreTools.h"
#include "game/state/KeldForceData.h"
#include "game/state/KeldPlayerGameData.h"
#include "game/state/KeldSeaDate.h"
#include "game/state/KeldStoreMgr.h"
#include "game/task/KeldPlayerAchieveData.h"
#include "net/accounts/PlayerProfile.h"
#include "net/screens/KeldPlayerProfilePanel.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/framework/widgets/HeadPressInfo.h"
#include "ui/framework/widgets/RedDot.h"
#include "ui/map/hud/KeldPolicyBookDetailPanel.h"
#include "ui/map/hud/KeldWalletDetailPanel.h"
#include "ui/map/notices/KeldGuidMgr.h"

namespace KeldSea {

static const MadeFrom<KeldHeadInfo> madeKeldHeadInfo{KeldHeadInfo::ResPath};
static constexpr const char *Port = "Port", *Sail = "Sail", *Research = "Research";
static constexpr const char *Pop = "Pop", *FadeIn = "FadeIn", *FadeOut = "FadeOut";
static constexpr float RefreshTime = 0.3f;
static constexpr int BagSize = 30;  // wallets and policy books

// Of a store that nothing comes into one need not read the yield.
static constexpr Color Yield{0.44f, 0.82f, 0.29f}, NoYield{0.62f, 0.54f, 0.42f};

static std::string Short(int number) {
  return KeldGameUtils::GetSimpleNumStr(number);
}

KeldHeadInfo* KeldHeadInfo::CreatMe(Object* parent) {
  return StagioUtils::CreateObjBinding<KeldHeadInfo>(ResPath, parent);
}

void KeldHeadInfo::Init() {
  btn_Page->OnClick({this, &KeldHeadInfo::SwitchPage_});
  btn_Profile->OnClick({this, &KeldHeadInfo::OnPlayerProfile_});
  btn_Help->OnClick({this, &KeldHeadInfo::OnHelp_});
  btn_Wallet->OnClick({this, &KeldHeadInfo::OnWallet_});
  btn_Policy->OnClick({this, &KeldHeadInfo::OnPolicyBook_});
  btn_Mail->OnClick({this, [this] { MailCb(); }});
  btn_AddCarrot->OnClick({this, &KeldHeadInfo::OnAddCarrot_});
  MailRedDot = RedDotControl::CreatMe(btn_Mail->object(), {this, &KeldHeadInfo::CheckMailDot_}, true);
  SetMail(false);

  for (const char* key : {"Food", "Sailor", "Edt", "Pow", "Consume", "Speed"}) AddHelp_(Sail, key);
  for (const char* key : {"Gold", "Wood", "Stone", "Copper", "Iron", "Research"}) AddHelp_(Port, key);
  for (const char* key : {"GoldCarrot", "Carrot", "Popular", "Force", "ForcePort"}) AddHelp_(Research, key);

  KeldSeaDate::Me->RegisterRefreshCb({this, &KeldHeadInfo::RefreshDate_});
  Show();
}

void KeldHeadInfo::OnDestroyed() {
  if (KeldSeaDate::Me) KeldSeaDate::Me->UnRegisterRefreshCb({this, &KeldHeadInfo::RefreshDate_});
  RefreshCallback = {};  // it holds this
}

void KeldHeadInfo::AddHelp_(const char* page, const char* item) {
  std::string key = item;
  HeadPressInfo::CreatMe(pages_->Find(page + ("/" + key)), key == "Copper" ? "Coper" : key);
}

// --- Pages

Object* KeldHeadInfo::Page_() const {
  return pages_->Find(GetCurPage());
}

void KeldHeadInfo::InitPage(const std::string& page) {
  CurPageIndex = 0;
  PageArray = {page, page == Port ? Sail : Port, page == Research ? Sail : Research};
  for (const std::string& name : PageArray) pages_->Find(name)->SetActive(name == page);
  SetRefresh_(page);
}

void KeldHeadInfo::ReInit(const std::string& page) {
  isOnAnim = false;  // a fade that was under way ends with its page
  StopDelayDo(fading_);
  if (!PageArray.empty()) Page_()->SetActive(false);
  InitPage(page);
  Page_()->Find<Animator>("")->Play(FadeIn);
}

void KeldHeadInfo::SetRefresh_(const std::string& page) {
  if (page == Port)
    RefreshCallback = {this, &KeldHeadInfo::RefreshPort_};
  else if (page == Sail)
    RefreshCallback = {this, &KeldHeadInfo::RefreshSail_};
  else if (page == Research)
    RefreshCallback = {this, &KeldHeadInfo::RefreshStanding_};
  else
    LogFault("错误的顶部页面切换：" + page);
  RefreshCallback();
}

void KeldHeadInfo::SwitchPage_() {
  if (isOnAnim || PageArray.empty()) return;
  isOnAnim = true;
  auto* anim = Page_()->Get<Animator>();
  anim->Play(FadeOut);
  fading_ = DelayDo({this, &KeldHeadInfo::NextPage_}, anim->ClipLength(FadeOut));
}

void KeldHeadInfo::NextPage_() {
  Page_()->SetActive(false);
  CurPageIndex = (CurPageIndex + 1) % static_cast<int>(PageArray.size());
  Page_()->SetActive(true);
  SetRefresh_(GetCurPage());
  auto* anim = Page_()->Get<Animator>();
  anim->Play(FadeIn);
  fading_ = DelayDo({this, &KeldHeadInfo::SwitchEnd_}, anim->ClipLength(FadeIn));
}

void KeldHeadInfo::PopUI() {
  if (!PageArray.empty()) Page_()->Find<Animator>("")->Play(Pop);
}

// --- Values

void KeldHeadInfo::SetValue_(const char* item, const std::string& text, float share, const std::string& add) {
  Object* value = Page_()->Find(item);
  value->Find<Text>("text")->SetText(text);
  if (share >= 0) value->Find<Image>("bar")->SetFill(share);
  if (!add.empty()) value->Find<Text>("add")->SetText(add);
}

void KeldHeadInfo::SetPair_(const char* item, const PairDataInt& pair) {
  float share = pair.GetRealRat();
  SetValue_(item, pair.ToString(), share);
  const Plenty& looks = PlentyOf(share);
  Page_()->Find(item)->Find<Image>("bar")->SetColor(looks.bar);
  Page_()->Find(item)->Find<Text>("text")->SetColor(looks.text);
}

void KeldHeadInfo::SetStore_(const char* item, const std::string& matId, int daily) {
  if (auto pair = KeldForceData::Me->MatsDic.Get(matId))
    SetValue_(item, pair->ToString(), pair->GetRealRat(), "+" + Short(daily));
  Page_()->Find(item)->Find<Text>("add")->SetColor(daily > 0 ? Yield : NoYield);
}

void KeldHeadInfo::RefreshSail_() {
  auto& fleet = *KeldPlayerGameData::Me->FleetData;
  SetPair_("Food", fleet.FoodAmount);
  SetPair_("Sailor", fleet.GetSailorAmount());
  SetPair_("Edt", fleet.GetEdtAmount());
  SetPair_("Pow", *fleet.MoraleAmount);
  SetPair_("Consume", fleet.SupAmount);
  SetValue_("Speed", ToText(KeldGameUtils::IsInSeaScene() ? KeldFleetCaculator::GetSailRealSpeed()
                                                          : fleet.GetFleetSpeed()));
}

void KeldHeadInfo::RefreshPort_() {
  auto& force = *KeldForceData::Me;
  SetValue_("Gold", Short(force.GetMatCount("6601")), -1, "+" + Short(force.GetGoldDaily()));
  SetStore_("Wood", "6101", force.GetWoodDaily());
  SetStore_("Stone", "6104", force.GetSliverDaily());
  SetStore_("Copper", "6102", force.GetCopperDaily());
  SetStore_("Iron", "6103", force.GetIronDaily());
  if (auto points = force.MatsDic.Get("1012"))
    SetValue_("Research", points->GetNumStr(), points->GetRealRat());
}

void KeldHeadInfo::RefreshStanding_() {
  auto& force = *KeldForceData::Me;
  SetValue_("GoldCarrot", Short(KeldStoreMgr::GetGoldCarrort()));
  SetValue_("Carrot", Short(KeldPlayerRoleData::me->CarrotCount.Cur));
  SetValue_("Popular", Short(force.Fame.Cur));
  SetValue_("Force", Short(KeldFactionTools::GetFactionValue(force.Nation)));
  SetValue_("ForcePort", ToText(KeldForceTools::GetMyNationPort()));
}

// --- Refreshing

void KeldHeadInfo::Update() {
  if (isOnAnim || !isAutoRefresh) return;
  timer += Time::Delta();
  if (timer < RefreshTime) return;
  UpdateRefresh_();
  timer = 0;
}

void KeldHeadInfo::Show() {
  RefreshDate_();
  UpdateRefresh_();
}

void KeldHeadInfo::UpdateRefresh_() {
  RefreshCallback();
  RefreshFameInfo_();
  RefreshIcon_();
  RefreshMail();
}

void KeldHeadInfo::RefreshDate_() {
  txt_Date->SetText(KeldPlayerGameData::Me->WorldTimer->ToString());
}

// At the top of the ladder fame is measured against the rank that has been reached.
void KeldHeadInfo::RefreshFameInfo_() {
  auto& ranks = *KeldPlayerAchieveData::me;
  auto& current = KeldConfig::KXRankCfg[ranks.CurAchieve];
  auto& target = ranks.NextAchieve == "null" ? current : KeldConfig::KXRankCfg[ranks.NextAchieve];
  txt_Title->SetText(current.Str("title"));
  txt_Fame->SetText(Short(KeldForceData::Me->Fame.Cur) + "/" + Short(target.Int("fame")));
}

void KeldHeadInfo::RefreshIcon_() {
  auto& role = *KeldPlayerRoleData::me;
  btn_Wallet->SetLabel(Format("{0}/{1}", role.Wallet, BagSize));
  btn_Policy->SetLabel(Format("{0}/{1}", role.PolicyBook, BagSize));
}

void KeldHeadInfo::RefreshMail() {
  MailRedDot->RefreshShow();
}

bool KeldHeadInfo::CheckMailDot_() {
  return ShowMail && PlayerProfile::CheckHasMail();
}

// --- What is shown

void KeldHeadInfo::HideBottom() {
  fame_->SetActive(false);
  bottom_->SetActive(false);
}

void KeldHeadInfo::ShowBottom() {
  fame_->SetActive(true);
  bottom_->SetActive(true);
}

void KeldHeadInfo::HideAddCarrot() {
  btn_AddCarrot->object()->SetActive(false);
}

void KeldHeadInfo::InitPureMod() {
  HideAddCarrot();
  HideBottom();
  SetProfiletBtn(false);
}

void KeldHeadInfo::SetMail(bool isActive, SimpleCallback cb) {
  ShowMail = isActive;
  MailCb = std::move(cb);
  btn_Mail->SetInteractable(isActive);
  btn_Mail->object()->Find("Mask")->SetActive(!isActive);
}

void KeldHeadInfo::SetProfiletBtn(bool interactable) {
  btn_Profile->SetInteractable(interactable);
}

Object* KeldHeadInfo::GetHelpPos() const {
  return btn_Help->object();
}

// --- Buttons

void KeldHeadInfo::OnPlayerProfile_() {
  KeldUIManager::CreatePanel<KeldPlayerProfilePanel>();
}

void KeldHeadInfo::OnHelp_() {
  if (HelpType == ShowHelpType::DefaultHelp)
    KeldGuidMgr::ShowGuideCenterPanel();
  else
    KeldGuidMgr::ShowSimpleGuidPanel(HelpType);
}

void KeldHeadInfo::OnWallet_() {
  tLog::Log("点击行囊");
  KeldUIManager::CreatePanel<KeldWalletDetailPanel>();
}

void KeldHeadInfo::OnPolicyBook_() {
  tLog::Log("点击策书");
  KeldUIManager::CreatePanel<KeldPolicyBookDetailPanel>();
}

void KeldHeadInfo::OnAddCarrot_() {
  KeldPubStoreTools::ShowExchangeCarrortPanel();
}

}  // namespace KeldSea
