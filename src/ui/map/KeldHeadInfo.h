// The bar at the top: the date, one of three pages of values (sailing, port, standing), the fame rank, and buttons for
// help, wallet, policy book and mail. It looks at the game every 0.3 s by itself.
#pragma once

#include <string>
#include <vector>

#include "core/ViewObjBase.h"

namespace KeldSea {

enum class ShowHelpType { DefaultHelp = 0, WharfHelp = 1, VillageHelp = 2, MarketHelp = 3, ShipyardHelp = 4 };

class KeldHeadInfo : public ViewObjBase {
 public:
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
};

}  // namespace KeldSea
