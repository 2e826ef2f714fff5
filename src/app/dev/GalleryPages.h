// The pages of the gallery.
#pragma once

#include "core/views/CloudManager.h"
#include "core/views/RoleBase.h"
#include "core/views/ShipViewObj.h"
#include "core/views/WaveManager.h"
#include "engine/scene/Tween.h"
#include "engine/ui/Widgets.h"

class WidgetsPage : public Component {
 protected:
  void Init() override;

 private:
  void Say(std::string what) { said_->SetText(what); }
  void AddRow(int number);

  Child<Button> gold_{this, "root/buttons/gold"}, blue_{this, "root/buttons/blue"},
      red_{this, "root/buttons/red"};
  Child<Button> off_{this, "root/buttons/off"}, cost_{this, "root/cost"}, round_{this, "root/round"};
  Child<Text> said_{this, "root/said"}, sliderText_{this, "root/sliderText"},
      inputText_{this, "root/inputText"};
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

class MovesPage : public Component {
 protected:
  void Init() override;
  void OnDestroyed() override { figures_->Destroy(); }

 private:
  void Play(const std::string& clip);
  void Race(int back);

  Child<Object> clips_{this, "clips"}, lanes_{this, "lanes"};
  Ref<Object> figures_;
  std::vector<Ref<RoleBase>> roles_;
};

class EffectsPage : public Component {
 protected:
  void Init() override;
  void OnDestroyed() override { stage_->Destroy(); }

 private:
  void Play(const std::string& key);
  Child<ScrollArea> keys_{this, "keys"};
  Ref<Object> stage_;
};

// The player's ship of the gallery's sea; says what it meets.
class GalleryShip : public ShipViewObj {
 public:
  Ref<Text> said;

 protected:
  void FixedUpdate() override { MovingUpdate(); }
  void ShipTrigger(Collider& other) override { Meet(other); }
  void ShipCollision(Collider& other) override { Meet(other); }

 private:
  void Meet(const Collider& other);
};

class SeaPage : public Component {
 protected:
  void Init() override;
  void Update() override;
  void OnDestroyed() override;

 private:
  void AddTool(const std::string& name, void (SeaPage::*action)());
  void Toggle(const char* what);
  void Rain() { Toggle("rain"); }
  void Snow() { Toggle("snow"); }
  void Heat();
  void Flash();
  void Zoom();
  void Slow();
  void Fog();
  void Sink();
  void Waves();
  void Clouds();

  Child<Object> tools_{this, "tools"};
  Child<Text> said_{this, "said/Text"};
  Ref<Object> world_;
  Ref<GalleryShip> ship_, enemy_;
  std::unique_ptr<WaveManager> waves_;
  std::unique_ptr<CloudManager> clouds_;
  bool heavy_ = false;
};
