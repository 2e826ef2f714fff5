#include "ui/framework/widgets/HeadPressInfo.h"

#include "config/KeldConfig.h"

namespace KeldSea {

const Dic<std::string, std::string> HeadPressInfo::HeadInfoHelpDic = {
    {"Food", "T1001"},       {"Sailor", "T1004"},     {"Edt", "T1002"},   {"Pow", "T1005"},
    {"Consume", "T1026"},    {"Speed", "T1006"},      {"Gold", "T1007"},  {"Coper", "T1011"},
    {"Wood", "T1009"},       {"Iron", "T1012"},       {"Stone", "T1010"}, {"Research", "T1019"},
    {"Carrot", "T1021"},     {"Popular", "T1022"},    {"Force", "T1023"}, {"ForcePort", "T1024"},
    {"ManagePort", "T1025"}, {"GoldCarrot", "T1020"},
};

HeadPressInfo* HeadPressInfo::CreatMe(Object* go, const std::string& info) {
  auto* item = go->Add<HeadPressInfo>();
  item->Info = KeldConfig::KXPopUp.Get(HeadInfoHelpDic.Get(info));
  item->Watch(item->btn.Get(), item->btn.Get(), {item->bg, item->icon, item->bar, item->text});
  return item;
}

}  // namespace KeldSea
