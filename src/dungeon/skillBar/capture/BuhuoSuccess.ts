/*
 * Plays the ending of a successful capture on top of the sequence in CaptureAnimation. begin
 * starts the timeline and two timers while the silhouette is still shrinking; reveal then uncovers
 * the monster, names it and adds the effects. Unlike the failure window, this one stays until the
 * player taps it.
 */
import { EffectManager } from '@/battle/fx/EffectManager';
import { gettext } from '@/core/text/GetTextUtil';
import { type UIObject, view } from '@/engine/ui';
import type { DragonMonster } from '@/scene/objects/DragonMonster';
import type { ShownBy } from '@/ui/windows/createView';
import { CaptureAnimation } from './CaptureAnimation';
import { LOOP_CYCLE } from './captureScene';

const VIEW = view('dixiacheng_fuben', 'shijian_sl_gc');
const Effect = { flash: 7181, burst: 7182, sparks: 7178, streamers: 7185 } as const;
const FLASH_AFTER = 800;
const CLOSABLE_AFTER = 3500;

/** The monster is caught. */
export class BuhuoSuccess extends CaptureAnimation<ShownBy<typeof VIEW>> {
  constructor() {
    super(VIEW);
  }

  protected get monsterHolder(): UIObject {
    return this._viewComp.m_n31;
  }

  protected get effectHolder(): UIObject {
    return this._viewComp.m_n32;
  }

  protected begin(): void {
    const { eL } = this;
    const { m_n12: text, m_hint: hint, m_t1: timeline } = this._viewComp;
    text.visible = hint.visible = false;
    timeline.play();
    eL.atStop(() => timeline.stop());
    // The flash at 800 ms falls inside the 1300 ms shrink, so it covers the silhouette before
    // reveal colours it.
    eL.after(FLASH_AFTER, () =>
      EffectManager.playOneUIEffect(this._viewComp.m_front, Effect.flash, this.centerX - 300, this.centerY - 140),
    );
    // Taps are accepted only from 3500 ms on, together with the hint, so an early tap cannot cut
    // the reveal short. This timer does not depend on reveal, so a window without a figure can be
    // closed too.
    eL.after(CLOSABLE_AFTER, () => {
      hint.visible = true;
      eL.addClick(this, this.hideAnim);
    });
  }

  protected reveal(figure: DragonMonster): void {
    const { centerX: x, centerY: y, effectHolder } = this;
    const text = this._viewComp.m_n12;
    // White is the neutral tint: it undoes the dark silhouette and restores the monster's own
    // colours.
    figure.tint = 0xffffff;
    text.text = gettext('成功获得{0}的契约书，记得回到主城里激活哦！', [this.monsterName]);
    text.visible = true;
    EffectManager.playOneUIEffect(effectHolder, Effect.burst, x - 170, y - 140);
    EffectManager.playOneEffectScale(effectHolder, Effect.streamers, x - 400, y - 110, LOOP_CYCLE, 2, 2);
    // The negative horizontal scale mirrors the streamers, so the pair frames the centre
    // symmetrically at 400 to either side.
    EffectManager.playOneEffectScale(effectHolder, Effect.streamers, x + 400, y - 110, LOOP_CYCLE, -2, 2);
    EffectManager.playOneUIEffect(this._viewComp.m_front, Effect.sparks, x - 260, y - 160);
  }
}
