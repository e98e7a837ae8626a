import { stage } from '@/engine/stage';
import { Tween } from '@/engine/Tween';
import type { UIObject } from '@/engine/ui';
import { atEachSize } from '@/engine/ui/atEachSize';
import { type Figure, loopAction, playOnce, releaseFigure, takeFigure } from '../../shared/figures';

/** The skeleton that comes before a boss which has no wheel. */
const BURST = '10003';
const GROUND = 300;
/** How far below the middle of its picture the ground lies. That covers the stage, and grows with it on tablets. */
const BELOW_MIDDLE = 150;
const SCALE = 1.7;
const FADE_IN = 600;
/** What the boss looks like before somebody calls it. */
const SHADOW = { tint: 0x1a1030, alpha: 0.6 };

/** The summoned boss on its place in the main window. */
export class BossStage {
  private boss: Figure | null = null;
  private effect: Figure | null = null;
  private shadow: Figure | null = null;

  constructor(private readonly area: UIObject) {
    atEachSize(area, () => {
      for (const figure of [this.boss, this.effect, this.shadow]) if (figure) figure.y = this.ground;
    });
  }

  private get ground(): number {
    return GROUND + BELOW_MIDDLE * (stage.stageHeight / 720 - 1);
  }

  set visible(isVisible: boolean) {
    if (this.boss) this.boss.visible = isVisible;
  }

  /** A boss that has just come shows its strength first. */
  show(style: string, isNew: boolean): void {
    this.endBurst();
    const boss = this.boss ?? this.take();
    if (!boss) return;
    boss.visible = true;
    const built = () => {
      if (isNew) playOnce(boss, 'skill', () => loopAction(boss, 'idle'));
      else loopAction(boss, 'idle');
    };
    boss.setDStyle(style, built, this);
  }

  /** The day's boss as a shadow, while none is there; nothing without a style. */
  foretell(style: string): void {
    if (!style) {
      this.endShadow();
      return;
    }
    const shadow = (this.shadow ??= takeFigure(this.area));
    if (!shadow) return;
    shadow.position.set(0, this.ground);
    shadow.scale.set(SCALE);
    Object.assign(shadow, SHADOW);
    shadow.setDStyle(style, () => loopAction(shadow, 'idle'), this);
  }

  burst(done: () => void): void {
    this.endBurst();
    this.visible = false;
    const effect = (this.effect = takeFigure(this.area));
    if (!effect) {
      done();
      return;
    }
    effect.position.set(0, this.ground);
    effect.setDStyle(BURST, () => playOnce(effect, 'idle', done), this);
  }

  release(): void {
    this.endBurst();
    this.endShadow();
    if (this.boss) Tween.removeTweens(this.boss);
    if (this.boss) this.boss.alpha = 1;
    releaseFigure(this.boss);
    this.boss = null;
  }

  private take(): Figure | null {
    const boss = takeFigure(this.area);
    if (!boss) return null;
    boss.position.set(0, this.ground);
    boss.scale.set(SCALE);
    boss.alpha = 0;
    Tween.get(boss).to({ alpha: 1 }, FADE_IN, 'circIn');
    return (this.boss = boss);
  }

  private endShadow(): void {
    if (this.shadow) Object.assign(this.shadow, { tint: 0xffffff, alpha: 1 });
    releaseFigure(this.shadow);
    this.shadow = null;
  }

  private endBurst(): void {
    releaseFigure(this.effect);
    this.effect = null;
  }
}
