/*
 * Carries out what the buttons of the detail panels offer, each action being a method that gets
 * the record and a count. Most of them pass the request on to the bag service, the decomposer or a
 * dialog. Putting on equipment takes the longest way: equip finds the slot, and replaceEquip
 * decides whether the gems of the worn piece move along first. Actions that move the selected
 * record afterwards adjust the index of a paged list.
 */
import { BasicRule } from '@/config/rules/BasicRule';
import { isPairedType, pairedSlot, wornKey } from '@/config/rules/equipment';
import { planGems } from '@/config/rules/gems';
import { App } from '@/core/App';
import { DefConst } from '@/core/const/DefConst';
import { moduleLoader, openModule } from '@/core/openModule';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { SystemAlert } from '@/ui/dialogs';
import { ask } from '@/ui/dialogs/ask';
import type { BagItem } from '../BagItem';
import { GemTransfer } from '../GemTransfer';
import { rowOf } from '../service/itemRows';
import { Page } from '../service/pages';
import type { Decomposer } from './Decomposer';
import type { Action } from './offers';
import type { WarehouseList } from './WarehouseList';

const CHOICE_GIFT = 115;
const INLAY_TAB = '0';

/**
 * One instance is started again and again and destroyed once, together with the actions.
 */
interface Tool {
  start(): void;
  destroy(): void;
}

/** By item type. */
const TOOLS: Readonly<Record<number, () => Tool>> = {
  // The class is looked up when the tool is first needed, not when this module loads.
  [BasicRule.equip_reset]: () => new (use('EquipReset'))(),
  [BasicRule.suit_reset]: () => new (use('SuitReset'))(),
  [BasicRule.equip_copy]: () => new (use('EquipCopy'))(),
};
const CARD_DIALOG = { order: App.FUI_LAYER_ALERT, calls: ['initEvent', 'setData', 'show'] } as const;

/** What the buttons of the warehouse's detail panels do. */
export class ItemActions implements Record<Action, (record: BagItem, count: number) => void> {
  /**
   * Filled by startTool, one tool for each item type used so far.
   */
  private readonly tools: Record<number, Tool> = {};

  constructor(
    private readonly list: WarehouseList,
    private readonly decomposer: Decomposer,
  ) {}

  decompose(record: BagItem): void {
    this.decomposer.decomposeItem(record);
  }

  use(record: BagItem, count: number): void {
    // A choice gift opens its own dialog, which takes over the record and the count; other items
    // are used at once.
    if (rowOf(record).type === CHOICE_GIFT) moduleLoader().showOptionalGiftTip(record, count);
    else GameService.bag.reqUse(record.id, count, record.page, 1);
  }

  equip(record: BagItem): void {
    const { type } = rowOf(record);
    if (!isPairedType(type)) {
      this.replaceEquip(record);
      return;
    }
    // Paired types have more than one place, so the slot must be found among the worn items.
    // Without a suitable one, the player has to take a piece off first.
    const target = pairedSlot(GameService.bag.getContainer(Page.WORN), type, record.entry);
    if (target) this.replaceEquip(record, target.slot);
    else SystemAlert.showTip(gettext('装备位置满了, 需要先卸下一个{0}', [BasicRule.equip_name(type)]));
  }

  takeOff(record: BagItem): void {
    // Needs a worn record, whose `index` is set.
    GameService.bag.downEquip(record.index!, 1);
    this.followMove();
  }

  jump(): void {
    openModule('zhuangbei', INLAY_TAB);
  }

  startTool(record: BagItem): void {
    const { type } = rowOf(record);
    // The type must be a key of TOOLS; any other would throw here.
    (this.tools[type] ??= TOOLS[type]!()).start();
  }

  rename(record: BagItem): void {
    moduleLoader().held.show({ window: 'ReNameTip1', ...CARD_DIALOG }, record, 1);
  }

  changeSex(): void {
    moduleLoader().held.show({ window: 'ReSexTip', ...CARD_DIALOG });
  }

  destroy(): void {
    // Covers only the tools that were started, while the two dialogs are destroyed by name.
    for (const tool of Object.values(this.tools)) tool.destroy();
    for (const dialog of ['ReNameTip1', 'ReSexTip']) moduleLoader().held.destroy(dialog);
  }

  /** `slot` is named for the paired types only. */
  private replaceEquip(incoming: BagItem, slot = 0): void {
    const { bag } = GameService;
    // A running gem transfer ends with its own equip request, so another one must not cut in.
    if (GemTransfer.I.isRunning) return;
    const send = () => bag.reqUse(incoming.id, 1, incoming.page, 1, 1, slot);
    // Slot 0 is falsy, so an unpaired item of type 5 is looked up under wornKey(5), and a paired
    // one under its slot.
    const worn = bag.getContainer(Page.WORN)?.[wornKey(slot || rowOf(incoming).type)];
    // Until the list is rebuilt, the panel still offers a piece that has just been put on.
    if (worn?.id === incoming.id) return;
    const plan = worn && planGems(worn, incoming);
    // With an empty slot or no gems to move, the item is put on directly, without a question.
    if (!plan) {
      if (send()) this.followMove();
      return;
    }
    const transfer = () => {
      // The transfer receives `send` and puts the item on itself. The index moves only if the
      // transfer has started.
      if (GemTransfer.I.start({ worn, incoming, plan, equip: send })) this.followMove();
    };
    const question = gettext('本次穿戴将会把当前镶嵌宝石继承到新装备!');
    ask({ kind: DefConst.EQUIP_REPLACE_GEM_CANGKU, text: question, onYes: transfer });
  }

  private followMove(): void {
    // With 21 records and the last one selected, the index goes from 20 to 19 and thus from page 2
    // to page 1.
    if (this.list.isPaged) this.list.checkIndex();
  }
}
