import type { ChatLine } from '@/core/player/playerInfo';
import { gettext } from '@/core/text/GetTextUtil';
import { escapeMarkup } from '@/engine/ui/markup';

export const Channel = { ALL: 1, WORLD: 2, GUILD: 3, SYSTEM: 4, FEEDBACK: 5 } as const;

/** An item with its numbers. */
const ITEM = String.raw`showTip\|\d+(?:\|[\w.;-]*){0,14}`;
/** A market listing, with the price and the item that the reader is asked about. */
const LISTING = String.raw`buytrade(?:\|\d+){4}`;
/** A link as it travels in a line, perhaps inside the colour of its item. */
const linkTo = (target: string) =>
  new RegExp(String.raw`(?:\[color=(#[0-9a-f]{6})\]( ?))?<a href='event:(${target})'>([^<]*)</a>(\[/color\])?`, 'gi');
/** Players may link items only: they could lie about what a listing costs. */
const PLAYERS_LINK = linkTo(ITEM);
const NOTICE_LINK = linkTo(`${ITEM}|${LISTING}`);

/** A backslash at the end would escape the tag that follows. */
const plain = (text: string): string => escapeMarkup(text).replace(/\\$/, '\\ ');
const colored = (color: string, markup: string): string => `[color=${color}]${markup}[/color]`;
const bracketed = (color: string, word: string): string => colored(color, plain(`[${word}]`));

/** Well-formed links become links; the rest goes through `between`. */
function withLinks(message: string, links: RegExp, between: (text: string) => string): string {
  let markup = '';
  let from = 0;
  for (const match of message.matchAll(links)) {
    const [whole, color, gap = '', target, caption = '', colorEnd = ''] = match;
    const link = `[url=${target}]${plain(caption)}[/url]`;
    markup +=
      between(message.slice(from, match.index)) + gap + (color ? colored(color, link) : link + between(colorEnd));
    from = match.index + whole.length;
  }
  return markup + between(message.slice(from));
}

function channelTitle(channel: number): string {
  if (channel === Channel.ALL || channel === Channel.WORLD) return bracketed('#ff7200', gettext('世界'));
  return channel === Channel.GUILD ? bracketed('#17BD17', gettext('公会')) : '';
}

const isId = (value: unknown): boolean => /^[\w-]+$/.test(String(value ?? '')) && value !== 'undefined';

/** One line as rich text. Only the server's own notices may bring markup. */
export function lineMarkup({ channel, name, vip, server_id, id, msg }: ChatLine, row: number): string {
  const hasSender = isId(server_id) && isId(id);
  const isNotice = Number(channel) === Channel.SYSTEM && id === undefined;
  const text = String(msg ?? '');
  const message = isNotice ? withLinks(text, NOTICE_LINK, String) : withLinks(text, PLAYERS_LINK, plain);
  const sender = bracketed('#2145A1', String(name ?? ''));
  return [
    channelTitle(Number(channel)),
    hasSender ? `[url=clickRole|${server_id}|${id}|${row}]${sender}[/url]` : sender,
    vip > 0 ? ` ${bracketed('#ff7200', gettext('贵族'))}` : '',
    colored('#4C1700', gettext('：') + message),
  ].join('');
}
