/*
 * Plays the ending of a failed capture on top of the sequence in CaptureAnimation. begin runs as
 * the window opens, and reveal follows once the silhouette has shrunk. From there timers hide the
 * monster and start the closing transition, whose end calls hideAnim.
 */
import { EffectManager } from '@/battle/fx/EffectManager';
import { type UIObject, view } from '@/engine/ui';
import type { DragonMonster } from '@/scene/objects/DragonMonster';
import type { ShownBy } from '@/ui/windows/createView';
import { CaptureAnimation } from './CaptureAnimation';

const VIEW = view('dixiacheng_fuben', 'shijian_sl_sb');
const SHATTER = 7184;
const ESCAPES_AFTER = 400;
const FADES_AFTER = 1000;

/** The monster breaks free. The window closes by itself. */
export class BuhuoFail extends CaptureAnimation<ShownBy<typeof VIEW>> {
  constructor() {
    super(VIEW);
  }

  protected get monsterHolder(): UIObject {
    return this._viewComp.m_n29;
  }

  protected get effectHolder(): UIObject {
    return this._viewComp.m_n31;
  }

  protected begin(): void {
    const { m_t2: opening, m_t4: closing } = this._viewComp;
    opening.play();
    this.eL.atStop(() => {
      opening.stop();
      closing.stop(false, false);
    });
  }

  protected reveal(figure: DragonMonster): void {
    EffectManager.playOneUIEffect(this.effectHolder, SHATTER, this.centerX - 310, this.centerY - 140);
    this.eL.after(ESCAPES_AFTER, () => {
      figure.visible = false;
    });
    // Both timers start together: the monster vanishes at 400 ms and the fade begins at 1000 ms,
    // 600 ms later.
    this.eL.after(FADES_AFTER, () => this._viewComp.m_t4.play({ onEnd: () => this.hideAnim() }));
  }
}
