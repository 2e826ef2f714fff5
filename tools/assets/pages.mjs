// Lays sprites onto pages. Sprites of one group share pages; big ones, and who is alone, get a page of their
// own. Shared pages are small, since the driver gets a whole page for one sprite of it.
const largest = 2048;
const pageSide = 1024;
const ownPage = 500;
const gap = 2;

// Answers the lowest free place { x, y } for each size, row by row along a skyline; none when the page is full.
function skyline(width) {
  const line = [{ x: 0, y: 0, w: width }];
  return (w, h) => {
    let best;
    for (let i = 0; i < line.length; i++) {
      let y = 0;
      let left = w;
      for (let j = i; left > 0 && j < line.length; j++) {
        y = Math.max(y, line[j].y);
        left -= line[j].w;
      }
      if (left <= 0 && y + h <= pageSide && (!best || y < best.y)) best = { i, x: line[i].x, y };
    }
    if (!best) return undefined;
    let left = w;
    while (left > 0) {
      const part = line[best.i];
      if (part.w <= left) {
        left -= part.w;
        line.splice(best.i, 1);
      } else {
        part.x += left;
        part.w -= left;
        left = 0;
      }
    }
    line.splice(best.i, 0, { x: best.x, y: best.y + h, w });
    return best;
  };
}

function alone(sprite) {
  const room = sprite.w + 2 * gap > largest || sprite.h + 2 * gap > largest ? 0 : gap;
  return { width: sprite.w + 2 * room, height: sprite.h + 2 * room, sprites: [{ sprite, x: room, y: room }] };
}

// The pages of one group, the highest sprites first.
function together(members) {
  members.sort((a, b) => b.h - a.h || b.w - a.w || (a.path < b.path ? -1 : 1));
  const area = members.reduce((sum, s) => sum + (s.w + 2 * gap) * (s.h + 2 * gap), 0);
  const widest = Math.max(...members.map((s) => s.w)) + 2 * gap;
  let width = 64;
  while (width < pageSide && (width < widest || width * width < area * 1.1)) width *= 2;
  const pages = [];
  let place;
  for (const sprite of members) {
    const w = sprite.w + 2 * gap;
    const h = sprite.h + 2 * gap;
    let spot = place?.(w, h);
    if (!spot) {
      place = skyline(width);
      spot = place(w, h);
      pages.push({ width, height: 0, sprites: [] });
    }
    const page = pages.at(-1);
    page.sprites.push({ sprite, x: spot.x + gap, y: spot.y + gap });
    page.height = Math.max(page.height, Math.ceil((spot.y + h) / 4) * 4);
  }
  return pages;
}

// `sprites`: [{ path, w, h, group }]. Gives [{ width, height, sprites: [{ sprite, x, y }] }].
export function layOut(sprites) {
  const isBig = ({ w, h }) => w > ownPage || h > ownPage;
  const groups = new Map();
  for (const sprite of sprites.filter((one) => !isBig(one))) {
    if (!groups.has(sprite.group)) groups.set(sprite.group, []);
    groups.get(sprite.group).push(sprite);
  }
  return [
    ...sprites.filter(isBig).map(alone),
    ...[...groups.values()].flatMap((members) =>
      members.length === 1 ? alone(members[0]) : together(members),
    ),
  ];
}
