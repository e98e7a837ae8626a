/*
 * Draws the worn equipment of a character page and turns clicks on it into item tips or the
 * replacement picker. The constructor builds a slot for each holder found in the group; initEvent
 * then subscribes to message 1711, attaches the clicks and draws the first state. Later a 1711 for
 * the worn page redraws the slot it names, while the red points are refreshed on every 1711. The
 * slot code ties it together: through wornKey it finds both the piece in the worn container and
 * its flag in copyEquipCanUp.
 */
import { BasicRule } from '@/config/rules/BasicRule';
import { slotOfKey, wornKey } from '@/config/rules/equipment';
import { GConst } from '@/core/const/GConst';
import { Cmd } from '@/core/net/messages';
import { moduleLoader } from '@/core/openModule';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { projUtils } from '@/core/util/projUtils';
import { ItemCells } from '@/core/widgets/ItemCells';
import { type UIComponent, view } from '@/engine/ui';
import { ItemGrid2, isSlotOpen, playUISound, TipMode, tipBase_blurMsg } from '@/ui/widgets';
import { explain } from '@/ui/widgets/explain';
import { HeldPictures, ScreenPart, type ShownBy } from '@/ui/windows';
import type { BagItem } from '../BagItem';
import { rowOf } from '../service/itemRows';
import { Page } from '../service/pages';

const SLOT = view('tempbag', 'slot');
const FIRST_SLOT = BasicRule.item_p1001_weapon;
/** By position. */
const SLOT_PICTURES = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 11, 11, 11, 15, 15, 17, 18];
const GRID = { scale: 0.75, inset: 7 };
const PUT_ON_EFFECT = { id: 7036, x: -72, y: -89, time: 1000, scale: 25_000 };
const DEMON_GLOW = { time: 3000, scale: 14_000 };

/**
 * The code is FIRST_SLOT plus the position, so it stays right when a missing holder makes the
 * array index differ from the position.
 */
interface Slot {
  code: number;
  isNormal: boolean;
  holder: ShownBy<typeof SLOT>;
  grid: ItemGrid2;
}

/**
 * Looked up afresh on each call; undefined for an empty slot and also while the worn page has not
 * arrived.
 */
const wornIn = ({ code }: Slot): BagItem | undefined => GameService.bag.getContainer(Page.WORN)?.[wornKey(code)];
/**
 * Starting and removing a glow must use the same key; FIRST_SLOT + 12 gives "ItemGrid_12".
 */
const glowKey = ({ code }: Slot): string => `ItemGrid_${code - FIRST_SLOT}`;

/** The worn equipment on the character page of a run. Demon-king pieces can only be looked at. */
export class WornSlots extends ScreenPart {
  private readonly slots: Slot[] = [];
  private readonly icons = new HeldPictures();

  constructor(
    private readonly page: UIComponent,
    group: UIComponent,
    pictureOf: (file: string) => string,
  ) {
    super();
    for (const [position, picture] of SLOT_PICTURES.entries()) {
      const holder = group.getChild<ShownBy<typeof SLOT>>(`equip_${position}`);
      if (!holder) {
        console.log('= > [RoleBagSub] 缺少装备在位置 ', position);
        continue;
      }
      const grid = holder.addChild(new ItemGrid2(null, null));
      grid.scale.set(GRID.scale);
      grid.setPosition(GRID.inset, GRID.inset);
      holder.m_zb.url = pictureOf(`zb_${picture}.png`);
      this.slots.push({ code: FIRST_SLOT + position, isNormal: BasicRule.ord_NormalEquie(position), holder, grid });
    }
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addServicCommand(Cmd[1711], this.updateItem, GameService.bag);
    for (const slot of this.slots) {
      slot.holder.visible = isSlotOpen(slot.code);
      this.eL.addClick(slot.holder, () => (slot.isNormal ? this.clickEquipPart(slot) : this.clickDemonPart(slot)));
      // Registered before the first draw, so a glow started by any draw is removed when the part
      // stops.
      this.eL.atStop(() => use('EffectManager').removeLoopEffect(glowKey(slot)));
      this.draw(slot);
    }
    this.initRedPoint();
  }

  destroy(): void {
    this.icons.letGo();
  }

  private updateItem(page: number, _state: number, key: number | undefined): void {
    // Stays false for other pages, which then refresh nothing but the red points.
    const slot = page === Page.WORN && this.slots.find(({ code }) => code === slotOfKey(Number(key)));
    if (slot) {
      this.draw(slot);
      const { id, x, y, time, scale } = PUT_ON_EFFECT;
      // The draw above has just set the visibility, so a piece that was taken off plays no effect.
      if (slot.grid.visible) use('EffectManager').playOneUIEffect(slot.grid, id, x, y, time, scale);
    }
    this.initRedPoint();
  }

  private draw(slot: Slot): void {
    const { grid, isNormal } = slot;
    const piece = wornIn(slot);
    grid.setData(piece ?? null, 0, false, isNormal);
    grid.visible = piece !== undefined;
    if (piece) this.icons.hold(rowOf(piece).getIconUrl_110());
    if (isNormal) return;
    const effects = use('EffectManager');
    // Removed before the check for a piece: an emptied slot loses its glow, and a redraw does not
    // start a second one under the same key.
    effects.removeLoopEffect(glowKey(slot));
    if (!piece) return;
    const { time, scale } = DEMON_GLOW;
    effects.playLoopEffect_anchor(
      grid.getNode_markEFF(),
      BasicRule.MOWANG_EFF,
      0,
      0,
      glowKey(slot),
      0.5,
      0.5,
      time,
      scale,
    );
  }

  private initRedPoint(): void {
    for (const { holder, code, isNormal } of this.slots) {
      // A slot without a flag gives NaN, which is not above 0, so it shows no point.
      ItemCells.addredPoint(holder, isNormal && Number(GameService.bag.copyEquipCanUp[wornKey(code)]) > 0);
    }
  }

  private clickEquipPart(slot: Slot): void {
    const piece = wornIn(slot);
    const key = wornKey(slot.code);
    // Reads the slot again when called, because the piece may change while the tip is open; an
    // empty slot is named by its key alone.
    const replace = () => this.replace(wornIn(slot) ?? { index: key });
    if (!piece) {
      replace();
      return;
    }
    playUISound('CLICK_GOODS_EFFECT');
    const takeOff = () => GameService.bag.downEquip(key, 1);
    const [mode, first, second] = GConst.isAutoFight
      ? [TipMode.VIEW, '', '']
      : [TipMode.ACTION, GConst.ITEM_REMOVE, GConst.ITEM_REPLACE];
    moduleLoader().showCompareItemTips(mode, piece, Page.WORN, first, second, takeOff, replace, [piece, piece], this);
  }

  private clickDemonPart(slot: Slot): void {
    const piece = wornIn(slot);
    if (piece) {
      playUISound('CLICK_GOODS_EFFECT');
      explain(piece, { mode: TipMode.VIEW, page: Page.WORN });
    }
    // Shown for a filled slot as well, after its tip has opened.
    projUtils.showTipByEmpty(gettext('只能在主城中编辑魔王装备'));
  }

  private replace(target: BagItem | { index: number }): void {
    // The callback can outlive the page, since it runs from a button of the tip.
    if (this.page.disposed) return;
    const loader = moduleLoader();
    loader.showReplaceEquip(target, Page.ADVENTURE);
    tipBase_blurMsg.I.HideMain(this.page);
    // The picker must not stay on screen when a change of scene closes the bag.
    this.eL.atStop(() => loader.hideReplaceEquip());
  }
}
