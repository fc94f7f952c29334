// Brings the tables of src/config/locales up to date with the texts that the code translates, and
// names what each language lacks. A new language starts with a table that holds "{}".
import { readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { isCallExpression, isIdentifier } from 'typescript/ast';
import { API } from 'typescript/sync';

const ENGLISH = 'en.json';
// Long texts go by a name such as "alert_resources.sleep.title", which English has to spell out.
const NAME_OF_TEXT = /^[a-z\d_]+(\.[a-z\d_]+)+$/;
const inOrder = new Intl.Collator('en').compare;
const TRANSLATING = new Set(['translate', 'translateWithoutBrandNames', 'lookupMarked']);

const pathOf = (path) => fileURLToPath(new URL(path, import.meta.url));
const source = pathOf('../src/');
const tables = new URL('../src/config/locales/', import.meta.url);

/** The first argument of every call that translates. */
function findArguments(file) {
  const found = [];
  const visit = (node) => {
    if (isCallExpression(node) && isIdentifier(node.expression)) {
      if (TRANSLATING.has(node.expression.text)) found.push(...node.arguments.slice(0, 1));
    }
    node.forEachChild(visit);
  };
  visit(file);
  return found;
}

/** An argument's type tells every text that it can be, wherever in the code the texts stand. */
function readTexts(type) {
  const types = type.isUnionType() ? type.getTypes() : [type];
  return types.map(({ value }) => value);
}

function collectTexts() {
  const texts = new Set();
  const untold = [];
  const api = new API({ cwd: pathOf('../') });
  const snapshot = api.createSnapshot({ openProjects: [pathOf('../tsconfig.json')] });
  const [{ program, checker }] = snapshot.getProjects();

  for (const path of program.getSourceFileNames()) {
    if (!path.startsWith(source) || /\.test\.tsx?$/.test(path)) continue;
    const file = program.getSourceFile(path);
    const nodes = findArguments(file);
    if (nodes.length === 0) continue;
    checker.getTypeAtLocation(nodes).forEach((type, index) => {
      // A generic function hands on what its callers say.
      if (type.isTypeParameter()) return;
      for (const text of readTexts(type)) {
        if (typeof text === 'string') texts.add(text);
        else untold.push(`${path.slice(source.length)}: ${nodes[index].getText(file)}`);
      }
    });
  }
  api.close();
  return { texts: [...texts].sort(inOrder), untold };
}

/** English texts are their own keys, but for a few. */
function textsToSpellOut(texts, english) {
  const names = texts.filter((text) => NAME_OF_TEXT.test(text));
  return [...new Set([...Object.keys(english), ...names])].sort(inOrder);
}

/** Gives the texts that the table lacks. It keeps a place for them, and drops what nobody uses. */
function updateTable(name, texts) {
  const url = new URL(name, tables);
  const old = JSON.parse(readFileSync(url, 'utf8'));
  const needed = name === ENGLISH ? textsToSpellOut(texts, old) : texts;
  const table = Object.fromEntries(needed.map((text) => [text, old[text] ?? null]));
  writeFileSync(url, `${JSON.stringify(table, null, 2)}\n`);
  return needed.filter((text) => table[text] === null);
}

const { texts, untold } = collectTexts();
console.log(`${texts.length} texts`);
for (const name of readdirSync(tables)) {
  const lacking = updateTable(name, texts);
  console.log(`${name} ${lacking.length === 0 ? 'is complete' : `lacks ${lacking.length}:`}`);
  for (const text of lacking) console.log(`  ${JSON.stringify(text)}`);
}
if (untold.length > 0) {
  console.log('These can be any text. Let their types tell which, as with "as const":');
  for (const place of untold) console.log(`  ${place}`);
}
