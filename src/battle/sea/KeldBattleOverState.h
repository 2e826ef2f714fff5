// How a sea battle stands.
#pragma once

namespace KeldSea {

enum class KeldBattleOverState { Continue = 0, Win = 1, Loss = 2 };

}  // namespace KeldSea
