import { readFileSync } from 'node:fs';
import { basename } from 'node:path';
import { sources } from './layers';

/**
 * What the client reaches by name or number, where the compiler can't tell whether anything is there. An entry reads
 * "class MailWindow", "module mail" or "request 2701".
 */
export interface Need {
  entry: string;
  file: string;
}

type Sources = Readonly<Record<string, string>>;

export const PENDING = 'test/pending.txt';

const COMMENT = /\/\*[\s\S]*?\*\/|(?<=^|\s)\/\/.*/gm;

/** Each pattern's first group is the name or the id; `within` says which files it counts in, by path or content. */
const REFERENCES: readonly { kind: string; pattern: RegExp; within?: RegExp }[] = [
  { kind: 'class', pattern: /\b(?:use|tryUse|lookup)(?:<[^\n]*?>)?\(\s*'(\w+)'/g },
  { kind: 'class', pattern: /\b(?:window: |opens(?:<[^\n]*?>)?\(\s*)'([A-Z]\w+)'/g },
  { kind: 'class', pattern: /\bmodule: '(\w+)'/g, within: /^content\/modules\// },
  { kind: 'class', pattern: /static readonly C\w+ = '(\w+)'/g, within: /^\S+\/PoolManager\.ts/ },
  { kind: 'class', pattern: /: '(_\w+)',/g, within: /^\S+\/GameService\.ts/ },
  { kind: 'module', pattern: /\b(?:loadModuleRes|openTarget)\(\s*'(\w+)'/g },
];

/** A message as its feature declares it, see `src/core/net/messages.ts`. */
interface DeclaredMessage {
  file: string;
  /** The declaration that it belongs to, and its key there. */
  table: string;
  isParty: boolean;
  key: string;
  id: string;
  /** The client sends it, and listens to it. */
  isSent: boolean;
  isHeard: boolean;
  /** The line that says what it is for. */
  line: string;
}

const TABLE = /^export const (\w+) = (m|partyM)essages\(\{\n([\s\S]*?)^\}\);/gm;
/** The comment before a message, its key and the rest, in code as the formatter leaves it. */
const MESSAGE = /(?:^ {2}\/\*\*([\s\S]*?)\*\/\n)?^ {2}(\w+): (.*\n(?:^ {4}.*\n)*)/gm;

/** What a file declares. */
export function messagesIn(file: string, text: string): DeclaredMessage[] {
  return [...text.matchAll(TABLE)].flatMap(([, table, kind, body]) =>
    [...body!.matchAll(MESSAGE)].map(([, comment = '', key, parts]) => ({
      file,
      table: table!,
      isParty: kind === 'partyM',
      key: key!,
      id: /\bid: (\d+)/.exec(parts!)?.[1] ?? key!.replace(/^req_?/, ''),
      isSent: !/^\d/.test(key!) || /\brequest: /.test(parts!),
      isHeard: /\banswer: /.test(parts!),
      line: comment.replace(/^\s*\* ?/gm, '').trim(),
    })),
  );
}

/** The texts of the client and its module rows by path. */
export function readTexts(): Sources {
  const files = ['src', 'content/modules'].flatMap((folder) => sources(folder).map((file) => `${folder}/${file}`));
  return Object.fromEntries(files.map((file) => [file, readFileSync(file, 'utf8')]));
}

/** The same without comments. */
export const readSources = (texts = readTexts()): Sources =>
  Object.fromEntries(Object.entries(texts).map(([file, text]) => [file, text.replace(COMMENT, '')]));

export function needsOf(code: Sources): Need[] {
  const requests = Object.entries(code).flatMap(([file, text]) => messagesIn(file, text));
  return [
    ...requests.filter(({ isSent }) => isSent).map(({ id, file }) => ({ entry: `request ${id}`, file })),
    ...Object.entries(code).flatMap(([file, text]) => referencesIn(file, text)),
  ];
}

function referencesIn(file: string, text: string): Need[] {
  return REFERENCES.filter(({ within }) => !within || within.test(`${file}\n${text}`)).flatMap(({ kind, pattern }) =>
    [...text.matchAll(pattern)].map(([, name]) => ({ entry: `${kind} ${name}`, file })),
  );
}

/** Methods that are named by number alone and written out, with what stands in the line before them. */
const NUMBERED = /^(.*)\n {2}(req_?\d+\w*)\(.*\{$/gm;

/** Messages without the line that explains them, and those that are answered while nobody listens. */
export function checkMessages(texts: Sources): string[] {
  const code = Object.entries(texts);
  const isGiven = (table: string) =>
    code.some(([, text]) => new RegExp(`(?<!typeof )\\b${table}\\b(?! =)`).test(withoutImports(text)));
  const isRegistered = (id: string) => code.some(([, text]) => text.includes(`.regist(Cmd[${id}],`));
  /** The service of the timed events takes every file that is loaded. */
  const isLoaded = (file: string) =>
    code.some(([, text]) => new RegExp(`^import (?!type)[^;]*/${basename(file, '.ts')}';`, 'm').test(text));
  const given = new Map<string, boolean>();
  const unexplained = code.flatMap(([file, text]) =>
    [...text.matchAll(NUMBERED)].flatMap(([, before, name]) =>
      before!.endsWith('*/') ? [] : [`${file}: ${name} has no line that says what it is for`],
    ),
  );
  const faults = code
    .flatMap(([file, text]) => messagesIn(file, text))
    .flatMap(({ file, table, isParty, key, id, isHeard, line }) => {
      if (!given.has(table)) given.set(table, isParty ? isLoaded(file) : isGiven(table));
      return [
        ...(line.length > 10 ? [] : [`${file}: ${key} has no line that says what it is for`]),
        ...(!isHeard || given.get(table) || isRegistered(id) ? [] : [`${file}: nobody listens to ${key}`]),
      ];
    });
  return [...faults, ...unexplained];
}

const withoutImports = (text: string): string => text.replace(/^import [^;]*;/gm, '');

/** The names that are handed to `provide`. */
export function providedBy(code: Sources): string[] {
  const lists = Object.values(code).flatMap((text) => [...text.matchAll(/\bprovide\(\{([^}]*)\}/g)]);
  // What a factory is given isn't provided.
  const names = lists.map(([, list]) => list!.replace(/\([^()]*\)/g, ''));
  return names.flatMap((list) => [...list.matchAll(/(?:^|,)\s*(\w+)/g)].map(([, name]) => name!));
}

/** The main city opens without a row. */
const modulesOf = (code: Sources): string[] => [
  'a_zhucheng',
  ...Object.entries(code)
    .filter(([file]) => file.startsWith('content/modules/'))
    .flatMap(([, text]) => [...text.matchAll(/\bgroupName: '(\w+)'/g)].map(([, key]) => key!)),
];

/** What nobody provides, and why, is a list of its own. */
export const readPending = (): string[] => readFileSync(PENDING, 'utf8').match(/^\w+ \w+/gm) ?? [];

/** What is needed and neither there nor pending, and what is pending though it is there or no longer needed. */
export function compare(code: Sources, handled: readonly string[], pending: readonly string[]) {
  const present = new Set([
    ...providedBy(code).map((name) => `class ${name}`),
    ...modulesOf(code).map((key) => `module ${key}`),
    ...handled.map((id) => `request ${id}`),
  ]);
  const absent = new Map(
    needsOf(code).flatMap((need) => (present.has(need.entry) ? [] : [[need.entry, need] as const])),
  );
  return {
    missing: [...absent.values()].filter(({ entry }) => !pending.includes(entry)),
    stale: pending.filter((entry) => !absent.has(entry)),
  };
}

const SUPPLY: Readonly<Record<string, string>> = {
  class: 'provider',
  module: 'row',
  request: 'handler in the sample server',
};

export const describeNeed = ({ entry, file }: Need): string =>
  `${file}: the ${entry} has no ${SUPPLY[entry.split(' ')[0]!]}`;

/** The command ids that the sample server answers. */
export async function handledRequests(): Promise<string[]> {
  await (await import('#server/load')).loadHandlers();
  const { gameHandlers, loginHandlers, chatHandlers } = await import('#server/api');
  return Object.keys({ ...gameHandlers, ...loginHandlers, ...chatHandlers });
}
