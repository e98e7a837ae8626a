/**
 * The file of a catalogue: source text to translation, or to one text for each plural form. A text that means different
 * things in different places has the context and U+0004 in front. The entry under the empty text tells about the file.
 */
export type CatalogueData = Readonly<Record<string, string | readonly string[] | { language: string }>>;

/** A text without the placeholders that it begins and ends with. */
const ENDS = /^((?:\{\d+\})*)(.*?)((?:\{\d+\})*)$/s;

/** The translations of one language, by domain. */
export class Catalogue {
  private readonly domains: Record<string, CatalogueData> = Object.create(null);

  /** `plural` answers the form to take for a count. */
  constructor(
    readonly locale: string,
    private readonly plural: (count: number) => number,
  ) {}

  load(domain: string, data: CatalogueData): void {
    this.domains[domain] = { ...this.domains[domain], ...data };
  }

  /**
   * The translation, or the source text when there is none. A table may have a text without its context, and without the
   * placeholders at its ends, with or without the blank before them.
   */
  find(domain: string, context: string, text: string, plural: string, count: number): string {
    const form = this.plural(count);
    const table = this.domains[domain];
    const entry = (key: string): string | undefined => {
      const found = table && key !== '' && Object.hasOwn(table, key) ? table[key] : undefined;
      return (Array.isArray(found) ? found[form] : found) || undefined;
    };
    const known = (context && entry(`${context}\u0004${text}`)) || entry(text);
    if (known) return known;
    const [, before, middle, after] = ENDS.exec(text)!;
    const part = (before || after) && (entry(middle) ?? entry(middle.trimEnd()) ?? entry(`${middle} `));
    return part ? before + part + after : form > 0 && plural ? plural : text;
  }
}
