#include "engine/service/Platform.h"

#include <SDL.h>

#include <random>
#include <utility>
#include <vector>

#include "engine/base/Json.h"
#include "engine/base/Log.h"
#include "engine/base/Number.h"
#include "engine/scene/Loop.h"
#include "engine/scene/Passes.h"
#include "engine/service/Files.h"
#include "engine/service/ServicePasses.h"
#include "engine/service/Settings.h"

namespace {

const char* const GameVersion = "1.0.0";
const char* const LocalUserKey = "LocalUser";
const char* const LocalUserFile = "player.json";
enum LoginResult { LoggedIn = 0 };

std::vector<SimpleCallback_Bool> pauseCallbacks;
SimpleCallback closeCallback;
std::vector<SimpleCallback> answers;  // to be given later, as a device would
SimpleCallback_String androidCallback;

std::string NewUser() {
  std::random_device chance;
  std::string id = "local-";
  for (int i = 0; i < 16; ++i) id += "0123456789abcdef"[chance() % 16];
  return Json::Object({{"openid", id}, {"nickname", "船长"}}).Write();
}

bool IsUser(const std::string& text) {
  try {
    const Json id = Json::Parse(text)["openid"];
    return id.kind() == Json::Kind::String && !id.AsString().empty();
  } catch (const ParseError&) {
    return false;
  }
}

// The one player of this computer: an id made once, which keeps the way to his saves. It lies in a file of
// its own and among the settings, and each start mends the one from the other.
std::string LocalUser() {
  std::string user;
  if (!Files::Read(LocalUserFile, user) || !IsUser(user)) {
    user = Settings::GetString(LocalUserKey);
    if (!IsUser(user)) {
      if (Files::Has(LocalUserFile)) Files::SetAside(LocalUserFile);
      user = NewUser();
    }
    Files::Write(LocalUserFile, user);
  }
  Settings::SetString(LocalUserKey, user);
  return user;
}

}  // namespace

std::string Platform::DeviceKind() {
  return SDL_GetPlatform();
}
std::string Platform::Version() {
  return GameVersion;
}

void Platform::OpenAddress(const std::string& address) {
  if (!address.starts_with("https://") && !address.starts_with("http://"))
    return LogError("not an address for the browser: " + address);
  if (Loop::Headless()) return LogLine("would open " + address);
  if (SDL_OpenURL(address.c_str()) != 0)
    LogError(std::string("could not open the browser: ") + SDL_GetError());
}

void Platform::OnPause(SimpleCallback_Bool callback) {
  pauseCallbacks.push_back(std::move(callback));
}

void Platform::OnClose(SimpleCallback callback) {
  closeCallback = std::move(callback);
}

void Platform::PlatformLogin(SimpleCallbackOf<int, const std::string&> callback) {
  answers.push_back([callback, user = LocalUser()] { callback(LoggedIn, user); });
}
void Platform::PlatformLogout() {}  // the local identity stays: it owns the saves

void Platform::CallAndroid(const std::string& method, const std::string&) {
  if (method == "showLog") return;  // a copy of the log, for the phone's own tools
  if (method != "WeiXinInstall") return LogLine("no Android side: " + method);
  answers.push_back([] { androidCallback("CheckWxInstall@0"); });
}
void Platform::OnAndroid(SimpleCallback_String callback) {
  androidCallback = std::move(callback);
}

bool Platform::AppleSupported() {
  return false;
}
void Platform::AppleLogin(SimpleCallbackOf<bool, const std::string&> callback) {
  answers.push_back([callback] { callback(false, "not supported"); });
}
void Platform::AppleCredential(const std::string&, SimpleCallback_Int callback) {
  answers.push_back([callback] { callback(-1); });
}
void Platform::OnAppleRevoked(SimpleCallback_String) {}  // there is no user to lose
void Platform::SetUpPlatform(const Client&) {}
void Platform::SetCountedUser(const std::string&, const std::string&) {}

void passes::Pause(bool away) {
  Loop::SetAway(away);
  PauseSound(away);
  for (auto& callback : std::vector(pauseCallbacks)) Loop::Guard([&] { callback(away); }, "pause");
}

void passes::AskToClose() {
  closeCallback ? closeCallback() : Loop::Quit();
}

void passes::AnswerPlatform() {
  for (auto& answer : std::exchange(answers, {})) Loop::Guard([&] { answer(); }, "a platform's answer");
}

void passes::ClosePlatform() {
  pauseCallbacks.clear();
  closeCallback = {};
  answers.clear();
  androidCallback = {};
}
