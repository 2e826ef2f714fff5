// Prettier gives each value of a list its own line when they don't fit on one, but lets numbers fill theirs.
// With this plugin words and points do so too: a polygon or a table's row takes a line or two. An object at
// the end of a list begins on the list's line: [50, 90, { door: true }].
import { builders } from 'prettier/doc';
import { printers } from 'prettier/plugins/estree';

const { fill, group, ifBreak, indent, join, line, softline } = builders;
const isList = (node) => node?.type === 'ArrayExpression';
const isObject = (node) => node?.type === 'ObjectExpression';
const isWord = (node) => ['StringLiteral', 'BooleanLiteral'].includes(node?.type);
const sums = ['NumericLiteral', 'UnaryExpression', 'BinaryExpression', 'Identifier', 'MemberExpression'];

function print(path, options, recurse, args) {
  const elements = isList(path.node) && path.node.elements.length > 1 ? path.node.elements : [];
  const source = ({ start, end }) => options.originalText.slice(start, end).replace(/\s/g, '');
  const isNumber = (node) => sums.includes(node?.type) && /^[^'`]{1,24}$/.test(source(node));
  const isPoint = (node) => isList(node) && node.elements.every(isNumber);
  const isShort = (node) => isNumber(node) || isWord(node);
  const isCell = (node) => isShort(node) || isPoint(node) || isObject(node);
  const isRow = elements.some(isShort) && elements.every(isCell);
  const areLists = elements.length > 0 && elements.every(isList);
  if (!(isRow || areLists) || elements.some((node) => node.comments)) {
    return printers.estree.print(path, options, recurse, args);
  }
  const items = path.map(recurse, 'elements');
  if (isRow && isObject(elements.at(-1))) return group(['[', join(', ', items), ']']);
  const id = Symbol('list');
  const end = (i) => (i < items.length - 1 ? ',' : ifBreak(',', '', { groupId: id }));
  const lines = items.flatMap((item, i) => [line, [item, end(i)]]).slice(1);
  const filled = isRow || elements.every(isPoint) ? fill(lines) : lines;
  return group(['[', indent([softline, filled]), softline, ']'], { id });
}

export default { printers: { estree: { ...printers.estree, print } } };
