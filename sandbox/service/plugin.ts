import type { IncomingMessage, ServerResponse } from 'node:http';
import { fileURLToPath } from 'node:url';
import { type Connect, type Plugin, runnerImport } from 'vite';
import type * as serviceModule from './service';

async function readText(incoming: IncomingMessage): Promise<string> {
  const chunks: Buffer[] = [];
  for await (const chunk of incoming) chunks.push(chunk as Buffer);
  return Buffer.concat(chunks).toString('utf8');
}

async function toRequest(incoming: IncomingMessage): Promise<Request> {
  const url = `http://${incoming.headers.host ?? 'localhost'}${incoming.url ?? '/'}`;
  const headers = new Headers();
  for (const [name, value] of Object.entries(incoming.headers)) {
    if (value !== undefined) headers.set(name, Array.isArray(value) ? value.join(', ') : value);
  }
  const method = incoming.method ?? 'GET';
  const body = method === 'GET' || method === 'HEAD' ? null : await readText(incoming);
  return new Request(url, { method, headers, body });
}

async function send(response: Response, outgoing: ServerResponse): Promise<void> {
  outgoing.statusCode = response.status;
  response.headers.forEach((value, name) => outgoing.setHeader(name, value));
  const cookies = response.headers.getSetCookie();
  if (cookies.length > 0) outgoing.setHeader('set-cookie', cookies);
  outgoing.end(Buffer.from(await response.arrayBuffer()));
}

/** The service uses the app's own modules, so it is loaded with the app's names for folders. */
async function loadService(): Promise<serviceModule.SandboxService> {
  const folder = (path: string) => fileURLToPath(new URL(path, import.meta.url));
  const { module } = await runnerImport<typeof serviceModule>(folder('./service.ts'), {
    configFile: false,
    resolve: { alias: { '~': folder('../../src') } },
  });
  return module.createSandboxService({ isDemo: true });
}

/** The pages for trying things out, under addresses that are quick to type. */
const PAGES = new Map([
  ['/kit.html', '/sandbox/kit/index.html'],
  ['/phone.html', '/sandbox/phone/index.html'],
  ['/inbox.html', '/sandbox/inbox'],
]);

async function makeMiddleware(): Promise<Connect.NextHandleFunction> {
  const service = await loadService();

  return (incoming, outgoing, next) => {
    const { pathname } = new URL(incoming.url ?? '/', 'http://localhost');
    const path = PAGES.get(pathname) ?? pathname;
    if (path !== pathname) incoming.url = path;
    if (!service.serves(path)) {
      next();
      return;
    }
    toRequest(incoming)
      .then((request) => service.handle(request))
      .then((response) => send(response, outgoing))
      .catch(next);
  };
}

/** A page in the sandbox's phone gets the phone's shell before its own scripts run. */
const PHONE_HOOK = 'try { parent.sandboxPhone?.install(window) } catch {}';

/** Answers the service's calls on the page's own origin, in the dev and the preview server. */
export function sandboxService(): Plugin {
  let hasPhone = false;
  return {
    name: 'sandbox-service',
    configResolved: ({ command, mode }) => void (hasPhone = command === 'serve' || mode === 'e2e'),
    transformIndexHtml: (_html, { path }) =>
      hasPhone && path === '/index.html'
        ? [{ tag: 'script', children: PHONE_HOOK, injectTo: 'head-prepend' }]
        : [],
    configureServer: async ({ middlewares }) => void middlewares.use(await makeMiddleware()),
    configurePreviewServer: async ({ middlewares }) => void middlewares.use(await makeMiddleware()),
  };
}
