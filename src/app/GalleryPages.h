// The pages of the gallery.
#pragma once

#include "engine/ui/Layout.h"
#include "engine/ui/Widgets.h"

class WidgetsPage : public Component {
 protected:
  void Init() override;

 private:
  void Say(std::string what) { said_->SetText(what); }
  void AddRow(int number);

  Child<Button> gold_{this, "root/buttons/gold"}, blue_{this, "root/buttons/blue"}, red_{this, "root/buttons/red"};
  Child<Button> off_{this, "root/buttons/off"}, cost_{this, "root/cost"}, round_{this, "root/round"};
  Child<Text> said_{this, "root/said"}, sliderText_{this, "root/sliderText"}, inputText_{this, "root/inputText"};
  Child<Toggle> switch_{this, "root/switch"};
  Child<Slider> slider_{this, "root/slider"};
  Child<InputField> input_{this, "root/input"};
  Child<ScrollArea> list_{this, "root/list"}, grid_{this, "root/grid"};
  Child<Image> hp_{this, "root/bars/hp/fill"}, progress_{this, "root/bars/progress/fill"};
};

class LooksPage : public Component {
 protected:
  void Update() override;

 private:
  Child<Text> type_{this, "root/type"};
  Child<Object> fills_{this, "root/fills"};
  float time_ = 0;
};
