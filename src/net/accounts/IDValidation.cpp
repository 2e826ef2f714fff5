/*
 * Checks an ID number step by step: length, digits, province, birth date and, in the long form,
 * the last character. Birth dates travel between the methods as "yyyy-MM-dd" text, which Numbers
 * takes apart again. Whether a name fits the number is left to the server.
 */
#include "net/accounts/IDValidation.h"

#include <algorithm>
#include <chrono>

#include "core/tLog.h"
#include "core/values/DateTime.h"
#include "engine/base/Number.h"
#include "engine/scene/Time.h"
#include "net/transport/MessageMgr.h"

namespace {

// The x between the codes keeps a search from matching across two of them: without it, 45 followed
// by 54 would also let 55 through.
constexpr std::string_view Provinces =
    "11x22x35x44x53x12x23x36x45x54x13x31x37x46x61x14x32x41x50x62x15x33x42x51x63x21x34x43x52x64x65x71x81x82x9"
    "1";

bool IsProvince(const std::string& id) {
  return Provinces.find(id.substr(0, 2)) != Provinces.npos;
}

std::vector<int> Numbers(const std::string& date) {
  std::vector<int> numbers;
  for (auto& piece : Split(date, '-')) numbers.push_back(ParseInt(piece));
  return numbers;
}

// Needs text with three pieces, as GetBirthDay makes it. The calendar check knows leap years:
// 2024-02-29 passes, 2023-02-29 does not. Year 0 is ruled out separately, because chrono accepts
// it.
bool IsDate(const std::string& date) {
  auto n = Numbers(date);
  using namespace std::chrono;
  return n[0] > 0 &&
         year_month_day(year(n[0]), month(static_cast<unsigned>(n[1])), day(static_cast<unsigned>(n[2])))
             .ok();
}

bool OnlyDigits(std::string_view text) {
  return std::all_of(text.begin(), text.end(), [](char c) { return c >= '0' && c <= '9'; });
}

}  // namespace

bool IDValidation::CheckIDCard(const std::string& id) {
  return id.size() == 18 ? CheckIDCard18(id) : id.size() == 15 && CheckIDCard15(id);
}

bool IDValidation::CheckIDCard18(const std::string& id) {
  char last = id.back() == 'X' ? 'x' : id.back();
  // The digits come first, since the date check and the sum below rely on them. Only the last
  // place may hold an x, in either case.
  if (!OnlyDigits(id.substr(0, 17)) || id[0] == '0' || (last != 'x' && !OnlyDigits({&last, 1}))) return false;
  if (!IsProvince(id) || !IsDate(GetBirthDay(id))) return false;
  constexpr int weights[] = {7, 9, 10, 5, 8, 4, 2, 1, 6, 3, 7, 9, 10, 5, 8, 4, 2};
  int sum = 0;
  for (size_t i = 0; i < 17; ++i) sum += weights[i] * (id[i] - '0');
  // The remainder picks the last character that must stand there: 0 asks for '1', 2 for 'x', 10
  // for '2'. A sum of 46 leaves 2, so the number has to end in x.
  return "10x98765432"[sum % 11] == last;
}

bool IDValidation::CheckIDCard15(const std::string& id) {
  // The first failed check gives the reason, and nullptr means that all passed. This form has no
  // check character to test.
  const char* wrong = !OnlyDigits(id) || id[0] == '0' ? "数字校验出错！"
                      : !IsProvince(id)               ? "省份校验出错！"
                      : !IsDate(GetBirthDay(id))      ? "生日校验出错！"
                                                      : nullptr;
  if (wrong) tLog::Log(wrong);
  return !wrong;
}

std::string IDValidation::GetBirthDay(const std::string& id) {
  // The short form leaves out the century, which is taken as 19: "850312" becomes 1985-03-12.
  std::string digits = id.size() == 18 ? id.substr(6, 8) : "19" + id.substr(6, 6);
  return digits.substr(0, 4) + "-" + digits.substr(4, 2) + "-" + digits.substr(6);
}

int IDValidation::CheckOutAge(const std::string& birthDay) {
  DateTime today(Time::Ticks());
  auto n = Numbers(birthDay);
  // Takes one year off until the birthday is reached. Born on 2000-10-05, he is 17 on 2018-10-04
  // and 18 a day later.
  bool before = today.Month() < n[1] || (today.Month() == n[1] && today.Day() < n[2]);
  return today.Year() - n[0] - before;
}

std::string IDValidation::GetAdultDay(const std::string& birthDay) {
  auto n = Numbers(birthDay);
  // Someone born on 2004-02-29 gets "2022-02-29", a day that does not exist. As text it is first
  // passed on 2022-03-01, the same day on which CheckOutAge reaches 18.
  return Format("{0}-{1:D2}-{2:D2}", n[0] + 18, n[1], n[2]);
}

void IDValidation::TrueNetVerify(const std::string& id, const std::string& name, HttpCallback callback) {
  MessageMgr::SendVerifyMsg(name, id, std::move(callback));
}
