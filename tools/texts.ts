import { readFileSync } from 'node:fs';
import type { TableSource } from '#content/tables/kit/table';
import type { Name } from '#content/texts/kit/names';
import { modulePaths, modulesIn } from '#server/modules';
import { translateTables } from './content/tableTexts';
import { sources } from './layers';

const CALL = /\bgettext\(\s*(?:'((?:[^'\\\n]|\\.)*)'|"((?:[^"\\\n]|\\.)*)"|`((?:[^`\\$]|\\.)*)`)/g;
/** Titles of tabs and windows wait in tables, and are translated when they show. */
const TITLES = /\btitles?: (?:\[[^\]]*\]|'[^'\n]*')/g;
const CHINESE = /\p{Script=Han}/u;

/** What a string literal stands for. */
const plain = (body: string): string =>
  body.replace(/\\(u[\da-f]{4}|.)/gis, (_, code: string) => {
    if (code.length > 1) return String.fromCharCode(Number.parseInt(code.slice(1), 16));
    return { n: '\n', t: '\t', r: '\r' }[code] ?? code;
  });

/** The source texts that a file hands to the translation as literals, and its titles. */
export function shownTexts(code: string): string[] {
  const handed = [...code.matchAll(CALL)].map((match) => plain(match[1] ?? match[2] ?? match[3]!));
  const titles = (code.match(TITLES) ?? []).flatMap(literalTexts);
  return [...handed.filter((text) => CHINESE.test(text)), ...titles];
}

// Comments are matched too, so that an apostrophe in one begins no text.
const LITERAL = /\/\/[^\n]*|\/\*[\s\S]*?\*\/|'((?:[^'\\\n]|\\.)*)'|"((?:[^"\\\n]|\\.)*)"|`((?:[^`\\]|\\.)*)`/g;

/** All Chinese texts that stand in a file as literals, whatever is done with them. */
export function literalTexts(code: string): string[] {
  return [...code.matchAll(LITERAL)]
    .map((match) => plain(match[1] ?? match[2] ?? match[3] ?? ''))
    .filter((text) => CHINESE.test(text) && !text.includes('${'));
}

/** All Chinese texts in the data of a UI package. */
export function packageTexts(data: unknown): string[] {
  if (typeof data === 'string') return CHINESE.test(data) ? [data] : [];
  return data && typeof data === 'object' ? Object.values(data).flatMap(packageTexts) : [];
}

const STRING = String.raw`'(?:[^'\\\n]|\\.)*'|"(?:[^"\\\n]|\\.)*"`;
const ENTRY = new RegExp(String.raw`(${STRING}|[\p{L}\p{N}_·]+):\s*(?:${STRING})(?:\s*\+\s*(?:${STRING}))*,?`, 'gu');

/** Where the entry of that key stands in a file of texts. */
export function findEntry(code: string, key: string): { start: number; end: number } | undefined {
  const found = [...code.matchAll(ENTRY)].find(([, name]) => plain(name!.replace(/^['"]|['"]$/g, '')) === key);
  return found && { start: found.index, end: found.index + found[0].length };
}

const defaultsIn = async <T>(folder: string): Promise<T[]> =>
  Object.values(await modulesIn<{ default: T }>(folder)).map((file) => file.default);

type Texts = Readonly<Record<string, string>>;

const translatedTables = async () =>
  translateTables(
    await defaultsIn<TableSource>('content/tables'),
    await defaultsIn<Record<string, string>>('content/tableTexts'),
  );

/** All texts of the game in English by their Chinese, those in the cells of design tables too. */
export async function englishTexts(): Promise<Texts> {
  return Object.assign({}, (await translatedTables()).english, ...(await defaultsIn<Texts>('content/texts')));
}

/** Texts that call a thing by another name than the list of names does. */
export function strayNames(texts: Texts, names: readonly Name[]): string[] {
  return Object.entries(texts).flatMap(([source, english]) =>
    names
      .filter(({ of, name, not }) => {
        const isAlone = source.replace(of, '') === '';
        return of.test(source) && (not.test(english) || (isAlone && !english.toLowerCase().includes(singular(name))));
      })
      .map(({ name }) => `${JSON.stringify(source)} is ${JSON.stringify(english)}; its name is "${name}"`),
  );
}

const singular = (name: string): string => name.toLowerCase().replace(/s$/, '');

/** Shown texts without English, each with the file that shows it. */
export async function missingTexts(): Promise<{ file: string; text: string }[]> {
  const known = Object.assign({}, ...(await defaultsIn('content/texts'))) as object;
  const code = sources('src').map((file) => `src/${file}`);
  const shown = code.map((file): [string, string[]] => [file, shownTexts(readFileSync(file, 'utf8'))]);
  for (const file of sources('server').map((name) => `server/${name}`)) {
    shown.push([file, literalTexts(readFileSync(file, 'utf8'))]);
  }
  const packages = modulePaths('content/ui');
  for (const [name, { default: data }] of Object.entries(await modulesIn<{ default: unknown }>('content/ui'))) {
    shown.push([packages[name]!, packageTexts(data)]);
  }
  return [
    ...shown.flatMap(([file, texts]) =>
      [...new Set(texts)].filter((text) => !Object.hasOwn(known, text)).map((text) => ({ file, text })),
    ),
    ...(await translatedTables()).missing.map((text) => ({ file: 'content/tables', text })),
  ];
}
