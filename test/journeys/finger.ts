import type { Player } from '#server/Player';
import { parseFrame } from '@/core/net/codec';
import { clock } from '@/engine/clock';
import { stage } from '@/engine/stage';
import { pass } from '../kit/scenes';
import { texts } from '../kit/screen';
import { canTap, DUNGEON_DOOR, findFight, giveUp, isAtHub, isInPlay } from './moves';
import { isWayOut, type Spot, spots } from './spots';

const BROKEN_VALUE = /undefined|NaN|\[object|\bnull\b|Infinity|\{\d\}/;
/** Requests that keep the session and the scene going: no server refuses them. */
const isVital = (cmd: number): boolean => (cmd >= 1300 && cmd < 1700) || [12317, 12328, 12394, 2520].includes(cmd);
const Share = { late: 0.03, refused: 0.04, anywhere: 0.08, swipe: 0.05, again: 0.1 };
const LATEST = 2500;
const FRAME = 33;
/** Between two taps of a finger that taps on. */
const [QUICKEST, SLOWEST] = [130, 630];
const SWIPE = { steps: 4, longest: 600 };
const MOST_TRIES = 500;
/** In reach wherever the town is scrolled to. */
const HUB_SETTINGS = 'NewMainCity/btn_set';

export function checkTexts(): void {
  const broken = texts().find((text) => BROKEN_VALUE.test(text));
  if (broken) throw new Error(`The screen shows "${broken}"`);
}

/** Taps at random, quickly and slowly, while the server is late with some answers and refuses others. */
export class RestlessFinger {
  /** Every step with its time, for the report of a fault. */
  readonly trail: string[] = [];
  /** How often each spot was tapped. */
  readonly taps = new Map<string, number>();

  constructor(private readonly chance: () => number) {}

  /** Returns the function that makes the line sound again. */
  troubleLine({ session }: Player): () => void {
    const line = session as unknown as { request(payload: string): void };
    const request = line.request.bind(line);
    let held: string[] | null = null;
    const release = () => {
      const waiting = held ?? [];
      held = null;
      for (const payload of waiting) request(payload);
    };
    line.request = (payload) => {
      if (!held && this.chance() < Share.late) {
        held = [];
        clock.once(LATEST * this.chance(), release);
      }
      const cmd = Number(parseFrame(payload)?.cmdid);
      if (this.chance() < Share.refused && !isVital(cmd)) {
        this.note(`refused ${cmd}`);
        session!.push(1930, { type: 10, msg: '请求无效' });
      } else if (held) held.push(payload);
      else request(payload);
    };
    return () => {
      line.request = request;
      release();
    };
  }

  /** Now and then it swipes first, or taps on at one place. Throws when a broken value shows afterwards. */
  async tapAny(): Promise<void> {
    if (this.chance() < Share.swipe) await this.swipe();
    const spot = (this.chance() < Share.anywhere ? null : this.choose((one) => this.novelty(one))) ?? this.anywhere();
    await this.tap(spot);
    while (this.chance() < Share.again) {
      await pass(QUICKEST + (SLOWEST - QUICKEST) * this.chance());
      await this.tap(spot);
    }
    await pass(600 * this.chance() ** 2);
    checkTexts();
  }

  /** Mostly by crosses, back buttons and backdrops; by chance, since some ways out ask a question first. */
  async findHub(): Promise<void> {
    const tried = new Map<string, number>();
    const appeal = (spot: Spot) =>
      (isWayOut(spot) ? 40 : spot.name.includes('#') ? 0.1 : 1) / (1 + (tried.get(spot.name) ?? 0));
    for (let tries = 0; !isAtHub(); tries++) {
      if (tries > MOST_TRIES)
        throw new Error(`"${DUNGEON_DOOR}" can't be reached again; in view: ${texts().join(' | ')}`);
      // A summoned boss has to be fought first.
      if (isInPlay() && tries % 2 === 0) await giveUp().catch(() => findFight().catch(() => {}));
      else if (canTap(HUB_SETTINGS)) await this.swipe();
      else {
        const fresh = this.choose(appeal);
        if (fresh) tried.set(fresh.name, (tried.get(fresh.name) ?? 0) + 1);
        await this.tap(fresh && tries % 9 < 8 ? fresh : this.anywhere());
      }
      await pass(500);
      checkTexts();
    }
  }

  /** What is new draws the finger, and ways out least, so that it gets to the bottom of the windows. */
  private novelty(spot: Spot): number {
    return isWayOut(spot) ? 0.1 : 1 / (1 + (this.taps.get(spot.name) ?? 0)) ** 2;
  }

  private choose(weightOf: (spot: Spot) => number): Spot | undefined {
    const all = spots();
    const weights = all.map(weightOf);
    let rest = this.chance() * weights.reduce((sum, weight) => sum + weight, 0);
    return all.find((_, i) => (rest -= weights[i]!) < 0);
  }

  private anywhere(): Omit<Spot, 'object'> {
    return { name: 'anywhere', x: this.chance() * stage.stageWidth, y: this.chance() * stage.stageHeight };
  }

  private async tap({ name, x, y }: Omit<Spot, 'object'>): Promise<void> {
    this.note(`${name} (${Math.round(x)}, ${Math.round(y)})`);
    this.taps.set(name, (this.taps.get(name) ?? 0) + 1);
    stage.touch('begin', 1, x, y);
    await pass(FRAME);
    stage.touch('end', 1, x, y);
    await pass(FRAME);
  }

  private async swipe(): Promise<void> {
    let { x, y } = this.anywhere();
    const stride = () => ((2 * this.chance() - 1) * SWIPE.longest) / SWIPE.steps;
    const [across, down] = this.chance() < 0.5 ? [stride(), 0] : [0, stride()];
    this.note(`swipe from (${Math.round(x)}, ${Math.round(y)})`);
    stage.touch('begin', 1, x, y);
    for (let step = 0; step < SWIPE.steps; step++) {
      x += across;
      y += down;
      stage.touch('move', 1, x, y);
      await pass(FRAME);
    }
    stage.touch('end', 1, x, y);
  }

  private note(step: string): void {
    this.trail.push(`${Math.round(clock.now)} ${step}`);
  }
}
