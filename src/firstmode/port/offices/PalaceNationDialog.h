// An audience with a king. He takes a captain of great name into his service, once any grudge has been paid
// off; whoever served another nation loses its friendship and all investments.
#pragma once

#include <array>

#include "firstmode/port/BuildingDialog.h"

class NationInfoWidget;
class PortData;

class PalaceNationDialog : public BuildingDialog {
 public:
  static constexpr int MinRepution = 200000;
  static constexpr const char *KingChat = "nchat127", *JoinNationTalk = "25041", *HasNationTalk = "25045",
                              *JoinSuccessTalk = "25042";
  static constexpr std::array LackRepuTalks{"25043", "25044"};
  PalaceNationDialog(const NpcTalkStruct& king, SimpleCallback onExit);

 private:
  Talks KingLines_(const std::string& talkId) const;
  void OpenNationInfo();
  void OnJoinClick();
  void MakeFriend();
  void OnJoinNationConfirm();
  void JoinNationConfirm();

  Shared<PortData> portData;
  Ref<NationInfoWidget> NationInfo;
};
