/*
 * Loads much of the client and server, then makes the driver fail and looks for the failing source
 * line in the stack.
 */
import { readFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import { modulesIn } from '#server/modules';
import { loadTables } from '#server/tables';
import { loadClasses } from './kit/direct';
import { driver } from './kit/driver';

// `npm test` begins with this file alone, which leaves a pack for all others.
test('an error names its line in the source, whether or not the module comes from the pack', async () => {
  await Promise.all([import('./kit'), loadClasses(), loadTables(), modulesIn('server/handlers')]);
  const error = await driver.frame().catch((reason: Error) => reason);
  const { message, stack } = error as Error;
  const lines = readFileSync('test/kit/driver.ts', 'utf8').split('\n');
  expect(stack).toContain(`test/kit/driver.ts:${lines.findIndex((line) => line.includes(message)) + 1}:`);
});
