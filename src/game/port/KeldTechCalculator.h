// What the player's technologies are worth: the value of the node that has an effect, 0 while it is not
// researched.
#pragma once

#include <string>

namespace KeldSea {

class KeldTechNodeData;

// Trees and effects, as the technology table names them.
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
  static float GetTechEffect_Mor();
  static float GetTechEffect_Aca();
  static float GetTechEffect_Afix();
  static float GetTechEffect_Acon();
  static float GetTechEffect_Wfix();
  static float GetTechEffect_Aper();
  static float GetTechEffect_Wper();
  static float GetTechEffect_Taxup();
  static float GetTechEffect_Pwup();
  static float GetTechEffect_Pcup();
  static float GetTechEffect_Piup();
  static float GetTechEffect_Psup();
  // --- Trade
  static float GetTechEffect_Gb();
  static float GetTechEffect_Gs();
  static int GetTechEffect_Gup();
  static int GetTechEffect_Wup();
  static int GetTechEffect_Gc();
  static int GetTechEffect_Cup();
  static int GetTechEffect_Iup();
  static int GetTechEffect_Sup();
  static int GetTechEffect_Ac();
  static int GetTechEffect_Claim();
  static float GetTechEffect_Tss();
  // --- Battle
  static float GetTechEffect_Arm();
  static float GetTechEffect_Sta();
  static float GetTechEffect_Lcsta();
  static float GetTechEffect_Lcatk();
  static float GetTechEffect_Ltsta();
  static float GetTechEffect_Ltatk();
  static float GetTechEffect_Wdb();
  static float GetTechEffect_Fatk();
  static int GetTechEffect_Mores();
  static float GetTechEffect_Ltsr();
  static float GetTechEffect_Wsr();
};

}  // namespace KeldSea
