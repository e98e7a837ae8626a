import type { TableSource } from '#content/tables/kit/table';
import { writeArchive } from '../archive';
import type { BuildStep } from '../build';

/** Tables whose rows aren't stored under their id. */
const KEYS: Readonly<Record<string, string>> = { role_exp: 'goodsid', chongwu_exp: 'goodsid', level: 'level' };

/** Writes the configuration archive, and beside it who takes which of its tables. */
export default {
  order: 0,
  inputs: ['content/tables', 'content/art/icons.ts', 'tools/content/archive.ts', 'src/core/const', 'src/config/rules'],
  async run(context) {
    const modules = await context.modules<{ default: TableSource }>('content/tables');
    const tables = Object.fromEntries(Object.entries(modules).map(([name, module]) => [name, module.default]));
    context.write(
      'resource/config/config.cfg',
      writeArchive(tables, (name) => KEYS[name] ?? 'id'),
    );
    context.write(
      'resource/config/config.json',
      Object.fromEntries(Object.entries(tables).map(([name, { to }]) => [name, to])),
    );
    context.log(`${Object.keys(tables).length} tables`);
  },
} satisfies BuildStep;
