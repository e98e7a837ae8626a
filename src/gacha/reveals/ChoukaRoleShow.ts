/*
 * Turns a character card into the terms CharacterReveal needs: whether it is new, which backdrop
 * it gets and what to call on closing. The goods are worked out in `setData` but listed when the
 * stars appear. Draws and claims share this window, and `kind` tells them apart.
 */
import { toNumber } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import type { Callback } from '@/engine/events';
import { view } from '@/engine/ui';
import { CharacterReveal } from '@/ui/reveal/CharacterReveal';
import { Backdrop } from '@/ui/reveal/RevealWindow';
import { TOP_GRADE } from '../cards/cardRules';
import type { Gain } from '../draws/drawRules';
import { isFeaturedCard } from '../lookups';
import { bonusList, characterBonus, GUARD_MS, RevealKind, type RoleInfo } from './bonusRows';

const VIEW = view('chouka', 'first');

/** The reveal of a drawn or claimed character, with the goods that came with it. */
export class ChoukaRoleShow extends CharacterReveal {
  protected readonly guardMs = GUARD_MS;
  private readonly goods = bonusList(this._viewComp.m_goods, 'getIconUrl_110', (icon) => this.addUrl(icon));
  private bonus: Gain[] = [];

  constructor() {
    super(VIEW);
    this._viewComp.leadsOn = true;
  }

  setData(
    info: RoleInfo,
    callback: Callback | null = null,
    receiver: object | null = null,
    args: readonly unknown[] | null = null,
    kind: number = RevealKind.DRAW,
  ): void {
    const isTop = toNumber(info.lv) === TOP_GRADE;
    // Set before `present`, because `showStars` reads it during the reveal.
    this.bonus = characterBonus(info, kind);
    // A `zhuanhuan` of 0 means that nothing was converted, so the character counts as new. Below
    // the top grade the backdrop is left undefined, for CharacterReveal to settle.
    this.present(LocalConfig.mRole.getRoleInfoById(info.goodsid), {
      isNew: toNumber(info.zhuanhuan) === 0,
      backdrop: isTop ? (isFeaturedCard(info.goodsid) ? Backdrop.FEATURED : Backdrop.GOLD) : undefined,
      onClose: () => callback?.apply(receiver, [...(args ?? [])]),
    });
  }

  protected override showStars(): void {
    this.goods.show(this.bonus);
    super.showStars();
  }
}
