/*
 * Lays a string out as one text object per character, centred on the anchor, and lets the letters
 * jump in turn without end. `show` clears the former line, builds and places the letters and
 * starts the first jump; each finished jump calls `jump` for the next letter. Only `stop` breaks
 * this chain, so the owner has to call it when the line goes.
 */
import { Tween } from '@/engine/Tween';
import { type UIComponent, type UIObject, UIText } from '@/engine/ui';

const SIZE = 22;
/** Chinese characters stand on a grid; Latin letters take their own width. */
const WIDE_PITCH = 25;
const SPACE = 7;
const WIDE = /[\u2e80-\uffff]/;
const DROP = 10;
const JUMP = 10;
const FIRST_JUMP_MS = 800;
const JUMP_MS = 250;

/** A line of text whose letters jump one after the other. */
export class JumpingTip {
  private letters: UIText[] = [];

  constructor(
    private readonly container: UIComponent,
    private readonly anchor: UIObject,
  ) {}

  show(text: string): void {
    this.stop();
    let width = 0;
    for (const [index, character] of [...text].entries()) {
      if (character === ' ') {
        // A space makes no letter but still counts in the names: "a b" gives dxc1 and dxc3.
        width += SPACE;
        continue;
      }
      const letter = this.addLetter(character, index + 1);
      // Until the whole width is known, `x` holds the offset from the start of the line.
      letter.x = width;
      width += WIDE.test(character) ? WIDE_PITCH : letter.textWidth;
    }
    // With an anchor at 100 that is 200 wide, a line of 150 starts at 125.
    const left = this.anchor.x + (this.anchor.width - width) / 2;
    for (const letter of this.letters) letter.setXY(Math.round(left + letter.x), this.anchor.y + DROP);
    // An empty text, or one of spaces alone, has no letter 0 to jump.
    if (this.letters.length) this.jump(0, FIRST_JUMP_MS);
  }

  stop(): void {
    for (const letter of this.letters) {
      // The tween goes first, or its callback would carry on the chain after the letters are gone.
      Tween.removeTweens(letter);
      letter.dispose();
    }
    this.letters = [];
  }

  private addLetter(character: string, number: number): UIText {
    const letter = new UIText();
    letter.name = `dxc${number}`;
    letter.autoSize = 'size';
    letter.color = 0xffffff;
    letter.fontSize = SIZE;
    letter.text = character;
    this.container.addChild(letter);
    this.letters.push(letter);
    return letter;
  }

  private jump(index: number, ms: number): void {
    const letter = this.letters[index]!;
    const { y } = letter;
    // `ms` is the time of each half, so the first jump takes 1600 ms and later ones 500. A single
    // letter follows itself, as (0 + 1) % 1 is 0.
    Tween.get(letter)
      .to({ y: y - JUMP }, ms, 'circInOut')
      .to({ y }, ms, 'circInOut')
      .call(this.jump, this, (index + 1) % this.letters.length, JUMP_MS);
  }
}
