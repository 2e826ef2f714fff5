// The gallery's pages of a game that runs: whatever speaks to the player, and the small parts that screens
// are made of.
#pragma once

#include <memory>

#include "engine/base/Shared.h"
#include "engine/ui/Widgets.h"

namespace KeldSea {
class KeldSceneUIBase;
}

// A new game that the pages show, with a scene's screens to open things on.
class GalleryGame : public Component {
 protected:
  void Init() override;
  void OnDestroyed() override;

 private:
  Shared<KeldSea::KeldSceneUIBase> ui_;
};

class TalksPage : public GalleryGame {
 protected:
  void Init() override;

 private:
  Child<ScrollArea> keys_{this, "keys"};
};

class PartsPage : public GalleryGame {
 protected:
  void Init() override;

 private:
  void ShowItems();
  void ShowList();
  void Filter(const std::string& key);
  void Fill(class ViewObjBase* view, int index);
  Child<Object> costs_{this, "root/costs"};
  Child<Object> rewards_{this, "root/rewards"};
  Child<Object> people_{this, "root/people"};
  Child<Object> list_{this, "root/list"};
  Child<Object> filter_{this, "root/filter"};
  Child<Object> weather_{this, "root/weather"};
  Child<Object> head_{this, "root/head"};
  Child<Text> said_{this, "root/said"};
  std::vector<std::string> shown_;  // ships of the list
};
