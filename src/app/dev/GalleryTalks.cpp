#include "app/dev/GalleryTalks.h"

#include "config/GameConfig.h"
#include "config/KeldConfig.h"
#include "core/GameMain.h"
#include "core/Global.h"
#include "core/views/StagioUtils.h"
#include "engine/base/Number.h"
#include "engine/scene/Scenes.h"
#include "game/faction/WorldEventBase.h"
#include "game/fleet/HappyEncounterTools.h"
#include "game/fleet/KeldPubStoreTools.h"
#include "game/fleet/KeldShipData.h"
#include "game/sea/KXEventData.h"
#include "game/sea/KeldNpcFleetData.h"
#include "game/sea/scene/SeaBattleDialog.h"
#include "game/sea/scene/SeaEventDialog.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPlayerGameData.h"
#include "game/state/KeldSeason.h"
#include "game/state/KeldWorldData.h"
#include "game/task/KeldGameLogsTools.h"
#include "game/task/KeldHistoryMgr.h"
#include "ui/fleet/KeldSelectableShipIcon.h"
#include "ui/framework/KeldSceneUIBase.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/framework/boxes/KeldBuildAnimationPanel.h"
#include "ui/framework/talks/KeldNpcChat.h"
#include "ui/framework/talks/KeldTalkChoice_Four.h"
#include "ui/framework/talks/KeldTalkChoice_Three.h"
#include "ui/framework/talks/KeldTalkChoice_Two.h"
#include "ui/framework/widgets/HeadPressInfo.h"
#include "ui/framework/widgets/KeldCaptainFragItem.h"
#include "ui/framework/widgets/KeldCostItem.h"
#include "ui/framework/widgets/KeldFilterWidget.h"
#include "ui/framework/widgets/KeldRewardItem.h"
#include "ui/framework/widgets/KeldTroopItem.h"
#include "ui/framework/widgets/PageView.h"
#include "ui/framework/widgets/PopHint.h"
#include "ui/framework/widgets/RedDot.h"
#include "ui/framework/widgets/WeatherBuffWidget.h"
#include "ui/map/hud/CarrotExchangePanel.h"
#include "ui/map/hud/KeldPolicyBookDetailPanel.h"
#include "ui/map/hud/KeldWalletDetailPanel.h"
#include "ui/map/notices/KeldGameLogsPanel.h"
#include "ui/map/notices/SeaEventResultPanel.h"
#include "ui/sailor/MeetEncounterPanel.h"

using namespace KeldSea;
using UI = KeldUIManager;

namespace {

// The root object with its tables and sounds, that leads nowhere.
class QuietMain : public GameMain {
 protected:
  void Init() override {
    Global::Main = this;
    GameConfig::LoadConfig();
    KeldConfig::LoadKeldConfigs();
    sceneMgr = object()->Add<SceneMgr>();
    soundMgr = object()->Add<SoundMgr>();
  }
};

void OpenGame() {
  if (KeldPlayerGameData::Me) return;
  Scenes::Root()->Add<QuietMain>();
  Json account = Json::Object({{"carrot", 300}, {"wallet", 12}, {"policy", 30}});
  for (auto* key : {"spriteB", "spriteA", "spriteS", "spriteSS"}) account[key] = 0;
  account["allrole"] = Json::Array();
  for (auto& [id, sailor] : KeldConfig::KXSailorCfg)
    account["allrole"].Add(Json::Object({{"cid", id}, {"num", 12}, {"own", 0}}));
  KeldPlayerGameData::New(account);
  KeldWorldData::me->SetCurSea(KeldConfig::FirstMap);
}

// --- What speaks

SimpleCallback Say(const std::string& what) {
  return [what] { UI::FloatingHint(what); };
}

void Chat(void (*answers)(Object* spot, const SimpleCallback& end)) {
  auto line = KeldGameUtils::SimpleTalk("老村长", "1200", "灯塔亮着，你就回得来。@你想听哪个故事？", "1");
  UI::CreatNpcChat(line, {}, [answers] {
    KeldNpcChat* chat = KeldNpcChat::Me.Get();
    answers(chat->GetWidgetSpot(), {chat, &KeldNpcChat::Kill});
  });
}

void Event(const std::string& kind) {
  auto& variants = KeldConfig::KXEventCfgDic[kind];
  auto event = std::make_shared<KXEventData>(kind, variants.Keys().front());
  std::string bank = kind == "e3" ? "7" : kind == "e7" ? "5" : "6";
  if (kind != "e1" && kind != "e2") event->SetObjId(KeldConfig::KXNpcFleetCfg[bank].Keys().front());
  event->SetMapIdx(KeldConfig::FirstMap, 0);
  kind == "e3" ? SeaEventDialog::CreatOfficeDialog(UI::GetSceneUIRoot(), event)
               : SeaEventDialog::CreatMe(UI::GetSceneUIRoot(), event);
}

const KeldGameUtils::Mats Loot{{"6601", 12000}, {"6101", 630}, {"6102", 400},
                               {"1011", 6},     {"2011", 3},   {"6104", 44}};

const std::pair<const char*, void (*)()> Talks[] = {
    {"浮动提示",
     [] {
       for (int i = 1; i <= 12; ++i) UI::FloatingHint("第" + ToText(i) + "条消息");
     }},
    {"消息", [] { UI::MessageBox("船修好了。工匠说，再这么开，下次就不给打折了。"); }},
    {"系统消息",
     [] {
       for (auto* text : {"网络开小差了。", "它回来了，还带了点心。"}) UI::SystemMessageBox(text);
     }},
    {"选择", [] { UI::MessageBoxChoice("真的要把这条船拆成木板吗？", Say("拆了"), Say("留着")); }},
    {"花费",
     [] {
       UI::MessageCostChoice("修好所有的船要花这些。", {{"6601", -12000}, {"6101", -40}}, Say("修好了"));
     }},
    {"公告",
     [] {
       UI::TradeMessageBox(
           "商船队在路上遇到了海盗。\n丢了 <color=#FF0000>40</color> 箱咸鱼。\n据说海盗也吃腻了。");
     }},
    {"剧情", [] { UI::CreatKeldDialog("30011", Say("说完了")); }},
    {"谈话", [] { UI::CreatNpcChat("fnchat272"); }},
    {"两个回答",
     [] {
       Chat([](Object* spot, auto& end) {
         KeldTalkChoice_Two::CreateMe(spot, end, end, "不听", "都想听", true);
       });
     }},
    {"三个回答",
     [] {
       Chat([](Object* spot, auto& end) {
         KeldTalkChoice_Three::CreateMe(spot, end, "出航", end, "全部补给", end, "离开", true);
       });
     }},
    {"四个回答",
     [] {
       Chat([](Object* spot, auto& end) {
         KeldTalkChoice_Four::CreateMe(spot, end, "战斗", end, "恐吓", end, "交钱", end, "逃跑", true);
       });
     }},
    {"建造", [] { UI::CreatePanel<KeldBuildAnimationPanel>()->Init(Say("造好了")); }},
    {"发现", [] { PopHint::CreatMe(UI::GetSceneUIRoot()); }},
    {"海盗",
     [] {
       SeaBattleDialog::CreatMe(std::make_shared<KeldNpcFleetData>(
           "1", KeldConfig::KXNpcFleetCfg["1"].Keys().front(), "f105", Vector2{}));
     }},
    {"人鱼礁", [] { Event("e1"); }},
    {"龟岛", [] { Event("e2"); }},
    {"风暴岛", [] { Event("e3"); }},
    {"海盗老窝", [] { Event("e7"); }},
    {"海怪", [] { Event("e8"); }},
    {"事件结局", [] { UI::CreatePanel<SeaEventResultPanel>()->Init("e1", true, Loot, Say("收下了")); }},
    {"喝退海盗",
     [] {
       UI::CreatePanel<SeaEventResultPanel>()->InitPirateMod("喝退海盗", KeldConfig::KXChatTid.Get("T-2-1"),
                                                             KeldConfig::KXChatTid.Get("T-2-2"), Loot, {});
     }},
    {"季报",
     [] {
       KeldSeasonTools::OpenSeaReport = false;
       KeldSeasonTools::SeasonAccount();
       KeldSeasonTools::ShowSeasonReport(true, Say("合上了"));
     }},
    {"编年史",
     [] {
       auto& dates = KeldPlayerGameData::Me->HistoryMgr->DateHistoryDic;
       KeldHistoryTools::ShowHistoryEventUI(dates.begin()->second);
     }},
    {"行囊", [] { UI::CreatePanel<KeldWalletDetailPanel>(); }},
    {"命令书", [] { UI::CreatePanel<KeldPolicyBookDetailPanel>(); }},
    {"日志",
     [] {
       KeldGameLogsTools::AddLog_BuildingLvUp("kxb_001", 3);
       KeldGameLogsTools::AddLog_BuildShipOver("2101");
       KeldGameLogsTools::AddLog_SeasonReport(1);
       UI::CreatePanel<KeldGameLogsPanel>();
     }},
    {"好运",
     [] { UI::CreatePanel<MeetEncounterPanel>()->SetCallBack(&HappyEncounterTools::EnterEncounter); }},
    {"缺胡萝卜", [] { KeldPubStoreTools::ShowLackCarrort(); }},
    {"兑换", [] { UI::CreatePanel<CarrotExchangePanel>(); }},
    {"入侵", [] { WorldEvent_PirateInvade::ShowWarningPanel(); }},
};

const MadeFrom<TalksPage> madeTalks{"Prefab/Gallery/Talks"};
const MadeFrom<PartsPage> madeParts{"Prefab/Gallery/Parts"};

}  // namespace

void GalleryGame::Init() {
  OpenGame();
  ui_ = MakeHeld<KeldSceneUIBase>();
}

void GalleryGame::OnDestroyed() {
  UI::CloseAll();
  ui_->UIRoot->Destroy();
  ui_ = nullptr;
}

void TalksPage::Init() {
  GalleryGame::Init();
  for (auto& [label, open] : Talks) {
    auto* key = Resources::Create("Prefab/Gallery/Key", keys_->Content())->Get<Button>();
    key->object()->SetName(label);
    key->SetLabel(label);
    key->SetClick(open);
  }
}

// --- The small parts

void PartsPage::Init() {
  GalleryGame::Init();
  ShowItems();
  ShowList();
}

void PartsPage::ShowItems() {
  for (Object* value : head_->Children()) HeadPressInfo::CreatMe(value, value->Name());
  for (auto& [buff, row] : KeldConfig::KXWeatherBuffCfg) WeatherBuffWidget::CreatMe(weather_.Get(), buff);
  KeldCostItem::CreatMe(costs_.Get(), "6601", 1200)->ShowNumCol();
  KeldCostItem::CreatMe(costs_.Get(), "6101", 40000, true)->ShowEnough();
  KeldCostItem::CreatMe(costs_.Get(), "6102", 2, true)->ShowNumCol();
  KeldRewardItem::CreatMe(rewards_.Get(), "6601", 150000)->SetParticleActive(true);
  KeldRewardItem::CreatMe(rewards_.Get(), "6101", 630)->SetKLoseMarkActive(true);
  KeldRewardItem::CreatMe(rewards_.Get(), "SA" + std::string(KeldConfig::DefaultCap), 30);
  KeldRewardItem::CreatMe(rewards_.Get(), "SH" + KeldConfig::KXShipCfg.Keys().front(), 1);
  KeldTroopItem::CreatMe(people_.Get(), false, KeldConfig::KXLandSoldierCfg.Keys().front(), 12);
  KeldTroopItem::CreatMe(people_.Get(), true, KeldConfig::KXLandMonsterCfg.Keys().front(), 8);
  auto* cap = KeldCaptainFragItem::CreatMe(people_.Get());
  cap->InitNormal(KeldConfig::DefaultCap, 30, true);
  cap->ShowNumCol();
  KeldCaptainFragItem::CreatMe(people_.Get())->InitOnlyIcon(KeldConfig::DefaultCap);
}

void PartsPage::ShowList() {
  auto* pages = list_->Add<PageView>();
  pages->InitPageView(3, 0, [](Object* slot) { return KeldSelectableShipIcon::CreatMe(slot); },
                      {this, &PartsPage::Fill});
  auto* filter = KeldFilterWidget::CreatMe(filter_.Get(),
                                           {{"All", "全部"}, {"0", "探险船"}, {"1", "商船"}, {"2", "战舰"}},
                                           {this, &PartsPage::Filter});
  filter->ShowCur();
  RedDotControl::CreatMe(filter->object()->Find("Btn"), [] { return true; }, true);
}

void PartsPage::Filter(const std::string& key) {
  shown_.clear();
  for (auto& [id, ship] : KeldConfig::KXShipCfg)
    if (key == "All" || ship.Str("type") == key) shown_.push_back(id);
  said_->SetText(Format("共 {0} 条船", shown_.size()));
  list_->Find<PageView>("")->RefreshObjCount(static_cast<int>(shown_.size()));
}

void PartsPage::Fill(ViewObjBase* view, int index) {
  static_cast<KeldSelectableShipIcon*>(view)->SetShipData(std::make_shared<KeldShipData>(shown_[index]));
}
