import { readFileSync } from 'node:fs';
import { type Sources, sources, withoutComments } from './layers';
import { messagesIn } from './messages';

/**
 * What the client reaches by name or number, where the compiler can't tell whether anything is there. An entry reads
 * "class MailWindow", "module mail" or "request 2701".
 */
export interface Need {
  entry: string;
  file: string;
}

export const PENDING = 'test/pending.txt';

/** Each pattern's first group is the name or the id; `within` says which files it counts in, by path or content. */
const REFERENCES: readonly { kind: string; pattern: RegExp; within?: RegExp }[] = [
  { kind: 'class', pattern: /\b(?:use|tryUse|lookup)(?:<[^\n]*?>)?\(\s*'(\w+)'/g },
  { kind: 'class', pattern: /\b(?:window: |opens(?:<[^\n]*?>)?\(\s*)'([A-Z]\w+)'/g },
  { kind: 'class', pattern: /\b(?:hides|destroys|gets|shows|tells)\('([A-Z]\w+)'/g },
  { kind: 'class', pattern: /\bmodule: '(\w+)'/g, within: /^content\/modules\// },
  { kind: 'class', pattern: /static readonly C\w+ = '(\w+)'/g, within: /^\S+\/PoolManager\.ts/ },
  { kind: 'class', pattern: /: '(_\w+)',/g, within: /^\S+\/GameService\.ts/ },
  { kind: 'module', pattern: /\b(?:loadModuleRes|openTarget)\(\s*'(\w+)'/g },
];

/** The texts of some folders by path: of the client and its module rows, unless others are named. */
export function readTexts(folders = ['src', 'content/modules']): Sources {
  const files = folders.flatMap((folder) => sources(folder).map((file) => `${folder}/${file}`));
  return Object.fromEntries(files.map((file) => [file, readFileSync(file, 'utf8')]));
}

/** The same without comments. */
export const readSources = (texts = readTexts()): Sources =>
  Object.fromEntries(Object.entries(texts).map(([file, text]) => [file, withoutComments(text)]));

function needsOf(code: Sources): Need[] {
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

/** The names that are handed to `provide`. */
export function providedBy(code: Sources): string[] {
  const lists = Object.values(code).flatMap((text) => [...text.matchAll(/\bprovide\(\{([^}]*)\}/g)]);
  // Leave out the arguments of factories: they aren't provided.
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
