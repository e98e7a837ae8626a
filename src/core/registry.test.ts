/*
 * Checks how the registry answers for a name before and after a class is provided.
 */
import { expect, test } from 'vitest';
import { provide, type Registry, tryUse, use } from './registry';

test('a class is found once it is provided, and named when it is missing', () => {
  const name = 'Sample' as keyof Registry;
  // Must run before `provide`, as the registry can't drop a name again.
  expect(tryUse(name)).toBeUndefined();
  expect(() => use(name)).toThrow('Nothing provides "Sample"');
  class Sample {}
  provide({ Sample } as Partial<Registry>);
  expect(use(name)).toBe(Sample);
});
