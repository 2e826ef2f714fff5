// The first mode's six cloud slots: their summaries as the server last confirmed them, and one slot at a time
// up or down.
#pragma once

#include <string>

#include "engine/base/Callback.h"
#include "engine/base/Json.h"

class SaveMgr {
 public:
  static constexpr int SaveMaxIdx = 5;
  static constexpr int AutoSaveIdx = 0;

  static inline Json miniJson;      // {"0": {"idx": 0, "data": {…}}, …}
  static inline Json UploadMini;    // of the upload under way
  static inline Json LastSaveJson;  // body of the slot downloaded last
  static inline SimpleCallback SaveSucCb, SaveFalCb, LoadSucCb, LoadFalCb;

  // Without an account (keldsea --sea) saves are kept for this run only.
  static inline bool IsOffline = false;

  static void NetSave(int idx, SimpleCallback success, SimpleCallback failure);
  static void NetLoad(int idx, SimpleCallback success, SimpleCallback failure);
  static void RefreshMini(const Json& record) { miniJson = record; }

 private:
  static inline Json offlineSaves_;  // by slot
  static void OnNetSave(const std::string& code, const Json& data);
  static void OnNetLoad(const std::string& code, const Json& data);
};
