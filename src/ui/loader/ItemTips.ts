import { LocalConfig } from '@/config/archive/LocalConfig';
import { BasicRule } from '@/config/rules/BasicRule';
import { App } from '@/core/App';
import { GConst } from '@/core/const/GConst';
import { GameService } from '@/core/services/GameService';
import { GetTextUtil } from '@/core/text/GetTextUtil';
import type { Callback } from '@/engine/events';
import { SystemAlert } from '../dialogs/SystemAlert';
import type { TipBase } from '../windows/TipBase';
import type { HeldWindow, HeldWindows, WindowOf } from './HeldWindows';

/** An item as a tip takes it: a record of the bag, or just an item id and a count. */
export interface TippedItem {
  entry: number | string;
  num?: number | string;
  id?: number | string;
  page?: number;
  index?: number | string;
}

/** The two buttons of a tip, with what their callbacks get. */
export type TipButtons = [
  first?: string,
  second?: string,
  onFirst?: Callback | null,
  onSecond?: Callback | null,
  args?: unknown,
  owner?: object | null,
];

export type NamedTip =
  'SuitTip' | 'OtherEquipTip' | 'FuMoEquipTip' | 'MQEquipTip' | 'TianCiEquipTips' | 'XilianTip' | 'ItemTimeTip';

const { FUI_LAYER_TIPS, FUI_LAYER_ALERT } = App;
const TIP = { sound: true, endsWithOpener: true } as const;
const FURNITURE = 203;
/** Modes in which a piece of furniture is only shown. */
const PLAIN = [-4, -5, 1];
const WORN = 0;
const WITH_WORN = -5;
const CURRENT = -2;

/** Chooses the tip that fits an item; one shows at a time. */
export class ItemTips {
  /** The tip shown last. */
  currentTip: HeldWindow | null = null;

  constructor(private readonly held: HeldWindows) {}

  show(mode: number, item: TippedItem, page: number, buttons: TipButtons): void {
    this.hide();
    const type = typeOf(item);
    if (BasicRule.isType_Equip(type)) {
      const plain = page === -2 && mode === 1;
      this.open(plain ? 'ItemTip' : 'EquipTip', FUI_LAYER_ALERT, [mode, item, page, ...buttons]);
    } else if (type === FURNITURE) {
      this.open('BuildTip', FUI_LAYER_ALERT, [PLAIN.includes(mode) ? 1 : mode, item, page, ...buttons]);
    } else this.showPlain(type, mode, item, page, buttons);
  }

  showWithWorn(mode: number, item: TippedItem, page: number, buttons: TipButtons): void {
    this.hide();
    const type = typeOf(item);
    if (!BasicRule.isType_Equip(type)) this.showPlain(type, mode, item, page, buttons);
    else this.open('EquipTip', FUI_LAYER_ALERT, [WITH_WORN, item, page, ...buttons]);
  }

  /** Equipment beside the worn piece that it would replace. */
  showCompared(mode: number, item: TippedItem, page: number, buttons: TipButtons, slot: number): void {
    this.hide();
    const { isWorn, rival } = findRival(item, slot);
    const [first = '', second = ''] = buttons;
    const args = [mode, item, page, ...buttons];
    if (rival && !second && [GConst.ITEM_REPLACE, GConst.ITEM_USE].includes(first)) {
      this.open('EquipTip1', FUI_LAYER_TIPS, args, rival);
      return;
    }
    if (isWorn && mode === CURRENT) args[3] = args[4] = GetTextUtil.gettext('当前装备信息');
    this.open('EquipTip', FUI_LAYER_TIPS, args);
  }

  /** A tip that no item type leads to. `prepare` runs before it is filled. */
  showNamed<W extends NamedTip>(window: W, args: unknown[], prepare?: (tip: WindowOf<W>) => unknown): void {
    this.hide();
    const calls = ['initEvent', (tip: unknown) => prepare?.(tip as WindowOf<W>), 'showMessage', 'show'];
    this.held.show({ window: window as string, order: FUI_LAYER_ALERT, calls, ...TIP }, ...args);
    this.currentTip = this.held.get(window);
  }

  private showPlain(type: number, mode: number, item: TippedItem, page: number, buttons: TipButtons): void {
    if (type > 100) this.open('ItemTip', FUI_LAYER_ALERT, [mode, item, page, ...buttons]);
    else SystemAlert.getInstance().showTip(GetTextUtil.gettext('物品配置问题{0}', item.entry));
  }

  hide(): void {
    if (!this.currentTip?.isShowing) return;
    this.currentTip.stopEvent?.();
    this.currentTip.hide();
  }

  private open(window: string, order: number, args: unknown[], rival?: TippedItem): void {
    const compare = rival ? [(tip: HeldWindow) => (tip as ComparingTip).showMessage1(0, rival, 0, '', '')] : [];
    this.held.show({ window, order, calls: ['initEvent', 'showMessage', ...compare, 'show'], ...TIP }, ...args);
    this.currentTip = this.held.get(window);
  }
}

type ComparingTip = HeldWindow & Pick<TipBase, 'showMessage1'>;

const typeOf = (item: TippedItem): number => Number(LocalConfig.getItemLInfo(item.entry)?.type ?? 0);

/** Whether the item is the worn piece itself; if not, the worn one of its kind or in the given slot. */
function findRival(item: TippedItem, slot: number): { isWorn: boolean; rival?: TippedItem } {
  const worn = GameService.bag.getContainer(WORN) ?? {};
  if (Number(item.page) === WORN && Number(item.index) === slot) {
    return { isWorn: Number(worn[slot]?.entry) === Number(item.entry) };
  }
  const type = typeOf(item);
  if (slot !== 0 || !BasicRule.isType_Equip(type)) return { isWorn: false, rival: worn[slot] };
  for (const piece of Object.values(worn)) {
    if (piece.id !== undefined && piece.id === item.id) return { isWorn: true };
    if (typeOf(piece) === type) return { isWorn: false, rival: piece };
  }
  return { isWorn: false };
}
