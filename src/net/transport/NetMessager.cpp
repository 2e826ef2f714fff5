#include "net/transport/NetMessager.h"

#include <algorithm>

#include "core/tLog.h"
#include "core/values/DataProcess.h"
#include "core/values/DateTime.h"
#include "engine/base/Log.h"
#include "engine/base/Number.h"
#include "engine/scene/Loop.h"
#include "engine/scene/Time.h"
#include "engine/service/Files.h"
#include "engine/service/Http.h"
#include "engine/service/Platform.h"
#include "engine/service/Settings.h"
#include "game/state/KeldGameEvent.h"
#include "net/transport/LocalServer.h"
#include "net/transport/NetLog.h"
#include "net/transport/ReplyShape.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/framework/UIManager.h"

using KeldSea::KeldUIManager;

namespace {

constexpr float EntranceTimeOut = 30, TimeOut = 15;
constexpr int ClientKind = 2;
const char* const VerifyPath = "VerifyId/";  // its body names a person
const char* const NotReadable = "the reply cannot be read";

std::string CodeOf(const Json& reply) {
  return reply["code"]["code"].AsString();
}

// Whether the messages can be enciphered with the key of the settings.
bool HasKey() {
  try {
    DataProcess::NetEncryptData("");
    return true;
  } catch (const ParseError&) {
    return false;
  }
}

Http::Pairs Headers() {
  Http::Pairs headers = {{"Accept", "application/json"}};
  if (Loop::Headless()) {  // the clock of such a run is its own, and its server goes by it
    DateTime now(Time::Ticks());
    headers.push_back({"Game-Date", Format("{0}-{1}-{2}-{3}-{4}-{5}", now.Year(), now.Month(), now.Day(),
                                           now.Hour(), now.Minute(), now.Second())});
  }
  return headers;
}

}  // namespace

void NetMessager::OnDestroyed() {
  LocalServer::Stop();
}

// --- Sending

void NetMessager::Post_(const std::string& address, const Json& body, float timeOut,
                        SimpleCallbackOf<const Json&> done, Failed failed) {
  auto answer = [done, failed](const HttpReply& http) {
    Json reply;
    if (http.ok && Decode_(http.body, reply)) return done(reply);
    std::string error = http.ok ? NotReadable : http.error;
    tLog::Log(http.status, "WebRequestResult");
    tLog::Log(error, "Network错误 消息未发送！");
    failed(error);
  };
  // When the game's own server can't come back, whoever has taken its port could confirm a save.
  const std::string asked = LocalServer::KeepRunning() ? address : "";
  Http::Post(asked, {{"data", DataProcess::NetEncryptData(body.Write())}}, Headers(), timeOut,
             {this, answer});
}

// The reply with its data in the clear. False for anything that is no reply.
bool NetMessager::Decode_(const std::string& body, Json& reply) {
  try {
    reply = Json::Parse(body);
    if (CodeOf(reply).empty()) return false;
    if (reply["data"].kind() == Json::Kind::String)
      reply["data"] = Json::Parse(DataProcess::NetDecryptData(reply["data"].AsString()));
    return true;
  } catch (const ParseError&) {
    return false;
  }
}

Json NetMessager::EntranceBody_() {
  return Json::Object({{"uch", ClientKind}, {"chid", SUB_CHANNEL}, {"mod", GAMEMODE}});
}

// --- The entrance

void NetMessager::GetEntrence(InitCallback ecb, const std::string& mode) {
  GAMEMODE = mode;
  if (!Files::Lock())
    return KeldUIManager::SystemMessageBox("游戏已经在运行了，请回到先打开的那个窗口。", Loop::End);
  if (!HasKey())
    return KeldUIManager::SystemMessageBox(
        "设置里的 NetEncryptKey 长度不对，应该正好16个字符：\n" + Files::Folder() + "/settings.json",
        Loop::End);
  ENTRENCE_URL = Settings::GetString("EntranceUrl");
  const bool isOwn = ENTRENCE_URL.empty();
  if (isOwn) ENTRENCE_URL = LocalServer::Start();
  if (isOwn && ENTRENCE_URL.empty()) return ShowDamagedFolder();
  Json body = EntranceBody_();
  NetLog::Log(body, "jdata");
  tLog::Log("*****SENDING Enter MSG******");
  auto failed = [](const std::string&) {
    KeldUIManager::SystemMessageBox("网络连接失败,请重试！", [] { KeldSea::KeldGameEvent::BackToLogin(); });
  };
  auto done = [this, ecb, failed](const Json& reply) {
    const Json& place = reply["data"]["srv"];
    if (CodeOf(reply) == "100" &&
        (place["ip"].IsNull() || place["port"].IsNull() || reply["data"]["notice"].IsNull()))
      return failed(NotReadable);
    tLog::Log("*****RECIVE NET RESPONSE******");
    NetLog::Log(reply);
    GetEntrence_Handler(reply, CodeOf(reply) == "100", ecb);
  };
  Post_(ENTRENCE_URL + "Enter", body, EntranceTimeOut, {this, done}, {this, failed});
}

void NetMessager::ShowDamagedFolder() {
  KeldUIManager::SystemMessageBox(
      "数据文件夹无法使用，请检查其中的文件、权限和磁盘空间：\n" + Files::Folder(),
      KeldSea::KeldGameEvent::BackToLogin);
}

void NetMessager::GetEntrence_Handler(const Json& reply, bool success, const InitCallback& ecb) {
  tLog::Log("*****Handle Enter Msg******");
  if (!success) {
    tLog::LogError(CodeOf(reply) == "600" ? "== CAN NOT GET ENTRENCE! ==" : "UnExpected Return CODE");
    return ecb(false, "");
  }
  const Json& data = reply["data"];
  SER_URL = "http://" + data["srv"]["ip"].AsString() + ":" + data["srv"]["port"].AsString() + "/";
  tLog::Log(SER_URL);
  ecb(true, data["notice"].AsString());
}

void NetMessager::GetNotice(HttpCallback cb, SimpleCallback failcb) {
  auto failed = [failcb](const std::string&) {
    KeldUIManager::SystemMessageBox("网络连接失败,请重试！", [failcb] {
      UIManager::KillLoadingPanel();
      failcb();
    });
  };
  auto done = [this, cb, failed](const Json& reply) {
    if (CodeOf(reply) == "100" && reply["data"]["notice"].IsNull()) return failed(NotReadable);
    MessageHandle_("Enter/Notice", reply, cb, true);
  };
  Post_(ENTRENCE_URL + "Enter/Notice", EntranceBody_(), TimeOut, {this, done}, {this, failed});
}

// --- The game server

void NetMessager::SendNetMsg(const std::string& path, Json body, HttpCallback cb, SimpleCallback failedCb) {
  if (SER_URL.empty()) return UIManager::KillLoadingPanel();  // nobody will answer
  body["version"] = Platform::Version();
  if (path == VerifyPath)
    tLog::Log("", "SENDING " + path + " MSG");
  else
    NetLog::Log(body, "SENDING " + path + " MSG");
  auto failed = [this, path, failedCb](const std::string&) {
    KeldUIManager::SystemMessageBox("网络连接失败！",
                                    {this, [this, path, failedCb] { sendNetFaild_(path, failedCb); }});
  };
  auto done = [this, path, cb, failed](const Json& reply) {
    if (!ReplyShape::Fits(GAMEMODE, path, CodeOf(reply), reply["data"])) return failed(NotReadable);
    MessageHandle_(path, reply, cb, true);
  };
  Post_(SER_URL + path, body, TimeOut, {this, done}, {this, failed});
}

void NetMessager::SilenceSendNetMsg(const std::string& path, const Json& body, HttpCallback cb,
                                    bool showLog) {
  if (SER_URL.empty()) return;
  if (showLog) NetLog::Log(body, "SILENCE SENDING " + path + " MSG");
  auto failed = [cb](const std::string& error) { cb(error, {}); };
  auto done = [this, path, cb, showLog](const Json& reply) {
    if (!ReplyShape::Fits(GAMEMODE, path, CodeOf(reply), reply["data"])) return cb(NotReadable, {});
    MessageHandle_(path, reply, cb, showLog);
  };
  Post_(SER_URL + path, body, TimeOut, {this, done}, failed);
}

void NetMessager::MessageHandle_(const std::string& path, const Json& reply, const HttpCallback& cb,
                                 bool showLog) {
  if (showLog) {
    tLog::Log("*****RECIVE NET RESPONSE******");
    NetLog::Log(reply, path);
  }
  if (CodeOf(reply) == VERSION_NOTMATCH)
    return KeldUIManager::SystemMessageBox("当前版本号过低，请下载最新版本！", Loop::End);
  cb(CodeOf(reply), reply["data"]);
}

void NetMessager::sendNetFaild_(const std::string& path, const SimpleCallback& failedcb) {
  if (!CheckAPIWhiteLs(path)) return Loop::End();
  UIManager::KillLoadingPanel();
  failedcb();
}

bool NetMessager::CheckAPIWhiteLs(const std::string& path) {
  if (GAMEMODE == MOD_SEA) return true;
  if (GAMEMODE == MOD_KELD) return std::count(KeldWebAPIWhiteLs.begin(), KeldWebAPIWhiteLs.end(), path) > 0;
  LogFault("未处理该Mod：" + GAMEMODE);
  return false;
}
