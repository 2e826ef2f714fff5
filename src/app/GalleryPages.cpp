#include "app/GalleryPages.h"

#include <cmath>

#include "engine/base/Number.h"
#include "engine/scene/Time.h"

void WidgetsPage::Init() {
  for (auto* button : {&gold_, &blue_, &red_, &cost_, &round_})
    (*button)->OnClick({this, &WidgetsPage::Say, "按下了：" + (*button)->Label()->GetText()});
  off_->SetInteractable(false);
  switch_->OnChange({this, [this](bool on) { Say(on ? "音乐开" : "音乐关"); }});
  slider_->OnChange({this, [this](float value) {
                       sliderText_->SetText("买入 " + ToText(value) + " 箱");
                       hp_->SetFill(value / 12);
                       progress_->SetFill(1 - value / 12);
                     }});
  input_->SetLongest(8);
  input_->OnChange({this, [this](const std::string& text) { inputText_->SetText(text + "号"); }});
  for (int i = 1; i <= 12; ++i) AddRow(i);
  for (int i = 0; i < 12; ++i) Resources::Create("Prefab/Gallery/Card", grid_->Content())->SetName("Card");
}

void WidgetsPage::AddRow(int number) {
  Object* row = Resources::Create("Prefab/Gallery/Row", list_->Content());
  row->Find("name")->Get<Text>()->SetText("第 " + ToText(number) + " 条船");
  row->Find("del")->Get<Button>()->OnClick({row, [row] { row->Destroy(); }});
}

void LooksPage::Update() {
  time_ += Time::Delta();
  type_->SetShown(static_cast<int>(std::fmod(time_, 4.0f) / 0.1f));
  for (Object* child : fills_->Children()) child->Get<Image>()->SetFill(0.5f - 0.6f * std::cos(time_));
}
