// The game's own icons, on 96 x 96 and with its outline. `icon: loaf` finds them before the packages'
// pictures.
import { darker, disc, ink, inked, lighter } from './kit.mjs';

const timber = '#c98f56';
const cloth = '#d9b577';
const gold = '#ffcf4d';
const wax = '#c43b2f';
const paper = '#fbeecb';
const iron = '#8f9aa6';
const shape = (d, fill) => inked([{ d, fill }], 3);
const patch = (d, fill) => `<path d="${d}" fill="${fill}"/>`;
const line = (d, colour = ink, width = 3) =>
  `<path d="${d}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" ` +
  'stroke-linejoin="round"/>';
const cord = (d, colour, width) => line(d, ink, width + 5.4) + line(d, colour, width);
const turned = (degrees, body) => `<g transform="rotate(${degrees} 48 48)">${body}</g>`;
const scaled = (size, body) =>
  `<g transform="translate(${48 * (1 - size)} ${48 * (1 - size)}) scale(${size})">${body}</g>`;
const seal = (x, y, r) => shape(disc(x, y, r), wax) + line(disc(x, y, r * 0.55), lighter(wax, 0.4), 2.2);
const plank = (y) =>
  shape(`M8 ${y}H88V${y + 20}H8Z`, timber) +
  line(`M26 ${y + 7}H58M44 ${y + 14}H72`, darker(timber, 0.3), 2) +
  patch(disc(16, y + 10, 3) + disc(80, y + 10, 3), ink);
const log = (x, y) =>
  shape(`M${x} ${y - 15}l30 -13a15 15 0 0 1 9 28l-33 14Z`, '#96602f') +
  shape(disc(x, y, 15), '#efc98c') +
  line(disc(x, y, 7.5), '#b9804a', 2.4);
const place = (sign, c) =>
  shape('M30 52L20 90L35 84L43 92L48 60L53 92L61 84L76 90L66 52Z', wax) +
  shape(disc(48, 38, 31), c) +
  line(disc(48, 38, 25), darker(c, 0.3), 2) +
  `<text x="48" y="51" font-family="LXGW WenKai" font-weight="bold" font-size="36" fill="${ink}" ` +
  `text-anchor="middle">${sign}</text>`;

// The pirates' sign: a skull, says who drew it, over two crossed spoons.
export const duck = (bill) =>
  '<path d="M20 66L82 92M76 66L14 92" stroke="currentColor" stroke-width="6.4" stroke-linecap="round"/>' +
  '<path d="M8 56Q20 52 28 62Q26 72 16 71Q6 68 8 56ZM88 56Q76 52 68 62Q70 72 80 71Q90 68 88 56Z' +
  'M30 8Q26 2 34 1Q40 1 42 5C58 4 67 14 67 25L64 50Q60 58 48 58H34C20 57 12 46 12 33C12 20 19 11 30 8Z' +
  'M47 21A6 7 0 0 0 47 35A6 7 0 0 0 47 21Z" fill="currentColor" fill-rule="evenodd"/>' +
  `<path d="M72 29Q82 36 94 32Q97 44 86 48Q78 51 69 49Z" fill="${bill}"/>`;

// Signs in one colour, for what the packages lack.
const sign = (body) => ({ body, width: 96, height: 96 });
export const glyphs = {
  'pirate-duck': sign(duck('currentColor')),
  skipper: sign(
    '<path d="M2 52Q0 30 14 26Q28 28 34 14Q48 -2 62 14Q68 28 82 26Q96 30 94 52Q74 38 48 38Q22 38 2 52Z' +
      'M48 13A7 7 0 0 0 48 27A7 7 0 0 0 48 13ZM20 50Q48 38 76 50V64Q76 94 48 94Q20 94 20 64Z' +
      'M36 52A5 5 0 0 0 36 62A5 5 0 0 0 36 52ZM60 52A5 5 0 0 0 60 62A5 5 0 0 0 60 52ZM48 69Q40 65 35 70' +
      'Q31 74 25 68Q28 83 41 81Q46 80 48 76Q50 80 55 81Q68 83 71 68Q65 74 61 70Q56 65 48 69Z" ' +
      'fill="currentColor" fill-rule="evenodd"/>',
  ),
  ribs: sign(
    '<path d="M4 20Q10 62 30 68H72Q88 58 93 8M18 26Q20 54 30 68M34 30Q34 56 38 68M50 31V68' +
      'M66 28Q67 56 62 68M80 20Q80 54 72 68M9 40Q48 54 89 34M28 76L22 90M70 76L76 90M8 90H88" ' +
      'fill="none" stroke="currentColor" stroke-width="6" stroke-linecap="round" stroke-linejoin="round"/>',
  ),
};

export const things = {
  // A mermaid's, with a hair of hers.
  comb:
    shape(
      'M12 46V84Q16 96 20 84V46ZM28 46V84Q32 96 36 84V46ZM44 46V84Q48 96 52 84V46Z' +
        'M60 46V84Q64 96 68 84V46ZM76 46V84Q80 96 84 84V46Z',
      '#f0c8a0',
    ) +
    shape('M6 48Q0 28 14 22Q18 8 32 10Q46 0 60 10Q74 8 78 22Q92 28 86 48Q46 58 6 48Z', '#f2a898') +
    line('M40 48L28 20M46 48V12M52 48L64 20M30 48L14 32M62 48L78 32', '#b9604f', 3) +
    line('M10 62Q24 72 44 64T92 66Q96 78 84 82', '#2f8a4a', 4),
  loaf:
    shape('M8 60Q8 24 48 22Q88 24 88 60Q88 78 48 78Q8 78 8 60Z', '#e0a050') +
    patch('M8 60Q48 76 88 60Q88 78 48 78Q8 78 8 60Z', '#b9742f') +
    line('M27 52Q28 42 35 35M45 54Q46 42 53 33M63 54Q64 45 70 39', '#fff0c8', 6),
  planks:
    turned(-24, plank(26) + plank(50)) +
    turned(
      28,
      shape('M44 34h8v54h-8Z', '#8a5a33') +
        shape('M28 12h40v22h-40Z', '#aab6be') +
        line('M33 18H63', '#eef3f5', 3),
    ),
  sack:
    shape(
      'M36 30L27 10Q38 15 48 9Q58 15 69 10L60 30Q86 46 84 72Q83 88 48 88Q13 88 12 72Q10 46 36 30Z',
      cloth,
    ) +
    patch('M66 36Q86 52 84 72Q83 88 48 88Q74 78 66 36Z', darker(cloth, 0.2)) +
    cord('M33 31H63M56 32L66 48', wax, 4) +
    line('M27 58h17v16h-17Z', darker(cloth, 0.45), 2.4),
  crate:
    shape('M13 16H83V84H13Z', timber) +
    patch('M24 27H72V73H24Z', darker(timber, 0.25)) +
    line('M24 27H72V73H24Z', ink, 2.4) +
    cord('M27 70L69 30', timber, 8) +
    patch([[18, 21], [78, 21], [18, 79], [78, 79]].map(([x, y]) => disc(x, y, 2.2)).join(''), ink),
  cask:
    shape('M26 10H70Q88 48 70 86H26Q8 48 26 10Z', '#b9804a') +
    line('M38 11Q30 48 38 85M58 11Q66 48 58 85', '#7a4d2b', 2.4) +
    cord('M20 28Q48 34 76 28M20 68Q48 74 76 68', iron, 4),
  letter: turned(
    -8,
    shape('M9 23H87V75H9Z', paper) +
      patch('M9 23L48 54L87 23Z', '#ecd5a0') +
      line('M10 24L48 54L86 24', ink, 2.6) +
      seal(48, 54, 11),
  ),
  warrant:
    shape('M22 16H76V78H22Z', paper) +
    cord('M18 15H80M18 80H80', '#dcb877', 8) +
    line('M32 33H66M32 44H66M32 55H46', '#8a5a33', 3.4) +
    seal(64, 64, 10),
  flask:
    shape('M39 16H57V36A28 28 0 1 1 39 36Z', '#e6f6f8') +
    patch('M21 58Q34 50 48 57T75 56A27.5 27.5 0 1 1 21 58Z', '#4fa9e0') +
    shape('M36 7H60V17H36Z', timber) +
    patch(disc(40, 72, 4) + disc(56, 67, 3) + disc(50, 46, 2.6), '#fff'),
  swift:
    cord('M6 34H22M10 50H26M6 66H22', '#9fe0f0', 4) +
    cord('M44 8V86', timber, 4) +
    shape('M36 17H66Q98 44 68 76H36Q58 46 36 17Z', '#fffaf0') +
    line('M55 22Q78 46 56 72', '#cf5a45', 7),
  fort:
    shape('M10 86V46H20V54H28V22H38V30H43V22H53V30H58V22H68V54H76V46H86V86Z', '#cfc4a8') +
    patch('M58 22H68V54H76V46H86V86H58Z', '#a99d82') +
    patch('M38 86V70a10 10 0 0 1 20 0V86ZM45 40h6v11h-6Z', ink) +
    line('M48 22V5') +
    inked([{ d: 'M49 5L68 10L49 16Z', fill: wax }], 2),
  'burning-wall':
    shape(
      'M12 54Q4 34 18 18Q19 30 27 33Q26 14 45 2Q44 20 55 27Q63 20 62 9Q76 22 74 36Q80 33 81 24Q94 40 84 56Z',
      '#f2762e',
    ) +
    patch('M24 54Q20 42 27 38Q33 42 34 46Q35 30 46 22Q47 34 56 42Q61 39 62 34Q72 44 68 54Z', gold) +
    shape('M6 90V46H20V54H32V46H48V54H62V46H76V54H90V90Z', '#b9ae97') +
    patch('M70 56H87V87H70Z', '#94897a') +
    line(
      'M8 66H88M8 78H88M26 55V66M50 55V66M72 55V66M38 66V78M62 66V78M26 78V88M50 78V88M74 78V88',
      darker('#b9ae97', 0.45),
      2.4,
    ) +
    patch('M38 66L44 54L50 66Z', ink),
  laurel:
    [1, -1]
      .map(
        (side) =>
          `<g transform="translate(48 0) scale(${side} 1)">` +
          inked(
            [[10, 81, 70], [25, 72, 42], [34, 57, 18], [35, 39, -6], [28, 22, -32]].map(([x, y, a]) => {
              const dx = Math.sin(a / 57.3) * 12;
              const dy = -Math.cos(a / 57.3) * 12;
              return {
                d:
                  `M${x - dx} ${y - dy}Q${x + dy} ${y - dx} ${x + dx} ${y + dy}Q${x - dy} ${y + dx} ` +
                  `${x - dx} ${y - dy}Z`,
                fill: '#8fc45a',
              };
            }),
            2.6,
          ) +
          '</g>',
      )
      .join('') + shape('M48 26L54 40L69 41L57 51L61 66L48 58L35 66L39 51L27 41L42 40Z', gold),
  doubloon:
    shape(disc(48, 48, 40), '#e9a52f') +
    patch(disc(46, 46, 36), gold) +
    line(disc(47, 47, 29), '#c9862a', 2.6) +
    line('M47 33V66M38 40H56M32 54Q35 67 47 67Q59 67 62 54', '#a8681c', 5) +
    line(disc(47, 29, 4), '#a8681c', 3.4),
  buckler:
    shape('M48 8Q64 18 83 17Q86 66 48 89Q10 66 13 17Q32 18 48 8Z', '#c9d2d8') +
    patch('M48 17Q61 24 75 25Q75 62 48 79Q21 62 21 25Q35 24 48 17Z', '#4f9fcf') +
    patch('M48 17Q61 24 75 25Q75 62 48 79Z', '#3479ab'),
  pennant:
    cord('M20 12V88', timber, 5) +
    shape('M24 15Q40 7 55 16T88 16L77 36L88 54Q70 62 55 53T24 54Z', '#d9503c') +
    patch('M55 16Q70 24 88 16L77 36L88 54Q70 62 55 53Z', '#b8372c') +
    shape(disc(20, 10, 4), gold),
  logs: scaled(0.92, log(16, 72) + log(46, 75) + log(30, 46)),
  copper:
    [70, 54, 38]
      .map((y, i) => {
        const x = 48 + [0, -5, 4][i];
        return (
          shape(`M${x - 33} ${y - 6}v10a33 13 0 0 0 66 0v-10Z`, '#a8552a') +
          shape(disc(x, y - 6, 33, 13), '#ee9558')
        );
      })
      .join('') + line('M34 30Q44 24 58 25', '#ffd9b0', 3.4),
  pigiron:
    shape('M6 26H88V40Q70 44 66 54Q66 64 78 68V80H24V68Q38 64 38 54Q34 46 26 44Q10 40 6 26Z', '#74808f') +
    patch('M6 26H88V33H9Z', '#b4c0cc') +
    patch('M24 73H78V80H24Z', '#56606d'),
  sycee:
    shape(disc(48, 42, 21, 20), '#ffffff') +
    shape('M5 34Q26 50 48 50Q70 50 91 34Q86 78 48 78Q10 78 5 34Z', '#e3ebf0') +
    patch('M16 62Q48 76 80 62Q70 78 48 78Q26 78 16 62Z', '#aebcc8'),
  lamp:
    cord('M36 20Q36 6 48 6T60 20', iron, 3) +
    shape('M28 30H68L73 76H23Z', '#ffe9a0') +
    patch('M48 38Q62 56 56 66Q48 74 40 66Q34 56 48 38Z', '#f0842a') +
    shape('M24 31L36 18H60L72 31Z', '#8a5a33') +
    shape('M19 76H77V87H19Z', '#8a5a33'),
  pail:
    cord('M20 38Q48 -14 76 38', cloth, 3) +
    shape('M18 36H78L70 87H26Z', '#b9804a') +
    line('M37 38L40 86M59 38L56 86', '#7a4d2b', 2.4) +
    cord('M21 50H75M25 75H71', iron, 3.4),
  crock:
    shape('M34 22H62Q86 38 80 62Q76 80 64 87H32Q20 80 16 62Q10 38 34 22Z', '#a8683f') +
    patch('M17 46Q48 58 79 46L80 58Q48 70 16 58Z', '#e6c48a') +
    shape('M30 11H66L70 27Q48 33 26 27Z', wax),
  coil:
    [34, 25, 16].map((r) => cord(disc(48, 46, r), cloth, 5)).join('') + cord('M76 66Q84 80 66 88', cloth, 5),
  tome:
    shape('M18 10H78V86H22Q16 86 16 78V14Z', '#9a4430') +
    patch('M22 73H78V83H22Z', paper) +
    line('M28 11V70', '#6a2c20', 3) +
    line('M39 24H68V44H39Z', gold, 3),
  sloop:
    cord('M48 10V64', timber, 4) +
    shape('M53 13Q80 32 80 57H53Z', '#fffaf0') +
    line('M56 40Q68 43 78 42', '#cf5a45', 6) +
    shape('M43 22Q26 36 20 57H43Z', '#f0dcae') +
    shape('M8 64H88Q84 84 70 86H28Q12 84 8 64Z', timber) +
    line('M16 73H80', '#8a5a33', 3),
  skiff:
    shape('M5 42Q48 58 91 42Q86 76 62 78H34Q10 76 5 42Z', timber) +
    patch('M8 52Q48 68 88 52L86 60Q48 76 10 60Z', '#8a5a33') +
    cord('M30 18L62 66', '#efc98c', 5) +
    shape('M56 60l10 -5q12 12 11 24q-12 -3 -21 -19Z', '#efc98c'),
  sandglass:
    shape('M29 17H67Q67 39 53 48Q67 57 67 79H29Q29 57 43 48Q29 39 29 17Z', '#e6f6f8') +
    patch('M34 29H62Q58 39 48 45Q38 39 34 29ZM32 78Q34 64 48 62Q62 64 64 78Z', '#e9a52f') +
    line('M48 46V62', '#e9a52f', 2.6) +
    shape('M20 8H76V19H20ZM20 77H76V88H20Z', timber),
  stew:
    line('M32 30q-7 -7 0 -13t0 -12M50 26q-7 -7 0 -13t0 -10M67 30q-7 -7 0 -13t0 -12', '#b99b6b', 4) +
    shape('M9 46H87Q84 84 60 87H36Q12 84 9 46Z', '#a8683f') +
    shape(disc(48, 46, 39, 11), '#e8a24a') +
    patch(disc(34, 45, 7, 3.6) + disc(62, 48, 7, 3.6), '#d9503c') +
    patch(disc(48, 41, 6, 3) + disc(46, 51, 5, 2.6), '#7fae4a'),
  scales:
    line('M19 27L6 56M19 27L32 56M77 27L64 56M77 27L90 56', ink, 2.6) +
    cord('M16 26Q48 12 80 26', gold, 5) +
    cord('M48 18V80', gold, 5) +
    shape('M3 55H35Q33 71 19 71T3 55ZM61 55H93Q91 71 77 71T61 55Z', '#e9a52f') +
    shape('M27 78H69V89H27Z', timber) +
    shape(disc(48, 14, 6), wax),
  purse:
    shape(
      'M36 32L26 12Q38 16 48 10Q58 16 70 12L60 32Q86 48 84 73Q83 88 48 88Q13 88 12 73Q10 48 36 32Z',
      '#a8683f',
    ) +
    patch('M66 38Q86 54 84 73Q83 88 48 88Q74 78 66 38Z', '#8a5030') +
    cord('M34 32H62', '#e6c48a', 4) +
    shape(disc(47, 62, 16), gold) +
    line('M47 53V71M42 57H52M38 63Q40 71 47 71T56 63', '#a8681c', 3.2),
  spyglass: scaled(
    0.95,
    turned(
      -32,
      shape('M5 30H40V66H5Z', timber) +
        shape('M40 35H68V61H40Z', '#8a5a33') +
        shape('M68 39H90V57H68Z', timber) +
        shape('M3 27H14V69H3ZM36 30H45V66H36ZM64 35H72V61H64Z', gold),
    ),
  ),
  colours:
    cord('M24 88L70 14', timber, 4) +
    cord('M72 88L26 14', timber, 4) +
    shape('M70 12Q80 22 92 20L84 48Q72 50 60 34Z', '#4f9fcf') +
    shape('M26 12Q16 22 4 20L12 48Q24 50 36 34Z', '#d9503c'),
  jolly:
    cord('M14 10V90', timber, 5) +
    shape('M18 14Q36 6 54 14T90 14V60Q72 68 54 60T18 60Z', '#3a3340') +
    `<g transform="translate(29 11.5) scale(.52)" color="#fffaf0">${duck(gold)}</g>`,
  cutlasses: [-1, 1]
    .map(
      (side) =>
        `<g transform="translate(48 9) scale(${side} 1) rotate(40 0 34)">` +
        shape('M-5 62V16Q-4 2 8 -4Q7 30 6 62Z', '#e3ebf0') +
        line('M0 14V58', '#aebcc8', 2.4) +
        shape('M-5 66H6V86H-5Z', '#8a4a2a') +
        shape('M-14 60H15V68H-14Z', gold) +
        '</g>',
    )
    .join(''),
  needle:
    shape('M40 5H56V15H40Z', gold) +
    shape(disc(48, 52, 38), '#e9a52f') +
    shape(disc(48, 52, 28), paper) +
    line('M48 28V32M48 72V76M24 52H28M68 52H72', '#8a5a33', 3) +
    turned(28, shape('M48 30L55 52H41Z', wax) + shape('M48 76L55 52H41Z', iron)),
  root:
    shape('M56 34Q44 10 58 4Q66 14 64 26Q74 8 88 12Q88 24 72 32Q86 30 92 40Q80 50 62 40Z', '#5fa544') +
    shape('M34 30Q50 20 65 34T66 64Q48 80 16 90Q5 91 7 80Q18 46 34 30Z', '#ef8434') +
    line('M40 38Q46 40 50 46M28 54Q36 56 40 62M56 58Q51 60 50 66', '#b9561c', 3),
  log:
    shape('M5 22H91V82H5Z', '#9a4430') +
    shape('M48 24Q30 10 11 18V74Q30 66 48 78Z', paper) +
    shape('M48 24Q66 10 85 18V74Q66 66 48 78Z', '#f3deb0') +
    line(
      'M19 30Q30 27 40 33M19 42Q30 39 40 45M19 54Q30 51 40 57M56 33Q66 27 77 30M56 45Q66 39 77 42',
      '#8a5a33',
      2.8,
    ),
  mallet: turned(
    -42,
    shape('M42 36H54V92H42Z', timber) +
      shape('M22 10H66Q78 12 82 24V36H22Z', '#aab6be') +
      line('M28 17H62', '#eef3f5', 3.4),
  ),
  ripsaw: scaled(
    0.95,
    turned(
      -38,
      shape('M30 34L94 44V58L88 52L83 59L77 52L72 60L66 53L60 61L54 54L48 62L42 55L36 63L30 58Z', '#cfd8dd') +
        shape('M2 34Q4 26 14 28L32 32V62L12 66Q2 66 2 56Z', timber) +
        shape('M11 39H22V54H11Z', paper),
    ),
  ),
  padlock:
    cord('M30 44V30a18 18 0 0 1 36 0V44', iron, 6) +
    shape('M16 42H80V80Q80 88 72 88H24Q16 88 16 80Z', '#e9a52f') +
    line('M23 50H73', '#ffe08a', 3.4) +
    shape(disc(48, 62, 6) + 'M45 64H51L53 78H43Z', '#5a371d'),
  palm:
    patch('M4 76Q48 62 92 76Q74 90 48 90T4 76Z', '#4fa9e0') +
    shape('M14 74Q30 56 52 58Q76 60 84 74Q48 84 14 74Z', '#f2d38b') +
    cord('M48 64Q42 42 52 28', '#b9804a', 6) +
    shape(
      'M52 28Q34 12 16 30Q34 26 52 28ZM52 28Q60 6 84 16Q66 18 52 28ZM52 28Q74 22 84 44Q68 32 52 28Z' +
        'M52 28Q36 30 30 50Q42 38 52 28Z',
      '#5fa544',
    ) +
    shape(disc(55, 33, 4.4), '#8a5a33'),
  primer:
    shape('M18 10H78V86H22Q16 86 16 78V14Z', '#3f84b5') +
    patch('M22 73H78V83H22Z', paper) +
    line('M28 11V70', '#285f88', 3) +
    line('M53 24L57 35H68L59 42L62 53L53 46L44 53L47 42L38 35H49Z', gold, 3.4),
  quarter:
    shape('M14 82V44a34 34 0 0 1 68 0V82Z', '#8a4a2a') +
    shape(disc(48, 44, 25), '#fffaf0') +
    patch([[48, 24], [48, 64], [28, 44], [68, 44]].map(([x, y]) => disc(x, y, 2.4)).join(''), ink) +
    line('M48 44L61 46.6', ink, 6) +
    line('M48 44H66', ink, 2.6) +
    patch(disc(48, 44, 4), wax) +
    shape('M7 79H89V90H7Z', gold),
  celadon:
    shape('M38 8H58L55 22Q84 30 80 54Q76 74 64 89H32Q20 74 16 54Q12 30 41 22Z', '#8fcbb0') +
    patch('M66 28Q84 36 80 54Q76 74 64 89H52Q72 62 66 28Z', '#6aac92') +
    line('M28 38Q24 46 26 56', '#e4f7ec', 4.4) +
    line('M42 23H54M22 66Q48 74 74 66M48 36V44L40 50M48 44L57 52', '#4f8f77', 2.2),
  blackpearl:
    shape('M8 54Q2 24 24 13Q48 2 72 13Q94 24 88 54Z', '#8b7f96') +
    patch('M16 52Q13 28 29 20Q48 12 67 20Q83 28 80 52Z', '#ecdff0') +
    line('M32 44L27 26M48 42V20M64 44L69 26', '#cbb8d4', 2.6) +
    shape('M6 56Q48 44 90 56Q84 88 48 88T6 56Z', '#a497ad') +
    line('M18 70Q48 82 78 70', '#776c82', 2.6) +
    shape(disc(48, 53, 19), '#2f2d40') +
    line('M37 49Q39 42 46 40', '#aeb4dc', 4) +
    line('M40 65Q52 70 61 61', '#5a5680', 3),
  earring:
    cord('M58 34Q58 6 38 6Q22 6 20 24', '#dfe6ea', 4) +
    shape('M62 24L51 35L64 45L49 55L62 66L51 76L60 91A36 34 0 0 1 62 24Z', '#dfe6ea') +
    patch('M45 38A22 22 0 0 0 43 78L51 67L38 56L52 46Z', '#aebcc8') +
    line('M30 44Q25 52 26 62', '#fff', 4),
  geta:
    patch('M12 74Q10 66 24 62L78 42Q92 42 92 52Q92 60 82 66L40 90Q18 92 12 74Z', '#5a4a78') +
    shape('M16 46L40 54V76L20 70ZM54 30L80 36V58L58 52Z', '#a9713f') +
    shape('M5 48Q2 36 16 28L60 9Q82 4 90 18V26Q90 33 82 38L40 62Q14 68 5 54Z', '#b9804a') +
    shape('M6 44Q2 34 16 26L60 7Q82 2 89 15Q92 25 80 31L38 53Q14 60 6 44Z', '#e8b77a') +
    cord('M24 42Q30 18 56 14M24 42Q52 46 72 30', wax, 5) +
    patch(disc(24, 42, 4), ink),
  kneeguard:
    cord('M14 26H82M16 72H80', '#8a5030', 6) +
    shape('M27 6H69L73 36H23Z', '#aab6be') +
    shape('M24 58H72L66 90H30Z', '#aab6be') +
    shape('M70 36Q94 30 92 48Q92 66 70 60Z', '#8f9aa6') +
    shape('M48 20Q78 24 77 47Q76 70 48 76Q20 70 19 47Q18 24 48 20Z', '#c9d2d8') +
    line('M48 24V72', '#8f9aa6', 3) +
    line('M30 42Q32 34 40 31', '#fff', 4) +
    patch(disc(34, 13, 2.6) + disc(62, 13, 2.6) + disc(37, 83, 2.6) + disc(59, 83, 2.6), ink),
  lacquer:
    shape('M13 48H83V72Q83 88 48 88T13 72Z', '#8f2a2c') +
    shape('M7 34H89V50Q89 64 48 64T7 50Z', '#b5322b') +
    shape(disc(48, 33, 41, 18), '#d2463a') +
    line(disc(48, 33, 31, 12), gold, 2.6) +
    patch(
      [[48, 27], [39, 32], [57, 32], [43, 38], [53, 38]].map(([x, y]) => disc(x, y, 4.6, 3)).join(''),
      gold,
    ) +
    line('M14 54Q48 68 82 54M22 76Q48 84 74 76', gold, 2.4),
  embrace:
    shape('M14 30L38 22L47 90H8Z', '#b9743f') +
    shape('M82 30L58 22L49 90H88Z', '#4f7fb0') +
    shape('M26 24L38 16L46 34L36 40Z', '#8a5030') +
    shape('M70 24L58 16L50 34L60 40Z', '#35608c') +
    cord('M66 58Q44 68 22 60', '#4f7fb0', 11) +
    cord('M30 42Q52 52 76 44', '#b9743f', 11),
  first: place('壹', gold),
  second: place('贰', '#e3ebf0'),
  third: place('叁', '#e09a5f'),
  fourth: place('肆', '#c9b48a'),
};

// What the packages draw too modern, too pale for paper or with skulls and crosses, and what is drawn in its
// place.
export const standIns = {
  things: {
    bread: 'loaf',
    toolbox: 'planks',
    'hammer-and-wrench': 'planks',
    'building-construction': 'planks',
    backpack: 'sack',
    package: 'crate',
    envelope: 'letter',
    scroll: 'warrant',
    'light-bulb': 'flask',
    'dashing-away': 'swift',
    castle: 'fort',
    trophy: 'laurel',
    coin: 'doubloon',
    shield: 'buckler',
    'triangular-flag': 'pennant',
    wood: 'logs',
    bucket: 'pail',
    jar: 'crock',
    'ring-buoy': 'coil',
    ledger: 'tome',
    'blue-book': 'primer',
    '1st-place-medal': 'first',
    '2nd-place-medal': 'second',
    '3rd-place-medal': 'third',
    sailboat: 'sloop',
    canoe: 'skiff',
    'hourglass-not-done': 'sandglass',
    'steaming-bowl': 'stew',
    'balance-scale': 'scales',
    'money-bag': 'purse',
    telescope: 'spyglass',
    'crossed-flags': 'colours',
    'pirate-flag': 'jolly',
    'skull-and-crossbones': 'jolly',
    'crossed-swords': 'cutlasses',
    compass: 'needle',
    'desert-island': 'palm',
    carrot: 'root',
    'open-book': 'log',
    hammer: 'mallet',
    'carpentry-saw': 'ripsaw',
    locked: 'padlock',
    'mantelpiece-clock': 'quarter',
  },
  glyphs: {
    'cargo-ship': 'shooner-sailboat',
    galleon: 'shooner-sailboat',
    caravel: 'shooner-sailboat',
    'pirate-skull': 'pirate-duck',
    'pirate-flag': 'pirate-duck',
    'skull-crossed-bones': 'pirate-duck',
    'pirate-hat': 'skipper',
    'pirate-captain': 'skipper',
    'cargo-crate': 'wooden-crate',
    'earth-america': 'compass',
    'harbor-dock': 'lighthouse',
    stopwatch: 'sands-of-time',
    erlenmeyer: 'round-bottom-flask',
    'horizon-road': 'magic-portal',
    'sliced-bread': 'bread',
  },
};
