/*
 * Runs reward tracks whose steps open as a player's progress grows. A `Track` joins a progress
 * function, a list of steps and, per player, the purchase and the claims; progress is read afresh
 * at each question, so nothing has to be updated when it rises. `sell` ties tracks to their pay
 * ids, `servePacts` serves two paid tracks side by side, and the `TIERED` entries pair a free
 * track with a paid one. The tiered tracks also drive red points, sent on entry, after a purchase
 * or claim, and after the deeds that can raise progress.
 */
import { on, onEnter, onPaid, perPlayer } from '#server/api';
import { onDeed } from '#server/deeds';
import { refuse } from '#server/kit';
import { endlessProgress } from '#server/modes/endless/progress';
import type { Player } from '#server/Player';
import { Claims } from '#server/shop/gifts';
import { limitSales } from '#server/shop/products';
import { rows } from '#server/tables';
import { dungeonProgress, STAGES } from '#server/world/modes/dungeon';
import { DefConst } from '@/core/const/DefConst';
import { GameIds } from '@/core/const/GameIds';
import { Cmd } from '@/core/net/messages';
import { nodesUpTo } from '@/modes/endless/nodes';

/** Tracks of rewards that follow the player's progress: the four pacts, and the two tracks with a paid tier. */

interface Step {
  id?: number | undefined;
  need: number | undefined;
  gift: number | undefined;
}

class Track {
  /**
   * Kept per track and player, so buying one track opens no other.
   */
  private readonly state = perPlayer(() => ({ isBought: false, claims: new Claims() }));

  /** Without a pay id it is free. */
  constructor(
    readonly payId: number | null,
    readonly progress: (player: Player) => number,
    readonly steps: () => Step[],
  ) {}

  isOpen(player: Player): boolean {
    return this.payId === null || this.state(player).isBought;
  }

  buy(player: Player): void {
    this.state(player).isBought = true;
  }

  /** 0 not reached or not bought, 1 claimable, 2 claimed. */
  status(player: Player, id: number | undefined): number {
    // An unknown step, or one without a need, counts as 0 and is then never reached, even by a
    // player without progress.
    const need = this.steps().find((step) => step.id === id)?.need ?? 0;
    return this.state(player).claims.status(id!, this.isOpen(player) && need > 0 && this.progress(player) >= need);
  }

  /** The steps that can be claimed; with an id other than 0, only that one. */
  due(player: Player, only = 0): Step[] {
    return this.steps().filter(({ id }) => (!only || id === only) && this.status(player, id) === 1);
  }

  collect(player: Player, only: number): number {
    const due = this.due(player, only);
    // `due` has already checked each step, hence the plain `true`. The number taken is returned so
    // that a caller can refuse when it is 0.
    for (const { id, gift } of due) this.state(player).claims.take(player, id!, true, gift);
    return due.length;
  }
}

const level = (player: Player) => player.detail.level;
const abyssLayer = (player: Player) => Number(player.detail.shenyuan_highest) || 0;
const endlessLayer = (player: Player) => nodesUpTo(endlessProgress(player).highest);
/**
 * Only whole chapters count; a chapter begun adds nothing.
 */
const chapters = (player: Player) => Math.floor(dungeonProgress(player).cleared / STAGES);

/**
 * Returns a function, so the table is read when the steps are asked for and not while this module
 * loads.
 */
const levelSteps = (reward: 'reward1' | 'reward2') => () =>
  rows('mXSHD.parseTouzi').map((one) => ({ id: one.id, need: one.receive, gift: one[reward] }));
const realmSteps = (track: 1 | 2) => () =>
  rows('mXSHD.parseSecretArea').map((one) => ({
    id: one.id,
    need: one[`receive${track}`],
    gift: one[`reward${track}`],
  }));

function sell(tracks: readonly Track[], report: (player: Player) => void): void {
  // A free track has null as its pay id and so matches no payment.
  const soldAs = (payId: number) => tracks.find((track) => track.payId === payId);
  // A pay id of no track here gives true, so other products are not held back.
  limitSales((player, payId) => !soldAs(payId)?.isOpen(player));
  onPaid((player, payId) => {
    soldAs(payId)?.buy(player);
    if (soldAs(payId)) report(player);
  });
}

function servePacts(query: 12407 | 12416, collect: 12408 | 12417, tracks: readonly [Track, Track]): void {
  // Both tracks share their step ids, so the ids of the first serve for both. A step claimed only
  // in the first track reads "1|0"; one that is merely claimable reads 0.
  const record = (player: Player) => ({
    pay: Number(tracks[0].isOpen(player)),
    pay2: Number(tracks[1].isOpen(player)),
    list: Object.fromEntries(
      tracks[0].steps().map(({ id }) => [id, tracks.map((track) => Number(track.status(player, id) === 2)).join('|')]),
    ),
  });
  sell(tracks, (player) => player.push(query, record(player)));
  on(query, ({ player }) => record(player));
  on(collect, ({ player }, { type, id }) => {
    // A `type` other than 0 or 1 finds no track and is refused like an empty claim. An id of 0
    // collects everything due.
    if (!tracks[type]?.collect(player, id)) refuse('暂无奖励可领取');
    player.push(query, record(player));
  });
}

servePacts(12407, 12408, [
  new Track(GameIds.PAY_CONTRACT_ROLE, level, levelSteps('reward1')),
  new Track(GameIds.PAY_CONTRACT_PET, level, levelSteps('reward2')),
]);
servePacts(12416, 12417, [
  new Track(GameIds.PAY_SHENYUAN, abyssLayer, realmSteps(1)),
  new Track(GameIds.PAY_ENDLESS_NIGHTMARE, endlessLayer, realmSteps(2)),
]);

// biome-ignore format: one track a line
const TIERED = [
  { cmd: 12251, table: 'mGift.parseJiangShang', payId: GameIds.XUANSHANG_LLZT, field: 'lfs', progress: level, redKey: DefConst.RP_JSZ },
  { cmd: 12252, table: 'mGift.parseXuanShang', payId: GameIds.XUANSHANG_ZZDT, field: 'zhang', progress: chapters, redKey: DefConst.RP_XSL },
] as const;

const reports = TIERED.map(({ cmd, table, payId, field, progress, redKey }) => {
  const steps = (gift: 'gift1' | 'gift2') => () =>
    rows(table).map((one) => ({ id: one.id, need: one.condition, gift: one[gift] }));
  const tiers = [new Track(null, progress, steps('gift1')), new Track(payId, progress, steps('gift2'))] as const;
  // One point stands for both tiers: it is 1 as soon as either has a step to claim.
  const reportRedPoint = (player: Player) =>
    player.push(Cmd[1441], { [redKey]: Number(tiers.some((tier) => tier.due(player).length > 0)) });
  // Unlike the pacts, this sends the full status of each tier: [2, 1] is claimed in the free one
  // and claimable in the paid one.
  const record = (player: Player) => ({
    [field]: progress(player),
    is_pay: Number(tiers[1].isOpen(player)),
    data: Object.fromEntries(rows(table).map(({ id }) => [id, tiers.map((tier) => tier.status(player, id))])),
  });
  sell(tiers, (player) => {
    // Reads `reports`, which is assigned only after this `map` has ended. That works because the
    // call happens at a purchase, not while the list is being built.
    reportRedPoints(player);
    player.push(cmd, record(player));
  });
  on(cmd, ({ player }, { id }) => {
    // The sum makes both tiers collect; `||` would stop after the free one. Without an id the
    // request only asks for the record.
    if (id && tiers[0].collect(player, id) + tiers[1].collect(player, id) === 0) refuse('暂无奖励可领取');
    reportRedPoints(player);
    return record(player);
  });
  return reportRedPoint;
});

function reportRedPoints(player: Player): void {
  for (const report of reports) report(player);
}
onEnter(({ player }) => reportRedPoints(player));
onDeed('playerLevel', reportRedPoints);
onDeed('runEnded', reportRedPoints);
