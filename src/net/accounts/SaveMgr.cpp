#include "net/accounts/SaveMgr.h"

#include "core/GameMain.h"
#include "core/Global.h"
#include "core/tLog.h"
#include "engine/base/Log.h"
#include "engine/base/Number.h"
#include "engine/scene/Loop.h"
#include "firstmode/records/GameDataManager.h"
#include "net/transport/MessageMgr.h"
#include "ui/framework/UIManager.h"

void SaveMgr::NetSave(int idx, SimpleCallback success, SimpleCallback failure) {
  if (idx < 0 || idx > SaveMaxIdx) return LogFault("存档档位错误：" + ToText(idx));
  SaveSucCb = std::move(success);
  SaveFalCb = std::move(failure);
  UploadMini = miniJson;
  UploadMini[ToText(idx)] = Json::Object({{"idx", idx}, {"data", Global::Main->GameData->SaveMini()}});
  Json save = Global::Main->GameData->SaveGameData();
  UIManager::ShowLoadingPanel(LoadingType::Transparent, "正在上传存档");
  if (IsOffline) return offlineSaves_[ToText(idx)] = save, OnNetSave(MessageMgr::SUCCESS, {});
  MessageMgr::NetSave(idx, UploadMini, save, OnNetSave);
}

void SaveMgr::OnNetSave(const std::string& code, const Json&) {
  UIManager::KillLoadingPanel();
  if (code == MessageMgr::SUCCESS) {
    tLog::Log("存档成功");
    miniJson = UploadMini;
    SaveSucCb();
  } else if (code == MessageMgr::FAIL) {
    tLog::Log("存档失败");
    SaveFalCb();
  } else if (code == MessageMgr::ILLEGAL) {
    tLog::Log("存档非法");
    UIManager::MessageBox("存档数据非法！", [] { Loop::Quit(); });
  } else {
    tLog::LogError("未处理的存储消息：" + code);
  }
}

void SaveMgr::NetLoad(int idx, SimpleCallback success, SimpleCallback failure) {
  if (idx < 0 || idx > SaveMaxIdx) return LogFault("读档档位错误：" + ToText(idx));
  LoadSucCb = std::move(success);
  LoadFalCb = std::move(failure);
  if (IsOffline) return LastSaveJson = offlineSaves_[ToText(idx)], LoadSucCb();
  UIManager::ShowLoadingPanel(LoadingType::Transparent, "正在下载存档");
  MessageMgr::NetLoad(idx, OnNetLoad);
}

void SaveMgr::OnNetLoad(const std::string& code, const Json& data) {
  UIManager::KillLoadingPanel();
  if (code == MessageMgr::SUCCESS) {
    tLog::Log("拆包存档");
    try {
      LastSaveJson = Json::Parse(data["save"].AsString());
      miniJson = Json::Parse(data["mini"].AsString());
    } catch (const ParseError& error) {
      tLog::LogError(error.what());
      return LoadFalCb();
    }
    LoadSucCb();
  } else if (code == MessageMgr::FAIL) {
    LoadFalCb();
  } else {
    tLog::LogError("未处理的存储消息：" + code);
  }
}
