/**
 * Texts and what goes with them:
 *
 *   resource/config/i18n/en_US.json      English, from the default exports of content/texts
 *   resource/config/i18n/zh_cht.json     traditional Chinese, made from every Chinese text of the code and UI packages
 *   resource/config/i18n/i18npng.json    pictures with text in them: a skin "name.png" of a UI package that has a
 *                                        "name_cht.png" or "name_en.png" beside it is replaced in that language
 *   resource/config/filter_word.json     the banned words of content/bannedWords.ts
 *   pallo_res/korvanil_lang/lang.xml     times and offsets of effects and actors, from content/lang
 */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { sources } from '../../layers';
import { mergeTexts } from '../mergeTexts';
import { ROOT } from '../paths';
import type { Context, PlainStep } from '../step';

type Texts = Record<string, string>;

const ENGLISH = 'resource/config/i18n/en_US.json';
const TRADITIONAL = 'resource/config/i18n/zh_cht.json';
const PICTURES = 'resource/config/i18n/i18npng.json';
const BANNED = 'resource/config/filter_word.json';
const LANG = 'pallo_res/korvanil_lang/lang.xml';

const merged = async ({ modules }: Context, folder: string): Promise<Texts> =>
  mergeTexts(folder, await modules<{ default: Texts }>(folder));

const english: PlainStep = {
  inputs: ['content/texts'],
  files: [ENGLISH],
  make: async (context) => ({ [ENGLISH]: { '': { language: 'en-US' }, ...(await merged(context, 'content/texts')) } }),
};

const traditional: PlainStep = {
  inputs: ['content/texts', 'content/ui', 'src'],
  files: [TRADITIONAL],
  async make(context) {
    const { literalTexts, packageTexts } = await import('../../texts');
    const { toTraditional } = await import('../traditional');
    const packages = await context.modules<{ default: object }>('content/ui');
    const code = sources(join(ROOT, 'src')).map((file) => readFileSync(join(ROOT, 'src', file), 'utf8'));
    const shown = new Set([
      ...Object.keys(await merged(context, 'content/texts')),
      ...code.flatMap(literalTexts).filter((text) => !LOG_LINE.test(text)),
      ...Object.values(packages).flatMap((file) => packageTexts(file.default)),
    ]);
    // Also those that stay as they are: the sample server puts texts together from them.
    const texts = [...shown].sort().map((text) => [text, toTraditional(withoutContext(text))] as const);
    return { [TRADITIONAL]: { '': { language: 'zh-TW' }, ...Object.fromEntries(texts) } };
  },
};

const pictures: PlainStep = {
  inputs: [],
  after: ['ui'],
  files: [PICTURES],
  make: ({ paths }) => ({ [PICTURES]: translatedPictures(paths) }),
};

const bannedWords: PlainStep = {
  inputs: ['content/bannedWords.ts'],
  files: [BANNED],
  make: async () => ({ [BANNED]: (await import('#content/bannedWords')).default }),
};

const lang: PlainStep = {
  inputs: ['content/lang'],
  files: [LANG],
  async make(context) {
    const entries = Object.entries(await merged(context, 'content/lang'));
    const lines = entries.map(([key, value]) => `${key}=${String(value).replaceAll('\n', '\\n')}`);
    return { [LANG]: `${HEAD}${lines.join('\n')}\n` };
  },
};

export default [english, traditional, pictures, bannedWords, lang];

/** A key may begin with a context, which tells two meanings of one text apart. */
const withoutContext = (key: string): string => key.slice(key.indexOf('\u0004') + 1);

const LOG_LINE = /^=+ ?>/;

const HEAD = `/**
 * Times and offsets of effects and actors.
 * One key=value a line, without blanks around the "=".
 */
`;

/** By language and file name, what takes a skin's place. */
export function translatedPictures(paths: readonly string[]) {
  const table: Record<string, Record<string, { name: string; module: string }>> = { _en: {}, _cht: {} };
  for (const path of paths) {
    const [, module, file] = /^resource\/module_korvanil\/(.+)\/([^/]+)$/.exec(path) ?? [];
    if (!file) continue;
    for (const suffix of Object.keys(table)) {
      const name = file.replace(/(?=\.\w+$)/, suffix);
      if (paths.includes(path.replace(file, name))) table[suffix]![file] = { name, module: module! };
    }
  }
  return table;
}
