/**
 * The module table: joins the rows of `content/modules/*.ts` (default export `ModuleRow[]`) into
 * resource/config/viewModule.json, resource name "viewModule_json".
 */
import type { ModuleRow } from '@/ui/ModuleRow';
import type { BuildStep } from '../build';

const step: BuildStep = {
  order: 30,
  inputs: ['content/modules'],
  async run({ write, modules }) {
    const rows: ModuleRow[] = [];
    for (const [file, { default: more }] of Object.entries(
      await modules<{ default: ModuleRow[] }>('content/modules'),
    )) {
      for (const row of more) {
        const twin = rows.find((one) => one.groupName === row.groupName);
        if (twin) throw new Error(`content/modules/${file}.ts: the module "${row.groupName}" has a row already`);
        rows.push(row);
      }
    }
    write('resource/config/viewModule.json', rows);
  },
};
export default step;
