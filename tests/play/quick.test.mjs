// Quick starts, and the script player where it has to fail.
import assert from 'node:assert/strict';
import fs from 'node:fs';
import { test } from 'node:test';
import { Choose, Login, play, player, run } from './game.mjs';

const folder = player('quick');
const quick = (options, script) => play(folder, script, ...options.split(' '));

async function fails(options, script, why) {
  fs.writeFileSync(`${folder}/failing.play`, script);
  const words = ['--headless', '--fast', '--script', `${folder}/failing.play`, '--shots', folder];
  const { code, said } = await run('keldsea', [...words, ...options.split(' ')]);
  assert.equal(code, 1, said.slice(-1000));
  assert.match(said, why);
}

test('a storm, foes of the story and a port of nobody are met as the game meets them', async () => {
  for (const enemy of ['st21', '4010', '4105', '7060', '8904']) {
    await quick(`--battle ${enemy}`, 'wait background_btn 30\nlisten\nclean\n');
  }
});

test("a battle against a port's guard begins and ends in a town", () =>
  quick(
    '--battle 8702',
    'wait BattleOpening 30\nfight 300\ntap DetermineBtn\nwait Wharf/body/Canvas/Button\nclean\n',
  ));

test('the pilot docks at the harbour before which a battle has left him', () =>
  quick(
    '--battle 8402 --with 2103',
    'wait BattleOpening 30\nfight 200\ntap DetermineBtn\ngone BattleHeadUI\nsail 32102 30\n',
  ));

test('listening ends before a low answer on a tall screen', () =>
  quick(
    '--port 35003 --size 1080x2400',
    'run 1\ntap VillageHeadHouse/body/Canvas/Button\nlisten\nwait DinnerButton 1\n',
  ));

test('a figure waits for its game, and an unknown one fails its line', async () => {
  await fails(
    '--port 32102',
    'note first:6093\ngained first:6093 0\nnote first:nothing\n',
    /failing\.play:3: .*no figure nothing/,
  );
  await fails('--sea 8005', 'note 6601\ngained nothing 1\n', /failing\.play:2: /);
});

test('nothing is touched through the black border of a wide screen', async () => {
  const down = Array.from({ length: 12 }, (_, i) => `tap 60 ${100 * i + 50}\ntap 900 ${100 * i + 50}\n`).join(
    '',
  );
  assert.doesNotMatch(
    await quick('--port 7015 --size 1536x2048', `wait PortUI/Other\nrun 1\n${down}`),
    /点击了建筑/,
  );
});

test('a game may end with panels open', async () => {
  const said = await quick('--port 7015', 'tap SailorBtn\nwait SailorAllPanel/Return\n');
  assert.doesNotMatch(said, /errors were logged/);
});

test('a game that ends before the last line fails it', () =>
  fails('--sea 30041', 'wait TopLeftOnSeaPanel 15\nclose\nrun 1\nclose\nclean\n', /failing\.play:5: clean/));

test('the same seed touches alike, and a game that ends under the monkey fails', async () => {
  const touches = async (seed) =>
    (await quick('--sea 30041', `monkey 20 ${seed}\n`)).match(/^monkey at .*/gm);
  assert.deepEqual(await touches(1), await touches(1));
  // A child is sent away.
  const child =
    'type Popup/Name/InputField 洛小帆\ntype Popup/ID/InputField 110105202001010015\n' +
    'tap Popup/Button_Login\n';
  await fails(
    '--seed 1',
    `tap Button_Agree\n${Choose}${Login}${child}wait ConfirmBtn\nmonkey 60 1\n`,
    /ended under the monkey/,
  );
});
