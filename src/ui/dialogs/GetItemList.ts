/*
 * Fills a window with gained items and runs a callback when the player is done with them.
 * `setData` brings both shapes of gains into one list, draws a cell for each item and stretches
 * the panel to the rows; a tap on a cell opens its explanation. The kind of list decides which
 * field holds the item id and how a count is shown. The callback is kept for one call, whichever
 * of closing, stopping or refilling comes first; on closing a list of type 3 it can wait for a
 * guide.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { BasicRule } from '@/config/rules/BasicRule';
import { GConst } from '@/core/const/GConst';
import { OtherUtil } from '@/core/OtherUtil';
import { type Provided, provide, use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { needUIPackage } from '@/core/uiPackages';
import type { ItemRow } from '@/core/widgets/ItemCells';
import type { Callback } from '@/engine/events';
import { res } from '@/engine/res';
import { type UIComponent, view } from '@/engine/ui';
import { UrlManager } from '@/res/urls/UrlManager';
import { explain } from '@/ui/widgets/explain';
import { playUISound } from '../widgets/uiSound';
import { BaseGameWin } from '../windows/BaseGameWin';

const VIEW = view('new_common', 'hdwp');
const SHINE = 7038;
const HOME_ITEM = 203;
const BAG = 1;
const HOME_BAG = 10;
/** As many as two rows hold; of more, the rest scrolls. */
const MOST_IN_VIEW = 14;
/** How much of the third row shows, as a sign that the list scrolls. */
const GLIMPSE = 40;
const skin = (name: string) => UrlManager.getMView_Skin('common', `${name}.png`);

/** One gained item: with an id and a count, or the player's own record. */
export interface GainedItem {
  goodsid?: number | string;
  num?: number | string;
  entry?: number | string;
  id?: number;
  quality?: number | string;
  att1?: string;
  att2?: number | string;
  baoshi_1?: number;
  baoshi_2?: number;
  baoshi_3?: number;
}

/** Records by item id (type 1), or a list with `goodsid` and `num` (types 2 and 3). */
export type Gains = readonly GainedItem[] | Readonly<Record<string, { data: GainedItem; num: number | string }>>;

/** The items just gained. The module loader's `openGetItemPanel` shows it and `hideGetItemPanel` takes it away. */
export class GetItemList extends BaseGameWin {
  protected goodslist: readonly GainedItem[] = [];
  private _type = 1;
  /** Called once, when the list is closed or filled anew. */
  private hideCallback: Callback | null = null;
  private callbackTarget: object | null = null;
  private readonly content: ReturnType<typeof VIEW.createInstance>;
  private readonly leastHeight: number;
  private readonly skins: string[] = [];

  constructor() {
    super();
    needUIPackage('new_common');
    const content = VIEW.createInstance();
    this.content = content;
    const { m_panel: panel } = content;
    content.makeFullScreen();
    this.contentPane = content;
    this.leastHeight = panel.m_item_list.height;
    for (const name of ['shang2', 'mid', 'mid1', 'huode'] as const) this.dress(panel[`m_${name}`], name);
    this.dress(content.m_shang3, 'shang3');
    this.dress(content.m_bg, 'bg');
    panel.m_item_list.setRenderer(this.renderItem, this);
    use('EffectManager').playOneUIEffect(panel, SHINE, 0, -25, 1000, 20_000);
    playUISound('GOODS_POPUP_WIN_EFFECT');
  }

  setData(type = 1, list: Gains = [], callback: Callback | null = null, owner: object | null = null): void {
    this._type = Number(type);
    // A record's outer `num` replaces the one in `data`: { data: { entry: 5, num: 1 }, num: 3 }
    // becomes { entry: 5, num: 3 }.
    this.goodslist = Array.isArray(list) ? list : Object.values(list).map(({ data, num }) => ({ ...data, num }));
    if (this._type === 1) for (const { entry } of this.goodslist) OtherUtil.calcInitGuide(Number(entry));
    this.content.m_panel.m_item_list.numItems = this.goodslist.length;
    this.fitRows();
    // The callback of the gains shown before runs here, before the new one is stored over it.
    // After that it would be lost.
    this.runCallback();
    this.hideCallback = callback;
    this.callbackTarget = owner;
  }

  override initEvent(): void {
    this.content.m_shang3.onClick(this.hideTip, this);
    this.content.m_panel.m_item_list.onClickItem(this.showTip, this);
    if (GConst.hasOpenWin.at(-1) !== 'cangku') this.showBlur(true);
  }

  /**
   * Runs a callback that is still waiting, so `destroy` answers it too. After `hideTip` there is
   * none left, as that empties the fields first.
   */
  override stopEvent(): void {
    this.runCallback();
    this.content.m_shang3.offClick(this.hideTip, this);
    this.content.m_panel.m_item_list.offClickItem(this.showTip, this);
  }

  /** Closes first: the callback may show the next gains. */
  hideTip(): void {
    const { hideCallback, callbackTarget, goodslist } = this;
    // `stopEvent` would run the callback while the window still shows, so the fields are emptied
    // first and the copy is called at the end.
    this.hideCallback = this.callbackTarget = null;
    this.stopEvent();
    this.hide();
    GameService.copy.getItemList = null;
    use('LoadModuleManager').getInstance().hideGetItemPanel();
    const callback = () => hideCallback?.call(callbackTarget);
    if (this._type === 3) guideThen(goodslist, callback);
    else callback();
  }

  override destroy(): void {
    if (this.disposed) return;
    for (const address of this.skins) res.destroyRes(address);
    this.stopEvent();
    this.hide();
    this.dispose();
  }

  /**
   * Makes the band as much higher as the list and moves the panel up by half of that, so that it
   * grows evenly both ways. A list that goes from 200 to 360 adds 160 to the band and lifts the
   * panel by 80. The growth is measured from the present height, so a shorter list later takes it
   * back.
   */
  private fitRows(): void {
    const { m_panel: panel } = this.content;
    const { m_item_list: list, m_mid: band } = panel;
    const { height } = list;
    list.resizeToFit(MOST_IN_VIEW, this.leastHeight);
    if (list.numItems > MOST_IN_VIEW) list.height += GLIMPSE;
    const growth = list.height - height;
    band.height += growth;
    panel.y -= growth / 2;
  }

  private dress(picture: { icon: string }, name: string): void {
    const address = skin(name);
    this.skins.push(address);
    picture.icon = address;
  }

  private itemId({ entry, goodsid }: GainedItem): number | string {
    return (this._type === 1 ? entry : goodsid) ?? 0;
  }

  private renderItem(index: number, cell: UIComponent): void {
    const info = this.goodslist[index]!;
    const litem = LocalConfig.getItemLInfo(this.itemId(info));
    // For type 2 a missing count or a number 0 becomes 1. The other types keep a 0 and pass an
    // empty text when there is no count.
    const count = this._type === 2 ? info.num || 1 : (info.num ?? '');
    const gems = this._type === 1 ? OtherUtil.getBaoshiArr(info) : [];
    cell.data = { litem, info };
    const picture = cell.getChild<UIComponent>('item')!;
    const quality = Number(info.quality) || 0;
    OtherUtil.SetNewCommonItem(picture, litem, count, quality, -1, true, info.att2 ?? 0, gems, false, info.att1);
    cell.getChild('name')!.text = litem?.name ?? '';
  }

  private showTip(cell: UIComponent): void {
    const { litem, info } = cell.data as { litem: ItemRow | null; info: GainedItem };
    if (!litem) return;
    const { baseid, quality, att3, type } = litem;
    const plain = { entry: baseid, num: '1', quality, att3 };
    const isHomeItem = Number(type) === HOME_ITEM;
    if (!isHomeItem && !BasicRule.isType_Equip(type)) {
      explain(plain, { mode: 0 });
      return;
    }
    const { id = 0, entry } = info;
    // The player's own record needs a positive id and an `entry`, and is looked up in the
    // container for home items or in the bag. Without it the gained record serves if it has an
    // `entry`, otherwise the plain data of the item's row.
    const own = id > 0 && entry ? GameService.bag.getContainer(isHomeItem ? HOME_BAG : BAG)?.[id] : null;
    explain(own ?? (entry ? info : plain), { mode: -3, page: 1 });
  }

  private runCallback(): void {
    const { hideCallback, callbackTarget } = this;
    // Emptied before the call, so that a callback that fills this window again isn't run a second
    // time.
    this.hideCallback = this.callbackTarget = null;
    hideCallback?.call(callbackTarget);
  }
}

/** Starts the guides of the gained items; the callback comes once, after a guide where there is one. */
function guideThen(items: readonly GainedItem[], callback: () => void): void {
  let left: (() => void) | null = callback;
  const run = () => {
    const call = left;
    left = null;
    call?.();
  };
  // An item that answers within the call itself isn't waited for. If one answers at once and
  // another later, `guided` is true and the callback runs with the later answer. If two answer
  // later, the first runs it and the second finds `left` empty.
  let asked = false;
  let guided = false;
  for (const { goodsid } of items) {
    let answered = false;
    OtherUtil.calcInitGuide(Number(goodsid), () => {
      answered = true;
      if (asked) run();
    });
    guided ||= !answered;
  }
  asked = true;
  if (!guided) run();
}

const classes = provide({ GetItemList });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
