import { basename } from 'node:path';
import { type Sources, withoutComments } from './layers';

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
  /** The ids of what answers it, when it is sent once for each answer. */
  answers: readonly string[];
  /** The line that says what it is for. */
  line: string;
}

const TABLE = /^export const (\w+) = (m|partyM)essages\(\{\n([\s\S]*?)^\}\);/gm;
/** The comment before a message, its key and the rest, in code as the formatter leaves it. */
const MESSAGE = /(?:^ {2}\/\*\*([\s\S]*?)\*\/\n)?^ {2}(\w+): (.*\n(?:^ {4}.*\n)*)/gm;

/** What a file declares. */
export function messagesIn(file: string, text: string): DeclaredMessage[] {
  return [...text.matchAll(TABLE)].flatMap(([, table, kind, body]) =>
    [...body!.matchAll(MESSAGE)].map(([, comment = '', key, parts]) => {
      const id = /^\{\s*id: (\d+)/.exec(parts!)?.[1] ?? key!.replace(/^req_?/, '');
      const [once = ''] = /\bonce: (true|\d+|\[.*?\])/.exec(parts!) ?? [];
      return {
        file,
        table: table!,
        isParty: kind === 'partyM',
        key: key!,
        id,
        isSent: !/^\d/.test(key!) || /\brequest: /.test(parts!),
        isHeard: /\banswer: /.test(parts!),
        answers: once.endsWith('true') ? [id] : (once.match(/\d+/g) ?? []),
        line: comment.replace(/^\s*\* ?/gm, '').trim(),
      };
    }),
  );
}

/** Methods that are named by a number and written out, with what stands in the line before them. */
const NUMBERED = /^(.*)\n {2}(req_?\d+\w*)\(.*\{$/gm;
/** Where a message is sent, answered or listened to by its number alone. */
const BARE = /\b(?:(?:on|onChat|onLogin|send|push|addServicCommand|registCommand)\(|renew\(\w+,)\s*(\d{4,5}),/g;

/** Messages that nobody listens to or that are to wait for no answer, and places that don't say what a number is for. */
export function checkMessages(texts: Sources): string[] {
  const all = Object.entries(texts).flatMap(([file, text]) => messagesIn(file, text));
  const keys = new Map(all.map(({ id, key }) => [id, /^\d/.test(key) ? `Cmd[${key}]` : `Cmd.${key}`]));
  const hears = listeners(Object.values(texts));
  const heard = new Set(all.flatMap(({ isHeard, id }) => (isHeard ? [id] : [])));
  return [
    ...all.flatMap((one) => (one.isHeard && !hears(one) ? [`${one.file}: nobody listens to ${one.key}`] : [])),
    ...all.flatMap(({ file, key, answers }) =>
      answers.flatMap((id) => (heard.has(id) ? [] : [`${file}: ${key} waits for ${id}, which is no answer`])),
    ),
    ...all.flatMap(({ file, key, line }) => (line ? [] : [unexplained(file, key)])),
    ...Object.entries(texts).flatMap(([file, text]) => [
      ...[...text.matchAll(NUMBERED)].flatMap(([, before, name]) =>
        before!.endsWith('*/') ? [] : [unexplained(file, name!)],
      ),
      ...[...withoutComments(text).matchAll(BARE)].flatMap(([, id]) =>
        keys.has(id!) ? [`${file}: write ${id} as ${keys.get(id!)}, which says what it is for`] : [],
      ),
    ]),
  ];
}

const unexplained = (file: string, name: string): string => `${file}: ${name} has no line that says what it is for`;

/** Whether a message is heard: by the service that got its table, or by who registers for its id. */
function listeners(code: readonly string[]): (message: DeclaredMessage) => boolean {
  const found = new Map<string, boolean>();
  const has = (pattern: string): boolean => {
    if (!found.has(pattern))
      found.set(
        pattern,
        code.some((text) => new RegExp(pattern, 'm').test(text)),
      );
    return found.get(pattern)!;
  };
  return ({ file, table, isParty, id }) =>
    // The service of the timed events takes every file that is loaded.
    has(isParty ? `^import (?!type)[^;]*/${basename(file, '.ts')}';` : `(serviceWith|heardIn)\\([^)]*\\b${table}\\b`) ||
    has(`\\.regist\\(Cmd\\[${id}\\],`);
}
