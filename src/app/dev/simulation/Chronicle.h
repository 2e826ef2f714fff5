// Writes down what becomes of a world, year by year, as somebody would like to read it: what happened on
// which day, then the figures. It only watches, and compares each day with the one before.
#pragma once

#include <map>
#include <memory>
#include <ostream>
#include <set>
#include <string>
#include <vector>

#include "engine/base/Dic.h"
#include "engine/base/Shared.h"

namespace KeldSea {

class KeldLogData;

class Chronicle {
 public:
  explicit Chronicle(std::ostream& out);

  void Day();                                                      // after a day has passed
  void Letter(const std::string& title, const std::string& text);  // that came today; each is told once
  void Year();  // closes the year: its days, then its figures

 private:
  struct Power {
    int taken = 0, lost = 0;
  };

  void Tell_(const std::string& line);  // under today's date
  void TellSome_(const std::string& kind, int most,
                 const std::string& line);  // what happens often, the first times only
  void Ports_();
  void Powers_();
  void Story_();
  void Events_();
  void Diary_();
  void Figures_();

  std::ostream& out_;
  std::vector<std::string> lines_;
  std::string date_;
  std::map<std::string, int> told_;  // this year, by kind
  std::set<std::string> known_;      // kinds of diary lines that were told in full once

  // Yesterday's world.
  Dic<std::string, std::string> owners_, seas_;
  std::set<std::string> powers_;
  std::map<std::string, int> events_;
  std::string task_, rank_;
  Shared<KeldLogData> lastEntry_;
  int gold_ = 0, season_ = 1;

  // The year.
  Dic<std::string, Power> moves_;
  int changes_ = 0, sieges_ = 0, trades_ = 0;
  std::vector<std::string> tales_;
  std::vector<int> seasons_;  // earned by trade in each
};

}  // namespace KeldSea
