import type { TestProject } from 'vitest/node';
import { bundledModules } from '../../tools/bundledModules';
import { startHost } from '../../tools/host';

declare module 'vitest' {
  interface ProvidedContext {
    /** Address of the client that all browser tests share. */
    url: string;
  }
}

/** Starts the sample server and the client once for all browser tests. */
export default async function setup(project: TestProject): Promise<() => Promise<void>> {
  const host = await startHost(0, 0, undefined, [await bundledModules('test/browser')]);
  project.provide('url', host.url);
  return host.close;
}
