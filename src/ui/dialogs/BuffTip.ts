/*
 * Lists the effects on one target and renews the list when the server reports a change. setData
 * stores the target and shows its first effects; between initEvent and stopEvent, follow takes in
 * later ones. Both go through showBuffs, which sorts them into _buffArr, from which renderItem
 * reads by index. The records come from a pool shared by all instances and go back to it on each
 * renewal and on closing.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { type Provided, provide, use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { needUIPackage } from '@/core/uiPackages';
import { UIRoot, UIWindow, view } from '@/engine/ui';
import { cacheCDN } from '@/res/loaders/cacheCDN';
import type { ShownBy } from '../windows/createView';
import { EFFECTS, fitEffects } from './fitEffects';

const ROW = view('dixiacheng_fuben', 'buffRow');
const GROUND = view('common', 'ty_hsui');
const CHANGED = 1641;
/** The order of the kinds; others aren't shown. */
const KINDS = [2, 4, 1, 3];
/** Kinds whose effects don't add up. */
const SINGLE = [1, 3];

/** Effects by their ids, as the server tells them. */
export type Buffs = Readonly<Record<string, { num: number | string }>>;

interface Buff {
  id: string;
  num: number;
}

/**
 * An id without a table row gives NaN, which matches none of KINDS, so showBuffs leaves that
 * effect out.
 */
const kindOf = ({ id }: Buff): number => Number(LocalConfig.buff[id]?.type);

/** The effects on a boss or monster; it follows them while it is open. Any tap closes it. */
export class BuffTip extends UIWindow {
  /**
   * A record here must not be in use in any _buffArr, because showBuffs overwrites whatever it
   * takes out.
   */
  private static readonly free: Buff[] = [];
  private _buffArr: Buff[] = [];
  private _targetId = 0;
  private readonly content: ReturnType<typeof EFFECTS.createInstance>;
  private readonly ground = GROUND.createInstance();

  constructor() {
    super();
    // The package that holds ROW is requested before the view is built. An initializer on the
    // content field would run before this call.
    needUIPackage('dixiacheng_fuben');
    this.content = EFFECTS.createInstance();
    this.contentPane = this.content;
    this.ground.opaque = true;
    // At the bottom, so that it lies behind the content.
    this.addChildAt(this.ground, 0);
    const list = this.content.m_list;
    list.setRenderer(this.renderItem, this);
    list.setVirtual();
  }

  setData(buffs: Buffs, targetId: number | string, _timeInfo: unknown = null): void {
    this._targetId = Number(targetId);
    this.showBuffs(buffs);
  }

  initEvent(): void {
    this.onClick(this.close, this);
    GameService.battle.registCommand(CHANGED, this.follow, this);
    // Wherever the window stands, its ground covers the stage.
    const { width, height } = UIRoot.inst;
    // For a stage 640 wide, the ground runs from -320 to 960 in the window's own coordinates.
    this.ground.setXY(-width / 2, -height / 2);
    this.ground.setUISize(2 * width, 2 * height);
  }

  stopEvent(): void {
    this.offClick(this.close, this);
    GameService.battle.removeRegist(CHANGED, this.follow, this);
  }

  override destroy(): void {
    if (this.disposed) return;
    // Closing first unregisters the handlers and returns the records to the pool while the list
    // can still be emptied.
    this.close();
    this.content.m_list.setRenderer(null);
    this.dispose();
  }

  private close(): void {
    this.stopEvent();
    this.showBuffs({});
    this.hide();
  }

  private follow(targetId: number | string, buffs: Buffs): void {
    // Updates for another target or during a pause are dropped, not kept for later; the next
    // accepted one replaces the whole list.
    if (this._targetId !== Number(targetId) || use('SpaceTimeMgr').ins()?.battle_isPauseing()) return;
    this.showBuffs(buffs);
  }

  private showBuffs(buffs: Buffs): void {
    this.release();
    for (const [id, { num }] of Object.entries(buffs ?? {})) {
      const buff = BuffTip.free.pop() ?? { id: '', num: 0 };
      buff.id = id;
      buff.num = Number(num);
      this._buffArr.push(buff);
    }
    this._buffArr.sort((a, b) => b.num - a.num);
    // Filtering keeps the order by number within each kind. Kind 1 with 5, kind 2 with 3 and kind
    // 2 with 1 come out as kind 2 with 3, kind 2 with 1, then kind 1 with 5.
    this._buffArr = KINDS.flatMap((kind) => this._buffArr.filter((buff) => kindOf(buff) === kind));
    // Set once the array is final, since renderItem looks up its records by index.
    this.content.m_list.numItems = this._buffArr.length;
    fitEffects(this.content);
  }

  private release(): void {
    const { free } = BuffTip;
    // splice empties the array as it hands the records over, so none is owned twice. A pool that
    // grows past 100, say to 105, is cut to 50.
    free.push(...this._buffArr.splice(0));
    if (free.length > 100) free.length = 50;
  }

  private renderItem(index: number, cell: ShownBy<typeof ROW>): void {
    const { m_buff_bg: frame, m_n2: icon, m_buff_num: count, m_n3: name, m_n4: text, m_n9: mark } = cell;
    const { id, num } = this._buffArr[index]!;
    const row = LocalConfig.buff[id];
    if (!row) console.log('= > [BuffTip] renderItem 有个不认识的buff 在', id);
    frame.url = row ? cacheCDN.battle().markUrl(`buff_${row.type}.png`) : '';
    icon.url = row ? cacheCDN.battle_icon().markUrl(`tb${row.icon}.png`) : '';
    name.text = row?.buff_name ?? '';
    text.text = row?.explain ?? '';
    count.text = String(num);
    // A number of 3 shows for kind 2 but not for kind 1; a number of 1 stays hidden for every
    // kind.
    count.visible = num > 1 && row !== undefined && !SINGLE.includes(Number(row.type));
    mark.visible = false;
  }
}

const classes = provide({ BuffTip });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
