// Facts that span several rows, columns or tables, one small function each. The dictionary tells them in
// words under "needs"; what a program can decide of them stands here. A fact gets
//   name, rows (Map of rows), table(name) -> rows or null, description, dictionary,
//   report(row, column, message), art(picture)
// and says nothing about tables that do not exist yet.

import fs from 'node:fs';
import { firstModeFacts } from './facts-first-mode.mjs';
import { cell, groupBy, levels, listed, number, rising, sightsFit, somebodyHasIt, values } from './rows.mjs';

const K = 'KeldData/';
const RANKS = ['C', 'B', 'A', 'S', 'SS'];
const BASES = ['7183', '7155', '7071', '7211'];
const PLACES = [1, 2, 3, 4, 5, 6, 7, 8];

// ---- ships, equipment, sailors ----

function shipsToBuildAtFirst({ rows, report }) {
  for (const type of ['0', '1', '2']) {
    if (
      ![...rows.values()].some(
        (row) => cell(row, 'type') === type && cell(row, 'build') === '0' && cell(row, 'blv') === '1',
      )
    ) {
      report('-', 'build', `no ship of type ${type} can be built at shipyard level 1`);
    }
  }
  for (const [id, type] of [['2101', '0'], ['2102', '1'], ['2204', '2']]) {
    if (rows.has(id) && cell(rows.get(id), 'type') !== type) report(id, 'type', `must be ${type}`);
  }
  for (const id of rows.keys()) {
    if (!/^\d{1,4}$/.test(id)) report(id, undefined, 'a ship id is a whole number below 10000');
  }
}

// What tasks give, e.g. "3,2103" (ship), "1,8072" (sailor).
function gifts(table) {
  const columns = { maintask: 'reward', sidestory: 'gift' };
  if (Object.keys(columns).some((name) => !table(K + name))) return null;
  return Object.entries(columns).flatMap(([name, column]) => values(table(K + name), column));
}

// Of each kind of sea event only the three hardest come back for ever.
function lastingLoot(table) {
  return ['monsterbattle', 'pfleetbattle', 'stormbattle'].flatMap((name) =>
    values(table(K + name), 'drop').slice(-3),
  );
}

function shipsCanBeHad({ rows, table, report }) {
  const texts = gifts(table);
  const lasting = lastingLoot(table);
  const given = (id) =>
    ['2101', '2102', '2204'].includes(id) ||
    texts.some((text) =>
      text.split('/').some((gift) => gift.startsWith('3,') && gift.slice(2).split(';').includes(id)),
    );
  for (const [id, row] of texts ? rows : []) {
    if (cell(row, 'build') === '1' && !lasting.some((text) => text.includes(`SH${id},`))) {
      report(id, 'build', 'its blueprints run out: no sea event that comes back gives them');
    }
    if (cell(row, 'build') === '2' && !given(id)) report(id, 'build', 'no task gives it');
    if (cell(row, 'build') === '2' && cell(row, 'blv') !== '99') {
      report(id, 'blv', 'a yard announces what nobody can build');
    }
  }
}

function everybodyCanJoin({ rows, table, report }) {
  const texts = gifts(table);
  const drawn = new Set(values(table(K + 'SailorPool'), 'id'));
  const ruins = values(table(K + 'vlanddrop'), 'port');
  for (const id of texts && drawn.size ? rows.keys() : []) {
    const joins = texts.some((text) =>
      text.split('/').some((gift) => gift.startsWith('1,') && gift.slice(2).split(';').includes(id)),
    );
    if (!drawn.has(id) && !joins && !['8069', '8070', '8071'].includes(id)) {
      report(id, undefined, 'neither draws nor tasks bring this sailor');
    }
    if (!drawn.has(id) && !ruins.some((text) => text.includes(`SA${id},`))) {
      report(id, undefined, 'nothing brings word of this sailor, who can never be promoted');
    }
  }
}

function shipLevelPrices({ rows, table, report }) {
  const highest = Math.max(0, ...values(table(K + 'kxship'), 'maxlv').map(Number));
  if (highest && !rows.has(String(highest))) {
    report(String(highest), undefined, 'the row is missing: ships rise that far');
  }
  for (const [id, price] of rows) {
    if (!/(^|;)6601,/.test(price)) report(id, undefined, 'has no price in gold (6601)');
  }
}

function equipmentHasEffect({ rows, table, report }) {
  const cannons = table(K + 'kxcannoneffec');
  const armour = table(K + 'kxequipeffec');
  for (const [id, row] of rows) {
    const target = cell(row, 'e_type') === 'ArmSlot' ? armour : cannons;
    if (target && !target.has(id)) {
      report(id, 'e_type', `${target === armour ? 'kxequipeffec' : 'kxcannoneffec'} has no row of this id`);
    }
    const materials = [
      '6601',
      ...['e_costres', 'e_invitaion'].flatMap((c) =>
        listed(cell(row, c), ';').map((pair) => pair.split(',')[0]),
      ),
    ];
    const twice = materials.find((material, i) => materials.indexOf(material) !== i);
    if (twice) report(id, 'e_costres', `material ${twice} stands twice in the price`);
  }
}

function effectHasEquipment({ name, rows, table, report }) {
  const equipment = table(K + 'kxequip');
  if (!equipment) return;
  for (const id of rows.keys()) {
    if (!equipment.has(id)) {
      report(id, undefined, 'kxequip has no row of this id');
    } else if ((cell(equipment.get(id), 'e_type') === 'ArmSlot') !== name.endsWith('kxequipeffec')) {
      report(id, undefined, 'is not the table for this type');
    }
  }
}

function sailorsAreWhole({ rows, table, report }) {
  const firstOfFour = (id, start) => (Number(id.replace(/\D/g, '')) - start) % 4 === 0;
  const soldiers = table(K + 'landsoldier');
  const followers = new Set(values(soldiers, 'next'));
  for (const [id, row] of rows) {
    const rank = RANKS.indexOf(cell(row, 'rare'));
    for (const [column, from] of [['abi1', 1], ['abi2', 2], ['abi3', 3]]) {
      if ((cell(row, column) !== '0') !== rank >= from) {
        report(id, column, `rarity ${cell(row, 'rare')} ${rank >= from ? 'has' : 'has not'} this ability`);
      }
    }
    const abilities = ['abi1', 'abi2', 'abi3'].map((c) => cell(row, c)).filter((a) => a !== '0');
    if (new Set(abilities).size < abilities.length) report(id, 'abi2', 'the same ability twice');
    if (cell(row, 'landtroop') === '0') {
      report(id, 'landtroop', 'every sailor leads soldiers');
    } else if (followers.has(cell(row, 'landtroop'))) {
      report(id, 'landtroop', 'names a higher level than the first');
    }
    if (cell(row, 'seaskill') !== '0' && !firstOfFour(cell(row, 'seaskill'), 3801)) {
      report(id, 'seaskill', 'names a higher level than the first');
    }
    if (cell(row, 'landskill') !== '0' && !firstOfFour(cell(row, 'landskill'), 1)) {
      report(id, 'landskill', 'names a higher level than the first');
    }
  }
  for (const rank of RANKS.slice(1)) {
    if (values(rows, 'rare').filter((r) => r === rank).length < 2) {
      report('-', 'rare', `there are fewer than two sailors of rarity ${rank}`);
    }
  }
}

function starsCanBeReached({ rows, report }) {
  if (rows.has('5') && number(rows.get('5'), 'maxlv') !== 50) {
    report('5', 'maxlv', 'the highest star ends at level 50');
  }
  for (let star = 2; star <= 5; star++) {
    const before = number(rows.get(String(star - 1)), 'maxlv');
    if (number(rows.get(String(star)), 'slv') > before) {
      report(String(star), 'slv', `is above the ${before} levels of the star before`);
    }
  }
}

function paidWithFragments({ name, rows, report }) {
  const fragments = name.endsWith('kxskillup');
  for (const [id, row] of rows) {
    if (cell(row, 'needs').startsWith('2015,') !== fragments) {
      report(
        id,
        'needs',
        fragments ? 'is paid with fragments (2015)' : 'is never paid with fragments (2015)',
      );
    }
  }
}

function abilitiesFitTheirEffect({ rows, description, report }) {
  const effects = description.columns.effect.values;
  const classes = { 1: 'sea', 2: 'land', 3: 'trade' };
  const strongest = { eg: 0.8, tl: 0.99, efr: 0.9, tbp: 0.9, bwr: 0.9 };
  for (const [id, row] of rows) {
    const effect = cell(row, 'effect');
    if (!effects[effect]?.startsWith(classes[cell(row, 'class')])) {
      report(id, 'class', `does not fit the effect ${effect}`);
    }
    const steps = [1, 2, 3, 4, 5, 6].map((level) => number(row, `b${level}rat`));
    const better = effect === 'esr' ? -1 : 1; // days until morale returns: the fewer, the better
    steps.forEach((value, i) => {
      if (i && (value - steps[i - 1]) * better <= 0) {
        report(id, `b${i + 1}rat`, 'is no better than the level before');
      }
    });
    const step = number(row, 'lvrat') * 1000;
    if (cell(row, 'ptype') === 'p' && Math.abs(step - Math.round(step)) > 1e-6) {
      report(id, 'lvrat', 'is no whole 0.001: sheets show one decimal of a percentage');
    }
    const most = steps[5] + 50 * number(row, 'lvrat');
    if (most > (strongest[effect] ?? Infinity)) {
      report(id, 'b6rat', `reaches ${most.toFixed(2)}, at most ${strongest[effect]} is sound`);
    }
  }
}

function fourLevelsEach({ rows, description, report }) {
  const ids = Object.keys(description.rows);
  ids.forEach((id, index) => {
    if (!rows.has(id)) return;
    const next = index % 4 === 3 ? 'null' : ids[index + 1];
    if (cell(rows.get(id), 'next') !== next) report(id, 'next', `must be ${next}`);
  });
}

// As a number or as a percentage.
const tells = (text, strength) =>
  (text.match(/\d+(\.\d+)?%?/g) ?? []).some(
    (told) => Math.abs(parseFloat(told) / (told.endsWith('%') ? 100 : 1) - strength) < 1e-6,
  );

function strengthsAtSeaAreTold({ rows, description, report }) {
  const code = fs.readFileSync(
    new URL('../../src/battle/sea/captainskills/KeldCapSkillMgr.cpp', import.meta.url),
    'utf8',
  );
  for (const [, first, list] of code.matchAll(/\{(\d{4}), \{(.*?)\}/g)) {
    list
      .split(',')
      .map(parseFloat)
      .forEach((strength, level) => {
        const id = String(Number(first) + level);
        if (rows.has(id) && !tells(cell(rows.get(id), 'info'), strength)) {
          report(id, 'info', `does not tell the strength ${strength} of KeldCapSkillMgr.cpp`);
        }
        if (!tells((description.rows[id] ?? '').replace(/level \d/, ''), strength)) {
          report(id, '-', `the dictionary does not tell the strength ${strength} of KeldCapSkillMgr.cpp`);
        }
      });
  }
}

function strengthsAshoreAreTold({ rows, report }) {
  for (const [id, row] of rows) {
    if (!tells(cell(row, 'info'), number(row, 'value'))) {
      report(id, 'info', `does not tell the strength ${cell(row, 'value')}`);
    }
  }
}

function landSkillsStart({ rows, report }) {
  for (const [id, row] of rows) {
    const at = Number(id.slice(2));
    const type = at <= 4 || (at >= 77 && at <= 80) ? '1' : '0';
    if (cell(row, 'type') !== type) report(id, 'type', `must be ${type}`);
  }
}

function poolsHoldEverySort({ rows, table, report }) {
  const sailors = table(K + 'kxsailor');
  for (const [id, row] of rows) {
    const rare = sailors && cell(sailors.get(cell(row, 'id')), 'rare');
    if (rare && rare !== cell(row, 'rare')) report(id, 'rare', `the sailor has rarity ${rare}`);
    if (cell(row, 'rare') !== 'SS' && cell(row, 'class') !== 't1') {
      report(id, 'class', 'is t1 below rarity SS');
    }
  }
  for (const [rare, sort] of [['B', 't1'], ['A', 't1'], ['S', 't1'], ['SS', 't0'], ['SS', 't1']]) {
    if (![...rows.values()].some((row) => cell(row, 'rare') === rare && cell(row, 'class') === sort)) {
      report('-', 'class', `no sailor of rarity ${rare} and class ${sort}`);
    }
  }
}

function someChance({ rows, report }) {
  if (values(rows, 'rate').every((rate) => rate === '0')) report('-', 'rate', 'all weights are 0');
}

const BODY_PART = new RegExp(
  '^([A-Za-z0-9-]+)_' +
    '(head|body|arm_[lr]|Small_arms_[lr]|thigh_[lr]|shank_[lr]|hand_[lr]|leg_[lr])_[A-Za-z0-9-]+$',
);
function figuresAreDrawable({ name, rows, table, report, art }) {
  const files = ['KXsoldier', 'KXskin', 'KXgirl', 'KXshort', 'KXfat'].map((file) => K + file);
  for (const [id, row] of rows) {
    if (!/^[^_]+_/.test(id)) report(id, undefined, 'has no "_" behind the name of its body');
    for (const other of files) {
      if (other > name && table(other)?.has(id)) report(id, undefined, `stands in ${other} too`);
    }
    for (const part of row.get?.('part') ?? []) {
      const [, set, place] = BODY_PART.exec(part) ?? [];
      if (place) art(`Sprite/FleetView/Role/${set}/${place}/${part}`);
      else report(id, 'part', `"${part}" is no <set>_<place>_<variant>`);
    }
  }
}

// ---- fleets and battles at sea ----

function oneFlagship({ rows, report }) {
  for (const [id, row] of rows) {
    const ships = PLACES.map((place) => cell(row, `ship${place}`));
    const flagships = ships.filter((ship) => ship.endsWith(',1'));
    if (flagships.length !== 1) {
      report(id, 'ship1', `has ${flagships.length} flagships, exactly one is needed`);
    }
    if (ships.some((ship) => ship.includes(',') && !ship.endsWith(',1'))) {
      report(id, 'ship1', 'a ship that is no flagship stands without a comma');
    }
  }
}

const banksOccur = (column, name, others) =>
  function everyBankOccurs({ rows, table, report }) {
    const asked = new Set(values(table(K + name), column));
    const here = new Set(values(rows, others ?? 'bank'));
    for (const bank of asked) {
      if (bank !== '0' && !here.has(bank)) {
        report('-', others ?? 'bank', `bank "${bank}" of ${name} does not occur`);
      }
    }
  };

const battlesForBanks = (...sources) =>
  function battleAndBoss({ rows, table, report }) {
    const column = sources[0][2];
    for (const [name, from] of sources) {
      for (const bank of new Set(values(table(K + name), from))) {
        if (bank === '0' || bank === '') continue;
        for (const type of ['battle', 'boss']) {
          if (![...rows.values()].some((row) => cell(row, column) === bank && cell(row, 'type') === type)) {
            report('-', column, `no ${type} for "${bank}" of ${name}`);
          }
        }
      }
    }
  };

function someEnemy({ rows, report }) {
  for (const [id, row] of rows) {
    if (
      [1, 2, 3, 4, 5, 6].every(
        (place) => cell(row, `army${place}`) === '0' && cell(row, `elit${place}`) === '0',
      )
    ) {
      report(id, 'army1', 'has no enemy');
    }
  }
}

function bothKindsOfPirates({ rows, report }) {
  for (const type of ['0', '1']) {
    if (!values(rows, 'type').includes(type)) report('-', 'type', `no fleet of type ${type}`);
  }
}

function strongholdsAreDefended({ rows, table, report }) {
  const seas = table(K + 'KXDiff');
  if (!seas) return;
  for (const [port, row] of table(K + 'kxport') ?? []) {
    if (cell(row, 'faction') !== 'f106') continue;
    const bank = cell(seas.get(cell(row, 'map')), 'f106');
    if (
      ![...rows.values()].some(
        (fleet) => cell(fleet, 'bank') === bank && cell(fleet, 'rank') === cell(row, 'class'),
      )
    ) {
      report('-', 'rank', `bank "${bank}" has no fleet for class ${cell(row, 'class')} (port ${port})`);
    }
  }
}

function strengthUpToLargestLevel({ rows, table, report }) {
  const most = (name, column, more = 0) => [
    name,
    Math.max(-more, ...values(table(K + name), column).map(Number)) + more,
  ];
  const used = [
    most('KXDiff', 'battlelv'),
    most('KXDiff', 'pflv', 2),
    most('facdevdiff', 'diff', 2),
    most('cmdevdiff', 'diff'),
    most('stormbattle', 'diff'),
    most('pfleetbattle', 'diff'),
    most('monsterbattle', 'diff'),
    most('kxsfleet', 'lv'),
    most('kxmonster', 'lv'),
    ['the pirate settlers', 4],
  ];
  for (const [name, level] of used) {
    if (level > 0 && !rows.has(String(level))) {
      report(String(level), undefined, `the row is missing: ${name} needs it`);
    }
  }
  for (const column of ['fprange', 'fpsp']) {
    if (new Set(values(rows, column)).size > 1) report('-', column, 'is the same in all levels');
  }
}

function computerShipsAreManned({ rows, table, report }) {
  const first = table(K + 'kxfleetlv')?.get('1');
  const equipment = table(K + 'kxequip');
  for (const [id, row] of rows) {
    if (first && number(first, 'sn') * number(row, 'sn') < 1) {
      report(id, 'sn', 'gives less than one sailor at level 1');
    }
    for (const gun of listed(cell(row, 'slot'), ',')) {
      if (equipment?.has(gun) && cell(equipment.get(gun), 'e_type') !== 'DeckSlot') {
        report(id, 'slot', `${gun} is no deck gun`);
      }
    }
  }
}

function monsterFigureFits({ rows, report }) {
  for (const [id, row] of rows) {
    if (cell(row, 'mid').split('_')[0] !== cell(row, 'maplogoid')) {
      report(id, 'maplogoid', `does not fit ${cell(row, 'mid')}`);
    }
  }
}

function taskTalksFromTheirTable({ rows, table, report }) {
  for (const [id, row] of rows) {
    const name = cell(row, 'tasktype') === '2' ? 'kxsidechat' : 'kxstorychat';
    const talks = table(K + name);
    for (const column of ['atkmes', 'winmes', 'schat', 'vchat', 'lchat']) {
      const talk = cell(row, column);
      if (talks && talk && talk !== '0' && !talks.has(talk)) {
        report(id, column, `${name} has no row "${talk}"`);
      }
    }
  }
}

function storyEnemyFromItsTable({ rows, table, report }) {
  for (const [id, row] of rows) {
    const name = cell(row, 'enemyType') === '2' ? 'kxmonster' : 'kxsfleet';
    const enemies = table(K + name);
    if (enemies && !enemies.has(cell(row, 'enemyfleet'))) {
      report(id, 'enemyfleet', `${name} has no row "${cell(row, 'enemyfleet')}"`);
    }
    if (
      cell(row, 'playtype') === '2' &&
      (cell(row, 'enemyType') !== '4' || !cell(row, 'playfleet').includes(','))
    ) {
      report(id, 'playfleet', 'a port defence names its port and meets a fleet of kxsfleet');
    }
  }
}

function developmentGoesFarEnough({ rows, table, report }) {
  const highest = Math.max(
    5,
    ...values(table(K + 'kxrank'), 'delv').map(Number),
    ...values(table(K + 'worldevent'), 'fac').flatMap((text) =>
      [...text.matchAll(/DV,(\d+)/g)].map((m) => +m[1]),
    ),
    ...['maintask', 'sidestory']
      .flatMap((name) => values(table(K + name), name === 'maintask' ? 'reward' : 'gift'))
      .flatMap((text) => [...text.matchAll(/(?:^|\/)16,(\d+)/g)].map((m) => +m[1])),
  );
  if (!rows.has(String(highest))) {
    report(String(highest), undefined, 'the row is missing: nations can reach this development');
  }
}

// ---- land ----

const EVENT_KINDS = ['good', 'bad', 'battle', 'choice'];

const plansCanBeFilled = (eventTable) =>
  function planAsksForRealEvents({ rows, table, report }) {
    const events = table(K + eventTable);
    for (const [id, row] of rows) {
      const count = EVENT_KINDS.reduce((sum, kind) => sum + number(row, kind), 0);
      if (count < 1 || count > 9) report(id, 'good', `asks for ${count} events, 1 to 9 are possible`);
      if (!events) continue;
      for (const kind of [...EVENT_KINDS.filter((kind) => number(row, kind) > 0), 'boss']) {
        if (
          ![...events.values()].some(
            (event) =>
              cell(event, 'etype') === kind &&
              ['', '0', cell(row, 'area') || '0'].includes(cell(event, 'area')),
          )
        ) {
          report(id, kind, `${eventTable} has no such event for it`);
        }
      }
    }
  };

function plansForAllPorts({ rows, table, report }) {
  const pairs = new Set(
    [...rows.values()]
      .filter((row) => cell(row, 'utype') === '0')
      .map((row) => `${cell(row, 'area')} ${cell(row, 'class')}`),
  );
  for (const pair of new Set(
    [...(table(K + 'kxport')?.values() ?? [])].map((row) => `${cell(row, 'area')} ${cell(row, 'class')}`),
  )) {
    if (!pairs.has(pair)) report('-', 'class', `no plan for ports of ${pair}`);
  }
}

function eventsHaveTheirPages({ name, rows, table, report }) {
  const pages = {
    good: ['rstitle'],
    bad: ['rstitle'],
    battle: ['endb'],
    boss: ['endb'],
    choice: ['choice1', 'choice2', 'ctext1', 'ctext2'],
  };
  for (const [id, row] of rows) {
    for (const column of pages[cell(row, 'etype')] ?? []) {
      if (!row.has?.(column)) report(id, column, `an event of kind ${cell(row, 'etype')} needs it`);
    }
    if (id === 'Enter' || id === 'null') report(id, undefined, 'is no possible id');
    for (const other of ['mlandevent', 'tlandevent', 'vlandevent']) {
      if (K + other > name && table(K + other)?.has(id)) report(id, undefined, `stands in ${other} too`);
    }
  }
}

function enemyCount({ rows, report }) {
  for (const [id, row] of rows) {
    const teams = cell(row, 'bank') || cell(row, 'level');
    if (!/^[1-6]/.test(teams)) {
      report(id, undefined, `"${teams}" does not begin with a number of land teams, 1 to 6`);
    }
  }
}

function variantsGetHarder({ rows, report }) {
  let last = 0;
  for (const id of levels(rows)) {
    if (!Number.isInteger(id)) return report('-', undefined, 'variant ids are whole numbers');
    const diff = number(rows.get(String(id)), 'diff');
    if (diff < last) report(String(id), 'diff', 'is easier than the variant before');
    last = diff;
  }
}

function landFindsAreTaken({ rows, report }) {
  for (const [id, row] of rows) {
    for (const column of ['gdrop', 'bdrop', 'cdrop']) {
      const texts = row.get?.(column);
      if (!Array.isArray(texts)) continue;
      if (!texts.length) report(id, column, 'is empty');
      if (texts.some((text) => /(^|;)6001,/.test(text))) report(id, column, '6001 is refused on land');
      if (column === 'cdrop' && texts.some((text) => text.split(';').length !== 2)) {
        report(id, column, 'needs exactly two pairs in each text');
      }
      for (const text of texts) {
        if (column === 'cdrop' && text.includes(',-')) {
          report(id, column, `one answer of "${text}" is only a loss`);
        }
        if (column === 'gdrop' && text.split(';').every((pair) => /^(6002|6009),/.test(pair))) {
          report(id, column, `"${text}" brings nothing to full teams in good spirits`);
        }
      }
    }
    const gift = listed(cell(row, 'village'), ';').map((entry) => entry.split(','));
    if (
      gift.filter(
        ([material, , chance]) =>
          ['6601', '6101', '6102', '6103', '6104'].includes(material) && chance !== '10000',
      ).length > 3
    ) {
      report(id, 'village', 'more than three uncertain resources');
    }
  }
}

function troopsStandWithoutGap({ rows, table, report }) {
  const needed = {
    small: 7,
    middle: 13,
    large: Math.max(
      20,
      ...values(table(K + 'landsoldier'), 'count').map(Number),
      ...values(table(K + 'landmonsters'), 'num').map(Number),
    ),
  };
  for (const [id, count] of Object.entries(needed)) {
    let places;
    try {
      places = JSON.parse(rows.get(id)).map((text) => text.split(',').map(Number));
    } catch {
      report(id, undefined, 'is no text that holds a JSON array of texts');
      continue;
    }
    if (places.some((place) => place.length !== 3 || place.some(Number.isNaN))) {
      report(id, undefined, 'has a place that is not "x,y,number"');
    }
    const numbers = places.map((place) => place[2]).sort((a, b) => a - b);
    if (numbers.length !== count || numbers.some((n, i) => n !== i)) {
      report(id, undefined, `needs the numbers 0 to ${count - 1}, each once`);
    }
  }
}

// ---- the world ----

function worldIsFull({ rows, table, report }) {
  const places = groupBy(rows, (row) => `${cell(row, 'area')} ${cell(row, 'part')}`);
  for (const [place, ids] of places) {
    if (ids.length > 1) report(ids[1], 'part', `${place} is taken by ${ids[0]}`);
  }
  for (let area = 1; area <= 9; area++) {
    for (let part = 0; part < 9; part++) {
      if (!places.has(`area_${area} ${part}`)) report('-', 'part', `no sea lies at area_${area} ${part}`);
    }
  }
  for (const id of ['8005', '8008']) {
    if (rows.has(id) && cell(rows.get(id), 'area') !== 'area_7') report(id, 'area', 'lies in area_7');
  }
  const ports = table(K + 'kxport');
  const pirates = table(K + 'piratespawn');
  const goods = table(K + 'kxgoodstype');
  for (const [id, row] of rows) {
    const count = ports && values(ports, 'map').filter((map) => map === id).length;
    if (count === 0) report(id, undefined, 'has no port');
    const fleets = ['b_class', 'a_class', 's_class', 'ss_class'].reduce(
      (sum, column) => sum + (parseInt(cell(pirates?.get(id), column), 10) || 0),
      0,
    );
    if (count + number(row, 'sislandnum') + 8 + fleets > 64) {
      report(id, 'sislandnum', 'more than 64 things in one sea');
    }
    for (const level of goods ? cell(row, 'goods').split(',') : []) {
      if (!values(goods, 'lv').includes(level)) {
        report(id, 'goods', `kxgoodstype has no kind of level "${level}"`);
      }
    }
  }
}

function regionsAreInPlace({ rows, table, report }) {
  const ranks = table(K + 'kxrank');
  const rarities = new Set(values(table(K + 'kxtreasure'), 'rare'));
  const seas = table(K + 'KXmap');
  for (let n = 1; n <= 9; n++) {
    if (!rows.has(`area_${n}`)) report(`area_${n}`, undefined, 'the row is missing');
  }
  for (const [id, row] of rows) {
    const n = Number(id.split('_')[1]) - 1;
    const place = `${n % 3},${2 - Math.floor(n / 3)}`;
    if (cell(row, 'loc') !== place) report(id, 'loc', `must be ${place}`);
    if (ranks && !values(ranks, 'lv').includes(cell(row, 'condition'))) {
      report(id, 'condition', 'no rank of kxrank has this level');
    }
    for (const column of ['trock', 'mrock', 'pfleet', 'monster', 'storm']) {
      const most = column === 'storm' || (id === 'area_7' && ['mrock', 'monster'].includes(column)) ? 8 : 9;
      if (cell(row, column).split(';').length > most) {
        report(id, column, `more than ${most} variants: none would be placed`);
      }
    }
    const fixed = listed(cell(row, 'tlocal'), ';');
    if (fixed.length > cell(row, 'trock').split(';').length) report(id, 'tlocal', 'is longer than "trock"');
    for (const sea of fixed) {
      if (seas?.has(sea) && cell(seas.get(sea), 'area') !== id) report(id, 'tlocal', `${sea} lies elsewhere`);
    }
    for (const entry of cell(row, 'treasure').split(';')) {
      if (rarities.size && !rarities.has(entry.split(':')[0])) {
        report(id, 'treasure', `kxtreasure has nothing of rarity ${entry.split(':')[0]}`);
      }
    }
  }
  const start = rows.get('area_7');
  if (start && ranks && number(start, 'condition') !== Math.min(...values(ranks, 'lv').map(Number))) {
    report('area_7', 'condition', 'the start region is open from the first rank');
  }
  if (start && cell(start, 'task') !== '0') {
    report('area_7', 'task', 'the start region is open from the start');
  }
}

function seasKnowTheirBanks({ rows, table, report }) {
  const ports = table(K + 'kxport');
  for (const [id, row] of rows) {
    if (number(row, 'elitlv') <= number(row, 'landlv')) report(id, 'elitlv', 'is not above "landlv"');
    for (const faction of ['f100', 'f106']) {
      if (!ports) continue;
      const owns = [...ports.values()].some(
        (port) => cell(port, 'map') === id && cell(port, 'faction') === faction,
      );
      if (owns !== (cell(row, faction) !== '0')) {
        report(
          id,
          faction,
          owns
            ? 'names no bank, but the faction owns a port here'
            : 'names a bank, but the faction owns no port here',
        );
      }
    }
  }
  if (rows.has('8005') && number(rows.get('8005'), 'battlelv') > 2) {
    report('8005', 'battlelv', 'the start sea stands at 1 or 2');
  }
}

function portsFitTheWorld({ rows, table, report }) {
  const seas = table(K + 'KXmap');
  const walls = table(K + 'kxportdef');
  const guarded = new Set(
    [...(walls?.values() ?? [])].map((row) => `${cell(row, 'region')} ${cell(row, 'class')}`),
  );
  const expected = { 7015: ['8005', '0', '0'], 7017: ['8005', '0', '0'], 7025: ['8008', '1', 'f106'] };
  for (const [id, row] of rows) {
    if (!/^\d{4,}$/.test(id)) report(id, undefined, 'a port id is a whole number of at least four digits');
    if (seas?.has(cell(row, 'map')) && cell(seas.get(cell(row, 'map')), 'area') !== cell(row, 'area')) {
      report(id, 'area', `the sea lies in ${cell(seas.get(cell(row, 'map')), 'area')}`);
    }
    if (walls && !guarded.has(`${cell(row, 'area')} ${cell(row, 'class')}`)) {
      report(id, 'class', `kxportdef has nothing for ${cell(row, 'area')} ${cell(row, 'class')}`);
    }
    if (cell(row, 'class') === 'SS' && !BASES.includes(id)) {
      report(id, 'class', 'SS is kept for the home ports of nations');
    }
    const village = cell(row, 'isport') === '0';
    if (village && cell(row, 'faction') !== '0') report(id, 'faction', 'a village belongs to nobody');
    if (village !== (cell(row, 'landclass') !== '0')) {
      report(id, 'landclass', village ? 'a village can be explored' : 'is 0 for a built port');
    }
    for (const column of ['landclass', 'eliteland']) {
      if (cell(row, column) !== '0' && !/^[1-6]/.test(cell(row, column))) {
        report(id, column, 'does not begin with a number of land teams, 1 to 6');
      }
    }
    if (
      expected[id] &&
      ['map', 'isport', 'faction'].some((column, i) => cell(row, column) !== expected[id][i])
    ) {
      report(id, undefined, `must have map, isport and faction ${expected[id].join(', ')}`);
    }
    if (['f101', 'f105'].includes(cell(row, 'faction'))) report(id, 'faction', 'owns no port at the start');
    if (['f102', 'f103', 'f104'].includes(cell(row, 'faction')) && !BASES.includes(id)) {
      report(id, 'faction', 'begins with its home port alone');
    }
  }
  for (const faction of ['f107', 'f108']) {
    if (values(rows, 'faction').filter((f) => f === faction).length < 3) {
      report('-', 'faction', `${faction} needs at least three ports`);
    }
  }
}

function powersHaveTheirPlace({ rows, table, report }) {
  const kinds = {
    f100: '2',
    f101: '0',
    f102: '0',
    f103: '0',
    f104: '0',
    f105: '1',
    f106: '4',
    f107: '3',
    f108: '1',
  };
  const ports = table(K + 'kxport');
  const homes = new Map();
  for (const [id, row] of rows) {
    if (kinds[id] !== cell(row, 'ftype')) report(id, 'ftype', `must be ${kinds[id]}`);
    for (const column of ['wrepo', 'mrepo']) {
      const wanted =
        column === 'mrepo'
          ? ['f100', 'f102', 'f103', 'f104'].includes(id)
            ? `tradefleet_${id}`
            : '0'
          : id === 'f101'
            ? '0'
            : `warfleet_${id}`;
      if (cell(row, column) !== wanted) report(id, column, `must be ${wanted}`);
    }
    if (['f105', 'f106', 'f108'].includes(id) && number(row, 'friend') >= 0) {
      report(id, 'friend', 'is below 0: they are enemies');
    }
    if (!['f102', 'f103', 'f104', 'f107'].includes(id)) continue;
    const base = cell(row, 'base');
    if (!BASES.includes(base)) report(id, 'base', `is one of ${BASES.join(', ')}`);
    if (ports?.has(base) && cell(ports.get(base), 'faction') !== id) {
      report(id, 'base', 'the port belongs to somebody else');
    }
    const sea = ports && cell(ports.get(base), 'map');
    if (['8005', '8008'].includes(sea)) report(id, 'base', 'lies in the seas of the tutorial');
    if (sea && homes.has(sea)) report(id, 'base', `shares its sea with ${homes.get(sea)}`);
    homes.set(sea, id);
  }
}

function materialsCanBeCounted({ rows, description, report }) {
  for (const [id, row] of rows) {
    if (/^S[HA]/.test(id)) report(id, undefined, 'SH and SA stand for blueprints and fragments');
    if (!(id in description.rows) && ['0', '2'].includes(cell(row, 'type'))) {
      report(id, 'type', 'a new material is of type 1 or 3');
    }
    if (cell(row, 'type') === '1' && !row.has?.('maxtype')) report(id, 'maxtype', 'the column is missing');
  }
}

function officeGrows({ rows, table, report }) {
  for (const column of ['efleet', 'tfleet', 'wfleet']) rising(column, { strict: false })({ rows, report });
  const top = Math.max(...levels(rows));
  if (number(rows.get(String(top)), 'efleet') !== 8) {
    report(String(top), 'efleet', 'the top level allows 8 ships');
  }
  const ranks = table(K + 'kxrank');
  const buildings = table(K + 'kxbuilding');
  const opened = new Set();
  for (const [id, row] of rows) {
    const first =
      ranks &&
      [...ranks]
        .filter(([, rank]) => number(rank, 'mainlv') >= Number(id))
        .sort((a, b) => number(a[1], 'lv') - number(b[1], 'lv'))[0]?.[0];
    if (first && cell(row, 'request') !== first) {
      report(id, 'request', `the first rank that allows it is ${first}`);
    }
    for (const building of cell(row, 'unlock') === 'null' ? [] : cell(row, 'unlock').split(',')) {
      if (buildings?.has(building) && cell(buildings.get(building), 'lock') !== '0') {
        report(id, 'unlock', `${building} is open from the start`);
      }
      if (opened.has(building)) report(id, 'unlock', `${building} was opened before`);
      if (id === '1') report(id, 'unlock', 'does nothing at level 1');
      opened.add(building);
    }
  }
  for (const [id, row] of buildings ?? []) {
    if (cell(row, 'lock') === '0' && !opened.has(id)) report('-', 'unlock', `${id} is never opened`);
  }
  const highest = Math.max(0, ...values(ranks, 'mainlv').map(Number));
  if (ranks && highest !== top) report(String(top), undefined, `the highest rank allows level ${highest}`);
}

function yardGrows({ rows, table, report }) {
  const office = table(K + 'kxbcommand');
  let last;
  for (const level of levels(rows)) {
    const row = rows.get(String(level));
    if (last !== undefined && (number(row, 'func') > last + 1 || number(row, 'func') < last)) {
      report(String(level), 'func', 'rises by at most 1');
    }
    if (office && !office.has(cell(row, 'clv'))) {
      report(String(level), 'clv', "the governor's office has no such level");
    }
    last = number(row, 'func');
  }
  const top = Math.max(...levels(rows));
  for (const [name, column] of [['kxship', 'blv'], ['kxequip', 'e_lv']]) {
    for (const [id, row] of table(K + name) ?? []) {
      if (cell(row, 'build') !== '2' && number(row, column) > top) {
        report(String(top), undefined, `${name} ${id} needs yard level ${cell(row, column)}`);
      }
    }
  }
}

function goodsOfEveryClass({ rows, table, report }) {
  for (const kind of table(K + 'kxgoodstype')?.keys() ?? []) {
    for (const rank of ['C', 'B', 'A', 'S']) {
      if (![...rows.values()].some((row) => cell(row, 'goodtype') === kind && cell(row, 'class') === rank)) {
        report('-', 'class', `kind ${kind} has no goods of class ${rank}`);
      }
    }
  }
}

function atLeastThreeKinds({ rows, report }) {
  if (rows.size < 3) report('-', undefined, 'at least three kinds are needed');
}

function wallsHoldCannons({ rows, report }) {
  for (const [id, row] of rows) {
    if ([1, 2, 3, 4, 5].every((n) => cell(row, `cannon${n}`) === '0')) report(id, 'cannon1', 'has no cannon');
  }
}

function lootForEveryLevel({ rows, table, report }) {
  const rarities = new Set(values(table(K + 'kxtreasure'), 'rare'));
  for (const name of ['facdevdiff', 'cmdevdiff']) {
    for (const level of new Set(values(table(K + name), 'diff'))) {
      if (!rows.has(level)) report(level, undefined, `the row is missing: ${name} needs it`);
    }
  }
  for (const [id, row] of rows) {
    for (const entry of cell(row, 'drop').split(';')) {
      if (rarities.size && !rarities.has(entry.split(':')[0])) {
        report(id, 'drop', `kxtreasure has nothing of rarity ${entry.split(':')[0]}`);
      }
    }
  }
}

function offersFindRoom({ rows, report }) {
  for (const [id, row] of rows) {
    if (/^600\d$/.test(cell(row, 'matid'))) {
      report(id, 'matid', 'may find no room in a full hold or purse, and is paid all the same');
    }
  }
}

function offersAtEveryRank({ name, rows, table, report }) {
  for (const lv of new Set(values(table(K + 'kxrank'), 'lv'))) {
    if (name.endsWith('storeExp')) {
      if (!values(rows, 'level').includes(lv)) report('-', 'level', `no offer for rank level ${lv}`);
      continue;
    }
    for (const type of ['0', '1', '2']) {
      const open = [...rows.values()].filter((row) => {
        const [from, to] = cell(row, 'lv').split('=').map(Number);
        return cell(row, 'type') === type && from <= +lv && +lv <= to;
      });
      if (open.length < 2) {
        report('-', 'lv', `${open.length} offers of type ${type} at rank level ${lv}, two are needed`);
      }
    }
  }
}

function discoveriesFindRoom({ rows, table, report }) {
  const ports = table(K + 'kxport');
  for (const region of table(K + 'KXRegion')?.keys() ?? []) {
    const count = values(rows, 'area').filter((area) => area === region).length;
    const room = values(ports, 'area').filter((area) => area === region).length;
    if (!count) {
      report('-', 'area', `${region} has none`);
    } else if (ports && count > room) {
      report('-', 'area', `${region} has ${count}, but only ${room} ports: none would be placed`);
    }
  }
}

function technologiesAreChained({ rows, description, report }) {
  const effects = description.columns.eff.values;
  const first = new Map();
  for (const [id, row] of rows) {
    if (id.includes(',')) report(id, undefined, 'holds a ","');
    const effect = cell(row, 'eff');
    if (effects[effect] && effects[effect][0] !== cell(row, 'type')) {
      report(id, 'type', `${effect} stands in tree ${effects[effect][0]}`);
    }
    if (cell(row, 'lastid') === '0') {
      if (first.has(effect)) report(id, 'eff', `${first.get(effect)} has the same effect`);
      first.set(effect, id);
    }
    const next = rows.get(cell(row, 'nextid'));
    if (!next) continue;
    if (cell(next, 'lastid') !== id) {
      report(id, 'nextid', `${cell(row, 'nextid')} does not name it as "lastid"`);
    }
    if (cell(next, 'eff') !== effect) report(id, 'nextid', 'has another effect');
    if (number(next, 'value') <= number(row, 'value')) {
      report(cell(row, 'nextid'), 'value', 'is not above the level before');
    }
  }
  for (const effect of Object.keys(effects)) {
    if (!first.has(effect)) report('-', 'eff', `no technology for ${effect}`);
  }
}

// ---- tasks and fame ----

function ranksFormALadder({ rows, table, report }) {
  const seen = new Set();
  let before;
  for (let id = 'a0000'; rows.has(id) && !seen.has(id); id = cell(rows.get(id), 'next')) {
    const row = rows.get(id);
    seen.add(id);
    if (before) {
      if (number(row, 'lv') !== number(before, 'lv') + 1) report(id, 'lv', 'does not rise by 1');
      for (const column of ['fame', 'fport', 'mainlv', 'delv']) {
        if (number(row, column) < number(before, column)) report(id, column, 'falls');
      }
    }
    before = row;
  }
  for (const id of rows.keys()) if (!seen.has(id)) report(id, 'next', 'the ladder never reaches it');
  if (before && cell(before, 'next') !== 'null') report('-', 'next', 'the ladder has no end');
  const fame = table(K + 'kxfame')?.get('max');
  if (fame && Math.max(...values(rows, 'fame').map(Number)) > Number(fame)) {
    report('-', 'fame', 'is above the "max" of kxfame');
  }
}

function forceTasksCanBeDone({ rows, table, report }) {
  const ranks = table(K + 'kxrank');
  const lvs = new Set(values(ranks, 'lv'));
  const variants = {
    trock: 'trockbattle',
    mermaid: 'mrockbattle',
    rob: 'pfleetbattle',
    storm: 'stormbattle',
    monster: 'monsterbattle',
  };
  for (const lv of lvs) {
    if (lv !== '0' && !values(rows, 'lv').includes(lv)) report('-', 'lv', `no task for rank level ${lv}`);
  }
  for (const [id, row] of rows) {
    const kind = cell(row, 'con');
    if (ranks && !lvs.has(cell(row, 'lv'))) report(id, 'lv', 'no rank has this level');
    if (variants[kind]) {
      if (cell(row, 'num') !== '1') report(id, 'num', `is 1 for ${kind}`);
      const table1 = table(K + variants[kind]);
      if (table1 && !values(table1, 'diff').includes(cell(row, 'pid'))) {
        report(id, 'pid', `${variants[kind]} has no such "diff"`);
      }
    } else if (kind === 'buildship' ? cell(row, 'pid') === '0' : cell(row, 'pid') !== '0') {
      report(id, 'pid', kind === 'buildship' ? 'names a ship' : `is 0 for ${kind}`);
    }
    if (cell(row, 'lv') === '1' && ['explore', 'discovery'].includes(kind)) {
      report(id, 'con', 'opens only with rank level 1');
    }
    const rankBefore = [...(ranks?.values() ?? [])].find(
      (rank) => number(rank, 'lv') === number(row, 'lv') - 1,
    );
    if (kind === 'invest' && rankBefore && number(row, 'num') > number(rankBefore, 'fport')) {
      report(id, 'num', `the rank before allows ${cell(rankBefore, 'fport')} ports`);
    }
  }
}

function mainStoryIsOneChain({ rows, report }) {
  const seen = new Set();
  let id = '20001';
  while (rows.has(id) && !seen.has(id)) {
    seen.add(id);
    const next = cell(rows.get(id), 'nexttask');
    if (next === id) {
      if (cell(rows.get(id), 'type') !== '12') report(id, 'type', 'the last task has type 12');
      break;
    }
    if (rows.has(next) && cell(rows.get(next), 'leadtask') !== id) report(next, 'leadtask', `must be ${id}`);
    if (seen.has(next)) report(id, 'nexttask', 'leads back into the story');
    id = next;
  }
  for (const task of rows.keys()) if (!seen.has(task)) report(task, undefined, 'the story never reaches it');
  const order = [...seen];
  const place = (reward) =>
    order.findIndex((task) => cell(rows.get(task), 'reward').split('/').includes(reward));
  if (place('9,Step016') !== 1) report(order[1] ?? '-', 'reward', 'the 2nd task gives "9,Step016"');
  if (place('9,Step029') < 3) report('-', 'reward', 'a task behind the 3rd gives "9,Step029"');
  for (const [at, type] of [[0, '10,21'], [1, '3,7015'], [2, '3,7017']]) {
    if (order[at] && cell(rows.get(order[at]), 'type') !== type) {
      report(order[at], 'type', `must be ${type}: the tutorial needs it`);
    }
  }
}

function sideStoriesAreChained({ rows, table, report }) {
  const hints = table(K + 'kxchattid');
  const ports = table(K + 'kxport');
  for (const [id, row] of rows) {
    const [lead, next, part] = [cell(row, 'leadstory'), cell(row, 'nextstory'), cell(row, 'stype')];
    if (['1', '2', '3', '5'].includes(id)) report(id, undefined, 'is no possible id');
    if ((part === '1') !== (lead === '0')) report(id, 'leadstory', 'only a start task has 0');
    if ((part === '2') !== (next === '0')) report(id, 'nextstory', 'only an end task has 0');
    if (next !== '0' && rows.has(next) && cell(rows.get(next), 'leadstory') !== id) {
      report(id, 'nextstory', `${next} does not name it as "leadstory"`);
    }
    if (part === '2' && !cell(row, 'gift').split('/').includes('13')) {
      report(id, 'gift', 'an end task has gift 13');
    }
    if (part === '1') {
      if (!/^[1-5],\d+/.test(cell(row, 'type')) || cell(row, 'type').includes('#')) {
        report(id, 'type', 'a start task names a port and carries no "#"');
      }
      const [kind, port] = cell(row, 'type').split(',');
      if (kind === '1' && port !== '7015' && ports?.has(port) && cell(ports.get(port), 'isport') === '0') {
        report(id, 'type', `${port} is a village; such people stand only in towns`);
      }
      if (hints && !hints.has(`T-1-7-${id}`)) report(id, undefined, `kxchattid has no T-1-7-${id}`);
    }
  }
}

// One arrival answers one task. Another that waits for it stays silent until something else happens there.
function arrivalsAreApart({ rows, table, report }) {
  const waiting = new Map();
  for (const [id, row] of [...(table(K + 'maintask') ?? []), ...rows]) {
    const [kind, port] = cell(row, 'type').split(',');
    if (kind !== '2') continue;
    if (rows.has(id) && waiting.has(port)) {
      report(id, 'type', `${waiting.get(port)} waits for an arrival at ${port}, too: end at the wharf`);
    }
    waiting.set(port, id);
  }
}

function questionsAreAsked({ name, rows, report }) {
  for (const [id, row] of rows) {
    const asks = cell(row, name.endsWith('maintask') ? 'reward' : 'gift')
      .split('/')
      .includes('11');
    if (asks !== (cell(row, 'accept') !== '0')) {
      report(id, 'accept', asks ? 'gift 11 needs a question' : 'is 0 without gift 11');
    }
  }
}

function lessonsFollowEachOther({ rows, description, report }) {
  const ids = Object.keys(description.rows);
  ids.forEach((id, index) => {
    if (!rows.has(id)) return;
    const [before, after] = [ids[index - 1] ?? '0', ids[index + 1] ?? '0'];
    if (cell(rows.get(id), 'prestep') !== before) report(id, 'prestep', `must be ${before}`);
    if (cell(rows.get(id), 'nextstep') !== after) report(id, 'nextstep', `must be ${after}`);
    const type = {
      Step001: '1',
      Step002: '0',
      Step004: '2,7015,0',
      Step005: '3,ftue0001',
      Step007: '2,7015,0',
      Step009: '2,7015,1',
      Step016: '4',
      Step025: '5,7017',
      Step018: '2,7017,0',
      Step029: '4',
      Step031: '6,7025',
    }[id];
    if (cell(rows.get(id), 'type') !== type) report(id, 'type', `must be ${type}`);
  });
}

// ---- events and talks ----

function seaEventsAreWhole({ rows, table, report }) {
  const types = { e1: '2', e2: '2', e3: '1', e7: '0', e8: '0' };
  for (const [id, row] of rows) {
    if (cell(row, 'type') !== types[id]) report(id, 'type', `must be ${types[id]}`);
    const price = id === 'e3' ? '6008' : '6007';
    if (!cell(row, 'cost').startsWith(`${price},`)) report(id, 'cost', `is paid with ${price}`);
    const texts = ['e1', 'e2'].includes(id) ? 2 : 1;
    if (cell(row, 'wininfo').split(';').length !== texts) {
      report(id, 'wininfo', `needs ${texts === 2 ? 'two texts joined by ";"' : 'one text without ";"'}`);
    }
    if (texts === 2 && cell(row, 'lossinfo').split(';').length !== 2) {
      report(id, 'lossinfo', 'needs two texts joined by ";"');
    }
    if (texts === 1 && cell(row, 'winchat') === '0') report(id, 'winchat', 'is needed');
    if (id === 'e3' && cell(row, 'losschat') === '0') report(id, 'losschat', 'is needed');
  }
  const talks = table(K + 'kxnpcchat');
  for (const [id, row] of rows) {
    if (talks && !talks.has(cell(row, 'findtalk'))) report(id, 'findtalk', 'kxnpcchat has no such row');
  }
}

function worldEventsAct({ rows, table, report }) {
  const factions = table(K + 'factions');
  const tasks = table(K + 'maintask');
  const places = { 2: table(K + 'KXmap'), 3: table(K + 'KXRegion') };
  let waits;
  for (const [id, row] of rows) {
    const start = cell(row, 'startc');
    if (!/^(0|1;\d+|[23];[\w,]+)$/.test(start)) report(id, 'startc', `"${start}" does not read`);
    if (start[0] === '1' && tasks && !tasks.has(start.slice(2))) {
      report(id, 'startc', `maintask has no row ${start.slice(2)}`);
    }
    if ('23'.includes(start[0])) {
      for (const place of start.slice(2).split(',')) {
        if (places[start[0]] && !places[start[0]].has(place)) report(id, 'startc', `there is no ${place}`);
      }
    }
    if (start === '0' && cell(row, 'mtask') === '0') report(id, 'startc', 'nothing opens it');
    if (!'23'.includes(start[0]) && waits) {
      report(id, undefined, `is held back by ${waits}: that row belongs last`);
    }
    if ('23'.includes(start[0])) waits = id;
    if (!/^(0|([1-9]|1[0-2]);([1-9]|[12]\d|3[01]))$/.test(cell(row, 'trigger'))) {
      report(id, 'trigger', 'is neither 0 nor month;day');
    }
    if (!/^count-[1-9]\d*$/.test(cell(row, 'endc'))) report(id, 'endc', 'is no count-N');
    for (const action of cell(row, 'fac').split(';')) {
      const form = cell(row, 'type') === 'e001' ? /^f\d+$/ : /^([0-3](,f\d+)+|4,f\d+,\d+|DV,\d+)$/;
      if (!form.test(action)) report(id, 'fac', `"${action}" does not read`);
      for (const faction of action.match(/f\d+/g) ?? []) {
        if (factions && !factions.has(faction)) report(id, 'fac', `there is no ${faction}`);
      }
    }
  }
}

function chronicleDates({ rows, report }) {
  const days = [31, 28, 31, 30, 31, 30, 31, 31, 30, 31, 30, 31];
  const taken = new Map();
  for (const [id, row] of rows) {
    const date = cell(row, 'date');
    const [year, month, day] = date.split('-').map(Number);
    if (!/^\d+-[1-9]\d?-[1-9]\d?$/.test(date) || !(day <= days[month - 1])) {
      report(id, 'date', `"${date}" is no date`);
    } else if (year < 300 || (year === 300 && month < 3)) {
      report(id, 'date', 'lies before 300-3-1');
    }
    if (taken.has(date)) report(id, 'date', `${taken.get(date)} has the same day`);
    taken.set(date, id);
  }
}

function someTextRemains({ name, rows, report }) {
  for (const [id, row] of rows) {
    const texts = row.get?.('message');
    if (!Array.isArray(texts)) continue;
    if (texts.every((text) => text === 'null')) report(id, 'message', 'no text remains');
    if (name.endsWith('kxpaochat')) {
      for (const text of texts) {
        if ([...text].length > 20) report(id, 'message', `"${text}" is longer than 20 characters`);
      }
    }
  }
}

// Captains are put in only where the game knows which one is meant.
function speakersAreKnown({ rows, table, description, report }) {
  const warTalks = new Set(
    ['winchat', 'losschat'].map((column) => cell(table(K + 'kxevents')?.get('e3'), column)),
  );
  for (const name of [
    'kxstormbank', 'warfleet_f100', 'warfleet_f102', 'warfleet_f103', 'warfleet_f104', 'warfleet_f105',
    'warfleet_f106', 'warfleet_f107', 'warfleet_f108',
  ]) {
    for (const column of ['atkmes', 'winmes']) {
      for (const talk of values(table(K + name), column)) warTalks.add(talk);
    }
  }
  for (const [id, row] of rows) {
    const icons = row.get?.('icon');
    const names = row.get?.('name');
    if (!Array.isArray(icons) || !Array.isArray(names)) continue;
    for (const [icon, name] of [['[tcap]', '[tcapname]'], ['[wcap]', '[wcapname]']]) {
      if (icons.some((text, i) => (text === icon) !== (names[i] === name))) {
        report(id, 'icon', `${icon} goes with ${name}`);
      }
      if (
        icons.includes(icon) &&
        !description.rows[id]?.startsWith(icon) &&
        !(icon === '[wcap]' && warTalks.has(id))
      ) {
        report(id, 'icon', `nobody fills in ${icon} here`);
      }
    }
  }
}

function captainsAreKnown({ rows, description, report }) {
  for (const [id, row] of rows) {
    const [name, icon] = [cell(row, 'name'), cell(row, 'icon')];
    for (const who of ['cap', 'tcap', 'wcap']) {
      if ((name === `[${who}name]`) !== (icon === `[${who}]`)) {
        report(id, 'icon', `[${who}] goes with [${who}name]`);
      }
    }
    for (const who of ['tcapname', 'wcapname']) {
      if (
        `${name}${row.get?.('message')}`.includes(`[${who}]`) &&
        !description.rows[id]?.includes(`[${who}]`)
      ) {
        report(id, 'name', `nobody fills in [${who}] here`);
      }
    }
  }
}

const noComma = (column) =>
  function namesTravelInLists({ rows, report }) {
    for (const [id, row] of rows) {
      if (cell(row, column).includes(',')) report(id, column, 'holds a ","; the diary joins names by it');
    }
  };

/** Signs that talks may hold because of other tables: {0}, {1} and {2} of the talks that open sea events. */
export function borrowedPlaceholders(name, table) {
  if (name !== K + 'kxnpcchat') return {};
  const landing = ['{0}', '{1}', '{2}'];
  const signs = { e1: landing, e2: landing, e7: ['{0}'], e8: ['{0}'] };
  return Object.fromEntries(
    [...(table(K + 'kxevents') ?? [])]
      .filter(([id]) => signs[id])
      .map(([id, row]) => [cell(row, 'findtalk'), { every: signs[id] }]),
  );
}

const landVariants = [landFindsAreTaken, enemyCount, variantsGetHarder];
const factionFleets = [oneFlagship, banksOccur('wbank', 'facdevdiff')];
const figures = [figuresAreDrawable];

export const facts = Object.fromEntries(
  Object.entries({
    kxship: [shipsToBuildAtFirst, shipsCanBeHad, noComma('name')],
    kxlevel: [shipLevelPrices],
    kxequip: [equipmentHasEffect, noComma('e_name')],
    kxequipeffec: [effectHasEquipment],
    kxcannoneffec: [effectHasEquipment],
    kxsailor: [sailorsAreWhole, everybodyCanJoin, noComma('name')],
    kxrankup: [rising('maxlv'), rising('slv'), starsCanBeReached],
    kxabilityup: [rising('slv', { from: 1 }), paidWithFragments],
    kxskillup: [rising('slv', { from: 1 }), paidWithFragments],
    kxability: [abilitiesFitTheirEffect],
    kxskill: [fourLevelsEach, strengthsAtSeaAreTold, somebodyHasIt(4)],
    kxlandcapskill: [fourLevelsEach, strengthsAshoreAreTold, landSkillsStart, somebodyHasIt(4)],
    landsoldier: [fourLevelsEach],
    SailorPool: [poolsHoldEverySort],
    normalpool: [someChance],
    goldpool: [someChance],
    KXsoldier: figures,
    KXskin: figures,
    KXgirl: figures,
    KXshort: figures,
    KXfat: figures,
    facdevdiff: [developmentGoesFarEnough],
    kxfleetlv: [strengthUpToLargestLevel, rising('end'), rising('fp', { strict: false })],
    kxnpcship: [computerShipsAreManned],
    kxpfleet: [oneFlagship],
    kxrobbank: [oneFlagship, banksOccur('bank', 'pfleetbattle')],
    kxstormbank: [oneFlagship, banksOccur('bank', 'stormbattle')],
    kxsfleet: [oneFlagship, taskTalksFromTheirTable],
    kxmonster: [taskTalksFromTheirTable],
    kxmonsterbank: [banksOccur('bank', 'monsterbattle'), monsterFigureFits],
    warfleet_f100: [oneFlagship, banksOccur('f100', 'KXDiff')],
    warfleet_f102: factionFleets,
    warfleet_f103: factionFleets,
    warfleet_f104: factionFleets,
    warfleet_f105: [oneFlagship, bothKindsOfPirates],
    warfleet_f106: [oneFlagship, strongholdsAreDefended],
    warfleet_f107: factionFleets,
    warfleet_f108: [oneFlagship],
    tradefleet_f100: [oneFlagship, banksOccur('cmrepo', 'cmdevdiff')],
    tradefleet_f102: [oneFlagship, banksOccur('mbank', 'facdevdiff')],
    tradefleet_f103: [oneFlagship, banksOccur('mbank', 'facdevdiff')],
    tradefleet_f104: [oneFlagship, banksOccur('mbank', 'facdevdiff')],
    storybattle: [storyEnemyFromItsTable],
    taskbattle: [someEnemy, taskTalksFromTheirTable],
    landmap: [plansForAllPorts, plansCanBeFilled('vlandevent')],
    vlandevent: [eventsHaveTheirPages],
    mlandevent: [eventsHaveTheirPages],
    tlandevent: [eventsHaveTheirPages],
    vbattlebank: [
      someEnemy,
      enemyCount,
      battlesForBanks(['kxport', 'landclass', 'level'], ['kxport', 'eliteland']),
    ],
    mbattlebank: [someEnemy, enemyCount, battlesForBanks(['mrockbattle', 'bank', 'bank'])],
    tbattlebank: [someEnemy, enemyCount, battlesForBanks(['trockbattle', 'bank', 'bank'])],
    landdiff: [rising('hp'), rising('atk')],
    'GameData/TroopFormData': [troopsStandWithoutGap],
    mrockbattle: [...landVariants, plansCanBeFilled('mlandevent')],
    trockbattle: [...landVariants, plansCanBeFilled('tlandevent')],
    stormbattle: [variantsGetHarder],
    pfleetbattle: [variantsGetHarder],
    monsterbattle: [variantsGetHarder],
    kxevents: [seaEventsAreWhole],
    worldevent: [worldEventsAct],
    KXmap: [worldIsFull, noComma('name')],
    KXRegion: [regionsAreInPlace],
    KXDiff: [seasKnowTheirBanks],
    kxport: [portsFitTheWorld, noComma('name')],
    factions: [powersHaveTheirPlace, noComma('fname')],
    KXMates: [materialsCanBeCounted],
    kxbcommand: [officeGrows],
    kxbshipyard: [yardGrows],
    kxbuilding: [noComma('name')],
    kxweather: [noComma('name')],
    kxgoods: [goodsOfEveryClass, noComma('good')],
    kxgoodstype: [atLeastThreeKinds],
    kxmarketrank: [rising('up', { from: 0 })],
    kxportdef: [wallsHoldCannons],
    treasuredrop: [lootForEveryLevel],
    vlanddrop: [landFindsAreTaken],
    storeitems: [offersAtEveryRank, offersFindRoom],
    storeExp: [offersAtEveryRank],
    kxdiscovery: [discoveriesFindRoom, noComma('name')],
    kxcience: [technologiesAreChained],
    kxrank: [ranksFormALadder],
    childach: [forceTasksCanBeDone],
    maintask: [mainStoryIsOneChain, questionsAreAsked],
    sidestory: [sideStoriesAreChained, arrivalsAreApart, questionsAreAsked],
    kxftue: [lessonsFollowEachOther],
    kxhistory: [chronicleDates],
    kxstorychat: [sightsFit('KeldSeaMod/UI')],
    kxeventchat: [speakersAreKnown],
    kxnpcchat: [someTextRemains, captainsAreKnown],
    kxpaochat: [someTextRemains],
  }).map(([name, list]) => [K + name, list]),
);
Object.assign(facts, firstModeFacts);
