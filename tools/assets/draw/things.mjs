// The game's own icons, on 96 x 96 and with its outline. `icon: loaf` finds them before the packages' pictures.
import { darker, disc, ink, inked, lighter } from './kit.mjs';

const timber = '#c98f56', cloth = '#d9b577', gold = '#ffcf4d', wax = '#c43b2f', paper = '#fbeecb', iron = '#8f9aa6';
const shape = (d, fill) => inked([{ d, fill }], 3);
const patch = (d, fill) => `<path d="${d}" fill="${fill}"/>`;
const line = (d, colour = ink, width = 3) => `<path d="${d}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`;
const cord = (d, colour, width) => line(d, ink, width + 5.4) + line(d, colour, width);
const turned = (degrees, body) => `<g transform="rotate(${degrees} 48 48)">${body}</g>`;
const seal = (x, y, r) => shape(disc(x, y, r), wax) + line(disc(x, y, r * 0.55), lighter(wax, 0.4), 2.2);
const plank = (y) => shape(`M8 ${y}H88V${y + 20}H8Z`, timber) + line(`M26 ${y + 7}H58M44 ${y + 14}H72`, darker(timber, 0.3), 2) + patch(disc(16, y + 10, 3) + disc(80, y + 10, 3), ink);
const log = (x, y) => shape(`M${x} ${y - 15}l30 -13a15 15 0 0 1 9 28l-33 14Z`, '#96602f') + shape(disc(x, y, 15), '#efc98c') + line(disc(x, y, 7.5), '#b9804a', 2.4);
const place = (sign, c) => shape('M30 52L20 90L35 84L43 92L48 60L53 92L61 84L76 90L66 52Z', wax) + shape(disc(48, 38, 31), c) + line(disc(48, 38, 25), darker(c, 0.3), 2)
  + `<text x="48" y="51" font-family="LXGW WenKai" font-weight="bold" font-size="36" fill="${ink}" text-anchor="middle">${sign}</text>`;

export const things = {
  loaf: shape('M8 60Q8 24 48 22Q88 24 88 60Q88 78 48 78Q8 78 8 60Z', '#e0a050') + patch('M8 60Q48 76 88 60Q88 78 48 78Q8 78 8 60Z', '#b9742f') + line('M27 52Q28 42 35 35M45 54Q46 42 53 33M63 54Q64 45 70 39', '#fff0c8', 6),
  planks: turned(-24, plank(26) + plank(50)) + turned(28, shape('M44 34h8v54h-8Z', '#8a5a33') + shape('M28 12h40v22h-40Z', '#aab6be') + line('M33 18H63', '#eef3f5', 3)),
  sack: shape('M36 30L27 10Q38 15 48 9Q58 15 69 10L60 30Q86 46 84 72Q83 88 48 88Q13 88 12 72Q10 46 36 30Z', cloth) + patch('M66 36Q86 52 84 72Q83 88 48 88Q74 78 66 36Z', darker(cloth, 0.2)) + cord('M33 31H63M56 32L66 48', wax, 4) + line('M27 58h17v16h-17Z', darker(cloth, 0.45), 2.4),
  crate: shape('M13 16H83V84H13Z', timber) + patch('M24 27H72V73H24Z', darker(timber, 0.25)) + line('M24 27H72V73H24Z', ink, 2.4) + cord('M27 70L69 30', timber, 8) + patch([[18, 21], [78, 21], [18, 79], [78, 79]].map(([x, y]) => disc(x, y, 2.2)).join(''), ink),
  cask: shape('M26 10H70Q88 48 70 86H26Q8 48 26 10Z', '#b9804a') + line('M38 11Q30 48 38 85M58 11Q66 48 58 85', '#7a4d2b', 2.4) + cord('M20 28Q48 34 76 28M20 68Q48 74 76 68', iron, 4),
  letter: turned(-8, shape('M9 23H87V75H9Z', paper) + patch('M9 23L48 54L87 23Z', '#ecd5a0') + line('M10 24L48 54L86 24', ink, 2.6) + seal(48, 54, 11)),
  warrant: shape('M22 16H76V78H22Z', paper) + cord('M18 15H80M18 80H80', '#dcb877', 8) + line('M32 33H66M32 44H66M32 55H46', '#8a5a33', 3.4) + seal(64, 64, 10),
  flask: shape('M39 16H57V36A28 28 0 1 1 39 36Z', '#e6f6f8') + patch('M21 58Q34 50 48 57T75 56A27.5 27.5 0 1 1 21 58Z', '#4fa9e0') + shape('M36 7H60V17H36Z', timber) + patch(disc(40, 72, 4) + disc(56, 67, 3) + disc(50, 46, 2.6), '#fff'),
  swift: cord('M6 34H22M10 50H26M6 66H22', '#9fe0f0', 4) + cord('M44 8V86', timber, 4) + shape('M36 17H66Q98 44 68 76H36Q58 46 36 17Z', '#fffaf0') + line('M55 22Q78 46 56 72', '#cf5a45', 7),
  fort: shape('M10 86V46H20V54H28V22H38V30H43V22H53V30H58V22H68V54H76V46H86V86Z', '#cfc4a8') + patch('M58 22H68V54H76V46H86V86H58Z', '#a99d82') + patch('M38 86V70a10 10 0 0 1 20 0V86ZM45 40h6v11h-6Z', ink) + line('M48 22V5') + inked([{ d: 'M49 5L68 10L49 16Z', fill: wax }], 2),
  laurel: [1, -1].map((side) => `<g transform="translate(48 0) scale(${side} 1)">${inked([[10, 81, 70], [25, 72, 42], [34, 57, 18], [35, 39, -6], [28, 22, -32]].map(([x, y, a]) => { const dx = Math.sin(a / 57.3) * 12, dy = -Math.cos(a / 57.3) * 12; return { d: `M${x - dx} ${y - dy}Q${x + dy} ${y - dx} ${x + dx} ${y + dy}Q${x - dy} ${y + dx} ${x - dx} ${y - dy}Z`, fill: '#8fc45a' }; }), 2.6)}</g>`).join('') + shape('M48 26L54 40L69 41L57 51L61 66L48 58L35 66L39 51L27 41L42 40Z', gold),
  doubloon: shape(disc(48, 48, 40), '#e9a52f') + patch(disc(46, 46, 36), gold) + line(disc(47, 47, 29), '#c9862a', 2.6) + line('M47 33V66M38 40H56M32 54Q35 67 47 67Q59 67 62 54', '#a8681c', 5) + line(disc(47, 29, 4), '#a8681c', 3.4),
  buckler: shape('M48 8Q64 18 83 17Q86 66 48 89Q10 66 13 17Q32 18 48 8Z', '#c9d2d8') + patch('M48 17Q61 24 75 25Q75 62 48 79Q21 62 21 25Q35 24 48 17Z', '#4f9fcf') + patch('M48 17Q61 24 75 25Q75 62 48 79Z', '#3479ab'),
  pennant: cord('M20 12V88', timber, 5) + shape('M24 15Q40 7 55 16T88 16L77 36L88 54Q70 62 55 53T24 54Z', '#d9503c') + patch('M55 16Q70 24 88 16L77 36L88 54Q70 62 55 53Z', '#b8372c') + shape(disc(20, 10, 4), gold),
  logs: log(22, 72) + log(52, 75) + log(36, 46),
  copper: [70, 54, 38].map((y, i) => { const x = 48 + [0, -5, 4][i]; return shape(`M${x - 33} ${y - 6}v10a33 13 0 0 0 66 0v-10Z`, '#a8552a') + shape(disc(x, y - 6, 33, 13), '#ee9558'); }).join('') + line('M34 30Q44 24 58 25', '#ffd9b0', 3.4),
  pigiron: shape('M6 26H88V40Q70 44 66 54Q66 64 78 68V80H24V68Q38 64 38 54Q34 46 26 44Q10 40 6 26Z', '#74808f') + patch('M6 26H88V33H9Z', '#b4c0cc') + patch('M24 73H78V80H24Z', '#56606d'),
  sycee: shape(disc(48, 42, 21, 20), '#ffffff') + shape('M5 34Q26 50 48 50Q70 50 91 34Q86 78 48 78Q10 78 5 34Z', '#e3ebf0') + patch('M16 62Q48 76 80 62Q70 78 48 78Q26 78 16 62Z', '#aebcc8'),
  lamp: cord('M36 20Q36 6 48 6T60 20', iron, 3) + shape('M28 30H68L73 76H23Z', '#ffe9a0') + patch('M48 38Q62 56 56 66Q48 74 40 66Q34 56 48 38Z', '#f0842a') + shape('M24 31L36 18H60L72 31Z', '#8a5a33') + shape('M19 76H77V87H19Z', '#8a5a33'),
  pail: cord('M20 38Q48 -14 76 38', cloth, 3) + shape('M18 36H78L70 87H26Z', '#b9804a') + line('M37 38L40 86M59 38L56 86', '#7a4d2b', 2.4) + cord('M21 50H75M25 75H71', iron, 3.4),
  crock: shape('M34 22H62Q86 38 80 62Q76 80 64 87H32Q20 80 16 62Q10 38 34 22Z', '#a8683f') + patch('M17 46Q48 58 79 46L80 58Q48 70 16 58Z', '#e6c48a') + shape('M30 11H66L70 27Q48 33 26 27Z', wax),
  coil: [34, 25, 16].map((r) => cord(disc(48, 46, r), cloth, 5)).join('') + cord('M76 66Q84 80 66 88', cloth, 5),
  tome: shape('M18 10H78V86H22Q16 86 16 78V14Z', '#9a4430') + patch('M22 73H78V83H22Z', paper) + line('M28 11V70', '#6a2c20', 3) + line('M39 24H68V44H39Z', gold, 3),
  first: place('壹', gold), second: place('贰', '#e3ebf0'), third: place('叁', '#e09a5f'), fourth: place('肆', '#c9b48a'),
};

// What the packages draw too modern, or too pale for paper, and what is drawn in its place.
export const standIns = {
  things: {
    bread: 'loaf', toolbox: 'planks', 'hammer-and-wrench': 'planks', 'building-construction': 'planks', backpack: 'sack', package: 'crate', envelope: 'letter', scroll: 'warrant',
    'light-bulb': 'flask', 'dashing-away': 'swift', castle: 'fort', trophy: 'laurel', coin: 'doubloon', shield: 'buckler', 'triangular-flag': 'pennant', wood: 'logs',
    bucket: 'pail', jar: 'crock', 'ring-buoy': 'coil', ledger: 'tome', '1st-place-medal': 'first', '2nd-place-medal': 'second', '3rd-place-medal': 'third',
  },
  glyphs: {
    'cargo-ship': 'galleon', 'cargo-crate': 'wooden-crate', 'earth-america': 'compass', 'harbor-dock': 'lighthouse', stopwatch: 'sands-of-time', erlenmeyer: 'round-bottom-flask',
    'horizon-road': 'magic-portal', 'sliced-bread': 'bread',
  },
};
