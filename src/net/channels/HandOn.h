// A step of a login that reads what a channel has answered. The panel of the channels has closed by now, so a
// failure that nobody is told of would leave an empty screen.
#pragma once

#include "core/tLog.h"
#include "engine/base/Number.h"
#include "engine/scene/Loop.h"
#include "ui/framework/UIManager.h"

template <class Step>
void HandOn(const Step& step) {  // no callback: that would keep the failure to itself
  try {
    step();
  } catch (const ParseError& error) {
    tLog::LogError(std::string("未知原因导致登陆失败！") + error.what());
    UIManager::MessageBox("未知原因导致登陆失败，点击确定退出程序。", [] { Loop::Quit(); });
  }
}
