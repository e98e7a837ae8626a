/*
 * Runs the errands that characters are sent on from strongholds. `sendOut` checks the party, draws
 * the outcome and sets the end time; `claim` pays once that time has passed, and a rested
 * stronghold gets a new errand when it is next looked up. No timer is involved: the phase of an
 * errand follows from comparing its stored times with the clock.
 */
import { toParts } from '@/config/archive/cells';
import { clock } from '@/engine/clock';
import { random, randomInt } from '@/engine/random';
import { baseChance, chanceOf, chanceSteps, factorsOf, percentages } from '@/home/dispatch/chanceRules';
import type { MissionResult, Reward, Stronghold } from '@/home/dispatch/dispatchMessages';
import { perPlayer } from '../api';
import { Counted, countForQuest } from '../city/quests';
import { onDeed } from '../deeds';
import { refuse, row } from '../kit';
import type { Player } from '../Player';
import { afterSwap } from '../roles/lineUp';
import { ownedRole, ownedRoles } from '../roles/roles';
import { rows } from '../tables';
import { dungeonRecord } from '../world/modes/dungeon';
import { FurnitureSkill, furnitureSkill } from './bonus';

/** How long a claimed stronghold rests before it has a new errand, in seconds. */
const REST = 600;
const GOLD = 210001;
const HOUR = 3600;
/** What each grade of mission pays: always, and at best on top of that. */
const PAY: Readonly<Record<number, readonly [base: readonly Reward[], extra: readonly Reward[]]>> = {
  1: [
    [
      [GOLD, 3000],
      [171001, 2],
    ],
    [[171001, 5]],
  ],
  2: [
    [
      [GOLD, 8000],
      [171001, 4],
    ],
    [[171002, 1]],
  ],
  3: [
    [
      [GOLD, 20000],
      [171002, 1],
    ],
    [[171003, 1]],
  ],
};

/**
 * The phase lies in `time` and `lingqu`: a `time` of 0 is idle, one in the future is under way,
 * and a past one is due until `lingqu` is 1.
 */
interface Errand extends Stronghold {
  /** Decided as the party leaves. */
  outcome?: { isWon: boolean; hasExtra: boolean };
  claimed?: number;
}

const now = (): number => Math.floor(clock.wall() / 1000);

/**
 * The place fixes the grade: 3 gives 1, 4 gives 2, 5 gives 3. The mission is then drawn from that
 * grade.
 */
function newErrand(place: number): Errand {
  const grade = 1 + (place % 3);
  const missions = rows('mPaiQian.parseRenwu').filter(({ jibie }) => Number(jibie) === grade);
  const id = missions[randomInt(0, missions.length - 1)]!.id!;
  const [rewards_jc, rewards_ew] = PAY[grade]!;
  return { rw_id: id, js: 0, wenan: randomInt(0, 1), time: 0, rewards_jc, rewards_ew, lingqu: 0 };
}

/** A mid-game account has sent people out before: one errand was won, one lost, and one ends in a minute. */
const state = perPlayer((player) => {
  const errands: Record<string, Errand> = {};
  for (const { id } of rows('mPaiQian.parseJudian')) errands[id!] = newErrand(id!);
  if (player.isMidGame) {
    Object.assign(errands[2]!, { time: now() - HOUR, outcome: { isWon: true, hasExtra: true } });
    Object.assign(errands[3]!, { time: now() - 2 * HOUR, outcome: { isWon: false, hasExtra: false } });
    const traveller = ownedRoles(player).at(-1)!.js_id;
    Object.assign(errands[5]!, { js: { 1: traveller }, time: now() + 60, outcome: { isWon: true, hasExtra: false } });
  }
  return { errands, hasSeenMap: false };
});

onDeed('heroSwapped', (player, swap) => {
  for (const errand of Object.values(state(player).errands)) if (errand.js) errand.js = afterSwap(errand.js, swap);
});

/** Strongholds that were claimed a while ago have a new errand. */
export function strongholds(player: Player): Record<string, Stronghold> {
  const { errands } = state(player);
  for (const [id, { claimed }] of Object.entries(errands)) {
    // An errand claimed at 1000 is replaced from 1600 on. One that isn't claimed has no `claimed`
    // and stays.
    if (claimed && now() >= claimed + REST) errands[id] = newErrand(Number(id));
  }
  // Leaves out `outcome`, or the client could tell the result before the party is back.
  return Object.fromEntries(Object.entries(errands).map(([id, { outcome: _, claimed: __, ...told }]) => [id, told]));
}

export function mapSeen(player: Player, sees: boolean): number {
  const own = state(player);
  own.hasSeenMap ||= sees;
  return Number(own.hasSeenMap);
}

function errandAt(player: Player, id: unknown): Errand {
  // Called for its renewal of rested strongholds, so that the lookup below finds the new errand.
  strongholds(player);
  const { errands } = state(player);
  return Object.hasOwn(errands, String(id)) ? errands[String(id)]! : refuse('请求无效');
}

const isOver = ({ time, lingqu }: Errand): boolean => time > 0 && time <= now() && !lingqu;

/** Errands at a time, by the progress in the dungeon. */
function limit(player: Player): number {
  const { dxc_highest_zhoumu, dxc_highest_zhangjie, dxc_highest_guanqia } = dungeonRecord(player);
  // Chapter 3, stage 4 becomes 34; from the second cycle on, a flat 200 is used instead.
  const reached = dxc_highest_zhoumu > 1 ? 200 : 10 * dxc_highest_zhangjie + dxc_highest_guanqia;
  const steps = toParts(row('mPaiQian.parseSheZhi', 1).pqxd, '|').map((step) => toParts(step).map(Number));
  // The last step reached wins, so the setting must list its steps in ascending order. With none
  // reached the limit is 0 and `sendOut` refuses.
  return steps.findLast(([, chapter = 0, stage = 0]) => 10 * chapter + stage <= reached)?.[0] ?? 0;
}

/** Sends characters out. Answers the end of the errand. */
export function sendOut(player: Player, id: unknown, slots: unknown): number {
  const errand = errandAt(player, id);
  const all = Object.values(state(player).errands);
  if (errand.time) refuse('派遣正在进行中...');
  // An errand counts towards the limit until it is recalled or renewed: `time` stays set when it
  // is over and through the rest after a claim.
  if (all.filter(({ time }) => time).length >= limit(player)) refuse('可派遣任务已达上限');
  const mission = row('mPaiQian.parseRenwu', errand.rw_id);
  const party = Object.entries(slots ?? {}).map(([slot, role]) => [slot, Number(role)] as const);
  const ids = party.map(([, role]) => role);
  const away = all.flatMap(({ js }) => Object.values(js || {}));
  // Refuses an empty party, a character named twice, a slot outside 1 to `weizhi` and a character
  // the player doesn't own. The code below relies on that ownership when it reads levels.
  const isValid =
    party.length > 0 &&
    new Set(ids).size === ids.length &&
    party.every(([slot, role]) => Number(slot) >= 1 && Number(slot) <= mission.weizhi && ownedRole(player, role));
  if (!isValid) refuse('请求无效');
  if (ids.some((role) => away.includes(role))) refuse('该角色已派遣在其他任务中');

  const grade = Number(mission.jibie);
  const step = chanceSteps(row('mPaiQian.parseSheZhi', 1).hdgailv).find(([one]) => one === grade) ?? [];
  const members = ids.map((role) => {
    const { att, zhongzu, zhenying, pqskill, star } = row('mRole.parseRole', role);
    const base = baseChance(step, Number(star), ownedRole(player, role)!.level);
    return { att, zhongzu, zhenying, pqskill, base };
  });
  const { chance, timeDown, isTurned } = chanceOf(members, grade, factorsOf(mission.factor), step[4] ?? 0);
  const [success, extra] = percentages(chance, isTurned);
  const isWon = 100 * random() < success;
  errand.js = Object.fromEntries(party);
  // Hours become seconds: a mission of 4 hours with a `timeDown` of 1 takes 10800, and a furniture
  // value of 500 takes off another 30.
  errand.time =
    now() +
    (mission.time - timeDown) * HOUR -
    Math.floor((60 * furnitureSkill(player, FurnitureSkill.TAILWIND)) / 1000);
  errand.outcome = { isWon, hasExtra: isWon && 100 * random() < extra };
  return errand.time;
}

export function recall(player: Player, id: unknown): void {
  const errand = errandAt(player, id);
  if (errand.time <= now()) refuse('任务不在进行中');
  // `rw_id` stays, so the same mission can be sent out again, with a new draw.
  Object.assign(errand, { js: 0, time: 0, outcome: undefined });
}

/** Pays one errand that is over, or all of them. */
export function claim(player: Player, id: unknown): Record<string, MissionResult> {
  const { errands } = state(player);
  // An `id` that is 0, missing or not a number selects every errand that is due.
  const due = Object.entries(errands).filter(
    ([place, errand]) => isOver(errand) && (!Number(id) || place === String(id)),
  );
  if (!due.length) refuse('当前暂无奖励可领取');
  countForQuest(player, Counted.DISPATCHES, due.length);
  return Object.fromEntries(
    due.map(([place, errand]) => {
      // The base pay goes out after a lost errand, too; the extra depends on the draw.
      const rewards_ew = errand.outcome?.hasExtra ? errand.rewards_ew : [];
      player.gain([...errand.rewards_jc, ...rewards_ew]);
      // `js` 0 frees the characters, `claimed` starts the rest, and `lingqu` keeps the errand from
      // being paid twice.
      Object.assign(errand, { lingqu: 1, js: 0, claimed: now() });
      const { rw_id, rewards_jc, outcome } = errand;
      return [place, { state: Number(!!outcome?.isWon), rw_id, rewards_jc, rewards_ew }];
    }),
  );
}

/** Lets the errands that run end now. */
export function endErrands(player: Player): void {
  // A second in the past makes `isOver` true at once. Idle errands have a `time` of 0 and are
  // passed over, and the drawn outcome stays.
  for (const errand of Object.values(state(player).errands)) if (errand.time > now()) errand.time = now() - 1;
}
