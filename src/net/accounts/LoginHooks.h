// What the login asks of the first mode's screens.
#pragma once

struct LoginHooks {
  static void OpenSaveList();
};
