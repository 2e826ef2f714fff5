#include "core/values/PairDataInt.h"

#include <algorithm>
#include <cmath>

#include "config/KeldConfig.h"
#include "core/tLog.h"
#include "core/values/LongExtend.h"
#include "core/values/StringExtend.h"

namespace KeldSea {

static std::string Piece(const std::vector<std::string>& pieces, size_t index) {
  return index < pieces.size() ? pieces[index] : std::string();  // an empty piece does not parse
}

static float Ratio(int cur, int max) {
  return static_cast<float>(cur) / static_cast<float>(max);
}

PairDataInt::PairDataInt(int cur, int max) : Cur(cur), Max(max) {
  Check();
}

PairDataInt::PairDataInt(const std::string& data) {
  auto pieces = Split(data, ',');
  Cur = StringExtend::PInt(Piece(pieces, 0));
  Max = StringExtend::PInt(Piece(pieces, 1));
  Check();
}

void PairDataInt::Check() const {
  if (Max < Cur || Cur < 0 || Max < 0) tLog::LogError("Pair数据不符合要求！");
}

int PairDataInt::Clamp(long long num) const {
  return static_cast<int>(std::max(0LL, std::min<long long>(num, Max)));
}

int PairDataInt::AddCur(int num) {
  return Cur = Clamp(static_cast<long long>(Cur) + num);
}

void PairDataInt::ChangeMax(int max) {
  if (max < 0) return tLog::LogError("不可设最大值为负");
  Cur = std::min(Cur, max);
  Max = max;
}

void PairDataInt::ChangeMaxKeepRat(int max) {
  float rat = GetRealRat();
  ChangeMax(max);
  Cur = std::isfinite(rat) ? CheckValue(RoundToInt(rat * static_cast<float>(Max))) : 0;
}

std::string PairDataInt::GetNumStr() const {
  return LongExtend::ToSimple(Cur);
}
std::string PairDataInt::ToString() const {
  return GetNumStr() + "/" + LongExtend::ToSimple(Max);
}
float PairDataInt::GetRat() const {
  return Round(Ratio(Cur, Max), 2);
}
float PairDataInt::GetRealRat() const {
  return Ratio(Cur, Max);
}
std::string PairDataInt::SaveToJson() const {
  return Format("{0},{1}", Cur, Max);
}

SurpassDataInt::SurpassDataInt(const std::string& data) {
  auto pieces = Split(data, ',');
  Cur = StringExtend::PInt(Piece(pieces, 0));
  SurMax = StringExtend::PInt(Piece(pieces, 1));
  Max = StringExtend::PInt(Piece(pieces, 2));
  Check();
}

void SurpassDataInt::SetSurMax(int smax) {
  if (smax > Max) tLog::LogError("设置的SurMax已超过上限：" + ToText(smax));
  SurMax = smax;
}

std::string SurpassDataInt::ToString() const {
  std::string cur = GetNumStr();
  if (CheckFull()) cur = Format("<color=#{0}>{1}</color>", KeldConfig::SurResourceCol, cur);
  return cur + "/" + LongExtend::ToSimple(SurMax);
}
float SurpassDataInt::GetRat() const {
  return Round(Ratio(Cur, SurMax), 2);
}
float SurpassDataInt::GetRealRat() const {
  return Ratio(Cur, SurMax);
}
std::string SurpassDataInt::SaveToJson() const {
  return Format("{0},{1},{2}", Cur, SurMax, Max);
}

}  // namespace KeldSea
