// Makes everything that flies in the sea battle, by key: in a direction, to a point, after a unit, or turning
// towards one. A key that its table lacks gives none and one error line.
//
// Shells of the player's side hit what is tagged "enemy", the others what is tagged "MyShip".
#pragma once

#include <memory>
#include <string>

#include "battle/sea/KeldDmgData.h"
#include "core/views/SeenApart.h"
#include "core/views/ShipViewObj.h"
#include "engine/base/Log.h"
#include "engine/base/Shared.h"

namespace KeldSea {

class KeldBattleNpcBase;

class KeldBulletManager {
 public:
  using Data = Shared<KeldDmgData>;
  static const Dic<std::string, std::string> BulletResDic, PBulletResDic, GBulletResDic, TBulletResDic;

  template <class T>
  static T* CreateDirBullet(const std::string& bulletKey, Data data, Vector2 Pos, Vector2 Dir,
                            ShipFaction faction, Vector2 rota = {}) {
    T* bullet = Make_<T>(BulletResDic, bulletKey);
    if (bullet) bullet->Init(Pos, Dir, faction, std::move(data), rota);
    return bullet;
  }
  template <class T>
  static T* CreatePBullet(const std::string& bulletKey, Data data, Vector2 Pos, Vector2 tPos,
                          ShipFaction faction) {
    T* bullet = Make_<T>(PBulletResDic, bulletKey);
    if (bullet) bullet->Init(Pos, tPos, faction, std::move(data));
    return bullet;
  }
  template <class T>
  static T* CreateGBullet(const std::string& bulletKey, Data data, Vector2 Pos, KeldBattleNpcBase* target,
                          ShipFaction faction) {
    T* bullet = Make_<T>(GBulletResDic, bulletKey);
    if (bullet) bullet->Init(Pos, target, faction, std::move(data));
    return bullet;
  }
  template <class T>
  static T* CreateTraceBullet(const std::string& bulletKey, Data data, Vector2 Pos, Vector2 sDir,
                              KeldBattleNpcBase* target, ShipFaction faction) {
    T* bullet = Make_<T>(TBulletResDic, bulletKey);
    if (bullet) bullet->Init(Pos, sDir, target, faction, std::move(data));
    return bullet;
  }

  // To whatever takes hits on that object.
  static void HandOver(Object* other, const KeldDmgData& data);
  static bool IsOnTerrain(Vector2 pos);

 private:
  template <class T>
  static T* Make_(const Dic<std::string, std::string>& paths, const std::string& key) {
    const std::string* path = paths.Find(key);
    if (!path) return LogFault("没有这个子弹的Key：" + key), nullptr;
    T* bullet = StagioUtils::CreateObjBinding<T>(*path);
    bullet->object()->template Add<SeenBetween>();
    return bullet;
  }
};

}  // namespace KeldSea
