// What guns do to air and water: fire, smoke that has been rolled by it, and the sea that leaps up. Without the
// dark line of things, since none of it can be touched; only a burst has one. Rest direction is right.
import { chance, disc, f, smooth } from './kit.mjs';

const blur = (id, by) =>
  `<filter id="${id}" x="-.4" y="-.4" width="1.8" height="1.8">` +
  `<feGaussianBlur stdDeviation="${f(by)}"/></filter>`;

// A ball of smoke in the manner of the sky's clouds: lobes in three flat tones inside one thin line, lit from the
// upper left as a whole, with a curl or two. White, so that it can be any smoke.
function billow({ seed }, w, h, { id }) {
  const random = chance(`billow${seed}`);
  const s = Math.min(w, h);
  const [torn, line] = [id(), s * 0.014];
  const lobes = Array.from({ length: 15 }, (_, i) => {
    const a = i * 2.4 + random.from(-0.3, 0.3);
    const d = s * 0.29 * Math.sqrt((i + 0.2) / 15);
    return {
      x: w / 2 + Math.cos(a) * d * 1.2,
      y: h / 2 + Math.sin(a) * d,
      q: s * random.from(0.1, 0.19) * (1.15 - (0.35 * i) / 15),
    };
  });
  const balls = (by, colour, up = 0) =>
    `<path fill="${colour}" ` +
    `d="${lobes.map(({ x, y, q }) => disc(x - up, y - up, Math.max(1, q + by))).join('')}"/>`;
  const curls = lobes
    .slice(2, 12)
    .filter((_, i) => i % 4 === seed % 4)
    .map(
      ({ x, y, q }) =>
        `M${f(x - q * 0.6)} ${f(y + q * 0.3)}q${f(-q * 0.1)} ${f(-q * 0.8)} ${f(q * 0.6)} ${f(-q * 0.8)}` +
        `q${f(q * 0.6)} ${f(q * 0.1)} ${f(q * 0.4)} ${f(q * 0.6)}`,
    );
  return (
    `<filter id="${torn}" filterUnits="userSpaceOnUse" x="0" y="0" width="${w}" height="${h}">` +
    `<feTurbulence type="fractalNoise" baseFrequency=".04" numOctaves="2" seed="${seed}"/>` +
    `<feDisplacementMap in="SourceGraphic" scale="${f(s * 0.1)}" ` +
    'xChannelSelector="R" yChannelSelector="G"/><feGaussianBlur stdDeviation=".5"/></filter>' +
    `<g filter="url(#${torn})" transform="translate(${f(s * 0.02)} ${f(s * 0.02)})">` +
    `${balls(line, '#857a8c')}${balls(0, '#bdb6c4')}` +
    `${balls(-s * 0.022, '#dedae0', s * 0.026)}${balls(-s * 0.062, '#ffffff', s * 0.066)}` +
    `<path d="${curls.join('')}" ` +
    `fill="none" stroke="#9a8fa2" stroke-width="${f(line)}" stroke-linecap="round"/></g>`
  );
}

// Smoke that has drifted off: a long low bank of a few soft lobes, thickest near the middle, with thin round ends. Three
// flat tones, sunlit above.
function smokebank({ seed }, w, h, { id }) {
  const random = chance(`smokebank${seed}`);
  const torn = id();
  const top = random.from(-0.3, 0.3);
  const lobes = Array.from({ length: 11 }, (_, i) => {
    const k = (i - 5) / 5; // from end to end
    const high = Math.max(0, 1 - Math.abs(k - top * (1 - k * k)) ** 1.6);
    const q = h * (0.045 + 0.16 * high * random.from(0.75, 1.15));
    const aside = (i + seed) % 2 ? -1 : 1;
    return { x: w * (0.5 + 0.37 * k), y: h * (0.5 + 0.075 * aside * high + 0.05 * k * top), q };
  });
  const tone = (by, colour, up) =>
    `<path fill="${colour}" d="${lobes
      .filter(({ q }) => q > by * 1.5)
      .map(({ x, y, q }) => disc(x - up, y - up, (q - by) * 1.5, q - by))
      .join('')}"/>`;
  return (
    `<filter id="${torn}" filterUnits="userSpaceOnUse" x="0" y="0" width="${w}" height="${h}">` +
    `<feTurbulence type="fractalNoise" baseFrequency=".014 .035" numOctaves="2" seed="${seed}"/>` +
    `<feDisplacementMap in="SourceGraphic" scale="${f(h * 0.16)}" ` +
    'xChannelSelector="R" yChannelSelector="G"/>' +
    '<feGaussianBlur stdDeviation=".8"/></filter>' +
    `<g filter="url(#${torn})">${tone(0, '#c6ccd8', 0)}` +
    `${tone(h * 0.018, '#e2e6ee', h * 0.016)}${tone(h * 0.055, '#ffffff', h * 0.035)}</g>`
  );
}

// A gun's breath: white at the muzzle, yellow, then red where it tears.
function blast({ seed }, w, h, { id }) {
  const random = chance(`blast${seed}`);
  const soft = id();
  const fine = id();
  const flame = (long, wide, tongues) => {
    const upper = [];
    const lower = [];
    for (let i = 0; i < tongues; i++) {
      const k = (i + 0.6) / tongues;
      const out = h * 0.5 * wide * Math.sin(Math.PI * Math.min(1, 0.2 + k * 0.72));
      const x = w * (0.05 + 0.9 * long * k);
      for (const side of [upper, lower]) {
        const up = side === upper ? -1 : 1;
        side.push([x, h / 2 + up * out * random.from(0.42, 0.6)]);
        side.push([x + w * 0.1 * random.from(0.7, 1.4), h / 2 + up * out * random.from(0.8, 1.1)]);
      }
    }
    return smooth([[w * 0.03, h / 2], ...upper, [w * (0.06 + 0.92 * long), h / 2], ...lower.reverse()]);
  };
  return (
    blur(soft, h * 0.06) +
    blur(fine, h * 0.014) +
    `<path d="${flame(0.94, 0.96, 4)}" fill="#ff5a1c" opacity=".75" filter="url(#${soft})"/>` +
    `<g filter="url(#${fine})"><path d="${flame(0.9, 0.82, 4)}" fill="#ff7a22"/>` +
    `<path d="${flame(0.74, 0.6, 3)}" fill="#ffb838"/><path d="${flame(0.58, 0.42, 3)}" fill="#ffe98c"/>` +
    `<path d="${flame(0.4, 0.28, 2)}" fill="#fffdf0"/></g>`
  );
}

// Water that a ball throws up, at the moment `t` of its rise and fall: a crown of pointed tongues in flat tones inside
// one thin line, which rises, opens and falls back into a ring of foam. Its ring lies at 76 % of the height.
function fountain({ t, seed }, w, h, { id }) {
  const random = chance(`fountain${seed}`);
  const [moment, of] = String(t).split('/').map(Number);
  const age = (moment - 0.4) / of;
  const foot = h * 0.76;
  const torn = id();
  const thrown = (k) => Math.max(0, 4 * k * (1 - k)); // as thrown things rise and fall
  const ring = w * (0.15 + 0.14 * Math.sqrt(age));
  const flat = ring * 0.3;
  const line = w * 0.008;
  const wall = thrown(0.1 + age * 0.88) * h * 0.085;
  // A half of the ring, the nearer one or the one behind: a sheet of water that widens upward and runs out into tongues.
  const sheet = (count, near, tall) => {
    const on = (side) => foot + (near ? 1 : -1) * flat * Math.sqrt(Math.max(0, 1 - side * side));
    const open = 1.16 + 0.16 * age;
    const tips = Array.from({ length: count }, (_, i) => {
      const side = ((i / (count - 1)) * 2 - 1) * (near ? 1 : 0.8) + random.from(-0.08, 0.08);
      const rise =
        h * 0.4 * tall * thrown(0.13 + age * 0.87) * random.from(0.66, 1.12) * (1 - 0.25 * side * side);
      return { side, rise, x: w / 2 + ring * side * (open + 0.22 + 0.2 * age), y: on(side) - rise };
    });
    const dips = tips.slice(1).map(({ side, rise }, i) => {
      const k = (side + tips[i].side) / 2 + random.from(-0.03, 0.03);
      return [w / 2 + ring * k * open, on(k) - wall * random.from(0.7, 1.3) - 0.12 * rise];
    });
    const edge = [[w / 2 - ring * 0.86, foot], ...dips, [w / 2 + ring * 0.86, foot]];
    const body =
      `M${f(edge[0][0])} ${f(foot)}` +
      tips
        .map(({ x, y }, i) => {
          const [l, r] = [edge[i], edge[i + 1]];
          const [first, last] = [i === 0, i === count - 1];
          const up = (p, k) => p[1] + (y - p[1]) * k;
          const belly = ring * 0.2;
          return (
            `C${f(l[0] + (first ? -belly * 0.6 : belly))} ${f(up(l, first ? 0.4 : 0))} ` +
            `${f(x + (first ? belly * 0.5 : -belly * 0.5))} ${f(up(l, 0.6))} ${f(x)} ${f(y)}` +
            `C${f(x + (last ? -belly * 0.5 : belly * 0.5))} ${f(up(r, 0.6))} ` +
            `${f(r[0] + (last ? belly * 0.6 : -belly))} ${f(up(r, last ? 0.4 : 0))} ${f(r[0])} ${f(r[1])}`
          );
        })
        .join('') +
      `A${f(ring * 0.86)} ${f(flat)} 0 0 1 ${f(edge[0][0])} ${f(foot)}Z`;
    // The light on each tongue, pointed at both ends.
    const lights = tips
      .map(({ side, x, y }) => {
        const [bx, by] = [w / 2 + ring * side * 0.86, on(side * 0.86) - wall * 0.25];
        const top = [bx + (x - bx) * 0.84, by + (y - by) * 0.84];
        const [mx, my] = [bx + (x - bx) * 0.3, by + (y - by) * 0.36];
        const q = ring * 0.26;
        return (
          `M${f(bx)} ${f(by)}Q${f(mx - q)} ${f(my)} ${f(top[0])} ${f(top[1])}` +
          `Q${f(mx + q * 0.7)} ${f(my)} ${f(bx)} ${f(by)}Z`
        );
      })
      .join('');
    return { tips, body, lights };
  };
  const behind = sheet(4, false, 0.9);
  const before = sheet(5, true, 0.95);
  const drops = [...before.tips, ...behind.tips].flatMap(({ x, y, rise }, i) => {
    const q = w * random.from(0.007, 0.014);
    const at = [x + (x - w / 2) * 0.12, y - rise * (i % 2 ? 0.16 : 0.05) - h * 0.04];
    return age > 0.2 && at[1] > q * 2 ? [disc(at[0], at[1], q, q * 1.4)] : [];
  });
  // Foam lies in flakes, thick in front.
  const flakes = Array.from({ length: 30 }, (_, i) => {
    const a = ((i + 0.4) / 30) * Math.PI * 2 + random.from(-0.1, 0.1);
    const q = w * random.from(0.018, 0.034) * (0.8 + 0.35 * Math.sin(a)) * (0.6 + 0.6 * age);
    return [w / 2 + Math.cos(a) * ring * 1.02, foot + Math.sin(a) * flat * 1.06, q];
  });
  const foam = (near) => {
    const half = flakes.filter(([, y]) => y >= foot === near);
    const row = (down) => half.map(([x, y, q]) => disc(x, y + down, q * 2, q * 0.85)).join('');
    return `<path d="${row(w * 0.012)}" fill="#7fb4c8"/><path d="${row(0)}" fill="#f4fdff"/>`;
  };
  const water = ({ body, lights }, colour, light) =>
    `<path d="${body}" fill="${colour}" stroke="#6fadc9" stroke-width="${f(line)}" ` +
    `stroke-linejoin="round"/><path d="${lights}" fill="${light}"/>`;
  return (
    `<filter id="${torn}" filterUnits="userSpaceOnUse" x="0" y="0" width="${w}" height="${h}">` +
    `<feTurbulence type="fractalNoise" baseFrequency=".04" numOctaves="2" seed="${seed}"/>` +
    `<feDisplacementMap in="SourceGraphic" scale="${f(w * 0.025)}" ` +
    'xChannelSelector="R" yChannelSelector="G"/></filter>' +
    `<g filter="url(#${torn})">${foam(false)}` +
    (age > 0.9 ? '' : water(behind, '#a6d7e8', '#c6e8f2') + water(before, '#d9f1f8', '#ffffff')) +
    `${foam(true)}<path d="${drops.join('')}" fill="#fff"/></g>`
  );
}

// A burst, white, so that it can be any fire: uneven flames that whirl outward, in flat tones inside a dark rim; or only
// its core.
function rosette({ seed, core }, w, h, { id }) {
  const random = chance(`rosette${seed}${core ? 'core' : ''}`);
  const r = Math.min(w, h) * 0.47;
  const torn = id();
  const flare = (count, size, deep, x = 0, y = 0) => {
    const at = (a, d) =>
      `${f(w / 2 + r * (x + Math.cos(a) * d * size))} ${f(h / 2 + r * (y + Math.sin(a) * d * size))}`;
    const tongues = Array.from({ length: count }, (_, i) => ({
      a: ((i + random.from(-0.25, 0.25)) / count) * Math.PI * 2,
      long: i % 2 ? random.from(0.68, 0.82) : random.from(0.84, 1),
    }));
    const path = tongues.map(({ a, long }, i) => {
      const next = tongues[(i + 1) % count];
      const to = next.a + (i + 1 === count ? Math.PI * 2 : 0);
      const on = (k) => a + (to - a) * k;
      const low = deep * (0.92 + 0.16 * ((i * 5) % 3 === 0));
      return (
        `${i ? '' : `M${at(a, long)}`}Q${at(on(-0.02), low * 1.1)} ${at(on(0.22), low)}` +
        `C${at(on(0.5), low * 0.98)} ${at(on(0.82), low * 1.12)} ${at(to, next.long)}`
      );
    });
    return `${path.join('')}Z`;
  };
  const rim = flare(13, 1, 0.68);
  const paths = core
    ? [[flare(9, 1, 0.66), '#f2b48c'], [flare(8, 0.8, 0.7, -0.04, -0.04), '#ffffff']]
    : [[rim, '#c9806c'], [flare(10, 0.8, 0.7, -0.05, -0.04), '#ffffff']];
  const line = core
    ? ''
    : `<path d="${rim}" fill="none" stroke="#6a4a48" stroke-width="${f(r * 0.07)}" stroke-linejoin="round"/>`;
  return (
    `<filter id="${torn}" filterUnits="userSpaceOnUse" x="0" y="0" width="${w}" height="${h}">` +
    '<feTurbulence type="fractalNoise" ' +
    `baseFrequency="${f((2 / r) * 100) / 100}" numOctaves="1" seed="${seed}"/>` +
    `<feDisplacementMap in="SourceGraphic" scale="${f(r * 0.1)}" ` +
    'xChannelSelector="R" yChannelSelector="G"/></filter>' +
    `<g filter="url(#${torn})">` +
    `${line}${paths.map(([d, fill]) => `<path d="${d}" fill="${fill}"/>`).join('')}</g>`
  );
}

// A flame, one picture of several that take turns.
function blaze({ seed, heat }, w, h, { id }) {
  const random = chance(`blaze${seed}`);
  const [soft, torn] = [id(), id()];
  const colours = {
    fire: ['#e2431c', '#ff8a24', '#ffc945', '#fff6c8'],
    blue: ['#3f5fe0', '#5f9cf6', '#a4dcff', '#f4fdff'],
  }[heat];
  const lean = random.from(-0.07, 0.07) * w;
  const tongue = (by, i) => {
    const x = w / 2 + lean * (1 - by);
    const half = w * 0.36 * by;
    const [low, deep] = [h * (0.75 - 0.04 * by), h * 0.22 * by];
    const top = h * (0.92 - 0.86 * by ** 0.8);
    const tip = x + lean * 2 * by + random.from(-0.05, 0.05) * w;
    return (
      `<path d="M${f(x - half)} ${f(low)}` +
      `C${f(x - half * 1.25)} ${f(h * 0.5)} ${f(tip - half * 0.2)} ${f(top + h * 0.24)} ${f(tip)} ${f(top)}` +
      `C${f(tip + half * 0.5)} ${f(top + h * 0.22)} ${f(x + half * 1.25)} ${f(h * 0.5)} ` +
      `${f(x + half)} ${f(low)}C${f(x + half * 0.8)} ${f(low + deep)} ` +
      `${f(x - half * 0.8)} ${f(low + deep)} ${f(x - half)} ${f(low)}Z" fill="${colours[i]}"/>`
    );
  };
  return (
    blur(soft, w * 0.05) +
    `<filter id="${torn}" x="-.3" y="-.2" width="1.6" height="1.4">` +
    '<feTurbulence type="fractalNoise" ' +
    `baseFrequency="${f((3 / w) * 100) / 100} ${f((1.6 / w) * 100) / 100}" numOctaves="2" seed="${seed}"/>` +
    `<feDisplacementMap in="SourceGraphic" scale="${f(w * 0.3)}" ` +
    'xChannelSelector="R" yChannelSelector="G"/>' +
    `<feGaussianBlur stdDeviation="${f(w * 0.008)}"/></filter>` +
    `<g opacity=".5" filter="url(#${soft})">${tongue(0.98, 0)}</g>` +
    `<g filter="url(#${torn})" transform="translate(${f(w * 0.05)} ${f(w * 0.05)})">` +
    `${[0.92, 0.72, 0.5, 0.28].map(tongue).join('')}</g>`
  );
}

export const drawings = {
  billow: { defaults: { seed: 1 }, make: billow },
  blast: { defaults: { seed: 1 }, make: blast },
  blaze: { defaults: { seed: 1, heat: 'fire' }, make: blaze },
  fountain: { defaults: { t: '1/8', seed: 1 }, make: fountain },
  rosette: { defaults: { seed: 1, core: false }, make: rosette },
  smokebank: { defaults: { seed: 1 }, make: smokebank },
};
