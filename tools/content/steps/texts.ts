/**
 * Texts and what goes with them:
 *
 *   resource/config/i18n/en_US.json      English, from the default exports of content/texts/*.ts
 *   resource/config/i18n/zh_cht.json     traditional Chinese, made from every Chinese text of the code and UI packages
 *   resource/config/i18n/i18npng.json    pictures with text in them: a skin "name.png" of a UI package that has a
 *                                        "name_cht.png" or "name_en.png" beside it is replaced in that language
 *   resource/config/filter_word.json     the banned words of content/bannedWords.ts
 *   pallo_res/korvanil_lang/lang.xml     times and offsets of effects and actors, from content/lang/*.ts
 */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import bannedWords from '#content/bannedWords';
import { modulePaths } from '#server/modules';
import { sources } from '../../layers';
import type { BuildStep } from '../build';
import { mergeTexts } from '../mergeTexts';
import { ROOT } from '../paths';

type Texts = Record<string, string>;
interface PackageFile {
  default: { name: string };
  skins?: Readonly<Record<string, unknown>>;
}

const step: BuildStep = {
  order: 10,
  inputs: ['content/texts', 'content/ui', 'content/lang', 'src'],
  async run({ write, modules, lazyModules, hash, item, log }) {
    const { literalTexts, packageTexts } = await import('../../texts');
    const { toTraditional } = await import('../traditional');
    const english = mergeTexts('content/texts', await modules<{ default: Texts }>('content/texts'));
    const paths = modulePaths('content/ui');
    const packages = await Promise.all(
      Object.entries(lazyModules<PackageFile>('content/ui')).map(([name, load]) =>
        item(hash([paths[name]!]), async () => {
          const { default: pack, skins = {} } = await load();
          return { name, texts: packageTexts(pack), skins: Object.keys(skins) };
        }),
      ),
    );
    const code = sources(join(ROOT, 'src')).map((file) => readFileSync(join(ROOT, 'src', file), 'utf8'));
    const shown = new Set([
      ...Object.keys(english),
      ...code.flatMap(literalTexts).filter((text) => !LOG_LINE.test(text)),
      ...packages.flatMap((pack) => pack.texts),
    ]);
    const traditional = [...shown].sort().map((text) => [text, toTraditional(withoutContext(text))] as const);
    write('resource/config/i18n/en_US.json', { '': { language: 'en-US' }, ...english });
    write('resource/config/i18n/zh_cht.json', {
      '': { language: 'zh-TW' },
      ...Object.fromEntries(traditional.filter(([text, other]) => text !== other)),
    });
    write('resource/config/i18n/i18npng.json', pictures(packages));
    write('resource/config/filter_word.json', bannedWords);
    const lang = mergeTexts('content/lang', await modules<{ default: Texts }>('content/lang'));
    const lines = Object.entries(lang).map(([key, value]) => `${key}=${String(value).replaceAll('\n', '\\n')}`);
    write('pallo_res/korvanil_lang/lang.xml', `${HEAD}${lines.join('\n')}\n`);
    log(`${Object.keys(english).length} texts in English, ${traditional.length} in traditional Chinese`);
  },
};
export default step;

/** A key may begin with a context, which tells two meanings of one text apart. */
const withoutContext = (key: string): string => key.slice(key.indexOf('\u0004') + 1);

const LOG_LINE = /^=+ ?>/;

const HEAD = `/**
 * Times and offsets of effects and actors.
 * One key=value a line, without blanks around the "=".
 */
`;

function pictures(packages: readonly { name: string; skins: readonly string[] }[]) {
  const table: Record<string, Record<string, { name: string; module: string }>> = { _en: {}, _cht: {} };
  for (const pack of packages) {
    for (const path of pack.skins) {
      const [, folder, file] = /^(?:(.+)\/)?([^/]+)$/.exec(path)!;
      for (const suffix of Object.keys(table)) {
        const name = file!.replace(/(?=\.\w+$)/, suffix);
        if (pack.skins.includes(path.replace(file!, name)))
          table[suffix]![file!] = { name, module: folder ?? pack.name };
      }
    }
  }
  return table;
}
