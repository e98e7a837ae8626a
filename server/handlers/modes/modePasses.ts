/*
 * Runs the passes of the modes: their state, level rewards, tasks, bought experience and the paid
 * track. Requests find the player's pass through the `of` function in PASSES. Deeds, such as
 * gaining a token, ending a fight or spending stamina, go through openPasses instead and add
 * experience or task counts. Where a deed changes a pass, tell renews both its state and its
 * tasks.
 */
import { MODE_PASSES, type PassDeed, type PassMode } from '#content/tables/kit/modePasses';
import { on, onEnter, onNewDay, onPaid } from '#server/api';
import { onDeed } from '#server/deeds';
import { grant, LEVELS } from '#server/features/pass/passes';
import { count, pay, refuse, renew, times } from '#server/kit';
import {
  doorMode,
  doorPass,
  lastPass,
  type ModePass,
  mailPasses,
  modePass,
  openPasses,
} from '#server/modes/modePasses';
import type { Player } from '#server/Player';
import { limitSales } from '#server/shop/products';
import { Cmd } from '@/core/net/messages';

const STAMINA = 210005;
/**
 * With 250 gathered, expOf gives 50. Once nothing is missing it gives 100, where the remainder
 * alone could show an empty bar.
 */
const EXP_PER_LEVEL = 100;
const NOTHING_DUE = '当前没有奖励可领取！';

const fogIsland = (player: Player) => modePass(player, 'fogIsland');
const ruinedDomain = (player: Player) => modePass(player, 'ruinedDomain');

/** Messages of the passes, and whose they are. */
const PASSES = [
  { state: 12593, claim: 12594, tasks: 12595, task: 12596, exp: 12597, of: doorPass },
  { state: 13120, claim: 13121, tasks: 13122, task: 13123, exp: 13124, of: fogIsland },
  { state: 13320, claim: 13321, tasks: 13322, task: 13323, exp: 13324, of: ruinedDomain },
] as const;

/**
 * Without a pass the numbers are 0 and the list is empty, so the client still gets a complete
 * reply.
 */
const progress = (pass: ModePass | undefined) => ({
  need_exp: pass?.missing ?? 0,
  list: pass?.levelRecords() ?? [],
});

/** What is gathered in the level; the highest one is full. */
const expOf = (pass: ModePass | undefined): number =>
  pass?.missing === 0 ? EXP_PER_LEVEL : (pass?.exp ?? 0) % EXP_PER_LEVEL;

/** Claims all that is due if asked to, and answers the state in any case. */
function answer<S>(player: Player, pass: ModePass | undefined, claimsAll: number | undefined, state: () => S): S {
  // Claims on both tracks, 0 and 1. When no claim is asked for, LEVELS merely serves as a list
  // that isn't empty, so that the check below passes.
  const claimed = claimsAll ? [0, 1].flatMap((track) => pass?.claim(player, LEVELS, track) ?? []) : LEVELS;
  // The state is built after the claims and so includes them. A refusal carries it as well.
  return claimed.length ? state() : refuse(NOTHING_DUE, state());
}

on(Cmd[12593], ({ player }, { type }) =>
  answer(player, doorPass(player), type, () => {
    const mode = doorMode(player);
    // Claims go to doorPass, but the state shown comes from lastPass of the door's mode.
    const pass = mode && lastPass(player, mode);
    const exp = expOf(pass);
    return {
      gwzl_level: pass?.level ?? 0,
      gwhd_zljy: exp,
      ljzc_zljy: exp,
      zl_active: pass?.isVIP ?? 0,
      ...progress(pass),
    };
  }),
);

// These two passes share one reply shape, which differs from the door's in its field names and its
// start time.
for (const [state, mode] of [
  [13120, 'fogIsland'],
  [13320, 'ruinedDomain'],
] as const) {
  on(state, ({ player }, { type }) =>
    answer(player, modePass(player, mode), type, () => {
      const pass = lastPass(player, mode);
      return {
        mwzl_level: pass?.level ?? 0,
        mwhd_zljy: expOf(pass),
        mwzl_active: pass?.isVIP ?? 0,
        mwzl_start_time: Math.round((pass?.number ?? 0) / 1000),
        ...progress(pass),
      };
    }),
  );
}

for (const { state, claim, tasks, task, exp, of } of PASSES) {
  on(claim, ({ player }, { zl_type, id }) => {
    // The client numbers the tracks from 1, the pass from 0: zl_type 2 claims on track 1. Without
    // a pass the claim is undefined and is refused like an empty one.
    if (!of(player)?.claim(player, [count(id, LEVELS.length)], count(zl_type, 2) - 1).length) refuse(NOTHING_DUE);
    renew(player, state, {});
    return {};
  });
  on(tasks, ({ player }) => ({ list: of(player)?.taskRecords() ?? [] }));
  on(task, ({ player }, { id }) => {
    const pass = of(player) ?? refuse('活动已经结束了');
    pass.claimTask(player, id);
    renew(player, tasks, {});
    return {};
  });
  on(exp, ({ player }, { exp: amount }) => {
    const pass = of(player) ?? refuse('活动已经结束了');
    // No more can be bought than is missing up to the highest level.
    const bought = count(amount, pass.missing);
    // Paid before the gain, so a payment that is refused leaves the pass as it was.
    pay(player, times(String(pass.row.level_buy), bought));
    pass.gain(bought);
    renew(player, state, {});
    return {};
  });
}

/**
 * Finds the messages by the identity of the pass object. The pass must therefore be one that an
 * `of` in PASSES returns for this player, or the destructuring throws.
 */
function tell(player: Player, pass: ModePass): void {
  const { state, tasks } = PASSES.find(({ of }) => of(player) === pass)!;
  renew(player, state, {});
  renew(player, tasks, {});
}

onDeed('gained', (player, { entry, count }) => {
  for (const pass of openPasses(player).filter(({ mode }) => MODE_PASSES[mode].token === entry)) {
    // Tokens turn into experience one for one.
    pass.gain(count);
    tell(player, pass);
  }
});

const soldAt = (payId: number) =>
  (Object.keys(MODE_PASSES) as PassMode[]).find((one) => MODE_PASSES[one].payId === payId);
/**
 * For a product that is no pass, soldAt gives undefined, which matches no open pass.
 */
const passSoldAt = (player: Player, payId: number) => openPasses(player).find(({ mode }) => mode === soldAt(payId));

// A track that the player owns, or of a pass that is over, isn't for sale: it would give nothing.
limitSales((player, payId) => !soldAt(payId) || passSoldAt(player, payId)?.isVIP === 0);

onPaid((player, payId) => {
  const pass = passSoldAt(player, payId);
  // A pass that already has the paid track is left alone, so its gift isn't granted twice.
  if (!pass || pass.isVIP) return;
  pass.isVIP = 1;
  grant(player, Number(pass.row.gift_id));
  tell(player, pass);
});

/**
 * Without a list of modes every open pass counts the deed; an empty list means none of them.
 * Passes are told only when their count reports a change.
 */
function countTask(player: Player, modes: readonly PassMode[] | undefined, what: PassDeed, count = 1): void {
  for (const pass of openPasses(player)) {
    if (modes && !modes.includes(pass.mode)) continue;
    if (pass.count(what, count)) tell(player, pass);
  }
}

/** Modes whose runs are one fight, by the code of their line-up. */
const FIGHTS: Readonly<Record<number, readonly PassMode[]>> = {
  6: ['diceBoard', 'sands'],
  7: ['diceBoard', 'sands'],
};
/** The same where a fight counts however it ends: its boss keeps its wounds. */
const CHALLENGES: typeof FIGHTS = { 5: ['xingHong'], 10: ['lingJian'] };

onDeed('played', (player, { mode, what, count }) => countTask(player, [mode], what, count));
onDeed('runEnded', (player, { mode, won }) => {
  // A won fight of mode 6 counts for diceBoard and sands, a lost one gives the empty list and
  // counts for nothing. Mode 5 counts for xingHong either way.
  countTask(player, CHALLENGES[mode] ?? (won ? FIGHTS[mode] : undefined) ?? [], 'fight');
});
onDeed('spent', (player, { entry }) => entry === STAMINA && countTask(player, undefined, 'stamina'));
onEnter(({ player }) => mailPasses(player));
onNewDay((player) => {
  // Comes before the renewals, so that the states sent already show what it changed.
  mailPasses(player);
  // All passes, since some have just closed.
  for (const { state, tasks } of PASSES) {
    renew(player, state, {});
    renew(player, tasks, {});
  }
});
