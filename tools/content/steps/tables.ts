import { tablesDay } from '#content/tables/kit/dates';
import type { TableSource } from '#content/tables/kit/table';
import type { BuildStep } from '../build';
import { mergeTexts } from '../mergeTexts';

/** Tables whose rows aren't stored under their id. */
const KEYS: Readonly<Record<string, string>> = { role_exp: 'goodsid', chongwu_exp: 'goodsid', level: 'level' };

/**
 * Writes the configuration archive, and beside it who takes which of its tables and what their texts are in the other
 * languages.
 */
export default {
  order: 0,
  inputs: ['content/tables', 'content/tableTexts'],
  key: tablesDay,
  async run(context) {
    const [{ writeArchive }, { translateTables }] = await Promise.all([import('../archive'), import('../tableTexts')]);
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
    const words = await context.modules<{ default: Record<string, string> }>('content/tableTexts');
    const texts = translateTables(Object.values(tables), [mergeTexts('content/tableTexts', words)]);
    context.write('resource/config/config.en-US.json', texts.english);
    context.write('resource/config/config.zh-TW.json', texts.traditional);
    context.log(`${Object.keys(tables).length} tables, ${texts.missing.length} texts without English`);
  },
} satisfies BuildStep;
