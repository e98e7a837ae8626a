/*
 * Describes claims, purchases and games on the pages of the autumn hub as cases for
 * `testLostAnswers`. Single states supply what one page needs, such as turned cards, stamps or a
 * claimed piece. The function at the end prepares what several pages draw on: counted progress,
 * the hidden prizes and tape.
 */
import { STAMPS } from '#content/tables/kit/stamps';
import { claimPiece, feastOf, hidePrizes } from '#server/activities/autumn';
import { renew, row } from '#server/kit';
import { given } from '../../kit/scenes';
import { type Tapped, testLostAnswers } from './lostLine';

const TAPE = 210023;
const hub = (page: number) => ['guoqinghuodong', page] as const;
const byType = ({ type }: { type: unknown }) => Number(type) === 1;
const byId = ({ id }: { id: unknown }) => Number(id) > 0;

const CASES: Record<number, Tapped> = {
  12535: { at: hub(7), taps: ['steps/#0/btn_claim'], once: true },
  12557: { at: hub(6), taps: ['packs/#0/btn_buy'], once: true, reorders: true },
  12802: { at: hub(4), taps: ['tasks/#0/btn_claim'] },
  12803: { at: hub(3), taps: ['lanmu6/btn_get'], claims: byType, once: true },
  12830: { at: hub(1), taps: ['lanmu2/btn_claim'], claims: byType, once: true },
  12833: {
    at: hub(5),
    taps: ['lanmu8/btn_tasks', 'rows/#0/btn_claim'],
    back: ['lanmu8/btn_tasks'],
    // The turned cards are written straight into the server's data, so 12832, which only asks, is
    // renewed afterwards to tell of them.
    state: (player) => {
      feastOf(player).cards.turned = 5;
      renew(player, 12832, {});
    },
    once: true,
  },
  12835: {
    at: hub(5),
    taps: ['lanmu8/cards/#3'],
    show: 2500,
    once: true,
  },
  12840: {
    at: hub(8),
    taps: ['lanmu7/btn_exchange'],
    // Four of each stamp, whichever the exchange asks for.
    state: (player) => player.gain(STAMPS.map(({ id }) => [id, 4])),
    claims: byType,
    show: 2500,
  },
  12846: { at: hub(0), taps: ['guoqing_ui/pieces/#1'], back: ['guoqing_ui/pieces/#1'], once: true },
  12847: {
    at: hub(0),
    taps: ['lanmu1/row1'],
    // Claims the piece only if it isn't there yet, so running this twice does no harm.
    state: (player) => !feastOf(player).pieces.has(3) && claimPiece(player, 3),
    once: true,
  },
  12851: { at: hub(2), taps: ['lanmu3/btn_throw'], show: 3000 },
  12852: {
    at: hub(2),
    taps: ['lanmu3/btn_rewards', 'rows/#0/btn_claim'],
    claims: byId,
    back: ['lanmu3/btn_rewards'],
    once: true,
  },
};

testLostAnswers(CASES, async (game, player) => {
  await game.play(() => given('autumn.counted', 500));
  // The pool is text with entries between bars, of which the first `limitation` are used.
  // `parseFloat` keeps the number at the start of each: '5;2|7;1|9;3' with a limit of 2 gives 5
  // and 7. It ignores the index that `map` passes along, which `parseInt` would take for a radix.
  const { pool, limitation } = row('GqbbData.parse_hd_xiaochu_pool', 1);
  hidePrizes(player, pool.split('|').slice(0, limitation).map(Number.parseFloat));
  player.gain([[TAPE, 3]]);
});
