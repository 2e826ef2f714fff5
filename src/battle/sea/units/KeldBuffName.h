// What can lie on a unit of the sea battle for a while.
#pragma once

namespace KeldSea {

enum class KeldBuffName { Fire = 0, Dizz = 1, Slow = 2, Freeze = 3, Fast = 4, Element = 5 };

}  // namespace KeldSea
