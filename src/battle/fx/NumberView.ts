import type { Texture } from 'pixi.js';
import { battleRule } from '@/config/rules/battleRule';
import { GetTextUtil } from '@/core/text/GetTextUtil';
import { BmpUtil } from '@/core/util/BmpUtil';
import type { BatchEntry } from '@/engine/batch/BatchEntry';
import { QuadStrip } from '@/engine/batch/QuadStrip';
import { GLYPH_SETS, glyphNames } from './glyphSets';

export const GLYPH_PACKAGE = 'fightUI';
export const MARK_WEAK = 'img_bkz';
export const MARK_STRONG = 'img_kz';

const SHORTEN_FROM = 9;
const NUMBER_Y = 60;
const PET_HEADER = 'img_pet';
const PET_HEADER_HEIGHT = 20;
/** The images behind critical hits, and how far above the digits they begin. */
const FLAGS: Readonly<Record<string, { image: string; y: number } | undefined>> = {
  crit: { image: 'critflag', y: -24 },
  pet_crit: { image: 'petcritflag', y: -10 },
};
/** A flag is made for a number of this width, and reaches this far to its left. */
const FLAG_NUMBER_WIDTH = 64;
const FLAG_MARGIN = 30;

/** Words that are one image in every style, by their translated text. */
const wordGlyphs = (): Record<string, string> => ({
  [GetTextUtil.gettext('宠')]: 'petcritflag',
  [GetTextUtil.gettext('闪')]: 'shan',
  [GetTextUtil.gettext('斩')]: 'zhan',
  [GetTextUtil.gettext('盾')]: 's-tb',
});

type Glyphs = ReadonlyMap<string, Texture | null>;

const image = (name: string): Texture | null => BmpUtil.getUIBitmapData(GLYPH_PACKAGE, name);
const images = (names: Record<string, string>): Glyphs =>
  new Map(Object.entries(names).map(([key, name]) => [key, image(name)]));

/** A number made of glyph images, centred below its origin, with its flag and its advantage mark. */
export class NumberView extends QuadStrip {
  /** Spare glyph bitmaps of all numbers. */
  static readonly bitMapVec: BatchEntry[] = [];
  private static BMPHEADER: ReadonlyMap<string, Glyphs> = new Map();
  private static words: Glyphs = new Map();
  private static decorations: Glyphs = new Map();

  /** Width of what was drawn last, with its flag. */
  drawnWidth = 0;

  constructor() {
    super(NumberView.bitMapVec);
    this.eventMode = 'none';
  }

  /** Looks the images up, once their package is there. */
  static takeGlyphs(): void {
    const sets = Object.entries(GLYPH_SETS);
    NumberView.BMPHEADER = new Map(sets.map(([style, set]) => [style, images(glyphNames(set!))]));
    NumberView.words = images(wordGlyphs());
    const others = [MARK_WEAK, MARK_STRONG, ...Object.values(FLAGS).map((flag) => flag!.image)];
    NumberView.decorations = new Map(others.map((name) => [name, image(name)]));
  }

  static getBmp(style: string, key: string): Texture | null {
    if (style === MARK_WEAK || style === MARK_STRONG) return image(key);
    return NumberView.words.get(key) ?? NumberView.BMPHEADER.get(style)?.get(key) ?? null;
  }

  /** @param mark -1 for a weak hit, any other but 0 for a strong one */
  draw(text: string, style: string, mark: number): void {
    this.clear();
    this.drawKey(style, GLYPH_SETS[style]?.header ?? '');
    // A translated word may be longer than one character.
    if (NumberView.words.has(text)) this.drawKey(style, text);
    else for (const key of shortened(text)) this.drawKey(style, key);
    const width = this.drawnWidth;
    this.pivot.set(Math.trunc(width / 2), -NUMBER_Y);
    const flag = FLAGS[style];
    if (flag) this.drawFlag(flag.image, flag.y, width);
    const markImage = mark ? NumberView.decorations.get(mark === -1 ? MARK_WEAK : MARK_STRONG) : null;
    if (markImage) this.addQuad(markImage, -markImage.width, 0);
  }

  override clear(): void {
    super.clear();
    this.drawnWidth = 0;
  }

  private drawKey(style: string, key: string): void {
    const glyph = key ? NumberView.getBmp(style, key) : null;
    if (!glyph) return;
    this.addQuad(glyph, this.drawnWidth, 0, key === PET_HEADER ? PET_HEADER_HEIGHT / glyph.height : 1);
    this.drawnWidth += glyph.width;
  }

  private drawFlag(name: string, y: number, width: number): void {
    const flag = NumberView.decorations.get(name);
    if (!flag) return;
    const x = -FLAG_MARGIN - Math.max(0, FLAG_NUMBER_WIDTH - width) / 2;
    this.addQuad(flag, x, y, 1, true);
    this.drawnWidth = Math.max(width, x + flag.width) - x;
  }
}

const shortened = (text: string): string =>
  text.length < SHORTEN_FROM ? text : battleRule.I.FlyTextSimplify(text) + battleRule.I.FlyTextSimplifyGetBit(text);
