// What belongs to the account and outlives a game: mails, gold carrots, beginning anew, the end.
import { test } from 'node:test';
import { Choose, Continue, Login, play, player, run, ToHomePort } from './game.mjs';

const Confirm = 'tap KeldHintPanel/root/ConfirmBtn\n';
const server = (folder, ...words) => run('keldsea-server', ['--data', `${folder}/server`, ...words]);

let captain; // in his home port, on the first of June
test('a new captain reaches his home port and is saved', async () => {
  captain = player('captain');
  await play(captain, `${Choose}${Login}${ToHomePort}run 1\nquit\n`);
});

test('a mail is read once, and its reward stays', async () => {
  const folder = player('mail', captain);
  await server(
    folder,
    'mail',
    'local-ann',
    '奶奶的包裹',
    '咸菜记得翻缸。\n胡萝卜是给水手的，不是给你的。',
    '{"1014": 40, "6101": 200}',
  );
  await server(folder, 'mail', 'local-ann', '港务所通知', '码头的木板换过了，走路可以不看脚。');
  await play(
    folder,
    `${Choose}${Login}${Continue}
tap PlayerHeadInfo/Bottom/MailBtn
expect MailListPanel/root/Mails 奶奶的包裹
run 0.5
shot mail-1-list
tap "奶奶的包裹"
run 0.5
shot mail-2-letter
tap MailDetailPanel/root/ReadBtn
expect KeldHintPanel/root/Notice 上传存档成功
shot mail-3-read
${Confirm}
expect MailListPanel/root/Mails 港务所通知
tap MailListPanel/root/QuitBtn
gone MailListPanel
quit
`,
  );
  for (const count of ['200', '50']) await server(folder, 'gold', 'local-ann', count);
  await play(
    folder,
    `${Choose}${Login}${Continue}
tap PlayerHeadInfo/PageChangeBtn
run 1
tap PlayerHeadInfo/PageChangeBtn
run 1
expect PlayerHeadInfo/Pages/Research/Carrot/text 40
tap PlayerHeadInfo/Pages/Research/Carrot/AddBtn
expect ExchangeCarrot/root/Total 总持有 40
run 0.5
shot carrots-1
tap ExchangeCarrot/root/RightBtn
run 1
shot carrots-2
expect PlayerHeadInfo/Pages/Research/Carrot/text 290
quit
`,
  );
  await play(
    folder,
    `${Choose}${Login}${Continue}
tap PlayerHeadInfo/Bottom/MailBtn
expect MailListPanel/root/Mails 港务所通知
shot mail-4-left
quit
`,
  );
});

const Settings = `
tap PlayerHeadInfo/ProfileBtn
tap Profile/root/Popup/BtnArea/Setting
run 0.5
`;

const Later = ['--date', '2024-06-08'];
const beginsAnew = (folder) =>
  play(folder, `${Choose}${Login}\nexpect KeldSeaLoginin/root/GameBtn 传奇的伊始\nquit\n`, ...Later);

test('after five days a game can begin anew', async () => {
  const folder = player('restart', captain);
  await play(
    folder,
    `${Choose}${Login}${Continue}${Settings}
shot account-1-early
expect Profile/root/Popup/MiddleArea/Setting/Account/Reset 天后可选
quit
`,
  );
  await play(
    folder,
    `${Choose}${Login}${Continue}${Settings}
shot account-2-open
tap Profile/root/Popup/MiddleArea/Setting/Account/Reset
run 2
shot account-3-restart
run 4
tap LogOffPanel/root/Board/RightBtn
run 1
shot account-4
expect KeldHintPanel/root/Notice 服务器验证成功
${Confirm}
expect KeldHintPanel/root/Notice 进度再起成功
${Confirm}
`,
    ...Later,
  );
  await beginsAnew(folder);
});

test('after five days an account can be deleted', async () => {
  const folder = player('deletion', captain);
  await play(
    folder,
    `${Choose}${Login}${Continue}${Settings}
tap Profile/root/Popup/MiddleArea/Setting/Account/Logout
run 6
shot account-5-delete
tap LogOffPanel/root/Board/RightBtn
run 6
shot account-6-delete
tap LogOffPanel/root/Board/RightBtn
expect KeldHintPanel/root/Notice 注销成功
${Confirm}
`,
    ...Later,
  );
  await beginsAnew(folder);
});

test('who logs out finds his game again', async () => {
  const folder = player('logout', captain);
  await play(
    folder,
    `${Choose}${Login}${Continue}${Settings}
tap Profile/root/Popup/MiddleArea/Setting/Account/Exit
expect KeldHintChoicePanel/root/Notice 是否退出当前账号
tap KeldHintChoicePanel/root/RightBtn
run 2
`,
  );
  await play(folder, `${Choose}${Login}${Continue}quit\n`);
});
