// Writes the islands' templates from their plans, so that ships are stopped where the pictures show land:
//
//   node tools/assets/coasts.mjs            after a change in draw/island-plans.mjs
import fs from 'node:fs';
import path from 'node:path';
import { fileURLToPath } from 'node:url';
import { contour, fields, islands, portOf, seaOf } from './draw/islands.mjs';

// Pixels.
const reach = 26;
const keel = 28;
const round = (n) => Math.round(n * 100) / 100 || 0;
const point = ([x, y]) => `[${round(x / 100)}, ${round(-y / 100)}]`;

// Leaves out what lies within `off` pixels of the line between its neighbours.
function simpler(loop, off) {
  const keep = new Set([0, Math.floor(loop.length / 2)]);
  const split = (from, to) => {
    const [a, b] = [loop[from % loop.length], loop[to % loop.length]];
    const long = Math.hypot(b[0] - a[0], b[1] - a[1]) || 1;
    let far = off;
    let at = -1;
    for (let i = from + 1; i < to; i++) {
      const p = loop[i % loop.length];
      const d = Math.abs((b[0] - a[0]) * (a[1] - p[1]) - (a[0] - p[0]) * (b[1] - a[1])) / long;
      if (d > far) {
        far = d;
        at = i;
      }
    }
    if (at >= 0) {
      keep.add(at % loop.length);
      split(from, at);
      split(at, to);
    }
  };
  split(0, Math.floor(loop.length / 2));
  split(Math.floor(loop.length / 2), loop.length);
  return [...keep].sort((a, b) => a - b).map((i) => loop[i]);
}

export function template(name) {
  const plan = islands[name];
  const [w, h] = seaOf(plan);
  const coast = contour(fields(plan, name).coast, w, h, -5);
  const port = portOf(plan, name);
  const all = coast.flat();
  const stacks = (plan.rocks ?? []).filter(([kind, , , s]) => kind !== 'land' && s > 30);
  for (const [, x, y, s] of stacks) all.push([x - s * 0.45, y - s * 0.3], [x + s * 0.45, y + s * 0.1]);
  const [left, right] = [0, 0].map((_, i) => Math[i ? 'max' : 'min'](...all.map(([x]) => x)));
  const [top, low] = [0, 0].map((_, i) => Math[i ? 'max' : 'min'](...all.map(([, y]) => y)));
  if (left < 8 - w / 2 || right > w / 2 - 8 || top < 8 - h / 2 || low > h / 2 - 8) {
    throw new Error(`${name} is larger than a plan may be`);
  }
  // Ships float below their middle and are longer than their circle is wide: they are stopped a little before
  // the beach, more so north of it.
  const shore = contour(fields(plan, name).coast, w, h, reach).map((l) =>
    simpler(l, plan.small ? 3 : 5).map(([x, y]) => [x, y - keel]),
  );
  const shapes = [
    ...shore.map((l) => `{solid: true, polygon: [${l.map(point).join(', ')}]}`),
    ...stacks.map(
      ([, x, y, s]) =>
        `{solid: true, circle: ${round(s * 0.0042 + reach / 100)}, ` +
        `offset: ${point([x, y - s * 0.12 - keel])}}`,
    ),
  ];
  const lines = [
    `# Made by tools/assets/coasts.mjs from the plan of this name.`,
    `layer: Terrain`,
    `collider:`,
    ...shapes.map((s) => `  - ${s}`),
  ];
  if (port) {
    lines.push(
      `/body/PortPos: {at: ${point(port)}}`,
      `/body/DeparturePos: {at: ${point([port[0], port[1] + 250])}}`,
    );
  }
  const high = low - top + 40; // trading ships keep this box clear and wait below it
  lines.push(
    `/body/AABB: {at: ${point([(left + right) / 2, (top + low) / 2])}, ` +
      `scale: [${round((right - left + 40) / 100)}, ${round(high / 100)}]}`,
  );
  if (port) {
    lines.push(
      `/body/AABB/DirPos: {at: [${round((port[0] - (left + right) / 2) / (right - left + 40))}, ` +
        `${round(-0.5 - 110 / high)}]}`,
    );
  }
  lines.push(
    `/body/Surf: {like: surf, picture: {sprite: Sprite/Environment/Surf/${name}}}`,
    '/body/Land/land: {picture: {sprite: ' +
      `Sprite/Environment/Terrian/${plan.climate ?? 'fre'}TerAtlas/${name}, layer: IslandLayer}}`,
  );
  if (!plan.small || name.endsWith('3')) {
    lines.push(
      '/Gulls: {like: gulls, ' +
        `at: ${point([(left + right) / 2, (top + low) / 2])}${plan.small ? ', scale: 0.7' : ''}}`,
    );
  }
  return `${lines.join('\n')}\n`;
}

export const all = () =>
  Object.fromEntries(
    Object.keys(islands).flatMap((name) => [
      [name, template(name)],
      ...(name.endsWith('_1')
        ? [
            [
              name.slice(0, -2),
              `# The model by itself; a sea shows one of its looks, ${name} to 4.\n` +
                `like: Prefab/Environment/Island/${name}\n`,
            ],
          ]
        : []),
    ]),
  );

if (process.argv[1] === fileURLToPath(import.meta.url)) {
  const folder = path.join(
    path.dirname(fileURLToPath(import.meta.url)),
    '../../assets/Prefab/Environment/Island',
  );
  fs.mkdirSync(folder, { recursive: true });
  for (const [name, text] of Object.entries(all())) fs.writeFileSync(path.join(folder, `${name}.yaml`), text);
}
