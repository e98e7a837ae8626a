/*
 * Draws the worn equipment in eighteen slots and handles taps on them. The bag is the one source
 * of what is worn: a slot keeps its code, cell and pictures, and looks the piece up again whenever
 * it is needed. Message 1711 redraws the slot it names and refreshes the red points, while message
 * 1401 updates which slots are open. A tap on a worn piece offers removal or replacement, and a
 * tap on an empty slot goes straight to replacement.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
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
import { isSlotOpen, TipMode, tipBase_blurMsg } from '@/ui/widgets';
import { HeldPictures, ScreenPart, type ShownBy } from '@/ui/windows';
import { BAG_PAGE, improvableSlots, WORN_PAGE } from './possessions';

const SLOT = view('zhuangbeichuandai', 'equipSlot');
const SLOTS = 18;
const FIRST_CODE = BasicRule.item_p1001_weapon;
/** Wearing this item is reported as an unlock. */
const UNLOCK = { item: 320001, report: 9 };
const PUT_ON_EFFECT = { id: 7036, x: -72, y: -89, time: 1000, scale: 25_000 };
const DEMON_GLOW = { time: 3000, scale: 14_000 };

/** What a padlock says, by slot code. */
const lockTips = (): Readonly<Record<number, string>> => ({
  1011: gettext('魔王装备格子未解锁'),
  1012: gettext('魔王装备格子未解锁'),
  1013: gettext('魔王装备格子未解锁1'),
  1014: gettext('魔王装备格子未解锁2'),
  1017: gettext('护石装备格子未解锁1'),
  1018: gettext('护石装备格子未解锁2'),
});

interface Slot {
  code: number;
  isDemon: boolean;
  cell: ShownBy<typeof SLOT>;
  icon: HeldPictures;
}

/**
 * Reads the bag on each call and gives undefined for an empty slot or when the worn page is not
 * there yet.
 */
const wornIn = ({ code }: Slot) => GameService.bag.getContainer(WORN_PAGE)?.[wornKey(code)];
/**
 * The key differs for each slot, so ending one glow leaves the glows of the other slots running.
 */
const glowKey = ({ code }: Slot): string => `ItemGrid_${code - FIRST_CODE}`;

/** The eighteen equipment slots of the role page. */
export class EquipSlots extends ScreenPart {
  private readonly slots: readonly Slot[];

  constructor(
    private readonly page: UIComponent,
    private readonly panel: UIComponent,
    pictureOf: (file: string) => string,
  ) {
    super();
    // One index ties everything together: index 0 uses the child equip_0, the picture 1.png and
    // the code FIRST_CODE, index 1 the next of each. Later code gets back to the index by
    // subtracting FIRST_CODE.
    this.slots = Array.from({ length: SLOTS }, (_, index) => {
      const cell = panel.getChild<ShownBy<typeof SLOT>>(`equip_${index}`)!;
      const { m_n5: sign, m_icon_bg: background } = cell;
      sign.url = pictureOf(`${index + 1}.png`);
      background.url = pictureOf('but1.png');
      return { code: FIRST_CODE + index, isDemon: BasicRule.ord_MoWangEquie(index), cell, icon: new HeldPictures() };
    });
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addServicCommand(Cmd[1711], this.updateItem, GameService.bag);
    this.eL.addServicCommand(Cmd[1401], this.showOpenSlots, GameService.myDetail);
    for (const slot of this.slots) {
      this.eL.addClick(slot.cell, () => this.tapSlot(slot));
      // Not every slot needs to have a padlock, so a missing child is skipped.
      const lock = this.panel.getChild(`lock_${slot.code - FIRST_CODE}`);
      if (lock) this.eL.addClick(lock, () => this.refuse(slot));
      // Held pictures and the running glow are given up when the part stops; updateGrid takes them
      // again at the next start.
      this.eL.atStop(() => this.release(slot));
      this.updateGrid(slot);
    }
    this.showOpenSlots();
    this.equipRedPoint();
  }

  private showOpenSlots(): void {
    for (const { cell, code } of this.slots) cell.visible = isSlotOpen(code);
  }

  private updateItem(page: number, _state: number, key: number | undefined, item: { entry: number } | undefined): void {
    // A piece that was taken off reaches the bag in a later message.
    if (page === WORN_PAGE || page === BAG_PAGE) this.equipRedPoint();
    // A change in the bag page can alter which slots are improvable, but it does not change what a
    // slot shows.
    if (page !== WORN_PAGE) return;
    if (Number(item?.entry) === UNLOCK.item) GameService.copy.req1000(UNLOCK.report);
    const code = slotOfKey(Number(key));
    // A key that leads to no slot gives an index outside the array, hence undefined. The tip then
    // names the position counted from 1.
    const slot = this.slots[code - FIRST_CODE];
    if (!slot) {
      projUtils.showTip(`${gettext('格子找不到指定位置')}${code - FIRST_CODE + 1}`);
      return;
    }
    this.updateGrid(slot);
    const { id, x, y, time, scale } = PUT_ON_EFFECT;
    // Taking a piece off also arrives here, with the slot now empty, and must not play the effect
    // for putting one on.
    if (wornIn(slot)) use('EffectManager').playOneUIEffect(slot.cell, id, x, y, time, scale);
  }

  private updateGrid(slot: Slot): void {
    const { m_n6: grid } = slot.cell;
    const piece = wornIn(slot);
    const row = piece && LocalConfig.getItemLInfo(piece.entry);
    // Released before the early return below, so an emptied slot also drops its old icon and glow,
    // and a changed piece does not keep those of the one before.
    this.release(slot);
    // A piece without a configuration row is hidden just like an empty slot.
    grid.visible = Boolean(row);
    if (!piece || !row) return;
    slot.icon.hold(row.getIconUrl_110());
    const gems = ItemCells.getBaoshiArr(piece);
    ItemCells.SetCommonItemGrid(grid, row, '', piece.quality, !slot.isDemon, piece.l, piece.att2, gems, piece.att1);
    if (!slot.isDemon) return;
    // The glow sits at half the width and slightly above half the height: a grid of 100 by 100
    // gives 50 and 45.
    const [x, y] = [Math.floor(0.5 * grid.width), Math.floor(0.45 * grid.height)];
    const { time, scale } = DEMON_GLOW;
    use('EffectManager').playLoopEffect0_1(grid, BasicRule.MOWANG_EFF, x, y, 0.5, 0.5, glowKey(slot), time, scale);
  }

  private release(slot: Slot): void {
    slot.icon.letGo();
    use('EffectManager').removeLoopEffect(glowKey(slot));
  }

  private equipRedPoint(): void {
    const improvable = improvableSlots();
    // Demon slots show no red point, even if their code is in the set.
    for (const { cell, code, isDemon } of this.slots) cell.m_icon_red.visible = !isDemon && improvable.has(code);
  }

  private tapSlot(slot: Slot): void {
    const piece = wornIn(slot);
    const index = wornKey(slot.code);
    const takeOff = () => GameService.bag.downEquip(index, 1);
    // The piece is looked up again when the player chooses, because it may have changed while the
    // tip was open. An empty slot passes on its worn key alone, so the replacement still knows its
    // target.
    const replace = () => this.replace(wornIn(slot) ?? { index });
    if (!piece) {
      replace();
      return;
    }
    const captions = [GConst.ITEM_REMOVE, GConst.ITEM_REPLACE] as const;
    moduleLoader().showCompareItemTips(
      TipMode.ACTION,
      piece,
      WORN_PAGE,
      ...captions,
      takeOff,
      replace,
      [piece, piece],
      this,
    );
  }

  private refuse({ code, isDemon }: Slot): void {
    if (isDemon) console.log('= > [NewRoleWindow] 魔王武器未解锁');
    projUtils.showTip(lockTips()[code] ?? '');
  }

  private replace(target: { index?: number }): void {
    // The choice in the tip can come after the page was disposed, and then there is no page left
    // to hide.
    if (this.page.disposed) return;
    moduleLoader().showReplaceEquip(target, WORN_PAGE);
    tipBase_blurMsg.I.HideMain(this.page);
  }
}
