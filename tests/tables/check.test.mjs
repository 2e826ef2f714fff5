import assert from 'node:assert/strict';
import fs from 'node:fs';
import os from 'node:os';
import path from 'node:path';
import { after, test } from 'node:test';
import { fileURLToPath } from 'node:url';
import { load } from 'js-yaml';
import { checkGenerated, checkTables, readDictionary } from '../../tools/tables/check.mjs';

const here = fs.mkdtempSync(path.join(os.tmpdir(), 'tables-'));
after(() => fs.rmSync(here, { recursive: true }));

const assets = (folder) => fileURLToPath(new URL(`../../assets/${folder}`, import.meta.url));
const dictionary = () => readDictionary(assets('dictionary'));
let count = 0;

/** Writes tables (texts or values) and returns the faults as short lines "row column message". */
function faults(tables, options = {}) {
  const folder = path.join(here, String(count++));
  for (const [name, table] of Object.entries(tables)) {
    const file = path.join(folder, 'KeldData', `${name}.json`);
    fs.mkdirSync(path.dirname(file), { recursive: true });
    fs.writeFileSync(file, typeof table === 'string' ? table : JSON.stringify(table));
  }
  const { problems } = checkTables({
    dictionary: options.dictionary ?? dictionary(),
    folder,
    partial: true,
    ...options,
  });
  return problems.map((p) => [p.place, p.row, p.column, p.message].filter(Boolean).join(' '));
}

const has = (list, ...parts) =>
  assert.ok(
    list.some((line) => parts.every((part) => line.includes(part))),
    `no fault with ${parts.join(' + ')} among:\n${list.join('\n')}`,
  );

test('a file that does not parse is reported with line and column', () => {
  assert.match(faults({ KXskin: '{\n  "skin_1": { "part": ["a" "b"] }\n}' })[0], /^2:28 expected \]/);
  assert.match(faults({ KXskin: '{ "skin_1": ' })[0], /^1:13 expected a value but the file ends/);
  assert.match(faults({ KXskin: '{} x' })[0], /something stands behind/);
});

test('a dictionary that does not parse is named', () => {
  fs.mkdirSync(path.join(here, 'dictionary'));
  fs.writeFileSync(path.join(here, 'dictionary/kxship.json'), '{ "columns": { }');
  assert.throws(() => readDictionary(path.join(here, 'dictionary')), /kxship\.json: /);
});

test('members that stand twice are found in rows and columns', () => {
  const list = faults({
    kxlevelup:
      '{ "1": { "gold": "1", "gold": "2", "book": "1", "water": "0" }, "1": { "gold": "1", ' +
      '"book": "1", "water": "0" } }',
  });
  assert.deepEqual(list.slice(0, 2), ['1 gold stands twice', '1 stands twice']);
});

test('every sort of wrong cell is named with row and column', () => {
  const small = new Map([
    ['KeldData/things', {
      columns: {
        size: { kind: 'int', min: 1, max: 9 },
        plain: { kind: 'int', plain: true },
        rank: { kind: 'one of', values: { A: '', B: '' } },
        other: { kind: 'id', of: 'KeldData/others', none: '0' },
        price: {
          kind: 'list',
          separators: ';,',
          items: [
            { kind: 'id', of: 'KeldData/others' },
            { kind: 'int', min: 1 },
          ],
          none: '0',
        },
        spawn: {
          kind: 'list',
          separators: ';',
          items: [
            { kind: 'int' },
            { kind: 'list', separators: ',', item: { kind: 'id', of: 'KeldData/others' } },
          ],
        },
        lines: { kind: 'texts', least: 1, markup: true },
        names: { kind: 'texts', parallel: 'lines' },
        info: { kind: 'text' },
      },
      placeholders: { t1: { info: ['{0}', '{2}?'] } },
    }],
    ['KeldData/others', { columns: { name: { kind: 'text' } } }],
  ]);
  const good = {
    size: '3',
    plain: 4,
    rank: 'A',
    other: 'o1',
    price: 'o1,5;o2,1',
    spawn: '3;o1,o2',
    lines: ['你好@<R 水手>'],
    names: ['甲'],
    info: '还有{0}天',
  };
  const others = { o1: { name: '一' }, o2: { name: '二' } };
  const check = (change) => faults({ things: { t1: { ...good, ...change } }, others }, { dictionary: small });
  assert.deepEqual(check({}), []);
  for (const [change, message] of [
    [{ size: '10' }, '10 is above 9'],
    [{ size: '3.5' }, 'no whole number'],
    [{ size: 3 }, 'written as a text'],
    [{ plain: '4' }, 'without quotes'],
    [{ rank: 'C' }, 'none of A, B'],
    [{ other: 'o9' }, 'has no row "o9"'],
    [{ price: 'o1,5;o2' }, 'has 1 values, 2 are needed'],
    [{ price: 'o1,0' }, '0 is below 1'],
    [{ spawn: '3;o1,o7' }, 'has no row "o7"'],
    [{ lines: [], names: [] }, 'at least 1'],
    [{ lines: ['<R 水手'] }, 'markup that does not read'],
    [{ lines: ['还有{0}天'] }, 'nothing fills in'],
    [{ names: ['甲', '乙'] }, '"lines" has 1'],
    [{ info: '{0}天{1}' }, 'holds {1}'],
    [{ info: '{2}天' }, 'lacks {0}'],
    [{ info: '{0}@二' }, 'markup where none is read'],
    [{ info: ' ' }, 'is empty'],
    [{ more: '1' }, 'no such column'],
    [{ rank: undefined }, 'the column is missing'],
  ]) {
    const list = check(change);
    assert.equal(list.length, 1, `${JSON.stringify(change)}: ${list.join(' | ')}`);
    has(list, `t1 ${Object.keys(change)[0]}`, message);
  }
});

test('missing files are faults unless tables are being written', () => {
  const whole = faults({ KXskin: {} }, { partial: false });
  assert.ok(whole.filter((line) => line === 'the file is missing').length > 100);
  assert.deepEqual(faults({ KXskin: {} }), []);
  has(faults({ KXskni: {} }), 'describes no such table');
});

test('facts across rows and tables are checked', () => {
  const ships = Object.fromEntries([1, 2, 3, 4, 5, 6, 7, 8].map((n) => [`ship${n}`, '0']));
  const fleet = {
    name: '甲',
    captain: '1',
    captainname: '乙',
    capskill: '0',
    ...ships,
    atkmes: '1',
    winmes: '1',
  };
  const fleets = faults({
    kxpfleet: {
      2701: { ...fleet, ship1: 'n1,1' },
      2702: { ...fleet, ship1: 'n1' },
      2703: { ...fleet, ship1: 'n1,1', ship2: 'n1,1' },
    },
  });
  assert.deepEqual(
    fleets.map((line) => line.slice(0, 4)),
    ['2702', '2703'],
  );

  const levels = { 1: { hp: '10', atk: '5' }, 2: { hp: '10', atk: '6' }, 4: { hp: '12', atk: '7' } };
  const land = faults({ landdiff: levels });
  has(land, '2 hp', 'is not above');
  has(land, '3 the row is missing');

  const step = (prestep, nextstep, type) => ({ prestep, nextstep, type });
  has(faults({ kxftue: { Step001: step('0', 'Step004', '1') } }), 'Step001 nextstep', 'must be Step002');

  const gain = (lvrat) => ({
    class: '1',
    effect: 'es',
    ptype: 'p',
    lvrat,
    ...Object.fromEntries([1, 2, 3, 4, 5, 6].map((n) => [`b${n}rat`, `0.0${n}`])),
  });
  const abilities = faults({ kxability: { fine: gain('0.003'), hidden: gain('0.0014') } }).filter((line) =>
    line.includes('0.001'),
  );
  assert.equal(abilities.length, 1);
  has(abilities, 'hidden lvrat');
});

test('rows that a closed table does not know are faults', () => {
  has(faults({ normalpool: { C: { rate: '1', count: '1' } } }), 'C', 'no such row');
  has(faults({ goldpool: { B: { rate: '1', count: '1' } } }), 'SS the row is missing');
});

test('the tables of the second mode are complete and clean', () => {
  const folder = assets('tables');
  const { problems, seen } = checkTables({ dictionary: dictionary(), folder, only: ['KeldData'] });
  assert.ok(seen.length >= 120);
  assert.deepEqual(
    problems.map((p) => `${p.file}:${p.line ?? ''} ${p.row ?? ''} ${p.column ?? ''} ${p.message}`),
    [],
  );
});

test(
  'a skill that nobody has any more is found, and so is a change by hand in a table that a generator ' +
    'writes',
  () => {
    const folder = path.join(here, 'second-mode');
    fs.cpSync(assets('tables/KeldData'), path.join(folder, 'KeldData'), { recursive: true });
    const change = (table, from, to) => {
      const file = path.join(folder, 'KeldData', `${table}.json`);
      fs.writeFileSync(file, fs.readFileSync(file, 'utf8').replaceAll(from, to));
    };
    const what = { dictionary: dictionary(), folder, only: ['kxskill', 'kxship', 'kxlevel'] };
    const all = () =>
      [...checkTables(what).problems, ...checkGenerated(what)].map((p) => `${p.file}:${p.line} ${p.message}`);
    assert.deepEqual(all(), []);

    change('kxsailor', '"seaskill":"3901"', '"seaskill":"3905"');
    change('kxship', '"speed":"18"', '"speed":"19"');
    change('kxskill', '挨2.4倍火炮', '挨2.5倍火炮');
    what.dictionary.get('KeldData/kxskill').rows['3803'] = 'shock cannon, level 3: 2.5 x attack';
    const [told, explained, skill, ship, ...others] = all();
    assert.match(told, /^KeldData\/kxskill.json:4 does not tell the strength 2.4/);
    assert.match(explained, /^KeldData\/kxskill.json:4 the dictionary does not tell the strength 2.4/);
    assert.match(skill, /^KeldData\/kxskill.json:98 no captain/);
    assert.match(ship, /^KeldData\/kxship.json:2 differs .* `node tools\/tables\/gen-ships.mjs`$/);
    assert.deepEqual(others, []);
  },
);

test('the tables of the first mode are clean, and a changed cell breaks the fact that rests on it', () => {
  const real = assets('tables');
  const check = (folder, only) =>
    checkTables({ dictionary: dictionary(), folder, only }).problems.map(
      (p) => `${p.row} ${p.column} ${p.message}`,
    );
  assert.deepEqual(check(real, ['Data']), []);

  const folder = path.join(here, 'first-mode');
  fs.cpSync(path.join(real, 'Data'), path.join(folder, 'Data'), { recursive: true });
  const cases = [
    // changed table, row, column, value; checked table, its fault
    ['map', '30055', 'popneed', '500000', 'story', '20407 type a reputation of'],
    ['card', '4501', 'cost', '9', 'story', '20005 gift the first cards'],
    ['sidestory', '21042', 'delay', '1', 'sidestory', '21042 cardmission'],
    ['cannoneffec', 'e1012', 'effect', 'Cannon', 'cannoneffec', 'e1012 effect'],
    ['port', '32107', 'sgoods', '5001', 'goods', '5007 undefined no port sells it'],
    ['map', '30043', 'goodsper3', '3,1', 'goods', '5007 undefined no port pays'],
    ['port', '32101', 'office', '0', 'rewardstory', '24002 undefined is the "office"'],
    ['rewardstory', '24003', 'requirement', '1,32104', 'rewardstory', '24003 requirement the story waits'],
    ['Ship/kitchen', '3', 'frat', '0.13', 'Ship/kitchen', "2 upmessage the next level's frat is 13%"],
    ['Ship/sailorroom', '3', 'minsa', '22', 'Ship/sailorroom', "2 upmessage the next level's minsa is 22"],
  ];
  for (const [table, row, column, value, checked, fault] of cases) {
    const file = path.join(folder, 'Data', `${table}.json`);
    const whole = fs.readFileSync(file, 'utf8');
    const rows = JSON.parse(whole);
    rows[row][column] = value;
    fs.writeFileSync(file, JSON.stringify(rows));
    has(check(folder, [`Data/${checked}`]), fault);
    fs.writeFileSync(file, whole);
  }
});

test('the picture of the world calls every sea by its name', () => {
  const read = (file) => fs.readFileSync(new URL(`../../assets/${file}`, import.meta.url), 'utf8');
  const names = Object.entries(JSON.parse(read('tables/KeldData/KXmap.json'))).map(([id, { name }]) => [
    id, name,
  ]);
  const place = '/World/WorldMap/WorldMapBG/SeaNames/';
  const lettered = Object.entries(load(read('Prefab/KeldSeaMod/UI/Map/KeldWorldMap.yaml')))
    .filter(([key]) => key.startsWith(place))
    .map(([key, { text }]) => [key.slice(place.length), text]);
  assert.deepEqual(lettered, names);
});

test('a template or a place that nobody has made is named', () => {
  const kxbuilding = { kxb_001: { name: '总督府', lock: '1', lvup: '1', res: 'kxb_001' } };
  has(faults({ kxbuilding }, { templates: new Set() }), 'kxb_001 res there is no template Prefab/');

  const kxport = { 7013: { isport: '0' }, 7014: { isport: '1' } };
  const story = (type) => faults({ kxport, sidestory: { 3111: { type, stype: '1', leadstory: '0' } } });
  has(story('1,7014,T9,t_keeper'), '3111 type', '"T9" is none of T1, T2, T3');
  has(story('1,7013,T1,t_keeper'), '3111 type 7013 is a village');
});

test('two tasks that wait for one arrival are named, unless one ends at the wharf', () => {
  const story = (main, side, other) =>
    faults({
      maintask: { 20015: { type: main } },
      sidestory: { 3233: { type: side }, 3243: { type: other } },
    }).filter((line) => line.includes('waits for an arrival'));
  has(story('2,7038,1', '2,7038', '2,7050'), '3233 type 20015 waits for an arrival at 7038');
  has(story('2,7020,1', '2,7038', '2,7038'), '3243 type 3233 waits');
  assert.deepEqual(story('2,7038,1', '5,7038,kxb_006', '2,7050'), []);
});
