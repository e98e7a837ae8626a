/*
 * Tries lost answers at the forge and for a battle skill. The states change the player on the
 * server, while the piece to work on is looked up in the client's bag, so both sides must know the
 * same weapon.
 */
import { changeGood, findGood } from '#server/bag/equipment';
import type { Good, Player } from '#server/Player';
import { battleSkills } from '#server/roles/lineUp';
import { type EventWith, GEvent } from '@/core/events/GEvent';
import { GameService } from '@/core/services/GameService';
import { open, pass } from '../../kit/scenes';
import { testLostAnswers } from './lostLine';

const [INLAY, CRAFT, RECAST, FURNACE] = [0, 1, 2, 3];

/**
 * Looked up anew at each call, and it needs a worn weapon: with the place empty, reading its id
 * would throw.
 */
const weapon = () => GameService.bag.getContainer(0)![GameService.bag.getWearKey(1)]!;
/**
 * Stands in for choosing a piece by hand. The tab is opened first, since the event only reaches
 * windows that listen already; then the window gets time to show the piece.
 */
const putIn = (tab: number, event: EventWith<[ReturnType<typeof weapon>]>) => async () => {
  await open('zhuangbei', tab);
  GEvent.event.notifyEvent(event, weapon());
  await pass(1400);
};
const rich = (player: Player) => player.set({ gold: 5_000_000 });
/**
 * The server's piece is found by the id that the client holds, so the client's bag must be loaded
 * when this runs.
 */
const withWeapon = (fields: Partial<Good>) => (player: Player) => {
  rich(player);
  changeGood(player, findGood(player, weapon().id)!, fields);
};

const PAGES = 196103;
const studying = (player: Player) => {
  rich(player);
  player.gain([[PAGES, 300]]);
  battleSkills(player)[1] = 2;
};

testLostAnswers({
  '12357 a battle skill': { at: ['bdjn_re', 1], taps: ['lanmu1/btn_sz', 'lanmu1/n86'], state: studying },
  '12290 punching': {
    at: putIn(INLAY, GEvent.SELECTED_EQUIP),
    taps: ['"打孔"'],
    state: withWeapon({ baoshi_3: -1 }),
  },
  '12293 crafting': { at: ['zhuangbei', CRAFT], taps: ['btn_hecheng', 'EquipmentHecheng_Tip/btn_ok'], state: rich },
  // What was rolled waits to be kept or discarded, and the window opens without a piece.
  '12295 recasting': {
    at: putIn(RECAST, GEvent.SELECTED_EQUIP_CHONGZHU),
    taps: ['btn_recast'],
    state: withWeapon({ att3: '1;2;7;8' }),
    fleeting: true,
  },
  '13302 harvest of the furnace': { at: ['zhuangbei', FURNACE], taps: ['btn_collect'], once: true },
});
