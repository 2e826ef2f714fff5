// The login scene's screens, for both modes: agreements, choice of the mode, the entrance's notice, login
// channel, age gate, and then a game menu that leads into a new game or the saved one.
#pragma once

#include <memory>
#include <string>

#include "engine/base/Dic.h"
#include "ui/framework/KeldSceneUIBase.h"
#include "ui/framework/UIMsgHandler.h"

namespace KeldSea {

class KeldLoginSelectPanel;
class KeldLoginUIPanel;
class SelectModPanel;

class KeldLoginUI : public KeldSceneUIBase, public UIMsgHandler {
 public:
  static constexpr const char* LoadFailedHint = "存档读取失败，请保持网络连接通畅，并稍后重试。";
  static constexpr const char* UIMsg_SelectMod = "UIMsg_SelectMod";
  static constexpr const char* UIMsg_NewGame = "UIMsg_NewGame";
  static constexpr const char* UIMsg_Continue = "UIMsg_Continue";
  static constexpr const char* UIMsg_ShowNotice = "UIMsg_ShowNotice";
  static constexpr const char* UIMsg_Logout = "UIMsg_Logout";

  KeldLoginUI();
  void Kill() override;
  void HandleUIMsg(const std::string& msg) override;
  void RegistUIHandler() override;

  Ref<KeldLoginUIPanel> LoginUI;
  Ref<SelectModPanel> ModPanel;
  Ref<KeldLoginSelectPanel> LoginSelectPanel;
  Dic<std::string, SimpleCallback> UIMsgDic;

 private:
  void CheckAgreement_();

  // Which game
  void OnStartSelectMod_();
  void SelectSeaMod_();
  void SelectKeldMod_();
  void AskEntrance_(const std::string& mode);
  void OnEntrance_(bool ok, const std::string& notice);

  // Who plays
  void OnClicStart_();
  void OnLogin_();

  // The second mode's menu
  void OnEnterKeldGame_();
  void OnKeldNewGame_();
  void OnKeldContinue_();

  // The first mode's menu
  void OnEnterSeaGame_();
  void OnSeaNewGame_();
  void OnSeaContinue_();

  void OnShowNotice_();
  void OnNotice_(const std::string& code, const Json& data);
  void LogoutAccount_();
};

}  // namespace KeldSea
