import { clothOf, contractOf, PETS } from '#content/tables/kit/cast';
import { CAPTURE_BALL } from '#content/tables/kit/drops';
import { Cmd } from '@/core/net/messages';
import { clock } from '@/engine/clock';
import { random } from '@/engine/random';
import { BAG, RUN_BAG } from '../../bag/goods';
import { announce } from '../../deeds';
import type { Player } from '../../Player';
import { addLoot } from '../loot/adventureBag';
import type { Run } from '../Run';
import type { Monster } from '../units/Monster';

/** Types of message 12321. */
export const CaptureStep = { offer: 1, close: 2, throw: 3, count: 4, result: 5 } as const;

const MOST_BALLS = 5;
const CHANCE_A_BALL = 0.2;
/** Milliseconds between the throw and its result. */
const SUSPENSE = 2500;
/** Milliseconds from the result until the client has shown it. */
const REVEAL = 1500;

/** Balls that were found in the run count, too. */
const ballsOf = (player: Player): number => player.count(CAPTURE_BALL, BAG) + player.count(CAPTURE_BALL, RUN_BAG);

/** Found ones go first: a defeat would take them. False when there are too few. */
function spendBalls(player: Player, balls: number): boolean {
  if (ballsOf(player) < balls) return false;
  const found = Math.min(balls, player.count(CAPTURE_BALL, RUN_BAG));
  if (found) player.spend([[CAPTURE_BALL, found]], RUN_BAG);
  if (balls > found) player.spend([[CAPTURE_BALL, balls - found]], BAG);
  return true;
}

/** Every answer carries the number of balls; the client takes a missing one for 0. */
export function captureAnswer(player: Player, type: number, success = true) {
  return { type, success: Number(success), num: ballsOf(player) };
}

const petOf = ({ row }: Monster) => PETS.find((pet) => clothOf(pet) === row.clothtid);

/** The capture of the monster that the leader last hit. */
export class Capture {
  private offered: Monster | null = null;
  /** The outcome of a throw that the client hasn't been told yet: the pet, or null when it broke free. */
  private outcome: { entry: number | null } | null = null;

  constructor(private readonly run: Run) {}

  offer(): boolean {
    const { fight, mode } = this.run;
    const target = mode.allowsCapture && fight?.target.isAlive ? fight.target : null;
    this.offered = target?.row.type2 === 'xiaoguai' && !target.row.buhuo && petOf(target) ? target : null;
    return this.offered !== null;
  }

  close(): void {
    this.offered = null;
  }

  /** The outcome is settled at once, so that a lost connection can neither undo nor repeat it. */
  throw(balls: number): boolean {
    const { run, offered: monster } = this;
    const { player } = run;
    if (!monster?.isAlive || !run.fight || !Number.isInteger(balls) || balls < 1 || balls > MOST_BALLS) return false;
    if (!spendBalls(player, balls)) return false;
    this.offered = null;
    const isCaught = random() < balls * CHANCE_A_BALL + Number(player.detail.catch_per ?? 0) / 10_000;
    const pet = petOf(monster)!;
    this.outcome = { entry: isCaught ? pet.id : null };
    if (isCaught) {
      addLoot(player, contractOf(pet), 1);
      monster.hp = 0;
      // The client's animation needs the figure until the world runs again.
      run.after(0, () => run.defeat(monster, false));
    }
    player.session?.after(SUSPENSE, () => this.sendOutcome());
    return true;
  }

  /** Quests count the capture only now: their progress would give the outcome away. */
  sendOutcome(): void {
    if (!this.outcome) return;
    const { entry } = this.outcome;
    const { player } = this.run;
    this.outcome = null;
    this.run.send(Cmd.req12321, captureAnswer(player, CaptureStep.result, entry !== null));
    if (entry !== null) clock.once(REVEAL, () => announce(player, 'capture', { entry }));
  }
}
