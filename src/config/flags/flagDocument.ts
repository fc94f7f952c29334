import { decryptText, encryptText } from './passphraseCipher';

export interface PropNode {
  readonly type: 'prop';
  readonly key: string;
}

export interface PredicateNode {
  readonly type: 'predicate';
  readonly name: string;
  readonly args: readonly unknown[];
}

export type DecisionNode =
  | { readonly type: 'const'; readonly value: unknown }
  | {
      readonly type: 'split';
      readonly prop: string;
      readonly buckets: readonly { readonly weight: number; readonly value: unknown }[];
    }
  | {
      readonly type: 'ifThenElse';
      readonly condition: PredicateNode;
      readonly then: DecisionNode;
      readonly else: DecisionNode;
    };

/** The flags of an application and who gets which value. */
export interface FlagDocument {
  readonly version?: string;
  readonly featureFlags: readonly {
    readonly name: string;
    readonly enabled: boolean;
    readonly decisionTree: DecisionNode;
  }[];
  readonly targetGroups: readonly {
    readonly name: string;
    readonly enabled: boolean;
    readonly predicate: PredicateNode;
  }[];
}

/** As the flag service hands it out: every value but the version is encrypted on its own. */
export interface ServedFlagDocument {
  readonly version?: string;
  readonly featureFlags: unknown;
  readonly targetGroups: unknown;
}

interface EncryptedValue {
  readonly type: '$encryptedValue';
  readonly value: string;
  /**
   * Holds what typeof says, so null is served as "object". Reading takes the type from the
   * decrypted JSON instead.
   */
  readonly valueType: string;
}

function isObject(value: unknown): value is object {
  return typeof value === 'object' && value !== null;
}

function isEncrypted(node: unknown): node is EncryptedValue {
  if (!isObject(node) || !('value' in node) || !('valueType' in node)) return false;
  return 'type' in node && node.type === '$encryptedValue';
}

function isPrimitive(node: unknown): node is string | number | boolean | null {
  return !isObject(node);
}

/** Puts the transform's result in place of every node that passes the test. */
export function deepMap<Node>(
  tree: unknown,
  test: (node: unknown) => node is Node,
  transform: (node: Node) => unknown,
): unknown {
  // The test has to come before the descent: an encrypted value is an object itself and would be
  // taken apart. The result is not walked again.
  if (test(tree)) return transform(tree);
  if (Array.isArray(tree)) return tree.map((node) => deepMap(node, test, transform));
  if (!isObject(tree)) return tree;
  // Keys are kept as they are; only what stands under them can be replaced.
  return Object.fromEntries(
    Object.entries(tree).map(([key, node]) => [key, deepMap(node, test, transform)]),
  );
}

/** Reads a document as it is served. */
export function decompile(
  { version, ...content }: ServedFlagDocument,
  passphrase: string,
): FlagDocument {
  // An empty value has no salt to read, so it skips the cipher. Otherwise JSON restores the type:
  // 1.5 comes back as a number, "1.5" in quotes as a string.
  const clear = deepMap(content, isEncrypted, ({ value }) =>
    value === '' ? '' : JSON.parse(decryptText(value, passphrase)),
  ) as FlagDocument;
  return version === undefined ? clear : { ...clear, version };
}

/** Makes of a document what the flag service hands out. */
export function compile(
  { version, ...content }: FlagDocument,
  passphrase: string,
): ServedFlagDocument {
  // Each leaf is encrypted with a salt of its own. An empty list has no leaves and is served as it
  // is.
  const served = deepMap(content, isPrimitive, (value): EncryptedValue => ({
    type: '$encryptedValue',
    value: encryptText(JSON.stringify(value), passphrase),
    valueType: typeof value,
  })) as ServedFlagDocument;
  return version === undefined ? served : { version, ...served };
}
