// The gate behind every login: only adults who have passed the real-name check go on.
//
// The age is kept for each account on this device. For a minor the day on which he comes of age is kept, too:
// from then on he is asked again.
#pragma once

#include <string>

#include "engine/base/Callback.h"

class DetecAddiction {
 public:
  static inline int age = 0;  // read by the last run
  static inline SimpleCallback SucCallback;

  static void AddictionChecking();
  static void SetCallBack(SimpleCallback callback) { SucCallback = std::move(callback); }
  static void SetLocalAge(int value);
  static void SetLocalAge(int value, const std::string& adultDay);  // "yyyy-MM-dd"
  static void ShowIDPanel(bool flag = true);
  static void ContinueGame() { SucCallback(); }
  static void QuitGame();

  // Settings of the account that is logged in.
  static int ReadInt_(const std::string& name, int defult);
  static void SetInt_(const std::string& name, int value);
  static std::string ReadString_(const std::string& name, const std::string& defult);
  static void SetString_(const std::string& name, const std::string& text);

 private:
  static bool HasComeOfAge_();
};
