// Reads JSON for the table check. Unlike JSON.parse it keeps the order of members whatever their names
// are, remembers the line of each one, and reports a member that stands twice. Objects become Maps.

export class JsonError extends Error {
  constructor(message, line, column) {
    super(message);
    this.line = line;
    this.column = column;
  }
}

const ESCAPES = { '"': '"', '\\': '\\', '/': '/', b: '\b', f: '\f', n: '\n', r: '\r', t: '\t' };

/**
 * @returns {{
 *   value: any,
 *   lines: WeakMap<Map, Map<string, number>>,
 *   twice: { name: string, line: number, path: string[] }[],
 * }}
 */
export function parseJson(text) {
  let at = text.charCodeAt(0) === 0xfeff ? 1 : 0;
  const lines = new WeakMap();
  const twice = [];
  const path = [];

  let counted = 0;
  let lineSoFar = 1;
  const lineAt = (position) => {
    for (; counted < position; counted++) if (text.charCodeAt(counted) === 10) lineSoFar++;
    return lineSoFar;
  };
  const fail = (message, position = at) => {
    const before = text.slice(0, position);
    throw new JsonError(message, before.split('\n').length, position - before.lastIndexOf('\n'));
  };
  const space = () => {
    while (at < text.length && ' \t\n\r'.includes(text[at])) at++;
  };
  const expect = (sign) => {
    space();
    if (text[at] !== sign) {
      fail(
        at < text.length ? `expected ${sign} but found ${text[at]}` : `expected ${sign} but the file ends`,
      );
    }
    at++;
  };

  const string = () => {
    const start = at++;
    let result = '';
    for (;;) {
      if (at >= text.length) fail('text without closing quote', start);
      const c = text[at++];
      if (c === '"') return result;
      if (c.charCodeAt(0) < 32) fail('line break or control character inside a text', at - 1);
      if (c !== '\\') {
        result += c;
        continue;
      }
      const e = text[at++];
      if (e === 'u' && /^[0-9a-fA-F]{4}$/.test(text.slice(at, at + 4))) {
        result += String.fromCharCode(parseInt(text.slice(at, at + 4), 16));
        at += 4;
      } else if (e in ESCAPES) {
        result += ESCAPES[e];
      } else {
        fail(`unknown escape \\${e ?? ''}`, at - 2);
      }
    }
  };

  const object = () => {
    const result = new Map();
    const where = new Map();
    lines.set(result, where);
    at++;
    space();
    if (text[at] === '}') {
      at++;
      return result;
    }
    for (;;) {
      space();
      if (text[at] !== '"') fail('expected the name of a member');
      const line = lineAt(at);
      const name = string();
      if (result.has(name)) twice.push({ name, line, path: [...path] });
      expect(':');
      path.push(name);
      result.set(name, value());
      path.pop();
      where.set(name, line);
      space();
      if (text[at] === ',') {
        at++;
        continue;
      }
      expect('}');
      return result;
    }
  };

  const array = () => {
    const result = [];
    at++;
    space();
    if (text[at] === ']') {
      at++;
      return result;
    }
    for (;;) {
      result.push(value());
      space();
      if (text[at] === ',') {
        at++;
        continue;
      }
      expect(']');
      return result;
    }
  };

  const value = () => {
    space();
    const c = text[at];
    if (c === '{') return object();
    if (c === '[') return array();
    if (c === '"') return string();
    const plain = /^(?:true|false|null|-?(?:0|[1-9]\d*)(?:\.\d+)?(?:[eE][+-]?\d+)?)(?![\w.])/.exec(
      text.slice(at, at + 40),
    );
    if (!plain) {
      fail(
        at < text.length ? `expected a value but found ${text[at]}` : 'expected a value but the file ends',
      );
    }
    at += plain[0].length;
    return JSON.parse(plain[0]);
  };

  const result = value();
  space();
  if (at < text.length) fail('something stands behind the end of the JSON value');
  return { value: result, lines, twice };
}
