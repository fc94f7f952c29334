import { installPackages } from './prepare.mjs';

/** Starts the dev server at the wanted port, or says that another one can be named. */
export async function serve({ what, command, port, ...config }) {
  process.env.PORT ??= port;
  installPackages();
  const { createServer } = await import('vite');
  try {
    const server = await createServer({ logLevel: 'warn', ...config });
    await server.listen();
  } catch (error) {
    console.error(`${what} did not start: ${error.message}`);
    console.error(`Another port can be named: PORT=5180 ${command}`);
    process.exit(1);
  }
  return `http://localhost:${process.env.PORT}`;
}
