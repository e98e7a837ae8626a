import { EffectManager } from '@/battle/fx/EffectManager';
import { clock } from '@/engine/clock';
import { Tween } from '@/engine/Tween';
import type { StageView } from '../../plot/views';

/** The kind that takes the plot on by itself after a while. */
export const TIMED_HAND = 'btn_next';
const PATIENCE = 5000;
const FADE = 500;
const [X, Y] = [330, 326];
const CYCLE = 1500;
const CENTRE = 0.5;
/** Their places on the button and on the effect holder; scales are in ten-thousandths. */
const EFFECTS = [
  { id: 7127, key: 'ZhanYiPlot_eff_1', scale: 40_000, onButton: [300, 80], onHolder: [0, 80] },
  { id: 7128, key: 'ZhanYiPlot_eff_2', scale: 20_000, onButton: [130, 150], onHolder: [0, 288] },
] as const;

/** The hand that a campaign plot holds out to the player. */
export class HandButton {
  private timer: number | undefined;

  constructor(private readonly view: StageView) {}

  get isShown(): boolean {
    return this.view.m_btn_next.visible;
  }

  show(kind: string, onTimeout: () => void): void {
    const { m_btn_next: button, m_com_role: portrait, m_com_eff: holder } = this.view;
    const isTimed = kind === TIMED_HAND;
    const lit = isTimed ? button : holder;
    this.hide();
    button.visible = true;
    button.setXY(portrait.x + X, portrait.y + Y);
    lit.alpha = 0;
    Tween.get(lit).to({ alpha: 1 }, FADE);
    for (const { id, key, scale, onButton, onHolder } of EFFECTS) {
      const [x, y] = isTimed ? onButton : onHolder;
      EffectManager.playLoopEffect0_1(lit, id, x, y, CENTRE, CENTRE, key, CYCLE, scale);
    }
    if (isTimed) this.timer = clock.once(PATIENCE, onTimeout);
  }

  hide(): void {
    if (!this.isShown) return;
    const { m_btn_next: button, m_com_eff: holder } = this.view;
    clock.clear(this.timer);
    for (const lit of [button, holder]) Tween.removeTweens(lit);
    button.visible = false;
    button.alpha = 1;
    for (const { key } of EFFECTS) EffectManager.removeLoopEffect(key);
  }
}
