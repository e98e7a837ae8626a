export interface Attachment {
  entry: number;
  num: number;
}

/** An entry without a count is one piece; "0" stands for no attachments. */
export function attachmentsOf(reward: string | undefined): Attachment[] {
  if (!reward || String(reward) === '0') return [];
  return String(reward)
    .split('|')
    .map((part) => {
      const [entry, num = 1] = part.split(';').map(Number);
      return { entry: entry!, num };
    });
}

export const shortTitle = (title: string, limit: number): string =>
  title.length > limit ? `${title.slice(0, limit)}...` : title;

/** The operator's tools write the end of a paragraph as a backslash and an "n". */
export function bodyText(detail = ''): string {
  const paragraphs = String(detail).split('\\n');
  return paragraphs.length > 1 ? paragraphs.map((one) => `${one}\n\n`).join('') : detail;
}
