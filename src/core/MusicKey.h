// The pieces of music by key. Only who plays one includes this, so that a new one is soon compiled.
#pragma once

enum class MusicKey {
  AreaWld,
  AreaJpn,
  AreaFre,
  AreaIce,
  AreaGod,
  PortWld,
  PortJpn,
  PortFre,
  PortIce,
  PortGod,
  Fleet,
  CardBattle,
  ComBat_1,
  Combat_2,
  Gig,
  OpenScene,
  VillageScene,
  LandExplore,
  LandBattle_Normal,
  LandBattle_Boss,
  SeaBattle_Monster,
  SeaBattle_Fleet,
  SeaBattle_Port,
  BattleWin,
  BattleLoss,
  PortReef,    // the fishmen's palace
  PortSilent,  // the drowned city and the capsized ship
};
