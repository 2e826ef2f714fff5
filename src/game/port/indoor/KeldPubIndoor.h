// The pub: two or three captains at the tables, each time others; talk that wanders from seat to seat; and
// the landlady, who knows who is looking for a ship.
#pragma once

#include <string>
#include <vector>

#include "engine/ui/Widgets.h"
#include "game/port/indoor/BuildingIndoorBase.h"

class NpcDialogBox;

namespace KeldSea {

class KeldNpcChat;

class KeldPubIndoor : public BuildingIndoorBase {
 public:
  static constexpr const char *Res = "Prefab/KeldSeaMod/BuildPort/PortIndoor/PubIndoor", *NpcChat = "nchat11",
                              *CardTalk = "fnchat49";
  static constexpr float TalkTime = 5;

  std::vector<Ref<Object>> NpcTList;  // where a line can be heard
  std::vector<std::string> NpcTalkStrs;
  bool isRefreshTalk = false;
  float TalkCount = 0;
  Ref<NpcDialogBox> OneTalk;
  Ref<Object> CurTalkT;
  Ref<KeldNpcChat> chatObj;
  std::string CurPage;

  void Open() override;
  void OnBoss();
  void OnCardQuit();
  void OnCard();
  void OnNpc(std::string npcId);
  void ShowSailorInfoPanel(std::string npcId);
  void OnInfoPanelClose();

 protected:
  void FixedUpdate() override;
  void OnDialogExit() override;

 private:
  void InitPubNpc_();
  void ShowNpcTalk_();
  void ShowChatChoice_(std::string npcId);
  void CloseChatWidget_();
  Child<Button> btn_Boss{this, "UI/BossBtn"}, btn_Card{this, "UI/CardBtn"};
};

}  // namespace KeldSea
