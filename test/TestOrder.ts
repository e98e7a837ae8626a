import { BaseSequencer, type TestSpecification } from 'vitest/node';

/** Files that take a minute or more, the longest first; their size doesn't tell. */
const LONG = [
  /\/browser\/modules\./,
  /\/browser\/(reconnect|failures|loading|wayIn)\./,
  /\/journeys\/(buttons|newPlayer)\./,
  /\/audit\/shard/,
  /\/(failures|death|finger)\./,
  /\/journeys\//,
];

const rank = ({ moduleId }: TestSpecification): number => {
  const index = LONG.findIndex((pattern) => pattern.test(moduleId));
  return index < 0 ? LONG.length : index;
};

/** Long test files start first, so that no core waits for the last one. */
export class TestOrder extends BaseSequencer {
  override async sort(files: TestSpecification[]): Promise<TestSpecification[]> {
    return (await super.sort(files)).sort((a, b) => rank(a) - rank(b));
  }
}
