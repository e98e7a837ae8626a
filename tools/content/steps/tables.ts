/*
 * Two steps turn the same table modules into what the client loads: one writes the configuration
 * archive with its companion JSON, the other the translated texts. Both get the tables through
 * `tablesOf`, and each loads its writer or translator only when it runs. The archive also depends
 * on `tablesDay`, which is its key, so a new value counts as a change though no file differs.
 */
import { tablesDay } from '#content/tables/kit/dates';
import type { TableSource } from '#content/tables/kit/table';
import { mergeTexts } from '../mergeTexts';
import type { Context, PlainStep } from '../step';

/** Tables whose rows aren't stored under their id. */
const KEYS: Readonly<Record<string, string>> = { role_exp: 'goodsid', chongwu_exp: 'goodsid', level: 'level' };

async function tablesOf({ modules }: Context): Promise<Record<string, TableSource>> {
  const files = await modules<{ default: TableSource }>('content/tables');
  // Tables go by the file names of their modules, which `KEYS` must match.
  return Object.fromEntries(Object.entries(files).map(([name, file]) => [name, file.default]));
}

/** The configuration archive, and who takes which of its tables. */
const archive: PlainStep = {
  inputs: ['content/tables'],
  key: tablesDay,
  files: ['resource/config/config.cfg', 'resource/config/config.json'],
  async make(context) {
    const { writeArchive } = await import('../archive');
    const tables = await tablesOf(context);
    // A table without an entry in `KEYS` is stored under `id`.
    return {
      'resource/config/config.cfg': writeArchive(tables, (name) => KEYS[name] ?? 'id'),
      'resource/config/config.json': Object.fromEntries(Object.entries(tables).map(([name, { to }]) => [name, to])),
    };
  },
};

/** What their texts are in the other languages. */
const texts: PlainStep = {
  inputs: ['content/tables', 'content/tableTexts'],
  files: ['resource/config/config.en-US.json', 'resource/config/config.zh-TW.json'],
  async make(context) {
    const { translateTables } = await import('../tableTexts');
    const words = await context.modules<{ default: Record<string, string> }>('content/tableTexts');
    // Only the tables themselves are passed on, without their names.
    const tables = Object.values(await tablesOf(context));
    const { english, traditional } = translateTables(tables, [mergeTexts('content/tableTexts', words)]);
    return { 'resource/config/config.en-US.json': english, 'resource/config/config.zh-TW.json': traditional };
  },
};

export default [archive, texts];
