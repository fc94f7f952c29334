const ADDRESSES = import.meta.glob<string>('../illustrations/*.svg', {
  eager: true,
  import: 'default',
  query: '?no-inline',
});

/**
 * Where a drawing of the app can be loaded from, by its path as in "illustrations/rocket.svg". The
 * drawings hold no words: a path that names a language, as in "rocket__es.png", gives the same one.
 */
export function findIllustration(source: string): string | undefined {
  const path = source.replace(/^(?:.*?\/lazy\/)?\/*/, '').replace(/(?:__[\w-]+)?\.\w+$/, '');
  return ADDRESSES[`../${path}.svg`];
}
