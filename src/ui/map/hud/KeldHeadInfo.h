// The bar at the top: the date, one of three pages of values (sailing, port, standing), the fame rank, and
// buttons for help, wallet, policy book and mail. It looks at the game every 0.3 s by itself.
#pragma once

#include <string>
#include <vector>

#include "core/views/ViewObjBase.h"
#include "engine/ui/Widgets.h"
#include "game/state/KeldGameUtils.h"

namespace KeldSea {

class PairDataInt;
class RedDotControl;

class KeldHeadInfo : public ViewObjBase {
 public:
  static constexpr const char* ResPath = "Prefab/KeldSeaMod/UI/UIWeighet/PlayerHeadInfo";
  static KeldHeadInfo* CreatMe(Object* parent);

  std::vector<std::string> PageArray;
  int CurPageIndex = 0;
  bool isOnAnim = false, isAutoRefresh = true, ShowMail = false;
  ShowHelpType HelpType = ShowHelpType::DefaultHelp;
  SimpleCallback MailCb;

  void InitPage(const std::string& page);  // "Port", "Sail" or "Research"
  void ReInit(const std::string& page);
  std::string GetCurPage() const { return PageArray.empty() ? "" : PageArray[CurPageIndex]; }
  void HideBottom();
  void ShowBottom();
  void HideAddCarrot();
  void InitPureMod();
  void SetMail(bool isActive, SimpleCallback cb = {});
  void PopUI();
  void SetAutoRefresh(bool on) { isAutoRefresh = on; }
  void SetHelpType(ShowHelpType type) { HelpType = type; }
  void SetProfiletBtn(bool interactable);
  void RefreshMail();
  void Show();
  Object* GetHelpPos() const;

 protected:
  void Init() override;
  void Update() override;
  void OnDestroyed() override;

 private:
  Object* Page_() const;
  void AddHelp_(const char* page, const char* item);
  void SetRefresh_(const std::string& page);
  void SetValue_(const char* item, const std::string& text, float share = -1, const std::string& add = {});
  void SetPair_(const char* item, const PairDataInt& pair);
  void SetStore_(const char* item, const std::string& matId, int daily);
  void RefreshSail_();
  void RefreshPort_();
  void RefreshStanding_();

  void UpdateRefresh_();
  void RefreshDate_();
  void RefreshFameInfo_();
  void RefreshIcon_();
  bool CheckMailDot_();

  void SwitchPage_();
  void NextPage_();
  void SwitchEnd_() { isOnAnim = false; }
  void OnPlayerProfile_();
  void OnHelp_();
  void OnWallet_();
  void OnPolicyBook_();
  void OnAddCarrot_();

  Child<Text> txt_Date{this, "Date/Text"};
  Child<Object> pages_{this, "Pages"};
  Child<Button> btn_Page{this, "PageChangeBtn"};
  Child<Button> btn_Profile{this, "ProfileBtn"};
  Child<Object> fame_{this, "Fame"};
  Child<Text> txt_Title{this, "Fame/Title"};
  Child<Text> txt_Fame{this, "Fame/Num"};
  Child<Object> bottom_{this, "Bottom"};
  Child<Button> btn_Help{this, "Bottom/HelpBtn"};
  Child<Button> btn_Wallet{this, "Bottom/WalletBtn"};
  Child<Button> btn_Policy{this, "Bottom/PolicyBtn"};
  Child<Button> btn_Mail{this, "Bottom/MailBtn"};
  Child<Button> btn_AddCarrot{this, "Pages/Research/Carrot/AddBtn"};
  Ref<RedDotControl> MailRedDot;
  SimpleCallback RefreshCallback;
  Delay fading_;
  float timer = 0;
};

}  // namespace KeldSea
