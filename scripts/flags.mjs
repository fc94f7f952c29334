// Prints the document of the sandbox's flags, as a flag service would hand it out.
import { fileURLToPath } from 'node:url';
import { runnerImport } from 'vite';

const pathOf = (path) => fileURLToPath(new URL(path, import.meta.url));
const { module } = await runnerImport(pathOf('../sandbox/service/flags.ts'), {
  configFile: false,
  resolve: { alias: { '~': pathOf('../src') } },
});
process.stdout.write(`${JSON.stringify(module.makeFlagDocument())}\n`);
