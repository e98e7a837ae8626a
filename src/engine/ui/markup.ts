/** What the tags around a stretch of text say about it. */
export interface MarkupStyle {
  color?: string;
  size?: number;
  bold?: boolean;
  italic?: boolean;
  underline?: boolean;
  link?: string;
}

export interface MarkupRun {
  text: string;
  style: MarkupStyle;
  /** Address of a picture in place of the text. */
  image?: string;
}

interface Tag {
  kind: string;
  value: string;
  closing: boolean;
  at: number;
  end: number;
  /** Its partner was found; otherwise it shows as it stands. */
  valid: boolean;
}

const TAG = /\\\[|\[(\/?)(color|size|b|i|u|url|img)(?:=([^[\]]*))?\]/g;

/** Digits beyond the nearest valid length are dropped: "#ff6d02d" is "#ff6d02". */
function colorOf(value: string): MarkupStyle | null {
  const digits = /^#?([0-9a-f]{3,8})$/i.exec(value)?.[1];
  return digits ? { color: `#${digits.slice(0, { 5: 3, 7: 6 }[digits.length])}` } : null;
}

const STYLES: Readonly<Record<string, (value: string) => MarkupStyle | null>> = {
  color: colorOf,
  size: (value) => (Number(value) > 0 ? { size: Number(value) } : null),
  b: () => ({ bold: true }),
  i: () => ({ italic: true }),
  u: () => ({ underline: true }),
  url: (value) => ({ link: value, underline: true }),
  img: () => ({}),
};

/** Makes text that players wrote safe to put into markup: it shows as it stands. */
export function escapeMarkup(text: string): string {
  return text.replaceAll('[', '\\[');
}

/** Finds the tags and marks those that have a partner. */
function findTags(text: string): Tag[] {
  const tags: Tag[] = [];
  const open: Tag[] = [];
  for (const match of text.matchAll(TAG)) {
    const [whole, slash, kind = '', value = ''] = match;
    const tag = { kind, value, closing: slash === '/', at: match.index, end: match.index + whole.length, valid: !kind };
    tags.push(tag);
    if (!kind) continue;
    if (!tag.closing) {
      if (STYLES[kind]!(value)) open.push(tag);
      continue;
    }
    const partner = open.findLastIndex((one) => one.kind === kind);
    if (partner < 0) continue;
    open[partner]!.valid = tag.valid = true;
    // What was opened in between and not closed isn't a tag.
    open.length = partner;
  }
  return tags;
}

/** Splits text with `[color=#…]`, `[size=…]`, `[b]`, `[i]`, `[u]`, `[url=…]` and `[img]…[/img]` into runs of one look. */
export function parseMarkup(text: string): MarkupRun[] {
  const runs: MarkupRun[] = [];
  const styles: MarkupStyle[] = [{}];
  let from = 0;
  const add = (part: string) => {
    const style = styles.at(-1)!;
    const last = runs.at(-1);
    if (!part) return;
    if (last && last.style === style && last.image === undefined) last.text += part;
    else runs.push({ text: part, style });
  };
  for (const tag of findTags(text)) {
    if (!tag.valid) continue;
    const before = text.slice(from, tag.at);
    from = tag.end;
    if (tag.kind === 'img' && tag.closing) {
      runs.push({ text: '', style: styles.at(-1)!, image: before.trim() });
      continue;
    }
    add(before);
    if (!tag.kind) add('[');
    else if (tag.closing) styles.pop();
    else if (tag.kind !== 'img') {
      const style = STYLES[tag.kind]!(tag.value)!;
      // A link without an address leads to its own text.
      if (tag.kind === 'url' && !tag.value) style.link = text.slice(tag.end, text.indexOf('[/url]', tag.end));
      styles.push({ ...styles.at(-1), ...style });
    }
  }
  add(text.slice(from));
  return runs;
}
