#include "net/screens/KeldAccountConfirmPanel.h"

#include "engine/base/Number.h"
#include "net/accounts/KeldAccountMgr.h"
#include "net/transport/KeldNetMgr.h"
#include "ui/framework/KeldUIManager.h"

namespace KeldSea {

static const MadeFrom<KeldAccountConfirmPanel> madeKeldAccountConfirmPanel{
    "Prefab/KeldSeaMod/UI/Login/LogOffPanel"};

namespace {

constexpr int Wait = 5;  // seconds

const char* const DeleteInfo =
    "  账号删除后,我们将停止为您提供产品或服务,根据您的要求删除与您账号相关的个人信息,"
    "同时删除账号的全部数据信息,我们需要确保您了解到该信息。\n请在删除账号前,请核实以下情况以免造成损失:\n"
    "　1、账号处于正常安全状态,无盗号风险\n"
    "　2、账号注册时间至少 5 天以上\n　3、确保设备处于联网状态,设备处于联网状态才能删除游戏账号信息";
const char* const DeleteSecondInfo =
    "您确认要继续删除账号吗?\n　删除账号后您将无法登录、使用该账号，您可能无法在本产品继续进行体验。\n"
    "　您知悉，账号删除的该产品账号下的相关收益也将会被删除，所有未消费的资产也会一并删除，且无法恢复。\n"
    "　据此，也特别提示您，在您删除本产品账号前请您妥善处理您账号下的相关收益或权益。";
const char* const RestartInfo =
    "一、再起的条件\n　1、存档创建满 5 天\n　2、所有海员均为 1 级，能力与技能也均为 1 级\n"
    "二、再起之后\n　1、当前游戏的全部进度与资源将被清空，账号保留\n"
    "　2、<color=#FFC000>持有的金胡萝卜和胡萝卜</color>会保留\n"
    "　3、<color=#FFC000>持有的海员、海员传闻和精华</color>会保留；海员回到初始等级，"
    "<color=#FFC000>升级用掉的传闻和精华</color>会退还\n"
    "　4、其它材料全部清空\n请谨慎确认。";

}  // namespace

void KeldAccountConfirmPanel::Init() {
  SetSortingOrder(71);
  btn_Cancel->SetClick({this, [this] { Kill(); }});
  btn_Right->SetClick({this, [this] {
                         SimpleCallback action = LeftClickAction;  // it sets the next one
                         action();
                       }});
}

void KeldAccountConfirmPanel::CountDown_(int seconds, std::string label, SimpleCallback action) {
  bool done = seconds == 0;
  btn_Right->SetInteractable(done);
  SetRightBtnAction(done ? action : SimpleCallback());
  txt_RightBtn->SetText(done ? label : label + Format(TimeAccountStr, seconds));
  if (!done) DelayDo({this, &KeldAccountConfirmPanel::CountDown_, seconds - 1, label, action}, 1);
}

void KeldAccountConfirmPanel::ShowDeletAccount() {
  txt_Title->SetText("删除账号");
  txt_Info->SetText(DeleteInfo);
  txt_Tips->SetText("(注意:账号删除成功后则无法恢复账号信息)");
  CountDown_(Wait, LeftStr_Konw, {this, &KeldAccountConfirmPanel::ShowDeleteSecond_});
}

void KeldAccountConfirmPanel::ShowDeleteSecond_() {
  txt_Info->SetText(DeleteSecondInfo);
  CountDown_(Wait, LeftStr_Delete, {this, &KeldAccountConfirmPanel::Delete_});
}

void KeldAccountConfirmPanel::Delete_() {
  KeldNetMgr::DeletAccount();
  Kill();
}

void KeldAccountConfirmPanel::ShowRestartGame() {
  txt_Title->SetText("进度再起");
  txt_Info->SetText(RestartInfo);
  txt_Tips->SetText("(每次再起会有5天冷却时间,进入游戏生效)");
  CountDown_(Wait, LeftStr_Restart, {this, &KeldAccountConfirmPanel::Restart_});
}

void KeldAccountConfirmPanel::Restart_() {
  bool ready = KeldAccountMgr::CheckAccountRestart();
  Kill();
  if (ready) return KeldAccountMgr::NetCheckRestartGame();
  KeldUIManager::MessageBoxChoice(
      "检测到您还有海员未重置，是否重置所有海员的等级、能力，技能为一级，然后再起？",
      KeldAccountMgr::RestartRestAllSailor);
}

}  // namespace KeldSea
