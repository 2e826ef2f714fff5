#include "net/accounts/KeldSaveMgr.h"

#include "core/tLog.h"
#include "engine/scene/Loop.h"
#include "game/state/KeldForceData.h"
#include "game/state/KeldPlayerGameData.h"
#include "net/accounts/KeldAccountMgr.h"
#include "net/accounts/PlayerProfile.h"
#include "net/transport/KeldNetMgr.h"
#include "net/transport/NetLog.h"
#include "ui/framework/KeldUIManager.h"
#include "ui/framework/UIManager.h"

namespace KeldSea {

Json KeldSaveMgr::Anti_() {
  return Json::Object({{"rs", KeldForceData::Me->GetAnti()}});
}

// --- Upload

void KeldSaveMgr::NetSave(SimpleCallback sucCb, SimpleCallback falCb) {
  if (!PlayerProfile::playerData && !IsOffline) return falCb();  // nobody is logged in
  SaveSucCb = std::move(sucCb);
  SaveFalCb = std::move(falCb);
  auto& game = *KeldPlayerGameData::Me;
  UploadMini = game.SaveMini();
  Json save = game.SaveToJson(), anti = Anti_(), prdata = game.GetPlayerRoletData();
  if (IsOffline) {
    miniJson = UploadMini, LastSaveJson = save, AntiJson = anti, PlayerRoleData = prdata;
    return SaveSucCb();
  }
  NetLog::Log(anti, "发送Anit数据");
  NetLog::Log(prdata, "发送prdata数据");
  UIManager::ShowLoadingPanel(LoadingType::Transparent, "正在上传存档");
  KeldNetMgr::NetSave(UploadMini, save, anti, prdata, OnNetSave, SaveFalCb);
}

void KeldSaveMgr::OnNetSave(const std::string& code, const Json& data) {
  UIManager::KillLoadingPanel();
  NetLog::Log(data, "存档回调" + code);
  if (code == KeldNetMgr::SUCCESS) {
    tLog::Log("存档成功");
    miniJson = UploadMini;
    SaveSucCb();
  } else if (code == KeldNetMgr::FAIL) {
    tLog::Log("存档失败");
    SaveFalCb();
  } else if (code == KeldNetMgr::ILLEGAL) {
    tLog::Log("存档非法");
    KeldUIManager::SystemMessageBox("存档数据非法！", [] { Loop::Quit(); });
  } else {
    tLog::LogError("未处理的存储消息：" + code);
  }
}

Json KeldSaveMgr::GetSaveData() {
  auto& game = *KeldPlayerGameData::Me;
  return Json::Object({{"mini", game.SaveMini().Write()},
                       {"anti", Anti_().Write()},
                       {"prdata", game.GetPlayerRoletData()},
                       {"save", game.SaveToJson().Write()}});
}

// --- Download

void KeldSaveMgr::NetLoad(SimpleCallback sucCb, SimpleCallback falCb) {
  LoadSucCb = std::move(sucCb);
  LoadFalCb = std::move(falCb);
  UIManager::ShowLoadingPanel(LoadingType::Transparent, "正在下载存档");
  KeldNetMgr::NetLoad(OnNetLoad);
}

void KeldSaveMgr::OnNetLoad(const std::string& code, const Json& data) {
  NetLog::Log(data, "存档回调" + code);
  UIManager::KillLoadingPanel();
  if (code == KeldNetMgr::SUCCESS)
    Unpack_(data);
  else if (code == KeldNetMgr::FAIL)
    LoadFalCb();
  else
    tLog::LogError("未处理的存储消息：" + code);
}

void KeldSaveMgr::Unpack_(const Json& data) {
  tLog::Log("拆包存档");
  miniJson = Json::Parse(data["mini"].AsString());
  LastSaveJson = Json::Parse(data["save"].AsString());
  AntiJson = Json::Parse(data["anti"].AsString());
  NetLog::Log(AntiJson, "AntiJson");
  tLog::Log(data["startdate"], "startdate");
  KeldAccountMgr::RefreshGameStartDate(data["startdate"].AsString());
  PlayerRoleData = data["roles"];
  NetLog::Log(PlayerRoleData, "PlayerRoleData");
  LoadSucCb();
}

void KeldSaveMgr::RefreshMData(const Json& mdata) {
  NetLog::Log(mdata, "mdata");
  MData = mdata;
}

}  // namespace KeldSea
