/*
 * Describes what players draw, buy and claim in the classic box, the spring and new year events,
 * the anniversary and a returning event, as cases for `testLostAnswers`. Small helpers build the
 * places and the states on the server, such as items to pay with, a raised draw count or a
 * completed purchase. Cases without a `state` rely on what a player has anyway or on the kills
 * announced at the end.
 */
import { boardOf, LOT } from '#server/activities/festival/draws';
import { announce } from '#server/deeds';
import type { Player } from '#server/Player';
import { completePurchase } from '#server/shop/products';
import { wishes } from '#test/states/festival';
import { use } from '@/core/registry';
import type { UIInput } from '@/engine/ui/UIInput';
import { open } from '../../kit/scenes';
import { find } from '../../kit/screen';
import { type Tapped, testLostAnswers } from './lostLine';

const KEY = 210076;
const DRAW = 7000;
/**
 * Accepts an id above 0, as number or as text: '3' passes, 0 does not, and neither does a missing
 * id, which becomes NaN.
 */
const byId = ({ id }: { id: unknown }) => Number(id) > 0;
const byType = ({ type }: { type: unknown }) => Number(type) > 0;

/**
 * A place is the list of arguments for `open`: the key of the window, then its page.
 */
const classic = (page: number) => ['huodongbox', page] as const;
const spring = (page: number) => ['chunjiehuodong', page] as const;
const newYear = (page: number) => ['yuandanhuodong', page] as const;
/**
 * Raises the count of draws to 100 and never lowers it: 40 becomes 100, while 250 stays. The cases
 * that claim a reward for draws start from here.
 */
const drawn = (name: 'classic' | 'spring' | 'anniversary') => (player: Player) => {
  const board = boardOf(player, name);
  board.count = Math.max(board.count, 100);
};
/**
 * Goes through the shop's own completion of a purchase instead of writing to a counter of an
 * event, so whatever hangs on a purchase follows from it.
 */
const paid = (player: Player) => completePurchase(player, 1, 648);
const lots = (player: Player) => player.gain([[LOT, 10]]);

const CASES: Record<string, Tapped> = {
  '12542 draw of the classic box': {
    at: classic(0),
    taps: ['lanmu1/btn_one'],
    state: (player) => player.gain([[KEY, 1]]),
    show: DRAW,
  },
  '12543 its rewards': { at: classic(0), taps: ['list_reward/#3'], state: drawn('classic'), once: true },
  '12545 its tasks': { at: classic(1), taps: ['tasks/#0/btn_claim'], once: true },
  '12547 its packs': { at: classic(2), taps: ['packs/#1/btn_buy'] },
  '12549 its recharges': { at: classic(3), taps: ['steps/#0/btn_claim'], state: paid, once: true },
  '13100 piggy bank': { at: spring(6), taps: ['parts/#0'], claims: byType, once: true },
  '13102 draw of the spring box': { at: spring(2), taps: ['lanmu1/btn_one'], state: lots, show: DRAW },
  '13103 its rewards': { at: spring(2), taps: ['list_reward/#3'], state: drawn('spring'), once: true },
  '13106 its shop': {
    // This shop opens by a method of its own, not by a key and a page, so the case also has to
    // name the method that closes it.
    at: () => use('ChunJieCom').I.show_chunJieBoxShop_BGA(),
    close: () => use('ChunJieCom').I.close_chunJieBoxShop_BGA(),
    taps: ['list/#2', 'btn_ok'],
    state: (player) => player.gain([[214002, 500]]),
    show: 4000,
  },
  '13108 its recharges': { at: spring(3), taps: ['steps/#0/btn_claim'], once: true },
  '13110 its packs': { at: spring(5), taps: ['packs/#0/btn_buy'], once: true, reorders: true },
  '13111 its days': { at: spring(0), taps: ['days/#3'], claims: byId, once: true },
  '13113 its fund': { at: spring(7), taps: ['levels/#4/track0/#0'], once: true },
  '13022 wishes': { at: newYear(3002), taps: ['lanmu9/btn_one'], state: lots, show: DRAW },
  '13023 stages of the wishes': {
    at: newYear(3002),
    taps: ['stages/#0'],
    state: (player) => wishes(player, 500),
    once: true,
  },
  '13035 recharges of the new year': { at: newYear(3009), taps: ['steps/#0/btn_claim'], state: paid, once: true },
  '13037 its packs': { at: newYear(3007), taps: ['packs/#0/btn_buy'], once: true, reorders: true },
  '13039 its tasks': { at: newYear(3004), taps: ['tasks/#0/btn_claim'], once: true },
  '12711 what returning players earn': { at: newYear(3011), taps: ['lanmu14/rewards/#0'], once: true },
  '12715 an invitation': {
    // Taps can't enter text, so the id of the invited player is written into the field here,
    // before the button is tapped. The page must be open by then, or there is no field to find.
    at: async () => {
      await open('yuandanhuodong', 3012);
      (find('lanmu16/friend') as UIInput).text = '880101';
    },
    taps: ['lanmu16/btn_invite', 'Alert/btn1'],
    once: true,
  },
  '13222 draw of the anniversary': { at: newYear(3013), taps: ['lanmu18/btn_one'], state: lots, show: DRAW },
  '13223 its rewards': { at: newYear(3013), taps: ['list_reward/#3'], state: drawn('anniversary'), once: true },
  '13225 its shop': {
    at: () => use('BgActivityCom').I.show_HuoDongBox_AnniversaryShop(),
    close: () => use('BgActivityCom').I.close_HuoDongBox_AnniversaryShop(),
    taps: ['list/#1', 'btn_ok'],
    state: (player) => player.gain([[210049, 500]]),
    once: true,
  },
  '13226 its new goods': {
    // The same window as for 13225, but other goods are asked for here, and the state hands out
    // another item: 210002 instead of 210049.
    at: () => use('BgActivityCom').I.show_HuoDongBox_AnniversaryShop(),
    close: () => use('BgActivityCom').I.close_HuoDongBox_AnniversaryShop(),
    taps: ['lanmu19/btn_refresh', 'btn1'],
    state: (player) => player.gain([[210002, 500]]),
  },
  '13033 shop of the new year': {
    at: () => use('BgActivityCom').I.show_huoDongBoxShop_BGA(),
    close: () => use('BgActivityCom').I.close_huoDongBoxShop_BGA(),
    taps: ['list/#2', 'btn_ok'],
    state: (player) =>
      player.gain([
        [210046, 500],
        [210047, 500],
      ]),
    show: 4000,
  },
  '13051 tasks of the event that returns': {
    at: ['huodongzailin', { index: 7, type: 2 }],
    taps: ['tasks/#0/btn_get'],
    once: true,
  },
};

// The task cases 12545, 13039 and 13051 have no `state`; their progress has to come from here.
testLostAnswers(CASES, (_, player) => {
  // Forty separate deeds of one kill each, all of an ordinary monster, so nothing that asks for a
  // boss moves on.
  for (let i = 0; i < 40; i++) announce(player, 'kill', { monster: 1, isBoss: false });
});
