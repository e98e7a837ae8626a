import { LocalConfig } from '@/config/archive/LocalConfig';
import { textOf, timedWords, withName } from './lineText';
import type { SceneLine } from './SceneLine';

const FIRST_LINE = 1001;
const SECOND_LINE = 1002;
const OVER = -1;
const SLOT = 'a3';
/** The table gives ten times the milliseconds of a character. */
const SPEED_UNIT = 10;

/** The two lines that comfort a player who has fallen for the first time. */
export class FirstDeathDialogue {
  private id = FIRST_LINE;

  constructor(
    private readonly line: SceneLine,
    private readonly onEnd: () => void,
  ) {}

  start(): void {
    this.playPlot2();
  }

  next(): void {
    if (this.id === OVER) return;
    this.id = this.id === FIRST_LINE ? SECOND_LINE : OVER;
    this.playPlot2();
  }

  private playPlot2(): void {
    const { line, id } = this;
    const row = LocalConfig.duihuatxt[id];
    line.stop();
    if (!row) {
      this.id = OVER;
      if (!line.play('t6', this.onEnd)) this.onEnd();
      return;
    }
    if (id === FIRST_LINE) line.play('t5');
    const text = timedWords(textOf(row.text));
    if (text) line.say(`dh_${id}`, textOf(row.name), withName(text.words), text.ms / SPEED_UNIT);
    else line.silence();
    if (textOf(row.picture)) line.portraits.put(SLOT, row.picture);
  }
}
