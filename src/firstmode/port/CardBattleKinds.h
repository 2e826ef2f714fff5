// What a card duel in a town is played for, and how it stands.
#pragma once

enum class CardBattleMod { Pub = 0, Bargaining = 1, CardTask = 2 };
enum class CardBattleState { Continue = 0, Win = 1, Loss = 2, Draw = 3 };
