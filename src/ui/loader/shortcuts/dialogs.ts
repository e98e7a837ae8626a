import { App } from '@/core/App';
import { GConst } from '@/core/const/GConst';
import type { Callback } from '@/engine/events';
import type { GainedItem } from '../../dialogs/GetItemList';
import type { HeldWindow, HeldWindows } from '../HeldWindows';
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
type Prompt = [kind: number, text: string, ...Buttons, ...Answers];

const order = App.FUI_LAYER_ALERT;

type Loss = [text: string, type: number, refresh: boolean];
const tellLoss = opens<Loss>({
  window: 'ReconnectTip',
  order,
  calls: [
    'setContent',
    (window, _text, _type, refresh) => (window as HeldWindow & RefreshButton).showRefresh(refresh),
    'initEvent',
    showOnce,
  ],
  made: atMiddle,
});

/** Questions, explanations and gains that every feature shows. */
export const dialogs = {
  /** The third argument is without effect; `noOption` takes the box away that remembers the answer. */
  showAlert: opens<[kind: number, text: string, _title?: string, ...Buttons, ...Answers, noOption?: boolean]>({
    window: 'Alert',
    order,
    calls: ['showMessage2', 'initEvent', 'show', hideOption],
    args: (...given) => given.slice(0, 9),
    remembers: 5,
    sound: true,
  }),
  /** The item is an item id or the id of a row of boss parameters. */
  showAlertWupin: opens<[kind: number, item: number, first: string, second?: string, ...Buttons, ...Answers]>({
    window: 'AlertWupin',
    order,
    calls: ['showMessage3', 'initEvent', 'show'],
    remembers: 6,
  }),
  showAlertTip: opens<Prompt>({
    window: 'AlertTip',
    order,
    calls: ['showMessage3', 'initEvent', 'show'],
    sound: true,
  }),
  /** Warns that rewards are lost with the newcomer campaign. */
  showAlertTip1: opens<Prompt>({
    window: 'AlertTip',
    slot: 'AlertTip1',
    order,
    calls: ['showMessage4', 'initEvent', 'show'],
    sound: true,
  }),
  /** One button only. */
  showAlertTip2: opens<
    [
      kind: number,
      text: string,
      title?: string,
      callback?: Callback | null,
      args?: unknown[] | null,
      owner?: object | null,
    ]
  >({
    window: 'AlertTip',
    slot: 'AlertTip2',
    order,
    calls: ['initEvent', 'showMessage5', 'show'],
    args: (kind, text, title, callback, args, owner) => [kind, text, title, callback, args, owner, 1],
    sound: true,
  }),
  /** Kind 2 can't be undone: it is locked for 5 s and asks twice. */
  showPortalTip: opens<[kind: number, text: string, title?: string, ...Buttons, ...Answers]>({
    window: 'PortalTip',
    order,
    calls: ['showMessage3', 'initEvent', 'show'],
    sound: true,
  }),
  showIconPortalTip: opens<[first: string, second: string, icon: string, confirm: string, cancel: string, ...Answers]>({
    window: 'PortalTip',
    order,
    calls: ['showIconMessage', 'initEvent', 'show'],
    sound: true,
  }),
  closePortalTip: hides('PortalTip'),

  /** The rules of a feature by their id, in two layouts. */
  showExplaint: opens<[id: number | string, title?: string]>({
    window: 'Explain',
    order,
    calls: ['initEvent', 'showMessage', 'show'],
    sound: true,
  }),
  showExplaint1: opens<[id: number | string, title?: string]>({
    window: 'Explain1',
    order,
    calls: ['initEvent', 'showMessage', 'show'],
    sound: true,
  }),
  hideExplaint1: hides('Explain1'),

  /** The items just gained; types as `GetItemList` has them. */
  openGetItemPanel: opens<
    [
      type: number,
      list: readonly GainedItem[] | Readonly<Record<string, { data: GainedItem; num: number | string }>>,
      callback?: Callback | null,
      owner?: object | null,
    ]
  >({ window: 'GetItemList', order: App.FUI_LAYER_TIPS, calls: ['setData', 'initEvent', 'show'] }),
  hideGetItemPanel: destroys('GetItemList'),

  /** The link is lost for good. The button of type 0 starts the game anew, that of type 1 the page. */
  showConnetTip: (held: HeldWindows, ...loss: Loss) => {
    held.hide('OfflineTip');
    tellLoss(held, ...loss);
  },
  hideConnetTip: hides('ReconnectTip'),
  /** The dungeon went on without the player for too long. */
  showOfflineTip: opens({
    window: 'OfflineTip',
    order,
    calls: [markTimeout, 'initEvent', showOnce],
    made: atMiddle,
  }),
  hideOfflineTip: hides('OfflineTip'),
};

/** Takes the box away that remembers the answer, when the tenth argument says so. */
function hideOption(window: HeldWindow, ...given: unknown[]): void {
  if (given[9]) (window as HeldWindow & { hideOption(): void }).hideOption();
}

interface RefreshButton {
  showRefresh(visible: boolean): void;
}

/** A notice that stands already stays where it is. */
function showOnce(window: HeldWindow): void {
  if (!window.isShowing) window.show();
}

function markTimeout(): void {
  GConst.BATTLE_TIMEOUT = true;
}
