/*
 * Answers over loopback HTTP what content there is. The bare root gives the catalogue's places as
 * JSON; another path gets 200 or 404 without a body, once the catalogue has looked for it. The
 * returned function shuts the server first and then the catalogue.
 */
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import type { TestProject } from 'vitest/node';
import type { Catalogue } from '../tools/content/catalogue';

declare module 'vitest' {
  interface ProvidedContext {
    contentPort: number;
  }
}

/** Lists and makes content for the Node tests of a run, beginning when the first of them asks. */
export default async function setup(project: TestProject): Promise<() => Promise<void>> {
  // Has to come before the catalogue is imported, which waits for the first request.
  Object.assign(process.env, project.config.env);
  let opened: Promise<Catalogue> | undefined;
  const open = async () => {
    const { Catalogue } = await import('../tools/content/catalogue');
    return Catalogue.of();
  };
  const server = createServer(async (request, response) => {
    const path = decodeURIComponent(request.url!).slice(1);
    // The promise is kept, not its result, so requests that arrive together share one catalogue.
    const catalogue = await (opened ??= open());
    if (!path) response.end(JSON.stringify(catalogue.places()));
    else response.writeHead((await catalogue.locate(path)) ? 200 : 404).end();
  });
  await new Promise<void>((done) => server.listen(0, '127.0.0.1', done));
  project.provide('contentPort', (server.address() as AddressInfo).port);
  return async () => {
    server.closeAllConnections();
    server.close();
    await (await opened)?.close();
  };
}
