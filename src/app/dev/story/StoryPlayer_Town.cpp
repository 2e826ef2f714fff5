// The player in a town: its buildings, the way out, and the fame officer.
#include "app/dev/story/StoryPlayer.h"
#include "config/KeldConfig.h"
#include "engine/draw/Window.h"
#include "engine/scene/Time.h"
#include "engine/script/Seen.h"
#include "game/port/BuildingDataBase.h"
#include "game/port/KeldBuildingCalculator.h"
#include "game/port/scene/KeldPortMain.h"
#include "game/state/KeldGameUtils.h"
#include "game/state/KeldPortData.h"
#include "game/state/TheGame.h"
#include "game/task/KeldPlayerAchieveData.h"

namespace KeldSea {

// Taps what stands in the town, or first drags it towards the middle of the screen.
void StoryPlayer::Reach_(const std::string& path) {
  constexpr int Moves = 8;
  doing_ = "looking for " + path;
  busyAt_ = Time::Real() - Calm / 2;
  auto found = Seen::ByPath(path);
  if (found.empty() || Press_(path)) return;
  if (!Seen::ByPath("TradeWidget/root/Mask").empty())  // the cards of the caravans are open over the town
    return void(Press_("TradeWidget/root/Simple/Icon"));
  Vector2 middle = Window::Units() / 2, way = middle - Seen::Middle(found[0]);
  way = way.Unit() * 250;
  drag_.push_back({RawInput::Down, middle, {}});
  for (int i = 1; i <= Moves; ++i)
    drag_.push_back({RawInput::Move, middle + way * (static_cast<float>(i) / Moves), {}});
  drag_.push_back({RawInput::Up, middle + way, {}});
}

bool StoryPlayer::BeOutdoors_() {
  if (!KeldPortMain::me || !KeldPortMain::me->IsInBuilding) return true;
  return Reach_("BuildingIndoorPanel/root/bot/QuitBtn"), false;
}

void StoryPlayer::Enter_(const std::string& building) {
  if (BeOutdoors_()) Reach_("Buildings/" + building + "/" + building);
}

// A building that is too small is raised first.
void StoryPlayer::Visit_(const std::string& port, const std::string& id, int level) {
  if (!BeIn_(port)) return;
  auto building = World().GetPortData(port)->GetBuilding(id);
  if (!building) return void(doing_ = port + " has no " + id);
  if (building->CheckIsBuilding() && !building->CheckBuildComplete() && IsNewcomer && SeekFame_()) return;
  if (building->CheckIsBuilding() && !building->CheckBuildComplete())
    return doing_ = "waiting for the builders", Wait_(building->GetBuildRemainTimes());
  if (building->Lv < level && Press_("BuildingIndoorPanel/root/bot/IndoorBotGroup/LvUpBtn")) return;
  Enter_(id);
}

void StoryPlayer::Leave_() {
  Refit_();
  if (IsNewcomer) Steward::Refit();
  if (!KeldPortMain::me) return Reach_("Sail/Canvas/Button");
  if (!Press_("WharfIndoor/UI/SailBtn")) Enter_(PortBuildingCfg::BuildingWharf);
}

// The tasks of the next rank are handed in to the fame officer, then the office has the title ready.
void StoryPlayer::EarnRank_() {
  if (IsNewcomer && SeekFame_()) return;
  if (!KeldPlayerAchieveData::me->CheckComplete()) {
    if (BeIn_(KeldConfig::MainPort) && BeOutdoors_()) Reach_("ForceTaskNpc/Carriage/Canvas/Button");
  } else {
    Visit_(KeldConfig::MainPort, PortBuildingCfg::BuildingCommand, 1);
  }
}

}  // namespace KeldSea
