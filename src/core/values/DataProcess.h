// Named JSON records in the player's data folder, one folder for each account, enciphered or not; the cipher
// of the server's messages; and the exporters of map records that authors use.
//
// A missing record is an empty answer. Everything else that goes wrong is thrown, and the old record is still
// there.
#pragma once

#include <string>

#include "engine/base/Json.h"

class DataProcess {
 public:
  // All below the player's data folder.
  static inline const std::string ConfigPath = "Resources/Data/Maps";
  static inline const std::string BuildMapPath = "Resources/Data/Buildmaps";
  static inline const std::string LandMapTexPath = "Resources/Data/LandMapTexture";
  static inline const std::string path0 = "UserData";            // on phones
  static inline const std::string path1 = "Resources/UserData";  // elsewhere
  // Keys of 16 characters, kept in the settings. A new computer makes its own, the same for both.
  static std::string DATA_ENCRYPT_KEY();
  static std::string NET_ENCRYPT_KEY();

  static inline std::string (*AccountId)() =
      nullptr;  // of the player who is logged in; told by PlayerProfile

  static std::string GetPath(const std::string& name);
  static void Save(const Json& data, const std::string& name, bool isEncrypt);
  static Json Load(const std::string& name, bool isEncrypt);
  static std::string LoadStr(const std::string& name);  // always enciphered, as the next
  static void WriteStr(const std::string& name, const std::string& content);
  static void DeleteData(const std::string& name);

  static std::string EncryptData(const std::string& dataToEncrypt);
  static std::string DecryptData(const std::string& dataToDecrypt);
  static std::string NetEncryptData(const std::string& dataToEncrypt);
  static std::string NetDecryptData(const std::string& dataToDecrypt);

  static void SaveMapConfig(const Json& data) { Export_(data, ConfigPath); }
  static void SaveBuildMapConfig(const Json& data) { Export_(data, BuildMapPath); }
  static void SaveLandMapTexConfig(const Json& data) { Export_(data, LandMapTexPath); }

 private:
  static void Export_(const Json& data, const std::string& folder);
};
