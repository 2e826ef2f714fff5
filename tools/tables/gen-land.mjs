// Writes who is met on land: the leaders (landelite) and the battles of villages, ruins, mermaid rocks and
// turtle islands (vbattlebank, mbattlebank, tbattlebank). Names are written by hand, the armies follow from
// the step of the way and the number of land teams that the player is advised to bring.
import { write } from './write.mjs';

const range = (first, last) => Array.from({ length: last - first + 1 }, (_, index) => first + index);

// name, figure, skill on land; four leaders a step, the last two are masters of the house
const leaders = {
  1: [
    ['追猪人阿蹄', 'soldier_band-brown_rags-brown', 53],
    ['蜜罐大姐', 'girl_long-black_rags-green', 21],
    ['打盹阿公', 'soldier_beard-white_fur-brown', 41],
    ['擀面杖大厨', 'fat_band-red_apron-brown', 45],
  ],
  2: [
    ['缺扣裁缝', 'soldier_cap-brown_shirt-gray', 81],
    ['半价刀客', 'soldier_tail-black_coat-brown', 25],
    ['麻袋大哥', 'fat_bald-black_rags-gray', 69],
    ['讲价二当家', 'girl_bun-black_coat-red', 17],
  ],
  3: [
    ['骨笛小哥', 'soldier_curl-black_fur-white', 21],
    ['断角猎母', 'girl_tail-red_fur-brown', 53],
    ['火堆老祖', 'soldier_beard-gray_fur-black', 29],
    ['兽皮鼓王', 'fat_band-black_fur-red', 45],
  ],
  4: [
    ['灯谜刺客', 'soldier_hood-black_robe-black', 25],
    ['折扇夫人', 'girl_bun-black_robe-red', 57],
    ['木屐力士', 'fat_bun-black_robe-white', 45],
    ['赌气浪人', 'soldier_tail-gray_robe-blue', 85],
  ],
  5: [
    ['逆流二副', 'soldier_cap-red_coat-blue', 69],
    ['风铃姐姐', 'girl_long-white_robe-blue', 65],
    ['停摆水手长', 'soldier_beard-brown_coat-gray', 85],
    ['乱发灯塔匪', 'soldier_curl-red_rags-black', 37],
  ],
  6: [
    ['长夜猎狼人', 'soldier_hood-gray_fur-gray', 53],
    ['雪窝大娘', 'girl_hood-white_fur-white', 9],
    ['毛靴大汉', 'fat_beard-brown_fur-brown', 45],
    ['冰锥猎人', 'soldier_hood-white_fur-blue', 61],
  ],
  7: [
    ['贝壳哨官', 'soldier_fish-blue_scale-blue', 33],
    ['水母灯女', 'girl_fish-white_scale-white', 37],
    ['跑调唱师', 'soldier_fish-green_robe-green', 65],
    ['半潮巨力', 'fat_fish-red_scale-red', 45],
  ],
  8: [
    ['石匠打手', 'fat_cap-gray_apron-gray', 13],
    ['蜡烛修女', 'girl_hood-white_robe-white', 9],
    ['伪金骑士', 'soldier_cap-gold_mail-gold', 73],
    ['逃僧头领', 'soldier_bald-brown_robe-brown', 85],
  ],
  9: [
    ['倒行刺客', 'soldier_hood-black_coat-black', 85],
    ['守墓副官', 'soldier_hat-gray_coat-black', 33],
    ['黑帆水鬼', 'soldier_fish-black_scale-black', 61],
    ['熄灯祭司', 'girl_hood-black_robe-black', 73],
  ],
};
// Leaders of tasks: id, name, portrait, figure, step, share of the strength of that step
const ofTasks = [
  ['se01', '偷缸贼胡三', 6241, 'soldier_cap-black_rags-brown', 1, 0.35],
  ['se02', '讨债的铁手', 6242, 'fat_bald-brown_mail-gray', 2, 1.5],
  ['se03', '守坛兽王', 6243, 'soldier_king-brown_fur-red', 3, 1.15],
  ['se04', '宫门剑士', 6244, 'soldier_bun-black_robe-white', 4, 2],
  ['se05', '赤鲨船医', 6245, 'girl_long-red_apron-white', 5, 2.3],
  ['se06', '冰窟老爹', 6116, 'fat_beard-white_fur-gray', 6, 1.8],
  ['se07', '海沟哨长', 6247, 'soldier_fish-black_scale-blue', 7, 3.4],
  ['se08', '圣晖狱长', 6248, 'soldier_beard-gold_mail-white', 8, 3.6],
  ['se09', '黑帆掌灯人', 6249, 'soldier_hood-gray_coat-black', 9, 4.6],
  ['se10', '村霸', 6250, 'fat_band-brown_shirt-red', 1, 0.8],
  ['se11', '逃债的账房', 6251, 'soldier_hat-black_robe-brown', 4, 1.1],
  ['se12', '假圣徒', 6252, 'soldier_king-gold_robe-gold', 8, 3.6],
];
// Life and attack of leaders by step. The player's captains have 2.5 and 2 at every level, but gather
// abilities, technology and better soldiers on the way; the master of a house should cost a full party about
// a third of its men. Fish folk (steps 7 and 9) are strong by themselves.
// tests/game/battle/land/land_balance.cpp plays all this.
const life = [3, 3.8, 4.2, 5, 5.8, 7.4, 6.2, 9.4, 8];
const attack = [1.3, 1.7, 1.7, 1.7, 1.9, 2.6, 1.9, 2.9, 2.4];
const elite = (name, icon, avatar, step, share) => ({
  name,
  icon,
  avatar,
  hp: (life[step - 1] * share).toFixed(1),
  atk: (attack[step - 1] * (0.5 + share / 2)).toFixed(1),
});
write('landelite', [
  ...range(1, 9).flatMap((step) =>
    leaders[step].map(([name, avatar], index) => [
      `le${step}${index + 1}`,
      elite(name, 6200 + (step - 1) * 4 + index + 1, avatar, step, index < 2 ? 1 : 1.5),
    ]),
  ),
  ...ofTasks.map(([id, name, icon, avatar, step, share]) => [id, elite(name, icon, avatar, step, share)]),
]);

// ---- armies ----

const lm = (...numbers) => numbers.map((number) => `lm${String(number).padStart(4, '0')}`);
const armies = {
  1: lm(20, 17, 1, 2, 18, 3),
  2: lm(9, 10, 11, 12, 9, 10),
  3: lm(1, 4, 2, 18, 3, 17),
  4: lm(9, 5, 10, 6, 11, 12),
  5: lm(5, 6, 8, 7, 9, 12),
  6: lm(17, 11, 18, 12, 10, 9),
  7: lm(13, 14, 15, 16, 13, 14),
  8: lm(11, 7, 10, 12, 9, 8),
  9: lm(15, 8, 14, 16, 7, 13),
  m: lm(13, 6, 14, 5, 15, 13),
  t: lm(20, 8, 3, 16, 2, 18),
};
const battles = {
  1: ['来收饼钱的岛民', '路过的饿狼', '丢了野猪的猎手', '蜜罐边的守卫'],
  2: ['收过路费的山贼', '跟人抬价的打手', '仓库后门的兄弟', '搬货搬到一半的贼'],
  3: ['敲鼓报信的哨兵', '骑鸵鸟的巡山队', '争骨头的猎人', '看守火堆的猎手'],
  4: ['先鞠躬再动手的山贼', '竹林里的木屐声', '躲雨的海盗', '不肯让路的浪人'],
  5: ['迷路三年的海盗', '捡到别人钟的贼', '风里站不稳的打手', '等天亮的水手'],
  6: ['雪堆里钻出来的狼', '抢柴火的山贼', '冻僵了还要打的汉子', '拦雪橇的狼骑'],
  7: ['嫌你脚步重的鱼人', '巡街的水母灯队', '骑龙虾的信差', '守井口的卫兵'],
  8: ['没买票的逃僧', '推销圣像的海盗', '扛着金砖的山贼', '查香火钱的打手'],
  9: ['倒着走来的影子', '不出声的黑帆兵', '数屋脊的鱼人', '提着空灯的水手'],
  m: ['听入迷的海盗', '抢着和声的鱼人', '捧着海螺的唱师', '排队献花的水手'],
  t: ['壳上的老租客', '催租的螃蟹', '背阴面的住户', '种萝卜的邻居'],
};
const bosses = {
  1: ['擀面杖大厨开饭了', '阿公被吵醒了'],
  2: ['二当家不讲价了', '麻袋大哥点货'],
  3: ['鼓王敲响了大鼓', '火堆边的老祖'],
  4: ['赌气浪人这次真生气', '木屐力士让你先请'],
  5: ['灯塔匪吹灭了灯', '停摆水手长看钟'],
  6: ['冰锥猎人的冬天', '毛靴大汉踩到你了'],
  7: ['半潮巨力翻个身', '唱师起了个高音'],
  8: ['逃僧头领回头了', '伪金骑士掉了漆'],
  9: ['熄灯祭司吹灯', '黑帆水鬼上岸'],
  m: ['歌后的保镖', '不许喝倒彩'],
  t: ['龟背上的地主', '今天收租'],
};

const lightlyHeld = ['3e', '5h', '5i']; // one troop less, or the teams that are advised would lose

/**
 * One battle for a number of land teams; an ordinary one costs a few men, the master of the house is worth
 * the whole party.
 */
function battle({ key, value, type, name, step, teams, army, turn }) {
  const boss = type === 'boss';
  // The people of rocks and islands are tough, and a small party meets no more troops than it has.
  const cramped = key === 'bank' && teams < 4;
  const troops =
    (boss ? Math.min(6, teams + (step === 2 || cramped ? 0 : 1)) : teams - (teams > 3 ? turn % 2 : 0)) -
    (lightlyHeld.includes(value) ? 1 : 0);
  const led = boss
    ? Math.min(troops, Math.ceil(teams / 2) + (step > 5 || cramped ? 1 : 0))
    : Math.max(1, Math.floor(teams / 2)) + (step === 8 ? 1 : 0);
  const row = { name, type, [key]: value };
  for (const place of range(1, 6)) {
    const fights = place <= troops;
    const leader = place <= led ? (boss && place === 1 ? 3 + (turn % 2) : 1 + ((place + turn) % 2)) : 0;
    row[`army${place}`] = fights ? army[(place - 1 + turn) % army.length] : 0;
    row[`elit${place}`] = leader ? `le${step}${leader}` : 0;
    const level = Math.min(4, Math.ceil(step / 2.5));
    row[`skill${place}`] =
      leader && (leader > 2 || step > 2) ? `ls${leaders[step][leader - 1][2] + level - 1}` : 0;
  }
  return row;
}
function bank(prefix, key, value, step, teams, names = step) {
  return [
    ...battles[names].map((name, turn) => [
      `${prefix}${turn + 1}`,
      battle({ key, value, type: 'battle', name, step, teams, army: armies[names], turn }),
    ]),
    ...bosses[names].map((name, turn) => [
      `${prefix}b${turn + 1}`,
      battle({ key, value, type: 'boss', name, step, teams, army: armies[names], turn: turn + 1 }),
    ]),
  ];
}

const letters = {
  1: ['1a', '2a', '2ax'],
  2: ['2b', '3b', '3bx'],
  3: ['2d', '3d', '3dx'],
  4: ['3c', '4c', '4cx'],
  5: ['3e', '4e', '4ex'],
  6: ['4f', '5f', '5fx'],
  7: ['4g', '5g', '5gx'],
  8: ['5h', '6h', '6hx'],
  9: ['5i', '6i', '6ix'],
};
write(
  'vbattlebank',
  Object.entries(letters).flatMap(([step, levels]) =>
    levels.flatMap((level) => bank(`v${level}`, 'level', level, +step, +level[0])),
  ),
);

// The hardest variant of each rock and island asks for one team more.
const teamsAt = {
  1: [2],
  2: [2, 3],
  3: [2, 3],
  4: [3, 4],
  5: [3, 4],
  6: [4, 5],
  7: [4, 5],
  8: [5, 6],
  9: [5, 6],
};
for (const place of ['m', 't']) {
  write(
    `${place}battlebank`,
    Object.entries(teamsAt).flatMap(([step, counts]) =>
      counts.flatMap((teams) =>
        bank(`${teams}${place}${step}`, 'bank', `${teams}${place}${step}`, +step, teams, place),
      ),
    ),
  );
}

// ---- plans of explorations: what lies on the way, by size of the port ----

const walks = {
  area_7: ['椰子掉下来之前', '光脚走一圈', '顺着饼香走', '打盹的下午', '村后那条小路', '找一口好井'],
  area_8: ['后巷的价钱', '走到灯最亮的地方', '三条街以外', '仓库后面', '跟着算盘声走', '收摊以后'],
  area_4: ['跟着鼓点走', '骨头指的方向', '火堆与火堆之间', '下风口', '野兽让出来的路', '天黑前翻过山'],
  area_9: ['雨停的那一会儿', '竹林借过', '灯笼照不到的地方', '木屐声的尽头', '三道门以后', '请先走'],
  area_5: ['顺时针走一圈', '风小的时候', '三点一刻之前', '迷路也没关系', '沿着沉船走', '风铃响过以后'],
  area_1: ['雪底下的路', '哈一口气再走', '极光够亮的晚上', '跟着狗走', '热石头还热着', '冰裂之前'],
  area_6: ['退潮的一个时辰', '轻点走', '楼上楼下', '跟着水母灯', '憋一口气', '潮水留下的楼梯'],
  area_3: [
    '三千级台阶', '不买票的那条路', '钟声和钟声之间', '蜡烛烧完以前', '擦得最亮的门后面', '忏悔室往左',
  ],
  area_2: ['屋檐之间', '没有回声的路', '提着灯走', '旧街的名字', '等信的人那边', '水退下去的地方'],
};
// good, bad, battle, choice: two plans for every size, one calmer, one rougher
const plans = {
  C: [[2, 1, 1, 1], [1, 0, 2, 1]],
  B: [[2, 1, 1, 2], [2, 0, 2, 1]],
  A: [[2, 1, 2, 2], [1, 1, 3, 1]],
  S: [[3, 1, 2, 2], [2, 0, 3, 2]],
  SS: [[3, 1, 3, 2], [2, 1, 3, 2]],
};
write(
  'landmap',
  Object.entries(walks).flatMap(([area, titles]) =>
    Object.entries(plans).flatMap(([size, mixes], index) =>
      mixes.map(([good, bad, battle, choice], turn) => [
        `${area.slice(5)}${size}${turn + 1}`,
        {
          area,
          class: size,
          utype: 0,
          info: titles[(index * 2 + turn) % titles.length],
          good,
          bad,
          battle,
          choice,
        },
      ]),
    ),
  ),
);
