// Writes the player's ships (kxship) and their equipment (kxequip, kxcannoneffec, kxequipeffec).
// Names, characters and texts are written by hand; the numbers of a row come from its rank and type, and
// from what makes it different. So one curve is changed in one place.
import { write } from './write.mjs';

const ranks = ['C', 'B', 'A', 'S', 'SS'];

// An exploration ship by rank, from C to SS.
const plain = {
  speed: [19, 20, 21, 22, 23],
  steer: [42, 40, 38, 36, 34],
  armor: [18, 36, 60, 90, 126],
  sta: [250, 400, 620, 950, 1400],
  stalv: [20, 30, 42, 58, 75],
  sailorc: [24, 36, 50, 66, 85],
  saillv: [1, 1, 2, 2, 2],
  cargo: [90, 130, 180, 240, 310],
  cargolv: [4, 5, 6, 8, 10],
  atkrat: [0, 0.05, 0.1, 0.15, 0.2],
  atklv: [0.02, 0.02, 0.025, 0.025, 0.03],
  cannon0: [3, 4, 5, 6, 7],
  DeckSlot: [0, 1, 2, 2, 3],
  ArmSlot: [1, 1, 2, 2, 3],
  troom: [2, 3, 4, 5, 6],
  maxlv: [10, 15, 20, 25, 30],
  gold: [18000, 95000, 360000, 1100000, 3200000],
  wood: [400, 1500, 5200, 15000, 42000],
  copper: [250, 900, 3000, 9500, 26000],
  iron: [0, 500, 2400, 8500, 22000],
  silver: [0, 0, 900, 5500, 18000],
  time: [2, 15, 60, 180, 480],
};
// Trade ships carry what the market of a port can sell, the dear ones that of a raised market; guns and
// treasures stay at home.
const trade = {
  cargo: [115, 150, 300, 480, 750],
  cargolv: [3, 3, 5, 7, 9],
  cannon0: [0, 0, 0, 0, 0],
  DeckSlot: [0, 0, 0, 0, 0],
  ArmSlot: [0, 0, 1, 1, 1],
  troom: [0, 0, 0, 0, 0],
};
// What the type changes: added to counts and speeds, a factor for everything else.
const added = ['speed', 'troom', 'maxlv', 'cannon0', 'DeckSlot', 'ArmSlot'];
const types = {
  0: {},
  1: {
    sta: 0.75,
    stalv: 0.75,
    sailorc: 0.6,
    atkrat: 0,
    atklv: 0,
    armor: 0.6,
    speed: -2,
    steer: 0.8,
    gold: 0.85,
  },
  2: {
    sta: 1.45,
    stalv: 1.45,
    sailorc: 1.3,
    cargo: 0.6,
    cargolv: 0.5,
    cannon0: 1,
    atkrat: 1.5,
    atklv: 1.1,
    armor: 1.3,
    speed: -2,
    steer: 0.9,
    troom: -9,
    DeckSlot: 1,
    ArmSlot: 1,
    gold: 1.15,
  },
};

// id, name, type, rank, shipyard level (99: no yard announces it), build (0 with materials, 1 with
// blueprints, 2 only given), look, what is different, text
const ships = [
  [
    '2101', '慢半拍号', 0, 'C', 99, 2, 'sloop_green', { speed: -1, troom: 1, maxlv: 10, sta: 1.05 },
    '奶奶留下的旧船。喊“左满舵”，它想一想，然后左满舵。从没撞过东西，因为大家都等它。',
  ],
  [
    '2106', '椰子壳号', 0, 'C', 1, 0, 'boat_tan',
    { speed: 2, steer: 1.25, sta: 0.85, gold: 1 / 36, wood: 0.25, copper: 0 },
    '轻得打个喷嚏都会转向。有两种颜色：湿的和干的。几根木头就能造。',
  ],
  [
    '2107', '问路人号', 0, 'C', 2, 0, 'sloop_blue', { cargo: 1.25, troom: 1 },
    '船头永远偏左三度，因此永远有理由靠岸，问问路，顺便吃顿饭。',
  ],
  [
    '2108', '风筝线号', 0, 'B', 3, 0, 'caravel_white', { speed: 3, steer: 1.2, sta: 0.88 },
    '老榫说这丫头不是在航行，是被风放出去的。线头在船长手里，最好别松。',
  ],
  [
    '2103', '拾贝姑娘号', 0, 'B', 99, 2, 'caravel_coral', { troom: 3, cargo: 1.15, speed: 1 },
    '船舷嵌满贝壳，每个都是一次平安回来。还空着很大一片，请慢慢填。',
  ],
  [
    '2109', '老茶壶号', 0, 'B', 3, 0, 'caravel_copper', { cargo: 1.5, sta: 1.1, speed: -1 },
    '肚大嘴小，冒着热气。远航四十天，第四十天的汤和第一天一样烫。',
  ],
  [
    '2104', '夜猫子号', 0, 'B', 99, 2, 'caravel_night', { atkrat: 0.1, speed: 2 },
    '白天打盹，天一黑就精神。桅顶那对铜眼睛，据说真的会眨。',
  ],
  [
    '2110', '望乡楼号', 0, 'A', 4, 0, 'galleon_green', { sailorc: 1.2, sta: 1.08 },
    '桅楼上多修了一层，专给想家的人站。规矩只有一条：哭完要顺便报个方位。',
  ],
  [
    '2111', '犟脖子号', 0, 'A', 5, 0, 'galleon_red', { armor: 1.4, steer: 0.85, atkrat: 0.05 },
    '从不顺着风走，也不顺着人走。船长若想向东，通常得客气地请它向西。',
  ],
  [
    '2112', '借东风号', 0, 'A', 5, 1, 'junk_sky', { speed: 4, steer: 1.15, sta: 0.92 },
    '扶月国的快船，欠条贴满舱壁，全是写给风的：今借东风一阵，来年奉还。',
  ],
  [
    '2105', '半张地图号', 0, 'A', 99, 2, 'galleon_gold', { troom: 3, speed: 2, cargo: 1.2 },
    '甲板上绘着奶奶的半张海图。剩下那一半，是故意留给你画的。',
  ],
  [
    '2113', '摘星钩号', 0, 'S', 6, 0, 'frigate_night', { atkrat: 0.05, speed: 1 },
    '船首像是个踮脚的小女孩，手里举着钩子。每升一级，老榫就把她的脚跟再垫高一点。',
  ],
  [
    '2114', '鲸歌摇篮号', 0, 'S', 6, 1, 'frigate_white', { sta: 1.2, sailorc: 1.15, speed: -1 },
    '龙骨用一整根自愿搁浅的鲸肋做成。夜里它轻轻地晃，水手们说梦都是同一首歌。',
  ],
  [
    '2115', '晒被子号', 0, 'S', 7, 0, 'frigate_patch', { cargo: 1.4, armor: 1.2 },
    '帆是各岛大娘捐的百家被，逆风时暖和，顺风时更暖和。海盗见了会想起自己的妈。',
  ],
  [
    '2116', '天亮再说号', 0, 'SS', 8, 0, 'liner_dawn', { sta: 1.35, atkrat: 0.2 },
    '船长室没有窗，只有一句刻在门上的话。多少次该投降的夜里，它替船长做了决定。',
  ],
  [
    '2117', '定金号', 0, 'SS', 4, 1, 'liner_lamp',
    {
      speed: 2,
      troom: 3,
      sta: 1.12,
      cargo: 1.2,
      gold: 0.5,
      wood: 0.012,
      copper: 0.008,
      iron: 0.4,
      time: 1 / 96,
    },
    '奶奶当年订下的船，能挂九口钟，只付了定金。船厂等了十二年，尾款一栏写着：由我孙子来付。',
  ],
  [
    '2102', '大肚子号', 1, 'C', 99, 2, 'trader_green', { maxlv: 5 },
    '奶奶运咸菜用的货船。洗了三年，卖出去的每匹布仍略带一点开胃的香气。',
  ],
  ['2301', '任劳号', 1, 'C', 1, 0, 'trader_tan', { gold: 0.9 }, '还有一艘叫“任怨号”，下水第二天就辞职了。'],
  [
    '2303', '两头翘号', 1, 'C', 2, 0, 'trader_blue', { cargo: 0.85, speed: 3 },
    '船头船尾都翘着，像在微笑。到得再早，也得笑着等买主睡醒。',
  ],
  [
    '2302', '好商量号', 1, 'B', 99, 2, 'trader_red', { speed: 2, cargo: 1.1 },
    '金秤海的老货船，舱门上挂着一块牌子，正面“不讲价”，反面“好商量”。风大，牌子总在转。',
  ],
  [
    '2304', '胖掌柜号', 1, 'B', 3, 0, 'trader_amber', { cargo: 1.2, speed: -1 },
    '吃水很深，架子很大。进港要三条小船拉，出港要六条，因为它赚了钱。',
  ],
  [
    '2305', '不着急号', 1, 'B', 3, 0, 'trader_moss', { sta: 1.4, speed: -2, cargo: 1.25 },
    '运冰的船，到岸时冰都化了。它改运水，从此名声很好。',
  ],
  [
    '2306', '千层糕号', 1, 'A', 4, 0, 'trader_white', { cargo: 1.15 },
    '七层货舱，最底下那层至今没人找到过梯子。里面有人按月交房租。',
  ],
  [
    '2307', '过桥米号', 1, 'A', 5, 0, 'junk_red', { speed: 4, cargo: 0.9 },
    '米还没凉，它已经过了三座桥。可买主只收凉米，它只好在桥头等着。',
  ],
  [
    '2308', '瓷娃娃号', 1, 'A', 5, 1, 'junk_white', { cargo: 1.35, sta: 0.7 },
    '专运瓷器，连水手走路都踮着脚。二十年没碎过一只碗，第二十一年碎了一只，全船默哀。',
  ],
  [
    '2309', '搬家号', 1, 'S', 6, 0, 'liner_city', { cargo: 1.1, sailorc: 1.2 },
    '整条街住在船上，门牌齐全。靠港时，邻居们照例为停在谁家门口吵一架。',
  ],
  [
    '2310', '月月有余号', 1, 'S', 6, 1, 'junk_gold', { cargo: 1.3, speed: 2 },
    '船尾画了十二条鱼，每条管一个月。账房说五月那条瘦一点，所以五月别进货。',
  ],
  [
    '2311', '搬山号', 1, 'SS', 9, 0, 'liner_barge', { cargo: 1.15, speed: -1 },
    '传说老板嫌山挡了海景，就造了它。山搬走以后，海景也没了，因为全被它挡住。',
  ],
  [
    '2312', '聚宝盆号', 1, 'SS', 9, 1, 'liner_gold', { cargo: 1.4, speed: 1 },
    '金不换只在梦里见过的船。他不肯上去，说怕醒。',
  ],
  [
    '2204', '倔驴号', 2, 'C', 1, 0, 'sloop_iron', { sta: 1.1 },
    '炮一响就往前冲，不响也往前冲。让它后退的办法只有一个：在它身后放一根胡萝卜。',
  ],
  [
    '2201', '炮仗号', 2, 'C', 2, 0, 'sloop_red', { atkrat: 0.1, sta: 0.85, speed: 2 },
    '脾气急，引线短。每打完一仗都要重刷一遍漆，水手已经会用五种红色骂人。',
  ],
  [
    '2202', '门神号', 2, 'B', 3, 0, 'caravel_iron', { sta: 1.2, armor: 1.4, speed: -2 },
    '船头两块旧城门板，左边画将军，右边也画将军。海盗敲门，它就开炮。',
  ],
  [
    '2203', '回马枪号', 2, 'B', 3, 0, 'caravel_red', { speed: 3, steer: 1.35, atkrat: 0.06 },
    '擅长逃跑。逃到对方放松警惕为止。',
  ],
  [
    '2205', '铁匠铺号', 2, 'A', 4, 0, 'galleon_iron', { armor: 1.3, sta: 1.05 },
    '甲板中央真有一座炉子。打仗时修船，不打仗时给各村修锅，后者名气更大。',
  ],
  [
    '2206', '三姐妹号', 2, 'A', 5, 0, 'galleon_blue', { cannon0: 1, sta: 0.95 },
    '三层炮甲板，三位炮长，互不说话。谁先开炮，另外两层就一定要更响。',
  ],
  [
    '2207', '醒木号', 2, 'A', 5, 1, 'galleon_black', { atkrat: 0.2, steer: 1.2 },
    '说书人的船。一炮定场，全海安静，接下来的故事由他讲。',
  ],
  [
    '2208', '山门号', 2, 'S', 6, 0, 'frigate_stone', { sta: 1.25, armor: 1.25, speed: -2 },
    '圣晖教国拆下来的一座山门，钉了龙骨就漂起来了。僧人们追了它三天，求它小声点。',
  ],
  [
    '2209', '打更人号', 2, 'S', 6, 1, 'frigate_lantern', { speed: 3, atkrat: 0.1 },
    '每到半夜准时开一炮，风雨无阻。附近的海盗渐渐习惯了按时睡觉。',
  ],
  [
    '2210', '雷公账本号', 2, 'S', 7, 0, 'frigate_storm', { cannon0: 1, atkrat: 0.05 },
    '谁欠过它一炮，舱壁上都记着。红笔划掉的已经还清，划了两道的还过头了。',
  ],
  [
    '2211', '别喊号', 2, 'SS', 10, 0, 'liner_iron', { sta: 1.15, armor: 1.2 },
    '沈棠的座舰，铁木三层。名字来自全船唯一的纪律：战斗时，任何人不得大声叫炮长的姓。',
  ],
  [
    '2212', '潮钟号', 2, 'SS', 9, 1, 'liner_bell', { cannon0: 1, atkrat: 0.1, speed: 2 },
    '船身形如倒扣的钟。每一次齐射都会响很久，久到敌人有时间想想自己为什么在这里。',
  ],
];

// What makes a row different is said in these words.
function mustKnow(id, different, words) {
  for (const word of Object.keys(different)) {
    if (!words.includes(word)) throw new Error(`${id}: "${word}" is none of ${words.join(', ')}`);
  }
}

const price = (value) => {
  const step = value >= 200000 ? 10000 : value >= 20000 ? 1000 : value >= 1000 ? 50 : 10;
  return Math.round(value / step) * step;
};

write(
  'kxship',
  ships.map(([id, name, type, rank, blv, build, resid, different, info]) => {
    mustKnow(id, different, Object.keys(plain));
    const index = ranks.indexOf(rank);
    const value = (column) => {
      let result = (type === 1 && trade[column] ? trade : plain)[column][index];
      for (const change of [types[type][column], different[column]]) {
        if (change === undefined) continue;
        // The attack of one ship is a few points more, not a share more.
        result =
          added.includes(column) || (column === 'atkrat' && change === different[column])
            ? Math.max(0, result + change)
            : result * change;
      }
      return result;
    };
    const whole = (column, step = 1) => Math.round(value(column) / step) * step;
    const ratio = (column) => +value(column).toFixed(3);
    return [id, {
      id,
      name,
      info,
      type,
      rank,
      resid,
      bodysize: { C: 'C', B: 'B', A: 'A', S: 'A', SS: 'S' }[rank],
      logoid: id,
      speed: value('speed'),
      splv: type === 0 ? 0.3 : 0.2,
      steer: whole('steer'),
      armor: whole('armor'),
      sta: whole('sta', 10),
      stalv: whole('stalv'),
      sailorc: whole('sailorc'),
      saillv: value('saillv'),
      cargo: whole('cargo', 5),
      cargolv: whole('cargolv'),
      atkrat: ratio('atkrat'),
      atklv: ratio('atklv'),
      cannon0: value('cannon0'),
      DeckSlot: value('DeckSlot'),
      ArmSlot: value('ArmSlot'),
      troom: value('troom'),
      maxlv: value('maxlv'),
      build,
      blv,
      gold: price(value('gold') * (build === 1 ? 0.5 : 1)),
      wood: price(value('wood')),
      copper: price(value('copper')),
      iron: price(value('iron')),
      silver: price(value('silver')),
      time: value('time'),
    }];
  }),
  ['time'],
);

// ---- equipment ----

const cannonAttack = [7, 11, 16, 23, 32];
const armour = [12, 22, 32, 38, 44];
const gold = [6000, 28000, 90000, 260000, 700000];
const minutes = [1, 8, 25, 75, 180];
const yardLevel = { C: 1, B: 3, A: 4, S: 6, SS: 8 };
// Guns on deck fire one shot: attack against a cannon of the rank, reach, pause, sailors lost.
const deckGuns = {
  Boom: [3, 380, 14, 0.075],
  ChainCannon: [4.2, 340, 13, 0.085],
  ShotCannon: [1.9, 240, 11, 0.15],
  FireCannon: [4.6, 300, 13, 0.08],
  HighCannon: [5.5, 420, 15, 0.09],
};
const icons = {
  Cannon: 'cannon',
  Boom: 'mortar',
  ChainCannon: 'chain',
  ShotCannon: 'scatter',
  FireCannon: 'fire',
  HighCannon: 'seeker',
  ArmSlot: 'armour',
};

// id, kind, rank, name, what is different (factors; lv is the shipyard level), text
const equipment = [
  [
    'e1032', 'Cannon', 'C', '顺手炮', { atk: 0.7 },
    '每艘船出厂就带着的炮。炮弹也是顺手捡的，偶尔能打出一只海胆。',
  ],
  ['e1001', 'Cannon', 'C', '吵架炮', {}, '音量比威力大一点。多数争执到它开口为止。'],
  ['e1002', 'Cannon', 'B', '长话短说炮', { fsp: 0.82, atk: 0.9 }, '装填快，啰嗦的敌人来不及说完开场白。'],
  [
    'e1003', 'Cannon', 'B', '隔岸骂人炮', { rang: 1.18, fsp: 0.9 },
    '炮管特别长。站在听不见还嘴的地方，先开一炮。',
  ],
  ['e1004', 'Cannon', 'A', '实心眼炮', { atk: 1.22, fsp: 1.15 }, '炮弹又重又直，不会拐弯，也不接受道歉。'],
  ['e1005', 'Cannon', 'A', '连珠妙语炮', { fsp: 0.7, atk: 0.9 }, '一轮接一轮，句句打在点子上。'],
  [
    'e1006', 'Cannon', 'S', '望穿秋水炮', { rang: 1.2, atk: 1.3 },
    '炮尾装着望远镜。对方还在吃早饭，它已经决定了午饭的时间。',
  ],
  [
    'e1007', 'Cannon', 'S', '九斤老炮', { atk: 1.6, fsp: 1.15, lv: 7 },
    '陆九斤亲手校过准星。她说炮没有老不老，只有擦没擦。',
  ],
  [
    'e1008', 'Cannon', 'SS', '一锤定音炮', { atk: 1.32, lv: 8 },
    '金秤海拍卖行的退役礼炮。它响过之后，没有人再出价。',
  ],
  [
    'e1009', 'Cannon', 'SS', '三点一刻炮', { fsp: 0.82, rang: 1.08, atk: 1.2, lv: 9 },
    '炮身嵌着一只停住的怀表。打中的人都说，那一刻好像特别长。',
  ],
  [
    'e2001', 'Boom', 'B', '掉馅饼炮', {},
    '炮弹先上天，再慢慢想起自己该落在哪儿。被它砸中的确实都是没躲的人。',
  ],
  ['e2002', 'Boom', 'A', '不速之客炮', { rang: 1.08 }, '从头顶来，不敲门。落点会先画个圈，算是通知过了。'],
  [
    'e2003', 'Boom', 'SS', '落叶归根炮', { atk: 1.12 },
    '打得极高。有一发飞了三天，落回了铸炮人的院子里，他至今用它压咸菜。',
  ],
  [
    'e2011', 'ChainCannon', 'B', '拉家常链弹', {},
    '两颗弹丸手拉着手，缠住桅杆就不肯走。中弹的船会慢下来听它们说话。',
  ],
  [
    'e2012', 'ChainCannon', 'A', '藕断丝连炮', { rang: 1.1, fsp: 0.88 },
    '链子是红线铺隔壁的铁匠打的。缠上以后，跑是跑不快了。',
  ],
  ['e2013', 'ChainCannon', 'S', '请留步炮', { fsp: 0.85 }, '礼貌，坚决，带倒刺。'],
  ['e2021', 'ShotCannon', 'B', '撒豆子炮', {}, '装的真是豆子，炒过头的那种。近处的人一律有份。'],
  ['e2022', 'ShotCannon', 'A', '一视同仁炮', { atk: 1.1 }, '一炮出去，前面站了几条船就招呼几条船。'],
  ['e2023', 'ShotCannon', 'S', '开门见山炮', {}, '贴脸时最有说服力。炮手出厂前都要学会先闭眼。'],
  [
    'e2024', 'ShotCannon', 'SS', '满堂彩炮', { atk: 1.2, lv: 10 },
    '原是戏班子撒彩纸用的。换了装药之后，观众的反应更热烈了。',
  ],
  ['e2031', 'FireCannon', 'B', '打火石炮', {}, '炮弹带着火星。船不会马上着，但那五秒钟里谁都没心思打仗。'],
  ['e2032', 'FireCannon', 'A', '烤全羊炮', { atk: 1.12 }, '獠牙海的手艺。点着以后记得往上面撒盐。'],
  ['e2033', 'FireCannon', 'S', '灶王炮', { atk: 1.1, fsp: 0.92 }, '炮口刻着灶王爷，专管别人家的火。'],
  ['e2041', 'HighCannon', 'A', '认路炮', { atk: 1.12 }, '炮弹记性好，看准谁就跟着谁，绕路也要送到。'],
  ['e2042', 'HighCannon', 'S', '老相识炮', { rang: 1.08 }, '追着目标落下来，还会叫出对方的小名。'],
  ['e2043', 'HighCannon', 'SS', '惦记炮', { atk: 1.12, lv: 9 }, '被它瞄过的船，回家以后也常常抬头看天。'],
  ['e3001', 'ArmSlot', 'C', '旧锅底甲', {}, '用全村补不好的锅钉成。挡一炮，响一声，像开饭。'],
  ['e3002', 'ArmSlot', 'B', '老船皮甲', {}, '从退役船上揭下来的厚木板。上面刻着的名字，如今又多护了一船人。'],
  [
    'e3003', 'ArmSlot', 'B', '棉被甲', { amr: 0.9, gold: 0.75 },
    '十二层旧棉被，浸透海水。炮弹打上来，有一种被母亲抱住的迟疑。',
  ],
  ['e3004', 'ArmSlot', 'A', '鳞片甲', {}, '深潮鱼人换下来的鳞，一片一片缝的。逆着摸会扎手，顺着摸会痒。'],
  [
    'e3005', 'ArmSlot', 'A', '铁算盘甲', { amr: 1.12, gold: 1.2, lv: 5 },
    '四千颗铁珠穿成。每挨一炮，自动替你记一笔。',
  ],
  ['e3006', 'ArmSlot', 'S', '冰芯甲', {}, '夹层里灌着霜语海的老冰。炮弹打进来会冷静很多。'],
  [
    'e3007', 'ArmSlot', 'S', '龟老板甲', { amr: 1.12, gold: 1.2, lv: 7 },
    '龟岛主人蜕下的旧壳。租期一百年，每年收一筐水草。',
  ],
  [
    'e3008', 'ArmSlot', 'SS', '沉城瓦甲', { lv: 8 },
    '无声海底捞起的屋瓦。三百年前替人挡雨，如今替人挡炮。护甲过了360，不再多挡。',
  ],
  [
    'e3009', 'ArmSlot', 'SS', '钟壁甲', { amr: 1.1, gold: 1.25, lv: 10 },
    '照潮钟的弧度铸的。炮弹滑开之前，会先听见自己的回声。护甲过了360，不再多挡。',
  ],
];

const rows = [];
const guns = [];
const plates = [];
for (const [id, kind, rank, name, different, info] of equipment) {
  mustKnow(id, different, ['atk', 'rang', 'fsp', 'amr', 'gold', 'lv']);
  const index = ranks.indexOf(rank);
  const given = id === 'e1032'; // with every ship
  const type = kind === 'ArmSlot' || kind === 'Cannon' ? kind : 'DeckSlot';
  const cost = given
    ? 0
    : Math.round(
        (gold[index] * (different.gold ?? 1) * { Cannon: 1.2, DeckSlot: 1, ArmSlot: 0.3 }[type]) / 500,
      ) * 500;
  const some = (share) => Math.max(5, Math.round(cost / share / 5) * 5);
  const materials =
    type === 'ArmSlot'
      ? [`6101,${some(200)}`, index > 0 && `6103,${some(150)}`, index > 2 && `6104,${some(450)}`]
      : [`6102,${some(200)}`, index > 0 && `6103,${some(170)}`, index > 1 && `6104,${some(400)}`];
  rows.push([id, {
    id,
    e_name: name,
    e_info: info,
    e_type: type,
    e_rank: rank,
    icon: `${icons[kind]}_${given ? 0 : index + 1}`,
    e_lv: different.lv ?? yardLevel[rank],
    e_price: cost,
    e_costres: given ? '0' : materials.filter(Boolean).join(';'),
    e_invitaion: '0',
    time: given ? 0 : minutes[index],
  }]);
  if (type === 'ArmSlot') {
    plates.push([id, { atype: 'amr', attr: Math.round(armour[index] * (different.amr ?? 1)), attr2: 0 }]);
    continue;
  }
  const [strength, reach, pause, killed] = deckGuns[kind] ?? [1, 300 + index * 15, 9, 0.075];
  guns.push([id, {
    id,
    effect: kind,
    atk: Math.round(cannonAttack[index] * strength * (different.atk ?? 1)),
    rang: Math.round((reach * (different.rang ?? 1)) / 10) * 10,
    fsp: +(pause * (different.fsp ?? 1)).toFixed(1),
    // Hulls grow faster than crews, so great guns kill a smaller share.
    ksrat: +(killed * (index > 1 ? 0.85 : 1)).toFixed(3),
  }]);
}
write('kxequip', rows, ['time']);
write('kxcannoneffec', guns);
write('kxequipeffec', plates);
