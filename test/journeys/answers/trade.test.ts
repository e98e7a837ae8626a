/*
 * Tests purchases in four event shops, and rewards, tasks and experience of three passes, when the
 * line is lost or a button is tapped twice. The two builders, shop and pass, turn a name into a
 * case that chooses the running event each time it opens its window, since all cases share one
 * game. Text after the id keeps entries of the same command apart, as with the two shops under
 * 12921.
 */
import { modePass } from '#server/modes/modePasses';
import { rows } from '#server/tables';
import { use } from '@/core/registry';
import { closeTrade, openTrade, runOnly, type TradeName } from '../../kit/eventTrade';
import { openModePass, PASSES, type PassName } from '../../kit/modePasses';
import { given } from '../../kit/scenes';
import { type Tapped, testLostAnswers } from './lostLine';

const STONES = 210002;
const DATA = { dice: 'FuWengData', sands: 'SandsData', lingJian: 'LingJianData', xingHong: 'XingHongData' } as const;

function shop(name: TradeName): Tapped {
  return {
    at: async () => {
      await runOnly(name);
      await openTrade(name, 'shop');
    },
    close: () => closeTrade(name),
    taps: ['list/#2', 'DealDialog/btn_ok'],
    // Index 2 must match the tapped row list/#2. The player gains exactly the price of that good,
    // in its own currency, before each send.
    state: (player) => {
      const good = rows(`${DATA[name]}.parse_hd_shop`)[2]!;
      player.gain([[Number(good.huobi), Number(good.price)]]);
    },
  };
}

const EVENTS = ['diceBoard', 'sands', 'lingJian', 'xingHong', 'fogIsland'];

/**
 * What is passed as more is spread last and replaces the defaults, so the experience cases swap
 * the state below for their own.
 */
function pass(name: PassName, taps: string[], more: Partial<Tapped> = {}): Tapped {
  const { registry, event } = PASSES[name];
  return {
    // The other listed events are ended too, as an earlier case may have left one running.
    at: async () => {
      for (const one of EVENTS) await given(one === event ? 'calendar.begins' : 'calendar.ends', one);
      await openModePass(name);
    },
    close: () => (use(registry).I as unknown as { delZhanlingWin(): void }).delZhanlingWin(),
    taps,
    // Fills up to 720 instead of adding a fixed amount: from 500 it gains 220, and the next call
    // gains nothing.
    state: (player) => {
      const own = modePass(player, event);
      if (own && own.exp < 720) own.gain(720 - own.exp);
    },
    ...more,
  };
}

const REWARD = ['levels/#4/track0/#0'];
const TASK = ['tabs/#1', 'tasks/#0/btn_claim'];
const EXP = ['btn_exp', 'PurchaseExpTip/btn_ok'];
const once = { once: true } as const;
const task = { ...once, back: ['tabs/#1'] };
/**
 * Takes only type 1 for a claim, so other requests with the same id pass through uncounted and
 * don't cut the line.
 */
const all = ({ type }: { type: unknown }) => Number(type) === 1;
/**
 * Not marked once, so the purchase is repeated and each send needs its own 500 stones.
 */
const exp: Partial<Tapped> = { state: (player) => player.gain([[STONES, 500]]) };

testLostAnswers({
  '12921 shop of the dice board': shop('dice'),
  '12921 shop of the sands': shop('sands'),
  '12591 shop of the scarlet omen': shop('xingHong'),
  '12791 shop of the spirit sword': shop('lingJian'),
  '12594 rewards of the pass': pass('XingHong', REWARD, once),
  '12596 its tasks': pass('XingHong', TASK, task),
  '12597 its experience': pass('XingHong', EXP, exp),
  '13121 rewards of the fog island': pass('MiWu', REWARD, once),
  '13123 its tasks': pass('MiWu', TASK, task),
  '13124 its experience': pass('MiWu', EXP, exp),
  '13321 rewards of the ruined domain': pass('RDomain', REWARD, once),
  '13323 its tasks': pass('RDomain', TASK, task),
  '13324 its experience': pass('RDomain', EXP, exp),
  '12593 all of them': pass('XingHong', ['btn_all'], { ...once, claims: all, fleeting: true }),
  '13120 all of the fog island': pass('MiWu', ['btn_all'], { ...once, claims: all, fleeting: true }),
  '13320 all of the ruined domain': pass('RDomain', ['btn_all'], { ...once, claims: all, fleeting: true }),
});
