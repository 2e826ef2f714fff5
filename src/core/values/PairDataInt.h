// Amounts with a limit: a ship's durability, a fleet's food, a stock of material. Every change keeps the
// amount between 0 and Max; a wrong value from a save is only logged, and mended by its next change.
#pragma once

#include <memory>
#include <string>

#include "engine/base/Shared.h"

namespace KeldSea {

class PairDataInt {
 public:
  PairDataInt() = default;
  PairDataInt(int cur, int max);
  explicit PairDataInt(const std::string& data);  // as saved: "30,50"
  virtual ~PairDataInt() = default;
  PairDataInt(const PairDataInt&) = default;
  PairDataInt& operator=(const PairDataInt&) = default;

  int Cur = 0, Max = 0;

  void SetCur(int num) { Cur = CheckValue(num); }
  void SetCurMax() { SetCur(Max); }
  int AddCur(int num);
  int CheckValue(int num) const { return Clamp(num); }
  void ChangeMax(int max);
  void ChangeMaxKeepRat(int max);
  Shared<PairDataInt> DeepCopy() const { return std::make_shared<PairDataInt>(Cur, Max); }
  int GetGap() const { return Max - Cur; }
  std::string GetNumStr() const;

  virtual std::string ToString() const;  // 30/50
  virtual float GetRat() const;          // to two decimals; not a number when Max is 0
  virtual float GetRealRat() const;
  virtual std::string SaveToJson() const;

  friend PairDataInt operator+(const PairDataInt& a, const PairDataInt& b) {
    return {a.Cur + b.Cur, a.Max + b.Max};
  }
  friend PairDataInt operator*(const PairDataInt& a, int i) { return {i * a.Cur, i * a.Max}; }

 protected:
  void Check() const;
  int Clamp(long long num) const;
};

// A stock with a storage limit that the player sees, SurMax. The amount may pass it and stops at Max.
class SurpassDataInt : public PairDataInt {
 public:
  SurpassDataInt(int cur, int surmax, int max) : PairDataInt(cur, max), SurMax(surmax) {}
  explicit SurpassDataInt(const std::string& data);  // "1200,5000,99999999"

  int SurMax = 0;

  void SetSurMax(int smax);
  bool CheckFull() const { return Cur >= SurMax; }

  std::string ToString() const override;
  float GetRat() const override;
  float GetRealRat() const override;
  std::string SaveToJson() const override;
};

}  // namespace KeldSea
