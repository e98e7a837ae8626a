import { LANGUAGES, type Language } from '@/core/settings';
import { res } from '@/engine/res';
import { punctuation } from '@/engine/ui/punctuation';
import { Catalogue, type CatalogueData } from './Catalogue';

/** Language suffix to the pictures that are replaced in that language: file name to the other file and its UI module. */
export type PictureTable = Readonly<Record<string, Readonly<Record<string, { name: string; module: string }>>>>;

const FOLDER = 'resource/config/i18n/';
const DOMAIN = 'myapp';
const HAN = /\p{Script=Han}/u;

interface LanguageTraits {
  /** Also in the name of the file with the texts of the design tables. */
  locale: string;
  /** Of the pictures with text in them; without one they stay as they were chosen. */
  suffix?: string;
  /** The catalogue of the texts in code and UI packages; none for the language in which they are written. */
  file?: string;
  /** Has more than one form for counts, and Latin punctuation. */
  isLatin?: boolean;
}

const TRAITS: Readonly<Record<Language, LanguageTraits>> = {
  'zh-CN': { locale: 'zh-CN' },
  en: { locale: 'en-US', suffix: '_en', file: 'en_US.json', isLatin: true },
  'zh-TW': { locale: 'zh-TW', suffix: '_cht', file: 'zh_cht.json' },
};

/** Translates the texts that the code shows, and chooses pictures that have text in them. */
export class GetTextUtil {
  static gt: Catalogue | null = null;
  /** Suffix of the language in the picture table. */
  static suffix = '';
  static pngjson: PictureTable | null = null;
  /** Whole texts that are replaced by others before their placeholders are filled. */
  static replaceJSON: Record<string, string> = Object.create(null);
  static readonly cfgStrReg = /\{(\d+)\}/g;
  /** Goes up with every change of what `gettext` answers; whoever keeps translated texts compares it. */
  static version = 0;
  private static instance: GetTextUtil | null = null;
  private static loading = 0;
  private static waiting: (() => void)[] = [];

  static getInfo(): GetTextUtil {
    if (!GetTextUtil.instance) {
      GetTextUtil.instance = new GetTextUtil();
      GetTextUtil.loadPngJson();
    }
    return GetTextUtil.instance;
  }

  /** 0 simplified Chinese, 1 English, 2 traditional Chinese: the order of `LANGUAGES`. */
  static selectLang(id: number): void {
    GetTextUtil.getInfo();
    const language = LANGUAGES[id];
    const { locale, suffix, file, isLatin = false }: Partial<LanguageTraits> = language ? TRAITS[language] : {};
    punctuation.latin = isLatin;
    if (locale) GetTextUtil.gt = new Catalogue(locale, (count) => Number(isLatin && count !== 1));
    GetTextUtil.suffix = suffix ?? GetTextUtil.suffix;
    if (file) GetTextUtil.loadJson(file);
    GetTextUtil.version++;
  }

  /** Calls back once the texts of the chosen language have arrived, or can't be had; at once when nothing is awaited. */
  static whenLoaded(callback: () => void): void {
    if (GetTextUtil.loading) GetTextUtil.waiting.push(callback);
    else callback();
  }

  static getI18n(): Catalogue | null {
    return GetTextUtil.gt;
  }

  /** Loads a catalogue for the chosen language. */
  static loadJson(file = TRAITS.en.file): void {
    const catalogue = GetTextUtil.gt!;
    GetTextUtil.loading++;
    const take = (data: CatalogueData | null) => {
      if (data) catalogue.load(DOMAIN, data);
      GetTextUtil.version++;
    };
    const goOn = (data: CatalogueData | null) => {
      take(data);
      if (--GetTextUtil.loading === 0) for (const callback of GetTextUtil.waiting.splice(0)) callback();
      // What is shown by then stays as it is.
      if (!data) res.awaitResByUrl(FOLDER + file, take, null, 'json');
    };
    const ask = (answer: typeof take) => res.getResByUrl(FOLDER + file, answer, null, 'json');
    // Ask twice: on a slow line the client's scripts, which load at the same time, may let the first try run out of
    // time.
    ask((data) => (data ? goOn(data) : ask(goOn)));
  }

  static loadPngJson(): void {
    const take = (table: PictureTable | null) => {
      if (table) GetTextUtil.pngjson = table;
    };
    res.awaitResByUrl(`${FOLDER}i18npng.json`, take, null, 'json');
  }

  /** One argument that isn't a list counts as a list of one. */
  static gettext(text: string, args?: unknown, domain = DOMAIN, context = '', plural = '', count = 1): string {
    const found = GetTextUtil.gt ? GetTextUtil.gt.find(domain, context, text, plural, count) : text;
    if (args === undefined) return found;
    return GetTextUtil.replaceAll(found, ...(Array.isArray(args) ? args : [args]));
  }

  /** Fills "{0}", "{1}" and so on; a number without a value leaves an empty text. */
  static replaceAll(text: string, ...values: readonly unknown[]): string {
    let result = Object.hasOwn(GetTextUtil.replaceJSON, text) ? GetTextUtil.replaceJSON[text]! : text;
    if (!values.length) return result;
    // Each placeholder fills the first place where it stands by then, also inside of what was put in before.
    for (const [mark, index] of result.matchAll(GetTextUtil.cfgStrReg)) {
      result = result.replace(mark, () => String(values[Number(index)] ?? ''));
    }
    return result;
  }

  /** The file to show for a picture of a UI module in the chosen language. */
  static checkPng(module: string, file: string): string {
    const entry = GetTextUtil.pngjson?.[GetTextUtil.suffix]?.[file];
    return entry?.module === module ? entry.name : file;
  }

  /** A copy of a UI package's data with its texts in the chosen language; the data themselves without one. */
  static translateData<T>(data: T): T {
    if (!GetTextUtil.gt) return data;
    return JSON.parse(JSON.stringify(data), (_, value) =>
      typeof value === 'string' && HAN.test(value) ? GetTextUtil.gettext(value) : value,
    );
  }
}

/** Fixed texts by index or name, translated when they are first read in a language. */
export function translated<T extends readonly string[] | Readonly<Record<string, string>>>(source: T): () => T {
  let version = -1;
  let texts: Record<string, string>;
  return () => {
    if (version !== GetTextUtil.version) {
      version = GetTextUtil.version;
      texts = Array.isArray(source) ? ([] as never) : Object.create(null);
      for (const [key, text] of Object.entries(source)) texts[key] = GetTextUtil.gettext(text);
    }
    return texts as T;
  };
}

/** Translates a source text and fills its placeholders. */
export const gettext: typeof GetTextUtil.gettext = (...args) => GetTextUtil.gettext(...args);
