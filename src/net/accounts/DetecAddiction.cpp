/*
 * Decides from the stored age whether the account goes on, is asked for its ID or has to quit. The
 * ID panel gets AddictionChecking as its callback, so a finished check passes through the same
 * decision again with the new age. All values are stored under the uid, so a login must come
 * first.
 */
#include "net/accounts/DetecAddiction.h"

#include "core/tLog.h"
#include "core/values/DateTime.h"
#include "engine/base/Number.h"
#include "engine/scene/Loop.h"
#include "engine/scene/Time.h"
#include "engine/service/Settings.h"
#include "net/accounts/PlayerProfile.h"
#include "net/screens/KeldVerifyPanel.h"
#include "ui/framework/KeldUIManager.h"

namespace {

constexpr int Adult = 18;
const char* const AgeName = "Age";
const char* const AdultDayName = "AdultDay";

// For uid "u1" the age is kept under "u1_Age"; accounts on one device therefore do not share an
// age.
std::string KeyOf(const std::string& name) {
  return PlayerProfile::Uid() + "_" + name;
}

}  // namespace

void DetecAddiction::AddictionChecking() {
  if (PlayerProfile::Uid().empty()) return tLog::LogError("用户还没登录，uid为空");
  age = ReadInt_(AgeName, 0);
  if (age >= Adult) return ContinueGame();
  // 0 means that no age is stored. A stored 17 does not grow by itself, so a minor whose day has
  // come is asked again instead of being refused.
  if (age == 0 || HasComeOfAge_()) return ShowIDPanel();
  KeldSea::KeldUIManager::SystemMessageBox("您的信息显示您是未成年人，此游戏暂不能对您开放。", QuitGame);
}

bool DetecAddiction::HasComeOfAge_() {
  std::string day = ReadString_(AdultDayName, "");
  DateTime now(Time::Ticks());
  // Compared as text, which follows the calendar only because month and day have two digits:
  // "2024-03-09" sorts before "2024-10-01", while "2024-3-9" would sort after it. The day itself
  // already counts.
  return !day.empty() && Format("{0}-{1:D2}-{2:D2}", now.Year(), now.Month(), now.Day()) >= day;
}

void DetecAddiction::SetLocalAge(int value) {
  SetInt_(AgeName, value);
}

void DetecAddiction::SetLocalAge(int value, const std::string& adultDay) {
  SetLocalAge(value);
  // An adult passes on his age alone, so the day is never needed for him.
  if (value < Adult) SetString_(AdultDayName, adultDay);
}

void DetecAddiction::ShowIDPanel(bool) {
  tLog::Log("加载ID面板！");
  if (auto* panel = KeldSea::KeldUIManager::CreatePanel<KeldSea::KeldVerifyPanel>())
    panel->Init(AddictionChecking);
}

void DetecAddiction::QuitGame() {
  Loop::Quit();
}

int DetecAddiction::ReadInt_(const std::string& name, int defult) {
  return Settings::GetInt(KeyOf(name), defult);
}
void DetecAddiction::SetInt_(const std::string& name, int value) {
  Settings::SetInt(KeyOf(name), value);
}
std::string DetecAddiction::ReadString_(const std::string& name, const std::string& defult) {
  return Settings::GetString(KeyOf(name), defult);
}
void DetecAddiction::SetString_(const std::string& name, const std::string& text) {
  Settings::SetString(KeyOf(name), text);
}
