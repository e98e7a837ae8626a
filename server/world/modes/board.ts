/*
 * Plays the fight on one board node and carries its outcome back to the BoardRun. The constructor
 * reads the kill count and the time limit from the board's tables; started turns the run's health,
 * power and blessings into the state of the fighters, and floorBuilt places either a boss with
 * guards or a row of packs. Kills add up until enough have fallen, and the client is told of the
 * count, the time and the challenge. ended builds the result that report sends, so it has to come
 * first.
 */
import { BOONS } from '#content/tables/kit/blessings';
import { BOARD_BUFFS } from '#content/tables/kit/boardRuns';
import { POTIONS } from '#content/tables/kit/drops';
import { bossOf, SMALL_KINDS, smallMonsterOf } from '#content/tables/kit/monsters';
import { RUN_BAG, WORN } from '#server/bag/goods';
import { type BoardRun, NodeKind, WHOLE } from '#server/modes/board/BoardRun';
import { boardRow, boardRows, progressOn } from '#server/modes/board/progress';
import { lineUpRecord } from '#server/roles/lineUp';
import { toParts } from '@/config/archive/cells';
import { type AnswerOf, Cmd } from '@/core/net/messages';
import { randomInt } from '@/engine/random';
import type { Player } from '../../Player';
import { rows } from '../../tables';
import { anyOf } from '../events/gifts';
import { supply } from '../loot/adventureBag';
import type { Mode } from '../Mode';
import type { Floor } from '../map/Floor';
import type { Run } from '../Run';
import type { Monster, MonsterPlan } from '../units/Monster';

/** The line-up of the boards. */
export const BOARD_LINE_UP = 9;
const MAPS = { diceBoard: 7002, sands: 7006 } as const;
/** The mode codes of its fights. */
export const BOARD_CODES = { fight: 6, finalBoss: 7 } as const;
/** Chapters whose monsters a board borrows, by difficulty. */
const CHAPTERS = { diceBoard: [1, 3, 5, 7, 9], sands: [5, 2, 4, 8, 10] } as const;
/**
 * Indexed by difficulty - 1, as are the lists in CHAPTERS and ENDURANCE: difficulty 3 gives level
 * 26. A further difficulty needs an entry in each of them.
 */
const LEVELS = [8, 18, 26, 32, 37];
/** Factors of the bosses' life by difficulty. The first ones, too, have to withstand a party from mid-game. */
const ENDURANCE = [12, 4, 2.2, 1.6, 1.6];
const PACK = 4;
/** Potions of each kind at the start of a fight. */
const POTION_STOCK = 3;
/** Where the packs stand on the way. */
const WAY = [0.25, 0.9] as const;
const RAISED = 1.35;
const BOSS_GUARDS = 2;
const Status = { lost: 1, won: 2 } as const;
const Challenge = { running: 0, failed: 1, won: 2 } as const;

/** A fight on a node of the board: it is won once enough monsters have fallen. */
export class BoardFight implements Mode {
  readonly code: number;
  readonly stage: number;
  readonly floors = 1;
  readonly playing = BOARD_LINE_UP;
  /** How many have to fall. */
  readonly needed: number;
  private readonly limit: number;
  private fallen = 0;
  /** The time of the fight, once it is won: the party may stay on. */
  private wonAt: number | undefined;
  private bossId = 0;
  private result: AnswerOf<12913> | null = null;
  private carried: Record<string, number> = {};

  constructor(
    private readonly player: Player,
    private readonly way: BoardRun,
  ) {
    const { kind, board } = way;
    this.code = kind === NodeKind.finalBoss ? BOARD_CODES.finalBoss : BOARD_CODES.fight;
    this.stage = way.difficulty;
    const task = boardRows(board, 'zhandourenwu').find(({ id }) => id === way.fight?.task);
    // Without a task one kill is enough, which fits the boss nodes, where killed counts only the
    // boss.
    this.needed = Number(task?.renwu_num ?? 1);
    this.limit = Number(boardRows(board, 'tiaozhan')[0]?.time ?? 0);
  }

  plan() {
    return { map: MAPS[this.way.board] };
  }

  started(run: Run): void {
    const { way } = this;
    for (const potion of [POTIONS.life, POTIONS.energy]) supply(this.player, potion, POTION_STOCK);
    const own = [RUN_BAG, WORN].flatMap((page) => Object.values(this.player.page(page)));
    this.carried = Object.fromEntries(own.map(({ id }) => [id, 1]));
    for (const fighter of run.party.fighters) {
      // The board run's maxhp becomes a change of life: at 80% of WHOLE, wear is -0.2. At exactly
      // WHOLE no buff is added.
      const wear = way.maxhp / WHOLE - 1;
      if (wear) fighter.addBuff(BOARD_BUFFS.wear.buff, Infinity, { life: wear });
      if (way.power) fighter.addBuff(BOARD_BUFFS.power.buff, Infinity, { attack: way.power / WHOLE });
      for (const id of this.blessings) fighter.addBuff(id, Infinity, changesOf(id));
      // Set after the buffs, so that maxhp is read with them in place. With way.hp 45 and
      // way.maxhp 90, a fighter whose maxhp is 1000 starts at 500, and nobody starts below 1.
      fighter.hp = Math.max(1, Math.round((fighter.maxhp * way.hp) / way.maxhp));
    }
  }

  floorBuilt(_run: Run, floor: Floor): void {
    const { way, needed } = this;
    const { board, difficulty, fight } = way;
    const chapter = CHAPTERS[board][difficulty - 1]!;
    const common = { level: LEVELS[difficulty - 1]!, power: fight?.is_up ? RAISED : 1 };
    const small = (): MonsterPlan => ({ ...common, row: smallMonsterOf(chapter, randomInt(1, SMALL_KINDS)) });
    const guards = (count: number) => Array.from({ length: count }, small);
    if (way.kind !== NodeKind.fight) {
      const curses = way.kind === NodeKind.finalBoss ? [...way.finalCurses, ...this.rotation] : [];
      const life = ENDURANCE[difficulty - 1]!;
      const boss = { ...common, life, row: bossOf(chapter), ...(curses.length && { affixes: curses }) };
      this.bossId = boss.row;
      floor.addPack(floor.alongWay(WAY[1]), [boss, ...guards(BOSS_GUARDS)]);
      return;
    }
    // One pack more than is needed.
    const packs = Math.ceil(needed / PACK) + 1;
    // needed has to be at least 1, or the division by packs - 1 would be by zero. With needed 10
    // there are four packs of four, at about 0.25, 0.47, 0.68 and 0.9 of the way; the second and
    // the fourth are led by a monster with a random affix.
    for (let i = 0; i < packs; i++) {
      const first = i % 2 ? { ...small(), affix: Number(anyOf(rows('jingying')).id) } : small();
      floor.addPack(floor.alongWay(WAY[0] + ((WAY[1] - WAY[0]) * i) / (packs - 1)), [first, ...guards(PACK - 1)]);
    }
  }

  shown(run: Run): void {
    run.send(Cmd.req12912, this.task(run));
  }

  killed(run: Run, { rank }: Monster): void {
    if (this.way.kind !== NodeKind.fight && rank !== 'boss') return;
    this.fallen = Math.min(this.needed, this.fallen + 1);
    if (this.fallen >= this.needed) {
      run.floor.isBossBeaten = true;
      // The spare pack allows kills after the win, and ??= keeps the time of the first one that
      // was enough.
      this.wonAt ??= run.now;
    }
    run.send(Cmd.req12912, this.task(run));
  }

  ended(run: Run, { get: isWon }: { get?: boolean | number }): void {
    const { way } = this;
    const { kind, difficulty } = way;
    const { hp, maxhp } = run.party.leader;
    // Only the leader's health is carried over, as a share of way.maxhp. Rounding up keeps a
    // leader who is barely alive from ending at 0.
    way.hp = Math.ceil((way.maxhp * hp) / maxhp);
    // Staying on after the win doesn't cost the challenge, since the time of the win counts. A win
    // exactly at the limit still meets it.
    const time = this.wonAt ?? run.now;
    const jiangli = isWon ? way.winFight(time <= this.limit) : [];
    if (isWon) progressOn(this.player, way.board).fights++;
    this.result = {
      ...{ status: isWon ? Status.won : Status.lost, type: kind, nandu: difficulty, bossid: this.bossId },
      ...{ pingjia: this.rating(time), time, jiangli, equip_set: this.carried },
    };
  }

  report(): void {
    this.player.push(Cmd[12913], this.result!);
  }

  /** The skill bar shows the ordinary line-up again. */
  closed(): void {
    this.player.push(Cmd.req1940, lineUpRecord(this.player));
  }

  task(run: Run): AnswerOf<12912> {
    const { kind, fight } = this.way;
    const { wonAt, limit } = this;
    const time = wonAt ?? run.now;
    // Lateness is checked first: with a limit of 90, a win at 95 is shown as failed and one at 80
    // as won.
    const status = time > limit ? Challenge.failed : wonAt === undefined ? Challenge.running : Challenge.won;
    return { taskid: fight?.task ?? 0, taskvalue: this.fallen, type: kind, time, status };
  }

  /** Buffs of the blessings and of the suits that they make up. */
  private get blessings(): number[] {
    const { board, blessings } = this.way;
    const own = blessings.map(({ id }) => boardRow(board, 'buff', id).buff_id);
    const shared = boardRows(board, 'taozhuangbuff').flatMap(({ id, att_2, att_4, att_5 }) => {
      const held = blessings.filter(({ tz }) => Number(tz) === Number(id)).length;
      // The steps add up: four blessings of a suit give att_2 and att_4. The last entry is then
      // false, which turns into 0 below and is filtered out.
      return [held >= 2 && att_2, held >= 4 && att_4, held >= 5 && att_5];
    });
    return [...own, ...shared].map(Number).filter((buff) => buff > 0);
  }

  private get rotation(): number[] {
    const { board, curse } = this.way;
    return toParts(boardRows(board, 'lunhuan').find(({ id }) => id === curse)?.citiao).map(Number);
  }

  /** The first rating is the best one; each of the others stands for a further share of the time. */
  private rating(time: number): number {
    const count = boardRows(this.way.board, 'zdpj').length;
    // The ratings divide twice the limit evenly. With five rows and a limit of 100 each is 40
    // wide: time 30 gives 1, 100 gives 3, and 200 or more stays at 5. With a limit of 0 the
    // divisor is 1.
    return Math.min(count, 1 + Math.floor((count * time) / (2 * this.limit || 1)));
  }
}

/**
 * Undefined for a buff that isn't in BOONS, and addBuff is then called without changes.
 */
const changesOf = (buff: number) => BOONS.find((one) => one.buff === buff)?.changes;
