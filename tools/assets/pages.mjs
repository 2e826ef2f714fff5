// Lays sprites onto pages. Sprites of one group share pages; big ones, and who is alone, get a page of their
// own. Shared pages are small, since the driver gets a whole page for one sprite of it.
const largest = 2048;
const pageSide = 1024;
const ownPage = 500;
const gap = 2;

// `sprites`: [{ path, w, h, group }]. Gives [{ width, height, sprites: [{ sprite, x, y }] }].
export function layOut(sprites) {
  const pages = [];
  const groups = new Map();
  const alone = (sprite) => {
    const room = sprite.w + 2 * gap > largest || sprite.h + 2 * gap > largest ? 0 : gap;
    pages.push({
      name: `~${sprite.path}`,
      width: sprite.w + 2 * room,
      height: sprite.h + 2 * room,
      sprites: [{ sprite, x: room, y: room }],
    });
  };
  for (const sprite of sprites) {
    if (sprite.w > ownPage || sprite.h > ownPage) {
      alone(sprite);
    } else {
      if (!groups.has(sprite.group)) groups.set(sprite.group, []);
      groups.get(sprite.group).push(sprite);
    }
  }
  for (const [group, members] of groups) {
    if (members.length === 1) {
      alone(members[0]);
      continue;
    }
    members.sort((a, b) => b.h - a.h || b.w - a.w || (a.path < b.path ? -1 : 1));
    const area = members.reduce((sum, s) => sum + (s.w + 2 * gap) * (s.h + 2 * gap), 0);
    const widest = Math.max(...members.map((s) => s.w)) + 2 * gap;
    let side = 64;
    while (side < pageSide && (side < widest || side * side < area * 1.1)) side *= 2;
    // The lowest free place, row by row along a skyline.
    let page;
    let line;
    const open = () => {
      page = {
        name: `${group}:${String(pages.length).padStart(4, '0')}`,
        width: side,
        height: 0,
        sprites: [],
      };
      line = [{ x: 0, y: 0, w: side }];
      pages.push(page);
    };
    const place = (w, h) => {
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
      const piece = { x: best.x, y: best.y + h, w };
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
      line.splice(best.i, 0, piece);
      return best;
    };
    open();
    for (const sprite of members) {
      const w = sprite.w + 2 * gap;
      const h = sprite.h + 2 * gap;
      let spot = place(w, h);
      if (!spot) {
        open();
        spot = place(w, h);
      }
      page.sprites.push({ sprite, x: spot.x + gap, y: spot.y + gap });
      page.height = Math.max(page.height, Math.ceil((spot.y + h) / 4) * 4);
    }
  }
  return pages;
}
