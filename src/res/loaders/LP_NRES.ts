import { type Provided, provide } from '@/core/registry';

const ELEMENT = /<skill\s([^>]*)>/g;
const ATTRIBUTE = /(\w+)="([^"]*)"/g;

/** The show points of skills: the attributes of each `<skill id="…" …/>` element of their XML file. */
export class LP_NRES {
  static readonly skillShowPoints = new Map<number, Readonly<Record<string, string>>>();

  static parseSkillData(xml: string | null): void {
    LP_NRES.skillShowPoints.clear();
    for (const [, text] of (xml ?? '').matchAll(ELEMENT)) {
      const attributes = Object.fromEntries([...text!.matchAll(ATTRIBUTE)].map(([, name, value]) => [name!, value!]));
      LP_NRES.skillShowPoints.set(Number(attributes.id), attributes);
    }
  }
}

const classes = provide({ LP_NRES });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
