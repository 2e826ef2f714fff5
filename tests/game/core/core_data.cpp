// Named records of an account.
#include <gtest/gtest.h>

#include <filesystem>

#include "core/values/DataProcess.h"
#include "engine/base/Number.h"
#include "engine/service/Files.h"
#include "engine/service/Settings.h"

namespace {

class DataTest : public testing::Test {
 protected:
  void SetUp() override {
    char name[] = "/tmp/keldsea-data-XXXXXX";
    folder = mkdtemp(name);
    Files::SetFolder(folder);
    before = DataProcess::AccountId;
    DataProcess::AccountId = [] { return std::string("ann/../船"); };
  }
  void TearDown() override {
    DataProcess::AccountId = before;
    Files::SetFolder({});
    std::filesystem::remove_all(folder);
  }
  std::string folder;
  std::string (*before)() = nullptr;
};

TEST_F(DataTest, RecordsComeBackAsTheyWereWritten) {
  Json record = Json::Parse(R"({"name":"安","gold":12})");
  for (bool isEncrypt : {false, true}) {
    DataProcess::Save(record, "user", isEncrypt);
    EXPECT_EQ(DataProcess::Load("user", isEncrypt), record);
    EXPECT_THROW(DataProcess::Load("user", !isEncrypt), ParseError);
  }
  EXPECT_EQ(DataProcess::LoadStr("user"), record.Write());
  DataProcess::Save({}, "user", false);
  EXPECT_EQ(DataProcess::Load("user", true), record) << "nothing to write leaves the old one";
  EXPECT_TRUE(DataProcess::GetPath("user").ends_with("/ann%2F%2E%2E%2F%E8%88%B9/user.data"));
  DataProcess::DeleteData("user");
  DataProcess::DeleteData("user");
  EXPECT_TRUE(DataProcess::Load("user", true).IsNull());
  EXPECT_EQ(DataProcess::LoadStr("user"), "");
}

TEST_F(DataTest, BothKeysAreOneUntilToldOtherwise) {
  EXPECT_EQ(DataProcess::NET_ENCRYPT_KEY().size(), 16u);
  EXPECT_EQ(DataProcess::NET_ENCRYPT_KEY(), DataProcess::DATA_ENCRYPT_KEY());
  EXPECT_EQ(DataProcess::NetDecryptData(DataProcess::NetEncryptData("对表")), "对表");
  Settings::SetString("NetEncryptKey", "0123456789abcdef");
  EXPECT_EQ(DataProcess::NetEncryptData("").size(), 24u);
  std::string read;  // one wrong key in 256 gives rubbish instead of a failure
  try {
    read = DataProcess::NetDecryptData(DataProcess::EncryptData("x"));
  } catch (const ParseError&) {
  }
  EXPECT_NE(read, "x");
}

}  // namespace
