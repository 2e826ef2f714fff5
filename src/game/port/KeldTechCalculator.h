// What the player's technologies are worth: the value of the node that has an effect, 0 while it is not
// researched.
#pragma once

#include <string>

namespace KeldSea {

class KeldTechNodeData;

// Trees and effects, as the technology table names them; assets/dictionary/KeldData/kxcience.json says what
// each brings.
struct KeldTechCfg {
  static constexpr const char *SailTech = "0", *TradeTech = "1", *BattleTech = "2";
  static constexpr const char *TechEff_Mor = "mor", *TechEff_Aca = "aca", *TechEff_Afix = "afix",
                              *TechEff_Acon = "acon", *TechEff_Wfix = "wfix", *TechEff_Aper = "aper",
                              *TechEff_Wper = "wper", *TechEff_Taxup = "taxup", *TechEff_Pwup = "pwup",
                              *TechEff_Pcup = "pcup", *TechEff_Piup = "piup", *TechEff_Psup = "psup";
  static constexpr const char *TechEff_Gb = "gb", *TechEff_Gs = "gs", *TechEff_Gup = "gup",
                              *TechEff_Wup = "wup", *TechEff_Gc = "gc", *TechEff_Cup = "cup",
                              *TechEff_Iup = "iup", *TechEff_Sup = "sup", *TechEff_Ac = "ac",
                              *TechEff_Claim = "claim", *TechEff_Tss = "tss";
  static constexpr const char *TechEff_Arm = "arm", *TechEff_Sta = "sta", *TechEff_Lcsta = "lcsta",
                              *TechEff_Lcatk = "lcatk", *TechEff_Ltsta = "ltsta", *TechEff_Ltatk = "ltatk",
                              *TechEff_Wdb = "wdb", *TechEff_Fatk = "fatk", *TechEff_Mores = "mores",
                              *TechEff_Ltsr = "ltsr", *TechEff_Wsr = "wsr";
};

class KeldTechCalculator {
 public:
  static std::string GetTechEffectValue(const std::string& tree, const std::string& effect);
  static void DoTechEffect(const KeldTechNodeData& node);  // what must happen when a node has been raised

  // --- Sailing
  static float GetTechEffect_Mor() { return Ratio_(KeldTechCfg::SailTech, KeldTechCfg::TechEff_Mor); }
  static float GetTechEffect_Aca() { return Ratio_(KeldTechCfg::SailTech, KeldTechCfg::TechEff_Aca); }
  static float GetTechEffect_Afix() { return Ratio_(KeldTechCfg::SailTech, KeldTechCfg::TechEff_Afix); }
  static float GetTechEffect_Acon() { return Ratio_(KeldTechCfg::SailTech, KeldTechCfg::TechEff_Acon); }
  static float GetTechEffect_Wfix() { return Ratio_(KeldTechCfg::SailTech, KeldTechCfg::TechEff_Wfix); }
  static float GetTechEffect_Aper() { return Ratio_(KeldTechCfg::SailTech, KeldTechCfg::TechEff_Aper); }
  static float GetTechEffect_Wper() { return Ratio_(KeldTechCfg::SailTech, KeldTechCfg::TechEff_Wper); }
  static float GetTechEffect_Taxup() { return Ratio_(KeldTechCfg::SailTech, KeldTechCfg::TechEff_Taxup); }
  static float GetTechEffect_Pwup() { return Ratio_(KeldTechCfg::SailTech, KeldTechCfg::TechEff_Pwup); }
  static float GetTechEffect_Pcup() { return Ratio_(KeldTechCfg::SailTech, KeldTechCfg::TechEff_Pcup); }
  static float GetTechEffect_Piup() { return Ratio_(KeldTechCfg::SailTech, KeldTechCfg::TechEff_Piup); }
  static float GetTechEffect_Psup() { return Ratio_(KeldTechCfg::SailTech, KeldTechCfg::TechEff_Psup); }
  // --- Trade
  static float GetTechEffect_Gb() { return Ratio_(KeldTechCfg::TradeTech, KeldTechCfg::TechEff_Gb); }
  static float GetTechEffect_Gs() { return Ratio_(KeldTechCfg::TradeTech, KeldTechCfg::TechEff_Gs); }
  static int GetTechEffect_Gup() { return Whole_(KeldTechCfg::TradeTech, KeldTechCfg::TechEff_Gup); }
  static int GetTechEffect_Wup() { return Whole_(KeldTechCfg::TradeTech, KeldTechCfg::TechEff_Wup); }
  static int GetTechEffect_Gc() { return Whole_(KeldTechCfg::TradeTech, KeldTechCfg::TechEff_Gc); }
  static int GetTechEffect_Cup() { return Whole_(KeldTechCfg::TradeTech, KeldTechCfg::TechEff_Cup); }
  static int GetTechEffect_Iup() { return Whole_(KeldTechCfg::TradeTech, KeldTechCfg::TechEff_Iup); }
  static int GetTechEffect_Sup() { return Whole_(KeldTechCfg::TradeTech, KeldTechCfg::TechEff_Sup); }
  static int GetTechEffect_Ac() { return Whole_(KeldTechCfg::TradeTech, KeldTechCfg::TechEff_Ac); }
  static int GetTechEffect_Claim() { return Whole_(KeldTechCfg::TradeTech, KeldTechCfg::TechEff_Claim); }
  static float GetTechEffect_Tss() { return Ratio_(KeldTechCfg::TradeTech, KeldTechCfg::TechEff_Tss); }
  // --- Battle
  static float GetTechEffect_Arm() { return Ratio_(KeldTechCfg::BattleTech, KeldTechCfg::TechEff_Arm); }
  static float GetTechEffect_Sta() { return Ratio_(KeldTechCfg::BattleTech, KeldTechCfg::TechEff_Sta); }
  static float GetTechEffect_Lcsta() { return Ratio_(KeldTechCfg::BattleTech, KeldTechCfg::TechEff_Lcsta); }
  static float GetTechEffect_Lcatk() { return Ratio_(KeldTechCfg::BattleTech, KeldTechCfg::TechEff_Lcatk); }
  static float GetTechEffect_Ltsta() { return Ratio_(KeldTechCfg::BattleTech, KeldTechCfg::TechEff_Ltsta); }
  static float GetTechEffect_Ltatk() { return Ratio_(KeldTechCfg::BattleTech, KeldTechCfg::TechEff_Ltatk); }
  static float GetTechEffect_Wdb() { return Ratio_(KeldTechCfg::BattleTech, KeldTechCfg::TechEff_Wdb); }
  static float GetTechEffect_Fatk() { return Ratio_(KeldTechCfg::BattleTech, KeldTechCfg::TechEff_Fatk); }
  static int GetTechEffect_Mores() { return Whole_(KeldTechCfg::BattleTech, KeldTechCfg::TechEff_Mores); }
  static float GetTechEffect_Ltsr() { return Ratio_(KeldTechCfg::BattleTech, KeldTechCfg::TechEff_Ltsr); }
  static float GetTechEffect_Wsr() { return Ratio_(KeldTechCfg::BattleTech, KeldTechCfg::TechEff_Wsr); }

 private:
  static float Ratio_(const char* tree, const char* effect);
  static int Whole_(const char* tree, const char* effect);
};

}  // namespace KeldSea
