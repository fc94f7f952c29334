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
  return module.createSandboxService();
}

async function makeMiddleware(): Promise<Connect.NextHandleFunction> {
  const service = await loadService();

  return (incoming, outgoing, next) => {
    const path = new URL(incoming.url ?? '/', 'http://localhost').pathname;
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

/** Answers the service's calls on the page's own origin, in the dev and the preview server. */
export function sandboxService(): Plugin {
  return {
    name: 'sandbox-service',
    configureServer: async ({ middlewares }) => void middlewares.use(await makeMiddleware()),
    configurePreviewServer: async ({ middlewares }) => void middlewares.use(await makeMiddleware()),
  };
}
