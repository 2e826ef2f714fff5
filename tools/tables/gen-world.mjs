// Fills the numbers of the world's tables: everything that has one row for every sea, region, class or level.
// Names and texts of seas and ports are written by hand in KXmap and kxport; this keeps them and sets the rest.
// Usage: node tools/tables/gen-world.mjs, then node tools/tables/gen-world-book.mjs
import fs from 'node:fs';

const folder = new URL('../../assets/tables/KeldData/', import.meta.url);
const read = (name) => JSON.parse(fs.readFileSync(new URL(`${name}.json`, folder), 'utf8'));
const texts = (value) =>
  typeof value === 'number'
    ? String(+value.toFixed(4))
    : Array.isArray(value)
      ? value.map(texts)
      : value && typeof value === 'object'
        ? Object.fromEntries(Object.entries(value).map(([key, one]) => [key, texts(one)]))
        : value;
// One record a line: tables of numbers are read in columns.
const write = (name, table) =>
  fs.writeFileSync(
    new URL(`${name}.json`, folder),
    `{\n${Object.entries(texts(table))
      .map(([id, row]) => `  ${JSON.stringify(id)}: ${JSON.stringify(row)}`)
      .join(',\n')}\n}\n`,
  );

// Amounts a player reads: two leading digits.
const round = (value) => {
  const unit = 10 ** Math.max(0, Math.floor(Math.log10(Math.max(1, value))) - 1);
  return Math.round(value / unit) * unit;
};
const range = (from, to) => Array.from({ length: to - from + 1 }, (_, index) => from + index);
// The same pick for the same id, so that a second run changes nothing.
const pick = (id, list, salt = 0) => list[((Number(id) * 2654435761 + salt * 40503) >>> 7) % list.length];

// The nine regions by the step of the way on which the player reaches them (docs/world.md).
const regions = {
  area_1: {
    name: '霜语海', step: 6, condition: 5, task: '20060', tlv: 1, look: 'ice', alt: 'ice2', teams: 4, letter: 'f',
    level: 15, land: 25, weather: ['SNOW', 'BLIZZ'], wind: '3,3,2,4,1', force: '1,2,3', goods: '2,3', treasure: 'B:40;A:40;S:18;SS:2',
  },
  area_2: {
    name: '无声海', step: 9, condition: 8, task: '20096', tlv: 3, look: 'ice', alt: 'dark', teams: 5, letter: 'i',
    level: 26, land: 42, weather: ['SNOW', 'DRY'], wind: '8,8,3,7', force: '0,1,2', goods: '3,4', treasure: 'A:35;S:45;SS:20',
  },
  area_3: {
    name: '圣晖海', step: 8, condition: 7, task: '20084', tlv: 2, look: 'god', alt: 'god2', teams: 5, letter: 'h',
    level: 22, land: 36, weather: ['SRAIN', 'DRY'], wind: '1,0,1,2', force: '1,2,2', goods: '3,4', treasure: 'A:50;S:40;SS:10',
  },
  area_4: {
    name: '獠牙海', step: 3, condition: 2, task: '20025', tlv: 2, look: 'wld', alt: 'wld2', teams: 2, letter: 'd',
    level: 6, land: 10, weather: ['HRAIN', 'TSTORM'], wind: '7,0,6,1', force: '1,2,3', goods: '1,2', treasure: 'C:35;B:50;A:15',
  },
  area_5: {
    name: '风眼海', step: 5, condition: 4, task: '20048', tlv: 1, look: 'fre', alt: 'storm', teams: 3, letter: 'e',
    level: 12, land: 19, weather: ['WIND', 'LSTORM'], wind: '0,2,4,6', force: '2,3,4', goods: '2,3', treasure: 'B:50;A:38;S:12',
  },
  area_6: {
    name: '沉歌海', step: 7, condition: 6, task: '20072', tlv: 1, look: 'wld', alt: 'coral', teams: 4, letter: 'g',
    level: 18, land: 30, weather: ['HRAIN', 'TSTORM'], wind: '3,4,5,2', force: '1,2,3', goods: '2,4', treasure: 'B:15;A:50;S:30;SS:5',
  },
  area_7: {
    name: '初潮海', step: 1, condition: 0, task: '0', tlv: 3, look: 'fre', alt: 'palm', teams: 1, letter: 'a',
    level: 1, land: 1, weather: ['SRAIN', 'WIND'], wind: '1,1,0,2', force: '1,2,2', goods: '1', treasure: 'C:75;B:22;A:3',
  },
  area_8: {
    name: '金秤海', step: 2, condition: 1, task: '20013', tlv: 2, look: 'fre', alt: 'fre', teams: 2, letter: 'b',
    level: 4, land: 6, weather: ['SRAIN', 'WIND'], wind: '1,2,1,0', force: '1,2,3', goods: '1,2', treasure: 'C:50;B:42;A:8',
  },
  area_9: {
    name: '千鸟海', step: 4, condition: 3, task: '20036', tlv: 1, look: 'jpn', alt: 'jpn2', teams: 3, letter: 'c',
    level: 9, land: 15, weather: ['HRAIN', 'TSTORM'], wind: '2,3,2,1', force: '1,2,3', goods: '2', treasure: 'C:15;B:55;A:25;S:5',
  },
};

const seas = read('KXmap');
const ports = read('kxport');
const cell = (sea) => {
  const area = Number(sea.area.slice(5)) - 1;
  const part = Number(sea.part);
  return [3 * (area % 3) + (part % 3), 8 - 3 * Math.floor(area / 3) - Math.floor(part / 3)];
};
const start = cell(seas['8005']);
const distance = (sea) => {
  const [x, y] = cell(sea);
  return Math.hypot(x - start[0], y - start[1]);
};
const nearest = {};
const farthest = {};
for (const sea of Object.values(seas)) {
  const far = distance(sea);
  nearest[sea.area] = Math.min(nearest[sea.area] ?? 99, far);
  farthest[sea.area] = Math.max(farthest[sea.area] ?? 0, far);
}
const owns = (id, faction) => Object.values(ports).some((port) => port.map === id && port.faction === faction);

// Blueprints and fragments that no draw gives: people of the story (docs/world.md) and ships built after a plan.
const plans = { 4: ['2112', '2308', '2207'], 6: ['2114', '2310', '2209'], 8: ['2117', '2312', '2212'] };
const plan = (id, step) => (step < 4 ? '' : `SH${pick(id, plans[step - (step % 2)] ?? plans[8], 5)}`);
// Whoever has joined by then, one after the other from sea to sea.
const company = ['8070', '8071', '8069', '8072', '8073', '8074', '8075', '8082', '8081', '8076', '8077', '8080', '8078', '8083', '8079', '8090'];
const known = [0, 3, 3, 4, 5, 6, 9, 10, 12, 14];
const turn = {};
const friend = (kind, step) => {
  const key = `${kind}${step}`;
  turn[key] = (turn[key] ?? step) + 1;
  // The last sea is where one hears of the two who join there: every other sea tells of them.
  if (step === 9 && turn[key] % 2) return `SA${company.at(turn[key] % 4 === 1 ? -1 : -2)}`;
  return `SA${company[turn[key] % known[step]]}`;
};

const map = {};
const diff = {};
const invest = {};
const pirates = {};
const floats = {};
const loot = {};
const finds = {};
for (const [id, sea] of Object.entries(seas)) {
  const region = regions[sea.area];
  const { step } = region;
  // 0 where the region begins, 1 at its far end.
  const deep = (distance(sea) - nearest[sea.area]) / (farthest[sea.area] - nearest[sea.area]);
  const level = region.level + Math.round(deep * (step === 1 ? 2 : step < 6 ? 3 : 4));
  const land = region.land + Math.round(deep * (step === 1 ? 4 : step < 6 ? 4 : 6));

  map[id] = {
    name: sea.name,
    area: sea.area,
    part: sea.part,
    terrainid: pick(id, [region.look, region.look, region.alt]),
    sislandnum: pick(id, [4, 5, 6, 7, 8], 1),
    profit: id === '8005' ? 1 : pick(id, [1, 1, 0], 2),
    goods: region.goods,
    windd: region.wind,
    windp: region.force,
    nweather: id === '8005' ? 'SRAIN' : region.weather[0],
    sweather: id === '8005' ? '0' : region.weather[1],
    frame: 0,
  };
  diff[id] = {
    battlelv: level,
    // The war-fleet lesson attacks a port of the south sea with two small ships.
    pflv: id === '8008' ? 1 : level,
    // Below the level of the step: a player cannot pay for the skills and fifth stars of five captains.
    landlv: land - [0, 0, 0, 1, 2, 5, 5, 6, 11][step - 1],
    elitlv: Math.min(50, land + 3),
    deflv: Math.min(10, step + (deep > 0.6 && step > 1 ? 1 : 0)),
    f100: owns(id, 'f100') ? `c${step}` : 0,
    f106: owns(id, 'f106') ? `h${step}` : 0,
  };

  const gold = round(20000 * 1.55 ** (step - 1) * (1 + deep * 0.3));
  const ore = ['6101', '6102', '6103', '6104'].slice(0, Math.min(4, Math.ceil(step / 2)));
  invest[id] = [`6601,${gold}`, ...ore.map((mat, index) => `${mat},${round((500 * 1.4 ** (step - 1)) / (index + 1))}`)].join(';');

  const fleet = (kind, count) => (count ? `${count};${range(1, 3).map((one) => `27${step}${kind}${one}`).join(',')}` : '0');
  pirates[id] = {
    b_class: fleet(1, 3),
    a_class: fleet(2, id === '8005' ? 0 : deep > 0.3 ? 2 : 1),
    s_class: fleet(3, deep > 0.5 && step > 1 ? 1 : 0),
    ss_class: fleet(4, deep > 0.8 && step > 2 ? 1 : 0),
  };

  const pay = 1.35 ** (step - 1);
  const some = (count, amount) => `${count};${[0.6, 1, 1.5].map((factor) => round(amount * factor)).join(',')}`;
  floats[id] = {
    fgold: some(8, 460 * pay),
    fwood: some(6, 46 * pay),
    fsilver: some(step > 2 ? 4 : 2, 13 * pay),
    fcopper: some(4, 31 * pay),
    firon: some(step > 1 ? 4 : 2, 21 * pay),
    fbattle: id === '8005' ? '0' : `1;${range(1, 3).map((one) => `27${step}1${one}`).join(',')}`,
    ffood: '4;3,5,8',
    fsailor: '3;1,1,2',
  };

  const win = 3500 + 1500 * level;
  loot[id] = {
    pirate: `6601,${round(win)},10000;6101,${round(160 * pay)},8000;6102,${round(120 * pay)},8000;6103,${round(30 * pay)},4000;6104,${round(15 * pay)},3000;1011,${1 + step},6000;1013,1,${step > 2 ? 1500 : 600}`,
    base: `6601,${round(win * 6)},10000;6103,${round(250 * pay)},10000;6104,${round(120 * pay)},10000;1012,${20 + 10 * step},10000;${step < 4 ? 2011 : step < 7 ? 2012 : 2013},${2 + (step % 3)},5000;${friend('hold', step)},${10 + 2 * step},10000${step < 4 ? '' : `;${plan(id, step)},1,6000`}`,
  };

  const purse = round(1500 * pay);
  finds[id] = {
    village: `6601,${round(5000 * pay)},10000;6101,${round(200 * pay)},6000;6102,${round(150 * pay)},5000;1011,${2 + step},5000;1012,${5 + 3 * step},3000`,
    port: `6601,${round(9000 * pay)},10000;6103,${round(160 * pay)},7000;6104,${round(70 * pay)},6000;1011,${4 + 2 * step},10000;1013,${Math.ceil(step / 3)},4000;1012,${15 + 5 * step},10000;${friend('ruin', step)},${5 + step},6000${step < 4 ? '' : `;${plan(id, step)},1,1800`}`,
    gdrop: [
      `6601,${purse}`,
      `6101,${round(90 * pay)}`,
      `6102,${round(70 * pay)}`,
      `6103,${round(45 * pay)};6002,5`,
      '6002,10',
      `1011,${1 + Math.floor(step / 2)}`,
      '6009,1',
    ],
    bdrop: [`6601,${round(purse * 1.3)}`, `6103,${round(60 * pay)}`, `6104,${round(25 * pay)}`, `1011,${1 + Math.ceil(step / 2)}`, '6009,1;6002,5'],
    cdrop: [`6601,${purse};6002,10`, `6601,${round(purse * 1.8)};6002,-10`, `6002,8;1011,${1 + Math.floor(step / 3)}`, '6009,1;6002,-5', `6101,${round(130 * pay)};6601,${round(purse * 0.8)}`],
  };
}
write('KXmap', map);
write('KXDiff', diff);
write('kxinvest', invest);
write('piratespawn', pirates);
write('floatspawn', floats);
write('kxregiondrop', loot);
write('vlanddrop', finds);

const size = { C: 1, B: 2, A: 3, S: 4, SS: 5 };
for (const [id, port] of Object.entries(ports)) {
  const region = regions[port.area];
  const big = size[port.class] > 2 ? 1 : 0;
  const { name, info, map: sea, area, class: rank, isport, faction, terrain, mine } = port;
  ports[id] = {
    name, info, map: sea, area, class: rank, isport, faction, terrain, mine,
    mclass: Math.min(5, size[rank] + (pick(id, [0, 0, 0, 1], 3) && rank !== 'SS' ? 1 : 0)),
    landclass: isport === '1' ? '0' : `${region.teams + big}${region.letter}`,
    eliteland: `${region.teams + 1}${region.letter}x`,
  };
}
write('kxport', ports);

// Sea events: four of each kind a region, numbered by difficulty.
const variants = {};
// Titles of the explorations, four a step.
const titles = {
  mrock: `走调的二重唱 礁石上的梳妆台 借袜子的歌声 会笑的泡沫
    合唱团招新 海妖的理发店 唱欠条的人 三个声部四个人
    骨笛与尾巴 鼓声里的人鱼 篝火边的湿脚印 狼嚎当低音
    撑伞的人鱼 没唱完的和歌 灯笼下的倒影 雨落在琴弦上
    转圈的圆舞曲 钟点不对的小夜曲 风把歌词吹走了 从昨天传来的歌
    冻住的高音 冰上的钢琴课 呵气成曲 极光伴奏
    水下剧场的前排 一句唱一天 鱼人外婆的摇篮 没有换气的咏叹调
    没有门票的圣歌 金嗓子的忏悔 石阶上的尾音 收费的回音
    没有声音的合唱 只张嘴的歌 最后一个听众 迟到三百年的返场`,
  trock: `会动的小岛 龟背上的椰子树 打瞌睡的山坡 岛在打嗝
    龟背集市 会还价的老龟 壳里的房客 搬家的山
    长牙的礁石 龟背上的鼓点 老龟的牙疼 不肯让路的岛
    龟背茶会 岛主今天不在家 鞠躬的山 慢了十年的信使
    追自己尾巴的岛 迷路的老龟 顺时针的山谷 龟背上的钟楼
    结了冰的壳 背着雪屋的老龟 春天才醒的岛 热水泡脚的山
    半个身子在水里 鱼人的旧校车 长满灯的壳 海沟来的邻居
    朝圣的老龟 壳上的小教堂 走完第一千级 背着忏悔的山
    不留脚印的岛 壳里有一扇门 老龟的最后一趟 它记得旧凯尔德`,
};
for (const [kind, list] of Object.entries(titles)) titles[kind] = list.split(/\s+/);
const events = { mrockbattle: {}, trockbattle: {}, stormbattle: {}, pfleetbattle: {}, monsterbattle: {} };
for (const [area, region] of Object.entries(regions).sort((a, b) => a[1].step - b[1].step)) {
  const { step } = region;
  const pay = 1.35 ** (step - 1);
  const teams = step === 1 ? 2 : region.teams;
  variants[area] = range(1, 4).map((one) => step * 10 + one);
  for (const one of range(1, 4)) {
    const id = step * 10 + one;
    const rich = pay * (1 + one * 0.25);
    const land = Math.min(50, region.land + one + (step > 1 ? 2 : 1));
    const sea = region.level + Math.min(one - 1, step < 3 ? 2 : 3);
    const essence = step < 4 ? 2011 : step < 7 ? 2012 : step < 9 ? 2013 : 2014;
    // Ruins and strongholds give their blueprints once; these come back.
    const piece = (shift) => (step < 4 ? '' : `;SH${plans[Math.min(8, step - (step % 2))][(one + shift) % 3]},1,3500`);
    const walk = (kind) => ({
      info: titles[kind][(step - 1) * 4 + one - 1],
      diff: land,
      bank: `${Math.min(6, teams + (one === 4 && step > 1 ? 1 : 0))}${kind[0]}${step}`,
      good: 1 + (one % 2),
      bad: one > 2 ? 1 : 0,
      battle: 1 + Math.floor(one / 2),
      choice: one % 3 === 0 ? 2 : 1,
      gdrop: [`6601,${round(2200 * rich)}`, `6104,${round(35 * rich)}`, '6002,12', '6009,1', `1011,${1 + Math.ceil(step / 2)}`],
      bdrop: [`6601,${round(2800 * rich)}`, `6103,${round(80 * rich)}`, `1011,${2 + Math.ceil(step / 2)}`],
      cdrop: [`6601,${round(2500 * rich)};6002,10`, '6009,2;6002,-10', `6104,${round(40 * rich)};6101,${round(160 * rich)}`],
    });
    events.mrockbattle[id] = {
      ...walk('mrock'),
      enddrop: `6601,${round(9000 * rich)},10000;1013,${1 + Math.floor(step / 3)},10000;${essence},${1 + one},6000;6104,${round(110 * rich)},8000`,
    };
    events.trockbattle[id] = {
      ...walk('trock'),
      enddrop: `6601,${round(10000 * rich)},10000;6101,${round(500 * rich)},10000;6102,${round(320 * rich)},8000;1011,${4 + 2 * step},7000`,
    };
    events.stormbattle[id] = {
      bank: `st${step}`,
      diff: sea + 1,
      drop: `6601,${round(14000 * rich)},10000;6103,${round(350 * rich)},10000;6104,${round(140 * rich)},7000;1012,${20 + 10 * step},6000${piece(0)}`,
    };
    events.pfleetbattle[id] = {
      bank: `rb${step}`,
      diff: sea,
      drop: `6601,${round(12000 * rich)},10000;6103,${round(180 * rich)},7000;1011,${3 + 2 * step},8000;1014,${10 + 5 * one},3000`,
    };
    events.monsterbattle[id] = {
      bank: `mo${step}`,
      diff: sea,
      drop: `6601,${round(11000 * rich)},10000;${essence},${2 + one},10000;1013,${1 + Math.floor(step / 3)},8000;6104,${round(90 * rich)},6000${piece(1)}`,
    };
  }
}
for (const [name, table] of Object.entries(events)) write(name, table);

const order = ['area_1', 'area_2', 'area_3', 'area_4', 'area_5', 'area_6', 'area_7', 'area_8', 'area_9'];
write(
  'KXRegion',
  Object.fromEntries(
    order.map((area, index) => {
      const { name, condition, task, tlv, treasure } = regions[area];
      const list = variants[area].join(';');
      return [
        area,
        {
          name, loc: `${index % 3},${2 - Math.floor(index / 3)}`, condition, task, tlv, treasure,
          // The story needs the turtle of 8006, which gets the first variant; only the three highest come back.
          trock: area === 'area_7' ? '12;11;13;14' : list, tlocal: area === 'area_7' ? '8006' : '0', mrock: list, pfleet: list, monster: list, storm: list,
        },
      ];
    }),
  ),
);

// Port walls: which cannons stand where, and how much they hold.
const defence = {};
for (const area of order) {
  const { step } = regions[area];
  const strong = Math.min(4, Math.ceil(step / 2));
  for (const rank of Object.keys(size)) {
    if (!Object.values(ports).some((port) => port.area === area && port.class === rank)) continue;
    const guns = Math.min(5, size[rank] + (step > 4 ? 1 : 0));
    for (const one of [1, 2]) {
      // Middle place first, then outward; every second gun is of the other kind.
      const places = [3, 2, 4, 1, 5].slice(0, guns);
      const row = { region: area, class: rank };
      for (const place of range(1, 5)) {
        const turn = places.indexOf(place);
        row[`cannon${place}`] = turn < 0 ? '0' : `pc${(turn + one) % 2 ? 1 : 2}${strong}`;
      }
      defence[`d${step}${rank}${one}`] = row;
    }
  }
}
write('kxportdef', defence);
write(
  'kxportdeflv',
  Object.fromEntries(range(1, 10).map((level) => [level, { end: round(400 * 1.92 ** (level - 1)), fp: round(6.4 * 1.5 ** (level - 1)), npcrd: 1 }])),
);
write(
  'kxreward',
  Object.fromEntries([20, 35, 55, 90, 140].map((produce, index) => [index + 1, { produce, reward: produce * 20 }])),
);

// Loot of merchants, for every level a fleet can have.
write(
  'treasuredrop',
  Object.fromEntries(
    range(1, 40).map((level) => [
      level,
      { coin: round(3000 + 1300 * level), drop: level < 6 ? 'C:80;B:20' : level < 12 ? 'C:40;B:50;A:10' : level < 20 ? 'B:60;A:35;S:5' : level < 28 ? 'B:20;A:55;S:23;SS:2' : 'A:50;S:40;SS:10' },
    ]),
  ),
);

// Force tasks. Counting goes on over all ranks, so every level asks for more than the one before.
// A level asks for sea events of the step behind the player; [kind, number, plan of a ship].
const deeds = {
  1: [['findsea', 4], ['findport', 9], ['pirate', 3], ['trade', 3], ['floating', 10], ['business', 2]],
  2: [['findsea', 9], ['landexplore', 6], ['trade', 8], ['invest', 3], ['rob', 1], ['explore', 1], ['buildship', 1, '2301']],
  3: [['findport', 40], ['pirate', 15], ['trock', 2], ['discovery', 1], ['upgrade', 4], ['warfleet', 4], ['storm', 1]],
  4: [['findsea', 22], ['trade', 20], ['explore', 5], ['mermaid', 2], ['invest', 7], ['floating', 80], ['buildship', 1, '2304']],
  5: [['landexplore', 18], ['buildvillage', 6], ['monster', 2], ['rob', 3], ['businessfleet', 7], ['business', 6], ['discovery', 2]],
  6: [['findport', 100], ['pirate', 60], ['storm', 2], ['trock', 3], ['invest', 12], ['upgrade', 10], ['buildship', 1, '2205']],
  7: [['findsea', 46], ['trade', 55], ['mermaid', 3], ['explore', 16], ['explorefleet', 14], ['monster', 3], ['floating', 260]],
  8: [['explore', 25], ['discovery', 14], ['rob', 4], ['storm', 3], ['business', 7], ['buildvillage', 14], ['warfleet', 15]],
  9: [['findport', 180], ['pirate', 160], ['trock', 4], ['monster', 4], ['invest', 24], ['trade', 120], ['buildship', 1, '2113']],
  10: [['findsea', 81], ['pirate', 300], ['explore', 40], ['mermaid', 4], ['storm', 4], ['discovery', 24], ['businessfleet', 22]],
};
const variantTables = { trock: 'trockbattle', mermaid: 'mrockbattle', rob: 'pfleetbattle', storm: 'stormbattle', monster: 'monsterbattle' };
const childach = {};
for (const [lv, list] of Object.entries(deeds)) {
  const pay = 1.45 ** (lv - 1);
  list.forEach(([con, num, plan], index) => {
    const table = variantTables[con];
    const step = Math.max(1, lv - 1);
    const rewards = [
      `6601,${round(9000 * pay)};1014,${20 + 5 * lv}`,
      `6101,${round(500 * pay)};6102,${round(350 * pay)};1014,${20 + 5 * lv}`,
      `6103,${round(180 * pay)};1011,${4 + 2 * lv};1014,${20 + 5 * lv}`,
      `6104,${round(80 * pay)};1013,${1 + Math.floor(lv / 2)};1014,${20 + 5 * lv}`,
      `1012,${30 + 25 * lv};6601,${round(5000 * pay)};1014,${20 + 5 * lv}`,
    ];
    childach[`ca${String(lv).padStart(2, '0')}${index + 1}`] = {
      lv, con, num: table ? 1 : num, pid: table ? events[table][step * 10 + num].diff : (plan ?? '0'), normal: rewards[index % rewards.length],
    };
  });
}
write('childach', childach);
