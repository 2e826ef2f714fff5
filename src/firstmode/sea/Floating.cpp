#include "firstmode/sea/Floating.h"

#include "config/GameConfig.h"
#include "core/GameMain.h"
#include "core/values/Utils.h"
#include "firstmode/records/WorldData.h"
#include "firstmode/screens/explore/ExploreUI.h"
#include "firstmode/screens/explore/FloatingDropPanel.h"
#include "firstmode/sea/ExploreMain.h"
#include "firstmode/sea/MyFleet.h"
#include "firstmode/world/GameEventManager.h"
#include "firstmode/world/GameUtils.h"
#include "ui/framework/UIManager.h"

static constexpr const char *PlunderLabel = "搜刮", *LeaveLabel = "离开";

const Floating::Kind& Floating::KindOf(const std::string& type) {
  constexpr const char* TreasureBoxHint =
      "你的舰队在海面上发现了一个漂浮着的箱子，你和船员们把箱子捞上来后正在尝试把箱子打开。/"
      "打开箱子之后你发现箱子里有些材料。";
  static const Dic<std::string, Kind> kinds{
      {SailorFloating,
       {"floating_sailor",
        "你的舰队发现有一名遇难的船员，你和船员们把他救上了船。/"
        "被解救的船员非常感激，并将他身上的所有金币交给了你。"}},
      {PirateFloating,
       {"floating_box_A",
        "你的舰队在海面上发现了一个漂浮着的箱子，你和船员们把箱子捞上来后正在尝试把箱子打开。/"
        "箱子里面有张纸条上面写着：你上当了！一支埋伏在附近的海盗舰队冲了过来对你们发起了进攻。"}},
      {RobFloating,
       {"floating_box_A",
        "你的舰队发现前方有一支海盗舰队正在打劫商船。商船舰队正在求助，你要帮助他们么？/"
        "你的舰队向海盗发起了进攻，而商船却丢下你们飞快地逃走了。/"
        "商船船队被海盗击败了，你的舰队趁着海盗搜刮商船财物的时候快速逃离了战场。"}},
      {TreasureBox, {"floating_box_A", TreasureBoxHint}},
      {WoodBox, {"floating_box", TreasureBoxHint}},
      {Vat,
       {"floating_food",
        "你的舰队在海面上发现了一个漂浮着的木桶，你和船员们把木桶捞上来后正在尝试把木桶打开。/"
        "木桶里装着一些补给，经过检查后发现部分食物和淡水仍然可以使用。"}}};
  if (const Kind* kind = kinds.Find(type)) return *kind;
  throw ParseError("nothing drifts here of the kind " + type);
}

Floating* Floating::CreatMe(const Shared<FloatingData>& Data) {
  auto* panel = UIManager::CreatePanel<FloatingDropPanel>();
  if (!panel) return nullptr;
  panel->Init_();
  auto* story = panel->object()->Add<Floating>();
  story->FloatingUI = panel;
  story->floatingData = Data;
  story->Infos = Split(KindOf(Data->Type).story, '/');
  story->Init_();
  return story;
}

void Floating::Init_() {
  CurFloating = this;
  const std::string& type = floatingData->Type;
  FloatingUI->ShowThing(type);
  FloatingUI->ShowInfo0(Infos[0]);
  if (type == RobFloating) {
    FloatingUI->SetLeftButton(LeaveLabel, {this, [this] { Decide_(2, &Floating::OnLeave_); }}, true);
    FloatingUI->SetRightButton("参战", {this, [this] { Decide_(1, &Floating::OnHelp_); }}, true);
    return;
  }
  FloatingUI->SetLeftButton(PlunderLabel, {}, false);
  FloatingUI->SetRightButton(
      "继续",
      {this,
       [this, isTrap = type == PirateFloating] { isTrap ? Continue_(1, &Floating::OnAmbush_) : OnFind_(); }},
      true);
}

void Floating::Continue_(size_t line, void (Floating::*onConfirm)()) {
  FloatingUI->ShowInfo1(Infos[line]);
  FloatingUI->SetRightButton("确定",
                             {this,
                              [this, onConfirm] {
                                FloatingUI->Kill();
                                (this->*onConfirm)();
                              }},
                             true);
}

void Floating::Decide_(size_t line, void (Floating::*onConfirm)()) {
  Continue_(line, onConfirm);
  FloatingUI->SetLeftButton(LeaveLabel, {}, false);
}

// --- Finds

void Floating::OnFind_() {
  Continue_(1, &Floating::OnTake_);
  Mats = RollLoot_();
  FloatingUI->SetLeftButton(PlunderLabel, {this, &Floating::OnPlunder}, true);
  FloatingUI->ShowMats(Mats);
  // More of a barrel that fills the stores as it is would find no room.
  if (floatingData->Type == Vat && MyFleetData().GetEmptyFoodCount() <= 2 * ParseInt(Split(Mats, ',').back()))
    FloatingUI->SetLeftButton(PlunderLabel, {}, false);
}

std::string Floating::RollLoot_() const {
  constexpr const char* SailMats = "6093,500;6093,1000;6093,2000;6093,5000";
  const std::string& type = floatingData->Type;
  if (type == SailorFloating) return Random::Game().OneOf(Split(SailMats, ';'));
  if (type == Vat) {
    const int each =
        CeilToInt(Random::Game().Range(0.02f, 0.1f) * static_cast<float>(MyFleetData().FoodSupAmount));
    return Format("{0},{1};{2},{3}", GameConfig::WaterId, each, GameConfig::FoodId, each);
  }
  std::vector<std::string> found;
  const Row& loot = GameConfig::ProlootCfg[Global::GameWorldData->CurSeaId];
  for (auto& entry : Split(loot.Str(type == TreasureBox ? "mapb" : "mapc"), ';'))
    if (auto fields = Split(entry, ','); Utils::RandomRealBool(ParseFloat(fields.at(2)) / 10000))
      found.push_back(fields[0] + "," + fields[1]);
  return Join(found, ";");
}

void Floating::OnPlunder() {
  UIManager::MessageBoxChoice("是否进行搜刮，搜刮后将获得三倍奖励", {this, &Floating::OnPlunderConfirm});
}

void Floating::OnPlunderConfirm() {
  Mats = GameUtils::GetMulMats(Mats, 3);
  MyFleetData().Plunder();
  FloatingUI->ShowMats(Mats);
}

void Floating::OnTake_() {
  Global::exploreMain->TimeIn();
  GameUtils::GetMaterials(Mats, true);
  if (floatingData->Type == Vat) Global::exploreMain->exploreUI->RefreshTripInfo();
}

// --- Pirates

void Floating::OnAmbush_() {
  Global::exploreMain->myShip->MeetPirate(floatingData->FleetId);
}

void Floating::OnHelp_() {
  Global::Main->GameEvent->EnterFleetBattle(floatingData->FleetId, GameConfig::Floatingfleet, {}, {});
}

void Floating::OnLeave_() {
  Global::exploreMain->TimeIn();
}
