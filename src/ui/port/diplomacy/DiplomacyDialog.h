// The envoy tells how the nations feel about the player, and carries gifts of gold to them. Each point of
// friendship has its price; a nation at war takes none.
#pragma once

#include <string>

#include "ui/port/TownDialog.h"

namespace KeldSea {

class DiplomacyMgrWidget;
class DiplomacyOperateWidget;

class DiplomacyDialog : public TownDialog {
 public:
  static constexpr const char *OpenTalk = "fnchat346", *NationTalk = "fnchat347", *NoGoldTalk = "fnchat348",
                              *WarTalk = "fnchat350";
  // The sheet offers all the gold, and its answer comes up where one taps a talk away.
  static constexpr const char* GiveHint = "给{0}捐{1}金币？";
  static DiplomacyDialog* CreatMe(Object* parent);

  std::string FactionId;
  Ref<DiplomacyMgrWidget> MgrWidget;
  Ref<DiplomacyOperateWidget> OperateWidget;

  void FactionDiplomacy(const std::string& factionId);
  void OpenOperateWidget();
  void BuyFriend(int num);
  void Back();
  void Kill() { Close_(); }

 private:
  void CreatFactionInfo();
  void Give_(int num);
};

}  // namespace KeldSea
