// The rooms where ports are governed: the player's own office, the palace of a nation, and the port
// authority. Each button leads to a talk; only the office watches for something itself, the player's next
// rank.
#pragma once

#include <string>

#include "engine/ui/Widgets.h"
#include "game/port/indoor/BuildingIndoorBase.h"

namespace KeldSea {

class OfficeIndoor : public BuildingIndoorBase {
 protected:
  void OnGuard_();  // the port's defences
  void OnForce_(const std::string& icon,
                const std::string& name);  // investment and alliance, and who speaks of them
};

class KeldCommandIndoor : public OfficeIndoor {
 public:
  static constexpr const char *Res = "Prefab/KeldSeaMod/BuildPort/PortIndoor/CommandIndoor",
                              *RankUpTalk = "fnchat280", *RankTipTalk = "fnchat296";
  void Open() override;
  bool OnIndoorTrigger() override { return CheckRankUp_(); }
  void OnGuard() { OnGuard_(); }
  void OnForce() { OnForce_("1102", "副官"); }
  void OnKing();

 private:
  bool CheckRankUp_();
  void ShowRankUpPanel_();
  void RankUpFinish_();
  Child<Button> btn_Tax{this, "UI/TaxBtn"}, btn_Mine{this, "UI/MineBtn"}, btn_King{this, "UI/KingBtn"};
};

class KeldPalaceIndoor : public OfficeIndoor {
 public:
  static constexpr const char* Res = "Prefab/KeldSeaMod/BuildPort/PortIndoor/PalaceIndoor";
  static const Dic<std::string, std::string> NatoinGovernDic;  // nation -> who governs
  void Open() override;
  void OnGuard() { OnGuard_(); }
  void OnForce() { OnForce_("1102", "副官"); }
  void OnGovernor();

 protected:
  void Update() override;

 private:
  void Furnish_();
  std::string Nation_, GovernorId;  // of whom it shows
  Child<Button> btn_Tax{this, "UI/TaxBtn"}, btn_Mine{this, "UI/MineBtn"}, btn_Governor{this, "UI/KingBtn"};
};

class KeldGovernmentIndoor : public OfficeIndoor {
 public:
  static constexpr const char* Res = "Prefab/KeldSeaMod/BuildPort/PortIndoor/GovernmentIndoor";
  void Open() override;
  void OnGovernor() { OnForce_("8053", "港务官"); }
  void OnGuard() { OnGuard_(); }

 private:
  Child<Button> btn_Governor{this, "body/UI/GovernorButton"}, btn_Guard{this, "body/UI/GuardButton "};
};

}  // namespace KeldSea
