// The second mode's one cloud save: uploads the running game, downloads the account's, and keeps what the
// login screen and the flow of the game read afterwards.
//
// A second upload before the first one's reply takes over its callbacks.
#pragma once

#include <string>

#include "engine/base/Callback.h"
#include "engine/base/Json.h"

namespace KeldSea {

class KeldSaveMgr {
 public:
  static inline SimpleCallback SaveSucCb, SaveFalCb, LoadSucCb, LoadFalCb;
  static inline Json miniJson =
      Json::Object();             // summary of the save as the server last knew it; empty: no save
  static inline Json UploadMini;  // of the upload under way
  static inline Json LastSaveJson, AntiJson, PlayerRoleData;  // of the last download or new game
  static inline Json MData;                                   // the account's own record: "gcarrot"

  // Without an account (keldsea --sea) a save is kept for this run only.
  static inline bool IsOffline = false;

  static void NetSave(SimpleCallback sucCb = {}, SimpleCallback falCb = {});
  static void NetLoad(SimpleCallback sucCb, SimpleCallback falCb);
  static Json GetSaveData();  // the whole record of the running game
  static void RefreshMData(const Json& mdata);
  static void RefreshMini(const Json& mini) { miniJson = mini; }
  static void RefreshPlayerRoleData(const Json& prdata) { PlayerRoleData = prdata; }

 private:
  static void OnNetSave(const std::string& code, const Json& data);
  static void OnNetLoad(const std::string& code, const Json& data);
  static void Unpack_(const Json& data);
  static Json Anti_();
};

}  // namespace KeldSea
