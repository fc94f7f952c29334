// Finds the texts that the code translates.
import { fileURLToPath } from 'node:url';
import { isCallExpression, isIdentifier } from 'typescript/ast';
import { API } from 'typescript/sync';
import { START_TEXTS } from './startWatch.mjs';

const inOrder = new Intl.Collator('en').compare;
const TRANSLATING = new Set(['translate', 'translateWithoutBrandNames', 'lookupMarked']);

const pathOf = (path) => fileURLToPath(new URL(path, import.meta.url));
const source = pathOf('../src/');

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

/**
 * @returns {{ texts: string[], untold: string[] }} The texts in alphabetical order, and the places whose
 *   text can't be told.
 */
export function collectTexts() {
  const texts = new Set(Object.values(START_TEXTS));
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
