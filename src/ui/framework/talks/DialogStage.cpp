#include "ui/framework/talks/DialogStage.h"

static const MadeFrom<DialogStage> madeDialogStage{"Prefab/UI/Panel/QuestDialog"};

void DialogStage::Init() {
  for (Half* half : {&up_, &down_}) half->typed = half->text->GetOrAdd<AutoText>();
  HideBoth();
}

void DialogStage::Show(const NpcTalkStruct& line, const std::string& iconPath) {
  Half& half = line.part == "1" ? up_ : down_;
  half.object->SetActive(true);
  half.typed->Refresh(line.message);
  half.name->SetText(line.name);
  half.icon->SetSprite(iconPath + line.icon);
}

bool DialogStage::Flush() {
  for (Half* half : {&up_, &down_})
    if (half->typed->IsAutoOn()) {
      half->typed->Flush();
      return true;
    }
  return false;
}

void DialogStage::Clean() {
  for (Half* half : {&up_, &down_}) half->typed->Clean();
}

void DialogStage::HideBoth() {
  for (Half* half : {&up_, &down_}) half->object->SetActive(false);
}
