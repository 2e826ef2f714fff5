// The form of a national ID number (GB 11643-1999, and its older one of 15 digits), and the birth date in it.
//
// Neither numbers nor names nor dates taken from them are ever logged.
#pragma once

#include <string>

#include "engine/base/Callback.h"

class IDValidation {
 public:
  static bool CheckIDCard(const std::string& id);
  static bool CheckIDCard18(const std::string& id);
  static bool CheckIDCard15(const std::string& id);
  static std::string GetBirthDay(const std::string& id);        // "yyyy-MM-dd"
  static int CheckOutAge(const std::string& birthDay);          // whole years, on the device's date
  static std::string GetAdultDay(const std::string& birthDay);  // the day on which he turns 18
  // Whether the name belongs to the number; the server knows.
  static void TrueNetVerify(const std::string& id, const std::string& name, HttpCallback callback);
};
