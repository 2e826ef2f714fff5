// The data folder, settings and the cipher.
#include <gtest/gtest.h>
#include <sys/stat.h>

#include <filesystem>
#include <fstream>

#include "engine/base/Json.h"
#include "engine/base/Log.h"
#include "engine/base/Number.h"
#include "engine/service/Cipher.h"
#include "engine/service/Files.h"
#include "engine/service/Platform.h"
#include "engine/service/ServicePasses.h"
#include "engine/service/Settings.h"

namespace fs = std::filesystem;

namespace {

class FilesTest : public testing::Test {
 protected:
  void SetUp() override {
    char name[] = "/tmp/keldsea-files-XXXXXX";
    folder = mkdtemp(name);
    Files::SetFolder(folder + "/player");
    ClearLogErrors();
  }
  void TearDown() override {
    Files::SetFolder({});
    fs::remove_all(folder);
  }
  // What the next start of the game finds.
  void Restart() {
    Files::SetFolder(folder + "/other");
    Settings::GetInt("x");
    Files::SetFolder(folder + "/player");
  }
  std::string folder;
};

TEST_F(FilesTest, AreWrittenWholeAndReadableByTheirOwnerOnly) {
  std::string bytes("a\0\xff\n", 4), read;
  EXPECT_TRUE(Files::Write("UserData/ann/slot.data", bytes));
  EXPECT_TRUE(Files::Read("UserData/ann/slot.data", read));
  EXPECT_EQ(read, bytes);
  struct stat about{};
  stat((folder + "/player/UserData/ann/slot.data").c_str(), &about);
  EXPECT_EQ(about.st_mode & 0777, 0600u);
  EXPECT_TRUE(Files::Write("empty", ""));
  EXPECT_TRUE(Files::Read("empty", read));
  EXPECT_EQ(read, "");
  EXPECT_FALSE(Files::Read("missing", read));
}

TEST_F(FilesTest, AFailedWriteLeavesTheOldFile) {
  ASSERT_TRUE(Files::Write("save", "old"));
  fs::create_directory(folder + "/player/save.new");  // so that nothing can be written beside it
  EXPECT_FALSE(Files::Write("save", "new"));
  std::string read;
  Files::Read("save", read);
  EXPECT_EQ(read, "old");
  EXPECT_EQ(LogErrorCount(), 1);
}

TEST_F(FilesTest, NamesNeverLeadOut) {
  std::ofstream(folder + "/secret") << "x";
  std::string read;
  for (const char* name : {"../secret", "a/../../secret", "", "/etc/hostname"}) {
    EXPECT_FALSE(Files::Read(name, read)) << name;
    EXPECT_FALSE(Files::Write(name, "y")) << name;
    EXPECT_FALSE(Files::Delete(name)) << name;
  }
  EXPECT_EQ(Files::SafeName("Ann-9_/../船"), "Ann-9_%2F%2E%2E%2F%E8%88%B9");
}

TEST_F(FilesTest, SettingsOutliveTheRunAndKeepTheirKind) {
  Settings::SetInt("musicoff", 0);
  Settings::SetFloat("PortScale", 2);
  Settings::SetString("wxToken", "12");
  Settings::SetString("BattleSp", "Speedx2");
  Settings::SetFloat("BattleSp", 1.5f);
  Restart();
  EXPECT_EQ(Settings::GetInt("musicoff", 1), 0);
  EXPECT_EQ(Settings::GetFloat("PortScale"), 2);
  EXPECT_EQ(Settings::GetInt("PortScale", 7), 7) << "another kind than written";
  EXPECT_EQ(Settings::GetInt("wxToken", 7), 7);
  EXPECT_EQ(Settings::GetString("wxToken"), "12");
  EXPECT_EQ(Settings::GetString("BattleSp", "none"), "none");
  EXPECT_EQ(Settings::GetFloat("BattleSp"), 1.5f);
  Settings::Delete("wxToken");
  Restart();
  EXPECT_FALSE(Settings::Has("wxToken"));
  EXPECT_TRUE(Settings::Has("musicoff"));
}

TEST_F(FilesTest, ADamagedSettingsFileIsSetAside) {
  for (const char* damaged : {"{\"whole\": {", "[]", R"({"whole": []})", R"({"text": "x"})"}) {
    Files::Write("settings.json", damaged);
    Restart();
    EXPECT_EQ(Settings::GetInt("musicoff", 1), 1);
    Settings::SetInt("musicoff", 0);
    Settings::SetString("wxToken", "12");
    std::string read;
    EXPECT_TRUE(Files::Read("settings.json.damaged", read));
    EXPECT_EQ(read, damaged);
  }
}

TEST_F(FilesTest, TheAccountOutlivesTheLossOfEitherPlace) {
  auto login = [] {
    std::string id;
    Platform::PlatformLogin(
        [&](int, const std::string& user) { id = Json::Parse(user)["openid"].AsString(); });
    passes::AnswerPlatform();
    return id;
  };
  const std::string first = login();
  std::string read;
  for (const char* damaged : {"", "{\"openid\": \"loc", "{}", R"({"openid": 7})", "null"}) {
    Files::Write("player.json", damaged);
    Restart();
    EXPECT_EQ(login(), first) << damaged;
    EXPECT_TRUE(Files::Read("player.json", read) && read.find(first) != std::string::npos);
  }
  Files::Delete("player.json");
  EXPECT_EQ(login(), first);
  Files::Write("settings.json", "{");
  Restart();
  EXPECT_EQ(login(), first);
  EXPECT_FALSE(Files::Has("player.json.damaged"));

  Files::Delete("settings.json");
  Files::Write("player.json", "half");
  Restart();
  EXPECT_NE(login(), first);
  EXPECT_TRUE(Files::Read("player.json.damaged", read));
  EXPECT_EQ(read, "half");
}

TEST(CipherTest, GivesBackEveryText) {
  const char* key = "0123456789abcdef";
  for (const std::string& text :
       {std::string(), std::string("x"), std::string("十六个字节的整块文字"), std::string(100000, 'y')}) {
    std::string plain = "?";
    EXPECT_TRUE(Cipher::Decrypt(Cipher::Encrypt(text, key), key, plain));
    EXPECT_EQ(plain, text);
  }
  EXPECT_EQ(Cipher::Encrypt("", key).size(), 24u);
  // AES-128 of the standard's own example (FIPS 197, appendix C.1); the second block is the padding.
  std::string standard("\x00\x01\x02\x03\x04\x05\x06\x07\x08\x09\x0a\x0b\x0c\x0d\x0e\x0f", 16), block;
  Cipher::FromBase64("ABEiM0RVZneImaq7zN3u/w==", block);
  EXPECT_EQ(Cipher::Encrypt(block, standard).substr(0, 21), "acTg2Gp7BDDYzbeAcLTFW");
}

TEST(CipherTest, DamagedTextIsRefused) {
  const char* key = "0123456789abcdef";
  std::string good = Cipher::Encrypt("hello", key), plain;
  for (const std::string& bad : {std::string(), good.substr(1), good.substr(0, 20), "*" + good.substr(1),
                                 std::string("AAAA"), std::string("====")})
    EXPECT_FALSE(Cipher::Decrypt(bad, key, plain)) << bad;
  EXPECT_FALSE(Cipher::Decrypt(good, "another key, 16.", plain));
  EXPECT_THROW(Cipher::Encrypt("x", "short"), ParseError);
}

}  // namespace
