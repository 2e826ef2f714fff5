// The colours and shared paints of the whole game's pictures. A recipe or an SVG may say {ink} for a
// colour, url(#wood) for a paint and url(#sticker) for the outline; what it uses is put in.

export const colours = {
  ink: '#3b2413',
  brown: '#4a2f1b',
  cream: '#ffe9b0',
  paper: '#fbf0d2',
  paperDark: '#f0dcae',
  paperLine: '#c79f62',
  card: '#fff8e4',
  wood: '#7a4d2b',
  woodDark: '#5a371d',
  woodLight: '#9a6a3e',
  gold: '#ffd766',
  goldDark: '#f0a92f',
  blue: '#7cc4dd',
  blueDark: '#3f8fb5',
  red: '#c43b2f',
  green: '#6fa03c',
  sea: '#4fb3c9',
  seaDark: '#2b7fa3',
  foam: '#dff6f5',
  sand: '#f3dca0',
  grass: '#8fbf5a',
  stone: '#b9b4a8',
  night: '#26304f',
};

const blend = (id, ...stops) =>
  `<linearGradient id="${id}" x1="0" y1="0" x2="0" y2="1">` +
  stops.map((c, i) => `<stop offset="${i / (stops.length - 1)}" stop-color="${c}"/>`).join('') +
  '</linearGradient>';

const paints = {
  paper: blend('paper', colours.paper, colours.paperDark),
  wood: blend('wood', colours.wood, colours.woodDark),
  plank: blend('plank', '#8d5d36', colours.wood, colours.woodDark),
  gold: blend('gold', colours.gold, colours.goldDark),
  blue: blend('blue', colours.blue, colours.blueDark),
  grey: blend('grey', '#c9c3b5', '#a29a89'),
  pale: blend('pale', '#ffffd8', '#eeeebc'),
  red: blend('red', '#e8695a', '#b8372c'),
  green: blend('green', '#a7d16a', '#6a9c3a'),
  purple: blend('purple', '#c9a0e0', '#8a52b3'),
  sea: blend('sea', colours.sea, colours.seaDark),
  brass: blend('brass', '#ffe9a8', '#e0a63c', '#a86f24'),
};

// Light on the edges that face the upper left, and shade within `deep` of the others.
const lit = (deep) =>
  [[-1, -1.3, '#4a1f14', 0.24], [0.5, 0.7, '#fffbe8', 0.42]]
    .map(
      ([x, y, colour, strength], i) =>
        `<feOffset in="SourceAlpha" dx="${+(x * deep).toFixed(2)}" dy="${+(y * deep).toFixed(2)}" ` +
        `result="away${i}"/><feComposite in="SourceAlpha" in2="away${i}" operator="out" result="edge${i}"/>` +
        `<feFlood flood-color="${colour}" flood-opacity="${strength}"/>` +
        `<feComposite in2="edge${i}" operator="in" result="lit${i}"/>`,
    )
    .join('');

// Shade that deepens softly towards the edges that face away from the light, which makes a large flat drawing round.
export const rounded = (id, deep, box) =>
  `<filter id="${id}" filterUnits="userSpaceOnUse" x="${box[0]}" y="${box[1]}" width="${box[2]}" ` +
  `height="${box[3]}" color-interpolation-filters="sRGB">` +
  `<feGaussianBlur in="SourceAlpha" stdDeviation="${deep}"/>` +
  `<feOffset dx="${-deep * 1.2}" dy="${-deep * 0.7}" result="lit"/>` +
  '<feFlood flood-color="#3a1420" flood-opacity=".42"/><feComposite in2="lit" operator="out"/>' +
  '<feComposite in2="SourceAlpha" operator="in" result="shade"/>' +
  '<feMerge><feMergeNode in="SourceGraphic"/><feMergeNode in="shade"/></feMerge></filter>';

// A filter's step: the shape `from` in one colour, with `slope` times its alpha and so much more.
export const tinted = (from, result, colour, slope, more = 0) => {
  const parts = [1, 3, 5].map((i) => (parseInt(colour.slice(i, i + 2), 16) / 255).toFixed(3));
  return (
    `<feColorMatrix in="${from}" result="${result}" values="${parts.map((part) => `0 0 0 0 ${part} `).join('')}` +
    `0 0 0 ${slope.toFixed(3)} ${more.toFixed(3)}"/>`
  );
};

// Whatever stands in the world wears the same dark, round outline and a soft shadow below it. Both are made of one
// blurred copy: the outline is cut off at the alpha that lies `width` pixels outside the picture.
export const sticker = (id, width, box, { shadow = 1, deep = 0, edge = colours.ink } = {}) => {
  // resvg takes five times as long for a blur below 2. Small pictures have lines so thin that they need it.
  const blur = Math.max(box[2] < 240 ? 0.8 : 2, width * 0.8);
  const cut = 1 / (1 + Math.exp((1.7 * width) / blur));
  const slope = blur / (1.7 * cut * (1 - cut));
  return (
    `<filter id="${id}" filterUnits="userSpaceOnUse" x="${box[0]}" y="${box[1]}" width="${box[2]}" ` +
    `height="${box[3]}" color-interpolation-filters="sRGB">` +
    `<feGaussianBlur in="SourceAlpha" stdDeviation="${+blur.toFixed(3)}" result="soft"/>` +
    tinted('soft', 'outline', edge, slope, 0.5 - cut * slope) +
    (shadow
      ? tinted('soft', 'shadow', '#1d1208', 0.4 * shadow) +
        `<feOffset dy="${+(width * 2.1).toFixed(3)}" result="shadow"/>`
      : '') +
    (deep ? lit(deep) : '') +
    `<feMerge>${shadow ? '<feMergeNode in="shadow"/>' : ''}<feMergeNode in="outline"/>` +
    `<feMergeNode in="SourceGraphic"/>${deep ? '<feMergeNode in="lit0"/><feMergeNode in="lit1"/>' : ''}` +
    '</feMerge></filter>'
  );
};

export const named = (text) => text.replace(/\{(\w+)\}/g, (all, name) => colours[name] ?? all);

// The definitions that a piece of SVG refers to, and no others.
export const sharedPaints = (body) =>
  Object.entries(paints)
    .filter(([id]) => body.includes(`url(#${id})`))
    .map(([, text]) => text)
    .join('');
