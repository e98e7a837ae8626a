/*
 * Loads a picture by name into a UI component and moves it up from its start, then reports the end
 * through the inherited callback. The component is created on first use and kept for later
 * pictures until `recycle` disposes of it.
 */
import { Tween } from '@/engine/Tween';
import { view } from '@/engine/ui';
import { ResManager } from '@/res/pools/ResManager';
import { UrlManager } from '@/res/urls/UrlManager';
import { BANNER_PACKAGE, SkillBanner } from './SkillBanner';

const VIEW = view(BANNER_PACKAGE, 'skillEff');
const RISE = 150;
const RISE_TIME = 1000;

/** A picture that rises over an actor. */
export class SkillFontEff extends SkillBanner {
  private banner: ReturnType<typeof VIEW.createInstance> | null = null;
  private url = '';

  setTextStart(imageName: string): void {
    // No tween starts in this case, so this call does not lead to the callback either.
    if (!SkillFontEff.skill_init) return;
    const banner = (this.banner ??= this.addChild(VIEW.createInstance()));
    // The name comes from the server and must not lead out of the folder.
    const file = `${encodeURIComponent(imageName)}.png`;
    // The former URL goes in with the new one, so the result must be stored for the next change.
    this.url = ResManager.instance.changeIconUrl(UrlManager.getMView_Skin(BANNER_PACKAGE, file), this.url);
    banner.m_loader.url = this.url;
    banner.y = 0;
    Tween.get(banner, { override: true }).to({ y: -RISE }, RISE_TIME).call(this.finish, this);
  }

  recycle(): void {
    this.url = ResManager.instance.changeIconUrl('', this.url);
    this.banner?.dispose();
    this.banner = null;
  }
}
