import { BLESSINGS } from '#content/tables/kit/blessings';
import { bossOf, smallMonsterOf } from '#content/tables/kit/monsters';
import { ALTAR_ROUNDS, LAIRS, SHRINE_GIFTS, Story } from '#content/tables/kit/tutorial';
import { MAPS } from '#content/tables/kit/world';
import { GameIds } from '@/core/const/GameIds';
import { Cmd } from '@/core/net/messages';
import { perPlayer } from '../../api';
import { row } from '../../kit';
import type { Player } from '../../Player';
import { grantBoon } from '../events/gifts';
import { restore } from '../fight/damage';
import type { Mode } from '../Mode';
import type { Floor } from '../map/Floor';
import type { Run } from '../Run';
import { runOf, startRun } from '../runs';
import type { Monster, MonsterPlan } from '../units/Monster';
import { endTutorial, formFirstParty, reportTutorial, supplyFirstPotions } from './firstSteps';

/** The tutorial has no line-up window, so its code is none of that window's. */
const TUTORIAL = 16;
const FIRST_CHAPTER = 1;
const VALLEY = 1;
const LAVA = 8;
const LAYERS = [MAPS.tutorial, MAPS.tutorialEnd];
const FIRST_WEAPON = 320001;
const FIRST_ARMOUR = 320002;
const SPOILS = { exp: 8, coins: 40 };

/** The novice save. `boss` is 1 once the guardian of the current layer is beaten. */
const newSave = () => ({
  list: Object.fromEntries(Object.values(Story).map((id) => [id, 0])) as Record<number, number>,
  boss: 0,
  ceng: 1,
});
const saves = perPlayer(newSave);

export function noviceSave(player: Player) {
  const { list, boss, ceng } = saves(player);
  // A name is given only once, so the naming is over even if its report was lost.
  return { list: { ...list, [Story.named]: Number(!!player.detail.name) }, boss, ceng };
}

export function tutorialRun(player: Player): Run | null {
  const run = runOf(player);
  return run?.mode.code === TUTORIAL ? run : null;
}

export const owesTutorial = ({ detail }: Player): boolean => !!detail.new_xinshou && !detail.zhanyi_win_1;

/** Sends a player who still has the tutorial ahead to its first map; false for any other. */
export function beginTutorial(player: Player): boolean {
  if (!owesTutorial(player) || runOf(player)) return false;
  Object.assign(saves(player), newSave());
  formFirstParty(player);
  startRun(player, tutorial(player));
  return true;
}

const bless = (run: Run, id: number | undefined): void => {
  const blessing = BLESSINGS[Number(id) - 1];
  if (blessing) grantBoon(run, blessing);
};

/** What a story gives, by the two numbers that the client reports with it. */
const GIFTS: Readonly<Record<number, (run: Run, picks: readonly number[]) => void>> = {
  [Story.spring]: ({ party: { leader } }) => restore(leader, leader.maxhp),
  [Story.shrine]: (run, [answer]) => bless(run, SHRINE_GIFTS[answer! - 1]),
  [Story.blessed]: (run, picks) => {
    for (const [i, round] of ALTAR_ROUNDS.entries())
      bless(
        run,
        round.find((id) => id === picks[i]),
      );
  },
};

/** Records a story and confirms it; only its first report gives anything. False for an id that isn't in the save. */
export function finishStory(player: Player, id: number, picks: readonly number[] = []): boolean {
  const { list } = saves(player);
  if (!Object.hasOwn(list, id)) return false;
  const run = tutorialRun(player);
  if (!list[id] && run?.isActive) GIFTS[id]?.(run, picks);
  list[id] = 1;
  player.push(Cmd.req12511, { id });
  return true;
}

function setBoss(player: Player, boss: number, ceng = saves(player).ceng): void {
  Object.assign(saves(player), { boss, ceng });
  player.push(Cmd.req12510, noviceSave(player));
}

const monster = (chapter: number, kind: number, more: Partial<MonsterPlan> = {}): MonsterPlan => ({
  row: smallMonsterOf(chapter, kind),
  level: 1,
  ...more,
});
/** The client learns a battle skill when a monster with such a label dies. */
const teaching = (slot: number) => ({ look: { bl: `guai${slot}` } });

function tutorial(player: Player): Mode {
  let stray: Monster | undefined;
  let guardian: Monster | undefined;

  const fillValley = (floor: Floor) => {
    const affix = Number(row('mCopy.parsedxcGqInfo', VALLEY).citiao);
    [stray] = floor.addPack(LAIRS.stray, [monster(VALLEY, 1, { power: 5, ...teaching(1) })]);
    floor.addPack(LAIRS.pack, [monster(VALLEY, 2, { power: 4, ...teaching(2) }), monster(VALLEY, 2, { power: 1.5 })]);
    [guardian] = floor.addPack(LAIRS.guardian, [monster(VALLEY, 3, { affix, power: 1.5, stands: true })]);
  };
  const fillThrone = (floor: Floor) => {
    floor.addPack(LAIRS.embers, [monster(2, 1, { power: 2, ...teaching(3) }), monster(VALLEY, 4), monster(VALLEY, 4)]);
    [guardian] = floor.addPack(LAIRS.king, [{ row: bossOf(LAVA), level: 1, power: 1.3 }]);
  };

  return {
    code: TUTORIAL,
    stage: FIRST_CHAPTER,
    floors: LAYERS.length,
    revives: Infinity,
    neverExpires: true,
    plan: (index) => ({ map: LAYERS[index]! }),
    started: () => supplyFirstPotions(player),
    floorBuilt: (_, floor) => (floor.isLast ? fillThrone(floor) : fillValley(floor)),
    // A client that has reconnected may have missed the boss's fall.
    shown: () => player.push(Cmd.req12510, noviceSave(player)),
    killed(run, dead) {
      const { drops, isLast } = run.floor;
      run.exp += SPOILS.exp * dead.worth;
      drops.add(dead, GameIds.ITEM_COIN_FN, SPOILS.coins * dead.worth);
      if (dead === stray) {
        drops.add(dead, FIRST_WEAPON, 1);
        finishStory(player, Story.firstKill);
      } else if (dead === guardian) {
        if (isLast) drops.add(dead, FIRST_ARMOUR, 1);
        finishStory(player, isLast ? Story.kingBeaten : Story.guardianBeaten);
        setBoss(player, 1);
      }
    },
    portal(run) {
      if (run.floor.isLast || !saves(player).boss) {
        player.push(Cmd[1505], { result: 1 });
        return;
      }
      setBoss(player, 0, LAYERS.length);
      run.goTo(run.floor.index + 1);
    },
    ended: endTutorial,
    report: reportTutorial,
  };
}
