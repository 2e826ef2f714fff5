// What happens to the data folder or around it takes nobody's game away.
import assert from 'node:assert/strict';
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import fs from 'node:fs';
import { test } from 'node:test';
import { Choose, Continue, Login, play, player, run, Settings, ToHomePort } from './game.mjs';

const Notice = 'expect KeldHintPanel/root/Notice';

let captain; // saved twice in his home port
test('a proxy of the environment does not stand between the game and its own server', async () => {
  captain = player('captain');
  const Save =
    'tap SaveNpc/SaveNpc/Pot/Canvas/Button\ntap NpcChat/background_btn\ntap NpcChat/background_btn\n' +
    'tap "保存"\nrun 1\n';
  process.env.http_proxy = 'http://127.0.0.1:9';
  for (const exception of ['no_proxy', 'NO_PROXY']) delete process.env[exception];
  await play(captain, `${Choose}${Login}${ToHomePort}${Save}quit\n`);
});

test('damaged settings cost only the settings', async () => {
  const folder = player('settings', captain);
  fs.writeFileSync(`${folder}/settings.json`, '{"whole": {,');
  await play(
    folder,
    `tap AgreementPanel/root/Popup/Button_Agree
${Choose}${Login}type VerifyPanel/root/Popup/Name/InputField 洛小帆
type VerifyPanel/root/Popup/ID/InputField 11010519491231002X
tap VerifyPanel/root/Popup/Button_Login
tap KeldHintPanel/root/ConfirmBtn
${Continue}quit
`,
  );
});

test('a key that cannot serve is named', async () => {
  const folder = player('key', captain);
  const settings = { ...Settings, text: { ...Settings.text, NetEncryptKey: 'short' } };
  fs.writeFileSync(`${folder}/settings.json`, JSON.stringify(settings));
  await play(folder, `${Choose}${Notice} NetEncryptKey\nquit\n`);
});

test('the newest save can be dropped, but never the last', async () => {
  const folder = player('back', captain);
  const back = () => run('keldsea-server', ['--data', `${folder}/server`, 'back', 'local-ann']);
  assert.equal((await back()).code, 0);
  assert.match((await back()).said, /no save before/);
  await play(folder, `${Choose}${Login}${Continue}quit\n`);
});

test('a server that cannot start is not blamed on the network', async () => {
  const folder = player('broken', captain);
  fs.writeFileSync(`${folder}/server/server.db`, 'no database at all');
  await play(
    folder,
    `${Choose}${Notice} 数据文件夹无法使用\nrun 1\nshot folder\ntap KeldHintPanel/root/ConfirmBtn\n` +
      'wait LoginPanel/ClickLoginBtn\nquit\n',
  );
});

test('a second game on one folder says so', async (context) => {
  const folder = player('twice', captain);
  const first = spawn('flock', [folder, 'cat']); // holds the folder as a game does, until its input ends
  context.after(() => first.stdin.end());
  first.stdin.write('held\n');
  await once(first.stdout, 'data');
  await play(folder, `${Choose}${Notice} 游戏已经在运行了\nquit\n`);
});
