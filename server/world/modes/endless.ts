/*
 * Runs one node of the endless mode, from its map to its payout. The constructor takes the
 * selected node from the player's progress, and floorBuilt fills the single floor with packs and
 * altars. Kills turn into energy, coins at stake and fruits; once the energy reaches the node's
 * threshold, the floor counts as beaten and the stay runs down. ended stores the wounds and the
 * record, while closed moves coins and blessings into lasting progress and treats a run without a
 * won settlement as lost.
 */
import { ENDLESS_MAP, ENDLESS_SCENES, ENDLESS_STAGES, FRUITS } from '#content/tables/kit/endless';
import { bossOf, SMALL_KINDS, smallMonsterOf } from '#content/tables/kit/monsters';
import { findFruit, settleFruits } from '#server/modes/endless/fruits';
import {
  beginStage,
  clearsToday,
  coinsOf,
  endlessProgress,
  interestOn,
  nodeRow,
  overview,
  partyStatus,
  payCoins,
} from '#server/modes/endless/progress';
import { Cmd } from '@/core/net/messages';
import { random, randomInt } from '@/engine/random';
import { StateKind } from '@/modes/endless/endlessMessages';
import { getNextId, isBossNode, numberOf, stageOf } from '@/modes/endless/nodes';
import { EventKind } from '@/scene/world/eventKinds';
import { refuse, row } from '../../kit';
import type { Player } from '../../Player';
import { rows } from '../../tables';
import { anyOf } from '../events/gifts';
import type { Mode } from '../Mode';
import { distance } from '../map/cells';
import type { Floor } from '../map/Floor';
import type { Run } from '../Run';
import type { Monster, MonsterPlan } from '../units/Monster';
import { CHAPTER_COUNT } from './dungeon';

/** The mode code of the endless mode. */
export const ENDLESS = 4;

const PACKS = [0.2, 0.38, 0.56, 0.74, 0.92];
/**
 * These are positions in the list of packs, not shares of the way. BOSS_GUARDS has only positions
 * 0 and 1, so a boss node gets one elite leader, at 0.52.
 */
const ELITE_PACKS = [1, 3];
const BOSS_GUARDS = [0.25, 0.52];
const BOSS_PLACE = 0.86;
/** The share of a node's monsters that fills its energy. */
const NEEDED = 0.75;
/** Beyond the highest monster level, stages add power. */
const STRENGTH = { firstLevel: 4, levelsAStage: 2, topLevel: 50, aNode: 0.03, aLevelBeyond: 0.08 };
const MIST = 300_000;
/** How long the party may stay on a node that it has passed. */
const STAY = 60_000;
const CARDS = 3;
const Altar = { whole: 1, broken: 2 } as const;
const ALTAR_REACH = 40;
const COMMON = 1;
const PERCENT = 100;

const blessingRows = () => rows('mEndless.parseWujinCifu');

/**
 * The set drops repeated ids, so cards are drawn until three different ones are there. The table
 * must hold at least CARDS ids for the loop to end.
 */
export function drawOffer(): number[] {
  const offer = new Set<number>();
  while (offer.size < CARDS) offer.add(Number(anyOf(blessingRows()).id));
  return [...offer];
}

/** One node: monsters yield energy, and with enough of it the node is passed, however the party leaves. */
export class EndlessNode implements Mode {
  readonly code = ENDLESS;
  readonly floors = 1;
  readonly floorMessage = 12458;
  /** The node's id. */
  readonly stage: number;
  private readonly progress;
  private readonly row;
  /** What altars have granted; kept only with a victory. */
  private readonly granted: number[] = [];
  private totalWorth = 0;
  private killedWorth = 0;
  private readonly record;

  constructor(private readonly player: Player) {
    this.progress = endlessProgress(player);
    this.stage = this.progress.select;
    this.row = nodeRow(this.stage);
    // The stay is in seconds here, 60 at first; stepped lowers it in this same object, which plan
    // returns.
    this.record = { id: this.stage, door: 0, boss: 0, stay: STAY / 1000 };
  }

  get blessings(): number[] {
    return [...this.progress.blessings, ...this.granted];
  }

  plan() {
    const { stage: id } = this;
    const scene = isBossNode(id) ? 0 : (stageOf(id) + numberOf(id)) % ENDLESS_SCENES.length;
    return { map: ENDLESS_MAP + scene, mist: MIST, record: this.record };
  }

  started(run: Run): void {
    this.player.set({ wjsl_energy: 0, wjsl_cfd_temp: 0, wjsl_cfd_temp_kill: 0 });
    // Blessings go on before the stored percentages are applied, so that hp and energy are shares
    // of the maxima with any buffs counted. The row's own citiao2 is not added to the blessings
    // that a victory stores.
    for (const id of [...this.blessings, Number(this.row.citiao2)]) this.bless(run, id);
    const status = partyStatus(this.player);
    for (const fighter of run.party.fighters) {
      const { hp, mp } = status[fighter.js_id]!;
      fighter.hp = Math.ceil((fighter.maxhp * hp) / PERCENT);
      fighter.energy = Math.round((fighter.maxEnergy * mp) / PERCENT);
    }
  }

  floorBuilt(_run: Run, floor: Floor): void {
    const { stage: id } = this;
    const chapter = ((stageOf(id) - 1) % CHAPTER_COUNT) + 1;
    // Stage 25 wants level 4 + 2 * 25 = 54. The level stops at 50 and the 4 levels beyond become
    // power: with node number 5, 1 + 0.03 * 5 + 0.08 * 4 = 1.47.
    const wanted = STRENGTH.firstLevel + STRENGTH.levelsAStage * stageOf(id);
    const level = Math.min(wanted, STRENGTH.topLevel);
    const common = { level, power: 1 + STRENGTH.aNode * numberOf(id) + STRENGTH.aLevelBeyond * (wanted - level) };
    const small = (): MonsterPlan => ({ ...common, row: smallMonsterOf(chapter, randomInt(1, SMALL_KINDS)) });
    for (const [i, share] of (isBossNode(id) ? BOSS_GUARDS : PACKS).entries()) {
      const first = ELITE_PACKS.includes(i) ? { ...small(), affix: anyOf(rows('jingying')).id } : small();
      floor.addPack(floor.alongWay(share), [first, small(), small()]);
    }
    if (isBossNode(id)) floor.addPack(floor.alongWay(BOSS_PLACE), [{ ...common, row: bossOf(chapter) }]);
    this.totalWorth = floor.monsters.reduce((sum, { worth }) => sum + worth, 0);
    for (const kind of Object.values(Altar)) {
      const place = floor.openPlace();
      if (place) floor.addEvent({ sj_type: EventKind.altar, arg_1: 0, arg_3: kind, x: place.x, y: place.y });
    }
  }

  killed(run: Run, { worth, rank }: Monster): void {
    const { player } = this;
    const threshold = Number(this.row.tongguan);
    this.killedWorth += worth;
    // A boss fills the energy alone. No node can be passed without its boss, which is worth more than may be left
    // alive.
    const share = rank === 'boss' ? 1 : this.killedWorth / (NEEDED * this.totalWorth);
    // With a total worth of 40, 30 fill the energy: 15 killed make a share of 0.5, or 50 of a
    // threshold of 100. The share is capped at 1, and the outer maximum keeps energy from ever
    // falling.
    const energy = Math.max(Number(player.detail.wjsl_energy), Math.floor(Math.min(1, share) * threshold));
    const coins = rank === 'small' ? randomInt(0, 1) : worth;
    player.set({
      wjsl_energy: energy,
      wjsl_cfd_temp: coinsOf(player).atStake + coins,
      wjsl_cfd_temp_kill: Number(player.detail.wjsl_cfd_temp_kill) + coins,
    });
    // Luck raises the chance of one more fruit: with a modifier of 0.3, a roll of 0.7 or more
    // gives two instead of one.
    const fruits = rank === 'small' ? 0 : Math.floor(1 + run.party.leader.modifier('luck') + random());
    for (let i = 0; i < fruits; i++) findFruit(player, anyOf(Object.values(FRUITS)));
    if (energy < threshold) return;
    // Ordinary nodes set this too. Here it means that the node is passed, and from then on stepped
    // counts down the stay.
    run.floor.isBossBeaten = true;
    run.floor.mist.clear();
  }

  /** A client that comes back goes on counting where it was. */
  stepped({ floor }: Run, ms: number): void {
    if (floor.isBossBeaten) this.record.stay = Math.max(0, this.record.stay - ms / 1000);
  }

  ended(run: Run, { get: isWon }: { get?: boolean | number }): void {
    const { progress, player, stage: id } = this;
    // Wounds are stored after a defeat as well. The record and today's count change only for a
    // victory beyond the highest node, so repeating a node raises neither.
    Object.assign(progress.wounds, run.party.statusAfter(!!isWon));
    if (!isWon || id <= progress.highest) return;
    progress.highest = id;
    clearsToday(player).count++;
  }

  /** The settlement shows what is at stake, so it is banked only when the party is home. */
  closed(run: Run): void {
    const { progress, player, stage: id } = this;
    const isWon = !!run.settlement?.get;
    const { banked, atStake } = coinsOf(player);
    // With 100 banked, 20 at stake and a cifu of 10, a victory gains 30 plus the interest on 120.
    // A defeat gains 0, so the bank stays at 100 and the stake is lost.
    const gain = isWon ? atStake + Number(this.row.cifu) + interestOn(banked + atStake) : 0;
    player.set({ wjsl_cfd: banked + gain, wjsl_cfd_temp: 0, wjsl_cfd_temp_kill: 0, wjsl_energy: 0 });
    settleFruits(player, isWon);
    // Winning a boss node completes its stage and begins the next, except after the last stage.
    // Other nodes select the next one, add a pick and make the altars' blessings lasting.
    if (isWon && isBossNode(id)) {
      progress.passed.add(stageOf(id));
      if (stageOf(id) < ENDLESS_STAGES) beginStage(player, stageOf(id) + 1);
    } else if (isWon)
      Object.assign(progress, { select: getNextId(id), picks: progress.picks + 1, blessings: this.blessings });
    player.push(Cmd.req12450, overview(player));
  }

  bless(run: Run, id: number): void {
    const { buff } = row('mEndless.parseWujinCifu', id);
    for (const fighter of run.party.fighters) fighter.addBuff(Number(buff), Infinity);
  }

  /** A whole altar takes coins for any blessing; a broken one gives a common one for nothing. */
  activateAltar(run: Run, slot: number): void {
    const altar = run.floor.events[slot] ?? refuse('请求无效');
    // A non-zero arg_1 marks an altar that has been used. These checks come before payCoins, so a
    // refused request costs nothing.
    if (altar.arg_1 || run.fight || distance(altar, run.party.leader) > ALTAR_REACH) refuse('请求无效');
    const isWhole = altar.arg_3 === Altar.whole;
    if (isWhole) payCoins(this.player);
    const { id, name } = anyOf(blessingRows().filter(({ pinzhi }) => isWhole || pinzhi === COMMON));
    this.granted.push(Number(id));
    this.bless(run, Number(id));
    this.player.session?.toast(`获得：${name}`);
    // The client plays the activation while the event is locked.
    Object.assign(altar, { arg_1: 1, lock: 1 });
    run.floor.sendEvents();
    altar.lock = 0;
    this.player.push(Cmd.req12450, { id: StateKind.blessings, buff: this.blessings });
  }
}
