import { Container } from 'pixi.js';
import { uiPkgUtils } from '@/core/util/uiPkgUtils';
import { LP_ResVersion } from '@/res/loaders/LP_ResVersion';

export const BANNER_PACKAGE = 'skillRes';

/** What both skill banners share: their UI package, and the callback at their end. */
export abstract class SkillBanner extends Container {
  /** The package is ready; before that, banners show nothing. */
  static skill_init = false;
  private callback: ((banner: this) => void) | null = null;

  constructor() {
    super({ eventMode: 'none' });
    SkillBanner.load();
  }

  static load(): void {
    if (SkillBanner.skill_init) return;
    LP_ResVersion.loadGroup(BANNER_PACKAGE, () => {
      uiPkgUtils.addPackage(BANNER_PACKAGE);
      SkillBanner.skill_init = true;
    });
  }

  /** Called once, when the banner's time is over. */
  setCallback(callback: ((banner: this) => void) | null): void {
    this.callback = callback;
  }

  protected finish(): void {
    const { callback } = this;
    this.callback = null;
    callback?.(this);
  }
}
