// Every kind of soldier and monster, with its weapons and their numbers. What the numbers mean is told at
// each skill; which troop ids are of which kind, in LandNpcManager.cpp.
#pragma once

#include "battle/land/fighters/LandTroop.h"
#include "battle/land/troopskills/LandCharges.h"
#include "battle/land/troopskills/LandShields.h"
#include "battle/land/troopskills/LandShots.h"
#include "battle/land/troopskills/LandStrikes.h"

namespace KeldSea {

// Those who only strike differ by their values and their looks.
struct LandStriker : LandTroop {
  explicit LandStriker(const LandTroopSetup& setup) : LandTroop(setup) {
    FightWith(AddSkill<SimpleAttack>());
  }
};

// --- The player's soldiers

struct LandSailor_FootMan : LandStriker {
  using LandStriker::LandStriker;
};

struct LandSailor_Archer : LandShooter {
  explicit LandSailor_Archer(const LandTroopSetup& setup) : LandShooter(setup) {
    FightWith(AddSkill<ArcherShoot>(), {0.15f, 0.14f});
    simpleAttack = AddSkill<SimpleAttack_Range>();
  }
};

struct LandSailor_SpearMan : LandStriker {
  using LandStriker::LandStriker;
};

struct LandSailor_CockKnight : LandSpecialist {
  explicit LandSailor_CockKnight(const LandTroopSetup& setup) : LandSpecialist(setup) {
    ChargeWithin(2, AddSkill<JumpAttack>(4.0f));
    FightWith(AddSkill<SimpleAttack>());
  }
};

struct LandSailor_FatMan : LandStriker {
  using LandStriker::LandStriker;
};

struct LandSailor_Staff : LandTroop {
  explicit LandSailor_Staff(const LandTroopSetup& setup) : LandTroop(setup) {
    FightWith(AddSkill<MagicAttack>(), {0.18f, 0.05f});
  }
};

struct LandSailor_ProFootMan : LandStriker {
  using LandStriker::LandStriker;
};

struct LandSailor_Crossbow : LandShooter {
  explicit LandSailor_Crossbow(const LandTroopSetup& setup) : LandShooter(setup) {
    FightWith(AddSkill<CrossbowShoot>(), {0.18f, 0});
    simpleAttack = AddSkill<SimpleAttack_Range>();
  }
};

struct LandSailor_BarbedSpear : LandTroop {
  explicit LandSailor_BarbedSpear(const LandTroopSetup& setup) : LandTroop(setup) {
    FightWith(AddSkill<BleedAttack>(0.1f, 0.3f, 5.0f));
  }
};

struct LandSailor_Knight : LandSpecialist {
  explicit LandSailor_Knight(const LandTroopSetup& setup) : LandSpecialist(setup) {
    Anim_Atk = "atk_1";
    FightWith<MoveModKnight>(AddSkill<SimpleAttack>());
    ChargeWithin(3, AddSkill<KnightRushSkill>(0.5f, 0.3f));
  }
};

struct LandSailor_Master : LandShooter {
  explicit LandSailor_Master(const LandTroopSetup& setup) : LandShooter(setup) {
    Anim_Melee = Anim_Shoot;
    FightWith(AddSkill<ThrowFireBall>(1.0f), {0.15f, 0.15f});
    simpleAttack = AddSkill<SimpleAttack>();
  }
};

struct LandSailor_Shield : LandSpecialist {
  explicit LandSailor_Shield(const LandTroopSetup& setup) : LandSpecialist(setup) {
    FightWith(AddSkill<SimpleAttack>());
    UseWithin(3, AddSkill<ShieldSkill>(0.6f, 5.0f));
  }
};

struct LandSailor_EliteFootMan : LandSpecialist {
  explicit LandSailor_EliteFootMan(const LandTroopSetup& setup) : LandSpecialist(setup) {
    FightWith(AddSkill<SimpleAttack>());
    UseOnPursuit(AddSkill<SailorBelief>(0.3f, 0.3f));
  }
};

struct LandSailor_Musket : LandShooter {
  explicit LandSailor_Musket(const LandTroopSetup& setup) : LandShooter(setup) {
    FightWith(AddSkill<GunAttack>(0.1f, 1.5f), {0.47f, 0.05f});
    simpleAttack = AddSkill<SimpleAttack_Range>();
  }
};

struct LandSailor_EliteSpear : LandTroop {
  explicit LandSailor_EliteSpear(const LandTroopSetup& setup) : LandTroop(setup) {
    FightWith(AddSkill<EliteSpearAttack>(0.5f));
  }
};

struct LandSailor_BearKnight : LandTroop {
  explicit LandSailor_BearKnight(const LandTroopSetup& setup) : LandTroop(setup) {
    FightWith(AddSkill<BearKnightAttack>(0.1f, 0.4f));
  }
};

struct LandSailor_WindWarlock : LandTroop {
  explicit LandSailor_WindWarlock(const LandTroopSetup& setup) : LandTroop(setup) {
    FightWith(AddSkill<CallWindAttack>(0.1f, 0.25f), {0.26f, 0.15f});
  }
};

struct LandSailor_AnchorMan : LandTroop {
  explicit LandSailor_AnchorMan(const LandTroopSetup& setup) : LandTroop(setup) {
    FightWith(AddSkill<AnchorAttack>(0.2f, 0.6f, 1.0f));
  }
};

// --- Islanders

struct LandSavage_Foot : LandStriker {
  using LandStriker::LandStriker;
};

struct LandSavage_Spear : LandStriker {
  using LandStriker::LandStriker;
};

struct LandSavage_Archer : LandShooter {
  explicit LandSavage_Archer(const LandTroopSetup& setup) : LandShooter(setup) {
    simpleAttack = AddSkill<SimpleAttack_Range>();
    FightWith(AddSkill<JavelinShoot>());
  }
};

struct LandSavage_Fat : LandStriker {
  using LandStriker::LandStriker;
};

struct LandSavage_Knight : LandSpecialist {
  explicit LandSavage_Knight(const LandTroopSetup& setup) : LandSpecialist(setup) {
    FightWith(AddSkill<SimpleAttack>());
    ChargeWithin(2, AddSkill<JumpAttack>(4.0f));
  }
};

// --- Pirates

struct LandPirate_Sailor : LandTroop {
  explicit LandPirate_Sailor(const LandTroopSetup& setup) : LandTroop(setup) {
    FightWith(AddSkill<BleedAttack>(0.1f, 0.3f, 5.0f));
  }
};

struct LandPirate_Hackbuteer : LandShooter {
  explicit LandPirate_Hackbuteer(const LandTroopSetup& setup) : LandShooter(setup) {
    FightWith(AddSkill<GunAttack>(0.1f, 1.5f), {0.3f, 0.05f});
    simpleAttack = AddSkill<SimpleAttack_Range>();
  }
};

struct LandPirate_Strongman : LandTroop {
  explicit LandPirate_Strongman(const LandTroopSetup& setup) : LandTroop(setup) {
    FightWith(AddSkill<ImmuneAttack>());
  }
};

struct LandPirate_CrabKnight : LandSpecialist {
  explicit LandPirate_CrabKnight(const LandTroopSetup& setup) : LandSpecialist(setup) {
    FightWith(AddSkill<SimpleAttack>());
    UseOnPursuit(AddSkill<PaoShildSkill>());
  }
};

// --- Bandits

struct LandCateran_Foot : LandTroop {
  explicit LandCateran_Foot(const LandTroopSetup& setup) : LandTroop(setup) {
    FightWith(AddSkill<DownArmorAttack>(0.1f, 0.2f, 2.0f));
  }
};

struct LandCateran_Arrow : LandShooter {
  explicit LandCateran_Arrow(const LandTroopSetup& setup) : LandShooter(setup) {
    FightWith(AddSkill<FireArrowShoot>(0.3f, 2.0f, 0.3f), {0.18f, 0.08f});
    simpleAttack = AddSkill<SimpleAttack_Range>();
  }
};

struct LandCateran_StrongMan : LandTroop {
  explicit LandCateran_StrongMan(const LandTroopSetup& setup) : LandTroop(setup) {
    FightWith(AddSkill<AnchorAttack>(0.1f, 0.8f, 1.0f));
  }
};

struct LandCateran_WolfKnight : LandTroop {
  explicit LandCateran_WolfKnight(const LandTroopSetup& setup) : LandTroop(setup) {
    FightWith(AddSkill<HeavyAttack>(1.5f));
  }
};

// --- Fish folk

struct LandFishMan_Foot : LandTroop {
  explicit LandFishMan_Foot(const LandTroopSetup& setup) : LandTroop(setup) {
    FightWith(AddSkill<IceAttack>(0.1f, 2.0f));
  }
};

struct LandFishMan_Magic : LandTroop {
  explicit LandFishMan_Magic(const LandTroopSetup& setup) : LandTroop(setup) {
    FightWith(AddSkill<WaterBallAttack>(0.05f, 0.4f), {0.2f, 0.04f});
  }
};

struct LandFishMan_Shild : LandSpecialist {
  explicit LandFishMan_Shild(const LandTroopSetup& setup) : LandSpecialist(setup) {
    FightWith(AddSkill<SimpleAttack>());
    UseOnPursuit(AddSkill<WaterShildSkill>(0.5f, 1.0f));
  }
};

struct LandFishMan_Knight : LandSpecialist {
  explicit LandFishMan_Knight(const LandTroopSetup& setup) : LandSpecialist(setup) {
    FightWith<MoveModKnight>(AddSkill<SimpleAttack>());
    ChargeWithin(3, AddSkill<LobsterRushSkill>(0.3f));
  }
};

// --- Beasts

struct LandBeast_Wolf : LandStriker {
  using LandStriker::LandStriker;
};

struct LandBeast_Boar : LandStriker {
  using LandStriker::LandStriker;
};

}  // namespace KeldSea
