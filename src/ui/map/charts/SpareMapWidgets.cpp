#include "ui/map/charts/SpareMapWidgets.h"

#include "config/KeldConfig.h"
#include "core/views/StagioUtils.h"
#include "engine/base/Number.h"
#include "game/sea/KeldMapData.h"
#include "game/state/KeldGameUtils.h"
#include "ui/framework/talks/KeldTalkChoice_One.h"
#include "ui/port/PriceInfoDialog.h"

namespace KeldSea {

static const MadeFrom<SeaClimate> madeClimate{SeaClimate::Res};
static const MadeFrom<EventIconView> madeEventIcon{EventIconView::Res};
static const MadeFrom<PirateInvadeIcon> madeInvade{PirateInvadeIcon::ResPath};
static const MadeFrom<PirateSiegeIcon> madeSiege{PirateSiegeIcon::ResPath};

SeaClimate* SeaClimate::CreatMe(Object* parent) {
  return StagioUtils::CreateObjBinding<SeaClimate>(Res, parent);
}

void SeaClimate::Refresh(int CanSailDay, int windLv, float pos_x, float pos_y) {
  constexpr float Cell = 0.71f;
  txt_Days->SetText(ToText(CanSailDay));
  txt_Wind->SetText(ToText(windLv));
  txt_Pos->SetText(Format("{0},{1}", CutToInt(pos_x / Cell), CutToInt(pos_y / Cell)));
}

EventIconView* EventIconView::CreatMe(int count, Object* parent) {
  auto* view = StagioUtils::CreateObjBinding<EventIconView>(Res, parent);
  view->img_Icon->SetSprite("Sprite/KeldSea/UI/Icon/Icon_Top/Icon_SailorNum");
  view->txt_Count->SetText(Format(count < 0 ? "<color=#FF0000>{0}</color>" : "x{0}", count));
  return view;
}

PirateInvadeIcon* PirateInvadeIcon::CreatMe(Object* parent) {
  return StagioUtils::CreateObjBinding<PirateInvadeIcon>(ResPath, parent);
}

PirateSiegeIcon* PirateSiegeIcon::CreatMe(Object* parent) {
  return StagioUtils::CreateObjBinding<PirateSiegeIcon>(ResPath, parent);
}

SeaTradeInfoDialog* SeaTradeInfoDialog::CreatMe(Object* parent, Shared<KeldMapData> mapData,
                                                SimpleCallback quitCb) {
  auto* dialog = Make_<SeaTradeInfoDialog>("SeaTradeInfoDialog", parent, std::move(quitCb));
  std::string name = KeldConfig::KXMapCfg[mapData->MapId].Str("name");
  dialog->CurMapData = std::move(mapData);
  dialog->Say_(KeldGameUtils::GetKXNpcTalk(DefaultTalk).GetMessageFormat({name, "20000"}),
               {dialog, &SeaTradeInfoDialog::ShowGoods_});
  return dialog;
}

void SeaTradeInfoDialog::ShowGoods_() {
  if (Spot_())
    KeldTalkChoice_One::CreateMe(MapGoodsPrice::CreatMe(Spot_(), *CurMapData)->GetSpot(),
                                 {this, &TownDialog::Quit}, "关闭", true);
}

}  // namespace KeldSea
