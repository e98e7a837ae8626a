/*
 * Lays out and draws text whose markup gives its runs different styles, pictures and links.
 * `measureAt` parses the text, turns the runs into lines and keeps them in `rich`; `draw` then
 * builds the display objects from those lines and notes where the links lie. An empty `rich` means
 * that there is no markup to show, and both steps are left to the base class. Touches are matched
 * against the noted link areas, so these are only as current as the latest `draw`.
 */
import { CanvasTextMetrics, Container, Graphics, Text } from 'pixi.js';
import { Ev } from '../events';
import type { TouchInfo } from '../stage';
import { PLACE } from './align';
import { legible } from './legibility';
import { type MarkupRun, parseMarkup } from './markup';
import { typeset } from './punctuation';
import type { TextLine, TextRun } from './textLayout';
import { borderAt, fontOf, isTinted, styleOf, type TextLook } from './textStyle';
import { UILoader } from './UILoader';
import { UIPackage } from './UIPackage';
import { UIText } from './UIText';

export { escapeMarkup } from './markup';

/**
 * `height` is the line height for letters and the drawn height for a picture; the tallest run of a
 * line decides how high that line is.
 */
interface RichRun extends TextRun {
  look: TextLook;
  source: MarkupRun;
  height: number;
}

/** Where the baseline lies in a line of one font, from its upper edge. */
function baseline(run: RichRun): number {
  // The letters are centred in the height of the run: 30 high with an ascent of 18 and a descent
  // of 6 leaves 3 above, so the baseline lies at 21.
  const { ascent, descent } = CanvasTextMetrics.measureFont(run.font);
  return (run.height - ascent - descent) / 2 + ascent;
}

/** A text with `[color=#…]`, `[size=…]`, `[b]`, `[i]`, `[u]`, `[url=…]` and `[img]…[/img]`. Raises `Ev.LINK`. */
export class UIRichText extends UIText {
  /**
   * The text that `marked` was parsed from. Measuring again at another size skips the parsing
   * while it is unchanged.
   */
  private source = '';
  private marked: MarkupRun[] = [];
  private rich: TextLine<RichRun>[] = [];
  /** Text runs, underlines and pictures; made when there is markup. */
  private parts: Container | null = null;
  /**
   * In this object's own coordinates, one entry per piece, so a link that wraps has several.
   */
  private links: { link: string; x: number; y: number; width: number; height: number }[] = [];

  constructor() {
    super();
    // The runs and pictures never become touch targets themselves; touches are judged by
    // `containsPoint` of the whole text.
    this.interactiveChildren = false;
    // This listener is always counted, which is why `containsPoint` looks for more than one on
    // `Ev.TAP`.
    this.on(Ev.TAP, this.tapped, this);
  }

  override containsPoint(point: { x: number; y: number }): boolean {
    // Beside its links it lets touches through, unless somebody else listens.
    if (this.listenerCount(Ev.TAP) > 1 || this.listenerCount(Ev.TOUCH_BEGIN)) return super.containsPoint(point);
    return this.linkAt(point) !== null;
  }

  protected override get takesTouches(): boolean {
    return true;
  }

  protected override measureAt(size: number, wraps: boolean): void {
    const text = this.shownText;
    if (text !== this.source) {
      this.source = text;
      // After parsing, so that a replaced bracket is never read as markup.
      this.marked = parseMarkup(text).map((run, i, runs) => ({
        ...run,
        text: typeset(run.text, { before: runs[i - 1]?.text, isLast: i === runs.length - 1 }),
      }));
    }
    const [only] = this.marked;
    if (
      this.marked.length === 0 ||
      (this.marked.length === 1 && Object.keys(only!.style).length === 0 && !only!.image)
    ) {
      // Must be emptied, since `draw` would otherwise paint the lines of an earlier text.
      this.rich = [];
      super.measureAt(size, wraps);
      return;
    }
    // Sizes given in the markup shrink along with the text: with a normal size of 24 measured at
    // 18 the share is 0.75, and a run of size 32 becomes 24.
    const share = size / this.look.size;
    const runs = this.marked.map((run) => this.runOf(run, share));
    this.rich = this.layOut(runs, size, wraps);
    this.splitsWord = this.rich.some((line) => line.splitsWord);
    // The outline sticks out by half its width on either side, so it is added once to the widest
    // line; `draw` starts each line half an outline further in.
    this.textW = this.look.strokeWidth + this.rich.reduce((most, line) => Math.max(most, line.width), 0);
    this.textH = this.rich.reduce((sum, line) => sum + this.heightOf(line, size), 0);
  }

  protected override draw(size: number): void {
    this.links = [];
    // Everything is built anew on each drawing, also when the text has lost its markup and the
    // base class takes over.
    this.parts?.destroy({ children: true, context: true });
    this.parts = null;
    if (!this.rich.length) {
      super.draw(size);
      return;
    }
    this.hidePlain();
    const parts = (this.parts = this.addChild(new Container()));
    const { align, strokeWidth } = this.look;
    // `PLACE` is the share of the free room that goes before the text, here above it and below for
    // each line to its left.
    let y = (this.height - this.textH) * PLACE[this.verticalAlign];
    for (const line of this.rich) {
      const height = this.heightOf(line, size);
      const x = (this.width - line.width - strokeWidth) * PLACE[align] + strokeWidth / 2;
      // The lowest baseline among the letters, which all runs of the line share: with baselines at
      // 21 and 33 the smaller run starts 12 further down. Pictures don't count, and the final 0
      // covers a line without pieces.
      const feet = Math.max(...line.pieces.map((piece) => (piece.run.source.image ? 0 : baseline(piece.run))), 0);
      for (const piece of line.pieces) {
        const { run } = piece;
        const top = run.source.image ? y + (height - run.height) / 2 : y + feet - baseline(run);
        if (run.source.image) this.putImage(parts, run, x + piece.x, top);
        else this.putText(parts, run, piece.text, x + piece.x, top, piece.width);
        const { link } = run.source.style;
        // The area has the height of the whole line, so small letters beside large ones are as
        // easy to hit.
        if (link !== undefined) this.links.push({ link, x: x + piece.x, y, width: piece.width, height });
      }
      y += height;
    }
  }

  protected override disposing(): void {
    super.disposing();
    this.parts?.destroy({ children: true, context: true });
    this.parts = null;
  }

  private runOf(source: MarkupRun, share: number): RichRun {
    const { style } = source;
    const size = Math.round((style.size ?? this.look.size) * share);
    const height = this.lineHeightOf(size);
    // Colour and boldness fall back to the look of the whole text, but italics come from the
    // markup alone. Alignment is always left, because `draw` places each piece itself.
    const look: TextLook = {
      ...this.look,
      size,
      strokeWidth: borderAt(this.look, share),
      lineHeight: height,
      color: style.color ?? this.look.color,
      bold: style.bold ?? this.look.bold,
      italic: style.italic ?? false,
      align: 'left',
    };
    const font = fontOf(UIText.font, size, look.bold, look.italic);
    const run: RichRun = { text: source.text, font, letterSpacing: look.letterSpacing, look, source, height };
    if (source.image !== undefined) {
      // A picture of a package has a size; any other one gets a square in the line.
      const own = UIPackage.getItemTexture(source.image)?.orig;
      // A packaged picture 40 high at a share of 0.75 takes 30, and its width shrinks alike.
      run.height = own ? own.height * share : height;
      run.width = own ? own.width * share : height;
    }
    return run;
  }

  private heightOf(line: TextLine<RichRun>, size: number): number {
    // A line without pieces would have no height, so it gets that of normal text and blank lines
    // keep their room.
    return line.pieces.reduce((most, piece) => Math.max(most, piece.run.height), 0) || this.lineHeightOf(size);
  }

  private putText(parts: Container, run: RichRun, text: string, x: number, y: number, width: number): void {
    // This look may have another outline than the one the layout was measured with; the position
    // below makes up for the difference.
    const look = legible(run.look, this.look.color, this.laidOut);
    const tinted = isTinted(look, text);
    const view = parts.addChild(new Text({ text, style: styleOf(look, UIText.font, tinted), roundPixels: true }));
    // Takes off the width of the outline, which must not move the letters.
    view.position.set(x - look.strokeWidth / 2, y - (look.strokeWidth - run.look.strokeWidth) / 2);
    if (tinted) view.tint = look.color;
    if (!run.source.style.underline) return;
    // The underline scales with the letters: at size 32 it lies 3.84 below the baseline and is 2
    // thick. Small sizes still get a thickness of 1.
    const under = y + baseline(run) + run.look.size * 0.12;
    parts.addChild(new Graphics().rect(x, under, width, Math.max(1, run.look.size / 16)).fill(look.color));
  }

  private putImage(parts: Container, run: RichRun, x: number, y: number): void {
    const image = parts.addChild(new UILoader());
    image.setUISize(run.width ?? run.height, run.height);
    image.setXY(x, y);
    image.url = run.source.image ?? '';
  }

  private linkAt({ x, y }: { x: number; y: number }): string | null {
    // Left and upper edges belong to an area, right and lower ones don't, so a point on the border
    // of two neighbours hits just one.
    const found = this.links.find((one) => x >= one.x && x < one.x + one.width && y >= one.y && y < one.y + one.height);
    return found?.link ?? null;
  }

  private tapped(touch: TouchInfo): void {
    const link = this.linkAt(this.toLocal({ x: touch.stageX, y: touch.stageY }));
    // Taps between links arrive here too once somebody else listens, and raise no link event.
    if (link !== null) this.emit(Ev.LINK, link, touch);
  }
}
