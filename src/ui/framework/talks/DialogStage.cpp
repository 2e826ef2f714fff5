#include "ui/framework/talks/DialogStage.h"

#include "engine/scene/Animator.h"
#include "engine/scene/Tween.h"
#include "engine/ui/Canvas.h"
#include "ui/framework/talks/TalkBox.h"

static const MadeFrom<DialogStage> madeDialogStage{"Prefab/UI/Panel/QuestDialog"};

void DialogStage::Init() {
  for (Half* half : {&up_, &down_}) {
    half->typed = half->text->GetOrAdd<AutoText>();
    half->object->GetOrAdd<Animator>()->SetRealTime(true);  // people also speak while a battle stands still
  }
  sights_->GetOrAdd<AlphaGroup>()->SetTouchable(false);  // they are only looked at
  HideBoth();
}

void DialogStage::Prepare(const std::vector<std::string>& lines) {
  for (Half* half : {&up_, &down_}) TalkBox::Fit(half->object.Get(), lines);
}

void DialogStage::Show(const NpcTalkStruct& line, const std::string& iconPath) {
  Half& half = line.part == "1" ? up_ : down_;
  half.object->SetActive(true);
  Light_(up_, &half == &up_);
  Light_(down_, &half == &down_);
  half.typed->Refresh(line.message);
  half.name->SetText(line.name);
  TalkBox::Seat(&*half.icon, iconPath, line.icon, line.message);
  if (Resources::HasTemplate(line.sight)) Resources::Create(line.sight, sights_.Get());
}

// Who has finished steps back, and his arrow goes.
void DialogStage::Light_(Half& half, bool speaks) {
  const Color light = speaks ? Color{1, 1, 1, 1} : Color{0.6f, 0.58f, 0.58f, 1};
  for (const char* part : {"icon", "plate"}) half.object->Find<Image>(part)->SetColor(light);
  half.object->Find<Image>("")->SetColor(light);
  if (!speaks) half.text->Find("EndTalkTag")->SetActive(false);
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
  for (Object* old : sights_->Children()) old->Destroy();
}

// What the words have named fades after them, without what a scene had covered.
void DialogStage::LeaveSights() {
  if (sights_->ChildCount() == 0) return;
  bool covered = false;
  const std::vector<Object*> sights = sights_->Children();
  for (size_t i = sights.size(); i-- > 0;) {
    if (covered) sights[i]->Destroy();
    auto* shown = sights[i]->Get<AlphaGroup>();
    covered |= sights[i]->Tag() == "Scene" && (!shown || shown->Alpha() == 1);
  }
  Object* last = Object::Make("LastSight");
  auto* canvas = last->Add<Canvas>();
  canvas->SetScreen();
  canvas->SetOrder(Canvas::Of(sights_.Get())->Order() - 1);  // below who speaks next
  sights_->SetParent(last, false);
  Tween::Alpha(last, 0, 0.6f).RealTime().OnEnd({last, &Object::Destroy});
}

void DialogStage::HideBoth() {
  for (Half* half : {&up_, &down_}) half->object->SetActive(false);
}

void DialogStage::HideTags() {
  for (Half* half : {&up_, &down_}) half->text->Find("EndTalkTag")->SetActive(false);
}
