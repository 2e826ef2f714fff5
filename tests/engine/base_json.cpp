#include <gtest/gtest.h>

#include "engine/base/Json.h"
#include "engine/base/Number.h"

TEST(Json, ReadsAndWritesTheSameText) {
  for (const char* text : {
           R"({"b":1,"a":[1.5,"x",null,true,{}],"c":[]})",
           R"("航海 \"A\"\\\n\t\u0001")",
           "-9223372036854775808",
           "[[[]]]",
       })
    EXPECT_EQ(Json::Parse(text).Write(), text);
  EXPECT_EQ(Json::Parse(R"("\u822a\/\ud83d\ude00")").AsString(), "航/😀");
  EXPECT_EQ(Json::Parse("[12.50, 1e-5, 3.0, -0.0]").Write(), "[12.5,0.00001,3,0]");
}

TEST(Json, NumbersAndTextsWithTheSameDigitsReadAlike) {
  Json row = Json::Parse(R"({"a":12,"b":"12","c":1.5,"d":"x","e":true,"f":null})");
  EXPECT_EQ(row["a"], row["b"]);
  EXPECT_EQ(row["a"].AsInt() + row["b"].AsInt(), 24);
  EXPECT_EQ(row["c"].AsFloat(), 1.5f);
  EXPECT_EQ(row["e"].AsString(), "True");
  EXPECT_TRUE(row["e"].AsBool());
  EXPECT_THROW(row["c"].AsInt(), ParseError);
  EXPECT_THROW(row.Int("d"), ParseError);
  EXPECT_EQ(row.Int("f", 7), 7);
  EXPECT_EQ(row.Int("missing", 7), 7);
  EXPECT_THROW(std::as_const(row)["missing"].AsInt(), ParseError);
}

TEST(Json, KeepsTheOrderOfKeys) {
  Json json;
  json["z"] = 1;
  json["a"] = 2;
  json["m"] = 3;
  json["z"] = 4;
  EXPECT_EQ(json.Write(), R"({"z":4,"a":2,"m":3})");
  EXPECT_TRUE(json.Remove("z"));
  EXPECT_FALSE(json.Remove("z"));
  json["z"] = 5;
  EXPECT_EQ(json.Write(), R"({"a":2,"m":3,"z":5})");
}

TEST(Json, CopiesAreIndependent) {
  Json first = Json::Parse(R"({"list":[1,{"n":1}]})");
  Json second = first;
  second["list"][1]["n"] = 2;
  EXPECT_EQ(first.Write(), R"({"list":[1,{"n":1}]})");
  EXPECT_EQ(second.Write(), R"({"list":[1,{"n":2}]})");

  Json& held = first["list"];
  Json third = first;
  held.Add("late");
  EXPECT_EQ(third["list"].Count(), 2u);
  EXPECT_EQ(first["list"].Count(), 3u);

  Json self = Json::Array({1});
  self.Add(self);
  EXPECT_EQ(self.Write(), "[1,[1]]");
  self = Json(self[1]);
  EXPECT_EQ(self.Write(), "[1]");
}

TEST(Json, ABadTextIsNamedWithItsPlace) {
  auto message = [](std::string_view text) -> std::string {
    try {
      Json::Parse(text, "kxport");
    } catch (const ParseError& e) {
      return e.what();
    }
    return "parsed";
  };
  EXPECT_TRUE(message("{\n  \"a\": 1,\n  \"b\" 2\n}").starts_with("kxport:3:7: "))
      << message("{\n  \"a\": 1,\n  \"b\" 2\n}");
  EXPECT_NE(message(""), "parsed");
  EXPECT_NE(message("[1,]"), "parsed");
  EXPECT_NE(message("[1] 2"), "parsed");
  EXPECT_NE(message("\"\xff\""), "parsed");
  EXPECT_NE(message(std::string(1000, '[') + std::string(1000, ']')), "parsed");
}

TEST(Json, AlwaysWritesWhatCanBeReadAgain) {
  EXPECT_EQ(Json(0.f / 0.f).Write(), "0");
  EXPECT_EQ(Json(1e300 * 1e300).Write(), "0");
  EXPECT_EQ(Json::Parse(Json("a\xffz").Write()).AsString(), "a\uFFFDz");
  EXPECT_EQ(Json(12.38f).Write(), "12.38");
  EXPECT_EQ(
      Json::Parse(Json::Object({{"a", Json::Array({1, 2})}, {"b", Json::Array()}}).WritePretty()).Write(),
      R"({"a":[1,2],"b":[]})");
}

TEST(Json, WrongKindsAreRefusedNotOverwritten) {
  Json text = "x";
  EXPECT_THROW(text["a"] = 1, ParseError);
  EXPECT_THROW(text.Add(1), ParseError);
  EXPECT_EQ(text.AsString(), "x");
  Json list = Json::Array();
  EXPECT_THROW(list[0], std::out_of_range);
}

TEST(Json, APassingValueCanBeWalked) {
  std::string keys;
  for (auto& [key, value] : Json::Parse(R"({"a":1,"b":2})").Entries()) keys += key + value.AsString();
  for (auto& item : Json::Parse(R"({"a":[1,2,{"c":"long enough to be kept elsewhere"}]})")["a"].Items())
    keys += item.AsString();
  EXPECT_EQ(keys, R"(a1b212{"c":"long enough to be kept elsewhere"})");
}
