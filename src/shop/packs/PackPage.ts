import type { S_GiftBagLaunch } from '@/config/tables/S_GiftBagLaunch';
import { type AnswerOf, Cmd } from '@/core/net/messages';
import { GameService } from '@/core/services/GameService';
import type { UIComponent, UILoader, UIObject } from '@/engine/ui';
import { UrlManager } from '@/res/urls/UrlManager';
import { HeldPictures } from '@/ui/windows/HeldPictures';
import { LazyPage } from '@/ui/windows/LazyPage';
import { GiftbagDetailTc } from './GiftbagDetailTc';
import { PACK_SKINS } from './packRules';

type PackCard = Record<'m_cartoon' | 'm_picture' | 'm_label', UILoader> & {
  m_stamp: UIObject & { m_band: UILoader };
} & Record<'m_name' | 'm_veil', UIObject>;

/** What the two pack tabs share: the pack list, the face of a card and the detail pop-up. */
export abstract class PackPage<V extends UIComponent> extends LazyPage<V, null> {
  private readonly shownPictures = new HeldPictures();
  private readonly effects = new Set<string>();
  private detail: GiftbagDetailTc | null = null;

  override initEvent(): void {
    super.initEvent();
    this.eL.addServicCommand(Cmd.req12410, this.redraw, GameService.xshd);
    GameService.xshd.req12410();
  }

  override stopEvent(): void {
    super.stopEvent();
    this.shownPictures.letGo();
  }

  override destroy(): void {
    this.detail?.destroy();
    this.detail = null;
    super.destroy();
  }

  protected abstract get12410(reply: AnswerOf<12410>): void;

  /** The address of a pack picture, held until the tab is left. */
  protected picture(name: string): string {
    return name && this.shownPictures.hold(UrlManager.getMView_Skin(PACK_SKINS, `${name}.png`));
  }

  protected drawFace(pack: S_GiftBagLaunch, card: PackCard): void {
    card.m_name.text = pack.name;
    card.m_cartoon.url = this.picture(pack.cartoon);
    card.m_picture.url = this.picture(pack.icon);
    card.m_label.url = this.picture(pack.label);
    card.m_stamp.m_band.url = this.picture('mb_sw');
    card.m_stamp.visible = card.m_veil.visible = pack.buyNum === 0;
  }

  /** Loops an effect on a card until the next redraw. */
  protected adorn(holder: UIComponent, id: number, x: number, y: number, key: string, ms = 1000, scale = 10_000): void {
    this.effects.add(key);
    this.eL.loopEffect(holder, id, x, y, key, ms, scale);
  }

  protected showDetail(pack: S_GiftBagLaunch): void {
    // The cards of the last visit may hold records that have gone back to their pool.
    if (!pack.id) return;
    this.detail ??= new GiftbagDetailTc();
    this.detail.setData(pack);
    this.detail.open();
    GameService.xshd.req12412(pack.id);
  }

  private redraw(reply: AnswerOf<12410>): void {
    for (const key of this.effects) this.eL.removeEffect(key);
    this.effects.clear();
    this.get12410(reply);
  }
}
