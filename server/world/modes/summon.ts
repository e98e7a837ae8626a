/*
 * Builds the fight against one summoned boss, whose remaining health is carried from fight to
 * fight in ten-thousandths. The state lives in the closure: floorBuilt sets the boss and its
 * starting health, and stepped notes the first blow, from which the time limit runs. Both the
 * limit and the boss's fall end in finish. The ended hook then works out health, damage and time
 * from that state and hands them to the caller's callback.
 */
import { POTIONS } from '#content/tables/kit/drops';
import { LAIRS, levelOf } from '#content/tables/kit/summon';
import type { FightStatus } from '@/modes/summon/summonMessages';
import type { SummonEventName } from '../../../content/tables/kit/summonTokens';
import { bossOfRotation, EVENTS } from '../../modes/summon/rules';
import type { FightReport, SummonedBoss } from '../../modes/summon/Summoning';
import type { Player } from '../../Player';
import { supply } from '../loot/adventureBag';
import type { Mode } from '../Mode';
import type { Run } from '../Run';
import { Grown, type Modifiers } from '../units/buffs';
import type { Monster } from '../units/Monster';

const FULL = 10_000;
const BOSS_PLACE = 0.75;
const POTION_STOCK = 3;
const REVIVES = 1;
/** The fight ends this long after its first blow, since nobody can leave it. */
const FIGHT_TIME = 180_000;
/** The boss's fall is seen before the fight ends. */
const FALL = 1500;
const OVER = 1;

/** Summoned bosses strike more softly than others, and last much longer. */
const toughness = (stars: number) => ({ power: 0.3 + 0.04 * stars, life: 8 + 2 * stars });

export interface SummonFight extends Mode {
  status(run: Run): FightStatus;
}

/** A fight against a summoned boss, which keeps its wounds until the next one. */
export function summonFight(
  player: Player,
  event: SummonEventName,
  summoned: Readonly<SummonedBoss>,
  aid: Modifiers,
  ended: (report: FightReport) => void,
): SummonFight {
  const { difficulty, stars, rotation, affixes } = summoned;
  const { monster, shuxing } = bossOfRotation(event, rotation);
  const { map, skills } = LAIRS[monster]!;
  const level = levelOf(difficulty);
  // Assigned in floorBuilt, which must therefore run before the ended hook reads it.
  let boss: Monster;
  let strength = 0;
  /** On the run's clock. */
  let firstBlow: number | null = null;

  const timeUsed = (run: Run) => (firstBlow === null ? 0 : run.now - firstBlow);
  const status = (run: Run): FightStatus => ({
    type: run.settlement ? OVER : 0,
    left: Math.max(0, FIGHT_TIME - timeUsed(run)),
    limit: FIGHT_TIME,
    runs: Number(firstBlow !== null && !run.settlement),
  });
  const tell = (run: Run) => run.send(EVENTS[event].status, status(run));
  // The time limit and the delayed fall can both lead here, so a run that is already settled is
  // left alone. Settling comes before the push, because status reports OVER only once a settlement
  // exists.
  const finish = (run: Run, won: boolean) => {
    if (run.settlement) return;
    run.settle(won);
    player.push(EVENTS[event].status, status(run));
  };

  return {
    code: EVENTS[event].lineUp,
    stage: difficulty,
    floors: 1,
    revives: REVIVES,
    plan: () => ({ map }),
    started(run) {
      supply(player, POTIONS.life, POTION_STOCK);
      supply(player, POTIONS.energy, POTION_STOCK);
      // Without any aid, the fighters get no buff at all.
      if (!Object.keys(aid).length) return;
      for (const fighter of run.party.fighters) fighter.addBuff(Grown.might, Infinity, aid);
    },
    floorBuilt(_, floor) {
      const plan = { row: monster, level, ...toughness(stars), element: shuxing, affixes, skills };
      const look = { nandu: difficulty, gw_citiao_arr: affixes };
      boss = floor.addPack(floor.alongWay(BOSS_PLACE), [{ ...plan, look }])[0]!;
      // Turns the stored share into hit points, rounded up: 3333 of 10,000 with a maxhp of 5000 is
      // 1666.5, so 1667. The minimum of 1 keeps the boss from starting dead.
      strength = Math.max(1, Math.ceil((boss.maxhp * summoned.hp) / FULL));
      boss.hp = strength;
    },
    status,
    shown: tell,
    resumed: tell,
    stepped(run) {
      // The clock starts with the first step on which a fight is on, so the walk to the boss costs
      // no time. Clients are told at once, since left and runs change from here.
      if (firstBlow === null && run.fight) {
        firstBlow = run.now;
        tell(run);
      }
      if (timeUsed(run) >= FIGHT_TIME) finish(run, false);
    },
    killed: (run) => run.after(FALL, () => finish(run, true)),
    ended: (run) =>
      ended({
        // At least 1 while the boss lives.
        hp: boss.isAlive ? Math.max(1, Math.floor((FULL * boss.hp) / boss.maxhp)) : 0,
        hurt: strength - boss.hp,
        time: timeUsed(run),
        level,
      }),
  };
}
