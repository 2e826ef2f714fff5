// The first mode's slots against a server that fails or hands out damaged saves, and both modes in one run.
import assert from 'node:assert/strict';
import fs from 'node:fs';
import { test } from 'node:test';
import { altered, playBetween } from './between.mjs';
import { Choose, Continue, Login, player, ToHomePort } from './game.mjs';

const FirstMenu = fs.readFileSync('tests/play/steps/choose-first-mode.play', 'utf8');
const SetSail = fs.readFileSync('tests/play/steps/first-set-sail.play', 'utf8');
const SaveHouse = 'enter Save\n';
const Yes = 'tap PromptPanel02/DetermineButton\n';
const told = (text) => `expect PromptPanel01/Info ${text}\ntap PromptPanel01/DetermineButton\n`;
const Saved = told('存档已成功上传至服务器！');
const NotSaved = told('存档保存失败，请保持网络连接通畅，并稍后重试。');
const NotLoaded = told('存档读取失败，请保持网络连接通畅，并稍后重试。');
const NoNetwork = 'expect KeldHintPanel/root/Notice 网络连接失败！\ntap KeldHintPanel/root/ConfirmBtn\n';
const save = (slot) => `tap Archive${slot}/Button\ntap SaveAndLoad/SaveGameButton\n`;
const load = (slot, group) => `tap Archive${slot}/Button\ntap ${group}/LoadGameButton\n${Yes}`;
const Resume = `${FirstMenu}tap LoginPanel/LoadSaveBtn\n${load(0, 'OnlySave')}wait PortScaleBtn\n`;
const Home = `tap HeadUI/root/information\ntap SettingBtn\ntap BackHomeBtn\n${Yes}`;
// The records of a save may be told apart by its gold.
const Rich = altered('save', (record) => (record.world.fleetdata.gold = 777));

let captain; // has played both modes: a save in his home port, and one in the first slot
test('one run plays the first mode and then the second', async () => {
  captain = player('both');
  const { urls } = await playBetween(
    captain,
    {},
    `${FirstMenu}tap LoginPanel/GameStartBtn
wait background_btn 60
listen 60
${'tap GotSeaMan/Button\n'.repeat(3)}${SaveHouse}${save(0)}${Saved}tap QuitBtn
${Home}${Choose}${Login}${ToHomePort}run 1
`,
  );
  assert.deepEqual(
    urls.filter((url) => url.endsWith('/save')),
    ['/sea/login/save', '/keld/login/save'],
  );
});

test('each mode goes on from its own save after the other has saved', async () => {
  await playBetween(
    player('own', captain),
    {},
    `${Choose}${Login}${Continue}note 6601
note task
restart
${Resume}has first:6093 12000
${SaveHouse}${save(1)}${Saved}note first:world
tap QuitBtn
${Home}${Choose}${Login}${Continue}gained 6601 0
gained task 0
tap SaveNpc/SaveNpc/Pot/Canvas/Button
listen
tap "保存"
run 1
restart
${FirstMenu}tap LoginPanel/LoadSaveBtn
${load(1, 'OnlySave')}wait PortScaleBtn
gained first:world 0
`,
  );
});

test('a damaged account is told of as a damaged folder, and the other mode goes on', async () => {
  const refused = 'expect KeldHintPanel/root/Notice 数据文件夹无法使用\ntap KeldHintPanel/root/ConfirmBtn\n';
  for (const [summary, script] of [
    ['{"time":', Choose + Login + refused + Resume],
    ['{"0":{', FirstMenu + refused + Choose + Login + Continue],
  ]) {
    const folder = player(`account${summary.length}`, captain);
    const file = `${folder}/server/server.db`;
    const damaged = fs.readFileSync(file, 'latin1').replaceAll(summary, summary.replace('{', '['));
    fs.writeFileSync(file, damaged, 'latin1');
    await playBetween(folder, {}, script);
  }
});

test('a damaged save of the second mode does not keep anybody from the first', async () => {
  const faults = {
    'login/load': [altered('save', (record) => Object.keys(record).forEach((key) => delete record[key]))],
  };
  const { urls } = await playBetween(
    player('over', captain),
    faults,
    `${Choose}${Login}tap KeldSeaLoginin/root/GameBtn
tap KeldHintPanel/root/ConfirmBtn
${Resume}run 25
gone KeldHintPanel
has first:6093 12000
`,
  );
  assert.deepEqual(
    urls.filter((url) => url.startsWith('/sea/')),
    ['/sea/login/', '/sea/login/load'],
  );
});

test('a damaged or unknown slot is refused, and list and running game stay', async () => {
  const damages = [
    'denied',
    altered('save', (record) => delete record.world),
    altered('save', (record) => (record.world.cseaid = '39999')),
    altered('save', ({ world }) =>
      Object.assign(world.fleetdata, { gold: 1, tech: '{"4413":true}', ships: [] }),
    ),
  ];
  const stays = 'wait ArchivePanel_2/root\ngone LoadGamePanel\ngained first:world 0\n';
  const attempt = load(0, 'SaveAndLoad');
  await playBetween(
    player('damaged', captain),
    { 'login/load': ['denied', 'none', ...damages, 'half', Rich] },
    `${FirstMenu}tap LoginPanel/LoadSaveBtn
${load(0, 'OnlySave')}${NotLoaded}${load(0, 'OnlySave')}wait PortScaleBtn
${SaveHouse}note first:world
${(attempt + NotLoaded + stays).repeat(damages.length)}${attempt}${NoNetwork}${stays}${attempt}gone ArchivePanel_2
wait PortScaleBtn
has first:6093 777
expect HeadUI/root/money_text 777
`,
  );
});

test('a list with damaged entries still opens its good slots', async () => {
  const spoil = altered('minisave', (slots) => {
    slots[2] = { idx: 9, data: { ...slots[1].data, port: '39999', date: 'x' } };
    slots[1].idx = 'x';
    slots[3] = 'x';
  });
  await playBetween(
    player('entries', captain),
    { 'login/': [spoil] },
    `${FirstMenu}tap LoginPanel/LoadSaveBtn
${load(1, 'OnlySave')}${NotLoaded}${load(0, 'OnlySave')}wait PortScaleBtn
has first:6093 12000
`,
  );
});

test('a save that names no scene goes on at sea', async () => {
  const faults = { 'login/load': [altered('save', (record) => (record.world.scene = {}))] };
  await playBetween(player('nowhere', captain), faults, Resume.replace('PortScaleBtn', 'ObservationBtn'));
});

test('a failed save says so and keeps the old slot', async () => {
  const folder = player('failed', captain);
  const over = `${save(0)}expect PromptPanel02/Info 原有的存档将被覆盖\n${Yes}`;
  await playBetween(
    folder,
    { 'login/load': [Rich], 'login/save': ['denied', 'refused', 'gone', 'denied'] },
    `${Resume}${SaveHouse}${over}${NotSaved}${(over + NoNetwork).repeat(2)}${save(1)}${NotSaved}gone ` +
      'Archive1/Save\n',
  );
  // A full disk.
  await playBetween(folder, { 'login/load': [Rich] }, `${Resume}${SaveHouse}${over}${NotSaved}`, 33);
  await playBetween(folder, {}, `${Resume}has first:6093 12000\n`);
});

test('an automatic save that fails is told, whatever is said in the port', async () => {
  const inPort = 'wait PortUI/Other 15\n';
  const Failed =
    'expect KeldHintPanel/root/Notice 上传存档失败\ntap KeldHintPanel/root/ConfirmBtn\n' + inPort;
  const arrive = Choose + Login + ToHomePort.replace(inPort, Failed);
  await playBetween(player('unsaved'), { 'login/save': ['denied'] }, arrive);
  await playBetween(
    player('unsaved-first', captain),
    { 'login/save': ['denied'] },
    `${Resume}enter Wharf\ntap SailBtn\nlisten\n${SetSail}sail 32101 90\n` +
      told('自动存档失败，请稍后到存档处再试。'),
  );
});
