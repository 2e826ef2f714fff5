#include "config/WorldMapConfig.h"

#include "config/GameConfig.h"

const Dic<int, Vector2> WorldMapConfig::WindDirDic{
    {0, GameConfig::dirRightUp}, {1, GameConfig::dirRight},    {2, GameConfig::dirRightDown},
    {3, GameConfig::dirDown},    {4, GameConfig::dirLeftDown}, {5, GameConfig::dirLeft},
    {6, GameConfig::dirLeftUp},  {7, GameConfig::dirUp},       {8, {}},
};
