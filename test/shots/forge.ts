/*
 * Shows the pages of the equipment window and the dialogs that belong to it. Simple scenes open a
 * tab and follow a list of taps; others first change the worn weapon and announce it by an event,
 * or create a dialog themselves. What a scene creates itself it also has to destroy in its undo.
 */
import { given, loader, OPENING, open, pass, type Scene, tap } from '#test/kit/scenes';
import { App } from '@/core/App';
import { type EventWith, GEvent } from '@/core/events/GEvent';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';

/**
 * Looks the worn piece up afresh on each call, so a caller sees the piece as it stands after a
 * change. It needs something worn under key 1.
 */
const weapon = () => GameService.bag.getContainer(0)![GameService.bag.getWearKey(1)]!;

/**
 * The order matters: the piece is changed first, the tab opened next, and the event sent last,
 * when the page is there to receive it. The final wait gives the page twice the usual opening
 * time.
 */
async function putIn(tab: number, event: EventWith<[ReturnType<typeof weapon>]>, fields: object): Promise<void> {
  await given('forge.piece', weapon().id, fields);
  await open('zhuangbei', tab);
  GEvent.event.notifyEvent(event, weapon());
  await pass(2 * OPENING);
}

const taps =
  (tab: number, ...paths: string[]): Scene =>
  async () => {
    await open('zhuangbei', tab);
    for (const path of paths) await tap(path);
  };

const operation =
  (name: 'EquipCopy' | 'EquipReset' | 'SuitReset', ...paths: string[]): Scene =>
  async () => {
    const started = new (use(name))();
    started.start();
    await pass(OPENING);
    for (const path of paths) await tap(path);
    // No window loader opened this dialog, so the scene destroys its own instance.
    return () => started.destroy();
  };

/**
 * Takes the four values in the order of setData. For example, (1, 1, 3, 200) means state 1, kind
 * 1, level 3 and value 200, and the inactive variant differs in passing state 0.
 */
const bonus =
  (...data: [state: number, kind: number, level: number, value: number]): Scene =>
  async () => {
    const tip = new (use('QsqhTip'))();
    // Lifts the tip to the layer of the tips before it is shown, so that it doesn't end up beneath
    // an open window.
    tip.sortingOrder = App.FUI_LAYER_TIPS;
    tip.initEvent();
    tip.setData(...data);
    tip.show();
    await pass(OPENING);
    return () => tip.dispose();
  };

export default {
  inlay: () => putIn(0, GEvent.SELECTED_EQUIP, { baoshi_1: 410004, baoshi_2: 0, baoshi_3: -1 }),
  filter: taps(1, 'tabs/#1', 'filter/btn'),
  async question() {
    await open('zhuangbei', 1);
    loader().showHeCheng1({ data: use('LocalConfig').mStove.getHechengData(3)![3005]!, num: 3 });
    await pass(OPENING);
  },
  batch: taps(1, 'btn_batch'),
  batchQuestion: taps(1, 'btn_batch', 'EquipmentHechengBatch/list/#2'),
  recastPicker: taps(2, '5chongzhu/item'),
  async recast() {
    // The page has no lists to tap until a piece is in it, so this comes before the lock on the
    // second row and the recast.
    await putIn(2, GEvent.SELECTED_EQUIP_CHONGZHU, { att3: '1;2;7;8' });
    await tap('list_old/#1/btn_suo');
    await tap('btn_recast');
    await pass(OPENING);
  },
  smelting: taps(3, 'list_furnace/#0', ...[0, 0, 1, 4].map((row) => `list_item/#${row}/btn_add`)),
  harvest: taps(3, 'btn_collect'),
  copy: operation('EquipCopy', 'EquipSelectUI/list/#1'),
  rerolled: operation('SuitReset', 'EquipSelectUI/list/#0', 'EquipSelectUI/btn_ok', 'AlertTip/n5'),
  bonus: bonus(1, 1, 3, 200),
  bonusInactive: bonus(0, 3, 1, 4),
} satisfies Record<string, Scene>;

/** The recast page begins without a piece. */
export const intended = { '*': [/nothing is in list_cost and list_new and list_old/] };
