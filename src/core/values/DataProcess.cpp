#include "core/values/DataProcess.h"

#include <algorithm>
#include <random>
#include <stdexcept>

#include "core/tLog.h"
#include "core/values/DataEncrypt.h"
#include "engine/base/Log.h"
#include "engine/service/Files.h"
#include "engine/service/Platform.h"
#include "engine/service/Settings.h"

namespace {

const char* const DataKey = "DataEncryptKey";
const char* const NetKey = "NetEncryptKey";

std::string NewKey() {
  std::random_device chance;
  std::string key;
  for (int i = 0; i < 16; ++i) key += "ABCDEFGHJKLMNPQRSTUVWXYZ23456789"[chance() % 32];
  return key;
}

std::string KeyOf(const char* setting, const char* other) {
  if (!Settings::Has(setting))
    Settings::SetString(setting, Settings::Has(other) ? Settings::GetString(other) : NewKey());
  return Settings::GetString(setting);
}

bool IsHandheld() {
  std::string device = Platform::DeviceKind();
  return device == "Android" || device == "iOS";
}

void Write(const std::string& path, const std::string& text) {
  if (!Files::Write(path, text)) throw std::runtime_error("could not write " + path);
}

}  // namespace

std::string DataProcess::DATA_ENCRYPT_KEY() {
  return KeyOf(DataKey, NetKey);
}
std::string DataProcess::NET_ENCRYPT_KEY() {
  return KeyOf(NetKey, DataKey);
}

std::string DataProcess::GetPath(const std::string& name) {
  std::string account = AccountId ? AccountId() : "";
  return (IsHandheld() ? path0 : path1) + "/" + Files::SafeName(account) + "/" + Files::SafeName(name) +
         ".data";
}

void DataProcess::Save(const Json& data, const std::string& name, bool isEncrypt) {
  if (data.IsNull()) return;
  std::string text = data.Write();
  Write(GetPath(name), isEncrypt ? EncryptData(text) : text);
}

Json DataProcess::Load(const std::string& name, bool isEncrypt) {
  std::string path = GetPath(name), text;
  if (!Files::Has(path)) {
    LogLine(path + " 不存在");
    return {};
  }
  if (!Files::Read(path, text)) throw std::runtime_error("could not read " + path);
  if (text.empty()) return {};
  if (isEncrypt) text = DecryptData(text);
  Json data = Json::Parse(text, path);
  static const std::vector<std::string> slots = {"slot_auto", "slot_1", "slot_2", "slot_3"};
  if (isEncrypt && data.IsNull() && std::count(slots.begin(), slots.end(), name))
    LogError("读取userdata时读取到空,这时的存档字符串被记录为:" + text);
  return data;
}

std::string DataProcess::LoadStr(const std::string& name) {
  std::string path = GetPath(name), text;
  if (!Files::Has(path)) return {};
  if (!Files::Read(path, text)) throw std::runtime_error("could not read " + path);
  return text.empty() ? "" : DecryptData(text);
}

void DataProcess::WriteStr(const std::string& name, const std::string& content) {
  Write(GetPath(name), EncryptData(content));
}

void DataProcess::DeleteData(const std::string& name) {
  if (Files::Has(GetPath(name))) Files::Delete(GetPath(name));
}

std::string DataProcess::EncryptData(const std::string& dataToEncrypt) {
  return DataEncrypt::GetAlgorithm(DATA_ENCRYPT_KEY())->Encrypt(dataToEncrypt);
}
std::string DataProcess::DecryptData(const std::string& dataToDecrypt) {
  LogLine("*******");
  return DataEncrypt::GetAlgorithm(DATA_ENCRYPT_KEY())->Decrypt(dataToDecrypt);
}
std::string DataProcess::NetEncryptData(const std::string& dataToEncrypt) {
  return DataEncrypt::GetAlgorithm(NET_ENCRYPT_KEY())->Encrypt(dataToEncrypt);
}
std::string DataProcess::NetDecryptData(const std::string& dataToDecrypt) {
  return DataEncrypt::GetAlgorithm(NET_ENCRYPT_KEY())->Decrypt(dataToDecrypt);
}

void DataProcess::Export_(const Json& data, const std::string& folder) {
  if (data.IsNull()) return tLog::LogError("存储地图数据为空!");
  Write(folder + "/" + Files::SafeName(data["id"].AsString()) + ".json", data.Write());
}
