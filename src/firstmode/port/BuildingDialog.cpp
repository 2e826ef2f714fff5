#include "firstmode/port/BuildingDialog.h"

#include "config/GameConfig.h"
#include "engine/base/Random.h"
#include "firstmode/frame/HeadPanel.h"
#include "firstmode/frame/TeamInfoPanel.h"
#include "firstmode/records/WorldData.h"
#include "firstmode/world/GameUtils.h"

BuildingDialog::BuildingDialog(std::string name, std::string icon, SimpleCallback onExit)
    : curTalk{"", "", std::move(name), std::move(icon)}, OnExit(std::move(onExit)) {}

void BuildingDialog::Kill() {
  chatobj->KillSelf();
  questDialog->KillSelf();
  std::exchange(OnExit, {})();
}

void BuildingDialog::SetGolds() {
  HeadPanel::Instance->ShowGolds(MyFleetData().Gold);
}

void BuildingDialog::ShowShipInfo() {
  TeamInfoPanel::Instance->Show();
}

std::string BuildingDialog::OneLine(const std::string& chatKey, const Texts& args) {
  const std::string line = Random::Game().OneOf(GameConfig::NpcChatCfg.Get(chatKey));
  return args.empty() ? line : Format(line, args);
}

BuildingDialog::Talks BuildingDialog::Talk(const std::string& talkId, const Texts& args) {
  Talks talks = GameUtils::GetTalks(talkId);
  if (!args.empty()) talks.at(0) = talks.at(0).GetMessageFormat(args);
  return talks;
}

void BuildingDialog::Say_(const std::string& line, SimpleCallback whenRead) {
  curTalk.message = line;
  if (chatobj) return chatobj->Reload({curTalk}, std::move(whenRead));
  // Without an action, a new box would offer to close itself.
  chatobj = NpcChat::CreateMe({curTalk}, {}, {this, [whenRead] { whenRead(); }});
}

void BuildingDialog::Resume_(SimpleCallback then) {
  questDialog->KillSelf();
  Show();
  then();
}

void BuildingDialog::Interrupt_(const Talks& talks, SimpleCallback then) {
  Hide();
  questDialog = QuestDialog::CreateMe(talks, true, {this, &BuildingDialog::Resume_, then});
}

void BuildingDialog::Refuse_(const Texts& talkIds) {
  Interrupt_(Talk(Random::Game().OneOf(talkIds)));
}

void BuildingDialog::EndWith_(const Talks& talks) {
  Interrupt_(talks, {this, &BuildingDialog::Kill});
}

void BuildingDialog::Ask_(const Talks& talks, SimpleCallback onConfirm, SimpleCallback onCancel,
                          const char* yes, const char* no) {
  Hide();
  questDialog = QuestDialog::CreateChoice(talks, no, yes, {this, &BuildingDialog::Resume_, onCancel},
                                          {this, &BuildingDialog::Resume_, onConfirm});
}
