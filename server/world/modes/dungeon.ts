import { contractOf, PETS } from '#content/tables/kit/cast';
import { POTIONS } from '#content/tables/kit/drops';
import { bossOf, SMALL_KINDS, smallMonsterOf } from '#content/tables/kit/monsters';
import { MAPS } from '#content/tables/kit/world';
import { Cmd } from '@/core/net/messages';
import { randomInt } from '@/engine/random';
import { perPlayer } from '../../api';
import { BAG, RUN_BAG } from '../../bag/goods';
import { openSlots } from '../../bag/slots';
import { row } from '../../kit';
import type { Player } from '../../Player';
import { pets } from '../../pets/pets';
import { Wardens } from '../events/Wardens';
import { addLoot, supply } from '../loot/adventureBag';
import { dropSpoils } from '../loot/spoils';
import type { Mode } from '../Mode';
import type { Floor } from '../map/Floor';
import type { MonsterPlan } from '../units/Monster';

/** The mode code of the dungeon. */
export const DUNGEON = 1;
export const CHAPTER_COUNT = 10;
export const STAGES = 5;

const FLOOR_MAPS = [MAPS.dungeon, MAPS.secondFloor, MAPS.boss];
const MIST = 240_000;
const REVIVES = 2;
const POTION_STOCK = 3;
/** The stages whose first clear opens a place for a pet in the line-up. */
const PET_PLACES = [1, 5, 15];
/** The stage that opens the pets. */
const PETS_OPEN = 3;
/** Where the packs stand on the way through a floor; the last one of a floor is led by an elite. */
const PACKS = [0.22, 0.42, 0.64, 0.84];
/** On the second floor of a chapter's last stage, wardens stand between two packs. */
const WARDED = { floor: 1, packs: [0.22, 0.64], posts: [0.42, 0.84] };
const BOSS_GUARDS = [0.25, 0.52];
const BOSS_PLACE = 0.86;
/** Monsters strike harder from stage to stage, until nobody gets through a chapter without skills and potions. */
const furyAt = (level: number): number => 1 + (level - 1) / 40;
/** Factor of small monsters' life: more in the first chapter, or a pack would fall before a skill is used. */
const staminaAt = (level: number): number => 1 + Math.max(0, STAGES + 1 - level) / 4;
/** What each level of the despair echo above the first adds. */
const ECHO = { power: 0.2, luck: 0.15 };

const hasPet = (player: Player): boolean =>
  Object.keys(pets(player)).length > 0 ||
  PETS.some((pet) => [BAG, RUN_BAG].some((page) => player.count(contractOf(pet), page) > 0));

export interface StageChoice {
  chapter: number;
  stage: number;
  multiplier: number;
}

/** Stages count from 1 through all chapters. */
export const stageNumber = ({ chapter, stage }: Omit<StageChoice, 'multiplier'>): number =>
  (chapter - 1) * STAGES + stage;

const stageAt = (number: number): Omit<StageChoice, 'multiplier'> => ({
  chapter: Math.ceil(number / STAGES),
  stage: ((number - 1) % STAGES) + 1,
});

export const dungeonProgress = perPlayer(({ detail, isMidGame, isVeteran }) => {
  const isNew = !isMidGame;
  const chapter = isNew ? 1 : Number(detail.chapter);
  return {
    /** The number of the highest stage that is cleared. */
    cleared: isNew ? 0 : stageNumber({ chapter, stage: isVeteran ? STAGES : 2 }),
    runs: isNew ? 0 : 86,
    /** The stage on which the entry screen opens: the last one chosen, or the next after its first clear. */
    last: { chapter, stage: isNew ? 1 : 2 },
    multiplier: 1,
    hasRaisedMultiplier: !isNew,
    echo: 1,
  };
});

/** How many stages of a chapter are cleared. */
export const clearedStages = (player: Player, chapter: number): number =>
  Math.max(0, Math.min(STAGES, dungeonProgress(player).cleared - (chapter - 1) * STAGES));

const chapterReached = (player: Player): number =>
  Math.min(CHAPTER_COUNT, Math.floor(dungeonProgress(player).cleared / STAGES) + 1);

/** Message 12311. */
export function dungeonRecord(player: Player) {
  const { cleared, runs, last, multiplier, hasRaisedMultiplier } = dungeonProgress(player);
  // The first cycle is the only one that is played; the second says that all of it is cleared.
  const isComplete = cleared >= CHAPTER_COUNT * STAGES;
  return {
    dxc_highest_zhoumu: isComplete ? 2 : 1,
    dxc_highest_zhangjie: chapterReached(player),
    dxc_highest_guanqia: isComplete ? STAGES : cleared % STAGES,
    dxc_highest_boss: Math.floor(cleared / STAGES),
    dxc_cishu: runs,
    beishu: multiplier,
    first_time_shuangbei: Number(hasRaisedMultiplier),
    select: `1_${last.chapter}_${last.stage}`,
  };
}

/** A stage of the dungeon: two floors of packs, each with a portal, and the floor of the chapter's lord. */
export function dungeon(player: Player, choice: StageChoice): Mode {
  const { chapter, multiplier } = choice;
  const progress = dungeonProgress(player);
  const level = stageNumber(choice);
  const echo = progress.echo - 1;
  const common = { level, power: 1 + ECHO.power * echo, fury: furyAt(level) };
  const affix = Number(row('mCopy.parsedxcGqInfo', chapter).citiao);
  const any = (): MonsterPlan => ({ ...common, row: smallMonsterOf(chapter, randomInt(1, SMALL_KINDS)) });
  const small = (): MonsterPlan => ({ ...any(), life: staminaAt(level) });
  let wardens: Wardens | null = null;

  const addPacks = (floor: Floor, places: readonly number[]) => {
    for (const share of places) {
      const first = share === places.at(-1) ? { ...any(), affix } : small();
      const others = Array.from({ length: chapter === 1 ? 1 : randomInt(1, 3) }, small);
      floor.addPack(floor.alongWay(share), [first, ...others]);
    }
  };

  return {
    code: DUNGEON,
    stage: level,
    floors: FLOOR_MAPS.length,
    revives: REVIVES,
    allowsCapture: true,
    multiplier,
    plan: (index) => ({ map: FLOOR_MAPS[index]! + chapter, mist: MIST }),
    started() {
      supply(player, POTIONS.life, POTION_STOCK);
      supply(player, POTIONS.energy, POTION_STOCK);
    },
    floorBuilt(run, floor) {
      const isWarded = choice.stage === STAGES && floor.index === WARDED.floor;
      floor.addPortal();
      addPacks(floor, floor.isLast ? BOSS_GUARDS : isWarded ? WARDED.packs : PACKS);
      const posts = () => WARDED.posts.map((share) => floor.alongWay(share));
      wardens = isWarded
        ? new Wardens(run, posts(), { ...common, affixes: [affix], look: { dxc_citiao_arr: [affix] } })
        : null;
      if (floor.isLast) floor.addPack(floor.alongWay(BOSS_PLACE), [{ ...common, row: bossOf(chapter) }]);
    },
    shown() {
      player.push(Cmd[12300], { huixiang_id: progress.echo });
      wardens?.send();
    },
    resumed: () => wardens?.send(),
    stepped: () => wardens?.step(),
    killed(run, monster) {
      dropSpoils(run, monster, ECHO.luck * echo);
      wardens?.killed(monster);
    },
    ended(_, { get }) {
      if (get && level > progress.cleared) {
        progress.cleared = level;
        progress.last = stageAt(Math.min(level + 1, CHAPTER_COUNT * STAGES));
        const max_pet_num = PET_PLACES.filter((stage) => stage <= level).length;
        player.set({ chapter: chapterReached(player), max_pet_num });
        if (choice.stage === STAGES) openSlots(player, chapter);
      }
      // A player without a pet gets one: the second chapter needs it, and monsters can be captured only in the dungeon.
      if (get && level >= PETS_OPEN && !hasPet(player)) addLoot(player, contractOf(PETS[0]!), 1);
      player.push(Cmd.req12311, dungeonRecord(player));
    },
  };
}
