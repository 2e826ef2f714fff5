// Checks single values of tables against their description in assets/dictionary: kinds, bounds, lists,
// references, markup and placeholders. A cell knows nothing of other columns, but for "parallel" and "by".

const COLOUR_TAG = /<color=#[0-9A-Fa-f]{6}>|<\/color>/g;
const RULE_TAG = /<[RGB] [^\s<>]+>/g;

/**
 * context: { report(message), table(name) -> table or null, row: Map, markup: bool, placeholders: [sign],
 *   art: fn(path), templates: Set of paths in small letters }
 */
export function checkCell(spec, value, context) {
  if (spec.kind === 'texts') return checkTexts(spec, value, context);
  if (spec.kind === 'json' && spec.each) return checkEach(spec, value, context);
  if (spec.plain) {
    if (typeof value !== 'number') return context.report('is written as a number, without quotes');
  } else if (typeof value !== 'string' && !(context.numbers && typeof value === 'number')) {
    return context.report(
      'is written as a text, ' +
        `not as ${Array.isArray(value) ? 'a list' : value === null ? 'null' : typeof value}`,
    );
  }
  checkText(spec, String(value), context);
}

function checkTexts(spec, value, context) {
  if (!Array.isArray(value) || value.some((x) => typeof x !== 'string')) {
    return context.report('is a JSON array of texts');
  }
  const { least = 0, parallel, item } = spec;
  if (value.length < least) context.report(`has ${value.length} entries, at least ${least} are needed`);
  if (parallel) {
    const other = context.row.get(parallel);
    if (Array.isArray(other) && other.length !== value.length) {
      context.report(`has ${value.length} entries, but "${parallel}" has ${other.length}`);
    }
  }
  value.forEach((entry, index) => {
    const inner = {
      ...context,
      report: (message) => context.report(`entry ${index + 1}: ${message}`),
      placeholders: context.placeholdersOf?.(index, value.length) ?? context.placeholders,
    };
    if (item) checkText(item, entry, inner);
    else checkWords(entry, spec, inner);
  });
}

function checkEach(spec, value, context) {
  if (spec.none !== undefined && value === spec.none) return;
  const entries = spec.none !== undefined && value instanceof Map ? [value] : value;
  if (!Array.isArray(entries)) return context.report('is a JSON array of objects');
  entries.forEach((entry, index) => {
    const report = (message) => context.report(`entry ${index + 1}: ${message}`);
    if (!(entry instanceof Map)) return report('is no object');
    for (const [name, inner] of Object.entries(spec.each)) {
      if (!entry.has(name)) {
        if (!inner.optional) report(`"${name}" is missing`);
      } else {
        checkCell(inner, entry.get(name), {
          ...context,
          row: entry,
          report: (message) => report(`${name}: ${message}`),
        });
      }
    }
    for (const name of entry.keys()) if (!(name in spec.each)) report(`"${name}" is unknown`);
  });
}

/** Any value that is written as one text. */
function checkText(spec, text, context) {
  const { report } = context;
  if (spec.none !== undefined && text === spec.none) return;
  switch (spec.kind) {
    case 'text':
      return checkWords(text, spec, context);
    case 'int':
    case 'decimal':
      return checkNumber(spec, text, report);
    case 'flag':
      if (text !== '0' && text !== '1') report(`"${text}" is neither 0 nor 1`);
      return;
    case 'one of':
      if (!Object.hasOwn(spec.values, text)) {
        report(`"${text}" is none of ${Object.keys(spec.values).join(', ')}`);
      }
      return;
    case 'id':
      return checkId(spec, text, context);
    case 'list':
      return checkList(spec, text, context);
    case 'sprite':
    case 'template':
      return checkArt(spec, text, context);
    case 'json':
      return checkForms(spec, text, context);
    default:
      report(`the dictionary names an unknown kind "${spec.kind}"`);
  }
}

function checkNumber(spec, text, report) {
  if (!(spec.kind === 'int' ? /^-?\d+$/ : /^-?\d+(\.\d+)?$/).test(text)) {
    return report(`"${text}" is no ${spec.kind === 'int' ? 'whole number' : 'number'}`);
  }
  const number = Number(text);
  if (spec.min !== undefined && number < spec.min) report(`${text} is below ${spec.min}`);
  if (spec.max !== undefined && number > spec.max) report(`${text} is above ${spec.max}`);
}

function checkWords(text, spec, { report, placeholders, markup }) {
  if (text.trim() === '') return report('is empty');
  const signs = text.match(/\{[^{}]*\}?|\}|%g/g) ?? [];
  const places = text === 'null' ? [] : (placeholders ?? []);
  for (const place of places) if (!place.endsWith('?') && !signs.includes(place)) report(`lacks ${place}`);
  for (const sign of signs) {
    if (!places.some((place) => place.replace('?', '') === sign)) {
      report(`holds ${sign}, which nothing fills in here`);
    }
  }
  const rest = text.replace(COLOUR_TAG, '');
  if (spec.markup || markup) {
    if (/[<>]/.test(rest.replace(RULE_TAG, ''))) report(`holds markup that does not read: "${text}"`);
  } else if (/[<>@]/.test(rest)) {
    report('holds markup where none is read');
  }
  if ((text.match(/<color=/g) ?? []).length !== (text.match(/<\/color>/g) ?? []).length) {
    report('leaves a colour open');
  }
}

function checkId(spec, text, { report, table }) {
  for (const [prefix, name] of Object.entries(spec.also ?? {})) {
    if (!text.startsWith(prefix)) continue;
    const rows = table(name);
    if (rows && !rows.has(text.slice(prefix.length))) {
      report(`"${text}": ${name} has no row ${text.slice(prefix.length)}`);
    }
    return;
  }
  const names = [spec.of].flat();
  const tables = names.map(table);
  if (tables.every((rows) => !rows || !rows.has(text)) && tables.every((rows) => rows)) {
    report(`${names.join(', ')} has no row "${text}"`);
  }
}

function checkList(spec, text, context) {
  const [outer, inner] = spec.separators;
  if (text === '') return context.report('is an empty list');
  if (inner === undefined && spec.items) return checkItems(spec.items, text.split(outer), context);
  const entries = text.split(outer);
  if (entries.length < (spec.least ?? 0)) {
    context.report(`has ${entries.length} entries, at least ${spec.least} are needed`);
  }
  if (entries.length > (spec.most ?? Infinity)) {
    context.report(`has ${entries.length} entries, at most ${spec.most} are allowed`);
  }
  for (const entry of entries) {
    if (spec.items) {
      checkItems(spec.items, entry.split(inner), {
        ...context,
        report: (message) => context.report(`"${entry}": ${message}`),
      });
    } else {
      checkText(spec.item, entry, context);
    }
  }
}

function checkItems(items, values, context) {
  const needed = items.filter((item) => !item.optional).length;
  if (values.length < needed || values.length > items.length) {
    return context.report(
      `has ${values.length} values, ` +
        `${needed === items.length ? needed : `${needed} to ${items.length}`} are needed`,
    );
  }
  values.forEach((value, index) => checkText(items[index], value, context));
}

function checkArt(spec, text, { report, art, templates }) {
  if (spec.markers && Object.hasOwn(spec.markers, text)) return;
  if (!/^\w[\w-]*(\/\w[\w-]*)*$/.test(text)) {
    return report(`"${text}" cannot be the name of a picture or template`);
  }
  const [, first, middle] = /^([^_]*)_(.*)_[^_]*$/.exec(text) ?? [];
  for (const pattern of spec.as ?? ['{0}']) {
    const file = pattern.replace('{first}', first).replace('{middle}', middle).replace('{0}', text);
    const names = [spec.under ?? ''].flat().map((folder) => folder + file);
    for (const name of names) art?.(name);
    if (spec.kind === 'template' && templates && !names.some((name) => templates.has(name.toLowerCase()))) {
      report(`there is no template ${names.join(' or ')}`);
    }
  }
}

function checkForms(spec, text, context) {
  if (!spec.forms) return;
  for (const part of spec.separators ? text.split(spec.separators) : [text]) {
    let rest = part;
    for (const [sign, inner] of Object.entries(spec.suffix ?? {})) {
      const at = rest.lastIndexOf(sign);
      if (at < 0) continue;
      checkText(inner, rest.slice(at + 1), context);
      rest = rest.slice(0, at);
    }
    let name = spec.by ? context.row.get(spec.by) : rest;
    let values = rest;
    if (!spec.by) {
      const comma = rest.indexOf(',');
      name = comma < 0 ? rest : rest.slice(0, comma);
      values = comma < 0 ? null : rest.slice(comma + 1);
    }
    const report = (message) => context.report(`"${part}": ${message}`);
    if (!Object.hasOwn(spec.forms, name)) {
      report(spec.by ? `"${name}" takes no value here` : `there is no form "${name}"`);
    } else if (spec.forms[name] === null) {
      if (values !== null) report('nothing may follow');
    } else if (values === null) {
      report('its values are missing');
    } else {
      checkText(spec.forms[name], values, { ...context, report });
    }
  }
}
