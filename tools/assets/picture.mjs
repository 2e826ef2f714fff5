// Turns one recipe into one SVG. docs/art.md explains the words that a recipe may use, with examples.
import fs from 'node:fs';
import path from 'node:path';
import { createRequire } from 'node:module';
import { createAvatar } from '@dicebear/core';
import * as adventurer from '@dicebear/adventurer';
import { Resvg } from '@resvg/resvg-js';
import { hash } from './files.mjs';
import { colours, named, rounded, sharedPaints, sticker } from './palette.mjs';
import { drawings } from './draw/index.mjs';
import { fail } from './draw/kit.mjs';
import { glyphs as ownGlyphs, standIns, things as ownThings } from './draw/things.mjs';
import { textures } from './textures.mjs';

const load = createRequire(import.meta.url);
let things;
let glyphs;
const thingSet = () => (things ??= load('@iconify-json/fluent-emoji-flat/icons.json'));
const withOwn = (set) => ({ ...set, icons: { ...set.icons, ...ownGlyphs } });
const glyphSet = () => (glyphs ??= withOwn(load('@iconify-json/game-icons/icons.json')));

// What may stand beside that of which a recipe is made.
const common = ['size', 'colour', 'fit', 'at', 'turn', 'flip', 'alpha', 'sticker', 'inked', 'cutout', 'on'];
const spriteOnly = ['border', 'pivot', 'tile', 'trim', 'group'];

// Counted pixels follow their code.
const textureRules = hash(fs.readFileSync(new URL('./textures.mjs', import.meta.url)));

const near = (word, list) => {
  const score = (other) => {
    let n = 0;
    for (const part of word.split(/[-_ ]/)) if (part.length > 2 && other.includes(part)) n += part.length;
    const pairs = Array.from({ length: word.length - 1 }, (_, i) => word.slice(i, i + 2));
    const shared = pairs.filter((pair) => other.includes(pair)).length / word.length;
    return n + (shared > 0.5 ? shared : 0) - Math.abs(other.length - word.length) / 100;
  };
  return (
    [...new Set(list)]
      .map((w) => [score(w), w])
      .sort((a, b) => b[0] - a[0])
      .filter(([s]) => s > 0)
      .slice(0, 4)
      .map(([, w]) => w)
      .join(', ') || 'none, docs/art.md tells how to search'
  );
};

// The colour set is brighter than our paper and wood: its colours are calmed and warmed a little.
const calmer = (body) =>
  body.replace(/#([0-9a-f]{6}|[0-9a-f]{3})\b/gi, (all, hex) => {
    const c = (hex.length === 3 ? [...hex].map((x) => x + x) : hex.match(/../g)).map((x) => parseInt(x, 16));
    const grey = 0.3 * c[0] + 0.59 * c[1] + 0.11 * c[2];
    return `#${c
      .map((v, i) =>
        Math.round(Math.min(255, (v + (grey - v) * 0.2) * 0.93 + [238, 190, 120][i] * 0.07))
          .toString(16)
          .padStart(2, '0'),
      )
      .join('')}`;
  });

const iconBody = (set, name, size, colour) => {
  const alias = set.aliases?.[name]?.parent;
  const { body, width = set.width ?? 16, height = set.height ?? 16 } = set.icons[alias ?? name];
  return (
    `<g transform="scale(${size / Math.max(width, height)})" color="${colour}">` +
    `${set === things ? calmer(body) : body}</g>`
  );
};
const has = (set, name) => name in set.icons || (set.aliases && name in set.aliases);
const setOf = (name, coloured) => {
  if (coloured && has(thingSet(), name)) return thingSet();
  if (has(glyphSet(), name)) return glyphSet();
  const all = [...Object.keys(thingSet().icons), ...Object.keys(glyphSet().icons)];
  return fail(`no icon is called "${name}"; near it: ${near(name, all)}`);
};

const faceOptions = (spec) => {
  const { properties } = adventurer.schema;
  const { seed = '', ...own } = typeof spec === 'object' && spec ? spec : { seed: spec };
  const options = {};
  for (const [key, value] of Object.entries(own)) {
    if (!(key in properties)) {
      fail(`a face knows seed, ${Object.keys(properties).join(', ')}; not "${key}"`);
    }
    if (['number', 'boolean'].includes(typeof value)) {
      options[key] = value;
      continue;
    }
    options[key] = [value].flat().map((v) => String(v).replace('#', ''));
    const allowed = properties[key].items?.enum ?? options[key];
    const wrong = options[key].find((v) => !allowed.includes(v));
    if (wrong !== undefined) fail(`${key} of a face is one of ${allowed.join(', ')}; not "${wrong}"`);
    const chance = `${key}Probability`; // who names glasses wants to see them
    if (chance in properties) options[chance] = own[chance] ?? 100;
  }
  return {
    earringsProbability: 25,
    featuresProbability: 15,
    hairColor: faceHair,
    skinColor: faceSkin,
    ...options,
    seed: String(seed),
  };
};
// People of an age of sail: no dyed hair.
const faceHair = [
  '0e0e0e', '562306', '6a4e35', '796a45', 'ab2a18', 'ac6511', 'afafaf', 'b7a259', 'cb6820', 'e5d7a3',
];
const faceSkin = ['9e5622', '763900', 'ecad80', 'f2d3b1'];

const face = (spec, w, h, state) =>
  createAvatar(adventurer, faceOptions(spec))
    .toString()
    .replace(
      /^<svg[^>]*viewBox="([^"]+)"[^>]*>/,
      (_, box) => `<svg width="${w}" height="${h}" viewBox="${box}">`,
    )
    .replace(/<metadata.*?<\/metadata>/s, '')
    .replaceAll('viewboxMask', `face${state.n++}`);

const sizeOf = (size) => {
  const list = Array.isArray(size) ? size : [size, size];
  if (list.length !== 2 || !list.every((n) => Number.isFinite(n) && n > 0 && n <= 2048)) {
    fail('expected size: a number or [width, height], at most 2048');
  }
  return list;
};

const iconOf = ({ icon }) => standIns.things[icon] || standIns.glyphs[icon] || String(icon);
const inMiddle = (w, h, draw) => {
  const side = Math.min(w, h);
  return `<g transform="translate(${(w - side) / 2} ${(h - side) / 2})">${draw(side)}</g>`;
};

const ownSvg = (name, artFolder) => {
  if (name.trimStart().startsWith('<')) return name;
  const file = path.join(artFolder, 'svg', name);
  if (!fs.statSync(file, { throwIfNoEntry: false })?.isFile())
    fail(`there is no drawing ${path.join('svg', name)}`);
  return fs.readFileSync(file, 'utf8');
};

// What each kind draws into a box of w x h. `state` is what one whole picture shares: the folder of SVG
// files, its filters, the drawing functions it calls, and the count of its ids, so that masks of two faces never mix.
const bodies = {
  icon: (recipe, w, h, colour) =>
    inMiddle(w, h, (side) => {
      const name = iconOf(recipe);
      const own = ownThings[name];
      return own
        ? `<g transform="scale(${side / 96})">${own}</g>`
        : iconBody(setOf(name, true), name, side, colour);
    }),
  glyph: (recipe, w, h, colour) =>
    inMiddle(w, h, (side) => {
      const name = standIns.glyphs[recipe.glyph] || String(recipe.glyph);
      return iconBody(setOf(name, false), name, side, colour);
    }),
  face: (recipe, w, h, colour, state) => face(recipe.face, w, h, state),
  svg(recipe, w, h, colour, { artFolder }) {
    const text = named(ownSvg(String(recipe.svg), artFolder).replace(/<\?xml.*?\?>|<!--.*?-->/gs, '')).trim();
    return text.replace(
      /^<svg([^>]*)>/,
      (_, rest) =>
        `<svg width="${w}" height="${h}"${rest.replace(/\s(width|height|xmlns|x|y)="[^"]*"/g, '')}>`,
    );
  },
  draw(recipe, w, h, colour, state) {
    const { defaults, make } = drawings[recipe.draw];
    state.drawnBy.add(recipe.draw);
    const values = { ...defaults };
    for (const key of Object.keys(values)) {
      if ((recipe[key] ?? null) !== null) {
        values[key] = (/^[#{]/.test(defaults[key]) && colours[recipe[key]]) || recipe[key];
      }
    }
    return named(
      make(values, w, h, {
        id: () => `d${state.n++}`,
        element: (r, ew, eh) => element(r, ew, eh, state),
        face: (options) => face(options, 762, 762, state),
        fail,
      }),
    );
  },
  text(recipe, w, h, colour) {
    const size = Math.min(w, h) * 0.72;
    return (
      `<text x="${w / 2}" y="${h / 2 + size * 0.36}" font-family="LXGW WenKai" font-weight="bold" ` +
      `font-size="${size}" fill="${colour}" text-anchor="middle">` +
      `${String(recipe.text).replace(/[<&]/g, (c) => ({ '<': '&lt;', '&': '&amp;' })[c])}</text>`
    );
  },
  layers(recipe, w, h, colour, state) {
    if (!Array.isArray(recipe.layers)) fail('expected layers: a list, the lowest first');
    const inked = (layer) => (recipe.inked && typeof layer === 'object' ? { inked: true, ...layer } : layer);
    return recipe.layers.map((layer) => element(inked(layer), w, h, state)).join('');
  },
};

// Checks the words of a recipe and answers what it is made of.
function kindOf(recipe, top) {
  const kinds = Object.keys(bodies);
  const found = kinds.filter((kind) => kind in recipe && recipe[kind] !== null);
  if (found.length !== 1) {
    fail(
      `expected exactly one of ${kinds.join(', ')}${found.length ? `; found ${found.join(' and ')}` : ''}`,
    );
  }
  const [kind] = found;
  if (kind === 'draw' && !drawings[recipe.draw]) {
    fail(
      `there is no drawing function "${recipe.draw}"; near it: ` +
        near(String(recipe.draw), Object.keys(drawings)),
    );
  }
  const own = kind === 'draw' ? Object.keys(drawings[recipe.draw].defaults) : [];
  const allowed = new Set([...common, ...(top ? spriteOnly : []), ...own]);
  for (const key of Object.keys(recipe)) {
    if (key !== kind && !allowed.has(key) && recipe[key] !== null) {
      fail(`unknown word "${key}" beside ${kind}; expected ${[...allowed].join(', ')}`);
    }
  }
  return kind;
}

// One element in a box of w x h.
function element(recipe, w, h, state, top = false) {
  if (typeof recipe !== 'object' || !recipe) recipe = { icon: String(recipe) };
  const kind = kindOf(recipe, top);
  const [bw, bh] = !top && recipe.size !== undefined ? sizeOf(recipe.size) : [w, h];
  const [dx, dy] = (!top && recipe.at) || [0, 0];
  if (!top && recipe.at && !(Array.isArray(recipe.at) && recipe.at.length === 2)) {
    fail('expected at: [x, y], counted from the middle, y down');
  }
  const x = (w - bw) / 2 + dx;
  const y = (h - bh) / 2 + dy;

  // A package's icon is flat: it gets light and shade, and `inked` a line as wide as our own have it.
  const flat = kind === 'glyph' || (kind === 'icon' && !ownThings[iconOf(recipe)]);
  const line = recipe.inked && kind === 'icon' && flat ? Math.min(w, h) / 32 : 0;
  const wide =
    recipe.sticker === true ? Math.max(1.6, Math.min(w, h) * 0.028) : Number(recipe.sticker) || line;
  const fit = recipe.fit ?? (wide ? Math.min(1, 1 - (wide * 4.6) / Math.min(w, h)) : 1);
  const iw = bw * fit;
  const ih = bh * fit;
  const colour = colours[recipe.colour] ?? recipe.colour ?? colours.brown;
  const turn = recipe.turn ? `rotate(${recipe.turn} ${iw / 2} ${ih / 2})` : '';
  const flip = recipe.flip ? `translate(${iw} 0) scale(-1 1)` : '';
  const inner = `translate(${x + (bw - iw) / 2} ${y + (bh - ih) / 2}) ${turn} ${flip}`;
  let body = `<g transform="${inner}">${bodies[kind](recipe, iw, ih, colour, state)}</g>`;
  const box = [x - 4, y - 4, bw + 8, bh + 8];
  if (wide) {
    const id = `sticker${state.n++}`;
    const shadow = wide === line ? 0 : 1;
    const deep = flat ? Math.min(bw, bh) * 0.04 : 0;
    state.defs.push(sticker(id, wide, box, { shadow, deep }));
    body = `<g filter="url(#${id})">${body}</g>`;
  }
  if (recipe.cutout) {
    const id = `cutout${state.n++}`;
    state.defs.push(
      rounded(`${id}r`, recipe.cutout * 2.2, box),
      sticker(id, recipe.cutout, box, { edge: '#ffe6b4' }),
    );
    body = `<g filter="url(#${id})"><g filter="url(#${id}r)">${body}</g></g>`;
  }
  if (recipe.alpha !== undefined) body = `<g opacity="${recipe.alpha}">${body}</g>`;
  return recipe.on
    ? element(typeof recipe.on === 'string' ? { draw: recipe.on } : recipe.on, w, h, state) + body
    : body;
}

// The rules of counted pixels in the place of an SVG.
function textureOf(recipe) {
  const texture =
    textures[recipe.texture] ??
    fail(`a texture is one of ${Object.keys(textures).join(', ')}; not "${recipe.texture}"`);
  const values = { ...texture.defaults };
  for (const key of Object.keys(recipe)) {
    if (key in values) {
      values[key] = recipe[key];
    } else if (!['texture', 'size', ...spriteOnly].includes(key)) {
      fail(`unknown word "${key}" beside texture; expected ${Object.keys(values).join(', ')}`);
    }
  }
  return JSON.stringify({ texture: recipe.texture, values, rules: textureRules });
}

function svgOf(recipe, width, height, state) {
  const body = element(recipe, width, height, state, true);
  const defs = state.defs.join('');
  if (/[ML, "]NaN/.test(body)) fail('a place in this drawing is no number');
  return (
    '<svg xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink" ' +
    `width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">` +
    `<defs>${sharedPaints(defs + body)}${defs}</defs>${body}</svg>`
  );
}

function borderOf({ border = 0 }, width, height) {
  const sides = (Array.isArray(border) ? border : [border, border, border, border]).map(Number);
  const [left, top, right, bottom] = sides;
  const fits = left + right <= width && top + bottom <= height;
  if (sides.length !== 4 || !sides.every((n) => n >= 0) || !fits) {
    fail(`expected border: a number or [left, top, right, bottom] that fits into ${width} x ${height}`);
  }
  return sides;
}

// Only the part on which something is drawn: what is clear costs as much to paint. The pivot stays on its spot.
function trimmed(whole) {
  const { svg, width, height, pivot } = whole;
  const lines = 4; // reach so far out of their shapes
  const font = { loadSystemFonts: svg.includes('<text') }; // which takes long
  const box = new Resvg(svg, { font }).getBBox() ?? { x: 0, y: 0, width: 0, height: 0 };
  const [left, top] = [box.x, box.y].map((from) => Math.max(0, Math.floor(from - lines)));
  const w = Math.min(width, Math.ceil(box.x + box.width + lines)) - left;
  const h = Math.min(height, Math.ceil(box.y + box.height + lines)) - top;
  const [x, y] = [pivot[0] * width - left, pivot[1] * height - (height - top - h)];
  return {
    ...whole,
    svg: svg.replace(
      / width="\d+" height="\d+" viewBox="[^"]*"/,
      ` width="${w}" height="${h}" viewBox="${left} ${top} ${w} ${h}"`,
    ),
    width: w,
    height: h,
    pivot: [x / w, y / h],
  };
}

// A sprite's SVG with its size, pivot and nine-slice borders, and the drawing functions that made it.
export function makePicture(recipe, artFolder) {
  const drawing = drawings[recipe.draw];
  const own = drawing?.measure && !recipe.size ? drawing.measure({ ...drawing.defaults, ...recipe }) : {};
  const [width, height] = sizeOf(recipe.size ?? own.size ?? 96).map(Math.round);
  const border = borderOf(recipe, width, height);
  const pivot = recipe.pivot ?? own.pivot ?? [0.5, 0.5];
  if (!Array.isArray(pivot) || pivot.length !== 2 || !pivot.every(Number.isFinite)) {
    fail('expected pivot: [x, y], 0 to 1 from the bottom left');
  }
  const state = { n: 0, defs: [], drawnBy: new Set(), artFolder };
  const whole = {
    svg: recipe.texture ? textureOf(recipe) : svgOf(recipe, width, height, state),
    width,
    height,
    pivot,
    border,
    extrude: Boolean(recipe.tile) || border.some((n) => n > 0),
    drawnBy: [...state.drawnBy],
  };
  return recipe.trim ? trimmed(whole) : whole;
}
