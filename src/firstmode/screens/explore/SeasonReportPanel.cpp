/*
 * Puts together the season's report and, on a second panel, a list of materials. The report picks
 * one deed and someone to tell it, then adds a random remark and the pay that belongs to the
 * player's title. Its reward button runs the caller's callback and leaves the report open, while
 * the exit button closes it before calling ExitCb.
 */
#include "firstmode/screens/explore/SeasonReportPanel.h"

#include "config/GameConfig.h"
#include "config/IconPaths.h"
#include "engine/base/Random.h"
#include "firstmode/records/WorldData.h"
#include "firstmode/screens/explore/MaterialSlots.h"

static const MadeFrom<SeasonReportPanel> madeSeasonReportPanel{"Prefab/UI/Panel/OnSea/QuarterlyReportPanel"};
static const MadeFrom<SeasonRewardPanel> madeSeasonRewardPanel{"Prefab/UI/Panel/OnSea/InvestmentPanel"};

void SeasonReportPanel::Init_(SimpleCallback onReward, SimpleCallback onExit) {
  constexpr const char *SilorTalk = "nchat35",
                       *SummaryInfo = "【{0}】阁下，政府向您发放本季工资{1}金币，感谢您为势力做出贡献！";
  ExitCb = std::move(onExit);
  // Lower than the 70 of SeasonRewardPanel, so that the materials can lie over the report.
  SetSortingOrder(60);
  btn_Reward->SetClick(std::move(onReward));
  btn_Exit->SetClick({this, &SeasonReportPanel::OnExitClick});
  txt_Date->SetText(Global::GameWorldData->WorldDate.ToString());
  ShowDeed_();
  txt_HeadTalk->SetText(Random::Game().OneOf(GameConfig::NpcChatCfg.Get(SilorTalk)));
  const Row title = GameConfig::PrestCfg.Get(MyFleetData().FleetTitle);
  txt_SeasonSummary->SetText(Format(SummaryInfo, title.Str("name"), title.Int("salary")));
}

// The rarest discovery, or else the strongest monster, or else the robbed merchants.
void SeasonReportPanel::ShowDeed_() {
  static const std::vector<std::string> Sailors{"1106", "1105", "1124", "1127", "1128",
                                                "1130", "1138", "1150", "1170", "1125"};
  constexpr const char *DiscoveryTalk = "nchat32", *BeatMonsterTalk = "nchat33", *RubMFleetTalk = "nchat34";
  constexpr int ManyRobberies = 10;
  const SeasonReportMgr& season = *Global::GameWorldData->SeasonMgr;
  // These defaults already describe the robberies told by the protagonist; the branches below
  // change only what differs.
  std::string reporter = GameConfig::Protagonist, talk = RubMFleetTalk, deed;
  if (!season.SeasonDiscovery.empty()) {
    talk = DiscoveryTalk;
    deed = GameConfig::DiscoveryCfg[season.SeasonDiscovery].Str("name");
  } else if (!season.SeasonMonster.empty()) {
    talk = BeatMonsterTalk;
    // Monsters are kept in the fleet table under a key of their own, beside the nations.
    deed = GameConfig::NpcFleetCfg[GameConfig::Monster][season.SeasonMonster].Str("name");
  } else if (season.RubMecFleetC < ManyRobberies) {
    // Fewer than ten robberies are told by a random sailor from the list. With ten or more, as
    // with a discovery or a monster, the protagonist stays the teller.
    reporter = Random::Game().OneOf(Sailors);
  }
  img_HeadSailorIcon->SetSprite(Icons::RoleBusts + reporter);
  txt_HeadInfo->SetText(
      Format(GameConfig::NpcChatCfg.Get(talk).at(0), GameConfig::SailorCfg[reporter].Str("name"), deed));
}

void SeasonReportPanel::OnExitClick() {
  Kill();
  ExitCb();
}

void SeasonRewardPanel::Init_(const Dic<std::string, int>& mat) {
  SetSortingOrder(70);
  btn_Exit->SetClick({this, [this] { Kill(); }});
  // The dictionary is copied into a list because MaterialSlots finds its entries by position.
  MaterialSlots::Mats mats;
  for (auto& [id, count] : mat) mats.emplace_back(id, count);
  MaterialSlots::Show(*MatsFather, MatCap, mats);
  // Exactly one of the two is visible: the note for an empty list or the materials.
  NoInfo->SetActive(mats.empty());
  MatsFather->SetActive(!mats.empty());
}
