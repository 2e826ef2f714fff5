// Facts about the tables of the first game mode, in the form of facts.mjs.
import { cell, groupBy, levels, listed, number, rising, sightsFit, somebodyHasIt, values } from './rows.mjs';

const D = 'Data/';
const NATIONS = ['0', '31001', '31002', '31003', '31004'];
const CAPITALS = ['32009', '32048', '32152', '32187'];

function oneFlagship({ rows, report }) {
  for (const [id, row] of rows) {
    const marked = [1, 2, 3, 4, 5, 6, 7, 8, 9].filter((place) =>
      cell(row, `ship${place}`).includes(','),
    ).length;
    if (marked !== 1) report(id, 'ship1', `has ${marked} flagships, exactly one is needed`);
  }
}

function sailsForANation({ rows, report }) {
  for (const [id, row] of rows) {
    if (cell(row, 'nation') === '0' && id !== '8541') report(id, 'nation', 'is one of the four nations');
  }
}

const promisesNextLevel =
  (...columns) =>
  ({ rows, report }) => {
    for (const [id, row] of rows) {
      const next = rows.get(String(Number(id) + 1));
      if (!next) continue;
      const told = cell(row, 'upmessage').match(/\d+%?/g) ?? [];
      for (const column of columns) {
        const value = number(next, column);
        const promised = value < 1 ? `${Math.round(value * 100)}%` : String(value);
        if (!told.includes(promised)) report(id, 'upmessage', `the next level's ${column} is ${promised}`);
      }
    }
  };

function enoughCards({ rows, report }) {
  if (rows.size < 20) report('-', undefined, `${rows.size} cards, at least 20 are needed`);
  const ports = new Set();
  for (const [id, row] of rows) {
    const port = cell(row, 'port');
    if ((port === '0') !== (cell(row, 'area') === '0')) {
      report(id, 'area', 'port and area are both 0 or neither');
    }
    if (port !== '0' && ports.has(port)) report(id, 'port', 'the port has a card already');
    ports.add(port);
  }
}

function officesReachEachOther({ rows, table, report }) {
  for (const [id, row] of table(`${D}port`) ?? []) {
    if (cell(row, 'porttypeid').endsWith('_L1') !== rows.has(id)) {
      report(
        id,
        undefined,
        'a transfer office stands in every port whose style ends in _L1, and nowhere else',
      );
    }
  }
  for (const [id, row] of rows) {
    for (const other of rows.keys()) {
      if (other !== id && !row.has?.(other)) report(id, other, 'the price is missing');
    }
    if (row.has?.(id)) report(id, id, 'has a price to itself');
  }
}

function gearHasEffect({ rows, table, report }) {
  const guns = table(`${D}cannoneffec`);
  const others = table(`${D}equipeffec`);
  for (const [id, row] of rows) {
    const isGun = ['Cannon', 'DeckSlot'].includes(cell(row, 'e_type'));
    const effects = isGun ? guns : others;
    if (effects && !effects.has(id)) {
      report(id, 'e_type', `${isGun ? 'cannoneffec' : 'equipeffec'} has no row of this id`);
    }
  }
}

const namesItsTechnology = (technology, words) =>
  function lockedSaysWhatToLearn({ rows, table, report }) {
    for (const [id, row] of rows) {
      const lock = table(`${D}science`)?.get(cell(row, technology));
      if (lock && !cell(row, words).includes(`造它要懂${cell(lock, 'name')}。`)) {
        report(id, words, `does not say "造它要懂${cell(lock, 'name')}。"`);
      }
    }
  };

const somethingForEveryRegion = (rank, areas) =>
  function everyWorkshopBuilds({ rows, table, report }) {
    for (const region of new Set(values(table(`${D}map`), 'area'))) {
      if (
        ![...rows.values()].some(
          (row) => cell(row, rank) === 'C' && cell(row, areas).split(',').includes(region),
        )
      ) {
        report('-', areas, `nothing of grade C for region ${region}`);
      }
    }
  };

function titlesHaveNoGap({ rows, report }) {
  const found = values(rows, 'lv')
    .map(Number)
    .sort((a, b) => a - b);
  if (found.length < 6 || found.some((lv, index) => lv !== index + 1)) {
    report('-', 'lv', 'levels go from 1 without a gap, at least to 6');
  }
  for (const [id, row] of rows) if (cell(row, 'lv') !== id) report(id, 'lv', 'is the row id');
}

function strengthForEveryLevel({ rows, table, report }) {
  const used = ['pfleet', 'mfleet', 'wfleet', 'rfleet', 'sfleet', 'monster']
    .flatMap((name) => values(table(D + name), 'minlevel'))
    .concat(values(table(`${D}map`), 'battlelv'));
  for (const level of new Set(used)) {
    if (level && !rows.has(level)) {
      report(level, undefined, 'the row is missing: a fleet or sea has this level');
    }
  }
}

function datesAreFree({ rows, report }) {
  const taken = new Map();
  for (const [id, row] of rows) {
    const date = cell(row, 'date');
    const [year, month, day] = date.split('-').map(Number);
    if (!(year * 10000 + month * 100 + day >= 2351124)) {
      report(id, 'date', `"${date}" is no day from 235-11-24 on`);
    }
    if (taken.has(date)) report(id, 'date', `${taken.get(date)} has the same day`);
    taken.set(date, id);
  }
}

function seasLieApart({ rows, report }) {
  for (const [place, ids] of groupBy(rows, (row) => cell(row, 'part'))) {
    if (ids.length > 1) report(ids[1], 'part', `${place} is taken by ${ids[0]}`);
  }
}

function portsHaveTheirPeople({ rows, table, report }) {
  const fleets = new Set(
    [...(table(`${D}rfleet`)?.values() ?? [])].map((row) => `${cell(row, 'rank')} ${cell(row, 'nation')}`),
  );
  const sailors = table(`${D}sailor`);
  const islands = new Map();
  for (const sea of table(`${D}map`)?.keys() ?? []) {
    for (const island of table(`${D}Maps/${sea}`)?.get('island') ?? []) {
      const port = cell(island, 'port');
      if (port !== 'null') islands.set(port, [...(islands.get(port) ?? []), sea]);
    }
  }
  for (const [id, row] of rows) {
    if ((cell(row, 'main') === '1') !== CAPITALS.includes(id)) {
      report(id, 'main', 'is 1 for the four capitals alone');
    }
    if (sailors?.has(id)) report(id, undefined, 'a sailor has the same id');
    if (islands.size && islands.get(id)?.join() !== cell(row, 'area')) {
      report(id, 'area', 'the port stands on exactly one island of its sea');
    }
    if (fleets.size) {
      for (const nation of NATIONS) {
        if (!fleets.has(`${cell(row, 'class')} ${nation}`)) {
          report(id, 'class', `rfleet has no fleet for class ${cell(row, 'class')} and owner ${nation}`);
        }
      }
    }
  }
}

function sailorsLiveApart({ rows, report }) {
  for (const [id, row] of rows) {
    if (cell(row, 'interfaceid') !== id) report(id, 'interfaceid', 'is the row id');
  }
  for (const [port, ids] of groupBy(rows, (row) => cell(row, 'port'))) {
    if (port !== '0' && ids.length > 3) report(ids[3], 'port', `the tavern of ${port} has no more places`);
  }
}

function taughtSomewhere({ rows, table, report }) {
  const ports = table(`${D}port`);
  for (const [id, row] of rows) {
    if (ports?.has(cell(row, 'port')) && cell(ports.get(cell(row, 'port')), 'tskill') !== id) {
      report(id, 'port', 'the port teaches something else');
    }
  }
  for (const id of rows.keys()) {
    const seen = new Set();
    for (let at = id; rows.has(at); at = cell(rows.get(at), 'requirement')) {
      if (seen.has(at)) {
        report(id, 'requirement', 'leads in a circle');
        break;
      }
      seen.add(at);
    }
  }
}

function storyIsOneChain({ rows, report }) {
  const seen = new Set();
  for (let id = '20001'; rows.has(id) && !seen.has(id); id = cell(rows.get(id), 'nextstory')) {
    seen.add(id);
    if (cell(rows.get(id), 'nextstory') === id && cell(rows.get(id), 'status') !== '10,0') {
      report(id, 'status', 'the last task has "10,0"');
    }
  }
  for (const id of rows.keys()) if (!seen.has(id)) report(id, undefined, 'the story never reaches it');
}

function chainsHaveTwoEnds({ rows, report }) {
  for (const [id, row] of rows) {
    const [lead, next, part] = [cell(row, 'leadstory'), cell(row, 'nextstory'), cell(row, 'stype')];
    if ((part === '1') !== (lead === '0')) report(id, 'leadstory', 'only a start step has 0');
    if ((part === '2') !== (next === '0')) report(id, 'nextstory', 'only an end step has 0');
    if (rows.has(next) && cell(rows.get(next), 'leadstory') !== id) {
      report(id, 'nextstory', `${next} does not name it as "leadstory"`);
    }
  }
}

function oneDiscoveryEach({ rows, report }) {
  for (const [discovery, ids] of groupBy(rows, (row) => cell(row, 'discoveryid'))) {
    if (ids.length > 1) report(ids[1], 'discoveryid', `${discovery} lies in ${ids[0]} too`);
  }
}

function namedByGradeAndLevel({ rows, report }) {
  for (const [id, row] of rows) {
    if (id !== cell(row, 'rank') + cell(row, 'shiplv')) report(id, 'rank', 'the row id is grade and level');
  }
}

function crewFits({ rows, report }) {
  for (const [id, row] of rows) {
    if (number(row, 'minsa') > number(row, 'maxsa')) report(id, 'minsa', 'is above "maxsa"');
  }
}

// A file of Maps is one object, its members are the rows here.
function seaIsWhole({ rows, report, table }) {
  const ports = table(`${D}port`);
  const sea = String(rows.get('id'));
  for (const [index, island] of (rows.get('island') ?? []).entries()) {
    if (cell(island, 'port') !== 'null' && cell(island, 'village') !== 'null') {
      report('island', undefined, `entry ${index + 1}: carries a port and a village`);
    }
  }
  for (const kind of ['mecfleet', 'comfleet']) {
    for (const [index, fleet] of (rows.get(kind) ?? []).entries()) {
      const way = [cell(fleet, 'bornport'), cell(fleet, 'targetport')];
      if (
        way[0] === way[1] ||
        (ports && way.some((port) => ports.has(port) && cell(ports.get(port), 'area') !== sea))
      ) {
        report(kind, undefined, `entry ${index + 1}: sails between two ports of this sea`);
      }
    }
  }
}

function gridIsFull({ rows, report }) {
  const count = listed(String(rows.get('grids')), ',').length;
  if (count !== number(rows, 'w') * number(rows, 'h')) {
    report('grids', undefined, `has ${count} cells, w x h are ${number(rows, 'w') * number(rows, 'h')}`);
  }
}

function priceOfExperienceGoesFar({ rows, table, report }) {
  const highest = Math.max(0, ...values(table(`${D}sailorrankup`), 'maxlevel').map(Number));
  if (Math.max(0, ...levels(rows)) < highest) {
    report(String(highest), undefined, 'the row is missing: sailors rise that far');
  }
}

function noVolleyOnDeck({ rows, table, report }) {
  for (const [id, row] of rows) {
    if (cell(row, 'effect') === 'Cannon' && cell(table(`${D}equip`)?.get(id), 'e_type') === 'DeckSlot') {
      report(id, 'effect', 'a deck gun would fire the volley of the gun rooms');
    }
  }
}

function goodsAreWorthCarrying({ rows, table, report }) {
  const [ports, seas] = [table(`${D}port`), table(`${D}map`)];
  if (!ports || !seas) return;
  for (const [id, row] of rows) {
    const factor = (port, side) =>
      Number(cell(seas.get(cell(port, 'area')), `goodsper${cell(row, 'goodtype')}`).split(',')[side]);
    const sells = (port) => [cell(port, 'sgoods'), cell(port, 'bgoods')].includes(id);
    const cost = Math.min(...[...ports.values()].filter(sells).map((port) => 0.8 * factor(port, 0)));
    const paid = Math.max(
      ...[...ports.values()]
        .filter((port) => !sells(port))
        .map((port) => factor(port, 1) * (cell(port, 'lgoods') === id ? 1.3 : 1)),
    );
    if (cost === Infinity) report(id, undefined, 'no port sells it');
    else if (paid < (cost * 4) / 3) report(id, undefined, 'no port pays a third more than it costs');
  }
}

function jobsHaveTheirAgent({ rows, table, report }) {
  const ports = table(`${D}port`);
  if (!ports) return;
  const agents = groupBy(ports, (port) => cell(port, 'office'));
  const awaited = new Set([...(table(`${D}story`)?.values() ?? [])].map((step) => cell(step, 'type')));
  for (const [id, row] of rows) {
    const [kind, port, goods] = cell(row, 'requirement').split(',');
    if (agents.get(id)?.length !== 1) {
      report(id, undefined, 'is the "office" of exactly one port');
    } else if ((kind === '7') !== (port === agents.get(id)[0])) {
      report(id, 'requirement', 'goods go to the port that asks, letters to another');
    } else if (goods === cell(ports.get(port), 'sgoods')) {
      report(id, 'requirement', 'the port sells these goods itself');
    } else if (awaited.has(cell(row, 'requirement'))) {
      report(id, 'requirement', 'the story waits for the same arrival, and would be silent');
    }
  }
}

// What a gift text holds of one kind, as a list.
const given = (row, kind) =>
  listed(cell(row, 'gift'), '/')
    .filter((gift) => gift.startsWith(`${kind},`))
    .flatMap((gift) => gift.slice(2).split(';'));

function storySteps(rows) {
  const steps = new Map();
  for (let id = '20001'; rows.has(id) && !steps.has(id); id = cell(rows.get(id), 'nextstory')) {
    steps.set(id, rows.get(id));
  }
  return [...steps];
}

function firstCardsMakeADeck({ rows, table, report }) {
  const cards = table(`${D}card`);
  const [id, row] = storySteps(rows).find(([, step]) => given(step, '5').length) ?? [];
  if (!cards || !row) return;
  const deck = new Set(given(row, '5'));
  const cost = [...deck].reduce((sum, card) => sum + number(cards.get(card), 'cost'), 0);
  if (deck.size !== 10 || cost > 30) {
    report(id, 'gift', `the first cards are ${deck.size} and cost ${cost}: ten are needed, for 30 at most`);
  }
}

function seasWithin(seas, reputation) {
  const reached = new Set(['30041']);
  const place = (id) => cell(seas.get(id), 'part').split(',').map(Number);
  const adjoin = (a, b) => Math.abs(a[0] - b[0]) + Math.abs(a[1] - b[1]) === 1;
  for (const from of reached) {
    for (const [id, sea] of seas) {
      if (adjoin(place(from), place(id)) && number(sea, 'popneed') <= reputation) reached.add(id);
    }
  }
  return reached;
}

function storyOpensItsSeas({ rows, table, report }) {
  const [ports, seas] = [table(`${D}port`), table(`${D}map`)];
  if (!ports || !seas) return;
  let reputation = 0;
  for (const [id, row] of storySteps(rows)) {
    const [condition, least] = cell(row, 'status').split(',');
    if (condition === '3') reputation = Math.max(reputation, Number(least));
    const [event, place] = cell(row, 'type').split(',');
    const sea = event === '3' ? place : cell(ports.get(place), 'area');
    if (seas.has(sea) && !seasWithin(seas, reputation).has(sea)) {
      report(id, 'type', `a reputation of ${reputation} opens no way to sea ${sea}`);
    }
    for (const [material, amount] of given(row, '2').map((gift) => gift.split(','))) {
      if (['6701', '6702'].includes(material)) reputation += Number(amount);
    }
  }
}

function duelsAreFought({ rows, report }) {
  for (const [id, row] of rows) {
    if (cell(row, 'cardmission') !== '1') continue;
    if (cell(row, 'stype') === '1' || cell(row, 'delay') !== '0') {
      report(id, 'cardmission', 'a start step or one that asks first is completed without a duel');
    }
    if (!/^[12],/.test(cell(row, 'type'))) report(id, 'type', 'cards are played inside a port');
    if (!/^6,[^/]+$/.test(cell(row, 'gift'))) report(id, 'gift', 'is exactly "6,<deck>"');
  }
}

export const firstModeFacts = Object.fromEntries(
  Object.entries({
    cannoneffec: [noVolleyOnDeck],
    card: [enoughCards],
    goods: [goodsAreWorthCarrying],
    delivery: [officesReachEachOther],
    equip: [
      gearHasEffect,
      somethingForEveryRegion('e_rank', 'e_area'),
      namesItsTechnology('e_science', 'e_info'),
    ],
    'Ship/ship': [somethingForEveryRegion('rank', 'area'), namesItsTechnology('science', 'info')],
    'Ship/upgradego': [namedByGradeAndLevel],
    'Ship/sailorroom': [crewFits, promisesNextLevel('maxsa', 'minsa', 'ramr')],
    'Ship/warehouse': [promisesNextLevel('storage')],
    'Ship/kitchen': [promisesNextLevel('frat')],
    'Ship/engineroom': [promisesNextLevel('rsp')],
    'Ship/cannonroom': [promisesNextLevel('rcatk')],
    prestige: [titlesHaveNoGap, rising('requirement')],
    fleetlv: [strengthForEveryLevel],
    fleetsizeskills: [rising('limit')],
    history: [datesAreFree],
    map: [seasLieApart],
    mfleet: [oneFlagship, sailsForANation],
    wfleet: [oneFlagship, sailsForANation],
    pfleet: [oneFlagship],
    rfleet: [oneFlagship],
    sfleet: [oneFlagship],
    port: [portsHaveTheirPeople],
    sailor: [sailorsLiveApart],
    sailorlvup: [rising('expneed'), priceOfExperienceGoesFar],
    sailorrankup: [rising('maxlevel'), rising('statusper')],
    science: [taughtSomewhere],
    talk: [sightsFit('UI')],
    story: [storyIsOneChain, firstCardsMakeADeck, storyOpensItsSeas],
    rewardstory: [jobsHaveTheirAgent],
    sidestory: [chainsHaveTwoEnds, duelsAreFought],
    skill: [somebodyHasIt()],
    village: [oneDiscoveryEach],
    'Maps/each': [seaIsWhole],
    'Buildmaps/each': [gridIsFull],
  }).map(([name, list]) => [D + name, list]),
);
