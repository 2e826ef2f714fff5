// The script's command `spoil FROM COUNT`: what becomes of the running game's save when one place of it is
// damaged. Each damaged save is either refused, or it opens, lives through 35 days and a few random taps, and
// what it then saves loads again. A fault on the way fails the line. A save is damaged by its number alone,
// so `spoil 471 1` repeats that one.
#include <cstdio>
#include <memory>

#include "app/dev/firstmode/FirstAutopilot.h"
#include "core/GameMain.h"
#include "core/Global.h"
#include "engine/base/Log.h"
#include "engine/base/Number.h"
#include "engine/base/Random.h"
#include "engine/scene/Scenes.h"
#include "engine/script/Script.h"
#include "firstmode/records/GameDataManager.h"
#include "firstmode/records/WorldData.h"
#include "game/state/KeldGameEvent.h"
#include "game/state/KeldSeaDate.h"
#include "game/state/TheGame.h"
#include "net/accounts/KeldSaveMgr.h"
#include "net/accounts/SaveMgr.h"
#include "ui/framework/KeldUIManager.h"

namespace KeldSea {
namespace {

class Spoiler {
 public:
  bool Play(int from, int count, std::vector<RawInput>& events);  // one frame; true when all have been tried
  int Refused = 0, Faults = 0;

 private:
  void Begin_();
  void End_();
  bool Opens_(const Json& save);
  static std::string Damage_(Json& record, Random& chance);
  static std::string Damage_(const std::string& text, Random& chance);
  Json Save_() const { return isFirst_ ? Global::Main->GameData->SaveGameData() : Game().SaveToLocalData(); }
  void Complain_(const std::string& what) {
    std::printf("spoil %d, %s: %s\n", number_, place_.c_str(), what.c_str()), ++Faults;
  }

  Json sound_, written_;
  bool isFirst_ = false, isOpen_ = false;
  int number_ = -1, frame_ = 0;
  std::string place_;
  std::unique_ptr<Monkey> monkey_;
};

// What a number, an id or a piece of a list may turn into.
std::string Spoiler::Damage_(const std::string& text, Random& chance) {
  static const std::vector<std::string> wrong{"",           "9999",        "-1",          "0",   "x",
                                              "2147483647", "-2147483648", "99999999999", "0.5", "1e30"};
  for (char between : {';', ',', ':', '|', '_'}) {
    auto pieces = Split(text, between);
    if (pieces.size() < 2 || chance.Range(0, 10) == 0) continue;
    std::string& piece = pieces[static_cast<size_t>(chance.Range(0, CountOf(pieces)))];
    piece = Damage_(piece, chance);
    return Join(pieces, std::string(1, between));
  }
  return chance.OneOf(wrong);
}

// Goes down to a place by chance, and tells which.
std::string Spoiler::Damage_(Json& record, Random& chance) {
  const bool isList = record.IsArray() && record.Count() > 0;
  const auto keys = record.Keys();
  if ((!isList && keys.empty()) || chance.Range(0, 12) == 0) {
    const int kind = chance.Range(0, 8);
    if (kind == 0) return record = Json::Object(), " = {}";
    if (kind == 1) return record = Json::Array(), " = []";
    if (kind == 2) return record = nullptr, " = null";
    const std::string damaged = Damage_(record.Count() ? "" : record.AsString(), chance);
    return record = damaged, " = \"" + damaged + "\"";
  }
  if (isList) {
    const int index = chance.Range(0, static_cast<int>(record.Count()));
    return Format("/{0}", index) + Damage_(record[index], chance);
  }
  const std::string key = chance.OneOf(keys);
  if (chance.Range(0, 6) == 0) return record.Remove(key), "/" + key + " dropped";
  return "/" + key + Damage_(record[key], chance);
}

// As the login does it.
bool Spoiler::Opens_(const Json& save) {
  try {
    if (isFirst_) return Global::Main->LoadGame(save), true;
    KeldPlayerGameData::Load(save["save"], save["prdata"], save["anti"]);
  } catch (const ParseError&) {
    return false;
  }
  KeldSaveMgr::LastSaveJson = save["save"], KeldSaveMgr::PlayerRoleData = save["prdata"];
  KeldSaveMgr::AntiJson = save["anti"];
  KeldGameEvent::Load();
  return true;
}

void Spoiler::Begin_() {
  Random chance;
  chance.Seed(static_cast<uint32_t>(number_ + 1));
  Json damaged = sound_;
  // The second mode's save lies beside small records that would otherwise take most of the damage.
  const bool isInSave = !isFirst_ && number_ % 8 != 0;
  place_ = isInSave ? "/save" + Damage_(damaged["save"], chance) : Damage_(damaged, chance);
  std::printf("spoil %d: %s\n", number_, place_.c_str());
  std::fflush(stdout);  // a crash leaves the way to it
  isOpen_ = Opens_(Json::Parse(damaged.Write()));
  Refused += !isOpen_;
  monkey_ = std::make_unique<Monkey>(20, static_cast<unsigned>(number_));
}

// Back at the login, where no scene looks at the records.
void Spoiler::End_() {
  if (isOpen_) try {
      if (isFirst_)
        Global::Main->GameData = std::make_shared<GameDataManager>(written_);
      else
        KeldPlayerGameData::Load(written_["save"], written_["prdata"], written_["anti"]);
    } catch (const ParseError& error) {
      Complain_(std::string("wrote what it cannot read: ") + error.what());
    }
  for (auto& fault : TakeLogFaults()) Complain_(fault);
  ClearLogErrors();
}

bool Spoiler::Play(int from, int count, std::vector<RawInput>& events) {
  constexpr int AtLogin = 10, Shown = AtLogin + 50, Lived = Shown + 35;  // frames
  if (sound_.IsNull()) {
    isFirst_ = FirstAutopilot::IsWanted();
    SaveMgr::IsOffline = KeldSaveMgr::IsOffline = true;  // nobody logs in again in between
    sound_ = Json::Parse(Save_().Write());
    number_ = from - 1;
    KeldGameEvent::BackToLogin();
  }
  if (++frame_ < AtLogin) return frame_ = Scenes::Name() == SceneMgr::LoginScene ? frame_ : 0, false;
  if (frame_ == AtLogin) {
    End_();
    if (++number_ == from + count) return true;
    Begin_();
    if (!isOpen_) --frame_;
    return false;
  }
  if (frame_ < Shown) return false;
  if (frame_ < Lived)
    return isFirst_ ? Global::GameWorldData->WorldDate.NextDay() : KeldSeaDate::Me->NextDay(), false;
  if (!monkey_->IsDone() && monkey_->Played() < 30) return monkey_->Play(events), false;
  written_ = Json::Parse(Save_().Write());
  KeldUIManager::CloseAll();
  KeldGameEvent::BackToLogin();
  return frame_ = 0, false;
}

bool Spoil(const Script::Command& command, std::vector<RawInput>& events, std::string&) {
  static Spoiler spoiler;
  if (!spoiler.Play(ParseInt(command.words[0]), ParseInt(command.words[1]), events)) return false;
  std::printf("%s damaged saves: %d refused, %d faults\n", command.words[1].c_str(), spoiler.Refused,
              spoiler.Faults);
  if (spoiler.Faults) Script::Me().Fail("damaged saves did harm");
  return true;
}

[[maybe_unused]] const bool added = Script::Add("spoil", "nns", "spoil FROM COUNT [seconds]", Spoil);

}  // namespace
}  // namespace KeldSea
