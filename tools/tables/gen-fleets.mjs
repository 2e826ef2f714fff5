// Writes all computer fleets: their ships (kxnpcship), roaming pirates, hideouts, storm islands, war fleets,
// merchants, fleets and monsters of tasks, and what the development of nations means for them.
// Names are written by hand below; who sails with how many ships of which sort follows from the step of the way.
import { write } from './write.mjs';

const range = (first, last) => Array.from({ length: last - first + 1 }, (_, index) => first + index);
const tierOf = (step) => Math.ceil(step / 3);

// ---- ships: light, middle, heavy, flagship; three tiers, as armour does not grow with the level ----

const classes = {
  l: { size: 'C', sta: 1.15, sn: 0.8, fatk: 0.85, ccount: 3, ste: 46, armour: 0.6 },
  m: { size: 'B', sta: 1.2, sn: 1, fatk: 1, ccount: 4, ste: 40, armour: 1 },
  h: { size: 'A', sta: 1.5, sn: 1.4, fatk: 1.1, ccount: 5, ste: 34, armour: 1.4 },
  f: { size: 'A', sta: 1.9, sn: 1.8, fatk: 1.2, ccount: 6, ste: 36, armour: 1.6 },
};
const armourOf = [12, 66, 120];
const guns = {
  l: ['0', '0', '0'],
  m: ['0', '0', 'e2021'],
  h: ['0', 'e2021', 'e2011,e2021'],
  f: ['e2001', 'e2001,e2021', 'e2002,e2032,e2022'],
};
// Each power builds in its own way; the numbers are factors.
const yards = {
  pr: { livery: 'pirate', hulls: ['boat', 'sloop', 'caravel', 'galleon'] },
  fc: { livery: 'free', hulls: ['sloop', 'caravel', 'galleon', 'frigate'], sta: 1.05 },
  ea: { livery: 'east', hulls: ['sloop', 'junk', 'junk', 'junk'], sta: 0.92, quick: true, ste: 1.15 },
  ic: { livery: 'ice', hulls: ['longship', 'longship', 'galleon', 'frigate'], sta: 1.2, ste: 0.9 },
  ho: { livery: 'holy', hulls: ['sloop', 'caravel', 'frigate', 'liner'], range: 1.15, armour: 1.15 },
  fi: { livery: 'fish', hulls: ['boat', 'sloop', 'caravel', 'galleon'], sta: 0.95, armour: 1.4 },
  rs: { livery: 'red', hulls: ['sloop', 'caravel', 'frigate', 'frigate'], fatk: 1.12, sta: 0.92, ste: 1.1 },
  bl: { livery: 'black', hulls: ['caravel', 'galleon', 'frigate', 'liner'], fatk: 1.1, armour: 1.1 },
  gh: { livery: 'ghost', hulls: ['sloop', 'caravel', 'galleon', 'frigate'], sta: 1.1, range: 1.1 },
};
const ships = [];
const sailing = new Set();
for (const [yard, way] of Object.entries(yards)) {
  for (const tier of [1, 2, 3]) {
    Object.entries(classes).forEach(([kind, c], index) => {
      const times = (value, factor = 1, places = 2) => +(value * factor).toFixed(places);
      ships.push([
        `${yard}${kind}${tier}`,
        {
          resid: `${way.hulls[index]}_${way.livery}`,
          bodysize: kind === 'f' && tier === 3 ? 'S' : c.size,
          sta: times(c.sta, way.sta),
          sn: times(c.sn),
          fatk: times(c.fatk, way.fatk),
          famor: Math.round(armourOf[tier - 1] * c.armour * (way.armour ?? 1)),
          ccount: c.ccount,
          fprange: Math.round((290 + 20 * tier) * (way.range ?? 1)),
          fpsp: way.quick ? 9 : 11,
          ste: Math.round(c.ste * (way.ste ?? 1)),
          slot: guns[kind][tier - 1],
        },
      ]);
    });
  }
}
// Merchants: much hull, few guns.
for (const [id, livery, hull] of [['mfc', 'free', 'trader'], ['mea', 'east', 'junk'], ['mic', 'ice', 'trader'], ['mho', 'holy', 'trader']])
  ships.push([id, { resid: `${hull}_${livery}goods`, bodysize: 'A', sta: 1.4, sn: 0.6, fatk: 0.6, famor: 30, ccount: 2, fprange: 280, fpsp: 12, ste: 28, slot: '0' }]);

// ---- captains: talks by number, skill at sea ----

const skills = {
  1: 3805, 2: 3845, 3: 3885, 4: 3869, 5: 3893, 6: 3877, 7: 3817, 8: 3885, 9: 3853, 10: 3825, 11: 3833, 12: 3821, 13: 3829, 14: 3833, 15: 3889,
  16: 3861, 17: 3873, 18: 3817, 19: 3865, 20: 3829, 21: 3865, 22: 3845, 23: 3809, 24: 3841, 25: 3873, 26: 3821, 27: 3849,
  41: 3853, 42: 3833, 43: 3813, 44: 3825, 45: 3889, 46: 3861, 47: 3881, 48: 3809, 49: 3893,
  51: 3877, 52: 3829, 54: 3817, 55: 3857, 57: 3881, 58: 3861, 60: 3809, 61: 3813, 63: 3865, 64: 3833,
  66: 3853, 67: 3817, 69: 3869, 70: 3873, 71: 3869, 81: 0, 82: 0, 83: 0, 84: 0, 85: 3857, 86: 3869, 87: 3865,
};
const captains = {
  1: '单钩阿福', 2: '胡子婆', 3: '秃鹫阿三', 4: '鼠王', 5: '骰子六', 6: '账房刀', 7: '斧头小妹', 8: '牙医', 9: '狼烟大叔',
  10: '无影先生', 11: '鬼面先生', 12: '茶碗浪人', 13: '顺风耳', 14: '铜舌', 15: '秤砣妹', 16: '冰窟老爹', 17: '围巾盗', 18: '雪橇寡妇',
  19: '假鳃李', 20: '墨汁诗人', 21: '海带怪客', 22: '不悔和尚', 23: '伪经先生', 24: '金牙圣女', 25: '双面客', 26: '裹足哑叔', 27: '偷星贼',
  41: '贝宁大王', 42: '三碗寨主', 43: '黑牙婆', 44: '雾笠寨主', 45: '吊桶寨主', 46: '冰锥寨主', 47: '铅坠寨主', 48: '天边寨主', 49: '双面寨主',
  51: '秤杆上校', 52: '红契夫人', 54: '弓弦大将', 55: '剑使小夜', 57: '破冰元帅', 58: '极光猎手', 60: '审判官 维里', 61: '持烛骑士',
  63: '螯将军', 64: '沉歌祭司', 66: '赤鲨', 67: '小赤鲨', 69: '左舵', 70: '右舵', 71: '顾无灯',
  81: '城邦商人', 82: '扶月商人', 83: '霜冠商人', 84: '圣晖商人', 85: '雷公二当家', 86: '倒挂船长', 87: '不服老鬼',
};

/** kinds: ship sorts from front to back, the flagship written "F", e.g. "llF". */
function fleet({ name, captain, level = 0, yard, tier, kinds, before = {}, talks }) {
  const places = {};
  for (const place of range(1, 8)) places[`ship${place}`] = '0';
  [...kinds].forEach((kind, index) => {
    const ship = `${yard}${kind.toLowerCase()}${tier}`;
    sailing.add(ship);
    places[`ship${index + 1}`] = kind === kind.toLowerCase() ? ship : `${ship},1`;
  });
  const skill = level > 0 && skills[captain] ? skills[captain] + Math.min(4, level) - 1 : 0;
  return {
    ...before,
    name,
    captain: 6100 + captain,
    captainname: captains[captain],
    capskill: skill,
    ...places,
    atkmes: talks ? `${talks}a` : 51001 + 10 * captain,
    winmes: talks ? `${talks}w` : 51002 + 10 * captain,
  };
}

// Who sails, by step: weak, stronger, strong and strongest pirates. The capital letter leads.
const weak = ['L', 'lL', 'lM', 'llM', 'lmM', 'lmM', 'lmmM', 'lmmM', 'lmmhM'];
const firm = ['lM', 'lmM', 'lmM', 'lmmH', 'mmmH', 'lmmmH', 'mmmhH', 'lmmmhH', 'mmmhhH'];
const hard = ['lmM', 'lmF', 'mmhF', 'mmhhF', 'mmhhF', 'mmmhhF', 'mmmhhF', 'mmmhhhF', 'mmmhhhF'];
const worst = ['mmF', 'mmhF', 'mhhF', 'mhhhhF', 'mhhhhF', 'mmhhhhF', 'mhhhhhF', 'mmhhhhhF', 'mhhhhhhF'];

const pirates = {
  1: ['小舢板船队', '单钩船队', '挂钩船队', '满钩而归船队'],
  2: ['菜篮子船队', '假胡子船队', '全家老小船队', '回娘家船队'],
  3: ['掉毛船队', '羽领船队', '盘旋船队', '遮日头船队'],
  4: ['偷米船队', '长尾船队', '搬仓船队', '猫来了船队'],
  5: ['一点船队', '三点船队', '五点船队', '六六大顺船队'],
  6: ['零头船队', '分期船队', '连本带利船队', '年终结账船队'],
  7: ['劈柴船队', '双斧船队', '砍价船队', '开山船队'],
  8: ['乳牙船队', '虫牙船队', '智齿船队', '满口船队'],
  9: ['小火船队', '中火船队', '大火船队', '流水席船队'],
  10: ['绊脚船队', '黑袍船队', '无影船队', '不见五指船队'],
  11: ['早自习船队', '小考船队', '留堂船队', '期末船队'],
  12: ['头泡船队', '二泡船队', '三泡船队', '续杯船队'],
  13: ['听岔了船队', '耳语船队', '隔墙船队', '传遍全海船队'],
  14: ['没听见船队', '再说一遍船队', '铜舌船队', '震天响船队'],
  15: ['四两船队', '半斤船队', '八两船队', '压舱船队'],
  16: ['借柴船队', '冻脚船队', '老寒腿船队', '三九天船队'],
  17: ['起针船队', '平针船队', '麻花针船队', '收针船队'],
  18: ['三条狗船队', '六条狗船队', '九条狗船队', '十二条狗船队'],
  19: ['狗刨船队', '憋气船队', '假鳃船队', '救生圈船队'],
  20: ['打油船队', '绝句船队', '律诗船队', '长歌船队'],
  21: ['海带丝船队', '海带结船队', '海带汤船队', '海带林船队'],
  22: ['化缘船队', '敲钟船队', '念经船队', '功德圆满船队'],
  23: ['错页船队', '抄本船队', '精装船队', '全集船队'],
  24: ['镶边船队', '金牙船队', '赐福船队', '满口金船队'],
  25: ['左脸船队', '右脸船队', '吵架船队', '和好船队'],
  26: ['举牌船队', '摇头船队', '点头船队', '无话可说船队'],
  27: ['摘星船队', '灭灯船队', '银河船队', '天黑船队'],
};
const first = { name: '阿福的头一回', captain: 1, yard: 'pr', tier: 1, kinds: 'L' };
const roaming = [['2701', fleet(first)]];
const hideouts = [];
for (const step of range(1, 9)) {
  const tier = tierOf(step);
  for (const [kind, kinds] of [weak, firm, hard, worst].entries()) {
    for (const one of [1, 2, 3]) {
      const captain = (step - 1) * 3 + one;
      const level = kind === 0 && step < 3 ? 0 : Math.ceil((step + kind * 1.5) / 3.2);
      roaming.push([`27${step}${kind + 1}${one}`, fleet({ name: pirates[captain][kind], captain, level, yard: 'pr', tier, kinds: kinds[step - 1] })]);
    }
  }
  for (const one of [1, 2, 3]) {
    const captain = (step - 1) * 3 + one;
    hideouts.push([`rb${step}${one}`, fleet({ before: { bank: `rb${step}` }, name: `${captains[captain]}的老窝`, captain, level: Math.ceil(step / 2.5), yard: 'pr', tier, kinds: (step > 1 ? worst : hard)[step - 1] })]);
  }
}
write('kxpfleet', roaming);
write('kxrobbank', hideouts);

const storms = { 85: ['毛毛雨舰队', '瓢泼舰队', '焦头烂额舰队'], 86: ['倒着走舰队', '翻个身舰队', '头重脚轻舰队'], 87: ['不服舰队', '再来舰队', '就不沉舰队'] };
write(
  'kxstormbank',
  range(1, 9).flatMap((step) =>
    Object.entries(storms).map(([captain, names]) => [
      `st${step}${captain - 84}`,
      fleet({ before: { bank: `st${step}` }, name: names[tierOf(step) - 1], captain: +captain, level: Math.ceil(step / 2.5), yard: 'gh', tier: tierOf(step), kinds: (step > 1 ? worst : hard)[step - 1] }),
    ]),
  ),
);

// ---- powers ----

const strongholds = {
  41: ['前菜船队', '主菜船队', '压轴甜点船队'], 42: ['头碗船队', '二碗船队', '三碗船队'], 43: ['嚼槟榔船队', '黑牙船队', '老牙船队'],
  44: ['薄雾船队', '浓雾船队', '大雾船队'], 45: ['七上船队', '八下船队', '满桶船队'], 46: ['滴水船队', '冰锥船队', '冰瀑船队'],
  47: ['浮漂船队', '铅坠船队', '沉底船队'], 48: ['早起船队', '回笼觉船队', '日上三竿船队'], 49: ['正面船队', '反面船队', '翻脸船队'],
};
write(
  'warfleet_f106',
  range(1, 9).flatMap((step) =>
    ['C', 'B', 'A'].map((rank, index) => [
      `h${step}${rank}`,
      fleet({
        before: { bank: `h${step}`, rank },
        name: strongholds[40 + step][index],
        captain: 40 + step,
        level: index === 0 && step === 1 ? 0 : Math.ceil((step + index) / 3),
        yard: 'pr',
        tier: tierOf(step),
        kinds: (step === 1 ? [weak, firm, hard] : [firm, hard, worst])[index][step - 1],
      }),
    ]),
  ),
);

const cities = { 51: ['一钱舰队', '一两舰队', '一斤舰队'], 52: ['草契舰队', '白契舰队', '红契舰队'] };
write(
  'warfleet_f100',
  range(1, 9).flatMap((step) =>
    Object.entries(cities).map(([captain, names]) => [
      `c${step}${captain - 50}`,
      fleet({ before: { bank: `c${step}` }, name: names[tierOf(step) - 1], captain: +captain, level: Math.ceil(step / 3), yard: 'fc', tier: tierOf(step), kinds: hard[step - 1] }),
    ]),
  ),
);

// Nations grow through four sizes; facdevdiff says which size and level a development brings.
const nations = {
  f102: { yard: 'ea', 54: ['初弦舰队', '上弦舰队', '满弦舰队', '望月舰队'], 55: ['出鞘舰队', '落樱舰队', '无声舰队', '一闪舰队'] },
  f103: { yard: 'ic', 57: ['薄冰舰队', '厚冰舰队', '碎冰舰队', '冰山舰队'], 58: ['绿光舰队', '追光舰队', '极光舰队', '长夜舰队'] },
  f104: { yard: 'ho', 60: ['传票舰队', '开庭舰队', '宣判舰队', '终审舰队'], 61: ['烛火舰队', '提灯舰队', '火炬舰队', '长明舰队'] },
  f107: { yard: 'fi', 63: ['小螯舰队', '大螯舰队', '双螯舰队', '合钳舰队'], 64: ['低吟舰队', '和声舰队', '合唱舰队', '沉歌舰队'] },
};
const sizes = ['lmhhF', 'mmhhhF', 'mhhhhhF', 'mhhhhhhF'];
for (const [faction, { yard, ...leaders }] of Object.entries(nations))
  write(
    `warfleet_${faction}`,
    sizes.flatMap((kinds, size) =>
      Object.entries(leaders).map(([captain, names]) => [
        `w${size + 1}${captain}`,
        fleet({ before: { bank: `w${size + 1}` }, name: names[size], captain: +captain, level: size + 1, yard, tier: Math.min(3, 1 + Math.ceil(size / 1.5)), kinds }),
      ]),
    ),
  );

write('warfleet_f105', [
  ['r01', fleet({ before: { type: 0 }, name: '刷漆先遣队', captain: 67, level: 1, yard: 'rs', tier: 1, kinds: 'lmM' })],
  ['r11', fleet({ before: { type: 1 }, name: '头版头条舰队', captain: 66, level: 2, yard: 'rs', tier: 2, kinds: 'lmmhF' })],
  ['r12', fleet({ before: { type: 1 }, name: '第二版舰队', captain: 67, level: 2, yard: 'rs', tier: 2, kinds: 'mmmhH' })],
  ['r13', fleet({ before: { type: 1 }, name: '号外舰队', captain: 66, level: 3, yard: 'rs', tier: 2, kinds: 'mmhhF' })],
]);
write('warfleet_f108', [
  ['b11', fleet({ name: '左舷无灯舰队', captain: 69, level: 3, yard: 'bl', tier: 3, kinds: 'mmhhhF' })],
  ['b12', fleet({ name: '右舷无灯舰队', captain: 70, level: 3, yard: 'bl', tier: 3, kinds: 'mmmhhhF' })],
  ['b13', fleet({ name: '熄灯舰队', captain: 69, level: 4, yard: 'bl', tier: 3, kinds: 'mmhhhhF' })],
  ['b14', fleet({ name: '拔塞子舰队', captain: 70, level: 4, yard: 'bl', tier: 3, kinds: 'mhhhhhF' })],
  ['b15', fleet({ name: '等人舰队', captain: 71, level: 4, yard: 'bl', tier: 3, kinds: 'mmhhhhhF' })],
]);

// Merchants sail behind light escorts; the last place is the goods.
const merchants = {
  f100: { yard: 'fc', goods: 'mfc', captain: 81, names: ['铁桶商队', '捂紧荷包商队', '按秤说话商队', '老熟人商队'] },
  f102: { yard: 'ea', goods: 'mea', captain: 82, names: ['团扇商队', '新茶商队', '绸缎商队', '贡品商队'] },
  f103: { yard: 'ic', goods: 'mic', captain: 83, names: ['毛靴商队', '冻鱼商队', '冰酒商队', '暖石商队'] },
  f104: { yard: 'ho', goods: 'mho', captain: 84, names: ['蜡烛商队', '香料商队', '圣像商队', '金顶商队'] },
};
const escorts = { f100: ['mhhF', 'mmM', 'lM', 'L'], other: ['lM', 'lmM', 'mmhM', 'mhhF'] };
for (const [faction, { yard, goods, captain, names }] of Object.entries(merchants))
  write(
    `tradefleet_${faction}`,
    names.map((name, index) => {
      const bank = `${faction === 'f100' ? 'cm' : 'm'}${index + 1}`;
      const kinds = (escorts[faction] ?? escorts.other)[index];
      const tier = faction === 'f100' ? [2, 2, 1, 1][index] : Math.min(3, index + 1);
      const row = fleet({ before: { bank }, name, captain, yard, tier, kinds });
      for (const more of range(1, kinds.length > 3 ? 3 : 2)) row[`ship${kinds.length + more}`] = goods;
      return [`${bank}1`, row];
    }),
  );
// The worse free cities think of the player, the better they guard their goods.
write('cmdevdiff', [['-100', { cmrepo: 'cm1', diff: 16 }], ['-30', { cmrepo: 'cm2', diff: 11 }], ['0', { cmrepo: 'cm3', diff: 7 }], ['50', { cmrepo: 'cm4', diff: 4 }]]);

// Development rises with the player's rank, so nations meet him at about the level of the seas he has reached.
const levelsOfNations = [8, 10, 13, 16, 19, 23, 27, 30];
write(
  'facdevdiff',
  levelsOfNations.map((diff, index) => [index + 1, { diff, wbank: `w${Math.ceil((index + 1) / 2)}`, mbank: `m${Math.ceil((index + 1) / 2)}` }]),
);

// ---- tasks ----

// Those of the main story are set against the fleets of tests/play/story-fleets.txt, which beat them with nobody at the helm.
const story = [
  [4001, 3, 2, 'pr', 'lmM', '秃鹫盘旋船队'], [4002, 6, 5, 'pr', 'mmF', '账房刀讨债船队'], [4003, 43, 8, 'pr', 'mmmH', '黑牙婆看家船队'],
  [4004, 55, 9, 'ea', 'mmhF', '剑使小夜亲卫舰队'], [4005, 66, 12, 'rs', 'mmmhF', '赤鲨露脸舰队'], [4006, 57, 15, 'ic', 'mmmhF', '破冰元帅开道舰队'],
  [4007, 63, 16, 'fi', 'mmhhF', '螯将军合钳舰队'], [4008, 60, 17, 'ho', 'mmhhF', '审判官出庭舰队'], [4009, 69, 17, 'bl', 'mhhhF', '左舵熄灯舰队'],
  [4010, 70, 17, 'bl', 'mmhhhF', '右舵熄灯舰队'], [4011, 71, 17, 'bl', 'mmmhhhF', '顾无灯舰队'],
  [4051, 2, 2, 'pr', 'lL', '胡子婆买菜船队'], [4052, 5, 5, 'pr', 'lmF', '骰子六翻本船队'], [4053, 8, 7, 'pr', 'lmhF', '牙医出诊船队'],
  [4054, 11, 10, 'pr', 'mmhH', '鬼面先生家访船队'], [4055, 14, 13, 'pr', 'mhhF', '铜舌聋子船队'], [4056, 17, 16, 'pr', 'mmhhF', '围巾盗毛线船队'],
  [4057, 20, 19, 'pr', 'mmhhhF', '墨汁诗人采风船队'], [4058, 23, 23, 'pr', 'mmhhhF', '伪经先生签售船队'], [4059, 27, 27, 'pr', 'mmhhhhF', '偷星贼搬月船队'],
];
const stepOf = (level) => [1, 4, 6, 9, 12, 15, 18, 22, 26].filter((start) => start <= level).length;
write(
  'kxsfleet',
  story.map(([id, captain, lv, yard, kinds, name]) => {
    const { atkmes, winmes, ...row } = fleet({ name, captain, level: Math.ceil(stepOf(lv) / 2.5), yard, tier: tierOf(stepOf(lv)), kinds, talks: id });
    return [id, { ...row, lv, tasktype: id < 4050 ? 1 : 2, atkmes, winmes }];
  }),
);

// ---- monsters ----

// Life and attack behind each name are measured (see BattleTest.Measured): the fleet that one has at that step beats it in
// a minute and comes home with half its planks. Those that strike often have little attack; limbs add their own life.
const talkOf = { Dra: 91, GF: 92, Oct: 93, Hyd: 94, Puf: 95, Wha: 96 };
const monster = (id, name, mid, step, life, attack) => ({ id, name, mid, sta: life.toFixed(1), sn: (life * 8).toFixed(0), fatk: attack.toFixed(2), amr: [20, 70, 130][tierOf(step) - 1], kper: 1, fprange: 1, fpsp: 1 });
const world = [
  [1, 'Puf', '吹牛河豚', 2.4, 0.7],
  [1, 'GF', '馋嘴金鱼', 2.4, 0.38],
  [2, 'Oct_0', '抢算盘的章鱼', 4.0, 4.97],
  [2, 'Puf', '胖河豚会长', 3.5, 1.35],
  [3, 'Wha', '打鼾的鲸', 3.4, 0.71],
  [3, 'Oct_0', '偷鼓的章鱼', 4.6, 5.18],
  [4, 'GF', '照镜子的锦鲤', 3.8, 0.65],
  [4, 'Hyd_0', '不打伞的海蛇', 4.1, 7.44],
  [5, 'Oct_4', '拧表的章鱼', 2.7, 1.89],
  [5, 'Hyd_4', '怕打雷的海蛇', 2.2, 4.0],
  [6, 'Wha', '结了冰的老鲸', 4.3, 0.77],
  [6, 'Dra', '打喷嚏的小龙', 4.6, 1.22],
  [7, 'Oct_6', '搬家的章鱼', 1.9, 2.36],
  [7, 'Wha', '唱跑调的鲸', 4.0, 0.91],
  [8, 'GF', '镀金的大鱼', 3.1, 0.48],
  [8, 'Hyd_6', '忏悔的海蛇', 1.3, 2.67],
  [9, 'Dra', '守井的龙', 4.0, 1.01],
  [9, 'Wha', '没有回声的鲸', 3.8, 0.69],
  [9, 'Oct_6', '拔塞子的章鱼', 2.1, 1.52],
];
write(
  'kxmonsterbank',
  world.map(([step, mid, name, life, attack], index) => {
    const id = `mo${step}${world.slice(0, index).filter(([other]) => other === step).length + 1}`;
    const figure = mid.split('_')[0];
    return [id, { bank: `mo${step}`, ...monster(id, name, mid, step, life, attack), maplogoid: figure, atkmes: 51001 + 10 * talkOf[figure], winmes: 51002 + 10 * talkOf[figure] }];
  }),
);
const ofTasks = [
  [4101, '打嗝河豚', 'Puf', 2, 2.0, 0.6],
  [4102, '记账章鱼', 'Oct_4', 5, 1.8, 2.06],
  [4103, '月影金鲤', 'GF', 11, 2.8, 0.45],
  [4104, '雷云海蛇', 'Hyd_4', 14, 2.2, 4.04],
  [4105, '走调老鲸', 'Wha', 15, 3.6, 0.6],
  [4106, '翻身的大家伙', 'Oct_6', 21, 1.8, 1.89],
  [4107, '归墟龙', 'Dra', 22, 3.6, 1.02],
  [4151, '偷网的河豚', 'Puf', 2, 2.0, 0.6],
  [4152, '想上岸的鲸', 'Wha', 12, 3.2, 0.86],
];
write('kxmonster', ofTasks.map(([id, name, mid, lv, life, attack]) => [id, { ...monster(id, name, mid, stepOf(lv), life, attack), lv, tasktype: id < 4150 ? 1 : 2, atkmes: `${id}a`, winmes: `${id}w` }]));

// Ships that no fleet has are not built.
const goods = Object.values(merchants).map((way) => way.goods);
write('kxnpcship', ships.filter(([id]) => sailing.has(id) || goods.includes(id)));
