// The discoveries that the college has not seen yet, ten a page, and what the chosen one would bring. Handing
// it in is up to the president's dialog.
#pragma once

#include <vector>

#include "core/views/ViewObjBase.h"
#include "engine/base/Shared.h"
#include "engine/ui/Graphic.h"

namespace KeldSea {

class KeldDiscoveryData;
class PageView;

class CollegeDiscoveryWidget : public ViewObjBase {
 public:
  using Discovery = Shared<KeldDiscoveryData>;
  static constexpr const char* Res = "Prefab/KeldSeaMod/UI/Port/College/DiscoveryReport";
  static constexpr int PageCapacity = 10;
  static CollegeDiscoveryWidget* CreatMe(Object* parent);

  std::vector<Discovery> Discoverys;
  Discovery CurDis;
  Ref<PageView> pageView;
  SimpleCallback CloseCb, SupportCb;

  void OnDiscClick(Discovery discovery);
  void OnSupportClick() { SupportCb(); }
  void OnCloseClick() { CloseCb(); }

 protected:
  void Init() override;

 private:
  void RefreshInfo();
  ViewObjBase* CreatDisIcon(Object* parent);
  void RefreshDisIcon(ViewObjBase* view, int pos);
  void ShowCurInfo(const KeldDiscoveryData& discovery);

  Child<Object> choiceSpot_{this, "root/ChoiceSpot"}, list_{this, "root/Board/Middle/SellList"};
  Child<Image> img_Icon{this, "root/Board/Top/Icon"};
  Child<Text> txt_Count{this, "root/Board/Middle/Count"}, txt_Name{this, "root/Board/Top/Name"},
      txt_Info{this, "root/Board/Top/Info"}, txt_Rank{this, "root/Board/Top/Rank"},
      txt_Time{this, "root/Board/Top/Time/num"}, txt_Dot{this, "root/Board/Top/Dot/num"};
};

}  // namespace KeldSea
