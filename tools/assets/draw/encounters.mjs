// What a landing party comes upon: one thing, or up to three of them that tell a little more. A name joins them,
// the greatest first: `well_zzz`. What is not listed here is an icon of the packages.
import { f, ink } from './kit.mjs';

const person = (look) => ({ draw: 'figure', look });
const building = (kind, style = 'fre') => ({ draw: 'building', kind, style });
const svg = (body) => ({ svg: `<svg viewBox="0 0 128 128">${body}</svg>` });
const wooden = `fill="#c98f56" stroke="${ink}" stroke-width="4" stroke-linejoin="round"`;
const water =
  '<ellipse cx="64" cy="84" rx="60" ry="26" fill="#5fb4cf"/>' +
  '<path d="M20 82q10 -7 20 0t20 0M66 98q9 -6 18 0t18 0" ' +
  'fill="none" stroke="#e6f6f6" stroke-width="4" stroke-linecap="round"/>';

const steam = (...columns) =>
  `<path d="${columns.map((x) => `M${x} 50q-9 -11 0 -21t0 -20`).join('')}" fill="none" stroke="#f4fbfb" ` +
  'stroke-width="6" stroke-linecap="round"/>';
const bowl =
  '<path d="M14 62H114Q112 100 82 108V118H46V108Q16 100 14 62Z" ' +
  `fill="#7fb0c4" stroke="${ink}" stroke-width="4" stroke-linejoin="round"/>` +
  `<ellipse cx="64" cy="62" rx="50" ry="13" fill="#b9793a" stroke="${ink}" stroke-width="4"/>` +
  '<path d="M28 84q12 9 24 4t24 0t24 -4" ' +
  'fill="none" stroke="#eef6f4" stroke-width="5" stroke-linecap="round"/>';

const cast = {
  // people
  captain: person('girl_tail-brown_coat-green'),
  child: person('short_curl-brown_shirt-blue'),
  elder: person('soldier_beard-gray_robe-brown'),
  fishman: person('soldier_fish-blue_shirt-blue'),
  giant: person('fat_bald-black_robe-red'),
  granny: person('girl_bun-gray_apron-blue'),
  guest: person('soldier_bun-black_robe-blue'),
  mermaid: {
    draw: 'portrait',
    look: 'girl_long-green_scale-blue',
    seed: 'siren3',
    mood: 'merry',
    extra: 'flower',
    skin: '#f6d7b5',
  },
  merchant: person('fat_hat-brown_coat-gold'),
  priestess: person('girl_long-black_robe-gray'),
  sailor: person('soldier_cap-blue_shirt-white'),
  stranger: person('soldier_hat-black_coat-red'),
  shadow: svg(
    '<path d="M64 8C80 8 88 20 86 34Q84 46 78 50Q100 58 102 84V122H26' +
      'V84Q28 58 50 50Q44 46 42 34C40 20 48 8 64 8Z" fill="#3a3550"/>' +
      '<path d="M54 32h5M70 32h5" stroke="#ffe9b0" stroke-width="5" stroke-linecap="round"/>',
  ),
  // houses and what stands about
  attic: building('attic', 'roof'),
  cave: building('hole'),
  house: building('house'),
  hut: building('hut'),
  igloo: building('hut', 'ice'),
  lighthouse: building('lighthouse'),
  mansion: building('mansion'),
  tent: building('tent'),
  tower: building('tower'),
  well: building('well'),
  tree: { draw: 'tree', kind: 'round' },
  bush: { draw: 'tree', kind: 'bush' },
  palm: { draw: 'tree', kind: 'palm' },
  cart: { draw: 'prop', kind: 'cart' },
  'upturned-cart': { draw: 'prop', kind: 'cart', turn: 180 },
  stall: { draw: 'prop', kind: 'stall' },
  bridge: svg(
    `<path d="M6 84Q64 34 122 84V98Q64 52 6 98Z" ${wooden}/>` +
      '<path d="M18 78V50M42 62V36M64 57V32M86 62V36M110 78V50M14 54Q64 14 114 54" ' +
      `stroke="${ink}" stroke-width="7" fill="none" stroke-linecap="round"/>` +
      '<path d="M18 78V50M42 62V36M64 57V32M86 62V36M110 78V50M14 54Q64 14 114 54" ' +
      'stroke="#c98f56" stroke-width="3" fill="none" stroke-linecap="round"/>',
  ),
  fence: svg(
    `<path d="M8 62H120V72H8ZM8 88H120V98H8Z" ${wooden}/>` +
      '<path d="M16 112V52L25 42L34 52V112ZM47 112V52L56 42L65 52V112Z' +
      `M78 112V52L87 42L96 52V112Z" ${wooden}/>`,
  ),
  signpost: svg(
    `<path d="M58 36H70V120H58Z" ${wooden}/><path d="M102 24H38L18 40L38 56H102Z" ${wooden}/>` +
      `<path d="M30 64H92L112 79L92 94H30Z" ${wooden}/>`,
  ),
  placard: svg(
    `<path d="M58 70H70V122H58Z" ${wooden}/>` +
      `<path d="M12 18H116V80H12Z" fill="#fff3d0" stroke="${ink}" stroke-width="4"/>` +
      '<path d="M26 36H100M26 50H92M26 64H76" stroke="#8a5a33" stroke-width="5" stroke-linecap="round"/>',
  ),
  altar: svg(
    '<path d="M22 58H106L112 112H16Z" ' +
      `fill="#a8a092" stroke="${ink}" stroke-width="4" stroke-linejoin="round"/>` +
      `<path d="M8 42H120V60H8Z" fill="#c4bcab" stroke="${ink}" stroke-width="4" stroke-linejoin="round"/>`,
  ),
  tusks: svg(
    '<path d="M12 118Q-4 30 62 10Q24 46 36 118ZM116 118Q132 30 66 10Q104 46 92 118Z" ' +
      `fill="#f3ead2" stroke="${ink}" stroke-width="4" stroke-linejoin="round"/>`,
  ),
  puddle: svg(water),
  spring: svg(water + steam(40, 66, 92)),
  tea: svg(bowl),
  'hot-tea': svg(bowl + steam(46, 82)),
  chest: svg(
    `<path d="M12 58Q12 22 40 22H88Q116 22 116 58V112H12Z" ${wooden}/>` +
      '<path d="M12 60H116M12 86H116" stroke="#8a5a33" stroke-width="4"/>' +
      `<path d="M24 24H40V112H24ZM88 24H104V112H88Z" fill="#f0bd4a" stroke="${ink}" stroke-width="4"/>` +
      `<path d="M52 50H76V78H52Z" fill="#f0bd4a" stroke="${ink}" stroke-width="4"/>` +
      `<path d="M64 58V68" stroke="${ink}" stroke-width="6" stroke-linecap="round"/>`,
  ),
  scarecrow: svg(
    `<path d="M59 60H69V126H59ZM4 58H124V67H4Z" ${wooden}/>` +
      '<path d="M2 50L18 62L2 74M126 50L110 62L126 74" ' +
      'fill="none" stroke="#e9c25a" stroke-width="7" stroke-linecap="round"/>' +
      '<path d="M18 52H110V74H90L94 108L82 102L74 110L64 102L54 110L46 102L34 108L38 74H18Z" ' +
      `fill="#5f8fb8" stroke="${ink}" stroke-width="4" stroke-linejoin="round"/>` +
      '<path d="M70 78H84V92H70Z" fill="#d9694a"/>' +
      `<path d="M42 32H86Q88 56 64 56Q40 56 42 32Z" fill="#f3dfae" stroke="${ink}" stroke-width="4"/>` +
      '<path d="M54 43V44M74 43V44M56 50Q64 53 72 50" ' +
      `fill="none" stroke="${ink}" stroke-width="4" stroke-linecap="round"/>` +
      '<path d="M24 32Q44 26 46 6Q64 0 82 6Q84 26 104 32Q64 40 24 32Z" ' +
      `fill="#e9c25a" stroke="${ink}" stroke-width="4" stroke-linejoin="round"/>` +
      '<path d="M44 22Q64 28 84 22" fill="none" stroke="#b8402f" stroke-width="6"/>',
  ),
  pearl: svg(
    `<circle cx="64" cy="64" r="46" fill="#f4eee6" stroke="${ink}" stroke-width="4"/>` +
      '<path d="M34 54Q42 34 62 32" fill="none" stroke="#fff" stroke-width="9" stroke-linecap="round"/>',
  ),
  lots: svg(
    `<path d="M50 10H58V70H50ZM76 30H84V70H76Z" ${wooden}/>` +
      '<path d="M32 56H98L92 120H38Z" ' +
      `fill="#b8402f" stroke="${ink}" stroke-width="4" stroke-linejoin="round"/>`,
  ),
  'bone-arrow': {
    layers: [
      { icon: 'bone', size: 124, at: [-30, 0], turn: 45 },
      { icon: 'bone', size: 92, at: [46, -30], turn: 90 },
      { icon: 'bone', size: 92, at: [46, 30] },
    ],
  },
  // things whose name says more here than in the packages
  boat: { icon: 'canoe' },
  boots: { icon: 'hiking-boot' },
  bottle: { glyph: 'brandy-bottle', colour: '#4f9f7a' },
  clock: { icon: 'mantelpiece-clock' },
  column: { glyph: 'ionic-column', colour: '#d3c8ae' },
  feast: { glyph: 'table', colour: '#c98f56' },
  fog: { icon: 'cloud' },
  gate: { icon: 'shinto-shrine' },
  lantern: { icon: 'red-paper-lantern' },
  letter: { icon: 'envelope' },
  organ: { glyph: 'pipe-organ', colour: '#d9a84a' },
  rake: { glyph: 'rake', colour: '#a9713f' },
  scales: { icon: 'balance-scale' },
  shell: { icon: 'spiral-shell' },
  stage: { glyph: 'theater-curtains', colour: '#c8503a' },
  stairs: { glyph: 'stairs', colour: '#d3c8ae' },
  statue: { icon: 'moai' },
  stump: { glyph: 'axe-in-stump', colour: '#b9804a' },
  tail: { glyph: 'whale-tail', colour: '#4f9f9a' },
  wreck: { glyph: 'ship-wreck', colour: '#a9713f' },
};

// These hang in the air; the others stand before the greatest. Middle and size, in shares of the picture.
const airy = [
  'cloud-with-rain', 'crown', 'dove', 'musical-notes', 'sparkles', 'speech-balloon', 'sun', 'zzz',
];
const above = [[0.8, 0.22, 0.42], [0.2, 0.22, 0.42]];
const before = [[0.77, 0.74, 0.5], [0.23, 0.76, 0.48]];

function encounter({ show }, w, h, { element, fail }) {
  const [greatest, ...others] = String(show).split('_');
  if (others.length > 2) fail(`"${show}" are more than three things`);
  const places = { up: [...above], down: [...before] };
  const put = (name, [x, y, size]) => {
    const side = size * Math.min(w, h);
    const recipe = { ...(cast[name] ?? { icon: name }), sticker: 2.6 + 1.4 * size };
    return (
      `<g transform="translate(${f(w * x - side / 2)} ${f(h * y - side / 2)})">` +
      `${element(recipe, side, side)}</g>`
    );
  };
  const low = others.some((name) => !airy.includes(name));
  return (
    put(greatest, others.length ? [0.5, low ? 0.43 : 0.56, 0.86] : [0.5, 0.5, 1]) +
    others.map((name) => put(name, places[airy.includes(name) ? 'up' : 'down'].shift())).join('')
  );
}

export const drawings = { encounter: { defaults: { show: 'well' }, make: encounter } };
