/*
 * Presents new sailors one after another, each on a panel of its own. PresentSailors_ shows the
 * first id and leaves the rest to the OK button, so the next panel waits until this one is
 * dismissed. After the last, end runs.
 */
#include "firstmode/port/tavern/GetMarinerPanel.h"

#include "config/GameConfig.h"
#include "config/IconPaths.h"
#include "core/GameMain.h"
#include "core/SoundMgr.h"
#include "engine/base/Random.h"
#include "firstmode/records/WorldData.h"
#include "ui/framework/UIManager.h"

static const MadeFrom<GetMarinerPanel> madeGetMarinerPanel{"Prefab/UI/Panel/Pub/GotSeaMan"};

void GameTaskMgr::PresentSailors_(const Ids& sailors, SimpleCallback end) {
  auto* panel = sailors.empty() ? nullptr : UIManager::CreatePanel<GetMarinerPanel>();
  // Also reached when the panel could not be made, so the caller still gets its end.
  if (!panel) return end();
  panel->Init(nullptr, sailors[0],
              [rest = Ids(sailors.begin() + 1, sailors.end()), end] { PresentSailors_(rest, end); });
}

void GetMarinerPanel::Init(Object* parent, const std::string& id, SimpleCallback onOK) {
  OKCallback = std::move(onOK);
  if (parent) object()->SetParent(parent);
  SetSortingOrder(100);
  btn_OK->SetClick({this, &GetMarinerPanel::OnOKClick});
  img_Icon->SetSprite(Icons::RoleBusts + id);
  txt_Name->SetText(Global::GameWorldData->AllSailorDic.Get(id)->cfg.name);
  txt_Talk->SetText(Random::Game().OneOf(GameConfig::NpcChatCfg.Get("nchat9")));
  Global::Main->soundMgr->PlaySound(SoundKey::GetSailor);
}

void GetMarinerPanel::OnOKClick() {
  // Closed first, since the callback may open the next such panel.
  Kill();
  OKCallback();
}
