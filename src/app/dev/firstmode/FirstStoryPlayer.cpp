/*
 * Plays the first mode's story until the step asked for is over. At each look Play answers what is
 * on the screen, waits for calm, asks Waiting_ for the open step and lets Pursue_ take one action
 * towards it. The requirements nest: BeIn_ needs BeOn_, which needs BeAtSea_, and each returns
 * false until its condition holds, so a later look resumes from wherever the game stands. aim_
 * tells Answer_ which questions to accept. The other two commands leave the work to FirstSteward
 * and finish in one call.
 */
#include "app/dev/firstmode/FirstStoryPlayer.h"

#include <algorithm>
#include <cstdio>
#include <deque>

#include "app/dev/firstmode/simulation/FirstPatron.h"
#include "app/dev/firstmode/simulation/FirstSteward.h"
#include "config/GameConfig.h"
#include "core/GameMain.h"
#include "engine/base/Log.h"
#include "engine/scene/Time.h"
#include "engine/script/Seen.h"
#include "firstmode/cards/CardWidget.h"
#include "firstmode/port/PortBuildBase.h"
#include "firstmode/port/PortMain.h"
#include "firstmode/port/village/VillageDialogs.h"
#include "firstmode/port/village/VillageMain.h"
#include "firstmode/records/WorldData.h"
#include "firstmode/sea/ExploreMain.h"
#include "firstmode/sea/IslandViewObj.h"
#include "firstmode/sea/MyFleet.h"
#include "firstmode/sea/PirateNpcFleet.h"
#include "firstmode/world/TrialGame.h"
#include "ui/framework/talks/QuestDialog.h"

namespace {

Vector2 PartOfSea(const std::string& sea) {
  return StagioUtils::StrToVector2(GameConfig::MapCfg[sea].Str("part"));
}

// The neighbour on the shortest way through seas that the fleet may enter; empty when there is none.
std::string NextSeaTowards(const std::string& goal) {
  const std::string& here = Global::GameWorldData->CurSeaId;
  // The search runs backwards from the goal, so the sea from which here is found is the next step.
  // With here at (0, 0), a sea at (1, 0) and the goal at (2, 0), the goal queues the middle sea,
  // which then finds here and is returned. The goal counts as seen from the start, so a goal equal
  // to here gives an empty string.
  std::deque<std::string> open{goal}, seen{goal};
  for (; !open.empty(); open.pop_front()) {
    if (GameConfig::MapCfg[open[0]].Int("popneed") > MyFleetData().AllReputation() ||
        MyFleet::IsBarred(open[0]))
      continue;
    for (auto& [sea, row] : GameConfig::MapCfg) {
      if (Distance(PartOfSea(sea), PartOfSea(open[0])) != 1 || std::ranges::count(seen, sea)) continue;
      if (sea == here) return open[0];
      open.push_back(sea), seen.push_back(sea);
    }
  }
  return {};
}

bool IsOfRank(const NpcFleetData& pirates, const std::string& least) {
  const std::string rank =
      GameConfig::NpcFleetCfg.Find(GameConfig::Piratefleet)->Cell(pirates.FleetId, "rank");
  return !pirates.CheckDead() && GameConfig::RankDic.Get(rank) >= GameConfig::RankDic.Get(least);
}

}  // namespace

bool FirstStoryPlayer::Play(const std::string& last, Events& events, std::string& why) {
  events_ = &events;
  why = step_ ? "step " + step_->Id() + " waits, and he is " + doing_ : "something is still open";
  if (Lift_(events) || !Global::GameWorldData) return false;
  // A door once chosen comes before screen and step until guide_ is through it; then the wait for
  // calm starts anew.
  if (!door_.empty()) {
    if (guide_.Enter(door_, events, why)) door_.clear(), busyAt_ = Time::Real();
    return false;
  }
  if (Time::Real() - lookedAt_ < Pace) return false;
  lookedAt_ = Time::Real();
  if (Answer_()) busyAt_ = Time::Real();
  // Counted from the last look that found something open, so a short gap between two dialogs is
  // not taken for a free screen.
  if (Time::Real() - busyAt_ < Calm) return false;

  // Begin_ also runs with null after the last step, so that step's gifts are checked before the
  // story ends outdoors.
  if (const Row* step = Waiting_(last); step != step_) Begin_(step);
  if (!step_) return BeOutdoors_();
  return Pursue_(), false;
}

// --- What is on the screen

// True while anything but the sea, a town or a room is in front.
bool FirstStoryPlayer::Answer_() {
  if (Global::battleMain) return Press_({"NoBtn", "background_btn", "DetermineBtn"}), true;
  if (Global::cardMain) return PlayCards_(), true;
  const bool isOffer =
      step_ && step_->Has("stype") && step_->Str("stype") == GameTaskMgr::StarTask && aim_ == Aim::None;
  const bool agrees = isOffer || aim_ == Aim::Depart || aim_ == Aim::Fight;
  if (AnswerBox_() ||
      Press_({agrees ? "YesBtn" : "NoBtn", "background_btn", "GotSeaMan/Button", "OKBtn", "EnterButton",
              "HistoricalEventPanel/Button (1)", "FloatingObjectsPanel/Button (2)", "DetermineButton",
              "BattlePreparationPanel/GameStartBtn"}))
    return true;
  if (Global::exploreMain) return Global::exploreMain->isPause;
  // The fleet scene has neither port nor village but counts as free, so that BeOutdoors_ gets the
  // chance to press its way out.
  return QuestDialog::Instance || (!Global::portMain && !Global::villageMain &&
                                   Global::Main->sceneMgr->CurSceneName != SceneMgr::FleetScene);
}

bool FirstStoryPlayer::AnswerBox_() {
  const auto box = Seen::ByPath("PromptPanel02/Info");
  if (box.empty()) return false;
  auto asks = [&](const char* words) { return Seen::TextOf(box[0]).find(words) != std::string::npos; };
  // EnterBattleHint is agreed to whatever the aim. The two texts are the words for docking and for
  // the next sea area, each accepted only with its own aim. Other boxes are declined, except that
  // Dine accepts them all.
  const bool agrees = asks(GameTaskMgr::EnterBattleHint) || (aim_ == Aim::Dock && asks("停靠")) ||
                      (aim_ == Aim::Cross && asks("下一个海域")) || aim_ == Aim::Dine;
  return Press_({agrees ? "PromptPanel02/DetermineButton" : "PromptPanel02/CancelButton"}), true;
}

// The dearest card that is left, each round. A duel that is lost is begun again.
void FirstStoryPlayer::PlayCards_() {
  if (Press_({"BattleResultPanel/OKButton", "SettlementWidget/ContBtn", "ViewCardsWidget/PlayerPlayBtn"}))
    return;
  // Pairs compare by cost first and path second: of costs 3, 5 and 5 in places 0 to 2, place 2
  // wins. A card that costs 0 still beats the empty start, because its path is not empty.
  std::pair<int, std::string> dearest;
  for (int place = 0; place < CardNpcData::HandSize; ++place) {
    const std::string card = Format("PlayerCardArea/CardPos{0}/ACard", place);
    for (Object* found : Seen::ByPath(card))
      dearest =
          std::max(dearest, {found->Get<CardWidget>()->cardData->cfg.Int("cost"), card + "/MainButton"});
  }
  if (!dearest.second.empty()) Press_({dearest.second.c_str()});
}

// --- The step

const Row* FirstStoryPlayer::Waiting_(Id last) const {
  const GameTaskMgr& tasks = *Global::GameWorldData->MyGameTask;
  // A main step is over once the open task is the nextstory of last. A side story is searched
  // backwards along leadstory: if A leads to B and B to C, and only A is open, the loop tries C, B
  // and then A. Null means that nothing is left to play.
  if (const Row* row = GameConfig::MainTaskCfg.Find(last))
    return tasks.OpenMainTask == row->Str("nextstory") ? nullptr
                                                       : &GameConfig::MainTaskCfg[tasks.OpenMainTask];
  for (std::string id = last; id != "0"; id = GameConfig::SideTaskCfg[id].Str("leadstory"))
    if (std::ranges::count(tasks.OpenGameTasks, id)) return &GameConfig::SideTaskCfg[id];
  return nullptr;
}

void FirstStoryPlayer::Begin_(const Row* step) {
  if (step_) CheckGifts_();
  step_ = step;
  aim_ = Aim::None;
  placedFor_.clear();
  if (!step) return;
  std::printf("%s %s at %.0f s, with %d gold and %d reputation\n", step->Id().c_str(),
              step->Str("title").c_str(), Time::Real(), MyFleetData().Gold, MyFleetData().AllReputation());
  // This comes before the snapshot below, as gold or reputation given here would otherwise pass
  // for the step's own gift.
  FirstPatron::Provide(step->Str("status"));
  reputation_ = MyFleetData().AllReputation();
  gold_ = MyFleetData().Gold;
  materials_ = MyFleetData().MatesBag;
}

// Also what comes after a battle, which so must have been won.
void FirstStoryPlayer::CheckGifts_() const {
  const FleetData& fleet = MyFleetData();
  int reputation = reputation_, gold = gold_;
  // Groups part at '/', items at ';' and fields at ',': K,a,50;b,3 is kind K with the items a,50
  // and b,3. Gold and reputation add up over the whole gift, so 1000 gold before and gifts of 200
  // and 50 demand at least 1250.
  for (const std::string& gift : Split(step_->Str("gift"), '/')) {
    const std::string kind = gift.substr(0, 1);
    for (const std::string& item : Split(gift.substr(gift.find(',') + 1), ';')) {
      const auto fields = Split(item, ',');
      if (fields[0] == GameConfig::AdvReputationId || fields[0] == GameConfig::BattleReputationId)
        reputation += ParseInt(fields.at(1));
      if (fields[0] == GameConfig::GoldId) gold += ParseInt(fields.at(1));
      const int* had = materials_.Find(fields[0]);
      if ((kind == GameTaskMgr::GetSailor && !fleet.MySailors.Has(item)) ||
          (kind == GameTaskMgr::GetCard && !fleet.CheckCard(item)) ||
          (had && fleet.MatesBag.Get(fields[0]) < *had + ParseInt(fields.at(1))))
        LogFault("Step " + step_->Id() + " has not given " + item);
    }
  }
  if (fleet.AllReputation() < reputation) LogFault("Step " + step_->Id() + " has not given its reputation");
  if (fleet.Gold < gold) LogFault("Step " + step_->Id() + " has not given its gold");
}

void FirstStoryPlayer::Pursue_() {
  const std::string& status = step_->Str("status");
  if (!GameTaskMgr::CheckStatus_(status)) {
    if (status.starts_with("9,")) return Discover_(status.substr(2));
    doing_ = "short of " + status;
    return;
  }
  // The fields are read by position: 1 is the place, 2 the building, 3 the pirates' rank. at()
  // throws when a row lacks the one its kind needs.
  const auto event = Split(step_->Str("type"), ',');
  if (event[0] == GameTaskMgr::BattleSuccess) return Hunt_(event.at(3));
  if (event[0] == GameTaskMgr::OpenFleetScene) return void(BeOutdoors_() && Press_({"FleetManageBtn"}));
  if (!BeIn_(event.at(1))) return;
  if (event[0] == GameTaskMgr::ExtiPort) return void(BeAtSea_());
  if (!BeOutdoors_()) return;
  // Who is in the port already meets its step on leaving a building.
  door_ = PortBuildBase::BuildResDic.Get(event[0] == GameTaskMgr::EnterPort ? PortBuildBase::Market
                                                                            : event.at(2));
  // Ends the Dock aim of the way here, since Answer_ accepts a star task's offer only at None.
  aim_ = Aim::None;
}

// --- The way

bool FirstStoryPlayer::BeOutdoors_() {
  if (Global::exploreMain) return true;
  const bool isOut =
      Global::portMain ? !Global::portMain->isInBuiding : Global::villageMain && !Global::villageMain->Freaze;
  if (!isOut) doing_ = "on his way out", Press_({"CancelButton", "QuitBtn"});
  return isOut;
}

bool FirstStoryPlayer::BeAtSea_() {
  if (Global::exploreMain) return true;
  doing_ = "setting sail";
  placedFor_.clear();
  FirstPatron::Refit();
  aim_ = Aim::Depart;
  // A sail button comes first, then the way out of a building, then the wharf. aim_ is already
  // set, so a YesBtn that this brings up is accepted on a later look.
  if (Press_({"SetSailBtn", "SetSailButton", "SailBtn"}) || !BeOutdoors_()) return false;
  if (Global::villageMain) return Press_({"Wharf/body/Canvas/Button"}), false;
  door_ = "Wharf";
  return false;
}

bool FirstStoryPlayer::BeOn_(Id sea) {
  if (!BeAtSea_()) return false;
  if (Global::GameWorldData->CurSeaId == sea) return true;
  const std::string next = NextSeaTowards(sea);
  doing_ = next.empty() ? "locked out of " + sea : "crossing into " + next;
  if (!next.empty()) Cross_(next);
  return false;
}

bool FirstStoryPlayer::BeIn_(Id place) {
  if (Global::portMain ? Global::portMain->PortData->PortID == place
                       : Global::villageMain && Global::villageMain->villageData->vid == place)
    return true;
  if (!BeOn_(GameConfig::PortMapCfg.Get(place, GameConfig::VillageMapDic.Get(place)))) return false;
  doing_ = "sailing into " + place;
  aim_ = Aim::Dock;
  if (!Global::exploreMain->myShip->CanEnterPort) return false;
  const Object& island = *IslandOf_(place)->object();
  // The first look puts the fleet at the island's mouth and later ones steer it to the harbour;
  // the Dock aim set above makes AnswerBox_ agree to the docking box.
  if (!Place_(place, island.Find("body/AABB/DirPos")->Pos()))
    Steer_(*Global::exploreMain->myShip->fleetView, island.Find("body/PortPos")->Pos(), *events_);
  return false;
}

void FirstStoryPlayer::Cross_(Id next) {
  const Vector2 way = PartOfSea(next) - PartOfSea(Global::GameWorldData->CurSeaId),
                middle = Global::exploreMain->areaData->GetMapCenterPos();
  aim_ = Aim::Cross;
  MyFleet& fleet = *Global::exploreMain->myShip;
  // With way (1, 0) and the middle at (50, 50) the fleet is put at (99, 50), and later looks steer
  // it on in the same direction.
  if (!Place_(next, middle + way * (middle.x - 1))) Steer_(*fleet.fleetView, fleet.GetPos() + way, *events_);
}

// True when the fleet has just been put there. One that has missed its goal gets another try.
bool FirstStoryPlayer::Place_(Id errand, Vector2 pos) {
  constexpr double Try = 8;
  // The exchange records the errand in either case. Placed at 100 s, the same errand is refused at
  // 105 s and placed again from 108 s on, while a new errand is placed at once.
  if (std::exchange(placedFor_, errand) == errand && Time::Real() - placedAt_ < Try) return false;
  placedAt_ = Time::Real();
  Global::exploreMain->myShip->SetPos(pos);
  return true;
}

// Pirates of that rank on this sea, or else on the first that has some and is open.
void FirstStoryPlayer::Hunt_(Id rank) {
  auto isPrey = [&](const Shared<NpcFleetData>& pirates) { return IsOfRank(*pirates, rank); };
  const WorldData& world = *Global::GameWorldData;
  // The ground moves on only while it has no prey. If the present sea and B have none but C has,
  // the loop goes to B, then to C, and stays there. If no sea has any, it ends on the last one
  // that can be reached.
  std::string ground = world.CurSeaId;
  for (auto& [id, sea] : world.WorldMapDic)
    if (std::ranges::none_of(world.WorldMapDic.Get(ground)->AreaPirate, isPrey) &&
        !NextSeaTowards(id).empty())
      ground = id;
  if (!BeOn_(ground)) return;
  doing_ = "hunting pirates";
  aim_ = Aim::Fight;
  for (auto& pirates : Global::exploreMain->PirateFleet) {
    if (!isPrey(pirates->fleetData)) continue;
    if (!Place_(pirates->Id, pirates->GetPos() + Vector2{2, 0}))
      Steer_(*Global::exploreMain->myShip->fleetView, pirates->GetPos(), *events_);
    return;
  }
}

// Dinners until the chief is ready to show it.
void FirstStoryPlayer::Discover_(Id discovery) {
  std::string village;
  for (auto& [seaId, sea] : Global::GameWorldData->WorldMapDic)
    for (auto& [id, data] : sea->AreaVillages)
      if (data->dis_id == discovery) village = id;
  if (!BeIn_(village)) return;
  doing_ = "looking for " + discovery;
  aim_ = Aim::Dine;
  FirstPatron::Refit();
  // If the discovery's rarity asks for 60, a Friend of 45 means another dinner, and from 60 on the
  // RobButton is pressed instead.
  const bool isFriend =
      Global::villageMain->villageData->Friend >=
      VillageDiscoveryDialog::RankDiscoveryDic.Get(GameConfig::DiscoveryCfg[discovery].Str("rare"));
  Press_({isFriend ? "RobButton" : "DinnerButton", "VillageHeadHouse/body/Canvas/Button"});
}

// --- The script's commands (docs/playing.md)

static bool PlayFirstStory(const Script::Command& command, std::vector<RawInput>& events, std::string& why) {
  // One player serves all calls, as the step, the aim and the timers must last from one to the
  // next.
  static FirstStoryPlayer player;
  return player.Play(command.words[0], events, why);
}

static bool InheritFirstStory(const Script::Command& command, std::vector<RawInput>&, std::string&) {
  FirstSteward steward;
  steward.PlayStory(command.words[0]);
  std::printf("%s has been played: %s\n", command.words[0].c_str(), steward.Tell().c_str());
  Global::Main->LoadPortScene(Global::GameWorldData->TownPort);
  return true;
}

static bool EarnFirstShips(const Script::Command& command, std::vector<RawInput>&, std::string&) {
  FirstSteward steward;
  steward.Earn(command.words[0]);
  std::printf("%s has been earned: %s\n", FirstSteward::Outfits.Get(command.words[0]).Ships.c_str(),
              steward.Tell().c_str());
  return true;
}

[[maybe_unused]] static const bool playsFirstStory =
    Script::Add("first-story", "ws", "first-story STEP [seconds]", PlayFirstStory) &&
    Script::Add("first-inherit", "w", "first-inherit STEP", InheritFirstStory) &&
    Script::Add("first-earn", "w", "first-earn STEP", EarnFirstShips);
