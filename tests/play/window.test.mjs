// The game in a window, on the simplest display, and told to end without one.
import assert from 'node:assert/strict';
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import fs from 'node:fs';
import { after, test } from 'node:test';
import { setTimeout } from 'node:timers/promises';
import { Build, player, run } from './game.mjs';

function scripted(name, script) {
  const folder = player(name);
  fs.writeFileSync(`${folder}/script.play`, script);
  const words = ['--port', '7015', '--script', `${folder}/script.play`, '--shots', folder, '--user', folder];
  return { words, picture: `${folder}/seen.png` };
}

test('a window of 9:16 opens where OpenGL comes only by way of EGL, as on some remote desktops', async () => {
  const display = spawn('Xvfb', ['-noreset', '-displayfd', '1', '-extension', 'GLX']);
  after(() => display.kill());
  const [number] = await once(display.stdout, 'data');
  const { words, picture } = scripted('window', 'wait PortUI/Other 60\nshot seen\nclean\nquit\n');
  const where = { DISPLAY: `:${String(number).trim()}`, SDL_VIDEODRIVER: 'x11', SDL_AUDIODRIVER: 'dummy' };
  const { code, said } = await run('keldsea', words, where);
  assert.equal(code, 0, said.slice(-3000));
  const head = fs.readFileSync(picture);
  assert.equal(head.readUInt32BE(16) * 16, head.readUInt32BE(20) * 9);
});

test('without a window Ctrl+C ends the game, also once it has drawn', async () => {
  const { words, picture } = scripted('told', 'shot seen\nrun 30\nquit\n');
  const game = spawn(`${Build}/keldsea`, ['--headless', ...words], { stdio: 'ignore' });
  while (game.kill(0) && !fs.existsSync(picture)) await setTimeout(100);
  game.kill('SIGINT');
  const [, signal] = await once(game, 'exit');
  assert.equal(signal, 'SIGINT');
});
