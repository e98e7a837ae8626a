import { App } from '@/core/App';
import { Tween } from '@/engine/Tween';
import { UIRoot } from '@/engine/ui';
import type { HeldWindow, HeldWindows, Takes } from '../HeldWindows';
import { showRoleTag } from '../roleTag';
import { atTop } from './places';
import { destroys, hides, opens } from './shortcut';

const { FUI_MAIN_IUP, FUI_MAINUI_CHAT, FUI_LAYER_SORT_6, FUI_LAYER_TIPS, FUI_LAYER_ALERT, FUI_NEWS, FUI_MAINUI_LAYER } =
  App;
const GROW = 300;

/** Panels and notices over the main city, and those of shops and forge. */
export const hub = {
  /** The settings. */
  showSimple: opens({ window: 'SimplePanel', order: FUI_LAYER_SORT_6, calls: ['initEvent', 'show'] }),
  closeSimple: destroys('SimplePanel'),
  showChatPanel: opens({ window: 'NewChatPanel', order: FUI_MAINUI_CHAT, calls: ['initEvent', 'show'] }),
  hideChatPanel: hides('NewChatPanel'),
  /** Buys stamina. */
  openTiliPanel: opens({ window: 'TiliPanel', order: FUI_LAYER_TIPS, calls: ['initEvent', 'show'] }),
  hideTiliPanel: destroys('TiliPanel'),
  /** Presents a feature that has just become open. */
  setUnlockWin: opens({
    window: 'UnlockWin',
    order: FUI_LAYER_ALERT,
    calls: ['initEvent', 'showUnlock', 'show'],
    sound: true,
  }),
  hideUnlockWin: destroys('UnlockWin'),
  showlevel: opens({
    window: 'LevelupView',
    order: FUI_LAYER_TIPS,
    calls: ['initEvent', 'setData', 'show'],
    sound: true,
  }),
  hidelevel: destroys('LevelupView'),
  /** A toast for rare loot. */
  showRareItem: opens({ window: 'GetItemPanel', order: FUI_LAYER_TIPS, calls: ['initEvent', 'setTip', 'show'] }),
  shownpcTalk: opens({
    window: 'NpcTakPanel',
    order: FUI_LAYER_TIPS,
    calls: ['setData', 'initEvent', 'show'],
  }),
  hidenpcTalk: hides('NpcTakPanel'),
  /** Time until the leader contest. */
  mainuiCt: opens({ window: 'MainuiCounttime', order: FUI_MAIN_IUP, calls: ['initEvent', 'show'] }),

  showRoleUID: (_held: unknown, name: string) => showRoleTag(name),

  showHomeBulletin: opens({
    window: 'HomeBulletinWin',
    order: FUI_LAYER_ALERT,
    calls: ['show', 'setData', 'initEvent'],
  }),
  closeHomeBulletin: destroys('HomeBulletinWin'),
  /** Gift packs that the server offers now. */
  showLibaoTuisongWin: opens({
    window: 'LiBaoTuiSongWin',
    order: FUI_LAYER_SORT_6,
    calls: ['show', 'initEvent', 'initModule'],
    args: (gifts: readonly (number | string)[]) => [gifts, true],
  }),
  hideLibaoTuisongWin: hides('LiBaoTuiSongWin'),
  /** What the next feature will be. */
  showYugaoAlert: opens({
    window: 'YugaoShowView',
    order: FUI_LAYER_SORT_6,
    calls: ['initEvent', 'setData', 'show', grow],
    made: (window) => window.scale.set(0.5),
  }),
  /** Tells of a raised drop rate by its type. */
  showXYBaoLvPanel: opens({
    window: 'XYBaoLvWindow',
    order: FUI_NEWS,
    calls: ['setData', 'initEvent', 'show'],
  }),
  /** The same for the highest rate. Each call makes a new window; those that are open close by themselves. */
  showCJXYBaoLvPanel: (held: HeldWindows) => {
    for (const slot of ['XYBaoLvWindow', 'CJXYBaoLvWindow']) held.forget(slot);
    held.show({ window: 'CJXYBaoLvWindow', order: FUI_MAINUI_LAYER, calls: ['initEvent', 'show'], made: atTop(25) });
  },
  /** The gifts of a mini-game host, on a page; the sorting order counts when the window is made. */
  showWxGift: (held: HeldWindows, sortingOrder: number, page = 0) => {
    const order = held.get('WxGift')?.sortingOrder ?? sortingOrder;
    held.show({ window: 'WxGift', order, calls: ['mStart'] }, page);
  },
  destoryWxGift: destroys('WxGift'),

  showHeCheng: opens({
    window: 'HeChengZhuangTai',
    order: FUI_LAYER_SORT_6,
    calls: ['setData', 'initEvent', 'show'],
    args: (...[offer, shopType, exchange = null]: Takes<'HeChengZhuangTai', 'setData'>) => [offer, shopType, exchange],
    sound: true,
  }),
  hideHeCheng: hides('HeChengZhuangTai'),
  /** The dialog of an offer or an exchange, while it shows. */
  shownHeCheng: (held: HeldWindows) => (held.isShowing('HeChengZhuangTai') ? held.get('HeChengZhuangTai') : null),
  showHeCheng1: opens({
    window: 'EquipmentHecheng_Tip',
    order: FUI_LAYER_SORT_6,
    calls: ['setData', 'initEvent', 'show'],
    sound: true,
  }),
  hideHeCheng1: hides('EquipmentHecheng_Tip'),
  showShopItemTip: opens({
    window: 'ShopItemTip',
    order: FUI_LAYER_TIPS,
    calls: ['setData', 'initEvent', 'show'],
    args: (info: Takes<'ShopItemTip', 'setData'>[0]['info'], clicktype: number) => [{ info, clicktype }, clicktype],
    sound: true,
  }),
  destroyShopItemTip: destroys('ShopItemTip'),
  showShopFreshTip: opens({
    window: 'ShopRefreshTip',
    order: FUI_LAYER_ALERT,
    calls: ['showMessage3', 'initEvent', 'show'],
    remembers: 4,
  }),
};

function grow(window: HeldWindow): void {
  window.setXY(UIRoot.inst.width >> 1, UIRoot.inst.height >> 1);
  Tween.get(window, { override: true }).to({ 'scale.x': 1, 'scale.y': 1 }, GROW);
}
