#include "ui/framework/talks/NpcDialogBox.h"

#include "core/views/StagioUtils.h"

static const MadeFrom<NpcDialogBox> madeNpcDialogBox{NpcDialogBox::ResPath};

NpcDialogBox* NpcDialogBox::CreateMe(const std::string& str, Vector2 pos, Object* parent) {
  auto* box = StagioUtils::CreateObjBinding<NpcDialogBox>(ResPath, parent);
  box->Refresh(str, pos);
  return box;
}

void NpcDialogBox::Refresh(const std::string& str, Vector2 pos) {
  myText->SetText(str);
  SetPos(pos);
}
