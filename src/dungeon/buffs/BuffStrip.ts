import type { BuffList } from '@/battle/service/battleMessages';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { App } from '@/core/App';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { projUtils } from '@/core/util/projUtils';
import { clock } from '@/engine/clock';
import { Ev, listen } from '@/engine/events';
import { atEachSize, type UIList, UIRoot, view } from '@/engine/ui';
import { cacheCDN } from '@/res/loaders/cacheCDN';
import { BuffTip } from '@/ui/dialogs/BuffTip';
import { BoundList } from '@/ui/widgets/BoundList';
import type { ShownBy } from '@/ui/windows/createView';
import { isBattlePaused } from '../hud/BattlePause';
import { battlePicture } from '../hud/hudView';
import { isTimed, showsStacks } from './buffRules';

const ITEM = view('dixiacheng_fuben', 'buffItem');
type Item = ShownBy<typeof ITEM>;

/** A buff message of this type never restarts a countdown. */
const KEEPS_COUNTDOWNS = 1;

interface Countdown {
  /** Server time at which the end time was last received. */
  start: number;
  end: number;
  /** Seconds; a length of 0 shows an empty bar. */
  length: number;
  passed: number;
}

/**
 * The row of buffs under the player's or a monster's bar. Countdowns belong to the buffs, not to the items, so they
 * survive a change of order. They stand still while the battle is paused.
 */
export class BuffStrip {
  /** Null until there has been a list. */
  buffs: BuffList | null = null;
  private readonly items: BoundList<number, Item>;
  private countdowns: Record<number, Countdown> = {};
  private tip: BuffTip | null = null;
  private top: (height: number) => number = () => 0;

  constructor(list: UIList) {
    this.items = new BoundList(list, ITEM, this, { draw: this.draw });
    this.items.show([]);
  }

  get ids(): readonly number[] {
    return this.items.items;
  }

  show(ids: readonly number[], buffs: BuffList, messageType = 0): void {
    const before = this.countdowns;
    const start = GameService.getServerTime();
    this.buffs = buffs;
    this.countdowns = {};
    for (const id of ids) {
      const end = Number(buffs[id]?.time);
      if (!isTimed(end)) continue;
      const restarts = before[id]?.end !== end && Number(messageType) !== KEEPS_COUNTDOWNS;
      const fresh = { length: restarts ? Math.max(0, Math.floor((end - start) / 1000)) : 0, passed: 0 };
      this.countdowns[id] = { ...((!restarts && before[id]) || fresh), start, end };
    }
    this.items.show(ids);
    if (Object.keys(this.countdowns).length) clock.onFrame(this.advance, this);
    else this.stop();
  }

  stop(): void {
    clock.offFrame(this.advance, this);
  }

  clear(): void {
    this.show([], {});
    this.buffs = null;
  }

  /** Opens the buff tip, centred across the stage; `top` gets its height. */
  explain(targetId: number, top: (height: number) => number): void {
    const { buffs } = this;
    if (!buffs) {
      projUtils.showTip(gettext('没有buff！'));
      return;
    }
    this.top = top;
    if (!this.tip) {
      this.tip = new BuffTip();
      listen(this.tip, Ev.SIZE_CHANGED, this.placeTip, this);
      atEachSize(this.tip, () => this.placeTip());
    }
    const { tip } = this;
    tip.sortingOrder = App.FUI_LAYER_ALERT;
    tip.initEvent();
    tip.setData(buffs, targetId, this.countdowns);
    this.placeTip();
    tip.show();
  }

  destroy(): void {
    this.stop();
    this.tip?.destroy();
    this.tip = null;
  }

  /** The tip grows and shrinks with the buffs that it follows. */
  private placeTip(): void {
    const { tip } = this;
    tip?.setXY((UIRoot.inst.width - tip.width) >> 1, this.top(tip.height));
  }

  private advance(dt: number): void {
    if (isBattlePaused()) return;
    for (let i = 0; i < this.ids.length; i++) {
      const countdown = this.countdowns[this.ids[i]!];
      if (!countdown || countdown.passed >= countdown.length) continue;
      countdown.passed = Math.min(countdown.length, countdown.passed + dt / 1000);
      const item = this.items.rowAt(i);
      if (item) item.m_n3.value = countdown.passed;
    }
  }

  private draw(id: number, item: Item): void {
    const { m_buff: frame, m_icon_1: icon, m_n1: stacks, m_n3: timeBar } = item;
    const row = LocalConfig.buff[id];
    const num = Number(this.buffs?.[id]?.num);
    item.data = id;
    frame.url = row ? battlePicture(`buff_${row.type}`) : '';
    icon.url = row ? cacheCDN.battle_icon().markUrl(`tb${row.icon}.png`) : '';
    stacks.text = String(num);
    stacks.visible = !!row && showsStacks(Number(row.type), num);
    timeBar.max = this.countdowns[id]?.length || 1;
    timeBar.value = this.countdowns[id]?.passed ?? 0;
  }
}
