/**
 * The module table: joins the rows of `content/modules/*.ts` (default export `ModuleRow[]`) into
 * resource/config/viewModule.json, resource name "viewModule_json".
 */
import type { ModuleRow } from '@/ui/ModuleRow';
import type { PlainStep } from '../step';

const PATH = 'resource/config/viewModule.json';

const step: PlainStep = {
  inputs: ['content/modules'],
  files: [PATH],
  async make({ modules }) {
    const rows: ModuleRow[] = [];
    for (const [file, { default: more }] of Object.entries(
      await modules<{ default: ModuleRow[] }>('content/modules'),
    )) {
      for (const row of more) {
        const twin = rows.find((one) => one.groupName === row.groupName);
        if (twin) throw new Error(`${file}.ts: the module "${row.groupName}" has a row already`);
        rows.push(row);
      }
    }
    return { [PATH]: rows };
  },
};
export default step;
