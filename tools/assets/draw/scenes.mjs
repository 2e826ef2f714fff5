// The pictures of great events, and of help.
import { f } from './kit.mjs';
import { afloat, framed, grounded, hours, openShore, openSky, openWater, underSail } from './open-sea.mjs';

// The picture of an event: sky and sea, and what happens there. `show` lists [recipe, x, y, size] in
// shares of the picture; in a wider one the same list stands as `close` together. One that is `bare` gets its frame from
// the screen, which may show a part of it only.
function tale({ time, land, show, bare, level, close }, w, h, { id, element, fail }) {
  if (!hours[time]) fail(`time is one of ${Object.keys(hours).join(', ')}; not "${time}"`);
  const horizon = h * level;
  const things = (Array.isArray(show) ? show : fail('expected show: a list of [recipe, x, y, size]')).map(
    ([recipe, along, y, s]) => {
      const x = 0.5 + (along - 0.5) * close;
      // What has a size of its own is scaled as a whole.
      const box = recipe.size ? Math.max(...[recipe.size].flat()) : s * h;
      const it =
        `<g transform="translate(${f(w * x)} ${f(h * y)}) ` +
        `scale(${+((s * h) / box).toFixed(3)}) translate(${f(-box / 2)} ${f(-box / 2)})">` +
        `${element(recipe, box, box)}</g>`;
      if (
        ['ship', 'sailing'].includes(recipe.draw) &&
        (recipe.direction ?? 2) % 4 === 2 &&
        !recipe.turn &&
        s >= 0.1
      )
        return underSail(time, recipe.look, recipe.direction === 6, w * x, h * y, s * h, { id, element });
      if (recipe.draw === 'ship' && y > 0.48 && !recipe.turn)
        return afloat(time, w * x, h * y, s * h, it, recipe.direction % 4 === 2);
      const stands = recipe.icon || ['beast', 'building', 'prop', 'figure'].includes(recipe.draw);
      return stands && y > 0.58 ? grounded(time, land, w * x, h * y, s * h, it) : it;
    },
  );
  const all =
    openSky(time, w, horizon, id, time + w) +
    openWater(time, w, horizon, h, id, time) +
    openShore(land, time, w, h, id) +
    things.join('');
  return bare ? all : framed(all, w, h, id);
}

// A help page: pictures on the left, what they mean on the right.
function page({ title, rows }, w, h, { element, fail }) {
  if (!Array.isArray(rows)) fail('expected rows: a list of [recipe, text, text …]');
  const word = (t, x, y, size, colour, anchor = 'start') =>
    `<text x="${f(x)}" y="${f(y)}" font-family="LXGW WenKai" font-weight="bold" font-size="${size}" ` +
    `fill="${colour}" text-anchor="${anchor}">${t}</text>`;
  const top = title ? 92 : 24;
  const deep = (h - top - 16) / rows.length;
  const s = Math.min(deep - 22, w * 0.27);
  return (
    `<rect x="2" y="4" width="${w - 4}" height="${h - 6}" rx="16" fill="{ink}" opacity=".25"/>` +
    `<rect x="2" y="2" width="${w - 4}" height="${h - 8}" rx="16" ` +
    'fill="#fff8e4" stroke="#c79f62" stroke-width="3"/>' +
    (title
      ? word(title, w / 2, 62, 38, '{ink}', 'middle') +
        `<path d="M${w * 0.2} 82H${w * 0.8}" stroke="#c79f62" stroke-width="3" stroke-linecap="round"/>`
      : '') +
    rows
      .map(([recipe, ...lines], i) => {
        const y = top + deep * i;
        return (
          `<g transform="translate(26 ${f(y + (deep - s) / 2)})">${element(recipe, s, s)}</g>` +
          lines
            .map((l, n) =>
              word(
                l,
                50 + s,
                y + deep / 2 + 11 + (n - (lines.length - 1) / 2) * 40,
                27,
                n ? '{brown}' : '{ink}',
              ),
            )
            .join('') +
          (i
            ? `<path d="M30 ${f(y)}H${w - 30}" stroke="#e2c996" stroke-width="2" stroke-dasharray="8 7"/>`
            : '')
        );
      })
      .join('')
  );
}

export const drawings = {
  page: { defaults: { title: '', rows: [] }, make: page },
  tale: { defaults: { time: 'day', land: '', show: [], bare: false, level: 0.5, close: 1 }, make: tale },
};
