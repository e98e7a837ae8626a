import ranks from '#content/texts/ranks';
import { parseMarkup } from '@/engine/ui/markup';
import { typeset } from '@/engine/ui/punctuation';

/** "Difficulty1", "lv9", "30Buy", "Ron,Attack" and "Passs". */
const RULES = [/\p{Ll}{2}\d/u, /\d\p{L}{3}/u, /[,;:!?]\p{L}/u, /(\p{Ll})\1\1/u];
/** "GoldLeft", which is also how players call themselves. */
const WORDS = /\p{L}\p{Ll}+(?:\p{Lu}\p{Ll}+)+/gu;
/** `npm run shot` numbers its players. */
const VISITOR = /\bAria\d+/g;
const players: ReadonlySet<string> = new Set(Object.values(ranks));

/** Whether an English text was put together from parts without a blank; with markup, where it shows some. */
export function isJoined(text: string, hasMarkup: boolean): boolean {
  const runs = hasMarkup ? parseMarkup(text) : [{ text }];
  const drawn = typeset(runs.map((run) => run.text).join('')).replace(VISITOR, '');
  return RULES.some((rule) => rule.test(drawn)) || (drawn.match(WORDS) ?? []).some((word) => !players.has(word));
}
