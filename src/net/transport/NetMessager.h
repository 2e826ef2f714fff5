// The one HTTP transport of both game modes. It finds the game server of the chosen mode, sends each request
// as an enciphered form, and hands the reply's code and data to the caller.
//
// It stops a game that is too old for its server. A reply that cannot be read counts as a failure of the
// network; what a failure means is decided here, too: back to the login, a soft end, or the end of the game.
#pragma once

#include <string>
#include <vector>

#include "engine/scene/Component.h"

struct HttpReply;

using InitCallback = SimpleCallbackOf<bool, const std::string&>;  // found or not, the notice
using EnterCallback = SimpleCallbackOf<const Json&, bool, InitCallback>;

class NetMessager : public Component {
 public:
  static constexpr const char* MOD_SEA = "SEA";
  static constexpr const char* MOD_KELD = "KELD";
  static constexpr const char* LoginType_TapTap = "TapTap";
  static constexpr const char* LoginType_Editor = "EDITOR";
  static constexpr const char* LoginTyep_WeChat = "WeChat";
  static constexpr const char* LoginType_Apple = "Apple";
  static constexpr const char* VERSION_NOTMATCH = "114";
  static constexpr const char* DAMAGED = "607";  // the data folder, damaged or full, refuses a login

  static inline std::string ENTRENCE_URL;  // the setting "EntranceUrl", or this computer's own server
  static inline std::string SER_URL;       // empty until the entrance has answered
  static inline std::string SUB_CHANNEL = "PUB";
  static inline std::string GAMEMODE = "NULL";
  static inline std::string SID = LoginType_Editor;
  static inline const std::vector<std::string> KeldWebAPIWhiteLs = {"login/save", "login/load", "login/"};

  void GetEntrence(InitCallback ecb, const std::string& mode);
  void GetNotice(HttpCallback cb, SimpleCallback failcb = {});
  void SendNetMsg(const std::string& path, Json body, HttpCallback cb = {}, SimpleCallback failedCb = {});
  // Shows no box for a failure: it reaches cb, with its text as the code.
  void SilenceSendNetMsg(const std::string& path, const Json& body, HttpCallback cb, bool showLog);
  // Whether the game goes on after this path has failed on the network.
  static bool CheckAPIWhiteLs(const std::string& path);
  static void ShowDamagedFolder();  // and back to the login

 protected:
  void OnDestroyed() override;

 private:
  using Failed = SimpleCallback_String;
  void Post_(const std::string& address, const Json& body, float timeOut, SimpleCallbackOf<const Json&> done,
             Failed failed);
  static bool Decode_(const std::string& body, Json& reply);
  void MessageHandle_(const std::string& path, const Json& reply, const HttpCallback& cb, bool showLog);
  void GetEntrence_Handler(const Json& reply, bool success, const InitCallback& ecb);
  void sendNetFaild_(const std::string& path, const SimpleCallback& failedcb);
  static Json EntranceBody_();
};
