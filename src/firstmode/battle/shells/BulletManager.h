// Makes the shells of the first mode's sea battle by key: some fly in a direction, some to a point, some
// after a unit. A key without a template gives none and one error line.
//
// Shells of the player's side and of friends hit what is tagged "enemy", the others what is tagged "MyShip".
#pragma once

#include <string>

#include "core/views/SeenApart.h"
#include "core/views/StagioUtils.h"
#include "engine/base/Log.h"
#include "engine/base/Shared.h"
#include "firstmode/battle/units/BattleNpcBase.h"

class BulletManager {
 public:
  static const Dic<std::string, std::string> BulletResDic, PBulletResDic, GBulletResDic;

  template <class T>
  static T* CreateDirBullet(const std::string& bulletKey, Shared<DmgData> data, Vector2 Pos, Vector2 Dir,
                            ShipFaction faction, Vector2 rota = {}) {
    T* bullet = Make_<T>(BulletResDic, bulletKey);
    if (bullet) bullet->Init(Pos, Dir, faction, std::move(data), rota);
    return bullet;
  }
  template <class T>
  static T* CreatePBullet(const std::string& bulletKey, Shared<DmgData> data, Vector2 Pos, Vector2 tPos,
                          ShipFaction faction) {
    T* bullet = Make_<T>(PBulletResDic, bulletKey);
    if (bullet) bullet->Init(Pos, tPos, faction, std::move(data));
    return bullet;
  }
  template <class T>
  static T* CreateGBullet(const std::string& bulletKey, Shared<DmgData> data, Vector2 Pos,
                          Shared<BattleNpcBase> target, ShipFaction faction) {
    T* bullet = Make_<T>(GBulletResDic, bulletKey);
    if (bullet) bullet->Init(Pos, std::move(target), faction, std::move(data));
    return bullet;
  }

  static bool IsMySide(ShipFaction faction) {
    return faction == ShipFaction::MyShip || faction == ShipFaction::Friend;
  }
  static bool CanHit(ShipFaction faction, const Object* other) {
    return other->Tag() == (IsMySide(faction) ? "enemy" : "MyShip");
  }
  // To the component of `other` that takes its hits, if it has one.
  static void HandOver(Object* other, const DmgData& data);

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
