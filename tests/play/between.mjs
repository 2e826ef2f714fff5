// Stands between the game and its server and spoils what passes.
import { spawn } from 'node:child_process';
import crypto from 'node:crypto';
import fs from 'node:fs';
import http from 'node:http';
import path from 'node:path';
import { Build, play, Settings } from './game.mjs';

const Key = 'between-the-two!';

function encipher(value) {
  const cipher = crypto.createCipheriv('aes-128-ecb', Key, null);
  return cipher.update(JSON.stringify(value), 'utf8', 'base64') + cipher.final('base64');
}

function decipher(text) {
  const cipher = crypto.createDecipheriv('aes-128-ecb', Key, null);
  return JSON.parse(cipher.update(text, 'base64', 'utf8') + cipher.final('utf8'));
}

// What happens to a request in place of a good answer.
const Faults = {
  refused: ({ response }) => response.writeHead(500).end('out of order'),
  text: ({ response }) => response.end('<html>Welcome to the harbour inn. Please log in.</html>'),
  gone: ({ response }) => response.destroy(),
  async half({ response, ask }) {
    const body = await ask();
    response.writeHead(200, { 'Content-Length': body.length });
    response.write(body.subarray(0, body.length / 2), () => response.destroy());
  },
  // The server has done it, and the game never hears.
  async lost({ response, ask }) {
    await ask();
    response.destroy();
  },
  async denied({ response }) {
    response.end(JSON.stringify({ code: { code: '600' } }));
  },
  async killed({ response, ask, server }) {
    ask().catch(() => {});
    setTimeout(() => server.kill('SIGKILL'), 4);
    await new Promise((ended) => server.on('exit', ended));
    response.destroy();
  },
};

/** A fault: the answer is good, but `change` has been at the record that it carries as text under `name`. */
export function altered(name, change) {
  return async ({ response, ask }) => {
    const reply = JSON.parse(await ask());
    const data = decipher(reply.data);
    const record = JSON.parse(data[name]);
    change(record);
    response.end(JSON.stringify({ ...reply, data: encipher({ ...data, [name]: JSON.stringify(record) }) }));
  };
}

export class Between {
  // `faults`: for each path what happens to its first requests, { 'login/save': ['half', 'killed'] }. The
  // disk of the player takes no file larger than `disk` blocks of 1 kB.
  constructor(folder, faults = {}, disk = 'unlimited') {
    Object.assign(this, { folder, faults, disk, heard: [], urls: [] });
    this.http = http.createServer((request, response) => this.#answer(request, response));
  }

  async open() {
    await new Promise((listening) => this.http.listen(0, '127.0.0.1', listening));
    this.port = this.http.address().port;
    const text = { ...Settings.text, EntranceUrl: `http://127.0.0.1:${this.port}/`, NetEncryptKey: Key };
    fs.writeFileSync(path.join(this.folder, 'settings.json'), JSON.stringify({ ...Settings, text }));
    return this;
  }

  async close() {
    this.http.close();
    this.http.closeAllConnections();
    if (!this.server || this.server.exitCode !== null || this.server.signalCode) return;
    this.server.stdin.end();
    await new Promise((ended) => this.server.on('exit', ended));
  }

  async #serve() {
    if (this.server?.exitCode === null && this.server.signalCode === null) return;
    const data = path.join(this.folder, 'server');
    const words = [
      `${Build}/keldsea-server`,
      '--data',
      data,
      '--sailors',
      'assets/tables/KeldData/kxsailor.json',
      '--port',
      '0',
      '--game-date',
      '--until-closed',
    ];
    this.server = spawn('bash', ['-c', 'trap "" XFSZ; ulimit -f "$0"; exec "$@"', this.disk, ...words], {
      env: { ...process.env, KELDSEA_WIRE_KEY: Key },
      stdio: ['pipe', 'pipe', 'inherit'],
    });
    this.address = await new Promise((told) =>
      this.server.stdout.once('data', (line) => told(String(line).trim())),
    );
  }

  async #ask(request, body) {
    await this.#serve();
    const headers = { ...request.headers };
    return new Promise((done, failed) => {
      const on = http.request(
        this.address + request.url.slice(1),
        { method: 'POST', headers, agent: false },
        (reply) => {
          const parts = [];
          reply
            .on('data', (part) => parts.push(part))
            .on('end', () => done(Buffer.concat(parts)))
            .on('error', failed);
        },
      );
      on.on('error', failed).end(body);
    });
  }

  async #answer(request, response) {
    const parts = [];
    for await (const part of request) parts.push(part);
    const place = request.url.replace(/^\/(keld|sea)?\/?/, '');
    this.heard.push(place);
    this.urls.push(request.url);
    const body = Buffer.concat(parts);
    const ask = () => (place === 'Enter' ? this.#entrance(body) : this.#ask(request, body));
    const fault = this.faults[place]?.shift();
    if (fault === 'killed') await this.#serve();
    if (fault && fault !== 'none') return (Faults[fault] ?? fault)({ response, ask, server: this.server });
    response.end(await ask());
  }

  #entrance(body) {
    const mode = decipher(new URLSearchParams(String(body)).get('data')).mod.toLowerCase();
    const data = { srv: { ip: '127.0.0.1', port: `${this.port}/${mode}` }, notice: '' };
    return Buffer.from(JSON.stringify({ code: { code: '100' }, data: encipher(data) }));
  }
}

/** Plays a script against a server with these faults; answers what stood between, and the paths it heard. */
export async function playBetween(folder, faults, script, disk) {
  const between = await new Between(folder, faults, disk).open();
  try {
    await play(folder, script + 'quit\n');
    return between;
  } finally {
    await between.close();
  }
}
