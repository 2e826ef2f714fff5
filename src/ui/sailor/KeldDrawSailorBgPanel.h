// The tavern at night, with a tab for each way to find a sailor.
#pragma once

#include <string>

#include "engine/base/Dic.h"
#include "engine/ui/Widgets.h"
#include "ui/framework/KeldPanelBase.h"
#include "ui/framework/widgets/RedDot.h"

namespace KeldSea {

class KeldDrawSailorMgr;

class KeldDrawSailorBgPanel : public KeldPanelBase {
 public:
  void SetHandle(KeldDrawSailorMgr* host) { Handle = host; }
  void ShowSelect(const std::string& key);
  void OnDrawSailor();
  void OnGoldDrawSailor();
  void OnFragStore();
  void OnExit();
  void OnSecondRefresh();
  void Kill(SimpleCallback cb = {}) override;

  Ref<KeldDrawSailorMgr> Handle;
  Ref<RedDotControl> reddot_Draw, reddot_GoldDraw;
  Dic<std::string, Object*> ButtonDic;  // by tab

 protected:
  void Init() override;

 private:
  Child<Button> btn_Exit{this, "root/QuitBtn"}, btn_DrawSailor{this, "root/Tabs/DrawBtn"},
      btn_GoldDrawSailor{this, "root/Tabs/GoldDrawBtn"}, btn_FragStore{this, "root/Tabs/StoreBtn"};
};

}  // namespace KeldSea
