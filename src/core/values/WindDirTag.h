// Where the wind blows to. Both modes' tables write the numbers.
#pragma once

enum class WindDirTag { RightUp, Right, RightDown, Down, LeftDown, Left, LeftUp, Up, Null };
