// How the production build packs what every parent waits for: what asks for the session, the start of
// the app and the family's home.

/** A chunk's name, and the module that it begins with. Both take along whatever they import. */
const CHUNKS = [
  { name: 'session', test: /src[\\/]app[\\/]main\.tsx$|preload-helper/, priority: 3 },
  { name: 'start', test: /src[\\/]app[\\/]start\.tsx$/, priority: 2 },
  { name: 'home', test: /features[\\/]family[\\/]home[\\/]MyFamilyPage\.tsx$/, priority: 1 },
];

/** Has the browser compile the functions while the file arrives, not one by one as they are called. */
const COMPILE_EARLY = '//# allFunctionsCalledOnLoad\n';

const isFirst = ({ type, name }) => type === 'chunk' && CHUNKS.some((chunk) => chunk.name === name);

/** A source map counts lines, and there is one more at the top. */
function moveMapDown(bundle, { fileName }) {
  const asset = bundle[`${fileName}.map`];
  if (!asset) return;
  const map = JSON.parse(asset.source);
  asset.source = JSON.stringify({ ...map, mappings: `;${map.mappings}` });
}

/** @returns {import('vite').Plugin} */
export function firstScreen() {
  return {
    name: 'first-screen',
    // The pages of the browser tests share these modules, and must not start the app with them.
    apply: (_config, { command, mode }) => command === 'build' && mode !== 'e2e',
    config: () => ({
      build: {
        rolldownOptions: {
          output: {
            codeSplitting: { groups: CHUNKS },
            // The first script lists the files of every page: their names would be half of the list.
            chunkFileNames: ({ name }) =>
              CHUNKS.some((chunk) => chunk.name === name)
                ? 'assets/[name]-[hash].js'
                : 'assets/[hash:7].js',
            assetFileNames: ({ names }) =>
              names.some((name) => name.endsWith('.css'))
                ? 'assets/[hash:7][extname]'
                : 'assets/[name]-[hash][extname]',
          },
        },
      },
    }),
    generateBundle: {
      order: 'post',
      handler(_options, bundle) {
        for (const chunk of Object.values(bundle).filter(isFirst)) {
          chunk.code = COMPILE_EARLY + chunk.code;
          moveMapDown(bundle, chunk);
        }
      },
    },
    transformIndexHtml: {
      order: 'post',
      handler(html, { bundle = {} }) {
        const link = (rel, file) => ({
          tag: 'link',
          attrs: { crossorigin: true, rel, href: `/${file}` },
          injectTo: 'head',
        });
        // The page names the first one itself. The styles of all are read before their scripts run.
        const tags = CHUNKS.slice(1).flatMap(({ name }) =>
          Object.values(bundle)
            .filter((chunk) => isFirst(chunk) && chunk.name === name)
            .flatMap(({ fileName, viteMetadata }) => [
              link('modulepreload', fileName),
              ...[...viteMetadata.importedCss].map((file) => link('stylesheet', file)),
            ]),
        );
        // What asks for the session needs neither the page's elements nor its styles.
        return { html: html.replace('<script type="module"', '<script async type="module"'), tags };
      },
    },
  };
}
