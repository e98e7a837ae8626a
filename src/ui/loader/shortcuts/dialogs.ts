import { App } from '@/core/App';
import { GConst } from '@/core/const/GConst';
import { gettext } from '@/core/text/GetTextUtil';
import type { Callback } from '@/engine/events';
import type { HeldWindow, HeldWindows, Takes, WindowOf } from '../HeldWindows';
import { atMiddle } from './places';
import { destroys, hides, opens } from './shortcut';

/** Callbacks of a question, with what they get and the object that they run on. */
export type Answers = [
  onConfirm?: Callback | null,
  onCancel?: Callback | null,
  args?: unknown[] | null,
  owner?: object | null,
];
type Buttons = [confirm?: string, cancel?: string];
type AlertArguments = [kind: number, text: string, _title?: string, ...Buttons, ...Answers, noOption?: boolean];

const order = App.FUI_LAYER_ALERT;
/** Questions and explanations belong to the window that asks or needs them. */
const question = { order, endsWithOpener: true } as const;

/** Notices of a lost connection lie above stories and guides, which go on without the server. */
const aboveAll = App.FUI_LAYER_WELCOME;

type Loss = [text: string, type: number, refresh: boolean];
const tellLoss = opens({
  window: 'ReconnectTip',
  order: aboveAll,
  calls: ['setContent', offerRefresh, 'initEvent', showOnce],
  args: (text: string, type: number, _refresh: boolean) => [text, type],
  made: atMiddle,
});

/** Questions, explanations and gains that every feature shows. */
export const dialogs = {
  /** The third argument is without effect; `noOption` takes the box away that remembers the answer. */
  showAlert: opens({
    window: 'Alert',
    ...question,
    calls: ['showMessage2', 'initEvent', 'show', hideOption],
    args: (...given: AlertArguments) => given.slice(0, 9) as Takes<'Alert', 'showMessage2'>,
    remembers: 5,
    sound: true,
  }),
  /** The item is an item id or the id of a row of boss parameters. */
  showAlertWupin: opens({
    window: 'AlertWupin',
    ...question,
    calls: ['showMessage3', 'initEvent', 'show'],
    remembers: 6,
  }),
  showAlertTip: opens({
    window: 'AlertTip',
    ...question,
    calls: ['showMessage3', 'initEvent', 'show'],
    sound: true,
  }),
  /** Warns that rewards are lost with the newcomer campaign. */
  showAlertTip1: opens({
    window: 'AlertTip',
    slot: 'AlertTip1',
    ...question,
    calls: ['showMessage4', 'initEvent', 'show'],
    sound: true,
  }),
  /** One button only. */
  showAlertTip2: opens({
    window: 'AlertTip',
    slot: 'AlertTip2',
    ...question,
    calls: ['initEvent', 'showMessage5', 'show'],
    args: (
      kind: number,
      text: string,
      title?: string,
      callback?: Callback | null,
      args?: unknown[] | null,
      owner?: object | null,
    ) => [kind, text, title, callback, args, owner, 1],
    sound: true,
  }),
  /** There is no other way than to try again. Lies in front of the loading screens: they wait for the same file. */
  showRetryTip: opens({
    window: 'AlertTip',
    slot: 'retry',
    order: App.FUI_LAYER_SORT_10,
    calls: ['initEvent', 'showMessage5', 'show'],
    args: (retry: Callback) => [0, gettext('资源加载失败，请稍后重试'), gettext('重试'), retry, null, null, 1],
    sound: true,
  }),
  hideRetryTip: hides('retry'),
  /** Kind 2 can't be undone: it is locked for 5 s and asks twice. */
  showPortalTip: opens({
    window: 'PortalTip',
    ...question,
    calls: ['showMessage3', 'initEvent', 'show'],
    sound: true,
  }),
  showIconPortalTip: opens({
    window: 'PortalTip',
    ...question,
    calls: ['showIconMessage', 'initEvent', 'show'],
    sound: true,
  }),
  closePortalTip: hides('PortalTip'),

  /** The rules of a feature by their id, in two layouts. */
  showExplaint: opens({
    window: 'Explain',
    ...question,
    calls: ['initEvent', 'showMessage', 'show'],
    sound: true,
  }),
  showExplaint1: opens({
    window: 'Explain1',
    ...question,
    calls: ['initEvent', 'showMessage', 'show'],
    sound: true,
  }),
  hideExplaint1: hides('Explain1'),

  /** The items just gained; types as `GetItemList` has them. */
  openGetItemPanel: opens({
    window: 'GetItemList',
    order: App.FUI_LAYER_TIPS,
    calls: ['setData', 'initEvent', 'show'],
  }),
  hideGetItemPanel: destroys('GetItemList'),

  /** The connection is lost for good. The button of type 0 starts the game anew, that of type 1 the page. */
  showConnetTip: (held: HeldWindows, ...loss: Loss) => {
    held.hide('OfflineTip');
    tellLoss(held, ...loss);
  },
  hideConnetTip: hides('ReconnectTip'),
  /** The dungeon went on without the player for too long. */
  showOfflineTip: opens({
    window: 'OfflineTip',
    order: aboveAll,
    calls: [markTimeout, 'initEvent', showOnce],
    made: atMiddle,
  }),
  hideOfflineTip: hides('OfflineTip'),
};

/** The tenth argument takes away the box that remembers the answer. */
function hideOption(alert: WindowOf<'Alert'>, ...given: unknown[]): void {
  if (given[9]) alert.hideOption();
}

function offerRefresh(tip: WindowOf<'ReconnectTip'>, ...[, , refresh]: unknown[]): void {
  tip.showRefresh(Boolean(refresh));
}

/** A notice that stands already stays where it is. */
function showOnce(window: HeldWindow): void {
  if (!window.isShowing) window.show();
}

function markTimeout(): void {
  GConst.BATTLE_TIMEOUT = true;
}
