/*
 * Tests inviting a partner, accepting an invitation and ending a pact when the chat connection
 * drops or the button is tapped twice. No entry is marked once, so each state must undo what the
 * previous send achieved by rewriting the player's bonds on the server.
 */
import { bondsOf } from '#server/modes/partners';
import { startOf } from '#server/shop/Purchases';
import type { UIObject } from '@/engine/ui';
import { closeTrade, openTrade, runOnly } from '../../kit/eventTrade';
import { pass, tap } from '../../kit/scenes';
import { find } from '../../kit/screen';
import { type Tapped, testLostAnswers } from './lostLine';

/** Made-up players of the sample server. */
const [FRIEND, ASKING, STRANGER] = [700_004, 700_006, 700_020];
const DAY = 86_400_000;

/**
 * The pause after the tab is tapped comes before the id is typed, as the input field is looked up
 * only then.
 */
function partners(tab: number, how: Omit<Tapped, 'at'>): Tapped {
  return {
    at: async () => {
      await openTrade('dice', 'partners');
      await tap(`tabs/#${tab}`);
      await pass(500);
      if (tab === 1) (find('tqz_2/input') as UIObject).text = String(STRANGER);
    },
    close: () => closeTrade('dice'),
    chat: true,
    ...how,
  };
}

const CASES: Record<string, Tapped> = {
  '12954 invites a player': partners(1, {
    taps: ['btn_find', 'tqz_tc3/n21'],
    state: (player) => bondsOf(player, 'diceBoard').pacts.delete(STRANGER),
  }),
  '12955 accepts an invitation': partners(1, {
    taps: ['tqz_2/list/#0/btn_accept', 'tqz_tc1/n9'],
    // Clearing the requests first leaves ASKING as the only one, so the tap on row #0 can't accept
    // somebody else.
    state: (player) => {
      const { pacts, requests } = bondsOf(player, 'diceBoard');
      pacts.delete(ASKING);
      requests.clear();
      requests.add(ASKING);
    },
  }),
  '12951 ends a pact': partners(0, {
    taps: ['tqz_1/list/#0/btn_remove', 'tqz_tc1/n9'],
    // Leaves a single pact, begun one day before today's start, so row #0 is FRIEND.
    state: (player) => {
      const { pacts } = bondsOf(player, 'diceBoard');
      pacts.clear();
      pacts.set(FRIEND, { since: startOf('day') - DAY, shared: 0 });
    },
  }),
};

testLostAnswers(CASES, (game) => game.play(() => runOnly('dice')));
