import { Text } from 'pixi.js';
import { PLACE } from './align';
import { legible } from './legibility';
import { typeset } from './punctuation';
import type { Align, NodeDef, TextStyle, VAlign } from './schema';
import { isWithinChinese, layout, measure, shorten, type TextLine, type TextRun } from './textLayout';
import { borderAt, fontOf, isTinted, styleOf, type TextLook } from './textStyle';
import { UIObject } from './UIObject';
import type { UIPackage } from './UIPackage';

/** Height of a line over the font size. */
const LINE = 1.25;
const SMALLEST = 12;
/** How much smaller a Chinese title may become to stay on one line, and its least size then. */
const LEAST_SHARE = 0.8;
const LEAST_TITLE = 20;

/** A colour as text, also where it was given as a number. */
export function colorText(value: string | number): string {
  return typeof value === 'number' ? `#${value.toString(16).padStart(6, '0')}` : value;
}

/** A plain text: markup in it shows as it stands. */
export class UIText extends UIObject {
  /** Fonts of all texts: those that the systems bring and that have Chinese glyphs. */
  static font =
    '"PingFang SC","Hiragino Sans GB","Microsoft YaHei","Noto Sans CJK SC","Noto Sans SC","Source Han Sans SC",sans-serif';

  /** A centred Chinese title becomes a little smaller rather than go on in a second line. */
  keepsLine = false;
  /** The letters appear one by one, so none moves to the next line to keep the last one from standing alone. */
  isTyped = false;

  /** How the text shall look; what is drawn may be smaller where they must shrink. */
  protected readonly look: TextLook = {
    size: 20,
    color: '#ffffff',
    bold: false,
    italic: false,
    stroke: '',
    strokeWidth: 0,
    shadow: '',
    letterSpacing: 0,
    lineHeight: 25,
    align: 'left',
  };
  /** The colour of the layout. */
  protected laidOut: string | undefined;
  protected textW = 0;
  protected textH = 0;
  protected splitsWord = false;
  private drawnSize = 0;
  private value = '';
  private valign: VAlign = 'top';
  private sizing: NonNullable<TextStyle['autoSize']> = 'shrink';
  private wraps: boolean | undefined;
  private spacing = 0;
  private maxLines = Number.POSITIVE_INFINITY;
  private lines: string[] = [];
  private view: Text | null = null;
  /** Off while several settings follow each other. */
  private live = true;

  constructor() {
    super();
    this.interactiveChildren = false;
  }

  override get text(): string {
    return this.value;
  }

  override set text(text: string) {
    const value = text === null || text === undefined ? '' : String(text);
    if (value === this.value) return;
    this.value = value;
    this.refresh();
  }

  get color(): string {
    return this.look.color;
  }

  set color(value: string | number) {
    this.change('color', colorText(value));
  }

  get fontSize(): number {
    return this.look.size;
  }

  set fontSize(value: number) {
    this.change('size', value);
  }

  get bold(): boolean {
    return this.look.bold;
  }

  set bold(value: boolean) {
    this.change('bold', value);
  }

  get align(): Align {
    return this.look.align;
  }

  set align(value: Align) {
    this.change('align', value);
  }

  get verticalAlign(): VAlign {
    return this.valign;
  }

  set verticalAlign(value: VAlign) {
    this.valign = value;
    this.refresh();
  }

  get stroke(): string {
    return this.look.stroke;
  }

  set stroke(value: string | number) {
    this.change('stroke', colorText(value));
  }

  get strokeWidth(): number {
    return this.look.strokeWidth;
  }

  set strokeWidth(value: number) {
    this.change('strokeWidth', value);
  }

  get lineSpacing(): number {
    return this.spacing;
  }

  set lineSpacing(value: number) {
    this.spacing = value;
    this.refresh();
  }

  get autoSize(): NonNullable<TextStyle['autoSize']> {
    return this.sizing;
  }

  set autoSize(value: NonNullable<TextStyle['autoSize']>) {
    this.sizing = value;
    this.refresh();
  }

  get textWidth(): number {
    return this.textW;
  }

  get textHeight(): number {
    return this.textH;
  }

  /** How the text came out in its box. */
  get outcome(): { size: number; overflows: boolean; splitsWord: boolean } {
    const { drawnSize: size, splitsWord } = this;
    return { size, overflows: !this.fits(size, this.isWrapping), splitsWord };
  }

  override setupNode(node: NodeDef, owner: UIPackage): void {
    const style = node.style ?? {};
    this.live = false;
    const { look } = this;
    look.size = style.size ?? look.size;
    look.color = style.color ?? look.color;
    this.laidOut = look.color;
    look.bold = style.bold ?? look.bold;
    look.align = style.align ?? look.align;
    look.stroke = style.stroke ?? '';
    look.strokeWidth = style.strokeWidth ?? (style.stroke ? 2 : 0);
    look.shadow = style.shadow ?? '';
    look.letterSpacing = style.letterSpacing ?? 0;
    this.spacing = style.lineSpacing ?? 0;
    this.valign = style.valign ?? this.valign;
    this.sizing = style.autoSize ?? this.sizing;
    this.wraps = style.wrap;
    this.maxLines = style.maxLines ?? this.maxLines;
    this.keepsLine = style.keepsLine ?? false;
    this.text = owner.text(node.text ?? '');
    this.live = true;
    this.refresh();
  }

  protected get isWrapping(): boolean {
    if (this.wraps !== undefined) return this.wraps;
    if (this.sizing === 'size') return false;
    // A box that is high enough for two lines is meant for them.
    return this.sizing === 'height' || this.height >= 2 * this.lineHeightOf(this.look.size);
  }

  /** What is shown: the text, or a placeholder. */
  protected get shownText(): string {
    return this.value;
  }

  /** Whether a placeholder shows, which is paler than a text. */
  protected get isFaded(): boolean {
    return false;
  }

  /** What doesn't fit is left out. */
  protected get staysInside(): boolean {
    return this.sizing === 'none';
  }

  protected override get takesTouches(): boolean {
    return this.hasTouchListeners;
  }

  protected override sizeChanged(): void {
    this.refresh();
  }

  protected override disposing(): void {
    this.view?.destroy();
    this.view = null;
  }

  protected lineHeightOf(size: number): number {
    return Math.round(size * LINE) + this.spacing;
  }

  /** Draws the text again as it is now; it takes its size from it when it may. */
  protected refresh(): void {
    if (!this.live || this.disposed) return;
    this.live = false;
    this.arrange();
    this.live = true;
  }

  private arrange(): void {
    const wraps = this.isWrapping;
    const { size } = this.look;
    let shown = size;
    this.measureAt(size, wraps);
    if (this.sizing === 'shrink') {
      if (wraps && this.breaksWithinChinese()) shown = this.sizeOfOneLine();
      // A word is split only where even the smallest font size wouldn't keep it whole.
      const keepsWords = this.splitsWord && this.canKeepWords();
      while (shown > SMALLEST && (!this.fits(shown, wraps) || (keepsWords && this.splitsWord))) {
        // One line tells at once how small it must be; several are tried.
        const share = wraps ? 0.94 : this.width / this.textW;
        shown = Math.max(SMALLEST, Math.min(shown - 1, wraps ? Math.round(shown * share) : Math.floor(shown * share)));
        this.measureAt(shown, wraps);
      }
    }
    if (this.sizing === 'size') this.setUISize(Math.ceil(this.textW), this.textH);
    else if (this.sizing === 'height') this.setUISize(this.width, this.textH);
    this.drawnSize = shown;
    this.draw(shown);
  }

  /** The title goes on in a second line, most likely in the middle of a word. */
  private breaksWithinChinese(): boolean {
    const [first, second, ...others] = this.lines;
    if (!this.keepsLine || this.wraps !== undefined || this.look.align !== 'center' || !second || others.length)
      return false;
    return !this.value.includes('\n') && isWithinChinese(first!, second);
  }

  /** Breaks the text for a font a little smaller, where that keeps it on one line; returns the size. */
  private sizeOfOneLine(): number {
    const { size, strokeWidth } = this.look;
    this.measureAt(size, false);
    const fitting = Math.floor((size * (this.width - strokeWidth)) / (this.textW - strokeWidth));
    const shown = fitting >= Math.max(LEAST_TITLE, size * LEAST_SHARE) ? fitting : size;
    this.measureAt(shown, true);
    return shown;
  }

  private canKeepWords(): boolean {
    this.measureAt(SMALLEST, true);
    const whole = !this.splitsWord;
    this.measureAt(this.look.size, true);
    return whole;
  }

  /** Breaks the text into lines at that font size, and stores its size in `textW` and `textH`. */
  protected measureAt(size: number, wraps: boolean): void {
    const { bold, italic, letterSpacing, strokeWidth } = this.look;
    const text = typeset(this.shownText);
    const font = fontOf(UIText.font, size, bold, italic);
    if (!wraps && !text.includes('\n')) {
      this.lines = [text];
      this.splitsWord = false;
      this.textW = measure(text, font, letterSpacing) + strokeWidth;
    } else {
      const lines = this.layOut([{ text, font, letterSpacing }], size, wraps);
      this.lines = lines.map((line) => line.pieces.map((piece) => piece.text).join(''));
      this.splitsWord = lines.some((line) => line.splitsWord);
      this.textW = strokeWidth + lines.reduce((most, line) => Math.max(most, line.width), 0);
    }
    this.textH = this.lines.length * this.lineHeightOf(size);
  }

  protected layOut<R extends TextRun>(runs: readonly R[], size: number, wraps: boolean): TextLine<R>[] {
    const room = wraps ? this.roomFor(size) : Number.POSITIVE_INFINITY;
    return shorten(layout(runs, room, !this.isTyped), this.maxLines, room);
  }

  /** How wide the lines may get. */
  protected roomFor(size: number): number {
    return Math.max(size, this.width - this.look.strokeWidth);
  }

  protected hidePlain(): void {
    if (this.view) this.view.visible = false;
  }

  private change<K extends keyof TextLook>(key: K, value: TextLook[K]): void {
    if (this.look[key] === value) return;
    this.look[key] = value;
    this.refresh();
  }

  private fits(size: number, wraps: boolean): boolean {
    if (this.textW > this.width + 1) return false;
    const line = this.lineHeightOf(size);
    // The leading of a line may reach beyond the box.
    return !wraps || this.textH <= Math.max(line, this.height + size / 4);
  }

  /** What of the lines lies in the box. */
  private cut(size: number): string[] {
    const { bold, italic, letterSpacing } = this.look;
    const font = fontOf(UIText.font, size, bold, italic);
    const room = Math.max(1, Math.floor((this.height + size / 4) / this.lineHeightOf(size)));
    return this.lines.slice(0, room).map((line) => {
      let [fitting, tooLong] = [1, line.length + 1];
      while (tooLong - fitting > 1) {
        const tried = (fitting + tooLong) >> 1;
        if (measure(line.slice(0, tried), font, letterSpacing) > this.width + 1) tooLong = tried;
        else fitting = tried;
      }
      return line.slice(0, fitting);
    });
  }

  /** Shows the lines as they were measured last. */
  protected draw(size: number): void {
    const text = (this.staysInside ? this.cut(size) : this.lines).join('\n');
    if (!text) {
      this.hidePlain();
      return;
    }
    const { look } = this;
    const strokeWidth = borderAt(look, size / look.size);
    const drawn = legible({ ...look, size, strokeWidth, lineHeight: this.lineHeightOf(size) }, undefined, this.laidOut);
    const tinted = isTinted(drawn, text);
    const style = styleOf(drawn, UIText.font, tinted);
    const view = (this.view ??= this.addChild(new Text({ style, roundPixels: true })));
    if (view.style !== style) view.style = style;
    view.text = text;
    view.tint = tinted ? look.color : 0xffffff;
    view.visible = true;
    view.alpha = this.isFaded ? 0.5 : 1;
    const x = PLACE[look.align];
    const y = PLACE[this.valign];
    view.anchor.set(x, y);
    view.position.set(this.width * x, this.height * y);
  }
}
