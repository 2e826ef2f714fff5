// A building of a port town, with its sign and a mark when a side story begins there. A tap opens its room;
// NationFriendBuilds are closed to whom the port's nation hates.
#pragma once

#include <array>
#include <string>

#include "core/views/ViewObjBase.h"
#include "engine/base/Dic.h"
#include "engine/draw/Picture.h"
#include "engine/ui/Widgets.h"

class PortData;

// The sign over a building.
class BuildIcon : public ViewObjBase {
 public:
  static constexpr const char *ResPath = "Prefab/Port/Seaport/Builds/Builds_wld/BuildingIcon",
                              *IconPath = "Sprite/Port/BuildingIcon/";
  static BuildIcon* CreatMe(Object* parent, const std::string& icon);
  Object* GetTipsPos() const { return tips_.Get(); }

  std::string icon;

 private:
  Child<Picture> picture_{this, "body/Icon"};
  Child<Object> tips_{this, "body/Icon/TipsPos"};
};

class PortBuildBase : public ViewObjBase {
 public:
  static constexpr const char *Wharf = "1", *Market = "2", *Pub = "3", *Transfer = "4", *College = "5",
                              *Workshop = "6", *Gov = "7", *Palace = "8", *Save = "9";
  static constexpr std::array NecessaryBuildings{Pub, Market, Gov, Wharf, Workshop, Save};
  static constexpr std::array NationFriendBuilds{Market, Pub, Transfer, College, Workshop};
  static constexpr const char *LackNationFriendTalk = "25077",
                              *ResPath = "Prefab/Port/Seaport/Builds/Builds_wld/",
                              *TaskHintPath = "Prefab/Port/Seaport/Builds/Builds_wld/SideQuestTips";
  static const Dic<std::string, std::string> BuildResDic, BuildTagDic;  // id -> template and sign; id -> spot

  static PortBuildBase* CreateMe(const std::string& id, Object* spot);
  static void CreatEmptyBuild(const std::string& name, Object* parent);
  static void BuildInLocalStyle(const Object& building);  // of the town or village that it stands in

  virtual void OnClick();
  void CheckClick();
  static bool CheckNation();
  void SetTaskHint(bool on) { TaskHint->SetActive(on); }

  std::string BuildId;

 private:
  void InitComponent_();
  void Open_(const Shared<PortData>& port) const;

  Child<Button> Btn{this, "body/Canvas/Button"};
  Ref<BuildIcon> Icon;
  Ref<Object> TaskHint;
};
