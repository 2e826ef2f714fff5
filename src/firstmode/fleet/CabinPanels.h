// A cabin from near: its living picture, what it gives its ship, and the price of its next level. The hold
// shows the cargo besides, every other cabin its sailor. They only show; CabinUI acts.
#pragma once

#include <string>
#include <vector>

#include "core/views/cabins/CabinBase.h"
#include "engine/ui/Widgets.h"
#include "firstmode/records/ShipData.h"
#include "ui/framework/PanelBase.h"

class CabinPanelBase : public PanelBase {
 public:
  static constexpr float cabinViewScale = 1.05f;
  static constexpr int MaterialsCount = 4;

  virtual void Show() {}

  SimpleCallback OnUpgrade;

 protected:
  void Open_(Shared<CabinData> cabin);
  void Update() override;
  void AddCabinView_(const ShipData* ship);
  void ShowBottom(const Object& materials);
  void OnUpgradeClick() { OnUpgrade(); }

  Shared<CabinData> cabinData;
  Ref<CabinBase> cabinView;
  Child<Object> scene_{this, "root/TopArea/Scene"};

 private:
  Child<Text> txt_CabinName{this, "root/Title"}, txt_NextLevelInfo{this, "root/BottomArea/MessageData"},
      head_{this, "root/BottomArea/head"};
  Child<Object> highest_{this, "root/BottomArea/Highest"};
  Child<Button> btn_Upgrade{this, "root/BottomArea/UpgradeBtn"};
};

class CabinPanel : public CabinPanelBase {
 public:
  static constexpr const char *CabinNoBodyPath = "Prefab/UI/Panel/Cabin/Nobody", *NoRoleHint = "未放入船员",
                              *NoGunnerHint = "没人当值，这门炮不响。点一下头像，派一位海员来。";
  static constexpr size_t BuffersCount = 4, SkillsCount = 2;
  static constexpr Color EffectCol{0, 1, 0, 1};

  using PanelBase::Init;
  void Init(Shared<ShipData> ship, Shared<CabinData> cabin);
  void Show() override;

  SimpleCallback OnSailor, OnRemoveSailor;

 private:
  struct Line {
    std::string name, info;
  };

  void OnSailorClick() { OnSailor(); }
  void OnRemoveSailorClick() { OnRemoveSailor(); }
  void ShowCabinSprite();
  void ShowHead();
  std::vector<Line> Effects_() const;
  std::vector<Line> CaptainEffects_() const;
  void ShowSailor();
  void ShowSkills_();

  Shared<ShipData> shipData;
  Ref<Object> CabinAnimObj;
  Child<Object> Buffers{this, "root/TopArea/MessageArea/Buffers"},
      Skills{this, "root/MiddleArea/SkillInfoArea"}, Materials{this, "root/BottomArea/Group"},
      img_SailorEmpty{this, "root/MiddleArea/SailorEmpty"},
      attributes_{this, "root/MiddleArea/AttributeDisplayArea"};
  Child<Button> btn_Sailor{this, "root/MiddleArea/SailorButton"},
      btn_RemoveSialor{this, "root/MiddleArea/SkillInfoArea/RemoveBtn"};
  Child<Image> img_SailorIcon{this, "root/MiddleArea/SailorIcon"};
  Child<Text> txt_SailorName{this, "root/MiddleArea/SailorName"},
      txt_SailorLeve{this, "root/MiddleArea/AttributeDisplayArea/MessageData (1)"},
      txt_SailorLeader{this, "root/MiddleArea/AttributeDisplayArea/MessageData (2)"},
      txt_SailorCannon{this, "root/MiddleArea/AttributeDisplayArea/MessageData (3)"},
      txt_SailorSail{this, "root/MiddleArea/AttributeDisplayArea/MessageData (4)"},
      txt_SailorKnow{this, "root/MiddleArea/AttributeDisplayArea/MessageData (5)"};
};

class CargoCabinPanel : public CabinPanelBase {
 public:
  static constexpr const char* GoodsIconPath = "Sprite/UI/Icon/Icon_goods/";
  static constexpr size_t GoodsCount = 3;

  using PanelBase::Init;
  void Init(Shared<CabinData> cabin);
  void Show() override;

 private:
  void ShowGoods();

  Child<Text> txt_Level{this, "root/TopArea/MessageArea/MessageData (1)"},
      txt_Amount{this, "root/TopArea/MessageArea/MessageData (2)"},
      txt_FoodRat{this, "root/MiddleArea/SupplyRatio"}, txt_FoodAmount{this, "root/MiddleArea/FoodData"},
      txt_WaterAmount{this, "root/MiddleArea/WaterData"};
  Child<Object> Goods{this, "root/MiddleArea/Goods"}, Materials{this, "root/BottomArea"},
      noGoods_{this, "root/MiddleArea/NoGoods"};
};
