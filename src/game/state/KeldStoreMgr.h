// The gold-carrot balance of the account, and the cap on carrots.
#pragma once

namespace KeldSea {

class KeldStoreMgr {
 public:
  static constexpr int MaxCarrotCount = 100000000;
  static constexpr const char* CarrotFullHint =
      "检测到您的胡萝卜已经超过1亿，无法进行转化或领取胡萝卜的操作，请您消耗现有一部分胡萝卜后再进行操作。";

  static int GetGoldCarrort();
  static bool CheckCarrotFull();
};

}  // namespace KeldSea
