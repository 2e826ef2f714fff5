// Prettier gives each point of a polygon, and each cell of a table's row that is too long for one line, a
// line of its own; only plain numbers fill theirs. With this plugin points and cells do so, too, and an
// object at the end of a row begins on the row's line: [50, 90, { door: true }].
import { builders } from 'prettier/doc';
import { printers } from 'prettier/plugins/estree';

const { fill, group, ifBreak, indent, join, line, softline } = builders;
const { estree } = printers;
const sums = ['NumericLiteral', 'UnaryExpression', 'BinaryExpression', 'Identifier', 'MemberExpression'];
const isList = (node) => node?.type === 'ArrayExpression';
const isObject = (node) => node?.type === 'ObjectExpression';
const isNumber = (node) => sums.includes(node?.type) && node.end - node.start <= 28;
const isPoint = (node) => isList(node) && node.elements.every(isNumber);
const isShort = (node) => isNumber(node) || ['StringLiteral', 'BooleanLiteral'].includes(node?.type);
const isRow = (cells) =>
  cells.some(isShort) && cells.every((node) => isShort(node) || isPoint(node) || isObject(node));

function print(path, options, recurse, args) {
  const cells = isList(path.node) ? path.node.elements : [];
  const ours =
    cells.length > 1 && (isRow(cells) || cells.every(isList)) && !cells.some((node) => node.comments);
  if (!ours) return estree.print(path, options, recurse, args);
  const items = path.map(recurse, 'elements');
  if (isRow(cells) && isObject(cells.at(-1))) return group(['[', join(', ', items), ']']);
  const id = Symbol('list');
  const comma = ifBreak(',', '', { groupId: id });
  const parts = join(
    line,
    items.map((item, i) => [item, i < items.length - 1 ? ',' : comma]),
  );
  const filled = isRow(cells) || cells.every(isPoint);
  return group(['[', indent([softline, filled ? fill(parts) : parts]), softline, ']'], { id });
}

export default { printers: { estree: { ...estree, print } } };
