import { App } from '@/core/App';
import { view } from '@/engine/ui';
import { BANNER_PACKAGE, SkillBanner } from './SkillBanner';

const VIEW = view(BANNER_PACKAGE, 'skillFont');
export const NAME_BANNER = 1;
const SHOWN_TIME = 5000;

/** The name of a skill over its caster. */
export class SkillFont extends SkillBanner {
  private banner: ReturnType<typeof VIEW.createInstance> | null = null;
  private timer = -1;

  /** A banner that is showing takes the new text and its full time again. */
  setTextStart(kind: number, text: string): void {
    if (!SkillFont.skill_init || kind !== NAME_BANNER) return;
    this.banner ??= this.addChild(VIEW.createInstance());
    this.banner.m_txt_font.text = text;
    this.stopTimer();
    this.timer = App.timer.doOnce(SHOWN_TIME, this.onTimeOver, this);
  }

  recycle(): void {
    this.stopTimer();
    this.banner?.dispose();
    this.banner = null;
    this.label = '';
  }

  private stopTimer(): void {
    App.timer.clearTimer(this.timer);
    this.timer = -1;
  }

  private onTimeOver(): void {
    this.timer = -1;
    this.finish();
  }
}
