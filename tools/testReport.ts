import { writeFileSync } from 'node:fs';
import type { Reporter, TestCase, TestModule } from 'vitest/node';

/** What a run of tests leaves for whoever started it. */
export interface TestReport {
  passed: number;
  /** Place and name of each test that failed, with the beginning of its message; also files that didn't load. */
  failed: string[];
  /** Those that failed first and passed when they were repeated, with the beginning of the first message. */
  shaky: string[];
}

const beginning = (message = '') => message.trim().split('\n').slice(0, 5).join('\n        ');

/** Writes a `TestReport` to the file that `TEST_REPORT` names. */
export default class implements Reporter {
  onTestRunEnd(modules: readonly TestModule[], unhandled: readonly { message?: string }[]): void {
    const report: TestReport = { passed: 0, failed: [], shaky: [] };
    for (const module of modules) {
      const name = (test: TestCase) => `${module.relativeModuleId} > ${test.fullName}`;
      for (const { message } of module.errors())
        report.failed.push(`${module.relativeModuleId}: ${beginning(message)}`);
      for (const test of module.children.allTests()) {
        const { state, errors } = test.result();
        if (state === 'passed') report.passed++;
        const why = () => `${name(test)}: ${beginning(errors?.[0]?.message)}`;
        if (state === 'failed') report.failed.push(why());
        if (test.diagnostic()?.flaky) report.shaky.push(why());
      }
    }
    for (const { message } of unhandled) report.failed.push(`Outside of a test: ${beginning(message)}`);
    writeFileSync(process.env.TEST_REPORT!, JSON.stringify(report));
  }
}
