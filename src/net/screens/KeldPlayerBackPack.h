// What the player owns, in three shelves. The material table says which slot a material has.
#pragma once

#include "config/IconPaths.h"
#include "core/views/ViewObjBase.h"

class Row;

namespace KeldSea {

class KeldPlayerBackPack : public ViewObjBase {
 public:
  static constexpr const char* Res = "Prefab/KeldSeaMod/UI/Common/PlayerBagPack";
  static constexpr const char* MatsIconRes = Icons::Mates;
  static KeldPlayerBackPack* CreatMe(Object* parent);

 protected:
  void Init() override;

 private:
  void FillSlot_(const Object* slot, const Row& mat);

  Child<Object> ts_Mats{this, "root/Base/Layout"};
  Child<Object> ts_SailorMats{this, "root/Sailor/Layout"};
  Child<Object> ts_ShipMats{this, "root/Ship/Layout"};
};

}  // namespace KeldSea
