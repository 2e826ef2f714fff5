#include "firstmode/world/GameUtils.h"

#include "config/GameConfig.h"
#include "core/tLog.h"
#include "firstmode/frame/FloatingHintWidget.h"
#include "firstmode/frame/HeadPanel.h"
#include "firstmode/frame/TeamInfoPanel.h"
#include "firstmode/records/WorldData.h"
#include "firstmode/screens/explore/ExploreUI.h"
#include "firstmode/sea/ExploreMain.h"

// --- Texts

std::string GameUtils::GetColorStr(const std::string& info, const std::string& color) {
  return "<color=#" + color + ">" + info + "</color>";
}

std::string GameUtils::GetColorNumber(int Num) {
  if (Num == 0) return "0";
  return GetColorStr(ToText(Num), Num > 0 ? "00FF00" : "FF0000");
}

static GameUtils::Talks Lines(const Row& row) {
  GameUtils::Talks lines;
  auto &messages = row.Texts("message"), &parts = row.Texts("part"), &names = row.Texts("name"),
       &icons = row.Texts("icon");
  for (size_t i = 0; i < messages.size(); ++i)
    lines.push_back(GameUtils::SimpleTalk(names.at(i), icons.at(i), messages[i], parts.at(i)));
  return lines;
}

GameUtils::Talks GameUtils::GetTalks(const std::string& talkId) {
  return Lines(GameConfig::NPCTalkCfg[talkId]);
}
GameUtils::Talks GameUtils::GetTaskTalks(const std::string& talkId) {
  return WithSights(Lines(GameConfig::TaskTalkCfg[talkId]), "Prefab/UI/Sights", talkId);
}

// --- Rewards

template <class F>
static void ForEach(const std::string& mats, F take) {
  if (mats.empty()) return;
  for (const std::string& pair : Split(mats, ';')) {
    auto pieces = Split(pair, ',');
    if (pieces.size() < 2) throw ParseError("\"" + pair + "\" is no material with its count");
    take(pieces[0], ParseInt(pieces[1]));
  }
}

void GameUtils::GetMaterials(const std::string& Mats, bool IsShowHint) {
  static const Dic<std::string, std::string> friendship{{GameConfig::IceFriendId, GameConfig::NationIce},
                                                        {GameConfig::JpnFriendId, GameConfig::NationJpn},
                                                        {GameConfig::GodFriendId, GameConfig::NationGod},
                                                        {GameConfig::FreFriendId, GameConfig::NationFre}};
  FleetData* fleet = &MyFleetData();
  int food = 0, water = 0;
  ForEach(Mats, [&](const std::string& id, int count) {
    if (id == GameConfig::AdvReputationId)
      fleet->AddAdvReputation(count);
    else if (id == GameConfig::BattleReputationId)
      fleet->AddBattleReputation(count);
    else if (id == GameConfig::SailorId)
      fleet->ChangeSailorNum(count), fleet->AdjustSailor();
    else if (id == GameConfig::GoldId)
      fleet->AddGold(count);
    else if (id == GameConfig::WaterId)
      water = count;
    else if (id == GameConfig::FoodId)
      food = count;
    else if (auto* nation = friendship.Find(id))
      fleet->SetNationFriend(*nation, count);
    else
      fleet->AddMate(id, count);
  });
  if (water + food > 0) fleet->LoadFoodWaterAverage(food, water);
  if (IsShowHint) FloatingHintWidget::ShowMats(Mats);
  RefreshFleetInfo();
}

void GameUtils::RefreshFleetInfo() {
  if (HeadPanel::Instance) HeadPanel::Instance->Show();
  if (TeamInfoPanel::Instance) TeamInfoPanel::Instance->Show();
  if (Global::exploreMain) Global::exploreMain->exploreUI->ShowReputation();
}

std::string GameUtils::GetMulMats(const std::string& Mats, int mul) {
  std::vector<std::string> pairs;
  ForEach(Mats,
          [&](const std::string& id, int count) { pairs.push_back(Format("{0},{1}", id, count * mul)); });
  return Join(pairs, ";");
}

std::string GameUtils::ListOf(const GameUtils::Mats& mats) {
  std::vector<std::string> pairs;
  for (auto& [id, count] : mats) pairs.push_back(Format("{0},{1}", id, count));
  return Join(pairs, ";");
}

int GameUtils::GetTitleByRepu(int repu) {
  int title = 0;
  for (int level = 1; level <= GameConfig::MaxTitleLevel; ++level)
    if (GameConfig::PrestCfg.Get(level).Int("requirement") <= repu) title = level;
  tLog::Log("title", "称号");
  return title;
}

int GameUtils::GetDueTitle() {
  const int title = GetTitleByRepu(MyFleetData().AllReputation());
  return title > MyFleetData().FleetTitle ? title : 0;
}
