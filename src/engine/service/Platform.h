// What the device offers beside the engine, and honest stand-ins on a desktop: "not installed", "not
// supported".
#pragma once

#include <string>

#include "engine/base/Callback.h"

class Platform {
 public:
  static std::string DeviceKind();                      // "Linux", "Android" ...
  static std::string Version();                         // of the game
  static void OpenAddress(const std::string& address);  // in the browser; http and https only
  static void OnPause(SimpleCallback_Bool callback);    // true: to the background, false: back
  static void OnClose(SimpleCallback callback);         // the player closes the window

  // The distribution platform's login. Results: 0 logged in (argument: the user as JSON), 1 cancelled, 2
  // failed. On a desktop a local identity, made once and kept in the settings, really logs in.
  static void PlatformLogin(SimpleCallbackOf<int, const std::string&> callback);
  static void PlatformLogout();

  // The application's own side on Android: calls by method name; answers come as one text, name@argument.
  static void CallAndroid(const std::string& method, const std::string& argument = {});
  static void OnAndroid(SimpleCallback_String callback);

  static bool AppleSupported();
  static void AppleLogin(
      SimpleCallbackOf<bool, const std::string&> callback);  // the user as JSON, or what went wrong
  // Whether Apple still stands by a user: 0 taken back, 1 fine, 2 unknown, -1 could not be asked.
  static void AppleCredential(const std::string& userId, SimpleCallback_Int callback);
  static void OnAppleRevoked(SimpleCallback_String callback);  // told why, whenever Apple takes a user back

  // The distribution platform's own set-up and its usage statistics: nothing on a desktop.
  struct Client {
    std::string id, token, apiUrl, region;
    std::string channel, version;  // for the statistics
  };
  static void SetUpPlatform(const Client& client);
  static void SetCountedUser(const std::string& id, const std::string& name);
};
