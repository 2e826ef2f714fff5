// Whatever becomes of the server, the player finds a way on, and nothing that was saved is lost.
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { playBetween as journey } from './between.mjs';
import { Choose, Continue, Login, player, run, ToHomePort } from './game.mjs';

test('an entrance that cannot be reached or understood leads back to the login', async () => {
  const faults = ['refused', 'text', 'gone', 'half'];
  const again =
    `${Choose}expect KeldHintPanel/root/Notice 网络连接失败,请重试！\n` +
    'tap KeldHintPanel/root/ConfirmBtn\n';
  await journey(
    player('entrance'),
    { Enter: [...faults] },
    again.repeat(faults.length) + Choose + 'wait NoticeBorad/root/Popup/Button_Read\n',
  );
});

test('a login that fails leads back to the login, and then succeeds', async () => {
  const faults = ['half', 'killed', 'text', 'lost'];
  const again =
    `${Choose}${Login}expect KeldHintPanel/root/Notice 网络连接失败！\n` +
    'tap KeldHintPanel/root/ConfirmBtn\n';
  const { heard } = await journey(
    player('login'),
    { 'login/': [...faults] },
    again.repeat(faults.length) + Choose + Login + 'expect KeldSeaLoginin/root/GameBtn 传奇的伊始\n',
  );
  assert.equal(heard.filter((place) => place === 'login/').length, faults.length + 1);
});

test('saves that fail are reported, and the game goes on from the last good one', async () => {
  const folder = player('save');
  const Keeper =
    'tap SaveNpc/SaveNpc/Pot/Canvas/Button\ntap NpcChat/background_btn\ntap NpcChat/background_btn\n';
  const Save = 'tap "保存"\n';
  const Confirm = 'tap KeldHintPanel/root/ConfirmBtn\n';
  const failed =
    `${Save}expect KeldHintPanel/root/Notice 网络连接失败！\n` +
    `${Confirm}expect KeldHintPanel/root/Notice 上传存档失败\n${Confirm}`;
  const faults = ['half', 'killed', 'text', 'refused'];
  await journey(
    folder,
    { 'login/save': ['none', ...faults] },
    Choose + Login + ToHomePort + Keeper + failed.repeat(faults.length),
  );

  const full = `${Save}expect KeldHintPanel/root/Notice 上传存档失败\n${Confirm}`;
  await journey(folder, {}, Choose + Login + Continue + Keeper + full + full, 120);
  await journey(folder, {}, Choose + Login + Continue + Keeper + Save + 'run 1\ngone KeldHintPanel\n');
  await journey(folder, {}, Choose + Login + Continue);
});

test('a reward or an exchange whose answer is lost is there at the next start, once', async () => {
  const folder = player('reward');
  const Confirm = 'tap KeldHintPanel/root/ConfirmBtn\n';
  const lost = `expect KeldHintPanel/root/Notice 网络连接失败！\n${Confirm}`; // the game ends
  const command = (...words) => run('keldsea-server', ['--data', `${folder}/server`, ...words]);
  await journey(folder, {}, `${Choose}${Login}${ToHomePort}run 1\n`);

  await command('mail', 'local-ann', '奶奶的包裹', '咸菜记得翻缸。', '{"1014": 40}');
  const Read = 'tap PlayerHeadInfo/Bottom/MailBtn\ntap "奶奶的包裹"\ntap MailDetailPanel/root/ReadBtn\n';
  await journey(folder, { 'info/mailread': ['lost'] }, `${Choose}${Login}${Continue}${Read}${lost}`);
  await journey(
    folder,
    {},
    `${Choose}${Login}${Continue}${Read}expect KeldHintPanel/root/Notice 上传存档成功\n${Confirm}`,
  );

  await command('gold', 'local-ann', '250');
  const Carrots = 'tap PlayerHeadInfo/PageChangeBtn\nrun 1\ntap PlayerHeadInfo/PageChangeBtn\nrun 1\n';
  const AddCarrots = 'tap PlayerHeadInfo/Pages/Research/Carrot/AddBtn\n';
  const Exchange = `${Carrots}${AddCarrots}tap ExchangeCarrot/root/RightBtn\n`;
  await journey(folder, { 'coin/exchange': ['lost'] }, `${Choose}${Login}${Continue}${Exchange}${lost}`);
  await journey(
    folder,
    {},
    `${Choose}${Login}${Continue}${Carrots}expect PlayerHeadInfo/Pages/Research/Carrot/text 290\n`,
  );
});

test('a paid draw that is not saved, or whose answer is lost, says so and ends the game', async () => {
  const folder = player('draw');
  const Confirm = 'tap KeldHintPanel/root/ConfirmBtn\n';
  const letter = 'mail local-ann 奶奶的包裹 请一桌。 {"1014":1200}';
  await journey(folder, {}, `${Choose}${Login}${ToHomePort}run 1\n`);
  await run('keldsea-server', ['--data', `${folder}/server`, ...letter.split(' ')]);
  const Read = 'tap PlayerHeadInfo/Bottom/MailBtn\ntap "奶奶的包裹"\ntap MailDetailPanel/root/ReadBtn\n';
  await journey(folder, {}, `${Choose}${Login}${Continue}${Read}${Confirm}`);

  const Draw = 'has 1014 1200\ntap SailBotInfo/Recruit\ntap PickDrawPanel/root/TenBtn\n';
  const told = `expect KeldHintPanel/root/Notice 招募可能没存上\n${Confirm}run 1\nshot on\n`;
  for (const [fault, before] of [
    ['denied', ''],
    ['lost', `expect KeldHintPanel/root/Notice 网络连接失败！\n${Confirm}`],
  ]) {
    const draw = journey(folder, { 'login/save': [fault] }, Choose + Login + Continue + Draw + before + told);
    await assert.rejects(draw, /shot on: the game has ended before/);
  }
  await journey(folder, {}, `${Choose}${Login}${Continue}has 1014 0\n`);
});
