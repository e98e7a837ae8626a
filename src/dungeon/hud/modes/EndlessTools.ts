/*
 * Draws the fruits of the endless mode as a row of slots and handles taps on them. Changes of the
 * goods rebuild the row from GameService.endless. A tap during a fight asks the server to use the
 * fruit, and outside a fight it explains the fruit or, on an empty slot, opens the bag. A use
 * counts only once the server confirms it: the request is remembered by entry, and the confirming
 * update turns it into a count that grays the icon.
 */
import { EffectManager } from '@/battle/fx/EffectManager';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { GConst } from '@/core/const/GConst';
import { GEvent } from '@/core/events/GEvent';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { projUtils } from '@/core/util/projUtils';
import { clock } from '@/engine/clock';
import { view } from '@/engine/ui';
import { BoundList } from '@/ui/widgets/BoundList';
import { explain } from '@/ui/widgets/explain';
import type { ShownBy } from '@/ui/windows/createView';
import { ScreenPart } from '@/ui/windows/ScreenPart';
import type { BattleMainUI } from '../BattleMainUI';
import { Pause } from '../BattlePause';

const SLOT = view('dixiacheng_fuben', 'toolSlot');
type Slot = ShownBy<typeof SLOT>;
type Tool = ReturnType<typeof GameService.endless.getToolGoodsByIndex>;

const USES_A_FIGHT = 1;
const USE_GAP = 1000;
const USE_FLASH = [7301, -30, -30, 1000] as const;
const CHANGES = [GEvent.ENDLESS_GOODSINFO, GEvent.ENDLESS_GOODSUP, GEvent.ENDLESS_GOODSDOWN, GEvent.ENDLESS_GOODSDEL];

/** The fruits at hand in the endless mode; each can be eaten once in a fight. */
export class EndlessTools extends ScreenPart {
  private readonly slots: BoundList<Tool, Slot>;
  /** Uses in this fight, by slot number from 1. */
  private _endlessCount: Record<number, number> = {};
  /** When a fruit was last tapped in a fight. */
  private _endlessCountTime = -USE_GAP;
  /** The slots of the fruits whose use the server has yet to confirm, by entry. */
  private requested = new Map<number, number>();

  constructor(private readonly hud: BattleMainUI) {
    super();
    this.slots = new BoundList(hud.view.m_n93, SLOT, this, { draw: this.endlessToolRender, tap: this.tap });
  }

  override initEvent(): void {
    super.initEvent();
    for (const change of CHANGES) this.eL.addNotifyEvent(change, this.endlessGoodsAll);
    this.eL.addNotifyEvent(GEvent.ENDLESS_GOODSUPDATE, this.endlessNumUpdate);
    GameService.endless.reqGoodsInfo();
  }

  /**
   * Replaces the counts and drops unconfirmed uses, so a late confirmation cannot count against
   * the new record. The passed object is kept and later changed in place by endlessNumUpdate.
   */
  endlessUpdateTool(counts: Record<number, number> = {}): void {
    this._endlessCount = counts;
    this.requested.clear();
    this.slots.show();
  }

  private endlessGoodsAll(): void {
    const { endless } = GameService;
    this.slots.list.visible = true;
    this.slots.show(Array.from({ length: endless.getToolLength() }, (_, i) => endless.getToolGoodsByIndex(i)));
  }

  /**
   * Counts a use only if this class requested it. With entry 501 requested from slot 2, counts[2]
   * becomes 1 and the icon at index 1 turns gray. Without an item the entry is NaN, which matches
   * no request, so the row is merely redrawn.
   */
  private endlessNumUpdate(item?: Tool): void {
    const { requested, _endlessCount: counts } = this;
    const entry = Number(item?.entry);
    const slot = requested.get(entry);
    if (slot) counts[slot] = (counts[slot] ?? 0) + 1;
    requested.delete(entry);
    this.endlessGoodsAll();
  }

  private endlessToolRender(tool: Tool, slot: Slot, index: number): void {
    const { m_y1: icon, m_n5: count, m_n6: emptyMark } = slot;
    icon.visible = count.visible = !!tool;
    emptyMark.visible = !tool;
    // Empty slots stop here, since the rest reads fields of the tool.
    if (!tool) return;
    const row = LocalConfig.getItemLInfo(tool.entry);
    icon.url = row ? this.hud.loadMiddleIcon(row.displayid) : '';
    icon.grayed = (this._endlessCount[index + 1] ?? 0) >= USES_A_FIGHT;
    count.text = String(tool.num + tool.num_temp);
  }

  private tap(tool: Tool, slot: Slot, index: number): void {
    if (!tool) this.endlessOpenGoods(index);
    else if (GConst.isAutoFight) this.clickEndlessGoodsUse(tool, slot);
    else explain({ entry: tool.entry, num: tool.num + tool.num_temp });
  }

  private endlessOpenGoods(index: number): void {
    if (GConst.isAutoFight) {
      projUtils.showTip(gettext('战斗中不能打开背包！'));
      return;
    }
    this.hud.endlessOpenIndex = index;
    GameService.copy.req1423(Pause.endlessBag, '无尽打开背包');
  }

  private clickEndlessGoodsUse(tool: NonNullable<Tool>, slot: Slot): void {
    // The start value of -1000 lets a first tap through even at clock 0, because 0 - (-1000) is
    // not below the gap.
    if (clock.now - this._endlessCountTime < USE_GAP) return;
    // Stamped before the limit check, so refused taps are spaced out too and the tip cannot pile
    // up.
    this._endlessCountTime = clock.now;
    EffectManager.playOnceUIEffect(slot, ...USE_FLASH);
    if (slot.m_y1.grayed) {
      projUtils.showTip(gettext('该果实使用次数已达上限'));
      return;
    }
    // The position must count from 1, as endlessToolRender looks uses up by index + 1.
    this.requested.set(Number(tool.entry), tool.pos);
    GameService.endless.reqGoodsUse(tool.entry);
  }
}
