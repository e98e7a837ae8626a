/*
 * Runs the endless preview of one skill on two holders, one for the figures and one for effects
 * and numbers. show leads to setAction, which starts the cast and calls playEff; that builds the
 * entry list and plays the first entry. From there the play type decides: sequential entries start
 * each other through playEffOver, while overlapping ones are started by a repeating timer and
 * playEffOver2 begins the next run. Every run starts with clear, which cancels the timers and
 * effects of the run before.
 */
import type { Container } from 'pixi.js';
import type { BattleSkillRow } from '@/battle/skills/skillRows';
import { use } from '@/core/registry';
import { ColorConst } from '@/core/text/ColorConst';
import { Scope } from '@/ui/windows/Scope';
import { type EffectEntry, effectSequence } from './effectSequence';
import { PreviewFigures, STAGE } from './PreviewFigures';

/** Milliseconds. */
const TIMES = { firstRun: 1000, cycle: 2000, step: 500, grey: 150, number: 1000 };
const AVATAR_SHEETS = 1;
const SEQUENTIAL = [0, 2];
const OVERLAPPING = 1;
const GREYING_SKILL = 4;
const NUMBER = { right: 100, up: 260, direction: 2 };
/** Glyph sets. */
const STYLES = { hurt: 'shit', recover: 'srecover', energy: 'srecover_energy', shield: 'sdun' };

/** The flying numbers by `method`: over whom, in which style, and in which a second one follows. */
const NUMBERS: Readonly<Record<number, readonly [x: number, style: string, second?: string]>> = {
  1: [STAGE.dummyX, STYLES.hurt],
  2: [STAGE.casterX, STYLES.hurt],
  3: [STAGE.casterX, STYLES.recover],
  5: [STAGE.casterX, STYLES.energy],
  6: [STAGE.casterX, STYLES.shield],
  7: [STAGE.casterX, STYLES.recover, STYLES.hurt],
};

/** Shows an adventure skill again and again: the cast, its effects and sounds, the flinch and a number. */
export class SkillPreview {
  private readonly timers = new Scope(this);
  private readonly figures: PreviewFigures;
  /** The entries of the present run; each run has its own list. */
  private entries: readonly EffectEntry[] = [];
  private position = 0;
  private isFirstRun = true;
  private row!: BattleSkillRow;

  constructor(
    figureHolder: Container,
    private readonly effectHolder: Container,
  ) {
    this.figures = new PreviewFigures(figureHolder);
  }

  /** The first preview after a stop waits a second. */
  show(row: BattleSkillRow): void {
    this.clear();
    this.row = row;
    if (this.isFirstRun) this.timers.after(TIMES.firstRun, this.setAction);
    else this.setAction();
  }

  stop(): void {
    this.clear();
    this.isFirstRun = true;
    use('GameSoundManager').I.closeWalkSound();
  }

  destroy(): void {
    this.stop();
    this.figures.release();
  }

  private clear(): void {
    // The list is swapped out before the effects are removed, so an end reported by the removal
    // meets a stale list in `ended` and cannot start another entry.
    const { entries } = this;
    this.entries = [];
    this.timers.cleanAllLister();
    for (const { key } of entries) use('EffectManager').removeLoopEffect(key);
    this.effectHolder.removeChildren();
  }

  private setAction(): void {
    this.isFirstRun = false;
    if (!this.row.shifang) return;
    this.figures.cast(this.row.shifang);
    this.playEff();
  }

  private playEff(): void {
    const { id, texiao, music, playtype, method } = this.row;
    this.clear();
    this.position = 0;
    this.entries = effectSequence(texiao, music);
    if (!this.entries.length) return;
    const overlaps = Number(playtype) === OVERLAPPING;
    if (overlaps) this.timers.every(TIMES.step, this.updateeffArr);
    // Play types other than 0, 1 and 2 play no effect, yet the flinch and the number still follow.
    if (overlaps || SEQUENTIAL.includes(Number(playtype))) this.playEntry();
    this.figures.flinch();
    if (Number(id) === GREYING_SKILL) this.timers.after(TIMES.grey, () => this.figures.greyDummy(true));
    // Method 7 shows a recovery number and, 500 ms later, a hurt number over the caster; a method
    // that is not in the table, such as 4, shows none.
    const [x = 0, style, second] = NUMBERS[method] ?? [];
    if (style) this.fly(x, style);
    if (second) this.timers.after(TIMES.step, () => this.fly(x, second));
  }

  private playEntry(): void {
    const { entries, effectHolder } = this;
    const { id, x, y, key, scale, sound } = entries[this.position]!;
    const ended = () => {
      // Removing an effect may report its end too.
      if (entries !== this.entries) return;
      if (Number(this.row.playtype) === OVERLAPPING) this.playEffOver2();
      else this.playEffOver();
    };
    use('EffectManager').playOnceUIEffect2(effectHolder, id, x, y, TIMES.cycle, true, AVATAR_SHEETS, key, scale, ended);
    const sounds = use('GameSoundManager');
    if (sound) sounds.I.playSND(sound, sounds.SOUND_TYPE_WALK);
  }

  private playEffOver(): void {
    if (++this.position < this.entries.length) {
      this.timers.after(TIMES.step, this.playEntry);
      return;
    }
    this.figures.cast(this.row.shifang);
    this.figures.greyDummy(false);
    // playEff rather than setAction, because the cast of the next run has already been started
    // above.
    this.timers.after(TIMES.step, this.playEff);
  }

  private updateeffArr(): void {
    // With two entries the second starts at 500 ms; at 1000 ms the position becomes 2 and the
    // timer cancels itself.
    if (++this.position < this.entries.length) this.playEntry();
    else this.timers.cancel(this.updateeffArr);
  }

  private playEffOver2(): void {
    // An end counts only once the timer has moved the position past the last entry; the first such
    // end begins the next run.
    if (this.position >= this.entries.length) this.setAction();
  }

  private fly(overX: number, style: string): void {
    // Over the dummy this gives x 950 and y 360, over the caster x 620 at the same height.
    const [x, y] = [overX + NUMBER.right, STAGE.ground - NUMBER.up];
    use('BattleManager')
      .getInstance()
      .showOneUIFly(this.effectHolder, '1', x, y, ColorConst.RED, NUMBER.direction, TIMES.number, style);
  }
}
