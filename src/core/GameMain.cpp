#include "core/GameMain.h"

#include <algorithm>

#include "config/GameConfig.h"
#include "config/KeldConfig.h"
#include "core/Global.h"
#include "core/Hooks.h"
#include "core/tLog.h"
#include "engine/base/Log.h"
#include "engine/base/Number.h"
#include "engine/draw/Window.h"
#include "engine/scene/Loop.h"
#include "engine/scene/ReadAhead.h"
#include "engine/service/Platform.h"

// --- Start-up

static void LoadTables() {
  GameConfig::LoadConfig();
  KeldSea::KeldConfig::LoadKeldConfigs();
}

static bool hasTables = false;  // since the window opened
[[maybe_unused]] static const bool loadsAhead = ReadAhead([] {
  LoadTables();
  hasTables = true;
});

void GameMain::Init() {
  Global::Main = this;
  ShowAndroidLog("Android对象初始化成功！");
  Hooks::MakeGameEvent(*this);
  InitConfig_();
  Platform::OnAndroid({this, &GameMain::FromAndroid});
  Platform::OnPause({this, &GameMain::OnPause_});
  Platform::OnClose(Hooks::AskToLeave);
  LoadLoginScene();
}

void GameMain::InitConfig_() {
  Vector2 screen = Window::Pixels();
  float ratio = screen.x / screen.y;
  IsChangeCanvesModel = ratio > GameConfig::AspectRat;
  Hooks::CheckCanvasMod(object());
  tLog::Log(ratio, IsChangeCanvesModel ? "True" : "False");

  if (Loop::Headless() || !hasTables) LoadTables();
  sceneMgr = object()->Add<SceneMgr>();
  Hooks::MakeNet(*this);
  soundMgr = object()->Add<SoundMgr>();
  soundMgr->SetSoundVolume(GameConfig::SoundVolume);
  soundMgr->SetMusicVolume(GameConfig::MusicVolume);
}

void GameMain::OnDestroyed() {
  Global::Main.Leave(this);
}

void GameMain::OnPause_(bool away) {
  tLog::Log(away ? "进入后台" : "进入前台");
  if (!away) Hooks::BackToForeground();
}

// --- Loops

bool GameMain::RegisterLoop(SimpleCallback cb) {
  if (std::count(MainLoopCallback_.begin(), MainLoopCallback_.end(), cb) > 0) {
    LogFault("重复注册主循环函数：SimpleCallback");
    return false;
  }
  MainLoopCallback_.push_back(std::move(cb));
  return true;
}

bool GameMain::UnregisterLoop(const SimpleCallback& cb) {
  if (std::erase(MainLoopCallback_, cb) > 0) return true;
  LogFault("没有注册这个主循环回调SimpleCallback");
  return false;
}

void GameMain::Update() {
  std::erase_if(MainLoopCallback_, [](auto& cb) { return cb.Gone(); });
  for (const SimpleCallback& cb : std::vector(MainLoopCallback_)) Loop::Guard(cb, "main loop");
}

int GameMain::RegisterTimeTask(int key, SimpleCallback cb) {
  if (key < 1) {
    LogFault("不能注册小于等于0的Key：" + ToText(key));
    return -1;
  }
  if (TimeTaskOneSec_.Add(key, std::move(cb))) return key;
  LogFault("重复注册了全局事件函数，Key：" + ToText(key));
  return -1;
}

int GameMain::UnRegisterTimeTask(int key) {
  if (TimeTaskOneSec_.Remove(key)) return key;
  LogFault("移除不存在的全局事件函数，Key：" + ToText(key));
  return -1;
}

void GameMain::ClockTickOneSec_() {
  for (const SimpleCallback& task : TimeTaskOneSec_.Values())
    if (!task.Gone()) Loop::Guard(task, "every second");
  OneSecClockRealtime({this, &GameMain::ClockTickOneSec_});
}

// --- Waits

Delay GameMain::DelayDo(SimpleCallback action, float delaySeconds, bool RealTime) {
  if (sceneMgr->CurSceneName.empty()) return Component::DelayDo(std::move(action), delaySeconds, RealTime);
  return sceneMgr->CurScene->DelayDo(std::move(action), delaySeconds, RealTime);
}

void GameMain::StopDelayDo(const Delay& handle) {
  sceneMgr->CurScene->StopDelay(handle);
  StopDelay(handle);
}

Delay GameMain::OneSecClockRealtime(SimpleCallback action) {
  return Component::DelayDo(std::move(action), 1, true);
}

// --- The device

void GameMain::ShowAndroidLog(const std::string& str) {
  Platform::CallAndroid("showLog", str);
}
void GameMain::CheckWeiChatInstall() {
  Platform::CallAndroid("WeiXinInstall");
}
void GameMain::WeChatLogin() {
  Platform::CallAndroid("WeiXinLogin");
}
void GameMain::WeChatTokenLogin(const std::string& wx_token) {
  Platform::CallAndroid("WeiXinTokenLogin", wx_token);
}

void GameMain::FromAndroid(const std::string& prarms) {
  size_t at = prarms.find('@');  // the argument may hold more of them
  std::string name = prarms.substr(0, at), argument = at == std::string::npos ? "" : prarms.substr(at + 1);
  tLog::Log("收到Adroid桥接调用：" + name);  // arguments hold names and tokens
  if (name == "CheckWxInstall") return Hooks::WeChatInstallResult(argument);
  if (name == "WxLoginSuccess") return Hooks::WeChatLoginSuccess(argument);
  if (name == "WxRefreshToken") return Hooks::WeChatRefreshToken(argument);
  if (name == "WxLoginFail") {
    auto pieces = Split(argument, '&');
    return Hooks::WeChatLoginFail(pieces[0], pieces.size() == 2 ? pieces[1] : "请重新授权");
  }
  tLog::LogError("没有处理这个Android API：" + name);
}
