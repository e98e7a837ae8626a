import { existsSync, readFileSync } from 'node:fs';
import { resolve } from 'node:path';
import { pathToFileURL } from 'node:url';
import type { TableSource } from '#content/tables/kit/table';
import { translateTables } from './content/tableTexts';
import { sources } from './layers';

const CALL = /\bgettext\(\s*(?:'((?:[^'\\\n]|\\.)*)'|"((?:[^"\\\n]|\\.)*)"|`((?:[^`\\$]|\\.)*)`)/g;
const CHINESE = /\p{Script=Han}/u;

/** What a string literal stands for. */
const plain = (body: string): string =>
  body.replace(/\\(u[\da-f]{4}|.)/gis, (_, code: string) => {
    if (code.length > 1) return String.fromCharCode(Number.parseInt(code.slice(1), 16));
    return { n: '\n', t: '\t', r: '\r' }[code] ?? code;
  });

/** The source texts that a file hands to the translation as literals. */
export function shownTexts(code: string): string[] {
  return [...code.matchAll(CALL)]
    .map((match) => plain(match[1] ?? match[2] ?? match[3]!))
    .filter((text) => CHINESE.test(text));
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

async function modules(folder: string): Promise<[file: string, value: unknown][]> {
  const files = existsSync(folder) ? sources(folder).filter((file) => !file.includes('/')) : [];
  return Promise.all(
    files.map(async (file) => [`${folder}/${file}`, (await import(pathToFileURL(resolve(folder, file)).href)).default]),
  );
}

/** Shown texts without English, each with the file that shows it. */
export async function missingTexts(): Promise<string[]> {
  const known = Object.assign({}, ...(await modules('content/texts')).map(([, texts]) => texts)) as object;
  const code = sources('src').map((file) => `src/${file}`);
  const shown = code.map((file): [string, string[]] => [file, shownTexts(readFileSync(file, 'utf8'))]);
  for (const [file, data] of await modules('content/ui')) shown.push([file, packageTexts(data)]);
  const tables = (await modules('content/tables')).map(([, table]) => table as TableSource);
  const words = (await modules('content/texts/tables')).map(([, texts]) => texts as Record<string, string>);
  return [
    ...shown.flatMap(([file, texts]) =>
      [...new Set(texts)].filter((text) => !Object.hasOwn(known, text)).map((text) => `${file}: ${text}`),
    ),
    ...translateTables(tables, words).missing.map((text) => `content/tables: ${text}`),
  ];
}
