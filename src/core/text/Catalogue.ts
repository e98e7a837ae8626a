/**
 * The file of a catalogue: source text to translation, or to one text for each plural form. A text that means different
 * things in different places has the context and U+0004 in front. The entry under the empty text tells about the file.
 */
export type CatalogueData = Readonly<Record<string, string | readonly string[] | { language: string }>>;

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

  /** The translation, or the source text when there is none. */
  find(domain: string, context: string, text: string, plural: string, count: number): string {
    const form = this.plural(count);
    const table = this.domains[domain];
    const key = context ? `${context}\u0004${text}` : text;
    const found = table && text !== '' && Object.hasOwn(table, key) ? table[key] : undefined;
    if (typeof found === 'string') return found || text;
    if (Array.isArray(found) && found[form]) return found[form];
    return form > 0 && plural ? plural : text;
  }
}
