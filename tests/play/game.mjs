// Runs of the real game by script, one after the other with the same player, for what a single script cannot
// do. KEEP=DIR keeps the players' folders there, with pictures and what the game has said.
import assert from 'node:assert/strict';
import { spawn } from 'node:child_process';
import fs from 'node:fs';
import os from 'node:os';
import path from 'node:path';
import { after } from 'node:test';

export const Build = ['build-checked', 'build'].find((folder) => fs.existsSync(`${folder}/keldsea`));
assert(Build, 'There is no game yet: tools/build checked keldsea');
const here = process.env.KEEP ?? fs.mkdtempSync(path.join(os.tmpdir(), 'journeys-'));
if (!process.env.KEEP) after(() => fs.rmSync(here, { recursive: true }));

// What the player has settled before: the agreements, his identity and his age.
export const Settings = {
  whole: { AgreementReadKey: 1, 'local-ann_Age': 30 },
  text: { LocalUser: JSON.stringify({ openid: 'local-ann', nickname: '安' }) },
};

/** A player's data folder: new, or a copy of another one. */
export function player(name, like) {
  const folder = path.join(here, name);
  if (like) fs.cpSync(like, folder, { recursive: true });
  else fs.mkdirSync(folder, { recursive: true });
  if (!like) fs.writeFileSync(path.join(folder, 'settings.json'), JSON.stringify(Settings));
  return folder;
}

export function run(program, words, env = {}) {
  const started = spawn(`${Build}/${program}`, words, { env: { ...process.env, ...env } });
  let said = '';
  for (const stream of [started.stdout, started.stderr]) {
    stream.setEncoding('utf8').on('data', (text) => (said += text));
  }
  return new Promise((done) => started.on('close', (code) => done({ code, said })));
}

/** Plays a script and answers what the game has said. */
export async function play(folder, script, ...options) {
  const file = path.join(folder, 'script.play');
  fs.writeFileSync(file, script);
  const words = [
    '--headless', '--fast', '--seed', '1', '--script', file, '--shots', folder, '--user', folder,
    '--tutorial-done',
  ];
  const { code, said } = await run('keldsea', [...words, ...options]);
  fs.writeFileSync(path.join(folder, 'said.txt'), said);
  const why = said.search(/[^ ]*script\.play:\d+: /m);
  assert.equal(code, 0, why < 0 ? said.slice(-3000) : said.slice(why, why + 3000));
  return said;
}

export const Choose = `
tap LoginPanel/ClickLoginBtn
tap ChoiceStory/root/GameStartBtn
`;
export const Login = `
tap NoticeBorad/root/Popup/Button_Read
tap AndroidLoginChannel/root/TapTapLoginBtn
`;
// From the menu of a new player to his home port.
export const ToHomePort = `
expect KeldSeaLoginin/root/GameBtn 传奇的伊始
tap KeldSeaLoginin/root/GameBtn
wait SailMainUI 40
# Harbours take nobody in during the first second.
run 2
sail 7015 60
wait PortUI/Other 15
`;
export const Continue = `
expect KeldSeaLoginin/root/GameBtn 继续冒险
tap KeldSeaLoginin/root/GameBtn
wait PortUI/Other 15
`;
