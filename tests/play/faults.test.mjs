// Whatever becomes of the server, the player finds a way on, and nothing that was saved is lost.
import assert from 'node:assert/strict';
import { spawn } from 'node:child_process';
import fs from 'node:fs';
import os from 'node:os';
import path from 'node:path';
import { after, test } from 'node:test';
import { Between, Build } from './between.mjs';

const here = fs.mkdtempSync(path.join(os.tmpdir(), 'faults-'));
after(() => fs.rmSync(here, { recursive: true }));

function play(folder, script, ...options) {
  const file = path.join(folder, 'script.play');
  fs.writeFileSync(file, script);
  const words = ['--headless', '--fast', '--seed', '1', '--script', file, '--shots', folder, '--user', folder, ...options];
  const game = spawn(`${Build}/keldsea`, words);
  let said = '';
  for (const stream of [game.stdout, game.stderr]) stream.on('data', (text) => (said += text));
  return new Promise((done) => game.on('exit', (code) => done({ code, said })));
}

/** Plays a script against a server with these faults. */
async function journey(name, faults, script) {
  const folder = path.join(here, name);
  fs.mkdirSync(folder);
  const between = await new Between(folder, faults).open();
  try {
    const { code, said } = await play(folder, script);
    if (code) fs.writeFileSync("/tmp/n/said.txt", said);
    assert.equal(code, 0, said.slice(-3000));
    return between.heard;
  } finally {
    between.close();
  }
}

const Confirm = 'tap KeldSystemHintPanel/root/ConfirmBtn\n';
const Choose = `
wait LoginPanel/ClickLoginBtn 20
tap LoginPanel/ClickLoginBtn
tap ChoiceStory/root/GameStartBtn
`;
const Login = `
tap NoticeBorad/root/Popup/Button_Read
tap AndroidLoginChannel/root/TapTapLoginBtn
`;

test('an entrance that cannot be reached or understood leads back to the login', async () => {
  const faults = ['refused', 'text', 'gone', 'half'];
  const again = `${Choose}expect KeldHintPanel/root/Notice 网络连接失败,请重试！\ntap KeldHintPanel/root/ConfirmBtn\n`;
  await journey('entrance', { Enter: [...faults] }, again.repeat(faults.length) + Choose + 'wait NoticeBorad/root/Popup/Button_Read\nquit\n');
});

test('a login that fails leads back to the login, and then succeeds', async () => {
  const faults = ['half', 'killed', 'text', 'lost'];
  const again = `${Choose}${Login}expect KeldHintPanel/root/Notice 网络连接失败！\ntap KeldHintPanel/root/ConfirmBtn\n`;
  const heard = await journey('login', { 'login/': [...faults] }, again.repeat(faults.length) + Choose + Login + 'expect KeldSeaLoginin/root/GameBtn 传奇的伊始\nquit\n');
  assert.equal(heard.filter((place) => place === 'login/').length, faults.length + 1);
});
